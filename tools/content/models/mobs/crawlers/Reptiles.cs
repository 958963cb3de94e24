/*
 * Builds two low lizard-like creatures as finished models. A CrawlerShape holds the body points,
 * leg points and gait numbers; its rig goes into a Creature, and the flesh is sculpted as rods
 * between that rig's joints, so the skin follows the skeleton. Legs adds its rods to the same
 * Sculpt as the trunk and must run before that Sculpt is meshed. Head parts, tail and ridge are
 * then chained onto the Creature, and Finish closes the chain with clips made from the same rig
 * and shape.
 */
using System.Numerics;
using static Game.Content.Shapes;

namespace Game.Content;

/// <summary>Low, winding bodies with a tail as long as the rest.</summary>
internal static class Reptiles
{
    /// <summary>Six legs, a crown of horns, a comb along the whole back, and eyes one should not meet.</summary>
    public static Model Basilisk()
    {
        // Three leg entries, written for the +x side alone, give the six legs. The middle point of
        // an entry lies higher than the first, so the knees stand above the hips. Stride over
        // seconds is 0.75 walking and about 1.53 running; changing one number of a pair shifts
        // that pace.
        var shape = new CrawlerShape
        {
            Back = new(0, 0.42f, -0.55f), Front = new(0, 0.46f, 0.4f), Head = new(0, 0.56f, 0.72f), HeadLength = 0.4f, Tail = 1.5f, Girth = 0.2f, LegGirth = 0.08f, Top = 0.66f,
            Legs =
            [
                new(new(0.16f, 0.4f, -0.5f), new(0.46f, 0.46f, -0.56f), new(0.54f, 0.08f, -0.62f)),
                new(new(0.18f, 0.42f, -0.05f), new(0.5f, 0.48f, -0.04f), new(0.6f, 0.08f, 0)),
                new(new(0.17f, 0.42f, 0.36f), new(0.44f, 0.46f, 0.42f), new(0.52f, 0.08f, 0.52f)),
            ],
            WalkSeconds = 1, RunSeconds = 0.62f, WalkStride = 0.75f, RunStride = 0.95f, Wriggle = 11,
        };
        Vector3 scale = Palette.Hex(0xA8793A), dark = Palette.Hex(0x5E4630), belly = Palette.Hex(0xCDA868), crest = Palette.Hex(0xC24A2E);
        var lizard = new Creature(shape.Rig(), headSize: 1.35f, behind: 0.75f, tumbles: true);
        // Rods that meet at a joint share its thickness, 0.25 at the Spine, so the trunk has no
        // step there. The last rod runs back to Tail2 and buries the root of the separate tail
        // part.
        var form = new Sculpt(0.07f)
            .Rod(lizard.At("Hips"), lizard.At("Spine"), 0.2f, 0.25f, scale, new(1.15f, 0.85f, 1)).Rod(lizard.At("Spine"), lizard.At("Neck"), 0.25f, 0.19f, scale, new(1.12f, 0.85f, 1))
            .Rod(lizard.At("Neck"), lizard.At("Head"), 0.17f, 0.13f, scale).Rod(lizard.At("Hips"), lizard.At("Tail2"), 0.18f, 0.12f, scale);
        Legs(lizard, form, shape, scale, 0.085f);
        // The stripes come from a sine along z with a period of about 0.42. Adding the absolute x
        // bends them into chevrons that match left and right. The second factor fades them out
        // between heights 0.5 and 0.3, which keeps the flanks' lower half plain, and 0.75 caps how
        // much dark is mixed in.
        return lizard
            .Add("Body", form.Mesh(1500, 0.024f).Paint((at, colour) => Palette.Mix(colour, dark, 0.75f * Turns.Smooth(0.2f, 0.75f, MathF.Sin(at.Z * 15 + MathF.Abs(at.X) * 9)) * Turns.Smooth(0.3f, 0.5f, at.Y))).Belly(belly, 0.2f).Mottle(0.06f), crease: 25)
            .OnHead("Head", new Sculpt(0.03f)
                .Ball(lizard.Face(0, 0.02f, 0.06f), 0.125f, scale, new(1.15f, 0.8f, 1.1f)).Rod(lizard.Face(0, 0.01f, 0.14f), lizard.Face(0, -0.005f, 0.34f), 0.095f, 0.055f, scale, new(1.1f, 0.65f, 1))
                .Pair(lizard.Face(0.085f, 0.075f, 0.12f), lizard.Face(0.075f, 0.065f, 0.18f), 0.035f, 0.024f, dark).Mesh(380, 0.015f), crease: 28)
            .OnHead("Jaw", new Sculpt(0.01f).Rod(lizard.Face(0, -0.05f, 0.05f), lizard.Face(0, -0.055f, 0.31f), 0.085f, 0.04f, belly, new(1.1f, 0.5f, 1)).Mesh(100, 0.016f), joint: "Jaw")
            .OnHead("Crown", Crown(lizard, dark, Palette.Bone), crease: 60)
            .Teeth(lizard.Face(0, -0.025f, 0.31f), 0.04f, 0.045f)
            .Eyes(lizard.Face(0.088f, 0.05f, 0.165f), 0.027f, Palette.Hex(0xC8FF6A), 1.3f)
            .Tail(scale, 0.16f, [1, 0.82f, 0.6f, 0.36f, 0.02f], dark)
            .Ridge(crest, 0.17f, ["Neck", "Spine", "Hips", "Tail1", "Tail2", "Tail3", "Tail4"], 0.19f, 1.12f)
            .Finish(new CrawlerClips(lizard.Rig, shape).All(blows => blows.Lunge, -0.3f));
    }

    /// <summary>A fat little mud newt with goggle eyes, a red frill and a paddle of a tail: never alone.</summary>
    public static Model Skitter()
    {
        var shape = new CrawlerShape
        {
            Back = new(0, 0.2f, -0.22f), Front = new(0, 0.22f, 0.16f), Head = new(0, 0.25f, 0.28f), HeadLength = 0.2f, Tail = 0.62f, Girth = 0.13f, LegGirth = 0.05f, Top = 0.36f,
            Legs =
            [
                new(new(0.09f, 0.19f, -0.2f), new(0.26f, 0.24f, -0.24f), new(0.31f, 0.05f, -0.3f)),
                new(new(0.09f, 0.2f, 0.14f), new(0.25f, 0.24f, 0.2f), new(0.3f, 0.05f, 0.28f)),
            ],
            WalkSeconds = 0.44f, RunSeconds = 0.3f, WalkStride = 0.4f, RunStride = 0.52f, Wriggle = 16,
        };
        Vector3 skin = Palette.Hex(0x7E8A58), dark = Palette.Hex(0x4C5540), belly = Palette.Hex(0xC9B88A), frill = Palette.Hex(0xE0604A);
        var newt = new Creature(shape.Rig(), headSize: 1.3f, behind: 0.3f, tumbles: true);
        var form = new Sculpt(0.05f).Rod(newt.At("Hips"), newt.At("Spine"), 0.125f, 0.15f, skin, new(1.15f, 0.85f, 1)).Rod(newt.At("Spine"), newt.At("Head"), 0.15f, 0.11f, skin, new(1.12f, 0.85f, 1));
        Legs(newt, form, shape, skin, 0.05f);
        var gills = new Mesh();
        // Three stalks fan out from nearly the same root. Their tips share x and z but climb with
        // i, to heights 0.03, 0.105 and 0.18, and lie behind the roots. They are built on the +x
        // side; Pair supplies the others when the frill is added.
        for (var i = 0; i < 3; i++)
            gills.Add(Tube(4, frill, Vector3.UnitY, new(newt.Face(0.1f, 0.03f + i * 0.02f, -0.01f), 0.02f), new(newt.Face(0.2f, 0.02f + i * 0.055f, -0.06f - i * 0.015f), 0.022f), new(newt.Face(0.27f, 0.03f + i * 0.075f, -0.13f), 0.002f)));
        // The spots come from sin(z) times cos(x), which is positive where both factors are
        // positive or both negative, so neighbouring rows are staggered. Cosine is even, so both
        // flanks match without an absolute value. The eye centre lies further out, up and forward
        // than the goggle ball's, which lets the smaller eye poke through it.
        return newt
            .Add("Body", form.Mesh(620, 0.018f).Paint((at, colour) => Palette.Mix(colour, dark, 0.7f * Turns.Smooth(0.3f, 0.9f, MathF.Sin(at.Z * 31) * MathF.Cos(at.X * 26)))).Belly(belly, 0.1f).Mottle(0.07f), crease: 25)
            .OnHead("Head", new Sculpt(0.025f).Rod(newt.Face(0, 0.01f, 0.03f), newt.Face(0, 0, 0.11f), 0.105f, 0.08f, skin, new(1.3f, 0.72f, 1)).Mesh(200, 0.014f), crease: 28)
            .OnHead("Jaw", new Sculpt(0.01f).Rod(newt.Face(0, -0.03f, 0.03f), newt.Face(0, -0.035f, 0.1f), 0.09f, 0.07f, belly, new(1.3f, 0.5f, 1)).Mesh(80, 0.015f), joint: "Jaw")
            .OnHead("Goggles", Creature.Pair(Ball(0.044f, belly).Move(newt.Face(0.075f, 0.085f, 0.06f))))
            .Eyes(newt.Face(0.088f, 0.097f, 0.085f), 0.025f, Palette.Ink, 0)
            .OnHead("Frill", Creature.Pair(gills), crease: 60)
            .Tail(skin, 0.1f, [1, 0.85f, 0.75f, 0.55f, 0.02f], frill)
            .Ridge(frill, 0.1f, ["Hips", "Tail1", "Tail2", "Tail3", "Tail4"], 0.1f, 1.3f)
            .Finish(new CrawlerClips(newt.Rig, shape).All(blows => blows.Lunge, -0.4f));
    }

    /// <summary>Thick legs with three toes each.</summary>
    public static void Legs(Creature body, Sculpt form, CrawlerShape shape, Vector3 colour, float thick)
    {
        foreach (var foot in shape.Feet)
        {
            // Cutting the four letters of "Foot" leaves the leg's suffix, so "Foot3_L" leads to
            // "Upper3_L" and "Lower3_L". A foot joint named otherwise would look up the wrong
            // joints.
            Vector3 hip = body.At("Upper" + foot[4..]), knee = body.At("Lower" + foot[4..]), ankle = body.At(foot);
            // Both rods have 0.8 of the thickness at the knee, so they join smoothly. The toes
            // below end at a height equal to their end radius, thick * 0.3, and so just touch the
            // ground. Along z they reach -0.2, 0.9 and 2 times thick from the ankle, and the sign
            // of its x turns them outwards on either side.
            form.Rod(hip, knee, thick * 1.15f, thick * 0.8f, colour).Rod(knee, ankle, thick * 0.8f, thick * 0.62f, colour);
            for (var toe = -1; toe <= 1; toe++)
                form.Rod(ankle - new Vector3(0, ankle.Y * 0.4f, 0), new(ankle.X + MathF.Sign(ankle.X) * thick * 0.9f, thick * 0.3f, ankle.Z + thick * (0.9f + toe * 1.1f)), thick * 0.5f, thick * 0.3f, colour);
        }
    }

    /// <summary>Horns that stand around the back of the head like a crown.</summary>
    private static Mesh Crown(Creature lizard, Vector3 root, Vector3 tip)
    {
        var mesh = new Mesh();
        for (var i = 0; i < 3; i++)
        {
            // Going outwards, the roots step down the side of the skull: x 0.045, 0.09, 0.135
            // against y 0.085, 0.055, 0.025.
            var at = lizard.Face(0.045f + i * 0.045f, 0.085f - i * 0.03f, -0.01f);
            // The inner horn rises most (0.15) and the outer one flares most (0.17 sideways),
            // which makes the crown. The tip is offset after Face has placed the root, so Face has
            // no say in the length of a horn.
            mesh.Add(Thorn(at, at + new Vector3(0.05f + i * 0.06f, 0.15f - i * 0.045f, -0.16f), 0.034f, root, tip));
        }
        return Creature.Pair(mesh);
    }
}
