/*
 * Draws the world map as a ground picture with a sheet of marks over it. The constructor makes the
 * marks for towns, fields and NPCs once. Each frame Show reads the MapView, moves and sizes the
 * sheet, and switches groups of marks by zoom, while ShowSelf, ShowMember and HideMembersFrom set
 * the player's arrow and the party dots. Marks are anchored at a fraction of the sheet, so the
 * fixed ones need no new placing when the view moves.
 */
using System.Numerics;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>
/// All that is drawn on the world map. Marks hang on parts of the sheet, which covers the whole overworld; so they follow
/// when it moves or grows, and keep their size.
/// </summary>
internal sealed class MapSheet : Element
{
    private const float LabelsFromZoom = 0.025f;

    private readonly MapTexture? texture;
    private readonly Box ground;
    private readonly Element sheet;
    private readonly List<TownDrawing> towns = [];
    /// <summary>
    /// townMarks show only in the far view, nearMarks only in the near one, and farMarks from
    /// LabelsFromZoom on, the near view included. A mark in none of these lists, such as a town's
    /// name, stays visible at every zoom.
    /// </summary>
    private readonly List<Element> townMarks = [], farMarks = [], nearMarks = [];
    private readonly MapArrow arrow = new(22);
    private readonly List<Box> party = [];

    public MapSheet(MapTexture? texture, Action<SafeZone> openTown) : base("Content")
    {
        this.texture = texture;
        ground = Add(new Box("Ground"));
        sheet = Add(new Element("Sheet"));
        foreach (var plan in TownLayout.Plans)
            if (Towns.ById(plan.TownId) is { } town)
                towns.Add(Mark(new TownDrawing(plan, town), town.X, town.Y, default));
        foreach (var npc in WorldMap.Npcs.Where(npc => MapTexture.InOverworld(npc.X, npc.Y)))
            AddNpc(npc);
        // Average in AddField throws on an empty outline; this filter keeps those out, along with
        // single points and lines.
        foreach (var region in RegionMap.Fields.Where(region => region.Outline.Length > 2))
            AddField(region);
        foreach (var town in Towns.All.Where(town => MapTexture.InOverworld(town.X, town.Y)))
            AddTown(town, openTown);
        sheet.Add(arrow);
    }

    /// <summary>Once a frame.</summary>
    public void Show(MapView view)
    {
        ShowGround(view);
        var size = MapTexture.World * view.ShownZoom;
        var middle = MapTexture.World / 2;
        // The offset leads from the view's centre to the world's, with Y turned because the
        // server's Y runs down the screen. With the centre 100 past the middle on X and a zoom of
        // 0.04, the sheet moves 4 units left.
        sheet.Place(Anchor.Center, new Vector2(middle - view.ShownCentre.X, view.ShownCentre.Y - middle) * view.ShownZoom, new(size, size));

        Show(townMarks, !view.IsNear);
        Show(nearMarks, view.IsNear);
        Show(farMarks, view.ShownZoom >= LabelsFromZoom);
        foreach (var drawing in towns)
        {
            var town = drawing.Town;
            // Distance on each axis from the view's centre to the near edge of the town's square,
            // negative inside it. A town 300 away with radius 100 leaves 200, or 20 units at zoom
            // 0.1, which a view wider than 40 reaches.
            var away = Vector2.Abs(new Vector2(town.X, town.Y) - view.ShownCentre) - new Vector2(town.Radius);
            drawing.Visible = view.IsNear && away.X * view.ShownZoom < view.Size.X / 2 && away.Y * view.ShownZoom < view.Size.Y / 2;
            drawing.Scale = new(view.ShownZoom);
        }
    }

    /// <param name="place">None while the player is elsewhere.</param>
    public void ShowSelf(Vector2? place, float heading)
    {
        arrow.Visible = place != null;
        if (place is not { } at)
            return;
        Put(arrow, at.X, at.Y, new(22, 22));
        arrow.Rotation = -heading;
    }

    /// <summary>Shows a party member; the others keep their number.</summary>
    public void ShowMember(int number, Vector2 place)
    {
        // Numbers must rise from 0 without a gap: with two dots made, 2 adds the third, but 3
        // would be out of range. The arrow goes back in front because the new dot was added after
        // it.
        if (number == party.Count)
        {
            party.Add(sheet.Add(Dot("Party", MapColours.SelfAndParty, 12)));
            arrow.MoveToFront();
        }
        party[number].Visible = true;
        Put(party[number], place.X, place.Y, new(12, 12));
    }

    public void HideMembersFrom(int number)
    {
        for (; number < party.Count; number++)
            party[number].Visible = false;
    }

    private static void Show(List<Element> marks, bool shown)
    {
        foreach (var mark in marks)
            mark.Visible = shown;
    }

    // Only what is in view is drawn, in whole however far the map is zoomed in.
    private void ShowGround(MapView view)
    {
        ground.Texture = texture?.Texture;
        ground.Visible = ground.Texture != null;
        var reach = view.Size / 2 / view.ShownZoom;
        var min = Vector2.Max(view.ShownCentre - reach, Vector2.Zero);
        var max = Vector2.Min(view.ShownCentre + reach, new(MapTexture.World));
        var (from, to) = (MapTexture.Uv(min.X, max.Y), MapTexture.Uv(max.X, min.Y));
        ground.Uv = new(from.X, from.Y, to.X - from.X, to.Y - from.Y);
        // Where the view reaches past the world's edge, the clipped part is no longer centred on
        // it. With the centre at 3000 and a reach of 4000, X runs from 0 to 7000, so its middle
        // lies 500 to the right.
        var middle = (min + max) / 2 - view.ShownCentre;
        ground.Place(Anchor.Center, new Vector2(middle.X, -middle.Y) * view.ShownZoom, (max - min) * view.ShownZoom);
    }

    private void AddTown(SafeZone town, Action<SafeZone> openTown)
    {
        var dot = Mark(Dot("Town", new(0.95f, 0.92f, 0.8f), 10), town.X, town.Y, new(10, 10));
        var name = Mark(Text(town.Name, 17, Color.White, TextAlign.BottomCenter), town.X, town.Y, new(240, 26));
        name.Bold = true;
        (name.Pivot, name.Position) = (Anchor.Bottom, new(0, 6));
        // Without a plan there is no town to open, and the dot joins no list, so it stays visible
        // in the near view too.
        if (!TownLayout.HasPlan(town))
            return;
        var button = Mark(UiKit.TextButton(sheet, "+", () => openTown(town), 16), town.X, town.Y, new(26, 26));
        (button.Pivot, button.Position) = (Anchor.BottomLeft, new(name.PreferredSize().X / 2 + 8, 6));
        townMarks.Add(button);
        townMarks.Add(dot);
    }

    private void AddField(Region region)
    {
        var (x, y) = (region.Outline.Average(corner => corner.X), region.Outline.Average(corner => corner.Y));
        if (!MapTexture.InOverworld(x, y))
            return;
        var levels = RegionMap.LevelBand(region.Id) is { Max: > 0 } band ? $"\n<size=12>Lv {band.Min}-{band.Max}</size>" : "";
        farMarks.Add(Mark(Text(region.Name + levels, 14, new(0.92f, 0.93f, 0.85f), TextAlign.Center), x, y, new(200, 40)));
    }

    private void AddNpc(NpcDef npc)
    {
        var inTown = MapPlaces.TownAt(new(npc.X, npc.Y)) != null;
        var size = inTown ? 10 : 9;
        var dot = Mark(Dot("Npc", MapColours.Npc, size), npc.X, npc.Y, new(size, size));
        if (inTown)
        {
            nearMarks.Add(dot);
            return;
        }
        var name = Mark(Text(npc.Name, 12, MapColours.Npc, TextAlign.TopCenter), npc.X, npc.Y, new(180, 18));
        (name.Pivot, name.Position) = (Anchor.Top, new(0, -6));
        farMarks.Add(name);
    }

    private static Label Text(string text, float size, Color color, TextAlign align) => new(text, size, color, align) { Outline = 0.4f, OutlineColor = new(0.02f, 0.04f, 0.05f, 0.95f) };

    private static Box Dot(string name, Color color, float size) =>
        new(name) { Color = color, Radius = size / 2, Border = 1, BorderColor = new(0.04f, 0.05f, 0.06f, 0.75f) };

    private T Mark<T>(T element, float x, float y, Vector2 size) where T : Element => Put(sheet.Add(element), x, y, size);

    /// <summary>
    /// Sets the pivot to the centre and the offset to zero, so a caller that wants others must set
    /// them afterwards.
    /// </summary>
    private static T Put<T>(T element, float x, float y, Vector2 size) where T : Element =>
        element.Place(MapTexture.Uv(x, y), Anchor.Center, default, size);
}
