using Game.Shared;

namespace Game.Server;

/// <summary>What a fight needs to know of a creature.</summary>
internal readonly record struct FightStats(
    int MaxHp,
    int MaxMp,
    int PAtk = 0,
    int MAtk = 0,
    int PDef = 1,
    int MDef = 1,
    int Accuracy = 0,
    int Evasion = 0,
    float CritChance = 0,
    float Reach = GameConstants.MeleeRange,
    int SwingTicks = GameConstants.MobAttackIntervalTicks,
    WeaponType Weapon = WeaponType.None,
    int Con = 0,
    int Atk = 0,
    int Agi = 0,
    int Spt = 0,
    float MagicCritChance = 0);
