/*
 * Shows a small text box near the pointer once it has rested on an element for the delay. Add ties
 * handlers to the element that share two captured variables, the open box and the time of entry.
 * Each update opens the box when it is due and hands it to Follow, which fades and places it,
 * until the exit handler destroys it.
 */
using System.Numerics;
using Game.Engine;

namespace Game.Client;

/// <summary>A small text beside the pointer, while it rests on an element.</summary>
internal static class Tooltip
{
    private const float Delay = 0.35f, FadeSeconds = 0.12f;
    private const float MaxWidth = 320;

    /// <summary>The text is asked for when the tip opens; an empty one shows nothing.</summary>
    public static void Add(Element element, Func<string> text)
    {
        Box? tip = null;
        // Infinity means that nothing is waiting: the time minus it is minus infinity, so the
        // update returns early.
        var enteredAt = double.PositiveInfinity;
        HoverTip.Add(element, () => enteredAt = element.Ui!.Time, () =>
        {
            enteredAt = double.PositiveInfinity;
            tip?.Destroy();
            tip = null;
        });
        element.Updated += () =>
        {
            var shownFor = (float)(element.Ui!.Time - enteredAt) - Delay;
            if (shownFor < 0)
                return;
            tip ??= Open(element, text());
            // An empty text or a missing canvas ends the wait; otherwise text() would run again
            // every frame until the pointer left.
            if (tip == null)
                enteredAt = double.PositiveInfinity;
            else
                Follow(tip, element.Ui, Math.Min(1, shownFor / FadeSeconds));
        };
    }

    private static Box? Open(Element element, string text)
    {
        if (text.Length == 0 || element.FindInParents<Canvas>() is not { } canvas)
            return null;
        var tip = canvas.Add(new Box("Tooltip")
        {
            Color = UiKit.Panel with { A = 0.97f },
            Radius = 6,
            Border = 1,
            BorderColor = UiKit.Border,
            Shadow = 10,
            FitContent = true,
            PassThrough = true,
            Layer = 950,
        });
        var label = tip.Add(new Label(text, 14, UiKit.Text));
        var size = label.PreferredSize(MaxWidth);
        label.Stretch(10, 7, 10, 7);
        // Position is the tip's top left corner, measured from the canvas's bottom left, and
        // Follow counts on that.
        tip.Place(Anchor.BottomLeft, Anchor.TopLeft, default, size + new Vector2(20.5f, 14));
        return tip;
    }

    private static void Follow(Box tip, Ui ui, float alpha)
    {
        tip.Alpha = alpha;
        var canvas = tip.Parent!;
        if (!canvas.TryFromScreen(ui.Input.MousePosition, out var at))
            return;
        // Below and right of the pointer, turned to the other side at the screen's edges.
        var (size, room) = (tip.Size, canvas.Size);
        // With a canvas 800 wide, a tip of 200 and the pointer at 700, the right edge would be
        // 916, so x becomes 492.
        var x = at.X + 16 + size.X > room.X ? at.X - 8 - size.X : at.X + 16;
        var y = at.Y - 20 - size.Y < 0 ? at.Y + 8 + size.Y : at.Y - 20;
        tip.Position = new(Math.Clamp(x, 0, Math.Max(0, room.X - size.X)), Math.Clamp(y, size.Y, room.Y));
    }
}
