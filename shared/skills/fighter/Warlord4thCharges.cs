/*
 * Defines the warlord's four alternative charges and the stomp that ends one of them.
 * WarlordCharge builds the common part, namely price, range, weapon and the list of skills a
 * charge replaces, and each definition passes in its own timing and text. Two of them then use a
 * with-expression to add what only they have: a stun, or an area and an arrival skill.
 * WarlordChargeIds drives the exclusion, so a new charge has to be added both there and in All.
 */
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

// Four charges of which a warlord keeps one: each takes the place of the warrior's charge and of the other three.
internal static class Warlord4thCharges
{
    /// <summary>
    /// The stomp is left out on purpose: it is the landing of a charge, not a charge to choose.
    /// </summary>
    internal static readonly string[] WarlordChargeIds = [WarriorChargeNormal, FlashStep, ChargeNShock, WarriorChargeAoe];

    internal static SkillDef[] All() =>
        [WarriorChargeNormalDef(), FlashStepDef(), ChargeNShockDef(), WarriorChargeAoeDef(), WarriorChargeStompDef()];

    private static SkillDef WarriorChargeNormalDef() => WarlordCharge(WarriorChargeNormal, "Charge", SkillEffect.None,
        "Close the ground to an enemy up to 800 away, over one second.",
        castTicks: 5, cooldownTicks: 50, strideSeconds: 1);

    /// <summary>
    /// A stride of 0 seconds makes the step instant, and 100 ticks of cooldown against the plain
    /// charge's 50 give the doubled reuse.
    /// </summary>
    private static SkillDef FlashStepDef() => WarlordCharge(FlashStep, "Flash Step", SkillEffect.None,
        "Step instantly to an enemy up to 800 away. No cast — and twice the reuse.",
        castTicks: 0, cooldownTicks: 100, strideSeconds: 0);

    /// <summary>
    /// The stun lasts 20 ticks, the 2s of the text. Category and school are added here because
    /// WarlordCharge sets neither.
    /// </summary>
    private static SkillDef ChargeNShockDef() => WarlordCharge(ChargeNShock, "Charge n Shock", SkillEffect.Stun,
        "A heavy, deliberate charge — slower to arrive, and it puts the target down for 2s.",
        castTicks: 5, cooldownTicks: 100, strideSeconds: 2) with
    {
        Category = SkillCategory.Debuff,
        DebuffSchool = DebuffSchool.Physical,
        DurationTicks = 20,
    };

    /// <summary>
    /// The area is stated on the charge and again on the stomp, and the text names it too; a new
    /// radius must go into all three.
    /// </summary>
    private static SkillDef WarriorChargeAoeDef() => WarlordCharge(WarriorChargeAoe, "Charge n Stomp", SkillEffect.None,
        "Close the ground and land hard: everything within 200 of your target is caught.",
        castTicks: 5, cooldownTicks: 100, strideSeconds: 1) with
    {
        AreaRadius = 200,
        AreaAtTarget = true,
        ChargeArrivalSkill = WarriorChargeStomp,
    };

    private static SkillDef WarriorChargeStompDef() => new(WarriorChargeStomp, "Charge n Stomp", BaseClass.Fighter,
        SkillEffect.PhysicalDamage)
    {
        TargetMode = TargetMode.EnemiesInRadius, AreaRadius = 200, AreaAtTarget = true, CanDouble = true,
        Range = 40, Power = 5000, SpCost = 0,
        Description = "The landing of a Warlord's charge.",
    };

    /// <summary>
    /// Filtering out its own id keeps a charge from replacing itself. Flash Step, for one, replaces
    /// the warrior's charge, the plain charge, Charge n Shock and Charge n Stomp. MP, SP and text
    /// are written both on the skill and on its only rung, from the same values.
    /// </summary>
    private static SkillDef WarlordCharge(
        string id, string name, SkillEffect effect, string description, int castTicks, int cooldownTicks, float strideSeconds)
    {
        var (sp, gold) = F4(4, 1);
        return new(id, name, BaseClass.Fighter, effect)
        {
            ChargesToTarget = true, MinChargeDistance = 150, PullSeconds = strideSeconds,
            MpCost = 70, CastTicks = castTicks, CooldownTicks = cooldownTicks, Range = 800, SpCost = sp,
            Replaces = [WarriorCharge, .. WarlordChargeIds.Where(other => other != id)],
            RequiredWeapon = SwordOrBlunt, RequiredHands = WeaponHands.Two,
            Description = description,
            Levels = [new() { MpCost = 70, SpCost = sp, GoldCost = gold, Description = description }],
        };
    }
}
