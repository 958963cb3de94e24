using System.Numerics;

namespace Game.Client;

/// <summary>
/// The one way between server units, in which everything on the wire and in the shared tables is measured, and the scene.
/// Server y grows to the south, scene z to the north.
/// </summary>
internal static class WorldMapper
{
    /// <summary>Scene units for each server unit, for places, distances and speeds alike.</summary>
    public const float Scale = 0.01f;

    /// <summary>On the ground.</summary>
    public static Vector3 ToScene(float serverX, float serverY) => new(serverX * Scale, 0, serverY * -Scale);

    public static Vector2 ToServer(Vector3 scene) => new(scene.X / Scale, scene.Z / -Scale);
}
