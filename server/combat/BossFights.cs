using Game.Shared;

namespace Game.Server;

/// <summary>Bosses announce themselves as they weaken, call others to their aid, and rage when a fight takes too long.</summary>
internal sealed class BossFights(World world)
{
    private const float SummonRange = 150;

    private readonly List<Fight> fights = [];
    private readonly List<Helper> summoned = [];
    private int summonedEver;

    private sealed class Fight(Mob boss, long began)
    {
        public Mob Boss => boss;
        public long Began => began;
        public int PhasesPassed { get; set; }
    }

    private sealed class Helper(Mob mob, Mob master)
    {
        public Mob Mob => mob;
        public Mob Master => master;
        public long LivedUntil { get; set; }
    }

    /// <summary>The first blow, whoever deals it, begins a fight.</summary>
    public void Struck(Blow blow)
    {
        Begin(blow.Victim);
        Begin(blow.Attacker);
    }

    /// <returns>The boss against which it would be to help or harm this one.</returns>
    public Mob? BossAgainst(Creature creature)
    {
        foreach (var fight in fights)
            if (fight.Boss == creature || fight.Boss.Enemy == creature || fight.Boss.Grudges.Holds(creature))
                return fight.Boss;
        return null;
    }

    public void Step()
    {
        for (var i = fights.Count - 1; i >= 0; i--)
        {
            var boss = fights[i].Boss;
            if (boss.Dead || world.Find(boss.Id) != boss || (boss.Enemy == null && boss.Hp == boss.Stats.MaxHp))
            {
                fights.RemoveAt(i);
                boss.EnrageStage = 0;
            }
            else if (boss.Profile is { } profile)
            {
                Advance(fights[i], profile);
            }
        }
        for (var i = summoned.Count - 1; i >= 0; i--)
            if (IsDone(summoned[i]))
            {
                world.Remove(summoned[i].Mob);
                summoned.RemoveAt(i);
            }
    }

    private void Begin(Creature creature)
    {
        if (creature is Mob { Dead: false, Zone.Rank: MobRank.Boss } boss && !fights.Exists(fight => fight.Boss == boss))
            fights.Add(new(boss, world.Tick));
    }

    private void Advance(Fight fight, BossProfile profile)
    {
        var boss = fight.Boss;
        while (fight.PhasesPassed < profile.Phases.Length && profile.Phases[fight.PhasesPassed] is var phase && boss.Hp <= phase.HpFraction * boss.Stats.MaxHp)
        {
            fight.PhasesPassed++;
            Announce(boss, phase.Announce);
            if (phase.Enrage)
                boss.EnrageStage = Math.Max(boss.EnrageStage, 1);
            for (var i = 0; i < phase.AddCount && phase.AddTemplateId != null; i++)
                Summon(boss, phase.AddTemplateId, Math.Max(1, boss.Level + phase.AddLevelOffset));
        }
        var lasted = world.Tick - fight.Began;
        var stage = lasted >= World.Ticks(profile.Enrage2) ? 2 : lasted >= World.Ticks(profile.Enrage1) ? 1 : 0;
        if (stage <= boss.EnrageStage)
            return;
        boss.EnrageStage = stage;
        Announce(boss, stage == 1 ? $"{boss.Name} flies into a rage!" : $"{boss.Name} rages beyond all measure!");
    }

    private void Summon(Mob boss, string mobId, int level)
    {
        var zone = new SpawnZone(boss.X, boss.Y, SummonRange, level, level, [mobId], MaxCount: 0, ForceZoneLevel: true);
        var add = new Mob($"summoned {summonedEver++}", MobCatalog.Get(mobId), zone, level, Population.PointIn(new(boss.X, boss.Y), SummonRange, world.Random), aggressive: true);
        world.Add(add);
        summoned.Add(new(add, boss));
        if (boss.Enemy is { } enemy)
            add.Anger(enemy, GameConstants.ThreatFloor, world);
    }

    // The dead lie for a while; the living leave with their master, when nobody fights them any more.
    private bool IsDone(Helper helper)
    {
        if (helper.Mob.Dead)
            return helper.LivedUntil + Population.CorpseTicks <= world.Tick;
        helper.LivedUntil = world.Tick;
        return helper.Mob.Enemy == null && !fights.Exists(fight => fight.Boss == helper.Master);
    }

    private void Announce(Mob boss, string text)
    {
        world.Tell(boss, Pushes.Notice, text);
        world.Tell(boss, Pushes.Chat, new(boss.Name, text, ChatChannel.System));
    }
}
