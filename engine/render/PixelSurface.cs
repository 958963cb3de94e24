using Silk.NET.OpenGL;

namespace Game.Engine;

/// <summary>Plain pixels to draw to in place of a window.</summary>
internal sealed class PixelSurface(GL gl)
{
    private GlObject? framebuffer, pixels;
    private (uint Width, uint Height) size;

    public uint Output => framebuffer!.Id;

    public void Resize(uint width, uint height)
    {
        if (size == (width, height))
            return;
        size = (width, height);
        framebuffer?.Release();
        pixels?.Release();
        (framebuffer, pixels) = (new(gl, GlKind.Framebuffer), new(gl, GlKind.Renderbuffer));
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, pixels.Id);
        gl.RenderbufferStorage(RenderbufferTarget.Renderbuffer, InternalFormat.Rgba8, width, height);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer.Id);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, RenderbufferTarget.Renderbuffer, pixels.Id);
    }
}
