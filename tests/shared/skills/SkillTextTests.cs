/*
 * Pins the lines of text that explain a skill's mechanics, masteries, stat changes and buffs to
 * the player. Most cases look up a real skill in SkillCatalog and compare whole lines from
 * SkillText, so they depend on both the wording and the catalog's numbers; the small-amount test
 * builds its own stats.
 */
namespace Game.Shared.Tests;

public class SkillTextTests
{
    /// <summary>
    /// Each case looks for one complete line among those produced, so a partial match fails while
    /// additional lines are allowed.
    /// </summary>
    [Theory]
    [InlineData("phase_shift", 3, "Teleports you 600 away from the target")]
    [InlineData("ultimate_heal", 10, "Consumes 2 x Skill Stone")]
    [InlineData("dual_weapon_prof", 1, "Fires by itself — a 3% chance each time you land a hit")]
    [InlineData("dual_weapon_prof", 1, "Grants you Dual Mastery for 5s")]
    [InlineData("provoke", 1, "Adds 4,500 threat")]
    [InlineData("focus_mastery", 1, "Basic attacks gather Focus up to 2: 15% per hit, 30% per critical hit")]
    [InlineData("warrior_charge_aoe", 1, "…and you land for 5000 power on everything within 200")]
    [InlineData("mana_ray", 1, "Drains 10% of the target's MAXIMUM MP — not HP, so it cannot kill")]
    [InlineData("swift_stab", 1, "On yourself: Atk speed +15%")]
    [InlineData("holy_soul", 1, "Toggle — stays up until switched off, costing 50 HP a second")]
    [InlineData("elf_antidote", 1, "Removes all debuffs of rank 1 or lower")]
    public void MechanicsTellWhatTheLevelDoes(string id, int level, string line) =>
        Assert.Contains(line, SkillText.Mechanics(SkillCatalog.Get(id), level));

    /// <summary>
    /// Here the line must be the only one. The same skill names different weapons at levels 1 and
    /// 2, so the level has to reach the mastery lookup.
    /// </summary>
    [Theory]
    [InlineData("bow_mastery", 1, "Bow:  P.Atk +30")]
    [InlineData("strength_mastery", 1, "Sword/Blunt/Dual/dagger/Bow/Other/unarmed:  P.Atk +8.5%")]
    [InlineData("strength_mastery", 2, "Two-handed sword/Two-handed blunt:  P.Atk +20%")]
    public void MasteriesNameTheWeaponsThatCount(string id, int level, string line) =>
        Assert.Equal([line], SkillText.WeaponMastery(SkillCatalog.Get(id)!.WeaponMasteryAt(level)!.Value));

    [Fact]
    public void AmountsTooSmallToReadAreLeftOut()
    {
        // Amounts are dropped if they would round to zero: 0.00004 is 0.004% and disappears, while
        // -0.00006 is -0.006% and shows as -0.01%. A positive MpCostPct is a saving, so 0.05
        // prints as -5%.
        var mods = new StatMods { MaxHp = -12.5f, MaxHpPct = 0.00004f, PDef = 0.0004f, CritRate = -0.00006f, MpCostPct = 0.05f };
        Assert.Equal(["Max HP -12.5", "Crit rate -0.01%", "MP cost -5%"], SkillText.Mods(mods));
        // A requirement alone gives no text; the condition is only added after an actual bonus.
        Assert.Empty(SkillText.Passive(new() { RequiredArmor = ArmorWeights.Heavy }));
        Assert.Equal(["CON +1", "— only with heavy armour and a shield"],
            SkillText.Passive(new() { Con = 1, RequiredArmor = ArmorWeights.Heavy, RequiresShield = true }));
    }

    /// <summary>
    /// The two critical rate forms must stay distinct: one reads as points, the other as a plain
    /// number.
    /// </summary>
    [Theory]
    [InlineData("cast_atk_phys", "P.Atk +8%")]             // applies others
    [InlineData("sigil_focus_edge", "Crit rate +5 points")] // written as a share
    [InlineData("battle_frenzy", "Crit rate +30")]
    public void BuffsTellWhatTheyChange(string id, string line) =>
        Assert.Contains(line, SkillText.Buff(SkillCatalog.Get(id)!, 1));
}
