using System.Numerics;

namespace Game.Engine;

/// <summary>The joint matrices of all figures drawn in a frame, three rows for each joint.</summary>
public sealed class JointTable
{
    private Vector4[] rows = new Vector4[4096];
    private int count;

    internal ReadOnlySpan<Vector4> Rows => rows.AsSpan(0, count);

    internal void Clear() => count = 0;

    internal int Add(ReadOnlySpan<Vector4> figure)
    {
        if (count + figure.Length > rows.Length)
            Array.Resize(ref rows, Math.Max(rows.Length * 2, count + figure.Length));
        figure.CopyTo(rows.AsSpan(count));
        count += figure.Length;
        return count - figure.Length;
    }
}
