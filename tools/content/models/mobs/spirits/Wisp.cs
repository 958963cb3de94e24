/*
 * Builds the complete model of a floating eye: a rig, then the meshes bound to its joints, then
 * the clips that move those joints. The trail meshes read their end points back from the rig, so
 * the joints have to be laid out first. The moving clips pose the body through Float, which turns
 * a phase from 0 to 1 into one cycle of bobbing, nodding and ring turning. Blows and death use the
 * same function for their first picture, so they start from a shared stance.
 */
using System.Numerics;
using static Game.Content.Shapes;

namespace Game.Content;

/// <summary>A watching eye of old magic that floats among its shards.</summary>
internal static class Wisp
{
    /// <summary>
    /// Sets both the spacing of the shards and the ring's turn per step, 360 / 5 = 72 degrees, so
    /// the two stay matched when it changes.
    /// </summary>
    private const int Shards = 5;

    public static Model Make()
    {
        Vector3 stone = Palette.Hex(0x5E5878), light = Palette.Hex(0x8FE8FF), iris = Palette.Hex(0xB05CE0);
        var rig = new Rig()
            .Joint("Root", null, Vector3.Zero, new(0, 0.1f, 0))
            .Joint("Hips", "Root", new(0, 1, 0), new(0, 1.1f, 0))
            .Joint("Spine", "Hips", new(0, 1.05f, 0), new(0, 1.3f, 0))
            .Joint("Head", "Spine", new(0, 1.1f, 0), new(0, 1.1f, 0.3f), 0.3f)
            .Joint("Ring", "Spine", new(0, 1.1f, 0), new(0, 1.1f, 0.3f));
        for (var i = 0; i < 4; i++)
        {
            // The 0.8 radians, about 46 degrees, put the four trails on the diagonals instead of
            // straight ahead and to the sides.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 4 + 0.8f);
            var root = new Vector3(cos * 0.13f, 0.86f, sin * 0.13f);
            // The first joint's tail is the second one's start, so the chain has no gap; it hangs
            // from y 0.86 over 0.58 to 0.31.
            rig.Joint("Trail" + i, "Spine", root, root + new Vector3(cos * 0.06f, -0.28f, sin * 0.06f), 0, spring: 10)
                .Joint("TrailEnd" + i, "Trail" + i, root + new Vector3(cos * 0.06f, -0.28f, sin * 0.06f), root + new Vector3(cos * 0.02f, -0.55f, sin * 0.02f), 0, spring: 8);
        }
        var shell = new Sculpt(0.03f).Ball(new(0, 1.1f, 0), 0.3f, stone).Cut(new(0, 1.1f, 0.34f), new(0, 1.1f, 0.5f), 0.17f, 0.26f)
            .Pair(new(0.2f, 1.28f, -0.02f), new(0.3f, 1.5f, -0.12f), 0.075f, 0.012f, stone).Rod(new(0, 1.38f, -0.02f), new(0, 1.62f, -0.1f), 0.075f, 0.012f, stone);
        var shards = new Mesh();
        for (var i = 0; i < Shards; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Shards);
            // The shard is tilted while still at the origin and moved out afterwards; the other
            // way round, the tilt would swing it about the middle of the ring.
            shards.Add(Lathe(4, light, (0.001f, -0.13f), (0.045f, 0), (0.001f, 0.16f)).Turn(z: 12 * cos, x: 20 * sin).Move(cos * 0.52f, 1.1f + 0.05f * (i % 2), sin * 0.52f));
        }
        var trails = new Mesh();
        for (var i = 0; i < 4; i++)
        {
            Vector3 a = rig.At("Trail" + i), b = rig.At("TrailEnd" + i), c = rig.Joints[rig["TrailEnd" + i]].Tail;
            // The lower tube starts at 0.037, a little wider than the 0.035 where the upper one
            // ends, which covers the seam where the two joints bend.
            trails.Add(Tube(5, stone, Vector3.UnitZ, new(a, 0.06f), new(b, 0.035f)).On(rig["Trail" + i]), Tube(5, stone * 0.8f, Vector3.UnitZ, new(b, 0.037f), new(c, 0.003f)).On(rig["TrailEnd" + i]));
        }
        var model = new Model { Rig = rig }
            .Add("Shell", "Body", shell.Mesh(420, 0.02f).Mottle(0.06f).On(rig["Head"]), crease: 20)
            .Add("Ball", "Body", Ball(0.2f, Palette.Hex(0xF1ECFA), 2).Move(0, 1.1f, 0.1f).On(rig["Head"]), glow: 0.25f)
            .Add("Iris", "Body", new Mesh().Add(Ball(0.115f, iris, 2).Scale(1, 1, 0.4f).Move(0, 1.1f, 0.265f)).On(rig["Head"]), glow: 1)
            .Add("Pupil", "Body", Ball(0.055f, Palette.Ink, 1).Scale(0.6f, 1.3f, 0.4f).Move(0, 1.1f, 0.3f).On(rig["Head"]))
            .Add("Trails", "Body", trails, crease: 40)
            .Add("Shards", "Body", shards.On(rig["Ring"]), glow: 1);

        const float up = 38;   // degrees: it also looks at those who see it from above
        // The sines run through whole cycles, so at phase 1 only the ring's spin differs from
        // phase 0. The head hangs on the spine and turns back 0.7 of the lean, which keeps the
        // gaze up when running: at lean 24 it gets -38 - 16.8 degrees before the nod.
        Pose Float(float phase, float spin, float lean = 0) => new Pose(rig)
            .Shift("Hips", y: 0.06f * MathF.Sin(phase * MathF.Tau))
            .Turn("Spine", x: lean).Turn("Ring", y: spin * phase, x: 6 * MathF.Sin(phase * MathF.Tau))
            .Turn("Head", x: -up - lean * 0.7f + 4 * MathF.Sin(phase * MathF.Tau + 1), y: 6 * MathF.Sin(phase * MathF.Tau));
        // One place on the ring further is the same picture again.
        const float turn = 360f / Shards;
        Clip Drift(string name, float seconds, float steps, float lean) => new(name, seconds, true, time => Float(time / seconds, turn * steps, lean));
        model.Clips.Add(Drift("Idle", 2.8f, 2, 0));
        model.Clips.Add(Drift("Walk", 1.6f, 2, 10));
        model.Clips.Add(Drift("Run", 1.1f, 2, 24));
        Clip Flash(string name) => Clip.Blow(name, new(0, Float(0, 0)), new(0.32f, Float(0, 0).Shift("Hips", z: -0.16f, y: 0.08f).Turn("Head", x: -24).Turn("Ring", y: -30, x: -50)),
            new(0.48f, Float(0, 0).Shift("Hips", z: 0.22f).Turn("Head", x: 8).Turn("Ring", y: turn, x: -88), Ease.Strike), new(0.62f, Float(0, 0).Shift("Hips", z: 0.16f).Turn("Ring", y: turn, x: -88)), new(1, Float(0, 0).Turn("Ring", y: turn)));
        model.Clips.AddRange([Flash("Attack"), Flash("AttackBow"), Flash("AttackSpell")]);
        // The clip lasts one second, so time serves directly as the phase.
        model.Clips.Add(new("Casting", 1, true, time => Float(time, turn * 3).Turn("Ring", x: -88).Turn("Head", x: 3 * MathF.Sin(time * MathF.Tau * 3))));
        // Starts from a bare pose and not from Float, so the upward look is gone. Three keys below
        // share it, which is why the bounce between them works on a copy.
        var fallen = new Pose(rig).Shift("Hips", y: -0.78f).Turn("Head", x: -50, z: 24).Turn("Ring", x: 0);
        model.Clips.Add(Clip.Of("Death", false, new(0, Float(0, 0)), new(0.2f, Float(0, 0).Shift("Hips", y: 0.14f).Turn("Head", x: -30), Ease.Settle), new(0.7f, fallen, Ease.Strike), new(0.82f, fallen.Copy().Shift("Hips", y: 0.07f), Ease.Settle), new(0.95f, fallen, Ease.Strike), new(1.1f, fallen)));
        model.WalkSpeed = 0.9f;
        model.RunSpeed = 2;
        return model;
    }
}
