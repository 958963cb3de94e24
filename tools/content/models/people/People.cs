using System.Numerics;

namespace Game.Content;

/// <summary>Players and townsfolk.</summary>
internal static class People
{
    public static Model Player(bool female, string look)
    {
        var stature = female
            ? new Stature { Height = 0.96f, Shoulders = 0.86f, Girth = 0.88f, Limbs = 0.9f, Hips = 1.06f, Hands = 0.9f, Head = 1.02f, Bust = 1 }
            : new Stature { Shoulders = 1.05f };
        var (model, rig, body) = Body(stature, "Regular");
        var clothes = new Clothes(stature, rig, body);
        model.Add("Underwear", "Underwear", Underwear(stature, body), "Underwear");
        var sex = female ? "Female" : "Male";
        void Armour(string piece, Mesh mesh, string[]? joints = null) => model.Add($"{sex}_Ranger_{piece}", "Ranger", mesh, "Ranger", joints: joints);
        Armour("Body", clothes.Shirt(Palette.Teal, 0.42f));
        Armour("Skirt", clothes.Skirt(Palette.Teal * 0.9f, 0.66f, 0.2f, split: 0.06f), Clothes.SkirtJoints);
        Armour("Legs", clothes.Trousers(Palette.DarkLeather));
        Armour("Boots", clothes.Boots(Palette.Leather, Palette.DarkLeather));
        Armour("Gloves", clothes.Gloves(Palette.Leather, Palette.DarkLeather));
        Armour("Shoulders", clothes.Pauldrons(Palette.Steel, Palette.Gold));
        Armour("Belt", clothes.Belt(Palette.DarkLeather, Palette.Gold));
        return model;
    }

    private static Mesh Underwear(Stature stature, Flesh body)
    {
        var form = new Sculpt(0.025f).Ball(body.P(0, 0.945f), 0.117f * stature.Girth * stature.Height + 0.006f, Palette.Linen, new(1.2f * stature.Hips, 0.85f, 0.95f));
        var mesh = body.Legs(form, Palette.Linen, 0.16f, 0.008f).Mesh(300, 0.014f);
        if (stature.Bust > 0)
            mesh.Add(new Sculpt(0.03f)
                .Rod(body.P(0, 1.25f), body.P(0, 1.28f), 0.13f * stature.Girth * stature.Height + 0.008f, 0.13f * stature.Girth * stature.Height + 0.008f, Palette.Linen, new(1.15f * stature.Shoulders, 0.6f, 0.88f))
                .Pair(body.P(0.06f, 1.26f, 0.09f), body.P(0.06f, 1.26f, 0.09f), 0.062f * stature.Height + 0.008f, 0, Palette.Linen).Mesh(340, 0.014f));
        return mesh;
    }

    /// <summary>A bare body with hair, able to move and to hold things.</summary>
    private static (Model Model, Rig Rig, Flesh Body) Body(Stature stature, string skin)
    {
        var rig = stature.Rig();
        var body = new Flesh(stature, rig);
        var model = new Model { Rig = rig, HoldsThings = true };
        var form = new Sculpt(0.035f);
        body.Trunk(form, Palette.Skin);
        body.Arms(form, Palette.Skin);
        body.Legs(form, Palette.Skin);
        body.Feet(form, Palette.Skin);
        model.Add("Body", $"MI_{skin}_Body", form.Mesh(1900, 0.014f));
        model.Add("Hands", $"MI_{skin}_Hands", body.Hands(new Sculpt(0.008f), Palette.Skin).Mesh(900, 0.007f));
        model.Add("Head", $"MI_{skin}_Head", body.Head(new Sculpt(0.022f), Palette.Skin).Mesh(1100, 0.009f));
        model.Add("Eyes", "Eyes", body.Eyes(Palette.Ink));
        model.AddHair(body);
        var clips = new HumanClips(rig, new());
        model.Clips.AddRange(clips.All());
        model.WalkSpeed = clips.WalkSpeed;
        model.RunSpeed = clips.RunSpeed;
        return (model, rig, body);
    }
}
