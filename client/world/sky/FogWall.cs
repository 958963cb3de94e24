using System.Numerics;
using Game.Engine;

namespace Game.Client;

/// <summary>
/// A ring of fog where the view ends. The ground stops behind it, so it stands up above the camera's eyes;
/// a camera outside the ring gets it behind its back.
/// </summary>
internal sealed class FogWall : Component
{
    private const int Columns = 96;

    public void Fit(Vector3 camera, Vector3? focus, float radius)
    {
        if (focus is { } f)
        {
            var away = new Vector2(camera.X - f.X, camera.Z - f.Z).Length();
            var r = Math.Max(away + 3, radius);
            Node.Position = f with { Y = f.Y - 1 };
            Node.Scale = new(r, (Math.Max(camera.Y - f.Y + 2, 2) + 1) * 2, r);
        }
        if (Node.Active != focus.HasValue)
            Node.Active = focus.HasValue;
    }

    protected override void OnCreate()
    {
        if (Shader.Find("Shaders/FogWall") is { } shader)
            Node.Add(new MeshRenderer(MakeMesh(), new Material(shader, "FogWall")) { CastsShadow = false, ReceivesShadow = false });
        else
            Log.Warning("[DayNight] no fog wall shader.");
    }

    /// <summary>An open cylinder of radius and height 1: opaque up to half its height, then fading out.</summary>
    private static Mesh MakeMesh()
    {
        var (positions, colours, indices) = (new Vector3[(Columns + 1) * 3], new uint[(Columns + 1) * 3], new List<int>());
        for (var column = 0; column <= Columns; column++)
        {
            for (var row = 0; row < 3; row++)
            {
                var v = column * 3 + row;
                positions[v] = new(MathF.Cos(MathF.Tau * column / Columns), row / 2f, MathF.Sin(MathF.Tau * column / Columns));
                colours[v] = Color.White.WithAlpha(row == 2 ? 0 : 1).Packed;
                if (column < Columns && row < 2)
                    indices.AddRange([v, v + 1, v + 3, v + 3, v + 1, v + 4]);
            }
        }
        return new Mesh("FogWall", positions, [.. indices], colours: colours);
    }
}
