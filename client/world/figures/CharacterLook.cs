/*
 * Changes a freshly made model in place, steering by the names of its nodes and materials. Mobs
 * are handed to MobCoat; for others KeepClothes removes the clothes of other classes, then the
 * second Apply shows the chosen hair, tints hair and skin and scales the body. Dress stands apart
 * and switches between armour and underwear on a model that has both. Nothing is remembered here:
 * the state lies in the model's nodes.
 */
using System.Numerics;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>Gives a model the hair, the skin and the build of a character. Indices are those of <see cref="Appearance"/>.</summary>
internal static class CharacterLook
{
    private const string HairPrefix = "Hair_";
    private const string Underwear = "Underwear";

    /// <summary>
    /// Each row names all the hair parts that stay visible together: index 3 shows the parted hair
    /// and the beard, and hides other parts whose names start with HairPrefix.
    /// </summary>
    private static readonly string[][] MaleHair =
    [
        ["Hair_SimpleParted"],
        ["Hair_Long"],
        ["Hair_Buzzed"],
        ["Hair_SimpleParted", "Hair_Beard"],
        ["Hair_Buzzed", "Hair_Beard"],
    ];

    private static readonly string[][] FemaleHair =
    [
        ["Hair_Long"],
        ["Hair_Buns"],
        ["Hair_SimpleParted"],
        ["Hair_BuzzedFemale"],
        ["Hair_Long", "Hair_Buns"],
    ];

    private static readonly Color[] HairColors =
    [
        new(0.10f, 0.09f, 0.08f),
        new(0.24f, 0.15f, 0.09f),
        new(0.42f, 0.27f, 0.16f),
        new(0.58f, 0.24f, 0.12f),
        new(1.05f, 0.85f, 0.52f),
        new(0.78f, 0.75f, 0.68f),
        new(0.92f, 0.92f, 0.92f),
        new(0.75f, 0.22f, 0.08f),
    ];

    private static readonly Color[] HumanSkin =
    [
        new(1.22f, 1.14f, 1.08f),
        new(1.10f, 1.04f, 0.98f),
        new(1.00f, 1.00f, 1.00f),
        new(0.86f, 0.78f, 0.72f),
        new(0.64f, 0.56f, 0.50f),
    ];

    private static readonly Color[] DemonSkin =
    [
        new(1.08f, 0.80f, 0.68f),
        new(1.02f, 0.72f, 0.60f),
        new(0.96f, 0.64f, 0.52f),
        new(0.90f, 0.57f, 0.46f),
        new(0.82f, 0.50f, 0.40f),
    ];

    private static readonly Color ElfShift = new(1.12f, 1.10f, 1.08f);

    /// <summary>Mobs have no look of their own but the colour of their kind.</summary>
    public static void Apply(Node model, EntityDto entity)
    {
        if (entity.Kind == EntityKind.Mob)
            MobCoat.Apply(model, entity.Name);
        else
        {
            KeepClothes(model, entity.BaseClass);
            Apply(model, entity.Race, entity.Gender, entity.Hair, entity.HairColor, entity.Skin);
        }
    }

    /// <summary>A model may bring the clothes of several classes: those of the others are taken away.</summary>
    public static void KeepClothes(Node model, BaseClass baseClass)
    {
        // Parts are found by name among the direct children only: a mage keeps "_Mage_Ranger_"
        // parts and loses those with another class in that place. ToArray takes the matches before
        // the first is destroyed, so that the children are not changed while they are being
        // enumerated.
        foreach (var other in Enum.GetValues<BaseClass>())
            if (other != baseClass)
                foreach (var part in model.Children.Where(part => part.Name.Contains($"_{other}_Ranger_", StringComparison.Ordinal)).ToArray())
                    part.Destroy();
    }

    /// <summary>
    /// Call it once for each instance. Hair and tints can be set again without harm, but the scale
    /// is multiplied: a male demon done twice would be 1.1 * 1.1 = 1.21 times as wide.
    /// </summary>
    public static void Apply(Node model, Race race, Gender gender, int hair, int hairColor, int skinTone)
    {
        var parts = Pick(gender == Gender.Female ? FemaleHair : MaleHair, hair);
        var (hairTint, skinTint) = (Pick(HairColors, hairColor), SkinTone(race, skinTone));
        var renderers = new List<MeshRenderer>();
        model.Collect(renderers);
        foreach (var renderer in renderers)
        {
            if (renderer.Node.Name.StartsWith(HairPrefix, StringComparison.Ordinal))
                renderer.Node.Active = parts.Contains(renderer.Node.Name);
            for (var slot = 0; slot < renderer.Slots; slot++)
            {
                var material = renderer.Material(slot).Name;
                // One renderer may carry hair, skin and cloth in different slots, so each slot is
                // judged by its own material. Slots that match neither test keep the tint they
                // have.
                if (material.StartsWith("MI_Hair", StringComparison.Ordinal))
                    renderer.SetTint(hairTint, slot);
                else if (material.Contains("Regular_", StringComparison.Ordinal) || material.Contains("Superhero_", StringComparison.Ordinal))
                    renderer.SetTint(skinTint, slot);
            }
        }
        model.Scale *= Build(race, gender);
    }

    /// <summary>Shows the armour, or what is worn below it. Models without underwear always stay as they are.</summary>
    public static void Dress(Node model, bool armored)
    {
        if (model.Child(Underwear) is not { } underwear)
            return;
        underwear.Active = !armored;
        var renderers = new List<MeshRenderer>();
        model.Collect(renderers);
        foreach (var renderer in renderers)
        {
            var name = renderer.Node.Name;
            // Hoods are left as they are, whichever way the armour is switched, and so are parts
            // without an animator.
            if (renderer.Animator != null && name.Contains("_Ranger_", StringComparison.Ordinal) && !name.Contains("Head_Hood", StringComparison.Ordinal))
                renderer.Node.Active = armored;
        }
    }

    /// <summary>
    /// Factors for width, height and depth. Elves of both genders become slimmer and taller; among
    /// demons only the males are enlarged.
    /// </summary>
    public static Vector3 Build(Race race, Gender gender) => (race, gender) switch
    {
        (Race.Elf, _) => new(0.9f, 1.1f, 0.9f),
        (Race.Demon, Gender.Male) => new(1.1f, 1.05f, 1.1f),
        _ => Vector3.One,
    };

    public static Color SkinTone(Race race, int tone) => race switch
    {
        Race.Demon => Pick(DemonSkin, tone),
        Race.Elf => Pick(HumanSkin, tone) * ElfShift,
        _ => Pick(HumanSkin, tone),
    };

    /// <summary>
    /// Indices outside the table take the nearest end: of five rows, -1 gives the first and 9 the
    /// last. An empty table would make Clamp throw, as its upper bound would be -1.
    /// </summary>
    private static T Pick<T>(T[] table, int index) => table[Math.Clamp(index, 0, table.Length - 1)];
}
