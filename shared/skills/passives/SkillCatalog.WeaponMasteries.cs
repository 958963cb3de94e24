/*
 * Helpers that build weapon masteries as a passive with one level and one profile, where the
 * profile decides which weapons receive the bonus. Weapon kinds that a helper does not name keep
 * an empty effect.
 */
namespace Game.Shared;

// Retired: nobody learns masteries of this form any more, the weapon ladders took their place.
public static partial class SkillCatalog
{
    public static SkillDef[] WeaponMasterySkills() => [];

    /// <summary>
    /// Levels and WeaponMasteryLevels hold one entry each, so the single rung of 500 SP matches the
    /// single profile.
    /// </summary>
    public static SkillDef WeaponMasteryPassive(string id, string name, BaseClass cls, string desc, WeaponMasteryProfile profile) =>
        new(id, name, cls, SkillEffect.None)
        {
            Category = SkillCategory.Passive, Description = "Passive. " + desc,
            Levels = [new() { SpCost = 500 }], WeaponMasteryLevels = [profile],
        };

    public static WeaponMasteryProfile RogueWM(float critDmg, int acc, float critRate, float atkSpd, int dualAtk, int bowAtk)
    {
        // Common to duals and bow; the copies below differ only in PhysAtk and in the bow's extra
        // range.
        var shared = new PassiveEffect { PhysAtkPct = 0.085f, Accuracy = acc, CritRate = critRate, CritDamageFlat = critDmg, AtkSpeedPct = atkSpd };
        return new() { Dual = shared with { PhysAtk = dualAtk }, Bow = shared with { PhysAtk = bowAtk, BowRange = 200 } };
    }

    public static WeaponMasteryProfile CasterMastery(PassiveEffect bonus) => new() { Sword = bonus, Blunt = bonus };

    public static WeaponMasteryProfile BufferMastery(PassiveEffect bonus) => new() { Bow = bonus, Blunt = bonus };

    /// <summary>
    /// Filling Sword and Blunt is not enough here: the requirement for two hands is what shuts out
    /// one-handed weapons.
    /// </summary>
    public static WeaponMasteryProfile TwoHand(PassiveEffect pe) =>
        new() { Sword = pe, Blunt = pe, RequiredWeapon = SwordOrBlunt, RequiredHands = WeaponHands.Two };
}
