using System.Numerics;
using Silk.NET.OpenGL;

namespace Game.Engine;

/// <summary>Draws what the sun sees, once sharply around what the player looks at and once as far as shadows reach.</summary>
internal sealed class ShadowPass(RenderState state, FrameBlock frame, JointBuffer joints, MeshCollector collector, MeshQueue meshes, InstancePass instances)
{
    private readonly GL gl = state.Gl;
    private readonly int size = state.Frugal ? 1024 : 2048;
    private ShadowMap? map;   // large: made for the first view of the world
    private float sharpReach;

    public void Bind()
    {
        if (map != null)
            map.Bind();
        else
            state.BindTexture(ShaderProgram.ShadowUnit, 0);
    }

    /// <summary>Leaves the shadows' places in the frame's data.</summary>
    public void Draw(Scene scene, Camera camera, Light light, float errorAtOneMetre)
    {
        var split = SharpReach(scene, camera, light);
        var near = ShadowMap.Fit(camera, light.Rotation, camera.Near, split, size, out var texel);
        var far = ShadowMap.Fit(camera, light.Rotation, split * 0.8f, light.ShadowDistance, size, out var farTexel);
        frame.Data.SunColour.W = texel;
        map ??= new ShadowMap(gl, size);
        map.Begin();
        gl.FrontFace(FrontFaceDirection.CW);
        gl.Disable(EnableCap.CullFace);
        gl.Disable(EnableCap.Blend);
        gl.Disable(EnableCap.ScissorTest);
        var viewProjection = frame.Data.ViewProjection;
        map.BeginHalf(0);
        DrawHalf(scene, near, new PassView(near, camera.Node.WorldPosition, errorAtOneMetre, 4 * texel), null);
        map.BeginHalf(1);
        DrawHalf(scene, far, new PassView(far, camera.Node.WorldPosition, errorAtOneMetre, 4 * farTexel), new Frustum(near));
        map.End();
        frame.Data.ViewProjection = viewProjection;
        frame.Data.NearShadow = ShadowMap.ToTexture(near, 0);
        frame.Data.FarShadow = ShadowMap.ToTexture(far, 1);
    }

    private void DrawHalf(Scene scene, in Matrix4x4 sun, in PassView view, Frustum? done)
    {
        frame.Data.ViewProjection = sun;
        frame.Upload();
        collector.CollectShadows(scene, view, done);
        joints.Upload(scene.Joints.Rows);
        meshes.Upload();
        var depth = Shader.Get("Depth");
        meshes.DrawDepth(depth);
        instances.DrawDepth(scene, view, depth);
    }

    /// <summary>What the player looks at lies around the fog's centre: the sharp map ends a little behind it.</summary>
    private float SharpReach(Scene scene, Camera camera, Light light)
    {
        var focus = scene.Fog.On ? Vector3.Distance(camera.Node.WorldPosition, scene.Fog.Centre) : 20;
        var wanted = Math.Clamp(focus * 1.5f, 8, MathF.Min(light.ShadowDistance * 0.5f, 32));
        if (MathF.Abs(wanted - sharpReach) > 0.05f * sharpReach)   // a steady size keeps the edges from flickering
            sharpReach = wanted;
        return sharpReach;
    }
}
