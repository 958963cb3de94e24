/*
 * Finds the hand bone of a figure and returns its grip node, making one where the model brings
 * none. A made grip gets its axes from the hand's own bones: Z from the palm towards the fingers,
 * Y towards the thumb, X across both. It stays under the hand, so the next call for that hand
 * finds it by name.
 */
using System.Numerics;
using Game.Engine;

namespace Game.Client;

/// <summary>The place in a hand where weapons hang: forward along the blade. Models bring it, or it is made from their fingers.</summary>
internal static class Grip
{
    private const float Tiny = 1e-5f;

    public static Node? Of(Animator figure, bool left)
    {
        if (figure.Bone(left ? "Hand_L" : "Hand_R") is not { } hand)
            return null;
        var name = left ? "grip_L" : "grip_R";
        return hand.Child(name) ?? Make(figure, hand, name, left);
    }

    private static Node Make(Animator figure, Node hand, string name, bool left)
    {
        var palm = hand.WorldPosition;
        var finger = Finger(hand, "middle") ?? Finger(hand, "index");
        var along = finger != null ? finger.WorldPosition - palm : hand.Parent != null ? palm - hand.Parent.WorldPosition : figure.Node.Right;
        var span = along.Length();
        // Bones that lie in one place give no direction; dividing by such a span would spoil the
        // whole rotation.
        var axis = span < Tiny ? figure.Node.Right * (left ? -1 : 1) : along / span;
        if (span < Tiny)
            span = 0.08f;

        var up = Across(Finger(hand, "thumb") is { } thumb ? thumb.WorldPosition - palm : figure.Node.Forward, axis);
        if (up.LengthSquared() < 1e-8f)
            up = Across(figure.Node.Forward, axis);
        // A thumb in line with the fingers leaves nothing across them, hence the figure's forward
        // and at last the world's up.
        up = up.Length() < Tiny ? Vector3.UnitY : Vector3.Normalize(up);

        var side = Vector3.Cross(up, axis);
        var grip = hand.AddChild(name);
        // With a span of 0.08 the grip sits 0.044 along the fingers and 0.02 sideways, mirrored
        // for the left hand.
        grip.WorldPosition = palm + axis * (0.55f * span) - side * ((left ? -1 : 1) * 0.25f * span);
        grip.WorldRotation = Quaternion.CreateFromRotationMatrix(new(
            side.X, side.Y, side.Z, 0, up.X, up.Y, up.Z, 0, axis.X, axis.Y, axis.Z, 0, 0, 0, 0, 1));
        return grip;
    }

    private static Vector3 Across(Vector3 direction, Vector3 axis) => direction - axis * Vector3.Dot(direction, axis);

    private static Node? Finger(Node hand, string part)
    {
        foreach (var child in hand.Children)
        {
            if (child.Name.Contains(part, StringComparison.OrdinalIgnoreCase))
                return child;
        }
        return null;
    }
}
