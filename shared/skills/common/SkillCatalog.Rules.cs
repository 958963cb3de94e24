namespace Game.Shared;

// Questions that the rules ask about skills of one kind.
public static partial class SkillCatalog
{
    public const string BalanceTank = "class_balance_tank";
    public const string BalanceWarrior = "class_balance_warrior";
    public const string BalanceRogue = "class_balance_rogue";
    public const string BalanceArcher = "class_balance_archer";
    public const string BalanceNuker = "class_balance_nuker";
    public const string BalanceHealer = "class_balance_healer";
    public const string BalanceFighter = "class_balance_fighter";
    public const string BalanceMage = "class_balance_mage";

    public const string Deflection = "deflection";

    internal const int PotionBuffTicks = 12000;
    internal const int ScrollBuffTicks = 36000;
    internal const int MageBlessingLevel = 7;
    internal const WeaponType SwordOrBlunt = WeaponType.AnySword | WeaponType.AnyBlunt;

    public static IReadOnlyList<string> ClassBalanceIds { get; } =
        [BalanceTank, BalanceWarrior, BalanceRogue, BalanceArcher, BalanceNuker, BalanceHealer, BalanceFighter, BalanceMage];

    /// <summary>The form of a buff consumable, told by how long its wrapper lasts.</summary>
    public static BuffForm ConsumableBuffForm(SkillDef wrapper) => wrapper.DurationTicks switch
    {
        ScrollBuffTicks => BuffForm.Scroll,
        PotionBuffTicks => BuffForm.Potion,
        _ => BuffForm.None,
    };

    public static bool IsRuneBuff(string? skillId) =>
        skillId is "rune_war" or "rune_spell" or "rune_grand" or "rune_favor_keep" or "rune_blessing_boost"
        || Get(skillId) is { } skill && !skill.RewardsAt(1).IsNeutral;

    /// <summary>The ids are kept for balancing; no skill carries one yet.</summary>
    public static string ClassBalanceFor(Archetype? archetype, BaseClass cls) => archetype switch
    {
        Archetype.Tank => BalanceTank,
        Archetype.Warrior => BalanceWarrior,
        Archetype.Rogue => BalanceRogue,
        Archetype.Archer => BalanceArcher,
        Archetype.Healer => BalanceHealer,
        Archetype.Nuker => BalanceNuker,
        _ => cls == BaseClass.Mage ? BalanceMage : BalanceFighter,
    };

    public static string? ReflectIdFor(Archetype? archetype) => archetype == Archetype.Warrior ? Deflection : null;

    // No archetype has a floor or a reflection of its own yet.
    public static PassiveEffect? FloorPassiveFor(Archetype? archetype, int level, Discipline? discipline = null) => null;

    public static PassiveEffect? ReflectPassiveFor(Archetype? archetype, int level) => null;

    /// <summary>The blessing that a race's mages learn at <see cref="MageBlessingLevel"/>.</summary>
    public static string? MageBlessingFor(Race race) => race switch
    {
        Race.Human => HumanBlessing,
        Race.Elf => ElfBlessing,
        Race.Demon => DemonBlessing,
        _ => null,
    };

    /// <summary>The level at which a monster casts its spells.</summary>
    public static int MobSpellLevel(int mobLevel) =>
        Math.Max(1, MobSpellSkills.MobSpellRungs.Count(rung => rung.MobLevel <= mobLevel));

    /// <summary>The twins that a race's Lightbringer learns in the third class.</summary>
    public static IEnumerable<ClassSkill> LightbringerTwinsFor(Race race) =>
        from twin in WarchanterTwins.WcSingleTwins
        where twin.Race == race
        select new ClassSkill(twin.TwinId, twin.LearnLevel, SpCost: twin.SpCost);

    /// <summary>Their further rungs in the fourth class, one for each level given.</summary>
    public static IEnumerable<ClassSkill> LightbringerFourthTwinsFor(Race race, int[] bands) =>
        from twin in WarchanterTwins.WcSingleTwins
        where twin.Race == race && twin.FourthMpCosts is not null
        from rung in bands.Select((level, i) => new ClassSkill(twin.TwinId, level, SkillLevel: i + 2))
        select rung;

    /// <summary>The power of a warlord's shouts in the fourth class, rung by rung.</summary>
    public static IReadOnlyList<int> W4WaraoeShoutPower => FighterNumbers.SlashPower4;

    /// <summary>Whether a whisp casts this skill, not its master.</summary>
    public static bool IsWhispSkill(string id) => id.StartsWith("whisp_", StringComparison.Ordinal);
}
