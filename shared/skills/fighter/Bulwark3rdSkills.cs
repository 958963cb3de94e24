/*
 * Defines a tank's taunts, debuffs, defensive passives and shield blows, gathered by All. Most
 * active skills join two runs of rungs: BulwarkRungs gives an index into the third-class tables,
 * and T4Rungs gives an index, SP and gold for eight fourth-class rungs. A local Rung helper
 * usually turns the numbers into a level with its text, and gold is added afterwards by "with".
 * Aggravated State differs: its passive sets off six payload buffs, found by id. Times are in
 * ticks, ten to the second.
 */
using static Game.Shared.SkillCatalog;
using static Game.Shared.TankRungs;

namespace Game.Shared;

// The tank's third class, with the fourth-class rungs of the same skills.
internal static class Bulwark3rdSkills
{
    /// <summary>
    /// Eight entries, to match the 8 passed to T4Rungs. Both smashes read it, and it starts above
    /// the last third-class power, 4,200 after 4,000.
    /// </summary>
    private static readonly int[] SmashPower4 = [4200, 4600, 5000, 5400, 5800, 6400, 6800, 7200];

    /// <summary>
    /// Shared by both smashes. Power stands still at 1,200 from index 1 to 3; over those rungs the
    /// penalties do the growing.
    /// </summary>
    private static readonly int[] SmashPower =
        [1000, 1200, 1200, 1200, 1400, 1600, 1800, 2000, 2200, 2400, 2700, 3000, 3300, 3700, 4000];

    // Freeze slows by this share, and the smash cuts the critical rate by as much.
    private static readonly float[] FreezeShare =
        [0.3f, 0.31f, 0.33f, 0.35f, 0.37f, 0.4f, 0.43f, 0.45f, 0.47f, 0.5f, 0.5f, 0.5f, 0.5f, 0.5f, 0.5f];

    /// <summary>
    /// The six payloads are one buff in two strengths, self and party, at three rungs. Their ids
    /// appear again in TankAggravatedStateDef, in the same order of rungs, so a payload moved to
    /// another id must be moved there too.
    /// </summary>
    internal static SkillDef[] All() =>
    [
        CharmDef(), MassProvokeDef(), IntimidateDef(), FreezeDef(), FinalDefenseDef(), TankAggravatedStateDef(),
        AggravatedPayload(TankAggravatedSelf, attack: 0.03f, skillPower: 0.1f, party: false),
        AggravatedPayload(TankAggravatedSelf2, attack: 0.05f, skillPower: 0.15f, party: false),
        AggravatedPayload(TankAggravatedSelf3, attack: 0.07f, skillPower: 0.2f, party: false),
        AggravatedPayload(TankAggravatedParty, attack: 0.02f, skillPower: 0.1f, party: true),
        AggravatedPayload(TankAggravatedParty2, attack: 0.03f, skillPower: 0.15f, party: true),
        AggravatedPayload(TankAggravatedParty3, attack: 0.05f, skillPower: 0.2f, party: true),
        TankShieldReinforcementDef(), ShieldSmashRateDef(), ShieldSmashPowerDef(),
    ];

    /// <summary>
    /// SkillEffect is None because the pull is switched on by Charms, and the threat by TauntPower.
    /// Range, SP and threat at the top repeat the first rung. The land modifier of 0.7 stands only
    /// here, so it holds for the whole ladder.
    /// </summary>
    private static SkillDef CharmDef() => new(Charm, "Charm", BaseClass.Fighter, SkillEffect.None)
    {
        Category = SkillCategory.Debuff, DebuffSchool = DebuffSchool.Magical, DebuffLandMod = 0.7f,
        CooldownTicks = 60, Range = 400, DurationTicks = 30, SpCost = 6400,
        Charms = true, TauntPower = 4500, BuffKey = "charm", Rank = 1,
        Replaces = ["taunt_lock"],
        Description = "Lures an enemy: it walks helplessly toward you, and remembers who called it.",
        Levels = TankCharmRungs(),
    };

    /// <summary>
    /// The longest ladder here: four rungs written by hand come before the two usual runs. Entry i
    /// of BulwarkRungs is therefore level index 4 + i, and adding or removing a hand-written row
    /// shifts the later ones.
    /// </summary>
    private static SkillLevel[] TankCharmRungs()
    {
        return
        [
            //       sp threat range
            Rung( 6400, 4500, 400, ""),
            Rung(12000, 5000, 400, ""),
            Rung(22000, 5500, 400, ""),
            Rung(40000, 6000, 400, ""),
            .. BulwarkRungs(i => Rung(TankSp[i], Threat[i], BulwarkRange(i), " for 3s")),
            .. TankFourthCharmRungs(),
        ];

        // Rung knows nothing of gold, so the price is put on the finished level by "with". Range
        // no longer grows and is fixed at 800.
        static SkillLevel[] TankFourthCharmRungs() => T4Rungs(8, 2, (i, sp, gold) =>
            Rung(sp, Threat4[i], 800, " for 3s") with { GoldCost = gold });

        // The time argument is only a piece of text, with its own leading space; the real length
        // is the 30 ticks on the definition. Passing an empty string gives "Lures an enemy toward
        // you and adds 4,500 to your aggro on it."
        static SkillLevel Rung(int sp, int threat, float range, string time) => new()
        {
            SpCost = sp, Range = range, TauntPower = threat,
            Description = $"Lures an enemy toward you{time} and adds {threat:N0} to your aggro on it.",
        };
    }

    private static SkillDef MassProvokeDef()
    {
        // Threat climbs by 200 a rung up to index 10, then by 300. The formulas meet there, since
        // 4000 + 200 * 10 and 3000 + 300 * 10 are both 6,000, so there is no jump: index 11 gives
        // 6,300 and index 14 gives 7,200. Moving the limit without changing the constants would
        // break that join.
        return new(MassProvoke, "Mass Taunt", BaseClass.Fighter, SkillEffect.Taunt)
        {
            Category = SkillCategory.Debuff, TargetMode = TargetMode.EnemiesInRadius, AreaRadius = 400, PhysicalCast = true,
            MpCost = 40, CastTicks = 5, CooldownTicks = 300, DurationTicks = 30, SpCost = 28000,
            TauntPower = 4000,
            Description = "Roars at everything around you: each of them turns on you for 3s and carries the grudge afterwards.",
            Levels =
            [
                .. BulwarkRungs(i => Rung(ControlMp[i], TankSp[i], i < 11 ? 4000 + 200 * i : 3000 + 300 * i)),
                .. TankFourthMassTauntRungs(),
            ],
        };

        // Goes on from 7,200 with a wider step: 7,480 at index 0 and 11,400 at index 7.
        static SkillLevel[] TankFourthMassTauntRungs() => T4Rungs(8, 2, (i, sp, gold) =>
            Rung(ControlMp4[i], sp, 7480 + 560 * i) with { GoldCost = gold });

        // Sets the radius again in the rung, and the text quotes 400 as well. A wider taunt needs
        // the definition, this line and the text changed together.
        static SkillLevel Rung(int mp, int sp, int threat) => new()
        {
            MpCost = mp, SpCost = sp, AreaRadius = 400, TauntPower = threat,
            Description = $"Taunts everything within 400 for 3s and adds {threat:N0} to your aggro on each.",
        };
    }

    /// <summary>
    /// Only price and range change between rungs, so they have no text of their own and the
    /// description above speaks for them. The fear always lasts 100 ticks, 10s. The key "fear" is
    /// marked as shared, so this effect meets others under the same key by rank.
    /// </summary>
    private static SkillDef IntimidateDef() => new(Intimidate, "Intimidate", BaseClass.Fighter, SkillEffect.Fear)
    {
        Category = SkillCategory.Debuff, DebuffSchool = DebuffSchool.Physical,
        MpCost = 40, CooldownTicks = 50, Range = 600, DurationTicks = 100, SpCost = 28000,
        BuffKey = "fear", Rank = 1, SharesLadderKey = true,
        Description = "Terrifies an enemy for 10s: it cannot act, and runs where its feet take it. ATK-vs-CON; bosses immune.",
        Levels =
        [
            .. BulwarkRungs(i => new() { MpCost = ControlMp[i], SpCost = TankSp[i], Range = BulwarkRange(i) }),
            .. TankFourthFearRungs(),
        ],
    };

    /// <summary>
    /// Takes MP from ControlMp4, the table that Mass Taunt and Freeze use for their fourth-class
    /// rungs as well; a change there moves all three.
    /// </summary>
    private static SkillLevel[] TankFourthFearRungs() => T4Rungs(8, 2, (i, sp, gold) =>
        new() { MpCost = ControlMp4[i], SpCost = sp, GoldCost = gold, Range = 800 });

    private static SkillDef FreezeDef()
    {
        // The base magnitude of 0.3 repeats FreezeShare[0]. Rank stays 1 on the whole ladder
        // though the slow deepens, so rank says nothing about which Freeze is stronger.
        return new(Freeze, "Freeze", BaseClass.Fighter, SkillEffect.Slow)
        {
            Category = SkillCategory.Debuff, DebuffSchool = DebuffSchool.Magical,
            MpCost = 40, CooldownTicks = 30, Range = 600, DurationTicks = 300, SpCost = 28000,
            Magnitudes = [new(SkillEffect.Slow, 0.3f)],
            BuffKey = "slow", Rank = 1, SharesLadderKey = true,
            Description = "Chills an enemy for 30s, cutting its movement.",
            Levels =
            [
                .. BulwarkRungs(i => Rung(FreezeShare[i], ControlMp[i], TankSp[i], BulwarkRange(i))),
                .. TankFourthFreezeRungs(),
            ],
        };

        static SkillLevel[] TankFourthFreezeRungs()
        {
            // Picks up above the third-class ceiling of 0.5 and ends at 0.65. It needs eight
            // entries, as T4Rungs is asked for eight rungs.
            float[] slow = [0.55f, 0.55f, 0.6f, 0.6f, 0.6f, 0.65f, 0.65f, 0.65f];
            return T4Rungs(8, 2, (i, sp, gold) => Rung(slow[i], ControlMp4[i], sp, 800) with { GoldCost = gold });
        }

        // The slow is a fraction of movement: 0.3 leaves a speed of 100 at 70 and prints as 30%.
        // The magnitude must be set in the rung, since that is what grows.
        static SkillLevel Rung(float slow, int mp, int sp, float range) => new()
        {
            Magnitudes = [new(SkillEffect.Slow, slow)], MpCost = mp, SpCost = sp, Range = range,
            Description = $"Cuts an enemy's movement by {slow * 100:0}% for 30s.",
        };
    }

    // The HP bands are a rule of combat; here stand only their prices and texts.
    private static SkillDef FinalDefenseDef() => new(FinalDefense, "Final Defense", BaseClass.Fighter, SkillEffect.None)
    {
        Category = SkillCategory.Passive, SpCost = 28000,
        Description = "Passive. The worse it is going, the harder you are: below 75% HP, below 50% and below 25% each raise your "
            + "P.Def (and, in the lower two bands, your M.Def).",
        Levels =
        [
            new()
            {
                // In each rung P.Def goes up by one, two and three times the first figure, and
                // M.Def by nothing, half and all of it: here 5, 10, 15 and 0, 2.5, 5. Editing
                // these words changes no bonus.
                SpCost = 28000,
                Description = "Below 75% HP +5% P.Def; below 50% +10% P.Def and +2.5% M.Def; below 25% +15% P.Def and +5% M.Def.",
            },
            new()
            {
                SpCost = 74000,
                Description = "Below 75% HP +7% P.Def; below 50% +14% P.Def and +3.5% M.Def; below 25% +21% P.Def and +7% M.Def.",
            },
            new()
            {
                SpCost = 120000,
                Description = "Below 75% HP +10% P.Def; below 50% +20% P.Def and +5% M.Def; below 25% +30% P.Def and +10% M.Def.",
            },
        ],
    };

    /// <summary>
    /// Goes off when the tank is hit, through ProcOnDamaged, rather than when he strikes. The self
    /// and party lists run in parallel with the three levels. The pause of 250 ticks is shorter
    /// than the payload's 300, so the buff can be renewed before it runs out.
    /// </summary>
    private static SkillDef TankAggravatedStateDef() => new(TankAggravatedState, "Aggravated State", BaseClass.Fighter, SkillEffect.None)
    {
        Category = SkillCategory.Passive, SpCost = 120000,
        ProcChance = 0.15f, ProcCooldownTicks = 250, ProcOnDamaged = true,
        ProcSelfRungs = [TankAggravatedSelf, TankAggravatedSelf2, TankAggravatedSelf3],
        ProcPartyRungs = [TankAggravatedParty, TankAggravatedParty2, TankAggravatedParty3],
        Description = "Passive. Taking a hit has a 15% chance to rouse you and your party: more attack power, attack speed and "
            + "physical skill power for 30s.",
        Levels = [new() { SpCost = 74000 }, new() { SpCost = 120000 }, new() { SpCost = 320000 }],
    };

    // The tank's own share outranks the one that his party gets.
    private static SkillDef AggravatedPayload(string id, float attack, float skillPower, bool party) => new(id, "Aggravated State",
        BaseClass.Fighter,
        SkillEffect.BuffAtk | SkillEffect.BuffAtkSpeed | SkillEffect.BuffPveSkillDamage | SkillEffect.BuffPvpSkillDamage)
    {
        Category = SkillCategory.Buff, AreaRadius = 900, DurationTicks = 300,
        Magnitudes =
        [
            new(SkillEffect.BuffAtk, attack),
            new(SkillEffect.BuffAtkSpeed, attack),
            new(SkillEffect.BuffPveSkillDamage, skillPower),
            new(SkillEffect.BuffPvpSkillDamage, skillPower),
        ],
        BuffKey = "aggravated_state", Rank = party ? 1 : 2, CountsTowardBuffLimit = false,
        Description = $"+{attack * 100:0}% P.Atk and attack speed, +{skillPower * 100:0}% physical skill power, for 30s.",
    };

    /// <summary>
    /// A toggle, so it has no duration and lasts on MP: 15 to start and 15 for each second, or 900
    /// more for a full minute. P.Def is a flat 300, but the block chance is a share of what the
    /// tank has, so 20% becomes 30%. Both heavy armour and a shield are required.
    /// </summary>
    private static SkillDef TankShieldReinforcementDef() => new(TankShieldReinforcement, "Shield Reinforcement", BaseClass.Fighter,
        SkillEffect.BuffDef | SkillEffect.BuffBlockChance)
    {
        Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly, Toggle = true,
        MpCost = 15, MpPerSecond = 15, SpCost = 120000,
        Magnitudes = [new(SkillEffect.BuffDef, 300, ModifierMode.Flat), new(SkillEffect.BuffBlockChance, 0.5f)],
        BuffKey = "shield_reinforcement", Rank = 1, CountsTowardBuffLimit = false,
        RequiredArmor = ArmorWeights.Heavy, RequiredShield = ShieldGate.Required,
        Description = "Stance. Brace behind your shield: +300 P.Def and half again your block chance, for 15 MP a second.",
    };

    private static SkillDef ShieldSmashRateDef()
    {
        // Goes with FreezeShare index by index and levels off at the same place, index 9, where
        // the pair is 0.5 and 0.25. It must be as long as SmashPower.
        float[] magicRate =
            [0.05f, 0.06f, 0.08f, 0.1f, 0.12f, 0.15f, 0.18f, 0.2f, 0.22f, 0.25f, 0.25f, 0.25f, 0.25f, 0.25f, 0.25f];
        // The penalties are plain fields, not effect flags, so the skill counts as physical damage
        // only. The physical one comes from FreezeShare, so retuning Freeze's third-class slow
        // also changes this blow.
        return new(ShieldSmashRate, "Shield Smash - Rate", BaseClass.Fighter, SkillEffect.PhysicalDamage)
        {
            MpCost = 62, CastTicks = 10, CooldownTicks = 60, Range = 40, Power = 1000, DurationTicks = 300, SpCost = 28000,
            CritRatePenalty = 0.3f, MagicCritRatePenalty = 0.05f,
            BuffKey = "smash_rate", Rank = 1,
            Replaces = [Strike], RequiredShield = ShieldGate.Required,
            Description = "Slams an enemy with your shield and leaves it clumsy for 30s: much less likely to land a critical blow, "
                + "on either channel. Requires a shield.",
            Levels =
            [
                .. BulwarkRungs(i => Rung(SmashPower[i], SmashMp[i], TankSp[i], FreezeShare[i], magicRate[i])),
                .. TankFourthSmashRateRungs(),
            ],
        };

        // The penalties stay at the third-class peak, 50% and 25%; these rungs bring more power
        // alone. MP now comes from BashMp4 instead of SmashMp.
        static SkillLevel[] TankFourthSmashRateRungs() => T4Rungs(8, 2, (i, sp, gold) =>
            Rung(SmashPower4[i], BashMp4[i], sp, 0.5f, 0.25f) with { GoldCost = gold });

        // The parameter magicRate hides the table of the same name and holds one rung's value. The
        // first rung reads "Power 1,000; −30% P.Crit rate and −5% M.Crit rate for 30s."
        static SkillLevel Rung(int power, int mp, int sp, float rate, float magicRate) => new()
        {
            Power = power, MpCost = mp, SpCost = sp, CritRatePenalty = rate, MagicCritRatePenalty = magicRate,
            Description = $"Power {power:N0}; −{rate * 100:0}% P.Crit rate and −{magicRate * 100:0}% M.Crit rate for 30s.",
        };
    }

    private static SkillDef ShieldSmashPowerDef()
    {
        // Read with magicDamage, SmashPower and SmashMp at the same index, so all four need equal
        // length. Both penalty tables stop growing at index 9, with 0.35 and 0.15.
        float[] damage =
            [0.15f, 0.17f, 0.19f, 0.22f, 0.24f, 0.26f, 0.28f, 0.31f, 0.33f, 0.35f, 0.35f, 0.35f, 0.35f, 0.35f, 0.35f];
        float[] magicDamage =
            [0.03f, 0.04f, 0.05f, 0.07f, 0.08f, 0.09f, 0.11f, 0.12f, 0.13f, 0.15f, 0.15f, 0.15f, 0.15f, 0.15f, 0.15f];
        // Twin of the rate smash: same power, cost, cast and cooldown, and it replaces Strike too.
        // The separate key "smash_power" keeps its debuff distinct from "smash_rate". The base
        // penalties, 0.15 and 0.03, repeat the first entries of the two tables.
        return new(ShieldSmashPower, "Shield Smash - Power", BaseClass.Fighter, SkillEffect.PhysicalDamage)
        {
            MpCost = 62, CastTicks = 10, CooldownTicks = 60, Range = 40, Power = 1000, DurationTicks = 300, SpCost = 28000,
            CritDamagePenalty = 0.15f, MagicCritDamageDebuff = 0.03f,
            BuffKey = "smash_power", Rank = 1,
            Replaces = [Strike], RequiredShield = ShieldGate.Required,
            Description = "Slams an enemy with your shield and blunts its critical blows for 30s — when it does crit, it hurts far "
                + "less. Requires a shield.",
            Levels =
            [
                .. BulwarkRungs(i => Rung(SmashPower[i], SmashMp[i], TankSp[i], damage[i], magicDamage[i])),
                .. TankFourthSmashPowerRungs(),
            ],
        };

        // Holds the penalties at 35% and 15% while power goes from 4,200 to 7,200.
        static SkillLevel[] TankFourthSmashPowerRungs() => T4Rungs(8, 2, (i, sp, gold) =>
            Rung(SmashPower4[i], BashMp4[i], sp, 0.35f, 0.15f) with { GoldCost = gold });

        // The two penalties belong to different fields, physical and magical, and are both floats,
        // so swapped arguments would compile and weaken the wrong one. They are fractions of
        // critical damage, not of the whole hit.
        static SkillLevel Rung(int power, int mp, int sp, float damage, float magicDamage) => new()
        {
            Power = power, MpCost = mp, SpCost = sp, CritDamagePenalty = damage, MagicCritDamageDebuff = magicDamage,
            Description = $"Power {power:N0}; −{damage * 100:0}% P.Crit damage and −{magicDamage * 100:0}% M.Crit damage for 30s.",
        };
    }
}
