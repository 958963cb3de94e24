/*
 * Holds the node 12 scene units behind a living target, at a fixed pitch of 0.6 radians, about 34
 * degrees.
 */
using System.Numerics;
using Game.Engine;

namespace Game.Client;

internal sealed class CameraRig : Component, ICameraRig
{
    public Node? Target { get; set; }

    protected override void LateUpdate()
    {
        if (Target.Alive() is not { } target)
            return;
        // Set before the position, which reads Forward from it.
        Node.Rotation = Quaternion.CreateFromYawPitchRoll(0, 0.6f, 0);
        Node.Position = target.WorldPosition - Node.Forward * 12;
    }
}
