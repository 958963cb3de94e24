using Game.Shared;

namespace Game.Client;

/// <summary>What only staff accounts are sent.</summary>
internal sealed class StaffState(Session session)
{
    public DebugConfigDto? DebugConfig { get; private set; }
    public int Revision { get; private set; }

    public void Apply(DebugConfigDto? config)
    {
        DebugConfig = config;
        Revision++;
    }

    public void SignOut() => Apply((DebugConfigDto?)null);

    public void Apply(AdminWhoDto? who)
    {
        if (who?.Stats != null)
            session.Scene.Ui?.ShowWhoSheet(who);
    }

    /// <summary>Another player's bag: to look into, or to pick what is given.</summary>
    public void Show(AdminBagDto? bag, bool give)
    {
        if (bag != null)
            session.Scene.Ui?.ShowAdminBag(bag, give);
    }
}
