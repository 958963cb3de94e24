/*
 * Shows an entity as a lit, reddish sphere, by adding a mesh renderer to its node on creation.
 */
using Game.Engine;

namespace Game.Client;

internal sealed class EntityView : Component, IEntityView
{
    protected override void OnCreate() =>
        Node.Add(new MeshRenderer(Shapes.Sphere, new Material(Shader.Lit) { Colour = new(0.9f, 0.3f, 0.2f) }));

    public void PlayAttack(float swingSeconds) { }
    public void SetCasting(bool casting) { }
}
