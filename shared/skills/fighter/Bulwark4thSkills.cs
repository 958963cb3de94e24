/*
 * Builds the skill data for the tank's fourth class: his own strikes, silences, walls and a
 * passive, then a whisp summon and five skills that its spirit uses. All runs the private builders
 * and gathers their results into one array, so a second call builds the definitions again. Skills
 * point at one another by id and not by object: Tauting Wall names its guard in SelfBuff, and
 * Perfect Whisp passes the ids of its spirit's skills. Times are in ticks, ten to the second, as
 * the texts show when set beside the numbers.
 */
using static Game.Shared.SkillCatalog;
using static Game.Shared.TankRungs;

namespace Game.Shared;

// What the tank learns anew in the fourth class, and the extra skills of his greatest whisp.
internal static class Bulwark4thSkills
{
    /// <summary>
    /// The guard and the whisp skills are listed beside the skills that name them, because an id in
    /// SelfBuff or in the summon's list carries no definition of its own. A new builder adds
    /// nothing to the array until it is called here.
    /// </summary>
    internal static SkillDef[] All() =>
    [
        GrappleDef(), NumbingShockDef(), SilencingShockDef(), MagicWallDef(), TautingWallDef(), TautingWallGuardDef(),
        PerfectWhispDef(), WhispGreatHealDef(), WhispManaDef(), WhispGreatArmorBreakDef(), WhispGreatWeaponBreakDef(),
        WhispGreatGravityDef(), VitalOrganProtectionDef(),
    ];

    /// <summary>
    /// Power outside Levels equals that of the first rung, so 2100 has to change in both places.
    /// The stun lasts DurationTicks = 10, or 1s; the rung text spells out that second and the 1.2s
    /// drag by hand, so neither follows a changed field.
    /// </summary>
    private static SkillDef GrappleDef() => new(Grapple, "Grapple", BaseClass.Fighter, SkillEffect.PhysicalDamage | SkillEffect.Stun)
    {
        Category = SkillCategory.Debuff, DebuffSchool = DebuffSchool.Physical, Pulls = true,
        MpCost = 123, CastTicks = 5, CooldownTicks = 150, Range = 600, Power = 2100, DurationTicks = 10, SpCost = 6_500_000,
        BuffKey = "tank_pull_stun", Rank = 1,
        RequiredWeapon = WeaponType.OneHanded,
        Description = "Hauls an enemy across the ground to your side, striking it on arrival and leaving it reeling. "
            + "Requires a sword or a blunt.",
        Levels = T4Rungs(8, 2, (i, sp, gold) =>
        {
            // Over the eight rungs i runs from 0 to 7, so power starts at 2,100 and ends at 2,100
            // + 200 × 7 = 3,500. BashMp4 is read with the same index and needs an entry for each
            // rung.
            var power = 2100 + 200 * i;
            return new()
            {
                Power = power, MpCost = BashMp4[i], SpCost = sp, GoldCost = gold,
                Description = $"Power {power:N0}. Drags the target to you over 1.2s, hits it and stuns it for 1s on arrival.",
            };
        }),
    };

    /// <summary>
    /// The effect is None because the SilencePhysical flag does the work, for 50 ticks, or 5s. The
    /// rungs come from the same helper as those of Silencing Shock, so a change in
    /// TankFourthShieldShockRungs moves both skills.
    /// </summary>
    private static SkillDef NumbingShockDef() => new(NumbingShock, "Numbing Shock", BaseClass.Fighter, SkillEffect.None)
    {
        Category = SkillCategory.Debuff, DebuffSchool = DebuffSchool.Physical, DebuffLandMod = 0.5f, SilencePhysical = true,
        MpCost = 123, CastTicks = 20, CooldownTicks = 60, Range = 40, DurationTicks = 50, SpCost = 6_500_000,
        BuffKey = "silence_physical", Rank = 1, SharesLadderKey = true,
        RequiredShield = ShieldGate.Required,
        Description = "A blow to the nerve: the target's body will not perform a skill for 5s, though it can still swing. "
            + "Requires a shield.",
        Levels = TankFourthShieldShockRungs(),
    };

    /// <summary>
    /// The magical twin of Numbing Shock, with its own flag, school and reach, lasting 100 ticks,
    /// or 10s. The buff keys of the two differ, so the silences do not compete for one key on a
    /// target.
    /// </summary>
    private static SkillDef SilencingShockDef() => new(SilencingShock, "Silencing Shock", BaseClass.Fighter, SkillEffect.None)
    {
        Category = SkillCategory.Debuff, DebuffSchool = DebuffSchool.Magical, DebuffLandMod = 0.7f, SilenceMagical = true,
        MpCost = 123, CastTicks = 15, CooldownTicks = 60, Range = 150, DurationTicks = 100, SpCost = 6_500_000,
        BuffKey = "silence_magical", Rank = 1, SharesLadderKey = true,
        RequiredShield = ShieldGate.Required,
        Description = "Smothers the words of a spell before they are spoken: the target's magical skills fail for 10s. "
            + "Requires a shield.",
        Levels = TankFourthShieldShockRungs(),
    };

    /// <summary>
    /// The gold from T4Rungs does not go straight into a rung: FirstWallGold takes it together with
    /// the index and returns the price. MP stays at 50 on all rungs, so only defence and price
    /// change.
    /// </summary>
    private static SkillDef MagicWallDef()
    {
        // One entry for each of the eight rungs asked of T4Rungs; a ninth rung without a ninth
        // entry would fail with an index out of range. The first entry is repeated as 4000 in the
        // definition's own Magnitudes and has to match it.
        int[] defence = [4000, 4200, 4400, 4600, 4800, 5000, 5500, 6000];
        return new(MagicWall, "Magic Wall", BaseClass.Fighter, SkillEffect.BuffMagicDef)
        {
            Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly, PhysicalCast = true,
            MpCost = 50, CastTicks = 5, CooldownTicks = 6000, DurationTicks = 300, SpCost = 6_500_000,
            Magnitudes = [new(SkillEffect.BuffMagicDef, 4000, ModifierMode.Flat)],
            BuffKey = "magic_wall", Rank = 1, CountsTowardBuffLimit = false,
            Description = "A ward against spellcraft for 30s: a great deal more magic defence, and no cost to your footing.",
            Levels = T4Rungs(8, 2, (i, sp, gold) => new()
            {
                Magnitudes = [new(SkillEffect.BuffMagicDef, defence[i], ModifierMode.Flat)],
                MpCost = 50, SpCost = sp, GoldCost = FirstWallGold(i, gold),
                Description = $"+{defence[i]:N0} M.Def for 30s.",
            }),
        };
    }

    /// <summary>
    /// Two durations are at work: the taunt on enemies lasts this skill's 30 ticks, or 3s, while
    /// the caster's guard lasts the 300 ticks of its own definition. Radius, taunt power and MP
    /// stand both here and in the single rung, so a balance change must touch both, and the text as
    /// well.
    /// </summary>
    private static SkillDef TautingWallDef() => new(TautingWall, "Tauting Wall", BaseClass.Fighter, SkillEffect.Taunt)
    {
        Category = SkillCategory.Debuff, TargetMode = TargetMode.EnemiesInRadius, AreaRadius = 800, PhysicalCast = true,
        MpCost = 200, CastTicks = 5, CooldownTicks = 6000, Range = 800, DurationTicks = 30, SpCost = 150_000_000,
        TauntPower = 11400, SelfBuff = TautingWallGuard,
        Description = "Roars at everything within 800 — each of them turns on you for 3s and adds 11,400 to your aggro — and then "
            + "you plant yourself: +5,000 P.Def, +4,500 M.Def and high cancel resistance for 30s, at a fifth of your movement.",
        Levels = [new() { MpCost = 200, SpCost = 150_000_000, GoldCost = 10_000_000, AreaRadius = 800, TauntPower = 11400 }],
    };

    /// <summary>
    /// Comes up through Tauting Wall's SelfBuff, and so has an SP cost of zero and no Levels. The
    /// movement share is -0.8, which leaves 1 - 0.8 = 0.2 of the speed, the ×0.20 of the text.
    /// </summary>
    private static SkillDef TautingWallGuardDef() => new(TautingWallGuard, "Tauting Wall", BaseClass.Fighter,
        SkillEffect.BuffDef | SkillEffect.BuffMoveSpeed | SkillEffect.BuffMagicDef | SkillEffect.BuffCancelResist)
    {
        Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly,
        DurationTicks = 300, SpCost = 0,
        Magnitudes = WallMagnitudes(5000, 4500, -0.8f),
        BuffKey = "tauting_wall", Rank = 1, CountsTowardBuffLimit = false,
        Description = "+5,000 P.Def, +4,500 M.Def and high cancel resistance for 30s; your movement drops to ×0.20.",
    };

    private static SkillDef PerfectWhispDef()
    {
        return WhispSummonSkills.WhispSummon(PerfectWhisp, "Perfect Whisp",
            "Calls a spirit that does a little of everything — mends, refuels, and wears your enemy down.",
            [WhispClear, WhispGreatHeal, WhispMana, WhispGreatArmorBreak, WhispGreatWeaponBreak, WhispGreatGravity],
            Rungs(6, Rung));

        static SkillLevel Rung(int i)
        {
            // The first rung is priced as a new skill at 80. Later rungs are priced through F4
            // from index 4 on: i = 1 gives F4(4, 2) and i = 5 gives F4(8, 2).
            var (sp, gold) = i == 0 ? F4New(80) : F4(i + 3, 2);
            // The MP table is entered two places in: rung 0 reads SummonMp4[2] and rung 5 reads
            // SummonMp4[7], so it needs at least eight entries.
            return new() { MpCost = WhispSummonSkills.SummonMp4[i + 2], SpCost = sp, GoldCost = gold };
        }
    }

    /// <summary>
    /// Has six rungs, as many as Perfect Whisp: power goes from 900 to 900 + 20 × 5 = 1,000. The
    /// rungs set no SP, gold or MP; those costs stand on the summon.
    /// </summary>
    private static SkillDef WhispGreatHealDef() => new(WhispGreatHeal, "Whisp Great Heal", BaseClass.Mage, SkillEffect.Heal)
    {
        Category = SkillCategory.Heal,
        CastTicks = 10, CooldownTicks = 200, Power = 900,
        Description = "The whisp mends its master.",
        Levels = Rungs(6, i => new() { Power = 900 + 20 * i }),
    };

    /// <summary>
    /// Uses the same step of 20 as the heal but from a lower base, so it doubles from 100 to 200
    /// over the six rungs.
    /// </summary>
    private static SkillDef WhispManaDef() => new(WhispMana, "Whisp Mana", BaseClass.Mage, SkillEffect.RestoreMp)
    {
        Category = SkillCategory.Heal,
        CastTicks = 10, CooldownTicks = 300, Power = 100,
        Description = "The whisp pours a little of itself back into its master.",
        Levels = Rungs(6, i => new() { Power = 100 + 20 * i }),
    };

    /// <summary>
    /// The M.Def loss goes under the BuffMagicDef flag, which is why a buff effect stands in a
    /// debuff. Both shares are handed to the helper, and without Levels they are fixed here at 0.3
    /// and 0.15.
    /// </summary>
    private static SkillDef WhispGreatArmorBreakDef() => new(WhispGreatArmorBreak, "Whisp Armor Break", BaseClass.Mage,
        SkillEffect.DebuffDef | SkillEffect.BuffMagicDef)
    {
        Category = SkillCategory.Debuff, DebuffSchool = DebuffSchool.Magical,
        CastTicks = 10, CooldownTicks = 100, Range = 400, DurationTicks = 150,
        Magnitudes = WhispSkills.WhispArmorBreakMagnitudes(0.3f, 0.15f),
        BuffKey = "armor_break", Rank = 1, SharesLadderKey = true,
        Description = "The whisp frays an enemy's guard for 15s: −30% P.Def, −15% M.Def.",
    };

    /// <summary>
    /// The cooldown of 100 ticks is shorter than the 150 the debuff lasts, so the next cast comes
    /// due before the last one has run out.
    /// </summary>
    private static SkillDef WhispGreatWeaponBreakDef() => new(WhispGreatWeaponBreak, "Whisp Weapon Break", BaseClass.Mage,
        SkillEffect.DebuffAtk)
    {
        Category = SkillCategory.Debuff, DebuffSchool = DebuffSchool.Magical,
        CastTicks = 10, CooldownTicks = 100, Range = 400, DurationTicks = 150,
        Magnitudes = [new(SkillEffect.DebuffAtk, 0.15f)],
        BuffKey = "weapon_break", Rank = 1, SharesLadderKey = true,
        Description = "The whisp blunts an enemy's weapon and their magic alike for 15s: −15%.",
    };

    /// <summary>
    /// Attack speed and cast speed are separate effects, so each has its own flag and its own
    /// magnitude; a change to the 23% must be made in both entries and in the text.
    /// </summary>
    private static SkillDef WhispGreatGravityDef() => new(WhispGreatGravity, "Whisp Gravity", BaseClass.Mage,
        SkillEffect.DebuffAtkSpeed | SkillEffect.DebuffCastSpeed)
    {
        Category = SkillCategory.Debuff, DebuffSchool = DebuffSchool.Magical,
        CastTicks = 10, CooldownTicks = 100, Range = 400, DurationTicks = 150,
        Magnitudes = [new(SkillEffect.DebuffAtkSpeed, 0.23f), new(SkillEffect.DebuffCastSpeed, 0.23f)],
        BuffKey = "gravity", Rank = 1, SharesLadderKey = true,
        Description = "The whisp weighs an enemy down for 15s: −23% attack and cast speed.",
    };

    private static SkillDef VitalOrganProtectionDef()
    {
        return new(VitalOrganProtection, "Vital Organ Protection", BaseClass.Fighter, SkillEffect.None)
        {
            Category = SkillCategory.Passive, SpCost = 150_000_000,
            Passive = Protection(),
            Description = "Passive. You have learned where you are soft, and you no longer stand that way: assassins' blows find "
                + "their mark 30% less often against you.",
            Levels =
            [
                new()
                {
                    SpCost = 150_000_000, GoldCost = 10_000_000, Passive = Protection(),
                    Description = "Blows land on you 30% less often.",
                },
            ],
        };

        // A function keeps 0.3 in one place while the definition and its only rung each get an
        // object of their own. Both texts write the 30% by hand.
        static PassiveEffect Protection() => new() { BlowResist = 0.3f };
    }
}
