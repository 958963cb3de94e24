using System.Numerics;
using Game.Engine;

namespace Game.Client;

/// <summary>
/// Walks while the movement keys are held, forward being where the camera looks. The server only knows destinations, so it
/// gets one a little ahead again and again.
/// </summary>
internal sealed class KeyMove(Session session, Movement movement, KeyBindings keys, Clock clock, Func<float> cameraYaw)
{
    private const float RepeatSeconds = 0.25f;
    private const float SecondsAhead = 0.6f, LeastAhead = 20;
    private static readonly float SameWay = MathF.Cos(3 * MathF.PI / 180);

    private Vector3? lastWay;   // none while no key moves the character
    private double sentAt;

    private IEntityView? View => session.Scene.Entities?.Find(session.SelfId);

    public void Update()
    {
        var right = Axis(KeyBindings.MoveRight, KeyBindings.MoveLeft);
        var forward = Axis(KeyBindings.MoveForward, KeyBindings.MoveBack);
        if (right == 0 && forward == 0)
        {
            Stop();
            return;
        }
        if (session.Self is not { } state || View is not { } self)
            return;
        var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitY, cameraYaw() * MathF.PI / 180);
        var way = Vector3.Transform(Vector3.Normalize(new(right, 0, forward)), turn);
        if (lastWay is { } last && Vector3.Dot(way, last) >= SameWay && clock.RealTime - sentAt < RepeatSeconds)
            return;
        (lastWay, sentAt) = (way, clock.RealTime);
        movement.CancelWalkToTalk();
        Go(self.Node.Position + way * (MathF.Max(state.Speed * SecondsAhead, LeastAhead) * WorldMapper.Scale));
    }

    /// <summary>Ends a walk by keys where the character stands.</summary>
    public void Stop()
    {
        if (lastWay == null)
            return;
        lastWay = null;
        if (View is { } self)
            Go(self.Node.Position);
    }

    /// <summary>The world was left: there is nothing to stop any more.</summary>
    public void Forget() => lastWay = null;

    private int Axis(string more, string less) => (keys.Held(more) ? 1 : 0) - (keys.Held(less) ? 1 : 0);

    private void Go(Vector3 scene)
    {
        var place = WorldMapper.ToServer(scene);
        movement.Move(place.X, place.Y, fromKeys: true);
    }
}
