/*
 * Decides which family of gear each eligible mob favours and writes that profile, with the drops
 * it brings, back into the mob dictionary. AssignDropProfiles calls ChooseProfiles, which splits
 * the mobs into level bands, lets AssignBand share out the specialties by Affinity and checks that
 * each band covers each key. WeaponLines then divides the weapon pairs among the weapon mobs. Ties
 * are broken by StableHash and by sorted ids, so the result does not hang on the order of the
 * dictionary.
 */
namespace Game.Shared;

/// <summary>
/// The families of gear that mobs favour. A stable hash takes the place of chance: client and server choose alike.
/// </summary>
public static partial class MobCatalog
{
    /// <summary>
    /// One seventh of a band.
    /// </summary>
    private const double JewelleryShare = 0.14285714285714285;
    private const double WeaponShare = 0.4;

    /// <summary>Bands of mob levels. In each of them some mob drops every piece.</summary>
    public static IReadOnlyList<(int Low, int High)> ProfileBands { get; } =
        [(1, 19), (20, 39), (40, 51), (52, 60), (61, 75), (76, 79), (80, 999)];

    public static IReadOnlyList<string[]> WeaponPairs { get; } =
        [["sword1h", "sword2h"], ["blunt1h", "blunt2h"], ["bow", "duals"], ["wand", "staff"]];

    /// <summary>
    /// Gives every ordinary mob its profile, and every mob with drops what its level and profile add to them. Throws,
    /// with no mob changed, when a band leaves gear without a source.
    /// </summary>
    public static void AssignDropProfiles(IDictionary<string, MobType> mobs)
    {
        // The profiles are complete before the first write, so a throw from here leaves the
        // dictionary untouched.
        var profiles = ChooseProfiles(mobs.Values);
        // The copy lets the loop write to the dictionary it reads from. Each call appends rows to
        // Drops, so a second call on the same dictionary would add them again.
        foreach (var (id, mob) in mobs.Where(entry => entry.Value.Drops != null).ToArray())
        {
            // The profile is set first because CreatureDrops reads the mob it is given. Dummies,
            // guards and hand-placed mobs get a null profile here but still receive their creature
            // rows.
            var favouring = mob with { Profile = profiles.GetValueOrDefault(id) };
            mobs[id] = favouring with { Drops = [.. mob.Drops!, .. CreatureDrops(favouring, mob.Level, MobRank.Normal)] };
        }
    }

    private static Dictionary<string, MobDropProfile> ChooseProfiles(IEnumerable<MobType> mobs)
    {
        var eligible = mobs.Where(mob => mob is { Dummy: false, HandPlaced: false, Guard: false, Drops: not null })
            .OrderBy(mob => mob.Level).ThenBy(mob => mob.Id, StringComparer.Ordinal)
            .ToArray();
        var profiles = new Dictionary<string, MobDropProfile>(StringComparer.OrdinalIgnoreCase);
        // Problems are gathered over all bands, so that one exception lists every gap.
        var problems = new List<string>();
        foreach (var (low, high) in ProfileBands)
        {
            var band = eligible.Where(mob => mob.Level >= low && mob.Level <= high).ToList();
            if (band.Count == 0)
            {
                problems.Add($"band {low}-{high}: no creatures");
                continue;
            }

            var assigned = AssignBand(band);
            foreach (var (mob, profile) in assigned)
                profiles[mob.Id] = profile;

            // A band must cover 18 keys: 8 weapons, 7 pieces of armour and 3 jewels. One mob that
            // favours a key is enough.
            var covered = assigned.SelectMany(entry => entry.Profile.Keys).ToHashSet();
            problems.AddRange(((string[])[.. WeaponKeys, .. ArmourKeys, .. JewelKeys])
                .Where(key => !covered.Contains(key))
                .Select(key => $"band {low}-{high}: nothing drops '{key}'"));
        }
        if (problems.Count > 0)
            throw new InvalidOperationException($"Drop profiles leave gear unsourced:\n  {string.Join("\n  ", problems)}");
        return profiles;
    }

    private static List<(MobType Mob, MobDropProfile Profile)> AssignBand(List<MobType> band)
    {
        // A band of 20 gives 3 jewellery, 8 weapon and 4 body mobs, and the 5 left over take small
        // armour. The cap on weapons keeps two mobs for armour: a band of 4 gives one of each. A
        // band of 3 has no body mob, so ChooseProfiles throws.
        var jewellery = Math.Max(1, (int)Math.Round(band.Count * JewelleryShare));
        var weapons = Math.Max(1, Math.Min(band.Count - jewellery - 2, Math.Max(3, (int)Math.Round(band.Count * WeaponShare))));
        var body = (band.Count - jewellery - weapons) / 2;

        var left = band.ToList();
        // Takes the best suited mobs still unassigned and removes them, so no mob gets two
        // specialties. The order of the calls matters: jewellery picks first, even a mob that
        // would suit weapons better.
        MobType[] Take(MobSpecialty kind, int count)
        {
            MobType[] taken =
            [
                .. left.OrderByDescending(mob => Affinity(mob, kind))
                    .ThenBy(mob => StableHash($"{mob.Id}/{kind}"))
                    .Take(count),
            ];
            left.RemoveAll(mob => Array.Exists(taken, other => other.Id == mob.Id));
            return taken;
        }

        return
        [
            .. Take(MobSpecialty.Jewellery, jewellery).Select(mob => (mob, new MobDropProfile(MobSpecialty.Jewellery, JewelKeys))),
            .. WeaponLines(Take(MobSpecialty.Weapons, weapons)),
            .. Take(MobSpecialty.Body, body).Select(mob => (mob, new MobDropProfile(MobSpecialty.Body, BodyKeys))),
            .. left.Select(mob => (mob, new MobDropProfile(MobSpecialty.SmallArmour, SmallKeys))),
        ];
    }

    /// <summary>Shares the pairs of weapons among the mobs, if possible so that each drops what it fights with.</summary>
    private static IEnumerable<(MobType, MobDropProfile)> WeaponLines(MobType[] mobs)
    {
        var order = mobs.OrderBy(mob => StableHash(mob.Id + "/lines")).ToArray();
        var lines = mobs.ToDictionary(mob => mob.Id, _ => new List<string>());
        var free = WeaponPairs.ToList();

        // First pass: a mob claims the pair that holds its own weapon, if that pair is still free.
        // Of two archers, the first in hash order gets bow and duals.
        foreach (var mob in order)
        {
            if (HeldWeaponKey(mob) is { } held && free.Find(pair => pair.Contains(held)) is { } fitting)
            {
                lines[mob.Id].AddRange(fitting);
                free.Remove(fitting);
            }
        }

        // Second pass: unclaimed pairs go to the mob with the fewest keys so far, so even a single
        // weapon mob ends up with all eight.
        if (order.Length > 0)
            foreach (var pair in free)
                lines[order.MinBy(mob => lines[mob.Id].Count)!.Id].AddRange(pair);

        // Third pass: with more mobs than pairs some are still empty. Each takes the pair that the
        // fewest mobs have at that moment.
        foreach (var mob in order.Where(mob => lines[mob.Id].Count == 0).ToArray())
            lines[mob.Id].AddRange(WeaponPairs
                .OrderBy(pair => lines.Values.Count(line => line.Contains(pair[0])))
                .ThenBy(pair => StableHash($"{mob.Id}/extra/{pair[0]}"))
                .First());

        // Filtering WeaponKeys puts the keys in the catalogue's order, whatever order the pairs
        // came in.
        return mobs.Select(mob => (mob, new MobDropProfile(MobSpecialty.Weapons, [.. WeaponKeys.Where(lines[mob.Id].Contains)])));
    }

    /// <summary>How well a mob suits a family of gear. Archers and mages suit weapons better.</summary>
    public static int Affinity(MobType mob, MobSpecialty kind)
    {
        var (weapons, body, small, jewellery) = mob.Category switch
        {
            MobCategory.Animal => (0, 3, 2, 1),
            MobCategory.Humanoid => (3, 1, 2, 1),
            MobCategory.Undead => (3, 1, 2, 2),
            MobCategory.Insect => (0, 2, 3, 1),
            MobCategory.Demon => (3, 1, 1, 2),
            MobCategory.Dragon => (0, 3, 1, 2),
            MobCategory.Plant => (0, 2, 2, 1),
            MobCategory.MagicCreature => (0, 1, 1, 3),
            MobCategory.Angel => (2, 1, 2, 3),
            _ => (0, 1, 1, 1),
        };
        return kind switch
        {
            MobSpecialty.Weapons => mob.Role == MobRole.Melee ? weapons : weapons + 2,
            MobSpecialty.Body => body,
            MobSpecialty.SmallArmour => small,
            MobSpecialty.Jewellery => jewellery,
            _ => 1,
        };
    }

    /// <summary>The kind of weapon that a mob is seen to fight with.</summary>
    public static string? HeldWeaponKey(MobType mob) => mob.Role switch
    {
        MobRole.Mage => "staff",
        MobRole.Archer => "bow",
        _ => (mob.Mod is { Weapon: not WeaponType.None } mod ? mod.Weapon : DefaultWeaponFor(mob.Category)) switch
        {
            WeaponType.Sword => "sword1h",
            WeaponType.Blunt => "blunt1h",
            WeaponType.Dual => "duals",
            WeaponType.Bow => "bow",
            WeaponType.TwoHandedSword => "sword2h",
            WeaponType.TwoHandedBlunt => "blunt2h",
            _ => null,
        },
    };
}
