using Game.Gallery;

namespace Game.Client.Tests;

// The window belongs to the whole process, and the frames have to keep up with a real server.
[CollectionDefinition("window", DisableParallelization = true)]
public class WindowCollection;

[Collection("window")]
public class FirstEveningTests
{
    [Fact]
    public void ANewcomerGetsThroughTheFirstEveningByMouseAndKeyboard() => FirstEvening.Play(640, 400, pictures: null);
}
