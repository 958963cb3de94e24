/*
 * Keeps charges as the stacks of an effect on the player, found by the pool's skill id. Gather and
 * Struck add to a pool, Spend takes from it and turns the charges into a power factor, and Costs
 * asks IsFull before a skill is used. Changes go through Set, which also raises Changed.
 */
using Game.Shared;

namespace Game.Server;

/// <summary>What fighters gather in one skill and spend in another.</summary>
internal sealed class Charges(World world)
{
    /// <summary>Tells of a change that needs no more than to be shown.</summary>
    public event Action<Creature>? Changed;

    /// <summary>
    /// A skill that also deals damage or spends charges does not count as full, since it is of use
    /// without gathering.
    /// </summary>
    public bool IsFull(Player player, SkillDef skill, int level) =>
        skill.Charge is { GatherPerUse: > 0, SpendMax: 0 } rule && (skill.Effect & SkillEffect.AnyDamage) == 0 && CountOf(player, rule.Pool) >= rule.CapAt(level);

    public void Gather(Player player, SkillDef skill, int level)
    {
        // Charges above this skill's cap are kept, not cut: with a cap of 3 and 2 per use, 2 held
        // become 3 and 5 stay 5. Their time begins anew even then.
        if (skill.Charge is { GatherPerUse: > 0 } rule)
            Set(player, rule.Pool, Math.Min(Math.Max(rule.CapAt(level), CountOf(player, rule.Pool)), CountOf(player, rule.Pool) + rule.GatherPerUse));
    }

    /// <summary>Some basic attacks gather too.</summary>
    public void Struck(Blow blow)
    {
        if (blow is not { IsBasic: true, Lands: true, Attacker: Player player })
            return;
        foreach (var (skill, level) in player.Triggers)
        {
            if (skill.Charge is { } rule && world.Random.NextSingle() < (blow.Outcome == CombatOutcome.Crit ? rule.OnBasicCrit : rule.OnBasicHit)
                && CountOf(player, rule.Pool) < rule.CapAt(level))
                Set(player, rule.Pool, CountOf(player, rule.Pool) + 1);
        }
    }

    /// <returns>The factor by which the spent charges raise the skill's power.</returns>
    public float Spend(Player player, SkillDef skill)
    {
        if (skill.Charge is not { SpendMax: > 0 } rule || CountOf(player, rule.Pool) is not (> 0 and var held))
            return 1;
        // With 5 held, SpendMax 3 and 0.2 per charge, 2 remain and the factor is 1.6.
        var spent = Math.Min(held, rule.SpendMax);
        Set(player, rule.Pool, held - spent);
        return 1 + spent * rule.PowerPerCharge;
    }

    private static int CountOf(Player player, string pool) => player.Effects.Find(pool)?.Stacks ?? 0;

    private void Set(Player player, string pool, int count)
    {
        if (SkillCatalog.Get(pool) is not { } skill)
            return;
        // A count of 0 removes the effect altogether.
        player.Effects.Pile(skill, count, world.Tick);
        Changed?.Invoke(player);
    }
}
