using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>The stone floors of the dungeons, which lie where the world has no other ground.</summary>
internal sealed class DungeonFloors : Component
{
    private static readonly Color Stone = new(0.3f, 0.29f, 0.27f);

    protected override void OnCreate()
    {
        foreach (var dungeon in RegionMap.Dungeons)
        {
            var floor = new FlatLayer(Stone, new(new(0, 1, 0, 0)), 0.02f, 4);
            floor.Polygon(dungeon.Outline);
            floor.Build(Node, dungeon.Id + "_fill");
        }
    }
}
