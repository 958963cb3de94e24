using System.Numerics;
using Game.Engine;

namespace Game.Client;

/// <summary>Puts the whole land into a scene: light and fog first, then ground, scenery, roads and buildings.</summary>
internal static class Land
{
    /// <param name="focus">The middle of what the player sees; nothing while there is none.</param>
    public static DayNight Add(Scene scene, ViewSettings settings, Func<Vector3?> focus, GameAssets assets)
    {
        var light = scene.Add("DayNight").Add(new DayNight(settings, focus));
        var lamps = AddGround(scene, settings, focus, assets);
        scene.Add("Buildings").Add(new Buildings(settings, focus, assets, lamps));
        return light;
    }

    public static Lamps AddGround(Scene scene, ViewSettings settings, Func<Vector3?> focus, GameAssets assets)
    {
        var node = scene.Add("BiomeGround");
        var ground = node.Add(new BiomeGround(settings, focus));
        var models = new PropModels(assets);
        node.Add(new PropScatter(settings, focus, models, ground));
        node.Add(new GrassCover(settings, focus, models));
        scene.Add("TownPlans").Add(new TownPlans());
        var lamps = scene.Add("Lamps").Add(new Lamps(focus));
        scene.Add("Dungeons").Add(new Dungeons(focus, lamps));
        return lamps;
    }
}
