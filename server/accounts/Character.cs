using Game.Shared;

namespace Game.Server;

/// <summary>A character as it is kept on disk. While it is in the world its <see cref="Player"/> changes it in place.</summary>
internal sealed class Character
{
    public required int Id { get; init; }
    public required string Name { get; init; }
    public required Race Race { get; set; }
    public required BaseClass BaseClass { get; set; }
    public int SecondClass { get; set; } // 0 for none, as for the two later ones.
    public int ThirdClass { get; set; }
    public int FourthClass { get; set; }
    public int ClassSlot { get; set; } // The place of the class that is played among all that the character has.
    public List<RestingClass> OtherClasses { get; init; } = [];
    public int BoughtSubclassSlots { get; set; } // Opened with tickets.
    public int FilledSubclassSlots { get; set; } // The most at one time: each is rewarded once.
    public List<string> OwnBlessings { get; init; } = []; // What the spirit helpers' "custom" set gives.
    public Gender Gender { get; set; }
    public byte Hair { get; set; }
    public byte HairColor { get; set; }
    public byte Skin { get; set; }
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
    public List<InventoryItemDto> Warehouse { get; init; } = [];
    public List<ShelvedItem> Sold { get; init; } = [];
    public List<ShelvedItem> Deleted { get; init; } = [];
    public HashSet<string> LockedItems { get; init; } = []; // Ids of stackable kinds and of other items, in lower case.
    public int[] PickupMinRarity { get; init; } = new int[ItemCatalog.PickupCategories.Count];
    public Dictionary<int, Guid[]> GearSets { get; init; } = [];
    public CraftBook Crafts { get; init; } = new();
    public Dictionary<string, int> Skills { get; init; } = []; // The level learned, by skill id.
    public bool GodMode { get; set; } // Takes no damage; for staff.
    public string?[] SkillBar { get; set; } = [];
    public List<CharacterQuestState> Quests { get; init; } = [];
    public Dictionary<string, DateOnly> Dailies { get; init; } = []; // When each daily quest was last done.
    public bool Pvp { get; set; } // May strike other players.
    public bool CounterAttack { get; set; }
    public int Karma { get; set; }
    public int PkCount { get; set; }
    public int PvpCount { get; set; }
    public List<string> Friends { get; init; } = []; // Names. Only those who have named each other are friends.
    public List<string> Blocked { get; init; } = [];
    public SocialOptions Refuses { get; set; }
    public LikeBook Likes { get; init; } = new();
    public Bond? Bond { get; set; } // To its mentor.
    public DateTime MentorPenaltyUntil { get; set; }
    public DateTime SeenAt { get; set; } // When the character was last in the world.
    public FavorGauge Favor { get; init; } = new();
    public AutoHuntConfigDto? Hunt { get; set; }
    public List<KeptEffect> Effects { get; init; } = [];
    public Dictionary<string, DateTime> ReusableAt { get; init; } = []; // By skill.

    public ClassLine ClassLine() => Shared.ClassLine.Of(Race, BaseClass, SecondClass, ThirdClass, FourthClass);

    public CharacterSlot ToSlot(int? offlineSecondsLeft) =>
        new(Id, Name, Race, BaseClass, SecondClass, Level, PendingDeleteAt, OfflineSecondsLeft: offlineSecondsLeft);

    /// <summary>Takes some away when it is negative. What nobody can hold is lost.</summary>
    public void GainSkillPoints(long points) =>
        SkillPoints = (int)Math.Clamp(SkillPoints + Math.Clamp(points, -int.MaxValue, int.MaxValue), 0, int.MaxValue);
}
