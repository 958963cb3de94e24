/*
 * Keeps a plate over each entity that has a view, is near enough and falls on the screen; the
 * target is exempt from the distance limit. Refresh runs on each update and stamps the plates it
 * uses with the frame number. PutAway then hides those without the current stamp, Sort orders the
 * children by depth, and DimCovered walks that order from the nearest back. The order of these
 * three matters, because DimCovered skips hidden plates and relies on the sorting.
 */
using System.Numerics;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>The plates over everybody near the player. They lie beneath all panels.</summary>
internal sealed class Nameplates : Element
{
    /// <summary>In the scene.</summary>
    public const float HeightAboveEntity = 0.85f;

    private const float SpareUnits = 120;   // a plate is wider and higher than its point

    private readonly GameBoot boot;
    private readonly Scene? scene;
    /// <summary>
    /// A plate is either here or in spare, and remains a child of this element in both cases.
    /// </summary>
    private readonly Dictionary<Guid, Nameplate> shown = [];
    private readonly Stack<Nameplate> spare = new();
    private readonly List<Guid> gone = [];
    private readonly List<Rect> front = [];

    public Nameplates(GameBoot boot, Scene? scene) : base("Nameplates")
    {
        (this.boot, this.scene) = (boot, scene);
        Updated += Refresh;
    }

    private void Refresh()
    {
        if (scene?.MainCamera is not { } camera || boot.Session.Scene.Entities is not { } entities)
            return;
        var frame = Ui!.Clock.Frame;
        var myLevel = MyLevel(entities);
        // Null while the player's own entity has no view; the distance check is then left out.
        var self = entities.Find(boot.Session.SelfId)?.Node.WorldPosition;
        var reach = boot.Session.Scene.EntityReach * WorldMapper.Scale;
        var pixels = PixelsPerUnit;
        var room = new Vector2(Ui.Width, Ui.Height) / pixels;
        foreach (var (id, entity) in entities.States)
        {
            if (entities.Find(id) is not { } view)
                continue;
            var place = view.Node.WorldPosition;
            var targeted = id == boot.Target.TargetId;
            // Distance on the ground only, height ignored. Both sides are squared, which saves the
            // root.
            if (!targeted && self is { } centre && new Vector2(place.X - centre.X, place.Z - centre.Z).LengthSquared() > reach * reach)
                continue;
            var at = camera.ToScreen(place + new Vector3(0, HeightAboveEntity, 0));
            // Rounded in whole pixels before the change to units: 100.4 pixels at 2 per unit
            // become 100, then 50.
            var point = new Vector2(MathF.Round(at.X), MathF.Round(at.Y)) / pixels;
            // A depth of zero or less is not in front of the camera, whatever X and Y say.
            if (at.Z <= 0 || point.X < -SpareUnits || point.X > room.X + SpareUnits || point.Y < -SpareUnits || point.Y > room.Y + SpareUnits)
                continue;
            var plate = PlateOf(id);
            plate.Frame = frame;
            plate.Position = point;
            var mark = MarkOf(id);
            // Other depths are above 0 here, so the target at 0 comes nearest of all.
            plate.Depth = targeted ? 0 : mark != QuestMarkState.None ? 0.01f : at.Z;   // a quest is seen through any crowd
            var innocentSelf = id == boot.Session.SelfId && entity.Flag == PvpFlag.Innocent;
            plate.Show(entity, innocentSelf ? UiKit.Good : EntityColours.Name(entity, myLevel), mark, targeted, pixels);
            plate.ShowCast(!entity.Dead && boot.Casts.TryGetMobCast(id, out var cast) ? cast : null, Ui.Time);
        }
        PutAway(frame);
        Sort();
        DimCovered();
    }

    // The nearer ones lie above. One pass a frame is enough: people do not change places at once.
    private void Sort()
    {
        // A deeper plate moves one place down the list per pass, while a near one can travel to
        // the end: 2, 5, 9 becomes 5, 9, 2 and in the next frame 9, 5, 2. Equal depths keep their
        // order.
        for (var i = 1; i < Children.Count; i++)
            if (((Nameplate)Children[i]).Depth > ((Nameplate)Children[i - 1]).Depth)
                Children[i].MoveTo(i - 1);
    }

    private void DimCovered()
    {
        front.Clear();
        for (var i = Children.Count - 1; i >= 0; i--)
        {
            if (Children[i] is not Nameplate { Visible: true } plate)
                continue;
            var place = plate.Covers;
            var covered = false;
            foreach (var other in front)
                covered |= place.X < other.Right && other.X < place.Right && place.Y < other.Top && other.Y < place.Top;
            plate.Dim(covered, Ui!.Clock.RealDelta);
            // A dimmed plate does not count as an obstacle, so it dims nobody behind it.
            if (!covered)
                front.Add(place);
        }
    }

    /// <summary>
    /// The character's own progress goes first, then the level of the player's entity. 0 means
    /// unknown, for which EntityColours.Level gives the plain text colour.
    /// </summary>
    private int MyLevel(IEntityManager entities) =>
        boot.Character.Progress is { Level: > 0 } progress ? progress.Level
        : entities.States.TryGetValue(boot.Session.SelfId, out var self) ? self.Level
        : 0;

    private QuestMarkState MarkOf(Guid id)
    {
        foreach (var mark in boot.Talk.Marks)
            if (mark.NpcEntityId == id)
                return mark.State;
        return QuestMarkState.None;
    }

    private Nameplate PlateOf(Guid id)
    {
        if (shown.TryGetValue(id, out var plate))
            return plate;
        // A new plate becomes the last child, thus on top, until Sort moves it down.
        plate = spare.TryPop(out var free) ? free : Add(new Nameplate());
        plate.Visible = true;
        return shown[id] = plate;
    }

    private void PutAway(int frame)
    {
        gone.Clear();
        foreach (var (id, plate) in shown)
            if (plate.Frame != frame)
                gone.Add(id);
        // Taken out only after the walk over shown has ended. The plates stay children, ready for
        // PlateOf to show again.
        foreach (var id in gone)
        {
            shown.Remove(id, out var plate);
            plate!.Visible = false;
            spare.Push(plate);
        }
    }
}
