using System.Numerics;
using Silk.NET.OpenGL;

namespace Game.Engine;

[Flags]
internal enum ShaderTraits
{
    None = 0, Skinned = 1, Depth = 2, Particle = 4, Picture = 8, Frugal = 16, NoShadow = 512, Bright = 1024,
    /// <summary>Where water or lava move on the ground's picture.</summary>
    Wet = 2048, Hot = 4096,
    /// <summary>What a material or the scene does without; only told apart where the processor draws.</summary>
    NoGrain = 32, NoOpening = 64, NoCover = 128, NoLamps = 256,
}

/// <summary>A shader as the graphics card runs it.</summary>
internal sealed class ShaderProgram
{
    public const int ShadowUnit = 0, JointUnit = 1, TextureUnit = 2, NoiseUnit = 3, PictureUnit = 4;

    private readonly GL gl;
    private readonly uint id;
    private readonly int surface, step, picture;

    /// <param name="shadeForm">Fixed for this program; below 0 it is asked of the material.</param>
    public ShaderProgram(GL gl, Shader shader, ShaderTraits traits, int shadeForm)
    {
        this.gl = gl;
        var defines = string.Concat(Enum.GetValues<ShaderTraits>().Where(trait => trait != 0 && traits.HasFlag(trait)).Select(trait => $"#define {trait.ToString().ToUpperInvariant()}\n"));
        if (shadeForm >= 0)
            defines += $"#define SHADE_FORM {shadeForm}\n";
        id = Link(gl, shader.Name, Stage("VERTEX"), Stage("FRAGMENT"));
        gl.UseProgram(id);
        Unit("shadowMap", ShadowUnit);
        Unit("jointRows", JointUnit);
        Unit("surfaceTexture", TextureUnit);
        Unit("noiseTexture", NoiseUnit);
        Unit("groundPicture", PictureUnit);
        surface = gl.GetUniformLocation(id, "surface");
        step = gl.GetUniformLocation(id, "step");
        picture = gl.GetUniformLocation(id, "pictureArea");
        var frame = gl.GetUniformBlockIndex(id, "Frame");
        if (frame != uint.MaxValue)
            gl.UniformBlockBinding(id, frame, 0);

        string Stage(string stage) => $"#version 330 core\n#define {stage}\n{defines}#line 1\n{Shader.Get("Common").Source}\n#line 1\n{shader.Source}";
    }

    /// <summary>Compiles both stages of a program; answers its GL name.</summary>
    public static uint Link(GL gl, string name, string vertex, string fragment)
    {
        var program = gl.CreateProgram();
        foreach (var (type, source) in new[] { (ShaderType.VertexShader, vertex), (ShaderType.FragmentShader, fragment) })
        {
            var part = gl.CreateShader(type);
            gl.ShaderSource(part, source);
            gl.CompileShader(part);
            if (gl.GetShader(part, ShaderParameterName.CompileStatus) == 0)
                throw new InvalidOperationException($"Shader '{name}' ({type}): {gl.GetShaderInfoLog(part)}");
            gl.AttachShader(program, part);
            gl.DeleteShader(part);
        }
        gl.LinkProgram(program);
        if (gl.GetProgram(program, ProgramPropertyARB.LinkStatus) == 0)
            throw new InvalidOperationException($"Shader '{name}': {gl.GetProgramInfoLog(program)}");
        return program;
    }

    public void Use() => gl.UseProgram(id);

    public unsafe void SetSurface(Material material)
    {
        if (surface < 0)
            return;
        var area = material.TextureArea;
        var cover = material.Cover;
        // In the order of the names in Common.glsl.
        var values = stackalloc float[20]
        {
            area.X, area.Y, area.Z, area.W,
            material.Grain, material.Texture == null ? 0 : 1, material.Variety, material.Opens,
            cover.R, cover.G, cover.B, cover.A,
            material.Faceted, material.SinksAt, material.Transparent ? 1 : 0, material.LiesOnGround ? 1 : 0,
            material.ShadeForm, material.ThrowsShade ? 1 : 0, 0, 0,
        };
        gl.Uniform4(surface, 5, values);
    }

    /// <summary>For passes that differ only in their number.</summary>
    public void SetStep(int number) => gl.Uniform1(step, number);

    /// <summary>Leads from places (x, z) to the ground's picture.</summary>
    public void SetPictureArea(Vector4 area) => gl.Uniform4(picture, area.X, area.Y, area.Z, area.W);

    private void Unit(string name, int unit)
    {
        var place = gl.GetUniformLocation(id, name);
        if (place >= 0)
            gl.Uniform1(place, unit);
    }
}
