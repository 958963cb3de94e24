using Game.Shared;

namespace Game.Server;

/// <summary>Spirits that follow their master and use skills of their own for it.</summary>
internal sealed class Whisps(World world, SkillImpact impact)
{
    private const int ActEvery = 5;
    private const float Hurt = 0.8f, BadlyHurt = 0.4f;

    private readonly List<Whisp> whisps = [];

    private sealed class Whisp(Player master, SkillDef summon, int level, long endsAt)
    {
        public Player Master => master;
        public SkillDef Summon => summon;
        public int Level => level;
        public long EndsAt => endsAt;
        public SkillDef[] Skills { get; } = [.. summon.SummonsWhisp!.Select(SkillCatalog.Get).OfType<SkillDef>()];
        public long[] ReadyAt { get; } = new long[summon.SummonsWhisp!.Length];
        public float X { get; set; } = master.X + GameConstants.WhispLeashMin;
        public float Y { get; set; } = master.Y;
    }

    /// <summary>One too many sends the oldest away.</summary>
    public void Summon(Player master, SkillDef summon, int level)
    {
        whisps.RemoveAll(whisp => whisp.Master == master && whisp.Summon == summon);
        whisps.Add(new(master, summon, level, world.Tick + summon.DurationTicksAt(level)));
        var slots = GameConstants.WhispSlotsBase + master.Bonuses.WhispSlots;
        if (whisps.Count(whisp => whisp.Master == master) > slots)
            whisps.Remove(whisps.Find(whisp => whisp.Master == master)!);
    }

    public void Step()
    {
        whisps.RemoveAll(whisp => whisp.EndsAt <= world.Tick || whisp.Master.Dead || world.Find(whisp.Master.Id) != whisp.Master);
        foreach (var whisp in whisps)
            Follow(whisp);
        if (world.Tick % ActEvery != 0)
            return;
        foreach (var whisp in whisps)
            Act(whisp);
        foreach (var player in world.Players)
            Show(player);
    }

    private static void Follow(Whisp whisp)
    {
        var master = whisp.Master;
        var distance = master.DistanceTo(whisp.X, whisp.Y);
        if (distance <= GameConstants.WhispLeashMax)
            return;
        var stride = MathF.Max(GameConstants.WhispFollowSpeedFloor, master.Speed * GameConstants.WhispFollowSpeedFactor) * GameConstants.TickSeconds;
        // After a leap of its master it is simply there.
        var part = distance > GameConstants.SendRange ? 1 : MathF.Min(1, stride / distance);
        whisp.X += (master.X - whisp.X) * part;
        whisp.Y += (master.Y - whisp.Y) * part;
    }

    private void Act(Whisp whisp)
    {
        for (var i = 0; i < whisp.Skills.Length; i++)
        {
            var skill = whisp.Skills[i];
            if (whisp.ReadyAt[i] > world.Tick || TargetOf(whisp.Master, skill, whisp.Level) is not { } target)
                continue;
            whisp.ReadyAt[i] = world.Tick + skill.CooldownTicksAt(whisp.Level) + skill.CastTicksAt(whisp.Level);
            if (target == whisp.Master)
                impact.Help(whisp.Master, target, skill, whisp.Level);
            else
                impact.Harm(whisp.Master, target, skill, whisp.Level);
        }
    }

    private static Creature? TargetOf(Player master, SkillDef skill, int level)
    {
        if (SkillImpact.IsHostile(skill))
            return master.Enemy is { Dead: false } enemy && enemy.DistanceTo(master) <= skill.RangeAt(level) && !enemy.Effects.Runs(skill) ? enemy : null;
        var needed = (skill.Effect & SkillEffect.Cleanse) != 0 ? master.Effects.Running.Any(effect => effect is { IsDebuff: true, Curable: true })
            : (skill.Effect & SkillEffect.RestoreMp) != 0 ? master.Mp < master.Stats.MaxMp * Hurt
            : master.Hp < master.Stats.MaxHp * (skill.CastTicks == 0 ? BadlyHurt : Hurt);
        return needed ? master : null;
    }

    private void Show(Player player)
    {
        if (player.Client is not { } client || (whisps.Count == 0 && !player.SeesWhisps))
            return;
        var near = whisps.FindAll(whisp => player.DistanceTo(whisp.X, whisp.Y) <= GameConstants.SendRange);
        if (near.Count == 0 && !player.SeesWhisps)
            return;
        player.SeesWhisps = near.Count > 0;
        client.Push(Pushes.Whisps, new([.. near.Select(whisp => new WhispDto(
            whisp.Summon.Id, whisp.Master.Id, whisp.Summon.Name, whisp.X, whisp.Y, (int)((whisp.EndsAt - world.Tick) / GameConstants.TickRate)))]));
    }
}
