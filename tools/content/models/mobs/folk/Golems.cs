/*
 * Builds the golem from rough stones over a glowing core, with glowing bars for runes. Golem
 * collects the stones, the core and the runes in three separate meshes or sculpts, because they
 * are added with different creases and glows. Its local functions Stone and Sign append to those
 * collections and bind what they add to a named joint, so the pieces move rigidly with the rig.
 * Nothing shows on the model until the last chain adds the collections and calls Finish.
 */
using System.Numerics;

namespace Game.Content;

internal static class Golems
{
    /// <summary>Boulders held together by the glow between them.</summary>
    public static Model Golem()
    {
        var golem = new Biped(new() { Height = 1.08f, Shoulders = 1.75f, Girth = 1.45f, Limbs = 1.9f, Hands = 2.1f, Head = 0.95f, Arms = 1.2f, Hips = 1.5f },
            new() { Stoop = 14, Straddle = 2.2f, Swagger = 0.12f, Life = 0.9f, WalkSeconds = 1.3f, RunSeconds = 0.86f }, behind: 0.2f);
        var (body, rig) = (golem.Body, golem.Rig);
        // Stones draw from this one Dice in the order of the calls, so a Stone call put in or
        // moved changes the draws for those after it.
        var dice = new Dice(5);
        Vector3 rock = Palette.Hex(0x8D8F96), glow = Palette.Hex(0x66D9E8);
        var stones = new Mesh();
        void Stone(string joint, Vector3 at, float x, float y, float z, float turn = 0)
        {
            // Scale comes before the turns, so x, y and z measure the stone along its own axes,
            // and Move comes last, so that it turns about its own centre.
            var stone = Shapes.Ball(1, Palette.Mix(rock, Palette.Hex(0x6E6A78), dice.Between(0, 0.8f)))
                .Warp(p => new Vector3(Press(p.X), Press(p.Y), Press(p.Z)) + new Vector3(dice.Spread(0.001f)))
                .Scale(x, y, z).Turn(y: dice.Spread(25), x: dice.Spread(12), z: turn).Move(at).On(rig[joint]);
            stones.Add(stone);
        }
        // Cuts the ball flat on six sides: what lies beyond 0.62 is held there, then all is
        // enlarged by 1 / 0.7. So 1 becomes 0.886, -1 becomes -0.886 and 0.3 becomes 0.429. The
        // chest, with x at 0.31, thus reaches about 0.27 to either side.
        static float Press(float v) => MathF.Sign(v) * MathF.Min(MathF.Abs(v), 0.62f) / 0.7f;
        Stone("Hips", body.P(0, 0.95f), 0.2f, 0.13f, 0.16f);
        Stone("Chest", body.P(0, 1.28f, 0.01f), 0.31f, 0.2f, 0.23f);
        Stone("Spine", body.P(0, 1.09f), 0.17f, 0.1f, 0.14f);
        Stone("Head", body.Skull(0, 0.05f, 0.06f), 0.13f, 0.12f, 0.13f);
        // The factor x is 1 on the left and -1 on the right, and mirrors sideways offsets and
        // turns alike.
        foreach (var (side, x) in new[] { ("_L", 1f), ("_R", -1f) })
        {
            Vector3 A(string joint) => rig.At(joint + side);
            Stone("UpperArm" + side, A("UpperArm") + new Vector3(0.02f * x, 0.03f, 0), 0.17f, 0.15f, 0.17f, 30 * x);
            Stone("UpperArm" + side, Vector3.Lerp(A("UpperArm"), A("LowerArm"), 0.7f), 0.1f, 0.13f, 0.1f, 45 * x);
            Stone("LowerArm" + side, Vector3.Lerp(A("LowerArm"), A("Hand"), 0.55f), 0.13f, 0.17f, 0.13f, 45 * x);
            Stone("Hand" + side, A("Hand") + new Vector3(0.07f * x, -0.07f, 0), 0.13f, 0.14f, 0.14f, 45 * x);
            Stone("UpperLeg" + side, Vector3.Lerp(A("UpperLeg"), A("LowerLeg"), 0.45f), 0.12f, 0.18f, 0.13f);
            Stone("LowerLeg" + side, Vector3.Lerp(A("LowerLeg"), A("Foot"), 0.4f), 0.13f, 0.19f, 0.14f);
            Stone("Foot" + side, A("Foot") + new Vector3(0, -0.02f, 0.05f), 0.13f, 0.08f, 0.19f);
        }
        var core = new Sculpt(0.03f);
        // The result is dropped: Legs and Arms add their rods to core itself, which is meshed
        // further down.
        body.Arms(body.Legs(core.Rod(body.P(0, 0.95f), body.P(0, 1.3f), 0.11f, 0.14f, glow), glow, 1, -0.07f), glow, 1, -0.055f);
        var runes = new Mesh();
        foreach (var (x, y, turn) in new[] { (0f, 1.31f, 0f), (-0.06f, 1.26f, 30), (0.06f, 1.26f, -30) })
            runes.Add(Shapes.Box(0.028f, 0.11f, 0.03f, glow).Turn(z: turn).Move(body.P(x, y - 0.05f, 0.225f)).On(rig["Chest"]));
        // And on what is seen from above.
        void Sign(string joint, Vector3 at, float turn, float length)
        {
            // Two bars turned 40 and -40 about the upright axis cross in an X that can be read
            // from above; only then does the whole sign take its tilt.
            foreach (var across in (ReadOnlySpan<float>)[40, -40])
                runes.Add(Shapes.Box(length, 0.045f, 0.035f, glow).Turn(y: across).Turn(z: turn).Move(at).On(rig[joint]));
        }
        Sign("Head", body.Skull(0, 0.135f, 0.06f), 0, 0.13f);
        // The tilt of 30 * x is the one given to the shoulder stone, so the sign leans with the
        // stone beneath it; change both together.
        foreach (var (side, x) in new[] { ("_L", 1f), ("_R", -1f) })
            Sign("UpperArm" + side, rig.At("UpperArm" + side) + new Vector3(-0.035f * x, 0.125f, 0), 30 * x, 0.2f);
        return golem.Add("Stones", stones.Mottle(0.05f), crease: 18)
            .Add("Moss", new Sculpt(0.05f).Pair(body.P(0.3f, 1.47f, -0.02f), body.P(0.42f, 1.42f, 0), 0.075f, 0.05f, Palette.Moss, new(1, 0.5f, 1)).Mesh(160, 0.02f).Mottle(0.08f), crease: 20)
            .Add("Core", core.Mesh(500, 0.025f), glow: 0.7f)
            .Add("Eyes", new Mesh().Add(Shapes.Box(0.04f, 0.022f, 0.03f, glow).Move(body.Skull(0.05f, 0.06f, 0.18f)), Shapes.Box(0.04f, 0.022f, 0.03f, glow).Move(body.Skull(-0.05f, 0.06f, 0.18f))).On(rig["Head"]), glow: 1.3f)
            .Add("Runes", runes, glow: 1)
            .Finish();
    }
}
