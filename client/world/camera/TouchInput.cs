/*
 * Each frame in the world, Update asks IsTap for a finished tap or a mouse press, drops it over
 * the interface, and tries entities before the ground. Gestures are shared with CameraRig, whose
 * MouseTurning and TouchConsumed veto a tap, so a finger that turned the view gives no order.
 */
using System.Numerics;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>
/// Turns taps and clicks on the world into orders. The first tap on somebody selects, the second one talks, attacks or follows;
/// a tap on the ground walks there.
/// </summary>
internal sealed class TouchInput(GameBoot boot, EntityManager entities, CameraRig camera, Ui ui) : Component
{
    /// <summary>
    /// Equal to the drag slop in CameraRig: 39 pixels is still a tap, 40 already turns the view.
    /// </summary>
    private const float TapSlopPixels = 40;

    private Vector2 touchStart;

    protected override void Update()
    {
        // IsTap also records where a touch began, so it has to run before the checks that depend
        // on its point.
        if (!boot.Session.InWorld || !IsTap(out var point) || ui.IsOver(point) || Scene.MainCamera is not { } view)
            return;
        if (entities.Pick(view, point) is { } entity)
            TapEntity(entity.Id);
        else if (view.RayAt(point).HitsGround(0, out var ground))
            Walk(WorldMapper.ToServer(ground));
    }

    private bool IsTap(out Vector2 point)
    {
        var touches = Scene.Input.Touches;
        if (touches.Count == 0)
        {
            point = ui.Passed.Press(0) ?? default;
            return ui.Passed.Press(0) != null && !camera.MouseTurning;
        }
        var touch = touches[0];
        point = touch.Position;
        if (touches.Count > 1)
            return false;
        if (touch.Phase == TouchPhase.Began)
            touchStart = point;
        return touch.Phase == TouchPhase.Ended && ui.Passed.Has(touch) && !camera.TouchConsumed && Vector2.Distance(point, touchStart) < TapSlopPixels;
    }

    private void TapEntity(Guid id)
    {
        // Compared before the assignment below, or the first tap would already count as the
        // second.
        var again = boot.Target.TargetId == id;
        boot.Target.TargetId = id;
        if (!again || !entities.TryGetState(id, out var state) || state!.Dead)
            return;
        if (state.Kind == EntityKind.Npc)
            boot.Movement.ApproachAndTalk(id);
        else
            boot.Targeting.AttackOrFollow(id);
    }

    private void Walk(Vector2 place)
    {
        boot.Movement.CancelWalkToTalk();
        boot.Movement.Move(place.X, place.Y, fromKeys: false);
    }
}
