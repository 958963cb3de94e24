namespace Game.Shared;

/// <summary>The templates of every mob, by id. Ids ignore case.</summary>
public static partial class MobCatalog
{
    private static readonly Lazy<Dictionary<string, MobType>> ById = new(Build);

    private static readonly Lazy<HashSet<string>> GuardNames = new(() => [.. ById.Value.Values.Where(mob => mob.Guard).Select(mob => mob.Name)]);

    public static IReadOnlyDictionary<string, MobType> All => ById.Value;

    /// <summary>Every template by level, then by id.</summary>
    public static IEnumerable<MobType> Templates =>
        ById.Value.Values.OrderBy(mob => mob.Level).ThenBy(mob => mob.Id, StringComparer.Ordinal);

    /// <summary>The template, or for an unknown id a harmless stand-in of that name.</summary>
    public static MobType Get(string? id) =>
        ById.Value.GetValueOrDefault(id ?? "") ?? new MobType(id ?? "", id ?? "", WalkSpeed: 60, RunSpeed: 110);

    public static bool IsAggressive(string? id) => Get(id).Aggressive;

    /// <summary>Whether somebody of this name guards a town or a road: guards hunt outlaws and leave everybody else alone.</summary>
    public static bool IsGuard(string? name) => name != null && GuardNames.Value.Contains(name);

    /// <summary>The mobs that may roam a field of these levels.</summary>
    public static MobType[] InBand(int min, int max) =>
        [.. Templates.Where(mob => !mob.Dummy && !mob.HandPlaced && !mob.OwnField && mob.Level >= min && mob.Level <= max)];

    /// <summary>Throws, listing every case, when a mob built like a player wears an item that does not exist.</summary>
    public static void ValidateBuilds()
    {
        var problems =
            from mob in Templates
            from piece in mob.Build?.Pieces() ?? []
            where ItemCatalog.Get(piece.ItemId) == null
            select $"{mob.Id} (Lv {mob.Level}): no such item '{piece.ItemId}'";
        var lines = string.Join("\n  ", problems);
        if (lines.Length > 0)
            throw new InvalidOperationException($"Player-built creatures naming gear that does not exist:\n  {lines}");
    }

    public static float MobTier(int tier) => tier switch
    {
        1 => 0.33f,
        2 => 0.5f,
        3 => 1,
        4 => 2,
        5 => 3,
        6 => 4,
        7 => 5,
        _ => 1,
    };

    public static WeaponType DefaultWeaponFor(MobCategory category) => category switch
    {
        MobCategory.Animal or MobCategory.Insect or MobCategory.Dragon => WeaponType.Dual,
        MobCategory.Humanoid or MobCategory.Angel => WeaponType.Blunt,
        MobCategory.Undead or MobCategory.Demon => WeaponType.Sword,
        _ => WeaponType.None,
    };

    public static string WeaponWord(WeaponType weapon) => weapon switch
    {
        WeaponType.Sword => "a blade (fast)",
        WeaponType.Blunt => "a club (fast)",
        WeaponType.Dual => "claws (very fast)",
        WeaponType.Bow => "a bow (slow)",
        WeaponType.TwoHandedSword => "a greatblade (normal)",
        WeaponType.TwoHandedBlunt => "a maul (normal)",
        _ => "nothing",
    };

    /// <summary>FNV-1a over the text's UTF-16 units: chooses without randomness, alike on client and server.</summary>
    public static uint StableHash(string text)
    {
        var hash = 2166136261;
        foreach (var unit in text)
            hash = unchecked((hash ^ unit) * 16777619);
        return hash;
    }

    private static Dictionary<string, MobType> Build()
    {
        var mobs = new Dictionary<string, MobType>(StringComparer.OrdinalIgnoreCase);
        foreach (var mob in MobTemplates.All())
            if (!mobs.TryAdd(mob.Id, mob))
                throw new InvalidOperationException($"Duplicate mob id '{mob.Id}'.");

        AssignDropProfiles(mobs);
        return mobs;
    }
}
