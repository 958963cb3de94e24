namespace Game.Client;

/// <summary>
/// The server's latest word on the player, one class a subject. The server pushes whole states, so nothing is merged here,
/// and lists are new objects after each push.
/// </summary>
internal sealed class PlayerMirror
{
    public PlayerMirror(Session session)
    {
        Character = new(session);
        Cooldowns = new(session.Clock);
        Hunt = new(session);
        Social = new(session);
        Target = new(session);
        Casts = new(session, Target);
        Chat = new(session, Social);
        Staff = new(session);
        Combat = new(session, Target);
        World = new(session, Target, Social, Talk);
        session.LeftWorld += LeaveWorld;
        session.SignedOut += SignOut;
    }

    public CharacterState Character { get; }
    public TitleState Titles { get; } = new();
    public SkillState Skills { get; } = new();
    public CooldownState Cooldowns { get; }
    public HuntState Hunt { get; }
    public BagState Bag { get; } = new();
    public CraftState Craft { get; } = new();
    public SocialState Social { get; }
    public TalkState Talk { get; } = new();
    public TargetState Target { get; }
    public CastState Casts { get; }
    public StaffState Staff { get; }
    public ChatIntake Chat { get; }
    public CombatIntake Combat { get; }
    public WorldFeed World { get; }

    // What the server pushes at every entry stays until then.
    private void LeaveWorld()
    {
        Target.Reset();
        Social.Reset();
        Talk.Close();
        Skills.Reset();
        Bag.Reset();
        Casts.Reset();
        Cooldowns.Reset();
        Character.Reset();
        Hunt.Reset();
    }

    private void SignOut()
    {
        Character.SignOut();
        Social.SignOut();
        Staff.SignOut();
    }
}
