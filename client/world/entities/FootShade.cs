using System.Numerics;
using Game.Engine;

namespace Game.Client;

/// <summary>Soft darkness under everybody's feet: seen from above it parts people from the ground, whatever its colour.</summary>
internal sealed class FootShade(EntityManager entities) : Component
{
    private readonly Material shade = GroundShade.Material(GroundShade.Form.Spot);
    private readonly InstanceBuffer places = new(256);

    protected override void LateUpdate()
    {
        places.Clear();
        var around = Bounds.Empty;
        foreach (var view in entities.Views)
        {
            if (view.Far || !view.Figure.IsShown)
                continue;
            var width = view.Figure.Width;
            places.Add(new(Matrix4x4.CreateScale(width / 2, 1, width / 2) * Matrix4x4.CreateTranslation(view.Feet)));
            around = around.Union(new(view.Feet - new Vector3(width), view.Feet + new Vector3(width)));
        }
        if (places.Count > 0)
            Scene.DrawInstances(places, Shapes.Quad, 0, shade, 0, places.Count, around, false);
    }
}
