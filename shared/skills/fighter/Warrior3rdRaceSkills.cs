namespace Game.Shared;

// The warrior's charge, and what each race of warriors learns with a two-handed sword.
public static partial class SkillCatalog
{
    public const string WarriorCharge = "warrior_charge";
    public const string ChampionPresence = "champion_presence";
    public const string BerserkerPresence = "berserker_presence";
    public const string SaintsPresence = "saints_presence";
    public const string WarriorHumanSlash = "warrior_human_slash";
    public const string WarriorDemonSlash = "warrior_demon_slash";
    public const string WarriorElfSlash = "warrior_elf_slash";
    public const string BattleFrenzy = "battle_frenzy";
    public const string SwordShock = "sword_shock";
    public const string DemonicSmash = "demonic_smash";
    public const string SwordBlast = "sword_blast";
    public const string WarriorSwordDance = "warrior_sword_dance";
    public const string WarriorSwordDanceStroke = "warrior_sword_dance_stroke";

    internal static SkillDef[] Warrior3rdRaceSkills() =>
    [
        WarriorChargeDef(), ChampionPresenceDef(), BerserkerPresenceDef(), SaintsPresenceDef(), WarriorHumanSlashDef(),
        WarriorDemonSlashDef(), WarriorElfSlashDef(), BattleFrenzyDef(), SwordShockDef(), DemonicSmashDef(),
        SwordBlastDef(), WarriorSwordDanceDef(), WarriorSwordDanceStrokeDef(),
    ];

    private static SkillDef WarriorChargeDef()
    {
        return new(WarriorCharge, "Charge", BaseClass.Fighter, SkillEffect.None)
        {
            ChargesToTarget = true, MinChargeDistance = 150, PullSeconds = 1,
            MpCost = 40, CastTicks = 5, CooldownTicks = 50, Range = 400, SpCost = 28000,
            RequiredWeapon = SwordOrBlunt, RequiredHands = WeaponHands.Two,
            Description = "Close the ground to an enemy in one stride. Requires a two-handed sword or blunt.",
            Levels = [Rung(400, 40, (28000, 0)), Rung(600, 50, F4New(76))],
        };

        static SkillLevel Rung(int range, int mp, (int Sp, int Gold) price) => new()
        {
            Range = range, MpCost = mp, SpCost = price.Sp, GoldCost = price.Gold,
            Description = $"Charges to an enemy up to {range} away.",
        };
    }

    private static SkillDef ChampionPresenceDef()
    {
        return Presence(ChampionPresence, "Champion Presence",
            SkillEffect.BuffAtkSpeed | SkillEffect.BuffPvpSkillDamage | SkillEffect.BuffPvpMagicDamage | SkillEffect.BuffPvpBasicDamage,
            "The bearing of a champion: you swing faster, and you hit PLAYERS harder.",
            [Rung(0.05f, 0.05f), Rung(0.1f, 0.1f), Rung(0.15f, 0.15f), Rung(0.2f, 0.25f)]);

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
            Levels = Rungs(W3FrenzyLevels.Length, Rung),
        };

        static SkillLevel Rung(int i) => new()
        {
            MpCost = W3FrenzyMp[i], SpCost = W3FrenzySp[i],
            CcResistMagical = W3FrenzyCcResist[i], CcResistPhysical = W3FrenzyCcResist[i],
            PhysMpCostPct = 0.5f, HealReceivedPct = -W3FrenzyHealRecv[i],
            Magnitudes =
            [
                new(SkillEffect.BuffMoveSpeed, W3FrenzySpeed[i], ModifierMode.Flat),
                new(SkillEffect.BuffAccuracy, W3FrenzyAcc[i], ModifierMode.Flat),
                new(SkillEffect.BuffAtkSpeed, W3FrenzyAtkSpeed[i]),
                new(SkillEffect.BuffCritRate, W3FrenzyCritRate[i], ModifierMode.Flat),
                new(SkillEffect.BuffCritDamage, W3FrenzyCritDmg[i]),
                new(SkillEffect.BuffCancelResist, W3FrenzyCancelRes[i]),
            ],
            Description = $"+{W3FrenzyCcResist[i] * 100:0}% debuff resistance, +{W3FrenzyCancelRes[i] * 100:0}% "
                + $"buff-removal resistance, +{W3FrenzySpeed[i]} speed, +{W3FrenzyAcc[i]} accuracy, "
                + $"+{W3FrenzyAtkSpeed[i] * 100:0}% attack speed, +{W3FrenzyCritRate[i]} crit rate and "
                + $"+{W3FrenzyCritDmg[i] * 100:0}% crit damage for 60s, and physical skills cost half "
                + $"MP — but healing you receive is cut by {W3FrenzyHealRecv[i] * 100:0}%.",
        };
    }

    private static SkillDef WarriorSwordDanceDef()
    {
        return new(WarriorSwordDance, "Saints Sword Dance", BaseClass.Fighter, SkillEffect.PhysicalDamage)
        {
            BlockAccuracy = 1, CanDouble = true, ChannelSkill = WarriorSwordDanceStroke, ChannelShots = 10,
            MpCost = 36, CastTicks = 5, CooldownTicks = 50, Range = 40, Power = 375, DurationTicks = 20, SpCost = 28000,
            RequiredWeapon = WeaponType.AnySword, RequiredHands = WeaponHands.Two,
            Description = "Two seconds of blade: ten strokes at your target.",
            Levels =
            [
                ..Rungs(Warrior3rdLevels.Length, i => Rung(W3SwordDancePower[i], W3ActiveMp[i], Warrior3rdSp[i], gold: 0)),
                ..F4Rungs(15, 1, (i, sp, gold) => Rung(W4SwordDancePower[i], W4HeavyMp[i], sp, gold)),
            ],
        };

        static SkillLevel Rung(int power, int mp, int sp, int gold) => new()
        {
            Power = power, MpCost = mp, SpCost = sp, GoldCost = gold,
            Description = $"Ten strokes over 2s at your target, each for power {power:N0}. Cannot be blocked, can double.",
        };
    }

    private static SkillDef WarriorSwordDanceStrokeDef() => new(WarriorSwordDanceStroke, "Saints Sword Dance", BaseClass.Fighter,
        SkillEffect.PhysicalDamage)
    {
        BlockAccuracy = 1, CanDouble = true,
        Range = 40,
        RequiredWeapon = WeaponType.AnySword, RequiredHands = WeaponHands.Two,
        Description = "One stroke of a sword dance.",
    };
}
