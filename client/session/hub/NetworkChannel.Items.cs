using Game.Shared;

namespace Game.Client;

// Items, the services of NPCs, warehouses, crafting and trade.
internal sealed partial class NetworkChannel
{
    public Task EquipItemAsync(Guid instanceId) => Link.SendAsync("EquipItem", instanceId);
    public Task UnequipAllAsync() => Link.SendAsync("UnequipAll");
    public Task SaveEquipPresetAsync(int slot) => Link.SendAsync("SaveEquipPreset", slot);
    public Task ApplyEquipPresetAsync(int slot) => Link.SendAsync("ApplyEquipPreset", slot);

    public Task UsePotionAsync(Guid instanceId, Guid? targetId = null) => targetId is { } target
        ? Link.SendAsync("UsePotionOn", instanceId, target)
        : Link.SendAsync("UsePotion", instanceId);

    public Task OpenBoxAsync(Guid instanceId) => Link.SendAsync("OpenBox", instanceId);
    public Task SelectBoxItemsAsync(Guid instanceId, string[] itemIds) => Link.SendAsync("SelectBoxItems", instanceId, itemIds);
    public Task DisassembleItemAsync(Guid instanceId) => Link.SendAsync("DisassembleItem", instanceId);
    public Task EnchantAsync(Guid scrollInstanceId, Guid targetInstanceId) => Link.SendAsync("Enchant", scrollInstanceId, targetInstanceId);

    public Task RerollAttributesAsync(Guid scrollInstanceId, Guid targetInstanceId) =>
        Link.SendAsync("RerollAttributes", scrollInstanceId, targetInstanceId);

    public Task RemoveItemAsync(Guid instanceId, bool all, int quantity = 0) => Link.SendAsync("RemoveItem", instanceId, all, quantity);
    public Task RestoreItemAsync(int index) => Link.SendAsync("RestoreItem", index);
    public Task SetItemLockAsync(string defId, bool locked) => Link.SendAsync("SetItemLock", defId, locked);
    public Task SetPickupFilterAsync(int category, int minRarity) => Link.SendAsync("SetPickupFilter", category, minRarity);
    public Task LookupDropsAsync(string query) => Link.SendAsync("LookupDrops", query);

    public Task TalkToNpcAsync(Guid npcEntityId) => Link.SendAsync("TalkToNpc", npcEntityId);
    public Task QuestActionAsync(string action, string id, Guid npcEntityId) => Link.SendAsync("QuestAction", action, id, npcEntityId);
    public Task BufferActionAsync(Guid npcEntityId, string action, string skillId) => Link.SendAsync("BufferAction", npcEntityId, action, skillId);
    public Task BuyItemAsync(Guid npcEntityId, string itemDefId, int quantity) => Link.SendAsync("BuyItem", npcEntityId, itemDefId, quantity);
    public Task SellItemAsync(Guid npcEntityId, Guid instanceId, int quantity) => Link.SendAsync("SellItem", npcEntityId, instanceId, quantity);
    public Task InstantSellAsync(Guid npcEntityId, int category, int rarity) => Link.SendAsync("InstantSell", npcEntityId, category, rarity);
    public Task BuyBackAsync(Guid npcEntityId, int index) => Link.SendAsync("BuyBack", npcEntityId, index);
    public Task TeleportAsync(Guid npcEntityId, string zoneId) => Link.SendAsync("Teleport", npcEntityId, zoneId);
    public Task ForgetSkillAsync(Guid npcEntityId, string skillId) => Link.SendAsync("ForgetSkill", npcEntityId, skillId);
    public Task BuySpBottleAsync(Guid npcEntityId) => Link.SendAsync("BuySpBottle", npcEntityId);

    public Task OpenWarehouseAsync() => Link.SendAsync("OpenWarehouse");
    public Task WarehouseDepositAsync(Guid instanceId) => Link.SendAsync("WarehouseDeposit", instanceId);
    public Task WarehouseWithdrawAsync(Guid instanceId) => Link.SendAsync("WarehouseWithdraw", instanceId);
    public Task OpenAccountWarehouseAsync() => Link.SendAsync("OpenAccountWarehouse");
    public Task AccountWarehouseDepositAsync(Guid instanceId) => Link.SendAsync("AccountWarehouseDeposit", instanceId);
    public Task AccountWarehouseWithdrawAsync(Guid instanceId) => Link.SendAsync("AccountWarehouseWithdraw", instanceId);

    public Task CraftAsync(string recipeId, bool useWarehouse, int recipePercent, int count) =>
        Link.SendAsync("Craft", recipeId, useWarehouse, recipePercent, count);

    public Task ForgetRecipeAsync(string recipeId) => Link.SendAsync("ForgetRecipe", recipeId);
    public Task SpendCraftPointAsync(int type) => Link.SendAsync("SpendCraftPoint", type);
    public Task RespecCraftAsync(Guid npcEntityId) => Link.SendAsync("RespecCraft", npcEntityId);

    public Task TradeRequestAsync(Guid targetId) => Link.SendAsync("TradeRequest", targetId);
    public Task TradeRespondAsync(bool accept) => Link.SendAsync("TradeRespond", accept);
    public Task TradeOfferAsync(TradeOfferEntry[] entries) => Link.SendAsync("TradeOffer", entries);
    public Task TradeGoldAsync(long gold) => Link.SendAsync("TradeGold", gold);
    public Task TradeReadyAsync() => Link.SendAsync("TradeReady");
    public Task TradeCancelAsync() => Link.SendAsync("TradeCancel");
}
