using Game.Shared;

namespace Game.Server;

/// <summary>What a new character wears, carries, knows and has on its skill bar.</summary>
internal static class StartingKit
{
    // Skills that the catalog lacks are left out.
    private static readonly Dictionary<BaseClass, string[]> Skills = new()
    {
        [BaseClass.Fighter] = ["strike", "stab", "shot"],
        [BaseClass.Mage] = ["magic_bolt", "heal", "might"],
    };

    public static void GiveTo(Character character)
    {
        var fighter = character.BaseClass == BaseClass.Fighter;
        var bag = new Bag(character.Items);
        string[] worn =
        [
            fighter ? ItemCatalog.TrainingSword : ItemCatalog.TrainingWand,
            fighter ? ItemCatalog.TrainingLeather : ItemCatalog.TrainingRobe,
        ];
        foreach (var id in worn)
        {
            if (bag.Add(id, 1))
                bag.Wear(bag.Items[^1], ItemCatalog.Get(id)!);
        }
        bag.Add(ItemCatalog.WoodenShield, 1);
        bag.Add(ItemCatalog.MinorPotion, 20);
        bag.Add(ItemCatalog.MinorManaPotion, 10);
        bag.Add(ItemCatalog.SpeedPotionC, 3);
        bag.Add(ItemCatalog.ScrollReturn, 5);

        foreach (var skill in Skills[character.BaseClass].Select(SkillCatalog.Get).OfType<SkillDef>())
            character.Skills[skill.Id] = 1;

        character.Quests.Add(new(QuestCatalog.QuestAdventureBegins, StepIndex: 0, Counter: 0, Completed: false, Tracked: true));

        string[] bar =
        [
            GameConstants.ActionSlotToken(GameConstants.ActionBasicAttack),
            .. character.Skills.Keys,
            GameConstants.ItemSlotToken(ItemCatalog.MinorPotion),
            GameConstants.ItemSlotToken(ItemCatalog.MinorManaPotion),
            GameConstants.ActionSlotToken(GameConstants.ActionTargetClosest),
            GameConstants.ActionSlotToken(GameConstants.ActionSitStand),
            GameConstants.ItemSlotToken(ItemCatalog.ScrollReturn),
        ];
        character.SkillBar = new string?[GameConstants.SkillBarSlots];
        bar.CopyTo(character.SkillBar, 0);
    }
}
