/*
 * Runs the bond between a mentor and its mentees, from the invitation through rewards to
 * graduation or an early end. Run turns the typed command into a call; Invite leaves an entry that
 * Answer takes out and turns into a bond. The bond is stored only on the mentee's character, so a
 * mentor's mentees are found by searching for its name. The bonuses count only partners who are in
 * the world, while Grown, End and List also reach characters who are away, through the account
 * store.
 */
using Game.Shared;

namespace Game.Server;

/// <summary>Experienced characters who take younger ones under their wing, to the good of both.</summary>
internal sealed class Mentors(World world, AccountStore accounts)
{
    /// <summary>
    /// Keyed by the mentee, so a newer invitation replaces an older one. Entries are held in memory
    /// only.
    /// </summary>
    private readonly Dictionary<Player, Player> invitations = []; // The mentor, by whom it has invited.

    public void Run(Player player, string argument)
    {
        // Splits into two pieces at most, so a name may contain spaces: "invite Old Tom" gives
        // "invite" and "Old Tom". An empty argument gives no words and ends at the default case.
        var words = argument.Split(' ', 2, StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        var name = words.Length > 1 ? words[1] : "";
        switch (words.FirstOrDefault())
        {
            case "invite":
                Invite(player, world.FindPlayer(name));
                break;
            case "accept":
                Answer(player, accept: true);
                break;
            case "decline":
                Answer(player, accept: false);
                break;
            case "remove":
                End(player, name);
                break;
            case "list":
                List(player);
                break;
            default:
                player.Say("Type /mentor invite, accept, decline, remove or list.");
                break;
        }
    }

    /// <summary>What the bond adds to the mentee's experience and skill points, or to its mentor's.</summary>
    public float ExpSpBonus(Player player) =>
        (IsGuided(player) ? Mentoring.MenteeExpSpBonus(player.Level) : 0)
        + (Mentoring.AuraRung(ActiveMentees(player).Sum(mentee => Mentoring.MenteeWeight(mentee.Level))) * Mentoring.AuraExpSpPerRung);

    /// <summary>
    /// Only mentees who are in the world count here, each as one whatever its level; the experience
    /// bonus weighs them by level instead.
    /// </summary>
    public float GoldBonus(Player player) => Mentoring.KnowledgeRung(ActiveMentees(player).Count()) * Mentoring.KnowledgeDropGoldPerRung;

    /// <summary>Pays for the milestones that the mentee has reached since the last time.</summary>
    public void Grown(Player mentee, int from)
    {
        // The mentor is looked up among all characters, so it is paid even while it is away.
        if (mentee.Character.Bond is not { } bond || Find(bond.Mentor) is not { } mentor)
            return;
        for (var i = 0; i < Mentoring.MilestoneLevels.Length; i++)
        {
            var milestone = Mentoring.MilestoneLevels[i];
            // A milestone is due when it lies above the old level and not above the new one. For a
            // milestone of 40, going from 39 to 41 pays, while going from 40 to 41 does not. A
            // jump over several milestones pays for each.
            if (from >= milestone || mentee.Level < milestone)
                continue;
            // The pay tables are read with the index of the milestone, so they must stay as long
            // as MilestoneLevels and in the same order.
            Pay(mentee.Character, ItemCatalog.BondCertificate, Mentoring.MenteeBondPay[i]);
            Pay(mentor, ItemCatalog.BondCertificate, Mentoring.MentorBondPay[i]);
        }
        if (mentee.Level < Mentoring.GraduationLevel)
            return;
        // SinceLevel is the mentee's level when it accepted. The number of certificates depends on
        // whether the bond already stood at the first and the second milestone.
        Pay(mentor, ItemCatalog.GraduationCertificate, Mentoring.GraduationCertificates(
            heldAt20: bond.SinceLevel <= Mentoring.MilestoneLevels[0], heldAt40: bond.SinceLevel <= Mentoring.MilestoneLevels[1]));
        mentee.Say($"You have graduated. {mentor.Name} has nothing more to teach you.");
        world.FindPlayer(mentor.Name)?.Say($"{mentee.Name} has graduated.");
        // Clearing the bond makes the next call return at the first check, so one bond pays for
        // graduation once.
        Untie(mentee.Character);
    }

    public bool IsGuided(Player player) => player.Character.Bond is { } bond && world.FindPlayer(bond.Mentor) != null;

    private IEnumerable<Player> ActiveMentees(Player mentor)
    {
        foreach (var player in world.Players)
            if (player.Character.Bond?.Mentor == mentor.Name)
                yield return player;
    }

    /// <summary>
    /// Goes through the characters of all accounts, in the world or not, and ignores case.
    /// </summary>
    private Character? Find(string name) => accounts.Characters.FirstOrDefault(character => character.Name.Equals(name, StringComparison.OrdinalIgnoreCase));

    private void Invite(Player mentor, Player? mentee)
    {
        if (mentor.Level < Mentoring.MentorLevel || mentor.Character.FourthClass == 0)
            mentor.Say($"A mentor must be level {Mentoring.MentorLevel} and have its fourth class.");
        else if (mentor.Character.MentorPenaltyUntil > DateTime.UtcNow)
            mentor.Say($"You can make a new bond in {Mentoring.Remaining(mentor.Character.MentorPenaltyUntil - DateTime.UtcNow)}.");
        else if (mentee?.Client == null || mentee == mentor)
            mentor.Say("There is nobody by that name in the world.");
        else if (mentee.Level >= Mentoring.GraduationLevel || mentee.Character.Bond != null)
            mentor.Say($"{mentee.Name} needs no mentor.");
        else if (accounts.Characters.Count(character => character.Bond?.Mentor == mentor.Name) >= Mentoring.MaxMentees)
            mentor.Say("You have as many mentees as you can teach.");
        else
        {
            // Nothing is bound yet; the bond begins when the mentee accepts.
            invitations[mentee] = mentor;
            mentor.Say($"You offered to be {mentee.Name}'s mentor.");
            mentee.Say($"{mentor.Name} wants to be your mentor. Type /mentor accept or /mentor decline.");
        }
    }

    private void Answer(Player mentee, bool accept)
    {
        // The invitation is used up by any answer, even one that the waiting time then turns down,
        // so another try needs a new invitation. The mentor must still be in the world as the same
        // Player object.
        if (!invitations.Remove(mentee, out var mentor) || world.FindPlayer(mentor.Name) != mentor)
            mentee.Say("Nobody has offered to be your mentor.");
        else if (!accept)
            mentor.Say($"{mentee.Name} declined.");
        else if (mentee.Character.MentorPenaltyUntil > DateTime.UtcNow)
            mentee.Say($"You can make a new bond in {Mentoring.Remaining(mentee.Character.MentorPenaltyUntil - DateTime.UtcNow)}.");
        else
        {
            mentee.Character.Bond = new(mentor.Name, mentee.Level);
            mentee.Unsaved = true;
            mentee.News |= Subject.Learned;
            mentee.Say($"{mentor.Name} is your mentor now, and its blessings are among your skills.");
            mentor.Say($"{mentee.Name} is your mentee now.");
        }
    }

    // Whoever leaves somebody who is still around must wait before the next bond.
    private void End(Player player, string name)
    {
        // Without a name the player ends its own bond as a mentee. With one, the named character
        // must be the player itself or have the player as its mentor.
        var mentee = name.Length == 0 ? player.Character : Find(name);
        if (mentee?.Bond is not { } bond || (mentee != player.Character && bond.Mentor != player.Name))
        {
            player.Say("There is no such bond.");
            return;
        }
        // The other side of the bond; null when the mentor's character can no longer be found.
        var other = mentee == player.Character ? Find(bond.Mentor) : mentee;
        // Counts as zero while the other is in the world, and otherwise as the time since it was
        // last seen.
        var away = other == null || world.FindPlayer(other.Name) != null ? TimeSpan.Zero : DateTime.UtcNow - other.SeenAt;
        // If the other no longer exists, the waiting time ends at this very moment, and the checks
        // for a later time let the next bond through.
        player.Character.MentorPenaltyUntil = DateTime.UtcNow + (other == null ? TimeSpan.Zero : Mentoring.RemovalPenalty(away));
        player.Unsaved = true;
        Untie(mentee);
        player.Say("The bond has ended.");
        if (other != null)
            world.FindPlayer(other.Name)?.Say($"{player.Name} has ended the bond.");
    }

    private void List(Player player)
    {
        if (player.Character.Bond is { } bond)
            player.Say($"Your mentor is {Describe(bond.Mentor)}.");
        var mentees = accounts.Characters.Where(character => character.Bond?.Mentor == player.Name).Select(mentee => $"{Describe(mentee.Name)}, level {mentee.Level}").ToArray();
        // Somebody with a mentor but no mentees has been told of the mentor above, so the last
        // message is only for those with neither.
        if (mentees.Length > 0)
            player.Say($"Your mentees: {string.Join("; ", mentees)}.");
        else if (player.Character.Bond == null)
            player.Say("You have neither a mentor nor mentees.");
    }

    private string Describe(string name) => world.FindPlayer(name) != null ? $"{name} (online)"
        : Find(name) is { } other ? $"{name} (seen {Mentoring.Ago(DateTime.UtcNow - other.SeenAt)} ago)"
        : name;

    /// <summary>
    /// The mentee holds the only record of the bond, so clearing it here frees both sides.
    /// </summary>
    private void Untie(Character mentee)
    {
        mentee.Bond = null;
        if (world.FindPlayer(mentee.Name) is { } player)
            player.News |= Subject.Learned;
        Changed(mentee);
    }

    // Also those who are away are paid.
    private void Pay(Character to, string certificate, int count)
    {
        // The certificates go to storage, not to the bag. Somebody in the world is sent news of
        // it; for somebody away the account store is told of the change.
        Storage.Deliver(to, certificate, count);
        if (world.FindPlayer(to.Name) is { } player)
            player.News |= Subject.Inventory | Subject.Storage;
        else
            Changed(to);
    }

    private void Changed(Character character)
    {
        if (accounts.OwnerOf(character) is { } account)
            accounts.Changed(account, character);
    }
}
