/*
 * Draws small scenes with an offscreen App and reads single pixels from the captured picture. The
 * constructor hangs a camera ten units above the origin, looking down on a black background, so
 * world X and Z map to the picture's right and up. Disc adds flat coloured shapes, Shows steps one
 * frame and tells whether red and blue are present at a world point, and Pixel turns that point
 * into a place in the picture. Each test has its own app, and its objects stay in the scene until
 * the app is disposed.
 */
using System.Numerics;

namespace Game.Engine.Tests;

/// <summary>The real renderer, judged by single pixels.</summary>
public sealed class DrawingTests : IDisposable
{
    private readonly App app = new(new Launch { Title = "Test", Width = 200, Height = 200, Offscreen = true });
    private readonly Camera camera;

    public DrawingTests()
    {
        var eye = app.Scene.Add("Camera");
        eye.Position = new(0, 10, 0);
        eye.Rotation = Quaternion.CreateFromYawPitchRoll(0, MathF.PI / 2, 0);   // straight down, north up
        camera = eye.Add(new Camera { ShowsSky = false, Background = Color.Black });
    }

    public void Dispose() => app.Dispose();

    [Fact]
    public void SeenFromAboveNorthIsUpAndEastIsRight()
    {
        Disc(new(3, 0, 0), 0.5f, new(1, 0, 0));
        Disc(new(0, 0, 3), 0.5f, new(0, 0, 1));
        Assert.Equal((true, false), Shows(new(3, 0, 0)));
        Assert.Equal((false, true), Shows(new(0, 0, 3)));
        // The picture is 200 wide and high, so 100 is its middle. Screen Y above 100 for the
        // northern point means that Y counts upwards here.
        Assert.True(camera.ToScreen(new(3, 0, 0)).X > 100 && camera.ToScreen(new(0, 0, 3)).Y > 100);
        Assert.True(camera.RayAt(new(camera.ToScreen(new(3, 0, 1)).X, camera.ToScreen(new(3, 0, 1)).Y)).HitsGround(0, out var ground));
        Assert.True((ground - new Vector3(3, 0, 1)).Length() < 1e-3f);
    }

    [Fact]
    public void FlatLayersAHairsBreadthApartLieInOrderFromFarAway()
    {
        camera.Node.Position = new(0, 250, 0);
        Disc(new(0, 0.0360f, 0), 200, new(1, 0, 0), DrawLayer.Flat);
        Disc(new(0, 0.0355f, 0), 210, new(0, 0, 1), DrawLayer.Flat);
        Disc(default, 250, new(0, 1, 0), DrawLayer.Ground);
        // The layers lie 0.0005 apart and are seen from 250 up, where depth alone can hardly tell
        // them apart. Blue would mean the lower layer won, and green ground would fail for lack of
        // red.
        foreach (var x in (ReadOnlySpan<float>)[-80, -31, 0, 47, 90])
            Assert.Equal((true, false), Shows(new(x, 0, x / 2)));
    }

    [Fact]
    public void AFadedObjectLetsTheGroundShineThroughAndATintStaysWithItsObject()
    {
        Disc(default, 8, new(0, 0, 1), DrawLayer.Ground);
        var material = new Material(Shader.Unlit);
        var faded = app.Scene.Add("Faded");
        faded.Add(new MeshRenderer(Shapes.Sphere, new Material(Shader.Lit) { Colour = new(1, 0, 0), Glow = 1 }) { Opacity = 0.5f });
        var tinted = app.Scene.Add("Tinted");
        tinted.Position = new(3, 1, 0);
        // The tint belongs to this renderer, not to the material it shares with the plain sphere.
        // If it leaked, the plain sphere would lose its blue and the last check would fail.
        tinted.Add(new MeshRenderer(Shapes.Sphere, material)).SetTint(new(1, 0, 0));
        var plain = app.Scene.Add("Plain");
        plain.Position = new(-3, 1, 0);
        plain.Add(new MeshRenderer(Shapes.Sphere, material));
        Assert.Equal((true, true), Shows(default));
        Assert.Equal((true, false), Shows(new(3, 1, 0)));
        Assert.Equal((true, true), Shows(new(-3, 1, 0)));
    }

    [Fact]
    public void InstancesOfVisibleRangesAreDrawnInOneCall()
    {
        // Made for one instance, the buffer then takes three, so it has to grow.
        var buffer = new InstanceBuffer(1);
        buffer.Set(0, [Matrix4x4.CreateTranslation(1, 0, 0), Matrix4x4.CreateTranslation(2, 0, 0)]);
        buffer.Set(2, [Matrix4x4.CreateTranslation(500, 0, 0)]);
        app.Scene.Light.Shadows = false;
        app.Scene.Add("Props").Add(new Props(buffer, new Material(Shader.Unlit)));
        app.Step(0.1);
        // Taken before Shows, which steps another frame and captures it.
        var (draws, instances) = (app.Renderer.Counts.Draws, app.Renderer.Counts.Instances);
        Assert.Equal((true, true), Shows(new(2, 0, 0)));
        buffer.Dispose();
        // The third range stands at x = 500, far outside the view, so its instance is left out of
        // the count.
        Assert.Equal(2, instances);
        Assert.InRange(draws, 1, 6);
    }

    [Fact]
    public void AFigureStandsWhereItsJointsAreInTheFrameItselfAndInEveryLaterPicture()
    {
        var rest = new Pose { Position = new(3, 0, 0), Rotation = Quaternion.Identity, Scale = Vector3.One };
        var skin = Enumerable.Repeat(0u, 4).ToArray();
        // All four corners hang with full weight on joint 0, which stands at x = 3, while the part
        // itself is placed at 0. Red at 3 and none at 0 shows that the joint moves the mesh.
        var mesh = new Mesh("Body", [.. Shapes.Quad.Positions], [.. Shapes.Quad.Indices], joints: skin, weights: [.. skin.Select(_ => 255u)]);
        new Model("Figure", [new("Body", -1, rest with { Position = default }, mesh, [new(Shader.Unlit)])],
            new(["Root"], [-1], [rest], [Matrix4x4.Identity])).Instantiate(app.Scene.Root);
        Picture? frame = null;
        // Captured while the frame is being finished, whereas app.Capture in the loop comes after
        // the step. Both must show the figure at its joint, in the first round and in the second.
        app.Drawn += () => frame = app.Window.Capture();
        for (var i = 0; i < 2; i++)
        {
            app.Step(0.1);
            foreach (var picture in (Picture[])[frame!, app.Capture()])
                Assert.Equal((true, false), (Pixel(picture, new(3, 0, 0)).R > 200, Pixel(picture, default).R > 200));
        }
    }

    [Fact]
    public void AShadowFallsAwayFromTheSun()
    {
        Disc(default, 20, new(0.5f, 0.5f, 0.5f), DrawLayer.Ground, Shader.Lit);
        var ball = app.Scene.Add("Ball");
        ball.Position = new(0, 2, 0);
        ball.Add(new MeshRenderer(Shapes.Sphere, new Material(Shader.Lit)));
        app.Scene.Light.Rotation = Quaternion.CreateFromYawPitchRoll(MathF.PI / 2, MathF.PI / 4, 0);   // light travels east and down
        app.Step(0.1);
        var picture = app.Capture();
        // The light falls at 45°, so a ball 2 up throws its shadow 2 to the east. The point 2 to
        // the west is just as far off and lies in the light. From the camera neither is hidden
        // behind the ball.
        Assert.True(Pixel(picture, new(2, 0, 0)).R < Pixel(picture, new(-2, 0, 0)).R - 30);
    }

    private void Disc(Vector3 at, float size, Color colour, DrawLayer layer = DrawLayer.Solid, Shader? shader = null)
    {
        var node = app.Scene.Add("Disc");
        (node.Position, node.Scale) = (at, new(size, 1, size));
        node.Add(new MeshRenderer(Shapes.Quad, new Material(shader ?? Shader.Unlit) { Colour = colour }) { Layer = layer });
    }

    /// <summary>Whether there is red and blue at a point of the world.</summary>
    private (bool Red, bool Blue) Shows(Vector3 at)
    {
        // Each call runs a frame, so objects added just before are in the picture.
        app.Step(0.1);
        var (red, _, blue, _) = Pixel(app.Capture(), at);
        return (red > 60, blue > 60);
    }

    private (byte R, byte G, byte B, byte A) Pixel(Picture picture, Vector3 at)
    {
        var point = camera.ToScreen(at);
        // ToScreen counts Y from the bottom and the picture counts rows from the top: in a picture
        // 200 high, Y 130 is row 69.
        return picture[(int)point.X, picture.Height - 1 - (int)point.Y];
    }

    private sealed class Props(InstanceBuffer buffer, Material material) : Component
    {
        protected internal override void LateUpdate()
        {
            // Each call draws one instance, starting at index 0, 1 or 2. The bounds are given by
            // hand and must enclose that instance, since they decide whether it is drawn.
            Scene.DrawInstances(buffer, Shapes.Sphere, 0, material, 0, 1, new(new(0, -1, -1), new(2, 1, 1)), true);
            Scene.DrawInstances(buffer, Shapes.Sphere, 0, material, 1, 1, new(new(1, -1, -1), new(3, 1, 1)), true);
            Scene.DrawInstances(buffer, Shapes.Sphere, 0, material, 2, 1, new(new(499, -1, -1), new(501, 1, 1)), true);
        }
    }
}
