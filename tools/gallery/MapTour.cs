/*
 * Plays through the map in the running game with a Visitor and takes a picture after most steps.
 * The steps build on each other: each drag or zoom starts from the view the last one left.
 */
using System.Numerics;
using Game.Engine;

namespace Game.Gallery;

/// <summary>Looks at the maps and the keys in the running game, by mouse and keyboard only.</summary>
internal static class MapTour
{
    public static void Play(int width, int height, string? pictures, params string[] options)
    {
        using var player = new Visitor(width, height, pictures, ["--login", "tester", "--character", "Mira", "--set", "cam.pitch=40", "--set", "cam.distance=9", .. options]);
        player.UntilInWorld();
        player.Picture("minimap", settle: 6);

        player.Press(Key.N);
        player.Picture("map", settle: 1);
        var map = player.Windows.Find("Map")!;
        // Drags use screen coordinates, so the centre is converted once; it is right only while
        // the window stays in place.
        var middle = Vector2.Transform(map.Rect.Center, map.ToScreen);
        // Dragging pulls the land along, so a drag right and up shows the south west.
        foreach (var (name, by) in new (string, Vector2)[] { ("south west", new(360, 250)), ("south", new(-330, 200)), ("east", new(-330, -300)), ("north", new(300, -300)) })
        {
            player.Drag(middle, middle + by);
            player.Picture(name);
        }
        for (var i = 0; i < 4; i++)
            player.Click("-");
        player.Picture("whole map");
        player.Click("Me");
        for (var i = 0; i < 5; i++)
            player.Click("+");
        player.Picture("near");
        player.Drag(middle, middle + new Vector2(-150, 90));
        player.Picture("moved");
        player.Click("Rotate: off");
        // The map is left first, since the next drag and the W key are meant for the world.
        player.Press(Key.Escape);
        player.Drag(middle, middle + new Vector2(-200, 0), button: 1);
        player.Windows.ShowRegionNotice(new("Brackenford", 0, 0));
        player.Hold(Key.W, 0.5);
        player.Picture("turned", settle: 0.1);
    }
}
