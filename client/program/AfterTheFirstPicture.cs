using Game.Engine;

namespace Game.Client;

/// <summary>
/// Work that the login screen does not need. It begins when that screen can be seen, a piece a frame, so that the game
/// opens quickly and its first clicks are not lost.
/// </summary>
internal sealed class AfterTheFirstPicture
{
    private readonly App app;
    private readonly Queue<Action> waiting = [];
    private bool shown;

    public AfterTheFirstPicture(App app)
    {
        this.app = app;
        app.Drawn += RunNext;
    }

    public void Do(Action work) => waiting.Enqueue(work);

    // A picture is drawn a moment before it is shown.
    private void RunNext()
    {
        if (shown && waiting.TryDequeue(out var work))
            work();
        else if (shown)
            app.Drawn -= RunNext;
        shown = true;
    }
}
