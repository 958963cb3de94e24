using System.Numerics;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>
/// Places all panels around the view in one pass. The middle of the view stays free at every interface size: what does not
/// fit beside it shrinks as a whole.
/// </summary>
internal sealed class HudLayout(
    CharacterState character, SelfPanel self, ExperienceStrip strip, BuffBar buffs, ActionBar actions, SkillBarPanel skills, TargetPanel target, CommandBar command, CastBar cast)
{
    // Parts of the screen that belong to the world.
    private const float FreeWidth = 0.32f, FreeFrom = 0.3f;

    private const float Margin = 12, Gap = 8, MapGap = 6, TopRow = -48, BelowStaffBadge = -74, AboveCommand = 74, CastUsual = 140, BelowBars = 28;
    private const float MapWidth = 176, MapHeight = 182, TrackerLeast = 60;
    private const float CommandLeast = 470, CommandLeastPart = 0.45f;

    // A smaller cast bar cannot be read: then it takes room from the left column.
    private const float CastLeast = 0.6f;

    // Logs out of sight, because the open menu needs their place.
    private readonly List<Window> aside = [];

    public PartyPanel? Party { get; set; }
    public QuestTracker? Tracker { get; set; }
    public Minimap? Minimap { get; set; }
    public MenuPanel? Menu { get; set; }
    public Window[] Logs { get; set; } = [];

    /// <summary>What the panels of the upper corners leave of the width, from the left.</summary>
    public (float From, float To) TopRoom { get; private set; }

    /// <summary>For texts that are read in passing.</summary>
    public void KeepLegible()
    {
        foreach (var panel in (Element?[])[self, strip, buffs, actions, skills, target, command, cast, Party, Tracker])
            panel?.SmallestText = UiKit.SmallestTextPixels;
    }

    /// <summary>Runs every frame, after the panels have decided how large they would like to be.</summary>
    public void Update()
    {
        var world = self.Parent!.Size;
        var height = world.Y - GameUi.HudLift;
        var column = world.X * (1 - FreeWidth) / 2 - Margin;

        PlaceRight(world, height, column);
        var (barLeft, barTop) = skills.Occupied;
        var besideBars = Fit(cast.Width, barLeft - Gap - MiddleFrom(world.X)) >= CastLeast;
        var castOnLeft = !IsRoomAbove(barTop, height) && !besideBars;
        var castBelowLog = besideBars && IsLogAt(CastUsual, Math.Max(CastUsual, barTop + Gap) + cast.Height);
        var leftEnd = PlaceLeft(world, column, AboveCommand + (castOnLeft ? cast.Height + Gap : 0));
        command.Fit(barLeft - Gap);
        TopRoom = (Margin + self.Width * self.Scale.X + Gap, world.X - Margin - actions.Width * actions.Scale.X - Gap);
        PlaceTarget(world.X, height);
        var castFrom = castOnLeft || leftEnd > height * FreeFrom ? Margin : MiddleFrom(world.X);
        PlaceCast(world.X, height, castFrom, low: castOnLeft || castBelowLog);
        if (Menu is { Visible: true } menu)
            PlaceMenu(menu);
        else
            BringBackLogs();
    }

    // The player, its effects and its party, one below the other.
    private float PlaceLeft(Vector2 world, float column, float downTo)
    {
        self.Scale = new(Fit(self.Width, column));
        var top = TopRow - self.Height * self.Scale.Y - Gap;
        var room = world.Y + top - downTo;
        var party = Party is { Visible: true, IsInPlace: true } shown ? shown : null;
        var (forBuffs, forParty) = (Fit(buffs.Width, column), party == null ? 0 : Fit(party.Width, column));
        var wanted = buffs.ContentHeight * forBuffs + (party == null ? 0 : Gap + party.Height * forParty);
        var tight = Math.Min(1, room / Math.Max(1, wanted));

        buffs.Scale = new(forBuffs * tight);
        buffs.Position = new(Margin, top);
        top -= buffs.ContentHeight * buffs.Scale.Y;
        if (party == null)
            return world.Y + top;
        top -= buffs.ContentHeight > 0 ? Gap * tight : 0;
        party.Scale = new(forParty * tight);
        party.Suggest(new(Margin, top));
        return world.Y + top - party.Height * party.Scale.Y;
    }

    // Switches, map, quests and skills, one below the other. Long skill bars may reach below the middle instead.
    private void PlaceRight(Vector2 world, float height, float column)
    {
        actions.Scale = new(Fit(actions.Width, column));
        var top = TopRow - actions.Height * actions.Scale.Y - MapGap;
        if (Minimap is { Visible: true } map)
        {
            map.Scale = new(Math.Min(Fit(MapWidth, column), Fit(MapHeight, height * FreeFrom)));
            map.Position = new(-Margin, top);
            top -= MapHeight * map.Scale.Y;
        }
        var tracker = Tracker is { Visible: true, IsInPlace: true } shown ? shown : null;
        var forTracker = tracker == null ? 0 : Fit(tracker.Width, column);
        var room = world.Y + top - BelowBars - (tracker == null ? Gap : TrackerLeast * forTracker + 2 * Gap);
        skills.Fit(
            tall: new(column, room),
            wide: new(world.X - Math.Min(CommandLeast, world.X * CommandLeastPart), Math.Min(room, height * FreeFrom - BelowBars)));
        if (tracker == null)
            return;
        tracker.Scale = new(forTracker);
        tracker.Suggest(new(-Margin, top));
        tracker.Most = (world.Y + top - skills.Occupied.Top - Gap) / forTracker;
    }

    private void PlaceTarget(float width, float height)
    {
        var top = character.Role == AccountRole.Player ? TopRow : BelowStaffBadge;
        var (from, to) = TopRoom;
        target.Scale = new(Math.Min(Fit(target.Width, to - from), Fit(target.Height, height * FreeFrom + top + GameUi.HudLift)));
        target.Position = new(Centred(width, target.Width * target.Scale.X, from, to), top);
    }

    // Below the switches. A log that is open there waits until the menu closes.
    private void PlaceMenu(MenuPanel menu)
    {
        menu.LayOut();
        var top = TopRow - actions.Height * actions.Scale.Y - MapGap;
        var world = self.Parent!.Size;
        var left = target.Visible ? world.X / 2 + target.Position.X + target.Width * target.Scale.X / 2 + Gap : world.X * ChatWindow.WidthPart;
        menu.Scale = new(Math.Min(Fit(menu.Width, world.X - Margin - left), Fit(menu.Height, world.Y + top - AboveCommand)));
        menu.Position = new(-Margin, top);
        foreach (var log in Logs)
        {
            if (log is not { Visible: true, IsBuilt: true } || !Overlap(menu, log))
                continue;
            // Opened by the player meanwhile: then the menu has to go.
            if (aside.Contains(log))
            {
                menu.Visible = false;
                return;
            }
            log.Visible = false;
            aside.Add(log);
        }
    }

    private void BringBackLogs()
    {
        foreach (var log in aside)
            log.Visible = true;
        aside.Clear();
    }

    public static bool Overlap(Element one, Element other)
    {
        var (a, b) = (AreaOf(one), AreaOf(other));
        return a.Left < b.Right && b.Left < a.Right && a.Bottom < b.Top && b.Bottom < a.Top;
    }

    // In units of the world's panels, from the lower left.
    private static (float Left, float Bottom, float Right, float Top) AreaOf(Element panel)
    {
        var (rect, toScreen, unit) = (panel.Rect, panel.ToScreen, panel.Parent!.PixelsPerUnit);
        var (from, to) = (Vector2.Transform(rect.Min, toScreen) / unit, Vector2.Transform(rect.Min + rect.Size, toScreen) / unit);
        return (from.X, from.Y, to.X, to.Y);
    }

    // Above the skill bar where that is low and no log lies there, else beside it.
    private void PlaceCast(float width, float height, float from, bool low)
    {
        var highest = height * FreeFrom;
        var (barLeft, barTop) = skills.Occupied;
        var aboveBars = !low && IsRoomAbove(barTop, height);
        var to = aboveBars ? width - Margin : barLeft - Gap;
        cast.Scale = new(Math.Min(Fit(cast.Width, to - from), Fit(cast.Height, highest - AboveCommand)));
        var y = Math.Min(low ? AboveCommand : CastUsual, highest - cast.Height * cast.Scale.Y);
        cast.Position = new(Centred(width, cast.Width * cast.Scale.X, from, to), aboveBars ? Math.Max(y, barTop + Gap) : y);
    }

    private bool IsLogAt(float from, float to)
    {
        foreach (var log in Logs)
            if (log is { Visible: true, IsBuilt: true } && AreaOf(log) is var area && area.Bottom < to && area.Top > from)
                return true;
        return false;
    }

    private bool IsRoomAbove(float barTop, float height) => barTop + Gap + cast.Height <= height * FreeFrom;

    private static float MiddleFrom(float width) => Margin + width * (1 - FreeWidth) / 2;

    private static float Fit(float size, float room) => Math.Clamp(room / size, 0.1f, 1);

    /// <returns>How far from the middle of the screen something lies that stays between two edges.</returns>
    public static float Centred(float screen, float width, float from, float to) =>
        Math.Clamp(screen / 2, from + width / 2, Math.Max(from, to - width) + width / 2) - screen / 2;
}
