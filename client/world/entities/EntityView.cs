using System.Numerics;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>One entity on the screen: where it is, which way it looks, and its figure. The node stands at its centre.</summary>
internal sealed class EntityView(Guid id, EntityMotion motion, float? firstHeading, GameAssets assets) : Component, IEntityView
{
    private const float TurnSpeed = 720;          // degrees a second
    private const float StandingSpeed = 0.05f;    // slower than this nobody turns
    private const float Slip = 0.02f;             // nor for a way as short as this: it only puts the place right

    private const float Settled = 0.5f;           // seconds

    private float walked;                         // since standing
    private float stood;
    private Node? foe;                            // looked at until the next step
    private float? heading = firstHeading;

    public Guid Id => id;
    public bool IsSelf { get; set; }
    public EntityMotion Motion => motion;
    public EntityFigure Figure { get; private set; } = null!;

    /// <summary>Degrees from north, to the east.</summary>
    public float Heading => heading ?? 0;

    public Vector3 Feet => motion.Position - new Vector3(0, EntityMotion.HalfHeight, 0);
    public bool IsDead => Figure.Dead;
    public bool Far => Figure.Far;
    public WeaponType HeldWeapon => Figure.HeldWeapon;

    public void PlayAttack(float swingSeconds) => Figure.PlayAttack(swingSeconds);

    public void LookAt(IEntityView? somebody)
    {
        if (somebody is EntityView && somebody != this)
            foe = somebody.Node;
    }

    public void SetCasting(bool casting) => Figure.SetCasting(casting);

    protected override void OnCreate()
    {
        Figure = new(Node, assets);
        Node.Position = motion.Position;
        Face();
    }

    protected override void Update()
    {
        motion.Update(IsSelf);
        Node.Position = motion.Position;
    }

    protected override void LateUpdate()
    {
        var seconds = MathF.Max(Clock.Delta, 0.0001f);
        var move = motion.Step;
        var speed = new Vector2(move.X, move.Z).Length() / seconds;
        walked = speed > StandingSpeed ? walked + speed * seconds : 0;
        // A caster stands, and only glides back to where the server stopped it.
        if (walked > Slip && !Figure.IsCasting)
            foe = null;
        else
            move = foe.Alive() is { } target ? target.Position - motion.Position : default;
        // Who comes into view walking looks ahead at once; who has stood there turns like everybody.
        if (heading == null && (stood += seconds) > Settled)
            heading = 0;
        if (move.X != 0 || move.Z != 0)
            Turn(MathF.Atan2(move.X, move.Z) * 180 / MathF.PI, TurnSpeed * seconds);
        Figure.Walk(speed);
    }

    private void Turn(float wanted, float most)
    {
        heading = heading is { } now ? now + Math.Clamp(MathF.IEEERemainder(wanted - now, 360), -most, most) : wanted;
        Face();
    }

    private void Face() => Node.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, Heading * MathF.PI / 180);
}
