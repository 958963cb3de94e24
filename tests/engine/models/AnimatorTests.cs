/*
 * Checks how an animator blends clips over time, and that a glTF file read from bytes comes out
 * mirrored into the game's world. The blending tests build a small hand-made figure with Figure,
 * set speed, act or death on its animator, move time with Step and read joint heights with Height.
 * Since each clip holds its joints at one constant height, a height tells which clip rules a
 * joint. The figure and the clock share the scene field, so a change shows only after a Step.
 */
using System.Numerics;
using SharpGLTF.Schema2;

namespace Game.Engine.Tests;

public sealed class AnimatorTests
{
    private readonly Scene scene = new();

    [Fact]
    public void TheSwordHandStaysTheRightHand()
    {
        // A glTF figure looks along +Z, so its right hand is at −X; in our world, looking north, right is +X.
        var file = ModelRoot.CreateModel();
        var gltf = file.UseScene("Scene");
        var root = gltf.CreateNode("Root");
        var hand = root.CreateNode("Hand_R");
        hand.LocalTransform = Matrix4x4.CreateTranslation(-0.5f, 1, 0);
        var skin = file.CreateSkin("Skin");
        skin.BindJoints(Matrix4x4.Identity, root, hand);
        // The hand swings forwards, from hanging to pointing north.
        file.CreateAnimation("Idle").CreateRotationChannel(hand, new Dictionary<float, Quaternion>
        {
            [0] = Quaternion.CreateFromAxisAngle(Vector3.UnitY, 0.5f),
            [1] = Quaternion.CreateFromAxisAngle(Vector3.UnitY, 0.5f),
        });

        var model = ModelFile.Read("Figure", file.WriteGLB().ToArray());
        var figure = model.Instantiate(scene.Root);
        var bone = figure.Get<Animator>()!.Bone("Hand_R")!;
        Assert.Equal(0.5f, bone.WorldPosition.X, 4);
        // Both keys hold the same turn, so the animation time doesn't matter. Turned 0.5 about Y,
        // the file's +Z gets X = sin 0.5 ≈ 0.479, and mirroring X on reading makes it −0.479.
        Assert.Equal(-MathF.Sin(0.5f), bone.Forward.X, 3);   // turned inwards before, turned inwards now
        Assert.Null(figure.Get<Animator>()!.Bone("Tail"));
    }

    [Fact]
    public void ABlowShowsAtOnceAndEndsByItself()
    {
        var animator = Figure();
        animator.Play(Act.Attack);
        Step(0.05f);
        Assert.Equal((1, 1f), (Height(animator, "Hand"), animator.ActWeight));
        Step(0.85f);
        Step(0.05f);
        Assert.Equal(Act.None, animator.Act);
        // At 0.95 s after Play the act has already ended, but its weight is still fading. By 1.15
        // s both weight and height are exactly 0.
        Assert.InRange(animator.ActWeight, 0.01f, 0.99f);
        Step(0.2f);
        Assert.Equal((0f, 0f), (Height(animator, "Hand"), animator.ActWeight));
    }

    [Fact]
    public void WalkingLegsKeepWalkingThroughABlow()
    {
        var animator = Figure();
        animator.Speed = 0.7f;
        Step(2);
        animator.Play(Act.Attack);
        Step(0.1f);
        Assert.Equal(1, Height(animator, "Hand"), 3);
        // The blow takes the joints from ActionRoot down. Leg is a sibling of Hand, not its child,
        // so it keeps the walking height.
        Assert.Equal(0.3f, Height(animator, "Leg"), 2);
        animator.Speed = 0;
        Step(0.5f);
        // Once the figure stands still, the running blow takes the legs too, so Leg rises from 0.3
        // to 1.
        Assert.Equal(1, Height(animator, "Leg"), 2);
    }

    [Fact]
    public void TheDeadStayDownAndGetUpWhenRevived()
    {
        var animator = Figure();
        animator.FadeTo(Act.Casting, 0.1f);
        Step(0.2f);
        animator.Dead = true;
        Step(5);
        Assert.Equal((-1f, Act.None), (Height(animator, "Hand"), animator.Act));
        animator.Dead = false;
        Step(1);
        // Idle's 0, not casting's 2: death ended the act, and reviving doesn't bring it back.
        Assert.Equal(0, Height(animator, "Hand"));
    }

    /// <summary>Each clip lifts its joints to one height: 0 idle, 0.3 walking, 1 attacking, 2 casting, −1 dead.</summary>
    private Animator Figure()
    {
        var rest = new Pose { Rotation = Quaternion.Identity, Scale = Vector3.One };
        // Poses lie frame by frame in joint order, so i % 3 == 0 is Root. It stays at rest,
        // because lifting it as well would add its height to that of its children.
        Clip Lift(string name, float height) => new(name, 1, 3, [.. Enumerable.Range(0, 31 * 3).Select(i => i % 3 == 0 ? rest : rest with { Position = new(0, height, 0) })]);
        var skeleton = new Skeleton(["Root", "Hand", "Leg"], [-1, 0, 0], [rest, rest, rest], [Matrix4x4.Identity, Matrix4x4.Identity, Matrix4x4.Identity]);
        var model = new Model("Figure", [], skeleton, [Lift("Idle", 0), Lift("Walk", 0.3f), Lift("Attack", 1), Lift("Casting", 2), Lift("Death", -1)]) { ActionRoot = "Hand" };
        var animator = model.Instantiate(scene.Root).Get<Animator>()!;
        animator.AlwaysMoves = true;
        Step(0.1f);
        return animator;
    }

    private static float Height(Animator animator, string joint) => animator.Bone(joint)!.WorldPosition.Y;

    private void Step(float seconds)
    {
        // The clock goes first, since the update works with the time it finds there.
        scene.Clock.Advance(seconds);
        scene.Update();
    }
}
