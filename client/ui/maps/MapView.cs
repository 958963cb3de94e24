using System.Numerics;
using Game.Shared;

namespace Game.Client;

/// <summary>
/// Which part of the overworld the map shows, and how large. Zooming and jumps glide: <see cref="Centre"/> and
/// <see cref="Zoom"/> say where the view is going, the shown ones where it is.
/// </summary>
internal sealed class MapView
{
    public const float LargestZoom = 0.2f;

    /// <summary>From here on streets and lots are drawn.</summary>
    public const float NearZoom = 0.04f;

    private const float SmallestZoom = 0.0001f;
    private const float GlideRate = 18;   // a second

    private (float Zoom, Vector2 Centre, bool Follows) beforeTown;

    /// <summary>Units on the screen for one of the server's. 0 until the map was first shown.</summary>
    public float Zoom { get; private set; }
    public Vector2 Centre { get; private set; } = new(MapTexture.World / 2);
    public float ShownZoom { get; private set; }
    public Vector2 ShownCentre { get; private set; }

    /// <summary>The size of the view on the screen, in its own units.</summary>
    public Vector2 Size { get; private set; }

    /// <summary>Keeps the player in the middle.</summary>
    public bool Follows { get; set; } = true;

    /// <summary>The town that is looked at; none while the world is.</summary>
    public SafeZone? Town { get; private set; }

    public bool IsNear => ShownZoom >= NearZoom;

    /// <summary>Shows the whole world.</summary>
    private float FitZoom => MathF.Max(MathF.Min(Size.X, Size.Y) / MapTexture.World, SmallestZoom);

    /// <summary>Once a frame.</summary>
    /// <param name="self">The player's place, if it is on this map.</param>
    /// <param name="seconds">Since the last frame; endless for a view that has just been opened.</param>
    public void Update(Vector2 size, Vector2? self, float seconds)
    {
        var first = Zoom <= 0;
        Size = size;
        Zoom = first ? MathF.Min(3 * FitZoom, LargestZoom) : Limited(Zoom);
        if (Follows && self is { } place)
            Centre = place;
        Centre = Inside(Centre, Zoom);
        // A little below the limit, so that rounding does not end it.
        if (Zoom < NearZoom * 0.999f)
            Town = null;
        Glide(first ? 1 : 1 - MathF.Exp(-GlideRate * seconds));
    }

    /// <summary>Moves the map with the pointer, by units of the screen.</summary>
    public void Pan(Vector2 delta)
    {
        if (Zoom <= 0)
            return;
        Follows = false;
        var way = new Vector2(-delta.X, delta.Y) / ShownZoom;
        Centre += way;
        ShownCentre += way;
    }

    /// <param name="at">What lies there stays there; from the middle of the view.</param>
    public void ZoomBy(float factor, Vector2? at = null)
    {
        if (Zoom <= 0)
            return;
        var place = at is { } point ? PlaceAt(point) : default;
        Zoom = Limited(Zoom * factor);
        if (at is not { } kept)
            return;
        Follows = false;
        Centre = place - new Vector2(kept.X, -kept.Y) / Zoom;
    }

    /// <summary>The server's point at a point of the view, from its middle.</summary>
    public Vector2 PlaceAt(Vector2 point) => ShownCentre + new Vector2(point.X, -point.Y) / ShownZoom;

    public void EnterTown(SafeZone town)
    {
        if (Town == null)
            beforeTown = (Zoom, Centre, Follows);
        Town = town;
        Follows = false;
        Centre = new(town.X, town.Y);
        Zoom = Math.Clamp(MathF.Min(Size.X, Size.Y) / (town.Radius * 2.2f), NearZoom, LargestZoom);
    }

    public void LeaveTown()
    {
        if (Town == null)
            return;
        Town = null;
        Zoom = beforeTown.Zoom is > 0 and < NearZoom ? beforeTown.Zoom : 3 * FitZoom;
        (Centre, Follows) = (beforeTown.Centre, beforeTown.Follows);
    }

    private float Limited(float zoom) => zoom < FitZoom ? FitZoom : MathF.Min(zoom, LargestZoom);

    private Vector2 Inside(Vector2 centre, float zoom) =>
        new(Inside(centre.X, Size.X / 2 / zoom), Inside(centre.Y, Size.Y / 2 / zoom));

    private static float Inside(float centre, float half) =>
        2 * half >= MapTexture.World ? MapTexture.World / 2 : Math.Clamp(centre, half, MapTexture.World - half);

    // Size and centre change evenly, so that the place under the pointer rests all the way.
    private void Glide(float part)
    {
        if (MathF.Abs(ShownZoom / Zoom - 1) < 0.002f && Vector2.Distance(ShownCentre, Centre) * Zoom < 0.1f)
            part = 1;
        if (part >= 1)
        {
            (ShownZoom, ShownCentre) = (Zoom, Centre);
            return;
        }
        ShownZoom = 1 / float.Lerp(1 / ShownZoom, 1 / Zoom, part);
        ShownCentre = Vector2.Lerp(ShownCentre, Centre, part);
    }
}
