/*
 * Plays quests through the interface of a Visitor and takes pictures on the way. Finish is the
 * core: it reads the quest's entry again each round and takes the quest, hands it in or does its
 * current step, until the entry says Completed. Do picks the work by the type of step and leans on
 * TalkTo, Kill, Learn and Forge, which click and type and then wait for the client's state to show
 * the result. Progress is read from the client's quest entries; the one thing remembered here is
 * which steps have been pictured.
 */
using System.Numerics;
using Game.Client;
using Game.Engine;
using Game.Shared;

namespace Game.Gallery;

/// <summary>
/// Follows the quests of one character as their texts tell, by mouse and keyboard. Words of the staff, typed into the chat,
/// spare the long walks and the levelling.
/// </summary>
internal sealed class Apprentice(Visitor player)
{
    /// <summary>
    /// Closer than this to somebody, TalkTo walks straight up without a teleport. Arrival is judged
    /// by twice the distance.
    /// </summary>
    private const int Near = 250;

    /// <summary>
    /// Quest and step index of what has been pictured, since Do comes back to the same step after
    /// each kill.
    /// </summary>
    private readonly HashSet<string> seen = [];

    private bool IsMage => player.Self.BaseClass == BaseClass.Mage;

    /// <summary>Takes the quest if need be, and does step after step until it is done.</summary>
    public void Finish(string questId)
    {
        var quest = QuestCatalog.Get(questId)!;
        // Leaves before the closing picture when the quest was done beforehand.
        if (EntryOf(questId) is { State: QuestAvailability.Completed })
            return;
        while (EntryOf(questId) is not { State: QuestAvailability.Completed })
        {
            // A missing entry also counts as not active, so the quest is taken. The var pattern
            // below matches whatever the step is and just names it for both branches. Guide quests
            // go on to Do even when they can be completed.
            if (EntryOf(questId) is not { State: QuestAvailability.Active } entry)
                Take(quest);
            else if (quest.Steps[entry.StepIndex] is var step && entry.CanComplete && !quest.Guide)
                HandIn(quest, step);
            else
                Do(quest, step, entry.StepIndex);
        }
        player.Picture($"{quest.Id} done");
        CloseWindows();
    }

    public void TalkTo(string npcId)
    {
        var npc = WorldMap.NpcById(npcId)!;
        // They stand at their doors, so the street is where the middle of the town is.
        var town = WorldMap.NearestTown(npc.X, npc.Y);
        // A point 120 from the door towards the middle of the town. With the door at (1000, 500)
        // and the middle at (1000, 900) it is about (1000, 620). The added 1 keeps the direction
        // from being zero, and the result from being NaN, for somebody who stands exactly in the
        // middle.
        var street = new Vector2(npc.X, npc.Y) + Vector2.Normalize(new Vector2(town.X + 1, town.Y) - new Vector2(npc.X, npc.Y)) * 120;
        if (Vector2.Distance(new(player.Self.X, player.Self.Y), new(npc.X, npc.Y)) > Near)
            Say(FormattableString.Invariant($"/tp {street.X:0} {street.Y:0}"));
        EntityDto? found = null;
        // The entity's name may be just the end of the name on the map. The distance is tested as
        // well, so that the wait outlasts a teleport still under way.
        player.Until(() => (found = player.Boot.Session.Scene.Entities!.States.Values.FirstOrDefault(entity => entity.Kind == EntityKind.Npc && npc.Name.EndsWith(entity.Name, StringComparison.Ordinal))) != null
            && Vector2.Distance(new(player.Self.X, player.Self.Y), new(npc.X, npc.Y)) < Near * 2, npc.Name);
        player.Wait(1.5);
        Choose(found!);
        // The name is compared too, so a dialog still open from somebody else does not pass for
        // this one.
        player.Until(() => player.Windows.Find("Dialog")!.Visible && player.Boot.Talk.Dialog?.NpcName == npc.Name, $"the talk with {npc.Name}");
        player.Wait(0.3);
    }

    /// <summary>Types a line into the chat.</summary>
    public void Say(string line)
    {
        // The first Return opens the line for typing and the second one sends it.
        player.Press(Key.Return);
        player.Type(line);
        player.Press(Key.Return);
        player.Wait(0.5);
    }

    /// <summary>Clicks one of a kind until it is the target, then attacks until it is dead.</summary>
    public void Kill(string mobName, double seconds = 90)
    {
        EntityDto? prey = null;
        // Waits until a living one is known to the client, and starts with the nearest. No journey
        // is made here, so callers must already be where the kind lives.
        player.Until(() => (prey = player.Boot.Session.Scene.Entities!.States.Values
            .Where(entity => entity is { Kind: EntityKind.Mob, Dead: false } && entity.Name == mobName)
            .MinBy(entity => Vector2.Distance(new(entity.X, entity.Y), new(player.Self.X, player.Self.Y)))) != null, mobName);
        // The condition does the fighting itself: each round makes sure of the target, strikes and
        // waits a second before it looks at the result.
        player.Until(() =>
        {
            if (player.Self.Dead)
                throw new InvalidOperationException($"{mobName} was too strong.");
            if (player.Boot.Target.TargetId != prey!.Id)
            {
                Say("/target " + mobName);
                player.Wait(0.3);
                // The command may pick another one than the nearest, and the hunt then follows
                // that one: if 17 was chosen and 23 became the target, the death of 23 counts.
                // Without a known target the old prey stays.
                prey = player.Boot.Session.Scene.Entities!.States.GetValueOrDefault(player.Boot.Target.TargetId ?? default) ?? prey;
            }
            player.Press(IsMage ? Key.Alpha2 : Key.Alpha1);
            player.Wait(1);
            // Prey that has vanished from the states counts as dead as well, so a body cleared
            // away between two rounds does not stall the hunt.
            return player.Boot.Session.Scene.Entities!.States.GetValueOrDefault(prey!.Id) is not { Dead: false };
        }, $"the end of {mobName}", seconds);
    }

    /// <summary>Opens a box of the bag; of several things that it offers the one with this name is taken.</summary>
    public void OpenBox(string boxId, string choice = "")
    {
        OpenBag();
        player.Click(player.CellOf(boxId));
        player.ClickIn("ItemDetails", "Open");
        if (choice.Length > 0)
        {
            player.Until(() => player.Windows.Find("Selection")!.Visible, "the choice");
            player.Wait(0.3);
            player.Picture($"{boxId} choice");
            player.Click(player.RowOf(choice));
        }
        // Done when none of these boxes is left in the bag, not when there is one fewer.
        player.Until(() => player.Boot.Bag.Count(boxId) == 0, $"the content of {boxId}");
        player.Picture($"{boxId} opened");
    }

    public void Wear(string itemId)
    {
        OpenBag();
        player.DoubleClick(player.CellOf(itemId));
        player.Until(() => player.Boot.Bag.Items.Any(item => item.DefId == itemId && item.Equipped), $"{itemId} worn");
    }

    public void CloseWindows()
    {
        // Looks again after each Escape until no window is found. The chat is left out, as the
        // loop could not end while it is shown.
        while (player.Find(element => element is Client.Window and not ChatWindow) != null)
            player.Press(Key.Escape);
    }

    private void OpenBag()
    {
        if (!player.Windows.Find("Bag")!.Visible)
            player.Press(Key.B);
        player.Wait(0.3);
    }

    /// <summary>
    /// Null before the quests have arrived or when the quest is not among them. Callers match with
    /// patterns, for which null is neither Active nor Completed.
    /// </summary>
    private QuestEntry? EntryOf(string questId) => Array.Find(player.Boot.Talk.Quests?.Entries ?? [], entry => entry.Id == questId);

    private void Take(QuestDef quest)
    {
        // Raised before the talk, so that the level is reached when the offers are shown.
        if (player.Self.Level < quest.MinLevel)
            Say($"/lvl {quest.MinLevel}");
        TalkTo(quest.OfferNpcId);
        player.Picture($"{quest.Id} offered");
        // Several rows can have a Details button, so the right one is found through the quest's
        // name in the row around it.
        player.Click(player.Find(element => element is Button && element.FindInParents<ListRow>()?.Text.Text.Contains(quest.Name) == true && Visitor.TextOf(element) == "Details")!);
        player.Picture($"{quest.Id} details");
        player.Click("Accept");
        player.Until(() => EntryOf(quest.Id) is { State: QuestAvailability.Active }, quest.Name);
        CloseWindows();
    }

    private void HandIn(QuestDef quest, QuestStep step)
    {
        // A quest that ends with a talk is handed in to the person of that step, any other to the
        // one who offered it.
        TalkTo(step.Type == QuestStepType.TalkTo ? step.TargetId! : quest.OfferNpcId);
        player.Picture($"{quest.Id} to hand in");
        player.ClickIn("Dialog", "Complete");
        player.Until(() => EntryOf(quest.Id) is not { State: QuestAvailability.Active }, $"the end of {quest.Name}");
    }

    private void Do(QuestDef quest, QuestStep step, int index)
    {
        // Add returns false for a step seen before, which limits this picture to one per step.
        if (seen.Add($"{quest.Id} {index}"))
            player.Picture($"{quest.Id} {index}", settle: 1);
        switch (step.Type)
        {
            case QuestStepType.TalkTo:
                TalkTo(step.TargetId!);
                player.Picture($"{quest.Id} {index} talk");
                CloseWindows();
                break;
            case QuestStepType.KillMobs:
                GoHunting(step);
                Kill(MobCatalog.Get(step.TargetId)!.Name);
                // Returns without waiting for the step to end, because one death may not be
                // enough. Finish calls again, and each call kills one more.
                return;
            // Must stand before the general case, which would simply have the hammer given instead
            // of forged.
            case QuestStepType.CollectItem when step.TargetId == ItemCatalog.CrafterHammer:
                Forge();
                break;
            case QuestStepType.CollectItem:
                player.Boot.StaffCommands.Debug(net => net.DebugGiveAsync(step.TargetId!, step.Count), "item");
                break;
            case QuestStepType.ReachLevel:
                Say($"/lvl {step.Count}");
                break;
            case QuestStepType.DoAction:
                Learn(step.TargetId!);
                break;
            default:
                // Thrown because Finish would otherwise come back to the same step without end.
                throw new InvalidOperationException($"Nobody has learned how to do \"{step.Text}\".");
        }
        // The step is over when the index has moved on or the quest is no longer active, as after
        // a last step that completes it.
        player.Until(() => EntryOf(quest.Id) is not { State: QuestAvailability.Active } entry || entry.StepIndex > index, $"the end of \"{step.Text}\"", 10);
    }

    private void GoHunting(QuestStep step)
    {
        // Takes the nearest zone where the creature lives, be it as a common type or a dedicated
        // spawn. A MaxLevel below 1 means no limit; otherwise the two ranges must overlap. For a
        // step of 10 to 15, a zone of 14 to 20 will do and one of 16 to 20 will not.
        var grounds = WorldMap.SpawnZones.Where(zone => zone.MobTypes.Contains(step.TargetId) || zone.DedicatedSpawns.Any(spawn => spawn.MobId == step.TargetId))
            .Where(zone => step.MaxLevel < 1 || (zone.MinLevel <= step.MaxLevel && zone.MaxLevel >= step.MinLevel))
            .MinBy(zone => Vector2.Distance(new(zone.X, zone.Y), new(player.Self.X, player.Self.Y)))!;
        if (Vector2.Distance(new(grounds.X, grounds.Y), new(player.Self.X, player.Self.Y)) > grounds.Radius)
            Say(FormattableString.Invariant($"/tp {grounds.X:0} {grounds.Y:0}"));
    }

    private void Learn(string action)
    {
        // An action without a case does nothing here, and Do's wait for the next step then
        // decides.
        switch (action)
        {
            case QuestActions.OpenBox:
                foreach (var box in QuestCatalog.TutorialBoxes)
                    OpenBox(box);
                CloseWindows();
                break;
            case QuestActions.EquipItem:
                // The cast gives the two lists a type, which foreach needs.
                foreach (var item in (string[])(IsMage ? [ItemCatalog.TrainingWand, ItemCatalog.TrainingRobe] : [ItemCatalog.TrainingSword, ItemCatalog.TrainingLeather]))
                    Wear(item);
                player.Picture("dressed");
                CloseWindows();
                break;
            case QuestActions.Teleport:
                TalkTo(QuestCatalog.NpcGatekeeper);
                player.ClickIn("Dialog", "Zones");
                player.Picture("travel");
                player.Click(player.ButtonBeside("Bracken Hollow South", "Go"));
                player.Picture("travelled", settle: 2);
                break;
            case QuestActions.AssignBar:
                player.Press(Key.K);
                player.Click("Actions");
                player.Picture("actions");
                player.Click("To bar");
                player.Click(player.Find(element => element is SkillSquare)!);
                CloseWindows();
                break;
            case QuestActions.UseSkill:
                // Kill strikes with the keys of the bar, which is how the skill gets used.
                Kill(MobCatalog.Get("ridgeback_pup")!.Name);
                break;
            case QuestActions.LearnRecipe:
                OpenBag();
                player.Click(player.CellOf(ItemCatalog.CrafterQuestRecipe));
                player.Picture("a recipe");
                player.ClickIn("ItemDetails", "Open");
                CloseWindows();
                break;
            case QuestActions.AutoHunt:
                player.Click("Auto: off");
                player.Picture("hunting by itself", settle: 3);
                // Switches the hunting off again, so that it does not run on into the next steps.
                player.Click("Auto");
                break;
        }
    }

    // Mostly it fails, and everything is needed again.
    private void Forge()
    {
        TalkTo(WorldMap.AnvilId);
        player.ClickIn("Dialog", "Craft");
        player.Until(() => player.Boot.Craft.AtAnvil, "the anvil");
        player.Picture("at the anvil", settle: 1);
        player.Until(() =>
        {
            // Each round fills up what an attempt has used. Whatever is short gets the full amount
            // again: with 3 of 5 in the bag, 5 more are asked for. The recipe item is not among
            // the inputs and is appended as one more need.
            foreach (var input in RecipeCatalog.Get(Crafting.HammerRecipeId)!.Inputs.Append(new(ItemCatalog.CrafterQuestRecipe, 1)))
                if (player.Boot.Bag.Count(input.ItemId) < input.Qty)
                    player.Boot.StaffCommands.Debug(net => net.DebugGiveAsync(input.ItemId, input.Qty), "material");
            player.Wait(1);
            player.Click(player.RowOf("Hammer"));
            player.ClickIn("Confirm", "Craft");
            player.Wait(1);
            // Success is read from the quest and not from the bag: the step has stopped asking for
            // the hammer, or the entry is gone.
            return EntryOf(QuestCatalog.QuestBecomeCrafter) is not { } entry || QuestCatalog.Get(entry.Id)!.Steps[entry.StepIndex].TargetId != ItemCatalog.CrafterHammer;
        }, "a hammer");
        player.Picture("forged");
        CloseWindows();
    }

    // The first click selects, the second one means it.
    private void Choose(EntityDto somebody)
    {
        for (var clicks = 0; clicks < 2; clicks++)
        {
            // The place is looked up anew for each click, since somebody may have moved in
            // between.
            player.Click(player.PlaceOf(somebody.Id) + new Vector2(0, 20));
            player.Wait(0.6);
        }
    }
}
