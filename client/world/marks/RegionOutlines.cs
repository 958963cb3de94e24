/*
 * Builds all border meshes once at the start, each on a node of its own, and never touches them
 * again. Regions get closed ribbons, the overworld a dashed box.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>Draws the border of every region and of the overworld on the ground, together with the spawn zones.</summary>
internal sealed class RegionOutlines : Component
{
    private static readonly Color Town = new(0.2f, 0.42f, 0.68f, 0.55f), World = new(0.95f, 0.55f, 0.15f, 0.75f);

    protected override void Start()
    {
        foreach (var region in RegionMap.Regions)
        {
            // Two corners or fewer enclose nothing.
            if (region.Outline.Length <= 2)
                continue;
            var points = Array.ConvertAll(region.Outline, corner => WorldMapper.ToScene(corner.X, corner.Y) with { Y = 0.06f });
            var isTown = region.Kind == RegionKind.Town;
            // Outside towns the top of the level band picks the colour, on the scale of the spawn
            // zones: 40 gives the middle one. A region without a band counts as level 1.
            Draw(region.Id, Shapes.Ribbon(points, isTown ? 0.6f : 0.9f, closed: true),
                isTown ? Town : ZoneOverlay.ColourFor(RegionMap.LevelBand(region.Id)?.Max ?? 1));
        }
        var size = GameConstants.ZoneWidth;
        Draw("WorldBorder", Dashes.Around(default, new(size, size), dash: 1500, gap: 1200, width: 8, height: 0.08f), World);
    }

    private void Draw(string name, Mesh mesh, Color colour) =>
        Node.AddChild(name).Add(new MeshRenderer(mesh, new Material(Shader.Unlit) { Colour = colour, Transparent = true })
        {
            Layer = DrawLayer.Flat, CastsShadow = false, ReceivesShadow = false,
        });
}
