using Game.Shared;

namespace Game.Client;

// Staff tools. The server checks the account's role for each.
internal sealed partial class NetworkChannel
{
    public Task AdminCommandAsync(string command, string argument) => Link.SendAsync("AdminCommand", command, argument);
    public Task AdminEnchantAsync(Guid instanceId, int value) => Link.SendAsync("AdminEnchant", instanceId, value);
    public Task AdminRemoveItemAsync(string targetName, Guid instanceId) => Link.SendAsync("AdminRemoveItem", targetName, instanceId);

    public Task AdminGiveItemAsync(string targetName, Guid instanceId, int quantity) =>
        Link.SendAsync("AdminGiveItem", targetName, instanceId, quantity);

    public Task DebugLevelAsync(int delta) => Link.SendAsync("DebugLevel", delta);
    public Task DebugLearnAllAsync() => Link.SendAsync("DebugLearnAll");
    public Task DebugBuffAsync() => Link.SendAsync("DebugBuff");
    public Task DebugGoldAsync(long amount) => Link.SendAsync("DebugGold", amount);
    public Task DebugSpAsync(long amount) => Link.SendAsync("DebugSp", amount);
    public Task DebugTeleportAsync(float x, float y) => Link.SendAsync("DebugTeleport", x, y);
    public Task DebugGiveAsync(string defId, int quantity) => Link.SendAsync("DebugGive", defId, quantity);
    public Task DebugKarmaAsync(int delta) => Link.SendAsync("DebugKarma", delta);
    public Task DebugBecomeCrafterAsync() => Link.SendAsync("DebugBecomeCrafter");

    public Task DebugSetCraftLevelsAsync(int generic, int weapon, int armour, int jewels, int apothecary, int scribe) =>
        Link.SendAsync("DebugSetCraftLevels", generic, weapon, armour, jewels, apothecary, scribe);

    public Task DebugSecondClassAsync(int classId) => Link.SendAsync("DebugSecondClass", classId);
    public Task DebugThirdClassAsync(int thirdClassId) => Link.SendAsync("DebugThirdClass", thirdClassId);
    public Task DebugFourthClassAsync() => Link.SendAsync("DebugFourthClass");
    public Task DebugAddSubclassAsync(int thirdClassId) => Link.SendAsync("DebugAddSubclass", thirdClassId);
    public Task DebugResetAsync(Race race, BaseClass baseClass) => Link.SendAsync("DebugReset", (int)race, (int)baseClass);
    public Task DebugCancelAttrAsync(int index) => Link.SendAsync("DebugCancelAttr", index);
    public Task RequestDebugConfigAsync() => Link.SendAsync("RequestDebugConfig");
    public Task SetDebugConfigAsync(DebugConfigDto config) => Link.SendAsync("SetDebugConfig", config);
}
