using System.Numerics;
using Game.Engine;

namespace Game.Client;

/// <summary>Small cards that explain what lies at a point of the screen.</summary>
internal static class ScreenCard
{
    /// <summary>Puts a card above and right of a point, or on the other side where there is no room. It never leaves its parent.</summary>
    public static void Place(Element card, Vector2 size, Vector2 screenPoint, float gap)
    {
        if (card.Parent is not { } parent || !parent.TryFromScreen(screenPoint, out var at))
            return;
        // The parent's own space begins at its pivot.
        var room = parent.Rect;
        var (x, pivotX) = Along(at.X, size.X, room.X, room.Right, gap);
        var (y, pivotY) = Along(at.Y, size.Y, room.Y, room.Top, gap);
        card.Place(parent.Pivot, new(pivotX, pivotY), new(x, y), size);
    }

    private static (float At, float Pivot) Along(float point, float size, float from, float to, float gap) =>
        point + gap + size <= to
            ? (MathF.Max(point + gap, from), 0)
            : (MathF.Max(MathF.Min(point - gap, to), from + size), 1);
}
