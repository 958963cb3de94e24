/*
 * Checks the order in which a scene calls its components, and what happens to destroyed nodes,
 * failing components, waiting routines and nested transforms. Recorder writes each callback into
 * the shared list seen, so a test compares whole sequences. Routine runs a given action in every
 * update. Step moves the clock by 0.1 s and then updates the scene once.
 */
using System.Numerics;

namespace Game.Engine.Tests;

public sealed class SceneTests
{
    private readonly Scene scene = new(random: new RandomSource(1));
    private readonly List<string> seen = [];

    [Fact]
    public void EveryStartComesBeforeTheUpdatesAndEveryUpdateBeforeTheLateUpdates()
    {
        scene.Add("A").Add(new Recorder("a", seen));
        var hidden = scene.Add("B");
        hidden.Active = false;
        hidden.Add(new Recorder("b", seen));
        Step();
        // A component on an inactive node is created at once but neither enabled nor started. Both
        // follow when the node becomes active, and its start still comes before the updates of
        // older components.
        Assert.Equal(["a create", "a enable", "b create", "a start", "a update", "a late"], seen);
        seen.Clear();
        hidden.Active = true;
        Step();
        Assert.Equal(["b enable", "b start", "a update", "b update", "a late", "b late"], seen);
        seen.Clear();
        scene.Root.Child("A")!.Destroy();
        hidden.Components[0].Enabled = false;
        Step();
        // Destroying disables first, then destroys, while switching a component off just disables
        // it. Neither gets another update.
        Assert.Equal(["a disable", "a destroy", "b disable"], seen);
    }

    [Fact]
    public void ADestroyedObjectReadsAsMissing()
    {
        var node = scene.Add("Target");
        var child = node.AddChild("Hand");
        var component = child.Add(new Recorder("c", seen));
        node.Destroy();
        // The child went with its parent. The references still point to objects, and Alive turns
        // such a dead one into null.
        Assert.Null(child.Alive());
        Assert.Null(component.Alive());
        Assert.Null(scene.Find("Target"));
        Assert.Null(scene.Find<Recorder>());
    }

    [Fact]
    public void AComponentMayEndItselfAndOthersWhileTheFrameRuns()
    {
        var other = scene.Add("Other");
        other.Add(new Recorder("other", seen));
        // The node ends itself and another in the middle of the updates and then throws. The scene
        // has to log the error and carry on, so the recorder added after it still gets its late
        // update.
        scene.Add("Killer").Add(new Routine(node => { node.Destroy(); other.Destroy(); throw new InvalidOperationException("on purpose"); }));
        scene.Add("Last").Add(new Recorder("last", seen));
        var told = 0;
        void Count(LogLevel level, string text) => told += level == LogLevel.Error && text.Contains("on purpose") ? 1 : 0;
        Log.Written += Count;
        Step();
        // Log.Written is static and outlives this test, so the handler must be taken off again.
        Log.Written -= Count;
        Assert.Contains("last late", seen);
        Assert.DoesNotContain("other late", seen);
        Assert.Equal(1, told);
    }

    [Fact]
    public void RoutinesWaitForFramesSecondsAndConditions()
    {
        var open = false;
        IEnumerator<Wait> Work()
        {
            seen.Add("begun");
            yield return Wait.Frame;
            seen.Add("next frame");
            yield return Wait.Seconds(0.25);
            seen.Add("later");
            yield return Wait.Until(() => open);
            seen.Add("open");
        }
        // The component does nothing itself and just carries the routine.
        scene.Add("Worker").Add(new Routine(_ => { })).Run(Work());
        List<int> steps = [];
        for (var i = 0; i < 8; i++)
        {
            open = i >= 6;
            Step();
            steps.Add(seen.Count);
        }
        // The routine begins at once, so the first step already gives two entries. The wait from
        // 0.1 s ends at 0.35 s, which the fourth step is the first to pass, at 0.4 s. The
        // condition holds from the seventh step on.
        Assert.Equal([2, 2, 2, 3, 3, 3, 4, 4], steps);
    }

    [Fact]
    public void AnObjectTakesItsPlaceInTheWorldUnderAnyParent()
    {
        var parent = scene.Add("Parent");
        (parent.Position, parent.Rotation, parent.Scale) = (new(3, 1, -2), Quaternion.CreateFromYawPitchRoll(1, 0.3f, 0), new(2));
        var node = parent.AddChild("Node");
        var (place, turn) = (new Vector3(5, 0, 7), Quaternion.CreateFromYawPitchRoll(-0.4f, 0, 0));
        (node.WorldPosition, node.WorldRotation) = (place, turn);
        // World place and turn were set and the scale was not, so the node inherits the parent's 2
        // and a local point is doubled before it is turned.
        var expected = place + Vector3.Transform(new Vector3(1, 2, 3) * 2, turn);
        Assert.True((expected - Vector3.Transform(new(1, 2, 3), node.World)).Length() < 1e-4f);
        parent.Position += Vector3.UnitX;
        // The world place was turned into a local one when it was set, so the node moves along
        // with its parent, from 5 to 6.
        Assert.Equal(6, node.WorldPosition.X, 3);
    }

    private void Step()
    {
        scene.Clock.Advance(0.1);
        scene.Update();
    }

    private sealed class Recorder(string name, List<string> seen) : Component
    {
        protected internal override void OnCreate() => seen.Add($"{name} create");
        protected internal override void OnEnable() => seen.Add($"{name} enable");
        protected internal override void OnDisable() => seen.Add($"{name} disable");
        protected internal override void Start() => seen.Add($"{name} start");
        protected internal override void Update() => seen.Add($"{name} update");
        protected internal override void LateUpdate() => seen.Add($"{name} late");
        protected internal override void OnDestroy() => seen.Add($"{name} destroy");
    }

    private sealed class Routine(Action<Node> update) : Component
    {
        protected internal override void Update() => update(Node);
    }
}
