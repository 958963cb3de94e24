namespace Game.Shared;

/// <summary>The template of one kind of mob.</summary>
/// <param name="HandPlaced">Left out when mobs are chosen by level.</param>
/// <param name="OwnField">Lives in a field of its own, so it is left out as well.</param>
/// <param name="AggroRange">0 leaves the range to the server.</param>
public sealed record MobType(
    string Id,
    string Name,
    float WalkSpeed,
    float RunSpeed,
    bool Aggressive = false,
    DropEntry[]? Drops = null,
    MobMod? Mod = null,
    bool Dummy = false,
    int Level = 0,
    MobCategory Category = MobCategory.Humanoid,
    MobRole Role = MobRole.Melee,
    DummyAttack Strikes = DummyAttack.None,
    string Title = "",
    string Clan = "",
    MobBuild? Build = null,
    bool HandPlaced = false,
    bool OwnField = false,
    bool Guard = false,
    float AggroRange = 0,
    MobDropProfile? Profile = null);
