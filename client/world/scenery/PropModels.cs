using System.Numerics;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>One mesh of one model, and where in the model it sits when that is 1 high and stands on the origin.</summary>
internal sealed record PropPart(Mesh Mesh, Material[] Materials, Matrix4x4 Local);

/// <param name="Reach">How far it spreads from its middle, when it is 1 high.</param>
internal sealed record PropModel(PropPart[] Parts, float Reach);

/// <summary>The models of all kinds of scenery, as they look in each biome. A kind whose folder holds none shows a simple shape.</summary>
internal sealed class PropModels
{
    /// <summary>Metres around the player's character where trees open, seen from above: enemies come from under them, too.</summary>
    public const float Opens = 4.2f;

    private readonly PropModel[][] models = new PropModel[PropKinds.Count][];
    private readonly int[] counts = new int[PropKinds.Count];
    private readonly Dictionary<(PropKind, GroundBiome, int), PropModel> dressed = [];
    private int waiting = PropKinds.Count, found;

    public PropModels(GameAssets assets)
    {
        for (var i = 0; i < PropKinds.Count; i++)
        {
            var kind = (PropKind)i;
            assets.LoadAll<Model>("Props/" + kind, loaded => Use(kind, loaded));
        }
    }

    /// <summary>All folders have answered.</summary>
    public bool Ready => waiting == 0;
    public ReadOnlySpan<int> Counts => counts;

    public PropModel Of(in PlacedProp prop)
    {
        var key = (prop.Kind, prop.Biome, prop.Variant);
        if (!dressed.TryGetValue(key, out var model))
        {
            var plain = models[(int)prop.Kind][prop.Variant];
            var (kind, weather) = (prop.Kind, Weather.Of(prop.Biome, prop.Kind));
            dressed[key] = model = plain with { Parts = Array.ConvertAll(plain.Parts, part => part with { Materials = Array.ConvertAll(part.Materials, source => Dress(source, kind, weather)) }) };
        }
        return model;
    }

    private void Use(PropKind kind, Model[] loaded)
    {
        var usable = loaded.Select(model => Normalise(kind, model)).OfType<PropModel>().ToArray();
        if (usable.Length > 0)
            found++;
        else
            usable = [new([new(PropShapes.Of(kind), [new Material(Shader.Lit)], Matrix4x4.Identity)], 0.35f)];
        (models[(int)kind], counts[(int)kind]) = (usable, usable.Length);
        if (--waiting == 0 && found < PropKinds.Count)
            Log.Info($"[PropScatter] {found} of {PropKinds.Count} prop kinds have models; the rest are placeholders." + (found > 0 ? "" : " Make them with: dotnet run -c Release --project tools/content"));
    }

    /// <summary>Null for a model without height.</summary>
    private static PropModel? Normalise(PropKind kind, Model model)
    {
        var box = Bounds.Empty;
        for (var i = 0; i < model.Parts.Count; i++)
            if (model.Parts[i].Mesh is { } mesh)
                box = box.Union(mesh.Bounds.Transform(model.PlaceOf(i)));
        if (!(box.Size.Y > 0))
            return null;
        var toUnit = Matrix4x4.CreateTranslation(-box.Centre.X, -box.Min.Y, -box.Centre.Z) * Matrix4x4.CreateScale(1 / box.Size.Y);
        var parts = model.Parts.Select((part, i) => (part, i)).Where(entry => entry.part.Mesh != null)
            .Select(entry => new PropPart(PropMesh.Weld(entry.part.Mesh!, PropKinds.IsLow(kind)), entry.part.Materials, model.PlaceOf(entry.i) * toUnit));
        return new([.. parts], (box.Size.X + box.Size.Z) / 4 / box.Size.Y);
    }

    private static Material Dress(Material source, PropKind kind, Weather weather) => source.Texture != null ? source : new(Shader.Find("Shaders/Scenery") ?? Shader.Lit, kind.ToString())
    {
        Colour = source.Colour * weather.Tint,
        Cover = weather.Cover,
        Glow = source.Glow,
        Texture = GroundPatterns.Texture,
        TextureArea = new(1 / GroundPatterns.Size, 1 / GroundPatterns.Size, 0, 0),
        Grain = PropKinds.IsLow(kind) ? 0 : 1,
        Variety = kind == PropKind.Flower ? 0.2f : kind == PropKind.Rock ? 0.35f : 0.45f,
        Opens = PropKinds.IsTall(kind) ? Opens : 0,
        Faceted = kind == PropKind.Rock ? 1 : PropKinds.IsLow(kind) ? 0 : 0.3f,
        Sway = kind switch
        {
            PropKind.Grass or PropKind.DryGrass or PropKind.Flower => 0.22f,
            PropKind.Bush => 0.03f,
            PropKind.Tree or PropKind.Pine => 0.011f,
            PropKind.TwistedTree => 0.006f,
            _ => 0,
        },
    };
}
