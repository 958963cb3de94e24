using Silk.NET.OpenGL;

namespace Game.Engine;

/// <summary>Draws the sparks of all pools in one call.</summary>
internal sealed unsafe class ParticlePass
{
    private readonly RenderState state;
    private readonly GL gl;
    private readonly GlObject buffer, array;
    private readonly ParticlePool.Quad[] quads = new ParticlePool.Quad[4096];

    public ParticlePass(RenderState state)
    {
        (this.state, gl) = (state, state.Gl);
        buffer = new GlObject(gl, GlKind.Buffer);
        array = new GlObject(gl, GlKind.VertexArray);
        gl.BindVertexArray(array.Id);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer.Id);
        var stride = (uint)sizeof(ParticlePool.Quad);
        gl.VertexAttribPointer(4, 4, VertexAttribPointerType.Float, false, stride, null);
        gl.VertexAttribPointer(5, 4, VertexAttribPointerType.Float, false, stride, (void*)16);
        gl.VertexAttribPointer(7, 4, VertexAttribPointerType.UnsignedByte, true, stride, (void*)32);
        foreach (var attribute in (ReadOnlySpan<uint>)[4, 5, 7])
        {
            gl.EnableVertexAttribArray(attribute);
            gl.VertexAttribDivisor(attribute, 1);
        }
        gl.BindVertexArray(0);
    }

    public void Draw(Scene scene)
    {
        if (scene.Particles.Count == 0 || Shader.Find("FxAdditive") is not { } shader)
            return;
        var count = 0;
        foreach (var pool in scene.Particles)
            count += pool.Fill(quads.AsSpan(count));
        if (count == 0)
            return;
        state.Use(shader, ShaderTraits.Particle);
        gl.BindVertexArray(array.Id);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer.Id);
        fixed (ParticlePool.Quad* data = quads)
            gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)(count * sizeof(ParticlePool.Quad)), data, BufferUsageARB.StreamDraw);
        gl.Enable(EnableCap.Blend);
        gl.DepthMask(false);
        gl.Disable(EnableCap.CullFace);
        state.SetBlend(Blend.Additive);
        gl.DrawArraysInstanced(PrimitiveType.TriangleStrip, 0, 4, (uint)count);
        gl.Enable(EnableCap.CullFace);
        gl.DepthMask(true);
        gl.Disable(EnableCap.Blend);
        state.Counts.Draws++;
        state.Counts.Instances += count;
    }
}
