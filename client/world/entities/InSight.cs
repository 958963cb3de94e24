/*
 * Each update empties Scene.Gaps, even when there is no Self, and refills it with the feet of
 * living others nearer than Within, closest first, until Scene.MostGaps is reached.
 */
using System.Numerics;
using Game.Engine;

namespace Game.Client;

/// <summary>Keeps crowns from hiding those who are close enough to matter in a fight.</summary>
internal sealed class InSight(EntityManager entities) : Component
{
    private const float Within = 18;   // metres

    private readonly PriorityQueue<Vector3, float> nearest = new();

    protected override void Update()
    {
        Scene.Gaps.Clear();
        if (entities.Self is not { } self)
            return;
        foreach (var view in entities.Views)
        {
            var distance = Vector3.Distance(view.Feet, self.Feet);
            if (view != self && distance < Within && !view.IsDead)
                nearest.Enqueue(view.Feet, distance);
        }
        while (Scene.Gaps.Count < Scene.MostGaps && nearest.TryDequeue(out var place, out _))
            Scene.Gaps.Add(place);
        // Places beyond the limit would otherwise come out next frame with outdated distances.
        nearest.Clear();
    }
}
