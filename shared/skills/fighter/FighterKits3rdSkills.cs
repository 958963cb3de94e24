namespace Game.Shared;

public static partial class SkillCatalog
{
    public const string WarSunderingBlow = "war_sundering_blow";

    internal static SkillDef[] FighterKits3rdSkills() => [WarSunderingBlowDef()];

    private static SkillDef WarSunderingBlowDef() => new(WarSunderingBlow, "Sundering Blow", BaseClass.Fighter, SkillEffect.PhysicalDamage)
    {
        MpCost = 62, CastTicks = 10, CooldownTicks = 30, Range = 40, Power = 1250,
        RequiredWeapon = WeaponType.AnySword, RequiredHands = WeaponHands.Two,
        Description = "A two-handed blow that splits armour and the man inside it.",
        Levels = Rungs(SoundPower.Length, i =>
        {
            var power = Up(SoundPower[i]);
            return new() { Power = power, MpCost = SoundMp[i], SpCost = BandSp13[i], Description = $"Strikes for power {power}." };
        }),
    };
}
