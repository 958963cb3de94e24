using Game.Shared;

namespace Game.Server;

/// <summary>A skill that one mob uses.</summary>
/// <param name="from">The lowest share of its health at which it does.</param>
/// <param name="to">The highest.</param>
internal sealed class MobSpell(SkillDef skill, int level, float from = 0, float to = 1)
{
    public SkillDef Skill => skill;
    public int Level => level;
    public long ReadyAt { get; set; }

    /// <summary>Strikes all around the mob, and not one who is far away.</summary>
    public bool IsArea => skill.AreaRadiusAt(level) > 0;
    public float Reach => IsArea ? skill.AreaRadiusAt(level) : skill.RangeAt(level);

    /// <summary>The first that is ready and in reach is used.</summary>
    public static MobSpell[] Of(MobType type, BossProfile? boss, int level)
    {
        var own = (boss?.Skills ?? []).Select(entry => SkillCatalog.Get(entry.SkillId) is { } skill ? new MobSpell(skill, 1, entry.MinHpFraction, entry.MaxHpFraction) : null);
        var learned = type.Role == MobRole.Mage || type.Strikes == DummyAttack.Magic ? (string[])[SkillCatalog.MobBoltSkill, SkillCatalog.MobNukeSkill] : [];
        return [.. own.OfType<MobSpell>(), .. learned.Select(id => new MobSpell(SkillCatalog.Get(id)!, SkillCatalog.MobSpellLevel(level)))];
    }

    public bool IsOpenTo(Mob mob) =>
        mob.Hp >= from * mob.Stats.MaxHp && mob.Hp <= to * mob.Stats.MaxHp && mob.Mp >= skill.MpCostAt(level) && !mob.Effects.Silences(skill);
}
