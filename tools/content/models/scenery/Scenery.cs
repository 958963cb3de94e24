using System.Numerics;

namespace Game.Content;

/// <summary>What stands about in thousands: every model comes in levels of detail, so that far away hardly anything is drawn.</summary>
internal static class Scenery
{
    /// <summary>How far the levels are off, in metres: their clumps and branches are simply fewer.</summary>
    private static readonly float[] Errors = [0, 0.078f, 0.14f, 0.21f];

    /// <param name="heart">Where the middle of the leaves is, as a share of the height; light falls on them as on a ball around it.</param>
    /// <param name="make">The shape at a level of detail, 0 being the finest.</param>
    public static Model Plant(float heart, Func<int, Mesh> make)
    {
        var model = Make(35, make);
        for (var i = 0; i < model.Parts.Count; i++)
            model.Parts[i] = model.Parts[i] with
            {
                NormalAt = at => at.Y < heart * 0.6f ? new(at.X, 0.001f, at.Z) : at - new Vector3(0, heart - 0.08f, 0),
            };
        return model;
    }

    public static Model Make(float crease, Func<int, Mesh> make)
    {
        var model = new Model { ShadeReach = 0.3f };
        var (min, max) = make(0).Bounds();
        var middle = (min + max) / 2;
        var height = max.Y - min.Y;
        for (var level = 0; level < Errors.Length; level++)
        {
            var mesh = make(level).Move(-middle.X, -min.Y, -middle.Z).Scale(1 / height);
            // A set of its own: the levels must not shade each other.
            model.Parts.Add(new("Prop", "Props/PropPlaceholder", mesh, "Level" + level) { Crease = crease, Error = Errors[level] / height });
        }
        return model;
    }
}
