namespace Game.Shared;

/// <summary>The full state of a player, mob or NPC in view.</summary>
public sealed record EntityDto(
    Guid Id,
    string Name,
    EntityKind Kind,
    Race Race,
    BaseClass BaseClass,
    float X,
    float Y,
    float Speed, // Server units a second.
    int Level,
    int Hp,
    int MaxHp, // Below 1 for an entity without a bar of hit points.
    int Mp,
    int MaxMp,
    int SecondClass, // 0 for none.
    int ThirdClass, // 0 for none.
    bool Dead,
    bool Disconnected = false, // The character stays for a while after its connection is gone.
    PvpFlag Flag = PvpFlag.Innocent,
    bool Aggressive = false, // A mob that attacks on sight.
    string Title = "",
    string TitleColor = "", // RRGGBB. Anything else means the default colour.
    string SocialClan = "", // The mobs that answer its cry for help.
    MobCategory Category = MobCategory.Humanoid,
    MobRole Role = MobRole.Melee,
    byte Warp = 0, // Changes when the entity jumped instead of walking.
    WeaponType Weapon = WeaponType.None,
    bool MagicWeapon = false, // The weapon is a wand or a staff.
    bool Shield = false,
    Gender Gender = Gender.Male,
    byte Hair = 0,
    byte HairColor = 0,
    byte Skin = 0,
    bool Armor = false) // Body armour hides the bare body.
{
    // Read for every entity in every frame: a null from a careless server must not end the game.
    public string Name { get; init; } = Name ?? "";
    public string Title { get; init; } = Title ?? "";
    public string TitleColor { get; init; } = TitleColor ?? "";
    public string SocialClan { get; init; } = SocialClan ?? "";
}
