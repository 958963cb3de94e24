/*
 * Builds the two-handed Sundering Blow, whose ladder takes its length from SoundPower; SoundMp and
 * KitSp must hold at least as many entries, or building it fails.
 */
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

internal static class FighterKits3rdSkills
{
    internal static readonly int[] SoundPower =
        [1000, 1200, 1400, 1600, 1800, 2000, 2200, 2400, 2700, 3000, 3300, 3700, 4000];
    internal static readonly int[] SoundMp = [62, 76, 83, 90, 95, 98, 100, 105, 108, 112, 114, 117, 120];

    internal static SkillDef[] All() => [WarSunderingBlowDef()];

    private static SkillDef WarSunderingBlowDef() => new(WarSunderingBlow, "Sundering Blow", BaseClass.Fighter, SkillEffect.PhysicalDamage)
    {
        MpCost = 62, CastTicks = 10, CooldownTicks = 30, Range = 40, Power = 1250,
        RequiredWeapon = WeaponType.AnySword, RequiredHands = WeaponHands.Two,
        Description = "A two-handed blow that splits armour and the man inside it.",
        Levels = Rungs(SoundPower.Length, i =>
        {
            // Raised once and kept, so the rung's power and the number in its text cannot drift
            // apart.
            var power = Up(SoundPower[i]);
            return new() { Power = power, MpCost = SoundMp[i], SpCost = KitSp[i], Description = $"Strikes for power {power}." };
        }),
    };
}
