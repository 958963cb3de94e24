using Game.Shared;

namespace Game.Server;

/// <summary>What a player's client has to hear again.</summary>
[Flags]
internal enum Subject
{
    None = 0,
    Stats = 1,
    Progress = 2,
    Gold = 4,
    Inventory = 8,
    Learned = 16,
    SkillBar = 32,
    Buffs = 64,
    Cooldowns = 128,

    /// <summary>What only changes from one character to the next.</summary>
    Character = 256,
    Quests = 512,
    Titles = 1024,
    Classes = 2048,
    Storage = 4096, // Warehouses, and what was sold and thrown away.
    Crafting = 8192,
    Favor = 16384,
    Pvp = 32768,
    Everything = 65535,
}

/// <summary>A character that is in the world, whether or not its player is connected.</summary>
internal sealed class Player : Creature
{
    private MoveState moveState;
    private FightStats stats;
    private int healthBand; // Some passives grow as the health falls.
    private readonly List<Action<Client>> untold = [];

    public Player(Account account, Character character, long now) : base($"character {character.Id}")
    {
        Account = account;
        Character = character;
        GrownTo = (character.ClassSlot, character.Level);
        Bag = new(character.Items);
        Sight = new(this);
        Effects.Restore(character.Effects, now);
        // None where the clock was set back: no skill rests longer than it had to when the character went.
        var secondsAway = Math.Max(0, (DateTime.UtcNow - character.SeenAt).TotalSeconds);
        foreach (var (skill, at) in character.ReusableAt)
            ReusableAt[skill] = now + World.Ticks((at - character.SeenAt).TotalSeconds - secondsAway);
        RefreshSheet();
        SetHp(character.Hp);
        SetMp(character.Mp);
        StepTo(character.X, character.Y);
    }

    public Account Account { get; }
    public Character Character { get; }
    public Bag Bag { get; }
    public Sight Sight { get; }

    /// <summary>The last region whose name the player was told.</summary>
    public Region? Region { get; set; }

    /// <summary>Null while the player's connection is lost.</summary>
    public Client? Client { get; private set; }

    /// <summary>How long the character waits for a lost player.</summary>
    public long WaitsUntil { get; private set; }

    public HuntTrail Trail { get; set; } = new();

    /// <summary>Hunts on its own while the player is signed out.</summary>
    public bool HuntsOffline { get; set; }

    public override string Name => Character.Name;
    public override int Level => Character.Level;
    public StatsUpdate Sheet { get; private set; } = null!;
    public Outfit Outfit { get; private set; } = null!;
    public override FightStats Stats => stats;

    public override float Speed =>
        Effects.Root ? 0 : Sheet.MoveSpeed * (MoveState == MoveState.Walking ? MovementTuning.WalkSpeedFactor : 1);

    public WeaponType Weapon => Outfit.WeaponType;

    public MoveState MoveState
    {
        get => moveState;
        set
        {
            moveState = value;
            RefreshSheet();
        }
    }

    public Guid? TargetId { get; set; }
    public Creature? Leader { get; set; } // Whom it follows.

    /// <summary>Ordered while another skill was on its way, which it follows.</summary>
    public (SkillDef Skill, int Level, Guid? TargetId, string? ItemId)? NextSkill { get; set; }

    /// <summary>At whom the last harmful skill was aimed, and until when that counts as a fight.</summary>
    public (Creature Foe, long Until)? Aimed { get; set; }

    /// <summary>When each token of the skill bar can be used again.</summary>
    public Dictionary<string, long> ReusableAt { get; } = [];

    /// <summary>The client is still to be told of a new level.</summary>
    public bool LeveledUp { get; set; }

    /// <summary>Others may strike the player until then; 0 when it is at peace.</summary>
    public long FlaggedUntil { get; set; }
    public int MurdersInARow { get; set; }
    public PvpFlag Flag => Character.Karma > 0 ? PvpFlag.Pk : FlaggedUntil > 0 ? PvpFlag.Flagged : PvpFlag.Innocent;

    /// <summary>The members of its party, the same list for all of them; null without a party.</summary>
    public List<Player>? Fellows { get; set; }

    public ForcedStats Forced { get; } = new();

    /// <summary>The class and level up to which growing has been rewarded.</summary>
    public (int ClassSlot, int Level) GrownTo { get; set; }

    /// <summary>What the client must hear after this tick.</summary>
    public Subject News { get; set; }

    /// <summary>Something changed that the client is not told of but that must be kept.</summary>
    public bool Unsaved { get; set; }

    /// <summary>Place, health and the like change all the time and are saved now and then.</summary>
    public long SavedAt { get; set; }

    /// <summary>Was told that nothing can be saved at the moment.</summary>
    public bool KnowsOfTrouble { get; set; }

    /// <summary>In reach of a workshop, as the client was told.</summary>
    public bool AtAnvil { get; set; }
    public bool AtCraftMaster { get; set; }

    /// <summary>Can do nothing new now.</summary>
    public bool IsBusy => Dead || Carried || Cast is { Begun: true } || Effects.Stun;

    /// <summary>Why the player can do nothing at all now; null if it can, or soon will.</summary>
    public string? Helplessness => Dead ? "You are dead." : Effects.Stun ? "You can't act right now." : null;

    /// <summary>Cannot walk where it wants.</summary>
    public bool IsHeld => IsBusy || Effects.Root;

    /// <summary>When skills that fire by themselves may do so again.</summary>
    public Dictionary<string, long> TriggersAgainAt { get; } = [];

    /// <summary>Learned skills and effects that wait for a blow, as the gear allows.</summary>
    public (SkillDef Skill, int Level)[] Triggers { get; private set; } = [];
    public long NoHidingUntil { get; set; }

    /// <summary>The share of health with which somebody offers to bring the dead player back, and the experience; 0 without an offer.</summary>
    public (float HpShare, long Exp) Revival { get; set; }

    /// <summary>What the last death has taken.</summary>
    public long LostExp { get; set; }

    // The client was told of some, and must hear when there are none left.
    public bool SeesGrounds { get; set; }
    public bool SeesWhisps { get; set; }

    /// <summary>Protected from everything that would take it away.</summary>
    public bool IsLocked(InventoryItemDto item) =>
        Character.LockedItems.Contains(item.DefId) || Character.LockedItems.Contains(item.InstanceId.ToString());

    /// <summary>Binds the character to a connection, which is told everything from the start.</summary>
    public void Join(Client client)
    {
        Leave();
        Client = client;
        client.Player = this;
        Sight.StartAnew();
        News = Subject.Everything;
        HuntsOffline = false;
        Region = null;
        Renew();
    }

    /// <summary>The connection is gone; the character stays for a while.</summary>
    public void Lose(long waitsUntil)
    {
        Leave();
        WaitsUntil = waitsUntil;
        Changed = true;
    }

    public void StopActing()
    {
        Destination = null;
        Enemy = null;
        Leader = null;
        NextSkill = null;
        if (Cast is { Begun: false })
            Cast = null;
    }

    /// <summary>Is far away at once, and leaves behind whatever it was doing.</summary>
    public void TravelTo(float x, float y)
    {
        StopActing();
        Trail = new();
        JumpTo(x, y);
    }

    public override void SetHp(int hp)
    {
        base.SetHp(hp);
        var band = UnwrittenPassives.BandOf(Hp, Stats.MaxHp);
        if (band == healthBand)
            return;
        healthBand = band;
        if (UnwrittenPassives.HeedsHealth(Character.Skills))
            RefreshSheet();
    }

    public override void RefreshSheet()
    {
        Outfit = new(Bag, Level);
        Bonuses = new();
        Outfit.AddTo(Bonuses);
        var mastery = Passives.AddTo(Bonuses, Character.Skills, Outfit, healthBand);
        Effects.AddTo(Bonuses, Outfit);
        Triggers = [.. Passives.Triggers(Character.Skills, Outfit), .. Effects.Running.Where(effect => !effect.Suppressed && effect.Skill.ProcChanceAt(effect.Level) > 0).Select(effect => (effect.Skill, effect.Level))];
        if (UnwrittenPassives.IsUntrained(Character.BaseClass, Weapon))
            Bonuses.PayForUntrainedWeapon();
        Sheet = Forced.Apply(CharacterSheet.Of(this, Outfit, Bonuses, mastery));
        stats = new(
            Sheet.MaxHp, Sheet.MaxMp, Sheet.AttackPower, Sheet.MagicAttack, Sheet.Defence, Sheet.MagicDefence, Sheet.Accuracy, Sheet.Evasion,
            Sheet.CritChance, Sheet.BasicAttackRange, Math.Max(1, (int)(GameConstants.PlayerAttackIntervalTicks * Sheet.AttackSpeedMult)), Weapon,
            Sheet.Con, Sheet.Atk, Sheet.Agi, Sheet.Spt, Sheet.MagicCritChance);
        SetHp(Hp);
        SetMp(Mp);
        News |= Subject.Stats;
        Renew();
    }

    /// <summary>Whom it is fighting, be it with a weapon or with skills alone.</summary>
    public Creature? OpponentAt(long now) => Enemy ?? (Aimed is { Foe: { Dead: false } foe, Until: var until } && until > now ? foe : null);

    /// <summary>Anything but walking brings a hidden player back into sight.</summary>
    public void ComeOutOfHiding()
    {
        if (!Effects.RemoveAll(effect => effect.Skill.GrantsHide))
            return;
        RefreshSheet();
        News |= Subject.Buffs;
    }

    /// <summary>Something in the bag that may be worn has changed.</summary>
    public void GearChanged()
    {
        RefreshSheet();
        // Stances help only with their weapon in hand.
        News |= Subject.Inventory | Subject.Buffs;
    }

    /// <summary>Writes a line into the player's log and, for the many who keep that closed, shows it for a moment.</summary>
    /// <param name="notice">What is shown instead of the whole line; "" shows nothing.</param>
    public void Say(string text, string? notice = null)
    {
        Tell(Pushes.Chat, new("System", text, ChatChannel.System));
        if (notice != "")
            Tell(Pushes.Notice, notice ?? text);
    }

    /// <summary>For what may speak of a gain: it waits until that is saved.</summary>
    public void Tell<T>(Push<T> push, T payload)
        where T : class
    {
        if (Client != null)
            untold.Add(client => client.Push(push, payload));
    }

    public void TellWhatWaited()
    {
        if (Client is { } client)
            untold.ForEach(tell => tell(client));
        untold.Clear();
    }

    /// <summary>Writes down what the world alone knows.</summary>
    public void Record(long now)
    {
        (Character.X, Character.Y, Character.Hp, Character.Mp) = (X, Y, Hp, Mp);
        Character.SeenAt = DateTime.UtcNow;
        Character.Effects.Clear();
        Character.Effects.AddRange(Effects.ToKeep(now));
        Character.ReusableAt.Clear();
        foreach (var (skill, at) in ReusableAt)
            if (at > now)
                Character.ReusableAt[skill] = Character.SeenAt.AddSeconds((at - now) * GameConstants.TickSeconds);
    }

    public override EntityDto ToEntity() =>
        new(Id, Name, EntityKind.Player, Character.Race, Character.BaseClass, X, Y, Speed, Level, Hp, Stats.MaxHp, Mp, Stats.MaxMp,
            Character.SecondClass, Character.ThirdClass, Dead, Disconnected: Client == null, Flag: Flag, Warp: Warp,
            Title: Character.Title == TitleCatalog.Custom ? Character.OwnTitle : TitleCatalog.Text(Character.Title),
            TitleColor: Character.Title == TitleCatalog.Custom ? Character.OwnTitleColor : TitleCatalog.ColorHex(Character.Title),
            Weapon: Weapon,
            MagicWeapon: Outfit.Wears(def => def.IsMagicWeapon || def.Id == ItemCatalog.TrainingWand),
            Shield: Outfit.Wears(def => def.Slot == EquipSlot.Shield),
            Gender: Character.Gender, Hair: Character.Hair, HairColor: Character.HairColor, Skin: Character.Skin,
            Armor: Outfit.Wears(def => def.ArmorSlot == ArmorSlot.Body));

    public override EntityLean ToLean() => base.ToLean() with { Disconnected = Client == null, Flag = Flag };

    private void Leave()
    {
        if (Client is { } old)
            old.Player = null;
        Client = null;
        untold.Clear();
    }
}
