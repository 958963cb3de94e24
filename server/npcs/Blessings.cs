/*
 * Sells blessings to players who stand near a spirit helper, and gives them free to guided
 * mentees. OfferTo describes shelf, sets and prices; Act carries out the action the client names
 * and then renews the conversation. Single blessings, sets and Recall all end in Bless, which
 * finds the strength for the player's level, takes the gold and applies the effects. A player's
 * own set is kept on the character as a list of shelf ids.
 */
using Game.Shared;

namespace Game.Server;

/// <summary>What the spirit helpers bless people with, from the shelf that says from which level, in which strength and for how much.</summary>
internal sealed class Blessings(World world, Conversations conversations, SkillImpact impact, Mentors mentors)
{
    /// <summary>
    /// Offered as the key of the player's own set and sent back as the action that buys it.
    /// </summary>
    private const string OwnSet = "custom";

    private static readonly (string Key, string Name, IReadOnlyList<string> Skills)[] Sets =
    [
        ("fighter", "Fighter's blessings", SkillCatalog.FighterBuffSet),
        ("mage", "Mage's blessings", SkillCatalog.MageBuffSet),
    ];

    public static BufferInfo OfferTo(Player player)
    {
        var shelf = SkillCatalog.NewbieBuffSet;
        // The lowest level at which anything on the shelf is to be had; single blessings may ask
        // for more.
        var lowest = shelf.Min(SkillCatalog.NpcBuffMinLevel);
        return new(CanBuff: player.Level >= lowest, Message: $"Come back at level {lowest}.", FullBuffCost: PriceOf(player, shelf), RestoreCost: 0,
            [.. shelf.Select(id => new BufferBuff(id, SkillCatalog.NpcBuffName(id), SkillCatalog.NpcBuffPrice(id, player.Level), SkillCatalog.NpcBuffMinLevel(id)))],
            [.. SetsOf(player).Select(set => new BufferPreset(set.Key, set.Name, set.Skills.Count, PriceOf(player, set.Skills)))],
            SavableNow: WornBy(player).Length);
    }

    public void Act(Player player, Guid npcId, string action, string skillId)
    {
        if (conversations.FindNear(player, npcId) is not { Def.Role: NpcRole.Buffer } npc)
        {
            player.Say("Nobody is close enough to bless you.");
            return;
        }
        switch (action)
        {
            // An id that is not for sale fails the condition and falls through to the default
            // answer.
            case "single" when SkillCatalog.NpcSells(skillId):
                Bless(player, [skillId]);
                break;
            case "restore":
                player.SetHp(player.Stats.MaxHp);
                player.SetMp(player.Stats.MaxMp);
                break;
            case "clear":
                player.Effects.ClearBuffs();
                impact.EffectsChanged(player);
                break;
            case "savepreset":
                // Keeps what is running now, not what was last bought.
                Keep(player, WornBy(player));
                break;
            case "delpreset":
                Keep(player, []);
                break;
            // Any other word is tried as the key of a set. If none matches, FirstOrDefault gives
            // an empty tuple whose Skills are null, and the default answers.
            case var key when SetsOf(player).FirstOrDefault(set => set.Key == key) is { Skills: { } skills }:
                Bless(player, skills);
                break;
            default:
                player.Say("The spirit helper has no such blessing.");
                break;
        }
        conversations.Renew(player, npc);
    }

    /// <summary>Mentees bless themselves as the spirit helper would, while their mentor is in the world.</summary>
    public void Recall(Player player, string blessingId)
    {
        // A dead mentee gets neither blessing nor message.
        if (!mentors.IsGuided(player))
            player.Say("Your mentor is not in the world.");
        else if (!player.Dead)
            Bless(player, [SkillCatalog.MentorBlessingShelf(blessingId)!], free: true);
    }

    /// <summary>
    /// The own set is on offer only while it holds something. Append makes a new sequence, so the
    /// shared Sets stay as they are.
    /// </summary>
    private static IEnumerable<(string Key, string Name, IReadOnlyList<string> Skills)> SetsOf(Player player) =>
        player.Character.OwnBlessings.Count > 0 ? Sets.Append((OwnSet, "Your own blessings", player.Character.OwnBlessings)) : Sets;

    private static long PriceOf(Player player, IEnumerable<string> shelfIds) => shelfIds.Sum(id => SkillCatalog.NpcBuffPrice(id, player.Level));

    /// <summary>
    /// Counts a blessing if its skill is running, whoever gave it and in whatever strength. Those
    /// the player's level has no rung for are left out.
    /// </summary>
    private static string[] WornBy(Player player) =>
        [.. SkillCatalog.NewbieBuffSet.Where(id => SkillCatalog.NpcBuffRung(id, player.Level) is { } rung && player.Effects.Runs(rung.Skill))];

    private static void Keep(Player player, string[] shelfIds)
    {
        // The list is emptied first, so an empty array deletes the set.
        player.Character.OwnBlessings.Clear();
        player.Character.OwnBlessings.AddRange(shelfIds);
        player.Unsaved = true;
    }

    /// <summary>
    /// Ids without a rung at the player's level drop out, so a set gives what the level allows and
    /// is refused only if nothing is left.
    /// </summary>
    private void Bless(Player player, IReadOnlyList<string> shelfIds, bool free = false)
    {
        (SkillDef Skill, int Level)[] rungs = [.. shelfIds.Select(id => SkillCatalog.NpcBuffRung(id, player.Level)).OfType<(SkillDef, int)>()];
        var price = free ? 0 : PriceOf(player, shelfIds);
        if (rungs.Length == 0)
        {
            player.Say("You are too young for this blessing.");
            return;
        }
        // Checked against the whole price before anything is taken, so a set is never blessed in
        // part for lack of gold.
        if (player.Character.Gold < price)
        {
            player.Say($"You need {price:N0} {GameConstants.CurrencyName} for that.");
            return;
        }
        if (price > 0)
        {
            player.Character.Gold -= price;
            player.News |= Subject.Gold;
        }
        foreach (var (skill, level) in rungs)
            impact.Affect(player, skill, level);
        world.Tell(player, Pushes.AreaEffect, new(player.X, player.Y, Radius: 100, AreaEffectKind.Buff));
    }
}
