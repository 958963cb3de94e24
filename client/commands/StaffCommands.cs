namespace Game.Client;

/// <summary>The staff tools. The server checks the role for each.</summary>
internal sealed class StaffCommands(CommandFrame frame)
{
    /// <param name="call">One of the staff calls.</param>
    /// <param name="what">Names the tool when it fails.</param>
    public void Debug(Func<NetworkChannel, Task> call, string what) => frame.SendInWorld(what + ": ", call);

    public void AdminEnchant(Guid instanceId, int value) => frame.SendInWorld("Enchant: ", net => net.AdminEnchantAsync(instanceId, value));

    public void AdminRemoveItem(string targetName, Guid instanceId) =>
        frame.SendInWorld("AdminRemoveItem: ", net => net.AdminRemoveItemAsync(targetName, instanceId));

    public void AdminGiveItem(string targetName, Guid instanceId, int quantity) =>
        frame.SendInWorld("AdminGiveItem: ", net => net.AdminGiveItemAsync(targetName, instanceId, quantity));
}
