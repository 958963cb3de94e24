using System.Numerics;
using System.Runtime.InteropServices;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>Dots for people on a map. They are drawn by this one element, since all of them change every frame.</summary>
internal sealed class MapDots() : Element("Dots")
{
    private static readonly Color Rim = new(0.04f, 0.05f, 0.06f, 0.75f);

    private readonly List<Dot> dots = new(128);
    private int above;

    public void Restart()
    {
        dots.Clear();
        above = 0;
    }

    /// <param name="onTop">Party members are never hidden by a crowd.</param>
    public void Show(EntityDto entity, Vector2 at, float size, Color color, bool onTop)
    {
        var dot = new Dot(entity, at, size, color);
        if (onTop)
            dots.Add(dot);
        else
            dots.Insert(above++, dot);
    }

    /// <summary>Whose dot is nearest to a point, and nearer than the reach.</summary>
    public EntityDto? Nearest(Vector2 point, float reach)
    {
        EntityDto? found = null;
        var best = reach * reach;
        foreach (ref readonly var dot in CollectionsMarshal.AsSpan(dots))
        {
            var distance = Vector2.DistanceSquared(dot.At, point);
            if (distance < best)
                (found, best) = (dot.Entity, distance);
        }
        return found;
    }

    protected override void Draw(Painter painter, Rect rect)
    {
        foreach (ref readonly var dot in CollectionsMarshal.AsSpan(dots))
            painter.Dot(dot.At, dot.Size / 2 + 1, dot.Color, 1, Rim);
    }

    private readonly record struct Dot(EntityDto Entity, Vector2 At, float Size, Color Color);
}
