/*
 * Maps each staff command typed in the chat to an action and reads its arguments. Run splits the
 * text at spaces and calls the entry in words, which mostly hands on to StaffTools or StaffItems.
 * With finds the target by name, and Grow puts an amount in front of that. Neither Run nor the
 * entries check who is typing, so the caller must have made sure that it is staff.
 */
using System.Globalization;
using Game.Shared;

namespace Game.Server;

/// <summary>What staff type into the chat. "drop" and "notice" make a client's troubles happen on purpose.</summary>
internal sealed class StaffWords
{
    /// <summary>
    /// How long a blessing lasts when Buff is given no duration.
    /// </summary>
    private static readonly long Hour = World.Ticks(3600);

    private readonly World world;
    private readonly StaffTools tools;
    private readonly StaffItems items;
    private readonly SkillImpact impact;
    private readonly Dictionary<string, Action<Player, string[]>> words;

    public StaffWords(World world, StaffTools tools, StaffItems items, SkillImpact impact)
    {
        (this.world, this.tools, this.items, this.impact) = (world, tools, items, impact);
        // Commands are found whatever their case. "lvl" cuts the amount to the highest level
        // before casting it, because "max" stands for 10^12, which does not fit an int.
        words = new(StringComparer.OrdinalIgnoreCase)
        {
            ["kick"] = (staff, args) => With(staff, args, target => target.Client?.Push(Pushes.ForceDisconnect, "You were signed out by the staff.")),
            ["drop"] = (staff, args) => With(staff, args, target => target.Client?.Cut()),
            ["where"] = (staff, args) => With(staff, args, target => staff.Say($"{target.Name} is at {target.X:0}, {target.Y:0}.")),
            ["who"] = (staff, args) => With(staff, args, target => tools.ShowSheet(staff, target)),
            ["tp"] = Teleport,
            ["tpme"] = (staff, args) => With(staff, args, target => tools.Teleport(target, staff.X, staff.Y)),
            ["god"] = (staff, _) => tools.ToggleGodMode(staff),
            ["heal"] = (staff, args) => With(staff, args, StaffTools.Heal),
            ["buff"] = Buff,
            ["clearbuffs"] = (staff, args) => With(staff, args, ClearBuffs),
            ["lvl"] = (staff, args) => Grow(staff, args, (target, amount) => tools.SetLevel(target, (int)Math.Min(amount, GameConstants.MaxPlayerLevel))),
            ["exp"] = (staff, args) => Grow(staff, args, (target, amount) => Rewards.GainExperience(target, Math.Max(0, amount), 0)),
            ["sp"] = (staff, args) => Grow(staff, args, tools.GiveSkillPoints),
            ["givegold"] = (staff, args) => Grow(staff, args, tools.GiveGold),
            ["giveplat"] = (staff, args) => Grow(staff, args, StaffTools.GivePlatinum),
            ["stat"] = (staff, args) => Force(staff, args, speed: false),
            ["spd"] = (staff, args) => Force(staff, args, speed: true),
            ["like"] = ForceLikes,
            ["look"] = StaffTools.ChangeLook,
            ["bag"] = (staff, args) => items.ShowBag(staff, string.Join(' ', args)),
            ["give"] = (staff, args) => items.OfferGift(staff, string.Join(' ', args)),
            ["resetlimits"] = (staff, args) => With(staff, args, StaffTools.ResetLimits),
            ["time"] = (_, args) => tools.SetTime(string.Join(' ', args)),
            ["announce"] = (_, args) => tools.Announce(string.Join(' ', args)),
            ["notice"] = (_, args) => tools.Announce(string.Join(' ', args)),
        };
    }

    /// <summary>Whether the word does something here.</summary>
    public bool Knows(string word) => words.ContainsKey(word);

    public void Run(Player staff, string? word, string argument)
    {
        if (words.TryGetValue(word ?? "", out var run))
            run(staff, argument.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        else
            staff.Say($"There is no command /{word}. Type /help for those there are.");
    }

    // Without a name staff mean themselves.
    private void With(Player staff, string[] args, Action<Player> act)
    {
        // The words are taken together as one name, so anything that is not part of it must be cut
        // off before.
        if (args.Length == 0)
            act(staff);
        else if (world.FindPlayer(string.Join(' ', args)) is { } target)
            act(target);
        else
            staff.Say($"{string.Join(' ', args)} is not in the world.");
    }

    private void Grow(Player staff, string[] args, Action<Player, long> act)
    {
        // What "max" means: the test for that word comes first and skips the parsing, so this
        // value stays.
        var amount = 1_000_000_000_000L;
        // The last word is the amount and those before it the name: "Old Tom 100k" gives 100000 to
        // Old Tom, and "100k" alone goes to the staff member.
        if (args.Length == 0 || (!args[^1].Equals("max", StringComparison.OrdinalIgnoreCase) && !Amount.TryParse(args[^1], out amount)))
            staff.Say("How much? For example 50, 100k or max.");
        else
            With(staff, args[..^1], target => act(target, amount));
    }

    private void Teleport(Player staff, string[] args)
    {
        // Two words count as a place only if both can be read as numbers; otherwise they are taken
        // as the name of a player to go to.
        if (args.Length == 2 && TryCoordinate(args[0], staff.X, out var x) && TryCoordinate(args[1], staff.Y, out var y))
            tools.Teleport(staff, x, y);
        else
            With(staff, args, target => tools.Teleport(staff, target.X, target.Y));
    }

    // "~50" is 50 from where one stands.
    private static bool TryCoordinate(string text, float here, out float value)
    {
        var relative = text.StartsWith('~');
        text = text.TrimStart('~');
        value = 0;
        // A lone "~" leaves nothing to parse and means exactly where one stands.
        if (text.Length > 0 && !float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out value))
            return false;
        // Standing at 1200, "~50" gives 1250 and "~-50" gives 1150, while "50" gives 50.
        value += relative ? here : 0;
        return true;
    }

    // [name] [skill] [duration] [level], each of which may be missing.
    private void Buff(Player staff, string[] args)
    {
        // The name is taken from the front, then the level and the duration from the back, and
        // what remains is the skill. "Tom wind walk 30m 2" is level 2 of "wind walk" on Tom for
        // 1800 seconds.
        var target = staff;
        // Only the first word is tried as a name. If nobody in the world has it, it stays and
        // becomes part of the skill's name.
        if (args.Length > 0 && world.FindPlayer(args[0]) is { } named)
            (target, args) = (named, args[1..]);
        var level = 0;
        // The level must be read before the duration, because it stands last. A word that is no
        // whole number leaves the level at 0, which means the highest.
        if (args.Length > 0 && int.TryParse(args[^1], NumberStyles.None, CultureInfo.InvariantCulture, out level))
            args = args[..^1];
        var ticks = Hour;
        // Needs a unit, so "30m" is taken and a bare "30" is not.
        if (args.Length > 0 && Amount.TrySeconds(args[^1], out var seconds))
            (ticks, args) = (World.Ticks(seconds), args[..^1]);
        // With no skill left the whole set is given, and a level typed with it has no effect.
        if (args.Length == 0)
            tools.BuffFully(target, ticks);
        else if (StaffTools.FindSkill(string.Join(' ', args)) is { } skill)
            impact.Affect(target, skill, level > 0 ? Math.Min(level, skill.MaxLevel) : skill.MaxLevel, ticks);
        else
            staff.Say($"There is no skill called {string.Join(' ', args)}.");
    }

    private void ClearBuffs(Player target)
    {
        target.Effects.ClearBuffs();
        // Clearing alone only empties the list; this call lets what depends on the effects follow.
        impact.EffectsChanged(target);
    }

    private static void Force(Player staff, string[] args, bool speed)
    {
        // Clears only the group of the command typed: "spd" alone leaves the figures set with
        // "stat" in place.
        if (args.Length == 0)
            staff.Forced.Clear(speed);
        else if (args.Length != 2 || !float.TryParse(args[1], NumberStyles.Float, CultureInfo.InvariantCulture, out var value) || !float.IsFinite(value)
            || !staff.Forced.Set(args[0], value, speed))
        {
            staff.Say($"Name one of these and its value: {ForcedStats.Names(speed)}.");
            return;
        }
        // Forced figures count only when the sheet is worked out, so it must be done again after
        // setting or clearing them.
        staff.RefreshSheet();
        staff.News |= Subject.Character;
    }

    private void ForceLikes(Player staff, string[] args)
    {
        // The flag and the value must be the last two words, and at least one must come before
        // them, so here With always gets a name. The value takes digits only, so it cannot be
        // negative.
        if (args.Length < 3 || args[^2] != "-f" || !int.TryParse(args[^1], NumberStyles.None, CultureInfo.InvariantCulture, out var value))
            staff.Say("Type /like <name> -f <value>.");
        else
            With(staff, args[..^2], target =>
            {
                // Sets the figure directly, so neither the checks on giving a like nor the staff
                // member's own likes come into it.
                target.Character.Likes.Force(value);
                target.News |= Subject.Favor;
                target.Unsaved = true;
            });
    }
}
