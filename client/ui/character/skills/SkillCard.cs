/*
 * Puts a skill's data at a given level into words for the detail window, the hover card and
 * LearnWindow. Body writes the full card through one SheetText, adding Use for skills that are
 * pressed, while the static Effects gives just the effects as a list. Names and descriptions come
 * from SkillNames and so follow the player's class; the effect lines come from SkillText. Rows
 * without content are left out, which keeps the card short.
 */
using Game.Shared;

namespace Game.Client;

/// <summary>Writes what there is to know about a skill at a level.</summary>
internal sealed class SkillCard(SkillNames names)
{
    private const float ValueAt = 96;

    public string Title(SkillDef skill, int level) => names.WithLevel(skill, level, gap: "   ");

    public string Body(SkillDef skill, int level)
    {
        var text = new SheetText(ValueAt);
        if (names.DescriptionAt(skill, level) is var description && !string.IsNullOrWhiteSpace(description))
            text.Line(description).Gap();
        var passive = IsPassive(skill);
        text.Pair("Type", skill.Category + (passive ? "  (passive)" : ""));
        List("Effect", SkillText.Passives(skill, level));
        if (skill.ArmorMasteryAt(level) is { } armour)
            List("Armor", SkillText.ArmorMastery(armour));
        if (skill.WeaponMasteryAt(level) is { } weapon)
            List("Weapon", SkillText.WeaponMastery(weapon));
        List(skill.Category == SkillCategory.Debuff ? "Applies" : "Grants", SkillText.Buff(skill, level));
        // The empty label sets these lines in the value column, one row for each.
        foreach (var line in SkillText.Mechanics(skill, level))
            text.Pair("", line);
        // A passive skill is never cast, so cost, cast time, cooldown, range and target are not
        // written.
        if (!passive)
            Use(text, skill, level);
        // Keys are written with underscores, which become spaces for the reader; a rank below 1 is
        // not shown.
        if (!string.IsNullOrEmpty(skill.BuffKey))
            text.Pair("Stacks as", skill.BuffKey.Replace('_', ' ') + (skill.Rank >= 1 ? $"  rank {skill.Rank}" : ""));
        if (skill.ExclusiveGroup.Length > 0)
            text.Pair("Exclusive", $"{skill.ExclusiveGroup.Replace('_', ' ')} — only one of this group, ever");
        // An id that the catalogue does not know is shown as it is. Distinct merges replaced
        // skills that bear the same title.
        if (skill.Replaces is { Length: > 0 } replaced)
            text.Pair("Replaces", string.Join(", ", replaced.Select(id => SkillCatalog.Get(id) is { } old ? names.Title(old) : id).Distinct()));
        return text.ToString();

        // Writes no row for an empty list, so callers need not check first.
        void List(string label, List<string> lines)
        {
            if (lines.Count > 0)
                text.Pair(label, string.Join(", ", lines));
        }
    }

    /// <summary>Everything that a skill does at a level, in one list.</summary>
    public static List<string> Effects(SkillDef skill, int level) =>
    [
        .. SkillText.Passives(skill, level),
        .. skill.ArmorMasteryAt(level) is { } armour ? SkillText.ArmorMastery(armour) : [],
        .. skill.WeaponMasteryAt(level) is { } weapon ? SkillText.WeaponMastery(weapon) : [],
        .. SkillText.Buff(skill, level),
        .. SkillText.Mechanics(skill, level),
    ];

    /// <summary>Always on: there is nothing to press.</summary>
    public static bool IsPassive(SkillDef skill) => skill.Passive != null || skill.Category == SkillCategory.Passive;

    /// <summary>"2s", "1.5s", "instant".</summary>
    public static string Seconds(int ticks) => ticks < 1 ? "instant" : SkillText.Secs(ticks);

    /// <summary>
    /// Cast and cooldown are always written, since "instant" is worth knowing; costs, range, area,
    /// power and duration appear only above zero.
    /// </summary>
    private static void Use(SheetText text, SkillDef skill, int level)
    {
        Number("MP", skill.MpCostAt(level));
        Number("HP", skill.HpCostAt(level));
        text.Pair("Cast", Seconds(skill.CastTicksAt(level)));
        text.Pair("Cooldown", Seconds(skill.CooldownTicksAt(level)));
        // The cast cuts off the fraction, so a range of 0.5 becomes 0 and its row is left out.
        Number("Range", (int)skill.RangeAt(level));
        Number("Area", (int)skill.AreaRadiusAt(level));
        Number("Power", skill.PowerAt(level));
        if (skill.DurationTicksAt(level) > 0)
            text.Pair("Duration", Seconds(skill.DurationTicksAt(level)));
        text.Pair("Target", SheetText.Words(skill.TargetMode.ToString()));
        if (CritLine(skill) is { } crit)
            text.Pair("On hit", crit);

        void Number(string label, int value)
        {
            if (value > 0)
                text.Pair(label, value.ToString());
        }
    }

    /// <summary>
    /// Null for a skill that deals neither physical nor magic damage; Use then writes no "On hit"
    /// row.
    /// </summary>
    private static string? CritLine(SkillDef skill)
    {
        if ((skill.Effect & (SkillEffect.PhysicalDamage | SkillEffect.MagicDamage)) == 0)
            return null;
        // A modifier of 1 changes nothing and is not mentioned; 1.5 adds "(crit rate x1.5)".
        var rate = skill.CritRateMod == 1 ? "" : $"  (crit rate x{skill.CritRateMod:0.#})";
        // The first match wins, so a skill that both lands as a blow and can crit is described as
        // a blow. The last case tells magic damage from physical damage that has none of these
        // flags.
        return skill switch
        {
            { BlowOnCrit: true } => "Blow — full power when it lands, otherwise a normal attack" + rate,
            { CanDouble: true } => "Can Double — x2 with a Double Damage mastery" + rate,
            { CanCrit: true } => "Can Crit" + rate,
            _ => skill.Effect.HasFlag(SkillEffect.MagicDamage) ? "Magic crit" : "Lands flat — no crit, no double",
        };
    }
}
