using System.Numerics;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>The picture of the overworld for the maps, north at the top. It is painted once, on a thread of its own.</summary>
internal sealed class MapTexture
{
    public const float World = GameConstants.ZoneWidth;

    private Thread? work;
    private volatile Picture? painted;

    /// <summary>None until it is painted.</summary>
    public Texture? Texture { get; private set; }

    /// <summary>Where a place lies in the texture, 0 to 1 each way, v upwards.</summary>
    public static Vector2 Uv(float x, float y) => new(x / World, 1 - y / World);

    public static bool InOverworld(float x, float y) => x is >= 0 and <= World && y is >= 0 and <= World;

    /// <summary>Once a frame: begins the painting, and takes the picture over when it is done.</summary>
    public void Step()
    {
        if (Texture != null)
            return;
        if (work == null)
        {
            work = new(Paint) { Name = "Map", IsBackground = true, Priority = ThreadPriority.BelowNormal };
            work.Start();
        }
        if (painted is not { } picture)
            return;
        Texture = new Texture(picture, mipmaps: true, keeps: false);
        painted = null;
    }

    private void Paint()
    {
        var painter = new MapPainter();
        painter.Paint();
        painted = new(MapPainter.Size, MapPainter.Size, painter.Pixels);
    }
}
