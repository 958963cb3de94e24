/*
 * Shows one token of the skill bar with its icon or letters, count, reuse time and state.
 * SkillBarPanel calls Refresh each frame for the squares in use and handles the presses through
 * Button. Refresh reads the token's content, the icon and the item count again only when their
 * source has changed, and derives the rest anew on each call. The order in the constructor is also
 * the layering: what is added later lies above.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>One square of the skill bar: what it holds, and whether that can be used now.</summary>
internal sealed class SkillSquare : Element
{
    /// <summary>
    /// The bar sets its squares 84 units apart, which leaves a gap of 6 for the rings.
    /// </summary>
    public const float Side = 78;

    private static readonly Color AutoColour = new(0.35f, 0.85f, 0.4f), ToggleColour = new(0.3f, 0.68f, 0.72f);

    private readonly GameBoot boot;
    private readonly IconLibrary icons;
    private readonly Box toggleBorder, autoBorder, marked, icon, reuse;
    private readonly Label face, key, auto, count, reuseText, cancel;
    private readonly Element delay;
    private readonly SquareButton button = new();

    private string? token;
    private SlotContent content = SlotContent.Nothing;
    /// <summary>
    /// -1 stands for no revision seen, so that the next Refresh asks for the icon.
    /// </summary>
    private int iconsSeen = -1;
    /// <summary>
    /// Compared by reference: the items are counted again when the bag hands out another array, not
    /// when an entry within it changes.
    /// </summary>
    private InventoryItemDto[]? bagSeen;
    private int bagCount;
    private Seen<int> countSeen, secondsSeen;

    public SkillSquare(GameBoot boot, IconLibrary icons) : base("Square")
    {
        (this.boot, this.icons) = (boot, icons);
        SizeDelta = new(Side, Side);
        // Both rings can show at once. The automatic one is added later and covers the inner 2
        // units, leaving 3 of the wider toggle ring visible.
        toggleBorder = Ring("ToggleBorder", 5, ToggleColour);
        autoBorder = Ring("AutoBorder", 2, AutoColour);
        Add(button).Stretch();
        marked = Ring("Marked", 3, UiKit.Accent);
        icon = button.Add(new Box("Icon") { Fit = Fit.Inside, Radius = 6, Visible = false }).Stretch(3, 3, 3, 3);
        face = Mark(20, UiKit.Text, TextAlign.Center, 2, 2);
        // Added after icon and face, so the shade darkens them; the key, the count and the other
        // marks come later and stay clear.
        reuse = button.Add(new Box(new(0.04f, 0.05f, 0.07f, 0.78f), "Reuse") { Radius = 6, Visible = false }).StretchTop(height: Side);
        key = Mark(12, UiKit.TextDim, TextAlign.TopLeft, 5, 2);
        auto = Mark(13, new(0.4f, 0.95f, 0.45f), TextAlign.BottomRight, 5, 2);
        auto.Text = "A";
        count = Mark(13, new(0.95f, 0.88f, 0.55f), TextAlign.BottomLeft, 5, 2);
        delay = UiKit.IconMark(button, UiKit.Icon.Clock).Place(Anchor.TopRight, new(-3, -3), new(14, 14));
        reuseText = Mark(22, new(1, 0.86f, 0.55f), TextAlign.Center, 0, 0);
        cancel = Mark(34, new(1, 0.35f, 0.35f), TextAlign.Center, 0, 0);
        cancel.Text = "X";
    }

    /// <summary>What the player presses.</summary>
    public Button Button => button;

    /// <summary>The key that fires the square.</summary>
    public string KeyTag { set => key.Text = value; }

    /// <summary>Its menu is open.</summary>
    public bool IsMarked { set => marked.Visible = value; }

    /// <summary>Pixels for one unit decide how large the small marks must be to be read.</summary>
    public void FitMarks(float pixelsPerUnit)
    {
        key.FontSize = UiKit.Legible(12, pixelsPerUnit);
        auto.FontSize = count.FontSize = UiKit.Legible(13, pixelsPerUnit);
    }

    /// <param name="placing">The next click puts something here, so even an empty square can be pressed.</param>
    public void Refresh(string? now, bool placing)
    {
        // A new token needs its icon and count even if neither library nor bag has changed, so
        // both memories are reset here, before the checks below.
        if (token != now)
        {
            token = now;
            content = SlotContent.Of(now);
            bagSeen = null;
            iconsSeen = -1;
        }
        if (iconsSeen != icons.Revision)
            ShowIcon();
        if (bagSeen != boot.Bag.Items)
            CountItems();

        // Needs the count from just above: an item token of which the bag holds none.
        var gone = content.ItemId != null && bagCount < 1;
        // An item must be in the bag and a skill must be learned. Other tokens, such as actions
        // and presets, need only be there, and an empty square is not usable.
        var usable = content.ItemId != null ? !gone : content.SkillId == null ? token != null : IsLearned(content.SkillId);
        var casting = boot.Casts.IsCasting && token != null && token == boot.Casts.SkillId;
        // An item that ran out stays pressable, so a long press still opens its menu; a tap on it
        // uses nothing, since the panel checks the count. A skill being cast stays pressable so
        // that a tap can cancel it.
        button.Interactable = usable || gone || placing || casting;
        icon.Color = Color.White.WithAlpha(usable ? 1 : 0.55f);
        face.Color = usable ? UiKit.Text : UiKit.TextDim;
        cancel.Visible = casting;

        auto.Visible = autoBorder.Visible = content.AutoId != null && boot.Hunt.Skills.Contains(content.AutoId);
        delay.Visible = content.AutoId != null && boot.HuntCommands.AutoDelayActive(content.AutoId);
        toggleBorder.Visible = content.ToggleKey != null && HasBuff(content.ToggleKey);
        ShowReuse(gone);
    }

    private void ShowIcon()
    {
        icon.Sprite = icons.Token(token);
        iconsSeen = icons.Revision;   // after asking, which may have brought a picture at once
        icon.Visible = icon.Sprite != null;
        // Letters stand in only as long as there is no picture.
        face.Text = icon.Visible ? "" : content.Letters;
    }

    private void CountItems()
    {
        bagSeen = boot.Bag.Items;
        count.Visible = content.ItemId != null;
        // Zero for whatever is not an item; the label is hidden then. 99 is shown as it is, 100 as
        // "99+".
        bagCount = content.ItemId == null ? 0 : boot.Bag.Count(content.ItemId);
        if (countSeen.Changed(bagCount))
            count.Text = bagCount > 99 ? "99+" : bagCount.ToString();
    }

    // The shade hangs from the upper edge and shrinks; over an item that ran out it stays.
    private void ShowReuse(bool gone)
    {
        var runs = boot.Cooldowns.TryGet(token, out var left, out var fraction);
        reuse.Visible = runs || gone;
        reuseText.Visible = runs;
        face.Visible = !runs;   // letters behind a number could not be read
        // The height follows the fraction: 0.25 gives 0.25 * 78 = 19.5 units. Without a running
        // reuse time only an item that ran out gets here, with the full side.
        if (reuse.Visible)
            reuse.Height = runs ? fraction * Side : Side;
        // Rounded up, so 2.1 seconds show as 3 and 0 does not appear while time is left. The text
        // is written only when the whole number changes.
        if (runs && secondsSeen.Changed((int)MathF.Ceiling(left)))
            reuseText.Text = ((int)MathF.Ceiling(left)).ToString();
    }

    // Nothing is known before the server has told the skills.
    private bool IsLearned(string skillId) => content.Exists && (boot.Skills.Learned.Count == 0 || boot.Skills.Learned.ContainsKey(skillId));

    /// <summary>
    /// The key is the skill's buff key, or its id where it names none, as SlotContent sets it.
    /// </summary>
    private bool HasBuff(string key)
    {
        foreach (var buff in boot.Skills.Buffs)
            if (buff.Key == key)
                return true;
        return false;
    }

    /// <summary>
    /// Negative insets put the ring outside the square. The radius grows with the width: 5 gives
    /// 10, 2 gives 7.
    /// </summary>
    private Box Ring(string name, float width, Color color) =>
        Add(new Box(name) { Border = width, BorderColor = color, Radius = 5 + width, Visible = false }).Stretch(-width, -width, -width, -width);

    /// <summary>
    /// The insets apply to both sides, and the alignment picks the corner. As children of the
    /// button the marks lie within its area.
    /// </summary>
    private Label Mark(float size, Color color, TextAlign align, float x, float y)
    {
        var label = UiKit.Label(button, "", size, color, align).Stretch(x, y, x, y);
        label.Wrap = false;
        label.Outline = 0.2f;
        return label;
    }

    /// <summary>Keeps its marks readable while it cannot be pressed.</summary>
    private sealed class SquareButton : Button
    {
        public SquareButton() : base("SkillButton")
        {
            Color = new(0.17f, 0.2f, 0.24f);
            LowerColor = new Color(0.12f, 0.14f, 0.17f);
            Radius = 7;
            Border = 1;
            BorderColor = UiKit.Border.WithAlpha(0.6f);
            HoverBorderColor = UiKit.Text.WithAlpha(0.8f);
            HoverTint = new(1.15f, 1.15f, 1.15f);
            DisabledTint = new(0.75f, 0.75f, 0.75f, 0.7f);
        }

        /// <summary>
        /// The disabled tint has an alpha of 0.7, but the content keeps 1; Refresh alone dims the
        /// icon and the letters.
        /// </summary>
        protected override float ContentAlpha => 1;
    }
}
