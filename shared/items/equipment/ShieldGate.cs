namespace Game.Shared;

/// <summary>What a requirement says about a shield.</summary>
public enum ShieldGate
{
    Any = 0,
    Required = 1,
    Forbidden = 2,
}
