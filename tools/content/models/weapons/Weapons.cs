/*
 * Builds the models of hand-held weapons and a shield, and the pieces that other weapons share.
 * Many pieces are turned on a lathe or built along +Y, then laid along +Z by Upright; Blade,
 * Shaft, Handle and Pommel already return theirs along +Z and must not be turned again. Weapon
 * merges the finished pieces into one model part. What glows is added after that as a part of its
 * own, because glow is set for a whole part.
 */
using System.Numerics;
using static Game.Content.Shapes;

namespace Game.Content;

/// <summary>Things held in a hand. The grip is the origin, the blade or shaft runs along +Z, the edge looks to +Y.</summary>
internal static class Weapons
{
    private static readonly Vector3 Edge = Palette.Hex(0xDDE6EC);

    /// <summary>
    /// The last station has half width 0, which makes the point. The guard sits where blade and
    /// handle meet, at about 0.1.
    /// </summary>
    public static Model Sword() => Weapon(
        Blade(Palette.Steel, Edge, 0.018f, (0.1f, 0.046f), (0.2f, 0.052f), (0.74f, 0.042f), (0.96f, 0)),
        Guard(Palette.Gold, 0.1f, 0.26f), Handle(-0.09f, 0.09f, 0.018f), Pommel(Palette.Gold, -0.12f, 0.034f));

    /// <summary>
    /// The teal blade lies inside the steel one. Its ridge is 0.029 thick against 0.026, so just a
    /// fine line stands out along the middle, and its point at 1.0 sinks back into the steel.
    /// </summary>
    public static Model Greatsword() => Weapon(
        Blade(Palette.Steel, Edge, 0.026f, (0.16f, 0.05f), (0.22f, 0.095f), (0.3f, 0.066f), (1.18f, 0.058f), (1.46f, 0)),
        Blade(Palette.Teal, Palette.Teal * 1.2f, 0.029f, (0.3f, 0.02f), (0.9f, 0.016f), (1.0f, 0)),
        Guard(Palette.DarkSteel, 0.15f, 0.4f), Handle(-0.26f, 0.15f, 0.02f), Pommel(Palette.Gold, -0.3f, 0.044f));

    public static Model Dagger() => Weapon(
        Blade(Palette.Steel, Edge, 0.015f, (0.08f, 0.03f), (0.2f, 0.04f), (0.36f, 0.028f), (0.46f, 0)),
        Guard(Palette.DarkSteel, 0.075f, 0.14f), Handle(-0.06f, 0.08f, 0.016f), Pommel(Palette.Red, -0.08f, 0.026f));

    /// <summary>A mace with six flanges.</summary>
    public static Model Mace()
    {
        // Lathe takes pairs of radius and height along +Y.
        var head = Lathe(8, Palette.DarkSteel, (0.03f, 0.42f), (0.06f, 0.48f), (0.066f, 0.56f), (0.045f, 0.64f), (0.012f, 0.72f));
        // The flanges stand 60 degrees apart. Their inner edge at 0.03 lies within the head, so no
        // gap shows. They are turned about Y while that is still the axis of the shaft, before
        // Upright.
        for (var i = 0; i < 6; i++)
            head.Add(Slab([new(0.03f, 0.43f), new(0.125f, 0.5f), new(0.125f, 0.57f), new(0.03f, 0.67f)], 0.022f, Palette.Steel).Turn(y: i * 60));
        // The collar from 0.37 to 0.43 hides the end of the shaft at 0.42.
        head.Add(Lathe(8, Palette.Gold, (0.036f, 0.37f), (0.044f, 0.4f), (0.036f, 0.43f)));
        return Weapon(Upright(head), Shaft(Palette.Plank, -0.1f, 0.42f, 0.02f), Handle(-0.1f, 0.1f, 0.024f), Pommel(Palette.DarkSteel, -0.12f, 0.032f));
    }

    /// <summary>A war hammer as long as a man.</summary>
    public static Model Maul()
    {
        // The head is long in Z, which Upright turns to −Y, so the steel plates at both ends
        // become striking faces toward +Y and −Y.
        var head = Box(0.2f, 0.2f, 0.44f, Palette.DarkSteel).Move(0, 0.94f, 0)
            .Add(Box(0.25f, 0.25f, 0.09f, Palette.Steel).Move(0, 0.915f, 0.22f), Box(0.25f, 0.25f, 0.09f, Palette.Steel).Move(0, 0.915f, -0.22f),
                Box(0.22f, 0.06f, 0.13f, Palette.Gold).Move(0, 1.01f, 0), Lathe(6, Palette.Steel, (0.05f, 1.14f), (0.035f, 1.2f), (0.005f, 1.3f)));
        return Weapon(Upright(head), Shaft(Palette.Timber, -0.42f, 0.96f, 0.025f), Handle(-0.34f, 0.1f, 0.03f), Pommel(Palette.DarkSteel, -0.45f, 0.045f));
    }

    /// <summary>A short rod with a glowing crystal held by claws.</summary>
    public static Model Wand()
    {
        // The claws rise from 0.4 to about 0.53 and the crystal spans 0.39 to 0.58, so they grip
        // it around its widest place at 0.46.
        var model = Weapon(Shaft(Palette.Plank, -0.1f, 0.4f, 0.016f), Handle(-0.1f, 0.07f, 0.02f), Upright(Claws(0.4f, 0.075f, Palette.Gold)), Pommel(Palette.Gold, -0.11f, 0.024f));
        return model.Add("Crystal", "Crystal", Upright(Crystal(0.46f, 0.045f, 0.17f, Palette.Hex(0x7FD9FF))), glow: 0.8f);
    }

    /// <summary>A gnarled staff whose head curls around a glowing stone.</summary>
    public static Model Staff()
    {
        // The curl follows a circle of radius 0.16 for 4.6 radians, about 264 degrees. It starts
        // at −1.45, where the height is 1.21 - 0.16 = 1.05 and z about 0: at the top of the shaft
        // and with the same radius of 0.032, so the two join.
        var curl = new Ring[8];
        for (var i = 0; i < curl.Length; i++)
        {
            var t = i / 7f;
            var (sin, cos) = MathF.SinCos(t * 4.6f - 1.45f);
            curl[i] = new(new(0, 1.06f + 0.15f + sin * 0.16f, cos * 0.16f - 0.02f), float.Lerp(0.032f, 0.014f, t));
        }
        var model = Weapon(
            Upright(Tube(6, Palette.Plank, Vector3.UnitX, new(new(0, -0.72f, 0), 0.018f), new(new(0, -0.2f, 0.012f), 0.026f), new(new(0, 0.4f, -0.012f), 0.022f), new(new(0, 1.06f, 0), 0.032f))),
            Upright(Tube(6, Palette.Plank * 0.9f, Vector3.UnitX, curl)), Handle(-0.12f, 0.12f, 0.029f),
            Upright(Lathe(7, Palette.Gold, (0.034f, 0.98f), (0.046f, 1.02f), (0.034f, 1.06f))));
        model.Add("Stone", "Stone", Upright(Ball(0.088f, Palette.Hex(0xFFB458)).Move(0, 1.22f, 0)), glow: 0.8f);
        // Comes after the stone is added, so that it is scaled along with the curl around it. The
        // staff gets 15% thicker and 16% shorter, measured from the grip at the origin; Scale
        // changes each mesh in place.
        foreach (var part in model.Parts)
            part.Mesh.Scale(1.15f, 1.15f, 0.84f);
        return model;
    }

    /// <summary>The limbs bend back (−Y) from the grip; the archer shoots toward +Y.</summary>
    public static Model Bow()
    {
        // Rings for each limb. The limbs are built along Z at once, so this mesh needs no Upright.
        const int steps = 7;
        var mesh = new Mesh();
        var tip = Vector3.Zero;
        foreach (var side in (ReadOnlySpan<float>)[1, -1])
        {
            var rings = new Ring[steps];
            for (var i = 0; i < steps; i++)
            {
                // Runs from 0 at the grip to 1 at the tip. The sixth power hardly counts halfway
                // (0.002) but gives the full 0.11 at the tip, which ends at y = −0.3 + 0.11 =
                // −0.19 and z = ±0.71.
                var t = i / (steps - 1f);
                // The tips curl forward again.
                rings[i] = new(new(0, -0.3f * t * t + 0.11f * MathF.Pow(t, 6), side * (0.05f + 0.66f * t)), float.Lerp(0.026f, 0.011f, t));
            }
            tip = rings[^1].At;
            mesh.Add(Tube(5, Palette.Plank, Vector3.UnitX, rings), Ball(0.022f, Palette.Gold, 0).Move(tip));
        }
        // The limbs mirror each other in Z, so the tip left over from the last pass gives both
        // ends of the string.
        mesh.Add(Beam(tip with { Z = -tip.Z }, tip, 0.008f, 0.008f, Palette.Linen));
        // The grip covers the gap between the limbs, which start at ±0.05, and a gold ring closes
        // it at either end.
        return Weapon(mesh, Handle(-0.08f, 0.08f, 0.028f), Upright(Lathe(6, Palette.Gold, (0.03f, 0.08f), (0.032f, 0.1f))), Upright(Lathe(6, Palette.Gold, (0.03f, -0.1f), (0.032f, -0.08f))));
    }

    /// <summary>A round shield on the back of the left hand (−X), boss and rim of metal.</summary>
    public static Model Shield()
    {
        // Radius of the wooden face; rim, studs and red front are measured from it.
        const float r = 0.36f;
        var face = Lathe(14, Palette.Plank, (0.02f, -0.004f), (r, 0))
            .Add(Lathe(14, Palette.Red, (r, 0), (r * 0.97f, 0.035f), (r * 0.6f, 0.085f), (0.05f, 0.1f)));
        // Four bars at 45, 135, 225 and 315 degrees make a diagonal cross. Their inner ends at
        // 0.05 disappear under the boss, whose radius is 0.1.
        for (var i = 0; i < 4; i++)
            face.Add(Prism([new(-0.03f, 0.07f, 0.34f), new(0.03f, 0.07f, 0.34f), new(0.05f, 0.07f, 0.05f), new(-0.05f, 0.07f, 0.05f)],
                [new(-0.03f, 0.055f, 0.34f), new(0.03f, 0.055f, 0.34f), new(0.05f, 0.112f, 0.05f), new(-0.05f, 0.112f, 0.05f)], Palette.Linen).Turn(y: i * 90 + 45));
        // The rim spans 0.9 to 1.07 of the radius and so wraps the seam where the wooden back
        // meets the red front.
        face.Add(Lathe(14, Palette.Steel, (r * 1.02f, -0.012f), (r * 1.07f, 0.02f), (r * 0.94f, 0.055f), (r * 0.9f, 0.03f)),
            Lathe(8, Palette.Gold, (0.1f, 0.08f), (0.085f, 0.13f), (0.04f, 0.165f), (0.01f, 0.17f)));
        for (var i = 0; i < 8; i++)
            face.Add(Ball(0.017f, Palette.Gold, 0).Move(MathF.Cos(i * MathF.Tau / 8) * r * 0.99f, 0.05f, MathF.Sin(i * MathF.Tau / 8) * r * 0.99f));
        // The shield was built facing +Y; the turn about Z makes it face −X, and the move lifts it
        // off the hand.
        return Weapon(face.Turn(z: 90).Move(-0.05f, 0, 0));
    }

    /// <summary>
    /// Merges the pieces as they are, without turning or moving them, so they have to be in the
    /// place of the hand already.
    /// </summary>
    public static Model Weapon(params ReadOnlySpan<Mesh> pieces) =>
        new Model { OnGround = false, Tumbles = true, ShadeReach = 0.12f }.Add("Weapon", "Weapon", new Mesh().Add(pieces), crease: 32);

    /// <summary>A blade with a ridge through stations of (place, half width); the edges are brighter than the ridge.</summary>
    public static Mesh Blade(Vector3 ridge, Vector3 edge, float thick, params ReadOnlySpan<(float At, float Half)> stations)
    {
        // Each pair of neighbouring stations gives four quads, two sides by two faces. The sword's
        // four stations make 3 * 4 * 2 = 24 triangles, less 4 without area at the point. Fewer
        // than two stations give an empty mesh, and no face closes the first station.
        var mesh = new Mesh();
        for (var i = 1; i < stations.Length; i++)
        {
            var (z0, w0) = stations[i - 1];
            var (z1, w1) = stations[i];
            foreach (var side in (ReadOnlySpan<float>)[1, -1])
                foreach (var face in (ReadOnlySpan<float>)[1, -1])
                {
                    // Where the half width is 0 the ridge drops to 0 as well, so the whole station
                    // shrinks to one point.
                    Corner a = new(new(thick * face * (w0 > 0 ? 1 : 0), 0, z0), ridge), b = new(new(0, w0 * side, z0), edge), c = new(new(0, w1 * side, z1), edge), d = new(new(thick * face * (w1 > 0 ? 1 : 0), 0, z1), ridge);
                    // Mirroring once reverses the winding, mirroring twice restores it. Swapping b
                    // and d sets right the two quads that are mirrored once.
                    if (side * face < 0)
                        (b, d) = (d, b);
                    mesh.Triangles.Add(new(a, b, c));
                    mesh.Triangles.Add(new(a, c, d));
                }
        }
        // At a point two corners of a quad coincide and one of its triangles has no area, hence no
        // usable normal.
        mesh.Triangles.RemoveAll(t => t.Normal.LengthSquared() < 1e-14f);
        return mesh;
    }

    /// <summary>Lays what was built along +Y down along +Z; what looked to +Z then looks to −Y.</summary>
    public static Mesh Upright(Mesh mesh) => mesh.Turn(x: 90);

    /// <summary>
    /// Built with its width along Z; the turn brings that to Y, in line with the edges of the
    /// blade.
    /// </summary>
    private static Mesh Guard(Vector3 colour, float at, float width) => new Mesh()
        .Add(Box(0.05f, 0.045f, width, colour, 0.9f), Ball(0.03f, colour, 0).Move(0, 0.02f, width / 2), Ball(0.03f, colour, 0).Move(0, 0.02f, -width / 2))
        .Turn(x: 90).Move(0, 0, at - 0.03f);

    /// <summary>
    /// Widens by 8% from one end to the other.
    /// </summary>
    public static Mesh Shaft(Vector3 colour, float from, float to, float radius) => Upright(Lathe(6, colour, (radius, from), (radius * 1.08f, to)));

    /// <summary>Leather wound around the grip.</summary>
    public static Mesh Handle(float from, float to, float radius)
    {
        var mesh = new Mesh();
        // One turn of leather is 0.045 long and bulges by a fifth near its middle; the last is cut
        // off at the end. From −0.09 to 0.09 that makes four. The margin of 0.01 keeps rounding
        // from adding a sliver as a fifth.
        for (var at = from; at < to - 0.01f; at += 0.045f)
            mesh.Add(Lathe(6, Palette.DarkLeather, (radius, at), (radius * 1.2f, at + 0.02f), (radius, Math.Min(at + 0.045f, to))));
        return Upright(mesh);
    }

    public static Mesh Pommel(Vector3 colour, float at, float radius) => Ball(radius, colour, 1).Move(0, 0, at);

    private static Mesh Claws(float at, float reach, Vector3 colour)
    {
        var mesh = new Mesh();
        // Each claw swings out to 0.8 of the reach and closes to 0.55 at its tip, which holds the
        // crystal in.
        for (var i = 0; i < 4; i++)
            mesh.Add(Tube(4, colour, Vector3.UnitX, new(new(0, at, 0.01f), 0.016f), new(new(0, at + reach * 0.6f, reach * 0.8f), 0.014f), new(new(0, at + reach * 1.7f, reach * 0.55f), 0.004f)).Turn(y: i * 90));
        return mesh;
    }

    /// <summary>
    /// The place given is the widest ring, not the lower end: the crystal goes 0.4 of the length
    /// below it and 0.7 above, 1.1 lengths in all.
    /// </summary>
    private static Mesh Crystal(float at, float radius, float length, Vector3 colour) =>
        Lathe(5, colour, (0.002f, at - length * 0.4f), (radius, at), (radius * 0.8f, at + length * 0.3f), (0.002f, at + length * 0.7f));
}
