/*
 * Looks for the first table word within a mob's name and lays its colour over the model.
 * CharacterLook calls it for mobs in place of hair and skin. Order decides between two words: a
 * "Frost Wraith" is coloured as a Wraith, because that row comes first.
 */
using Game.Engine;

namespace Game.Client;

/// <summary>Many kinds of mobs share a model; the colour over all of it tells a fox from a wolf.</summary>
internal static class MobCoat
{
    // The first word that a name holds counts.
    private static readonly (string Word, Color Colour)[] Coats =
    [
        ("Magic Training", new(0.75f, 0.85f, 1.35f)),
        ("Striking Training", new(1.3f, 0.8f, 0.7f)),
        ("Ashen", new(0.78f, 0.80f, 0.86f)),
        ("Mud", new(0.85f, 0.70f, 0.52f)),
        ("Wraith", new(0.74f, 0.66f, 1.08f)),
        ("Spiteful", new(0.78f, 1.12f, 0.70f)),
        ("Splinter", new(1.18f, 0.92f, 0.72f)),
        ("Needle", new(0.66f, 0.86f, 1.15f)),
        ("Frost", new(0.80f, 1.00f, 1.25f)),
        ("Rime", new(0.80f, 1.00f, 1.25f)),
        ("Storm", new(0.75f, 0.90f, 1.20f)),
        ("Ember", new(1.10f, 1.00f, 0.62f)),
        ("Cinder", new(1.30f, 0.75f, 0.55f)),
        ("Crimson", new(0.92f, 0.62f, 0.66f)),
        ("Scarlet", new(1.35f, 0.65f, 0.60f)),
        ("Obsidian", new(0.48f, 0.46f, 0.55f)),
        ("Dread", new(0.62f, 0.58f, 0.70f)),
        ("Gloom", new(0.65f, 0.62f, 0.78f)),
        ("Marsh", new(0.80f, 1.00f, 0.72f)),
        ("Fen", new(0.78f, 1.02f, 0.78f)),
        ("Mire", new(0.72f, 0.85f, 0.58f)),
        ("Dune", new(1.14f, 1.02f, 0.82f)),
        ("Sand", new(1.08f, 1.00f, 0.86f)),
        ("Sunland", new(1.16f, 0.94f, 0.78f)),
    ];

    public static void Apply(Node model, string? name)
    {
        // The search is for parts of words and heeds case, so a "Fencer" would match "Fen". A new
        // short word can recolour mobs that were not meant.
        var coat = Array.Find(Coats, coat => name?.Contains(coat.Word, StringComparison.Ordinal) == true);
        // Find gives a default pair when nothing matches; its null Word is the only sign of that,
        // and the model then keeps its own colours.
        if (coat.Word == null)
            return;
        var renderers = new List<MeshRenderer>();
        model.Collect(renderers);
        foreach (var renderer in renderers)
            for (var slot = 0; slot < renderer.Slots; slot++)
                renderer.SetTint(coat.Colour, slot);
    }
}
