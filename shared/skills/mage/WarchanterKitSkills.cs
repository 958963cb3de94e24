/*
 * Assembles the Warchanter's kit: passives that work through basic attacks, the surge such a hit
 * can set off, a party heal over time, the melee sound skills and the stances. All is the entry
 * point and runs the builders. The ladders are parallel arrays read by rung index, so arrays used
 * together have to keep matching lengths and order. SoundSpell holds what the weapon-bound spells
 * share, and WcKitPrice prices their rungs as well as those of the shield bash. Combo Mastery
 * refers to the Combo Rush skills only by id, through WcComboRush.
 */
using static Game.Shared.SkillCatalog;
using static Game.Shared.WarchanterStances;

namespace Game.Shared;

// The Warchanter fights hand to hand with sound: blunt weapons, duals or a shield. Its stances are in a file of their own.
internal static class WarchanterKitSkills
{
    private static readonly int[] MagicSwingPower = [10, 12, 13, 14, 15, 16, 17, 18, 20, 21, 23, 24, 25, 26];
    /// <summary>
    /// Its length sets the 28 rungs of both Sound Smash and Acoustic Shock, so SoundMeleeMp must
    /// have no fewer entries.
    /// </summary>
    private static readonly int[] HolyRayPower =
        [42, 52, 57, 63, 66, 68, 71, 74, 77, 79, 82, 84, 87, 88, 90, 91, 93, 94, 96, 99, 100, 101, 102, 103, 105, 106, 108, 109];
    /// <summary>
    /// Each entry is one and a half times the HolyRayPower entry at the same index, with halves
    /// rounded up: 57 gives 85.5, stored as 86. Nothing computes this, so a change to one table has
    /// to be carried into the other by hand if the ratio is to hold.
    /// </summary>
    private static readonly int[] StabElf =
        [63, 78, 86, 95, 99, 102, 107, 111, 116, 119, 123, 126, 131, 132, 135, 137, 140, 141, 144, 149, 150, 152, 153, 155,
         158, 159, 162, 164];
    private static readonly int[] BashTaunt =
        [3250, 3750, 4250, 4500, 4750, 5000, 5250, 5500, 5600, 5700, 5800, 5900, 6000, 6200, 6400, 6600, 6800, 7000, 7200,
         7400, 7600, 7800, 8000, 8200, 8400, 8600, 8800, 9000];
    /// <summary>
    /// Read by Sound Smash, Acoustic Shock and Acoustic Bash, so a change here alters the MP cost
    /// of all three.
    /// </summary>
    private static readonly int[] SoundMeleeMp =
        [36, 43, 47, 50, 55, 56, 58, 62, 65, 68, 70, 75, 78, 80, 82, 84, 86, 88, 90, 92, 95, 98, 100, 102, 104, 106, 108, 110];
    private static readonly int[] MagicStabMp =
        [62, 76, 83, 90, 95, 98, 100, 105, 108, 112, 114, 117, 120, 123, 126, 129, 132, 135, 138, 141, 144, 147, 150, 159,
         168, 177, 186, 195];
    /// <summary>
    /// Entries 0 to 2 are the party's surge and 3 to 5 the attacker's own. ComboCast and
    /// WcComboRush follow the same split, and a reordering must be done in all three.
    /// </summary>
    private static readonly float[] ComboAs = [0.05f, 0.075f, 0.1f, 0.1f, 0.15f, 0.2f];
    private static readonly float[] ComboCast = [0.025f, 0.05f, 0.075f, 0.05f, 0.1f, 0.15f];
    /// <summary>
    /// The three fourth-class tables carry on where the arrays in HarmonyOfRestorationDef end: 100
    /// HP goes on to 110, 10 MP to 11 and the cost of 280 to 290.
    /// </summary>
    private static readonly int[] HotHp4 = [110, 120, 130, 140, 150, 160, 170, 180];
    private static readonly int[] HotMp4 = [11, 12, 13, 14, 15, 16, 17, 18];
    private static readonly int[] HotCost4 = [290, 300, 310, 320, 330, 340, 350, 360];

    private const float WarchanterPvp = 0.5f;
    private const float MagicStabFailPoints = 59;

    // Three for the party, then three for the one who sets them off.
    private static readonly string[] WcComboRush =
        ["wc_combo_rush_1", "wc_combo_rush_2", "wc_combo_rush_3", "wc_combo_rush_4", "wc_combo_rush_5", "wc_combo_rush_6"];

    /// <summary>
    /// The three Combo Masteries differ in id, weapon and chance but set off the same surges. The
    /// Combo Rush rungs must be in the list too, since the masteries hold only their ids.
    /// </summary>
    internal static SkillDef[] All() =>
    [
        MagicSwingDef(), HarmonistDualProficiencyDef(), ManaVampirismDef(),
        ComboMasteryDef(ComboMastery, WeaponType.Blunt, WeaponHands.One, 0.03f, "a one-handed blunt"),
        ComboMasteryDef(ComboMasteryDemon, WeaponType.Blunt, WeaponHands.Two, 0.035f, "a two-handed blunt"),
        ComboMasteryDef(ComboMasteryElf, WeaponType.Dual, WeaponHands.Any, 0.026f, "duals"),
        .. ComboRushRungs(),
        HarmonyOfRestorationDef(), SoundSmashDef(), AcousticShockDef(), AcousticBashDef(), MagicStabDef(),
        ReinforcementDef(), SharpeningDef(), ReinforcementDemonDef(), SharpeningDemonDef(), ReinforcementElfDef(),
        SharpeningElfDef(),
    ];

    /// <summary>
    /// The skill's Power repeats the first entry of MagicSwingPower, so the two must change
    /// together. Fourteen rungs grow in power at the same SP price.
    /// </summary>
    private static SkillDef MagicSwingDef() => new(MagicSwing, "Resonant Strikes", BaseClass.Mage, SkillEffect.None)
    {
        Category = SkillCategory.Passive,
        Power = 10,
        Description = "Passive. Your basic attacks ring with sound instead of steel: they deal MAGIC damage, crit as "
            + "spells do, and can never be blocked.",
        Levels = Rungs(MagicSwingPower.Length, i => new()
        {
            Power = MagicSwingPower[i], SpCost = 36000,
            Description = $"Your basic attack deals magic damage with power {MagicSwingPower[i]}.",
        }),
    };

    /// <summary>
    /// Only the Dual slot of the profile is filled, so no other weapon kind gains from this
    /// passive. One level needs just one mastery profile.
    /// </summary>
    private static SkillDef HarmonistDualProficiencyDef() => new(
        HarmonistDualProficiency, "Harmonist Dual Proficiency", BaseClass.Mage, SkillEffect.None)
    {
        Category = SkillCategory.Passive,
        Description = "Passive. Duals are no longer an untrained weapon for you: they cost you no casting speed, no magic "
            + "attack, and no extra chance for spells to fizzle.",
        Levels = [new() { SpCost = 36000 }],
        WeaponMasteryLevels =
        [
            new() { Dual = new PassiveEffect { MagicFailSelfMult = 0.04f, CastPenaltyMult = 2, MagicPenaltyMult = 2 } },
        ],
    };

    /// <summary>
    /// Levels and WeaponMasteryLevels pair up by position, three of each: the 36000 SP rung drains
    /// 3%, the 390000 SP rung 9%. A new rung needs an entry in both.
    /// </summary>
    private static SkillDef ManaVampirismDef()
    {
        return new(ManaVampirism, "Mana Vampirism", BaseClass.Mage, SkillEffect.None)
        {
            Category = SkillCategory.Passive,
            Description = "Passive. Your basic attacks with a blunt weapon or duals drain mana back to you.",
            Levels = [new() { SpCost = 36000 }, new() { SpCost = 120000 }, new() { SpCost = 390000 }],
            WeaponMasteryLevels = [Drain(0.03f), Drain(0.06f), Drain(0.09f)],
        };

        static WeaponMasteryProfile Drain(float share)
        {
            var effect = new PassiveEffect { ManaVamp = share };
            // One effect object serves both slots, so duals and blunts can't differ in their
            // drain.
            return new() { Dual = effect, Blunt = effect };
        }
    }

    /// <summary>
    /// Rung i sets the party's surge i beside the attacker's surge i + 3. For the one-handed blunt,
    /// rung 0 reads "3% chance on hit: +10% attack and +5% cast speed for you, +5%/+2.5% for the
    /// party, 30s." The reuse of 600 ticks is one minute, twice as long as the surge lasts.
    /// </summary>
    private static SkillDef ComboMasteryDef(string id, WeaponType weapon, WeaponHands hands, float chance, string with)
    {
        int[] sp = [74000, 190000, 880000];
        return new(id, "Combo Mastery", BaseClass.Mage, SkillEffect.None)
        {
            Category = SkillCategory.Passive,
            CooldownTicks = 600, DurationTicks = 300,
            ProcChance = chance, ProcCooldownTicks = 600, ProcSelfRungs = WcComboRush[3..], ProcPartyRungs = WcComboRush[..3],
            RequiredWeapon = weapon, RequiredHands = hands,
            Description = $"Passive. Landing a blow with {with} can send a surge through you and your party — faster attacks "
                + "and faster casting for 30s.",
            Levels = Rungs(sp.Length, i => new()
            {
                SpCost = sp[i],
                Description = $"{chance * 100:0.#}% chance on hit: +{ComboAs[i + 3] * 100:0.#}% attack and "
                    + $"+{ComboCast[i + 3] * 100:0.#}% cast speed for you, "
                    + $"+{ComboAs[i] * 100:0.#}%/+{ComboCast[i] * 100:0.#}% for the party, 30s.",
            }),
        };
    }

    /// <summary>
    /// The index decides everything: the first three go to allies within 800, the last three to the
    /// caster alone. All six share one buff key with ranks 1 to 6, so the attacker's own surge
    /// outranks any of the party's.
    /// </summary>
    private static IEnumerable<SkillDef> ComboRushRungs() => WcComboRush.Select((id, i) =>
        new SkillDef(id, "Combo Rush", BaseClass.Mage, SkillEffect.BuffAtkSpeed | SkillEffect.BuffCastSpeed)
        {
            Category = SkillCategory.Buff,
            TargetMode = i < 3 ? TargetMode.AlliesInRadius : TargetMode.SelfOnly, AreaRadius = i < 3 ? 800 : 0,
            DurationTicks = 300,
            Magnitudes = [new(SkillEffect.BuffAtkSpeed, ComboAs[i]), new(SkillEffect.BuffCastSpeed, ComboCast[i])],
            BuffKey = "wc_combo", Rank = i + 1, CountsTowardBuffLimit = false,
            Description = $"A surge of momentum: +{ComboAs[i] * 100:0.#}% attack speed and +{ComboCast[i] * 100:0.#}% cast speed "
                + "for 30s.",
        });

    private static SkillDef HarmonyOfRestorationDef()
    {
        // These three arrays have fourteen entries each, but HealerSp.Length sets how many are
        // read. A longer HealerSp would run past their end and throw.
        int[] hp = [30, 40, 45, 50, 55, 60, 65, 70, 75, 80, 85, 90, 95, 100];
        // The first eight rungs restore no mana; RestorationRung takes the zero as a sign to leave
        // that effect out.
        int[] mp = [0, 0, 0, 0, 0, 0, 0, 0, 1, 2, 3, 4, 5, 10];
        int[] cost = [65, 70, 75, 80, 85, 90, 95, 100, 110, 120, 130, 140, 150, 280];
        return new(HarmonyOfRestoration, "Harmony of Restoration", BaseClass.Mage,
            SkillEffect.HealOverTime | SkillEffect.RestoreMp)
        {
            Category = SkillCategory.Heal, TargetMode = TargetMode.AlliesInRadius, AreaRadius = 800,
            MpCost = 65, CastTicks = 20, CooldownTicks = 100, Range = 600, DurationTicks = 300,
            BuffKey = "wc_restoration", Rank = 1, CountsTowardBuffLimit = false,
            Replaces = [PartyHeal],
            Description = "A sustained hymn: heals you and your party a little every second for 30s.",
            Levels =
            [
                .. Rungs(HealerSp.Length, i => RestorationRung(hp[i], mp[i], cost[i], HealerSp[i])),
                .. BufferFourthRestorationRungs(),
            ],
        };
    }

    /// <summary>
    /// The 8 matches the length of the three Hot tables, which the callback reads by index; SP and
    /// gold are handed in by F4Rungs.
    /// </summary>
    private static SkillLevel[] BufferFourthRestorationRungs() =>
        F4Rungs(8, 2, (i, sp, gold) => RestorationRung(HotHp4[i], HotMp4[i], HotCost4[i], sp, gold));

    /// <summary>
    /// With mp at 0 the rung gets the healing magnitude alone and a sentence without mana, though
    /// the skill's flags name RestoreMp on every rung. A call with 75 HP and 1 MP gives two flat
    /// magnitudes and "Restores 75 HP and 1 MP per second to the party for 30s." Gold stays 0 for
    /// the third-class rungs, which don't pass it.
    /// </summary>
    private static SkillLevel RestorationRung(int hp, int mp, int mpCost, int sp, int gold = 0)
    {
        var healing = new EffectMagnitude(SkillEffect.HealOverTime, hp, ModifierMode.Flat);
        return new()
        {
            MpCost = mpCost, SpCost = sp, GoldCost = gold,
            Magnitudes = mp == 0 ? [healing] : [healing, new(SkillEffect.RestoreMp, mp, ModifierMode.Flat)],
            Description = mp == 0
                ? $"Restores {hp} HP per second to the party for 30s."
                : $"Restores {hp} HP and {mp} MP per second to the party for 30s.",
        };
    }

    private static SkillDef SoundSmashDef() =>
        SoundSpell(SoundSmash, "Sound Smash", WeaponType.Blunt, HolyRayPower, SoundMeleeMp, [HumanVampiricBolt],
            "A concussive blow of pure sound that rings through armour.") with
        {
            CastTicks = 10,
            CooldownTicks = 100,
        };

    /// <summary>
    /// Passing stunTicks is what turns the shared spell into a stun. The two-handed demand is added
    /// here because SoundSpell takes a weapon type but no grip.
    /// </summary>
    private static SkillDef AcousticShockDef() =>
        SoundSpell(AcousticShock, "Acoustic Shock", WeaponType.Blunt, HolyRayPower, SoundMeleeMp, [],
            "A blow pitched to shatter the senses: magic damage, and the target reels.",
            stunTicks: 50) with
        {
            CastTicks = 10,
            CooldownTicks = 100,
            RequiredHands = WeaponHands.Two,
        };

    /// <summary>
    /// Three seconds of casting and five of reuse, against one and ten for the two blunt spells.
    /// The fail points are set on this spell alone.
    /// </summary>
    private static SkillDef MagicStabDef() =>
        SoundSpell(MagicStab, "Magic Stab", WeaponType.Dual, StabElf, MagicStabMp, [FrostSpikes],
            "A thrust of focused sound — devastating when it holds, and it often does not.") with
        {
            CastTicks = 30,
            CooldownTicks = 50,
            MagicFailPoints = MagicStabFailPoints,
        };

    /// <summary>
    /// Takes its rung count from power, so mp must be at least as long, and neither may be empty
    /// because entry 0 supplies the skill's own values. Cast time and reuse are not set here; each
    /// caller adds them. HolyBolt and HolySpike are replaced by every spell built this way, and
    /// alsoReplaces only extends that list.
    /// </summary>
    private static SkillDef SoundSpell(
        string id, string name, WeaponType weapon, int[] power, int[] mp, string[] alsoReplaces, string description,
        int stunTicks = 0)
    {
        // A single switch for effect flags, debuff school, magnitudes and text, so a spell can't
        // announce a stun it doesn't carry. Without a stun the duration is 0 as well.
        var stuns = stunTicks > 0;
        return new(id, name, BaseClass.Mage, stuns ? SkillEffect.MagicDamage | SkillEffect.Stun : SkillEffect.MagicDamage)
        {
            Category = SkillCategory.Magic, DebuffSchool = stuns ? DebuffSchool.Magical : DebuffSchool.None,
            PvpDamageMult = WarchanterPvp,
            MpCost = mp[0], Range = 40, Power = power[0], DurationTicks = stunTicks,
            BuffKey = id, RequiredWeapon = weapon,
            Replaces = [HolyBolt, HolySpike, .. alsoReplaces],
            Description = description,
            Levels = Rungs(power.Length, i =>
            {
                // One step per rung, where the stances use two. With thirteen third-class rungs,
                // index 12 still costs SP alone and index 13 becomes F4(0, 1), the first that can
                // cost gold.
                var (sp, gold) = WcKitPrice(i, step: 1);
                // The stun's length comes from the skill's DurationTicks, not from the magnitude,
                // which is a flat 1. At ten ticks per second, 50 ticks read as "stuns for 5s".
                return new()
                {
                    Power = power[i], MpCost = mp[i], SpCost = sp, GoldCost = gold,
                    Magnitudes = stuns ? [new(SkillEffect.Stun, 1, ModifierMode.Flat)] : null,
                    Description = stuns
                        ? $"Magic damage, power {power[i]}, and stuns for {stunTicks / 10f:0.#}s."
                        : $"Magic damage, power {power[i]}.",
                };
            }),
        };
    }

    /// <summary>
    /// Aggro is a field of its own beside the stun, not an effect flag. The skill's MpCost of 36
    /// and TauntPower of 3250 repeat the first entries of SoundMeleeMp and BashTaunt, and must
    /// follow them. BashTaunt sets the 28 rungs.
    /// </summary>
    private static SkillDef AcousticBashDef() => new(AcousticBash, "Acoustic Bash", BaseClass.Mage, SkillEffect.Stun)
    {
        Category = SkillCategory.Debuff, DebuffSchool = DebuffSchool.Magical,
        MpCost = 36, CastTicks = 10, CooldownTicks = 100, Range = 40, DurationTicks = 50,
        TauntPower = 3250,
        BuffKey = "acoustic_bash",
        RequiredShield = ShieldGate.Required,
        Description = "A ringing blow off the shield: the target reels, and it turns on you. Requires a shield.",
        Levels = Rungs(BashTaunt.Length, i =>
        {
            var (sp, gold) = WcKitPrice(i, step: 1);
            // The "5s" is typed in and matches DurationTicks = 50 above; a new duration needs a
            // new sentence.
            return new()
            {
                MpCost = SoundMeleeMp[i], SpCost = sp, GoldCost = gold, TauntPower = BashTaunt[i],
                Magnitudes = [new(SkillEffect.Stun, 1, ModifierMode.Flat)],
                Description = $"Stuns for 5s and adds {BashTaunt[i]:N0} aggro, even if the stun fails.",
            };
        }),
    };

    // The first thirteen rungs belong to the third class.
    internal static (int Sp, int Gold) WcKitPrice(int rung, int step) =>
        rung < KitSp.Length ? (KitSp[rung], 0) : F4(rung - KitSp.Length, step);
}
