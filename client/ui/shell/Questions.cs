using Game.Engine;

namespace Game.Client;

/// <summary>
/// The question in the middle of the screen, one at a time. The player's own comes at once, what others ask waits for its turn.
/// </summary>
internal sealed class Questions
{
    private readonly Ui ui;
    private readonly ConfirmDialog dialog = new();
    private Topic topic;

    private enum Topic { Action, Others, Quitting }

    /// <param name="isBusy">Whether the player is about to answer something else.</param>
    public Questions(Ui ui, Element place, Func<bool> isBusy)
    {
        this.ui = ui;
        place.Add(dialog);
        Pushed = new(ui.Clock, () => IsOpen || isBusy());
    }

    public PushedQuestions Pushed { get; }
    public bool IsOpen => dialog.Visible;
    public bool IsPlayersOwn => IsOpen && topic != Topic.Others;
    public bool IsAboutQuitting => IsOpen && topic == Topic.Quitting;

    public void Ask(string message, string okLabel, Action action) => Show(Topic.Action, message, okLabel, action);

    public void AskToQuit(Action quit) => Show(Topic.Quitting, "Quit the game?", "Quit", quit);

    /// <param name="asker">Asks one thing at a time.</param>
    public void AskInTurn(object asker, string message, string okLabel, Action action) => Pushed.Add(asker, dialog, () =>
    {
        topic = Topic.Others;
        dialog.Ask(message, okLabel, action);
    });

    public void Dismiss() => dialog.Dismiss();

    /// <summary>What the player wanted to do can no longer be done.</summary>
    public void DropAction()
    {
        if (topic == Topic.Action)
            dialog.Dismiss();
    }

    /// <summary>The last word: nobody is asked any more.</summary>
    public void Tell(string message)
    {
        topic = Topic.Quitting;
        dialog.Tell(message);
    }

    private void Show(Topic about, string message, string okLabel, Action action)
    {
        Pushed.GiveWay(dialog);
        topic = about;
        ui.Focus(null);
        dialog.Ask(message, okLabel, action);
    }
}
