using System.Numerics;

namespace Game.Content;

/// <summary>The hair parts that the client shows by style. They are nearly white: the client tints them.</summary>
internal static class HairStyles
{
    private static readonly Vector3 Colour = Palette.Hair;

    public static Model AddHair(this Model model, Flesh body, float scale = 1)
    {
        Add("Hair_SimpleParted", Parted(body), 700);
        Add("Hair_Long", Long(body), 900);
        Add("Hair_Buzzed", Cap(body, 0.006f), 260);
        Add("Hair_BuzzedFemale", Pixie(body), 500);
        Add("Hair_Buns", Buns(body), 800);
        Add("Hair_Beard", Beard(body), 400);
        return model.Add("Brows", "MI_Hair_Brows", body.Brows(Colour));

        void Add(string name, Sculpt form, int triangles) =>
            model.Add(name, "MI_Hair", form.Mesh(triangles, 0.011f), name, joints: ["Head", "Hair"]);
    }

    /// <summary>Close hair over the skull, with the face left free.</summary>
    private static Sculpt Cap(Flesh body, float thick) => new Sculpt(0.02f)
        .Ball(body.Skull(0, 0.135f, -0.014f), 0.118f + thick, Colour, new(0.94f, 1, 1.02f))
        .Ball(body.Skull(0, 0.075f, -0.05f), 0.085f + thick, Colour, new(1.05f, 1, 0.9f))
        .Cut(body.Skull(0, 0.06f, 0.12f), body.Skull(0, 0.1f, 0.15f), 0.098f, 0.085f, new(1, 1.1f, 1))
        .Cut(body.Skull(-0.13f, 0.06f, 0.05f), body.Skull(0.13f, 0.06f, 0.05f), 0.052f, 0.052f);

    private static Sculpt Parted(Flesh body) => Cap(body, 0.012f)
        .Rod(body.Skull(0.03f, 0.255f, 0.03f), body.Skull(-0.085f, 0.2f, 0.085f), 0.034f, 0.03f, Colour)
        .Rod(body.Skull(0.03f, 0.25f, 0.03f), body.Skull(0.09f, 0.19f, 0.065f), 0.03f, 0.024f, Colour)
        .Rod(body.Skull(-0.02f, 0.26f, 0), body.Skull(-0.07f, 0.21f, -0.08f), 0.036f, 0.04f, Colour)
        .Rod(body.Skull(0.05f, 0.24f, 0), body.Skull(0.06f, 0.17f, -0.1f), 0.034f, 0.036f, Colour);

    private static Sculpt Long(Flesh body) => Cap(body, 0.014f)
        .Rod(body.Skull(0.01f, 0.25f, 0.05f), body.Skull(-0.095f, 0.15f, 0.07f), 0.03f, 0.022f, Colour)
        .Rod(body.Skull(0.02f, 0.25f, 0.05f), body.Skull(0.098f, 0.15f, 0.065f), 0.028f, 0.022f, Colour)
        .Pair(body.Skull(0.1f, 0.14f, 0.03f), body.Skull(0.1f, -0.06f, 0.01f), 0.024f, 0.016f, Colour)
        .Pair(body.Skull(0.06f, 0.1f, -0.07f), body.Skull(0.07f, -0.14f, -0.1f), 0.06f, 0.03f, Colour)
        .Rod(body.Skull(0, 0.08f, -0.09f), body.Skull(0, -0.2f, -0.125f), 0.065f, 0.032f, Colour, new(1.3f, 1, 0.8f));

    private static Sculpt Pixie(Flesh body) => Cap(body, 0.012f)
        .Rod(body.Skull(0.05f, 0.24f, 0.05f), body.Skull(-0.07f, 0.17f, 0.1f), 0.03f, 0.02f, Colour)
        .Pair(body.Skull(0.095f, 0.16f, 0.04f), body.Skull(0.1f, 0.06f, 0.035f), 0.022f, 0.012f, Colour);

    private static Sculpt Buns(Flesh body) => Cap(body, 0.01f)
        .Pair(body.Skull(0.03f, 0.24f, 0.06f), body.Skull(0.085f, 0.18f, 0.07f), 0.026f, 0.02f, Colour)
        .Pair(body.Skull(0.09f, 0.255f, -0.045f), body.Skull(0.09f, 0.255f, -0.045f), 0.052f, 0.052f, Colour);

    private static Sculpt Beard(Flesh body) => new Sculpt(0.015f)
        .Rod(body.Skull(0, 0.02f, 0.075f), body.Skull(0, -0.035f, 0.075f), 0.042f, 0.024f, Colour)
        .Pair(body.Skull(0.02f, 0.025f, 0.08f), body.Skull(0.086f, 0.07f, 0.02f), 0.03f, 0.014f, Colour)
        .Pair(body.Skull(0.004f, 0.066f, 0.122f), body.Skull(0.038f, 0.05f, 0.105f), 0.011f, 0.008f, Colour)
        .Cut(body.Skull(0, 0.055f, 0.15f), body.Skull(0, 0.055f, 0.15f), 0.02f, 0.02f);
}
