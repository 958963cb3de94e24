namespace Game.Shared;

/// <summary>
/// What can be learned about a target. Chances and resistances are fractions; texts are finished lines.
/// </summary>
public sealed record TargetDetails(
    Guid Id,
    string Name,
    int Level,
    bool IsMob,
    int Hp,
    int MaxHp,
    int Mp,
    int MaxMp,
    int PAtk,
    int MAtk,
    int PDef,
    int MDef,
    int Accuracy,
    int Evasion,
    float CritChance,
    float BowResist,
    float CritResist,
    string[]? Passives,
    string[]? Effects,
    string[]? Drops = null, // Absent unless the request asked for it.
    int Con = 0,
    int Atk = 0,
    int Wit = 0,
    int Agi = 0,
    int Spt = 0,
    float MoveSpeed = 0,
    float AttackSpeedMult = 1,
    float CastSpeedMult = 1,
    float AttackRange = 0,
    float MagicCritChance = 0,
    float CritDamage = 0, // The multiplier less 1.
    float MeleeVamp = 0,
    float SpellVamp = 0,
    float CooldownReduction = 0,
    float HpRegen = 0,
    float MpRegen = 0,
    int InterruptResist = 0, // Whole per cent.
    float CritDmgResist = 0,
    float MagicResist = 0,
    string Rank = "", // The name of a MobRank; empty for a player.
    string[]? Skills = null,
    bool Aggressive = false,
    string SocialClan = ""); // Empty for a mob that fights alone.
