using System.Numerics;
using static Game.Content.Shapes;

namespace Game.Content;

/// <summary>The buildings of towns and fields. The numbers in a name are its footprint in metres.</summary>
internal static class Buildings
{
    public static Model Cottage() => new House(1)
        .Footing(3.5f, 3.3f)
        .Storey(3.4f, 3.2f, 0.3f, 2.1f, Walling.Timber)
        .Roof(3.4f, 3.2f, 2.4f, 1.9f, Roofing.Thatch, ridgeAlongX: true)
        .Door(0.55f, 1.6f)
        .Window(-0.85f, 1.15f, 1.6f, shutters: Palette.Teal, flowers: true)
        .Window(-1.7f, 1.2f, 0, turn: -90, shutters: Palette.Teal)
        .Window(1.7f, 1.2f, 0.1f, turn: 90, shutters: Palette.Teal)
        .Window(0.2f, 1.2f, -1.6f, turn: 180)
        .Chimney(-1.2f, -0.75f, 4.7f, 2.6f)
        .Barrel(1.45f, 1.95f, 0.8f)
        .Model();
}
