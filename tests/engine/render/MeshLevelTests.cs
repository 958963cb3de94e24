/*
 * Checks that a simplified mesh keeps the size, the colours and the outward faces of two
 * overlapping balls.
 */
using System.Numerics;

namespace Game.Engine.Tests;

public sealed class MeshLevelTests
{
    [Fact]
    public void ACoarserCopyKeepsShapeColoursAndWinding()
    {
        var ball = Mesh.Combine("Ball", [(Shapes.Sphere.Coloured(new(1, 0, 0)), Matrix4x4.Identity), (Shapes.Sphere.Coloured(new(0, 0, 1)), Matrix4x4.CreateTranslation(0, 1.2f, 0))]);
        ball.MakeLevels();
        Assert.Same(ball, ball.Level(ball.LevelFor(0)));
        var coarse = ball.Level(ball.LevelFor(0.3f));
        Assert.InRange(coarse.Indices.Length, 60, ball.Indices.Length / 2);
        Assert.True((coarse.Bounds.Size - ball.Bounds.Size).Length() < 0.25f);
        // Still just two colours: merging corners must not mix red and blue into new ones.
        Assert.Equal(2, coarse.Colours!.Distinct().Count());
        for (var i = 0; i < coarse.Indices.Length; i += 3)
        {
            var (a, b, c) = (coarse.Positions[coarse.Indices[i]], coarse.Positions[coarse.Indices[i + 1]], coarse.Positions[coarse.Indices[i + 2]]);
            // The balls are centred at heights 0 and 1.2, so a triangle belongs to the nearer one,
            // split at 0.6.
            var centre = new Vector3(0, (a + b + c).Y / 3 < 0.6f ? 0 : 1.2f, 0);
            Assert.True(Vector3.Dot(Vector3.Cross(b - a, c - a), a + b + c - centre * 3) > -0.01f);
        }
    }
}
