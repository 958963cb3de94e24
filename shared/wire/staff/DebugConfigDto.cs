namespace Game.Shared;

/// <summary>The tuning values of the server, for staff. Rates are multipliers, caps of 0 mean no cap.</summary>
public sealed record DebugConfigDto(
    float ExpRate,
    float SpRate,
    float DropChanceRate,
    float GoldRate,
    int KarmaBase,
    float KarmaConsecGrowth, // A factor for each kill in a row.
    float KarmaLevelGrowth, // A factor for each level of difference.
    int KarmaLossPerDeath,
    int KarmaLossPerMob,
    int IdleCapSeconds,
    int OfflineCapSeconds,
    int GraceSeconds,
    int TestSkillPower = 0,
    float TestSkillMod = 1,
    float RegenIntervalSeconds = 3,
    float ConRegenBase = 1.03f,
    int MobRegenDivisor = 30000, // A fighting mob regains its hit points divided by this each second.
    float MobRegenPctIdle = 0.05f, // A fraction of its hit points a second.
    float FreeClassChange = 0, // 1 for on, 0 for off, as the next one.
    float FreeBuffs = 0,
    int FavorPerMinute = 40);
