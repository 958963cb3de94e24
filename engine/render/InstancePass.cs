using System.Numerics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Game.Engine;

/// <summary>Draws the many equal things of a scene: plants, stones, and what lies flat on the ground.</summary>
internal sealed class InstancePass(RenderState state)
{
    private readonly GL gl = state.Gl;

    public void DrawSolid(Scene scene, in PassView view) => Draw(scene, view, null, seeThrough: false, Blend.Opaque);

    /// <summary>Only the depth of what casts shadows.</summary>
    public void DrawDepth(Scene scene, in PassView view, Shader depth) => Draw(scene, view, depth, seeThrough: false, Blend.Opaque);

    /// <summary>Blended instances lie on the ground: shade, moss, pools of light.</summary>
    public void DrawFlat(Scene scene, in PassView view)
    {
        Cover.Test(gl, inPicture: false);
        gl.Disable(EnableCap.DepthTest);
        gl.DepthMask(false);
        gl.Enable(EnableCap.Blend);
        Draw(scene, view, null, seeThrough: false, Blend.Alpha, Blend.Additive);
        DrawShades(scene, view);
        gl.Enable(EnableCap.DepthTest);
        gl.DepthMask(true);
        gl.Disable(EnableCap.Blend);
    }

    /// <summary>Solid things that let the player look through: only what is in front of them all is mixed with what lies behind.</summary>
    public void DrawSeeThrough(Scene scene, in PassView view)
    {
        gl.DepthMask(true);
        gl.ColorMask(false, false, false, false);
        Draw(scene, view, null, seeThrough: true, Blend.Opaque);
        gl.ColorMask(true, true, true, true);
        gl.DepthMask(false);
        gl.Enable(EnableCap.Blend);
        state.SetBlend(Blend.Alpha);
        Draw(scene, view, null, seeThrough: true, Blend.Opaque);
        gl.DepthMask(true);
        gl.Disable(EnableCap.Blend);
    }

    /// <summary>The shades gather in the picture's alpha, which is 1 so far; then the ground is darkened by it, once.</summary>
    private void DrawShades(Scene scene, in PassView view)
    {
        gl.ColorMask(false, false, false, true);
        gl.BlendEquation(BlendEquationModeEXT.Min);
        Draw(scene, view, null, seeThrough: false, Blend.Shade);
        gl.BlendEquation(BlendEquationModeEXT.FuncAdd);
        gl.ColorMask(true, true, true, false);
        gl.BlendFunc(BlendingFactor.OneMinusDstAlpha, BlendingFactor.DstAlpha);
        state.Use(Shader.Get("Shade"));
        state.DrawEverywhere();
        gl.ColorMask(true, true, true, true);
    }

    /// <param name="depth">Given for shadows: it draws everything, see-through or not.</param>
    private void Draw(Scene scene, in PassView view, Shader? depth, bool seeThrough, params ReadOnlySpan<Blend> blends)
    {
        var draws = CollectionsMarshal.AsSpan(scene.Instances);
        for (var i = 0; i < draws.Length; i++)
        {
            ref readonly var draw = ref draws[i];
            var wanted = depth != null ? draw.CastsShadow : draw.Material.Transparent == seeThrough;
            if (!wanted || !blends.Contains(draw.Material.Shader.Blend) || !view.Frustum.Sees(draw.Bounds))
                continue;
            SetSurface(draw.Material, depth);
            if (draw.Buffer.Gathered)
            {
                DrawGathered(draw, view);
                continue;
            }
            var (shape, count) = (LevelOf(draw, view), draw.Count);
            // Neighbouring ranges become one call.
            while (i + 1 < draws.Length && Continues(draws[i + 1], draw, count) && view.Frustum.Sees(draws[i + 1].Bounds) && LevelOf(draws[i + 1], view) == shape)
                count += draws[++i].Count;
            DrawRange(draw, shape, draw.First, count);
        }
    }

    private void SetSurface(Material material, Shader? depth)
    {
        if (depth != null)
            state.Use(depth, ShaderTraits.Depth);
        else
        {
            state.UseMaterial(material, ShaderTraits.NoShadow, material.Shader);   // too many to look up what falls on each
            if (material.Shader.Blend is Blend.Alpha or Blend.Additive)
                state.SetBlend(material.Shader.Blend);
        }
        gl.VertexAttrib4(7, material.Colour.R, material.Colour.G, material.Colour.B, 1);
        gl.VertexAttrib4(8, 0, material.Sway, material.Glow, 0);
    }

    private static bool Continues(in InstanceDraw next, in InstanceDraw draw, int count) =>
        next.First == draw.First + count && next.Buffer == draw.Buffer && next.Mesh == draw.Mesh && next.Part == draw.Part && next.Material == draw.Material;

    private void DrawGathered(in InstanceDraw draw, in PassView view)
    {
        var buffer = draw.Buffer;
        buffer.SortByLevel(draw.Mesh, view.Eye, view.ErrorAtOneMetre);
        var coarsest = draw.Mesh.LevelFor(view.ErrorInShadow / buffer.LargestScale);
        for (var level = 0; level < draw.Mesh.Levels; level++)
            DrawRange(draw, draw.Mesh.Level(Math.Max(level, coarsest)), buffer.Bands[level], buffer.Bands[level + 1] - buffer.Bands[level]);
    }

    private void DrawRange(in InstanceDraw draw, Mesh shape, int first, int count)
    {
        if (count == 0)
            return;
        var mesh = GpuMesh.Of(gl, shape);
        draw.Buffer.Bind(gl);
        mesh.BindStill(first);
        state.Draw(mesh, shape.Parts[draw.Part], count);
    }

    private static Mesh LevelOf(in InstanceDraw draw, in PassView view)
    {
        var nearest = Vector3.Clamp(view.Eye, draw.Bounds.Min, draw.Bounds.Max);
        return draw.Mesh.Level(draw.Mesh.LevelFor(view.ErrorAt(Vector3.Distance(view.Eye, nearest)) / draw.Buffer.LargestScale));
    }
}
