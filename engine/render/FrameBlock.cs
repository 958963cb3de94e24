/*
 * Gathers camera, sun, fog, sky and lamps into one uniform block for the shaders. Fill rebuilds
 * Data from the scene on the CPU, and Upload copies Data to the GPU as it then stands. So Fill
 * comes first, and a change to Data reaches the shaders only with the next Upload.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Game.Engine;

/// <summary>Tells the shaders about camera, light, fog and sky.</summary>
internal sealed unsafe class FrameBlock(GL gl)
{
    /// <summary>Sunlight against the light from the sky: judged by eye, so that shadows read and midday glows.</summary>
    private const float SunGain = 1.88f, WarmGain = 0.5f;

    private readonly GlObject buffer = new(gl, GlKind.Buffer);

    public FrameData Data;

    public void Fill(Scene scene, Camera camera, Light light)
    {
        // Without fog, FogRange stays zero from here, as do unused lamps.
        Data = default;
        Data.ViewProjection = camera.View * camera.Projection;
        Matrix4x4.Invert(Data.ViewProjection, out Data.FromClip);
        // The wrap at 3600 keeps the float's steps fine in a long run.
        Data.Camera = new(camera.Node.WorldPosition, (float)(scene.Clock.Time % 3600));
        Data.Sun = new(-Vector3.Transform(Vector3.UnitZ, light.Rotation), light.ShadowStrength);
        // The low sun is weaker but must glow.
        var warmth = Math.Clamp(1 - light.Colour.Z / MathF.Max(light.Colour.X, 0.01f), 0, 1);
        // Red 1 and blue 0.6 give warmth 0.4, so a gain of 1.88 * 1.2.
        Data.SunColour = new(light.Colour * SunGain * (1 + WarmGain * warmth), 0);
        Data.Ambient = new(light.Ambient, 0);
        if (scene.Fog.On && camera.Light == null)
        {
            Data.FogCentre = new(scene.Fog.Centre, 0);
            // Y is one over the fade's length, 0.02 for 20 to 70; the floor avoids division by
            // zero.
            Data.FogRange = new(scene.Fog.Start, 1 / MathF.Max(scene.Fog.End - scene.Fog.Start, 0.001f), 1, 0);
        }
        Data.FogColour = Linear(scene.Fog.Colour);
        (Data.Zenith, Data.Horizon, Data.Glow) = (Linear(scene.Sky.Zenith), Linear(scene.Sky.Horizon), Linear(scene.Sky.Glow));
        // The spans run on past the first field, so FrameData must keep its four lamp places
        // adjacent, and its four colours too.
        var places = MemoryMarshal.CreateSpan(ref Data.Lamp0, 4);
        var colours = MemoryMarshal.CreateSpan(ref Data.LampColour0, 4);
        // Lamps after the fourth are left out, in list order.
        for (var i = 0; i < Math.Min(4, light.Points.Count); i++)
        {
            var lamp = light.Points[i];
            places[i] = new(lamp.Position, lamp.Range);
            colours[i] = Linear(lamp.Colour) * lamp.Intensity;
        }
    }

    public void Upload()
    {
        // This also binds the buffer to the general target, which BufferData writes to.
        gl.BindBufferBase(BufferTargetARB.UniformBuffer, 0, buffer.Id);
        fixed (FrameData* data = &Data)
            gl.BufferData(BufferTargetARB.UniformBuffer, (nuint)sizeof(FrameData), data, BufferUsageARB.StreamDraw);
    }

    public static Vector4 Linear(Color colour) =>
        new(MathF.Pow(colour.R, 2.2f), MathF.Pow(colour.G, 2.2f), MathF.Pow(colour.B, 2.2f), colour.A);
}
