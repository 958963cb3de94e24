using System.Numerics;

namespace Game.Engine;

/// <summary>The indices of one material slot.</summary>
public readonly record struct MeshPart(int FirstIndex, int IndexCount);

/// <summary>
/// Triangles whose outside is where (b − a) × (c − a) points. Colours are gamma-encoded (<see cref="Color.Packed"/>).
/// It needs no window; it reaches the graphics card when it is first drawn.
/// </summary>
public sealed class Mesh : IDisposable
{
    internal readonly MeshShape shape;
    internal GpuMesh? gpu;
    internal bool coloursChanged;
    private (Mesh Mesh, float Cell)[] levels = [];

    public Mesh(string name, Vector3[] positions, int[] indices, Vector3[]? normals = null, uint[]? colours = null,
        Vector2[]? uvs = null, MeshPart[]? parts = null, uint[]? joints = null, uint[]? weights = null)
        : this(name, new MeshShape
        {
            Positions = positions,
            Indices = indices,
            Normals = normals ?? MeshShape.ComputeNormals(positions, indices),
            Uvs = uvs,
            Parts = parts ?? [new(0, indices.Length)],
            Joints = joints,
            Weights = weights,
            Bounds = Bounds.Of(positions),
        }, colours)
    {
    }

    private Mesh(string name, MeshShape shape, uint[]? colours, uint[]? details = null)
    {
        Name = name;
        this.shape = shape;
        if (colours != null && colours.Length != shape.Positions.Length)
            throw new ArgumentException($"Mesh '{name}' has {shape.Positions.Length} vertices but {colours.Length} colours.");
        Colours = colours;
        Details = details;
    }

    public string Name { get; }
    public ReadOnlySpan<Vector3> Positions => shape.Positions;
    public ReadOnlySpan<Vector3> Normals => shape.Normals;
    public ReadOnlySpan<int> Indices => shape.Indices;
    public IReadOnlyList<MeshPart> Parts => shape.Parts;
    public Bounds Bounds => shape.Bounds;
    /// <summary>One for each vertex, or none: white. After writing to them, or to the details, call <see cref="UpdateColours"/>.</summary>
    public uint[]? Colours { get; }
    /// <summary>Four more numbers a vertex, one byte each, for shaders that ask for them.</summary>
    public uint[]? Details { get; }
    /// <summary>Rises when the colours or details change.</summary>
    internal int Version { get; private set; }
    internal bool Skinned => shape.Joints != null;

    /// <summary>Another mesh with colours of its own; everything else is shared, also on the graphics card.</summary>
    public Mesh WithColours(uint[] colours, uint[]? details = null) => new(Name, shape, colours, details);

    /// <summary>The same shape in one colour.</summary>
    public Mesh Coloured(Color colour)
    {
        var colours = new uint[shape.Positions.Length];
        Array.Fill(colours, colour.Packed);
        return WithColours(colours);
    }

    public void UpdateColours()
    {
        coloursChanged = true;
        Version++;
    }

    /// <summary>
    /// Prepares coarser copies that are drawn where the difference cannot be seen. Takes some milliseconds;
    /// loaded models have it done.
    /// </summary>
    /// <param name="worthwhile">Stops below this number of triangles. Few are worth it for what stands about in thousands.</param>
    public void MakeLevels(int worthwhile = 300) => levels = MeshLevels.Make(this, worthwhile);

    /// <summary>Coarser copies with the same parts, the finest first, each with how wrong it is.</summary>
    public IReadOnlyList<(Mesh Mesh, float Error)> Coarser
    {
        get => levels;
        set => levels = [.. value];
    }

    /// <summary>A copy without triangles, for things that vanish at a distance.</summary>
    internal Mesh Nothing() => new(Name, [], [], [], parts: new MeshPart[Parts.Count], joints: Skinned ? [] : null, weights: Skinned ? [] : null);

    internal int Levels => levels.Length + 1;

    /// <summary>0 is the mesh itself, higher ones are coarser.</summary>
    internal Mesh Level(int level) => level == 0 ? this : levels[level - 1].Mesh;

    /// <summary>The coarsest copy that is wrong by no more than a length in the mesh's own size.</summary>
    internal int LevelFor(float tolerance)
    {
        for (var i = levels.Length; i > 0; i--)
        {
            if (levels[i - 1].Cell <= tolerance)
                return i;
        }
        return 0;
    }

    /// <summary>One mesh with a single part out of several, each with its placement.</summary>
    public static Mesh Combine(string name, IReadOnlyList<(Mesh Mesh, Matrix4x4 Place)> pieces)
    {
        var vertices = pieces.Sum(piece => piece.Mesh.shape.Positions.Length);
        var (positions, normals, colours) = (new Vector3[vertices], new Vector3[vertices], new uint[vertices]);
        var indices = new int[pieces.Sum(piece => piece.Mesh.shape.Indices.Length)];
        int vertex = 0, index = 0;
        foreach (var (mesh, place) in pieces)
        {
            Matrix4x4.Invert(place, out var inverse);
            var turn = Matrix4x4.Transpose(inverse);   // keeps normals upright when a piece is stretched
            var mirrored = place.GetDeterminant() < 0;
            for (var i = 0; i < mesh.shape.Positions.Length; i++)
            {
                positions[vertex + i] = Vector3.Transform(mesh.shape.Positions[i], place);
                normals[vertex + i] = Vector3.Normalize(Vector3.TransformNormal(mesh.shape.Normals[i], turn));
                colours[vertex + i] = mesh.Colours?[i] ?? uint.MaxValue;
            }
            for (var i = 0; i < mesh.shape.Indices.Length; i++)
                indices[index + i] = vertex + mesh.shape.Indices[mirrored ? i / 3 * 3 + 2 - i % 3 : i];
            vertex += mesh.shape.Positions.Length;
            index += mesh.shape.Indices.Length;
        }
        return new Mesh(name, positions, indices, normals, colours);
    }

    public void Dispose() => gpu?.Release();
}
