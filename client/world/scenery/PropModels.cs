using System.Numerics;
using Game.Engine;

namespace Game.Client;

/// <summary>One mesh of one model, and where in the model it sits when that is 1 high and stands on the origin.</summary>
internal sealed record PropPart(Mesh Mesh, Material[] Materials, Matrix4x4 Local);

/// <summary>The models of all kinds of scenery. A kind whose folder holds none shows a simple shape instead.</summary>
internal sealed class PropModels
{
    private readonly PropPart[][][] models = new PropPart[PropKinds.Count][][];
    private readonly int[] counts = new int[PropKinds.Count];
    private readonly Dictionary<(Material, PropKind), Material> materials = [];
    private int waiting = PropKinds.Count, found;

    /// <summary>All folders have answered.</summary>
    public bool Ready => waiting == 0;
    public ReadOnlySpan<int> Counts => counts;

    public ReadOnlySpan<PropPart> Parts(PropKind kind, int variant) => models[(int)kind][variant];

    public void Load(GameAssets assets)
    {
        for (var i = 0; i < PropKinds.Count; i++)
        {
            var kind = (PropKind)i;
            assets.LoadAll<Model>("Props/" + kind, loaded => Use(kind, loaded));
        }
    }

    private void Use(PropKind kind, Model[] loaded)
    {
        var usable = loaded.Select(model => Normalise(kind, model)).OfType<PropPart[]>().ToArray();
        if (usable.Length > 0)
            found++;
        else
            usable = [[new(PropShapes.Of(kind), [MaterialFor(kind, null)], Matrix4x4.Identity)]];
        (models[(int)kind], counts[(int)kind]) = (usable, usable.Length);
        if (--waiting == 0)
            Log.Info($"[PropScatter] {found} of {PropKinds.Count} prop kinds have models; the rest are placeholders.");
    }

    /// <summary>Null for a model without height.</summary>
    private PropPart[]? Normalise(PropKind kind, Model model)
    {
        var box = Bounds.Empty;
        for (var i = 0; i < model.Parts.Count; i++)
            if (model.Parts[i].Mesh is { } mesh)
                box = box.Union(mesh.Bounds.Transform(model.PlaceOf(i)));
        if (!(box.Size.Y > 0))
            return null;
        var toUnit = Matrix4x4.CreateTranslation(-box.Centre.X, -box.Min.Y, -box.Centre.Z) * Matrix4x4.CreateScale(1 / box.Size.Y);
        return [.. model.Parts.Select((part, i) => (part, i)).Where(entry => entry.part.Mesh != null).Select(entry =>
            new PropPart(entry.part.Mesh!, Array.ConvertAll(entry.part.Materials, material => MaterialFor(kind, material)), model.PlaceOf(entry.i) * toUnit))];
    }

    private Material MaterialFor(PropKind kind, Material? source)
    {
        if (source?.Texture != null)
            return source;
        var key = (source ?? PlainMaterial, kind);
        if (!materials.TryGetValue(key, out var material))
        {
            materials[key] = material = new Material(Shader.Find("Shaders/Scenery") ?? Shader.Lit, kind.ToString())
            {
                Colour = key.Item1.Colour,
                Glow = key.Item1.Glow,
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
        return material;
    }

    private static readonly Material PlainMaterial = new(Shader.Lit);
}
