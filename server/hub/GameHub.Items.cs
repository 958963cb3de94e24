using Game.Shared;

namespace Game.Server;

// The bag, NPC services, warehouses, crafting and trade.
internal sealed partial class GameHub
{
    public void EquipItem(Guid instanceId) => Act(QuestActions.EquipItem, player => realm.Items.Wear(player, instanceId));
    public void UnequipAll() => Play(realm.Items.TakeAllOff);
    public void SaveEquipPreset(int slot) => Missing("sets of equipment");
    public void ApplyEquipPreset(int slot) => Missing("sets of equipment");
    public void UsePotion(Guid instanceId) => Play(player => realm.Items.Use(player, instanceId, targetId: null));
    public void UsePotionOn(Guid instanceId, Guid targetId) => Play(player => realm.Items.Use(player, instanceId, targetId));
    public void OpenBox(Guid instanceId) => Play(player => realm.Boxes.Open(player, instanceId));
    public void SelectBoxItems(Guid instanceId, string?[]? itemIds) => Play(player => realm.Boxes.Choose(player, instanceId, itemIds ?? []));
    public void DisassembleItem(Guid instanceId) => Missing("disassembling");
    public void Enchant(Guid scrollInstanceId, Guid targetInstanceId) => Missing("enchanting");
    public void RerollAttributes(Guid scrollInstanceId, Guid targetInstanceId) => Missing("attribute scrolls");
    public void RemoveItem(Guid instanceId, bool all, int quantity) => Play(player => realm.Items.Remove(player, instanceId, all, quantity));
    public void RestoreItem(int index) => Missing("way to restore items");
    public void SetItemLock(string? defId, bool locked) => Missing("item locks");
    public void SetPickupFilter(int category, int minRarity) => Missing("pick-up filter");
    public void LookupDrops(string? query) => Missing("drop search");

    public void TalkToNpc(Guid npcEntityId) => Play(player => realm.Conversations.Talk(player, npcEntityId));
    public void QuestAction(string? action, string? id, Guid npcEntityId) =>
        Play(player => realm.Conversations.QuestAction(player, action ?? "", id ?? "", npcEntityId));

    public void BufferAction(Guid npcEntityId, string? action, string? skillId) =>
        Play(player => realm.Blessings.Act(player, npcEntityId, action ?? "", skillId ?? ""));

    public void BuyItem(Guid npcEntityId, string? itemDefId, int quantity) =>
        Play(player => realm.Trading.Buy(player, npcEntityId, itemDefId ?? "", quantity));

    public void SellItem(Guid npcEntityId, Guid instanceId, int quantity) =>
        Play(player => realm.Trading.Sell(player, npcEntityId, instanceId, quantity));

    public void InstantSell(Guid npcEntityId, int category, int rarity) => Missing("selling in bulk");
    public void BuyBack(Guid npcEntityId, int index) => Missing("buying back");
    public void Teleport(Guid npcEntityId, string? zoneId) => Play(player => realm.Gates.Travel(player, npcEntityId, zoneId ?? ""));
    public void BuySpBottle(Guid npcEntityId) => Missing("SP bottles");

    public void OpenWarehouse() => Missing("warehouse");
    public void WarehouseDeposit(Guid instanceId) => Missing("warehouse");
    public void WarehouseWithdraw(Guid instanceId) => Missing("warehouse");
    public void OpenAccountWarehouse() => Missing("warehouse");
    public void AccountWarehouseDeposit(Guid instanceId) => Missing("warehouse");
    public void AccountWarehouseWithdraw(Guid instanceId) => Missing("warehouse");

    public void Craft(string? recipeId, bool useWarehouse, int recipePercent, int count) => Missing("crafting");
    public void ForgetRecipe(string? recipeId) => Missing("crafting");
    public void SpendCraftPoint(int type) => Missing("crafting");
    public void RespecCraft(Guid npcEntityId) => Missing("crafting");

    public void TradeRequest(Guid targetId) => Missing("trade between players");
    public void TradeRespond(bool accept) => Missing("trade between players");
    public void TradeOffer(TradeOfferEntry[]? entries) => Missing("trade between players");
    public void TradeGold(long gold) => Missing("trade between players");
    public void TradeReady() => Missing("trade between players");
    public void TradeCancel() => Missing("trade between players");
}
