/*
 * Adds up bonuses from many sources and applies the sum to a base value. StatMods.Combine starts
 * from the default value, where every field is 0, and calls Add once per source. Zero is neutral
 * both for sums and for Mul, so no sources at all leave a stat unchanged unless it is negative.
 * Apply then turns a flat and a relative total into the final stat: base 100 with +20 and two
 * bonuses of +10 % gives 120 * 1.21 = 145.2. Nothing is capped from above here.
 */
namespace Game.Shared;

/// <summary>
/// The running sum of any number of <see cref="StatMods"/>. Relative multipliers compound, so two
/// bonuses of +10 % make +21 %; everything else adds up.
/// </summary>
public readonly record struct StatTotals(
    float MaxHp = 0, float MaxHpPct = 0, float MaxMp = 0, float MaxMpPct = 0,
    float PDef = 0, float PDefPct = 0, float MDef = 0, float MDefPct = 0,
    float PAtk = 0, float PAtkPct = 0, float MAtk = 0, float MAtkPct = 0,
    float Accuracy = 0, float AccuracyPct = 0, float Evasion = 0, float EvasionPct = 0,
    float CritRate = 0, float CritRatePct = 0, float CritDamage = 0, float CritDamagePct = 0,
    float MagicCritRate = 0, float AtkSpeedPct = 0, float CastSpeedPct = 0, float MoveSpeed = 0,
    float MoveSpeedPct = 0, float HpRegen = 0, float HpRegenPct = 0, float MpRegen = 0,
    float MpRegenPct = 0, float InterruptResist = 0, float CritDmgResist = 0, float CritRateResist = 0,
    float BowResist = 0, float CcResist = 0, float RestoreMpPct = 0, float Str = 0,
    float Agi = 0, float Con = 0, float Int = 0, float Wit = 0,
    float Spt = 0, float MeleeVamp = 0, float SpellVamp = 0, float Reflect = 0,
    float BlockReductionPct = 0, float CritRateFlat = 0, float CritDamageFlat = 0, float MagicResist = 0,
    float PvpDamageTakenPct = 0, float Atk = 0, float MagicCritDamage = 0, float MpCostPct = 0)
{
    /// <summary>
    /// Returns a new value and leaves this one as it was, so the caller must keep the result. The
    /// name alone does not tell how a field combines: RestoreMpPct, PvpDamageTakenPct and MpCostPct
    /// are plain sums, unlike the other Pct fields. A field added to both records needs a line here
    /// too; the constructor's defaults would let a forgotten one compile and stay 0 in the total.
    /// </summary>
    public StatTotals Add(StatMods s) => new(
        MaxHp: MaxHp + s.MaxHp,
        MaxHpPct: Mul(MaxHpPct, s.MaxHpPct),
        MaxMp: MaxMp + s.MaxMp,
        MaxMpPct: Mul(MaxMpPct, s.MaxMpPct),
        PDef: PDef + s.PDef,
        PDefPct: Mul(PDefPct, s.PDefPct),
        MDef: MDef + s.MDef,
        MDefPct: Mul(MDefPct, s.MDefPct),
        PAtk: PAtk + s.PAtk,
        PAtkPct: Mul(PAtkPct, s.PAtkPct),
        MAtk: MAtk + s.MAtk,
        MAtkPct: Mul(MAtkPct, s.MAtkPct),
        Accuracy: Accuracy + s.Accuracy,
        AccuracyPct: Mul(AccuracyPct, s.AccuracyPct),
        Evasion: Evasion + s.Evasion,
        EvasionPct: Mul(EvasionPct, s.EvasionPct),
        CritRate: CritRate + s.CritRate,
        CritRatePct: Mul(CritRatePct, s.CritRatePct),
        CritDamage: CritDamage + s.CritDamage,
        CritDamagePct: Mul(CritDamagePct, s.CritDamagePct),
        MagicCritRate: MagicCritRate + s.MagicCritRate,
        AtkSpeedPct: Mul(AtkSpeedPct, s.AtkSpeedPct),
        CastSpeedPct: Mul(CastSpeedPct, s.CastSpeedPct),
        MoveSpeed: MoveSpeed + s.MoveSpeed,
        MoveSpeedPct: Mul(MoveSpeedPct, s.MoveSpeedPct),
        HpRegen: HpRegen + s.HpRegen,
        HpRegenPct: Mul(HpRegenPct, s.HpRegenPct),
        MpRegen: MpRegen + s.MpRegen,
        MpRegenPct: Mul(MpRegenPct, s.MpRegenPct),
        InterruptResist: InterruptResist + s.InterruptResist,
        CritDmgResist: CritDmgResist + s.CritDmgResist,
        CritRateResist: CritRateResist + s.CritRateResist,
        BowResist: BowResist + s.BowResist,
        CcResist: CcResist + s.CcResist,
        RestoreMpPct: RestoreMpPct + s.RestoreMpPct,
        Str: Str + s.Str,
        Agi: Agi + s.Agi,
        Con: Con + s.Con,
        Int: Int + s.Int,
        Wit: Wit + s.Wit,
        Spt: Spt + s.Spt,
        MeleeVamp: MeleeVamp + s.MeleeVamp,
        SpellVamp: SpellVamp + s.SpellVamp,
        Reflect: Reflect + s.Reflect,
        BlockReductionPct: Mul(BlockReductionPct, s.BlockReductionPct),
        CritRateFlat: CritRateFlat + s.CritRateFlat,
        CritDamageFlat: CritDamageFlat + s.CritDamageFlat,
        MagicResist: MagicResist + s.MagicResist,
        PvpDamageTakenPct: PvpDamageTakenPct + s.PvpDamageTakenPct,
        Atk: Atk + s.Atk,
        MagicCritDamage: MagicCritDamage + s.MagicCritDamage,
        MpCostPct: MpCostPct + s.MpCostPct);

    /// <summary>
    /// Relative bonuses are stored as the distance from 1, so both are raised by 1, multiplied and
    /// lowered again. +50 % and -50 % make 1.5 * 0.5 - 1 = -0.25, not 0. A bonus of -1 holds the
    /// total at -1 whatever else is added, and Apply then gives 0.
    /// </summary>
    public static float Mul(float a, float b) => (a + 1) * (b + 1) - 1;

    /// <summary>The final value of a stat: the flat amount is added before the relative one multiplies.</summary>
    public static float Apply(float baseValue, float flat, float pct) => MathF.Max(0, (baseValue + flat) * (pct + 1));
}
