using System.Numerics;
using Silk.NET.OpenGL;

namespace Game.Engine;

/// <summary>
/// Placements of many copies of one mesh that seldom change: kept on the graphics card, in ranges (say one a chunk),
/// of which <see cref="Scene.DrawInstances"/> draws what is wanted in a frame.
/// </summary>
public sealed class InstanceBuffer(int capacity) : IDisposable
{
    internal const int Stride = 48;

    private Placement[] rows = new Placement[capacity];
    private GlObject? buffer;
    private int changedFrom = int.MaxValue;
    private int changedTo;
    private bool grown = true;
    private bool refilled;

    /// <summary>After <see cref="SortByLevel"/>: where each level of the mesh begins, and the end.</summary>
    internal int[] Bands { get; private set; } = [];
    private Placement[] sorted = [];
    private byte[] levelOf = [];

    /// <summary>Of all placements so far: it decides how coarse their shapes may be.</summary>
    internal float LargestScale { get; private set; } = 1e-6f;

    public int Capacity => rows.Length;

    /// <summary>How many were added since <see cref="Clear"/>.</summary>
    public int Count { get; private set; }

    /// <summary>Writes placements from an index on; the buffer grows when needed.</summary>
    public void Set(int first, ReadOnlySpan<Matrix4x4> placements)
    {
        if (first + placements.Length > rows.Length)
        {
            Array.Resize(ref rows, Math.Max(first + placements.Length, rows.Length * 2));
            grown = true;
        }
        for (var i = 0; i < placements.Length; i++)
        {
            rows[first + i] = new(placements[i]);
            LargestScale = MathF.Max(LargestScale, rows[first + i].Scale);
        }
        changedFrom = Math.Min(changedFrom, first);
        changedTo = Math.Max(changedTo, first + placements.Length);
    }

    /// <summary>For what is gathered anew in each frame: clear, add, draw from 0 to <see cref="Count"/>.</summary>
    public void Clear()
    {
        Count = 0;
        LargestScale = 1e-6f;
        (refilled, Gathered) = (true, true);
    }

    public void Add(in Placement placement)
    {
        if (Count == rows.Length)
            Array.Resize(ref rows, Count * 2);
        rows[Count++] = placement;
        LargestScale = MathF.Max(LargestScale, placement.Scale);
    }

    /// <summary>For instances gathered anew: brings those together that are seen with equally coarse shapes.</summary>
    internal void SortByLevel(Mesh mesh, Vector3 eye, float errorAtOneMetre)
    {
        if (!refilled)
            return;
        if (Bands.Length != mesh.Levels + 1)
            Bands = new int[mesh.Levels + 1];
        if (sorted.Length < rows.Length)
            (sorted, levelOf) = (new Placement[rows.Length], new byte[rows.Length]);
        Array.Clear(Bands);
        for (var i = 0; i < Count; i++)
        {
            ref readonly var row = ref rows[i];
            var level = mesh.Levels == 1 ? 0 : mesh.LevelFor(Vector3.Distance(row.Position, eye) * errorAtOneMetre / row.Scale);
            levelOf[i] = (byte)level;
            Bands[level + 1]++;
        }
        for (var level = 1; level < Bands.Length; level++)
            Bands[level] += Bands[level - 1];
        Span<int> next = stackalloc int[mesh.Levels];
        Bands.AsSpan(0, next.Length).CopyTo(next);
        for (var i = 0; i < Count; i++)
            sorted[next[levelOf[i]]++] = rows[i];
        (rows, sorted) = (sorted, rows);
    }

    internal bool Gathered { get; private set; }

    public void Dispose() => buffer?.Release();

    internal unsafe void Bind(GL gl)
    {
        if (buffer?.Gl != gl)
        {
            buffer = new GlObject(gl, GlKind.Buffer);
            grown = true;
        }
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer.Id);
        if (refilled)
        {
            fixed (Placement* data = rows)
                gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)(Count * Stride), data, BufferUsageARB.StreamDraw);
            refilled = false;
        }
        else if (grown)
        {
            fixed (Placement* data = rows)
                gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)(rows.Length * Stride), data, BufferUsageARB.StaticDraw);
        }
        else if (changedFrom < changedTo)
        {
            fixed (Placement* data = rows)
                gl.BufferSubData(BufferTargetARB.ArrayBuffer, changedFrom * Stride, (nuint)((changedTo - changedFrom) * Stride), data + changedFrom);
        }
        (grown, changedFrom, changedTo) = (false, int.MaxValue, 0);
    }
}

/// <summary>Where one copy stands: a matrix as the graphics card takes it.</summary>
public readonly struct Placement(in Matrix4x4 m)
{
    private readonly Vector4 x = new(m.M11, m.M21, m.M31, m.M41), y = new(m.M12, m.M22, m.M32, m.M42), z = new(m.M13, m.M23, m.M33, m.M43);

    internal Vector3 Position => new(x.W, y.W, z.W);
    internal float Scale => new Vector3(x.Y, y.Y, z.Y).Length();
}

/// <summary>A range of instances to draw in this frame.</summary>
public readonly record struct InstanceDraw(InstanceBuffer Buffer, Mesh Mesh, int Part, Material Material, int First, int Count, Bounds Bounds, bool CastsShadow);
