using System.Numerics;

namespace Game.Engine;

/// <summary>Looks along its node's forward direction. The first one that draws to the window is the scene's main camera.</summary>
public sealed class Camera : Component
{
    /// <summary>From bottom to top, in degrees.</summary>
    public float FieldOfView { get; set; } = 60;
    public float Near { get; set; } = 0.1f;
    public float Far { get; set; } = 1000;
    /// <summary>Behind everything, when there is no sky.</summary>
    public Color Background { get; set; } = new(0.09f, 0.09f, 0.10f);
    public bool ShowsSky { get; set; } = true;
    /// <summary>Draws into this picture instead of the window.</summary>
    public RenderTexture? Target { get; set; }
    /// <summary>Lights of its own instead of the scene's, without fog.</summary>
    public Light? Light { get; set; }

    /// <summary>Size in pixels of what it draws into.</summary>
    public Vector2 Size => Target is { } target ? new(target.Width, target.Height) : Scene.ScreenSize;

    public Matrix4x4 View => Matrix4x4.CreateLookToLeftHanded(Node.WorldPosition, Node.Forward, Node.Up);

    public Matrix4x4 Projection
    {
        get
        {
            var height = 1 / MathF.Tan(FieldOfView * MathF.PI / 360);
            var size = Size;
            return new(
                height * size.Y / size.X, 0, 0, 0,
                0, height, 0, 0,
                0, 0, (Far + Near) / (Far - Near), 1,
                0, 0, -2 * Far * Near / (Far - Near), 0);
        }
    }

    /// <summary>What it sees now.</summary>
    public Frustum Frustum => new(View * Projection);

    /// <summary>X and Y in pixels from the bottom left; Z is the depth ahead of the camera, negative behind it.</summary>
    public Vector3 ToScreen(Vector3 world)
    {
        var clip = Vector4.Transform(new Vector4(world, 1), View * Projection);
        var size = Size;
        var w = MathF.Abs(clip.W) < 1e-6f ? 1e-6f : clip.W;
        return new((clip.X / w + 1) / 2 * size.X, (clip.Y / w + 1) / 2 * size.Y, clip.W);
    }

    /// <summary>Through a point of the screen, in pixels from the bottom left.</summary>
    public Ray RayAt(Vector2 pixel) => RayThrough(pixel / Size);

    /// <summary>Through a point of the view: (0, 0) is its bottom left, (1, 1) its top right.</summary>
    public Ray RayThrough(Vector2 part)
    {
        var size = Size;
        var tangent = MathF.Tan(FieldOfView * MathF.PI / 360);
        var direction = new Vector3((part.X * 2 - 1) * tangent * size.X / size.Y, (part.Y * 2 - 1) * tangent, 1);
        return new(Node.WorldPosition, Vector3.Normalize(Vector3.Transform(direction, Node.WorldRotation)));
    }

    protected internal override void OnCreate() => Scene.Cameras.Add(this);
    protected internal override void OnDestroy() => Scene.Cameras.Remove(this);
}
