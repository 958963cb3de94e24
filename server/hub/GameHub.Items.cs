using Game.Shared;

namespace Game.Server;

// The bag, NPC services, warehouses, crafting and trade.
internal sealed partial class GameHub
{
    public void EquipItem(Guid instanceId) => Act(QuestActions.EquipItem, player => realm.Items.Wear(player, instanceId));
    public void UnequipAll() => Play(realm.Items.TakeAllOff);
    public void SaveEquipPreset(int slot) => Play(player => BagWishes.SaveGear(player, slot));
    public void ApplyEquipPreset(int slot) => Play(player => realm.Items.ChangeInto(player, slot));
    public void UsePotion(Guid instanceId) => Play(player => realm.Items.Use(player, instanceId, targetId: null));
    public void UsePotionOn(Guid instanceId, Guid targetId) => Play(player => realm.Items.Use(player, instanceId, targetId));
    public void OpenBox(Guid instanceId) => Play(player =>
    {
        if (!Workshops.Learn(player, instanceId))
            realm.Boxes.Open(player, instanceId);
    });

    public void SelectBoxItems(Guid instanceId, string?[]? itemIds) => Play(player => realm.Boxes.Choose(player, instanceId, itemIds ?? []));
    public void DisassembleItem(Guid instanceId) => Play(player => Smithy.BreakDown(player, instanceId));
    public void Enchant(Guid scrollInstanceId, Guid targetInstanceId) => Play(player => realm.Smithy.Enchant(player, scrollInstanceId, targetInstanceId));
    public void RerollAttributes(Guid scrollInstanceId, Guid targetInstanceId) => Play(player => realm.Smithy.Reroll(player, scrollInstanceId, targetInstanceId));
    public void RemoveItem(Guid instanceId, bool all, int quantity) => Play(player => realm.Items.Remove(player, instanceId, all, quantity));
    public void RestoreItem(int index) => Play(player => ItemUse.Restore(player, index));
    public void SetItemLock(string? defId, bool locked) => Play(player => BagWishes.Lock(player, defId, locked));
    public void SetPickupFilter(int category, int minRarity) => Play(player => BagWishes.SetPickupFilter(player, category, minRarity));

    public async Task LookupDrops(string? query)
    {
        var index = await DropSearch.Index;
        Play(player => player.Client?.Push(Pushes.DropLookupResult, DropSearch.Find(index, query ?? "", Rewards.DropRateOf(player))));
    }


    public void TalkToNpc(Guid npcEntityId) => Play(player => realm.Conversations.Talk(player, npcEntityId));
    public void QuestAction(string? action, string? id, Guid npcEntityId) =>
        Play(player => realm.Conversations.QuestAction(player, action ?? "", id ?? "", npcEntityId));

    public void BufferAction(Guid npcEntityId, string? action, string? skillId) =>
        Play(player => realm.Blessings.Act(player, npcEntityId, action ?? "", skillId ?? ""));

    public void BuyItem(Guid npcEntityId, string? itemDefId, int quantity) =>
        Play(player => realm.Trading.Buy(player, npcEntityId, itemDefId ?? "", quantity));

    public void SellItem(Guid npcEntityId, Guid instanceId, int quantity) =>
        Play(player => realm.Trading.Sell(player, npcEntityId, instanceId, quantity));

    public void InstantSell(Guid npcEntityId, int category, int rarity) => Play(player => realm.Trading.SellAll(player, npcEntityId, (ItemCategory)category, (ItemRarity)rarity));
    public void BuyBack(Guid npcEntityId, int index) => Play(player => realm.Trading.BuyBack(player, npcEntityId, index));
    public void Teleport(Guid npcEntityId, string? zoneId) => Play(player => realm.Gates.Travel(player, npcEntityId, zoneId ?? ""));
    public void BuySpBottle(Guid npcEntityId) => Play(player => realm.SpBroker.Sell(player, npcEntityId));

    public void OpenWarehouse() => Play(realm.Storage.Show);
    public void WarehouseDeposit(Guid instanceId) => Play(player => realm.Storage.Deposit(player, instanceId, shared: false));
    public void WarehouseWithdraw(Guid instanceId) => Play(player => realm.Storage.Withdraw(player, instanceId, shared: false));
    public void OpenAccountWarehouse() => Play(realm.Storage.Show);
    public void AccountWarehouseDeposit(Guid instanceId) => Play(player => realm.Storage.Deposit(player, instanceId, shared: true));
    public void AccountWarehouseWithdraw(Guid instanceId) => Play(player => realm.Storage.Withdraw(player, instanceId, shared: true));

    public void Craft(string? recipeId, bool useWarehouse, int recipePercent, int count) => Play(player => realm.Workshops.Craft(player, recipeId, useWarehouse, recipePercent, count));
    public void ForgetRecipe(string? recipeId) => Play(player => realm.Workshops.Forget(player, recipeId));
    public void SpendCraftPoint(int type) => Play(player => realm.Workshops.SpendPoint(player, (CraftType)type));
    public void RespecCraft(Guid npcEntityId) => Play(player => realm.Workshops.Respec(player));

    public void TradeRequest(Guid targetId) => Play(player => realm.Barter.Ask(player, targetId));
    public void TradeRespond(bool accept) => Play(player => realm.Barter.Answer(player, accept));
    public void TradeOffer(TradeOfferEntry?[]? entries) => Play(player => realm.Barter.Offer(player, Known(entries)));
    public void TradeGold(long gold) => Play(player => realm.Barter.OfferGold(player, gold));
    public void TradeReady() => Play(realm.Barter.Ready);
    public void TradeCancel() => Play(realm.Barter.Cancel);
}
