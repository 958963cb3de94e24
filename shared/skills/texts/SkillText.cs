/*
 * Turns the stat values of passives, masteries, sets and buffs into short display lines such as
 * "Max HP +50". Passive, Mods and Buff hand their values to Flat, for plain amounts, or to Pct,
 * for fractions shown times 100, and these two add no line for a value next to zero. ArmorMastery
 * and WeaponMastery build one list for each armor or weapon family and pass them to BySource,
 * which merges families with equal text. No state is kept between calls.
 */
namespace Game.Shared;

/// <summary>
/// Says in short lines what the numbers of a skill, a mastery or a set mean for the player. Every list is new and belongs to
/// the caller.
/// </summary>
public static partial class SkillText
{
    /// <summary>
    /// Gives only the plus, zero included, because a negative number prints its own minus: Pct
    /// turns -0.2 into "-20%".
    /// </summary>
    public static string Sign(float v) => v >= 0 ? "+" : "";

    /// <summary>
    /// Ten ticks make a second. Dividing by a decimal keeps the tenth that integer division would
    /// drop: 15 gives "1.5s", 20 gives "2s".
    /// </summary>
    public static string Secs(int ticks) => $"{ticks / 10m:0.#}s";

    /// <summary>
    /// Wraps the overload below in a fresh list, for callers such as WeaponMastery that need the
    /// lines of one effect by themselves.
    /// </summary>
    public static List<string> Passive(PassiveEffect p)
    {
        var lines = new List<string>();
        Passive(p, lines);
        return lines;
    }

    /// <summary>
    /// Appends to the caller's list, so Passives can gather several effects in one. A stat with a
    /// flat and a percent part can yield two lines under one label, told apart by the percent sign.
    /// </summary>
    public static void Passive(PassiveEffect p, List<string> into)
    {
        // The list may already hold lines of earlier effects, so the length on entry is needed at
        // the end to tell whether this effect added any.
        var before = into.Count;
        Flat(into, "Max HP", p.MaxHp);
        Pct(into, "Max HP", p.MaxHpPct);
        Flat(into, "Max MP", p.MaxMp);
        Pct(into, "Max MP", p.MaxMpPct);
        Flat(into, "P.Def", p.Defence);
        Pct(into, "P.Def", p.DefencePct);
        Flat(into, "M.Def", p.MagicDefence);
        Pct(into, "M.Def", p.MagicDefencePct);
        Flat(into, "Attack", p.Attack);
        Pct(into, "Attack", p.AttackPct);
        Flat(into, "P.Atk", p.PhysAtk);
        Pct(into, "P.Atk", p.PhysAtkPct);
        Flat(into, "M.Atk", p.MagAtk);
        Pct(into, "M.Atk", p.MagAtkPct);
        Flat(into, "Accuracy", p.Accuracy);
        Flat(into, "Evasion", p.Evasion);
        Pct(into, "Crit rate", p.CritRate);
        Pct(into, "Blow rate", p.BlowRate);
        Pct(into, "Crit damage", p.CritDamage);
        Flat(into, "Crit damage", p.CritDamageFlat);
        Pct(into, "Magic crit", p.MagicCritRate);
        Flat(into, "HP regen/s", p.HpRegen);
        Flat(into, "MP regen/s", p.MpRegen);
        Pct(into, "HP regen", p.HpRegenPct);
        Pct(into, "MP regen", p.MpRegenPct);
        Pct(into, "Atk speed", p.AtkSpeedPct);
        Pct(into, "Cast speed", p.CastSpeedPct);
        Flat(into, "Cast speed", p.CastSpeedFlat);
        Pct(into, "Move speed", p.MoveSpeedPct);
        // The sign is turned so that the line tells the change of the delay itself: a CooldownPct
        // of 0.1 reads "Reuse delay -10%".
        Pct(into, "Reuse delay", -p.CooldownPct);
        Flat(into, "ATK", p.Atk);
        Flat(into, "CON", p.Con);
        Flat(into, "AGI", p.Agi);
        Flat(into, "WIT", p.Wit);
        Flat(into, "SPT", p.Spt);
        Pct(into, "Block chance (with a shield)", p.BlockChancePct);
        Pct(into, "Shield damage reduction (with a shield)", p.BlockReductionPct);
        Flat(into, "Bow range (with a bow)", p.BowRange);
        Flat(into, "Interrupt power", p.InterruptPower);
        Pct(into, "Interrupt resist", p.InterruptResist);
        Pct(into, "Crit rate resist", p.CritRateResist);
        Pct(into, "Crit dmg resist", p.CritDmgResist);
        Pct(into, "Bow resist", p.BowResist);
        Pct(into, "Blow resist", p.BlowResist);
        Pct(into, "Magic resist", p.MagicResist);
        Pct(into, "Cancel resist", p.CancelResistPct);
        Pct(into, "Melee vamp", p.MeleeVamp);
        Pct(into, "Spell vamp", p.SpellVamp);
        Pct(into, "PvE skill dmg", p.PveSkillDamagePct);
        Pct(into, "PvE magic dmg", p.PveMagicDamagePct);
        Pct(into, "PvE basic dmg", p.PveBasicDamagePct);
        Pct(into, "PvP skill dmg", p.PvpSkillDamagePct);
        Pct(into, "PvP magic dmg", p.PvpMagicDamagePct);
        Pct(into, "PvP basic dmg", p.PvpBasicDamagePct);
        Pct(into, "Min evade chance", p.EvadeFloor);
        Pct(into, "Min hit chance", p.HitFloor);
        // This is a factor, so 1 means no change and Flat or Pct would not fit: 1.5 reads "×1.5",
        // and 1 or less gives no line.
        if (p.MagicFailMod > 1)
            into.Add($"Enemy spells fizzle ×{p.MagicFailMod:0.##}");
        Pct(into, "Dodge physical skills", p.SkillEvadeChance);
        // The chance alone decides whether the line appears. A chance of 0.15 with a strength of
        // 0.5 reads "15% of the time, for 50% damage".
        if (p.PhysSkillReflectChance > 0)
            into.Add($"Reflect physical skills {p.PhysSkillReflectChance * 100:0.#}% of the time, for {p.PhysSkillReflectPct * 100:0.#}% damage");
        Pct(into, "Reflect debuffs", p.DebuffReflectChance);
        Pct(into, "Reflect CON debuffs", p.DebuffReflectPhysChance);
        Pct(into, "Reflect SPT debuffs", p.DebuffReflectMagicChance);
        Flat(into, "Heal power", p.HealPowerFlat);
        Pct(into, "Heal power", p.HealPowerPct);
        Flat(into, "Heal received", p.HealReceivedFlat);
        Pct(into, "Heal received", p.HealReceivedPct);

        // Comes last, since it qualifies the lines that this call added. For an effect without
        // lines it is left out, as it would otherwise seem to belong to the effect before it.
        if (into.Count > before && (p.RequiresShield || p.RequiredArmor != ArmorWeights.None))
            into.Add("— only with " + ArmorGate.Describe(p.RequiredArmor, p.RequiresShield ? ShieldGate.Required : ShieldGate.Any));
    }

    /// <summary>All that a skill gives as long as it is learned; nothing for null.</summary>
    public static List<string> Passives(SkillDef? def, int level)
    {
        var lines = new List<string>();
        // Each passive is followed by its own condition, so the conditions of two passives do not
        // mix. Equal stats of two passives are listed twice, not summed.
        foreach (var passive in def?.PassivesAt(level) ?? [])
            Passive(passive, lines);
        return lines;
    }

    /// <summary>
    /// Counterpart of Passive for StatMods, without a condition line. The fixed order of the calls
    /// matters beyond looks: BySource compares joined text, so equal bonuses merge only if they are
    /// listed in the same order.
    /// </summary>
    public static List<string> Mods(StatMods m)
    {
        var into = new List<string>();
        Flat(into, "Max HP", m.MaxHp);
        Pct(into, "Max HP", m.MaxHpPct);
        Flat(into, "Max MP", m.MaxMp);
        Pct(into, "Max MP", m.MaxMpPct);
        Flat(into, "P.Def", m.PDef);
        Pct(into, "P.Def", m.PDefPct);
        Flat(into, "M.Def", m.MDef);
        Pct(into, "M.Def", m.MDefPct);
        Flat(into, "P.Atk", m.PAtk);
        Pct(into, "P.Atk", m.PAtkPct);
        Flat(into, "M.Atk", m.MAtk);
        Pct(into, "M.Atk", m.MAtkPct);
        Flat(into, "Accuracy", m.Accuracy);
        Pct(into, "Accuracy", m.AccuracyPct);
        Flat(into, "Evasion", m.Evasion);
        Pct(into, "Evasion", m.EvasionPct);
        Pct(into, "Crit rate", m.CritRate);
        Pct(into, "Crit rate", m.CritRatePct);
        Flat(into, "Crit damage", m.CritDamage);
        Pct(into, "Crit damage", m.CritDamagePct);
        Pct(into, "Magic crit", m.MagicCritRate);
        Pct(into, "Atk speed", m.AtkSpeedPct);
        Pct(into, "Cast speed", m.CastSpeedPct);
        Flat(into, "Move speed", m.MoveSpeed);
        Pct(into, "Move speed", m.MoveSpeedPct);
        Flat(into, "HP regen/s", m.HpRegen);
        Pct(into, "HP regen", m.HpRegenPct);
        Flat(into, "MP regen/s", m.MpRegen);
        Pct(into, "MP regen", m.MpRegenPct);
        Pct(into, "Interrupt resist", m.InterruptResist);
        Pct(into, "Crit dmg resist", m.CritDmgResist);
        Pct(into, "Crit rate resist", m.CritRateResist);
        Pct(into, "Bow resist", m.BowResist);
        Pct(into, "CC resist", m.CcResist);
        Pct(into, "MP restored", m.RestoreMpPct);
        // Three fields feed one line: Str 2, Int 1 and Atk 3 read "ATK +6". Parts that cancel out
        // leave no line.
        Flat(into, "ATK", m.Str + m.Int + m.Atk);
        Flat(into, "AGI", m.Agi);
        Flat(into, "CON", m.Con);
        Flat(into, "WIT", m.Wit);
        Flat(into, "SPT", m.Spt);
        Pct(into, "Melee vamp", m.MeleeVamp);
        Pct(into, "Spell vamp", m.SpellVamp);
        Pct(into, "Reflect", m.Reflect);
        Pct(into, "Shield damage reduction", m.BlockReductionPct);
        Pct(into, "Crit rate flat", m.CritRateFlat);
        Flat(into, "Crit dmg flat", m.CritDamageFlat);
        Pct(into, "Magic resist", m.MagicResist);
        Pct(into, "PvP damage taken", m.PvpDamageTakenPct);
        Pct(into, "Magic crit damage", m.MagicCritDamage);
        // The sign is turned as for the reuse delay in Passive: an MpCostPct of 0.05 reads "MP
        // cost -5%".
        Pct(into, "MP cost", -m.MpCostPct);
        return into;
    }

    /// <summary>
    /// BySource drops the kinds without bonuses and joins equal ones: if only Robe and Light give
    /// 10 P.Def, the result is the single line "Robe/Light:  P.Def +10".
    /// </summary>
    public static List<string> ArmorMastery(ArmorMasteryProfile profile) => BySource(
    [
        ("Robe", Mods(profile.Robe)),
        ("Light", Mods(profile.Light)),
        ("Heavy", Mods(profile.Heavy)),
        ("No armor", Mods(profile.None)),
    ]);

    /// <summary>Only weapons that the mastery admits are named, though its other parts may hold the same values.</summary>
    public static List<string> WeaponMastery(WeaponMasteryProfile profile)
    {
        // The weapon families, as bit flags, that fit both the demanded type and the demanded
        // hands; Lines tests each family against them.
        var admitted = WeaponTypes.Resolve(profile.RequiredWeapon, profile.RequiredHands);
        // The prefix goes to swords and blunts only. When it is empty their labels start with a
        // capital themselves, hence the two spellings below.
        var hands = profile.RequiredHands switch
        {
            WeaponHands.One => "One-handed ",
            WeaponHands.Two => "Two-handed ",
            _ => "",
        };
        return BySource(
        [
            (hands == "" ? "Sword" : hands + "sword", Lines(profile.Sword, WeaponType.AnySword)),
            (hands == "" ? "Blunt" : hands + "blunt", Lines(profile.Blunt, WeaponType.AnyBlunt)),
            ("Dual/dagger", Lines(profile.Dual, WeaponType.Dual)),
            ("Bow", Lines(profile.Bow, WeaponType.Bow)),
            ("Other/unarmed", Lines(profile.Other, WeaponType.None)),
        ]);

        // Without a required weapon each family passes and admitted plays no part. Otherwise a
        // family must share a bit with admitted, or it gets an empty list, which BySource drops.
        // So if admitted holds only bows, no sword is named even when profile.Sword has values.
        List<string> Lines(PassiveEffect effect, WeaponType family) =>
            profile.RequiredWeapon == WeaponType.None || (admitted & family) != 0 ? Passive(effect) : [];
    }

    /// <summary>One line for each different set of bonuses, headed by all sources that give it.</summary>
    public static List<string> BySource(IEnumerable<(string Source, List<string> Lines)> groups)
    {
        // The key is the joined text and the value the names of its sources. The dictionary is
        // ordered so that lines come out as their texts first appeared, which a plain Dictionary
        // does not promise.
        var sources = new OrderedDictionary<string, string>();
        foreach (var (source, lines) in groups)
        {
            if (lines.Count == 0)
                continue;
            var text = string.Join(", ", lines);
            // Setting an existing key keeps its place: if Robe and Heavy are equal and Light
            // differs, "Robe/Heavy" comes first, then "Light". The printed text is compared, so
            // amounts that round to the same digits merge too.
            sources[text] = sources.TryGetValue(text, out var others) ? $"{others}/{source}" : source;
        }
        return [.. sources.Select(entry => $"{entry.Value}:  {entry.Key}")];
    }

    /// <summary>What a buff changes on its bearer.</summary>
    public static List<string> Buff(SkillDef def, int level)
    {
        var lines = new List<string>();
        foreach (var magnitude in EffectiveMagnitudes(def, level))
        {
            var label = EffectLabel(magnitude.Effect);
            // An effect without a label is skipped, so a new SkillEffect stays out of the list
            // until EffectLabel names it.
            if (label == "")
                continue;
            // A flat crit rate between -1 and 1 is a fraction added to the rate, not a percentage
            // of it, hence "points": 0.05 reads "+5 points". A flat 20 falls through to Flat and
            // reads "+20".
            if (magnitude is { Mode: ModifierMode.Flat, Effect: SkillEffect.BuffCritRate, Value: > -1 and < 1 })
                lines.Add($"{label} {Sign(magnitude.Value)}{magnitude.Value * 100:0.##} points");
            else if (magnitude.Mode == ModifierMode.Flat)
                Flat(lines, label, magnitude.Value);
            else
                Pct(lines, label, magnitude.Value);
        }
        return lines;
    }

    /// <summary>A buff that only applies others changes what they change.</summary>
    public static IEnumerable<EffectMagnitude> EffectiveMagnitudes(SkillDef def, int level)
    {
        // A single magnitude of its own is enough for the child buffs to be ignored; the two are
        // not added up.
        if (def.MagnitudesAt(level) is { Length: > 0 } own)
            return own;
        // The level picks the list of children, but each child is read at its level 1. A missing
        // list or an unknown id adds nothing. The search goes one step down: the children of a
        // child are not followed.
        return (def.ChildBuffsAt(level) ?? []).SelectMany(id => SkillCatalog.Get(id)?.MagnitudesAt(1) ?? []);
    }

    /// <summary>
    /// The empty default is a signal to Buff, not a label. The words can differ from those in
    /// Passive, as "Vampiric" does from "Melee vamp".
    /// </summary>
    public static string EffectLabel(SkillEffect effect) => effect switch
    {
        SkillEffect.BuffAtk => "Attack",
        SkillEffect.BuffDef => "P.Def",
        SkillEffect.BuffMoveSpeed => "Move speed",
        SkillEffect.BuffAtkSpeed => "Atk speed",
        SkillEffect.BuffCastSpeed => "Cast speed",
        SkillEffect.BuffEvasion => "Evasion",
        SkillEffect.BuffHp => "Max HP",
        SkillEffect.BuffMp => "Max MP",
        SkillEffect.DebuffDef => "Def down",
        SkillEffect.BuffBlockChance => "Block chance",
        SkillEffect.BuffShieldDef => "Shield damage reduction",
        SkillEffect.DebuffHealRecv => "Healing down",
        SkillEffect.BuffMagicDef => "M.Def",
        SkillEffect.BuffHpRegen => "HP regen",
        SkillEffect.BuffMpRegen => "MP regen",
        SkillEffect.HealOverTime => "Heal/tick",
        SkillEffect.BuffPhysAtk => "P.Atk",
        SkillEffect.BuffMagAtk => "M.Atk",
        SkillEffect.BuffAccuracy => "Accuracy",
        SkillEffect.BuffCritRate => "Crit rate",
        SkillEffect.BuffMagicCritRate => "M.crit rate",
        SkillEffect.BuffCritDamage => "Crit damage",
        SkillEffect.BuffCritDmgResist => "Crit dmg resist",
        SkillEffect.BuffCritRateResist => "Crit rate resist",
        SkillEffect.BuffBowResist => "Bow resist",
        SkillEffect.BuffMagicResist => "Magic resist",
        SkillEffect.BuffMagicEvasion => "Magic evasion (enemy fail %)",
        SkillEffect.BuffInterruptPower => "Cancel power",
        SkillEffect.BuffInterruptResist => "Cancel resist",
        SkillEffect.BuffMeleeVamp => "Vampiric",
        SkillEffect.BuffSpellVamp => "Spell vamp",
        SkillEffect.BuffCooldown => "Reuse delay",
        SkillEffect.BuffPveSkillDamage => "PvE skill dmg",
        SkillEffect.BuffPveMagicDamage => "PvE magic dmg",
        SkillEffect.BuffPveBasicDamage => "PvE basic dmg",
        SkillEffect.BuffPvpSkillDamage => "PvP skill dmg",
        SkillEffect.BuffPvpMagicDamage => "PvP magic dmg",
        SkillEffect.BuffPvpBasicDamage => "PvP basic dmg",
        SkillEffect.BuffCancelResist => "Cancel resist (buffs)",
        SkillEffect.BuffReflect => "Reflect",
        _ => "",
    };

    // Amounts that would read as nothing are left out.
    internal static void Pct(List<string> into, string label, float v)
    {
        // The limit is half of the last printed digit, a hundredth of a percent: 0.00004 would
        // read "+0%", while 0.125 reads "+12.5%". Both signs are tested so that penalties get a
        // line too.
        if (v is <= -0.00005f or >= 0.00005f)
            into.Add($"{label} {Sign(v)}{v * 100:0.##}%");
    }

    /// <summary>
    /// Shows v in its own unit, so the caller must choose between this and Pct by what the field
    /// holds: a fraction of 0.1 would read "+0.1" here and "+10%" there.
    /// </summary>
    internal static void Flat(List<string> into, string label, float v)
    {
        if (v is <= -0.0005f or >= 0.0005f)
            into.Add($"{label} {Sign(v)}{v:0.##}");
    }
}
