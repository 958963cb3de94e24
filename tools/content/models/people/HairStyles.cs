/*
 * Adds the hair styles, the beard and the brows to a model as separate parts. Each style is a
 * sculpt in the measures of an ordinary head; most begin with Cap, the close layer over the skull,
 * and put locks on it. AddHair meshes them and lets the wearer's Flesh scale and move them into
 * place, so the numbers here hold for heads of different sizes.
 */
using System.Numerics;

namespace Game.Content;

/// <summary>The hair parts that the client shows by style. They are nearly white: the client tints them.</summary>
/// <remarks>All hair is described around the top joint of the neck of an ordinary head, then fitted to the wearer.</remarks>
internal static class HairStyles
{
    private static readonly Vector3 Colour = Palette.Hair;

    public static Model AddHair(this Model model, Flesh body, float brows = 1)
    {
        Add("Hair_SimpleParted", Parted(), 420);
        Add("Hair_Long", Long(), 560);
        Add("Hair_Buzzed", Cap(0.005f), 260);
        Add("Hair_BuzzedFemale", Pixie(), 380);
        Add("Hair_Buns", Buns(), 480);
        Add("Hair_Beard", Beard(), 260);
        // Brows come from Flesh already fitted and bound to the head, so they bypass the local
        // Add, which would scale and move them a second time.
        return model.Add("Brows", "MI_Hair_Brows", body.Brows(Colour, thick: brows));

        void Add(string name, Sculpt form, int triangles) =>
            model.Add(name, "MI_Hair", body.OnSkull(form.Mesh(triangles, 0.011f)), name, joints: ["Head", "Hair"]);
    }

    /// <summary>
    /// Leaves the place unscaled, unlike Flesh.Skull; the fitting happens once, on the finished
    /// mesh.
    /// </summary>
    private static Vector3 At(float x, float y, float z) => new(x, y, z);

    /// <summary>Close hair over the skull, with the face left free.</summary>
    private static Sculpt Cap(float thick) => new Sculpt(0.02f)
        .Ball(At(0, 0.135f, -0.014f), 0.118f + thick, Colour, new(0.94f, 1, 1.02f))
        .Ball(At(0, 0.075f, -0.05f), 0.085f + thick, Colour, new(1.05f, 1, 0.9f))
        .Cut(At(0, 0.06f, 0.12f), At(0, 0.1f, 0.15f), 0.098f, 0.085f, new(1, 1.1f, 1))
        .Cut(At(-0.13f, 0.06f, 0.05f), At(0.13f, 0.06f, 0.05f), 0.052f, 0.052f);

    /// <summary>
    /// Both front locks start at x 0.03, so the parting lies beside the middle, and the two sides
    /// are written out singly because they differ.
    /// </summary>
    private static Sculpt Parted() => Cap(0.012f)
        .Rod(At(0.03f, 0.255f, 0.03f), At(-0.085f, 0.2f, 0.085f), 0.034f, 0.03f, Colour)
        .Rod(At(0.03f, 0.25f, 0.03f), At(0.09f, 0.19f, 0.065f), 0.03f, 0.024f, Colour)
        .Rod(At(-0.02f, 0.26f, 0), At(-0.07f, 0.21f, -0.08f), 0.036f, 0.04f, Colour)
        .Rod(At(0.05f, 0.24f, 0), At(0.06f, 0.17f, -0.1f), 0.034f, 0.036f, Colour);

    /// <summary>
    /// Heights below 0 lie under the top joint of the neck; the middle lock at the back reaches
    /// -0.16 and closes the gap between the pair beside it.
    /// </summary>
    private static Sculpt Long() => Cap(0.014f)
        .Rod(At(0.01f, 0.25f, 0.05f), At(-0.095f, 0.15f, 0.07f), 0.03f, 0.022f, Colour)
        .Rod(At(0.02f, 0.25f, 0.05f), At(0.098f, 0.15f, 0.065f), 0.028f, 0.022f, Colour)
        .Pair(At(0.1f, 0.14f, 0.03f), At(0.1f, -0.03f, 0.01f), 0.024f, 0.016f, Colour)
        .Pair(At(0.06f, 0.1f, -0.07f), At(0.07f, -0.1f, -0.11f), 0.06f, 0.03f, Colour)
        .Rod(At(0, 0.08f, -0.09f), At(0, -0.16f, -0.14f), 0.065f, 0.032f, Colour, new(1.3f, 1, 0.8f));

    private static Sculpt Pixie() => Cap(0.012f)
        .Rod(At(0.05f, 0.24f, 0.05f), At(-0.07f, 0.17f, 0.1f), 0.03f, 0.02f, Colour)
        .Pair(At(0.095f, 0.16f, 0.04f), At(0.1f, 0.06f, 0.035f), 0.022f, 0.012f, Colour);

    private static Sculpt Buns() => Cap(0.01f)
        .Pair(At(0.03f, 0.24f, 0.06f), At(0.085f, 0.18f, 0.07f), 0.026f, 0.02f, Colour)
        .Pair(At(0.09f, 0.255f, -0.045f), At(0.09f, 0.255f, -0.045f), 0.052f, 0.052f, Colour);

    /// <summary>
    /// Starts without Cap, so it can be worn with any style. The moustache, at 0.066 to 0.05, stays
    /// above the mouth that Flesh.Eyes sets at 0.038.
    /// </summary>
    private static Sculpt Beard() => new Sculpt(0.015f)
        .Rod(At(0, 0.02f, 0.075f), At(0, -0.035f, 0.075f), 0.042f, 0.024f, Colour)
        .Pair(At(0.02f, 0.025f, 0.08f), At(0.086f, 0.07f, 0.02f), 0.03f, 0.014f, Colour)
        .Pair(At(0.004f, 0.066f, 0.122f), At(0.038f, 0.05f, 0.105f), 0.011f, 0.008f, Colour)
        .Cut(At(0, 0.055f, 0.15f), At(0, 0.055f, 0.15f), 0.02f, 0.02f);
}
