/*
 * Defines the classless skills as data and hands them over through All, the single way out of this
 * class. Each private method builds one definition, or an array for a family, and All flattens
 * them into one list; a new method has no effect until All names it. Times are in ticks, ten to
 * the second, and chances and percentages are mostly fractions, so 0.3 means 30%. Buffs that
 * should compete share a BuffKey and differ in Rank. The rules behind flags such as
 * TeleportsToTown are not carried out here; the definitions only switch them on.
 */
using static Game.Shared.CommonBuilders;
using static Game.Shared.SkillCatalog;
using static Game.Shared.SpeedSkills;

namespace Game.Shared;

// What belongs to no class: passives that anyone may learn, potions, held runes, and the skills behind useful items.
internal static class CommonSkills
{
    /// <summary>
    /// An expression body, so each call builds the whole set again; two calls give separate arrays.
    /// Methods that return an array need the spread, single definitions don't.
    /// </summary>
    internal static SkillDef[] All() =>
    [
        HpBoostDef(), TestMagicSkillDef(), TestPhysSkillDef(),
        .. RecoveryPotions(), WarRuneBuffDef(), SpellRuneBuffDef(), GrandRuneBuffDef(),
        .. SpeedBuffs(), ..SpeedPotions(), ..SpeedScrolls(), ..DashBuffs(), ..DashPotions(),
        SpellcasterMasteryDef(), WeaponProficiencyDef(), NoviceGraceDef(),
        EvadeMasteryDef(), PrecisionDef(), DeflectionDef(), BacklashDef(),
        ReturnSkillDef(), UnstuckSkillDef(), SpBottleUseDef(), ScrollReturnSkillDef(), ScrollReturnUltSkillDef(),
        ScrollResurrectSkillDef(), ScrollResurrectUltSkillDef(),
        AngelsProtectionDef(), RiteOfPreservationDef(), UndyingWillDef(),
    ];

    /// <summary>
    /// Eighteen levels whose price changes in kind: the first ten cost only SP, the next two cost
    /// SP and gold, and the last six cost only gold. A zero in a column therefore means that
    /// currency isn't asked for.
    /// </summary>
    private static SkillDef HpBoostDef()
    {
        return new(HpBoost, "HP Boost", BaseClass.Fighter, SkillEffect.None)
        {
            Category = SkillCategory.Passive,
            Description = "Passive. Raises your maximum HP.",
            Levels =
            [
                //           sp         gold    hp
                Rung(      3400,           0,  120),
                Rung(     12000,           0,  200),
                Rung(     40000,           0,  300),
                Rung(     42000,           0,  400),
                Rung(     65000,           0,  500),
                Rung(     80000,           0,  600),
                Rung(    170000,           0,  700),
                Rung(    280000,           0,  800),
                Rung(    390000,           0,  900),
                Rung(    880000,           0, 1000),
                Rung( 6_500_000,   1_000_000, 1100),
                Rung(16_000_000,   1_000_000, 1300),
                Rung(         0,   5_000_000, 1500),
                Rung(         0,  10_000_000, 1700),
                Rung(         0,  30_000_000, 1900),
                Rung(         0,  75_000_000, 2100),
                Rung(         0, 100_000_000, 2300),
                Rung(         0, 100_000_000, 2500),
            ],
        };

        // All three parameters are int, so swapped columns would still compile; keep the order of
        // the table header.
        static SkillLevel Rung(int sp, int gold, int maxHp) =>
            new() { SpCost = sp, GoldCost = gold, Passive = new PassiveEffect { MaxHp = maxHp } };
    }

    /// <summary>
    /// No magnitude is set, so the strength of the hit can't be tuned here; the text points to the
    /// Debug values instead. Ten ticks are the one second it mentions.
    /// </summary>
    private static SkillDef TestMagicSkillDef() => new(TestMagicSkill, "TestMagic", BaseClass.Mage, SkillEffect.MagicDamage)
    {
        Category = SkillCategory.Magic,
        CastTicks = 10, CooldownTicks = 10, Range = 900,
        Description = "TEST ONLY. Magic hit using the Debug TestSkillPower (Flat) + TestSkillMod (Mod): 91·(Flat + "
            + "Mod·√M.Atk)/mDef. Cast 1s. Remove before release.",
    };

    /// <summary>
    /// Leaves Category at its default, unlike the magic twin, and has a shorter range and half the
    /// cast time.
    /// </summary>
    private static SkillDef TestPhysSkillDef() => new(TestPhysSkill, "TestPhys", BaseClass.Fighter, SkillEffect.PhysicalDamage)
    {
        CastTicks = 5, CooldownTicks = 10, Range = 600,
        Description = "TEST ONLY. Physical hit using the Debug TestSkillPower (Flat) + TestSkillMod (Mod): 77·(Flat + "
            + "Mod·P.Atk)/def. Cast 0.5s. Remove before release.",
    };

    /// <summary>
    /// Healing and mana potions use two separate keys, so one of each can run side by side while
    /// two of the same kind compete by rank. Instant Healing has neither key nor duration: it takes
    /// a fraction of max HP at once and leaves no buff to compete.
    /// </summary>
    private static SkillDef[] RecoveryPotions()
    {
        return
        [
            //                                       rank  hp  ticks
            Heals(PotHealMinor,   "Common Healing",   1,   20, 150),
            Heals(PotHeal,        "Uncommon Healing", 2,   70, 150),
            Heals(PotHealGreater, "Rare Healing",     3,  150, 300),
            new(PotHealInstant, "Instant Healing", BaseClass.Fighter, SkillEffect.Heal)
            {
                Category = SkillCategory.Heal,
                Magnitudes = [new(SkillEffect.Heal, 0.3f)],
                Description = "Instantly restores 30% of max HP.",
            },
            Mana(PotManaMinor,   "Common Mana",   1,  20),
            Mana(PotMana,        "Uncommon Mana", 2,  70),
            Mana(PotManaGreater, "Rare Mana",     3, 150),
        ];

        // The duration is an argument because the rare potion runs twice as long: 150 HP for 30
        // seconds gives 4500, against 70 for 15 seconds, or 1050, from the uncommon one.
        static SkillDef Heals(string id, string name, int rank, int perSecond, int ticks) =>
            Recovers(id, name, "potion_heal", rank, SkillEffect.HealOverTime, perSecond, ticks, "HP");

        // Every mana potion runs 150 ticks, so the ranks differ only in strength: the rare one
        // gives 150 MP for 15 seconds, 2250 in all.
        static SkillDef Mana(string id, string name, int rank, int perSecond) =>
            Recovers(id, name, "potion_mana", rank, SkillEffect.RestoreMp, perSecond, 150, "MP");

        // The amount is per second, not per tick, and feeds both the magnitude and the text. The
        // seconds shown come from integer division: 150 ticks read as 15s, but 155 would read the
        // same, so keep ticks a multiple of ten. These buffs don't use up a place under the buff
        // limit.
        static SkillDef Recovers(
            string id, string name, string key, int rank, SkillEffect effect, int perSecond, int ticks, string what) =>
            new(id, name, BaseClass.Fighter, effect)
            {
                Category = SkillCategory.Buff, BuffRow = BuffRow.Consumable, CountsTowardBuffLimit = false,
                DurationTicks = ticks,
                Magnitudes = [new(effect, perSecond, ModifierMode.Flat)],
                BuffKey = key, Rank = rank,
                Description = $"Restores {perSecond} {what} per second for {ticks / 10}s.",
            };
    }

    /// <summary>
    /// The doubling sits in PhysDamageMult rather than in a magnitude, which is why the effect is
    /// None. The key is the rune's own id, so the three runes don't push each other out through a
    /// shared key. The duration is a full hour, though the text ties the buff to holding the rune.
    /// </summary>
    private static SkillDef WarRuneBuffDef() => new(WarRuneBuff, "War Rune", BaseClass.Fighter, SkillEffect.None)
    {
        Category = SkillCategory.Buff, BuffRow = BuffRow.Consumable, CountsTowardBuffLimit = false,
        DurationTicks = 36000,
        PhysDamageMult = 2,
        BuffKey = WarRuneBuff, Rank = 1,
        Description = "War Rune: increases the final PHYSICAL damage ×2 while the rune is held.",
    };

    /// <summary>
    /// Two separate speed gains: a flat 40 cast speed through the magnitude, and CastTimePct, which
    /// the text describes as casts 30% shorter. By that cut alone a cast of 10 ticks takes 7.
    /// </summary>
    private static SkillDef SpellRuneBuffDef() => new(SpellRuneBuff, "Spell Rune", BaseClass.Mage, SkillEffect.BuffCastSpeed)
    {
        Category = SkillCategory.Buff, BuffRow = BuffRow.Consumable, CountsTowardBuffLimit = false,
        DurationTicks = 36000,
        Magnitudes = [new(SkillEffect.BuffCastSpeed, 40, ModifierMode.Flat)],
        MagicDamageMult = 2, CastTimePct = 0.3f,
        BuffKey = SpellRuneBuff, Rank = 1,
        Description = "Spell Rune: the final MAGICAL damage ×2, casts 30% shorter, and cast speed, while the rune is held.",
    };

    /// <summary>
    /// Carries the bonuses of the War Rune and the Spell Rune together. The numbers are repeated,
    /// not shared, so a change to either smaller rune has to be made here too if this one is to
    /// stay their sum.
    /// </summary>
    private static SkillDef GrandRuneBuffDef() => new(GrandRuneBuff, "Grand Rune", BaseClass.Fighter, SkillEffect.BuffCastSpeed)
    {
        Category = SkillCategory.Buff, BuffRow = BuffRow.Consumable, CountsTowardBuffLimit = false,
        DurationTicks = 36000,
        Magnitudes = [new(SkillEffect.BuffCastSpeed, 40, ModifierMode.Flat)],
        PhysDamageMult = 2, MagicDamageMult = 2, CastTimePct = 0.3f,
        BuffKey = GrandRuneBuff, Rank = 1,
        Description = "Grand Rune: increases the final PHYSICAL and MAGICAL damage ×2 and shortens spell cast time while "
            + "the rune is held.",
    };

    /// <summary>
    /// Only the armor rules are data here. The weapon rules in the text have no field in this
    /// definition, so editing the text doesn't change them. Replaces names Weapon Proficiency as
    /// the passive that this one takes over from.
    /// </summary>
    private static SkillDef SpellcasterMasteryDef()
    {
        // One set of penalties serves light armor, heavy armor and no armor alike; -0.5 is the
        // halving the text speaks of. A robe gets its own mods without any penalty.
        var clumsy = new StatMods { AtkSpeedPct = -0.5f, CastSpeedPct = -0.5f };
        return new(SpellcasterMastery, "Spellcaster Mastery", BaseClass.Mage, SkillEffect.None)
        {
            Category = SkillCategory.Passive,
            Replaces = [WeaponProficiency],
            Description = "Passive. A ROBE is a caster's armor: +20% MP regeneration. Light or heavy armor — or none — "
                + "halves your casting and attack speed. Any sword or blunt weapon — wand, staff or mace alike — is a "
                + "weapon you are trained with and costs you nothing; a bow, dual blades or bare hands halve your casting "
                + "speed and magic attack, and make your spells 25x more likely to fizzle.",
            ArmorMasteryLevels =
            [
                new() { Robe = new StatMods { MpRegenPct = 0.2f }, Light = clumsy, Heavy = clumsy, None = clumsy },
            ],
        };
    }

    /// <summary>
    /// Has no payload of its own, but Spellcaster Mastery refers to its id in Replaces, so removing
    /// it means changing that list as well.
    /// </summary>
    private static SkillDef WeaponProficiencyDef() => new(WeaponProficiency, "Weapon Proficiency", BaseClass.Mage, SkillEffect.None)
    {
        Category = SkillCategory.Passive,
        Description = "Passive. Superseded by Spellcaster Mastery.",
    };

    /// <summary>
    /// The level in the text comes from the constant, so the wording follows when the threshold
    /// moves. The definition holds no payload: the waiver itself is not expressed as a field here.
    /// </summary>
    private static SkillDef NoviceGraceDef() => new(NoviceGrace, "Novice's Grace", BaseClass.Fighter, SkillEffect.None)
    {
        Category = SkillCategory.Passive,
        Description = $"Passive. Below level {GameConstants.DeathExpPenaltyMinLevel} you lose NO experience when you die. "
            + "This grace fades once you reach that level.",
    };

    /// <summary>
    /// The text lists all three levels by hand, so a changed or added payload needs the text
    /// changed too.
    /// </summary>
    private static SkillDef EvadeMasteryDef() => LeveledPassive(EvadeMastery, "Evasion Mastery", BaseClass.Fighter,
        "Passive. Dodge floor 10/20/30%.",
        [
            new PassiveEffect { EvadeFloor = 0.1f },
            new PassiveEffect { EvadeFloor = 0.2f },
            new PassiveEffect { EvadeFloor = 0.3f },
        ]);

    /// <summary>
    /// A floor is a minimum, not a bonus: at level two, a 15% chance to hit counts as 20%, while a
    /// 60% chance stays 60%.
    /// </summary>
    private static SkillDef PrecisionDef() => LeveledPassive(Precision, "Precision", BaseClass.Fighter,
        "Passive. Your physical attacks always land at least 10/20/30% of the time.",
        [
            new PassiveEffect { HitFloor = 0.1f },
            new PassiveEffect { HitFloor = 0.2f },
            new PassiveEffect { HitFloor = 0.3f },
        ]);

    /// <summary>
    /// Only the chance grows with the level; the reflected share stays at 1, the full damage. At
    /// level two, a skill that deals 500 has a 30% chance to send back all 500.
    /// </summary>
    private static SkillDef DeflectionDef() => LeveledPassive(Deflection, "Deflection", BaseClass.Fighter,
        "Passive. 15/30% chance to reflect a physical skill's full damage back at its caster.",
        [
            new PassiveEffect { PhysSkillReflectChance = 0.15f, PhysSkillReflectPct = 1 },
            new PassiveEffect { PhysSkillReflectChance = 0.3f, PhysSkillReflectPct = 1 },
        ]);

    /// <summary>
    /// Not made with LeveledPassive, because that helper sets SpCost to 0 and gives levels only a
    /// payload, while these rungs have their own prices and texts. The SpCost here equals that of
    /// the first rung in BacklashRungs; keep them equal.
    /// </summary>
    private static SkillDef BacklashDef() => new(Backlash, "Backlash", BaseClass.Fighter, SkillEffect.None)
    {
        Category = SkillCategory.Passive, SpCost = 6_500_000,
        Description = "Passive. A debuff cast at you may land on its caster instead.",
        Levels = BacklashRungs(),
    };

    /// <summary>
    /// The free way home, paid for in time: 600 ticks are 60 seconds. FragileCast carries the rule
    /// that any damage breaks the channel; the return scrolls leave it out.
    /// </summary>
    private static SkillDef ReturnSkillDef() => new(ReturnSkill, "Return", BaseClass.Fighter, SkillEffect.None)
    {
        Category = SkillCategory.Magic, TargetMode = TargetMode.SelfOnly,
        CastTicks = 600, CooldownTicks = 100, SpCost = 0,
        FixedCast = true, FixedCooldown = true, FragileCast = true, TeleportsToTown = true,
        Description = "Channel 60s to return to the nearest town. ANY damage cancels it. 10s reuse.",
    };

    /// <summary>
    /// SelfOnly although the text speaks of another character: the target mode doesn't say who is
    /// rescued, RescuesCharacter marks that. The cast is 1800 ticks, three times that of Return.
    /// The limit to towns appears only in the text, not as a field.
    /// </summary>
    private static SkillDef UnstuckSkillDef() => new(UnstuckSkill, "Unstuck", BaseClass.Fighter, SkillEffect.None)
    {
        Category = SkillCategory.Magic, TargetMode = TargetMode.SelfOnly,
        CastTicks = 1800, CooldownTicks = 100, SpCost = 0,
        FixedCast = true, FixedCooldown = true, FragileCast = true, RescuesCharacter = true,
        Description = "Channel 180s in town to rescue another character on your account: it is stripped of its equipment, "
            + "loses its blessings and wakes in the starter town. ANY damage cancels it.",
    };

    /// <summary>
    /// GrantsSp and the text read the same constant, so they can't disagree; N0 adds the group
    /// separators. No cast or cooldown is given, so both stay at their defaults.
    /// </summary>
    private static SkillDef SpBottleUseDef() => new(SpBottleUse, "SP Bottle", BaseClass.Fighter, SkillEffect.None)
    {
        Category = SkillCategory.Magic, TargetMode = TargetMode.SelfOnly,
        SpCost = 0, ConsumableId = ItemCatalog.SpBottle, GrantsSp = GameConstants.SpBottleSpGranted,
        Description = $"Drink to gain {GameConstants.SpBottleSpGranted:N0} SP. No gold is returned.",
    };

    /// <summary>
    /// Costs a scroll but takes 10 seconds instead of Return's 60, and has no FragileCast.
    /// ConsumableId must stay the item that offers this skill, since it names what is used up.
    /// </summary>
    private static SkillDef ScrollReturnSkillDef() => new(ScrollReturnSkill, "Scroll of Return", BaseClass.Fighter, SkillEffect.None)
    {
        Category = SkillCategory.Magic, TargetMode = TargetMode.SelfOnly,
        CastTicks = 100, CooldownTicks = 100, SpCost = 0, ConsumableId = ItemCatalog.ScrollReturn,
        FixedCast = true, FixedCooldown = true, TeleportsToTown = true,
        Description = "Use a Scroll of Return: 10s cast, teleport to the nearest town.",
    };

    /// <summary>
    /// CastTicks is left out on purpose of the instant cast that the text promises; adding one
    /// would break it. The cooldown is one second, against ten for the plain scroll.
    /// </summary>
    private static SkillDef ScrollReturnUltSkillDef() => new(ScrollReturnUltSkill, "Ultimate Scroll of Return", BaseClass.Fighter, SkillEffect.None)
    {
        Category = SkillCategory.Magic, TargetMode = TargetMode.SelfOnly,
        CooldownTicks = 10, SpCost = 0, ConsumableId = ItemCatalog.ScrollReturnUltimate,
        FixedCast = true, FixedCooldown = true, TeleportsToTown = true,
        Description = "Use an Ultimate Scroll of Return: INSTANTLY return to the nearest town.",
    };

    /// <summary>
    /// Not SelfOnly and with a range of 600, since it needs a fallen ally as its target. ResExpPct
    /// is left unset, which matches the text: no lost experience comes back. The 30% HP and MP are
    /// only in the text, so they can't be tuned here.
    /// </summary>
    private static SkillDef ScrollResurrectSkillDef() => new(ScrollResurrectSkill, "Scroll of Resurrection", BaseClass.Fighter, SkillEffect.None)
    {
        Category = SkillCategory.Magic,
        CastTicks = 100, CooldownTicks = 100, Range = 600, SpCost = 0, ConsumableId = ItemCatalog.ScrollResurrect,
        FixedCast = true, FixedCooldown = true, Resurrect = true,
        Description = "Channel 10s to revive a fallen ally at 30% HP and MP. Restores none of the experience they lost on "
            + "death. 10s reuse.",
    };

    /// <summary>
    /// Differs from the plain scroll in two values: a cast of 5 ticks, half a second, and ResExpPct
    /// = 1, which gives back all the lost experience.
    /// </summary>
    private static SkillDef ScrollResurrectUltSkillDef() => new(ScrollResurrectUltSkill, "Ultimate Scroll of Resurrection", BaseClass.Fighter, SkillEffect.None)
    {
        Category = SkillCategory.Magic,
        CastTicks = 5, CooldownTicks = 100, Range = 600, SpCost = 0, ConsumableId = ItemCatalog.ScrollResurrectUltimate,
        FixedCast = true, FixedCooldown = true, Resurrect = true, ResExpPct = 1,
        Description = "Revive a fallen ally at 30% HP and MP almost instantly and restore ALL the experience they lost on "
            + "death. 10s reuse.",
    };

    // The three blessings that outlast a death share a key; the stronger one holds.
    private static SkillDef AngelsProtectionDef() => new(AngelsProtection, "Angel's Protection", BaseClass.Fighter, SkillEffect.None)
    {
        Category = SkillCategory.Buff,
        MpCost = 30, CastTicks = 10, CooldownTicks = 100, Range = 600, DurationTicks = 36000, SpCost = 0,
        ConsumableId = ItemCatalog.SkillStone, ConsumableAmount = 5,
        BuffKey = "buff_preservation", Rank = 1,
        FixedCast = true, FixedCooldown = true, KeepsBuffsOnDeath = true,
        Description = "Blesses an ally (or yourself) so their other buffs SURVIVE their next death (only this blessing is "
            + "consumed). Costs 5 Skill Stones. Lasts 60 minutes or until they die.",
    };

    /// <summary>
    /// Rank 2, so it outranks Angel's Protection but yields to Undying Will under the shared key.
    /// Despite its name, AutoResurrect goes with an offer that waits for the player, as the text
    /// says. MpCost, SpCost and ResExpPct stand both on the skill and in its single level and must
    /// be changed together; the gold price stands only in the level. Duration and cooldown are both
    /// 36000 ticks, one hour.
    /// </summary>
    private static SkillDef RiteOfPreservationDef() => new(RiteOfPreservation, "Rite of Preservation", BaseClass.Mage, SkillEffect.None)
    {
        Category = SkillCategory.Buff,
        MpCost = 500, CastTicks = 10, CooldownTicks = 36000, Range = 600, DurationTicks = 36000, SpCost = 500_000_000,
        ConsumableId = ItemCatalog.HolyStone, ConsumableAmount = 5,
        BuffKey = "buff_preservation", Rank = 2,
        KeepsBuffsOnDeath = true, AutoResurrect = true, ResExpPct = 1,
        Description = "Blesses an ally (or yourself): they DIE normally, keep their buffs, and are offered a resurrection "
            + "where they fell at 30% HP and MP, losing NO experience. The offer waits as long as they like. Lasts 60 "
            + "minutes or until it saves them. 60 minute reuse. Consumes 5 Holy Stones.",
        Levels = [new() { MpCost = 500, SpCost = 500_000_000, GoldCost = 100_000_000, ResExpPct = 1 }],
    };

    /// <summary>
    /// The highest rank of the shared key, so a blessing from an ally doesn't displace it. It works
    /// only on the caster, hence no Range. As with Rite of Preservation, the level repeats the
    /// costs given above it, and both copies must agree.
    /// </summary>
    private static SkillDef UndyingWillDef() => new(UndyingWill, "Undying Will", BaseClass.Fighter, SkillEffect.None)
    {
        Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly,
        MpCost = 300, CastTicks = 10, CooldownTicks = 36000, DurationTicks = 36000, SpCost = 500_000_000,
        ConsumableId = ItemCatalog.PhysicalStone, ConsumableAmount = 2,
        BuffKey = "buff_preservation", Rank = 3,
        KeepsBuffsOnDeath = true, AutoResurrect = true, ResExpPct = 1,
        Description = "You DIE normally and keep your buffs, then choose when to rise where you fell at 30% HP and MP, "
            + "losing NO experience — the offer waits as long as you like. Lasts 60 minutes or until it saves you. 60 "
            + "minute reuse. Consumes 2 Physical Stones.",
        Levels = [new() { MpCost = 300, SpCost = 500_000_000, GoldCost = 100_000_000, ResExpPct = 1 }],
    };
}
