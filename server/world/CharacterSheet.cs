using Game.Shared;

namespace Game.Server;

/// <summary>Works out a character's stats from race, class, level and all that changes them.</summary>
internal static class CharacterSheet
{
    /// <param name="mastery">The armour mastery in effect, as text.</param>
    public static StatsUpdate Of(Player player, Outfit outfit, Bonuses bonuses, string mastery)
    {
        var character = player.Character;
        var (race, baseClass, level) = (character.Race, character.BaseClass, character.Level);
        var path = character.ClassLine();
        var born = StatCalculator.GetBaseStats(race, baseClass);
        var more = bonuses.Stats;
        var stats = new StatCalculator.BaseStats(
            born.Con + (int)more.Con, born.Atk + (int)(more.Atk + more.Str + more.Int), born.Wit + (int)more.Wit, born.Agi + (int)more.Agi, born.Spt + (int)more.Spt);
        var (weapon, shield) = (outfit.Weapon, outfit.Shield);

        var hp = StatCalculator.MaxHp(stats.Con, level, race, baseClass, path.Archetype, path.Discipline) + outfit.Sum(def => def.HpBonus, EnchantRules.HpDelta);
        var mp = outfit.Sum(def => def.MpBonus, EnchantRules.MpDelta) + StatCalculator.MaxMp(
            stats.Spt, level, StatCalculator.MpClassLevelModifier(baseClass, path.Archetype), StatCalculator.Level1BaseMp(baseClass));
        var pAtk = StatCalculator.PhysicalAttackPower((int)outfit.Sum(def => def.AtkBonus, EnchantRules.AtkDelta), stats.Atk, level);
        var mAtk = StatCalculator.MagicAttackStatScaled((int)outfit.Sum(def => def.MAtkBonus, EnchantRules.MAtkDelta), stats.Atk)
            * StatCalculator.MagicAttackLevelMod(level);
        var pDef = (StatCalculator.PhysicalDefenceBase(level) + outfit.Sum(def => def.DefBonus, EnchantRules.DefDelta)) * StatCalculator.PhysicalDefenceLevelMod(level);
        var mDef = (StatCalculator.MagicDefenceBase(level) + outfit.Sum(def => def.MDefBonus, EnchantRules.MDefDelta)) * StatCalculator.MagicDefenceLevelMod(level);

        var attackSpeed = (weapon?.AttackSpeedBase is > 0 and var own ? own : StatCalculator.WeaponAttackBaseSpeed(outfit.WeaponType))
            * StatCalculator.AttackAgiModifier(stats.Agi) * (1 + more.AtkSpeedPct);
        var castSpeed = StatCalculator.ClassBaseCastSpeed(race, baseClass) * StatCalculator.CastWitModifier(stats.Wit) * (1 + more.CastSpeedPct) + bonuses.CastSpeedFlat;

        return new(
            stats.Con, stats.Atk, stats.Wit, stats.Agi, stats.Spt,
            MaxHp: Math.Max(1, (int)StatTotals.Apply(hp, more.MaxHp, more.MaxHpPct)),
            MaxMp: (int)StatTotals.Apply(mp, more.MaxMp, more.MaxMpPct),
            AttackPower: (int)StatTotals.Apply(pAtk, more.PAtk, more.PAtkPct),
            Defence: (int)StatTotals.Apply(pDef, more.PDef, more.PDefPct),
            Accuracy: (int)StatTotals.Apply(
                StatCalculator.Accuracy(stats.Agi, level) + StatCalculator.WeaponAccuracyBonus(outfit.WeaponType), more.Accuracy, more.AccuracyPct),
            Evasion: (int)StatTotals.Apply(
                StatCalculator.Evasion(stats.Agi, level) + outfit.Sum(def => def.EvaBonus) - (shield?.ShieldEvasionPenalty ?? 0), more.Evasion, more.EvasionPct),
            CritChance: Math.Min(StatCaps.PhysicalCritRate,
                StatTotals.Apply(StatCalculator.PhysicalCritBase(stats.Agi, outfit.WeaponType), more.CritRate, more.CritRatePct) + more.CritRateFlat),
            BasicAttackRange: (weapon?.WeaponRange is > 0 and var range ? range : GameConstants.MeleeRange) + (outfit.WeaponType == WeaponType.Bow ? bonuses.BowRange : 0),
            character.SecondClass,
            MoveSpeed: StatTotals.Apply(GameConstants.BasePlayerSpeed, more.MoveSpeed, more.MoveSpeedPct),
            CastModifier: SkillMath.CastModifier(stats.Wit),
            CastSpeedMult: StatCalculator.SpeedBaseline / Math.Clamp(castSpeed, 1, StatCaps.CastSpeed),
            AttackSpeedMult: StatCalculator.SpeedBaseline / Math.Clamp(attackSpeed, 1, StatCaps.AttackSpeed),
            SkillPoints: character.SkillPoints,
            player.MoveState,
            MagicAttack: (int)StatTotals.Apply(mAtk, more.MAtk, more.MAtkPct),
            MagicCritChance: Math.Min(StatCaps.MagicCritRate, StatTotals.Apply(StatCalculator.MagicCritBase(stats.Wit), more.MagicCritRate, bonuses.MagicCritRatePct)),
            HasShield: shield != null,
            BlockChance: Math.Min(StatCaps.BlockChance, StatTotals.Apply(shield?.BlockChance ?? 0, 0, bonuses.BlockChancePct)),
            BlockReduction: Math.Min(StatCaps.BlockReduction, StatTotals.Apply(shield?.BlockReduction ?? 0, 0, more.BlockReductionPct)),
            MagicDefence: (int)StatTotals.Apply(mDef, more.MDef, more.MDefPct),
            ActiveSet: outfit.Set?.Name ?? "",
            ArmorMastery: mastery,
            HpRegen: StatTotals.Apply(StatCalculator.HpRegenPerSecond(stats.Con, level), more.HpRegen, more.HpRegenPct),
            MpRegen: StatTotals.Apply(StatCalculator.MpRegenPerSecond(stats.Spt, level), more.MpRegen, more.MpRegenPct),
            CritDamage: bonuses.CritBonus,
            MeleeVamp: more.MeleeVamp,
            SpellVamp: more.SpellVamp,
            CooldownReduction: 1 - bonuses.PhysicalCooldown,
            MagicResist: more.MagicResist,
            MagicFailMod: bonuses.EnemySpellFail,
            CritRateResist: more.CritRateResist,
            CritDmgResist: more.CritDmgResist,
            BowResist: more.BowResist,
            InterruptResist: (int)MathF.Round(more.InterruptResist * 100),
            HealPowerFlat: bonuses.HealPowerFlat,
            HealPowerMod: 1 + bonuses.HealPowerPct,
            HealReceivedFlat: bonuses.HealReceivedFlat,
            HealReceivedMod: 1 + bonuses.HealReceivedPct,
            CritDamageFlat: more.CritDamageFlat,
            MagicCritDamage: StatCalculator.MagicCritMult(1 + more.MagicCritDamage),
            DoubleDamageRate: StatCalculator.SkillMasteryRate(bonuses.DoubleDamage * bonuses.Mastery, stats.Atk),
            DoubleDurationRate: StatCalculator.SkillMasteryRate(bonuses.DoubleDuration * bonuses.Mastery, stats.Atk),
            CooldownResetRate: StatCalculator.SkillMasteryRate(bonuses.CooldownReset * bonuses.Mastery, stats.Atk),
            RestoreMpMod: 1 + more.RestoreMpPct,
            BlowRate: StatCalculator.BlowRate(bonuses.BlowRate, stats.Agi),
            MagicCritRateResist: bonuses.MagicCritRateResist,
            MagicFailAtParity: StatCalculator.MagicFailChance(level, level, weaponMod: bonuses.SpellFail, casterFlatPoints: bonuses.MagicAccuracy));
    }
}
