/*
 * Keeps the traps and totems that players have put down, all in one list that outlives the calls.
 * Place adds an entry, and each Step walks the list: it drops what has run out, lets totems heal
 * through Healing, and lets traps go off through SkillImpact, which uses them up. Once every
 * SecondIntervalTicks it also sends each player what lies in view.
 */
using Game.Shared;

namespace Game.Server;

/// <summary>Traps that wait for somebody to walk into them, and totems that mend whoever stands near.</summary>
internal sealed class Grounds(World world, Targets targets, SkillImpact impact, Healing healing, Parties parties)
{
    private readonly List<Ground> placed = [];

    private sealed record Ground(Player Owner, SkillDef Skill, int Level, float X, float Y, long EndsAt)
    {
        public Guid Id { get; } = Guid.NewGuid();
        public bool IsTotem => Skill.PlacesTotem;
        public float Radius => IsTotem ? Skill.TotemRadius : Skill.TrapRadius;
    }

    /// <summary>Of each kind everybody has one.</summary>
    public void Place(Player owner, SkillDef skill, int level)
    {
        // The same skill placed again replaces the earlier one, while grounds of the owner's other
        // skills stay.
        placed.RemoveAll(ground => ground.Owner == owner && ground.Skill == skill);
        placed.Add(new(owner, skill, level, owner.X, owner.Y, world.Tick + (skill.PlacesTotem ? skill.TotemLifeTicks : skill.TrapLifeTicks)));
    }

    public void Step()
    {
        // Runs backwards so that RemoveAt shifts only entries already visited.
        for (var i = placed.Count - 1; i >= 0; i--)
        {
            var ground = placed[i];
            // A ground also goes when its owner's id no longer finds that same player in the
            // world.
            if (ground.EndsAt <= world.Tick || world.Find(ground.Owner.Id) != ground.Owner)
                placed.RemoveAt(i);
            else if (ground.IsTotem)
                Pulse(ground);
            else if (Spring(ground))
                placed.RemoveAt(i);
        }
        if (world.Tick % GameConstants.SecondIntervalTicks == 0)
            foreach (var player in world.Players)
                Show(player);
    }

    private void Pulse(Ground totem)
    {
        var skill = totem.Skill;
        // Counted back from the end: with a pulse of 3 ticks it works at 9, 6 and 3 ticks left. It
        // does not pulse at 0, since Step removes it first.
        if ((totem.EndsAt - world.Tick) % skill.TotemPulseTicks != 0)
            return;
        var power = skill.PowerAt(totem.Level);
        // The half that the skill lacks is passed as 0, which Healing.Tick ignores because it acts
        // from 1 upwards.
        foreach (var friend in parties.NearTo(totem.Owner))
            if (!friend.Dead && friend.DistanceTo(totem.X, totem.Y) <= totem.Radius)
                healing.Tick(totem.Owner, friend, (skill.Effect & SkillEffect.Heal) != 0 ? power : 0, (skill.Effect & SkillEffect.RestoreMp) != 0 ? power : 0);
    }

    private bool Spring(Ground trap)
    {
        // With nobody caught the trap stays armed; otherwise it harms everyone found and returns
        // true, so that Step removes it.
        var caught = targets.FoesAround(trap.Owner, trap.X, trap.Y, trap.Radius);
        if (caught.Length == 0)
            return false;
        world.Tell(trap.Owner, Pushes.AreaEffect, new(trap.X, trap.Y, trap.Radius, AreaEffectKind.Harm));
        foreach (var foe in caught)
            impact.Harm(trap.Owner, foe, trap.Skill, trap.Level);
        return true;
    }

    // Each list holds all that is in view; the last one is empty.
    private void Show(Player player)
    {
        if (player.Client is not { } client || (placed.Count == 0 && !player.SeesGrounds))
            return;
        var near = placed.FindAll(ground => player.DistanceTo(ground.X, ground.Y) <= GameConstants.SendRange);
        if (near.Count == 0 && !player.SeesGrounds)
            return;
        // Remembers whether the client still shows something. When the last ground leaves its
        // view, one empty pair of lists clears it, and after that nothing is sent until another
        // comes near.
        player.SeesGrounds = near.Count > 0;
        // The time left is in whole seconds, with the fraction cut off.
        client.Push(Pushes.Traps, new([.. near.Where(ground => !ground.IsTotem).Select(trap =>
            new TrapDto(trap.Id, trap.X, trap.Y, trap.Radius, (int)((trap.EndsAt - world.Tick) / GameConstants.TickRate)))]));
        client.Push(Pushes.Totems, new([.. near.Where(ground => ground.IsTotem).Select(totem =>
            new TotemDto(totem.Id, totem.X, totem.Y, totem.Radius, (totem.Skill.Effect & SkillEffect.Heal) != 0, (totem.Skill.Effect & SkillEffect.RestoreMp) != 0))]));
    }
}
