/*
 * Shows the interface and the scene the current state of the game through one object. Hardly
 * anything is stored or worked out here: properties pass through to session, login and remembered
 * for the connection, and to the parts of mirror for what the server has told. Readers poll them
 * and compare with what they saw last; only combat events are pushed, through CombatHappened.
 * Changes belong in the commands of this class, apart from the few properties that have a setter.
 */
using System.Numerics;
using Game.Shared;

namespace Game.Client;

// What windows and scene read, every frame if they like. Pushed lists are new objects each time, so comparing references
// tells whether something changed; what is changed in place has a revision that only rises.
internal sealed partial class GameBoot
{
    /// <summary>
    /// Inside this class the bare name Log means this message log of the player. The static Log
    /// that LocalServer writes to has to be qualified here.
    /// </summary>
    public ClientLog Log => session.Log;

    // Connection and account.
    public ClientPhase Phase => session.Phase;
    /// <summary>
    /// Also tells why a login or an entry stopped short: the unattended player gives up with this
    /// text.
    /// </summary>
    public string StatusMessage => session.StatusMessage;
    public string? LastError => session.LastError;
    public CharacterSlot[] Characters => session.Characters;
    public bool IsBusy => session.IsBusy;
    public bool IsConnected => session.IsConnected;
    public bool Restoring => session.Restoring;
    public string ServerUrl { get => session.ServerUrl; set => session.ServerUrl = value; }
    /// <summary>
    /// Setting name and password logs nobody in. ConnectAndLogin takes both as arguments, so the
    /// caller has to hand them over.
    /// </summary>
    public string Username { get => login.Username; set => login.Username = value; }
    public string Password { get => login.Password; set => login.Password = value; }
    /// <summary>
    /// Has no setter on purpose of use: SetRememberLogin makes the change.
    /// </summary>
    public bool RememberLogin => remembered.IsOn;
    public string CharacterName => session.CharacterName;
    public AccountRole Role => mirror.Character.Role;
    public bool IsAdmin => mirror.Character.IsAdmin;
    public bool CanUseAdminTools => mirror.Character.CanUseAdminTools;

    // Parts of the scene; any may be missing.
    public IEntityManager? Entities => session.Scene.Entities;
    /// <summary>
    /// Ask for a part again at each use and allow for null, rather than keeping a reference to it.
    /// </summary>
    public ICameraRig? CameraRig => session.Scene.CameraRig;
    public IMoveMarker? Marker => session.Scene.Marker;
    public IGroundDecals? Decals => session.Scene.Decals;
    public IFxPlayer? Fx => session.Scene.Fx;
    public ISfx? Sound => session.Scene.Sound;
    public IGameUi? Ui => session.Scene.Ui;

    /// <summary>How far entities are drawn, in server units.</summary>
    public float EntityReach => session.Scene.DayNight?.EntityReach ?? float.PositiveInfinity;

    // World and target.
    public Guid SelfId => session.SelfId;
    public int FramesReceived => mirror.World.FramesReceived;
    public float FramesPerSecond => mirror.World.FramesPerSecond;
    public float SecondsSinceFrame => mirror.World.SecondsSinceFrame;
    /// <summary>
    /// Null stands for no target. The setter writes to the mirror directly and does not pass
    /// through the targeting commands.
    /// </summary>
    public Guid? TargetId { get => mirror.Target.TargetId; set => mirror.Target.TargetId = value; }
    public BuffDto[] TargetBuffs => mirror.Target.Buffs;
    public TargetDetails? Details => mirror.Target.Details;

    // Character.
    public StatsUpdate? Stats => mirror.Character.Stats;
    /// <summary>
    /// This, Stats, Progress and SelfState can be null, so a window must be able to draw without
    /// them; amounts such as Gold are plain numbers and can always be read.
    /// </summary>
    public FavorUpdate? Favor => mirror.Character.Favor;
    /// <summary>
    /// Lets a window work out how old the figures in Favor are between two pushes.
    /// </summary>
    public float FavorReceivedAt => mirror.Character.FavorReceivedAt;
    public ProgressUpdate? Progress => mirror.Character.Progress;
    public long Gold => mirror.Character.Gold;
    public long Platinum => mirror.Character.Platinum;
    public int SkillPoints => mirror.Character.SkillPoints;
    public SelfStateDto? SelfState => mirror.Character.SelfState;
    public SubclassDto? ActiveClass => mirror.Character.ActiveClass;
    public SubclassDto[] Subclasses => mirror.Character.Subclasses;
    public int SigilSlots => mirror.Character.SigilSlots;
    public int SigilGroups => mirror.Character.SigilGroups;
    public bool PvpEnabled => mirror.Character.PvpEnabled;
    public bool CounterAttack => mirror.Character.CounterAttack;
    public int Karma => mirror.Character.Karma;
    public int PkCount => mirror.Character.PkCount;
    public int PvpCount => mirror.Character.PvpCount;
    public string[] HeldTitles => mirror.Titles.Held;
    public string WornTitle => mirror.Titles.Worn;
    public bool MayWriteTitle => mirror.Titles.MayWrite;
    public string CustomTitle => mirror.Titles.Custom;
    public string CustomTitleColor => mirror.Titles.CustomColor;
    /// <summary>
    /// One number for the titles as a whole: remember it and rebuild when it differs, instead of
    /// comparing the separate values.
    /// </summary>
    public int TitlesRevision => mirror.Titles.Revision;

    // Skills, effects and casts.
    public string?[] SkillBar => mirror.Skills.Bar;
    public IReadOnlyDictionary<string, int> Learned => mirror.Skills.Learned;
    /// <summary>
    /// Learned can change while its reference stays the same, so compare this number. A window that
    /// drew at 4 and now reads 5 draws again and remembers 5.
    /// </summary>
    public int LearnedRevision => mirror.Skills.LearnedRevision;
    public BuffDto[] Buffs => mirror.Skills.Buffs;
    public bool IsCasting => mirror.Casts.IsCasting;
    public string? CastingSkill => mirror.Casts.Skill;
    public string CastingSkillId => mirror.Casts.SkillId;
    /// <summary>
    /// Together with CastEndsAt it gives the progress of the cast: start 10, end 12 and a clock at
    /// 11.5 make 1.5 / 2 = 0.75. Ask IsCasting first.
    /// </summary>
    public float CastStartedAt => mirror.Casts.StartedAt;
    public float CastEndsAt => mirror.Casts.EndsAt;
    /// <summary>
    /// The cast can be null, so use it only after the method has returned true.
    /// </summary>
    public bool TryGetMobCast(Guid casterId, out CastState.MobCast? cast) => mirror.Casts.TryGetMobCast(casterId, out cast);

    /// <summary>The cooldown of a bar slot: seconds left, and the fraction of its whole length.</summary>
    public bool ReuseOf(string? token, out float left, out float fraction) => mirror.Cooldowns.TryGet(token, out left, out fraction);

    /// <summary>A combat event of the player's own character.</summary>
    public event Action<CombatEvent>? CombatHappened
    {
        // The handler is attached to the mirror itself, with no list kept here. A window that goes
        // away must take its handler off again, or the mirror keeps calling it and holds it in
        // memory.
        add => mirror.Combat.Happened += value;
        // Needs the same delegate that was added; a lambda written out a second time does not
        // match.
        remove => mirror.Combat.Happened -= value;
    }

    public bool ShowCombatTickLines { get => mirror.Combat.ShowTickLines; set => mirror.Combat.ShowTickLines = value; }

    // Items.
    public InventoryItemDto[] Inventory => mirror.Bag.Items;
    public int LockRevision => mirror.Bag.LockRevision;
    public bool IsLocked(string? defId) => mirror.Bag.IsLocked(defId);
    /// <summary>
    /// Asks about one particular item, where the overload above knows only the kind. Both accept
    /// null.
    /// </summary>
    public bool IsLocked(ItemDef? def, InventoryItemDto? item) => mirror.Bag.IsLocked(def, item);
    /// <summary>
    /// Static and made from its arguments alone. SetItemLock expects a key of this form.
    /// </summary>
    public static string LockKey(ItemDef def, InventoryItemDto? item) => BagState.LockKey(def, item);
    public int PickupRevision => mirror.Bag.PickupRevision;
    public ItemRarity PickupFilter(ItemCategory category) => mirror.Bag.PickupFilter(category);
    /// <summary>
    /// Gives the instance id that commands such as UsePotion and EquipItem need, or null if there
    /// is none to give.
    /// </summary>
    public Guid? FindBagItem(string? defId) => mirror.Bag.Find(defId);
    public int BagCount(string? defId) => mirror.Bag.Count(defId);
    public InventoryItemDto[] Warehouse => mirror.Bag.Warehouse;
    public InventoryItemDto[] AccountWarehouse => mirror.Bag.AccountWarehouse;
    public BuyBackEntryDto[] BuyBack => mirror.Bag.BuyBack;
    public BuyBackEntryDto[] Restorable => mirror.Bag.Restorable;
    public DropLookupResult? DropLookup => mirror.Bag.DropLookup;
    /// <summary>
    /// Compare this to notice a new answer to LookupDrops, even if the same question was asked
    /// twice.
    /// </summary>
    public int DropLookupRevision => mirror.Bag.DropLookupRevision;

    // Crafting.
    public int CraftRevision => mirror.Craft.Revision;
    public bool IsCrafter => mirror.Craft.IsCrafter;
    public IReadOnlyDictionary<string, int> KnownRecipes => mirror.Craft.KnownRecipes;
    public int CraftPoints => mirror.Craft.Points;
    public int CraftPointsFree => mirror.Craft.PointsFree;
    public int CraftRespecs => mirror.Craft.Respecs;
    public int CraftSlots => mirror.Craft.Slots;
    public int CraftSlotsUsed => mirror.Craft.SlotsUsed;
    public int CraftLevel => mirror.Craft.Level;
    public int[] CraftTypeLevels => mirror.Craft.TypeLevels;
    public int CraftTypeLevel(int type) => mirror.Craft.TypeLevel(type);
    public bool AtCraftMaster => mirror.Craft.AtMaster;
    public bool AtAnvil => mirror.Craft.AtAnvil;

    // Party and other players.
    public PartyMemberDto[] Party => mirror.Social.Party;
    public LootMode PartyLoot => mirror.Social.PartyLoot;
    public PartyMemberDto? FindPartyMember(Guid id) => mirror.Social.FindMember(id);
    /// <summary>
    /// Searches the party and throws the member away. Whoever needs the member as well should call
    /// FindPartyMember once and test for null.
    /// </summary>
    public bool IsPartyMember(Guid id) => mirror.Social.FindMember(id) != null;
    public Guid? PartyMemberId(string? name) => mirror.Social.MemberNamed(name);
    public PartyInviteDto? PendingInvite => mirror.Social.PendingInvite;
    public ResurrectOffer? PendingResurrect => mirror.Social.PendingResurrect;
    public int SocialRevision => mirror.Social.Revision;
    public SocialOptions Social => mirror.Social.Options;
    /// <summary>
    /// The setter takes a name that is not null; RememberWhisper also accepts null.
    /// </summary>
    public string LastWhisperName { get => mirror.Social.LastWhisperName; set => mirror.Social.LastWhisperName = value; }
    public void RememberWhisper(string? name) => mirror.Social.RememberWhisper(name);

    // Conversations and quests.
    public NpcDialog? Dialog => mirror.Talk.Dialog;
    /// <summary>
    /// A plain Guid cannot say that nobody is being talked to, so look at Dialog for null first.
    /// </summary>
    public Guid DialogNpcId => mirror.Talk.NpcId;
    public QuestLog? Quests => mirror.Talk.Quests;
    public QuestMark[] QuestMarks => mirror.Talk.Marks;

    // The automatic hunt.
    public bool AutoHunting => mirror.Hunt.IsHunting;
    public AutoHuntConfigDto AutoConfig => mirror.Hunt.Config;
    /// <summary>
    /// A view for reading. ToggleAutoSkill changes the skills, and SetAutoDelay and ToggleAutoDelay
    /// the delays below.
    /// </summary>
    public IReadOnlySet<string> AutoSkills => mirror.Hunt.Skills;
    public IReadOnlyDictionary<string, AutoSkillDto> AutoDelays => mirror.Hunt.Delays;
    public Vector2 FarmCenter => mirror.Hunt.FarmCenter;
    public int AutoIdleSecondsLeftNow => mirror.Hunt.IdleSecondsLeftNow;
    public int AutoOfflineSecondsLeft => mirror.Hunt.OfflineSecondsLeft;

    // Staff.
    public DebugConfigDto? DebugConfig => mirror.Staff.DebugConfig;
    /// <summary>
    /// Rises when staff data changes, so a window can tell without comparing DebugConfig field by
    /// field.
    /// </summary>
    public int StaffRevision => mirror.Staff.Revision;
}
