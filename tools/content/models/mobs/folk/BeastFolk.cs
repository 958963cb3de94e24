/*
 * Extension methods that turn a plain Biped into a beast, from its hide to its tail. Most of them
 * measure from the rig's joints and the Stature numbers, add a named part and return the same
 * Biped, so calls can be chained. Fan differs: it hands back a mesh, and the caller adds it.
 * Joints must be in place before the method that reads them, which matters most for TailOf, as it
 * looks up Tail1 to Tail4.
 */
using System.Numerics;
using static Game.Content.Shapes;

namespace Game.Content;

/// <summary>What makes beasts of bodies on two legs: hides, hocks, hooves, claws and manes.</summary>
internal static class BeastFolk
{
    /// <summary>Trunk, arms and hands of one hide; the legs stand on paws or hooves, with the heel in the air.</summary>
    public static Biped Hide(this Biped folk, Vector3 colour, Vector3? legs = null, Func<Vector3, Vector3, Vector3>? dye = null)
    {
        // Here h scales positions and lengths, while k also takes in Limbs and scales the
        // thickness of the legs.
        var (body, rig, h, k) = (folk.Body, folk.Rig, folk.Stature.Height, folk.Stature.Limbs * folk.Stature.Height);
        // Trunk, arms and legs go into one Sculpt, each call extending the last one's result, so
        // that they merge into a single skin. Without a legs colour the legs take the trunk's.
        var form = body.Legs(body.Arms(body.Trunk(new(0.035f), colour), colour), legs ?? colour, 0.5f);
        form.Rod(body.P(0, 1.4f, -0.015f), body.P(0, 1.55f, 0.01f), 0.075f * h * folk.Stature.Girth, 0.07f * h, colour);
        foreach (var side in (ReadOnlySpan<string>)["_L", "_R"])
        {
            // The heel is a computed point, not a joint: at height 1 it is 0.16 above and 0.12
            // behind the ankle. Running the rods from knee to heel to ankle gives the backward
            // hock, though the joints themselves still go straight from knee to foot.
            Vector3 knee = rig.At("LowerLeg" + side), ankle = rig.At("Foot" + side), heel = ankle + new Vector3(0, 0.16f, -0.12f) * h, leg = legs ?? colour;
            form.Rod(knee, heel, 0.058f * k, 0.036f * k, leg).Rod(heel, ankle + new Vector3(0, 0, 0.02f * h), 0.036f * k, 0.034f * k, leg)
                .Rod(ankle + new Vector3(0, -0.03f, 0.01f) * h, ankle + new Vector3(0, -0.05f, 0.11f) * h, 0.042f * k, 0.036f * k, leg, new(1.2f, 0.9f, 1));
        }
        var mesh = form.Mesh(1100, 0.016f);
        return folk.Add("Body", dye == null ? mesh : mesh.Paint(dye), crease: 35).Add("Hands", body.Hands(new(0.008f), colour).Mesh(320, 0.0095f), crease: 40);
    }

    /// <summary>Adds something that is described around an ordinary head.</summary>
    public static Biped OnHead(this Biped folk, string name, Mesh mesh, float glow = 0, float crease = 38) =>
        folk.Add(name, folk.Body.OnSkull(mesh).On(folk.Rig["Head"]), glow: glow, crease: crease);

    /// <summary>
    /// Give the eye on the +x side, in the measures of an ordinary head; Pair makes the other, and
    /// OnHead fits both to this skull.
    /// </summary>
    public static Biped EyesAt(this Biped folk, Vector3 at, float radius, Vector3 colour, float glow = 1) =>
        folk.OnHead("Eyes", Creature.Pair(Ball(radius, colour).Move(at)), glow);

    public static Biped Hooves(this Biped folk, Vector3 colour)
    {
        var mesh = new Mesh();
        var size = 0.058f * folk.Stature.Limbs * folk.Stature.Height;
        foreach (var side in (ReadOnlySpan<string>)["_L", "_R"])
        {
            var foot = folk.Rig.At("Foot" + side);
            // The profile is widest at the ground and narrows upwards: at Limbs and Height 1, from
            // 0.064 to 0.05 over a height of 0.067. Height above ground is fixed at 0.005,
            // whatever the ankle's. Scaling comes before the move, or the foot's z would be
            // stretched too.
            mesh.Add(Lathe(7, colour, (size * 1.1f, 0), (size * 0.86f, size * 1.15f)).Scale(1, 1, 1.25f).Move(foot.X, 0.005f, foot.Z + 0.07f * folk.Stature.Height).On(folk.Rig["Foot" + side]));
        }
        return folk.Add("Hooves", mesh, crease: 40);
    }

    /// <summary>Long claws on hands and feet.</summary>
    public static Biped Talons(this Biped folk, Vector3 colour, float size = 1)
    {
        var (h, mesh) = (folk.Stature.Height, new Mesh());
        foreach (var (side, x) in new[] { ("_L", 1f), ("_R", -1f) })
        {
            var hand = folk.Rig.Joints[folk.Rig["Middle" + side]];
            // The Middle joint must have some length, otherwise this normalizes a zero vector.
            var down = Vector3.Normalize(hand.Tail - hand.At);
            for (var i = 0; i < 4; i++)
            {
                // Four claws sit at z 0.036, 0.012, -0.012 and -0.036, spread further by Hands so
                // they keep up with big hands. Their length depends on size and height instead.
                // They are placed from Middle but tied to Hand.
                var from = hand.At + down * 0.04f * h + new Vector3(-0.02f * x, 0, (0.036f - i * 0.024f) * folk.Stature.Hands) * h;
                mesh.Add(Thorn(from, from + (down * 0.11f + new Vector3(-0.045f * x, -0.03f, 0.01f)) * size * h, 0.017f * size * h, colour, colour * 1.2f).On(folk.Rig["Hand" + side]));
            }
            var foot = folk.Rig.At("Foot" + side);
            for (var i = -1; i <= 1; i++)
            {
                // The roots are 0.03 above the ground and the tips drop by 0.02 * size, both times
                // h, so a size above 1.5 would push the tips underground.
                var from = new Vector3(foot.X + i * 0.035f * h, 0.03f * h, foot.Z + 0.13f * h);
                mesh.Add(Thorn(from, from + new Vector3(i * 0.02f, -0.02f, 0.09f) * size * h, 0.018f * size * h, colour, colour * 1.2f).On(folk.Rig["Foot" + side]));
            }
        }
        return folk.Add("Talons", mesh, crease: 60);
    }

    /// <summary>Fur over neck and shoulders that ends in tufts: wide, dark and ragged from above.</summary>
    public static Biped Mane(this Biped folk, Vector3 colour, float size = 1)
    {
        var (body, h, g) = (folk.Body, folk.Stature.Height, folk.Stature.Girth * folk.Stature.Shoulders);
        var mesh = new Sculpt(0.05f).Rod(body.P(0, 1.5f, -0.03f), body.P(0, 1.3f, -0.09f), 0.13f * size * h, 0.15f * size * h, colour, new(1.25f, 1, 1))
            .Pair(body.P(0.08f * g, 1.42f, -0.04f), body.P(0.15f * g, 1.4f, -0.03f), 0.1f * size * h, 0.07f * size * h, colour).Mesh(220, 0.022f).Mottle(0.1f);
        for (var row = 0; row < 3; row++)
            for (var i = -2; i <= 2; i++)
            {
                // Lower rows are narrower (spacing 0.075, 0.063, 0.051) and sit further back, and
                // outer tufts come forward round the neck. The tips go from 0.03 up in the top row
                // to 0.07 down in the lowest, so the fur stands above and hangs below.
                var at = body.P(i * (0.075f - row * 0.012f) * g * size, 1.5f - row * 0.1f, -0.12f - 0.03f * row + 0.02f * MathF.Abs(i));
                mesh.Add(Thorn(at, at + new Vector3(i * 0.03f, -0.07f + 0.05f * (2 - row), -0.13f) * size * h, 0.05f * size * h, colour * 0.9f, colour * 1.25f));
            }
        return folk.Add("Mane", mesh.On(folk.Rig["Chest"]), crease: 18);
    }

    /// <summary>Long spikes that stand out behind the shoulders: seen from above, the sign of somebody who gives orders.</summary>
    public static Mesh Fan(Biped folk, Vector3 foot, Vector3 tip)
    {
        var mesh = new Mesh();
        for (var i = -3; i <= 3; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 0.36f);
            // P serves here for a position and below for an offset, which works as long as P
            // scales without shifting. The middle spike leans back most; the outer ones, at about
            // 62 degrees, go mostly sideways.
            var from = folk.Body.P(sin * 0.16f, 1.42f + cos * 0.05f, -0.16f);
            mesh.Add(Thorn(from, from + folk.Body.P(sin * 0.42f, 0.16f + cos * 0.2f, -0.3f * cos), 0.045f, foot, tip));
        }
        return mesh.On(folk.Rig["Chest"]);
    }

    public static Biped TailOf(this Biped folk, Vector3 colour, float size, float[] thick, Vector3? tip = null)
    {
        // Expects five factors in thick, one for each end of four segments; fewer would run out of
        // range. Neighbours share a factor, so their widths agree where they meet. The tip colour
        // goes to Tail4 alone, and without one the tail is all one colour.
        var mesh = new Mesh();
        for (var i = 1; i <= 4; i++)
            mesh.Add(Tube(6, i == 4 ? tip ?? colour : colour, Vector3.UnitX, new(folk.Rig.At("Tail" + i), size * thick[i - 1]), new(folk.Rig.Joints[folk.Rig["Tail" + i]].Tail, size * thick[i])));
        return folk.Add("Tail", mesh, crease: 60, joints: ["Tail1", "Tail2", "Tail3", "Tail4"]);
    }
}
