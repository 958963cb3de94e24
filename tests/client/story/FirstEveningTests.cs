using Game.Gallery;

namespace Game.Client.Tests;

// The window belongs to the whole process, and the frames have to keep up with a real server.
[CollectionDefinition("window", DisableParallelization = true)]
public class WindowCollection;

[Collection("window")]
public class FirstEveningTests
{
    // Nobody looks at the pictures, and without a graphics card they take most of the time.
    private static readonly string[] PlainView = ["--set", "disp.renderScale=0.5", "--set", "gfx.shadows=0", "--set", "gfx.scenery=1"];

    [Fact]
    public void ANewcomerGetsThroughTheFirstEveningByMouseAndKeyboard() => FirstEvening.Play(640, 400, pictures: null, PlainView);
}
