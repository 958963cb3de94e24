using System.Numerics;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>The buildings of all towns and the lone huts. Those beyond the view are switched off; windows glow at night.</summary>
internal sealed class Buildings(ViewSettings settings, Func<Vector3?> focus, GameAssets assets) : Component
{
    private const float RecullStep = 1;

    private readonly List<(Node Node, bool Hut)> placed = [];
    private readonly List<MeshRenderer> renderers = [];
    private readonly HashSet<Material> windows = [];
    private Vector3? culledAt;
    private (float Range, SceneryLevel Scenery, ShadowLevel Shadows) applied = (-1, default, default);

    protected override void OnCreate()
    {
        var groups = BuildingPlan.All.GroupBy(building => building.Model).ToArray();
        var (left, missing) = (groups.Length, 0);
        foreach (var group in groups)
        {
            assets.Load<Model>("Buildings/" + group.Key, model =>
            {
                if (!IsAlive)
                    return;
                if (model == null)
                    missing += group.Count();
                else
                    foreach (var building in group)
                        Place(model, building);
                applied.Range = -1;
                if (--left == 0)
                    Log.Info($"[Buildings] {placed.Count} placed ({placed.Count(building => building.Hut)} huts){(missing > 0 ? $", {missing} with no model" : "")}.");
            });
        }
    }

    protected override void Update()
    {
        var glow = 1.6f * Daylight.Darkness(GameClock.HourOfDay(Clock.UtcNow));
        foreach (var window in windows)
            window.Glow = glow;

        var wanted = (settings.WorldDrawDistance * WorldMapper.Scale, settings.Scenery, settings.ShadowQuality);
        if (applied != wanted)
        {
            applied = wanted;
            culledAt = null;
            foreach (var renderer in renderers)
                renderer.CastsShadow = settings.ShadowQuality == ShadowLevel.All;
        }
        if (focus() is not { } centre)
            Cull(null);
        else if (culledAt is not { } last || Distance(last, centre) >= RecullStep)
            Cull(centre);
    }

    private void Cull(Vector3? centre)
    {
        culledAt = centre;
        foreach (var (node, hut) in placed)
        {
            var shown = (!hut || settings.Scenery != SceneryLevel.Off) && (centre is not { } c || Distance(node.Position, c) <= applied.Range);
            if (node.IsAlive && node.Active != shown)
                node.Active = shown;
        }
    }

    private void Place(Model model, in PlacedBuilding building)
    {
        var node = model.Instantiate(Node);
        (node.Position, node.Rotation, node.Scale) = (building.Position, Quaternion.CreateFromYawPitchRoll(building.YawDegrees * MathF.PI / 180, 0, 0), building.Scale);
        placed.Add((node, building.Hut));
        var from = renderers.Count;
        node.Collect(renderers);
        for (var i = from; i < renderers.Count; i++)
            for (var slot = 0; slot < renderers[i].Slots; slot++)
                if (renderers[i].Material(slot) is { Name: "Windows" } window)
                    windows.Add(window);
    }

    private static float Distance(Vector3 a, Vector3 b) => new Vector2(a.X - b.X, a.Z - b.Z).Length();
}
