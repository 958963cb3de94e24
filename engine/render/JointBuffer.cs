using System.Numerics;
using Silk.NET.OpenGL;

namespace Game.Engine;

/// <summary>The joints of all figures, as a table on the graphics card.</summary>
internal sealed unsafe class JointBuffer(GL gl)
{
    private const int RowsOfAJoint = 3;

    private readonly GlObject buffer = new(gl, GlKind.Buffer), texture = new(gl, GlKind.Texture);
    private int uploadedRows = -1;

    public void BeginFrame() => uploadedRows = -1;

    /// <summary>After collecting: a figure's joints enter the table when it is first met in a frame.</summary>
    public void Upload(ReadOnlySpan<Vector4> rows)
    {
        if (rows.Length == uploadedRows)
            return;
        uploadedRows = rows.Length;
        gl.ActiveTexture(TextureUnit.Texture0 + ShaderProgram.JointUnit);
        gl.BindBuffer(BufferTargetARB.TextureBuffer, buffer.Id);
        fixed (Vector4* data = rows)
            gl.BufferData(BufferTargetARB.TextureBuffer, (nuint)(Math.Max(rows.Length, RowsOfAJoint) * sizeof(Vector4)), rows.Length == 0 ? null : data, BufferUsageARB.StreamDraw);
        gl.BindTexture(TextureTarget.TextureBuffer, texture.Id);
        gl.TexBuffer(TextureTarget.TextureBuffer, SizedInternalFormat.Rgba32f, buffer.Id);
        gl.ActiveTexture(TextureUnit.Texture0 + ShaderProgram.TextureUnit);
    }
}
