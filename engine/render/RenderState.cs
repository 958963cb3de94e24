using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Game.Engine;

/// <summary>What the graphics card is set to draw with, for all passes of a frame; it also counts what is drawn.</summary>
internal sealed class RenderState(GL gl)
{
    private readonly Dictionary<(Shader, ShaderTraits, int), ShaderProgram> programs = [];
    private readonly GlObject nothing = new(gl, GlKind.VertexArray);
    private ShaderProgram? current;

    public GL Gl => gl;

    /// <summary>No graphics card: the processor draws, for which each pixel is dear.</summary>
    public bool Frugal { get; } = gl.GetStringS(StringName.Renderer) is { } name
        && Array.Exists(["llvmpipe", "softpipe", "SwiftShader", "Basic Render", "Software"], word => name.Contains(word, StringComparison.OrdinalIgnoreCase));

    public DrawCounts Counts;
    public bool LampsBurn;

    /// <summary>The interface has drawn with programs of its own since the last frame.</summary>
    public void BeginFrame()
    {
        current = null;
        Counts = default;
        gl.VertexAttrib4(2, 1, 1, 1, 1f);   // the colour of meshes that bring none
    }

    public ShaderProgram Use(Shader shader, ShaderTraits traits = ShaderTraits.None, int shadeForm = -1)
    {
        if (Frugal)
            traits |= ShaderTraits.Frugal;
        ref var program = ref CollectionsMarshal.GetValueRefOrAddDefault(programs, (shader, traits, shadeForm), out _);
        program ??= new ShaderProgram(gl, shader, traits, shadeForm);
        if (current != program)
            program.Use();
        return current = program;
    }

    public ShaderProgram UseMaterial(Material material, ShaderTraits traits, Shader shader)
    {
        if (Frugal)
            traits |= (material.Grain > 0 ? 0 : ShaderTraits.NoGrain) | (material.Opens > 0 && material.Transparent ? 0 : ShaderTraits.NoOpening)
                | (material.Cover.A > 0 ? 0 : ShaderTraits.NoCover) | (LampsBurn ? 0 : ShaderTraits.NoLamps);
        var program = Use(shader, traits, Frugal ? material.ShadeForm : -1);
        program.SetSurface(material);
        material.Texture?.Bind(gl);
        if (material.Shader.DoubleSided)
            gl.Disable(EnableCap.CullFace);
        else
            gl.Enable(EnableCap.CullFace);
        return program;
    }

    /// <summary>The picture's own alpha stays as it is.</summary>
    public void SetBlend(Blend blend) => gl.BlendFuncSeparate(
        BlendingFactor.SrcAlpha, blend == Blend.Additive ? BlendingFactor.One : BlendingFactor.OneMinusSrcAlpha, BlendingFactor.Zero, BlendingFactor.One);

    /// <summary>For what lies on the ground's picture, whose alpha tells of water and lava: a half is neither.</summary>
    public void BlendIntoPicture()
    {
        gl.BlendColor(0, 0, 0, 0.5f);
        gl.BlendFuncSeparate(BlendingFactor.SrcAlpha, BlendingFactor.OneMinusSrcAlpha, BlendingFactor.ConstantAlpha, BlendingFactor.OneMinusSrcAlpha);
    }

    public void BindTexture(int unit, uint id)
    {
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        gl.BindTexture(TextureTarget.Texture2D, id);
    }

    public void Draw(GpuMesh mesh, MeshPart part, int count)
    {
        if (part.IndexCount == 0)
            return;
        mesh.Draw(part, count);
        Counts.Draws++;
        Counts.Instances += count;
        Counts.Triangles += part.IndexCount / 3 * count;
        Counts.Vertices += Math.Min(mesh.Vertices, part.IndexCount) * count;
    }

    /// <summary>One triangle that covers the whole view; its shader knows the corners.</summary>
    public void DrawEverywhere()
    {
        gl.BindVertexArray(nothing.Id);
        gl.Disable(EnableCap.CullFace);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
        gl.Enable(EnableCap.CullFace);
        Counts.Draws++;
    }
}
