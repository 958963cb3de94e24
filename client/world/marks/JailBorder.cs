/*
 * Builds the dashed box once, hidden, and from then on only switches its node on while the
 * player's own character is inside the jail.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>Shows those in jail how far they can walk.</summary>
internal sealed class JailBorder(Session session) : Component
{
    private const float Width = 4 * WorldMapper.Scale;
    private const float FromWall = 32;   // the stones stand on the border itself

    private Node line = null!;

    protected override void OnCreate()
    {
        var jail = WorldDomain.Jail;
        line = Node.AddChild("Line");
        line.Active = false;
        line.Add(new MeshRenderer(
            Dashes.Around(new(jail.MinX + FromWall, jail.MinY + FromWall), new(jail.MaxX - FromWall, jail.MaxY - FromWall), dash: 40, gap: 26, Width, height: 0.09f),
            new Material(Shader.Unlit) { Colour = new(0.95f, 0.55f, 0.15f, 0.85f), Transparent = true })
        {
            Layer = DrawLayer.Flat, CastsShadow = false, ReceivesShadow = false,
        });
    }

    /// <summary>
    /// Without a character of one's own the line stays hidden. Only the child node is switched, so
    /// the node that carries this component is left as it is.
    /// </summary>
    protected override void Update() => line.Active = session.InWorld && session.Self is { } self && WorldDomain.Jail.Contains(self.X, self.Y);
}
