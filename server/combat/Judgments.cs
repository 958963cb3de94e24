using Game.Shared;

namespace Game.Server;

/// <summary>
/// Bosses turn to stone who meddles with them without being of their level, and remember it: the next time it lasts longer.
/// The rung on that ladder is the level of the effect.
/// </summary>
internal sealed class Judgments(World world, BossFights fights, SkillImpact impact)
{
    /// <summary>Whether the mob would turn the player to stone for meddling with it.</summary>
    public static bool Threaten(Player player, Mob mob) => mob.Zone.Rank == MobRank.Boss && StatCalculator.BossJudges(player.Level, mob.Level);

    /// <summary>Somebody has struck, helped or hindered another.</summary>
    public void Weigh(Creature actor, Creature target)
    {
        if (actor is not Player { Dead: false, Character.GodMode: false, Effects.Petrified: false } player || player == target)
            return;
        if (fights.BossAgainst(target) is not { Dead: false } boss || !Threaten(player, boss))
            return;
        var rung = BossJudgment.OnOffence(player.Effects.Judgment?.Level ?? 0);
        Lay(player, rung);
        player.StopActing();
        player.Say($"{boss.Name} turns you to stone for {BossJudgment.Spoken(rung)}: this fight is not for your level.");
    }

    /// <summary>Before effects run out.</summary>
    public void Step()
    {
        foreach (var player in world.Players)
            if (player.Effects.Judgment is { } judgment && judgment.EndsAt <= world.Tick && BossJudgment.OnExpiry(judgment.Level) is > 0 and var next)
                Lay(player, next);
    }

    private void Lay(Player player, int rung)
    {
        var skill = BossJudgment.IsPetrify(rung) ? SkillCatalog.BossJudgmentSkill : SkillCatalog.BossJudgmentMarkSkill;
        impact.Affect(player, SkillCatalog.Get(skill)!, rung, BossJudgment.Ticks(rung));
    }
}
