/*
 * Checks and takes the price of a skill, and works out its cast and reuse times. Refusal returns
 * the first obstacle it meets. Pay checks nothing itself, so Refusal must have passed with the
 * same arguments just before. Both rely on ManaFor and Consumed, which keeps the price checked and
 * the price paid the same.
 */
using Game.Shared;

namespace Game.Server;

/// <summary>What using a skill takes and needs.</summary>
internal static class Costs
{
    /// <returns>Why the player cannot use it now; null if nothing stands in the way.</returns>
    public static string? Refusal(Player player, SkillDef skill, int level, string? itemId, long now, Charges charges)
    {
        var name = skill.NameAt(level);
        if (skill.Category == SkillCategory.Passive || skill.Passive != null)
            return $"{name} works by itself.";
        // Ending a running toggle is free: reuse time, silence and costs are skipped alike.
        if (skill.Toggle && player.Effects.Runs(skill))
            return null;
        if (player.ReusableAt.GetValueOrDefault(skill.Id) > now)
            return $"{name} is not ready yet.";
        // Silence does not stop a skill that comes from an item.
        if (itemId == null && player.Effects.Silences(skill))
            return "You are silenced.";
        if (player.Flag != PvpFlag.Innocent && ItemCatalog.Get(itemId) is { PveOnly: true } item)
            return $"{item.Name} cannot be drunk while flagged for PvP.";
        if (player.Mp < ManaFor(player, skill, level))
            return "Not enough mana.";
        // Health must exceed the cost, so that paying does not kill: a cost of 100 is refused at
        // exactly 100.
        if (skill.HpCostAt(level) > 0 && player.Hp <= skill.HpCostAt(level))
            return "Not enough health.";
        if (skill.RequireHpBelowFraction > 0 && player.Hp > player.Stats.MaxHp * skill.RequireHpBelowFraction)
            return $"{name} is only usable at or below {skill.RequireHpBelowFraction * 100:0.#}% HP.";
        if (!WeaponTypes.Satisfies(player.Weapon, skill.RequiredWeapon, skill.RequiredHands))
            return $"{name} needs another weapon: {WeaponTypes.Describe(skill.RequiredWeapon, skill.RequiredHands)}.";
        if (!player.Outfit.Satisfies(skill.RequiredArmor, skill.RequiredShield))
            return $"{name} needs {ArmorGate.Describe(skill.RequiredArmor, skill.RequiredShield)}.";
        // Added as long, because an int sum could wrap round to a negative number and pass the
        // check.
        if ((long)player.Character.SkillPoints + skill.GrantsSp > int.MaxValue)
            return "You cannot hold that many more skill points.";
        if (skill.GrantsHide && player.NoHidingUntil > now)
            return "You have been revealed and cannot hide yet.";
        if (charges.IsFull(player, skill, level))
            return $"You hold as much {SkillCatalog.Get(skill.Charge!.Pool)?.Name} as you can.";
        // Without anything to consume the amount is 0, which no count falls short of.
        var (used, amount) = Consumed(skill, level, itemId);
        return player.Bag.Count(used) < amount ? $"You need {amount} × {ItemCatalog.NameOf(used)}." : null;
    }

    public static void Pay(Player player, SkillDef skill, int level, string? itemId)
    {
        player.SetMp(player.Mp - ManaFor(player, skill, level));
        player.SetHp(player.Hp - skill.HpCostAt(level));
        var (used, amount) = Consumed(skill, level, itemId);
        if (amount == 0)
            return;
        player.Bag.Take(used, amount);
        player.News |= Subject.Inventory;
    }

    /// <summary>How long until it can be used again.</summary>
    public static int ReuseTicks(Player player, SkillDef skill, int level)
    {
        var ticks = skill.CooldownTicksAt(level);
        // The bonus is a factor on the time, and fractions are cut off: 25 ticks × 0.5 give 12.
        return skill.FixedCooldown ? ticks : (int)(ticks * (SkillMath.IsPhysical(skill) ? player.Bonuses.PhysicalCooldown : player.Bonuses.MagicCooldown));
    }

    public static int CastTicks(Player player, SkillDef skill, int level)
    {
        var ticks = skill.CastTicksAt(level);
        // The speed values multiply the time, so a smaller one is faster. One tick × 0.5 is cut to
        // 0, which Casting treats as instant.
        return skill.FixedCast ? ticks : (int)(ticks * player.Bonuses.CastTime * (SkillMath.PacedByAttackSpeed(skill) ? player.Sheet.AttackSpeedMult : player.Sheet.CastSpeedMult));
    }

    /// <summary>
    /// A reduction of 1 or more makes the skill free but gives no mana back. A cost of 25 with
    /// factor 1 and MpCostPct 0.5 is 12.5, cut to 12.
    /// </summary>
    private static int ManaFor(Player player, SkillDef skill, int level) => (int)(skill.MpCostAt(level)
        * (SkillMath.IsPhysical(skill) ? player.Bonuses.PhysicalMpCost : player.Bonuses.MagicMpCost) * MathF.Max(0, 1 - player.Bonuses.Stats.MpCostPct));

    /// <summary>
    /// An item that started the skill takes the place of the skill's own consumable, so only one of
    /// the two is used up.
    /// </summary>
    private static (string ItemId, int Amount) Consumed(SkillDef skill, int level, string? itemId) =>
        itemId != null ? (itemId, 1)
        : skill.ConsumableId.Length > 0 ? (skill.ConsumableId, skill.ConsumableAmountAt(level))
        : ("", 0);
}
