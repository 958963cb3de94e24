using Game.Shared;

namespace Game.Server;

/// <summary>The learned skills that work by themselves, as far as what their owner wears and wields allows.</summary>
internal static class Passives
{
    /// <returns>The masteries of the armour worn, for the character sheet.</returns>
    public static string AddTo(Bonuses bonuses, IReadOnlyDictionary<string, int> learned, Outfit outfit, int healthBand)
    {
        var masteries = new List<string>();
        foreach (var (id, level) in learned)
        {
            if (SkillCatalog.Get(id) is not { } skill || !Works(skill, outfit))
                continue;
            foreach (var passive in skill.PassivesAt(level))
                if (outfit.Satisfies(passive.RequiredArmor, passive.RequiresShield ? ShieldGate.Required : ShieldGate.Any))
                    bonuses.Add(UnwrittenPassives.ByWeapon(id, passive, outfit.WeaponType));
            if (Mastered(skill, level, outfit) is { } mastery)
                bonuses.Add(mastery.For(outfit.WeaponType));
            if (id == SkillCatalog.MagicSwing)
                bonuses.SpellSwing = skill.PowerAt(level);
            if (healthBand > 0)
                bonuses.Add(UnwrittenPassives.ByHealth(id, level, healthBand));

            if (skill.ArmorMasteryAt(level) is not { } armour || !outfit.Satisfies(ArmorWeights.None, armour.RequiredShield))
                continue;
            var mods = Of(armour, outfit.Weight);
            bonuses.Add(mods);
            // Those that suit every armour say nothing about the one worn.
            if (mods != default && (armour.Robe == default || armour.Light == default || armour.Heavy == default))
                masteries.Add(skill.NameAt(level));
        }
        return string.Join(", ", masteries);
    }

    public static IEnumerable<(SkillDef Skill, int Level)> Triggers(IReadOnlyDictionary<string, int> learned, Outfit outfit)
    {
        foreach (var (id, level) in learned)
            if (SkillCatalog.Get(id) is { Category: SkillCategory.Passive } skill && Works(skill, outfit) && (skill.ProcChanceAt(level) > 0 || skill.Charge != null))
                yield return (skill, level);
    }

    public static bool Works(SkillDef skill, Outfit outfit) =>
        WeaponTypes.Satisfies(outfit.WeaponType, skill.RequiredWeapon, skill.RequiredHands) && outfit.Satisfies(skill.RequiredArmor, skill.RequiredShield);

    // Some ladders keep the highest rung that the weapon allows.
    private static WeaponMasteryProfile? Mastered(SkillDef skill, int level, Outfit outfit)
    {
        while (skill.PayHighestGatedRung && level > 1 && skill.WeaponMasteryAt(level) is { } gated
            && !WeaponTypes.Satisfies(outfit.WeaponType, gated.RequiredWeapon, gated.RequiredHands))
            level--;
        return skill.WeaponMasteryAt(level);
    }

    private static StatMods Of(ArmorMasteryProfile mastery, ArmorWeight weight) => weight switch
    {
        ArmorWeight.Heavy => mastery.Heavy,
        ArmorWeight.Light => mastery.Light,
        ArmorWeight.Robe => mastery.Robe,
        _ => mastery.None,
    };
}
