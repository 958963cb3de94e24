/*
 * Shows the terrain around a camera that can be turned, zoomed and walked, set up from options of
 * the form name=value. With binds the options for the page table; Open reads them, freezes the
 * hour, makes the view settings and adds the Walker, whose place Land then asks for through a
 * callback. AddPeople puts a few figures where the walk begins, and they stay there.
 */
using System.Globalization;
using System.Numerics;
using Game.Client;
using Game.Engine;
using Game.Shared;

namespace Game.Gallery;

/// <summary>
/// The land itself, without a server, seen from anywhere at any hour:
/// land at=24000,24000 (or biome=lava) hour=19.5 pitch=25 yaw=40 distance=18. The right mouse button turns, the wheel zooms, the arrow keys walk.
/// </summary>
internal static class LandPage
{
    public static Action<App> With(IReadOnlyList<string> options) => app => Open(app, options);

    public static void Open(App app, IReadOnlyList<string> options)
    {
        // The first option with this name wins, and the part after the equals sign is its value:
        // "hour=19.5" gives "19.5".
        string Text(string name, string fallback) => options.FirstOrDefault(option => option.StartsWith(name + "="))?[(name.Length + 1)..] ?? fallback;
        // The fallback is written and read in the same invariant culture, so a decimal comma in
        // the system's language does no harm. A value that is no number throws.
        float Number(string name, float fallback) => float.Parse(Text(name, fallback.ToString(CultureInfo.InvariantCulture)), CultureInfo.InvariantCulture);

        var at = Text("at", "24000,24000").Split(',').Select(part => float.Parse(part, CultureInfo.InvariantCulture)).ToArray();
        // A biome overrides the coordinates and takes the last site of that kind, ignoring case. A
        // name without a site makes Last throw.
        if (Text("biome", "") is { Length: > 0 } biome)
            at = Biomes.Sites.Where(site => site.Biome.ToString().Equals(biome, StringComparison.OrdinalIgnoreCase)).Select(site => new[] { site.X, site.Y }).Last();
        GameClock.FrozenHour = Number("hour", 12);
        var settings = new ViewSettings(new Preferences()) { NightLevel = Number("night", ViewSettings.NightDefault), ViewDistance = Number("view", ViewSettings.ViewDefault) };
        settings.SetShadows((ShadowLevel)(int)Number("shadows", 1));
        settings.SetScenery((SceneryLevel)(int)Number("scenery", 3));

        var eye = app.Scene.Add("Camera");
        eye.Add(new Camera());
        var walker = eye.Add(new Walker
        {
            Place = WorldMapper.ToScene(at[0], at[1]), Yaw = Number("yaw", 20), Pitch = Number("pitch", 30), Distance = Number("distance", 16), Speed = Number("speed", 5),
        });
        // Passes a function, since a Vector3 handed over once would not follow the walker.
        Land.Add(app.Scene, settings, () => walker.Place, new GameAssets(new ContentFolder()));
        if (Number("people", 1) > 0)
            AddPeople(app.Scene, walker.Place);
    }

    private static void AddPeople(Scene scene, Vector3 around)
    {
        var content = new ContentFolder();
        string[] keys = ["player", "npc_female", "mob_animal"];
        for (var i = 0; i < keys.Length; i++)
        {
            // Waits for the load to finish; a figure without a model is left out.
            if (content.Load<Model>("Models/" + keys[i]).Result is not { } model)
                continue;
            var figure = model.Instantiate(scene.Root);
            (figure.Position, figure.Scale) = (around + new Vector3(i * 1.3f, 0, i % 2), new(0.9f));
            // These angles are radians, unlike the walker's degrees: 3 is about 172 degrees.
            figure.Rotation = Quaternion.CreateFromYawPitchRoll(3 + i, 0, 0);
            // And binds before or: parts that are neither hair nor underwear stay visible, and of
            // the hair only Hair_Long.
            foreach (var child in figure.Children)
                child.Active = !child.Name.StartsWith("Hair_") && child.Name != "Underwear" || child.Name == "Hair_Long";
        }
    }

    private sealed class Walker : Component
    {
        public Vector3 Place { get; set; }
        public float Yaw { get; set; }
        public float Pitch { get; set; }
        public float Distance { get; set; }
        public float Speed { get; init; }

        protected override void OnCreate() => Look();

        /// <summary>
        /// Applies the input first and moves the camera last, so the view shows this frame's
        /// values.
        /// </summary>
        protected override void LateUpdate()
        {
            var input = Scene.Input;
            if (input.MouseHeld(1))
                (Yaw, Pitch) = (Yaw + input.MouseDelta.X * 0.2f, Math.Clamp(Pitch - input.MouseDelta.Y * 0.2f, 0, 90));
            // Zooms by a factor, so steps feel alike near and far: one notch takes 16 to 14.4.
            Distance = Math.Clamp(Distance * MathF.Pow(0.9f, input.Wheel), 0.1f, 60);
            var way = new Vector3((input.Held(Key.RightArrow) ? 1 : 0) - (input.Held(Key.LeftArrow) ? 1 : 0), 0, (input.Held(Key.UpArrow) ? 1 : 0) - (input.Held(Key.DownArrow) ? 1 : 0));
            // Turns the step by yaw alone, so looking down does not slow the walk or change its
            // height.
            Place += Vector3.Transform(way, Quaternion.CreateFromYawPitchRoll(Yaw * MathF.PI / 180, 0, 0)) * Speed * Clock.Delta;
            Look();
        }

        private void Look()
        {
            Node.Rotation = Quaternion.CreateFromYawPitchRoll(Yaw * MathF.PI / 180, Pitch * MathF.PI / 180, 0);
            // Needs the rotation set just above, because Forward follows from it.
            Node.Position = Place + new Vector3(0, 0.81f, 0) - Node.Forward * Distance;
            // The near plane shrinks with the distance, from 0.3 down to 0.02, so that close
            // objects are not cut away.
            Node.Get<Camera>()!.Near = Math.Clamp(Distance * 0.2f, 0.02f, 0.3f);
        }
    }
}
