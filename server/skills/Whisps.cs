/*
 * Keeps a list of spirits, each tied to one running summoning effect of one player. Step first
 * drops those whose master or effect is gone and moves the rest on each tick. On every fifth tick
 * it also matches the list to the effects (Gather), lets the spirits use their skills (Act) and
 * sends the players what is near them (Show). Gather comes before Act and Show so that a new
 * spirit acts and is seen at once.
 */
using Game.Shared;

namespace Game.Server;

/// <summary>Spirits that follow their master and use skills of their own for it, as long as the effect of the summons lasts.</summary>
internal sealed class Whisps(World world, SkillImpact impact)
{
    private const int ActEvery = 5;
    /// <summary>
    /// Shares of the maximum below which a master is helped; the lower one is for instant healing.
    /// </summary>
    private const float Hurt = 0.8f, BadlyHurt = 0.4f;

    private readonly List<Whisp> whisps = [];

    private sealed class Whisp(Player master, Effect summons)
    {
        public Player Master => master;
        public Effect Summons => summons;
        public int Level => summons.Level;
        /// <summary>
        /// Gather skips effects without a summoning list, so it is not null here. Ids that the
        /// catalog does not know are left out.
        /// </summary>
        public SkillDef[] Skills { get; } = [.. summons.Skill.SummonsWhisp!.Select(SkillCatalog.Get).OfType<SkillDef>()];
        /// <summary>
        /// Indexed like Skills and never shorter, as it is sized before unknown ids are dropped. It
        /// starts at zero, so each skill is ready at once.
        /// </summary>
        public long[] ReadyAt { get; } = new long[summons.Skill.SummonsWhisp!.Length];
        public float X { get; set; } = master.X + GameConstants.WhispLeashMin;
        public float Y { get; set; } = master.Y;
    }

    public void Step()
    {
        // The master is compared by reference: another object under the same id does not keep the
        // old spirit.
        whisps.RemoveAll(whisp => world.Find(whisp.Master.Id) != whisp.Master || !whisp.Master.Effects.Running.Contains(whisp.Summons));
        foreach (var whisp in whisps)
            Follow(whisp);
        if (world.Tick % ActEvery != 0)
            return;
        foreach (var player in world.Players)
            Gather(player);
        foreach (var whisp in whisps)
            Act(whisp);
        foreach (var player in world.Players)
            Show(player);
    }

    // One too many sends the oldest away.
    private void Gather(Player master)
    {
        var summons = 0;
        // Counts from the end of the list, so the earliest entries are the ones beyond the limit.
        // With two slots and three summons, entries 2 and 1 stay and entry 0 is removed. Going
        // backwards also keeps the index valid after that removal.
        for (var i = master.Effects.Running.Count - 1; i >= 0; i--)
        {
            var effect = master.Effects.Running[i];
            if (effect.Skill.SummonsWhisp == null)
                continue;
            if (++summons > GameConstants.WhispSlotsBase + master.Bonuses.WhispSlots)
            {
                master.Effects.RemoveAll(old => old == effect);
                impact.EffectsChanged(master);
            }
            else if (!whisps.Exists(whisp => whisp.Summons == effect))
            {
                whisps.Add(new(master, effect));
            }
        }
    }

    private static void Follow(Whisp whisp)
    {
        var master = whisp.Master;
        var distance = master.DistanceTo(whisp.X, whisp.Y);
        if (distance <= GameConstants.WhispLeashMax)
            return;
        // The stride is the way covered in one tick. At a distance of 10 and a stride of 0.5 the
        // part is 0.05, which moves the spirit 5 % along both axes, 0.5 in all.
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
            if (whisp.Master.Dead || whisp.ReadyAt[i] > world.Tick || TargetOf(whisp.Master, skill, whisp.Level) is not { } target)
                continue;
            // The skill takes effect at once, and its cast time is added to the wait instead: used
            // at tick 1000 with a cooldown of 50 and a cast of 10, it is ready at 1060. Without a
            // target no wait begins.
            whisp.ReadyAt[i] = world.Tick + skill.CooldownTicksAt(whisp.Level) + skill.CastTicksAt(whisp.Level);
            if (target == whisp.Master)
                impact.Help(whisp.Master, target, skill, whisp.Level);
            else
                impact.Harm(whisp.Master, target, skill, whisp.Level);
        }
    }

    private Creature? TargetOf(Player master, SkillDef skill, int level)
    {
        // Range is measured from the master, not from the spirit. An enemy on which this skill
        // already runs is passed over.
        if (SkillImpact.IsHostile(skill))
            return master.OpponentAt(world.Tick) is { Dead: false } enemy && enemy.DistanceTo(master) <= skill.RangeAt(level) && !enemy.Effects.Runs(skill) ? enemy : null;
        // The first purpose that fits decides: cleansing, then mana, then health. With 1000 health
        // a skill with a cast time helps below 800, an instant one below 400.
        var needed = (skill.Effect & SkillEffect.Cleanse) != 0 ? master.Effects.Running.Any(effect => effect is { IsDebuff: true, Curable: true })
            : (skill.Effect & SkillEffect.RestoreMp) != 0 ? master.Mp < master.Stats.MaxMp * Hurt
            : master.Hp < master.Stats.MaxHp * (skill.CastTicks == 0 ? BadlyHurt : Hurt);
        return needed ? master : null;
    }

    // The list holds all that are in view; the last one is empty.
    private void Show(Player player)
    {
        if (player.Client is not { } client || (whisps.Count == 0 && !player.SeesWhisps))
            return;
        var near = whisps.FindAll(whisp => player.DistanceTo(whisp.X, whisp.Y) <= GameConstants.SendRange);
        if (near.Count == 0 && !player.SeesWhisps)
            return;
        // Remembers whether the client was last sent any spirits. When the last one goes out of
        // view, one empty list is still sent to clear it, and after that nothing.
        player.SeesWhisps = near.Count > 0;
        client.Push(Pushes.Whisps, new([.. near.Select(whisp => new WhispDto(
            whisp.Summons.Skill.Id, whisp.Master.Id, whisp.Summons.Skill.Name, whisp.X, whisp.Y, (int)((whisp.Summons.EndsAt - world.Tick) / GameConstants.TickRate)))]));
    }
}
