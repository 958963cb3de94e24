using System.Diagnostics;
using System.Globalization;

namespace Game.Engine;

/// <summary>
/// The program: window, input, time, scene and widgets, and the frame that ties them together.
/// A frame runs: window events, work from other threads, the interface's input, the scene's
/// Start/Update/LateUpdate, the 3D view, the interface, the swap.
/// </summary>
public sealed class App : IDisposable
{
    private const int MostLostPictures = 100;
    /// <summary>What was loaded last reaches the picture, and so does what it asked for.</summary>
    private const int FramesToSettle = 10;

    private readonly Launch launch;
    private readonly Stopwatch watch = Stopwatch.StartNew();
    private double lastFrame;
    private bool quitting, everDrawn;
    private int lostPictures, framesSinceLoading;

    public App(Launch launch)
    {
        this.launch = launch;
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        SynchronizationContext.SetSynchronizationContext(Queue);
        _ = Task.Run(Fonts.Prepare);
        Window = new Window(launch, Input);
        Window.CloseRequested += RequestQuit;
        Scene = new Scene(Clock, Input);
        Renderer = new Renderer(Window.Gl);
    }

    public Input Input { get; } = new();
    public Clock Clock { get; } = new();
    public FrameQueue Queue { get; } = new();
    public Window Window { get; }
    public Scene Scene { get; }
    public Renderer Renderer { get; }
    public IUserInterface? Interface { get; set; }

    /// <summary>Frames a second at most; 0 = no limit.</summary>
    public int TargetFps { get; set; }

    /// <summary>Asked when the player wants to close the program; one that answers false keeps it open.</summary>
    public List<Func<bool>> QuitRequests { get; } = [];

    /// <summary>After each frame's drawing, while <see cref="Window.Capture"/> can still read it.</summary>
    public event Action? Drawn;

    /// <summary>The loop ends after this frame.</summary>
    public bool Quitting => quitting;

    /// <summary>Runs once, when the loop has ended: the last moment to save.</summary>
    public event Action? Ended;

    public void RequestQuit()
    {
        var agreed = true;
        foreach (var request in QuitRequests.ToArray())
        {
            try
            {
                agreed &= request();
            }
            catch (Exception exception)
            {
                Log.Error(exception);   // and who cannot answer does not refuse
            }
        }
        if (agreed)
            Quit();
    }

    /// <summary>Ends the program after this frame, without asking.</summary>
    public void Quit() => quitting = true;

    /// <summary>Runs until the end. The answer is the exit code: 0 when no error was logged.</summary>
    public int Run()
    {
        lastFrame = watch.Elapsed.TotalSeconds;
        while (!quitting)
        {
            WaitForFrame();
            var now = watch.Elapsed.TotalSeconds;
            Step(now - lastFrame);
            Renderer.Fitting.Add(watch.Elapsed.TotalSeconds - now);
            lastFrame = now;
            framesSinceLoading = ContentFolder.Loading > 0 ? 0 : framesSinceLoading + 1;
            if (Clock.RealTime >= launch.Seconds && (launch.Picture == null || framesSinceLoading >= FramesToSettle))
                Quit();
        }
        if (launch.Picture != null)
            Capture().Save(launch.Picture);
        Ended?.Invoke();
        return Log.Errors == 0 ? 0 : 1;
    }

    /// <summary>One whole frame that takes the given time.</summary>
    public void Step(double seconds)
    {
        Window.PollEvents();
        Scene.ScreenSize = new(Window.Width, Window.Height);
        Clock.Advance(seconds);
        Queue.Pump();
        Interface?.HandleInput();
        Scene.Update();
        Show();
        Window.Swap();
        Input.EndFrame();
    }

    /// <summary>Draws the present state again and reads it.</summary>
    public Picture Capture()
    {
        Draw(fitted: false);
        if (Window.Gl.GetError() is not Silk.NET.OpenGL.GLEnum.NoError and var error)
            Log.Error($"OpenGL reports {error}.");
        return Window.Capture();
    }

    public void Dispose()
    {
        Scene.Dispose();
        Window.Dispose();
        if (SynchronizationContext.Current == Queue)
            SynchronizationContext.SetSynchronizationContext(null);
    }

    private void Draw(bool fitted = true)
    {
        Renderer.Draw(Scene, Window.Width, Window.Height, Window.Output, fitted);
        Interface?.Draw(Window.Gl, Window.Width, Window.Height);
    }

    // One thing that cannot be drawn costs a picture. When none comes any more, the program must not go on in the dark.
    private void Show()
    {
        try
        {
            Draw();
            Drawn?.Invoke();
            lostPictures = 0;
        }
        catch (Exception exception) when (everDrawn && ++lostPictures < MostLostPictures)
        {
            Log.Error(exception);
        }
        everDrawn = true;
    }

    private void WaitForFrame()
    {
        var fps = Window.Minimised ? 10 : TargetFps;
        if (fps <= 0)
            return;
        // Where the screen sets the pace, waiting on top of it would miss a picture now and then.
        for (var due = lastFrame + (Window.Vsync ? 0.98 : 1) / fps; ;)
        {
            var left = due - watch.Elapsed.TotalSeconds;
            if (left <= 0)
                return;
            if (left > 0.002)
                Thread.Sleep((int)((left - 0.001) * 1000));   // sleep is coarse: the last moment is spun away
            else
                Thread.SpinWait(50);
        }
    }
}
