namespace Game.Shared;

/// <summary>The quest markers of all NPCs in view.</summary>
public sealed record QuestMarks(QuestMark[]? Marks);

public sealed record QuestMark(Guid NpcEntityId, QuestMarkState State);
