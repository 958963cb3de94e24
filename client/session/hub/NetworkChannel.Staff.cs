/*
 * Sends the staff and debug requests as one-way messages. Values leave as the caller gave them,
 * and no method reports whether the server carried the request out. Admin calls that concern
 * another player's items name that player first, while most debug calls take only the value to
 * apply.
 */
using Game.Shared;

namespace Game.Client;

// Staff tools. The server checks the account's role for each.
internal sealed partial class NetworkChannel
{
    public Task AdminCommandAsync(string command, string argument) => link.SendAsync("AdminCommand", command, argument);
    public Task AdminEnchantAsync(Guid instanceId, int value) => link.SendAsync("AdminEnchant", instanceId, value);
    public Task AdminRemoveItemAsync(string targetName, Guid instanceId) => link.SendAsync("AdminRemoveItem", targetName, instanceId);

    /// <summary>
    /// Differs from AdminRemoveItemAsync by its third argument, the quantity; player name and
    /// instance id keep the same places.
    /// </summary>
    public Task AdminGiveItemAsync(string targetName, Guid instanceId, int quantity) =>
        link.SendAsync("AdminGiveItem", targetName, instanceId, quantity);

    /// <summary>
    /// A difference, not a level to reach: the sign is kept, so -1 goes out as -1. DebugKarmaAsync
    /// passes its delta the same way.
    /// </summary>
    public Task DebugLevelAsync(int delta) => link.SendAsync("DebugLevel", delta);
    public Task DebugLearnAllAsync() => link.SendAsync("DebugLearnAll");
    public Task DebugBuffAsync() => link.SendAsync("DebugBuff");
    public Task DebugGoldAsync(long amount) => link.SendAsync("DebugGold", amount);
    public Task DebugSpAsync(long amount) => link.SendAsync("DebugSp", amount);
    public Task DebugTeleportAsync(float x, float y) => link.SendAsync("DebugTeleport", x, y);
    public Task DebugGiveAsync(string defId, int quantity) => link.SendAsync("DebugGive", defId, quantity);
    public Task DebugKarmaAsync(int delta) => link.SendAsync("DebugKarma", delta);
    public Task DebugBecomeCrafterAsync() => link.SendAsync("DebugBecomeCrafter");

    /// <summary>
    /// Six ints in a row are told apart by position alone: a call with 1, 2, 3, 4, 5, 6 sends
    /// weapon 2 and scribe 6. A new craft must be added at the same position in the hub method.
    /// </summary>
    public Task DebugSetCraftLevelsAsync(int generic, int weapon, int armour, int jewels, int apothecary, int scribe) =>
        link.SendAsync("DebugSetCraftLevels", generic, weapon, armour, jewels, apothecary, scribe);

    public Task DebugSecondClassAsync(int classId) => link.SendAsync("DebugSecondClass", classId);
    public Task DebugThirdClassAsync(int thirdClassId) => link.SendAsync("DebugThirdClass", thirdClassId);
    public Task DebugFourthClassAsync() => link.SendAsync("DebugFourthClass");
    public Task DebugAddSubclassAsync(int thirdClassId) => link.SendAsync("DebugAddSubclass", thirdClassId);
    /// <summary>
    /// Race and class go as bare numbers here, while CreateCharacterAsync puts the enum values
    /// themselves into its request record.
    /// </summary>
    public Task DebugResetAsync(Race race, BaseClass baseClass) => link.SendAsync("DebugReset", (int)race, (int)baseClass);
    public Task DebugCancelAttrAsync(int index) => link.SendAsync("DebugCancelAttr", index);
    /// <summary>
    /// The task brings no configuration back; it only covers the sending of the request.
    /// </summary>
    public Task RequestDebugConfigAsync() => link.SendAsync("RequestDebugConfig");
    /// <summary>
    /// Sends the whole DebugConfigDto rather than single changes, so the caller should fill in the
    /// settings it means to keep too.
    /// </summary>
    public Task SetDebugConfigAsync(DebugConfigDto config) => link.SendAsync("SetDebugConfig", config);
}
