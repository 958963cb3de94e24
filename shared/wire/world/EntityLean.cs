namespace Game.Shared;

/// <summary>What changes often about an entity already in view; <see cref="EntityDto"/> holds the rest.</summary>
public sealed record EntityLean(
    Guid Id,
    float X,
    float Y,
    float Speed,
    int Hp,
    int Mp,
    bool Dead,
    bool Disconnected,
    PvpFlag Flag,
    byte Warp = 0);
