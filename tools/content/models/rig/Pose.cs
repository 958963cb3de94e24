/*
 * Describes a posture by joint and by limb, and works out from it the local transforms that a clip
 * stores for each frame. Turn, Shift, Reach and Push change the pose in place and return it for
 * chaining, whereas Copy and Blend give a new one. Solve walks the joints from parent to child; on
 * reaching the upper joint of a limb it has Bend compute the turns of all three limb joints from
 * the target. Arrays run parallel to the joints and limbs of the rig, so the rig must be complete
 * before a pose is made.
 */
using System.Numerics;

namespace Game.Content;

/// <summary>A posture: turns and shifts of joints, and where the ends of the limbs go.</summary>
internal sealed class Pose
{
    private readonly Rig rig;
    private readonly Vector3[] turns;
    /// <summary>
    /// Added to the rest offset, and so measured along the axes of the parent as it is turned.
    /// </summary>
    private readonly Vector3[] shifts;
    private readonly Target[] targets;

    /// <summary>Where a limb ends, which way its middle joint points and how its end is turned (all as if the limb's space were at rest).</summary>
    private readonly record struct Target(Vector3 At, Vector3 Bend, Quaternion Turn);

    /// <summary>
    /// Starts at rest: no turns or shifts, and each limb aims at the place where its end already
    /// is.
    /// </summary>
    public Pose(Rig rig)
    {
        this.rig = rig;
        turns = new Vector3[rig.Joints.Count];
        shifts = new Vector3[rig.Joints.Count];
        targets = [.. rig.Limbs.Select(limb => new Target(rig.Joints[limb.End].At, limb.Bend, Quaternion.Identity))];
    }

    /// <summary>
    /// Copies the arrays, so that changing one pose leaves the other alone; the rig is shared.
    /// </summary>
    private Pose(Pose from)
    {
        rig = from.rig;
        turns = [.. from.turns];
        shifts = [.. from.shifts];
        targets = [.. from.targets];
    }

    public Pose Copy() => new(this);

    /// <summary>Turns a joint further, in degrees: x bends forward, y turns to the left, z tilts to the right.</summary>
    public Pose Turn(string joint, float x = 0, float y = 0, float z = 0)
    {
        // Angles add up per axis: 10 and then 20 about x give 30.
        turns[rig[joint]] += new Vector3(x, y, z);
        return this;
    }

    public Pose Shift(string joint, float x = 0, float y = 0, float z = 0)
    {
        shifts[rig[joint]] += new Vector3(x, y, z);
        return this;
    }

    /// <summary>Puts the end of a limb somewhere; what is left out stays as it is.</summary>
    public Pose Reach(string end, Vector3? at = null, Quaternion? turn = null, Vector3? bend = null)
    {
        var i = LimbOf(end);
        targets[i] = new(at ?? targets[i].At, bend ?? targets[i].Bend, turn ?? targets[i].Turn);
        return this;
    }

    /// <summary>Moves the end of a limb from where it is.</summary>
    public Pose Push(string end, float x = 0, float y = 0, float z = 0)
    {
        var i = LimbOf(end);
        targets[i] = targets[i] with { At = targets[i].At + new Vector3(x, y, z) };
        return this;
    }

    /// <summary>
    /// Both poses must belong to rigs with the same order of joints and limbs, as they are matched
    /// by index.
    /// </summary>
    public static Pose Blend(Pose a, Pose b, float t)
    {
        var pose = new Pose(a);
        for (var i = 0; i < pose.turns.Length; i++)
        {
            // Blending angles instead of quaternions keeps whole rounds: halfway from 0 to 360
            // degrees is 180, where a Slerp would see no movement.
            pose.turns[i] = Vector3.Lerp(a.turns[i], b.turns[i], t);
            pose.shifts[i] = Vector3.Lerp(a.shifts[i], b.shifts[i], t);
        }
        for (var i = 0; i < pose.targets.Length; i++)
            pose.targets[i] = new(
                Vector3.Lerp(a.targets[i].At, b.targets[i].At, t),
                Vector3.Lerp(a.targets[i].Bend, b.targets[i].Bend, t),
                Quaternion.Slerp(a.targets[i].Turn, b.targets[i].Turn, t));
        return pose;
    }

    /// <summary>The local turn and place of every joint.</summary>
    public (Quaternion Turn, Vector3 At)[] Solve()
    {
        var count = rig.Joints.Count;
        var local = new (Quaternion Turn, Vector3 At)[count];
        var global = new (Quaternion Turn, Vector3 At)[count];
        // Turns in model space, filled in when a limb's upper joint comes up and read when its
        // lower and end joints follow. A limb's joints must therefore stand in that order in the
        // rig, after the joint that carries its target.
        var solved = new Quaternion?[count];
        for (var i = 0; i < count; i++)
        {
            var joint = rig.Joints[i];
            var parent = joint.Parent < 0 ? (Turn: Quaternion.Identity, At: Vector3.Zero) : global[joint.Parent];
            var offset = joint.At - (joint.Parent < 0 ? Vector3.Zero : rig.Joints[joint.Parent].At) + shifts[i];
            var at = parent.At + Vector3.Transform(offset, parent.Turn);
            for (var l = 0; l < rig.Limbs.Count; l++)
                if (rig.Limbs[l].Upper == i)
                    Bend(rig.Limbs[l], targets[l], at, global, solved);
            var own = Turns.Of(turns[i]);
            // A solved turn already is in model space, so the parent's must not be applied again;
            // the joint's own turn still comes on top.
            var turn = solved[i] is { } found ? found * own : parent.Turn * own;
            global[i] = (turn, at);
            local[i] = (Quaternion.Normalize(Quaternion.Inverse(parent.Turn) * turn), offset);
        }
        return local;
    }

    private void Bend(Limb limb, Target target, Vector3 from, (Quaternion Turn, Vector3 At)[] global, Quaternion?[] solved)
    {
        Vector3 upper = rig.Joints[limb.Upper].At, lower = rig.Joints[limb.Lower].At, end = rig.Joints[limb.End].At;
        var (spaceTurn, to, bend) = (Quaternion.Identity, target.At, target.Bend);
        if (limb.Space >= 0)
        {
            spaceTurn = global[limb.Space].Turn;
            // Carries the target along with its space: if the chest rises by 0.1 without turning,
            // so does the target.
            to = global[limb.Space].At + Vector3.Transform(target.At - rig.Joints[limb.Space].At, spaceTurn);
            bend = Vector3.Transform(bend, spaceTurn);
        }
        // Lengths come from the rest pose, so bones do not stretch to reach a target.
        float first = Vector3.Distance(upper, lower), second = Vector3.Distance(lower, end);
        var way = Vector3.Normalize(to - from);
        // Keeps the triangle from collapsing or going quite straight. Bones of 0.265 and 0.235
        // span at most 0.499, which leaves the middle joint about 0.016 off the line.
        var length = Math.Clamp(Vector3.Distance(to, from), MathF.Abs(first - second) * 1.05f + 0.01f, (first + second) * 0.998f);
        to = from + way * length;
        // Only the part of the bend that is square to the line from start to target can push the
        // middle joint aside.
        var outward = Vector3.Normalize(bend - way * Vector3.Dot(bend, way));
        // Law of cosines for the angle at the upper joint; the clamp keeps rounding from making
        // the root below negative.
        var cos = Math.Clamp((first * first + length * length - second * second) / (2 * first * length), -1, 1);
        var middle = from + way * (first * cos) + outward * (first * MathF.Sqrt(1 - cos * cos));

        // The hinge is the axis the limb folds about. Comparing bone and hinge at rest with the
        // same pair in the posture gives the turn, twist included.
        var restHinge = Vector3.Cross(end - upper, limb.Bend);
        var hinge = Vector3.Cross(way, outward);
        solved[limb.Upper] = Turns.Facing(middle - from, hinge) * Quaternion.Inverse(Turns.Facing(lower - upper, restHinge));
        solved[limb.Lower] = Turns.Facing(to - middle, hinge) * Quaternion.Inverse(Turns.Facing(end - lower, restHinge));
        // The end ignores how the limb is bent: a foot stays level while the knee folds.
        solved[limb.End] = spaceTurn * target.Turn;
    }

    private int LimbOf(string end)
    {
        var joint = rig[end];
        // FindIndex gives −1 for a joint that ends no limb, which is an error here.
        return rig.Limbs.FindIndex(limb => limb.End == joint) is >= 0 and var i ? i : throw new ArgumentException($"No limb ends in '{end}'.");
    }
}
