/*
 * Builds the definitions of the fighter's defensive skills: shield passives and buffs, stuns, a
 * root, taunts and emergency guards. Each method returns a fresh definition and holds no state;
 * FighterSkills.All collects them. Skills that the tank keeps improving splice rungs from
 * TankRungs onto their ladder, while those without Levels keep their figures on the definition
 * alone. Times are in ticks, ten to the second, as the durations and their descriptions show: 300
 * ticks is 30s.
 */
using static Game.Shared.SkillCatalog;
using static Game.Shared.TankRungs;

namespace Game.Shared;

// Guards, taunts and shield work of the fighter's base class, which the tank carries on to the fourth class.
internal static class FighterGuards
{
    /// <summary>
    /// A zero in the table means the bonus has not opened yet, which is why the description
    /// promises bow resistance from level 2 and P.Def from level 3. Moving those zeros means
    /// rewording it. Levels 3 to 6 raise bow resistance alone, from 0.16 to 0.4.
    /// </summary>
    internal static SkillDef TankShieldMasteryDef()
    {
        return new(TankShieldMastery, "Shield Mastery", BaseClass.Fighter, SkillEffect.None)
        {
            Category = SkillCategory.Passive,
            Description = "Passive. In HEAVY armor with a shield: greatly improves your shield's block chance and defence, your "
                + "resistance to bows from level 2, and your whole P.Def from level 3. In any other armor it does nothing.",
            Levels =
            [
                //  chance block   bows  P.Def    sp
                Rung(0.5f,  0.15f, 0,     0,     3200),
                Rung(0.7f,  0.2f,  0.16f, 0,     3200),
                Rung(0.85f, 0.25f, 0.16f, 0.1f, 28000),
                Rung(0.85f, 0.25f, 0.24f, 0.1f, 35000),
                Rung(0.85f, 0.25f, 0.32f, 0.1f, 40000),
                Rung(0.85f, 0.25f, 0.4f,  0.1f, 50000),
                Rung(1,     0.3f,  0.4f,  0.1f, 74000),
            ],
        };

        // Puts the same gate on every rung: a shield and heavy armor together. A rung built
        // without this helper would lose that condition.
        static SkillLevel Rung(float blockChance, float blockReduction, float bowResist, float defence, int sp) => new()
        {
            SpCost = sp,
            Passive = new PassiveEffect
            {
                RequiresShield = true, RequiredArmor = ArmorWeights.Heavy,
                BlockChancePct = blockChance, BlockReductionPct = blockReduction, BowResist = bowResist, DefencePct = defence,
            },
        };
    }

    /// <summary>
    /// The first rung carries costs only, so its strengths are the ones on the definition: 1800,
    /// 1600 and -0.5, the last being the halved movement. The wall stands for 30s against a
    /// cooldown of 9000 ticks, or 15 minutes.
    /// </summary>
    internal static SkillDef DefensiveWallDef() => new(DefensiveWall, "Defensive Wall", BaseClass.Fighter,
        SkillEffect.BuffDef | SkillEffect.BuffMoveSpeed | SkillEffect.BuffMagicDef | SkillEffect.BuffCancelResist)
    {
        Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly, PhysicalCast = true,
        MpCost = 20, CastTicks = 5, CooldownTicks = 9000, DurationTicks = 300, SpCost = 3400,
        Magnitudes = WallMagnitudes(1800, 1600, -0.5f),
        BuffKey = "defensive_wall", Rank = 1, CountsTowardBuffLimit = false,
        Description = "Raise an impregnable guard for 30s: +1800 P.Def, +1600 M.Def and high cancel resistance, "
            + "but your movement is halved.",
        Levels = [new() { MpCost = 20, SpCost = 3400 }, .. TankDefensiveWallThirdRungs(), .. TankFourthDefensiveWallRungs()],
    };

    /// <summary>
    /// Four base-class rungs come first and the tank's third- and fourth-class rungs follow, so the
    /// order of the list is the order of the levels. The opening rung repeats the definition's 15
    /// MP and 6400 SP; change both together.
    /// </summary>
    internal static SkillDef ShieldShockDef() => new(ShieldShock, "Shield Shock", BaseClass.Fighter, SkillEffect.Stun)
    {
        Category = SkillCategory.Debuff, DebuffSchool = DebuffSchool.Physical, DebuffLandMod = 0.7f,
        MpCost = 15, CastTicks = 10, CooldownTicks = 30, Range = 40, DurationTicks = 90, SpCost = 6400,
        BuffKey = "stun", Rank = 1, SharesLadderKey = true,
        RequiredShield = ShieldGate.Required,
        Description = "Slams the target with your shield, stunning it for 9s. ATK-vs-CON; bosses immune. Requires a shield.",
        Levels =
        [
            new() { MpCost = 15, SpCost = 6400 },
            new() { MpCost = 18, SpCost = 12000 },
            new() { MpCost = 22, SpCost = 22000 },
            new() { MpCost = 26, SpCost = 40000 },
            .. TankShieldShockThirdRungs(), ..TankFourthShieldShockRungs(),
        ],
    };

    /// <summary>
    /// Has no base-class rungs of its own: the whole ladder comes from the tank's third and fourth
    /// class. The 100 ticks are the 10s in the text.
    /// </summary>
    internal static SkillDef StayDef() => new(Stay, "Stay", BaseClass.Fighter, SkillEffect.Root)
    {
        Category = SkillCategory.Debuff, DebuffSchool = DebuffSchool.Physical,
        MpCost = 40, CastTicks = 20, CooldownTicks = 40, Range = 400, DurationTicks = 100, SpCost = 28000,
        BuffKey = "root", Rank = 1, SharesLadderKey = true,
        Description = "Roots the target in place for 10s (it can still act). ATK-vs-CON; bosses immune.",
        Levels = [.. TankStayThirdRungs(), .. TankFourthStayRungs()],
    };

    /// <summary>
    /// Known to players as Taunt, although its id is Provoke. The lock lasts 15 ticks, or 1.5s, on
    /// a 6s cooldown, so holding a monster for longer rests on the threat, which grows by 500 a
    /// rung here.
    /// </summary>
    internal static SkillDef ProvokeDef() => new(Provoke, "Taunt", BaseClass.Fighter, SkillEffect.Taunt)
    {
        Category = SkillCategory.Debuff, PhysicalCast = true,
        CooldownTicks = 60, Range = 400, DurationTicks = 15,
        TauntPower = 4500,
        Description = "Locks a monster onto you briefly and adds to your aggro on it — it does not put you at the top for free.",
        Levels =
        [
            //          sp threat
            TauntRung( 6400, 4500),
            TauntRung(12000, 5000),
            TauntRung(22000, 5500),
            TauntRung(40000, 6000),
            .. TankTauntThirdRungs(), ..TankFourthTauntRungs(),
        ],
    };

    /// <summary>
    /// Levels buy reach, not threat: range goes from 200 to 600 while TauntPower stays at 400.
    /// MobTargetOnly sets it apart from Provoke, which has no such limit.
    /// </summary>
    internal static SkillDef LureDef() => new(Lure, "Lure", BaseClass.Fighter, SkillEffect.Taunt)
    {
        Category = SkillCategory.Debuff, PhysicalCast = true, MobTargetOnly = true,
        MpCost = 12, CooldownTicks = 100, Range = 200, DurationTicks = 30,
        TauntPower = 400,
        Description = "Pulls a single monster onto you without hurting it, so its clan has nothing to answer.",
        Levels =
        [
            LureRung(200, 65,  74000),
            LureRung(400, 80, 170000),
            LureRung(600, 95, 880000, " — beyond a monster's own aggro range"),
        ],
    };

    /// <summary>
    /// The extra text lands between the range and the full stop, so it must bring its own leading
    /// space: the last rung reads "from 600 range — beyond a monster's own aggro range."
    /// </summary>
    private static SkillLevel LureRung(int range, int mp, int sp, string more = "") => new()
    {
        MpCost = mp, SpCost = sp, TauntPower = 400, Range = range,
        Description = $"Pulls ONE monster onto you from {range} range{more}. No damage, so its clan never answers.",
    };

    /// <summary>
    /// Uses the same "stun" key and rank 1 as Shield Shock, but holds for 3s instead of 9s and has
    /// a 15s cooldown instead of 3s.
    /// </summary>
    internal static SkillDef ShieldBashDef() => new(ShieldBash, "Shield Bash", BaseClass.Fighter, SkillEffect.Stun)
    {
        Category = SkillCategory.Debuff, DebuffSchool = DebuffSchool.Physical,
        MpCost = 20, CastTicks = 5, CooldownTicks = 150, DurationTicks = 30,
        BuffKey = "stun", Rank = 1,
        Description = "Bash the target, stunning it for 3s (cannot move or act). ATK-vs-CON; bosses immune.",
    };

    /// <summary>
    /// The magnitude is a share of max HP: 0.08 on a 5,000 HP fighter absorbs 400. Duration and
    /// cooldown are both 150 ticks.
    /// </summary>
    internal static SkillDef AegisDef() => new(Aegis, "Aegis", BaseClass.Fighter, SkillEffect.Shield)
    {
        Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly,
        MpCost = 20, CooldownTicks = 150, DurationTicks = 150,
        Magnitudes = [new(SkillEffect.Shield, 0.08f)],
        BuffKey = "aegis", Rank = 1, CountsTowardBuffLimit = false,
        Description = "Raises a shield that absorbs 8% of your max HP for 15s before HP is hit.",
    };

    /// <summary>
    /// The 0.5 is the share of HP left after the saved blow. The window is 10s and the cooldown
    /// 3000 ticks, or five minutes.
    /// </summary>
    internal static SkillDef LastStandDef() => new(LastStand, "Last Stand", BaseClass.Fighter, SkillEffect.LethalSave)
    {
        Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly,
        MpCost = 30, CooldownTicks = 3000, DurationTicks = 100,
        Magnitudes = [new(SkillEffect.LethalSave, 0.5f)],
        BuffKey = "last_stand", Rank = 1, CountsTowardBuffLimit = false,
        Description = "For 10s, the next blow that would kill you instead leaves you at 50% HP.",
    };

    /// <summary>
    /// Gives the cancel resistance that Defensive Wall also carries, but with no armour and no
    /// slowing, and on a two-minute cooldown.
    /// </summary>
    internal static SkillDef IndomitableDef() => new(Indomitable, "Indomitable", BaseClass.Fighter, SkillEffect.BuffCancelResist)
    {
        Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly,
        MpCost = 40, CooldownTicks = 1200, DurationTicks = 300,
        Magnitudes = [new(SkillEffect.BuffCancelResist, 0.8f)],
        BuffKey = "indomitable", Rank = 1, CountsTowardBuffLimit = false,
        Description = "For 30s your buffs have an 80% chance to resist being cancelled/dispelled.",
    };

    /// <summary>
    /// A cast buff, unlike TankShieldMastery, which shows the same name but works through a
    /// PassiveEffect. It lasts 6000 ticks, or ten minutes, and leaves CountsTowardBuffLimit at its
    /// default where the other self buffs here turn it off.
    /// </summary>
    internal static SkillDef ShieldMasteryDef() => new(ShieldMastery, "Shield Mastery", BaseClass.Fighter,
        SkillEffect.BuffBlockChance | SkillEffect.BuffShieldDef)
    {
        Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly,
        MpCost = 25, CastTicks = 10, CooldownTicks = 10, DurationTicks = 6000,
        Magnitudes = [new(SkillEffect.BuffBlockChance, 0.3f), new(SkillEffect.BuffShieldDef, 0.25f)],
        BuffKey = "shield_mastery", Rank = 1,
        SpCost = 2000,
        Description = "Tank passive: greatly improves your shield's block chance and defence (only while a shield is equipped).",
    };
}
