/*
 * Holds the table of models by key and writes them as .glb files. Build filters the table, groups
 * entries that share a maker, and lets several threads make, write and copy the results. All lists
 * the table, with Mob and Props adding the entries that follow a pattern. It hands out makers
 * rather than models, so no model is made until Build calls its maker. A key is the path below the
 * output folder without the ending, so renaming a key renames the file.
 */
using System.Numerics;

namespace Game.Content;

/// <summary>Makes every model that the client asks for.</summary>
internal sealed class ModelBuilder : IContentBuilder
{
    public string Name => "models";
    /// <summary>
    /// Walks the table without calling a maker, so listing the keys makes no model.
    /// </summary>
    public IEnumerable<string> Keys => All().Select(entry => entry.Key);

    /// <summary>
    /// An empty only makes everything and clears the four folders first; a key under a new top
    /// folder would need that folder added to the list. Otherwise only is a case-sensitive piece of
    /// the key, and nothing is deleted. Filtering comes before grouping: with "player",
    /// Models/player is written anew while Models/humanoid keeps its old file, although they share
    /// a maker. Makers run on several threads, so they must not change shared state, and made must
    /// bear being called from several threads at once.
    /// </summary>
    public void Build(string folder, string only, Action<string> made)
    {
        // A model that is no longer made must not live on in the folder: scenery is loaded by folder.
        foreach (var kind in (string[])["Models", "Weapons", "Buildings", "Props"])
            if (only.Length == 0 && Directory.Exists(Path.Combine(folder, kind)))
                Directory.Delete(Path.Combine(folder, kind), recursive: true);
        // What stands under several keys is made once.
        var wanted = All().Where(entry => entry.Key.Contains(only, StringComparison.Ordinal)).GroupBy(entry => entry.Make, entry => entry.Key);
        // One at a time from a shared queue: a dragon takes as long as fifty tufts of grass.
        Parallel.ForEach(System.Collections.Concurrent.Partitioner.Create(wanted, System.Collections.Concurrent.EnumerablePartitionerOptions.NoBuffering), model =>
        {
            // The group's first key names the file that is really written. Keys must be unique in
            // the table: two entries with one key but different makers could write the same file
            // from two threads.
            var first = Path.Combine(folder, model.First() + ".glb");
            GlbFile.Write(model.Key(), first);
            // File.Copy makes no folders, and GlbFile.Write makes the one for the first key. Keys
            // that share a maker therefore belong in the same folder, as humanoid and player do.
            foreach (var key in model.Skip(1))
                File.Copy(first, Path.Combine(folder, key + ".glb"), overwrite: true);
            // Reported once per key, after all files of the group are in place.
            foreach (var key in model)
                made(key);
        });
    }

    /// <summary>
    /// One delegate in a field, so that both entries using it compare equal and fall into one
    /// group. Two separate lambdas would count as different makers, and the same player would be
    /// made twice.
    /// </summary>
    private static readonly Func<Model> Man = () => People.Player();

    /// <summary>
    /// A method is named directly where its signature fits. A lambda is needed to pass arguments,
    /// and also for methods such as Hornfolk.Redhorn whose parameters are optional, because a
    /// method group does not fill in defaults.
    /// </summary>
    public static IEnumerable<(string Key, Func<Model> Make)> All() =>
    [
        ("Models/humanoid", Man),
        ("Models/player", Man),
        ("Models/player_female", People.PlayerWoman),
        ("Models/player_mage", () => People.Player(mage: true)),
        ("Models/player_elf_fighter", () => People.Player(kin: People.Kin.Elf)),
        ("Models/player_elf_mage", () => People.Player(kin: People.Kin.Elf, mage: true)),
        ("Models/player_demon_fighter", () => People.Player(kin: People.Kin.Demon)),
        ("Models/player_demon_mage", () => People.Player(kin: People.Kin.Demon, mage: true)),
        ("Models/npc", People.Townsman),
        ("Models/npc_female", People.Townswoman),
        ("Models/npc_anvil", People.Anvil),
        .. Mob("humanoid", Raiders.Make),
        .. Mob("undead", Skeletons.Skeleton),
        .. Mob("demon", Demons.Demon),
        .. Mob("angel", role => Angels.Angel(role)),
        .. Mob("plant", Treants.Treant),
        .. Mob("dragon", Dragons.Drake),
        .. Mob("insect", Mantises.Mantis),
        ("Models/mob_animal", Wolves.Wolf),
        ("Models/mob_goblin", Goblins.Goblin),
        ("Models/mob_orc", () => Orcs.Orc(Role.Melee)),
        ("Models/mob_orc_archer", () => Orcs.Orc(Role.Archer)),
        ("Models/mob_orcchief", () => Orcs.Orc(Role.Melee, chief: true)),
        ("Models/mob_brute", Orcs.Brute),
        ("Models/mob_werewolf", Werewolves.Werewolf),
        ("Models/mob_lizardman", () => Lizardmen.Lizardman(Role.Melee)),
        ("Models/mob_lizardman_archer", () => Lizardmen.Lizardman(Role.Archer)),
        ("Models/mob_ratman", Lizardmen.Ratman),
        ("Models/mob_wildhorn", Hornfolk.Wildhorn),
        ("Models/mob_redhorn", () => Hornfolk.Redhorn()),
        ("Models/mob_redhornchief", () => Hornfolk.Redhorn(chief: true)),
        ("Models/mob_harpy", Harpies.Harpy),
        ("Models/mob_medusa", Harpies.Medusa),
        ("Models/mob_guard", () => Guards.Guard(Role.Melee)),
        ("Models/mob_guard_archer", () => Guards.Guard(Role.Archer)),
        ("Models/mob_knight", Knights.Knight),
        ("Models/mob_imp", Demons.Imp),
        ("Models/mob_fallenangel", () => Angels.Angel(Role.Melee, fallen: true)),
        ("Models/mob_dummy", Dummies.Dummy),
        ("Models/mob_ghost", Ghosts.Ghost),
        ("Models/mob_cursedblade", CursedBlade.Make),
        ("Models/mob_bird", Birds.Kookaburra),
        ("Models/mob_wyrm", Dragons.Wyrm),
        ("Models/mob_bear", Bears.Grizzly),
        ("Models/mob_beetle", Beetles.Beetle),
        ("Models/mob_crawler", Beetles.Shellback),
        ("Models/mob_spider", Spiders.Hook),
        ("Models/mob_swarmling", Spiders.Swarmling),
        ("Models/mob_basilisk", Reptiles.Basilisk),
        ("Models/mob_skitter", Reptiles.Skitter),
        ("Models/mob_fox", Wolves.Fox),
        ("Models/mob_pup", Wolves.Pup),
        ("Models/mob_hound", Wolves.Hound),
        ("Models/mob_direbeast", Wolves.Dire),
        ("Models/mob_boar", Hoofed.Boar),
        ("Models/mob_buffalo", Hoofed.Buffalo),
        ("Models/mob_magiccreature", Golems.Golem),
        ("Models/mob_magiccreature_mage", Wisp.Make),
        ("Weapons/sword1h", Weapons.Sword),
        ("Weapons/sword2h", Weapons.Greatsword),
        ("Weapons/dagger", Weapons.Dagger),
        ("Weapons/blunt1h", Weapons.Mace),
        ("Weapons/blunt2h", Weapons.Maul),
        ("Weapons/wand", Weapons.Wand),
        ("Weapons/staff", Weapons.Staff),
        ("Weapons/bow", Weapons.Bow),
        ("Weapons/shield", Weapons.Shield),
        ("Buildings/Cottage_4x4", Buildings.Cottage),
        ("Buildings/Townhouse_4x4", Buildings.Townhouse),
        ("Buildings/Stonehouse_4x6", Buildings.Stonehouse),
        ("Buildings/Longhouse_4x8", Buildings.Longhouse),
        ("Buildings/Shop_6x6", Buildings.Shop),
        ("Buildings/Chapel_4x8", Buildings.Chapel),
        ("Buildings/Hall_6x10", Buildings.CraftHall),
        ("Buildings/Guild_8x8", Buildings.Guild),
        ("Buildings/Pavilion_4x4", Buildings.Pavilion),
        ("Buildings/Yard_4x4", Buildings.Yard),
        ("Buildings/Hut_4x4", Buildings.Hut),
        .. Props("Tree", () => Trees.Tree(Plants.Leaf, 1), () => Trees.Tree(Plants.DeepLeaf, 2, 1.12f), () => Trees.Tree(Plants.Leaf, 5, 0.78f, true), () => Trees.Tree(Plants.GoldLeaf, 7, 0.92f), () => Trees.Tree(Plants.DeepLeaf * 1.1f, 11)),
        .. Props("Pine", () => Trees.Pine(1, 6, 1.25f, Trees.Needle), () => Trees.Pine(2, 7, 1.05f, Trees.Needle * 0.9f), () => Trees.Pine(3, 5, 1.3f, Trees.Needle * new Vector3(0.95f, 1, 1.12f)), () => Trees.Pine(4, 4, 1.0f, Trees.Needle * new Vector3(1.2f, 1.1f, 0.9f))),
        .. Props("DeadTree", () => Trees.DeadTree(1), () => Trees.DeadTree(4), () => Trees.DeadTree(8)),
        .. Props("TwistedTree", () => Trees.TwistedTree(1), () => Trees.TwistedTree(3), () => Trees.TwistedTree(6)),
        .. Props("Bush", () => Plants.Bush(1, Plants.Leaf), () => Plants.Bush(2, Plants.DeepLeaf, Palette.Hex(0xE9B9B0)), () => Plants.Fern(3, Plants.Leaf), () => Plants.Bush(4, Plants.DeepLeaf)),
        .. Props("Rock", () => Rocks.Boulder(1, 1), () => Rocks.Boulder(2, 4), () => Rocks.Shards(3, 3), () => Rocks.Boulder(5, 2, 0.85f), () => Rocks.Shards(7, 5), () => Rocks.Boulder(9, 3, 1.3f)),
        .. Props("Grass", () => Plants.Grass(1, Plants.DeepLeaf * 0.9f, Plants.Leaf * 1.25f), () => Plants.Grass(2, Plants.DeepLeaf * 0.9f, Plants.Leaf * 1.1f), () => Plants.Grass(3, Plants.DeepLeaf * 0.9f, Plants.GoldLeaf)),
        .. Props("DryGrass", () => Plants.Grass(4, Palette.Hex(0x7A6238), Palette.Hex(0xCDB26A)), () => Plants.Grass(5, Palette.Hex(0x6E5A3A), Palette.Hex(0xB79B5C))),
        .. Props("Flower", () => Plants.Flower(1, Palette.Hex(0xE8697A), Palette.Gold), () => Plants.Flower(2, Palette.Hex(0xF4EDE0), Palette.Gold), () => Plants.Flower(3, Palette.Hex(0x8E78D8), Palette.Hex(0xF7E08A)), () => Plants.Flower(4, Palette.Hex(0xF2B53C), Palette.Leather)),
    ];

    /// <summary>The plain creature of a category is its fighter.</summary>
    private static IEnumerable<(string, Func<Model>)> Mob(string category, Func<Role, Model> make) =>
    [
        ($"Models/mob_{category}", () => make(Role.Melee)),
        ($"Models/mob_{category}_archer", () => make(Role.Archer)),
        ($"Models/mob_{category}_mage", () => make(Role.Mage)),
    ];

    /// <summary>
    /// The number in the key is the variant's place in the list, counted from 1: the third Rock is
    /// Props/Rock/Rock3. Adding at the end leaves the other names alone; inserting or removing
    /// shifts those after it.
    /// </summary>
    private static IEnumerable<(string, Func<Model>)> Props(string kind, params Func<Model>[] variants) =>
        variants.Select((make, i) => ($"Props/{kind}/{kind}{i + 1}", make));
}
