using Game.Shared;

namespace Game.Server;

internal sealed class Mob : Creature
{
    private const float RangedReach = 500;
    private const float UsualStroll = 250;
    private const float RageStrength = 0.5f; // More attack for each stage of it.

    private static readonly BossProfile PlainProfile = new([], []);

    private readonly FightStats born;
    private FightStats stats;
    private int enrageStage;

    public Mob(string key, MobType type, SpawnZone zone, int level, Vec2 home, bool aggressive) : base(key)
    {
        Type = type;
        Zone = zone;
        Level = level;
        Home = home;
        Aggressive = aggressive;
        Profile = zone.Rank == MobRank.Boss ? BossCatalog.Get(type.Id) : null;
        Spells = MobSpell.Of(type, Profile, level);
        born = StatsOf(type, zone, level, Profile ?? PlainProfile);
        RefreshSheet();
        SetHp(Stats.MaxHp);
        SetMp(Stats.MaxMp);
        StepTo(home.X, home.Y);
    }

    public MobType Type { get; }
    public SpawnZone Zone { get; }
    public bool IsMagical => Type.Role == MobRole.Mage || Type.Strikes == DummyAttack.Magic;

    /// <summary>Who comes when it cries for help.</summary>
    public string Kin => GameConstants.MobClansEnabled ? Type.Clan : "";
    public Vec2 Home { get; }
    public bool Aggressive { get; }
    public override string Name => Type.Name;
    public override int Level { get; }
    public override FightStats Stats => stats;

    /// <summary>The rules by which it fights, if it is a boss with some of its own.</summary>
    public BossProfile? Profile { get; }
    public MobSpell[] Spells { get; }

    /// <summary>How many ordinary creatures of its level it is worth.</summary>
    public float Reward => MobRankScale.Reward(Zone.Rank, Level, Profile?.Solo ?? false, Profile?.World ?? false, Profile?.HpMult ?? 1);

    /// <summary>Bosses rage when they are wounded or the fight lasts too long; 0 while they are calm.</summary>
    public int EnrageStage
    {
        get => enrageStage;
        set
        {
            if (enrageStage == value)
                return;
            enrageStage = value;
            RefreshSheet();
        }
    }

    /// <summary>Runs when it is after somebody or on its way home, else it strolls.</summary>
    public bool Running { get; set; }

    /// <summary>Has given up the hunt and notices nobody until it is home.</summary>
    public bool GoingHome { get; set; }
    public Grudges Grudges { get; } = new();
    public DamageTally Tally { get; } = new();
    public long NextStrollAt { get; set; }

    /// <summary>Never stands still.</summary>
    public bool Restless { get; init; }

    public override float Speed =>
        Effects.Root ? 0 : StatTotals.Apply(
            (Running ? Type.RunSpeed : Type.WalkSpeed) + (GoingHome ? GameConstants.MobLeashSprintBonus : 0), Bonuses.Stats.MoveSpeed, Bonuses.Stats.MoveSpeedPct);

    /// <summary>How near somebody may come before it attacks, if it is aggressive.</summary>
    public float NoticeRange => Type.AggroRange > 0 ? Type.AggroRange : GameConstants.MobAggroRange;

    /// <summary>How far from its home it strolls.</summary>
    public float StrollRange => MathF.Min(Restless ? 4 * UsualStroll : UsualStroll, Zone.Radius);

    /// <summary>Whether it attacks who stands there, now or from anywhere on its strolls.</summary>
    public bool MayNotice(Vec2 place)
    {
        var (x, y) = (place.X - Home.X, place.Y - Home.Y);
        return Aggressive && (DistanceTo(place.X, place.Y) <= NoticeRange || MathF.Sqrt(x * x + y * y) <= NoticeRange + StrollRange);
    }

    /// <summary>Gives it a reason to fight somebody.</summary>
    public void Anger(Creature who, float threat, World world)
    {
        if (Dead || GoingHome || Type is { Dummy: true, Strikes: DummyAttack.None } || who == this || !Sides.AreFoes(this, who))
            return;
        Grudges.Add(who, threat);
        Enemy = Grudges.Worst(world) ?? Enemy;
    }

    public override void RefreshSheet()
    {
        Bonuses = new();
        if (Type.Mod is { } mod)
            Bonuses.Add(new StatMods { MagicResist = mod.MagicResist, BowResist = mod.BowResist, CritRateResist = mod.CritResist });
        Bonuses.Add(new StatMods { PAtkPct = enrageStage * RageStrength, MAtkPct = enrageStage * RageStrength });
        Effects.AddTo(Bonuses, outfit: null);
        var more = Bonuses.Stats;
        stats = born with
        {
            MaxHp = Math.Max(1, Changed(born.MaxHp, more.MaxHp, more.MaxHpPct)),
            MaxMp = Changed(born.MaxMp, more.MaxMp, more.MaxMpPct),
            PAtk = Changed(born.PAtk, more.PAtk, more.PAtkPct),
            MAtk = Changed(born.MAtk, more.MAtk, more.MAtkPct),
            PDef = Changed(born.PDef, more.PDef, more.PDefPct),
            MDef = Changed(born.MDef, more.MDef, more.MDefPct),
            Accuracy = Changed(born.Accuracy, more.Accuracy, more.AccuracyPct),
            Evasion = Changed(born.Evasion, more.Evasion, more.EvasionPct),
            CritChance = StatTotals.Apply(born.CritChance, more.CritRate, more.CritRatePct),
            SwingTicks = Math.Max(1, (int)(born.SwingTicks / MathF.Max(0.1f, 1 + more.AtkSpeedPct))),
        };
        SetHp(Hp);
        SetMp(Mp);
        Renew();

        static int Changed(int value, float flat, float share) => (int)StatTotals.Apply(value, flat, share);
    }

    public override EntityDto ToEntity() =>
        new(Id, Name, EntityKind.Mob, Race.Human, IsMagical ? BaseClass.Mage : BaseClass.Fighter, X, Y, Speed, Level,
            Hp, Stats.MaxHp, Mp, Stats.MaxMp, SecondClass: 0, ThirdClass: 0, Dead,
            Aggressive: Aggressive,
            Title: Type.Title.Length > 0 || Zone.Rank == MobRank.Normal ? Type.Title : Zone.Rank.ToString(),
            TitleColor: Zone.Rank switch
            {
                MobRank.Elite => TitleCatalog.EliteHex,
                MobRank.Boss => Zone.X < 0 || Zone.Y < 0 ? TitleCatalog.DungeonBossHex : TitleCatalog.FieldBossHex,
                _ => "",
            },
            SocialClan: Kin, Category: Type.Category, Role: Type.Role, Warp: Warp, Weapon: Stats.Weapon, MagicWeapon: IsMagical);

    private static FightStats StatsOf(MobType type, SpawnZone zone, int level, BossProfile boss)
    {
        var mod = type.Mod ?? new MobMod();
        var stats = StatCalculator.MobStats(level, type.Role);
        var attack = MobRankScale.Atk(zone.Rank, boss.Solo, boss.World);
        var defence = MobRankScale.Def(zone.Rank, boss.World);
        return new(
            MaxHp: (int)(MobBaseStats.Hp(level) * mod.Hp * zone.HpScale * MobRankScale.Hp(zone.Rank, level, boss.Solo, boss.World) * boss.HpMult),
            MaxMp: (int)(MobBaseStats.Mp(level) * mod.MaxMp),
            PAtk: (int)(MobBaseStats.PAtk(level) * mod.PAtk * attack * boss.PAtkMult),
            MAtk: (int)(MobBaseStats.MAtk(level) * mod.MAtk * attack * boss.MAtkMult),
            PDef: (int)(MobBaseStats.PDef(level) * mod.PDef * defence * boss.PDefMult),
            MDef: (int)(MobBaseStats.MDef(level) * mod.MDef * defence * boss.MDefMult),
            Accuracy: (int)(StatCalculator.Accuracy(stats.Agi, level) * mod.Accuracy) + MobRankScale.AccFlat(zone.Rank),
            Evasion: (int)(StatCalculator.Evasion(stats.Agi, level) * mod.Evasion) + mod.EvaFlat,
            CritChance: StatCalculator.CritChance(stats.Agi),
            Reach: type.Role == MobRole.Archer ? RangedReach : GameConstants.MeleeRange,
            SwingTicks: Math.Max(1, (int)(GameConstants.MobAttackIntervalTicks / mod.AtkSpeed)),
            Weapon: mod.Weapon != WeaponType.None ? mod.Weapon
                : type.Role == MobRole.Archer ? WeaponType.Bow
                : MobCatalog.DefaultWeaponFor(type.Category),
            Con: mod.Con > 0 ? mod.Con : stats.Con,
            Atk: stats.Atk,
            Agi: stats.Agi,
            Spt: mod.Spt > 0 ? mod.Spt : stats.Spt,
            MagicCritChance: StatCalculator.MagicCritBase(stats.Wit));
    }
}
