/*
 * Lists and builds what a third-class warrior learns: a charge, three ten-minute presences, a
 * last-stand buff, the sword strikes and a channelled sword dance. Most builders have a local Rung
 * function that turns a few numbers into a level with its text. The presences leave cost out of
 * their rungs, and Presence adds it from one shared price list. The sword dance is a pair, a
 * channelled skill with the ladder and a stroke it names by id, so both must stay in All.
 */
using static Game.Shared.FighterNumbers;
using static Game.Shared.SkillCatalog;
using static Game.Shared.WarriorStrikes;

namespace Game.Shared;

// The warrior's charge, and what each race of warriors learns with a two-handed sword.
internal static class Warrior3rdRaceSkills
{
    /// <summary>
    /// Power of a single stroke, not of the whole dance. The third class ends at 1875, and
    /// SwordDancePower4 goes on from there in steps of 75.
    /// </summary>
    private static readonly int[] SwordDancePower =
        [375, 490, 600, 715, 790, 900, 1015, 1125, 1240, 1350, 1465, 1540, 1650, 1765, 1875];
    /// <summary>
    /// One entry for each rung of a presence. All three presences read it, so a change reaches each
    /// of them.
    /// </summary>
    private static readonly int[] PresenceMp = [40, 60, 80, 100];
    private static readonly int[] SwordDancePower4 =
        [1950, 2025, 2100, 2175, 2250, 2325, 2400, 2475, 2550, 2625, 2700, 2775, 2850, 2925, 3000];

    /// <summary>
    /// The stroke is listed as a skill in its own right because the dance refers to it only by id.
    /// </summary>
    internal static SkillDef[] All() =>
    [
        WarriorChargeDef(), ChampionPresenceDef(), BerserkerPresenceDef(), SaintsPresenceDef(), WarriorHumanSlashDef(),
        WarriorDemonSlashDef(), WarriorElfSlashDef(), BattleFrenzyDef(), SwordShockDef(), DemonicSmashDef(),
        SwordBlastDef(), WarriorSwordDanceDef(), WarriorSwordDanceStrokeDef(),
    ];

    private static SkillDef WarriorChargeDef()
    {
        // Range, MP and SP on the skill repeat the first rung. The second rung carries the charge
        // into the fourth class: 600 reach instead of 400, at the price F4New gives for level 76.
        return new(WarriorCharge, "Charge", BaseClass.Fighter, SkillEffect.None)
        {
            ChargesToTarget = true, MinChargeDistance = 150, PullSeconds = 1,
            MpCost = 40, CastTicks = 5, CooldownTicks = 50, Range = 400, SpCost = 28000,
            RequiredWeapon = SwordOrBlunt, RequiredHands = WeaponHands.Two,
            Description = "Close the ground to an enemy in one stride. Requires a two-handed sword or blunt.",
            Levels = [Rung(400, 40, (28000, 0)), Rung(600, 50, F4New(76))],
        };

        // Price is a pair, so a written price with no gold and the result of F4New go through the
        // same parameter.
        static SkillLevel Rung(int range, int mp, (int Sp, int Gold) price) => new()
        {
            Range = range, MpCost = mp, SpCost = price.Sp, GoldCost = price.Gold,
            Description = $"Charges to an enemy up to {range} away.",
        };
    }

    private static SkillDef ChampionPresenceDef()
    {
        // Speed and damage are separate arguments because they part at the last rung, 20% against
        // 25%; up to there they are equal.
        return Presence(ChampionPresence, "Champion Presence",
            SkillEffect.BuffAtkSpeed | SkillEffect.BuffPvpSkillDamage | SkillEffect.BuffPvpMagicDamage | SkillEffect.BuffPvpBasicDamage,
            "The bearing of a champion: you swing faster, and you hit PLAYERS harder.",
            [Rung(0.05f, 0.05f), Rung(0.1f, 0.1f), Rung(0.15f, 0.15f), Rung(0.2f, 0.25f)]);

        // One damage value feeds the skill, magic and basic PvP bonuses, which lets the text give
        // a single PvP figure. Cost is left out here and added by Presence.
        static SkillLevel Rung(float speed, float damage) => new()
        {
            Magnitudes =
            [
                new(SkillEffect.BuffAtkSpeed, speed),
                new(SkillEffect.BuffPvpSkillDamage, damage),
                new(SkillEffect.BuffPvpMagicDamage, damage),
                new(SkillEffect.BuffPvpBasicDamage, damage),
            ],
            Description = $"+{speed * 100:0}% attack speed and +{damage * 100:0}% PvP damage for 10 minutes.",
        };
    }

    private static SkillDef BerserkerPresenceDef()
    {
        // Attack is a fraction and accuracy a number of points: the first rung gives +10% P.Atk
        // and +3 accuracy. The accuracy stays at 5 through the second and third rungs, where only
        // the attack grows.
        return Presence(BerserkerPresence, "Berserker Presence", SkillEffect.BuffPhysAtk | SkillEffect.BuffAccuracy,
            "The bearing of a berserker: every blow lands harder and truer.",
            [Rung(0.1f, 3), Rung(0.15f, 5), Rung(0.2f, 5), Rung(0.25f, 7)]);

        static SkillLevel Rung(float attack, int accuracy) => new()
        {
            Magnitudes = [new(SkillEffect.BuffPhysAtk, attack), new(SkillEffect.BuffAccuracy, accuracy, ModifierMode.Flat)],
            Description = $"+{attack * 100:0}% P.Atk and +{accuracy} accuracy for 10 minutes.",
        };
    }

    private static SkillDef SaintsPresenceDef()
    {
        return Presence(SaintsPresence, "Saints Presence",
            SkillEffect.BuffMoveSpeed | SkillEffect.BuffCritRate | SkillEffect.BuffCritDamage,
            "The bearing of a saint: you find the gap more often, open it wider, and move like it.",
            [Rung(0.05f, 0.1f, 3), Rung(0.1f, 0.15f, 5), Rung(0.15f, 0.2f, 5), Rung(0.2f, 0.25f, 7)]);

        // Crit rate is a fraction here, so 0.05 reads as +5%, while speed is flat points. Battle
        // Frenzy gives its crit rate in flat points instead, so the numbers of the two cannot be
        // compared directly.
        static SkillLevel Rung(float rate, float damage, int speed) => new()
        {
            Magnitudes =
            [
                new(SkillEffect.BuffCritRate, rate),
                new(SkillEffect.BuffCritDamage, damage),
                new(SkillEffect.BuffMoveSpeed, speed, ModifierMode.Flat),
            ],
            Description = $"+{rate * 100:0}% crit rate, +{damage * 100:0}% crit damage and +{speed} speed for 10 minutes.",
        };
    }

    // Ten minutes of a better warrior. The rungs bring what they change; what they cost is the same for all three.
    private static SkillDef Presence(string id, string name, SkillEffect effect, string description, SkillLevel[] rungs)
    {
        (int Sp, int Gold)[] price = [(190000, 0), (880000, 0), F4(0, 1), F4(9, 1)];
        // The 6000 ticks are the ten minutes named in the rung texts. The id serves as BuffKey, so
        // the three presences are told apart by key.
        return new(id, name, BaseClass.Fighter, effect)
        {
            Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly, PhysicalCast = true,
            MpCost = PresenceMp[0], CastTicks = 10, CooldownTicks = 50, DurationTicks = 6000, SpCost = price[0].Sp,
            Magnitudes = rungs[0].Magnitudes,
            BuffKey = id, Rank = 1,
            Description = description,
            Levels = Rungs(rungs.Length, i =>
                rungs[i] with { MpCost = PresenceMp[i], SpCost = price[i].Sp, GoldCost = price[i].Gold }),
        };
    }

    private static SkillDef BattleFrenzyDef()
    {
        // Lasts 60s (600 ticks) on a reuse of five minutes (3000 ticks), and needs HP at 30% or
        // below. It is kept out of the buff limit. The magnitudes stand only on the rungs, while
        // the halved MP cost and the healing cut are written on the skill as well, the cut with
        // the first rung's value.
        return new(BattleFrenzy, "Battle Frenzy", BaseClass.Fighter,
            SkillEffect.BuffMoveSpeed | SkillEffect.BuffAtkSpeed | SkillEffect.BuffAccuracy | SkillEffect.BuffCritRate
            | SkillEffect.BuffCritDamage | SkillEffect.BuffCancelResist)
        {
            Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly, PhysicalCast = true,
            MpCost = 40, CastTicks = 20, CooldownTicks = 3000, DurationTicks = 600, SpCost = 120000,
            PhysMpCostPct = 0.5f, BuffHealReceivedPct = -0.6f,
            BuffKey = "battle_frenzy", Rank = 1, CountsTowardBuffLimit = false,
            RequireHpBelowFraction = 0.3f,
            Description = "A last stand: you fight faster, truer and far more savagely — and no healing reaches you while it lasts. "
                + "Usable only at 30% HP or less.",
            Levels =
            [
                //   mp      sp  debuffs buffs speed accuracy swing  crit rate and damage  healing
                Rung(40, 120000, 0.4f, 0.2f, 10, 2, 0.1f,  30, 0.3f,  0.6f),
                Rung(60, 280000, 0.6f, 0.3f, 20, 4, 0.2f,  65, 0.65f, 0.7f),
                Rung(80, 880000, 0.8f, 0.4f, 30, 6, 0.3f, 100, 1,     0.8f),
            ],
        };

        // One ccResist value covers both magical and physical debuffs; cancelResist is separate
        // and guards the warrior's own buffs. The healing cut comes in as a positive share and is
        // negated when stored: 0.7 becomes -0.7 and reads as 70% in the text. Crit rate is flat
        // points but crit damage a fraction, so the last rung's 100 and 1 mean +100 crit rate and
        // +100% crit damage.
        static SkillLevel Rung(int mp, int sp, float ccResist, float cancelResist, int speed, int accuracy, float attackSpeed,
            int critRate, float critDamage, float healingCut) =>
            new()
            {
                MpCost = mp, SpCost = sp,
                CcResistMagical = ccResist, CcResistPhysical = ccResist,
                PhysMpCostPct = 0.5f, HealReceivedPct = -healingCut,
                Magnitudes =
                [
                    new(SkillEffect.BuffMoveSpeed, speed, ModifierMode.Flat),
                    new(SkillEffect.BuffAccuracy, accuracy, ModifierMode.Flat),
                    new(SkillEffect.BuffAtkSpeed, attackSpeed),
                    new(SkillEffect.BuffCritRate, critRate, ModifierMode.Flat),
                    new(SkillEffect.BuffCritDamage, critDamage),
                    new(SkillEffect.BuffCancelResist, cancelResist),
                ],
                Description = $"+{ccResist * 100:0}% debuff resistance, +{cancelResist * 100:0}% buff-removal resistance, "
                    + $"+{speed} speed, +{accuracy} accuracy, +{attackSpeed * 100:0}% attack speed, +{critRate} crit rate and "
                    + $"+{critDamage * 100:0}% crit damage for 60s, and physical skills cost half MP — but healing you receive "
                    + $"is cut by {healingCut * 100:0}%.",
            };
    }

    private static SkillDef WarriorSwordDanceDef()
    {
        // Ten strokes share 20 ticks of channel, one every two ticks. The first rung adds up to 10
        // × 375 = 3750 power if every stroke lands, the last to 10 × 3000 = 30000. No area is set,
        // so the strokes go to the one target.
        return new(WarriorSwordDance, "Saints Sword Dance", BaseClass.Fighter, SkillEffect.PhysicalDamage)
        {
            BlockAccuracy = 1, CanDouble = true, ChannelSkill = WarriorSwordDanceStroke, ChannelShots = 10,
            MpCost = 36, CastTicks = 5, CooldownTicks = 50, Range = 40, Power = 375, DurationTicks = 20, SpCost = 28000,
            RequiredWeapon = WeaponType.AnySword, RequiredHands = WeaponHands.Two,
            Description = "Two seconds of blade: ten strokes at your target.",
            Levels =
            [
                .. Rungs(Warrior3rdLevels.Length, i => Rung(SwordDancePower[i], StrikeMp[i], RogueSp[i], gold: 0)),
                .. F4Rungs(15, 1, (i, sp, gold) => Rung(SwordDancePower4[i], HeavyMp4[i], sp, gold)),
            ],
        };

        // Used for both classes: third-class rungs pass a gold of 0, fourth-class rungs the price
        // that F4Rungs supplies.
        static SkillLevel Rung(int power, int mp, int sp, int gold) => new()
        {
            Power = power, MpCost = mp, SpCost = sp, GoldCost = gold,
            Description = $"Ten strokes over 2s at your target, each for power {power:N0}. Cannot be blocked, can double.",
        };
    }

    /// <summary>
    /// Holds no power or cost; those belong to the dance and its rungs. Range, weapon, block and
    /// double settings repeat those of the dance and should be changed together with them.
    /// </summary>
    private static SkillDef WarriorSwordDanceStrokeDef() => new(WarriorSwordDanceStroke, "Saints Sword Dance", BaseClass.Fighter,
        SkillEffect.PhysicalDamage)
    {
        BlockAccuracy = 1, CanDouble = true,
        Range = 40,
        RequiredWeapon = WeaponType.AnySword, RequiredHands = WeaponHands.Two,
        Description = "One stroke of a sword dance.",
    };
}
