using Game.Shared;

namespace Game.Server;

// Staff tools and the debug panel. Every one of them asks for the role.
internal sealed partial class GameHub
{
    public void AdminCommand(string? command, string? argument)
    {
        var rest = argument?.Trim() ?? "";
        var answered = false;
        Play(player => answered = realm.Words.Run(player, command, rest));
        if (!answered)
            Staff(player => realm.StaffWords.Run(player, command, rest));
    }

    public void AdminEnchant(Guid instanceId, int value) => Staff(player => realm.StaffItems.Enchant(player, instanceId, value));
    public void AdminRemoveItem(string? targetName, Guid instanceId) => Staff(player => realm.StaffItems.Take(player, targetName ?? "", instanceId));
    public void AdminGiveItem(string? targetName, Guid instanceId, int quantity) => Staff(player => realm.StaffItems.Give(player, targetName ?? "", instanceId, quantity));

    public void DebugLevel(int delta) => Staff(player => realm.Staff.SetLevel(player, player.Level + Math.Clamp(delta, -100, 100)));
    public void DebugLearnAll() => Staff(Learning.LearnAll);
    public void DebugBuff() => Staff(player => realm.Staff.BuffFully(player));
    public void DebugGold(long amount) => Staff(player => realm.Staff.GiveGold(player, amount));
    public void DebugSp(long amount) => Staff(player => realm.Staff.GiveSkillPoints(player, amount));
    public void DebugTeleport(float x, float y) => Staff(player => realm.Staff.Teleport(player, x, y));
    public void DebugGive(string? defId, int quantity) => Staff(player => realm.Staff.Give(player, defId, quantity));
    public void DebugKarma(int delta) => Staff(player => realm.Duels.AddKarma(player, delta));
    public void DebugBecomeCrafter() => Staff(Workshops.MakeCrafter);
    public void DebugSetCraftLevels(int generic, int weapon, int armour, int jewels, int apothecary, int scribe) => Staff(player => Workshops.SetLevels(player, [generic, weapon, armour, jewels, apothecary, scribe]));
    public void DebugSecondClass(int classId) => Staff(player => ClassChanges.TakeSecond(player, classId));
    public void DebugThirdClass(int thirdClassId) => Staff(player => ClassChanges.TakeThird(player, thirdClassId));
    public void DebugFourthClass() => Staff(ClassChanges.ToggleFourth);
    public void DebugAddSubclass(int thirdClassId) => Staff(player => ClassChanges.Add(player, thirdClassId));
    public void DebugReset(Race race, BaseClass baseClass) => Staff(player => ClassChanges.Reset(player, race, baseClass));
    public void DebugCancelAttr(int index) => Missing("attribute scrolls");
    public void RequestDebugConfig() => Staff(player => player.Client?.Push(Pushes.DebugConfig, realm.Tuning.Values));

    public void SetDebugConfig(DebugConfigDto config) => Staff(player =>
    {
        if (!realm.Tuning.Set(config))
            player.Say("The settings cannot be saved: they hold until the server ends.");
        player.Client?.Push(Pushes.DebugConfig, realm.Tuning.Values);
    });
}
