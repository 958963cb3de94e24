using Game.Engine;

namespace Game.Client;

/// <summary>
/// What an effect does. Opened by a click it stays until the next one; opened by the pointer it goes with it. The party
/// window shows the effects of others in it.
/// </summary>
internal sealed class BuffPopup : Box
{
    private const float TextWidth = 336, Left = 12, Top = -396, Margin = 12;

    private readonly Box backdrop;
    private readonly Label title, body;
    private object? hoverOwner;

    public BuffPopup(Element world) : base("BuffPopup")
    {
        backdrop = UiKit.Box(world, "BuffPopupBackdrop", Color.Clear).Stretch();
        backdrop.On(PointerKind.Click, _ => Close());
        backdrop.Visible = Visible = false;
        var inner = UiKit.FramePanel(this);
        this.Place(Anchor.TopLeft, new(Left, Top), new(360, 150));
        FadeIn.Add(this);
        title = UiKit.Label(inner, "", 17, UiKit.Accent).Place(Anchor.TopLeft, new(12, -10), new(TextWidth, 24));
        body = UiKit.Label(inner, "", 14).Place(Anchor.TopLeft, new(12, -38), new(TextWidth, 104));
    }

    /// <summary>Whoever filled the popup may look here whether it still shows theirs: it rises with every filling.</summary>
    public int Revision { get; private set; }

    public void Show(BuffSquare square)
    {
        if (square.Buff is not { } buff)
            return;
        var footer = buff.IsDebuff ? "(a debuff — it cannot be dismissed)"
            : HoverTip.Wanted ? "Alt+click the icon to cancel."
            : "Press and HOLD the icon to cancel.";
        Show(buff.Name, buff.Level, buff.Stacks, square.Description, buff.Seconds, footer);
    }

    public void Show(string name, int level, int stacks, string description, float seconds, string footer)
    {
        Revision++;
        hoverOwner = null;
        PassThrough = false;
        title.Text = Markup.Literal(name) + (level >= 1 ? $"   Lv.{level}" : "") + (stacks >= 2 ? $"  x{stacks}" : "");
        body.Text = (string.IsNullOrWhiteSpace(description) ? "" : Markup.Literal(description, keepLines: true) + "\n\n")
            + $"Remaining: {(seconds > 0 ? GameUi.ShortTime(seconds) : "—")}\n{footer}";
        body.Height = Math.Clamp(body.PreferredSize(TextWidth).Y, 60, 380);
        Height = body.Height + 38 + 12;
        Position = new(Left, Math.Max(Top, Height + Margin - Parent!.Height));
        backdrop.Visible = Visible = true;
        backdrop.MoveToFront();
        MoveToFront();
    }

    /// <summary>Shows something while the pointer rests on its owner. The pointer passes through the popup.</summary>
    public void Hover(object owner, Action show)
    {
        show();
        hoverOwner = owner;
        backdrop.Visible = false;
        PassThrough = true;
    }

    public void Unhover(object owner)
    {
        if (hoverOwner == owner)
            Close();
    }

    public void Close()
    {
        hoverOwner = null;
        backdrop.Visible = Visible = false;
    }
}
