/*
 * Gives the interface one object to call for whatever the player does. A method here only forwards
 * to the part that does the work, such as login, roster, door, movement, targeting, skills, items
 * or services, and checks nothing itself, so rules about arguments belong in those parts. Methods
 * that return a Task let the caller wait for the end of a flow; the void ones give nothing back,
 * and their outcome is read from the state properties of this same class. A few are questions
 * rather than commands and answer at once.
 */
using Game.Shared;

namespace Game.Client;

// What the player can do. Commands return at once; their outcome shows in the state, a failure in the message log.
internal sealed partial class GameBoot
{
    // Account and characters. The tasks end when the flow has ended; failures show in the status line.
    public Task ConnectAndLogin(string username, string password, bool register) => login.ConnectAndLogin(username, password, register);
    /// <summary>
    /// RememberLogin reads the same object, so it shows the result of the switch.
    /// </summary>
    public void SetRememberLogin(bool on) => remembered.Switch(on);
    public Task RefreshCharacters() => roster.Refresh();

    /// <summary>
    /// Name, race and class are enough; looks that are left out count as Gender.Male and 0. The
    /// whole set is passed on explicitly, so these defaults decide, not those of roster.
    /// </summary>
    public Task CreateCharacter(
        string name, Race race, BaseClass baseClass, Gender gender = Gender.Male, int hair = 0, int hairColor = 0, int skin = 0) =>
        roster.Create(name, race, baseClass, gender, hair, hairColor, skin);

    public Task DeleteCharacter(int characterId) => roster.Delete(characterId);
    public Task CancelDeleteCharacter(int characterId) => roster.CancelDelete(characterId);
    /// <summary>
    /// Takes the Id of a CharacterSlot, not its place in Characters. The end of the task does not
    /// promise that the session knows its own entity yet: the unattended player polls Self after
    /// the same call.
    /// </summary>
    public Task EnterWorld(int characterId) => door.Enter(characterId, silent: false);
    public Task LeaveWorld() => door.Leave();
    /// <summary>
    /// Drops the task, so unlike with LeaveWorld the caller cannot wait for the outcome.
    /// StartOfflineFarm therefore has to report its failures itself.
    /// </summary>
    public void StartOfflineFarm() => _ = door.StartOfflineFarm();
    /// <summary>
    /// The message and leaving the world are fixed here; a caller can choose neither.
    /// </summary>
    public Task Logout() => signOut.SignOut("Signed out.", leaveWorld: true);

    // Movement and talking.
    public void Move(float serverX, float serverY, bool fromKeys) => movement.Move(serverX, serverY, fromKeys);
    public void MoveTowards(float x, float y, float stopShort) => movement.MoveTowards(x, y, stopShort);
    /// <summary>
    /// Goes straight to the scene and past movement. A walk towards an NPC has its own call,
    /// CancelWalkToTalk.
    /// </summary>
    public void CancelMoveOrder() => session.Scene.CancelMoveOrder();
    public void SetMoveState(MoveState state) => movement.SetMoveState(state);
    public void ApproachAndTalk(Guid npcEntityId) => movement.ApproachAndTalk(npcEntityId);
    /// <summary>
    /// A question, not a command. It wants the entity itself, so the caller must have looked it up
    /// already, while its neighbours take only the id.
    /// </summary>
    public bool WithinTalkRange(EntityDto npc) => movement.WithinTalkRange(npc);
    public void TalkToNpc(Guid npcEntityId) => movement.TalkToNpc(npcEntityId);
    public void CancelWalkToTalk() => movement.CancelWalkToTalk();
    /// <summary>
    /// Acts on the mirrored conversation, the same object that Dialog reads.
    /// </summary>
    public void CloseDialog() => mirror.Talk.Close();

    /// <summary>After the player changed how far to see.</summary>
    public void SendViewDistance() => viewDistance.Send();

    // Targets.
    public void TargetClosest() => targeting.TargetClosest();
    public void TargetByName(string? name) => targeting.TargetByName(name);
    public void Attack(Guid targetId) => targeting.Attack(targetId);
    /// <summary>
    /// Accepts null for the target, which Attack, Assist and AttackOrFollow do not.
    /// </summary>
    public void Follow(Guid? targetId) => targeting.Follow(targetId);
    public void Assist(Guid targetId) => targeting.Assist(targetId);
    public void AttackOrFollow(Guid targetId) => targeting.AttackOrFollow(targetId);
    public string? SelfName() => targeting.SelfName();
    public string? TargetPlayerName() => targeting.TargetPlayerName();
    /// <summary>
    /// Null means that no id was found, so check it before passing it to Attack or PartyInvite,
    /// which need a real one.
    /// </summary>
    public Guid? FindPlayerByName(string? name) => targeting.FindPlayerByName(name);
    public void InspectTarget(Guid targetId, bool withDrops) => skills.InspectTarget(targetId, withDrops);

    // Skills and the skill bar.
    public void UseSlot(string? token) => skillBar.UseSlot(token);
    /// <summary>
    /// The token may be null, just as an entry of SkillBar may be.
    /// </summary>
    public void AssignSlot(int index, string? token) => skillBar.AssignSlot(index, token);
    public void SwapSlots(int from, int to) => skillBar.SwapSlots(from, to);
    public void UseSkill(string skillId) => skills.UseSkill(skillId);
    /// <summary>
    /// An instance id names one item in the bag, not its kind. FindBagItem leads from the id of a
    /// kind to such an instance.
    /// </summary>
    public void UsePotion(Guid instanceId) => skills.UsePotion(instanceId);
    public void CancelCast() => skills.CancelCast();
    public void Respawn() => skills.Respawn();
    /// <summary>
    /// Carries no id, so the caller cannot say which offer is meant; PendingResurrect shows the
    /// current one. AnswerPartyInvite and PendingInvite work the same way.
    /// </summary>
    public void AnswerResurrect(bool accept) => skills.AnswerResurrect(accept);
    public void RemoveBuff(string? buffKey) => skills.RemoveBuff(buffKey);
    public void LearnSkill(string skillId) => skills.LearnSkill(skillId);
    public void ForgetSkill(string skillId) => skills.ForgetSkill(skillId);
    public void BuyStatSwaps(StatSwapPurchaseDto[]? picks) => skills.BuyStatSwaps(picks);

    // The automatic hunt and fighting players.
    public void ToggleAutoHunt() => hunt.ToggleAutoHunt();
    /// <summary>
    /// Only builds and returns the settings. Nothing is sent until the result is given to
    /// PushAutoConfig, whose return value tells whether it went out.
    /// </summary>
    public AutoHuntConfigDto BuildAutoConfig(bool enabled) => hunt.BuildAutoConfig(enabled);

    /// <returns>Whether the settings were sent.</returns>
    public bool PushAutoConfig(AutoHuntConfigDto? config) => hunt.PushAutoConfig(config);
    public void ToggleAutoSkill(string? skillId) => hunt.ToggleAutoSkill(skillId);
    public void SetAutoDelay(string? autoId, int seconds, bool exact) => hunt.SetAutoDelay(autoId, seconds, exact);
    /// <summary>
    /// Needs an id that is not null. AutoIdFor can return null, so its result must be checked
    /// before it comes here, while SetAutoDelay takes it as it is.
    /// </summary>
    public void ToggleAutoDelay(string autoId) => hunt.ToggleAutoDelay(autoId);
    public bool AutoDelayActive(string autoId) => hunt.AutoDelayActive(autoId);
    /// <summary>
    /// Static because it depends on the token alone; it can be asked without a session.
    /// </summary>
    public static string? AutoIdFor(string? token) => HuntCommands.AutoIdFor(token);
    public void TogglePvp() => hunt.TogglePvp();
    public void ToggleCounterAttack() => hunt.ToggleCounterAttack();

    // Items.
    public void EquipItem(Guid instanceId) => items.EquipItem(instanceId);
    public void UnequipAll() => items.UnequipAll();
    public void SaveEquipPreset(int slot) => items.SaveEquipPreset(slot);
    public void ApplyEquipPreset(int slot) => items.ApplyEquipPreset(slot);
    public void OpenBox(Guid instanceId) => items.OpenBox(instanceId);
    public void SelectBoxItems(Guid instanceId, string[] itemIds) => items.SelectBoxItems(instanceId, itemIds);
    public void DisassembleItem(Guid instanceId) => items.DisassembleItem(instanceId);
    /// <summary>
    /// Both ids are Guids, so the compiler does not notice if they are swapped: the scroll comes
    /// first, then the item it is used on. The same holds for RerollAttributes.
    /// </summary>
    public void Enchant(Guid scrollInstanceId, Guid targetInstanceId) => items.Enchant(scrollInstanceId, targetInstanceId);
    public void RerollAttributes(Guid scrollInstanceId, Guid targetInstanceId) => items.RerollAttributes(scrollInstanceId, targetInstanceId);
    /// <summary>
    /// With all: true the quantity can be left out. With all: false it must be named, since the
    /// default is 0: three pieces are all: false, quantity: 3.
    /// </summary>
    public void RemoveItem(Guid instanceId, bool all, int quantity = 0) => items.RemoveItem(instanceId, all, quantity);
    /// <summary>
    /// The key comes from LockKey, which makes it from the definition and the item. Do not put one
    /// together by hand, or IsLocked may look under another.
    /// </summary>
    public void SetItemLock(string? lockKey, bool locked) => items.SetItemLock(lockKey, locked);
    public void SetPickupFilter(ItemCategory category, ItemRarity minRarity) => items.SetPickupFilter(category, minRarity);
    /// <summary>
    /// Returns nothing; the answer turns up in DropLookup, and DropLookupRevision tells that it is
    /// new.
    /// </summary>
    public void LookupDrops(string? query) => items.LookupDrops(query);

    // Services of NPCs, warehouses, crafting and trade.
    public void QuestAction(string action, string id) => services.QuestAction(action, id);
    public void BufferAction(string action, string? skillId) => services.BufferAction(action, skillId);
    /// <summary>
    /// Buying names a kind of item by its definition id, selling names one owned item by its
    /// instance id.
    /// </summary>
    public void BuyItem(string defId, int quantity) => services.BuyItem(defId, quantity);
    public void SellItem(Guid instanceId, int quantity) => services.SellItem(instanceId, quantity);
    public void InstantSell(ItemCategory category, ItemRarity rarity) => services.InstantSell(category, rarity);
    /// <summary>
    /// The index is a place in BuyBack, and for RestoreItem one in Restorable. Those lists are
    /// replaced when the server pushes new ones, so take the index from the current list and do not
    /// keep it.
    /// </summary>
    public void BuyBackItem(int index) => services.BuyBackItem(index);
    public void RestoreItem(int index) => services.RestoreItem(index);
    public void TeleportTo(string zoneId) => services.TeleportTo(zoneId);
    public void BuySpBottle() => services.BuySpBottle();
    public void TakeSubclass(int thirdClassId) => services.TakeSubclass(thirdClassId);
    public void BuySubclassTicket() => services.BuySubclassTicket();
    public void OpenWarehouse() => services.OpenWarehouse();
    public void WarehouseDeposit(Guid instanceId) => services.WarehouseDeposit(instanceId);
    public void WarehouseWithdraw(Guid instanceId) => services.WarehouseWithdraw(instanceId);
    public void OpenAccountWarehouse() => services.OpenAccountWarehouse();
    public void AccountWarehouseDeposit(Guid instanceId) => services.AccountWarehouseDeposit(instanceId);
    public void AccountWarehouseWithdraw(Guid instanceId) => services.AccountWarehouseWithdraw(instanceId);

    /// <summary>
    /// Only count has a default, a single piece; the caller has to decide about the warehouse each
    /// time.
    /// </summary>
    public void Craft(string recipeId, bool useWarehouse, int recipePercent, int count = 1) =>
        services.Craft(recipeId, useWarehouse, recipePercent, count);

    public void ForgetRecipe(string recipeId) => services.ForgetRecipe(recipeId);
    public void SpendCraftPoint(int type) => services.SpendCraftPoint(type);
    public void RespecCraft() => services.RespecCraft();

    /// <summary>For example Trade(net => net.TradeReadyAsync(), "ready").</summary>
    public void Trade(Func<NetworkChannel, Task> call, string what) => services.Trade(call, what);

    // Party, chat and other players.
    public void Say(string? raw) => chatLine.Say(raw);
    public void ComposeWhisper(string? name) => chat.ComposeWhisper(name);
    public void FriendCommand(string action, string name) => chat.FriendCommand(action, name);
    public void BlockCommand(string action, string name) => chat.BlockCommand(action, name);
    public void Like(string? name) => chat.Like(name);
    public void PartyInvite(Guid targetId) => party.PartyInvite(targetId);
    /// <summary>
    /// For callers that have a name but no entity id, such as a typed command; null is accepted.
    /// </summary>
    public void PartyInviteByName(string? name) => party.PartyInviteByName(name);
    public void AnswerPartyInvite(bool accept) => party.AnswerPartyInvite(accept);
    public void PartyLeave() => party.PartyLeave();
    public void PartyKick(Guid targetId) => party.PartyKick(targetId);
    public void PartyChangeLeader(Guid targetId) => party.PartyChangeLeader(targetId);
    public void PartySetLoot(LootMode mode) => party.PartySetLoot(mode);
    public void RequestPartyBuffInfo(Guid memberId, string key) => party.RequestPartyBuffInfo(memberId, key);

    // Titles.
    public void RequestLeaderboard(string category, Action<LeaderboardDto> onResult) => titles.RequestLeaderboard(category, onResult);
    public void SetTitle(string? category) => titles.SetTitle(category);
    public void SetCustomTitle(string? text) => titles.SetCustomTitle(text);
    public void SetTitleColor(string? color) => titles.SetTitleColor(color);

    // Staff. For example Debug(net => net.DebugGoldAsync(1000), "gold").
    public void Debug(Func<NetworkChannel, Task> call, string what) => staff.Debug(call, what);
    /// <summary>
    /// Takes no player name, unlike the two below, where the name picks the player and the instance
    /// id the item.
    /// </summary>
    public void AdminEnchant(Guid instanceId, int value) => staff.AdminEnchant(instanceId, value);
    public void AdminRemoveItem(string targetName, Guid instanceId) => staff.AdminRemoveItem(targetName, instanceId);
    public void AdminGiveItem(string targetName, Guid instanceId, int quantity) => staff.AdminGiveItem(targetName, instanceId, quantity);
}
