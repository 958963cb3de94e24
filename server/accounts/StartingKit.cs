using Game.Shared;

namespace Game.Server;

/// <summary>
/// What a new character carries, knows and has on its skill bar. A weapon and armour of its own come in the boxes of the first quests.
/// </summary>
internal static class StartingKit
{
    // Skills that the catalog lacks are left out.
    private static readonly Dictionary<BaseClass, string[]> Skills = new()
    {
        [BaseClass.Fighter] = ["strike"],
        [BaseClass.Mage] = ["magic_bolt", "heal"],
    };

    public static void GiveTo(Character character)
    {
        var bag = new Bag(character.Items);
        // Those of the other calling, so that its own are something new. Bare hands halve the speed of spells and cannot use Strike.
        string[] worn = character.BaseClass == BaseClass.Mage
            ? [ItemCatalog.TrainingLeather, ItemCatalog.TrainingSword]
            : [ItemCatalog.TrainingRobe, ItemCatalog.TrainingWand];
        foreach (var item in worn)
        {
            if (bag.Add(item, 1))
                bag.Wear(bag.Items[^1], ItemCatalog.Get(item)!);
        }
        bag.Add(ItemCatalog.WoodenShield, 1);
        bag.Add(ItemCatalog.MinorPotion, 20);
        bag.Add(ItemCatalog.MinorManaPotion, 10);
        bag.Add(ItemCatalog.SpeedPotionC, 3);
        bag.Add(ItemCatalog.ScrollReturn, 5);

        foreach (var skill in Skills[character.BaseClass].Select(SkillCatalog.Get).OfType<SkillDef>())
            character.Skills[skill.Id] = 1;
        // Who lets the character hunt before having found out about marks means all that it can do.
        character.Hunt = Hunting.ConfigOf(character) with { Skills = [.. character.Skills.Keys.Select(id => new AutoSkillDto(id, Enabled: true, ExtraDelayTicks: 0))] };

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
