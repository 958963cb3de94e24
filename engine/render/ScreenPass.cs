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
        view.BindFor(width, height);
        state.DrawEverywhere();
    }

    /// <summary>What shines brighter than a sunlit surface gets a halo: three passes over small pictures.</summary>
    private void DrawGlow(ViewTarget view)
    {
        Glow(ShaderTraits.Bright, 0);
        for (var step = 1; step < 3; step++)
            Glow(ShaderTraits.None, step);

        void Glow(ShaderTraits traits, int step)
        {
            view.BeginGlow(step & 1);
            if (step == 0)
                view.BindFor(0, 0);
            else
                state.BindTexture(ShaderProgram.TextureUnit, view.Glow(step - 1 & 1));
            state.Use(Shader.Get("Glow"), traits).SetStep(step);
            state.DrawEverywhere();
        }
    }
}
