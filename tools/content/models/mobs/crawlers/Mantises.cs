/*
 * Builds the mantis on a skeleton of its own, because its front limbs strike while only four legs
 * walk. Mantis first calls Skeleton, then shapes the meshes around the joint positions it reads
 * back, and last takes the clips made for that rig. Joint names tie the three together: Clips
 * moves the feet listed in Feet and the hands by name. The stride constants feed both the gaits
 * and the model's speeds. Segments and Scythe shape the abdomen and the blades.
 */
using System.Numerics;
using static Game.Content.Shapes;

namespace Game.Content;

/// <summary>A mantis: four legs that walk, two scythes that do not.</summary>
internal static class Mantises
{
    /// <summary>
    /// Used for the gaits and for the speeds of the model, 0.78 and 2.14 metres per second; set
    /// apart, they would make the feet slide.
    /// </summary>
    private const float WalkSeconds = 0.8f, RunSeconds = 0.42f, WalkStride = 0.62f, RunStride = 0.9f;

    /// <summary>
    /// The order matters: Gait moves entries 0 and 3 together, then 1 and 2, which are the diagonal
    /// pairs.
    /// </summary>
    private static readonly string[] Feet = ["BackFoot_L", "MidFoot_L", "BackFoot_R", "MidFoot_R"];

    /// <summary>
    /// The role chooses the shell colour and nothing else; body and clips are the same for all.
    /// </summary>
    public static Model Mantis(Role role)
    {
        var shell = role switch { Role.Mage => Palette.Hex(0x8A5A9A), Role.Archer => Palette.Hex(0xB9823A), _ => Palette.Hex(0x7FA03C) };
        Vector3 belly = Palette.Mix(shell, Palette.Linen, 0.5f), dark = shell * 0.5f;
        var rig = Skeleton();
        Vector3 At(string joint) => rig.At(joint);
        // The abdomen begins 0.1 ahead of its joint, inside the trunk, so that no gap opens when
        // it swings. The eyes are a mesh of their own because they alone glow.
        var model = new Model { Rig = rig, Behind = 0.4f }
            .Add("Abdomen", "Body", Segments(At("Abdomen") + new Vector3(0, 0, 0.1f), rig.Joints[rig["Abdomen"]].Tail, 0.2f, shell, belly).On(rig["Abdomen"]), crease: 28)
            .Add("Body", "Body", new Sculpt(0.05f)
                .Rod(At("Hips"), At("Spine"), 0.15f, 0.12f, shell).Rod(At("Spine"), At("Chest"), 0.115f, 0.09f, shell).Rod(At("Chest"), At("Neck"), 0.105f, 0.06f, shell).Mesh(520, 0.02f), crease: 28)
            .Add("Head", "Body", new Sculpt(0.025f)
                .Ball(At("Head") + new Vector3(0, 0.03f, 0.03f), 0.085f, shell, new(1.2f, 1, 0.85f)).Rod(At("Head") + new Vector3(0, -0.02f, 0.05f), At("Head") + new Vector3(0, -0.1f, 0.11f), 0.05f, 0.022f, belly).Mesh(260, 0.014f).On(rig["Head"]), crease: 28)
            .Add("Eyes", "Body", new Mesh().Add(Ball(0.056f, Palette.Hex(0xF2573A)).Scale(0.8f, 1.15f, 1).Move(At("Head") + new Vector3(0.095f, 0.07f, 0.045f)),
                Ball(0.056f, Palette.Hex(0xF2573A)).Scale(0.8f, 1.15f, 1).Move(At("Head") + new Vector3(-0.095f, 0.07f, 0.045f))).On(rig["Head"]), glow: 0.45f);
        var limbs = new Mesh();
        // x is 1 on the left and -1 on the right and mirrors each sideways offset below.
        foreach (var (side, x) in new[] { ("_L", 1f), ("_R", -1f) })
        {
            foreach (var leg in (ReadOnlySpan<string>)["Mid", "Back"])
            {
                Vector3 hip = At(leg + "Upper" + side), knee = At(leg + "Lower" + side), foot = At(leg + "Foot" + side), toe = rig.Joints[rig[leg + "Foot" + side]].Tail;
                // Each piece is tied stiffly to one joint. The dark ball is thicker than both tube
                // ends at the knee and hides the seam when the leg bends.
                limbs.Add(Tube(5, shell, Vector3.UnitZ, new(hip, 0.07f), new(Vector3.Lerp(hip, knee, 0.5f), 0.062f), new(knee, 0.042f)).On(rig[leg + "Upper" + side]),
                    Ball(0.055f, dark, 0).Move(knee).On(rig[leg + "Lower" + side]),
                    Tube(5, shell * 0.85f, Vector3.UnitZ, new(knee, 0.045f), new(foot, 0.025f)).On(rig[leg + "Lower" + side]),
                    Tube(4, dark, Vector3.UnitZ, new(foot, 0.022f), new(toe, 0.006f)).On(rig[leg + "Foot" + side]));
            }
            // The blade runs along the Hand joint, from its head to its tail, so turning the hand
            // swings the scythe.
            Vector3 arm = At("UpperArm" + side), elbow = At("LowerArm" + side), hand = At("Hand" + side), tip = rig.Joints[rig["Hand" + side]].Tail;
            limbs.Add(Tube(5, shell, Vector3.UnitZ, new(arm, 0.05f), new(Vector3.Lerp(arm, elbow, 0.5f), 0.06f), new(elbow, 0.035f)).On(rig["UpperArm" + side]),
                Tube(5, shell, Vector3.UnitZ, new(elbow, 0.04f), new(Vector3.Lerp(elbow, hand, 0.4f), 0.062f), new(hand, 0.032f)).On(rig["LowerArm" + side]),
                Scythe(hand, tip, dark, Palette.Bone).On(rig["Hand" + side]));
            limbs.Add(Tube(4, dark, Vector3.UnitX, new(At("Head") + new Vector3(0.035f * x, 0.1f, 0.05f), 0.012f), new(At("Head") + new Vector3(0.09f * x, 0.3f, 0.08f), 0.009f), new(At("Head") + new Vector3(0.17f * x, 0.4f, -0.04f), 0.002f)).On(rig["Head"]));
            // Wing cases, folded over the abdomen.
            Vector3 root = At("Spine") + new Vector3(0.05f * x, 0.1f, -0.04f), end = rig.Joints[rig["Abdomen"]].Tail + new Vector3(0.1f * x, 0.08f, 0.06f), wide = Vector3.Lerp(root, end, 0.5f) + new Vector3(0.14f * x, 0.06f, 0), inner = Vector3.Lerp(root, end, 0.5f) + new Vector3(-0.02f * x, 0.15f, 0);
            // The sheet starts exactly at the head of the Wing joint, so the case opens about its
            // own root when a clip turns the wing.
            limbs.Add(new Mesh().Add(Sheet(root, wide, end, inner, shell * 1.1f)).On(rig["Wing" + side]));
        }
        model.Add("Limbs", "Body", limbs, crease: 35);
        // Clips is lazy and builds its poses as AddRange walks through it.
        model.Clips.AddRange(Clips(rig));
        model.WalkSpeed = WalkStride / WalkSeconds;
        model.RunSpeed = RunStride / RunSeconds;
        return model;
    }

    /// <summary>
    /// Names the joints and places them in rest position, in metres, with a left and a right copy
    /// of each limb. The head of a joint is where it turns, and its tail is where the meshes end.
    /// </summary>
    private static Rig Skeleton()
    {
        var rig = new Rig()
            .Joint("Root", null, Vector3.Zero, new(0, 0.1f, 0))
            .Joint("Hips", "Root", new(0, 0.62f, -0.12f), new(0, 0.68f, 0.05f), 0.16f)
            .Joint("Abdomen", "Hips", new(0, 0.62f, -0.2f), new(0, 0.52f, -0.98f), 0.16f, spring: 18)
            .Joint("Spine", "Hips", new(0, 0.7f, 0.08f), new(0, 0.95f, 0.24f), 0.12f)
            .Joint("Chest", "Spine", new(0, 0.98f, 0.26f), new(0, 1.18f, 0.34f), 0.1f)
            .Joint("Neck", "Chest", new(0, 1.2f, 0.35f), new(0, 1.25f, 0.37f), 0.06f)
            .Joint("Head", "Neck", new(0, 1.27f, 0.38f), new(0, 1.35f, 0.42f), 0.1f);
        foreach (var (side, x) in new[] { ("_L", 1f), ("_R", -1f) })
        {
            // Hung from Spine and not from Abdomen, so the wing cases stay with the trunk when the
            // abdomen sways.
            rig.Joint("Wing" + side, "Spine", new(0.05f * x, 0.8f, 0.04f), new(0.1f * x, 0.7f, -0.5f));
            // The middle legs stand forward and the back legs reach farther behind, with feet at z
            // 0.37 and -0.61; that long base carries the upright chest.
            foreach (var (leg, z, reach) in new[] { ("Mid", 0.05f, 0.32f), ("Back", -0.16f, -0.45f) })
            {
                // The knee is 0.23 above the hip. The last vector given to Limb points up and
                // outward to match, so the legs bend like a tent.
                Vector3 hip = new(0.1f * x, 0.62f, z), knee = new(0.42f * x, 0.85f, z + reach * 0.5f), foot = new(0.6f * x, 0.09f, z + reach);
                rig.Joint(leg + "Upper" + side, "Hips", hip, knee).Joint(leg + "Lower" + side, leg + "Upper" + side, knee, foot)
                    .Joint(leg + "Foot" + side, leg + "Lower" + side, foot, foot + new Vector3(0.05f * x, -0.08f, 0.03f))
                    .Limb(leg + "Upper" + side, leg + "Lower" + side, leg + "Foot" + side, new(0.25f * x, 1, 0));
            }
            // The elbow lies below both shoulder and hand, so this limb gets a bend direction that
            // points down. The hand's tail then drops 0.36 from it, which folds the blade beneath
            // the forearm.
            Vector3 shoulder = new(0.09f * x, 1.12f, 0.36f), elbow = new(0.24f * x, 0.88f, 0.52f), hand = new(0.2f * x, 1.16f, 0.74f);
            rig.Joint("UpperArm" + side, "Chest", shoulder, elbow).Joint("LowerArm" + side, "UpperArm" + side, elbow, hand)
                .Joint("Hand" + side, "LowerArm" + side, hand, hand + new Vector3(-0.02f * x, -0.36f, 0.2f))
                .Limb("UpperArm" + side, "LowerArm" + side, "Hand" + side, new(0.4f * x, -1, 0), "Chest");
        }
        return rig;
    }

    /// <summary>
    /// Yields the clips one by one. The local functions may stand below their first use, but coil,
    /// slash and the death poses must be set before the clip that holds them.
    /// </summary>
    private static IEnumerable<Clip> Clips(Rig rig)
    {
        Pose Stand() => new(rig);
        yield return new("Idle", 2.4f, true, time =>
        {
            // One breath and three quick sways fit in the 2.4 seconds, so the loop closes.
            float breath = MathF.Sin(time / 2.4f * MathF.Tau), quick = MathF.Sin(time / 2.4f * MathF.Tau * 3);
            // The head tilts only in the first half, while breath is positive. The sign of the
            // quick sway flips the tilt at once instead of easing it, which gives the jerky look
            // of an insect: at 0.6 seconds it is 9 degrees to one side.
            return Stand().Shift("Hips", y: 0.012f * breath, z: 0.015f * quick * 0.5f).Turn("Spine", x: 2 * breath).Turn("Abdomen", x: 3 * breath)
                .Turn("Head", z: 9 * MathF.Max(0, breath) * MathF.Sign(quick), y: 10 * breath)
                .Push("Hand_L", y: 0.03f * breath).Push("Hand_R", y: -0.03f * breath).Turn("Wing_L", z: 2 * quick).Turn("Wing_R", z: -2 * quick);
        });
        // Walking keeps each foot down for 62% of the cycle, so the diagonal pairs overlap on the
        // ground. At the 50% of running, one pair lands just as the other lifts.
        yield return Gait("Walk", WalkSeconds, WalkStride, 0.12f, 0.62f, 3);
        yield return Gait("Run", RunSeconds, RunStride, 0.16f, 0.5f, 9);

        // Both scythes are drawn up and back, the right one a little higher so that they do not
        // move as one. The head turns against the spine and keeps facing the prey.
        var coil = Stand().Shift("Hips", z: -0.1f, y: -0.05f).Turn("Spine", x: -16).Turn("Chest", x: -8).Turn("Head", x: 18)
            .Push("Hand_L", x: 0.05f, y: 0.22f, z: -0.18f).Push("Hand_R", x: -0.05f, y: 0.28f, z: -0.2f).Reach("Hand_L", turn: Turns.Of(-50, 0, 0)).Reach("Hand_R", turn: Turns.Of(-60, 0, 0));
        var slash = Stand().Shift("Hips", z: 0.16f, y: -0.03f).Turn("Spine", x: 18).Turn("Chest", x: 14).Turn("Head", x: -24)
            .Push("Hand_L", x: -0.1f, y: -0.1f, z: 0.2f).Push("Hand_R", x: 0.1f, y: -0.2f, z: 0.22f).Reach("Hand_L", turn: Turns.Of(35, 0, 0)).Reach("Hand_R", turn: Turns.Of(50, 0, 0));
        // Coil stands at 0.24 and again at 0.32 to hold the threat for a moment before the strike
        // at 0.41. The copy lets the spine follow through by 3 degrees without changing the hit
        // itself.
        Clip Slash(string name) => Clip.Blow(name, new(0, Stand()), new(0.24f, coil), new(0.32f, coil), new(0.41f, slash, Ease.Strike), new(0.52f, slash.Copy().Turn("Spine", x: 3), Ease.Settle), new(0.85f, Stand()));
        // The bow and the spell attack use the same slash; each name still needs its own clip.
        yield return Slash("Attack");
        yield return Slash("AttackBow");
        yield return Slash("AttackSpell");
        yield return new("Casting", 1.2f, true, time =>
        {
            // Nine buzzes to one wave. The opened wings swing between 4 and 28 degrees and do not
            // cross their middle.
            float wave = MathF.Sin(time / 1.2f * MathF.Tau), buzz = MathF.Sin(time / 1.2f * MathF.Tau * 9);
            return Stand().Turn("Spine", x: -14 + 2 * wave).Turn("Head", x: 10).Push("Hand_L", x: 0.12f, y: 0.16f + 0.03f * wave).Push("Hand_R", x: -0.12f, y: 0.16f - 0.03f * wave)
                .Turn("Wing_L", y: -35, z: 16 + 12 * buzz).Turn("Wing_R", y: 35, z: -16 - 12 * buzz);
        });

        // The body drops between the legs, which stay up like a broken tent.
        var stagger = Stand().Shift("Hips", y: 0.06f, z: -0.1f).Turn("Spine", x: -26).Turn("Head", x: -20).Push("Hand_L", x: 0.2f, y: 0.1f).Push("Hand_R", x: -0.2f, y: 0.1f);
        // The hips fall from 0.62 to 0.12, while the feet get only small moves of their own below,
        // so the knees remain high.
        var down = Stand().Shift("Hips", y: -0.5f).Turn("Hips", z: 14).Turn("Spine", x: 46).Turn("Chest", x: 22, z: 10).Turn("Neck", x: 10).Turn("Head", x: -30, z: 30).Turn("Abdomen", x: -8)
            .Push("Hand_L", x: 0.16f, y: -0.1f, z: 0.1f).Push("Hand_R", x: -0.1f, y: -0.05f, z: 0.12f).Turn("Wing_L", y: -20).Turn("Wing_R", y: 30);
        // The signs of the rest position send each foot outward from the centre, 0.1 to the side
        // and 0.1 forward or back.
        foreach (var foot in Feet)
            down.Push(foot, x: 0.1f * MathF.Sign(rig.At(foot).X), y: -0.04f, z: 0.1f * MathF.Sign(rig.At(foot).Z));
        // A small hop of 0.04 and a second fall follow the collapse. The last key repeats the pose
        // so that the body lies still before the clip ends.
        yield return Clip.Of("Death", false, new(0, Stand()), new(0.15f, stagger, Ease.Settle), new(0.28f, stagger), new(0.6f, down, Ease.Strike), new(0.7f, down.Copy().Shift("Hips", y: 0.04f), Ease.Settle), new(0.82f, down, Ease.Strike), new(1, down));

        // Lift is the height of a step, onGround the share of the cycle a foot stands, and lean
        // the forward tilt of the spine, which the head takes back to look ahead.
        Clip Gait(string name, float seconds, float stride, float lift, float onGround, float lean) => new(name, seconds, true, time =>
        {
            var phase = time / seconds;
            float twice = MathF.Sin(phase * MathF.Tau * 2), swing = MathF.Sin(phase * MathF.Tau);
            var pose = Stand().Shift("Hips", y: 0.015f * twice - 0.02f, x: 0.01f * swing).Turn("Hips", y: 3 * swing).Turn("Spine", x: lean + 2 * twice, y: -3 * swing).Turn("Head", x: -lean)
                .Turn("Abdomen", y: 5 * swing, x: 2 * twice).Push("Hand_L", z: 0.04f * swing).Push("Hand_R", z: -0.04f * swing);
            for (var i = 0; i < 4; i++)
            {
                // Opposite legs step together.
                var t = phase + (i is 0 or 3 ? 0 : 0.5f);
                // Wraps into 0 to 1, since the half cycle added above can pass the end.
                t -= MathF.Floor(t);
                // In a walk this is 0.19: the foot covers 0.38 metres in 0.5 seconds, which
                // matches WalkSpeed and keeps it from sliding.
                var reach = stride * onGround / 2;
                // Even travel on the ground, then an arc forward that begins and ends at ground
                // height, so the two parts join without a jump.
                if (t < onGround)
                    pose.Push(Feet[i], z: reach * (1 - 2 * t / onGround));
                else
                    pose.Push(Feet[i], y: lift * MathF.Sin(MathF.PI * (t - onGround) / (1 - onGround)), z: reach * (2 * Turns.Smooth(onGround, 1, t) - 1));
            }
            return pose;
        });
    }

    /// <summary>Rings of shell that overlap toward the end.</summary>
    private static Mesh Segments(Vector3 from, Vector3 to, float radius, Vector3 shell, Vector3 belly)
    {
        const int count = 6;
        var rings = new List<Ring>();
        for (var i = 0; i < count; i++)
        {
            var t = i / (float)count;
            // Swells to its thickest a good third of the way along and then narrows: 0.124 at the
            // start, about 0.17 at the peak and 0.09 at the last segment.
            var thick = radius * (0.62f + 1.25f * t - 1.75f * t * t);
            // Each segment starts narrow and flares over 80% of its length. The second one ends at
            // 0.164 and the third begins at 0.145, and that step looks like one shell over the
            // next.
            rings.Add(new(Vector3.Lerp(from, to, t), thick * 0.86f));
            rings.Add(new(Vector3.Lerp(from, to, t + 0.8f / count), thick * 1.05f));
        }
        // Closes the end almost to a point.
        rings.Add(new(to, 0.01f));
        return Tube(9, shell, Vector3.UnitY, [.. rings]).Each(t =>
        {
            // Triangles that face more than about 17 degrees below the horizontal get the belly
            // colour. All three corners are dyed alike, so the border stays sharp; the mottling
            // comes afterwards, or the dye would wipe it out.
            var dye = Vector3.Normalize(t.Normal).Y < -0.3f ? belly : shell;
            return t with { A = t.A with { Colour = dye }, B = t.B with { Colour = dye }, C = t.C with { Colour = dye } };
        }).Mottle(0.06f);
    }

    /// <summary>A curved blade with teeth on the inner side.</summary>
    private static Mesh Scythe(Vector3 from, Vector3 to, Vector3 colour, Vector3 teeth)
    {
        // Pushes the middle of the blade up and forward from the straight line: fully at 35%, by
        // 0.7 of it at 70%, and not at all at the ends, which stay on the joint.
        var bow = new Vector3(0, 0.05f, 0.09f);
        var mesh = Tube(5, colour, Vector3.UnitX, new(from, 0.036f), new(Vector3.Lerp(from, to, 0.35f) + bow, 0.042f), new(Vector3.Lerp(from, to, 0.7f) + bow * 0.7f, 0.026f), new(to, 0.001f));
        // Four teeth at 19% to 76% of the length. Their share of the bow shrinks toward the tip as
        // the curve flattens, and the last offset sets them below and behind the blade's centre,
        // on the inner side.
        for (var i = 1; i <= 4; i++)
            mesh.Add(Lathe(3, teeth, (0.012f, 0), (0.001f, 0.055f)).Turn(x: -130).Move(Vector3.Lerp(from, to, i * 0.19f) + bow * (0.9f - 0.13f * i) - new Vector3(0, 0.012f, 0.025f)));
        return mesh;
    }
}
