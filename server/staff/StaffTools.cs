/*
 * Carries out what staff can do to players and to the world: levels, gold, blessings, places, the
 * clock and announcements. The methods change the character or account directly and then set the
 * News flags or call what spreads the change. Only Allows looks at the role; the others do not
 * ask, so a caller must do so first. TellAll reaches every player with a client.
 */
using System.Globalization;
using Game.Shared;

namespace Game.Server;

/// <summary>The powers of staff accounts.</summary>
internal sealed class StaffTools(World world, WorldDoor door, SkillImpact impact, Favor favor)
{
    /// <summary>
    /// Relies on the order of the roles: Admin and whatever ranks above it pass.
    /// </summary>
    public bool Allows(Player player) => door.RoleOf(player.Account) >= AccountRole.Admin;

    public void ShowSheet(Player staff, Player target) => staff.Client?.Push(Pushes.AdminWho, SheetOf(target));

    public void ToggleGodMode(Player staff)
    {
        staff.Character.GodMode = !staff.Character.GodMode;
        staff.News |= Subject.Character;
    }

    public static void Heal(Player player)
    {
        player.Revive(player.Stats.MaxHp);
        player.SetMp(player.Stats.MaxMp);
    }

    /// <summary>
    /// Clears the daily records, the count of likes given and the time of the last favor potion,
    /// all of which live on the character.
    /// </summary>
    public static void ResetLimits(Player player)
    {
        player.Character.Dailies.Clear();
        player.Character.Likes.Given = 0;
        player.Character.Favor.PotionAt = default;
        player.News |= Subject.Quests;
    }

    public void SetTime(string hourText)
    {
        // An hour that cannot be read changes nothing and is not reported.
        if (!GameClock.TryParseHour(hourText, out var hour))
            return;
        GameClock.SetHour(hour, DateTime.UtcNow);
        // Clients hear of the new time at once; -1 stands for a clock that is not frozen.
        TellAll(Pushes.Clock, new(GameClock.Epoch, GameClock.FrozenHour ?? -1));
    }

    public void Announce(string text)
    {
        // Sent twice, once as a notice and once as a system line in the chat.
        TellAll(Pushes.Notice, text);
        TellAll(Pushes.Chat, new("SYSTEM", text, ChatChannel.System));
    }

    /// <summary>By its id, or by the name that players see.</summary>
    public static SkillDef? FindSkill(string name) => SkillCatalog.Get(name)
        ?? SkillCatalog.AdminBuffSet.Select(SkillCatalog.Get).FirstOrDefault(skill => skill?.Name.Equals(name, StringComparison.OrdinalIgnoreCase) == true);

    /// <summary>Every blessing that one character can give another.</summary>
    public void BuffFully(Player player, long? ticks = null)
    {
        // Ids in the set without a skill give null, which OfType drops. Each blessing comes at its
        // highest level and lasts an hour unless ticks says otherwise.
        foreach (var skill in SkillCatalog.AdminBuffSet.Select(SkillCatalog.Get).OfType<SkillDef>())
            impact.Affect(player, skill, skill.MaxLevel, ticks ?? World.Ticks(3600));
    }

    public void SetLevel(Player player, int level)
    {
        // The level is set before LevelUp runs, so that it works with the new one. Experience
        // starts again from zero, also when the level goes down.
        player.Character.Level = Math.Clamp(level, 1, GameConstants.MaxPlayerLevel);
        player.Character.Exp = 0;
        Rewards.LevelUp(player);
    }

    public void GiveGold(Player player, long amount)
    {
        // The amount is limited before it is added, since staff can type up to 10^15. A negative
        // amount takes gold away, but not below zero: 300 less 500 leaves 0.
        player.Character.Gold = Math.Max(0, player.Character.Gold + Math.Clamp(amount, -1_000_000_000_000, 1_000_000_000_000));
        player.News |= Subject.Gold;
    }

    public void GiveSkillPoints(Player player, long amount)
    {
        player.Character.GainSkillPoints(amount);
        player.News |= Subject.Progress | Subject.Stats | Subject.Learned;
    }

    public static void GivePlatinum(Player player, long amount)
    {
        // Platinum belongs to the account, not to the character, so it is shared by all characters
        // on it.
        player.Account.Platinum = Math.Max(0, player.Account.Platinum + amount);
        player.News |= Subject.Gold;
    }

    public void Give(Player player, string? itemId, int quantity)
    {
        if (!player.Bag.Add(itemId ?? "", quantity))
            player.Say("There is no such item, or no room for it.");
        player.News |= Subject.Inventory;
    }

    public void Teleport(Player player, float x, float y)
    {
        // Text such as "NaN" can be read as a number, so what is not finite is stopped before it
        // becomes a position.
        if (!float.IsFinite(x) || !float.IsFinite(y))
            return;
        // The domain is chosen by the point, and the point is then pulled inside its bounds, so
        // the player may land somewhat off the place asked for.
        var (nearX, nearY) = WorldDomain.At(x, y).Clamp(x, y);
        player.TravelTo(nearX, nearY);
    }

    public static void ChangeLook(Player staff, string[] numbers)
    {
        // All four are tested before any is converted, so the parsing below cannot fail. Each must
        // be plain digits from 0 to 255.
        if (numbers.Length != 4 || !numbers.All(number => byte.TryParse(number, NumberStyles.None, CultureInfo.InvariantCulture, out _)))
        {
            staff.Say("A look is four numbers: body, hair, colour, skin.");
            return;
        }
        var look = Array.ConvertAll(numbers, number => byte.Parse(number, CultureInfo.InvariantCulture));
        var character = staff.Character;
        (character.Gender, character.Hair, character.HairColor, character.Skin) = Appearance.Clamp((Gender)look[0], look[1], look[2], look[3]);
        staff.Unsaved = true;
        // Without this the new look would be stored but not yet spread.
        staff.Renew();
    }

    private AdminWhoDto SheetOf(Player player) => new(
        player.Name, player.Sheet with { SkillPoints = player.Character.SkillPoints }, Array.Find(ClassChanges.ListOf(player.Character).Classes!, own => own.Active),
        player.Character.PvpCount, player.Character.PkCount, player.Character.Karma, player.Character.Pvp, favor.Describe(player), player.Character.Gold, player.Account.Platinum);

    private void TellAll<T>(Push<T> push, T payload)
        where T : class
    {
        // Players without a client are passed over.
        foreach (var player in world.Players)
            player.Client?.Push(push, payload);
    }
}
