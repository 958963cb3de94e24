using Game.Engine;

namespace Game.Client;

/// <summary>A disc of light on the ground, in one colour whose strength changes.</summary>
internal sealed class GroundDisc
{
    private static readonly Lazy<Material> Shared = new(() => new(Shader.Find("Shaders/Disc") ?? Shader.Unlit));

    private readonly Node node;
    private readonly MeshRenderer renderer;
    private readonly Color colour;

    /// <param name="x">In server units, as the radius.</param>
    public GroundDisc(Node parent, string name, float x, float y, float radius, Color colour, float height)
    {
        this.colour = colour;
        Radius = radius * WorldMapper.Scale;
        node = parent.AddChild(name);
        node.Position = WorldMapper.ToScene(x, y) with { Y = height };
        renderer = node.Add(new MeshRenderer(Shapes.Quad, Shared.Value) { Layer = DrawLayer.Flat, CastsShadow = false, ReceivesShadow = false });
        Resize(1);
        Show(1);
    }

    /// <summary>In the scene.</summary>
    public float Radius { get; }

    public void Resize(float part) => node.Scale = new(2 * Radius * part, 1, 2 * Radius * part);
    public void Show(float alpha) => renderer.SetTint(colour.WithAlpha(alpha));
    public void Destroy() => node.Destroy();
}
