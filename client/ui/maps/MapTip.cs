/*
 * Shows the name of whatever the pointer is over, asking the minimap first and the world map when
 * that gives nothing, and hides when neither has one.
 */
using System.Numerics;
using Game.Engine;

namespace Game.Client;

/// <summary>Names whom the player points at on a map.</summary>
internal sealed class MapTip : Box
{
    private const float WidestText = 400, Gap = 14;

    private readonly Minimap minimap;
    private readonly WorldMapWindow map;
    private readonly Label label;
    private Vector2 size;

    public MapTip(Minimap minimap, WorldMapWindow map) : base("MapTip")
    {
        (this.minimap, this.map) = (minimap, map);
        UiKit.FramePanel(this);
        PassThrough = true;
        Visible = false;
        // Players chose these names.
        label = Children[0].Add(new Label("", 14, UiKit.Text, TextAlign.Center) { RichText = false }).Stretch(8, 4, 8, 4);
    }

    /// <summary>Once a frame.</summary>
    public void Refresh()
    {
        var pointer = Ui!.Input.MousePosition;
        var tip = HoverTip.Wanted && minimap.NameAt(pointer) is { } name ? (name, pointer) : map.Tip(pointer);
        if (tip is not ({ } text, var at))
        {
            Visible = false;
            return;
        }
        if (label.Text != text)
        {
            label.Text = text;
            // The added 18 by 10 makes room for the label's margins, 8 and 4 on each side, and for
            // the frame of one unit: 2 * 8 + 2 and 2 * 4 + 2.
            size = Vector2.Min(label.PreferredSize(WidestText), new(WidestText, float.MaxValue)) + new Vector2(18, 10);
        }
        ScreenCard.Place(this, size, at, Gap);
        if (Visible)
            return;
        // Comes to the front only on turning visible, not in every frame.
        Visible = true;
        MoveToFront();
    }
}
