using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>The colours by which the maps and the towns' grounds tell lots apart.</summary>
internal static class LotColours
{
    public static Color Of(LotKind kind) => kind switch
    {
        LotKind.Shop => new(0.33f, 0.42f, 0.5f),
        LotKind.Church => new(0.48f, 0.32f, 0.44f),
        LotKind.Craft => new(0.52f, 0.37f, 0.22f),
        LotKind.Yard => new(0.31f, 0.25f, 0.17f),
        LotKind.Guild => new(0.27f, 0.45f, 0.37f),
        LotKind.Shrine => new(0.58f, 0.55f, 0.36f),
        _ => new(0.3f, 0.33f, 0.35f),
    };
}
