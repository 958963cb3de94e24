using Game.Shared;

namespace Game.Server;

/// <summary>Works out a character's stats from race, class, level, what is worn and the running effects.</summary>
internal static class CharacterSheet
{
    public static StatsUpdate Of(Player player)
    {
        var character = player.Character;
        var (race, baseClass, level) = (character.Race, character.BaseClass, character.Level);
        var path = character.ClassLine();
        var stats = Swapped(StatCalculator.GetBaseStats(race, baseClass), character.Skills);
        var effects = player.Effects.Totals;
        var worn = player.Bag.Worn.ToArray();

        float Sum(Func<ItemDef, float> bonus, Func<ItemDef, int, int>? perEnchant = null) =>
            worn.Sum(item => (bonus(item.Def) + (perEnchant?.Invoke(item.Def, item.Item.Enchant) ?? 0)) * GradePenalty.Factor(item.Def, level));

        var weapon = worn.FirstOrDefault(item => item.Def.Slot == EquipSlot.Weapon).Def;
        var weaponType = weapon?.WeaponType ?? WeaponType.None;
        var shield = worn.FirstOrDefault(item => item.Def.Slot == EquipSlot.Shield).Def;

        var hp = StatCalculator.MaxHp(stats.Con, level, race, baseClass, path.Archetype, path.Discipline) + Sum(def => def.HpBonus, EnchantRules.HpDelta);
        var mp = Sum(def => def.MpBonus, EnchantRules.MpDelta) + StatCalculator.MaxMp(
            stats.Spt, level, StatCalculator.MpClassLevelModifier(baseClass, path.Archetype), StatCalculator.Level1BaseMp(baseClass));
        var pAtk = StatCalculator.PhysicalAttackPower((int)Sum(def => def.AtkBonus, EnchantRules.AtkDelta), stats.Atk, level);
        var mAtk = StatCalculator.MagicAttackStatScaled((int)Sum(def => def.MAtkBonus, EnchantRules.MAtkDelta), stats.Atk)
            * StatCalculator.MagicAttackLevelMod(level);
        var pDef = (StatCalculator.PhysicalDefenceBase(level) + Sum(def => def.DefBonus, EnchantRules.DefDelta)) * StatCalculator.PhysicalDefenceLevelMod(level);
        var mDef = (StatCalculator.MagicDefenceBase(level) + Sum(def => def.MDefBonus, EnchantRules.MDefDelta)) * StatCalculator.MagicDefenceLevelMod(level);

        var attackSpeed = (weapon?.AttackSpeedBase is > 0 and var own ? own : StatCalculator.WeaponAttackBaseSpeed(weaponType))
            * StatCalculator.AttackAgiModifier(stats.Agi) * (1 + effects.AtkSpeedPct);
        var castSpeed = StatCalculator.ClassBaseCastSpeed(race, baseClass) * StatCalculator.CastWitModifier(stats.Wit) * (1 + effects.CastSpeedPct);

        return new(
            stats.Con, stats.Atk, stats.Wit, stats.Agi, stats.Spt,
            MaxHp: (int)StatTotals.Apply(hp, effects.MaxHp, effects.MaxHpPct),
            MaxMp: (int)StatTotals.Apply(mp, effects.MaxMp, effects.MaxMpPct),
            AttackPower: (int)StatTotals.Apply(pAtk, effects.PAtk, effects.PAtkPct),
            Defence: (int)StatTotals.Apply(pDef, effects.PDef, effects.PDefPct),
            Accuracy: (int)StatTotals.Apply(
                StatCalculator.Accuracy(stats.Agi, level) + StatCalculator.WeaponAccuracyBonus(weaponType), effects.Accuracy, effects.AccuracyPct),
            Evasion: (int)StatTotals.Apply(
                StatCalculator.Evasion(stats.Agi, level) + Sum(def => def.EvaBonus) - (shield?.ShieldEvasionPenalty ?? 0), effects.Evasion, effects.EvasionPct),
            CritChance: Math.Min(StatCaps.PhysicalCritRate,
                StatTotals.Apply(StatCalculator.PhysicalCritBase(stats.Agi, weaponType), effects.CritRate, effects.CritRatePct)),
            BasicAttackRange: weapon?.WeaponRange is > 0 and var range ? range : GameConstants.MeleeRange,
            character.SecondClass,
            MoveSpeed: StatTotals.Apply(GameConstants.BasePlayerSpeed, effects.MoveSpeed, effects.MoveSpeedPct),
            CastModifier: SkillMath.CastModifier(stats.Wit),
            CastSpeedMult: StatCalculator.SpeedBaseline / Math.Clamp(castSpeed, 1, StatCaps.CastSpeed),
            AttackSpeedMult: StatCalculator.SpeedBaseline / Math.Clamp(attackSpeed, 1, StatCaps.AttackSpeed),
            SkillPoints: character.SkillPoints,
            player.MoveState,
            MagicAttack: (int)StatTotals.Apply(mAtk, effects.MAtk, effects.MAtkPct),
            MagicCritChance: Math.Min(StatCaps.MagicCritRate, StatCalculator.MagicCritBase(stats.Wit) + effects.MagicCritRate),
            HasShield: shield != null,
            BlockChance: shield?.BlockChance ?? 0,
            BlockReduction: shield?.BlockReduction ?? 0,
            MagicDefence: (int)StatTotals.Apply(mDef, effects.MDef, effects.MDefPct),
            ActiveSet: "",
            ArmorMastery: "",
            HpRegen: StatTotals.Apply(StatCalculator.HpRegenPerSecond(stats.Con, level), effects.HpRegen, effects.HpRegenPct),
            MpRegen: StatTotals.Apply(StatCalculator.MpRegenPerSecond(stats.Spt, level), effects.MpRegen, effects.MpRegenPct),
            CritDamage: effects.CritDamage);
    }

    private static StatCalculator.BaseStats Swapped(StatCalculator.BaseStats born, Dictionary<string, int> skills)
    {
        var net = SkillCatalog.StatSwapNet(skills);
        int By(SkillCatalog.SwapStat stat) => net.GetValueOrDefault(stat);
        return new(
            born.Con + By(SkillCatalog.SwapStat.Con), born.Atk + By(SkillCatalog.SwapStat.Atk), born.Wit + By(SkillCatalog.SwapStat.Wit),
            born.Agi + By(SkillCatalog.SwapStat.Agi), born.Spt + By(SkillCatalog.SwapStat.Men));
    }
}
