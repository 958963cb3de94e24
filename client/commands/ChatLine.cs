/*
 * Sorts one typed line and hands it to the commands that carry it out. Say replaces the tokens in
 * it and lets the first character choose: '!' for World chat, '/' for a command, the rest for
 * Local chat. A slash line is offered to the four Run methods in turn; the first to return true
 * has dealt with it, even if only by a warning. What none of them takes goes to PassOn, which
 * sends it to the server or refuses it. Nothing is remembered between lines; the admin flag and
 * the party members are read from the mirror.
 */
using System.Globalization;
using Game.Shared;

namespace Game.Client;

/// <summary>
/// What the player types. A line is World chat, a whisper, a command the client carries out, a command for the server,
/// or else Local chat. The order of the tests matters: "/block Mira" blocks a player, "/block" hides all chat.
/// </summary>
internal sealed class ChatLine(
    Session session, PlayerMirror mirror, TargetTokens tokens, ChatCommands chat, PartyCommands party,
    TitleCommands titles, SkillCommands skills, Targeting targeting, Action startOfflineFarm)
{
    private const StringComparison IgnoreCase = StringComparison.OrdinalIgnoreCase;

    public void Say(string? raw)
    {
        // Trimmed before the first character is looked at, so "  /w Mira hi" still counts as a
        // command. A line whose tokens cannot be substituted ends here, and no chat is sent.
        if (string.IsNullOrWhiteSpace(raw) || !tokens.TrySubstitute(raw.Trim(), out var line))
            return;
        if (line[0] == '!')
            SayToWorld(line[1..].Trim());
        else if (line[0] != '/')
            chat.Send(line, ChatChannel.Local);
        else if (!RunWithArgument(line) && !RunAlone(line) && !RunTitle(line) && !RunEnchant(line))
            PassOn(line);
    }

    /// <summary>The command alone, or the command and a blank.</summary>
    public static bool IsCommand(string raw, string command) =>
        raw.StartsWith(command, IgnoreCase) && (raw.Length == command.Length || raw[command.Length] == ' ');

    private void SayToWorld(string text)
    {
        // A lone "!" leaves no text and sends nothing.
        if (text.Length > 0)
            chat.Send(text, ChatChannel.World);
    }

    /// <summary>
    /// Takes lines with a blank in them: "/w Mira hi" is split into "/w" and "Mira hi". An unknown
    /// word returns false, so that "/title Hero" can still reach RunTitle.
    /// </summary>
    private bool RunWithArgument(string line)
    {
        var blank = line.IndexOf(' ');
        if (blank < 0)
            return false;
        var rest = line[(blank + 1)..].Trim();
        // The invariant culture keeps "/PTINV" working where the system's language lowers "I" to
        // another letter. Only the command is lowered; names and messages stay as typed.
        switch (line[..blank].ToLowerInvariant())
        {
            case "/w":
                Whisper(rest);
                return true;
            case "/fadd":
                Friend("add", rest);
                return true;
            case "/frem":
                Friend("remove", rest);
                return true;
            case "/block":
                Block("block", rest);
                return true;
            case "/unblock":
                Block("unblock", rest);
                return true;
            case "/target":
                targeting.TargetByName(rest);
                return true;
            case "/ptinv":
                party.PartyInviteByName(rest);
                return true;
            case "/ptkick":
                WithMember(rest, party.PartyKick);
                return true;
            case "/ptcl":
                WithMember(rest, party.PartyChangeLeader);
                return true;
            default:
                return false;
        }
    }

    /// <summary>
    /// Compares the whole line, so "/offline now" does not match and falls through to PassOn.
    /// </summary>
    private bool RunAlone(string line)
    {
        switch (line.ToLowerInvariant())
        {
            case "/flist":
                Friend("list", "");
                return true;
            case "/blist":
                Block("list", "");
                return true;
            case "/block":
                Block("all", "");
                return true;
            case "/block-w":
                Block("whispers", "");
                return true;
            case "/block-g":
                Block("global", "");
                return true;
            case "/decline-t":
                Block("trades", "");
                return true;
            case "/decline-p":
                Block("party", "");
                return true;
            case "/offline":
                startOfflineFarm();
                return true;
            case "/return":
                skills.UseSkill("return_town");
                return true;
            case "/ptleave":
                party.PartyLeave();
                return true;
            default:
                return false;
        }
    }

    /// <summary>
    /// IsCommand wants the end or a blank after the name, so "/titlecolor red" is not taken for a
    /// title and "/titles" is neither. The bare command passes an empty text on.
    /// </summary>
    private bool RunTitle(string line)
    {
        if (IsCommand(line, "/titlecolor"))
            titles.SetTitleColor(line["/titlecolor".Length..].Trim());
        else if (IsCommand(line, "/title"))
            titles.SetCustomTitle(line["/title".Length..].Trim());
        else
            return false;
        return true;
    }

    private bool RunEnchant(string line)
    {
        const string command = "/enchant";
        // The prefix is enough, with or without a blank: "/enchant16" and "/enchant 16" both give
        // 16.
        if (!line.StartsWith(command, IgnoreCase))
            return false;
        // Tested before the number is read, so a player who is no admin gets the answer for an
        // unknown command and not the usage text.
        if (!mirror.Character.IsAdmin)
            Refuse(line);
        else if (int.TryParse(line[command.Length..].Trim(), NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) && value >= 0)
            session.Scene.Ui?.BeginAdminEnchant(value);
        else
            session.Log.Warn("Usage: /enchant <value>  (e.g. /enchant 16)");
        // True after a refusal or a usage warning too; otherwise PassOn would handle the same line
        // a second time.
        return true;
    }

    private void PassOn(string line)
    {
        // Splits at the first blank only: "/mentor Mira now" becomes "mentor" and "Mira now". The
        // command goes out in the case it was typed in, since IsForEveryone lowers its own copy.
        var parts = line[1..].Trim().Split(' ', 2);
        var argument = parts.Length > 1 ? parts[1].Trim() : "";
        if (mirror.Character.IsAdmin || IsForEveryone(parts[0], argument))
            chat.SendToServer(parts[0], argument);
        else
            Refuse(line);
    }

    /// <summary>
    /// Decides for players who are not admins: "/where" is passed on, "/where Mira" is refused.
    /// </summary>
    private static bool IsForEveryone(string command, string argument) => command.ToLowerInvariant() switch
    {
        "where" or "time" => argument.Length == 0,   // with an argument they are staff commands
        "buff" or "unstuck" or "like" or "mentor" or "help" => true,
        _ => false,
    };

    /// <summary>
    /// Sent as a line of chat, so a failure is logged with "Chat: " and not with the "Friend: " of
    /// ChatCommands.FriendCommand.
    /// </summary>
    private void Friend(string action, string name) => chat.Send(net => net.FriendCommandAsync(action, name));

    private void Block(string action, string name) => chat.Send(net => net.BlockCommandAsync(action, name));

    private void Whisper(string rest)
    {
        // The first word is the name and the rest the message: "Mira see you" whispers "see you"
        // to Mira. A name without a message sends nothing.
        var blank = rest.IndexOf(' ');
        if (blank < 0)
            session.Log.Warn("Usage: /w <name> <message>");
        else
            chat.Send(rest[(blank + 1)..].Trim(), ChatChannel.Whisper, rest[..blank]);
    }

    private void WithMember(string name, Action<Guid> command)
    {
        // The party calls want an id, so the name is looked up among the members the client knows.
        // Without a match nothing is sent.
        if (mirror.Social.MemberNamed(name) is { } id)
            command(id);
        else
            session.Log.Warn("Not a party member.");
    }

    private void Refuse(string line) => session.Log.Warn("Unknown command: " + line);
}
