/*
 * Shows name, health, mana, traits and debuffs of the current target, with buttons for what its
 * kind allows. Refresh looks the target up among the entities of the scene first and among the
 * party members only if it is not there, then hands it to the matching Show overload. Those fill
 * the same controls, so each must set the visibility of whatever the other may have left on. The
 * buttons do not keep a target; OnTarget reads the current one at the click.
 */
using System.Globalization;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>Whom the player has targeted, and what can be done with it. A party member is shown even out of sight.</summary>
internal sealed class TargetPanel : Box
{
    private static readonly Color DebuffColour = new(0.88f, 0.54f, 0.54f);

    private readonly GameBoot boot;
    private readonly Gauge hp, mp;
    private readonly Label title, detail, debuffs;
    private readonly Button attack, info, talk;
    private Seen<(Guid? Id, object? Shown, object Buffs, float PixelsPerUnit)> seen;
    /// <summary>
    /// The target of the last fill. It still holds the old id while Show runs, so the gauges are
    /// told to jump for a new target but not for later changes of the same one.
    /// </summary>
    private Guid? shownId;

    /// <param name="openDetails">Opens the window with everything known about the target.</param>
    public TargetPanel(GameBoot boot, Action openDetails) : base("TargetPanel")
    {
        this.boot = boot;
        var inner = UiKit.FramePanel(this);
        this.Place(Anchor.Top, new(0, -48), new(300, 186));
        Visible = false;
        FadeIn.Add(this);
        // Closing only clears the target; the next Refresh then finds nobody and hides the panel.
        // The returned value pushes the rows below down.
        var top = UiKit.WindowChrome(this, "Target", () => boot.Target.TargetId = null);
        title = (Label)UiKit.TitleBar(this)!.Find("TitleLabel")!;
        title.Stretch(14, 0, 60, 0);

        hp = new Gauge(inner, UiKit.Hp, 13);
        hp.Bar.Place(Anchor.TopLeft, new(12, -6 - top), new(276, 22));
        mp = new Gauge(inner, UiKit.Mp, 12);
        mp.Bar.Place(Anchor.TopLeft, new(12, -28 - top), new(276, 18));
        detail = Line(inner, 14, -48 - top);
        debuffs = Line(inner, 13, -70 - top);
        debuffs.Color = DebuffColour;
        attack = UiKit.TextButton(inner, "Attack", () => OnTarget(boot.Targeting.AttackOrFollow), 14)
            .Place(Anchor.BottomLeft, new(10, 8), new(88, 28));
        info = UiKit.TextButton(inner, "Info", openDetails, 14).Place(Anchor.BottomLeft, new(104, 8), new(88, 28));
        // Info and Talk share one place. Info is visible for mobs only and Talk for NPCs only, so
        // they do not cover each other.
        talk = UiKit.TextButton(inner, "Talk", () => OnTarget(boot.Movement.ApproachAndTalk), 14).Place(Anchor.BottomLeft, new(104, 8), new(88, 28));
    }

    /// <summary>Runs every frame, also while the panel is hidden.</summary>
    public void Refresh()
    {
        var id = boot.Target.TargetId;
        var state = id is { } target ? boot.Session.Scene.Entities?.States.GetValueOrDefault(target) : null;
        var member = state == null && id is { } distant ? boot.Social.FindMember(distant) : null;
        Visible = state != null || member != null;
        // The scale belongs to the key because SetName chooses the font size by measured width,
        // which has to be done again when the scale changes.
        if (!Visible || !seen.Changed((id, (object?)state ?? member, boot.Target.Buffs, PixelsPerUnit)))
            return;
        if (state != null)
            Show(state);
        else
            Show(member!);
        // Must come after Show, which compares the old value with the current target.
        shownId = id;
    }

    private void Show(EntityDto state)
    {
        SetName(Markup.Literal(state.Name) + (state.Dead ? "   (dead)" : ""));
        Show(hp, state.Hp, state.MaxHp);
        // Mana is shown for other players that have any, not for mobs, NPCs or the player's own
        // character.
        mp.Bar.Visible = state is { Kind: EntityKind.Player, MaxMp: > 0 } && state.Id != boot.Session.SelfId;
        if (mp.Bar.Visible)
            Show(mp, state.Mp, state.MaxMp);
        detail.Text = Describe(state);
        // Only debuffs are listed, shortened to save room: three stacks of "Poison" give "Poisx3".
        var names = boot.Target.Buffs.Where(buff => buff.IsDebuff)
            .Select(buff => Markup.Literal(Abbreviate(buff.Name)) + (buff.Stacks > 1 ? $"x{buff.Stacks}" : ""));
        debuffs.Text = string.Join("  ", names);
        debuffs.Visible = debuffs.Text.Length > 0;
        attack.Visible = state is { Kind: EntityKind.Mob, Dead: false };
        info.Visible = state.Kind == EntityKind.Mob;
        talk.Visible = state.Kind == EntityKind.Npc;
    }

    private void Show(PartyMemberDto member)
    {
        SetName(Markup.Literal(member.Name));
        Show(hp, member.Hp, member.MaxHp);
        mp.Bar.Visible = member.MaxMp > 0;
        if (mp.Bar.Visible)
            Show(mp, member.Mp, member.MaxMp);
        detail.Text = $"{(string.IsNullOrEmpty(member.ClassName) ? "Party" : Markup.Literal(member.ClassName))}: {member.Level}   (out of sight)";
        debuffs.Text = "";
        debuffs.Visible = attack.Visible = info.Visible = talk.Visible = false;
    }

    private void Show(Gauge gauge, int value, int max)
    {
        gauge.Show(value, max, jump: shownId != boot.Target.TargetId);
        // A maximum below 1 leaves the label empty instead of showing something like "0 / 0".
        gauge.Label.Text = max < 1 ? "" : string.Create(CultureInfo.InvariantCulture, $"{value:N0} / {max:N0}");
    }

    // A long name is set smaller before it is cut.
    private void SetName(string text)
    {
        title.Text = text;
        // Starts at 22 again for each name, so a short name after a long one is large again. It
        // stops at 16 even if the text is still too wide.
        for (title.FontSize = 22; title.FontSize > 16 && title.PreferredSize().X > title.Width; title.FontSize--)
        {
        }
    }

    private static string Describe(EntityDto state)
    {
        var parts = new List<string>();
        if (state.Title.Length > 0)
            parts.Add(Markup.Colored(Markup.Literal(state.Title), EntityColours.TitleOf(state.TitleColor)));
        switch (state.Kind)
        {
            case EntityKind.Mob:
                // Remembers how many parts the title took, so that "Passive" is added exactly when
                // neither of the two checks below added anything. A level 5 mob titled "Guard"
                // with no clan and no aggression gives "Mob: 5, Guard, Passive", with the title
                // coloured.
                var manners = parts.Count;
                if (state.Aggressive)
                    parts.Add("Aggressive");
                if (state.SocialClan.Length > 0)
                    parts.Add($"Social ({Markup.Literal(state.SocialClan)})");
                if (parts.Count == manners)
                    parts.Add("Passive");
                return $"Mob: {state.Level}, {string.Join(", ", parts)}";
            case EntityKind.Npc:
                return parts.Count == 0 ? "NPC" : "NPC: " + string.Join(", ", parts);
            default:
                // Put in front of the title, if there is one.
                parts.Insert(0, "Vagabond");
                return "Player: " + string.Join(", ", parts);
        }
    }

    /// <summary>"Armor Break" gives AB, "Poison" gives Pois.</summary>
    internal static string Abbreviate(string? name)
    {
        if (string.IsNullOrEmpty(name))
            return "";
        // Apostrophes and hyphens split words too, so "King's Curse" gives KSC. With fewer than
        // two initials the name itself is used, cut to four characters; "Burn" stays whole.
        var letters = string.Concat(name.Split([' ', '\'', '-'], StringSplitOptions.RemoveEmptyEntries).Select(word => char.ToUpperInvariant(word[0])));
        return letters.Length >= 2 ? letters : name.Length < 5 ? name : name[..4];
    }

    private void OnTarget(Action<Guid> act)
    {
        // The target may be gone by the time of the click; then nothing happens.
        if (boot.Target.TargetId is { } id)
            act(id);
    }

    private static Label Line(Element inner, float size, float y)
    {
        var line = UiKit.Label(inner, "", size).Place(Anchor.TopLeft, new(12, y), new(276, 20));
        line.Style = line.Style with { Wrap = false, Overflow = TextOverflow.Ellipsis };
        return line;
    }
}
