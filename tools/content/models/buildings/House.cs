/*
 * Gathers a building in two meshes, one for the solid parts and one for what glows. The part
 * methods add to these and return the same House, so that calls chain, until Model turns the
 * meshes into the finished model. Heights count from the ground and are passed in by the caller,
 * since nothing remembers how high the house has grown. Uneven sizes and tones come from one Dice
 * made from the seed, so adding, dropping or moving a call can change the look of the parts after
 * it. Porch, Dormer, BellTurret and Tower are themselves built from other part methods.
 */
using System.Numerics;
using static Game.Content.Shapes;

namespace Game.Content;

/// <summary>
/// The kind sets colour, thickness and number of rows in Roof. Tile is the fallback there, so a new
/// kind would be drawn as tiles until Roof gets a case for it.
/// </summary>
internal enum Roofing { Tile, Slate, Thatch }

/// <summary>
/// Timber is the fallback in both switches of Storey, so a new kind would get plaster and beams
/// until it has cases of its own.
/// </summary>
internal enum Walling { Timber, Stone, Plank }

/// <summary>A building put together from parts. Width runs along X, depth along Z, the entrance looks to +Z.</summary>
internal sealed class House
{
    /// <summary>
    /// The usual thickness of a timber in metres. Frame moves its rails in by half of this to end
    /// flush with the wall. Shapes.Beam, which builds a beam, is something else with the same name.
    /// </summary>
    private const float Beam = 0.14f;

    private static readonly Vector3 Wood = Palette.Timber;

    /// <summary>
    /// The solid parts, among them the frames of the windows.
    /// </summary>
    private readonly Mesh walls = new();
    /// <summary>
    /// Panes, coloured glass and what comes in through Light. It may stay empty.
    /// </summary>
    private readonly Mesh lights = new();
    /// <summary>
    /// Shared by the part methods, so the order of calls matters for what each one draws.
    /// </summary>
    private readonly Dice dice;

    public House(int seed) => dice = new(seed);

    /// <summary>
    /// Ends the chain, since it returns a Model and not the House.
    /// </summary>
    public Model Model()
    {
        // Only the solid mesh is split. The glowing one is added whole below, and not at all when
        // it has no triangles, so a house without lights has no part called Windows.
        var model = new Model { ShadeReach = 1.4f, ShadeLift = 0.16f, Closed = true }.Add("Building", "Building", walls.Split(1.1f), crease: 20);
        return lights.Triangles.Count == 0 ? model : model.Add("Windows", "Windows", lights, glow: 0.55f);
    }

    /// <summary>
    /// Takes any number of meshes already placed in the building's own coordinates. They are solid;
    /// use Light for what should glow.
    /// </summary>
    public House Add(params ReadOnlySpan<Mesh> meshes)
    {
        walls.Add(meshes);
        return this;
    }

    /// <summary>A row of uneven stones on which the house stands.</summary>
    public House Footing(float width, float depth, float height = 0.35f, float x = 0, float z = 0)
    {
        // The base stands out 0.08 on each side of the given size and sinks 0.02 into the ground.
        // At the default height its top is at 0.33, a little above the usual floor of 0.3, so the
        // storey's lower edge is hidden in it.
        var base1 = Box(width + 0.16f, height, depth + 0.16f, Palette.DarkStone, 0.985f).Move(x, -0.02f, z);
        walls.Add(base1);
        // One row for each side: front, back, left and right. Each starts at a corner and runs
        // along +X or +Z, and the last argument says which way is out.
        Row(new(x - width / 2, 0, z + depth / 2), Vector3.UnitX, width, Vector3.UnitZ);
        Row(new(x - width / 2, 0, z - depth / 2), Vector3.UnitX, width, -Vector3.UnitZ);
        Row(new(x - width / 2, 0, z - depth / 2), Vector3.UnitZ, depth, -Vector3.UnitX);
        Row(new(x + width / 2, 0, z - depth / 2), Vector3.UnitZ, depth, Vector3.UnitX);
        return this;

        // Sets stones along one side, from a corner, with the face turned outward.
        void Row(Vector3 from, Vector3 along, float length, Vector3 outward)
        {
            // Centres are at least 0.42 apart and no stone is wider than 0.42, so neighbours do
            // not run into each other. The row stops 0.2 before the far corner.
            for (var at = dice.Between(0.1f, 0.3f); at < length - 0.2f; at += dice.Between(0.42f, 0.75f))
            {
                var size = dice.Between(0.26f, 0.42f);
                var stone = Box(size, dice.Between(0.16f, 0.27f), 0.1f, Palette.Mix(Palette.Stone, Palette.DarkStone, dice.Between(0, 1)), 0.85f);
                // Atan2(X, Z) is the turn that brings +Z to the outward direction: +X gives 90
                // degrees. Turn takes degrees, hence the factor.
                walls.Add(stone.Turn(y: MathF.Atan2(outward.X, outward.Z) * 180 / MathF.PI)
                    .Move(from + along * at + outward * 0.09f + new Vector3(0, dice.Between(0, 0.1f), 0)));
            }
        }
    }

    /// <summary>Four walls of one storey: plaster between beams, stone blocks or planks.</summary>
    public House Storey(float width, float depth, float from, float height, Walling kind, float x = 0, float z = 0, Vector3? plaster = null)
    {
        // The plaster colour counts only for Timber; stone and planks bring their own.
        var colour = kind switch { Walling.Stone => Palette.Stone, Walling.Plank => Palette.Plank, _ => plaster ?? Palette.Plaster };
        // A solid core, so the pieces on the faces need not close the wall.
        walls.Add(Box(width, height, depth, colour).Move(x, from, z));
        // For each face: the way it looks, its length, and its distance from the middle. The front
        // and back are as long as the width and lie half the depth away; the sides are the other
        // way round.
        foreach (var (outward, span, away) in new[]
                 {
                     (Vector3.UnitZ, width, depth / 2), (-Vector3.UnitZ, width, depth / 2),
                     (Vector3.UnitX, depth, width / 2), (-Vector3.UnitX, depth, width / 2),
                 })
        {
            // The pieces are made flat, centred on x = 0 and looking to +Z, so they are turned
            // first and moved after. For a storey 3.2 wide and 3.1 deep, the +X face has a span of
            // 3.1, turns by 90 degrees and lands 1.6 from the centre.
            var face = Matrix4x4.CreateRotationY(MathF.Atan2(outward.X, outward.Z)) * Matrix4x4.CreateTranslation(new Vector3(x, from, z) + outward * away);
            walls.Add((kind switch
            {
                Walling.Stone => Blocks(span, height),
                Walling.Plank => Planks(span, height),
                _ => Frame(span, height),
            }).Transform(face));
        }
        return this;
    }

    /// <summary>Posts, rails and a pair of braces on a wall that looks to +Z.</summary>
    private static Mesh Frame(float span, float height)
    {
        // Coordinates here are those of one wall: x from -half to half, y from 0 to the height, z
        // = 0 on its face.
        var mesh = new Mesh();
        // Draws one timber between two points on the wall; thickness is the only thing that
        // varies.
        void Bar(float x0, float y0, float x1, float y1, float thick = Beam) =>
            mesh.Add(Shapes.Beam(new(x0, y0, 0), new(x1, y1, 0), thick, 0.09f, Wood));
        var half = span / 2;
        // Half a beam's thickness in from the edge, so that the rail ends level with the bottom of
        // the wall; the next one does the same at the top.
        Bar(-half, Beam / 2, half, Beam / 2);
        Bar(-half, height - Beam / 2, half, height - Beam / 2);
        // Corner posts are a quarter thicker than the rest and cover the ends of the rails.
        Bar(-half + 0.03f, 0, -half + 0.03f, height, Beam * 1.25f);
        Bar(half - 0.03f, 0, half - 0.03f, height, Beam * 1.25f);
        // Bays of about 1.35 each, but two at least, so there is always a post between the
        // corners. A span of 8.9 gives 6.59, rounded to 7 bays and 6 posts between.
        var bays = Math.Max(2, (int)MathF.Round(span / 1.35f));
        for (var i = 1; i < bays; i++)
            Bar(-half + span * i / bays, 0, -half + span * i / bays, height);
        var bay = span / bays;
        // One brace in the first bay and its mirror in the last, each rising from mid-height at
        // the corner towards the top of the next post.
        Bar(-half + 0.1f, height * 0.52f, -half + bay * 0.9f, height - 0.1f, Beam * 0.8f);
        Bar(half - 0.1f, height * 0.52f, half - bay * 0.9f, height - 0.1f, Beam * 0.8f);
        return mesh;
    }

    /// <summary>Big corner stones and some that stand out of the wall.</summary>
    private Mesh Blocks(float span, float height)
    {
        // The stones lie on the face of the core, so the gaps between them show the wall and not a
        // hole.
        var mesh = new Mesh();
        var row = 0;
        // Courses are 0.34 apart and their corner stones 0.3 high, which leaves a joint of 0.04. A
        // height of 2.9 gives 8 courses, the last at 2.38, for 2.72 is past the limit of 2.7.
        for (var y = 0f; y < height - 0.2f; y += 0.34f, row++)
        {
            // Long and short corner stones alternate by course. Both reach 0.05 past the corner,
            // 0.26 - 0.21 and 0.17 - 0.12, so their ends stay in line. Change a width and its
            // offset together.
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                mesh.Add(Box(row % 2 == 0 ? 0.52f : 0.34f, 0.3f, 0.1f, Palette.Stone * dice.Between(1.02f, 1.16f), 0.96f)
                    .Move(side * (span / 2 - (row % 2 == 0 ? 0.21f : 0.12f)), y + 0.02f, 0));
            // The loose stones keep 0.75 from both ends to stay clear of the corner stones, so a
            // wall of 1.5 or less gets none. A negative share in Mix goes beyond Stone, away from
            // DarkStone.
            for (var x = -span / 2 + 0.75f + dice.Between(0, 0.6f); x < span / 2 - 0.75f; x += dice.Between(0.7f, 1.7f))
                mesh.Add(Box(dice.Between(0.3f, 0.5f), 0.25f, 0.06f, Palette.Mix(Palette.Stone, Palette.DarkStone, dice.Between(-0.3f, 0.8f)), 0.9f).Move(x, y + 0.04f, 0));
        }
        return mesh;
    }

    /// <summary>
    /// Planks step by 0.36 and alternate between two depths, so that neighbours do not lie in one
    /// plane where they overlap. A span of 2.9 gives 8 of them. The loop stops when less than 0.1
    /// is left.
    /// </summary>
    private Mesh Planks(float span, float height)
    {
        var mesh = new Mesh();
        var plank = 0;
        // They overlap, for nothing is left behind them that a gap could show.
        for (var x = -span / 2; x < span / 2 - 0.1f; x += 0.36f)
            mesh.Add(Box(0.37f, height, plank++ % 2 == 0 ? 0.05f : 0.07f, Palette.Plank * dice.Between(0.82f, 1.1f)).Move(x + 0.18f, 0, 0.01f));
        // Two rails across the planks, set further out than they are so that they show.
        mesh.Add(Box(span, 0.12f, 0.1f, Wood).Move(0, height * 0.86f, 0.03f), Box(span, 0.12f, 0.1f, Wood).Move(0, height * 0.1f, 0.03f));
        return mesh;
    }

    /// <summary>A gabled roof whose ridge runs along Z (or along X), with rows of tiles, a wavy edge and boards on the gables.</summary>
    public House Roof(float width, float depth, float from, float height, Roofing kind, bool ridgeAlongX = false, float x = 0, float z = 0, float over = 0.42f, Vector3? gable = null)
    {
        // The roof is built with its ridge along Z around the origin and turned only at the end,
        // so span is always across the ridge and length along it, with the overhang at both ends.
        // For Cottage, 3.3 by 3 with the ridge along X and 0.3 over, span is 3 and length is 3.9.
        float span = ridgeAlongX ? depth : width, length = (ridgeAlongX ? width : depth) + over * 2;
        // Slope is the fall per metre from the ridge, 1.7 / 1.5 = 1.13 for Cottage. The span must
        // be above zero, as it divides here.
        float half = span / 2, slope = height / half;
        var roof = new Mesh();
        // The gable wall under the roof.
        var wall = gable ?? Palette.Plaster;
        // Takes the overhang off again, so the gables stand in line with the walls below.
        var inner = length / 2 - over;
        foreach (var end in (ReadOnlySpan<float>)[1, -1])
        {
            // Multiplying x by end as well swaps left and right on the far gable, which keeps the
            // triangle facing outward at both ends.
            Vector3 left = new(-half * end, 0, inner * end), right = new(half * end, 0, inner * end), top = new(0, height, inner * end);
            roof.AddTriangle(left, right, top, wall);
            roof.Add(Shapes.Beam(new(0, 0, inner * end), new(0, height * 0.92f, inner * end), Beam, 0.09f, Wood));
            roof.Add(Shapes.Beam(new(-half * 0.5f, height * 0.42f, inner * end), new(half * 0.5f, height * 0.42f, inner * end), Beam, 0.09f, Wood));
        }
        var colour = kind switch { Roofing.Slate => Palette.SlateTile, Roofing.Thatch => Palette.Thatch, _ => Palette.RedTile };
        // The slope runs on past the wall by the overhang, so the eaves hang below the height the
        // roof starts from: for Cottage by 0.3 * 1.13 = 0.34.
        float thick = kind == Roofing.Thatch ? 0.26f : 0.13f, run = half + over;
        // About one row of tiles for each 0.55 measured along the slope, and four at least.
        // Townhouse has a run of 2.03 and a slope of 1.31, which gives 3.35 along the slope and 6
        // rows.
        var rows = kind == Roofing.Thatch ? 3 : Math.Max(4, (int)(MathF.Sqrt(run * run * (1 + slope * slope)) / 0.55f));
        // Side is the sign of x, so both slopes come from the same sums.
        foreach (var side in (ReadOnlySpan<float>)[1, -1])
        {
            for (var row = 0; row < rows; row++)
            {
                // Each row lies a little over the one below it.
                float a = row / (float)rows, b = (row + 1f) / rows;
                // Distances from the ridge: x0 is the row's lower edge and x1 its upper one. Row 0
                // lies at the eaves.
                var x0 = run * (1 - a);
                // The 0.05 pushes the upper edge under the next row.
                var x1 = run * (1 - b) - 0.05f;
                float Y(float at) => height - at * slope;
                // Tiles are about 0.62 wide or a little more, with at least four to a row.
                var bits = kind == Roofing.Thatch ? 5 : Math.Max(4, (int)(length / 0.62f));
                // Odd rows move by half a tile and get one tile more, as in real tiling. With 4
                // tiles the shift is 0.125, so an odd row is cut at 0, 0.125, 0.375, 0.625, 0.875
                // and 1, with a half tile at each end.
                var shift = row % 2 * 0.5f / bits;
                for (var bit = 0; bit < bits + row % 2; bit++)
                {
                    // The limits cut the shifted tiles off at the ends of the roof.
                    float u0 = Math.Max(0, bit / (float)bits - shift), u1 = Math.Min(1, (bit + 1f) / bits - shift);
                    float z0 = (u0 - 0.5f) * length, z1 = (u1 - 0.5f) * length, drop = dice.Between(0, 0.05f), tone = dice.Between(0.86f, 1.12f);
                    // The factor grows from 0.9 at the eaves, so the rows get lighter towards the
                    // ridge.
                    var dye = colour * tone * (0.9f + 0.16f * a);
                    // The lower edge lies a full thickness above the slope and the upper edge only
                    // 0.62 of it, which makes the step from row to row.
                    float low = Y(x0) + thick - drop, high = Y(x1) + thick * 0.62f;
                    Vector3 p0 = new(x0 * side, low, z0), p1 = new(x0 * side, low, z1), p2 = new(x1 * side, high, z1), p3 = new(x1 * side, high, z0);
                    // The front edge of the lowest row is seen whole; further up the row below
                    // hides part of it, so 0.6 is enough.
                    var under = new Vector3(0, -thick * (row == 0 ? 1 : 0.6f), 0);
                    // Mirroring x would turn the faces inside out, so the two sides list the same
                    // corners in opposite order.
                    if (side > 0)
                    {
                        roof.AddQuad(p1, p0, p3, p2, dye).AddQuad(p0, p1, p1 + under, p0 + under, dye * 0.72f);
                    }
                    else
                    {
                        roof.AddQuad(p0, p1, p2, p3, dye).AddQuad(p1, p0, p0 + under, p1 + under, dye * 0.72f);
                    }
                }
            }
            // The underside and the barge boards.
            Vector3 e0 = new(run * side, height - run * slope, -length / 2), e1 = e0 with { Z = length / 2 }, t0 = new(0, height, -length / 2), t1 = t0 with { Z = length / 2 };
            // Its upper side closes the hairline gaps between the tiles.
            if (side > 0)
                roof.AddQuad(e0, e1, t1, t0, Wood).AddQuad(e1, e0, t0, t1, colour * 0.6f);
            else
                roof.AddQuad(e1, e0, t0, t1, Wood).AddQuad(e0, e1, t1, t0, colour * 0.6f);
            // Boards up both edges of this slope, from the eaves to the ridge. They are 0.16
            // deeper than the covering, to hide its open ends.
            foreach (var end in (ReadOnlySpan<float>)[1, -1])
                roof.Add(Shapes.Beam(new(run * side * 1.01f, height - run * slope + thick * 0.4f, length / 2 * end), new(0, height + thick * 0.4f, length / 2 * end), 0.1f, thick + 0.16f, Wood));
        }
        // Thatch gets one long roll that stands out 0.05 at each end. Tiles get ridge pieces 0.54
        // long every 0.5, so each overlaps the next by 0.04, and the last is cut at the roof's
        // end.
        if (kind == Roofing.Thatch)
            roof.Add(Shapes.Beam(new(0, height + thick * 0.8f, -length / 2 - 0.05f), new(0, height + thick * 0.8f, length / 2 + 0.05f), 0.5f, 0.26f, colour * 0.82f));
        else
            for (var at = -length / 2; at < length / 2 - 0.1f; at += 0.5f)
                roof.Add(Shapes.Beam(new(0, height + thick * 0.75f, at), new(0, height + thick * 0.75f + 0.02f, MathF.Min(at + 0.54f, length / 2)), 0.26f, 0.16f, colour * dice.Between(0.78f, 0.95f)));
        // This comes after everything else, because all the sums above take the ridge to run along
        // Z, and before the move, so that the roof turns about its own middle. The result is not
        // kept: the line relies on Turn changing the mesh itself.
        if (ridgeAlongX)
            roof.Turn(y: 90);
        walls.Add(roof.Move(x, from, z));
        return this;
    }

    /// <summary>A door in its frame with a step before it, in the wall that looks along the given turn (0 = +Z).</summary>
    public House Door(float x, float z, float from = 0.3f, float width = 0.95f, float height = 1.95f, float turn = 0, Vector3? colour = null, bool arch = false)
    {
        // Up to the last line the door is built around the middle of its threshold, looking to +Z.
        var paint = colour ?? Palette.Hex(0x8A4B2E);
        var door = new Mesh();
        // Four boards, each 0.01 wider than its share, with two depths in turn so that the joints
        // show.
        for (var i = 0; i < 4; i++)
            door.Add(Box(width / 4 + 0.01f, height, i % 2 == 0 ? 0.06f : 0.075f, paint * dice.Between(0.88f, 1.08f)).Move((i - 1.5f) * width / 4, 0, 0.05f));
        door.Add(Box(width, 0.08f, 0.03f, Palette.DarkSteel).Move(0, height * 0.22f, 0.1f), Box(width, 0.08f, 0.03f, Palette.DarkSteel).Move(0, height * 0.74f, 0.1f));
        door.Add(Ball(0.05f, Palette.Gold, 0).Move(width * 0.34f, height * 0.46f, 0.12f));
        // An arched door has a stone frame and a five-cornered stone over it, a plain one a wooden
        // frame and lintel.
        var stone = arch ? Palette.Stone * 1.08f : Wood;
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            door.Add(Box(0.17f, height + 0.04f, 0.2f, stone).Move(side * (width / 2 + 0.08f), 0, 0.04f));
        if (arch)
            door.Add(Slab([new(-width / 2 - 0.17f, 0), new(width / 2 + 0.17f, 0), new(width * 0.42f, 0.4f), new(0, 0.62f), new(-width * 0.42f, 0.4f)], 0.2f, stone).Move(0, height, 0.04f));
        else
            door.Add(Box(width + 0.44f, 0.2f, 0.24f, Wood).Move(0, height, 0.05f));
        // Two steps that start on the ground, hence the move by -from, which the lift below takes
        // back. With the floor at 0.3 the inner one is 0.3 high and the outer one 0.3 * 0.45 +
        // 0.05 = 0.185. The minimum of 0.1 keeps a sill for a door at ground level.
        door.Add(Box(width + 0.3f, Math.Max(from, 0.1f), 0.55f, Palette.Stone, 0.97f).Move(0, -from, 0.3f), Box(width + 0.6f, from * 0.45f + 0.05f, 0.95f, Palette.Stone * 0.95f, 0.97f).Move(0, -from, 0.4f));
        // Turned about its own threshold first, so x and z name the spot on the wall whatever the
        // turn.
        walls.Add(door.Turn(y: turn).Move(x, from, z));
        return this;
    }

    /// <summary>A lit window with cross bars, shutters and perhaps a box of flowers.</summary>
    public House Window(float x, float y, float z, float turn = 0, float width = 0.7f, float height = 0.85f, Vector3? shutters = null, bool flowers = false, bool arch = false)
    {
        // Built with the sill's middle at the origin and looking to +Z. The frame and the panes
        // are kept apart because they end in different meshes.
        var frame = new Mesh();
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            frame.Add(Box(0.09f, height, 0.14f, Wood).Move(side * (width / 2 + 0.03f), 0, 0.05f));
            // Without a colour there are no shutters. The angle and the offset change sign with
            // the side, so the pair is mirrored.
            if (shutters is { } paint)
                frame.Add(Box(width * 0.5f, height + 0.04f, 0.05f, paint).Turn(y: -side * 14).Move(side * (width * 0.78f + 0.08f), -0.02f, 0.1f));
        }
        frame.Add(Box(width + 0.26f, 0.1f, 0.24f, Wood).Move(0, -0.1f, 0.07f), Box(width + 0.2f, 0.1f, 0.16f, Wood).Move(0, height, 0.05f));
        // Four panes before a board: bars before one pane would be lost one by one in the copies for afar.
        frame.Add(Box(width, height, 0.02f, Wood).Move(0, 0, 0.045f));
        // The panes lie at 0.075, before the board and behind the front of the frame at 0.12. The
        // strips left free between them, one bar wide, let the board show as a cross.
        const float bar = 0.05f, front = 0.075f;
        var panes = new Mesh();
        // For a window of 0.7 by 0.85 the panes span x from -0.35 to -0.025 and 0.025 to 0.35, and
        // y from 0 to 0.425 and 0.475 to 0.85.
        foreach (var (x0, x1) in new[] { (-width / 2, -bar / 2), (bar / 2, width / 2) })
            foreach (var (y0, y1) in new[] { (0, height / 2), (height / 2 + bar, height) })
                panes.AddQuad(new(x0, y0, front), new(x1, y0, front), new(x1, y1, front), new(x0, y1, front), Palette.Window);
        if (arch)
            frame.Add(Slab([new(-width / 2 - 0.1f, 0), new(width / 2 + 0.1f, 0), new(0, 0.42f)], 0.14f, Palette.Stone * 1.08f).Move(0, height + 0.05f, 0.05f));
        if (flowers)
        {
            frame.Add(Box(width + 0.2f, 0.18f, 0.22f, Palette.Plank, 1.06f).Move(0, -0.2f, 0.22f));
            for (var i = 0; i < 5; i++)
                frame.Add(Ball(0.1f, i % 2 == 0 ? Palette.Hex(0xE26A5A) : Plants.Leaf, 0).Move((i - 2) * width / 4.6f, 0.04f + 0.03f * (i % 2), 0.24f));
        }
        // Turn first, then move, so that the window turns about its own middle.
        var place = Turns.Matrix(0, turn, 0) * Matrix4x4.CreateTranslation(x, y, z);
        walls.Add(frame.Transform(place));
        // The panes darken from full colour at the sill to 0.72 at the top. Paint must come before
        // Transform, while y still runs from 0 to the height of the window.
        lights.Add(panes.Paint((at, colour) => colour * float.Lerp(1, 0.72f, at.Y / height)).Transform(place));
        return this;
    }

    /// <summary>
    /// Top is where the cap begins, not the length. Start inside the roof to save hidden stones:
    /// Cottage starts at 2.9, while its thatch passes there at about 3.5. If from is not below top,
    /// only the cap and the pot are made.
    /// </summary>
    public House Chimney(float x, float z, float top, float from = 0)
    {
        // Blocks of 0.4 every 0.42, each with its own shade and a slight twist.
        for (var y = from; y < top; y += 0.42f)
            walls.Add(Box(0.62f, 0.4f, 0.62f, Palette.Mix(Palette.Stone, Palette.DarkStone, dice.Between(0, 0.8f)), 0.97f).Turn(y: dice.Spread(3)).Move(x, y, z));
        walls.Add(Box(0.78f, 0.14f, 0.78f, Palette.DarkStone).Move(x, top, z), Lathe(6, Palette.RedTile * 0.8f, (0.17f, 0), (0.13f, 0.34f)).Move(x, top + 0.14f, z));
        return this;
    }

    /// <summary>A sign that hangs from an iron arm beside the door.</summary>
    public House Sign(float x, float y, float z, Vector3 colour)
    {
        // The arm reaches out along +Z, so a sign fits only a wall that looks that way. The board
        // is turned by 90 degrees to be read from along the street.
        walls.Add(Shapes.Beam(new(x, y, z), new(x, y, z + 0.95f), 0.06f, 0.06f, Palette.DarkSteel),
            Shapes.Beam(new(x, y - 0.35f, z), new(x, y, z + 0.4f), 0.04f, 0.04f, Palette.DarkSteel),
            Slab([new(-0.3f, -0.3f), new(0, -0.42f), new(0.3f, -0.3f), new(0.3f, 0.25f), new(-0.3f, 0.25f)], 0.07f, colour).Turn(y: 90).Move(x, y - 0.32f, z + 0.6f),
            Ball(0.12f, Palette.Gold, 0).Scale(0.6f, 1, 1).Move(x, y - 0.34f, z + 0.6f));
        return this;
    }

    /// <summary>
    /// The order is x, z and then the height of the foot, unlike Window, which takes x, y, z.
    /// Height is the post's length.
    /// </summary>
    public House Post(float x, float z, float from, float height, float thick = 0.2f, Vector3? colour = null)
    {
        walls.Add(Box(thick, height, thick, colour ?? Wood).Move(x, from, z));
        return this;
    }

    /// <summary>
    /// Scaled before it is moved, so that size changes neither the place nor the foot on the
    /// ground. The iron hoops are about 0.02 wider than the staves behind them.
    /// </summary>
    public House Barrel(float x, float z, float size = 1)
    {
        walls.Add(Lathe(8, Palette.Plank, (0.22f, 0), (0.29f, 0.35f), (0.22f, 0.7f)).Scale(size).Move(x, 0, z),
            Lathe(8, Palette.DarkSteel, (0.265f, 0.14f), (0.28f, 0.2f)).Scale(size).Move(x, 0, z), Lathe(8, Palette.DarkSteel, (0.28f, 0.5f), (0.265f, 0.56f)).Scale(size).Move(x, 0, z));
        return this;
    }

    /// <summary>
    /// To stack crates, pass the size of the lower one as y. The two bands are 1.06 times as wide
    /// as the box, so they stand out on all sides.
    /// </summary>
    public House Crate(float x, float z, float size = 0.6f, float turn = 12, float y = 0)
    {
        walls.Add(Box(size, size, size, Palette.Plank).Add(Box(size * 1.06f, size * 0.16f, size * 1.06f, Wood), Box(size * 1.06f, size * 0.16f, size * 1.06f, Wood).Move(0, size * 0.86f, 0)).Turn(y: turn).Move(x, y, z));
        return this;
    }

    /// <summary>
    /// Puts a mesh, already in place, among the glowing parts.
    /// </summary>
    public House Light(Mesh mesh)
    {
        lights.Add(mesh);
        return this;
    }

    /// <summary>Struts under a storey that leans out over the street.</summary>
    public House Brackets(float width, float z, float at)
    {
        // Four struts, the outer ones 0.1 in from the ends: a width of 3.2 puts them at -1.5,
        // -0.5, 0.5 and 1.5. They rise from the lower wall to just inside the floor above, whose
        // height is at.
        for (var i = 0; i <= 3; i++)
        {
            var x = -width / 2 + 0.1f + i * (width - 0.2f) / 3;
            walls.Add(Shapes.Beam(new(x, at - 0.45f, z), new(x, at + 0.02f, z + 0.26f), 0.12f, 0.12f, Wood));
        }
        return this;
    }

    /// <summary>A small gabled roof over a door, on two posts.</summary>
    public House Porch(float x, float z, float width, float depth, float top, Roofing kind)
    {
        // Two posts on the ground at the outer edge, each tied to the wall by a beam under the
        // roof.
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            Post(x + side * (width / 2 - 0.08f), z + depth - 0.08f, 0, top - 0.05f, 0.15f);
            walls.Add(Shapes.Beam(new(x + side * (width / 2 - 0.08f), top - 0.08f, z), new(x + side * (width / 2 - 0.08f), top - 0.08f, z + depth), 0.14f, 0.14f, Wood));
        }
        // The roof is centred half the depth before the wall, with its ridge along Z so that the
        // gable faces the visitor. It is 0.36 of the width high.
        return Roof(width, depth, top, width * 0.36f, kind, x: x, z: z + depth / 2, over: 0.14f);
    }

    /// <summary>A window that stands out of the roof under a gable of its own.</summary>
    public House Dormer(float x, float from, float z, Roofing kind)
    {
        // Here z is the front. The box reaches 1.3 back from it, into the main roof, so the slope
        // must face +Z, as with a ridge along X.
        walls.Add(Box(1, 0.95f, 1.3f, Palette.Plaster).Move(x, from, z - 0.65f));
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            Post(x + side * 0.47f, z + 0.01f, from, 0.95f, 0.11f);
        // Window and roof go by the same front and floor: the little roof starts at 0.95, where
        // the box ends, and shares its middle at z - 0.65.
        return Window(x, from + 0.18f, z, width: 0.5f, height: 0.6f).Roof(1, 1.4f, from + 0.95f, 0.58f, kind, x: x, z: z - 0.65f, over: 0.14f);
    }

    /// <summary>Stripes of cloth or planks that slope down from the wall.</summary>
    public House Awning(float x, float top, float z, float width, float depth, Vector3 first, Vector3 second, float drop = 0.5f)
    {
        // The colours alternate, so an even number makes the two edge stripes differ.
        const int stripes = 8;
        for (var i = 0; i < stripes; i++)
        {
            var colour = i % 2 == 0 ? first : second;
            float x0 = x - width / 2 + i * width / stripes, x1 = x0 + width / stripes;
            // Corners a and b lie at the wall, c and d at the lower outer edge; hang is the flap
            // below that edge.
            Vector3 a = new(x0, top, z), b = new(x1, top, z), c = new(x1, top - drop, z + depth), d = new(x0, top - drop, z + depth), hang = new(0, -0.17f, 0.02f), thick = new(0, -0.05f, 0);
            // Upper side, underside, then the flap from the front and again from behind with its
            // corners in reverse order, so it is seen from both sides. The hidden faces are
            // darker.
            walls.Add(new Mesh().AddQuad(d, c, b, a, colour).AddQuad(a + thick, b + thick, c + thick, d + thick, colour * 0.7f)
                .AddQuad(d + hang, c + hang, c, d, colour * 0.95f).AddQuad(d, c, c + hang, d + hang, colour * 0.6f));
        }
        return this;
    }

    /// <summary>A table before the shop with baskets of goods.</summary>
    public House Counter(float x, float z, float width)
    {
        walls.Add(Box(width, 0.09f, 0.62f, Palette.Plank).Move(x, 0.82f, z), Box(width * 0.94f, 0.82f, 0.5f, Palette.Timber * 1.15f).Move(x, 0, z));
        // One colour for each basket, so this list and the loop's count must stay equal.
        ReadOnlySpan<Vector3> goods = [Palette.Hex(0xC8463A), Palette.Hex(0xE0A93E), Palette.Hex(0x7D9A3E), Palette.Hex(0x8A5AA0)];
        for (var i = 0; i < 4; i++)
        {
            // The baskets stand at the middles of four equal parts of the counter, sunk 0.01 into
            // its top at 0.91.
            var at = new Vector3(x + (i - 1.5f) * width / 4, 0.9f, z);
            walls.Add(Lathe(7, Palette.Thatch * 0.85f, (0.17f, 0), (0.23f, 0.16f), (0.2f, 0.16f), (0.18f, 0.1f)).Move(at));
            // The remainder and the half of k lay four balls in a square, two by two.
            for (var k = 0; k < 4; k++)
                walls.Add(Ball(0.085f, goods[i], 0).Move(at + new Vector3(k % 2 * 0.17f - 0.08f, 0.17f, k / 2 * 0.17f - 0.08f)));
        }
        return this;
    }

    /// <summary>Crossed boards at both ends of the ridge, as old halls have them.</summary>
    public House CrossedGables(float z, float top, float reach)
    {
        // The boards of a pair lean opposite ways and cross about 0.12 above top, then run on to
        // 0.62. The far end lies a little further out, so they also lean away from the house.
        foreach (var end in (ReadOnlySpan<float>)[z, -z])
            foreach (var side in (ReadOnlySpan<float>)[1, -1])
                walls.Add(Shapes.Beam(new(-0.35f * side, top - 0.3f, end), new(0.42f * side, top + 0.62f, end * 1.01f), 0.12f, 0.2f, Wood));
        return this;
    }

    /// <summary>Stone piers along both long walls.</summary>
    public House Buttresses(float x, float reach, float height, int count)
    {
        for (var i = 0; i < count; i++)
            foreach (var side in (ReadOnlySpan<float>)[1, -1])
            {
                // Spreads the piers evenly from -reach to reach, so count must be two or more.
                // With 3.2 and 4 they stand at about -3.2, -1.07, 1.07 and 3.2, which leaves room
                // for the windows of Chapel at -2, 0 and 2.
                var z = -reach + i * reach * 2 / (count - 1);
                // The block goes 0.02 into the wall. Above it a wedge narrows towards its -X side,
                // which is the wall on the right; on the left it needs half a turn to lean the
                // same way.
                walls.Add(Box(0.34f, height * 0.62f, 0.42f, Palette.Stone * 1.05f).Move(x * side + 0.15f * side, 0, z),
                    Prism([new(-0.17f, 0, 0.21f), new(0.17f, 0, 0.21f), new(0.17f, 0, -0.21f), new(-0.17f, 0, -0.21f)], [new(-0.17f, 0.7f, 0.21f), new(-0.14f, 0.7f, 0.21f), new(-0.14f, 0.7f, -0.21f), new(-0.17f, 0.7f, -0.21f)], Palette.Stone * 1.05f)
                        .Turn(y: side > 0 ? 0 : 180).Move(x * side + 0.15f * side, height * 0.62f, z));
            }
        return this;
    }

    /// <summary>A round window of coloured glass.</summary>
    public House RoseWindow(float x, float y, float z, float radius)
    {
        // The ring is made lying down and tipped up to look along Z.
        walls.Add(Lathe(10, Palette.Stone * 1.12f, (radius * 1.28f, 0), (radius * 1.28f, 0.1f), (radius, 0.12f)).Turn(x: 90).Move(x, y, z - 0.02f));
        for (var i = 0; i < 5; i++)
        {
            // Each bar crosses the whole circle, so five of them, 36 degrees apart, make ten
            // spokes. The 0.3 is the same as for the glass below, so the bars cover the seams
            // between the panes.
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 5 + 0.3f);
            walls.Add(Shapes.Beam(new(x - cos * radius, y - sin * radius, z + 0.14f), new(x + cos * radius, y + sin * radius, z + 0.14f), 0.05f, 0.05f, Palette.DarkStone));
        }
        ReadOnlySpan<Vector3> glass = [Palette.Hex(0xE87C5A), Palette.Hex(0xFFD98A), Palette.Hex(0x6FB7D8)];
        // Ten wedges around the centre. They go to the lights, 0.02 behind the bars.
        for (var i = 0; i < 10; i++)
        {
            var (s0, c0) = MathF.SinCos(i * MathF.Tau / 10 + 0.3f);
            var (s1, c1) = MathF.SinCos((i + 1) * MathF.Tau / 10 + 0.3f);
            lights.AddTriangle(new(x, y, z + 0.12f), new(x + c0 * radius, y + s0 * radius, z + 0.12f), new(x + c1 * radius, y + s1 * radius, z + 0.12f), glass[i % 3]);
        }
        return this;
    }

    /// <summary>An open turret on the ridge with a bell and a pointed roof.</summary>
    public House BellTurret(float x, float z, float from)
    {
        // A base that straddles the ridge, so from should lie below the ridge line. The other
        // parts are stacked on it by their height above from.
        walls.Add(Box(1.25f, 1.1f, 1.25f, Palette.Stone * 1.04f).Move(x, from, z));
        foreach (var (px, pz) in new[] { (-1f, -1f), (1f, -1f), (1f, 1f), (-1f, 1f) })
            Post(x + px * 0.5f, z + pz * 0.5f, from + 1.1f, 1.1f, 0.18f);
        // The bell hangs free between the posts, from 1.42 to 1.92. The plate at 2.16 takes in the
        // heads of the posts, which end at 2.2, and the spire starts at 2.26, inside the plate.
        walls.Add(Lathe(8, Palette.Gold, (0.32f, 0), (0.26f, 0.14f), (0.2f, 0.4f), (0.05f, 0.5f)).Move(x, from + 1.42f, z),
            Box(1.32f, 0.14f, 1.32f, Wood).Move(x, from + 2.16f, z),
            Lathe(4, Palette.SlateTile, (1.08f, 0), (1.02f, 0.12f), (0.5f, 1.1f), (0.02f, 2.5f)).Mottle(0.06f).Move(x, from + 2.26f, z),
            Lathe(4, Palette.Gold, (0.05f, 0), (0.02f, 0.7f)).Move(x, from + 4.7f, z), Ball(0.12f, Palette.Gold, 0).Move(x, from + 4.95f, z));
        return this;
    }

    /// <summary>A round tower with a tall pointed roof and slits of light.</summary>
    public House Tower(float x, float z, float radius, float height, float roof)
    {
        // Rings 0.6 high, each in its own tone and slightly narrower at the top. The last one is
        // cut off at the tower's height.
        for (var y = 0f; y < height; y += 0.6f)
            walls.Add(Lathe(10, Palette.Stone * dice.Between(0.94f, 1.08f), (radius, y), (radius * 0.995f, MathF.Min(y + 0.6f, height))).Move(x, 0, z));
        walls.Add(Lathe(10, Palette.DarkStone, (radius, 0), (radius * 1.12f, 0.05f), (radius * 1.1f, 0.4f), (radius, 0.5f)).Move(x, 0, z),
            Lathe(10, Wood, (radius, height - 0.3f), (radius * 1.14f, height - 0.05f), (radius * 1.14f, height + 0.05f)).Move(x, 0, z));
        // Radii are shares of the tower's and heights shares of the roof's. Each row starts below
        // the end of the one before, 0.33 against 0.36, and is wider there, 0.94 against 0.88, so
        // that no gap shows.
        foreach (var (wide, narrow, a, b) in new[] { (1.32f, 0.88f, 0f, 0.36f), (0.94f, 0.48f, 0.33f, 0.68f), (0.54f, 0.02f, 0.64f, 1.08f) })
            walls.Add(Lathe(10, Palette.SlateTile, (radius * wide * 0.9f, height + a * roof), (radius * wide, height + a * roof + 0.02f), (radius * wide * 0.98f, height + a * roof + 0.12f), (radius * narrow, height + b * roof)).Mottle(0.07f).Move(x, 0, z));
        // Three slits climb by 1.9 while they go round by 0.3 radians, from 0.5 over 0.2 to -0.1.
        // Sine for x and cosine for z match the turn of Window, where 0 looks to +Z. The 0.96 is
        // there because the flat sides of a ten-sided tower lie nearer the centre than its
        // corners.
        for (var i = 0; i < 3; i++)
            Window(x + MathF.Sin(0.5f - i * 0.3f) * radius * 0.96f, 1.6f + i * 1.9f, z + MathF.Cos(0.5f - i * 0.3f) * radius * 0.96f, turn: (0.5f - i * 0.3f) * 180 / MathF.PI, width: 0.3f, height: 0.8f);
        // The pole starts inside the tip of the roof, which reaches 1.08 times the roof's height.
        walls.Add(Shapes.Beam(new(x, height + roof, z), new(x, height + roof + 1.1f, z), 0.05f, 0.05f, Palette.DarkSteel),
            new Mesh().Add(Sheet(new(x, height + roof + 1.05f, z), new(x, height + roof + 0.55f, z), new(x + 0.8f, height + roof + 0.72f, z + 0.12f), new(x + 0.8f, height + roof + 0.88f, z + 0.12f), Palette.Red)));
        return this;
    }

    /// <summary>A long cloth with a golden sign.</summary>
    public House Banner(float x, float top, float z, Vector3 colour)
    {
        // The cloth hangs from the rod at top, 1.62 down to its point. The gold sign is a little
        // thicker and set 0.005 further out, so it stands clear of the cloth in front.
        walls.Add(Shapes.Beam(new(x - 0.4f, top, z + 0.06f), new(x + 0.4f, top, z + 0.06f), 0.06f, 0.06f, Palette.Gold),
            Slab([new(-0.32f, 0), new(-0.32f, -1.35f), new(0, -1.62f), new(0.32f, -1.35f), new(0.32f, 0)], 0.03f, colour).Move(x, top, z + 0.06f),
            Slab([new(0, -0.95f), new(0.19f, -0.66f), new(0, -0.36f), new(-0.19f, -0.66f)], 0.04f, Palette.Gold).Move(x, top, z + 0.065f));
        return this;
    }
}
