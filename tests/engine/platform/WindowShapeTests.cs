/*
 * Checks the size a window first gets from its design size, the screen's scale and the room on the
 * screen.
 */
namespace Game.Engine.Tests;

public class WindowShapeTests
{
    /// <summary>
    /// At 1.5 the wish is 1920 × 1080, too high for 1040, so the height becomes 90 % of the room,
    /// 936, and the width follows at 16:9, 1664.
    /// </summary>
    [Theory]
    [InlineData(1, 1920, 1040, 1280, 720)]
    [InlineData(2, 3840, 2080, 2560, 1440)]
    [InlineData(1.5f, 1920, 1040, 1664, 936)]   // would hide its title bar
    [InlineData(1, 1280, 680, 1088, 612)]
    public void AFirstWindowIsAsLargeToTheEyeAsItsScreenAllows(float scale, int roomWidth, int roomHeight, int width, int height) =>
        Assert.Equal(new(width, height), new WindowShape(1280, 720).AtFirst(scale, roomWidth, roomHeight));
}
