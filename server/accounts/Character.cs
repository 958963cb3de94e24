using Game.Shared;

namespace Game.Server;

/// <summary>A character as it is kept on disk. While it is in the world its <see cref="Player"/> changes it in place.</summary>
internal sealed class Character
{
    public required int Id { get; init; }
    public required string Name { get; init; }
    public required Race Race { get; init; }
    public required BaseClass BaseClass { get; init; }
    public Gender Gender { get; init; }
    public byte Hair { get; init; }
    public byte HairColor { get; init; }
    public byte Skin { get; init; }
    public DateTime? PendingDeleteAt { get; set; }

    public int Level { get; set; } = 1;
    public long Exp { get; set; } // Gained within the level.
    public int SkillPoints { get; set; }
    public long Gold { get; set; }
    public long SecondsPlayed { get; set; }
    public string Title { get; set; } = ""; // Worn: a category of the boards, a rank of the staff or the own one.
    public string OwnTitle { get; set; } = "";
    public string OwnTitleColor { get; set; } = "";
    public int Hp { get; set; } = int.MaxValue; // Cut to the maximum when the character enters.
    public int Mp { get; set; } = int.MaxValue;
    public float X { get; set; }
    public float Y { get; set; }

    public List<InventoryItemDto> Items { get; init; } = [];
    public Dictionary<string, int> Skills { get; init; } = []; // The level learned, by skill id.
    public string?[] SkillBar { get; set; } = [];
    public List<CharacterQuestState> Quests { get; init; } = [];
    public Dictionary<string, DateOnly> Dailies { get; init; } = []; // When each daily quest was last done.
    public AutoHuntConfigDto? Hunt { get; set; }

    public CharacterSlot ToSlot(int? offlineSecondsLeft) =>
        new(Id, Name, Race, BaseClass, SecondClass: 0, Level, PendingDeleteAt, OfflineSecondsLeft: offlineSecondsLeft);
}
