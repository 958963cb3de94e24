/*
 * Makes three ways to die for four-legged bodies, of which a creature picks one through
 * BeastClips.All. Each runs from the plain stance through Hit and a kneeling pose to a lying one,
 * bounces a little and ends at rest without looping. Feet are placed apart from the trunk, so each
 * fall also sets where they go, how they tilt and which way the legs bend. The clips are named
 * "Death", which Wings.Beat and Bipeds.Lash look for.
 */
using System.Numerics;

namespace Game.Content;

/// <summary>How a body on four legs dies.</summary>
/// <param name="h">Height of the back.</param>
internal sealed class BeastFalls(Rig rig, float h)
{
    private Pose Stand() => new(rig);

    /// <summary>The legs give way and the body rolls onto its side.</summary>
    public Clip Over()
    {
        var hit = Hit();
        var kneel = Stand().Shift("Hips", y: -0.4f * h).Turn("Hips", x: 8, z: 14).Turn("Neck", x: 30).Turn("Head", x: 10).Turn("Jaw", x: 14);
        // The same turn and shift that down gives to the Root. Feet don't follow the Root by
        // themselves, so they are carried over with these; change both together.
        var over = Turns.Of(0, 0, 86);
        var shift = new Vector3(0.55f * h, 0.2f * h, 0);
        var down = Stand().Turn("Root", z: 86).Shift("Root", x: shift.X, y: shift.Y).Turn("Neck", x: 18, y: 6).Turn("Head", x: 4, y: 4).Turn("Jaw", x: 18).Turn("Tail1", x: 10);
        foreach (var foot in BeastClips.Feet)
        {
            // Draws the legs in while the body still stands: front feet up and forward, back feet
            // slightly up and back.
            var rest = rig.At(foot) + new Vector3(0, foot[0] == 'F' ? 0.12f * h : 0.02f, foot[0] == 'F' ? 0.16f * h : -0.1f * h);
            var to = Vector3.Transform(rest, over) + shift;
            var bend = Vector3.Transform(foot[0] == 'F' ? -Vector3.UnitZ : Vector3.UnitZ, over);
            // Keeps the lower feet out of the ground. With h = 1, a front foot resting at x = -0.2
            // and y = 0 would come to about 0.01, and is raised to 0.06.
            down.Reach(foot, to with { Y = MathF.Max(to.Y, 0.06f * h) }, over * Turns.Of(foot[0] == 'F' ? 30 : -10, 0, 0), bend);
        }
        return Clip.Of("Death", false, new(0, Stand()), new(0.14f, hit, Ease.Settle), new(0.45f, kneel, Ease.Strike), new(0.85f, down, Ease.Strike),
            new(0.93f, down.Copy().Shift("Root", y: 0.03f * h), Ease.Settle), new(1.05f, down, Ease.Strike), new(1.2f, down));
    }

    /// <summary>Too heavy to roll: the front gives way first, then the rest sinks between the spread legs.</summary>
    public Clip Slump()
    {
        var kneel = Stand()
            .Shift("Hips", y: -0.12f * h, z: 0.06f * h).Turn("Hips", x: 26).Turn("Neck", x: -6).Turn("Head", x: -8).Turn("Jaw", x: 24);
        var down = Stand()
            .Shift("Hips", y: -0.6f * h, z: 0.1f * h).Turn("Hips", x: 4, z: 9).Turn("Chest", x: 3)
            .Turn("Neck", x: 26, y: 12).Turn("Neck2", x: 8).Turn("Head", x: -24, z: -14, y: 12).Turn("Jaw", x: 14).Turn("Tail1", x: -14);
        // Both poses spread the legs, but kneel much less: front feet go 0.12 h forward instead of
        // 0.3 h, and 0.08 h outward instead of 0.26 h. Only the lying pose tilts the feet and
        // turns the knees outward.
        foreach (var pose in (ReadOnlySpan<Pose>)[kneel, down])
            foreach (var foot in BeastClips.Feet)
            {
                float side = MathF.Sign(rig.At(foot).X), spread = pose == down ? 0.26f : 0.08f;
                pose.Push(foot, x: side * spread * h, y: pose == down ? -0.06f * h : 0, z: (foot[0] == 'F' ? 0.3f : -0.12f) * (pose == down ? h : 0.4f * h));
                if (pose == down)
                    pose.Reach(foot, turn: Turns.Of(foot[0] == 'F' ? 12 : 40, side * 22, 0), bend: new Vector3(side, 0.5f, foot[0] == 'F' ? -0.6f : 0.6f));
            }
        // The lifted hips at 1.03 are the bounce of a heavy body. Repeating down at the end holds
        // it still.
        return Clip.Of("Death", false, new(0, Stand()), new(0.16f, Hit(), Ease.Settle), new(0.5f, kneel, Ease.Strike), new(0.62f, kneel.Copy().Turn("Neck", x: -8)),
            new(0.95f, down, Ease.Strike), new(1.03f, down.Copy().Shift("Hips", y: 0.025f * h), Ease.Settle), new(1.14f, down, Ease.Strike), new(1.3f, down));
    }

    /// <summary>The knees buckle, and it lies down on its folded legs as if to sleep.</summary>
    public Clip Fold()
    {
        var kneel = Stand().Shift("Hips", y: -0.06f * h).Turn("Hips", x: 24).Turn("Neck", x: 8).Turn("Head", x: -14).Turn("Jaw", x: 20);
        var down = Stand().Shift("Hips", y: -0.46f * h).Turn("Hips", z: 12).Turn("Neck", x: 24, y: 16).Turn("Neck2", x: 8).Turn("Head", x: 0, z: 26, y: 16).Turn("Jaw", x: 12);
        foreach (var foot in BeastClips.Feet)
        {
            float side = MathF.Sign(rig.At(foot).X);
            // Only the front feet fold in the kneeling pose; the back feet keep their places, so
            // the front goes down first.
            if (foot[0] == 'F')
                kneel.Push(foot, y: 0.02f * h, z: -0.18f * h).Reach(foot, turn: Turns.Of(70, 0, 0), bend: new(side * 0.2f, 0, 1));
            // Front feet slide back and back feet forward, which gathers the legs under the belly
            // as the hips sink by 0.46 h.
            down.Push(foot, x: side * 0.14f * h, y: -0.04f * h, z: (foot[0] == 'F' ? -0.1f : 0.3f) * h)
                .Reach(foot, turn: Turns.Of(foot[0] == 'F' ? 80 : 20, side * 14, 0), bend: new(side * 0.5f, 0.2f, 1));
        }
        return Clip.Of("Death", false, new(0, Stand()), new(0.16f, Hit(), Ease.Settle), new(0.5f, kneel, Ease.Strike), new(0.66f, kneel.Copy().Turn("Neck", x: -10)),
            new(1.05f, down, Ease.Strike), new(1.13f, down.Copy().Shift("Hips", y: 0.025f * h), Ease.Settle), new(1.25f, down, Ease.Strike), new(1.4f, down));
    }

    /// <summary>
    /// The flinch that opens all three falls: the body recoils, the head is thrown up and aside and
    /// the jaw opens.
    /// </summary>
    private Pose Hit() => Stand()
        .Shift("Hips", y: -0.05f * h, z: -0.1f * h).Turn("Chest", x: -8).Turn("Neck", x: -30, y: 14).Turn("Head", x: -10).Turn("Jaw", x: 25);
}
