using Game.Engine;

namespace Game.Client;

/// <summary>What each key does, as the player has set it.</summary>
internal sealed class KeyBindings
{
    public const string
        MoveForward = "move.fwd", MoveBack = "move.back", MoveLeft = "move.left", MoveRight = "move.right",
        PageNext = "bar.page.next", PagePrev = "bar.page.prev",
        Bag = "win.bag", Character = "win.char", Skills = "win.skills", Quests = "win.quests", Menu = "win.menu", Map = "win.map",
        Chat = "chat";

    /// <summary>Squares in each of the three bars.</summary>
    public const int BarSlots = 10;
    private const string PrefPrefix = "keys.";

    private static readonly string[] Bars = ["Main bar", "Extra bar 1", "Extra bar 2"];

    // The buttons that click and turn the view stay free, and a modifier alone is no key.
    private static readonly Key[] Capturable =
    [
        .. Enum.GetValues<Key>().Where(key =>
            key is not (Key.None or Key.Mouse0 or Key.Mouse1 or (>= Key.RightShift and <= Key.AltGr))),
    ];

    private readonly Input input;
    private readonly IPreferences preferences;
    private readonly Dictionary<string, KeyAction> byId;

    public KeyBindings(Input input, IPreferences preferences)
    {
        (this.input, this.preferences) = (input, preferences);
        All = [.. Actions()];
        byId = All.ToDictionary(action => action.Id, StringComparer.Ordinal);
        foreach (var action in All)
            LoadOne(action);
    }

    /// <summary>In the order in which they are listed, and in which the first one that is pressed wins.</summary>
    public IReadOnlyList<KeyAction> All { get; }

    /// <summary>Rises with every change.</summary>
    public int Revision { get; private set; }

    /// <summary>The action of a square. Bar 0 is the main bar, 1 and 2 are the extra ones.</summary>
    public static string BarSlot(int bar, int index) => $"bar{bar}.{index}";

    public KeyAction? Get(string id) => byId.GetValueOrDefault(id);

    /// <summary>Says what an action does.</summary>
    public void On(string id, Action pressed) => byId[id].Pressed += pressed;

    public bool Down(KeyAction action) => action.Keys[0].Down(input) || action.Keys[1].Down(input);

    public bool Held(string id) => Get(id) is { } action && (action.Keys[0].Held(input) || action.Keys[1].Held(input));

    /// <summary>Gives an action one of its two keys, taking it from whatever had it.</summary>
    /// <returns>The name of the action that lost the key.</returns>
    public string? Bind(KeyAction action, int slot, KeyBind bind)
    {
        string? taken = null;
        foreach (var other in All)
        {
            for (var i = 0; i < other.Keys.Length && !bind.IsNone; i++)
            {
                if (other.Keys[i] != bind || other == action && i == slot)
                    continue;
                other.Keys[i] = KeyBind.None;
                SaveOne(other);
                taken = other.Name;
            }
        }
        action.Keys[slot] = bind;
        SaveOne(action);
        return taken;
    }

    public void ResetAll()
    {
        foreach (var action in All)
        {
            preferences.Delete(PrefPrefix + action.Id);
            LoadOne(action);
        }
        preferences.Save();
        Revision++;
    }

    /// <summary>Writes the changes to the disk.</summary>
    public void Save() => preferences.Save();

    /// <summary>The key that the player has just pressed, with the modifiers held; none if there was none that can be bound.</summary>
    public KeyBind PressedThisFrame()
    {
        if (input.AnyDown)
            foreach (var key in Capturable)
                if (input.Down(key))
                    return new(key, input.Shift, input.Control, input.Alt);
        return KeyBind.None;
    }

    private void LoadOne(KeyAction action)
    {
        // An action without keys is stored as a lone bar.
        var stored = preferences.GetText(PrefPrefix + action.Id);
        var parts = stored.Split('|');
        for (var i = 0; i < action.Keys.Length; i++)
            action.Keys[i] = stored.Length == 0 ? action.Defaults[i] : KeyBind.Load(parts.ElementAtOrDefault(i));
    }

    private void SaveOne(KeyAction action)
    {
        preferences.SetText(PrefPrefix + action.Id, $"{action.Keys[0].Save()}|{action.Keys[1].Save()}");
        Revision++;
    }

    private static IEnumerable<KeyAction> Actions()
    {
        yield return new(MoveForward, "Move forward", "Movement", new(Key.W), new(Key.UpArrow));
        yield return new(MoveBack, "Move back", "Movement", new(Key.S), new(Key.DownArrow));
        yield return new(MoveLeft, "Move left", "Movement", new(Key.A), new(Key.LeftArrow));
        yield return new(MoveRight, "Move right", "Movement", new(Key.D), new(Key.RightArrow));
        for (var bar = 0; bar < Bars.Length; bar++)
            for (var i = 0; i < BarSlots; i++)
                yield return new(BarSlot(bar, i), $"{Bars[bar]} — square {i + 1}", Bars[bar], BarKey(bar, i));
        yield return new(PageNext, "Next bar page", "Skill bar", new(Key.PageDown));
        yield return new(PagePrev, "Previous bar page", "Skill bar", new(Key.PageUp));
        yield return new(Bag, "Bag", "Windows", new(Key.B));
        yield return new(Character, "Character", "Windows", new(Key.C));
        yield return new(Skills, "Skills", "Windows", new(Key.K));
        yield return new(Quests, "Quests", "Windows", new(Key.L));
        yield return new(Menu, "Menu", "Windows", new(Key.M));
        yield return new(Map, "World map", "Windows", new(Key.N));
        yield return new(Chat, "Type in chat", "Windows", new(Key.Return), new(Key.KeypadEnter));
    }

    private static KeyBind BarKey(int bar, int index)
    {
        var digit = index < 9 ? Key.Alpha1 + index : Key.Alpha0;
        return new(digit, Shift: bar == 1, Ctrl: bar == 2);
    }
}
