/*
 * Owns the framebuffers and textures that the 3D view passes through. Resize must come first,
 * since it creates what the rest relies on. A frame then goes from Begin, through the drawing, to
 * Resolve, which brings the result into Texture; BindFor makes that readable for the next step.
 * The glow pictures are smaller targets of their own, and Output wraps a camera's picture. All of
 * it belongs to one GL context and is given up in Release.
 */
using Silk.NET.OpenGL;

namespace Game.Engine;

/// <summary>Where the 3D view is drawn: linear light in 16-bit floats, smoothed edges, then one plain texture of it.</summary>
internal sealed unsafe class ViewTarget
{
    private readonly GL gl;
    private readonly int samples;
    private readonly uint glowPart;
    private readonly GlObject?[] glow = new GlObject?[2], glowing = new GlObject?[2];
    /// <summary>
    /// The scene is rendered into drawn. With multisampling that is a framebuffer of its own;
    /// without, it is the same object as resolved.
    /// </summary>
    private GlObject? drawn, colour, depth, resolved, texture, output;

    /// <param name="glowPart">Pixels of the view along one of the halo's pictures.</param>
    public ViewTarget(GL gl, int samples = 4, uint glowPart = 4) => (this.gl, this.samples, this.glowPart) = (gl, samples, glowPart);

    public GL Gl => gl;
    public uint Width { get; private set; }
    public uint Height { get; private set; }
    public uint Texture => texture!.Id;

    public void Resize(uint width, uint height)
    {
        // The same size keeps everything, so this can be called every frame at little cost.
        if (width == Width && height == Height)
            return;
        (Width, Height) = (width, height);
        Release();
        // The wish is capped by the limit the driver reports. At 0 the view is drawn straight into
        // the texture.
        var samples = (uint)Math.Min(this.samples, gl.GetInteger((GetPName)0x8D57));

        (texture, resolved) = Plain(width, height);
        drawn = resolved;
        // Colour and depth need the same number of samples, or the framebuffer is incomplete.
        depth = Surface(samples, InternalFormat.Depth24Stencil8);
        if (samples > 0)
        {
            drawn = new GlObject(gl, GlKind.Framebuffer);
            colour = Surface(samples, InternalFormat.Rgba16f);
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, drawn.Id);
            gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, RenderbufferTarget.Renderbuffer, colour.Id);
        }
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, drawn.Id);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthStencilAttachment, RenderbufferTarget.Renderbuffer, depth.Id);
        Check();
        // The division rounds down, so a very small view would give 0; at least one pixel is kept.
        // A view of 1920 × 1080 with a part of 4 gets pictures of 480 × 270.
        for (var i = 0; i < 2; i++)
            (glow[i], glowing[i]) = Plain(Math.Max(1, width / glowPart), Math.Max(1, height / glowPart));
    }

    /// <summary>
    /// Only binds and sets the viewport; clearing is left to the caller.
    /// </summary>
    public void Begin()
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, drawn!.Id);
        gl.Viewport(0, 0, Width, Height);
    }

    /// <summary>
    /// Merges the samples of each pixel into the plain texture. Until this has run, Texture lacks
    /// the frame just drawn. Only colour is copied, not depth.
    /// </summary>
    public void Resolve()
    {
        if (drawn == resolved)
            return;
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, drawn!.Id);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, resolved!.Id);
        // Source and target must have equal size here: GL refuses to scale a multisampled blit.
        gl.BlitFramebuffer(0, 0, (int)Width, (int)Height, 0, 0, (int)Width, (int)Height, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
    }

    /// <summary>Binds the view for a picture of the given size. Pixel for pixel, reading between them would cost a slow machine much.</summary>
    public void BindFor(int width, int height)
    {
        gl.ActiveTexture(TextureUnit.Texture0 + ShaderProgram.TextureUnit);
        gl.BindTexture(TextureTarget.Texture2D, Texture);
        var same = width == Width && height == Height;
        // Sampling is stored in the texture itself, so it is set anew for every target size.
        Game.Engine.Texture.SetSampling(gl, same ? TextureMinFilter.Nearest : TextureMinFilter.Linear, same ? TextureMagFilter.Nearest : TextureMagFilter.Linear);
    }

    /// <summary>One of two small pictures for the halo around bright things.</summary>
    public uint Glow(int index) => glow[index]!.Id;

    public void BeginGlow(int index)
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, glowing[index]!.Id);
        // Must be reckoned just as in Resize, or the viewport would not match the picture.
        gl.Viewport(0, 0, Math.Max(1, Width / glowPart), Math.Max(1, Height / glowPart));
    }

    /// <summary>The framebuffer that writes into a camera's picture.</summary>
    public uint Output(RenderTexture picture)
    {
        // Made once and then kept whatever picture is passed, so callers must pass the same one
        // until the next Release.
        if (output != null)
            return output.Id;
        output = new GlObject(gl, GlKind.Framebuffer);
        // Binding the picture changes the active unit, so the unit is chosen first and no other
        // unit's texture is displaced.
        gl.ActiveTexture(TextureUnit.Texture0 + ShaderProgram.TextureUnit);
        var id = picture.Bind(gl);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, output.Id);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, id, 0);
        Check();
        return output.Id;
    }

    public void Release()
    {
        foreach (var thing in (ReadOnlySpan<GlObject?>)[drawn, colour, depth, resolved, texture, output, .. glow, .. glowing])
            thing?.Release();
        // Output creates its framebuffer only when this is null. The other handles are replaced by
        // Resize.
        output = null;
    }

    /// <summary>
    /// A half-float texture without pixels yet, and a framebuffer that draws into it. Leaves both
    /// bound.
    /// </summary>
    private (GlObject Texture, GlObject Framebuffer) Plain(uint width, uint height)
    {
        var picture = new GlObject(gl, GlKind.Texture);
        gl.BindTexture(TextureTarget.Texture2D, picture.Id);
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba16f, width, height, 0, PixelFormat.Rgba, PixelType.HalfFloat, null);
        Game.Engine.Texture.SetSampling(gl);
        var framebuffer = new GlObject(gl, GlKind.Framebuffer);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer.Id);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, picture.Id, 0);
        Check();
        return (picture, framebuffer);
    }

    private GlObject Surface(uint samples, InternalFormat format)
    {
        var surface = new GlObject(gl, GlKind.Renderbuffer);
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, surface.Id);
        // Zero samples gives ordinary storage. The size comes from Width and Height, so Resize
        // sets them beforehand.
        gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, samples, format, Width, Height);
        return surface;
    }

    /// <summary>
    /// Examines whichever framebuffer is bound at the moment, so call it right after attaching.
    /// </summary>
    private void Check()
    {
        var status = gl.CheckFramebufferStatus(FramebufferTarget.Framebuffer);
        if (status != GLEnum.FramebufferComplete)
            throw new InvalidOperationException($"This graphics card cannot draw the view: {status}.");
    }
}
