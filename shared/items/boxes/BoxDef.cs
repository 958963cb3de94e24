namespace Game.Shared;

/// <summary>
/// What is in a box. It gives every entry whose chance comes up, unless the player picks <see cref="PickCount"/> of
/// them or exactly one is drawn at random.
/// </summary>
public sealed record BoxDef(string Id, BoxEntry[] Entries, int PickCount = 0, bool OneOf = false);
