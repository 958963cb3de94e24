namespace Game.Client;

/// <summary>Something the player can do with a key. Two keys may do it.</summary>
/// <param name="id">Part of the settings' names: never change it.</param>
internal sealed class KeyAction(string id, string name, string group, KeyBind first, KeyBind second = default)
{
    public string Id => id;
    public string Name => name;

    /// <summary>The heading it is listed under.</summary>
    public string Group => group;

    public IReadOnlyList<KeyBind> Defaults { get; } = [first, second];
    public KeyBind[] Keys { get; } = [first, second];

    /// <summary>What happens in the world when the key goes down; see <see cref="Hotkeys"/>.</summary>
    public event Action? Pressed;

    /// <returns>Whether the key means anything here.</returns>
    public bool Press()
    {
        Pressed?.Invoke();
        return Pressed != null;
    }
}
