namespace Game.Server;

/// <summary>Blows and skills: the parts that deal in them, put together, and the order of their turns.</summary>
internal sealed class Battle
{
    private readonly World world;
    private readonly Dashes dashes;
    private readonly Upkeep upkeep;
    private readonly Grounds grounds;
    private readonly Whisps whisps;
    private readonly MobSpells spells;
    private readonly BossFights bosses;
    private readonly Judgments judgments;

    public Battle(World world, Parties parties, Deaths deaths, Duels duels)
    {
        this.world = world;
        var wounds = new Wounds(world, deaths);
        var healing = new Healing(world);
        var strikes = new Strikes(world, wounds, healing);
        var targets = new Targets(world, parties);
        var charges = new Charges(world);
        Impact = new(world, targets, strikes, new Afflictions(world), healing, charges);
        var concentration = new Concentration(world);
        spells = new(world, concentration, targets, Impact);
        Fighting = new(world, strikes, spells);
        bosses = new(world);
        judgments = new(world, bosses, Impact);
        dashes = new(world);
        upkeep = new(world, wounds, healing, Impact);
        grounds = new(world, targets, Impact, healing, parties);
        whisps = new(world, Impact);
        var procs = new Procs(world, parties, Impact);
        Casting = new(world, new(world, parties, targets), new(world, Impact, dashes, grounds, new(parties)), Impact, charges, procs, concentration);

        wounds.Shaken += Impact.EffectsChanged;
        wounds.Struck += duels.Struck;
        wounds.Struck += concentration.Struck;
        wounds.Struck += bosses.Struck;
        wounds.Struck += blow => judgments.Weigh(blow.Attacker, blow.Victim);
        wounds.Struck += charges.Struck;
        wounds.Struck += procs.Struck;
        Impact.Touched += judgments.Weigh;
        charges.Changed += Impact.EffectsChanged;
    }

    public Fighting Fighting { get; }
    public SkillImpact Impact { get; }
    public Casting Casting { get; }

    /// <summary>What creatures do, before they walk.</summary>
    public void Act() => world.Each(Fighting.Step, Casting.Step, spells.Step, dashes.Step, dashes.Drift);

    /// <summary>What lasts on them and around them.</summary>
    public void Last() => world.Each(judgments.Step, Expire, upkeep.Step, grounds.Step, whisps.Step, bosses.Step);

    private void Expire() => world.EachCreature(creature =>
    {
        if (creature.Effects.Expire(world.Tick))
            Impact.EffectsChanged(creature);
    });
}
