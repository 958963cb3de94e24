/*
 * Sends what the player orders from NPCs, the warehouse, crafting and trade. Calls that name an
 * NPC go through SendToNpc, which needs an open dialog and adds the NPC's id from the shared
 * TalkState. The others go straight to the CommandFrame and do not ask for a dialog. No answer is
 * awaited here, and a failure is logged under the prefix of the call.
 */
using Game.Shared;

namespace Game.Client;

/// <summary>The services of NPCs. What an NPC does itself needs its dialog to be open.</summary>
internal sealed class ServiceCommands(CommandFrame frame, TalkState talk)
{
    /// <summary>
    /// The action decides the way: "track" is sent even with no dialog open, with whatever NpcId
    /// the talk state holds, while any action but the two below is dropped then.
    /// </summary>
    public void QuestAction(string action, string id)
    {
        // These two are done in the quest log, wherever the player is.
        if (action is "abandon" or "track")
            frame.SendInWorld("Quest: ", net => net.QuestActionAsync(action, id, talk.NpcId));
        else
            SendToNpc("Quest: ", (net, npc) => net.QuestActionAsync(action, id, npc));
    }

    /// <summary>
    /// The call always carries a skill id; an action without a skill sends an empty one.
    /// </summary>
    public void BufferAction(string action, string? skillId) =>
        SendToNpc("Buffer: ", (net, npc) => net.BufferActionAsync(npc, action, skillId ?? ""));

    public void BuyItem(string defId, int quantity) => SendToNpc("Buy: ", (net, npc) => net.BuyItemAsync(npc, defId, quantity));
    public void SellItem(Guid instanceId, int quantity) => SendToNpc("Sell: ", (net, npc) => net.SellItemAsync(npc, instanceId, quantity));

    public void InstantSell(ItemCategory category, ItemRarity rarity) =>
        SendToNpc("InstantSell: ", (net, npc) => net.InstantSellAsync(npc, (int)category, (int)rarity));

    /// <summary>
    /// Buying back names the NPC and needs its dialog; RestoreItem also takes an index, but works
    /// without either.
    /// </summary>
    public void BuyBackItem(int index) => SendToNpc("BuyBack: ", (net, npc) => net.BuyBackAsync(npc, index));
    public void RestoreItem(int index) => frame.SendInWorld("Restore: ", net => net.RestoreItemAsync(index));
    public void TeleportTo(string zoneId) => SendToNpc("Teleport: ", (net, npc) => net.TeleportAsync(npc, zoneId));
    public void BuySpBottle() => SendToNpc("BuySpBottle: ", (net, npc) => net.BuySpBottleAsync(npc));
    public void TakeSubclass(int thirdClassId) => frame.SendInWorld("TakeSubclass: ", net => net.TakeSubclassAsync(thirdClassId));
    public void BuySubclassTicket() => frame.SendInWorld("BuySubclassTicket: ", net => net.BuySubclassTicketAsync());

    /// <summary>
    /// The warehouse calls carry no NPC id, so a closed dialog does not hold them back here.
    /// </summary>
    public void OpenWarehouse() => frame.SendInWorld("Warehouse: ", net => net.OpenWarehouseAsync());
    public void WarehouseDeposit(Guid instanceId) => frame.SendInWorld("Deposit: ", net => net.WarehouseDepositAsync(instanceId));
    public void WarehouseWithdraw(Guid instanceId) => frame.SendInWorld("Withdraw: ", net => net.WarehouseWithdrawAsync(instanceId));
    public void OpenAccountWarehouse() => frame.SendInWorld("AccountWarehouse: ", net => net.OpenAccountWarehouseAsync());
    /// <summary>
    /// Shares its failure prefix with WarehouseDeposit, so the log does not tell which of the two
    /// warehouses was meant.
    /// </summary>
    public void AccountWarehouseDeposit(Guid instanceId) => frame.SendInWorld("Deposit: ", net => net.AccountWarehouseDepositAsync(instanceId));
    public void AccountWarehouseWithdraw(Guid instanceId) => frame.SendInWorld("Withdraw: ", net => net.AccountWarehouseWithdrawAsync(instanceId));

    /// <summary>
    /// Uses Send and not SendInWorld, so unlike its neighbours it is not held back outside the
    /// world.
    /// </summary>
    public void Craft(string recipeId, bool useWarehouse, int recipePercent, int count = 1) =>
        frame.Send("Craft: ", net => net.CraftAsync(recipeId, useWarehouse, recipePercent, count));

    public void ForgetRecipe(string recipeId) => frame.SendInWorld("ForgetRecipe: ", net => net.ForgetRecipeAsync(recipeId));
    public void SpendCraftPoint(int type) => frame.SendInWorld("SpendCraftPoint: ", net => net.SpendCraftPointAsync(type));
    public void RespecCraft() => SendToNpc("RespecCraft: ", (net, npc) => net.RespecCraftAsync(npc));

    /// <param name="call">One of the trade calls.</param>
    /// <param name="what">Names the step when it fails.</param>
    public void Trade(Func<NetworkChannel, Task> call, string what) => frame.SendInWorld($"Trade {what}: ", call);

    /// <summary>
    /// Adds the NPC of the open dialog to a call. Without a dialog nothing is sent and no warning
    /// appears. The id is read when the frame runs the lambda, which happens within this same call,
    /// so it belongs to the dialog just tested.
    /// </summary>
    private void SendToNpc(string failurePrefix, Func<NetworkChannel, Guid, Task> call)
    {
        if (talk.IsOpen)
            frame.SendInWorld(failurePrefix, net => call(net, talk.NpcId));
    }
}
