/*
 * Times the processor's part of a frame. A renderer is built on a GL table whose drawing entries
 * lead to an empty function, and Run drives the app's clock, queue and scene by hand, a sixtieth
 * of a second at a time. Warm-up frames are dropped, the rest are sorted, and one line is printed.
 * A caller moves its camera or crowd through the hook before each frame.
 */
using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Game.Engine;
using Silk.NET.OpenGL;

namespace Game.Bench;

/// <summary>Our own time for frames of a scene: every drawing call is made, but the card draws nothing.</summary>
internal sealed unsafe class FrameBench(App app)
{
    /// <summary>
    /// A drawing function missing here is looked up in the driver as usual, so its work would slip
    /// into the figures.
    /// </summary>
    private static readonly HashSet<string> Drawing = ["glDrawElementsInstanced", "glDrawArrays", "glDrawArraysInstanced", "glClear", "glBlitFramebuffer"];

    private readonly Renderer renderer = new(Deaf());

    /// <param name="before">Called before each frame, outside the measured time.</param>
    public void Run(string title, int frames = 1000, Action? before = null)
    {
        var (times, updates) = (new double[frames], new double[frames]);
        long allocated = 0;
        var most = 0;
        // Frames -200 to -1 run in full but are not recorded, which keeps first uses out of the
        // result.
        for (var i = -200; i < frames; i++)
        {
            before?.Invoke();
            var allocatedBefore = GC.GetAllocatedBytesForCurrentThread();
            var start = Stopwatch.GetTimestamp();
            app.Clock.Advance(1 / 60.0);
            app.Queue.Pump();
            app.Scene.Update();
            var updated = Stopwatch.GetTimestamp();
            renderer.Draw(app.Scene, 1280, 720);
            if (i < 0)
                continue;
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            // The scene part also holds the clock and the queue, not only the scene's update.
            updates[i] = Stopwatch.GetElapsedTime(start, updated).TotalMilliseconds;
            allocated += GC.GetAllocatedBytesForCurrentThread() - allocatedBefore;
            most = Math.Max(most, renderer.Counts.Vertices);
        }
        // Each array is sorted alone, so the two medians may stem from different frames.
        Array.Sort(times);
        Array.Sort(updates);
        // These counts are those of the last frame, while the vertices are the maximum over the
        // measured ones.
        var counts = renderer.Counts;
        Console.WriteLine($"{title}: frame {times[frames / 2]:0.00} ms (19 of 20 below {times[frames * 95 / 100]:0.00}, worst {times[^1]:0.00}), scene part {updates[frames / 2]:0.00} ms, "
            + $"{allocated / frames} bytes allocated, {counts.Draws} draws, {counts.Instances} instances, {counts.Triangles} triangles, at most {most} vertices");
    }

    private static GL Deaf()
    {
        // With cdecl the caller removes the arguments, so one function without parameters can
        // answer for calls with any number of them.
        delegate* unmanaged[Cdecl]<void> nothing = &Nothing;
        return GL.GetApi(name => Drawing.Contains(name) ? (nint)nothing : SDL.SDL3.SDL_GL_GetProcAddress(name));
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Nothing() { }
}
