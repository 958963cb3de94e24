using Game.Shared;

namespace Game.Client;

/// <summary>Minimap, world map and what tells about regions.</summary>
internal static class MapWindows
{
    public static void AddTo(GameUi ui)
    {
        var places = new MapPlaces(ui.Boot.Session);
        var settings = new MinimapSettings(ui.Parts.Preferences);

        var toast = ui.World.Add(new RegionToast(ui.Hud.Target, ui.Hud.SkillBar));
        ui.ToastShown += toast.Show;
        ui.RegionNoticed += toast.Show;
        ui.Parts.Scene?.Add("JailBorder").Add(new JailBorder(ui.Boot.Session));

        WorldMapWindow map = null!;
        void OpenTown(SafeZone town)
        {
            ui.OpenWindow(map);
            map.ShowTown(town);
        }

        var minimap = ui.World.Add(new Minimap(
            ui.Boot.Session, ui.Boot.Social, places, settings, ui.Parts.Map, () => ui.Parts.Camera?.Yaw ?? 0, () => ui.OpenWindow(map), OpenTown));
        ui.Hud.Layout.Minimap = minimap;
        map = ui.AddWindow(new WorldMapWindow(ui.Boot.Session, ui.Boot.Social, places, settings, ui.Parts.Map, ui.Parts.Preferences));
        var tip = ui.World.Add(new MapTip(minimap, map));
        ui.World.Updated += minimap.Refresh;
        ui.World.Updated += tip.Refresh;
        ui.Keys.On(KeyBindings.Map, () => ui.ToggleWindow(map));
    }
}
