using Game.Engine;

namespace Game.Client;

/// <summary>
/// The session: it makes and connects the classes that keep the player's state and send the player's commands, and shows them to
/// windows and scene. Main thread only.
/// </summary>
internal sealed class GameBoot : Component
{
    private const int TargetFrameRate = 60;

    private readonly IClientHost host;
    private readonly IPreferences preferences;
    private readonly IClientScene parts;
    private readonly PlayerMirror mirror;

    /// <param name="queue">Runs what other threads bring, before the session's frame.</param>
    /// <param name="createLink">Another line to the server, for tests.</param>
    public GameBoot(
        Clock clock, FrameQueue queue, IClientHost host, IClientScene parts, IPreferences preferences, ICredentialStore secrets, Func<IHubLink>? createLink = null)
    {
        this.host = host;
        this.preferences = preferences;
        this.parts = parts;
        Remembered = new(preferences, secrets);
        Session = new(clock, queue);
        mirror = new(Session);
        var pushes = new PushIntake(Session, mirror);

        Roster = new(Session);
        ViewDistance = new(Session);
        Door = new(Session, mirror, Roster, ViewDistance);
        SignOut = new(Session, mirror, Door);
        var link = new LinkWatch(Session, Roster, Door, SignOut);
        Login = new(Session, Remembered, Roster, host.PrepareServer, net =>
        {
            pushes.Subscribe(net);
            link.Subscribe(net);
        }, createLink);

        var frame = new CommandFrame(Session);
        Items = new(frame);
        Services = new(frame, mirror.Talk);
        Party = new(frame, mirror.Social);
        TitleCommands = new(frame, Session);
        Chat = new(frame, Session);
        Movement = new(frame, Session, mirror);
        SkillCommands = new(frame, mirror, Movement);
        Targeting = new(frame, Session, mirror, Movement);
        var tokens = new TargetTokens(Session, Targeting);
        HuntCommands = new(frame, Session, mirror, Movement);
        StaffCommands = new(frame);
        var actions = new SlotActions(Session, mirror, Targeting, Movement, Party, Services, Chat, Items);
        SkillBar = new(frame, Session, mirror, SkillCommands, Items, actions, HuntCommands);
        ChatLine = new(Session, mirror, tokens, Chat, Party, TitleCommands, SkillCommands, Targeting, () => _ = Door.StartOfflineFarm());
    }

    public Session Session { get; }
    public ClientLog Log => Session.Log;

    // The way in and out.
    public RememberedLogin Remembered { get; }
    public LoginFlow Login { get; }
    public CharacterRoster Roster { get; }
    public WorldDoor Door { get; }
    public SignOutFlow SignOut { get; }

    // What the server last said, one class a subject. Pushed lists are new objects each time, so comparing references tells
    // whether something changed; what is changed in place has a revision that only rises.
    public CharacterState Character => mirror.Character;
    public TitleState Titles => mirror.Titles;
    public SkillState Skills => mirror.Skills;
    public CooldownState Cooldowns => mirror.Cooldowns;
    public CastState Casts => mirror.Casts;
    public CombatIntake Combat => mirror.Combat;
    public TargetState Target => mirror.Target;
    public HuntState Hunt => mirror.Hunt;
    public BagState Bag => mirror.Bag;
    public CraftState Craft => mirror.Craft;
    public SocialState Social => mirror.Social;
    public TalkState Talk => mirror.Talk;
    public StaffState Staff => mirror.Staff;
    public WorldFeed World => mirror.World;

    // What the player can do. Commands return at once; their outcome shows in the state, a failure in the message log.
    public Movement Movement { get; }
    public Targeting Targeting { get; }
    public SkillBar SkillBar { get; }
    public SkillCommands SkillCommands { get; }
    public HuntCommands HuntCommands { get; }
    public ItemCommands Items { get; }
    public ServiceCommands Services { get; }
    public PartyCommands Party { get; }
    public ChatLine ChatLine { get; }
    public ChatCommands Chat { get; }
    public TitleCommands TitleCommands { get; }
    public StaffCommands StaffCommands { get; }
    public ViewDistance ViewDistance { get; }

    /// <summary>Brings work from any thread to the main thread.</summary>
    public void Main(Action action) => Session.Queue.Post(action);

    protected override void OnCreate()
    {
        Log.Hook();
        host.SetTargetFrameRate(TargetFrameRate);
        host.LoadDisplaySettings();
        Session.ServerUrl = Remembered.Visit ?? RememberedLogin.UrlFor(preferences, host.ReadText("server"));
        Remembered.Load();
        Login.Username = Remembered.Username(Login.Username);
        Login.Password = Remembered.Password(Login.Password);
        EnsureSceneRefs();
    }

    protected override void Update()
    {
        if (Session.InWorld && Session.Scene.Marker is { IsShown: true } marker && Session.Scene.Entities is { SelfIsPredicting: false })
            marker.Hide();
        mirror.Casts.Prune();
        if (Session.InWorld)
            Movement.TickWalkToTalk();
        mirror.World.Update();
    }

    protected override void OnDestroy()
    {
        Log.Dispose();
        if (Session.Net is not { } net)
            return;
        Session.Net = null;
        net.Detach();
        // Off the main thread, which is busy ending the program, and not longer than a player would wait.
        try
        {
            if (!Task.Run(async () => await net.DisposeAsync()).Wait(TimeSpan.FromSeconds(1)))
                Engine.Log.Info("The connection was still closing when the game ended.");
        }
        catch (AggregateException exception)
        {
            Engine.Log.Warning("Closing the connection: " + exception.GetBaseException().Message);
        }
    }

    private void EnsureSceneRefs()
    {
        var scene = Session.Scene;
        scene.Entities = parts.Entities();
        scene.Entities.MissingEntity += mirror.World.RequestResync;
        scene.CameraRig = parts.CameraRig();
        parts.TouchInput(this);
        scene.Ui = parts.Ui(this);
        parts.Ground();
        parts.Buildings();
        scene.DayNight = parts.DayNight();
        scene.Fx = parts.Fx(scene.Entities);
        scene.Entities.Revived += scene.Fx.Pillar;
        scene.Sound = parts.Sound(this);
        parts.Music(this);
        parts.Zones();
        scene.Marker = parts.Marker();
        scene.Decals = parts.Decals();
    }
}
