using System.Numerics;
using Game.Engine;

namespace Game.Client;

/// <summary>
/// The whole interface of the client. It creates and connects: each panel and window is a class of its own. Every frame it
/// decides from the session's phase whether the login, the characters or the world are shown.
/// </summary>
internal sealed partial class GameUi : IGameUi
{
    // The world's root reaches above the screen, so what hangs at its top sits higher by this much.
    public const float HudLift = 40;

    // Pixels for a unit: below it the texts no longer fit into what they stand in.
    private const float LeastUnit = 0.54f;

    private readonly WindowStack stack = new();
    private readonly List<Window> windows = [];
    private readonly Questions questions;
    private readonly NumpadWindow numpad;
    private readonly QuitFlow quit;
    private AccountScreens? account;
    private ClientPhase? lastPhase;
    private Vector2 screen;
    private int lastBackFrame = -1, lastQuitFrame = -1;
    private bool built;

    public GameUi(GameBoot boot, Ui ui, ClientParts parts)
    {
        Boot = boot;
        Ui = ui;
        Parts = parts;
        Look = new(parts.Preferences);
        Keys = new(ui.Input, parts.Preferences);
        boot.Combat.ShowTickLines = Look.TickLines;
        quit = new(boot.Session, boot.Door, boot.SignOut, ui.Clock, parts.Quit);
        numpad = new(() => questions!.IsOpen);
        stack.Closed += CloseOwned;
        Main = UiKit.CreateCanvas(ui, "GameUi");
        FitCanvas();
        Setup = UiKit.CreateCanvas(ui, "SetupUi", sortOrder: 50, new(1280, UiKit.ReferenceHeightAtX1));
        Account = Main.Add(new Element("Account")).Stretch();
        World = Main.Add(new Element("World") { Visible = false }).Stretch(top: -HudLift);
        Overlay = Main.Add(new Element("Overlay")).Stretch();
        questions = new(ui, Main, () => AsksInWindow);
        Main.Updated += Update;
        boot.Session.LeftWorld += ForgetWorld;
    }

    public GameBoot Boot { get; }
    public Ui Ui { get; }
    public ClientParts Parts { get; }
    public LookPreferences Look { get; }
    public KeyBindings Keys { get; }

    /// <summary>Grows with the player's interface size. Panels outside the world go here.</summary>
    public Canvas Main { get; }

    /// <summary>Keeps its size, so that the settings can always be reached. Drawn above the rest.</summary>
    public Canvas Setup { get; }

    /// <summary>Login and characters.</summary>
    public Element Account { get; }

    /// <summary>Everything that is shown only in the world.</summary>
    public Element World { get; }

    /// <summary>None before the first frame.</summary>
    public GameInfoPanel? GameInfo => account?.Info;

    /// <summary>Above the world, and shown in every phase.</summary>
    public Element Overlay { get; }

    /// <summary>Raised after the panels of the new phase are shown; the old one comes with it, none at the start.</summary>
    public event Action<ClientPhase?>? PhaseChanged;

    public PushedQuestions PushedQuestions => questions.Pushed;

    /// <summary>Set by whatever takes every key for itself, such as the binding of a new key. Then no hotkey and no back key acts.</summary>
    public Func<bool>? KeysCaptured { get; set; }

    /// <summary>
    /// Keys mean something else now, and no hotkey acts: a field is edited, a new key is being bound, or a question or a
    /// quantity that the player began waits for its answer. What others ask takes no keys, or anybody could stop a fighter.
    /// </summary>
    public bool KeysTaken => IsTyping || questions.IsPlayersOwn || AsksInWindow;

    private bool AsksInWindow
    {
        get
        {
            foreach (var window in windows)
                if (window is { IsQuestion: true, VisibleInTree: true })
                    return true;
            return false;
        }
    }

    private bool IsTyping => Ui.KeysTaken || KeysCaptured?.Invoke() == true;

    public bool NpcWindowOpen
    {
        get
        {
            foreach (var window in windows)
                if (window is { IsConversation: true, Visible: true })
                    return true;
            return false;
        }
    }

    /// <summary>Adds a window, to the world unless another place is given. It stays hidden until something opens it.</summary>
    public T AddWindow<T>(T window, Element? place = null) where T : Window
    {
        windows.Add(window);
        window.Closing = CloseWindow;
        UiKit.MakeOpaque(window);
        return (place ?? World).Add(window);
    }

    /// <summary>A window of this kind; none while nobody has added it.</summary>
    public T? Find<T>() where T : Window => windows.OfType<T>().FirstOrDefault();

    /// <summary>A window by its name, for tools that are told which one to show.</summary>
    public Window? Find(string name) => windows.Find(window => window.Name == name);

    public void OpenWindow(Element? panel)
    {
        if (panel != null)
            stack.Open(panel);
    }

    public void CloseWindow(Element? panel)
    {
        if (panel != null)
            stack.Close(panel);
    }

    public void ToggleWindow(Element? panel)
    {
        if (IsOpen(panel))
            CloseWindow(panel);
        else
            OpenWindow(panel);
    }

    public void Open<T>() where T : Window => OpenWindow(Find<T>());

    public void Toggle<T>() where T : Window => ToggleWindow(Find<T>());

    public static bool IsOpen(Element? panel) => panel is { Visible: true };

    /// <summary>The back key never closes this panel.</summary>
    public void ExemptFromBackStack(Element panel) => stack.Exempt(panel);

    /// <summary>Asks before something that cannot be undone. The message may contain markup.</summary>
    public void Ask(string message, string okLabel, Action action)
    {
        if (!quit.IsRunning)
            questions.Ask(message, okLabel, action);
    }

    /// <summary>The same for what another player wants to know.</summary>
    /// <param name="asker">Asks one thing at a time.</param>
    public void AskInTurn(object asker, string message, string okLabel, Action action) =>
        questions.AskInTurn(asker, message, okLabel, action);

    /// <summary>Asks for a quantity from 1 to a limit; the action closes the numpad. See <see cref="NumpadWindow.Request"/>.</summary>
    /// <param name="owner">The numpad closes with this window.</param>
    public void OpenNumpad(
        Window? owner, string title, int max, string okLabel, Action<int> onOk,
        Func<int, string>? summary = null, int initial = 1, Func<string>? modeLabel = null, Action? modeTap = null)
    {
        numpad.Owner = owner;
        numpad.Ask(new(title, max, okLabel, onOk, summary, initial, modeLabel, modeTap));
        OpenWindow(numpad);
    }

    public void CloseNumpad() => CloseWindow(numpad);

    public void OpenSettings() => Toggle<SettingsWindow>();

    /// <summary>Grows or shrinks everything but the settings.</summary>
    public void ApplyUiScale(float scale)
    {
        Look.UiScale = scale;
        FitCanvas();
    }

    /// <summary>Leaves the world, signs out and ends the program.</summary>
    public void QuitGracefully()
    {
        questions.Tell("Logging out ...");
        quit.Start();
    }

    /// <summary>
    /// The player closes the program's window, which asks at once, whatever is open; the second time it quits. Answers whether
    /// the program may end now.
    /// </summary>
    public bool OnWantsToQuit()
    {
        // Before the interface stands nobody could be asked.
        if (!built)
            return true;
        // One gesture may be told twice.
        if (lastQuitFrame == Ui.Clock.Frame)
            return false;
        lastQuitFrame = Ui.Clock.Frame;
        if (questions.IsAboutQuitting)
            QuitGracefully();
        else if (!quit.IsRunning)
            questions.AskToQuit(QuitGracefully);
        return false;
    }

    /// <summary>One step back: out of a question, a cast, a window, the game.</summary>
    public void AskBack()
    {
        if (quit.IsRunning || lastBackFrame == Ui.Clock.Frame)
            return;
        lastBackFrame = Ui.Clock.Frame;
        if (questions.IsOpen)
            questions.Dismiss();
        else if (PushedQuestions.Refuse())
            return;
        else if (Boot.Casts.IsCasting)
            Boot.SkillCommands.CancelCast();
        else if (!stack.CloseTop())
            questions.AskToQuit(QuitGracefully);
    }

    /// <summary>The NPC spoken to is gone, and with it all that was offered and asked.</summary>
    public void EndTalk()
    {
        foreach (var window in windows)
            if (window is { IsConversation: true, Visible: true })
                CloseWindow(window);
        questions.DropAction();
    }

    // In a low window the smallest interface sizes are all the same.
    private void FitCanvas() =>
        Main.Reference = UiKit.Reference = new(1280, Math.Min(UiKit.ReferenceHeightAtX1 / Look.UiScale, Ui.Height / LeastUnit));

    private void CloseOwned(Element panel)
    {
        foreach (var window in windows)
            if (window.Owner == panel && window.Visible)
                CloseWindow(window);
    }

    private void Update()
    {
        if (!built)
        {
            GameWindows.AddTo(this);
            AddWindow(numpad);
            account = new(this, Find<SettingsWindow>()!);
            built = true;
        }
        FitCanvas();
        KeepWindowsReachable();
        ShowPhase(Boot.Session.Phase);
        if (Ui.Input.Down(Key.Escape) && !IsTyping)
            AskBack();
        PushedQuestions.Update();
        quit.Update();
    }

    // Nothing that was begun with one character may be answered, traded or paid by the next.
    private void ForgetWorld()
    {
        questions.DropAction();
        PushedQuestions.Forget();
        stack.CloseWithin(World);
        foreach (var window in windows)
            window.Forget();
    }

    // A smaller screen or a larger interface may leave a window outside.
    private void KeepWindowsReachable()
    {
        if (Main.Size == screen)
            return;
        screen = Main.Size;
        foreach (var window in windows)
            DragMove.Clamp(window, keptInside: 60);
    }

    private void ShowPhase(ClientPhase phase)
    {
        World.Visible = phase == ClientPhase.InWorld;
        account!.Update(phase);
        if (phase == lastPhase)
            return;
        var before = lastPhase;
        lastPhase = phase;
        PhaseChanged?.Invoke(before);
    }
}
