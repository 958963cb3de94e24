/*
 * Defines skills that act on other skills: double damage, longer effects and reuse resets. Three
 * are passives and one, Overpower Mastery, is a stance that is switched on and off. Prices of the
 * later rungs come from F4New as a pair of SP and gold, and the two mage passives share
 * MasteryPassive.
 */
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

// Skills that change how other skills work.
internal static class SkillMasterySkills
{
    /// <summary>
    /// Chance of a double strike by rung, counted from 0. The descriptions below repeat these as
    /// 3%, 7% and 10%, so change both together.
    /// </summary>
    private static readonly float[] OverpowerBase = [0.03f, 0.07f, 0.1f];

    internal static SkillDef[] All() =>
        [OverpowerDef(), DoubleMasteryDef(), LastingEnchantmentDef(), ReuseResetMomentumDef()];

    private static SkillDef OverpowerDef()
    {
        // Prices only the third rung; the first two have fixed SP prices and cost no gold.
        var (sp, gold) = F4New(76);
        return new(Overpower, "Overpower", BaseClass.Fighter, SkillEffect.None)
        {
            Category = SkillCategory.Passive, TargetMode = TargetMode.SelfOnly, SpCost = 3_400, Passive = Doubling(0),
            Description = "Skills marked [Double] can strike for DOUBLE damage. Without this passive they never do. Scales with your ATK.",
            Levels =
            [
                new()
                {
                    SpCost = 3_400, Passive = Doubling(0),
                    Description = "Overpower — your [Double] skills strike twice as hard 3% of the time.",
                },
                new() { SpCost = 28_000, Passive = Doubling(1), Description = "Overpower — 7%." },
                new() { SpCost = sp, GoldCost = gold, Passive = Doubling(2), Description = "Overpower — 10%." },
            ],
        };

        // The rung is an index into OverpowerBase, so a fourth level needs a fourth rate there or
        // building the skill throws.
        static PassiveEffect Doubling(int rung) => new() { DoubleDamageRate = OverpowerBase[rung] };
    }

    /// <summary>
    /// A toggle with a price to pay: MasteryMult 2 doubles the mastery chances, while the stance
    /// burns 50 HP a second. By the description, the negative PhysMpCostPct stands for a higher
    /// cost, -0.25 being 25% more MP. It is kept out of the buff limit, so it takes no place from
    /// other buffs.
    /// </summary>
    private static SkillDef DoubleMasteryDef()
    {
        var (sp, gold) = F4New(81);
        return new(DoubleMastery, "Overpower Mastery", BaseClass.Fighter, SkillEffect.None)
        {
            Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly, Toggle = true, CountsTowardBuffLimit = false,
            MasteryMult = 2, PhysMpCostPct = -0.25f, HpPerSecond = 50,
            BuffKey = "double_mastery", Rank = 1, SpCost = sp,
            Description = "Stance. Your skill-mastery chances are DOUBLED, but every physical skill costs 25% more MP and you burn 50 HP a "
                + "second.",
            Levels = [new() { SpCost = sp, GoldCost = gold }],
        };
    }

    /// <summary>
    /// The rate is a fraction, so 0.1 is a base chance of 10%; the text names no number.
    /// </summary>
    private static SkillDef LastingEnchantmentDef() => MasteryPassive(LastingEnchantment, "Lasting Enchantment",
        "Buffs and debuffs you cast have a chance to last TWICE as long. Scales with your ATK.",
        new() { DoubleDurationRate = 0.1f });

    private static SkillDef ReuseResetMomentumDef() => MasteryPassive(ReuseResetMomentum, "Arcane Momentum",
        "A skill you cast has a chance to come off reuse immediately. Scales with your ATK.",
        new() { CooldownResetRate = 0.05f });

    /// <summary>
    /// Builds a passive with one level. Price and effect are set on the skill and again on its
    /// level from the same variables, so the two agree; gold is stored on the level only.
    /// </summary>
    private static SkillDef MasteryPassive(string id, string name, string description, PassiveEffect effect)
    {
        var (sp, gold) = F4New(76);
        return new(id, name, BaseClass.Mage, SkillEffect.None)
        {
            Category = SkillCategory.Passive, TargetMode = TargetMode.SelfOnly, SpCost = sp, Passive = effect, Description = description,
            Levels = [new() { SpCost = sp, GoldCost = gold, Passive = effect }],
        };
    }
}
