using System.Globalization;
using Game.Shared;

namespace Game.Server;

/// <summary>The powers of staff accounts, among them words that make a client's troubles happen on purpose.</summary>
internal sealed class StaffTools(World world, WorldDoor door, SkillImpact impact)
{
    private const string Words = "kick [name], drop [name], heal, buff SKILL, clearbuffs, time HOUR, notice TEXT";

    public bool Allows(Player player) => door.RoleOf(player.Account) >= AccountRole.Admin;

    public void Run(Player staff, string? word, string argument)
    {
        var target = argument.Length == 0 ? staff : world.FindPlayer(argument);
        switch (word?.ToLowerInvariant())
        {
            case "kick" when target != null:
                target.Client?.Push("ForceDisconnect", "You were signed out by the staff.");
                break;
            case "drop" when target != null:
                target.Client?.Cut();
                break;
            case "heal":
                staff.Revive(staff.Stats.MaxHp);
                staff.SetMp(staff.Stats.MaxMp);
                break;
            case "buff" when SkillCatalog.Get(argument) is { } skill:
                impact.Affect(staff, skill, level: 1);
                break;
            case "clearbuffs":
                staff.Effects.Clear();
                impact.EffectsChanged(staff);
                break;
            case "time" when GameClock.TryParseHour(argument, out var hour):
                GameClock.SetHour(hour, DateTime.UtcNow);
                TellAll("Clock", new ClockState(GameClock.Epoch, GameClock.FrozenHour ?? -1));
                break;
            case "notice":
                TellAll("Notice", argument);
                break;
            default:
                staff.Say($"Staff words: {Words}.");
                break;
        }
    }

    public void SetLevel(Player player, int level)
    {
        player.Character.Level = Math.Clamp(level, 1, GameConstants.MaxPlayerLevel);
        player.Character.Exp = 0;
        Rewards.LevelUp(player);
    }

    public void GiveGold(Player player, long amount)
    {
        player.Character.Gold = Math.Max(0, player.Character.Gold + Math.Clamp(amount, -1_000_000_000_000, 1_000_000_000_000));
        player.News |= Subject.Gold;
    }

    public void GiveSkillPoints(Player player, long amount)
    {
        player.Character.SkillPoints = (int)Math.Clamp(player.Character.SkillPoints + Math.Clamp(amount, -int.MaxValue, int.MaxValue), 0, int.MaxValue);
        player.News |= Subject.Progress | Subject.Stats | Subject.Learned;
    }

    public void Give(Player player, string? itemId, int quantity)
    {
        if (!player.Bag.Add(itemId ?? "", quantity))
            player.Say("There is no such item, or no room for it.");
        player.News |= Subject.Inventory;
    }

    public void Teleport(Player player, float x, float y)
    {
        if (!float.IsFinite(x) || !float.IsFinite(y))
            return;
        var (nearX, nearY) = WorldDomain.At(x, y).Clamp(x, y);
        player.StopActing();
        player.JumpTo(nearX, nearY);
    }

    private void TellAll(string push, object payload)
    {
        foreach (var player in world.Players)
            player.Client?.Push(push, payload);
    }
}
