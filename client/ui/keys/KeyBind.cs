using Game.Engine;

namespace Game.Client;

/// <summary>A key with the modifiers that belong to it.</summary>
internal readonly record struct KeyBind(Key Key, bool Shift = false, bool Ctrl = false, bool Alt = false)
{
    public static readonly KeyBind None;

    private static readonly Dictionary<string, Key> Names = Enum.GetValues<Key>().ToDictionary(key => key.ToString(), StringComparer.Ordinal);

    public bool IsNone => Key == Key.None;

    /// <summary>For the player: "Ctrl+PgUp", or a dash for no key.</summary>
    public string Display => IsNone ? "—" : Join("Ctrl+", "Shift+", "Alt+", KeyName(Key));

    /// <summary>For small squares: "C+PgUp", or nothing.</summary>
    public string Short => IsNone ? "" : Join("C+", "S+", "A+", KeyName(Key));

    /// <summary>As it is stored; <see cref="Load"/> reads it.</summary>
    public string Save() => IsNone ? "" : Join("Ctrl+", "Shift+", "Alt+", Key.ToString());

    /// <summary>Leaves out what it does not know, so the worst stored text is no key.</summary>
    public static KeyBind Load(string? text)
    {
        var bind = None;
        foreach (var part in (text ?? "").Split('+'))
        {
            bind = part switch
            {
                "Ctrl" => bind with { Ctrl = true },
                "Shift" => bind with { Shift = true },
                "Alt" => bind with { Alt = true },
                _ when Names.TryGetValue(part, out var key) => bind with { Key = key },
                _ => bind,
            };
        }
        return bind;
    }

    /// <summary>The key went down in this frame, with exactly these modifiers: 1 is another key than Shift+1.</summary>
    public bool Down(Input input) =>
        !IsNone && input.Down(Key) && input.Shift == Shift && input.Control == Ctrl && input.Alt == Alt;

    /// <summary>The key is held, whatever other modifiers are: a walk does not stop for Shift.</summary>
    public bool Held(Input input) =>
        !IsNone && input.Held(Key) && (input.Shift || !Shift) && (input.Control || !Ctrl) && (input.Alt || !Alt);

    public static string KeyName(Key key) => key switch
    {
        Key.Return => "Enter",
        Key.Quote => "'",
        Key.Comma => ",",
        Key.Minus => "-",
        Key.Period => ".",
        Key.Slash => "/",
        Key.Semicolon => ";",
        Key.Equals => "=",
        Key.LeftBracket => "[",
        Key.Backslash => "\\",
        Key.RightBracket => "]",
        Key.BackQuote => "`",
        >= Key.Alpha0 and <= Key.Alpha9 => $"{key - Key.Alpha0}",
        >= Key.Keypad0 and <= Key.Keypad9 => $"Num{key - Key.Keypad0}",
        Key.KeypadEnter => "NumEnter",
        Key.UpArrow => "Up",
        Key.DownArrow => "Down",
        Key.RightArrow => "Right",
        Key.LeftArrow => "Left",
        Key.PageUp => "PgUp",
        Key.PageDown => "PgDn",
        >= Key.Mouse2 and <= Key.Mouse4 => $"Mouse{key - Key.Mouse0 + 1}",
        _ => key.ToString(),
    };

    private string Join(string ctrl, string shift, string alt, string key) =>
        (Ctrl ? ctrl : "") + (Shift ? shift : "") + (Alt ? alt : "") + key;
}
