/*
 * Makes the full set of movements for a rig built from the same CrawlerShape. All gathers the
 * clips and lets the caller choose the close attack; the walking and running speeds it returns
 * come from the same stride and time as the gaits. Idle, gaits and casting compute a pose for each
 * moment, while blows and death join a few fixed poses at key times. Stand supplies the fresh
 * starting pose, Wind adds the snaking of the trunk, and lengths scale with the height of the
 * back.
 */
using System.Numerics;

namespace Game.Content;

/// <summary>The movements of low bodies on many legs.</summary>
internal sealed class CrawlerClips(Rig rig, CrawlerShape shape)
{
    /// <summary>
    /// Kept because Feet builds a new array on each call. Left and right alternate, pair by pair,
    /// and Gait and Pounce count on that order.
    /// </summary>
    private readonly string[] feet = shape.Feet;

    /// <summary>All lengths follow the height of the back.</summary>
    private readonly float h = shape.Top;

    /// <param name="curl">Dead insects draw their legs in, others let them fall apart: 1 or −0.5.</param>
    public Moves All(Func<CrawlerClips, Func<string, Clip>> blow, float curl = 1) => new(
        [Idle(), Gait("Walk", shape.WalkSeconds, shape.WalkStride, 1), Gait("Run", shape.RunSeconds, shape.RunStride, 1.4f), blow(this)("Attack"), Spit("AttackBow"), Spit("AttackSpell"), Casting(), Fall(curl)],
        shape.WalkStride / shape.WalkSeconds, shape.RunStride / shape.RunSeconds);

    /// <summary>
    /// A new pose for each use: Push and Turn work on the pose itself, so a shared one would carry
    /// changes over.
    /// </summary>
    private Pose Stand() => new(rig);

    /// <summary>
    /// Bends the given pose sideways and returns it. The spine turns 1.7 times as far against the
    /// hips, so the trunk snakes instead of swinging as one piece. Phase 0.25 is the full bend to
    /// one side and 0.75 to the other, which Lunge uses for still poses.
    /// </summary>
    private Pose Wind(Pose pose, float phase, float strength)
    {
        var swing = MathF.Sin(phase * MathF.Tau);
        pose.Turn("Hips", y: strength * swing).Turn("Spine", y: -1.7f * strength * swing).Turn("Neck", y: 0.8f * strength * swing).Turn("Head", y: 0.5f * strength * swing);
        // Same condition as in CrawlerShape.Rig, which adds a tail only then. Each joint lags 0.8
        // radians behind the last, so a wave runs down the tail.
        if (shape.Tail > 0)
            for (var i = 1; i <= 4; i++)
                pose.Turn("Tail" + i, y: strength * 1.6f * MathF.Sin(phase * MathF.Tau - i * 0.8f));
        return pose;
    }

    private Clip Idle() => new("Idle", 2.6f, true, time =>
    {
        float breath = MathF.Sin(time / 2.6f * MathF.Tau * 2), look = MathF.Sin(time / 2.6f * MathF.Tau);
        return Wind(Stand(), time / 2.6f, 1.5f + shape.Wriggle * 0.15f).Shift("Hips", y: 0.02f * breath * h).Turn("Neck", x: 2 * breath, y: 6 * look).Turn("Head", y: 8 * look, z: 4 * look).Turn("Jaw", x: 4 + 3 * breath);
    });

    /// <summary>
    /// Life scales the bobbing and the lift of the feet, 1 for walking and 1.4 for running.
    /// </summary>
    private Clip Gait(string name, float seconds, float stride, float life) => new(name, seconds, true, time =>
    {
        var phase = time / seconds;
        // The hips sink by up to 0.04 of the scaled height and never rise above their rest height.
        var pose = Wind(Stand(), phase, shape.Wriggle).Shift("Hips", y: (0.02f * MathF.Sin(phase * MathF.Tau * 2) - 0.02f) * life * h).Turn("Neck", x: 3 * MathF.Sin(phase * MathF.Tau * 2));
        for (var i = 0; i < feet.Length; i++)
        {
            // Neighbours take turns, and so do the two sides.
            const float onGround = 0.58f;
            // Adds pair number and foot index: feet 0, 3 and 4 step together, then 1, 2 and 5,
            // half a cycle later. With three pairs that leaves a tripod on the ground.
            var t = phase + (i / 2 + i) % 2 * 0.5f;
            t -= MathF.Floor(t);
            // A foot covers 58% of the stride in 58% of the time, so it moves back exactly as fast
            // as the body goes forward. Another value here would make the feet slide.
            var reach = stride * onGround / 2;
            // On the ground the foot goes evenly from +reach to -reach; in the air it returns
            // along an arc. Both halves meet at the same points.
            if (t < onGround)
                pose.Push(feet[i], z: reach * (1 - 2 * t / onGround));
            else
                pose.Push(feet[i], y: 0.28f * life * h * MathF.Sin(MathF.PI * (t - onGround) / (1 - onGround)), z: reach * (2 * Turns.Smooth(onGround, 1, t) - 1));
        }
        return pose;
    });

    /// <summary>Draws back, then the head darts forward and bites.</summary>
    public Clip Lunge(string name)
    {
        var coil = Wind(Stand(), 0.25f, 7).Shift("Hips", z: -0.3f * h, y: -0.08f * h).Turn("Spine", x: -8).Turn("Neck", x: -14).Turn("Head", x: 12).Turn("Jaw", x: 14);
        var dart = Stand().Shift("Hips", z: 0.5f * h, y: 0.05f * h).Turn("Spine", x: -4).Turn("Neck", x: 4).Turn("Head", x: -12).Turn("Jaw", x: 25);
        var snap = Wind(Stand(), 0.75f, 5).Shift("Hips", z: 0.55f * h, y: -0.04f * h).Turn("Neck", x: 10).Turn("Head", x: -4, z: 18);
        return Strike(name, coil, dart, snap);
    }

    /// <summary>Rears up with the front legs raised and throws itself down on its prey.</summary>
    public Clip Pounce(string name)
    {
        var rear = Stand().Shift("Hips", z: -0.25f * h, y: 0.12f * h).Turn("Hips", x: -26).Turn("Head", x: 16).Turn("Jaw", x: 25);
        var strike = Stand().Shift("Hips", z: 0.4f * h, y: 0.08f * h).Turn("Hips", x: 8).Turn("Head", x: -8).Turn("Jaw", x: 8);
        var bite = Stand().Shift("Hips", z: 0.45f * h, y: -0.14f * h).Turn("Hips", x: 5);
        // The last two feet are the front pair, provided the shape lists its legs from back to
        // front. The sign of x draws both inward.
        foreach (var foot in feet[^2..])
        {
            float side = MathF.Sign(rig.At(foot).X);
            rear.Push(foot, x: -0.1f * side * h, y: 1.2f * h, z: 0.15f * h);
            strike.Push(foot, x: -0.15f * side * h, y: 0.3f * h, z: 0.6f * h);
            bite.Push(foot, x: -0.2f * side * h, z: 0.5f * h);
        }
        return Strike(name, rear, strike, bite);
    }

    /// <summary>Gets the horn under the enemy and throws the head up.</summary>
    public Clip Toss(string name)
    {
        var lower = Stand().Shift("Hips", z: -0.3f * h).Turn("Hips", x: 9).Turn("Head", x: 14);
        var under = Stand().Shift("Hips", z: 0.45f * h, y: -0.04f * h).Turn("Hips", x: 8).Turn("Head", x: 8);
        var up = Stand().Shift("Hips", z: 0.5f * h, y: 0.16f * h).Turn("Hips", x: -20).Turn("Head", x: -26);
        return Strike(name, lower, under, up);
    }

    /// <summary>
    /// Common timing of the blows: wind up until 0.26, hold with a slight nod, hit at 0.44, settle
    /// at 0.54, rest briefly, stand at 0.92. The copy keeps the nod out of the earlier key.
    /// </summary>
    private Clip Strike(string name, Pose before, Pose hit, Pose after) => Clip.Blow(name,
        new(0, Stand()), new(0.26f, before), new(0.34f, before.Copy().Turn("Head", x: 2)), new(0.44f, hit, Ease.Strike), new(0.54f, after, Ease.Settle), new(0.64f, after), new(0.92f, Stand()));

    private Clip Spit(string name)
    {
        var fill = Stand().Shift("Hips", z: -0.2f * h).Turn("Hips", x: -10).Turn("Neck", x: -10).Turn("Head", x: 8);
        var spit = Stand().Shift("Hips", z: 0.25f * h).Turn("Hips", x: 4).Turn("Neck", x: 6).Turn("Head", x: -8).Turn("Jaw", x: 25);
        return Strike(name, fill, spit, spit.Copy().Turn("Head", y: 6));
    }

    private Clip Casting() => new("Casting", 1.4f, true, time =>
    {
        var wave = MathF.Sin(time / 1.4f * MathF.Tau);
        return Wind(Stand(), time / 1.4f, 4).Turn("Hips", x: -9 + wave).Turn("Neck", x: -8 + 2 * wave).Turn("Head", x: 4 - 2 * wave).Turn("Jaw", x: 22 + 6 * wave);
    });

    /// <summary>Thrown over; it ends on its back.</summary>
    private Clip Fall(float curl)
    {
        var hit = Stand().Shift("Hips", y: 0.1f * h, z: -0.15f * h).Turn("Hips", x: -16).Turn("Head", x: -10).Turn("Jaw", x: 25);
        // Rolls the body about Root and places each foot by hand, with the same turn and shift, so
        // that the legs go over with it.
        Pose Rolled(float degrees, float up, float side, float legs)
        {
            var over = Turns.Of(0, 0, degrees);
            var shift = new Vector3(side, up, 0);
            var pose = Stand().Turn("Root", z: degrees).Shift("Root", x: side, y: up).Turn("Neck", x: -8, y: 10).Turn("Head", x: -8, z: 10).Turn("Jaw", x: 20);
            foreach (var foot in feet)
            {
                Vector3 rest = rig.At(foot), hip = rig.At("Upper" + foot[4..]);
                // Positive values draw the foot toward a point under the hip, by 75% at 1;
                // negative ones push it away, by 15% at -0.2.
                var drawn = Vector3.Lerp(rest, new(hip.X * 0.6f, rest.Y - 0.35f * h, hip.Z), legs * 0.75f) - new Vector3(0, 0.1f * h, 0);
                // From the middle of the leg to the knee, as in the rig; turned with the body, it
                // keeps the knee bending to the same side.
                var knee = rig.At("Lower" + foot[4..]) - (hip + rest) / 2;
                pose.Reach(foot, Vector3.Transform(drawn, over) + shift, over, Vector3.Transform(knee, over));
            }
            return pose;
        }
        var air = Rolled(95, 0.75f * h, 0.1f * h, 0.2f);
        // Root lies on the ground, so the overturned back would be below it. For a back 0.72 high,
        // the lift of 0.73 leaves it about 0.02 above the ground.
        var down = Rolled(172, h * 1.02f, 0.2f * h, curl);
        return Clip.Of("Death", false, new(0, Stand()), new(0.14f, hit, Ease.Settle), new(0.42f, air), new(0.68f, down, Ease.Strike),
            new(0.76f, down.Copy().Shift("Root", y: 0.1f * h).Turn("Root", z: 10), Ease.Settle), new(0.9f, down, Ease.Strike), new(1.1f, down));
    }
}
