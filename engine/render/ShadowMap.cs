using System.Numerics;
using Silk.NET.OpenGL;

namespace Game.Engine;

/// <summary>Two depth pictures side by side, seen from the sun: a sharp one near the camera and a wide one.</summary>
internal sealed unsafe class ShadowMap
{
    private readonly GL gl;
    private readonly int size;
    private readonly GlObject texture;
    private readonly GlObject framebuffer;

    /// <param name="size">Pixels along each side of both pictures.</param>
    public ShadowMap(GL gl, int size)
    {
        (this.gl, this.size) = (gl, size);
        texture = new GlObject(gl, GlKind.Texture);
        gl.BindTexture(TextureTarget.Texture2D, texture.Id);
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.DepthComponent24, (uint)size * 2, (uint)size, 0, PixelFormat.DepthComponent, PixelType.UnsignedInt, null);
        Texture.SetSampling(gl);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureCompareMode, (int)TextureCompareMode.CompareRefToTexture);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureCompareFunc, (int)DepthFunction.Lequal);
        framebuffer = new GlObject(gl, GlKind.Framebuffer);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer.Id);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, TextureTarget.Texture2D, texture.Id, 0);
        gl.DrawBuffer(DrawBufferMode.None);
        gl.ReadBuffer(ReadBufferMode.None);
    }

    public void Bind()
    {
        gl.ActiveTexture(TextureUnit.Texture0 + ShaderProgram.ShadowUnit);
        gl.BindTexture(TextureTarget.Texture2D, texture.Id);
    }

    public void Begin()
    {
        gl.ActiveTexture(TextureUnit.Texture0 + ShaderProgram.ShadowUnit);
        gl.BindTexture(TextureTarget.Texture2D, 0);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer.Id);
        gl.Viewport(0, 0, (uint)size * 2, (uint)size);
        gl.DepthMask(true);
        gl.Clear(ClearBufferMask.DepthBufferBit);
        gl.Enable(EnableCap.DepthTest);
        gl.DepthFunc(DepthFunction.Lequal);
        gl.Enable(EnableCap.PolygonOffsetFill);
        gl.PolygonOffset(1.5f, 2);
    }

    public void BeginHalf(int half) => gl.Viewport(half * size, 0, (uint)size, (uint)size);

    public void End() => gl.Disable(EnableCap.PolygonOffsetFill);

    /// <summary>The sun's view of a slice of the camera's view, between two depths. It moves in whole texels, so that edges do not crawl.</summary>
    public static Matrix4x4 Fit(Camera camera, Quaternion sun, float from, float to, int pixels, out float texel)
    {
        var size = camera.Size;
        var up = MathF.Tan(camera.FieldOfView * MathF.PI / 360);
        var across = (up * up) * (1 + size.X * size.X / (size.Y * size.Y));   // squared half diagonal at depth 1
        // The smallest ball around the slice has its centre on the view axis.
        var middle = MathF.Min(to, (from + to) / 2 * (1 + across));
        var radius = MathF.Ceiling(MathF.Sqrt((to - middle) * (to - middle) + across * to * to));
        texel = 2 * radius / pixels;

        var centre = Vector3.Transform(camera.Node.WorldPosition + camera.Node.Forward * middle, Quaternion.Conjugate(sun));
        centre.X = MathF.Floor(centre.X / texel) * texel;
        centre.Y = MathF.Floor(centre.Y / texel) * texel;
        const float behind = 150;   // tall things towards the sun cast into the view
        var depth = 2 * radius + behind;
        var view = Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(sun));
        view.Translation = -centre;
        return view * new Matrix4x4(
            1 / radius, 0, 0, 0,
            0, 1 / radius, 0, 0,
            0, 0, 2 / depth, 0,
            0, 0, 1 - 2 * radius / depth, 1);
    }

    /// <summary>From clip space to a place in one half of the picture.</summary>
    public static Matrix4x4 ToTexture(in Matrix4x4 light, int half) => light * new Matrix4x4(
        0.25f, 0, 0, 0,
        0, 0.5f, 0, 0,
        0, 0, 0.5f, 0,
        0.25f + 0.5f * half, 0.5f, 0.5f, 1);
}
