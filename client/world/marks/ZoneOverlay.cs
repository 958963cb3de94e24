using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>Discs on the ground that show where mobs live, from green to red by their level. Made when they are first shown.</summary>
internal sealed class ZoneOverlay : Component
{
    private const float TopLevel = 80;

    private static readonly Color Low = new(0.25f, 0.55f, 0.25f), Middle = new(0.7f, 0.68f, 0.2f), High = new(0.65f, 0.2f, 0.2f);

    public static Color ColourFor(int level)
    {
        var part = Math.Clamp(level / TopLevel, 0, 1);
        return part < 0.5f ? Color.Lerp(Low, Middle, part * 2) : Color.Lerp(Middle, High, part * 2 - 1);
    }

    protected override void Start()
    {
        foreach (var zone in WorldMap.SpawnZones)
        {
            if (RegionMap.At(zone.X, zone.Y) is { Kind: RegionKind.Field })
                continue;   // the maps show those in their own way
            var disc = Node.AddChild($"Zone {zone.MinLevel}-{zone.MaxLevel}");
            disc.Position = WorldMapper.ToScene(zone.X, zone.Y) with { Y = 0.01f };
            disc.Scale = new(2 * zone.Radius * WorldMapper.Scale, 0.005f, 2 * zone.Radius * WorldMapper.Scale);
            disc.Add(new MeshRenderer(Shapes.Cylinder, new Material(Shader.Unlit) { Colour = ColourFor(zone.MaxLevel) })
            {
                Layer = DrawLayer.Flat, CastsShadow = false, ReceivesShadow = false,
            });
        }
    }
}
