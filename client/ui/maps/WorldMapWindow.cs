using System.Numerics;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>The map of the overworld, to be moved and zoomed by hand, down to the streets of the towns.</summary>
internal sealed class WorldMapWindow(Session session, SocialState social, MapPlaces places, MinimapSettings minimap, MapTexture? texture, IPreferences preferences)
    : Window("Map", "Map", 760, 700)
{
    private const float PointerReach = 10;
    private const float TapSeconds = 2.5f;

    private readonly MapView view = new();
    private Element frame = null!;
    private MapSheet sheet = null!;
    private Label status = null!;
    private Button back = null!, rotates = null!, shown = null!;
    private int lastFrame = -2;
    private bool hovered;
    private (string Name, Vector2 At, double Until)? tapped;
    private (bool Found, bool Here, bool Ready, int InView, int Others)? told;

    protected override int Revision => minimap.Revision;

    /// <summary>Opens the map on the streets of a town; the window must be open.</summary>
    public void ShowTown(SafeZone town)
    {
        Update();
        view.EnterTown(town);
        UiKit.SetButtonText(back, $"-   {town.Name}  (world map)");
    }

    /// <summary>Whose name belongs beside the pointer, or for a moment beside a tap, and where.</summary>
    public (string Name, Vector2 At)? Tip(Vector2 pointer)
    {
        if (!VisibleInTree)
            return null;
        if (hovered && NameAt(pointer) is { } name)
            return (name, pointer);
        return tapped is { } tap && Ui!.Time < tap.Until ? (tap.Name, tap.At) : null;
    }

    protected override void Build()
    {
        Position = new(0, -10);
        UiKit.MakeAdjustable(preferences, this, "map", new(420, 360));
        frame = UiKit.Box(Inner, "View", MapColours.Underground).Stretch(8, UiKit.TitleBarHeight + 6, 8, 56);
        frame.Clip = ClipShape.Rounded;
        frame.ClipRadius = 4;
        _ = new MapViewInput(frame)
        {
            Pan = delta => view.Pan(delta / frame.PixelsPerUnit),
            Zoom = (factor, at) => view.ZoomBy(factor, FromMiddle(at)),
            Click = at => tapped = NameAt(at) is { } name ? (name, at, Ui!.Time + TapSeconds) : tapped,
        };
        HoverTip.Add(frame, () => hovered = true, () => hovered = false);
        sheet = frame.Add(new MapSheet(texture, ShowTown) { SmallestText = UiKit.SmallestTextPixels }).Stretch();
        back = UiKit.TextButton(frame, "", view.LeaveTown, 15).Place(Anchor.TopLeft, new(8, -8), new(260, 36));

        status = UiKit.Label(Inner, "", 14, UiKit.TextDim, TextAlign.MiddleLeft).Place(Anchor.BottomLeft, new(14, 8), new(240, 40));
        Footer("+", -60, 40, () => view.ZoomBy(1.5f));
        Footer("-", -106, 40, () => view.ZoomBy(0.6666667f));
        rotates = Footer("", -152, 130, () => minimap.Rotates = !minimap.Rotates);
        shown = Footer("", -288, 130, () => minimap.Shown = !minimap.Shown);
        Footer("Me", -424, 60, () => view.Follows = true);
    }

    protected override void Refresh()
    {
        UiKit.SetButtonText(shown, minimap.Shown ? "Minimap: on" : "Minimap: off");
        UiKit.SetButtonText(rotates, minimap.Rotates ? "Rotate: on" : "Rotate: off");
    }

    protected override void EveryFrame()
    {
        var opened = Ui!.Clock.Frame > lastFrame + 1;
        lastFrame = Ui.Clock.Frame;
        if (opened)
            view.Follows = true;

        var self = places.Self;
        var here = self is { } place && MapTexture.InOverworld(place.X, place.Y) ? self : null;
        view.Update(frame.Size, here, opened ? float.PositiveInfinity : Ui.Clock.RealDelta);
        sheet.Show(view);
        sheet.ShowSelf(here, places.Heading);
        back.Visible = view.Town != null;
        ShowStatus(self, here, ShowParty());
    }

    /// <returns>How many there are, and how many of them are on the map.</returns>
    private (int InView, int Others) ShowParty()
    {
        var (inView, others) = (0, 0);
        foreach (var member in social.Party)
        {
            if (member.Id == session.SelfId)
                continue;
            others++;
            if (places.Of(member.Id) is { } at && MapTexture.InOverworld(at.X, at.Y))
                sheet.ShowMember(inView++, at);
        }
        sheet.HideMembersFrom(inView);
        return (inView, others);
    }

    private void ShowStatus(Vector2? self, Vector2? here, (int InView, int Others) party)
    {
        var now = (self != null, here != null, texture is not { Texture: null }, party.InView, party.Others);
        if (told == now)
            return;
        told = now;
        status.Text = self == null ? ""
            : here == null ? "Underground: this map shows the overworld."
            : texture is { Texture: null } ? "Drawing the map..."
            : party.Others > 0 ? $"Party in view: {party.InView} / {party.Others}"
            : "";
    }

    private string? NameAt(Vector2 screen)
    {
        if (!frame.ContainsScreenPoint(screen) || view.ShownZoom <= 0)
            return null;
        var place = view.PlaceAt(FromMiddle(screen));
        string? found = null;
        var best = PointerReach * PointerReach / (view.ShownZoom * view.ShownZoom);
        foreach (var npc in WorldMap.Npcs)
            if (view.IsNear || MapPlaces.TownAt(new(npc.X, npc.Y)) == null)
                Try(npc.Name, new(npc.X, npc.Y));
        foreach (var member in social.Party)
            if (member.Id != session.SelfId && places.Of(member.Id) is { } at)
                Try(member.Name, at);
        return found;

        void Try(string name, Vector2 at)
        {
            var distance = Vector2.DistanceSquared(at, place);
            if (distance < best)
                (found, best) = (name, distance);
        }
    }

    private Vector2 FromMiddle(Vector2 screen) => frame.TryFromScreen(screen, out var point) ? point - frame.Rect.Center : default;

    private Button Footer(string text, float x, float width, Action click) =>
        UiKit.TextButton(Inner, text, click, 15).Place(Anchor.BottomRight, new(x, 8), new(width, 40));
}
