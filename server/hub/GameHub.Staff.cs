using Game.Shared;

namespace Game.Server;

// Staff tools and the debug panel. Every one of them asks for the role.
internal sealed partial class GameHub
{
    public void AdminCommand(string? command, string? argument) => Staff(player => realm.Staff.Run(player, command, argument?.Trim() ?? ""));
    public void AdminEnchant(Guid instanceId, int value) => Missing("enchanting");
    public void AdminRemoveItem(string? targetName, Guid instanceId) => Missing("way to take items from others");
    public void AdminGiveItem(string? targetName, Guid instanceId, int quantity) => Missing("way to give items to others");

    public void DebugLevel(int delta) => Staff(player => realm.Staff.SetLevel(player, player.Level + Math.Clamp(delta, -100, 100)));
    public void DebugLearnAll() => Staff(Learning.LearnAll);
    public void DebugBuff() => Missing("standard set of buffs");
    public void DebugGold(long amount) => Staff(player => realm.Staff.GiveGold(player, amount));
    public void DebugSp(long amount) => Staff(player => realm.Staff.GiveSkillPoints(player, amount));
    public void DebugTeleport(float x, float y) => Staff(player => realm.Staff.Teleport(player, x, y));
    public void DebugGive(string? defId, int quantity) => Staff(player => realm.Staff.Give(player, defId, quantity));
    public void DebugKarma(int delta) => Missing("karma");
    public void DebugBecomeCrafter() => Missing("crafting");
    public void DebugSetCraftLevels(int generic, int weapon, int armour, int jewels, int apothecary, int scribe) => Missing("crafting");
    public void DebugSecondClass(int classId) => Missing("class changes");
    public void DebugThirdClass(int thirdClassId) => Missing("class changes");
    public void DebugFourthClass() => Missing("class changes");
    public void DebugAddSubclass(int thirdClassId) => Missing("subclasses");
    public void DebugReset(Race race, BaseClass baseClass) => Missing("class changes");
    public void DebugCancelAttr(int index) => Missing("attribute scrolls");
    public void RequestDebugConfig() => Missing("tuning values");
    public void SetDebugConfig(DebugConfigDto config) => Missing("tuning values");
}
