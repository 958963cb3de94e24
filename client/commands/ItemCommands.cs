/*
 * Turns each action on a bag item into one server call through CommandFrame.SendInWorld, so
 * outside the world nothing happens. No method here changes the client's own picture of the bag or
 * waits for a result; a failed call shows up as a warning that begins with the given prefix.
 */
using Game.Shared;

namespace Game.Client;

/// <summary>What the player does with the items of the bag.</summary>
internal sealed class ItemCommands(CommandFrame frame)
{
    public void OpenBox(Guid instanceId) => frame.SendInWorld("Open: ", net => net.OpenBoxAsync(instanceId));

    public void SetItemLock(string? lockKey, bool locked)
    {
        // Without a key there is no item to name, so the call is dropped silently.
        if (!string.IsNullOrEmpty(lockKey))
            frame.SendInWorld("SetItemLock: ", net => net.SetItemLockAsync(lockKey, locked));
    }

    /// <summary>
    /// Both enums travel as their numbers.
    /// </summary>
    public void SetPickupFilter(ItemCategory category, ItemRarity minRarity) =>
        frame.SendInWorld("SetPickupFilter: ", net => net.SetPickupFilterAsync((int)category, (int)minRarity));

    public void DisassembleItem(Guid instanceId) => frame.SendInWorld("Disassemble: ", net => net.DisassembleItemAsync(instanceId));

    public void SelectBoxItems(Guid instanceId, string[] itemIds) =>
        frame.SendInWorld("Select: ", net => net.SelectBoxItemsAsync(instanceId, itemIds));

    /// <summary>
    /// Scroll first, then target: both are Guids, so the compiler does not notice when they are
    /// swapped.
    /// </summary>
    public void Enchant(Guid scrollInstanceId, Guid targetInstanceId) =>
        frame.SendInWorld("Enchant: ", net => net.EnchantAsync(scrollInstanceId, targetInstanceId));

    public void RerollAttributes(Guid scrollInstanceId, Guid targetInstanceId) =>
        frame.SendInWorld("Attribute: ", net => net.RerollAttributesAsync(scrollInstanceId, targetInstanceId));

    public void SaveEquipPreset(int slot) => frame.SendInWorld("Preset: ", net => net.SaveEquipPresetAsync(slot));
    public void ApplyEquipPreset(int slot) => frame.SendInWorld("Preset: ", net => net.ApplyEquipPresetAsync(slot));
    public void UnequipAll() => frame.SendInWorld("Unequip all: ", net => net.UnequipAllAsync());

    /// <summary>Puts an item on, or takes it off.</summary>
    public void EquipItem(Guid instanceId) => frame.SendInWorld("Equip: ", net => net.EquipItemAsync(instanceId));

    /// <summary>
    /// Both values are passed on as given; the quantity may be left out, and 0 is sent then.
    /// </summary>
    public void RemoveItem(Guid instanceId, bool all, int quantity = 0) =>
        frame.SendInWorld("RemoveItem: ", net => net.RemoveItemAsync(instanceId, all, quantity));

    /// <summary>
    /// A missing query is sent as an empty text.
    /// </summary>
    public void LookupDrops(string? query) => frame.SendInWorld("Drop lookup: ", net => net.LookupDropsAsync(query ?? ""));
}
