namespace Game.Shared;

/// <summary>A skill that a boss may use while its health lies within the given fractions.</summary>
public sealed record BossSkillEntry(string SkillId, float MinHpFraction = 0, float MaxHpFraction = 1);

/// <summary>What happens when a boss's health falls to a fraction.</summary>
/// <param name="AddTemplateId">The mobs that come to its aid.</param>
public sealed record BossPhase(
    float HpFraction,
    string Announce,
    bool Enrage = false,
    string? AddTemplateId = null,
    int AddCount = 0,
    int AddLevelOffset = 0);

/// <summary>How a boss fights, beyond its template.</summary>
/// <param name="EnrageSeconds">0 takes the default.</param>
/// <param name="EnrageSeconds2">0 takes the default.</param>
public sealed record BossProfile(
    BossSkillEntry[] Skills,
    BossPhase[] Phases,
    bool Solo = false,
    bool World = false,
    float HpMult = 1,
    float PAtkMult = 1,
    float MAtkMult = 1,
    float PDefMult = 1,
    float MDefMult = 1,
    int EnrageSeconds = 0,
    int EnrageSeconds2 = 0)
{
    public int Enrage1 => EnrageSeconds > 0 ? EnrageSeconds
        : World ? BossCatalog.WorldEnrage1Seconds : BossCatalog.FieldEnrage1Seconds;

    public int Enrage2 => EnrageSeconds2 > 0 ? EnrageSeconds2
        : World ? BossCatalog.WorldEnrage2Seconds : BossCatalog.FieldEnrage2Seconds;
}
