using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Game.Engine;
using Game.Gallery;
using Silk.NET.OpenGL;

namespace Game.Bench;

/// <summary>Our own time for a frame of the field scene: every drawing call is made, but the card draws nothing.</summary>
internal static unsafe class FieldBench
{
    private const int Frames = 1000;

    private static readonly HashSet<string> Drawing = ["glDrawElementsInstanced", "glDrawArrays", "glDrawArraysInstanced", "glClear", "glBlitFramebuffer"];

    public static void Run()
    {
        using var app = new App(new Launch { Title = "Bench", Offscreen = true });
        FieldPage.Open(app);
        delegate* unmanaged[Cdecl]<void> nothing = &Nothing;
        var gl = GL.GetApi(name => Drawing.Contains(name) ? (nint)nothing : SDL.SDL3.SDL_GL_GetProcAddress(name));
        var renderer = new Renderer(gl);
        var (times, updates) = (new double[Frames], new double[Frames]);
        long allocated = 0;
        for (var i = -200; i < Frames; i++)
        {
            if (i == 0)
                allocated = GC.GetAllocatedBytesForCurrentThread();
            var start = Stopwatch.GetTimestamp();
            app.Clock.Advance(1 / 60.0);
            app.Scene.Update();
            var updated = Stopwatch.GetTimestamp();
            renderer.Draw(app.Scene, 1280, 720);
            if (i < 0)
                continue;
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            updates[i] = Stopwatch.GetElapsedTime(start, updated).TotalMilliseconds;
        }
        allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
        Array.Sort(times);
        Array.Sort(updates);
        var counts = renderer.Counts;
        Console.WriteLine($"frame {times[Frames / 2]:0.00} ms (19 of 20 below {times[Frames * 95 / 100]:0.00} ms), scene part {updates[Frames / 2]:0.00} ms, " +
            $"{allocated / Frames} bytes allocated, {counts.Draws} draws, {counts.Instances} instances, {counts.Triangles} triangles");
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Nothing() { }
}
