/*
 * Picks the style in which a skill is drawn and tells whether its landing looks hostile. A style
 * set on the definition wins; Auto falls through to AutoDelivery, which derives one from category,
 * area, target mode, reach, weapon and effect. ApplyOverrides writes the table's styles into the
 * catalog, so definitions read before it runs still carry their old Fx.
 */
namespace Game.Shared;

/// <summary>How the use of a skill is drawn, and whether its landing looks hostile.</summary>
public static class SkillFxRules
{
    /// <summary>Skills that reach farther than this are drawn as ranged.</summary>
    public const float MeleeReach = 100;

    public static SkillFx Delivery(SkillDef def) => def.Fx != SkillFx.Auto ? def.Fx : AutoDelivery(def);

    public static SkillFx AutoDelivery(SkillDef def)
    {
        if (def.Category == SkillCategory.Passive)
            return SkillFx.None;

        var aroundTheUser = def.AreaRadius > 0 && !def.AreaAtTarget;
        if (aroundTheUser || def.TargetMode == TargetMode.SelfOnly)
            return SkillFx.Instant;

        // The comparison is strict: a range of exactly 100 still counts as melee.
        var ranged = def.Range > MeleeReach;
        var needsBow = def.RequiredWeapon == WeaponType.Bow;
        if ((def.Effect & SkillEffect.AnyDamage) != 0)
        {
            if (needsBow)
                return SkillFx.Arrow;
            if (ranged)
                return SkillFx.Projectile;
            return def.Category == SkillCategory.Physical ? SkillFx.Slash : SkillFx.Instant;
        }
        if (!ranged && !needsBow)
            return SkillFx.Instant;
        return def.Category is SkillCategory.Buff or SkillCategory.Heal ? SkillFx.Beam : SkillFx.Projectile;
    }

    public static bool IsHostile(SkillDef def) => def.Category == SkillCategory.Debuff || def.BuffRow == BuffRow.Debuff;

    internal static void ApplyOverrides(IDictionary<string, SkillDef> catalog)
    {
        // Walking the table, not the catalog, allows entries to be replaced inside the loop; ids
        // the catalog lacks are skipped.
        foreach (var (id, fx) in SkillFxTable.Overrides)
            if (catalog.TryGetValue(id, out var def))
                catalog[id] = def with { Fx = fx };
    }
}
