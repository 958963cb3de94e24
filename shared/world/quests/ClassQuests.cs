/*
 * Builds the class-change quests: two chained quests for each playable second class, three for
 * each playable third class. All is spread into the catalog by QuestCatalog.RegisterAll while the
 * quest book is being filled, and its order becomes the order of offers. Ids follow cc_{class
 * id}_{number} and tc_{class id}_{number}, and QuestCatalog.ClassChainOf splits them at the
 * underscores to recover class and stage, so the shape must stay as it is. Who sees a quest is
 * settled by the For..., PreClassChange and RequiresQuestId fields, which QuestCatalog.OfferedBy
 * checks.
 */
using static Game.Shared.QuestSteps;

namespace Game.Shared;

/// <summary>The trials on the way to every second and third class. Their ids carry the class id.</summary>
internal static class ClassQuests
{
    /// <summary>
    /// The second-class quests come first, and within a class the array order puts each quest after
    /// the one it requires.
    /// </summary>
    public static IEnumerable<QuestDef> All() =>
    [
        .. ClassCatalog.Playable.SelectMany(SecondClassTrials),
        .. ThirdClassCatalog.Playable.SelectMany(ThirdClassOrdeals),
    ];

    /// <summary>
    /// Both quests carry the same race, base class and PreClassChange limits, so OfferedBy stops
    /// offering the pair as soon as the character has a second class.
    /// </summary>
    private static QuestDef[] SecondClassTrials(SecondClassDef def)
    {
        // The first target is hunted in the trial, the second in the path.
        var (first, second) = HuntTargets(def.Archetype);
        var trial = new QuestDef(
            $"cc_{def.Id}_1",
            $"Trial of the {def.Name}",
            $"Elder Marius will judge whether you are fit to walk the path of the {def.Name}. Prove yourself in the field.\n\n"
            + $"{ClassCatalog.ArchetypeBlurb(def.Archetype)}\n(Once you begin a class path, the others close to you — choose well.)",
            QuestCatalog.TrialGiver,
            [
                Talk("Speak with Elder Marius", QuestCatalog.TrialGiver),
                Kill($"Slay 5 {NameOf(first)} (Lv 16-20)", first, 5, 16, 20),
                Talk("Return to Elder Marius", QuestCatalog.TrialGiver),
            ],
            new(Exp: 400, SkillPoints: 1, ItemIds: [ItemCatalog.ClassTokenId(def.Id)]),
            MinLevel: 18,
            ForRace: def.Race,
            ForBaseClass: def.Base,
            PreClassChange: true);
        // RequiresQuestId is what holds this quest back until the trial is completed; none of its
        // steps asks for the token that the trial hands out.
        var path = new QuestDef(
            $"cc_{def.Id}_2",
            $"Path of the {def.Name}",
            $"Bearing the {def.Name} Trial Token, seek High Priest Oren and complete the trial that opens the path of the {def.Name}.",
            QuestCatalog.PathGiver,
            [
                Talk("Speak with High Priest Oren", QuestCatalog.PathGiver),
                Kill($"Slay 8 {NameOf(second)} (Lv 17-21)", second, 8, 17, 21),
                Talk("Return to High Priest Oren", QuestCatalog.PathGiver),
            ],
            new(Exp: 800, SkillPoints: 2, ItemIds: [ItemCatalog.ClassProofId(def.Id)]),
            MinLevel: 19,
            RequiresQuestId: trial.Id,
            ForRace: def.Race,
            ForBaseClass: def.Base,
            PreClassChange: true);
        return [trial, path];
    }

    private static QuestDef[] ThirdClassOrdeals(ThirdClassDef def)
    {
        var blurb = ClassCatalog.ArchetypeBlurb(Disciplines.Parent(def.Discipline));
        var ordeal = Ordeal(def, 1, $"Ordeal of the {def.Name}",
            $"Grandmaster Thorne sets the ordeal that opens the {def.Name} discipline. Only the proven may walk it.\n\n"
            + $"{blurb}\n(Choosing a discipline is final — the other path will close.)",
            Kill($"Slay 12 {NameOf(QuestCatalog.Mob3A)} (Lv 30-40)", QuestCatalog.Mob3A, 12, 30, 40),
            new(Exp: 6000, SkillPoints: 2, ItemIds: [ItemCatalog.ClassTokenId(def.Id)]));
        var trial = Ordeal(def, 2, $"Trial of the {def.Name}",
            $"The {def.Name} ordeal continues — harder quarry, deeper into the highlands.",
            Kill($"Slay 12 {NameOf(QuestCatalog.Mob3B)} (Lv 32-42)", QuestCatalog.Mob3B, 12, 32, 42),
            new(Exp: 9000, SkillPoints: 3));
        var ascension = Ordeal(def, 3, $"Ascension of the {def.Name}",
            $"Bearing the {def.Name} marks, complete the ascension — the final trial of the {def.Name} discipline.",
            Kill($"Slay 15 {NameOf(QuestCatalog.Mob3C)} (Lv 35-45)", QuestCatalog.Mob3C, 15, 35, 45),
            new(Exp: 12000, SkillPoints: 4, ItemIds: [ItemCatalog.ClassProofId(def.Id)]));
        return [ordeal, trial, ascension];
    }

    /// <summary>
    /// Wraps one hunt between two talks with the same NPC and derives level and prerequisite from
    /// the number. Number 1 needs level 33 + 2 = 35 and no earlier quest; number 2 needs level 37
    /// and tc_{id}_1; number 3 needs level 39 and tc_{id}_2. Numbers must therefore run from 1
    /// without gaps, or a quest would require an id that does not exist.
    /// </summary>
    private static QuestDef Ordeal(ThirdClassDef def, int number, string name, string description, QuestStep hunt, QuestReward reward) =>
        new($"tc_{def.Id}_{number}", name, description, QuestCatalog.GrandGiver,
            [
                Talk("Speak with Grandmaster Thorne", QuestCatalog.GrandGiver),
                hunt,
                Talk("Return to Grandmaster Thorne", QuestCatalog.GrandGiver),
            ],
            reward,
            MinLevel: 33 + 2 * number,
            RequiresQuestId: number == 1 ? null : $"tc_{def.Id}_{number - 1}",
            ForSecondClass: def.ParentSecondClassId);

    /// <summary>
    /// A warrior hunts orc_archer and then skeleton_grunt, while an archetype outside the three
    /// named ones starts at skeleton_grunt and goes on to shield_skeleton. A new archetype falls
    /// into that second case unless it is listed.
    /// </summary>
    private static (string First, string Second) HuntTargets(Archetype archetype) => archetype switch
    {
        Archetype.Warrior or Archetype.Rogue or Archetype.Archer => ("orc_archer", "skeleton_grunt"),
        _ => ("skeleton_grunt", "shield_skeleton"),
    };

    private static string NameOf(string mobId) => MobCatalog.Get(mobId).Name;
}
