/*
 * Checks the geometry and particle code by plain calculation: rays against boxes, the winding of
 * built-in and combined meshes, and the life of pooled particles. Winding is tested by the cross
 * product of two triangle edges, which must point away from the middle of the shape.
 */
using System.Numerics;

namespace Game.Engine.Tests;

/// <summary>What the 3D view is made of, without any window.</summary>
public sealed class PlainDataTests
{
    [Fact]
    public void ARayMeetsATurnedBoxWhereItStands()
    {
        var box = new Bounds(new(-1), new(1));
        var world = Matrix4x4.CreateRotationY(MathF.PI / 4) * Matrix4x4.CreateTranslation(0, 0, 10);
        // Turned by 45°, the box shows the ray an edge, which stands √2 ≈ 1.414 before its centre.
        // Unturned, its side would reach just 1, so 1.3 hits only thanks to the turn and 1.5
        // misses.
        Assert.Equal(10 - MathF.Sqrt(2), new Ray(default, Vector3.UnitZ).Hits(world, box)!.Value, 3);
        Assert.NotNull(new Ray(new(1.3f, 0, 0), Vector3.UnitZ).Hits(world, box));     // only the turned corner reaches so far
        Assert.Null(new Ray(new(1.5f, 0, 0), Vector3.UnitZ).Hits(world, box));
        Assert.Null(new Ray(default, -Vector3.UnitZ).Hits(world, box));
    }

    [Fact]
    public void EveryShapeFacesOutwards()
    {
        foreach (var mesh in (Mesh[])[Shapes.Sphere, Shapes.Cylinder, Shapes.Cone])
        {
            var inside = mesh.Bounds.Centre;
            for (var i = 0; i < mesh.Indices.Length; i += 3)
            {
                var (a, b, c) = (mesh.Positions[mesh.Indices[i]], mesh.Positions[mesh.Indices[i + 1]], mesh.Positions[mesh.Indices[i + 2]]);
                // The shapes are convex, so outwards means away from the centre. The small
                // tolerance lets through triangles without area.
                Assert.True(Vector3.Dot(Vector3.Cross(b - a, c - a), a - inside) >= -1e-6f, $"{mesh.Name}, triangle {i / 3}");
            }
        }
        Assert.Equal(new Vector3(1, 2, 1), Shapes.Cylinder.Bounds.Size);
    }

    [Fact]
    public void AMirroredPieceOfACombinedMeshStillFacesOutwards()
    {
        // A negative scale turns the winding round, so Combine has to reverse the triangles of
        // such a piece and turn its normals to match.
        var mesh = Mesh.Combine("Both", [(Shapes.Sphere, Matrix4x4.CreateScale(-2, 1, 1) * Matrix4x4.CreateTranslation(5, 0, 0))]);
        var (a, b, c) = (mesh.Positions[mesh.Indices[300]], mesh.Positions[mesh.Indices[301]], mesh.Positions[mesh.Indices[302]]);
        Assert.True(Vector3.Dot(Vector3.Cross(b - a, c - a), a - new Vector3(5, 0, 0)) > 0);
        Assert.True(Vector3.Dot(mesh.Normals[mesh.Indices[300]], a - new Vector3(5, 0, 0)) > 0);
    }

    [Fact]
    public void AFullPoolEmitsNothingUntilParticlesDie()
    {
        var pool = new ParticlePool(2, stretched: false);
        pool.Emit(default, Vector3.UnitX, 1, 1, Color.White);
        pool.Emit(default, default, 1, 2, Color.White);
        // The pool has room for two, so this third particle is dropped and displaces neither of
        // the others.
        pool.Emit(default, default, 1, 3, Color.White);
        Assert.Equal(2, pool.Count);
        pool.Simulate(0.5f);
        var quads = new ParticlePool.Quad[2];
        pool.Fill(quads);
        // Half a second at speed 1 gives X = 0.5. This is half of the particle's life of 1, where
        // size has come to 0.7 and alpha to 0.8.
        Assert.Equal((0.5f, 0.7f, 0.8f), (quads[0].Place.X, quads[0].Place.W, quads[0].Alpha));
        pool.Simulate(0.6f);
        // After 1.1 s the first particle, with a life of 1, is gone. The second lives for 2 and is
        // gone by 4.1 s.
        Assert.Equal(1, pool.Count);
        pool.Simulate(3);
        Assert.Equal(0, pool.Count);
    }
}
