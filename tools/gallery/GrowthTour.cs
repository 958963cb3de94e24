/*
 * Takes a fighter or a mage through the tutorial quests, the change to a second class, the
 * crafter's quest and a boss fight. Play sets the order and hands one Visitor and one Apprentice
 * to the other methods; the Apprentice does quests, boxes and kills, the Visitor clicks and takes
 * pictures. Chat commands raise stats and level and teleport the character. Several steps check
 * first what is already done, so a character who has been through them can be used again.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Gallery;

/// <summary>Grows up in the running game: the tutorial, a worn set, a rune, the trials of a second class and of the crafters, and a boss.</summary>
internal static class GrowthTour
{
    /// <summary>
    /// Played in this order. Two entries also trigger more in Play: the blessing brings the stats,
    /// the blooded quest the armour.
    /// </summary>
    private static readonly string[] Tutorial =
        [
        QuestCatalog.QuestAdventureBegins, QuestCatalog.QuestTutorialWelcome, QuestCatalog.QuestTutorialBlessing,
        QuestCatalog.QuestTutorialArmed, QuestCatalog.QuestTutorialBlooded, QuestCatalog.QuestTutorialTrade,
    ];

    /// <param name="options">First what to become: "fighter" or "mage".</param>
    public static void Play(int width, int height, string? pictures, params string[] options)
    {
        // No option, or a word that names no class, gives Fighter; "mage" gives Mage in any case
        // of letters. The first option is not passed on below, so further options must follow the
        // class.
        var calling = options is [var first, ..] && Enum.TryParse<BaseClass>(first, ignoreCase: true, out var named) ? named : BaseClass.Fighter;
        // The class is added to the folder name, so "shots" becomes "shots-Mage" and the two
        // classes keep separate pictures.
        using var player = new Visitor(width, height, pictures == null ? null : $"{pictures}-{calling}",
            ["--login", "tester", "--character", calling == BaseClass.Mage ? "Sylva" : "Bran", "--class", calling.ToString(), .. options.Skip(1)]);
        player.UntilInWorld();
        player.Until(() => player.Boot.Talk.Quests != null, "the quests");
        var apprentice = new Apprentice(player);
        // A character left dead by an earlier run has to respawn before any quest can go on.
        if (player.Self.Dead)
            player.Click("Respawn");
        foreach (var quest in Tutorial)
        {
            apprentice.Finish(quest);
            if (quest == QuestCatalog.QuestTutorialBlessing)
                Steel(apprentice, 3000);
            if (quest == QuestCatalog.QuestTutorialBlooded)
                Dress(player, apprentice);
        }
        Promote(player, apprentice);
        apprentice.Finish(QuestCatalog.QuestBecomeCrafter);
        SlayBoss(player, apprentice);
    }

    // What follows takes hours by one's own strength.
    private static void Steel(Apprentice apprentice, int attack)
    {
        // matk gets a thousand times the attack: 3000 gives patk 3000 and matk 3,000,000.
        foreach (var (stat, value) in new[] { ("pdef", 100_000), ("mdef", 100_000), ("patk", attack), ("matk", attack * 1000) })
            apprentice.Say($"/stat {stat} {value}");
    }

    private static void Dress(Visitor player, Apprentice apprentice)
    {
        var mage = player.Self.BaseClass == BaseClass.Mage;
        // Without the choice box in the bag the set counts as already unpacked, and the dressing
        // is skipped.
        if (player.Boot.Bag.Count(ItemCatalog.BoxNewbieArmorChoice) == 0)
            return;
        // The order matters: the choice made here yields the armour box that the next line opens.
        apprentice.OpenBox(ItemCatalog.BoxNewbieArmorChoice, mage ? "Robe" : "Light");
        apprentice.OpenBox(mage ? ItemCatalog.BoxNewbieArmorRobe : ItemCatalog.BoxNewbieArmorLight);
        apprentice.OpenBox(ItemCatalog.BoxNewbieWeapons, ItemCatalog.NameOf(mage ? ItemCatalog.NewbieWandBound : ItemCatalog.NewbieSword1HBound));
        apprentice.OpenBox(ItemCatalog.BoxNewbieJewels);
        apprentice.OpenBox(ItemCatalog.BoxNewbieRuneChoice, mage ? "Spell" : "War");
        player.Click("Equip");
        // Earring and ring stand here twice because two of each are worn, one for each call of
        // Wear.
        string[] gear =
        [
            mage ? ItemCatalog.NewbieRobeBodyBound : ItemCatalog.NewbieLightBodyBound,
            ItemCatalog.NewbieHelmBound, ItemCatalog.NewbieGlovesBound, ItemCatalog.NewbieBootsBound,
            mage ? ItemCatalog.NewbieWandBound : ItemCatalog.NewbieSword1HBound,
            ItemCatalog.NewbieEarringBound, ItemCatalog.NewbieEarringBound, ItemCatalog.NewbieRingBound, ItemCatalog.NewbieRingBound, ItemCatalog.NewbieNecklaceBound,
        ];
        foreach (var piece in gear)
            apprentice.Wear(piece);
        player.Picture("a whole set");
        apprentice.OpenBox(mage ? ItemCatalog.BoxSpellRune24h : ItemCatalog.BoxWarRune24h);
        player.Click(player.CellOf(mage ? ItemCatalog.SpellRune : ItemCatalog.WarRune));
        player.Picture("a rune");
        apprentice.CloseWindows();
        player.Click("Char");
        player.Picture("a set and a rune");
        apprentice.CloseWindows();
    }

    private static void Promote(Visitor player, Apprentice apprentice)
    {
        var self = player.Self;
        // The second class follows from race and base class. First throws if the catalog has no
        // playable match.
        var calling = ClassCatalog.Playable.First(second => second.Race == self.Race && second.Base == self.BaseClass);
        if (player.Boot.Character.ActiveClass?.SecondClass == calling.Id)
            return;
        Steel(apprentice, 5000);
        // Both trials are finished before the talk with the class master, where the change is then
        // picked. Their quest names are built from the class id.
        apprentice.Finish($"cc_{calling.Id}_1");
        apprentice.Finish($"cc_{calling.Id}_2");
        apprentice.TalkTo(QuestCatalog.NpcClassMaster);
        player.Picture("class master");
        player.Click(player.ButtonBeside($"Become a {calling.Name}", "Change"));
        // The click only asks for the change, so the next pictures wait until the active class has
        // become the new one.
        player.Until(() => player.Boot.Character.ActiveClass?.SecondClass == calling.Id, calling.Name);
        player.Picture("second class", settle: 1);
        apprentice.CloseWindows();
        player.Click("Skills");
        player.Click("Learn");
        player.Picture("skills of the second class", settle: 1);
        apprentice.CloseWindows();
    }

    private static void SlayBoss(Visitor player, Apprentice apprentice)
    {
        // Place, level and name of the boss all come from the first boss zone on the map, so a
        // changed map needs no change here.
        var lair = WorldMap.SpawnZones.First(zone => zone.Rank == MobRank.Boss);
        apprentice.Say($"/lvl {lair.MaxLevel}");
        Steel(apprentice, 1_000_000);
        // Invariant formatting keeps the numbers in the command independent of the computer's
        // language. The 300 added to Y puts the arrival beside the zone's centre: a Y of 1200
        // gives 1500.
        apprentice.Say(FormattableString.Invariant($"/tp {lair.X:0} {lair.Y + 300:0}"));
        player.Picture("a boss", settle: 2);
        apprentice.Kill(MobCatalog.Get(lair.MobTypes[0])!.Name, seconds: 200);
        player.Picture("a dead boss");
        player.Click("Chat");
        player.Click("Combat");
        player.Picture("loot");
        player.Press(Key.B);
        player.Picture("bag with loot", settle: 1);
    }
}
