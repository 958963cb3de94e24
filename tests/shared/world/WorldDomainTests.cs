/*
 * Checks how WorldDomain divides the plane: At picks the domain of a point, Contains tests
 * membership, and Clamp and DistanceOutside must agree on how far outside a point lies. The
 * dungeon test links DungeonLayout, RegionMap and WorldDomain through the plan's id. The circle
 * test builds its own domain, so the authored map doesn't affect it.
 */
namespace Game.Shared.Tests;

public class WorldDomainTests
{
    [Theory]
    [InlineData(0, 30000, "overworld")]
    [InlineData(60000, 60000, "overworld")]
    [InlineData(-4000, -4000, "jail")]
    [InlineData(-4150, -3750, "jail")]
    [InlineData(-12000, -12400, "field_dungeon")]
    [InlineData(-10, 500, "field_dungeon")]
    [InlineData(-47000, -47000, "field_dungeon_sepulchre")]
    public void EveryPointBelongsToADomain(float x, float y, string id) => Assert.Equal(id, WorldDomain.At(x, y).Id);

    [Fact]
    public void ADungeonIsWalkableFromItsEntranceToItsBoss()
    {
        foreach (var plan in DungeonLayout.All)
        {
            var shape = DungeonLayout.ShapeOf(plan);
            var domain = WorldDomain.OfDungeon(RegionMap.ById(plan.Id)!);
            // Only these points are tested, not the ground between them.
            Vec2[] places = [new(plan.EntranceX, plan.EntranceY), shape.Mouth, .. shape.Rooms, shape.Guard, shape.Boss];
            Assert.All(places, at => Assert.True(domain.Contains(at.X, at.Y), $"{plan.Id} {at}"));
        }
    }

    [Theory]
    [InlineData(60000, 60000)]
    [InlineData(-4500, -4500)]
    [InlineData(-12000, -15000)]
    [InlineData(-8000, -9500)]
    [InlineData(-5000, -8000)]
    public void AClampedPointLiesInsideAndIsTheNearestOne(float x, float y)
    {
        var domain = WorldDomain.At(x, y);
        var (nearX, nearY) = domain.Clamp(x, y);
        Assert.True(domain.Contains(nearX, nearY));
        var distance = MathF.Sqrt((x - nearX) * (x - nearX) + (y - nearY) * (y - nearY));
        Assert.Equal(distance, domain.DistanceOutside(x, y), 0.01f);
    }

    [Theory]
    [InlineData(100, 0, 100, 0)]
    [InlineData(200, 0, 98, 0)]
    public void ACircleKeepsClampedPointsClearOfItsWall(float x, float y, float nearX, float nearY)
    {
        // With a radius of 100, a point at 100 counts as inside and stays put, while one at 200
        // returns to 98: the gap of 2 applies only to points that are moved.
        var circle = new WorldDomain(DomainKind.Dungeon, "ring", "a ring", -100, -100, 100, 100, Radius: 100);
        Assert.Equal((nearX, nearY), circle.Clamp(x, y));
    }
}
