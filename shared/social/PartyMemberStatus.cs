namespace Game.Shared;

/// <summary>The presence of a party member.</summary>
public enum PartyMemberStatus
{
    Online = 0,
    Auto = 1,
    Offline = 2,
    Hidden = 3,
}
