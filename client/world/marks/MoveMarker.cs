/*
 * Shows a disc at a given place until the followed node is near, the time runs out or Hide is
 * called. The start time in shownAt is also the state: null means hidden, and Update works out the
 * pulse from it. OnCreate makes the disc, so it must run before ShowAt or Hide.
 */
using Game.Engine;

namespace Game.Client;

/// <summary>The disc at the place the player walks to. It shrinks onto the ground and goes when the character arrives.</summary>
internal sealed class MoveMarker : Component, IMoveMarker
{
    private const float Height = 0.07f;
    private const float Size = 0.4f, PulseFrom = 2.2f, PulseSeconds = 0.25f;
    private const float ArriveDistance = 1.2f;
    private const double MaxSeconds = 30;

    private Node disc = null!;
    private Node? follow;
    private double? shownAt;

    public bool IsShown => shownAt != null;
    public Node? Follow { get => follow.Alive(); set => follow = value; }

    public void ShowAt(float x, float y)
    {
        Node.Position = WorldMapper.ToScene(x, y) with { Y = Height };
        shownAt = Clock.Time;
        disc.Active = true;
        // Sets the size at once, or the disc could appear with the size its last showing left.
        Pulse(0);
    }

    public void Hide()
    {
        shownAt = null;
        disc.Active = false;
    }

    protected override void OnCreate()
    {
        disc = Node.AddChild("MoveMarkerDisc");
        disc.Add(new MeshRenderer(Shapes.Cylinder, new Material(Shader.Unlit) { Colour = new(0.35f, 0.65f, 1) })
        {
            Layer = DrawLayer.Flat, CastsShadow = false, ReceivesShadow = false,
        });
        Hide();
    }

    protected override void Update()
    {
        if (shownAt is not { } start)
            return;
        Pulse((float)(Clock.Time - start));
        if (Clock.Time - start > MaxSeconds || HasArrived())
            Hide();
    }

    private void Pulse(float seconds)
    {
        var part = MathF.Min(seconds / PulseSeconds, 1);
        // Width falls from 0.88 through 0.76 at half time to 0.4, where it stays.
        var width = Size * (PulseFrom + part * part * (1 - PulseFrom));
        disc.Scale = new(width, 0.01f, width);
    }

    private bool HasArrived()
    {
        // With nobody to follow, only MaxSeconds or Hide ends the showing.
        if (Follow is not { } walker)
            return false;
        var way = walker.WorldPosition - Node.Position;
        return way.X * way.X + way.Z * way.Z <= ArriveDistance * ArriveDistance;
    }
}
