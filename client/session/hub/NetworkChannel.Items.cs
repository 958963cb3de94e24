/*
 * Sends requests about carried items, NPC services, storage, crafting and trade. They return no
 * item data; BagState changes only when an update record such as InventoryUpdate or
 * WarehouseUpdate is applied to it. Carried items are named by instance id, kinds by definition
 * id, and NPC services mostly by the NPC's entity id as well.
 */
using Game.Shared;

namespace Game.Client;

// Items, the services of NPCs, warehouses, crafting and trade.
internal sealed partial class NetworkChannel
{
    public Task EquipItemAsync(Guid instanceId) => link.SendAsync("EquipItem", instanceId);
    public Task UnequipAllAsync() => link.SendAsync("UnequipAll");
    public Task SaveEquipPresetAsync(int slot) => link.SendAsync("SaveEquipPreset", slot);
    public Task ApplyEquipPresetAsync(int slot) => link.SendAsync("ApplyEquipPreset", slot);

    /// <summary>
    /// The presence of a target picks between two hub methods with different argument counts. With
    /// targetId null, UsePotion gets only the instance id; with a target, UsePotionOn gets both
    /// ids, the target already unwrapped to a plain Guid.
    /// </summary>
    public Task UsePotionAsync(Guid instanceId, Guid? targetId = null) => targetId is { } target
        ? link.SendAsync("UsePotionOn", instanceId, target)
        : link.SendAsync("UsePotion", instanceId);

    public Task OpenBoxAsync(Guid instanceId) => link.SendAsync("OpenBox", instanceId);
    public Task SelectBoxItemsAsync(Guid instanceId, string[] itemIds) => link.SendAsync("SelectBoxItems", instanceId, itemIds);
    public Task DisassembleItemAsync(Guid instanceId) => link.SendAsync("DisassembleItem", instanceId);
    /// <summary>
    /// Both parameters are Guids, so swapped arguments still compile; the scroll goes first, as in
    /// RerollAttributesAsync.
    /// </summary>
    public Task EnchantAsync(Guid scrollInstanceId, Guid targetInstanceId) => link.SendAsync("Enchant", scrollInstanceId, targetInstanceId);

    public Task RerollAttributesAsync(Guid scrollInstanceId, Guid targetInstanceId) =>
        link.SendAsync("RerollAttributes", scrollInstanceId, targetInstanceId);

    /// <summary>
    /// The quantity is sent even when all is true. A call with all false should name a quantity,
    /// since the default that goes out is 0.
    /// </summary>
    public Task RemoveItemAsync(Guid instanceId, bool all, int quantity = 0) => link.SendAsync("RemoveItem", instanceId, all, quantity);
    /// <summary>
    /// The index goes out unchecked against BagState.Restorable, which is replaced whole by each
    /// RestoreUpdate.
    /// </summary>
    public Task RestoreItemAsync(int index) => link.SendAsync("RestoreItem", index);
    /// <summary>
    /// Despite its name, defId can hold an instance id: BagState.LockKey gives the definition id
    /// for stackable kinds and the instance id for a single item of other kinds.
    /// </summary>
    public Task SetItemLockAsync(string defId, bool locked) => link.SendAsync("SetItemLock", defId, locked);
    /// <summary>
    /// Nothing is stored locally. BagState.PickupMinRarity follows only when the next
    /// InventoryUpdate is applied, and PickupRevision rises once for each entry that differs.
    /// </summary>
    public Task SetPickupFilterAsync(int category, int minRarity) => link.SendAsync("SetPickupFilter", category, minRarity);
    /// <summary>
    /// The finding is not in the task. BagState takes it as a DropLookupResult and raises
    /// DropLookupRevision even when the same result comes twice, so a repeated search can be
    /// noticed.
    /// </summary>
    public Task LookupDropsAsync(string query) => link.SendAsync("LookupDrops", query);

    public Task TalkToNpcAsync(Guid npcEntityId) => link.SendAsync("TalkToNpc", npcEntityId);
    /// <summary>
    /// The NPC id comes last here, while the neighbouring NPC calls put it first.
    /// </summary>
    public Task QuestActionAsync(string action, string id, Guid npcEntityId) => link.SendAsync("QuestAction", action, id, npcEntityId);
    public Task BufferActionAsync(Guid npcEntityId, string action, string skillId) => link.SendAsync("BufferAction", npcEntityId, action, skillId);
    public Task BuyItemAsync(Guid npcEntityId, string itemDefId, int quantity) => link.SendAsync("BuyItem", npcEntityId, itemDefId, quantity);
    /// <summary>
    /// The NPC's id and the item's id have the same type, so the compiler does not catch a swap.
    /// </summary>
    public Task SellItemAsync(Guid npcEntityId, Guid instanceId, int quantity) => link.SendAsync("SellItem", npcEntityId, instanceId, quantity);
    public Task InstantSellAsync(Guid npcEntityId, int category, int rarity) => link.SendAsync("InstantSell", npcEntityId, category, rarity);
    public Task BuyBackAsync(Guid npcEntityId, int index) => link.SendAsync("BuyBack", npcEntityId, index);
    public Task TeleportAsync(Guid npcEntityId, string zoneId) => link.SendAsync("Teleport", npcEntityId, zoneId);
    public Task ForgetSkillAsync(Guid npcEntityId, string skillId) => link.SendAsync("ForgetSkill", npcEntityId, skillId);
    public Task BuySpBottleAsync(Guid npcEntityId) => link.SendAsync("BuySpBottle", npcEntityId);

    public Task OpenWarehouseAsync() => link.SendAsync("OpenWarehouse");
    public Task WarehouseDepositAsync(Guid instanceId) => link.SendAsync("WarehouseDeposit", instanceId);
    public Task WarehouseWithdrawAsync(Guid instanceId) => link.SendAsync("WarehouseWithdraw", instanceId);
    /// <summary>
    /// The account warehouse has its own hub methods and its own update record, kept in
    /// BagState.AccountWarehouse apart from Warehouse.
    /// </summary>
    public Task OpenAccountWarehouseAsync() => link.SendAsync("OpenAccountWarehouse");
    public Task AccountWarehouseDepositAsync(Guid instanceId) => link.SendAsync("AccountWarehouseDeposit", instanceId);
    public Task AccountWarehouseWithdrawAsync(Guid instanceId) => link.SendAsync("AccountWarehouseWithdraw", instanceId);

    /// <summary>
    /// The percentage and the count are neighbouring ints, so only their order tells them apart:
    /// CraftAsync(id, true, 60, 2) sends 60 as recipePercent and 2 as count.
    /// </summary>
    public Task CraftAsync(string recipeId, bool useWarehouse, int recipePercent, int count) =>
        link.SendAsync("Craft", recipeId, useWarehouse, recipePercent, count);

    public Task ForgetRecipeAsync(string recipeId) => link.SendAsync("ForgetRecipe", recipeId);
    public Task SpendCraftPointAsync(int type) => link.SendAsync("SpendCraftPoint", type);
    public Task RespecCraftAsync(Guid npcEntityId) => link.SendAsync("RespecCraft", npcEntityId);

    public Task TradeRequestAsync(Guid targetId) => link.SendAsync("TradeRequest", targetId);
    public Task TradeRespondAsync(bool accept) => link.SendAsync("TradeRespond", accept);
    public Task TradeOfferAsync(TradeOfferEntry[] entries) => link.SendAsync("TradeOffer", entries);
    /// <summary>
    /// Gold is a long, so amounts above 2,147,483,647 fit without overflow.
    /// </summary>
    public Task TradeGoldAsync(long gold) => link.SendAsync("TradeGold", gold);
    public Task TradeReadyAsync() => link.SendAsync("TradeReady");
    public Task TradeCancelAsync() => link.SendAsync("TradeCancel");
}
