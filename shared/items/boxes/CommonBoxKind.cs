namespace Game.Shared;

/// <summary>A kind of random Common box, and the stems of the gear that it can hold.</summary>
public sealed record CommonBoxKind(string Kind, string Label, IReadOnlyList<string> Stems);
