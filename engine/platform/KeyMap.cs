/*
 * Turns SDL's scancodes, keycodes and button numbers into Key values, and finds a scancode for a
 * Key. From tries the fixed places first, then the digit and function key ranges, then the typed
 * sign, and last the US label of the place. PlaceOf searches through From, so a change there
 * alters both directions.
 */
using SDL;
using static SDL.SDL_Scancode;

namespace Game.Engine;

/// <summary>
/// Letters and signs follow the keyboard layout, the digit row and everything else the place on the keyboard:
/// so Shift+1 is Alpha1 on every layout, and a key that types no ASCII character takes the name of its place.
/// </summary>
internal static class KeyMap
{
    /// <summary>
    /// Indexed by the distance from MINUS, so each scancode up to SLASH needs its character. The
    /// backslash stands twice because BACKSLASH and NONUSHASH are neighbours.
    /// </summary>
    private const string SignPlaces = "-=[]\\\\;'`,./";   // from SDL_SCANCODE_MINUS on

    private static readonly Dictionary<SDL_Scancode, Key> Places = new()
    {
        [SDL_SCANCODE_RETURN] = Key.Return, [SDL_SCANCODE_ESCAPE] = Key.Escape, [SDL_SCANCODE_BACKSPACE] = Key.Backspace,
        [SDL_SCANCODE_TAB] = Key.Tab, [SDL_SCANCODE_SPACE] = Key.Space, [SDL_SCANCODE_CAPSLOCK] = Key.CapsLock,
        [SDL_SCANCODE_PRINTSCREEN] = Key.Print, [SDL_SCANCODE_SCROLLLOCK] = Key.ScrollLock, [SDL_SCANCODE_PAUSE] = Key.Pause,
        [SDL_SCANCODE_INSERT] = Key.Insert, [SDL_SCANCODE_HOME] = Key.Home, [SDL_SCANCODE_PAGEUP] = Key.PageUp,
        [SDL_SCANCODE_DELETE] = Key.Delete, [SDL_SCANCODE_END] = Key.End, [SDL_SCANCODE_PAGEDOWN] = Key.PageDown,
        [SDL_SCANCODE_RIGHT] = Key.RightArrow, [SDL_SCANCODE_LEFT] = Key.LeftArrow, [SDL_SCANCODE_DOWN] = Key.DownArrow, [SDL_SCANCODE_UP] = Key.UpArrow,
        [SDL_SCANCODE_NUMLOCKCLEAR] = Key.Numlock, [SDL_SCANCODE_KP_DIVIDE] = Key.KeypadDivide, [SDL_SCANCODE_KP_MULTIPLY] = Key.KeypadMultiply,
        [SDL_SCANCODE_KP_MINUS] = Key.KeypadMinus, [SDL_SCANCODE_KP_PLUS] = Key.KeypadPlus, [SDL_SCANCODE_KP_ENTER] = Key.KeypadEnter,
        [SDL_SCANCODE_KP_PERIOD] = Key.KeypadPeriod, [SDL_SCANCODE_KP_EQUALS] = Key.KeypadEquals, [SDL_SCANCODE_KP_0] = Key.Keypad0,
        [SDL_SCANCODE_APPLICATION] = Key.Menu, [SDL_SCANCODE_HELP] = Key.Help, [SDL_SCANCODE_CLEAR] = Key.Clear, [SDL_SCANCODE_SYSREQ] = Key.SysReq,
        [SDL_SCANCODE_LCTRL] = Key.LeftControl, [SDL_SCANCODE_LSHIFT] = Key.LeftShift, [SDL_SCANCODE_LALT] = Key.LeftAlt, [SDL_SCANCODE_LGUI] = Key.LeftCommand,
        [SDL_SCANCODE_RCTRL] = Key.RightControl, [SDL_SCANCODE_RSHIFT] = Key.RightShift, [SDL_SCANCODE_RALT] = Key.RightAlt, [SDL_SCANCODE_RGUI] = Key.RightCommand,
        [SDL_SCANCODE_MODE] = Key.AltGr,
    };

    public static Key From(SDL_Scancode place, SDL_Keycode sign)
    {
        if (Places.TryGetValue(place, out var key))
            return key;
        // These come before the sign: on a French layout the first digit key types & and still
        // becomes Alpha1. Zero stands apart because SDL numbers it after nine.
        switch (place)
        {
            case >= SDL_SCANCODE_1 and <= SDL_SCANCODE_9: return Key.Alpha1 + (place - SDL_SCANCODE_1);
            case SDL_SCANCODE_0: return Key.Alpha0;
            case >= SDL_SCANCODE_KP_1 and <= SDL_SCANCODE_KP_9: return Key.Keypad1 + (place - SDL_SCANCODE_KP_1);
            case >= SDL_SCANCODE_F1 and <= SDL_SCANCODE_F12: return Key.F1 + (place - SDL_SCANCODE_F1);
            case >= SDL_SCANCODE_F13 and <= SDL_SCANCODE_F15: return Key.F13 + (place - SDL_SCANCODE_F13);
        }
        var code = (int)sign;
        if (code is >= 'A' and <= 'Z')
            code += 32;
        // A German ü has code 252 and fails here; its place, two after MINUS, then gives '['.
        if (code is > ' ' and < 127 && Enum.IsDefined((Key)code))
            return (Key)code;
        return place switch
        {
            >= SDL_SCANCODE_A and <= SDL_SCANCODE_Z => Key.A + (place - SDL_SCANCODE_A),
            >= SDL_SCANCODE_MINUS and <= SDL_SCANCODE_SLASH => (Key)SignPlaces[place - SDL_SCANCODE_MINUS],
            SDL_SCANCODE_NONUSBACKSLASH => Key.Less,
            _ => Key.None,
        };
    }

    /// <summary>Where the key lies on a US keyboard: for made-up events.</summary>
    public static SDL_Scancode PlaceOf(Key key)
    {
        // Sign 0 fails the ASCII test, so From goes by place alone. The first match wins: a
        // backslash gives BACKSLASH, not NONUSHASH. Mouse buttons have no place and end in the
        // exception.
        for (var place = SDL_SCANCODE_A; place < SDL_SCANCODE_COUNT; place++)
        {
            if (From(place, 0) == key)
                return place;
        }
        throw new ArgumentException($"No such key on the keyboard: {key}.");
    }

    /// <summary>
    /// SDL counts left, middle, right, but Key has right before middle, so 2 and 3 swap. Button 4
    /// becomes Mouse0 + 3. SyntheticInput.PushButton holds the reverse and must change with it.
    /// </summary>
    public static Key Button(int sdlButton) => sdlButton switch
    {
        1 => Key.Mouse0,
        2 => Key.Mouse2,
        3 => Key.Mouse1,
        >= 4 and <= 7 => Key.Mouse0 + sdlButton - 1,
        _ => Key.None,
    };
}
