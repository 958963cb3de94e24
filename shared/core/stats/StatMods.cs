namespace Game.Shared;

/// <summary>
/// Bonuses to a character's derived stats, as sets, masteries and item attributes give them.
/// Write only the fields a bonus sets: <c>new StatMods { PDef = 12, MaxHpPct = 0.05f }</c>.
/// </summary>
public readonly record struct StatMods(
    float MaxHp = 0,
    float MaxHpPct = 0,
    float MaxMp = 0,
    float MaxMpPct = 0,
    float PDef = 0,
    float PDefPct = 0,
    float MDef = 0,
    float MDefPct = 0,
    float PAtk = 0,
    float PAtkPct = 0,
    float MAtk = 0,
    float MAtkPct = 0,
    float Accuracy = 0,
    float AccuracyPct = 0,
    float Evasion = 0,
    float EvasionPct = 0,
    float CritRate = 0,           // physical critical-hit rate added (fraction)
    float CritRatePct = 0,        // physical critical-hit rate, relative
    float CritDamage = 0,         // bonus to the physical critical multiplier
    float CritDamagePct = 0,
    float MagicCritRate = 0,      // fraction
    float AtkSpeedPct = 0,
    float CastSpeedPct = 0,
    float MoveSpeed = 0,
    float MoveSpeedPct = 0,
    float HpRegen = 0,
    float HpRegenPct = 0,
    float MpRegen = 0,
    float MpRegenPct = 0,
    float InterruptResist = 0,    // resistance to having a cast interrupted (fraction)
    float CritDmgResist = 0,      // resistance to critical damage taken (fraction)
    float CritRateResist = 0,     // resistance to being hit critically (fraction)
    float BowResist = 0,          // resistance to bow attacks (fraction)
    float CcResist = 0,           // resistance to crowd control (fraction)
    float RestoreMpPct = 0,
    float Str = 0,                // counts as ATK
    float Agi = 0,
    float Con = 0,
    float Int = 0,                // counts as ATK
    float Wit = 0,
    float Spt = 0,
    float MeleeVamp = 0,          // share of melee damage dealt returned as HP (fraction)
    float SpellVamp = 0,          // share of spell damage dealt returned as HP (fraction)
    float Reflect = 0,            // share of damage taken reflected (fraction)
    float BlockReductionPct = 0,  // damage reduction of a shield block
    float CritRateFlat = 0,       // fraction
    float CritDamageFlat = 0,     // flat damage bonus of critical hits
    float MagicResist = 0,        // magic resistance (fraction)
    float PvpDamageTakenPct = 0,  // change of damage taken from players
    float Atk = 0,                // ATK stat points
    float MagicCritDamage = 0,    // magic critical damage bonus (fraction)
    float MpCostPct = 0)          // a positive value makes skills cheaper
{
    /// <summary>Every field times <paramref name="f"/>; amounts that players read as whole numbers are rounded.</summary>
    public StatMods Scaled(float f) => new(
        MaxHp: MathF.Round(MaxHp * f),
        MaxHpPct: MaxHpPct * f,
        MaxMp: MathF.Round(MaxMp * f),
        MaxMpPct: MaxMpPct * f,
        PDef: MathF.Round(PDef * f),
        PDefPct: PDefPct * f,
        MDef: MathF.Round(MDef * f),
        MDefPct: MDefPct * f,
        PAtk: MathF.Round(PAtk * f),
        PAtkPct: PAtkPct * f,
        MAtk: MathF.Round(MAtk * f),
        MAtkPct: MAtkPct * f,
        Accuracy: MathF.Round(Accuracy * f),
        AccuracyPct: AccuracyPct * f,
        Evasion: MathF.Round(Evasion * f),
        EvasionPct: EvasionPct * f,
        CritRate: CritRate * f,
        CritRatePct: CritRatePct * f,
        CritDamage: CritDamage * f,
        CritDamagePct: CritDamagePct * f,
        MagicCritRate: MagicCritRate * f,
        AtkSpeedPct: AtkSpeedPct * f,
        CastSpeedPct: CastSpeedPct * f,
        MoveSpeed: MathF.Round(MoveSpeed * f),
        MoveSpeedPct: MoveSpeedPct * f,
        HpRegen: HpRegen * f,
        HpRegenPct: HpRegenPct * f,
        MpRegen: MpRegen * f,
        MpRegenPct: MpRegenPct * f,
        InterruptResist: InterruptResist * f,
        CritDmgResist: CritDmgResist * f,
        CritRateResist: CritRateResist * f,
        BowResist: BowResist * f,
        CcResist: CcResist * f,
        RestoreMpPct: RestoreMpPct * f,
        Str: MathF.Round(Str * f),
        Agi: MathF.Round(Agi * f),
        Con: MathF.Round(Con * f),
        Int: MathF.Round(Int * f),
        Wit: MathF.Round(Wit * f),
        Spt: MathF.Round(Spt * f),
        MeleeVamp: MeleeVamp * f,
        SpellVamp: SpellVamp * f,
        Reflect: Reflect * f,
        BlockReductionPct: BlockReductionPct * f,
        CritRateFlat: CritRateFlat * f,
        CritDamageFlat: MathF.Round(CritDamageFlat * f),
        MagicResist: MagicResist * f,
        PvpDamageTakenPct: PvpDamageTakenPct * f,
        Atk: MathF.Round(Atk * f),
        MagicCritDamage: MagicCritDamage * f,
        MpCostPct: MpCostPct * f);

    public static StatTotals Combine(IEnumerable<StatMods> sources)
    {
        var total = default(StatTotals);
        foreach (var source in sources)
            total = total.Add(source);
        return total;
    }
}
