using Silk.NET.OpenGL;

namespace Game.Engine;

/// <summary>Turns the linear light of a view into the gamma colours of a screen; it also stretches the view to its size.</summary>
internal sealed class ScreenPass(RenderState state)
{
    private readonly GL gl = state.Gl;

    public void Draw(ViewTarget view, uint output, int width, int height)
    {
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.Blend);
        DrawGlow(view);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, output);
        gl.Viewport(0, 0, (uint)width, (uint)height);
        state.Use(Shader.Get("Encode"));
        state.BindTexture(ShaderProgram.NoiseUnit, view.Glow(0));
        state.BindTexture(ShaderProgram.TextureUnit, view.Texture);
        state.DrawEverywhere();
    }

    /// <summary>What shines brighter than a sunlit surface gets a halo: three passes over a quarter of the size.</summary>
    private void DrawGlow(ViewTarget view)
    {
        var glow = state.Use(Shader.Get("Glow"));
        for (var step = 0; step < 3; step++)
        {
            view.BeginGlow(step & 1);
            state.BindTexture(ShaderProgram.TextureUnit, step == 0 ? view.Texture : view.Glow(step - 1 & 1));
            glow.SetStep(step);
            state.DrawEverywhere();
        }
    }
}
