/*
 * Puts up the planned buildings model by model as their assets arrive, then each frame decides
 * which of them show and draws their ground shades and night light. Loading and drawing meet in
 * the list of placed buildings: a load callback adds to it and marks the applied view as stale,
 * and the next late update switches nodes and refills both instance buffers from it. View settings
 * must be applied before culling, since culling reads the range from them. Lit buildings also hand
 * a lamp to the shared lamps, and buildings that hide people turn to glass through their
 * ClearView.
 */
using System.Numerics;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>The buildings of all towns and the lone huts. Those beyond the view are switched off; windows glow at night.</summary>
internal sealed class Buildings(ViewSettings settings, Func<Vector3?> focus, GameAssets assets, Lamps lamps) : Component
{
    private const float RecullStep = 1;
    private const float ShadePart = 0.8f;    // of the height: roofs are narrower than walls
    private const float PeopleWithin = 10;

    private static readonly Color Lamplight = new(0.66f, 0.42f, 0.22f);

    private static readonly Vector3 Chest = new(0, 0.9f, 0);

    private readonly Vector3[] townspeople = Array.ConvertAll(WorldMap.Npcs, npc => WorldMapper.ToScene(npc.X, npc.Y));
    private readonly List<Placed> placed = [];
    private readonly List<MeshRenderer> renderers = [];
    /// <summary>
    /// One copy for each source material and biome, shared by the buildings that need it, so a
    /// change to its glow shows on them all.
    /// </summary>
    private readonly Dictionary<(Material, GroundBiome), Material> weathered = [];
    private readonly List<Material> windows = [];
    private readonly InstanceBuffer shades = new(128), lights = new(128);
    private readonly Material shade = GroundShade.Material(GroundShade.Form.Block), light = GroundShade.Glow();
    /// <summary>
    /// Where the last cull was centred; null makes ApplyView cull again on its next run.
    /// </summary>
    private Vector3? culledAt;
    /// <summary>
    /// The settings last put into effect. A range of -1 matches no real draw distance, so it forces
    /// a full pass.
    /// </summary>
    private (float Range, SceneryLevel Scenery, ShadowLevel Shadows) applied = (-1, default, default);

    /// <summary>All stand.</summary>
    public event Action? Complete;

    protected override void OnCreate() => _ = Load();

    private async Task Load()
    {
        // The plan is computed on first use, so that work is done on a pool thread instead of
        // holding up OnCreate.
        var all = await Task.Run(() => BuildingPlan.All);
        var groups = all.GroupBy(building => building.Model).ToArray();
        var (left, missing) = (groups.Length, 0);
        foreach (var group in groups)
        {
            assets.Load<Model>("Buildings/" + group.Key, model =>
            {
                // The load can end after this component is gone; nothing may be placed then.
                if (!IsAlive)
                    return;
                // Counts buildings, not models: one absent model with 12 places adds 12. The group
                // still counts as answered below, so Complete comes even when models are missing.
                if (model == null)
                    missing += group.Count();
                else
                    foreach (var building in group)
                        Place(model, building);
                // New renderers have neither their shadow setting nor a place in the shade buffers
                // yet; the stale range makes the next ApplyView give them both.
                applied.Range = -1;
                if (--left > 0)
                    return;
                Complete?.Invoke();
                Log.Info($"[Buildings] {placed.Count} placed ({placed.Count(building => building.Hut)} huts){(missing > 0 ? $", {missing} with no model" : "")}.");
            });
        }
    }

    protected override void LateUpdate()
    {
        ApplyView();
        ShowPeople();
        var dark = Daylight.Darkness(GameClock.HourOfDay(Clock.UtcNow));
        // Glow runs from 0.1 at no darkness to 2 at a darkness of 1.
        foreach (var window in windows)
            window.Glow = 0.1f + 1.9f * dark;
        // The buffers hold places from all over the world, so the bounds must not get them culled
        // as a whole. A quarter of the float range keeps the box's size from overflowing.
        var everywhere = new Bounds(new(float.MinValue / 4), new(float.MaxValue / 4));
        GroundShade.Fit(shade, settings.ShadowQuality);
        Scene.DrawInstances(shades, Shapes.Quad, 0, shade, 0, shades.Count, everywhere, false);
        if (dark <= 0)
            return;
        light.Colour = Lamplight * new Color(dark, dark, dark);
        Scene.DrawInstances(lights, Shapes.Quad, 0, light, 0, lights.Count, everywhere, false);
    }

    private void ApplyView()
    {
        var wanted = (settings.WorldDrawDistance * WorldMapper.Scale, settings.Scenery, settings.ShadowQuality);
        if (applied != wanted)
        {
            applied = wanted;
            culledAt = null;
            foreach (var renderer in renderers)
                renderer.CastsShadow = settings.ShadowQuality == ShadowLevel.All;
        }
        var centre = focus();
        // Culls again only after a metre of movement: 0.6 m from the last centre changes nothing,
        // 1 m does. Without a focus the first test holds, so it culls every frame.
        if (centre is not { } now || culledAt is not { } last || Distance(last, now) >= RecullStep)
            Cull(centre);
    }

    /// <summary>The player's character, and the townspeople around it.</summary>
    private void ShowPeople()
    {
        if (focus() is not { } centre || Scene.MainCamera is not { } camera)
            return;
        // Room for the character and at most seven townspeople, taken in the order of the map and
        // not by distance.
        Span<Vector3> people = stackalloc Vector3[8];
        people[0] = centre + Chest;
        var count = 1;
        for (var i = 0; i < townspeople.Length && count < people.Length; i++)
            if (Distance(townspeople[i], centre) < PeopleWithin)
                people[count++] = townspeople[i] + Chest;
        // Buildings that are switched off are skipped and keep the opacity they had.
        foreach (var building in placed)
            if (building.Node.Active)
                building.View.Update(camera.Node.WorldPosition, people[..count], Clock.RealDelta);
    }

    private void Cull(Vector3? centre)
    {
        // A null centre is stored as it is; distance then hides nothing, and only the scenery
        // setting can still hide the huts.
        culledAt = centre;
        shades.Clear();
        lights.Clear();
        foreach (var building in placed)
        {
            var shown = (!building.Hut || settings.Scenery != SceneryLevel.Off) && (centre is not { } c || Distance(building.Node.Position, c) <= applied.Range);
            if (building.Node.Active != shown)
                building.Node.Active = shown;
            if (!shown)
                continue;
            // Both buffers are rebuilt along with the nodes' state, so a hidden building leaves no
            // shade or light on the ground.
            shades.Add(building.Shade);
            if (building.Lit)
                lights.Add(building.Light);
        }
    }

    private void Place(Model model, in PlacedBuilding building)
    {
        var node = model.Instantiate(Node);
        (node.Position, node.Rotation, node.Scale) = (building.Position, Quaternion.CreateFromYawPitchRoll(building.YawDegrees * MathF.PI / 180, 0, 0), building.Scale);

        var at = WorldMapper.ToServer(building.Position);
        var biome = GroundColours.PickBiome(at.X, at.Y, 0.5f);
        // Collect appends to the shared list, so the renderers from this index on are this
        // building's own.
        var (from, lit) = (renderers.Count, false);
        node.Collect(renderers);
        for (var i = from; i < renderers.Count; i++)
        {
            for (var slot = 0; slot < renderers[i].Slots; slot++)
            {
                var source = renderers[i].Material(slot);
                // One slot with a material named "Windows" is enough to give the building a lamp
                // and a light on the ground.
                lit |= source.Name == "Windows";
                renderers[i].SetMaterial(Weathered(source, biome), slot);
            }
        }

        var (width, depth) = BuildingPlan.Footprint(building.Model);
        // The name gives the unscaled footprint: a Shop_6x6 scaled by 1.2 across and 1 along
        // covers 7.2 by 6 m, and its lamp hangs 3 + 1 = 4 m before the middle.
        var (across, along) = (width * building.Scale.X, depth * building.Scale.Z);
        var height = ShadePart * building.Scale.Y * model.Parts.Max(part => part.Mesh?.Bounds.Max.Y ?? 0);
        var turn = Matrix4x4.CreateFromQuaternion(node.Rotation);
        if (lit)
            lamps.Add(building.Position + node.Forward * (along / 2 + 1) + new Vector3(0, 2.1f, 0), byDay: false);
        // Scale comes first, then turn, then place, so the stretch follows the building's own axes
        // and not the world's.
        placed.Add(new(node, building.Hut, lit, new(node, [.. renderers.Skip(from)], new(across, height, along)),
            new(Matrix4x4.CreateScale(across, height, along) * turn * Matrix4x4.CreateTranslation(building.Position)),
            new(Matrix4x4.CreateScale(across * 1.6f, 1, 7) * turn * Matrix4x4.CreateTranslation(building.Position + node.Forward * (along / 2 + 0.9f)))));
    }

    private Material Weathered(Material source, GroundBiome biome)
    {
        if (!weathered.TryGetValue((source, biome), out var material))
        {
            weathered[(source, biome)] = material = new(Shader.Find("Shaders/Scenery") ?? Shader.Lit, source.Name)
            {
                Colour = source.Colour, Texture = source.Texture, Glow = source.Glow,
                Variety = source.Name == "Windows" ? 0 : 0.18f, Cover = Weather.CoverOfBuildings(biome),
            };
            // Done only when the copy is made, so each window material is listed once. LateUpdate
            // then overwrites the glow copied from the source.
            if (source.Name == "Windows")
                windows.Add(material);
        }
        return material;
    }

    /// <summary>
    /// Distance over the ground; height is left out.
    /// </summary>
    private static float Distance(Vector3 a, Vector3 b) => new Vector2(a.X - b.X, a.Z - b.Z).Length();

    private sealed record Placed(Node Node, bool Hut, bool Lit, ClearView View, Placement Shade, Placement Light);
}
