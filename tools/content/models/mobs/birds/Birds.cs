/*
 * Builds one bird out of parts meant for crawling bodies and gives it wings that move by clip.
 * Kookaburra describes the trunk and a single pair of legs in a CrawlerShape, turns that into a
 * rig, and adds wing joints and a tail fan before any mesh asks the rig for positions. The same
 * shape then goes to CrawlerClips, so skeleton and movements agree on sizes and foot names. Those
 * clips know nothing of wings: Fold is handed to Finish with them and sets the wing joints from
 * the clip's name and time.
 */
using System.Numerics;
using static Game.Content.Shapes;

namespace Game.Content;

internal static class Birds
{
    /// <summary>A laughing giant among kingfishers: a beak like a shovel, a white head with a mask, blue in its wings.</summary>
    public static Model Kookaburra()
    {
        // Rig and feathers both take this span; with two different values the feathers would not
        // fit the wing joints.
        const float span = 0.8f;
        // One left leg is enough, as Rig mirrors it. Its hip at z 0 lies ahead of the trunk's
        // middle at z -0.02, so both legs hang from Spine; a hip moved behind the middle would
        // hang from Hips.
        var shape = new CrawlerShape
        {
            Back = new(0, 0.5f, -0.2f), Front = new(0, 0.62f, 0.16f), Head = new(0, 0.8f, 0.24f), HeadLength = 0.34f, Girth = 0.2f, Top = 0.72f,
            Legs = [new(new(0.1f, 0.42f, 0), new(0.12f, 0.25f, -0.1f), new(0.14f, 0.07f, 0.03f))],
            WalkSeconds = 0.5f, RunSeconds = 0.36f, WalkStride = 0.42f, RunStride = 0.6f, Wriggle = 4,
        };
        Vector3 white = Palette.Hex(0xF2E8D2), brown = Palette.Hex(0x6E4A34), dark = Palette.Hex(0x3C2A28), blue = Palette.Hex(0x3FA3C8), beak = Palette.Hex(0x3E3A42), lower = Palette.Hex(0xE0B27A);
        var bird = new Creature(shape.Rig().AddWings("Spine", new(0.13f, 0.66f, 0.08f), span).Joint("Fan", "Hips", new(0, 0.5f, -0.28f), new(0, 0.46f, -0.8f), 0, spring: 20), headSize: 1.3f, behind: 0.4f, tumbles: true);
        var fan = new Mesh();
        // Five feathers spread 0.2 radians apart, so the outer ones stand about 23 degrees from
        // the middle.
        for (var i = -2; i <= 2; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 0.2f);
            // The side vector is at right angles to the feather, which keeps it 0.11 wide at any
            // angle. Roots drop 0.008 per step outward, so neighbours do not lie in one plane.
            Vector3 root = new(0, 0.52f - MathF.Abs(i) * 0.008f, -0.22f), end = root + new Vector3(sin * 0.58f, -0.04f, -cos * 0.56f), side = new Vector3(cos, 0, sin) * 0.055f;
            for (var band = 0; band < 4; band++)
            {
                // Four bands cover the feather from 20% of its length to the tip: brown, dark,
                // brown and a white end.
                Vector3 a = Vector3.Lerp(root, end, 0.2f + band * 0.2f), b = Vector3.Lerp(root, end, 0.4f + band * 0.2f);
                fan.Add(Sheet(a - side, b - side, b + side, a + side, band == 3 ? white : band % 2 == 0 ? brown : dark));
            }
        }
        var legs = new Mesh();
        foreach (var side in (ReadOnlySpan<string>)["_L", "_R"])
        {
            Vector3 hip = bird.At("Upper0" + side), knee = bird.At("Lower0" + side), foot = bird.At("Foot0" + side);
            legs.Add(Tube(6, white, Vector3.UnitZ, new(hip, 0.075f), new(knee, 0.032f)).On(bird.Rig["Upper0" + side]), Tube(5, lower, Vector3.UnitZ, new(knee, 0.026f), new(foot, 0.022f)).On(bird.Rig["Lower0" + side]));
            // Toes -1 to 1 point forward, 0.07 apart; toe 2 is the one that points back.
            for (var toe = -1; toe <= 2; toe++)
                legs.Add(Thorn(foot, new Vector3(foot.X + (toe == 2 ? 0 : toe * 0.07f), 0.012f, foot.Z + (toe == 2 ? -0.1f : 0.14f)), 0.024f, lower, dark).On(bird.Rig["Foot0" + side]));
        }
        // Paint browns the back by height less 0.35 of z, and fades the brown out between z 0.1
        // and 0.2 so that the breast stays white. The lower beak hangs on Jaw, since that is the
        // joint the clips open. The curl of -0.2 makes the dead bird's legs spread a little
        // instead of folding in.
        return bird
            .Add("Body", new Sculpt(0.06f).Rod(bird.At("Hips"), bird.At("Spine", y: 0.01f), 0.15f, 0.2f, white, new(1, 0.95f, 1)).Rod(bird.At("Spine"), bird.At("Neck", z: 0.01f), 0.2f, 0.16f, white).Rod(bird.At("Neck"), bird.At("Head"), 0.14f, 0.12f, white)
                .Mesh(520, 0.024f).Paint((at, colour) => Palette.Mix(colour, brown, Turns.Smooth(0.52f, 0.64f, at.Y - at.Z * 0.35f) * (1 - Turns.Smooth(0.1f, 0.2f, at.Z)))).Mottle(0.05f), crease: 30)
            .OnHead("Head", new Sculpt(0.03f).Ball(bird.Face(0, 0.035f, 0.02f), 0.125f, white, new(1, 0.92f, 1.12f)).Rod(bird.Face(0, 0.12f, 0), bird.Face(0, 0.13f, -0.12f), 0.06f, 0.02f, brown).Mesh(260, 0.016f))
            .OnHead("Mask", Creature.Pair(Ball(0.07f, dark).Scale(0.35f, 0.5f, 1.45f).Turn(y: 10).Move(bird.Face(0.105f, 0.05f, -0.005f))))
            .OnHead("Beak", Tube(6, beak, Vector3.UnitY, new(bird.Face(0, 0.04f, 0.1f), 0.075f, 0.75f), new(bird.Face(0, 0.035f, 0.24f), 0.058f, 0.7f), new(bird.Face(0, 0.015f, 0.4f), 0.004f)), crease: 35)
            .OnHead("LowerBeak", Tube(6, lower, Vector3.UnitY, new(bird.Face(0, 0, 0.09f), 0.066f, 0.55f), new(bird.Face(0, -0.005f, 0.22f), 0.046f, 0.5f), new(bird.Face(0, 0.004f, 0.365f), 0.003f)), crease: 35, joint: "Jaw")
            .Eyes(bird.Face(0.1f, 0.06f, 0.075f), 0.022f, Palette.Hex(0xFFE9A0), 0.4f)
            .Add("Wings", Wings.Feathered(bird.Rig, span, brown, blue, -Vector3.UnitZ), crease: 30)
            .Add("Fan", fan.On(bird.Rig["Fan"])).Add("Legs", legs, crease: 50)
            .Finish(new CrawlerClips(bird.Rig, shape).All(blows => blows.Lunge, -0.2f), Fold);
    }

    /// <summary>Half folded on the ground; opened and beaten in haste and anger.</summary>
    private static void Fold(Pose pose, float time, Clip clip)
    {
        var t = time / clip.Seconds;
        // Death starts near the folded wings of Idle (58 degrees, with -18 against -17.4 of tilt),
        // so the change of clip does not jerk.
        if (clip.Name == "Death")
        {
            // On its back with the wings spread on the ground.
            var s = Turns.Smooth(0.1f, 0.5f, t);
            // As s runs from 0 to 1, the left wing opens from 58 to 18 degrees and tilts from -18
            // to -44; the right one has the signs reversed.
            pose.Turn("Wing_L", y: 58 - 40 * s, z: -18 - 26 * s).Turn("Wing_R", y: 40 * s - 58, z: 18 + 26 * s).Turn("WingTip_L", y: 20 * (1 - s), z: 32 * s).Turn("WingTip_R", y: 20 * (s - 1), z: -32 * s);
            return;
        }
        // Looping clips beat in whole cycles so that end and start meet. Other names, which here
        // are the three attacks, open the wings from 58 degrees to 8 at half time and close them
        // again over three beats.
        var (folded, beat) = clip.Name switch
        {
            "Idle" => (58, 3 * MathF.Sin(t * MathF.Tau)),
            "Walk" => (52, 6 * MathF.Sin(t * MathF.Tau * 2)),
            "Run" => (18, 30 * MathF.Sin(t * MathF.Tau * 2)),
            "Casting" => (0, 20 * MathF.Sin(t * MathF.Tau * 2)),
            _ => (58 - 50 * MathF.Sin(MathF.PI * t), 14 * MathF.Sin(t * MathF.Tau * 3)),
        };
        // The right wing takes the left one's angles with opposite signs. A folded wing also tilts
        // by 0.3 of its fold, and the tips follow with 0.35 of the fold and 0.6 of the beat.
        pose.Turn("Wing_L", y: folded, z: beat - folded * 0.3f).Turn("Wing_R", y: -folded, z: folded * 0.3f - beat)
            .Turn("WingTip_L", y: folded * 0.35f, z: beat * 0.6f).Turn("WingTip_R", y: -folded * 0.35f, z: -beat * 0.6f);
    }
}
