/*
 * Measures the ground in two ways. First the colouring of chunks is repeated by itself, without an
 * app. Then an offscreen app gets a camera and the land, is turned by hand while models load, and
 * one FrameBench times several views in a row. Look and Aim share the place and angles, and the
 * land reads the same place through its callback, so that a change of it moves both.
 */
using System.Numerics;
using Game.Client;
using Game.Engine;

namespace Game.Bench;

/// <summary>The land alone: how long a chunk's colours take, and frames of standing still and of running ten times as fast as players do.</summary>
internal static class LandBench
{
    private const float TenTimesRunning = 20;   // metres a second

    public static void Run()
    {
        // 441 is 21 times 21, the size passed to Paint below; change them together.
        var (colours, mixes) = (new uint[441], new uint[441]);
        var chunk = 0;
        Measure.Print("chunks coloured", () =>
        {
            // Goes through a grid of 24 by 24 and starts over after 576: chunk 25 lies at (2000,
            // 2000).
            chunk = (chunk + 1) % 576;
            GroundColours.Paint(chunk % 24 * 2000, chunk / 24 * 2000, 21, 100, colours, mixes);
        });

        using var app = new App(new Launch { Title = "Bench", Offscreen = true });
        var view = new ViewSettings(new Preferences());
        var eye = app.Scene.Add("Camera");
        eye.Add(new Camera());
        var (place, yaw, pitch) = (WorldMapper.ToScene(24000, 24000), 0f, 0f);
        void Look(float x, float y, float toYaw, float toPitch)
        {
            (place, yaw, pitch) = (WorldMapper.ToScene(x, y), toYaw, toPitch);
            Aim();
        }
        void Aim()
        {
            // The rotation has to come first, since Forward depends on it; the camera then stands
            // 15 behind a point 0.8 above the place.
            eye.Rotation = Quaternion.CreateFromYawPitchRoll(yaw, pitch, 0);
            eye.Position = place + new Vector3(0, 0.8f, 0) - eye.Forward * 15;
        }

        Aim();
        Land.Add(app.Scene, view, () => place, new GameAssets(new ContentFolder()));
        // At least three seconds of waiting in all, with the queue pumped so that finished loads
        // reach the scene.
        for (var i = 0; i < 300; i++)
        {
            Thread.Sleep(10);   // models load on other threads
            app.Clock.Advance(0.01);
            app.Queue.Pump();
            app.Scene.Update();
        }
        var frames = new FrameBench(app);
        Look(24000, 24000, 0.5f, MathF.PI / 2);
        frames.Run("town from above");
        Look(24000, 24000, 0.5f, 0.15f);
        frames.Run("town to the horizon");
        Look(24000, 28000, 0.5f, 0.15f);
        frames.Run("town's edge to the horizon");
        Look(18000, 30000, 2.5f, 0.15f);
        frames.Run("woods to the horizon");

        Look(4000, 44000, 0.8f, 0.2f);
        // The way of one frame, a third of a metre, matching the sixtieth of a second by which
        // FrameBench advances the clock.
        var way = Vector3.Normalize(new(1, 0, 1)) * TenTimesRunning / 60;
        frames.Run("running ten times as fast", 1500, () =>
        {
            place += way;
            Aim();
        });
    }
}
