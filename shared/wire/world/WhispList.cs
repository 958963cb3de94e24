namespace Game.Shared;

/// <summary>Every summoned whisp in view.</summary>
public sealed record WhispList(WhispDto[]? Whisps);

public sealed record WhispDto(string SummonSkillId, Guid OwnerId, string Name, float X, float Y, int SecondsLeft);
