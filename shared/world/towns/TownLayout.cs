/*
 * Turns a town's zone into a plan of streets, lots and gates in world positions. ShapeOf picks
 * template and turn by the town's id, Build fills the plan, and the template's points pass through
 * At, which turns them and moves them to the town. The plans are built together on first use and
 * kept, so PlanOf and GateToward read the same objects on later calls. The points of XDoor and
 * YDoor stay relative until they are given to At.
 */
namespace Game.Shared;

/// <summary>
/// Lays out the towns: two templates, one for each <see cref="TownShape"/>, turned about the town's centre.
/// Only the gates' distance follows the town's size.
/// </summary>
public static class TownLayout
{
    /// <summary>
    /// XPaths begins at half of this width, 270 / 2 = 135, where the road's edge lies. The number
    /// is written out there, so a new width must be carried over by hand; YPaths does the same with
    /// 210 / 2 = 105.
    /// </summary>
    public const float XRoadWidth = 270;
    public const float YRoadWidth = 210;
    public const float PathWidth = 70;

    /// <summary>Where town NPCs stand in a town with four gates, relative to its centre.</summary>
    public static class XDoor
    {
        /// <summary>
        /// The points before the shops stand 50 outside their lots: the Apothecary lot begins at x
        /// 650 - 540 / 2 = 380, its point is at 330. When a lot moves, its point has to follow.
        /// </summary>
        public static Vec2 Gatekeeper => new(0, -100);
        public static Vec2 Shrine => new(-330, 120);
        public static Vec2 Church1 => new(-560, -1500);
        public static Vec2 Church2 => new(-560, -1100);
        public static Vec2 Church3 => new(-560, -700);
        public static Vec2 ChurchNorth => new(-1100, -1750);
        public static Vec2 Arms1 => new(330, -1300);
        public static Vec2 Arms2 => new(330, -900);
        public static Vec2 Apothecary => new(330, -500);
        public static Vec2 Assayer => new(330, -300);
        public static Vec2 Steward => new(1000, -700);
        public static Vec2 Keeper => new(650, 330);
        public static Vec2 KeeperSide => new(330, 560);
        public static Vec2 Crafter => new(-940, 930);
        public static Vec2 Anvil => new(-940, 1180);
        public static Vec2 CraftWest1 => new(-1400, 450);
        public static Vec2 CraftWest2 => new(-1400, 700);
        public static Vec2 CraftWest3 => new(-1400, 1400);
        public static Vec2 Guild => new(370, -2200);
    }

    /// <summary>Where town NPCs stand in a town with three gates, relative to its centre.</summary>
    public static class YDoor
    {
        public static Vec2 Guild => new(0, -550);
        public static Vec2 Gatekeeper => new(0, -150);
        public static Vec2 Shrine => new(-370, 60);
        public static Vec2 Keeper => new(370, 280);
        public static Vec2 Apothecary => new(-170, 500);
        public static Vec2 Arms1 => new(170, 720);
        public static Vec2 Arms2 => new(170, 940);
    }

    private const float Pi = 3.1415927f;
    private const float FullTurn = 6.2831855f;

    // cos 22.5°: a gate stands in the middle of an edge of the town's octagon.
    private const float GateDistance = 0.9238795f;

    // Lots: centre, width, height, turn, kind, sign. All relative to the town's centre.
    private static readonly TownLot[] XLots =
    [
        // The first two cross and make one church.
        new(new(-1110, -1100), 300, 1100, 0, LotKind.Church, "Church"),
        new(new(-1110, -1100), 1000, 400, 0, LotKind.Church, ""),
        new(new(740, -1175), 720, 650, 0, LotKind.Shop, "Arms & Armour"),
        new(new(650, -480), 540, 440, 0, LotKind.Shop, "Apothecary"),
        new(new(650, 600), 540, 440, 0, LotKind.Shop, "Keeper"),
        new(new(-940, 630), 820, 500, 0, LotKind.Craft, "Crafthall"),
        new(new(-940, 1175), 420, 350, 0, LotKind.Yard, ""),
        new(new(-360, 300), 220, 220, 45, LotKind.Shrine, "Shrine"),
        new(new(660, -2200), 480, 400, 0, LotKind.Guild, "Adventurers Guild"),
        new(new(1490, -1350), 380, 300, 0, LotKind.House, ""),
        new(new(1570, -755), 340, 290, 0, LotKind.House, ""),
        new(new(1330, 600), 360, 300, 0, LotKind.House, ""),
        new(new(1430, 1100), 360, 300, 0, LotKind.House, ""),
        new(new(640, 1450), 380, 300, 0, LotKind.House, ""),
        new(new(-1820, 1500), 360, 300, 0, LotKind.House, ""),
        new(new(-620, 1650), 360, 300, 0, LotKind.House, ""),
        new(new(-1980, -360), 340, 280, 0, LotKind.House, ""),
        new(new(-440, -2160), 320, 280, 0, LotKind.House, ""),
        new(new(620, 2140), 340, 280, 0, LotKind.House, ""),
        new(new(-630, 2190), 340, 280, 0, LotKind.House, ""),
    ];

    /// <summary>
    /// A path to a building ends at the lot's edge: the church's wide arm reaches from -1110 to
    /// -1110 + 500 = -610. The path to (-940, 930) ends between the Crafthall, which reaches to y
    /// 880, and the yard, which begins at 1000.
    /// </summary>
    private static readonly (Vec2 From, Vec2 To)[] XPaths =
    [
        (new(-135, -1100), new(-610, -1100)),
        (new(135, -1100), new(380, -1100)),
        (new(135, -450), new(380, -450)),
        (new(650, 135), new(650, 380)),
        (new(-135, 930), new(-940, 930)),
        (new(135, -2200), new(420, -2200)),
    ];

    /// <summary>
    /// These positions do not shrink with the town, so the nearest gates must leave room for them:
    /// Stonewatch has its gates at 2000 * 0.924 = 1848, and the outermost houses reach to y 1550 +
    /// 100 = 1650.
    /// </summary>
    private static readonly TownLot[] YLots =
    [
        new(new(0, -800), 460, 400, 0, LotKind.Guild, "Adventurers Guild"),
        new(new(-590, 70), 340, 300, 0, LotKind.Shrine, "Shrine"),
        new(new(590, 280), 340, 300, 0, LotKind.Shop, "Keeper"),
        new(new(-390, 530), 340, 300, 0, LotKind.Shop, "Apothecary"),
        new(new(440, 810), 440, 420, 0, LotKind.Shop, "Arms & Armour"),
        new(new(370, 1260), 260, 220, 0, LotKind.House, ""),
        new(new(360, 1550), 240, 200, 0, LotKind.House, ""),
        new(new(-360, 910), 280, 220, 0, LotKind.House, ""),
        new(new(-350, 1250), 260, 200, 0, LotKind.House, ""),
        new(new(-370, 1550), 260, 200, 0, LotKind.House, ""),
        new(new(-1000, -460), 240, 200, 45, LotKind.House, ""),
        new(new(1000, -460), 240, 200, -45, LotKind.House, ""),
        new(new(-620, -1000), 230, 190, 45, LotKind.House, ""),
        new(new(620, -1000), 230, 190, -45, LotKind.House, ""),
    ];

    private static readonly (Vec2 From, Vec2 To)[] YPaths =
    [
        (new(0, -330), new(0, -600)),
        (new(-105, 60), new(-420, 60)),
        (new(105, 280), new(420, 280)),
        (new(-105, 530), new(-220, 530)),
        (new(105, 820), new(220, 820)),
    ];

    /// <summary>
    /// Lazy, so that Towns.All is not read before somebody asks for a plan; the factory runs once
    /// even when the first calls are concurrent. The plans keep the order of Towns.All.
    /// </summary>
    private static readonly Lazy<TownPlan[]> Built = new(() => [.. Towns.All.Where(HasPlan).Select(Build)]);

    public static IReadOnlyList<TownPlan> Plans => Built.Value;

    /// <summary>
    /// Null, an unknown id and a zone without a plan all give null.
    /// </summary>
    public static TownPlan? PlanOf(string? townId) => Array.Find(Built.Value, plan => plan.TownId == townId);

    public static bool HasPlan(SafeZone zone) => !zone.DungeonEntrance && zone.Id != "outpost_training";

    /// <summary>
    /// The id is not checked: whatever is not named here, even an unknown id, counts as a town with
    /// four gates and no turn.
    /// </summary>
    public static (TownShape Shape, float TurnDegrees) ShapeOf(string townId) => townId switch
    {
        "town_stonewatch" => (TownShape.Y, 0),
        "castle_ironreach" => (TownShape.Y, 180),
        _ => (TownShape.X, 0),
    };

    /// <summary>The world position of a point given relative to the town's centre, before the town is turned.</summary>
    public static Vec2 At(string townId, Vec2 local)
    {
        var zone = Towns.ById(townId) ?? throw new ArgumentException($"No town '{townId}'.");
        // For Ironreach, turned by 180 degrees, cos is -1 and sin almost 0, so the Gatekeeper's
        // (0, -150) lands at about (24000, 38150).
        var turn = ShapeOf(townId).TurnDegrees * Pi / 180;
        var (cos, sin) = (MathF.Cos(turn), MathF.Sin(turn));

        // Client and server must get the same bits: keep the order of these operations.
        return new(local.X * cos + zone.X - local.Y * sin, local.Y * cos + (local.X * sin + zone.Y));
    }

    /// <summary>The gate whose direction from the centre is closest to the direction of the point.</summary>
    public static Vec2 GateToward(string townId, float tx, float ty)
    {
        var plan = PlanOf(townId) ?? throw new ArgumentException($"No town plan '{townId}'.");
        // Atan2 gives -π to π while a gate's angle can exceed a full turn, so the two can only be
        // compared through AngleGap. At the centre itself the direction counts as 0, toward +X.
        var wanted = MathF.Atan2(ty - plan.Centre.Y, tx - plan.Centre.X);
        return plan.Gates.MinBy(gate => AngleGap(gate.Angle, wanted)).Centre;
    }

    /// <summary>The unsigned angle between two directions, from 0 to π.</summary>
    public static float AngleGap(float a, float b)
    {
        // The remainder drops whole turns, so 495° against 135° leaves 0. A gap above half a turn
        // is measured the other way round: 350° against 10° gives 340°, hence 20°.
        var gap = MathF.Abs(a - b) % FullTurn;
        return gap > Pi ? FullTurn - gap : gap;
    }

    /// <summary>
    /// The zone must be the one that Towns lists under its id: Place looks the position up by id,
    /// while the radius and the plan's centre come from the argument.
    /// </summary>
    public static TownPlan Build(SafeZone zone)
    {
        var (shape, turn) = ShapeOf(zone.Id);
        var fourGates = shape == TownShape.X;
        Vec2 Place(Vec2 local) => At(zone.Id, local);

        var roads = new List<TownStrip>();
        var gates = new List<TownGate>();
        foreach (var degrees in fourGates ? (float[])[0, 90, 180, 270] : [90, 225, 315])
        {
            var angle = degrees * Pi / 180;
            var distance = zone.Radius * GateDistance;
            var gate = Place(new(distance * MathF.Cos(angle), distance * MathF.Sin(angle)));
            roads.Add(new(Place(default), gate, fourGates ? XRoadWidth : YRoadWidth, Path: false));
            // Place has turned the gate's position but not its angle, so the turn is added here:
            // 225 becomes 405 at Ironreach.
            gates.Add(new(gate, (degrees + turn) * Pi / 180));
        }
        foreach (var (from, to) in fourGates ? XPaths : YPaths)
            roads.Add(new(Place(from), Place(to), PathWidth, Path: true));

        // The copy made by "with" leaves the shared template unturned for the next town.
        var lots = (fourGates ? XLots : YLots)
            .Select(lot => lot with { Centre = Place(lot.Centre), AngleDeg = turn + lot.AngleDeg });
        return new(zone.Id, shape, new(zone.X, zone.Y), fourGates ? 480 : 330, [.. roads], [.. lots], [.. gates]);
    }
}
