namespace Game.Shared;

public enum TownShape
{
    /// <summary>Three gates.</summary>
    Y = 0,

    /// <summary>Four gates.</summary>
    X = 1,
}

public enum LotKind
{
    House = 0,
    Shop = 1,
    Church = 2,
    Craft = 3,
    Yard = 4,
    Guild = 5,
    Shrine = 6,
}

/// <summary>A rectangular building lot. Its own axes are the world's, turned by the angle from +X toward +Y.</summary>
public readonly record struct TownLot(Vec2 Centre, float W, float H, float AngleDeg, LotKind Kind, string Label);

/// <summary>A straight road, or a footpath, of the given full width.</summary>
public readonly record struct TownStrip(Vec2 A, Vec2 B, float Width, bool Path);

/// <param name="Angle">The direction from the town's centre in radians, not wrapped into one turn.</param>
public readonly record struct TownGate(Vec2 Centre, float Angle);

/// <summary>The streets, lots and gates of one town, in world positions.</summary>
/// <param name="Roads">One road for each gate, in gate order, then the footpaths.</param>
public sealed record TownPlan(
    string TownId,
    TownShape Shape,
    Vec2 Centre,
    float PlazaRadius,
    TownStrip[] Roads,
    TownLot[] Lots,
    TownGate[] Gates);
