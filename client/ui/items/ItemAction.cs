using Game.Engine;

namespace Game.Client;

/// <summary>Something that can be done with an item.</summary>
/// <param name="Inert">Looks switched off, but tells why when it is pressed.</param>
internal sealed record ItemAction(string Label, Action Act, bool Inert = false, Color? Color = null);
