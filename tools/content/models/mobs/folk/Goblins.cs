/*
 * Builds the goblin as a chain of named meshes on a Biped, which supplies the rig, the body
 * measures and the clothes. Goblin sets the stature and gait first, because the later parts take
 * their places from goblin.Body and goblin.Rig. Ears makes the one part that needs an outline of
 * its own. Hold adds the sabre, and Finish closes the chain with the stab, the fall on the face
 * and the finished Model.
 */
using System.Numerics;
using static Game.Content.Shapes;

namespace Game.Content;

internal static class Goblins
{
    /// <summary>Waist-high, all ears and nose, with everything it has stolen in a sack on its back.</summary>
    public static Model Goblin()
    {
        var goblin = new Biped(new() { Height = 0.72f, Shoulders = 1.02f, Girth = 1.02f, Limbs = 1.05f, Hands = 1.75f, Head = 1.95f, Arms = 1.16f },
            new() { Stoop = 26, Straddle = 1.9f, Swagger = 0.06f, Life = 2, WalkSeconds = 0.62f, WalkStride = 1.05f, RunSeconds = 0.42f, RunStride = 1.5f });
        var (body, clothes) = (goblin.Body, goblin.Clothes);
        Vector3 skin = Palette.Hex(0x86A048), dark = Palette.Hex(0x536B33), sack = Palette.Hex(0xB98F55), rag = Palette.Hex(0x8B4A34);
        // Skin is given ears of 0, and the wide pair from Ears goes on the head instead. Sack and
        // Loot are both bound to the Chest joint, so the stolen goods stay in the sack when the
        // goblin stoops or swings; binding one elsewhere would pull them apart.
        return goblin.Skin(skin, ears: 0)
            .OnHead("Face", new Sculpt(0.015f).Rod(new(0, 0.12f, 0.1f), new(0, 0.075f, 0.235f), 0.032f, 0.02f, skin * 1.08f).Pair(new(0.03f, 0.155f, 0.1f), new(0.075f, 0.165f, 0.075f), 0.02f, 0.014f, dark)
                .Rod(new(-0.04f, 0.02f, 0.075f), new(0.04f, 0.02f, 0.075f), 0.04f, 0.04f, skin).Mesh(200, 0.0105f))
            // As wide as the shoulders and more: this is what one sees of it from above.
            .OnHead("Ears", Ears(skin, Palette.Hex(0xC98A6A)), crease: 50)
            .OnHead("Teeth", Creature.Pair(Thorn(new(0.024f, 0.028f, 0.112f), new(0.027f, 0.068f, 0.118f), 0.009f, Palette.Bone, Palette.Bone)))
            .EyesAt(new(0.045f, 0.122f, 0.1f), 0.022f, Palette.Hex(0xFFE04A), 0.9f)
            .OnHead("Hood", new Sculpt(0.02f).Ball(new(0, 0.155f, -0.02f), 0.126f, rag, new(0.98f, 0.95f, 1.02f)).Rod(new(0, 0.24f, -0.06f), new(0.03f, 0.25f, -0.2f), 0.05f, 0.014f, rag)
                .Cut(new(0, 0.06f, 0.08f), new(0, 0.1f, 0.16f), 0.115f, 0.1f).Cut(new(0, 0.02f, -0.08f), new(0, 0.02f, 0.1f), 0.09f, 0.11f).Mesh(170, 0.013f))
            .Add("Vest", clothes.Cuirass(Palette.DarkLeather, Palette.DarkSteel), crease: 40)
            .Add("Skirt", clothes.Skirt(rag * 0.85f, 0.64f, 0.2f, 10, trim: rag * 0.55f), joints: Clothes.SkirtJoints).Add("Belt", clothes.Belt(Palette.DarkLeather, Palette.Gold))
            .Add("Sack", new Sculpt(0.04f).Rod(body.P(0.02f, 1.2f, -0.27f), body.P(-0.03f, 1.36f, -0.25f), 0.135f, 0.09f, sack).Rod(body.P(-0.02f, 1.44f, -0.2f), body.P(0, 1.52f, -0.15f), 0.03f, 0.05f, sack * 0.9f)
                .Mesh(160, 0.02f).Mottle(0.08f).On(goblin.Rig["Chest"]), crease: 25)
            .Add("Loot", new Mesh().Add(Lathe(7, Palette.Gold, (0.045f, 0), (0.045f, 0.014f)).Turn(x: -50, z: 20).Move(body.P(0.05f, 1.56f, -0.25f)), Lathe(5, Palette.Hex(0x5FC8E8), (0.004f, 0), (0.032f, 0.03f), (0.004f, 0.07f)).Turn(x: -30).Move(body.P(-0.07f, 1.53f, -0.25f)))
                .On(goblin.Rig["Chest"]), crease: 20)
            .Hold(WildWeapons.Sabre(), scale: 0.72f)
            .Finish(blows => blows.Stab, fall: falls => falls.Face());
    }

    private static Mesh Ears(Vector3 skin, Vector3 inside)
    {
        // From the tip inward along the upper edge, and back along the lower one.
        ReadOnlySpan<Vector2> outline = [new(0.36f, 0.2f), new(0.22f, 0.2f), new(0.09f, 0.155f), new(0.09f, 0.075f), new(0.2f, 0.095f)];
        // Paint comes before the turns, while the slab still lies in the axes of its outline.
        // There X runs from 0.09 at the root to 0.36 at the tip, so the limits 0.12 and 0.3 leave
        // both ends in skin colour, and Z above 0 picks one face only. Painted after the turns,
        // the same limits would fall elsewhere. Only the ear at positive X is modelled, and Pair
        // makes two of it.
        return Creature.Pair(Slab(outline, 0.024f, skin).Paint((at, colour) => at.Z > 0 && at.X > 0.12f && at.X < 0.3f ? inside : colour).Turn(x: -52).Turn(y: 16).Move(0, 0.09f, -0.01f));
    }
}
