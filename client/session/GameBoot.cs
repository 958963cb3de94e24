using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>
/// The session: the one object through which windows and scene read the player's state and send the player's commands.
/// It only connects the classes that do the work. Main thread only.
/// </summary>
internal sealed partial class GameBoot : Component
{
    private const int TargetFrameRate = 60;

    private readonly IClientHost host;
    private readonly IClientScene parts;
    private readonly RememberedLogin remembered;
    private readonly Session session;
    private readonly PlayerMirror mirror;
    private readonly PushIntake pushes;
    private readonly LoginFlow login;
    private readonly CharacterRoster roster;
    private readonly WorldDoor door;
    private readonly SignOutFlow signOut;
    private readonly ViewDistance viewDistance;

    private readonly SkillCommands skills;
    private readonly ItemCommands items;
    private readonly ServiceCommands services;
    private readonly PartyCommands party;
    private readonly TitleCommands titles;
    private readonly ChatCommands chat;
    private readonly Targeting targeting;
    private readonly TargetTokens tokens;
    private readonly Movement movement;
    private readonly HuntCommands hunt;
    private readonly StaffCommands staff;
    private readonly SkillBar skillBar;
    private readonly ChatLine chatLine;

    /// <param name="queue">Runs what other threads bring, before the session's frame.</param>
    /// <param name="createLink">Another line to the server, for tests.</param>
    public GameBoot(
        Clock clock, FrameQueue queue, IClientHost host, IClientScene parts, IPreferences preferences, ICredentialStore secrets, Func<IHubLink>? createLink = null)
    {
        this.host = host;
        this.parts = parts;
        remembered = new(preferences, secrets);
        session = new(clock, queue);
        mirror = new(session);
        pushes = new(session, mirror);

        roster = new(session);
        viewDistance = new(session);
        door = new(session, mirror, roster, viewDistance);
        signOut = new(session, mirror, door);
        var link = new LinkWatch(session, roster, door, signOut);
        login = new(session, remembered, roster, host.PrepareServer, net =>
        {
            pushes.Subscribe(net);
            link.Subscribe(net);
        }, createLink);

        var frame = new CommandFrame(session);
        skills = new(frame, mirror);
        items = new(frame);
        services = new(frame, mirror.Talk);
        party = new(frame, mirror.Social);
        titles = new(frame, session);
        chat = new(frame, session);
        targeting = new(frame, session, mirror);
        tokens = new(session, targeting);
        movement = new(frame, session, mirror);
        hunt = new(frame, session, mirror);
        staff = new(frame);
        skillBar = new(frame, session, mirror, skills, items, new(session, mirror, targeting, movement, party, services, chat, items), hunt);
        chatLine = new(session, mirror, tokens, chat, party, titles, skills, targeting, StartOfflineFarm);
    }

    /// <summary>Log in with <see cref="Username"/> and <see cref="Password"/> in the first frame.</summary>
    public bool AutoLogin { get; set; }

    /// <summary>Brings work from any thread to the main thread.</summary>
    public void Main(Action action) => session.Queue.Post(action);

    protected override void OnCreate()
    {
        Log.Hook();
        host.SetTargetFrameRate(TargetFrameRate);
        host.LoadDisplaySettings();
        ServerUrl = remembered.Url(FirstAddress(host.ReadText("server")) ?? ServerUrl);
        remembered.Load();
        Username = remembered.Username(Username);
        Password = remembered.Password(Password);
        EnsureSceneRefs();
    }

    protected override void Start()
    {
        if (AutoLogin)
            _ = ConnectAndLogin(Username, Password, register: false);
    }

    protected override void Update()
    {
        if (session.InWorld && Marker is { IsShown: true } && Entities is { SelfIsPredicting: false })
            Marker.Hide();
        mirror.Casts.Prune();
        if (session.InWorld)
            movement.TickWalkToTalk();
        mirror.World.Update();
    }

    protected override void OnDestroy()
    {
        Log.Dispose();
        if (session.Net is not { } net)
            return;
        session.Net = null;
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
        var scene = session.Scene;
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

    // One address; empty lines and lines with # do not count.
    private static string? FirstAddress(string? text) =>
        text?.Split('\n').Select(line => line.Trim()).FirstOrDefault(line => line.Length > 0 && line[0] != '#');
}
