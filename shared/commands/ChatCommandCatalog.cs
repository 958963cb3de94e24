/*
 * Lists the chat commands as data and answers three questions from that one table: what a role may
 * read about a command (For), which lines its help shows (HelpLines) and which staff commands it
 * may use (StaffAllowList). Nothing here parses or runs a command. The answers compare MinRole
 * with the caller's role, so AccountRole must keep its values in order of rank. For and HelpLines
 * also ask IsOffered, which reads RateConfig.FreeBuffs on each call, so the player's "buff" row
 * comes and goes with that setting while the table stays the same.
 */
namespace Game.Shared;

/// <summary>Every chat command with its help. A name may occur more than once, with a wider use for higher roles.</summary>
public static class ChatCommandCatalog
{
    /// <summary>The server's notice beside a long answer. Whoever has the chat open sees that for themselves.</summary>
    public const string AnsweredInChat = "The answer is in the chat window.";

    /// <summary>
    /// Names stand without the slash, and For compares them ignoring case. A repeated name is
    /// intended: For("where", Player) gives one row and For("where", Moderator) gives two, while
    /// "mentor" has two rows for the same role. So the table can't be turned into a dictionary by
    /// name. Within a section the help keeps the order of the rows. Interpolated texts, such as the
    /// clock keywords, are made once when the class is initialized and don't change afterwards.
    /// </summary>
    public static readonly ChatCommandDef[] All =
    [
        Player("help", "/help [command]", "this list, or everything about one command (/help stat)"),
        Player("local", "<text>", "Local chat: everyone near you"),
        Player("!", "!<text>", $"World chat: everyone online (opens at level {GameConstants.WorldChatMinLevel})"),
        Player("w", "/w <name> <text>", "whisper one player"),
        Player("where", "/where", "your own coordinates, to tell friends where you are"),
        Player("time", "/time", "the game time and the server's clock"),
        Player("return", "/return", "cast Return: back to town"),
        Player("offline", "/offline", "start offline farming"),
        Player("target", "/target <name>", "select a player, NPC or mob by name"),
        Player("title", "/title <text>", "write your own title (needs the right)"),
        Player("titlecolor", "/titlecolor <colour>", "colour your title (needs the right)"),
        Player("unstuck", "/unstuck <name>", "send another character of YOUR account to town (you must be in town)"),
        Player("buff", "/buff", "buff yourself, where the server allows it"),
        Player("mentor", "/mentor invite|accept|decline <name>", "make a mentor bond (a 76+ 4th class mentors a player under 76)"),
        Player("mentor", "/mentor remove [name] · /mentor list", "end a bond (may cost a penalty) · your mentor or mentees"),
        Player("blist", "/blist", "the players you block"),
        Player("block", "/block", "on/off: hide all player chat"),
        Player("block-w", "/block-w", "on/off: hide whispers"),
        Player("block-g", "/block-g", "on/off: hide World chat"),
        Player("decline-t", "/decline-t", "on/off: refuse trade requests"),
        Player("decline-p", "/decline-p", "on/off: refuse party invitations"),

        ChatModerator("chatban", "/chatban <name> [min]", "mute a player"),
        ChatModerator("unchatban", "/unchatban <name>", "lift a mute"),
        ChatModerator("chatlog", "/chatlog [name] [-p <n>]", "what was said in the public channels"),

        Moderator("jail", "/jail <name> [min]", "send a player to jail"),
        Moderator("unjail", "/unjail <name>", "release a player from jail"),
        Moderator("jailed", "/jailed", "who is in jail, and for how long"),
        Moderator("kick", "/kick <name> [min]", "disconnect a player, locked out for [min] (10)"),
        Moderator("where", "/where <name>", "where a player is"),
        Moderator("chatlog", "/chatlog [name] [-w] [around <15m|2h|1d|HH:mm>] [-p <n>]", "-w adds whispers; around jumps to a time"),

        Admin("announce", "!!<text>  or  /announce <text>", "an announcement: a banner on everyone's screen + a SYSTEM line",
            "A staff '!<text>' is plain World chat (no level floor, nobody can block it); '!!' is the banner."),
        Admin("role", "/role <name> <player|chatmod|moderator>", "change a character's rank"),
        Admin("ban", "/ban <name> [min]", "ban the whole account (60)"),
        Admin("unban", "/unban <name>", "lift an account ban"),
        Admin("tp", "/tp <name> | <x> <y> | ~<dx> ~<dy>", "teleport yourself"),
        Admin("tpme", "/tpme <name>", "summon a player to you"),
        Admin("god", "/god", "on/off: take no damage (survives a relog)"),
        Admin("invis", "/invis", "on/off: unseen (survives a relog)"),
        Admin("time", "/time <H:mm|keyword|stop|start|reset>", "set or stop the game clock, for everyone",
            "H:mm is 24h: /time 6:31  ·  /time 18:00. The clock keeps running from there (a stopped one stays stopped).",
            $"Keywords: {GameClock.KeywordList()}.",
            "stop freezes it; start lets it run again from where it stopped; reset = the natural clock again.",
            "Not saved: a server restart is the natural clock."),
        Admin("heal", "/heal [name]", "HP and MP to full, in combat too"),
        Admin("buff", "/buff [name] [skill] [duration] [level]", "any buff on anyone",
            "No skill = the full buff set, each at its top rung.",
            "duration: 30s, 15m, 2h, 30d (up to 365d); none = 1 hour.",
            "level: a bare number at the end; none = the top rung.",
            "e.g. /buff 30d  ·  /buff @t might 2h  ·  /buff harmony_mark 1h 2"),
        Admin("duration", "/duration [name] <buffs|potions|all|skill> <time>", "set how long the buffs already on someone last",
            "buffs = skill buffs; potions = potions, scrolls and runes; all = both; or one buff by name.",
            "time: 30s, 15m, 2h, 30d (up to 365d) sets it; +2h adds to what is left.",
            "Debuffs and toggles are never touched. A relog keeps the new time.",
            "e.g. /duration buffs 30d  ·  /duration potions 30d  ·  /duration @t all +1h"),
        Admin("clearbuffs", "/clearbuffs [name]", "every buff off (debuffs stay)"),
        Admin("stat", "/stat <key> <value>", "force one of your stats; /stat alone clears all, a wrong key lists them",
            "Uncapped, and applied after gear, passives and buffs — the number you type is the number used.",
            "hpreg/mpreg force the finished per-second regen; 0 stops regen.",
            "e.g. /stat mpreg 500  ·  /stat crate 500  ·  /stat"),
        Admin("spd", "/spd <m|a|c> <value>", "force move / attack / cast speed; /spd alone resets",
            "m = move, a = attack, c = cast (333 = 1.0x). Uncapped. e.g. /spd m 250"),
        Admin("lvl", "/lvl [name] <level|max>", "set a level",
            "No name = you."),
        Admin("exp", "/exp [name] <amount|max>", "give EXP",
            "No name = you. k/m/b/t suffixes and 1_000_000 both work. e.g. /exp @t 100k"),
        Admin("sp", "/sp [name] <amount|max>", "give SP",
            "No name = you. k/m/b/t suffixes and 1_000_000 both work. e.g. /sp max"),
        Admin("bag", "/bag <name>", "open a player's bag (remove items from it)"),
        Admin("give", "/give <name> [itemId] [sellPrice] [tradable] [timed]", "give an item; just a name opens the picker",
            "Full form: /give <player> <itemId> [sellPrice] [tradable] [timed] [\"name\"] [enchant] [canStorePrivate] [canStoreAccount] [amount]",
            "'-' leaves a slot alone. e.g. /give Brom mat_iron - - - - - - - 1000"),
        Admin("givegold", "/givegold <name> <amount>", "give gold (k/m/b work)",
            "k/m/b/t suffixes and 1_000_000 both work; a negative amount takes gold away."),
        Admin("giveplat", "/giveplat <name> <amount>", "give platinum (k/m/b work)",
            "k/m/b/t suffixes and 1_000_000 both work; a negative amount takes it away. It is ACCOUNT-wide."),
        Admin("enchant", "/enchant <value>", "pick an item in your bag and set its enchant"),
        Admin("like", "/like <name> -f <value>", "force a player's current charisma"),
        Admin("titleright", "/titleright <name> <on|off>", "grant or take the right to /title"),
        Admin("whatdrops", "/whatdrops <item or mob>", "who drops it, or what it drops"),
        Admin("who", "/who <name>", "open an online player's character sheet"),
        Admin("dropindex", "/dropindex", "the drop index's size and build time"),
        Admin("droprate", "/droprate [group|gear|global|item <id>] [multiplier]", "drop-rate knobs; bare shows them"),
        Admin("look", "/look [name] <body> <hair> <colour> <skin>", "change a character's look (Debug → Look has the picker)",
            "body 0 = male, 1 = female; hair 0-4, colour 0-7, skin 0-4 — the creation screen's lists, in order.",
            "Race and class come from the re-roll (Debug → Reset character)."),
        Admin("resetlimits", "/resetlimits [name]", "today's dailies, farm allowance, likes, Favor potion"),
        Admin("farmcap", "/farmcap <name> <autoHours> <offlineHours>", "an account's farm allowance (-1 default, 0 unlimited)"),
        Admin("testcaps", "/testcaps [off]", "short farm caps for testing"),
        Admin("server", "/server <shutdown|reboot|on> [min] [adminOnly]", "shut down or reboot on a countdown; on cancels",
            "minutes: '-', '0' or blank = now; unparseable = 30."),
        Admin("registration", "/registration [open|close]", "let new accounts and characters in, or not; bare shows it",
            "Closed = nobody may register or create a character except the owner.txt pair. Remembered across restarts."),

        Owner("role", "/role <name> admin", "make an Admin (only the Owner may)"),
        Owner("copy", "/copy <source> <target>", "make <target> an exact copy of <source> (it keeps its name and rank; it must be offline)"),
    ];

    /// <summary>
    /// The order here is the order of the help, highest rank first, so staff see their own commands
    /// before the common ones. HelpLines finds rows only through this list: a role without an entry
    /// here would have its commands left out of the help, though For would still return them.
    /// </summary>
    public static readonly (AccountRole Role, string Heading)[] Sections =
    [
        (AccountRole.Owner, "--- Owner only ---"),
        (AccountRole.Admin, "--- Admin only ---"),
        (AccountRole.Moderator, "--- Moderator ---"),
        (AccountRole.ChatModerator, "--- Chat Moderator ---"),
        (AccountRole.Player, "--- Commands ---"),
    ];

    /// <summary>Everything a role may know about one command.</summary>
    public static IReadOnlyList<ChatCommandDef> For(string name, AccountRole role) =>
        [.. All.Where(command => command.Name.Equals(name, StringComparison.OrdinalIgnoreCase) && command.MinRole <= role && IsOffered(command))];

    /// <param name="works">Leaves out what a server does not have.</param>
    public static IReadOnlyList<string> HelpLines(AccountRole role, Func<ChatCommandDef, bool>? works = null)
    {
        // Added before any filtering, as the closing line is added after it, so the result is
        // never empty, even when no command passes.
        var lines = new List<string> { "<name> can be swapped for @s (self) or @t (your target)." };
        foreach (var (sectionRole, heading) in Sections)
        {
            // Skips the ranks above the caller. A Moderator gets no Owner or Admin section, but
            // does get Moderator, Chat Moderator and Commands, in that order.
            if (sectionRole > role)
                continue;
            // Equality, not "at most", puts each row under one heading only. A Moderator therefore
            // finds "where" twice: with a name under Moderator, without one under Commands. When
            // works is null the call yields null, which differs from false, so nothing is left
            // out.
            var commands = All.Where(command => command.MinRole == sectionRole && IsOffered(command) && works?.Invoke(command) != false).ToArray();
            // Keeps a heading from standing alone when works or IsOffered has removed all rows of
            // a section.
            if (commands.Length == 0)
                continue;
            lines.Add(heading);
            // Only the usage and the short text are shown; Detail is left out to keep one line per
            // command. Whoever needs it gets the whole row from For.
            lines.AddRange(commands.Select(command => $"{command.Usage}  —  {command.What}"));
        }
        // These commands have no rows of their own above, so For("ptinv", role) is empty, and
        // For("block", role) gives only the switch for all player chat, not the form with a name.
        lines.Add("Party, friends, whisper, like, block a player: on the Actions tab (each shows its typed command).");
        return lines;
    }

    /// <summary>The staff commands of a role; null for a role that may use all.</summary>
    public static IReadOnlySet<string>? StaffAllowList(AccountRole role)
    {
        // Null means no limit, not an empty list, so callers must test for it before they look a
        // name up. The Owner ranks above Admin and gets null too.
        if (role >= AccountRole.Admin)
            return null;
        // Rows for players are left out, since the set covers staff commands only. IsOffered isn't
        // needed here because the one row it can hide is a player's. The query runs when the set
        // below is filled.
        var names = All.Where(command => command.MinRole != AccountRole.Player && command.MinRole <= role).Select(command => command.Name);
        // "help" has only a player row, which the filter drops, so it is added by hand. The set
        // holds names, not forms: for a Moderator the two "chatlog" rows become one entry, and
        // nine rows give eight names plus "help". For a Player it holds "help" alone.
        return new HashSet<string>(names, StringComparer.OrdinalIgnoreCase) { "help" };
    }

    // Players buff themselves only where the server gives buffs away.
    private static bool IsOffered(ChatCommandDef command) =>
        RateConfig.FreeBuffs || command is not { Name: "buff", MinRole: AccountRole.Player };

    /// <summary>
    /// These five helpers differ only in the role they set, so the helper chosen in the table
    /// decides who sees a row. Without extra arguments detail is an empty array, not null, so it
    /// can be looped over unchecked.
    /// </summary>
    private static ChatCommandDef Player(string name, string usage, string what, params string[] detail) =>
        new(name, usage, what, AccountRole.Player, detail);

    /// <summary>
    /// The lowest staff rank: its rows are the first that StaffAllowList lets in, and higher ranks
    /// get them as well.
    /// </summary>
    private static ChatCommandDef ChatModerator(string name, string usage, string what, params string[] detail) =>
        new(name, usage, what, AccountRole.ChatModerator, detail);

    /// <summary>
    /// Used also for a wider form of a lower rank's command: "chatlog" gains -w and around here,
    /// and For gives a Moderator both rows.
    /// </summary>
    private static ChatCommandDef Moderator(string name, string usage, string what, params string[] detail) =>
        new(name, usage, what, AccountRole.Moderator, detail);

    /// <summary>
    /// These names never appear in a StaffAllowList set on account of their Admin row, because that
    /// method returns null from this rank upwards.
    /// </summary>
    private static ChatCommandDef Admin(string name, string usage, string what, params string[] detail) =>
        new(name, usage, what, AccountRole.Admin, detail);

    /// <summary>
    /// The Owner's "role" row adds to the Admin's and doesn't replace it: For("role", Owner)
    /// returns both, in table order, and For("role", Admin) only the first.
    /// </summary>
    private static ChatCommandDef Owner(string name, string usage, string what, params string[] detail) =>
        new(name, usage, what, AccountRole.Owner, detail);
}
