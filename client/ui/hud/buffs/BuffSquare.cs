/*
 * Draws one effect as an icon, or as letters if there is no icon, with stacks and remaining time.
 * Show stores the effect and what follows from it; Live runs on each update, sets the pulse and
 * fits the texts. The fitting is left to Live because it depends on the scale, and it is repeated
 * only after a new Show or a change of scale. A square can be shown again with another effect, so
 * Show sets everything that depends on the effect.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>One effect on the buff bar.</summary>
internal sealed class BuffSquare : Box
{
    public const float Side = 44;

    private const float EndingSeconds = 60;
    private const string Inactive =
        "INACTIVE — your weapon does not meet this skill's requirement, so it is granting nothing right now. It keeps running; equip the right weapon and it works again.";

    private static readonly Color DebuffColour = new(0.45f, 0.18f, 0.18f, 0.95f), SuppressedColour = new(0.16f, 0.16f, 0.18f, 0.95f);

    private readonly IconLibrary icons;
    private readonly Box icon, timeBack;
    private readonly Label label, time;
    private Seen<float> scaleSeen;
    private string letters = "", stacks = "";
    private bool pulses;

    public BuffSquare(IconLibrary icons) : base("Buff")
    {
        this.icons = icons;
        CatchesInput = true;
        Radius = 6;
        Border = 1;
        BorderColor = UiKit.Border.WithAlpha(0.6f);
        SizeDelta = new(Side, Side);
        icon = Add(new Box("Icon") { Fit = Fit.Inside, Radius = 4 }).Stretch(3, 3, 3, 3);
        label = UiKit.Label(this, "", 14, align: TextAlign.Center).Place(Anchor.Top, new(0, -3), new(42, 20));
        label.Wrap = false;
        label.Outline = 0.2f;
        timeBack = UiKit.Box(this, "TimeBack", Color.Black.WithAlpha(0.62f), blocksInput: false).Place(Anchor.Bottom, new(0, 2), new(40, 14));
        timeBack.Radius = 3;
        time = UiKit.Label(this, "", 11, UiKit.TextDim, TextAlign.Center).Place(Anchor.Bottom, new(0, 3), new(42, 14));
        time.Wrap = false;
        Updated += Live;
    }

    /// <summary>
    /// Null until the first Show.
    /// </summary>
    public BuffView? Buff { get; private set; }

    /// <summary>
    /// A suppressed effect puts the notice in front of its own description, or shows the notice
    /// alone if that is blank.
    /// </summary>
    public string Description => Buff is not { Suppressed: true } ? Buff?.Description ?? ""
        : string.IsNullOrWhiteSpace(Buff.Description) ? Inactive : $"{Inactive}\n\n{Buff.Description}";

    public void Show(BuffView buff)
    {
        Buff = buff;
        Color = buff.Suppressed ? SuppressedColour : buff.IsDebuff ? DebuffColour : UiKit.PanelLight;
        icon.Sprite = icons.Skill(buff.IconId);
        icon.Visible = icon.Sprite != null;
        icon.Color = buff.Suppressed ? new(0.5f, 0.5f, 0.5f, 0.6f) : Color.White;
        label.Color = Color.White.WithAlpha(buff.Suppressed ? 0.4f : 1);
        stacks = buff.Stacks >= 2 ? $"x{buff.Stacks}" : "";
        // Depends on the icon's visibility, so the sprite has to be set first. Letters stand in
        // only while there is no sprite.
        letters = icon.Visible ? "" : Abbreviations.For(buff.Name);
        time.Text = GameUi.ShortTime(buff.Seconds);
        scaleSeen = default;   // the letters are fitted again
        // Only a working buff with at most 60 seconds left pulses. Zero and negative times are
        // left out, as a negative one means that there is no end.
        pulses = buff is { IsDebuff: false, Suppressed: false, Seconds: > 0 and <= EndingSeconds };
    }

    private void Live()
    {
        // Swings between 1 and 0.3, once for each unit of the interface's time. All squares use
        // the same clock and so pulse in step.
        Alpha = pulses ? 0.65f + 0.35f * (float)Math.Cos(Math.Tau * Ui!.Time) : 1;
        if (!scaleSeen.Changed(PixelsPerUnit))
            return;
        // Escaped for display only. The shortening below cuts the raw letters and escapes them
        // afterwards, so it cannot cut through an escape.
        var name = Markup.Literal(letters);
        label.Text = letters.Length > 0 && stacks.Length > 0 ? $"{name} {stacks}" : name + stacks;
        label.FontSize = UiKit.Legible(14, PixelsPerUnit);
        // Shrinks the text to 40 units but does not enlarge it: a width of 80 halves the size. The
        // inner Max keeps an empty text from dividing by zero.
        label.FontSize *= Math.Min(1, (Side - 4) / Math.Max(1, label.PreferredSize().X));
        // Letters do not shrink below what can be read. What has no room goes: first the stacks, then the last letters and the time.
        for (var shown = letters.Length; shown > 0 && label.PreferredSize().X > Side; shown--)
            label.Text = Markup.Literal(letters[..shown]);
        // Keeps the size from before the shrinking, which the height check below needs.
        var line = time.FontSize = UiKit.Legible(11, PixelsPerUnit);
        time.FontSize *= Math.Min(1, (Side - 4) / Math.Max(1, time.PreferredSize().X));
        // The time is shown only if two such lines fit into the height of 44, so up to size 22,
        // and its text fits the width.
        time.Visible = 2 * line <= Side && time.PreferredSize().X <= Side;
        timeBack.Visible = icon.Visible && time.Visible && time.Text.Length > 0;
    }
}
