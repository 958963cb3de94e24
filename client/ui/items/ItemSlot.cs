using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>A square with an item in it: its icon in a frame of its colour, and in the corners what tells it from others of its kind.</summary>
internal sealed class ItemSlot : Button
{
    private static readonly Color WellColour = new(0.07f, 0.08f, 0.1f), EmptyFrame = new(0.3f, 0.34f, 0.4f);
    private static readonly Color CommonFrame = new(0.5f, 0.5f, 0.52f);

    private readonly IconLibrary icons;
    private readonly Box icon, glow;
    private readonly Label face;
    private Label? quantity, enchant, locked, letters;

    public ItemSlot(IconLibrary icons) : base("ItemSlot")
    {
        this.icons = icons;
        Radius = 7;
        Color = EmptyFrame;
        HoverTint = new(1.5f, 1.5f, 1.5f);
        PressedTint = new(1.2f, 1.2f, 1.2f);
        var well = Add(new Box(WellColour, "Well") { Radius = 5.5f }).Stretch(2, 2, 2, 2);
        glow = well.Add(new Box("Glow") { Radius = 5.5f }).Stretch();
        icon = well.Add(new Box("Icon") { Fit = Fit.Inside, Radius = 5 }).Stretch(2, 2, 2, 2);
        face = UiKit.Label(well, "", 13, align: TextAlign.Center).Stretch(2, 2, 2, 2);
    }

    /// <summary>For a ghost of the item while it is dragged.</summary>
    public Sprite? Icon => icon.Sprite;

    public void Show(ItemDef? def, InventoryItemDto item, bool isLocked = false)
    {
        Show(def, item.DefId);
        Mark(ref quantity, TextAlign.BottomRight, UiKit.Text, item.Quantity > 1 ? Short(item.Quantity) : "");
        Mark(ref enchant, TextAlign.TopLeft, UiKit.Text, item.Enchant > 0 ? $"+{item.Enchant}" : "");
        Mark(ref locked, TextAlign.TopRight, UiKit.TextDim, def != null && isLocked ? "L" : "");
        Mark(ref letters, TextAlign.BottomLeft, UiKit.TextDim, def == null ? "" : ItemTag.Letters(def, item).Trim('(', ')'));
    }

    /// <summary>A kind of item.</summary>
    /// <param name="id">Shown where there is no such kind.</param>
    public void Show(ItemDef? def, string id)
    {
        var colour = def == null ? UiKit.Text : ItemLook.ColourOf(def);
        var plain = def is { Rarity: ItemRarity.Common } && ItemCatalog.HasGrade(def);
        Color = plain ? CommonFrame : Color.Lerp(colour, Color.Black, 0.2f);
        glow.Color = colour.WithAlpha(0.04f);
        glow.LowerColor = colour.WithAlpha(0.3f);
        icon.Sprite = icons.Item(def);
        icon.Visible = icon.Sprite != null;
        face.Text = icon.Sprite != null ? "" : def == null ? Markup.Literal(id) : Abbreviations.ForItem(def);
        face.Color = colour;
        Interactable = true;
    }

    /// <summary>Nothing is in it.</summary>
    public void ShowEmpty(string caption)
    {
        ClearMarks();
        Color = EmptyFrame;
        glow.Color = Color.Clear;
        glow.LowerColor = null;
        icon.Sprite = null;
        icon.Visible = false;
        face.Text = caption;
        face.Color = UiKit.TextDim;
        Interactable = true;
    }

    /// <summary>Taken by something that is held elsewhere.</summary>
    public void ShowGhost(ItemDef def)
    {
        ClearMarks();
        Show(def, def.Id);
        Interactable = false;
    }

    private void ClearMarks()
    {
        foreach (var mark in (Span<Label?>)[quantity, enchant, locked, letters])
            if (mark != null)
                mark.Text = "";
    }

    private static string Short(int count) => count >= 10000 ? $"{count / 1000}k" : count.ToString();

    // Most slots need few of their marks, and a bag has hundreds of slots.
    private void Mark(ref Label? mark, TextAlign corner, Color colour, string text)
    {
        if (mark == null && text.Length == 0)
            return;
        mark ??= UiKit.Label(this, "", 14, colour, corner).Stretch(5, 2, 5, 2);
        mark.Style = mark.Style with { Bold = true, Wrap = false };
        mark.Outline = 0.25f;
        mark.FontSize = UiKit.Legible(14, PixelsPerUnit);
        mark.Text = text;
    }
}
