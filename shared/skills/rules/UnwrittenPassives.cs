namespace Game.Shared;

/// <summary>What some passives promise in words and no field of theirs can hold.</summary>
public static class UnwrittenPassives
{
    // Below three quarters, half and a quarter of the health: attack and accuracy.
    private static readonly (float Attack, int Accuracy)[][] Stand =
    [
        [(0.05f, 0), (0.1f, 0), (0.2f, 2)],
        [(0.07f, 0), (0.15f, 2), (0.25f, 4)],
        [(0.1f, 2), (0.2f, 4), (0.3f, 8)],
        [(0.15f, 3), (0.25f, 6), (0.35f, 9)],
        [(0.2f, 4), (0.3f, 7), (0.4f, 10)],
    ];

    // The same: physical and magic defence.
    private static readonly (float Defence, float MagicDefence)[][] Defense =
    [
        [(0.05f, 0), (0.1f, 0.025f), (0.15f, 0.05f)],
        [(0.07f, 0), (0.14f, 0.035f), (0.21f, 0.07f)],
        [(0.1f, 0), (0.2f, 0.05f), (0.3f, 0.1f)],
    ];

    public static bool HeedsHealth(IReadOnlyDictionary<string, int> learned) =>
        learned.ContainsKey(SkillCatalog.FinalStand) || learned.ContainsKey(SkillCatalog.FinalDefense);

    /// <summary>How far gone somebody is: 0 from three quarters of the health on, 3 below one quarter.</summary>
    public static int BandOf(int hp, int maxHp) => Math.Clamp(3 - (int)(hp * 4L / Math.Max(1, maxHp)), 0, 3);

    public static StatMods ByHealth(string skillId, int level, int band)
    {
        if (band == 0)
            return default;
        if (skillId == SkillCatalog.FinalStand)
        {
            var (attack, accuracy) = Stand[Math.Clamp(level, 1, Stand.Length) - 1][band - 1];
            return new StatMods { PAtkPct = attack, Accuracy = accuracy };
        }
        if (skillId == SkillCatalog.FinalDefense)
        {
            var (defence, magicDefence) = Defense[Math.Clamp(level, 1, Defense.Length) - 1][band - 1];
            return new StatMods { PDefPct = defence, MDefPct = magicDefence };
        }
        return default;
    }

    /// <summary>With a bow this one lengthens the reach; only other weapons strike truer.</summary>
    public static PassiveEffect ByWeapon(string skillId, PassiveEffect passive, WeaponType weapon) =>
        skillId == SkillCatalog.AimSigil && weapon == WeaponType.Bow ? passive with { Accuracy = 0 } : passive;

    /// <summary>Casters are trained with swords and blunt weapons; with others their spells are slower, weaker and fail far more often.</summary>
    public static bool IsUntrained(BaseClass baseClass, WeaponType weapon) =>
        baseClass == BaseClass.Mage && (weapon & (WeaponType.AnySword | WeaponType.AnyBlunt)) == 0;
}
