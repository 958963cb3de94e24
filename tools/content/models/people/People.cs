/*
 * Builds the models of players and townsfolk, and the anvil. A person starts in Person as a bare
 * body with skin, eyes and hair; the public methods then hang named clothes on it and call Finish
 * to get the Model. The private helpers change the Biped they are given and return it, which lets
 * the calls be chained. Clothes belong to a set or to a hair style by a text tag, so those tags
 * must match the names in the wardrobe and of the hair. The anvil has no body or rig and is put
 * together straight from shapes.
 */
using System.Numerics;

namespace Game.Content;

/// <summary>Players and townsfolk. The client shows their hair, skin tone and armour by the names of parts and materials.</summary>
internal static class People
{
    private static readonly Stature Man = new() { Shoulders = 1.12f, Girth = 1.06f, Limbs = 1.25f, Hands = 1.35f, Head = 1.28f };

    /// <summary>
    /// Bust above zero also makes Underwear add a top.
    /// </summary>
    private static readonly Stature Woman = new()
    {
        Height = 0.96f, Shoulders = 0.9f, Girth = 0.92f, Limbs = 1.06f, Hips = 1.12f, Hands = 1.2f, Head = 1.28f, Bust = 1,
    };

    /// <summary>
    /// The kin changes little: Elf passes another number to Skin, and Demon adds horns.
    /// </summary>
    public enum Kin { Human, Elf, Demon }

    /// <summary>
    /// The body is the male one for every kin. Robe and armour get the same prefix and the same
    /// set, so a model carries one or the other, never both.
    /// </summary>
    public static Model Player(Kin kin = Kin.Human, bool mage = false)
    {
        var person = Person(false, kin);
        // Goes straight to the Model because the part needs its own tag, "Underwear", apart from
        // the clothes.
        person.Model.Add("Underwear", "Underwear", Underwear(person), "Underwear");
        return (mage ? person.Robe("Male_Ranger_") : person.Armour("Male_Ranger_")).Finish();
    }

    /// <summary>Women of both classes share a model: it carries both sets of clothes, and the client shows one of them.</summary>
    public static Model PlayerWoman()
    {
        var person = Person(true, Kin.Human);
        person.Model.Add("Underwear", "Underwear", Underwear(person), "Underwear");
        // These names must be spelled as the sets passed to Armour and Robe below. A set under
        // another name would not belong to the wardrobe.
        person.Model.Wardrobe = (["Fighter", "Mage"], "Underwear");
        // Both calls dress the same Biped, so the model holds two full outfits. The prefixes
        // differ to keep parts such as "Body", "Legs" and "Belt" apart by name.
        return person.Armour("Female_Fighter_Ranger_", "Fighter", 0.62f).Robe("Female_Mage_Ranger_", "Mage").Finish();
    }

    /// <param name="prefix">What the names of the parts begin with: the client finds clothes by their names.</param>
    private static Biped Robe(this Biped person, string prefix, string set = "Ranger")
    {
        var clothes = person.Clothes;
        // The skirt part is the only one here that names its joints, since it hangs over both legs
        // and must follow more than one of them.
        return person
            .Wear(set, prefix + "Body", clothes.Shirt(Palette.Violet, 0.97f, 0.018f))
            .Wear(set, prefix + "Robe", clothes.Skirt(Palette.Violet * 0.92f, 0.12f, 0.27f, 16, trim: Palette.Gold), Clothes.RobeJoints)
            .Wear(set, prefix + "Legs", clothes.Trousers(Palette.Violet * 0.92f, 0.9f))
            .Wear(set, prefix + "Shoes", clothes.Boots(Palette.DarkLeather, Palette.Leather, 0.8f))
            .Wear(set, prefix + "Cuffs", person.Body.Arms(new(0.01f), Palette.Gold, 1, 0.022f, 0.9f, 0.012f).Mesh(140, 0.012f))
            .Wear(set, prefix + "Mantle", clothes.Mantle(Palette.Hex(0x4A3462), Palette.Gold))
            .Wear(set, prefix + "Belt", clothes.Belt(Palette.Gold, Palette.Hex(0x7FD9FF)));
    }

    /// <summary>
    /// hem is handed on to the skirt: 0.66 unless given, 0.62 for the woman, against 0.12 for the
    /// long robe.
    /// </summary>
    private static Biped Armour(this Biped person, string prefix, string set = "Ranger", float hem = 0.66f)
    {
        var clothes = person.Clothes;
        // Skirt and cape name their joints because they hang free of the body; the cape follows
        // the chest and the cloak joint.
        return person
            .Wear(set, prefix + "Body", clothes.Shirt(Palette.Teal, 0.42f))
            .Wear(set, prefix + "Skirt", clothes.Skirt(Palette.Teal * 0.9f, hem, 0.2f, trim: Palette.Linen), Clothes.SkirtJoints)
            .Wear(set, prefix + "Legs", clothes.Trousers(Palette.DarkLeather))
            .Wear(set, prefix + "Boots", clothes.Boots(Palette.Leather, Palette.DarkLeather))
            .Wear(set, prefix + "Gloves", clothes.Gloves(Palette.Leather, Palette.DarkLeather))
            .Wear(set, prefix + "Cuirass", clothes.Cuirass(Palette.Leather, Palette.Steel))
            .Wear(set, prefix + "Shoulders", clothes.Pauldrons(Palette.Steel, Palette.Gold))
            .Wear(set, prefix + "Belt", clothes.Belt(Palette.DarkLeather, Palette.Gold))
            .Wear(set, prefix + "Cape", clothes.Cloak(Palette.Teal, Palette.Teal * 0.6f, 0.5f, 0.27f, Palette.Gold), ["Chest", "Cloak"]);
    }

    /// <summary>
    /// The set is passed twice: second as for any part, and fourth as the tag that ties the part to
    /// its outfit. Dress puts a hair style in that fourth place instead.
    /// </summary>
    private static Biped Wear(this Biped person, string set, string name, Mesh mesh, string[]? joints = null)
    {
        person.Model.Add(name, set, mesh, set, joints: joints);
        return person;
    }

    /// <summary>A craftsman in shirt, waistcoat and apron. What he wears besides goes with his hair, so that a town is no parade.</summary>
    public static Model Townsman()
    {
        // Unarmed, so the right hand hangs at the side like the left instead of being held up as
        // for a weapon.
        var person = Person(false, Kin.Human, armed: false);
        var clothes = person.Clothes;
        // Three waistcoats share one name but hang on different hair styles, so one shows at a
        // time. Long hair also brings a cap and buzzed hair a straw hat; parted hair goes
        // bare-headed.
        return person
            .Add("Shirt", clothes.Shirt(Palette.Linen, 0.62f))
            .Dress("Hair_SimpleParted", "Waistcoat", clothes.Cuirass(Palette.Hex(0x8A4B33), Palette.Gold))
            .Dress("Hair_Long", "Waistcoat", clothes.Cuirass(Palette.Hex(0x5E7440), Palette.Gold)).Dress("Hair_Long", "Cap", clothes.Cap(Palette.Hex(0x5E7440), Palette.Red))
            .Dress("Hair_Buzzed", "Waistcoat", clothes.Cuirass(Palette.Blue, Palette.Gold)).Dress("Hair_Buzzed", "Hat", clothes.StrawHat(Palette.Hex(0xE2C074), Palette.Red))
            .Add("Trousers", clothes.Trousers(Palette.Hex(0x5A5F4A)))
            .Add("Apron", clothes.Skirt(Palette.Hex(0xA9744A), 0.58f, 0.2f, trim: Palette.Leather), joints: Clothes.SkirtJoints)
            .Add("Boots", clothes.Boots(Palette.DarkLeather, Palette.Leather, 0.72f))
            .Add("Belt", clothes.Belt(Palette.DarkLeather, Palette.Gold))
            .Finish();
    }

    /// <summary>A townswoman in a long dress with a bodice and an apron.</summary>
    public static Model Townswoman()
    {
        var person = Person(true, Kin.Human, armed: false);
        var clothes = person.Clothes;
        // The stockings have the colour of the dress, so a leg that shows at the hem does not
        // stand out. Here the buzzed style is called "Hair_BuzzedFemale", not "Hair_Buzzed" as for
        // the man.
        return person
            .Add("Blouse", clothes.Shirt(Palette.Linen, 0.5f))
            .Add("Bodice", clothes.Cuirass(Palette.Hex(0x9C4A3C), Palette.Gold), crease: 40)
            .Add("Dress", clothes.Skirt(Palette.Hex(0xB4614A), 0.13f, 0.3f, 16, trim: Palette.Hex(0xE9C27A)), joints: Clothes.RobeJoints)
            .Add("Stockings", clothes.Trousers(Palette.Hex(0xB4614A), 0.95f))
            .Add("Shoes", clothes.Boots(Palette.DarkLeather, Palette.Leather, 0.85f))
            .Add("Belt", clothes.Belt(Palette.DarkLeather, Palette.Gold))
            .Dress("Hair_SimpleParted", "Scarf", clothes.Headscarf(Palette.Hex(0xE9DCC0)))
            .Dress("Hair_BuzzedFemale", "Hat", clothes.StrawHat(Palette.Hex(0xE2C074), Palette.Teal))
            .Dress("Hair_Long", "Shawl", clothes.Mantle(Palette.Moss, Palette.Gold))
            .Finish();
    }

    /// <summary>An anvil on its block, with a hammer and a glowing bar: it is spoken to like a person.</summary>
    public static Model Anvil()
    {
        // The pieces are stacked by height with small overlaps so that no gap shows: the block
        // ends at 0.54, the foot runs from there to 0.64, the waist from 0.62 to 0.78, the body
        // from 0.76 to 0.91 and the steel face to 0.94. Hammer and bar lie at 0.94, so a change of
        // height must be carried upward.
        var mesh = new Mesh()
            .Add(Shapes.Lathe(9, Palette.Timber, (0.42f, 0), (0.36f, 0.04f), (0.35f, 0.5f), (0.37f, 0.54f)), Shapes.Lathe(9, Palette.DarkSteel, (0.375f, 0.12f), (0.375f, 0.18f)), Shapes.Lathe(9, Palette.DarkSteel, (0.365f, 0.38f), (0.365f, 0.44f)),
                Shapes.Box(0.34f, 0.1f, 0.46f, Palette.DarkSteel, 0.8f).Move(0, 0.54f, 0), Shapes.Box(0.2f, 0.16f, 0.26f, Palette.DarkSteel).Move(0, 0.62f, 0),
                Shapes.Box(0.26f, 0.15f, 0.5f, Palette.DarkSteel, 1.12f, 1.05f).Move(0, 0.76f, 0), Shapes.Box(0.3f, 0.03f, 0.53f, Palette.Steel).Move(0, 0.91f, 0),
                Shapes.Tube(7, Palette.DarkSteel, Vector3.UnitY, new(new(0, 0.85f, 0.22f), 0.11f, 0.75f), new(new(0, 0.88f, 0.42f), 0.07f, 0.8f), new(new(0, 0.9f, 0.6f), 0.012f)))
            .Add(Shapes.Box(0.1f, 0.1f, 0.2f, Palette.Steel).Turn(y: 30).Move(-0.04f, 0.94f, -0.12f), Shapes.Beam(new(-0.04f, 0.99f, -0.12f), new(0.33f, 0.98f, 0.1f), 0.035f, 0.035f, Palette.Plank));
        // The bar is a part of its own because glow is set for a whole part; within the anvil's
        // mesh it would light up the iron too.
        return new Model { ShadeReach = 0.3f }.Add("Anvil", "Anvil", mesh, crease: 25)
            .Add("Bar", "Bar", Shapes.Box(0.05f, 0.03f, 0.34f, Palette.Ember).Turn(y: -65).Move(0.02f, 0.94f, 0.12f), glow: 1);
    }

    /// <summary>A bare body with all hair, able to hold things.</summary>
    private static Biped Person(bool female, Kin kin, bool armed = true)
    {
        // Straddle scales how far the feet stand apart and turn out in Stand: 0.6 gives 0.021 to
        // each side and 7.2 degrees for the left foot, where 1 gives 0.035 and 12. The eyes are
        // built by a function because they need the body of a Biped that is still being made in
        // this chain.
        var person = new Biped(female ? Woman : Man, new Bearing { Straddle = female ? 0.6f : 1, Armed = armed }, holdsThings: true)
            .Skin(Palette.Skin, "MI_Regular_Skin", kin == Kin.Elf ? 2 : 1)
            .Add("Eyes", person => female ? person.Body.Eyes(Palette.Ink, 1.16f, Palette.Hex(0xB4544C)) : person.Body.Eyes(Palette.Ink));
        person.Model.AddHair(person.Body, female ? 0.7f : 1);
        if (kin == Kin.Demon)
            person.Add("Horns", person.Body.Horns(Palette.Hex(0x4A3A3A), 0.13f, 0.02f), crease: 60);
        // Not finished yet: the caller adds clothes and then calls Finish.
        return person;
    }

    /// <summary>Something that is worn with one hair style only.</summary>
    private static Biped Dress(this Biped person, string hair, string name, Mesh mesh)
    {
        // The hair style is the tag, so the name given must be one that AddHair uses.
        person.Model.Add(name, "Body", mesh, hair, crease: 40);
        return person;
    }

    /// <summary>
    /// Lets a mesh be made from the person in the middle of a chain, before it has a variable.
    /// </summary>
    private static Biped Add(this Biped person, string name, Func<Biped, Mesh> mesh) => person.Add(name, mesh(person));

    private static Mesh Underwear(Biped person)
    {
        var (stature, body) = (person.Stature, person.Body);
        // g already contains the height, so girths below are not multiplied by h again: for the
        // woman 0.92 * 0.96 = 0.883.
        float h = stature.Height, g = stature.Girth * h;
        // The added 0.006 keeps the cloth outside the skin. For the woman the radius is 0.117 *
        // 0.883 + 0.006, about 0.109.
        var form = new Sculpt(0.025f).Ball(body.P(0, 0.945f), 0.117f * g + 0.006f, Palette.Linen, new(1.2f * stature.Hips, 0.85f, 0.95f));
        var mesh = body.Legs(form, Palette.Linen, 0.16f, 0.008f).Mesh(300, 0.014f);
        // The top is joined to the same mesh, so both pieces are one part and are shown or hidden
        // together.
        if (stature.Bust > 0)
            mesh.Add(new Sculpt(0.03f)
                .Rod(body.P(0, 1.25f), body.P(0, 1.28f), 0.13f * g + 0.008f, 0.13f * g + 0.008f, Palette.Linen, new(1.15f * stature.Shoulders, 0.6f, 0.88f))
                .Pair(body.P(0.06f, 1.26f, 0.09f), body.P(0.06f, 1.26f, 0.09f), 0.062f * h + 0.008f, 0, Palette.Linen).Mesh(340, 0.014f));
        return mesh;
    }
}
