/*
 * Describes each building as a chain of calls on a House, which collects the parts and ends in
 * Model. The numbers must agree by hand, since no part knows where another one ended: in Townhouse
 * the first storey starts at 0.3 and is 2.25 high, so the second starts at 2.55, and with its 2.1
 * the roof starts at 4.65. Doors and windows are placed on the wall's face, which lies half the
 * width or depth from the storey's centre. Pavilion, Yard and Hut also add shapes of their own in
 * loops.
 */
using System.Numerics;
using static Game.Content.Shapes;

namespace Game.Content;

/// <summary>The buildings of towns and fields. The numbers in a name are its footprint in metres.</summary>
internal static class Buildings
{
    /// <summary>
    /// Stonehouse takes this for its door and its four side shutters, so a change here keeps them
    /// alike.
    /// </summary>
    private static readonly Vector3 BluePaint = Palette.Hex(0x4C7396);
    /// <summary>
    /// Townhouse takes this for its six shuttered windows, while its door has a colour of its own.
    /// </summary>
    private static readonly Vector3 GreenPaint = Palette.Hex(0x5D8455);

    /// <summary>A low thatched house with flowers at the window.</summary>
    public static Model Cottage() => new House(1)
        .Footing(3.4f, 3.1f)
        .Storey(3.3f, 3, 0.3f, 2.35f, Walling.Timber)
        .Roof(3.3f, 3, 2.65f, 1.7f, Roofing.Thatch, ridgeAlongX: true, over: 0.3f)
        .Door(0.6f, 1.5f, height: 1.8f, colour: Palette.Hex(0x4F7F7A))
        .Window(-0.85f, 1.15f, 1.5f, shutters: Palette.Teal, flowers: true)
        .Window(-1.65f, 1.2f, 0, turn: -90, shutters: Palette.Teal)
        .Window(1.65f, 1.2f, 0.1f, turn: 90, shutters: Palette.Teal)
        .Window(0.2f, 1.2f, -1.5f, turn: 180)
        .Chimney(-1.05f, -0.7f, 4.75f, 2.9f)
        .Barrel(1.42f, 1.75f, 0.75f)
        .Model();

    /// <summary>Two storeys, the upper one leaning out over the street.</summary>
    public static Model Townhouse() => new House(2)
        .Footing(3.3f, 3.2f)
        .Storey(3.2f, 3.1f, 0.3f, 2.25f, Walling.Stone)
        .Storey(3.5f, 3.5f, 2.55f, 2.1f, Walling.Timber, plaster: Palette.Hex(0xEBD3A4))
        .Roof(3.5f, 3.5f, 4.65f, 2.3f, Roofing.Tile, over: 0.28f, gable: Palette.Hex(0xEBD3A4))
        .Brackets(3.2f, 1.6f, 2.55f)
        .Door(-0.7f, 1.55f, colour: Palette.Hex(0x9A4A32))
        .Window(0.75f, 1.15f, 1.55f, shutters: GreenPaint)
        .Window(-0.8f, 3.25f, 1.75f, shutters: GreenPaint, flowers: true)
        .Window(0.8f, 3.25f, 1.75f, shutters: GreenPaint, flowers: true)
        .Window(0, 5.2f, 1.75f, width: 0.55f, height: 0.65f)
        .Window(1.75f, 3.2f, 0, turn: 90, shutters: GreenPaint)
        .Window(-1.75f, 3.2f, 0, turn: -90, shutters: GreenPaint)
        .Window(0, 3.2f, -1.75f, turn: 180, shutters: GreenPaint)
        .Chimney(1.05f, -0.9f, 7, 4.8f)
        .Model();

    /// <summary>A solid stone house under slate, with a little roof over the door.</summary>
    public static Model Stonehouse() => new House(3)
        .Footing(3.3f, 5.3f)
        .Storey(3.2f, 5.2f, 0.3f, 2.9f, Walling.Stone)
        .Roof(3.2f, 5.2f, 3.2f, 2.1f, Roofing.Slate, over: 0.32f, gable: Palette.Stone)
        .Door(0, 2.6f, colour: BluePaint, arch: true)
        .Porch(0, 2.6f, 1.7f, 0.7f, 2.95f, Roofing.Slate)
        .Window(-1.05f, 1.4f, 2.6f, width: 0.5f)
        .Window(1.05f, 1.4f, 2.6f, width: 0.5f)
        .Window(0, 3.8f, 2.6f, width: 0.55f, height: 0.65f)
        .Window(1.6f, 1.4f, 1.2f, turn: 90, shutters: BluePaint).Window(1.6f, 1.4f, -1.2f, turn: 90, shutters: BluePaint)
        .Window(-1.6f, 1.4f, 1.2f, turn: -90, shutters: BluePaint).Window(-1.6f, 1.4f, -1.2f, turn: -90, shutters: BluePaint)
        .Chimney(0, -2, 6, 4.6f)
        .Model();

    /// <summary>A long hall of planks under heavy thatch.</summary>
    public static Model Longhouse() => new House(4)
        .Footing(3.5f, 7.3f)
        .Storey(3.3f, 7.1f, 0.3f, 2, Walling.Plank)
        .Roof(3.3f, 7.1f, 2.3f, 2.5f, Roofing.Thatch, over: 0.34f, gable: Palette.Plank)
        .Door(0, 3.55f, width: 1.2f, colour: Palette.Hex(0x7A4030))
        .Window(0, 3.1f, 3.55f, width: 0.5f, height: 0.5f)
        .Window(1.65f, 1.1f, 1.8f, turn: 90, height: 0.6f).Window(1.65f, 1.1f, -1.8f, turn: 90, height: 0.6f)
        .Window(-1.65f, 1.1f, 1.8f, turn: -90, height: 0.6f).Window(-1.65f, 1.1f, -1.8f, turn: -90, height: 0.6f)
        .CrossedGables(3.75f, 4.8f, 3.9f)
        .Barrel(1.3f, 3.78f, 0.7f)
        .Model();

    /// <summary>An open front with a striped awning, a counter full of goods and a hanging sign.</summary>
    public static Model Shop() => new House(5)
        .Footing(5.1f, 4.3f, z: -0.5f)
        .Storey(5, 4.2f, 0.3f, 2.5f, Walling.Timber, z: -0.5f, plaster: Palette.Hex(0xE8C9A0))
        .Roof(5, 4.2f, 2.8f, 2.5f, Roofing.Tile, ridgeAlongX: true, z: -0.5f, over: 0.34f)
        .Dormer(-1.2f, 3.35f, 1.15f, Roofing.Tile)
        .Dormer(1.2f, 3.35f, 1.15f, Roofing.Tile)
        .Door(-1.6f, 1.6f, colour: Palette.Hex(0x3F6F6B))
        .Window(0.95f, 1.2f, 1.6f, width: 2, height: 1.05f)
        .Awning(0.95f, 2.6f, 1.65f, 2.7f, 1.1f, Palette.Red, Palette.Linen)
        .Counter(0.95f, 2.25f, 2.3f)
        .Sign(-2.35f, 2.7f, 1.65f, Palette.Hex(0x3F6F6B))
        .Window(2.5f, 1.3f, -0.5f, turn: 90, shutters: Palette.Teal).Window(-2.5f, 1.3f, -0.5f, turn: -90, shutters: Palette.Teal)
        .Crate(2.55f, 2.1f).Crate(2.62f, 2.15f, 0.42f, 40, 0.6f).Barrel(-2.5f, 2.05f)
        .Chimney(1.8f, -1.5f, 6, 3.6f)
        .Model();

    /// <summary>A chapel with buttresses, high windows and a bell over the gable. Two crossing ones make a church.</summary>
    public static Model Chapel() => new House(6)
        .Footing(3.5f, 7.4f)
        .Storey(3.3f, 7.2f, 0.3f, 3.9f, Walling.Stone, plaster: Palette.Linen)
        .Roof(3.3f, 7.2f, 4.2f, 3, Roofing.Slate, over: 0.28f, gable: Palette.Stone)
        .Buttresses(1.65f, 3.2f, 3.4f, 4)
        .Door(0, 3.6f, width: 1.3f, height: 2.1f, colour: Palette.Hex(0x7A4030), arch: true)
        .RoseWindow(0, 4.35f, 3.62f, 0.62f)
        .Window(1.65f, 1.7f, 2, turn: 90, width: 0.5f, height: 1.5f, arch: true).Window(1.65f, 1.7f, 0, turn: 90, width: 0.5f, height: 1.5f, arch: true).Window(1.65f, 1.7f, -2, turn: 90, width: 0.5f, height: 1.5f, arch: true)
        .Window(-1.65f, 1.7f, 2, turn: -90, width: 0.5f, height: 1.5f, arch: true).Window(-1.65f, 1.7f, 0, turn: -90, width: 0.5f, height: 1.5f, arch: true).Window(-1.65f, 1.7f, -2, turn: -90, width: 0.5f, height: 1.5f, arch: true)
        .BellTurret(0, 2.6f, 6.2f)
        .Model();

    /// <summary>A workshop: a wide gate, a forge chimney, wood and barrels at the wall.</summary>
    public static Model CraftHall() => new House(7)
        .Footing(5.3f, 9.1f)
        .Storey(5.1f, 8.9f, 0.3f, 3, Walling.Timber, plaster: Palette.Hex(0xDDBE92))
        .Roof(5.1f, 8.9f, 3.3f, 3, Roofing.Tile, over: 0.36f, gable: Palette.Hex(0xDDBE92))
        .Door(0, 4.45f, width: 2.1f, height: 2.3f, colour: Palette.Plank)
        .Window(-1.9f, 1.4f, 4.45f).Window(1.9f, 1.4f, 4.45f).Window(0, 4.2f, 4.45f, width: 0.9f, height: 0.8f)
        .Window(2.55f, 1.4f, 2.6f, turn: 90).Window(2.55f, 1.4f, 0, turn: 90).Window(2.55f, 1.4f, -2.6f, turn: 90)
        .Window(-2.55f, 1.4f, 2.6f, turn: -90).Window(-2.55f, 1.4f, -2.6f, turn: -90)
        .Chimney(-1.6f, -1, 7.1f, 4.2f).Chimney(1.5f, -2.8f, 6.7f, 4.2f)
        .Sign(1.35f, 3, 4.5f, Palette.Gold * 0.8f)
        .Barrel(-2.3f, 4.72f, 0.75f).Crate(2.25f, 4.75f, 0.5f)
        .Model();

    /// <summary>The seat of a guild: stone below, timber above, a tower at the corner, banners beside the door.</summary>
    public static Model Guild() => new House(8)
        .Footing(6.9f, 6.3f, z: -0.5f)
        .Storey(6.7f, 6.1f, 0.3f, 2.9f, Walling.Stone, z: -0.5f)
        .Storey(6.95f, 6.35f, 3.2f, 2.4f, Walling.Timber, z: -0.5f)
        .Roof(6.95f, 6.35f, 5.6f, 2.9f, Roofing.Slate, ridgeAlongX: true, z: -0.5f, over: 0.34f)
        .Tower(2.55f, 2.3f, 1.15f, 7.2f, 2.9f)
        .Dormer(-1.7f, 6.05f, 2.1f, Roofing.Slate)
        .Door(-0.9f, 2.55f, width: 1.5f, height: 2.1f, colour: Palette.Hex(0x6F3A2C), arch: true)
        .Banner(-2.35f, 2.95f, 2.62f, Palette.Red).Banner(0.55f, 2.95f, 2.62f, Palette.Red)
        .Window(-2.4f, 4, 2.67f, shutters: Palette.Red).Window(-0.9f, 4, 2.67f, shutters: Palette.Red).Window(0.6f, 4, 2.67f, shutters: Palette.Red)
        .Window(3.47f, 4, -1.5f, turn: 90).Window(-3.47f, 4, -0.5f, turn: -90).Window(-3.47f, 4, 1.2f, turn: -90).Window(-3.35f, 1.3f, -0.5f, turn: -90).Window(3.35f, 1.3f, -1.5f, turn: 90)
        .Chimney(-2.4f, -2.2f, 8.6f, 6.4f)
        .Model();

    /// <summary>Four columns and a roof over a shining stone.</summary>
    public static Model Pavilion()
    {
        // Here the shapes go straight into the house with Add and Light, so the heights below are
        // metres above the ground.
        var house = new House(9);
        // Two steps: the second starts at 0.16, where the first one ends, and its top at 0.32 lies
        // a little above the columns' feet at 0.3, so no gap shows between them.
        house.Add(Lathe(8, Palette.Stone, (1.95f, 0), (1.9f, 0.16f))).Add(Lathe(8, Palette.Stone * 1.06f, (1.68f, 0.16f), (1.64f, 0.32f)));
        // Four columns, a quarter turn apart.
        for (var i = 0; i < 4; i++)
        {
            // The added eighth of a turn puts the columns on the diagonals, at 45, 135, 225 and
            // 315 degrees, so that the four sides stay open.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 4 + MathF.PI / 4);
            // Each pair is a radius and a height: foot, thin shaft and widening head. At 45
            // degrees the column lands at x and z of about 0.96, since 1.36 * 0.707 = 0.96.
            house.Add(Lathe(8, Palette.Stone * 1.12f, (0.22f, 0.3f), (0.22f, 0.42f), (0.15f, 0.5f), (0.135f, 2.3f), (0.22f, 2.42f), (0.24f, 2.55f)).Move(cos * 1.36f, 0, sin * 1.36f));
        }
        // An eight-sided roof in three flared rows; their shades part them from afar too.
        house.Add(Lathe(8, Palette.Stone * 1.1f, (1.62f, 2.5f), (1.68f, 2.62f), (1.6f, 2.78f)));
        // Each row starts lower and wider than the top of the row before it, so they overlap: the
        // first ends at radius 1.36 and height 3.12, the second begins at 1.42 and 3.08. The first
        // pair of each profile lies at nine tenths of the radius and closes the eaves from below.
        // Keep both overlaps when changing a row, or the sky shows between them.
        foreach (var (low, high, foot, top, shade) in new[] { (1.95f, 1.36f, 2.68f, 3.12f, 0.84f), (1.42f, 0.82f, 3.08f, 3.6f, 1), (0.9f, 0.06f, 3.54f, 4.35f, 1.16f) })
            house.Add(Lathe(8, Palette.Teal * shade, (low * 0.9f, foot), (low, foot + 0.02f), (low * 0.985f, foot + 0.12f), (high, top)).Mottle(0.07f, 4));
        // The pedestal goes to the walls, but the stone above it goes through Light. That alone
        // makes Model give this house a glowing part, for it has no windows.
        return house.Add(Ball(0.13f, Palette.Gold).Move(0, 4.45f, 0))
            .Add(Lathe(6, Palette.DarkStone, (0.42f, 0.3f), (0.34f, 0.42f), (0.24f, 0.85f), (0.36f, 0.98f), (0.34f, 1.05f)))
            .Light(Lathe(6, Palette.Hex(0x8FE3FF), (0.01f, 1.1f), (0.17f, 1.42f), (0.13f, 1.62f), (0.01f, 1.98f)))
            .Model();
    }

    /// <summary>A fenced yard with a lean-to, a grindstone, logs and crates.</summary>
    public static Model Yard()
    {
        // The yard has neither footing nor storey: the fence is a square from -1.8 to 1.8 on both
        // axes, and the rest stands inside it.
        var house = new House(10);
        // Each side is built as if it were the front, at z = 1.8, and then turned into place.
        // Posts stand at x = -1.8, -0.6, 0.6 and 1.8, which is -1.8 + i * 1.2.
        for (var side = 0; side < 4; side++)
            for (var i = 0; i < 4; i++)
            {
                // A turn about the middle of the yard, by 0, 90, 180 or 270 degrees.
                var turn = Turns.Matrix(0, side * 90, 0);
                // The gate is in front.
                if (side == 0 && i is 1 or 2)
                    continue;
                // The move must come before the turn: the post is first set on the front line and
                // then swung round the yard with it.
                house.Add(Box(0.13f, 1.02f, 0.13f, Palette.Timber, 0.8f).Move(-1.8f + i * 1.2f, 0, 1.8f).Transform(turn));
                // A rail runs from post i to post i + 1, so the last post starts none, and three
                // bays make a side. The ends differ by two or three centimetres in height to make
                // the rails look hand-made. The front gets its rails below, because they must stop
                // at the gate.
                if (i < 3 && side != 0)
                    house.Add(Beam(new(-1.8f + i * 1.2f, 0.45f, 1.8f), new(-0.6f + i * 1.2f, 0.43f, 1.8f), 0.06f, 0.13f, Palette.Plank).Transform(turn), Beam(new(-1.8f + i * 1.2f, 0.8f, 1.8f), new(-0.6f + i * 1.2f, 0.83f, 1.8f), 0.06f, 0.13f, Palette.Plank).Transform(turn));
            }
        // The two short front rails run from the corners to x = -0.75 and 0.75, just past the
        // middle of the gate posts at -0.7 and 0.7, so they end inside the wood.
        house.Add(Beam(new(-1.8f, 0.8f, 1.8f), new(-0.75f, 0.8f, 1.8f), 0.06f, 0.13f, Palette.Plank), Beam(new(0.75f, 0.8f, 1.8f), new(1.8f, 0.8f, 1.8f), 0.06f, 0.13f, Palette.Plank));
        // Taller posts, 1.25 against 1.02, mark the gate. They are 0.17 thick, which leaves an
        // opening of 1.4 - 0.17 = 1.23.
        house.Post(-0.7f, 1.8f, 0, 1.25f, 0.17f).Post(0.7f, 1.8f, 0, 1.25f, 0.17f);
        // The post heights follow the slope of the roof, which falls 0.62 over a depth of 1.9 from
        // 2.45. At z = -0.2 it has come down to about 1.96 and at z = -1.55 to about 2.40. Less
        // the 0.05 of its thickness, that leaves the posts of 1.88 and 2.32 just beneath it.
        // Change the awning and the posts together.
        house.Post(-1.5f, -0.2f, 0, 1.88f).Post(0.5f, -0.2f, 0, 1.88f).Post(-1.5f, -1.55f, 0, 2.32f).Post(0.5f, -1.55f, 0, 2.32f)
            .Awning(-0.5f, 2.45f, -1.7f, 2.5f, 1.9f, Palette.Plank, Palette.Plank * 0.85f, 0.62f);
        // Whole-number division gives the layer and the remainder gives the place in it. Log 5 is
        // in layer 1 at place 1, so y = 0.16 + 0.26 = 0.42 and z = -1.45 + 0.3 + 0.15 = -1.0. The
        // 0.15 is half the spacing, which lays the second layer over the hollows of the first.
        for (var i = 0; i < 9; i++)
            house.Add(Lathe(6, i % 2 == 0 ? Palette.Plank : Palette.Timber, (0.15f, 0), (0.15f, 1.5f)).Turn(z: 90).Move(0.15f, 0.16f + i / 4 * 0.26f + (i == 8 ? 0.26f : 0), -1.45f + i % 4 * 0.3f + i / 4 * 0.15f));
        // The wheel is made around the upright axis, so it is turned on its side to spin about X.
        // The axle shares its centre, y = 0.62 and z = 0.35, and the wheel clears the ground by
        // 0.62 - 0.38 = 0.24.
        house.Add(Lathe(12, Palette.Stone, (0.38f, -0.07f), (0.38f, 0.07f)).Turn(z: 90).Move(1.15f, 0.62f, 0.35f), Beam(new(0.9f, 0.62f, 0.35f), new(1.4f, 0.62f, 0.35f), 0.06f, 0.06f, Palette.DarkSteel));
        // Two pairs of legs carry the axle near its ends, 0.9 and 1.4. The legs of a pair lean
        // together and meet at the axle's z. The cast gives the bracketed list a type, without
        // which foreach could not walk it.
        foreach (var x in (ReadOnlySpan<float>)[0.95f, 1.35f])
            house.Add(Beam(new(x, 0, 0.05f), new(x, 0.66f, 0.35f), 0.08f, 0.08f, Palette.Timber), Beam(new(x, 0, 0.65f), new(x, 0.66f, 0.35f), 0.08f, 0.08f, Palette.Timber));
        // The second crate starts at y = 0.62, the size of the first, so it rests on top. Nothing
        // here adds a light, so the model has the one part for the building.
        return house.Crate(1.2f, -1.1f, 0.62f).Crate(1.28f, -1.05f, 0.44f, 35, 0.62f).Barrel(-1.35f, 1.2f).Barrel(-0.75f, 1.35f, 0.8f).Model();
    }

    /// <summary>A crooked hut of planks in the fields, wood stacked at its side.</summary>
    public static Model Hut()
    {
        // The floor is lower than in the other houses: storey and door both start at 0.2, so the
        // door's default of 0.3 has to be overridden. The roof follows at 0.2 + 2.2 = 2.4.
        var house = new House(11)
            .Footing(3, 2.9f, 0.22f)
            .Storey(2.9f, 2.8f, 0.2f, 2.2f, Walling.Plank)
            .Roof(2.9f, 2.8f, 2.4f, 1.75f, Roofing.Thatch, over: 0.38f, gable: Palette.Plank)
            .Door(-0.3f, 1.4f, from: 0.2f, height: 1.75f, colour: Palette.Hex(0x7D5A3C))
            .Window(0.85f, 1.05f, 1.4f, width: 0.5f, height: 0.55f).Window(1.45f, 1.05f, 0, turn: 90, width: 0.6f, height: 0.6f).Window(-1.45f, 1.05f, 0, turn: -90, width: 0.6f, height: 0.6f)
            .Chimney(0.75f, -1.05f, 4.2f, 2.4f).Barrel(1.25f, 1.75f, 0.75f);
        // Six logs lie along Z outside the left wall, whose face is at x = -1.45. Their centres
        // rise from 0.14 to 0.1 * 7.8 = 0.78, and with a radius of 0.13 the pile ends at 0.91,
        // below the window that starts at 1.05.
        for (var i = 0; i < 6; i++)
            house.Add(Lathe(6, i % 2 == 0 ? Palette.Plank : Palette.Timber, (0.13f, -0.6f), (0.13f, 0.6f)).Turn(x: 90).Move(-1.62f - i % 3 * 0.05f, 0.14f + i / 3 * 0.24f + i % 3 * 0.2f, -0.5f));
        return house.Model();
    }
}
