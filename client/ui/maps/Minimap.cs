using System.Numerics;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>The round map in the corner: what lies around the player, and who is there. A click opens the world map.</summary>
internal sealed class Minimap : Element
{
    private const float Across = 170, Frame = 3;
    private const float Radius = Across / 2 - Frame;
    private const float DotReach = 78;                 // dots end just inside the frame
    private const float GroundWidth = 255;             // covers the disc however it is turned
    private const float NorthAt = 72;
    private const float PointerReach = 7;

    // A little darker than the world map, so that small dots stand out.
    private static readonly Color Dimmed = new(0.84f, 0.84f, 0.84f);

    private readonly Session session;
    private readonly SocialState social;
    private readonly MapPlaces places;
    private readonly MinimapSettings settings;
    private readonly MapTexture? texture;
    private readonly Func<float> cameraYaw;
    private readonly Action<SafeZone> openTown;
    private readonly Element spin, arrow, north;
    private readonly Box ground;
    private readonly MapDots dots;
    private readonly Button closer, wider;
    private bool hovered;
    private SafeZone? town;

    public Minimap(
        Session session, SocialState social, MapPlaces places, MinimapSettings settings, MapTexture? texture, Func<float> cameraYaw,
        Action openMap, Action<SafeZone> openTown)
    {
        (this.session, this.social, this.places, this.settings, this.texture, this.cameraYaw, this.openTown) =
            (session, social, places, settings, texture, cameraYaw, openTown);
        this.Place(Anchor.TopRight, new(-12, -152), new(Across, Across));

        var disc = Add(new Button("Disc") { Color = UiKit.Border, Radius = Across / 2, Shadow = 12, Clip = ClipShape.Circle, HoverTint = new(1.35f, 1.35f, 1.35f) }).Stretch();
        disc.Clicked += openMap;
        HoverTip.Add(disc, () => hovered = true, () => hovered = false);
        var mask = UiKit.Box(disc, "Mask", MapColours.Underground, blocksInput: false).Stretch(Frame, Frame, Frame, Frame);
        (mask.Radius, mask.Clip) = (Radius, ClipShape.Circle);
        spin = mask.Add(new Element("Spin")).Place(Anchor.Center, default, default);
        ground = spin.Add(new Box("Terrain") { Color = Dimmed });
        dots = spin.Add(new MapDots()).Place(Anchor.Center, default, default);
        arrow = mask.Add(new MapArrow(18)).Place(Anchor.Center, default, new(18, 18));

        north = Add(new Label("N", 15, new(0.95f, 0.35f, 0.3f), TextAlign.Center) { Bold = true, Outline = 0.2f }).Place(Anchor.Center, default, new(22, 22));
        closer = UiKit.TextButton(this, "+", ZoomIn, 18).Place(Anchor.BottomLeft, new(-6, 24), new(30, 30));
        wider = UiKit.TextButton(this, "-", () => settings.Step++, 18).Place(Anchor.BottomLeft, new(-6, -10), new(30, 30));
    }

    /// <summary>Once a frame, also while the map is hidden: the picture of the world goes on being painted.</summary>
    public void Refresh()
    {
        texture?.Step();
        var self = places.Self;
        Visible = settings.Shown && self != null;
        if (!Visible)
            return;
        var centre = self!.Value;
        town = MapPlaces.TownAt(centre);
        closer.Interactable = !settings.IsClosest || town != null;
        wider.Interactable = !settings.IsWidest;

        var yaw = settings.Rotates ? cameraYaw() : 0;
        spin.Rotation = yaw;
        arrow.Rotation = yaw - places.Heading;
        var (sin, cos) = MathF.SinCos(yaw * MathF.PI / 180);
        north.Position = new(-NorthAt * sin, NorthAt * cos);

        var scale = Radius / settings.Range;
        ShowGround(centre, scale);
        ShowDots(centre, scale);
    }

    /// <summary>Who is under the pointer, or at a screen point.</summary>
    public string? NameAt(Vector2 screen)
    {
        if (!hovered || !VisibleInTree || !dots.TryFromScreen(screen, out var point) || point.LengthSquared() > Radius * Radius)
            return null;
        return dots.Nearest(point, PointerReach) is { } entity ? NameOf(entity) : null;
    }

    private static string NameOf(EntityDto entity) => entity.Kind == EntityKind.Npc ? entity.Name : $"{entity.Name}  Lv {entity.Level}";

    private void ZoomIn()
    {
        if (settings.IsClosest && town != null)
            openTown(town);
        else
            settings.Step--;
    }

    // At the world's border the picture ends, and what is beyond stays dark.
    private void ShowGround(Vector2 centre, float scale)
    {
        ground.Texture = texture?.Texture;
        ground.Visible = ground.Texture != null && MapTexture.InOverworld(centre.X, centre.Y);
        if (!ground.Visible)
            return;
        var reach = new Vector2(GroundWidth / 2 / scale);
        var min = Vector2.Max(centre - reach, Vector2.Zero);
        var max = Vector2.Min(centre + reach, new(MapTexture.World));
        var (from, to) = (MapTexture.Uv(min.X, max.Y), MapTexture.Uv(max.X, min.Y));
        ground.Uv = new(from.X, from.Y, to.X - from.X, to.Y - from.Y);
        ground.Place(Anchor.Center, Anchor.BottomLeft, new Vector2(min.X - centre.X, centre.Y - max.Y) * scale, (max - min) * scale);
    }

    private void ShowDots(Vector2 centre, float scale)
    {
        dots.Restart();
        foreach (var (id, entity) in session.Scene.Entities!.States)
        {
            if (id == session.SelfId || entity.Dead || places.Of(id) is not { } place)
                continue;
            var at = new Vector2(place.X - centre.X, centre.Y - place.Y) * scale;
            if (at.LengthSquared() > DotReach * DotReach)
                continue;
            if (social.IsMember(id))
                dots.Show(entity, at, 9, MapColours.SelfAndParty, onTop: true);
            else
                dots.Show(entity, at, entity.Kind == EntityKind.Mob ? 5 : 7, MapColours.Of(entity), onTop: false);
        }
    }
}
