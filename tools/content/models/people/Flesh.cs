/*
 * Shapes the parts of a body by adding lumps to a sculpt that the caller passes in and gets back,
 * so several parts can be chained into one mesh. The trunk is placed by fixed proportions, the
 * limbs by the joints of the rig, and the face by Skull, which measures from the head joint.
 * Clothes call the same methods with a larger grow, which is added after the scaling by stature
 * and is therefore the same thickness on a small or a large body. Horns, Eyes and Brows instead
 * return finished meshes bound to the head.
 */
using System.Numerics;

namespace Game.Content;

/// <summary>The lumps of a body on two legs. Clothes are the same lumps, grown a little.</summary>
internal sealed class Flesh(Stature stature, Rig rig)
{
    /// <summary>
    /// A factor on the measures of an ordinary man, not a height in metres: P leaves them as they
    /// are at 1.
    /// </summary>
    private readonly float h = stature.Height;

    public Vector3 At(string joint) => rig.At(joint);

    /// <summary>A place given as on an ordinary man.</summary>
    public Vector3 P(float x, float y, float z = 0) => new Vector3(x, y, z) * h;

    /// <summary>
    /// The start is a height, not a share. Below 1 the ball of the hips is included; a mantle
    /// passes 1.03 and gets the trunk without it. The lowest rod starts at 1.03 or higher, and the
    /// start has to stay below its upper end at 1.12.
    /// </summary>
    public Sculpt Trunk(Sculpt to, Vector3 colour, float grow = 0, float from = 0.9f)
    {
        float g = stature.Girth * h, s = stature.Shoulders;
        if (from < 1)
            to.Ball(P(0, 0.94f), 0.115f * g + grow, colour, new(1.2f * stature.Hips, 0.9f, 0.95f));
        to.Rod(P(0, Math.Max(1.03f, from)), P(0, 1.12f), 0.1f * g + grow, 0.108f * g + grow, colour, new(1.12f, 1, 0.88f))
            .Rod(P(0, 1.22f, 0.005f), P(0, 1.29f), 0.135f * g + grow, 0.13f * g + grow, colour, new(1.15f * s, 1, 0.88f))
            .Pair(P(0.05f, 1.385f, -0.01f), P(0.17f * s, 1.38f, -0.005f), 0.07f * g + grow, 0.058f * g + grow, colour);
        if (stature.Bust > 0)
            to.Pair(P(0.06f, 1.26f, 0.09f), P(0.06f, 1.26f, 0.09f), 0.062f * stature.Bust * h + grow, 0, colour);
        return to;
    }

    /// <summary>Both arms from the shoulder to a share of their length: 0.5 is the elbow, 1 the wrist.</summary>
    public Sculpt Arms(Sculpt to, Vector3 colour, float until = 1, float grow = 0, float from = 0, float flare = 0)
    {
        var k = stature.Limbs * h;
        foreach (var side in (ReadOnlySpan<string>)["_L", "_R"])
        {
            Vector3 shoulder = At("UpperArm" + side), elbow = At("LowerArm" + side), wrist = At("Hand" + side);
            // Shares of the whole arm are doubled to get shares of the upper arm. Sleeves until
            // 0.45 end at 0.9 of it, and the lower arm is skipped.
            if (from < 0.5f)
            {
                var end = Math.Min(until * 2, 1);
                to.Rod(Vector3.Lerp(shoulder, elbow, from * 2), Vector3.Lerp(shoulder, elbow, end), (from > 0 ? 0.05f : 0.06f) * k + grow, (0.06f - 0.018f * end) * k + grow, colour);
            }
            if (until > 0.5f)
            {
                // The lower arm covers shares 0.5 to 1, hence twice the share minus 1: gloves from
                // 0.78 start at 0.56 of it. The flare widens just this rod's far end, so it does
                // nothing for sleeves that stop at the elbow or above.
                var start = Math.Max(from * 2 - 1, 0);
                to.Rod(Vector3.Lerp(elbow, wrist, start), Vector3.Lerp(elbow, wrist, until * 2 - 1), 0.045f * k + grow, 0.032f * k + grow + flare, colour);
            }
        }
        return to;
    }

    /// <summary>Both hands, closed around what they may hold.</summary>
    public Sculpt Hands(Sculpt to, Vector3 colour, float grow = 0)
    {
        var k = stature.Hands * h;
        foreach (var (side, x) in new[] { ("_L", 1f), ("_R", -1f) })
        {
            // The hand carries on in the direction of the forearm, so the two joints must not lie
            // on the same spot, or there is no direction to normalise.
            Vector3 wrist = At("Hand" + side), down = Vector3.Normalize(wrist - At("LowerArm" + side));
            // Points towards the body and down; x flips it for the other hand. Its length is
            // already about 1.
            var inward = new Vector3(-x * 0.69f, -0.72f, 0);
            to.Rod(wrist, wrist + down * 0.055f * k, 0.03f * k + grow, 0.036f * k + grow, colour, new(1, 1, 1.1f));
            for (var finger = 0; finger < 4; finger++)
            {
                // Fingers sit 0.024 apart, from 0.036 to -0.036, but are 0.031 thick at the
                // knuckle, so neighbours merge into a closed fist.
                var knuckle = wrist + down * 0.088f * k + new Vector3(0, 0, 0.036f - finger * 0.024f) * k;
                to.Rod(knuckle, knuckle + (inward * 0.05f + down * 0.004f) * k, 0.0155f * k + grow, 0.0135f * k + grow, colour);
            }
            var thumb = wrist + (down * 0.035f + new Vector3(0, 0, 0.038f)) * k;
            to.Rod(thumb, thumb + (down * 0.035f + inward * 0.03f + new Vector3(0, 0, 0.014f)) * k, 0.017f * k + grow, 0.014f * k + grow, colour);
        }
        return to;
    }

    /// <summary>Both legs from the hip to a share of their length: 0.5 is the knee, 1 the ankle.</summary>
    public Sculpt Legs(Sculpt to, Vector3 colour, float until = 1, float grow = 0, float from = 0, float flare = 0)
    {
        var k = stature.Limbs * h;
        foreach (var side in (ReadOnlySpan<string>)["_L", "_R"])
        {
            Vector3 hip = At("UpperLeg" + side), knee = At("LowerLeg" + side), ankle = At("Foot" + side);
            if (from < 0.5f)
            {
                // The radius follows the share, 0.093 at the hip to 0.06 at the knee, so a garment
                // that starts or stops midway still matches the leg beneath it.
                var end = Math.Min(until * 2, 1);
                to.Rod(Vector3.Lerp(hip, knee, from * 2), Vector3.Lerp(hip, knee, end), (0.093f - 0.033f * from * 2) * k + grow, (0.093f - 0.033f * end) * k + grow, colour);
            }
            if (until > 0.5f)
            {
                float start = Math.Max(from * 2 - 1, 0), end = until * 2 - 1;
                // Only the upper end is set back, and it starts at least 0.12 below the knee,
                // which gives the leg a calf. Trousers until 0.78 end at 0.56 of the shin, with
                // radius 0.06 - 0.022 * 0.56, about 0.048, before scaling and grow.
                var back = new Vector3(0, 0, -0.012f * k);
                to.Rod(Vector3.Lerp(knee, ankle, Math.Max(start, 0.12f)) + back, Vector3.Lerp(knee, ankle, end), (0.06f - 0.02f * start) * k + grow, (0.06f - 0.022f * end) * k + grow + flare, colour);
            }
        }
        return to;
    }

    public Sculpt Feet(Sculpt to, Vector3 colour, float grow = 0)
    {
        var k = stature.Limbs * h;
        foreach (var side in (ReadOnlySpan<string>)["_L", "_R"])
        {
            var ankle = At("Foot" + side);
            // Height counts from the ground, while x and z count from the ankle. Raising the foot
            // by 0.7 of grow makes up for most of the thicker sole, which would otherwise sink
            // into the ground.
            Vector3 On(float y, float z) => new(ankle.X, y * h + grow * 0.7f, ankle.Z + z * h);
            to.Rod(ankle, On(0.045f, -0.01f), 0.04f * k + grow, 0.042f * k + grow, colour)
                .Rod(On(0.04f, 0.02f), On(0.027f, 0.135f), 0.04f * k + grow, 0.032f * k + grow, colour, new(1.15f, 0.9f, 1));
        }
        return to;
    }

    /// <summary>Skull, jaw, nose and ears.</summary>
    public Sculpt Head(Sculpt to, Vector3 colour, float ears = 1)
    {
        var s = stature.Head;
        // The neck uses the body's scale alone, so a larger head does not thicken it. The two cuts
        // are the eye sockets; Eyes and Brows place their shapes to fit them, so move them
        // together.
        to.Rod(P(0, 1.42f, -0.015f), P(0, 1.54f, 0.005f), 0.056f * h, 0.05f * h, colour)
            .Ball(Skull(0, 0.125f, -0.005f), 0.118f * s * h, colour, new(0.92f, 1, 1.02f))
            .Rod(Skull(0, 0.06f, 0.03f), Skull(0, 0.035f, 0.058f), 0.075f * s * h, 0.045f * s * h, colour, new(1, 0.9f, 1))
            .Rod(Skull(0, 0.112f, 0.112f), Skull(0, 0.082f, 0.126f), 0.011f * s * h, 0.018f * s * h, colour)
            .Cut(Skull(-0.042f, 0.115f, 0.135f), Skull(-0.042f, 0.115f, 0.135f), 0.024f * s * h, 0)
            .Cut(Skull(0.042f, 0.115f, 0.135f), Skull(0.042f, 0.115f, 0.135f), 0.024f * s * h, 0);
        // Ears of 1 are round. Above 1 the tip moves out, up and back and gets thin: at 2 it goes
        // from (0.112, 0.125, -0.015) to (0.157, 0.175, -0.05). Zero leaves them out.
        if (ears > 0)
            to.Pair(Skull(0.108f, 0.1f, -0.005f), Skull(0.112f + 0.045f * (ears - 1), 0.125f + 0.05f * (ears - 1), -0.015f - 0.035f * (ears - 1)), 0.022f * s * h, (ears > 1 ? 0.008f : 0.024f) * s * h, colour, new(0.6f, 1, 1));
        return to;
    }

    /// <summary>A place on the head, measured from the top joint of the neck, whatever the size of the head.</summary>
    public Vector3 Skull(float x, float y, float z) => At("Head") + new Vector3(x, y, z) * (stature.Head * h);

    /// <summary>A pair of horns that rise from the brow and curl back.</summary>
    public Mesh Horns(Vector3 colour, float length, float thick, float spread = 1)
    {
        // Points are those of an ordinary head and are fitted by OnSkull at the end. Spread moves
        // the horns apart above the root, which stays on the brow.
        var mesh = new Mesh();
        foreach (var x in (ReadOnlySpan<float>)[1, -1])
            mesh.Add(Shapes.Tube(6, colour, Vector3.UnitZ,
                new(new(0.055f * x, 0.2f, 0.05f), thick * 1.1f), new((new Vector3(0.075f * spread * x, 0.2f + length * 0.45f, 0.055f)), thick * 0.9f),
                new(new(0.105f * spread * x, 0.2f + length * 0.85f, 0.01f), thick * 0.6f), new(new(0.1f * spread * x, 0.2f + length * 1.2f, -0.05f), 0.002f)));
        return OnSkull(mesh).On(rig["Head"]);
    }

    /// <summary>Fits what was made around the joint of an ordinary head to this one.</summary>
    public Mesh OnSkull(Mesh mesh) => mesh.Scale(stature.Head * h).Move(At("Head"));

    /// <summary>Eyes and brows as small shapes of their own, so that a face can be read from afar.</summary>
    public Mesh Eyes(Vector3 colour, float size = 1, Vector3? lips = null)
    {
        var head = rig["Head"];
        // Size enlarges the eyeballs but neither their distance nor the mouth, which is scaled by
        // the head alone.
        var s = stature.Head * h * size;
        var eye = Shapes.Ball(0.021f * s, colour).Scale(0.85f, 1.15f, 0.5f);
        return new Mesh()
            .Add(Shapes.Ball(0.015f, lips ?? Palette.Hex(0x7A4A40)).Scale(1, lips == null ? 0.26f : 0.42f, 0.5f).Scale(stature.Head * h).Move(Skull(0, 0.038f, 0.1f)))
            .Add(eye.Copy().Move(Skull(0.042f, 0.112f, 0.1f)), eye.Copy().Move(Skull(-0.042f, 0.112f, 0.1f)))
            .On(head);
    }

    public Mesh Brows(Vector3 colour, float frown = 0, float thick = 1)
    {
        var s = stature.Head * h;
        // A frown lowers the inner end and raises the outer one: 0.01 gives 0.136 and 0.16. Skull
        // has already scaled these places, so OnSkull must not be applied as well.
        Mesh Brow(float x) => Shapes.Beam(Skull(0.02f * x, 0.146f - frown, 0.112f), Skull(0.068f * x, 0.15f + frown, 0.092f), 0.014f * s * thick, 0.016f * s, colour);
        return new Mesh().Add(Brow(1), Brow(-1)).On(rig["Head"]);
    }
}
