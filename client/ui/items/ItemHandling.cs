/*
 * Asks the player before an item is changed or destroyed, and sends the command once the answer is
 * given. A scroll and an item can be paired from either end: ChooseTarget lists items for a
 * scroll, ChooseScroll lists scrolls for an item. Both filter with Fits and end in Confirm. Bin
 * and BreakDown ask their own question and then close the item views. The bag is only read here.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>The questions before an item is improved, thrown away or taken apart. What comes of it is told by the server.</summary>
internal sealed class ItemHandling(GameUi ui)
{
    private readonly GameBoot boot = ui.Boot;

    /// <summary>Whether the bag holds a scroll that fits an item.</summary>
    /// <param name="attribute">An attribute scroll, or else one that enchants.</param>
    public bool HoldsScrollFor(InventoryItemDto item, ItemDef def, bool attribute) => ScrollsFor(item, def, attribute).Any();

    /// <summary>From a scroll: for which item?</summary>
    public void ChooseTarget(InventoryItemDto scroll, ItemDef scrollDef)
    {
        // The kind of scroll decides which rules Fits applies, what the labels say and which
        // command Confirm sends.
        var attribute = ItemCatalog.IsAttributeScroll(scrollDef);
        // Goes through the whole bag including worn pieces, which the label marks. Choosing one
        // does not use the scroll yet; it leads to the question in Confirm.
        var targets = Known(boot.Bag.Items).Where(target => Fits(scrollDef, target.Def, target.Item, attribute))
            .Select(target => new ChoiceWindow.Choice(TargetLabel(target.Def, target.Item, attribute), () => Confirm(scroll, scrollDef, target.Item, target.Def, attribute), Icon: target.Def))
            .ToArray();
        // With nothing to choose from no window opens. The log says what the scroll would take,
        // and the two kinds have different conditions.
        if (targets.Length > 0)
            ui.ShowSelection(scrollDef.Name, targets);
        else if (attribute)
            boot.Log.Info($"Nothing to use it on: this scroll takes {AttributeSystem.AcceptedGrades(scrollDef.AttrScroll)} grade weapons and jewels{(AttributeSystem.NeedsExisting(scrollDef.AttrScroll) ? ", and only ones that already have an attribute." : ".")}");
        else
            boot.Log.Info($"Nothing to use it on: this scroll takes {EnchantRules.GradeName(scrollDef.ScrollGrade)} grade gear that is not already at max enchant.");
    }

    /// <summary>From an item: with which scroll?</summary>
    public void ChooseScroll(InventoryItemDto item, ItemDef def, bool attribute)
    {
        var scrolls = ScrollsFor(item, def, attribute)
            .Select(scroll => new ChoiceWindow.Choice(ScrollLabel(scroll.Def, scroll.Item, item, attribute), () => Confirm(scroll.Item, scroll.Def, item, def, attribute), Icon: scroll.Def))
            .ToArray();
        // The title is read as markup, so a name the owner may have chosen goes through Literal to
        // be shown as plain text.
        if (scrolls.Length > 0)
            ui.ShowSelection($"{(attribute ? "Attribute" : "Enchant")} {Markup.Literal(ItemTag.Name(def, item))}", scrolls);
        else
            boot.Log.Info($"No {(attribute ? "attribute" : "enchant")} scroll in your bag fits {def.Name}.");
    }

    /// <summary>For staff: which item gets this enchantment?</summary>
    public void ChooseForStaff(int enchant)
    {
        // Takes every equippable item the catalog knows, without asking Fits. The first line shows
        // the present enchantment, the second the grade and the new level. The choice is sent at
        // once, with no further question.
        var targets = Known(boot.Bag.Items).Where(target => ItemCatalog.IsEquippable(target.Def)).Select(target => new ChoiceWindow.Choice(
            $"{ItemLook.Coloured(ItemLook.Enchanted(target.Item.Enchant, target.Def.Name), target.Def.Rarity)}{Worn(target.Item)}{Second($"{EnchantRules.GradeName(EnchantRules.GradeOf(target.Def))} grade  ->  +{enchant}")}",
            () =>
            {
                boot.StaffCommands.AdminEnchant(target.Item.InstanceId, enchant);
                ui.CloseAllItemViews();
            },
            Icon: target.Def)).ToArray();
        if (targets.Length > 0)
            ui.ShowSelection($"Set enchant to +{enchant}", targets);
        else
            boot.Log.Warn("No weapons, armor or jewels in your bag.");
    }

    public void Bin(InventoryItemDto item, ItemDef def)
    {
        // A single item gets a yes-or-no question, a stack a numpad for the amount.
        if (item.Quantity < 2)
        {
            ui.Ask($"Delete {def.Name}?", "Delete", () => Remove(1));
            return;
        }
        ui.OpenNumpad(
            ui.Find<ItemDetailsWindow>(), $"Delete {def.Name}", item.Quantity, "Delete",
            quantity =>
            {
                ui.CloseNumpad();
                Remove(quantity);
            },
            quantity => quantity >= item.Quantity ? "the whole stack" : $"{quantity} of {item.Quantity}, keeping {item.Quantity - quantity}");

        // Loot may have joined the stack since the question: then no more goes than the player saw.
        void Remove(int quantity)
        {
            // If the item has gone in the meantime nothing is sent, but the views still close.
            if (boot.Bag.Find(item.InstanceId) is { } now)
            {
                // Compared with the stack as it is now. If 50 of 50 were chosen and the stack has
                // grown to 60, all is false and 50 go. If it has shrunk to 30, all is true.
                var all = quantity >= now.Quantity;
                boot.Items.RemoveItem(item.InstanceId, all, all && now.Quantity < 2 ? 0 : quantity);
            }
            ui.CloseAllItemViews();
        }
    }

    public void BreakDown(InventoryItemDto item, ItemDef def, Crafting.EssenceYield yield)
    {
        // The item's own price override goes into the price. Below 1 there is nothing worth
        // mentioning, and the question leaves out the sentence about the loss.
        var price = ItemTag.SellPrice(def, item.SellPriceOverride);
        var loss = price >= 1 ? $"  You give up {price:N0} {GameConstants.CurrencyName}." : "";
        ui.Ask($"Break {def.Name} into {yield.Qty} x {ItemLook.NameOf(yield.EssenceId)}?{loss}", "Break down", () =>
        {
            boot.Items.DisassembleItem(item.InstanceId);
            ui.CloseAllItemViews();
        });
    }

    /// <summary>
    /// For attributes, a null refusal means the scroll fits, and only the item's first attribute is
    /// considered. For enchanting, the current level counts as well.
    /// </summary>
    private static bool Fits(ItemDef scroll, ItemDef def, InventoryItemDto item, bool attribute) => attribute
        ? AttributeSystem.Refusal(def, item.Attributes?.FirstOrDefault(), scroll.AttrScroll) == null
        : EnchantRules.CanEnchant(scroll, def, item.Enchant);

    /// <summary>
    /// With attribute false the first test also lets through items that are not scrolls at all, so
    /// CanEnchant has to turn those down. The result is lazy: HoldsScrollFor stops at the first
    /// fit.
    /// </summary>
    private IEnumerable<(InventoryItemDto Item, ItemDef Def)> ScrollsFor(InventoryItemDto item, ItemDef def, bool attribute) =>
        Known(boot.Bag.Items).Where(scroll =>
            ItemCatalog.IsAttributeScroll(scroll.Def) == attribute && Fits(scroll.Def, def, item, attribute));

    /// <summary>
    /// Drops items without a definition, so that the callers can use Def without checking for null.
    /// </summary>
    private static IEnumerable<(InventoryItemDto Item, ItemDef Def)> Known(IEnumerable<InventoryItemDto> items) =>
        from item in items
        let def = ItemCatalog.Get(item.DefId)
        where def != null
        select (item, def);

    private void Confirm(InventoryItemDto scroll, ItemDef scrollDef, InventoryItemDto target, ItemDef def, bool attribute)
    {
        // Attribute scrolls are done within this branch, because their question names no success
        // chance and their command is a different one.
        if (attribute)
        {
            var replaces = AttributeSystem.ActionOf(scrollDef.AttrScroll) == AttrScrollAction.RollType && target.Attributes is { Length: > 0 };
            ui.Ask($"Use {scrollDef.Name} on {def.Name}?{(replaces ? "\n\nThis REPLACES its current attribute with a random one." : "")}",
                "Use", () => boot.Items.RerollAttributes(scroll.InstanceId, target.InstanceId));
            return;
        }
        var failure = EnchantRules.FailureText(scrollDef.ScrollKind);
        // The question is marked-up text: what a Safe scroll does on failure is green, what a
        // Normal one does is red, and other kinds keep the usual colour.
        failure = scrollDef.ScrollKind switch
        {
            ScrollKind.Safe => $"<color=#80FF80>{failure}</color>",
            ScrollKind.Normal => $"<color=#FF8080>{failure}</color>",
            _ => failure,
        };
        // The chance is taken from the present level: an item at +3 is asked about +4, with the
        // chance that belongs to 3.
        ui.Ask($"Enchant {def.Name} to +{target.Enchant + 1}?\n\nSuccess {Chance(target)}%.  On failure: {failure}.", "Use",
            () => boot.Items.Enchant(scroll.InstanceId, target.InstanceId));
    }

    /// <summary>
    /// The second line tells what matters for the choice: the next level and its chance, or the
    /// attribute the item has now.
    /// </summary>
    private static string TargetLabel(ItemDef def, InventoryItemDto item, bool attribute)
    {
        var state = !attribute ? NextEnchant(item) : ItemTexts.Attributes(item).FirstOrDefault() ?? "no attribute";
        return $"{ItemLook.Coloured(ItemLook.NameOf(def, item), def.Rarity)}{Worn(item)}{Second(state)}";
    }

    /// <summary>
    /// The chance depends on the target alone, so it is the same for all enchant scrolls in the
    /// list. What tells them apart is the text about failure.
    /// </summary>
    private static string ScrollLabel(ItemDef scrollDef, InventoryItemDto scroll, InventoryItemDto target, bool attribute)
    {
        var effect = attribute ? EffectOf(scrollDef.AttrScroll) : $"{NextEnchant(target)}  —  on failure: {EnchantRules.FailureText(scrollDef.ScrollKind)}";
        return $"{ItemLook.Coloured(scrollDef.Name, scrollDef.Rarity)}{(scroll.Quantity >= 2 ? $"  x{scroll.Quantity}" : "")}{Second(effect)}";
    }

    private static string EffectOf(AttrScrollKind kind) => AttributeSystem.ActionOf(kind) switch
    {
        AttrScrollAction.RerollValue => "re-rolls the VALUE, keeps the type",
        AttrScrollAction.RerollValueHigh => "re-rolls the VALUE in the top half, keeps the type",
        AttrScrollAction.RollTypeMax => "NEW random attribute, always at MAXIMUM value",
        _ => "NEW random attribute (replaces the current one)",
    };

    private static string NextEnchant(InventoryItemDto item) => $"+{item.Enchant + 1} at {Chance(item)}%";

    /// <summary>
    /// A whole percentage. Math.Round takes halves to the even number, so 0.125 gives 12 and 0.375
    /// gives 38.
    /// </summary>
    private static double Chance(InventoryItemDto item) => Math.Round(EnchantRules.SuccessChance(item.Enchant) * 100.0);

    private static string Worn(InventoryItemDto item) => item.Equipped ? "  (worn)" : "";

    /// <summary>
    /// Begins with the line break itself, so it is appended directly to the first line.
    /// </summary>
    private static string Second(string text) => $"\n<size=13>{text}</size>";
}
