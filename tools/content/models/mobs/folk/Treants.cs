/*
 * Builds a walking tree on the skeleton of a Biped. One sculpt makes trunk, face, arms and legs in
 * a single skin of bark, while twigs, crown, shoulder leaves and eyes are separate meshes. The
 * local function Twig collects fingers, roots and boughs in one mesh, each tied to its own joint.
 * The role only chooses the leaf colour and the attack; no weapon is added.
 */
using System.Numerics;

namespace Game.Content;

internal static class Treants
{
    /// <summary>An old tree that has had enough.</summary>
    public static Model Treant(Role role)
    {
        var treant = new Biped(new() { Height = 1.18f, Shoulders = 1.3f, Girth = 1.25f, Limbs = 1.35f, Hands = 1.9f, Head = 1, Arms = 1.32f, Hips = 1.2f },
            new() { Stoop = 9, Straddle = 1.8f, Swagger = 0.1f, Life = 1, WalkSeconds = 1.3f, RunSeconds = 0.9f }, behind: 0.2f);
        var (body, rig) = (treant.Body, treant.Rig);
        Vector3 bark = Palette.Hex(0x7A5A42), dark = Palette.Hex(0x5A4235), leaf = role == Role.Mage ? Plants.GoldLeaf : Plants.DeepLeaf;
        // Trunk and face share one sculpt: the first two rods are the body, the third is the nose,
        // and the cuts open two eyes and a mouth.
        var trunk = new Sculpt(0.05f)
            .Rod(body.P(0, 0.88f), body.P(0, 1.25f), 0.15f, 0.19f, bark, new(1.15f, 1, 0.95f))
            .Rod(body.P(0, 1.25f), body.P(0, 1.62f, 0.03f), 0.2f, 0.135f, bark, new(1.1f, 1, 1))
            .Rod(body.P(0, 1.53f, 0.15f), body.P(0, 1.45f, 0.2f), 0.03f, 0.035f, bark)
            .Cut(body.P(0.065f, 1.565f, 0.19f), body.P(0.065f, 1.565f, 0.14f), 0.04f, 0.03f).Cut(body.P(-0.065f, 1.565f, 0.19f), body.P(-0.065f, 1.565f, 0.14f), 0.04f, 0.03f)
            .Cut(body.P(-0.06f, 1.36f, 0.23f), body.P(0.06f, 1.36f, 0.23f), 0.028f, 0.028f, new(1, 1.2f, 1));
        // Arms and legs are added to the trunk's own sculpt so that the bark flows into them
        // without a seam. This has to happen before the trunk is meshed below.
        body.Arms(trunk, bark, 1, 0.002f);
        body.Legs(trunk, bark, 1, 0.004f, 0, 0.03f);
        var twigs = new Mesh();
        // A twig is a tube of three rings: full thickness at the start, 0.7 of it just past the
        // middle, and a point at the end. The middle is lifted by 0.015, so it bends a little
        // instead of being straight.
        void Twig(string joint, Vector3 from, Vector3 way, float thick) =>
            twigs.Add(Shapes.Tube(5, dark, Vector3.UnitZ, new(from, thick), new(from + way * 0.55f + new Vector3(0, 0.015f, 0), thick * 0.7f), new(from + way, 0.003f)).On(rig[joint]));
        foreach (var (side, x) in new[] { ("_L", 1f), ("_R", -1f) })
        {
            Vector3 hand = rig.At("Hand" + side), foot = rig.At("Foot" + side);
            // Four fingers, spread evenly from z -0.1275 to 0.1275. Each next one reaches further
            // out and less far down.
            for (var i = 0; i < 4; i++)
                Twig("Hand" + side, hand, new((0.13f + 0.02f * i) * x, -0.2f + 0.025f * i, (i - 1.5f) * 0.085f), 0.03f);
            // Five roots in a ring around each foot. Subtracting foot.Y cancels the height of the
            // joint: the start is at foot.Y - 0.01, the end at 0.01, so the tips rest just above
            // the ground for any leg length.
            for (var i = 0; i < 5; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 5 + 0.9f);
                Twig("Foot" + side, foot + new Vector3(0, -0.01f, 0), new(cos * 0.17f, -foot.Y + 0.02f, sin * 0.2f), 0.045f);
            }
            // Branches on the clavicles, so they move with the shoulders and not with the head.
            Twig("Clavicle" + side, body.P(0.17f * x, 1.42f, -0.05f), new(0.17f * x, 0.32f, -0.1f), 0.04f);
            Twig("Clavicle" + side, body.P(0.2f * x, 1.42f, 0), new(0.26f * x, 0.16f, 0.04f), 0.03f);
        }
        // Bare boughs around the crown: from above they make a tree of what would be a bush.
        for (var i = 0; i < 6; i++)
        {
            // The half step puts the six boughs at 30, 90, 150 degrees and so on, with one
            // pointing straight ahead.
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / 6);
            Vector3 foot = body.P(0, 1.68f, -0.05f), way = new(cos * 0.72f, 0.3f + 0.07f * (i % 2), sin * 0.62f);
            Twig("Head", foot, way, 0.045f);
            // A side twig leaves the bough at 60% of its length. The vector (-sin, 0, cos) is at
            // right angles to the bough's compass direction, and the changing sign sends twigs
            // left and right in turn.
            Twig("Head", foot + way * 0.6f, new Vector3(-sin, 0, cos) * (i % 2 == 0 ? 0.24f : -0.24f) + way * 0.25f, 0.03f);
        }
        var crown = new Sculpt(0.05f).Ball(body.P(0, 1.83f, -0.03f), 0.2f, leaf, new(1.15f, 0.75f, 1))
            .Pair(body.P(0.2f, 1.74f, -0.06f), body.P(0.2f, 1.74f, -0.06f), 0.13f, 0, leaf).Ball(body.P(0.03f, 1.7f, -0.2f), 0.17f, leaf);
        // Kept apart from the crown because these leaves are tied to the chest and the crown to
        // the head.
        var shoulders = new Sculpt(0.05f).Pair(body.P(0.36f, 1.57f, -0.05f), body.P(0.4f, 1.5f, 0.02f), 0.12f, 0.1f, leaf, new(1, 0.8f, 1));
        // Brightens leaves by height, as if lit from above: 0.75 of the colour at 1.7 and below,
        // 1.25 at 2.3 and above.
        static Vector3 Sun(Vector3 at, Vector3 colour) => colour * float.Lerp(0.75f, 1.25f, Turns.Smooth(1.7f, 2.3f, at.Y));
        // Twigs come with their joints already set, while crown, leaves and eyes are tied here.
        // The eyes share x and y with the cuts in the trunk and sit near their inner end, at z
        // 0.145.
        treant.Add("Bark", trunk.Mesh(2000, 0.02f).Mottle(0.06f), crease: 25)
            .Add("Twigs", twigs, crease: 40)
            .Add("Crown", crown.Mesh(420, 0.03f).Paint(Sun).Mottle(0.07f).On(rig["Head"]), crease: 25)
            .Add("Leaves", shoulders.Mesh(260, 0.03f).Paint(Sun).Mottle(0.07f).On(rig["Chest"]), crease: 25)
            .Add("Eyes", new Mesh().Add(Shapes.Ball(0.026f, Palette.Ember).Move(body.P(0.065f, 1.565f, 0.145f)), Shapes.Ball(0.026f, Palette.Ember).Move(body.P(-0.065f, 1.565f, 0.145f))).On(rig["Head"]), glow: 1.3f);
        return treant.Finish(Bipeds.Attack(role));
    }
}
