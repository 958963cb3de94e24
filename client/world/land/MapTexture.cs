using System.Numerics;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>
/// The picture of the overworld for the maps, north at the top. It is painted once, on a thread of its own; until then the
/// maps show as much as there is.
/// </summary>
internal sealed class MapTexture
{
    public const float World = GameConstants.ZoneWidth;
    private const float SecondsBetweenUploads = 0.3f;

    private readonly Clock clock;
    private readonly MapPainter painter = new();
    private Thread? work;
    private bool shownWhole;
    private double uploadAt;

    public MapTexture(Clock clock)
    {
        this.clock = clock;
        Texture = new Texture(new Picture(MapPainter.Size, MapPainter.Size, painter.Pixels), mipmaps: true);
    }

    public Texture Texture { get; }
    public bool Ready => shownWhole;

    /// <summary>Where a place lies in the texture, 0 to 1 each way, v upwards.</summary>
    public static Vector2 Uv(float x, float y) => new(x / World, 1 - y / World);

    public static bool InOverworld(float x, float y) => x is >= 0 and <= World && y is >= 0 and <= World;

    /// <summary>Once a frame: begins the painting and shows how far it is.</summary>
    public void Step()
    {
        if (shownWhole || clock.RealTime < uploadAt)
            return;
        if (work == null)
        {
            work = new(painter.Paint) { Name = "Map", IsBackground = true, Priority = ThreadPriority.BelowNormal };
            work.Start();
        }
        shownWhole = painter.IsDone;
        uploadAt = clock.RealTime + SecondsBetweenUploads;
        Texture.Update();
    }
}
