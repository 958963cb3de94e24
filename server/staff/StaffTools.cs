using System.Globalization;
using Game.Shared;

namespace Game.Server;

/// <summary>The powers of staff accounts, among them words that make a client's troubles happen on purpose.</summary>
internal sealed class StaffTools(World world, WorldDoor door, SkillImpact impact, StaffItems items, Favor favor)
{
    private const string Words = "bag NAME, give NAME, who NAME, tp NAME, tpme NAME, god, look BODY HAIR COLOUR SKIN, resetlimits, "
        + "kick [name], drop [name], heal, buff SKILL, clearbuffs, time HOUR, notice TEXT";

    private static readonly long Hour = World.Ticks(3600);

    public bool Allows(Player player) => door.RoleOf(player.Account) >= AccountRole.Admin;

    public void Run(Player staff, string? word, string argument)
    {
        var target = argument.Length == 0 ? staff : world.FindPlayer(argument);
        switch (word?.ToLowerInvariant())
        {
            case "kick" when target != null:
                target.Client?.Push(Pushes.ForceDisconnect, "You were signed out by the staff.");
                break;
            case "drop" when target != null:
                target.Client?.Cut();
                break;
            case "heal":
                staff.Revive(staff.Stats.MaxHp);
                staff.SetMp(staff.Stats.MaxMp);
                break;
            case "buff" when SkillCatalog.Get(argument) is { } skill:
                impact.Affect(staff, skill, skill.MaxLevel, Hour);
                break;
            case "clearbuffs":
                staff.Effects.ClearBuffs();
                impact.EffectsChanged(staff);
                break;
            case "bag" when argument.Length > 0:
                items.ShowBag(staff, argument);
                break;
            case "give" when argument.Length > 0:
                items.OfferGift(staff, argument);
                break;
            case "who" when target != null:
                staff.Client?.Push(Pushes.AdminWho, SheetOf(target));
                break;
            case "tp" when target != null:
                Teleport(staff, target.X, target.Y);
                break;
            case "tpme" when target != null:
                Teleport(target, staff.X, staff.Y);
                break;
            case "god":
                staff.Character.GodMode = !staff.Character.GodMode;
                staff.News |= Subject.Character;
                break;
            case "look":
                ChangeLook(staff, argument);
                break;
            case "resetlimits":
                staff.Character.Dailies.Clear();
                staff.News |= Subject.Quests;
                break;
            case "time" when GameClock.TryParseHour(argument, out var hour):
                GameClock.SetHour(hour, DateTime.UtcNow);
                TellAll(Pushes.Clock, new(GameClock.Epoch, GameClock.FrozenHour ?? -1));
                break;
            case "notice":
                TellAll(Pushes.Notice, argument);
                break;
            default:
                staff.Say($"Staff words: {Words}.", notice: "");
                break;
        }
    }

    /// <summary>Every blessing that one character can give another, for an hour.</summary>
    public void BuffFully(Player staff)
    {
        foreach (var skill in SkillCatalog.AdminBuffSet.Select(SkillCatalog.Get).OfType<SkillDef>())
            impact.Affect(staff, skill, skill.MaxLevel, Hour);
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

    private static void ChangeLook(Player staff, string argument)
    {
        var numbers = argument.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (numbers.Length != 4 || !numbers.All(number => byte.TryParse(number, NumberStyles.None, CultureInfo.InvariantCulture, out _)))
        {
            staff.Say("A look is four numbers: body, hair, colour, skin.");
            return;
        }
        var look = Array.ConvertAll(numbers, number => byte.Parse(number, CultureInfo.InvariantCulture));
        var character = staff.Character;
        (character.Gender, character.Hair, character.HairColor, character.Skin) = Appearance.Clamp((Gender)look[0], look[1], look[2], look[3]);
        staff.Unsaved = true;
        staff.Renew();
    }

    private AdminWhoDto SheetOf(Player player) => new(
        player.Name, player.Sheet with { SkillPoints = player.Character.SkillPoints }, Array.Find(ClassChanges.ListOf(player.Character).Classes!, own => own.Active),
        player.Character.PvpCount, player.Character.PkCount, player.Character.Karma, player.Character.Pvp, favor.Describe(player), player.Character.Gold, player.Account.Platinum);

    private void TellAll<T>(Push<T> push, T payload)
        where T : class
    {
        foreach (var player in world.Players)
            player.Client?.Push(push, payload);
    }
}
