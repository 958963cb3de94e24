using System.Numerics;
using Game.Engine;

namespace Game.Client;

/// <summary>Simple shapes, 1 high, for scenery without models.</summary>
internal static class PropShapes
{
    private static readonly Color Bark = new(0.3f, 0.21f, 0.13f), DeadBark = new(0.27f, 0.24f, 0.21f);

    /// <summary>
    /// Grass and any kind without a case of its own get green blades, so a new kind still shows
    /// something.
    /// </summary>
    public static Mesh Of(PropKind kind) => Mesh.Combine("Placeholder " + kind, kind switch
    {
        PropKind.Tree or PropKind.TwistedTree =>
        [
            Piece(Shapes.Cylinder, new(0, 0.2f, 0), default, new(0.08f, 0.2f, 0.08f), Bark),
            Piece(Shapes.Sphere, new(0, 0.65f, 0), default, new(0.62f, 0.7f, 0.62f), new(0.16f, 0.36f, 0.12f)),
        ],
        PropKind.Pine =>
        [
            Piece(Shapes.Cylinder, new(0, 0.12f, 0), default, new(0.06f, 0.12f, 0.06f), Bark),
            Piece(Shapes.Cone, new(0, 0.15f, 0), default, new(0.42f, 0.85f, 0.42f), new(0.1f, 0.26f, 0.16f)),
        ],
        PropKind.DeadTree =>
        [
            Piece(Shapes.Cylinder, new(0, 0.45f, 0), default, new(0.06f, 0.45f, 0.06f), DeadBark),
            Piece(Shapes.Cylinder, new(0.12f, 0.65f, 0), new(0, 0, -40), new(0.035f, 0.18f, 0.035f), DeadBark),
            Piece(Shapes.Cylinder, new(-0.1f, 0.55f, 0.04f), new(20, 0, 45), new(0.03f, 0.15f, 0.03f), DeadBark),
        ],
        PropKind.Bush => [Piece(Shapes.Sphere, new(0, 0.45f, 0), default, new(1.2f, 0.9f, 1.1f), new(0.19f, 0.31f, 0.13f))],
        PropKind.Rock => [Piece(Shapes.Sphere, new(0, 0.45f, 0), new(8, 30, 12), new(1.4f, 0.9f, 1.1f), new(0.42f, 0.41f, 0.39f))],
        PropKind.DryGrass => Blades(new(0.48f, 0.42f, 0.25f)),
        PropKind.Flower => Blades(new(0.78f, 0.42f, 0.55f)),
        _ => Blades(new(0.27f, 0.45f, 0.17f)),
    });

    /// <summary>
    /// One upright blade in the middle and four shorter ones, tilted by 12 degrees, at 72, 144, 216
    /// and 288 degrees around it; the place at 0 degrees stays empty.
    /// </summary>
    private static (Mesh, Matrix4x4)[] Blades(Color colour) =>
    [
        Piece(Shapes.Cone, default, default, new(0.09f, 1, 0.09f), colour),
        .. Enumerable.Range(1, 4).Select(i => Piece(Shapes.Cone,
            new(0.22f * MathF.Cos(i * MathF.Tau / 5), 0, 0.22f * MathF.Sin(i * MathF.Tau / 5)), new(12, i * 72, 0), new(0.09f, 0.8f, 0.09f), colour)),
    ];

    /// <summary>A shape in one colour that is darker at its lower half.</summary>
    private static (Mesh, Matrix4x4) Piece(Mesh shape, Vector3 position, Vector3 degrees, Vector3 scale, Color colour)
    {
        var colours = new uint[shape.Positions.Length];
        for (var i = 0; i < colours.Length; i++)
        {
            // Uses the height in the shape's own space, before scaling: -0.5 gives 0.75, 0 gives
            // 0.875, and 0.5 or more gives the full colour.
            var shade = 0.75f + 0.25f * Math.Clamp(shape.Positions[i].Y + 0.5f, 0, 1);
            colours[i] = new Color(colour.R * shade, colour.G * shade, colour.B * shade).Packed;
        }
        // Matrices apply from left to right: scale along the shape's own axes, then turn, then
        // move. Another order would skew or displace the piece.
        var turn = degrees * MathF.PI / 180;
        return (shape.WithColours(colours),
            Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromYawPitchRoll(turn.Y, turn.X, turn.Z) * Matrix4x4.CreateTranslation(position));
    }
}
