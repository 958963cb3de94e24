/*
 * Adds the legs, claws, hooves and back tufts that four-legged bodies share, placing each piece by
 * joint name on the creature's rig. Legs puts rods into a sculpt that the caller meshes later, so
 * it has to run before that. Claws, Hooves and Ridge each gather a mesh of their own, tie its
 * pieces to joints with On and add it to the creature under a part name.
 */
using System.Numerics;
using static Game.Content.Shapes;

namespace Game.Content;

/// <summary>What bodies on four legs are made of.</summary>
internal static class BeastParts
{
    /// <summary>Adds all four legs to a form.</summary>
    public static Sculpt Legs(this Creature beast, Sculpt form, Vector3 colour, float thigh, float knee, float foot)
    {
        // The suffixes must match those BeastShape.Rig gives its leg joints. Callers such as Drake
        // drop the returned form and mesh their own variable, so this relies on Rod adding to the
        // form in place.
        foreach (var side in (ReadOnlySpan<string>)["_L", "_R"])
        {
            Vector3 A(string joint) => beast.Rig.At(joint + side);
            Vector3 Toe(string joint) => beast.Rig.Joints[beast.Rig[joint + side]].Tail;
            // Hind legs take the front sizes times a factor: a boar's thigh of 0.088 becomes
            // 0.114. The hind foot needs one rod more, because its joint comes down from the heel
            // and the paw still has to run forward from the toe.
            form.Rod(A("FrontUpper"), A("FrontLower"), thigh, knee, colour).Rod(A("FrontLower"), A("FrontFoot"), knee, foot, colour)
                .Rod(A("FrontFoot"), Toe("FrontFoot") + new Vector3(0, foot * 0.5f, 0), foot, foot * 1.15f, colour, new(1.15f, 0.9f, 1))
                .Rod(A("BackUpper"), A("BackLower"), thigh * 1.3f, knee * 1.15f, colour).Rod(A("BackLower"), A("BackFoot"), knee * 1.05f, foot * 0.85f, colour)
                .Rod(A("BackFoot"), Toe("BackFoot") + new Vector3(0, foot * 0.5f, -0.02f), foot * 0.85f, foot * 0.95f, colour)
                .Rod(Toe("BackFoot") + new Vector3(0, foot * 0.5f, -0.02f), Toe("BackFoot") + new Vector3(0, foot * 0.5f, foot * 1.2f), foot, foot * 1.05f, colour, new(1.15f, 0.9f, 1));
        }
        return form;
    }

    /// <summary>Three claws on each foot.</summary>
    public static Creature Claws(this Creature beast, Vector3 colour, float size = 1, float spread = 0.065f, float ahead = 0.05f)
    {
        var claws = new Mesh();
        foreach (var foot in BeastClips.Feet)
            for (var i = -1; i <= 1; i++)
            {
                var toe = beast.Rig.Joints[beast.Rig[foot]].Tail + new Vector3(i * spread, 0.01f, ahead);
                // Size scales the claw itself, not spread or ahead, so larger claws keep their
                // places on the foot. The outer two fan out because their sideways offset carries
                // the sign of i.
                claws.Add(Tube(4, colour, Vector3.UnitX, new(toe, 0.03f * size), new(toe + new Vector3(i * 0.015f, 0.012f, 0.06f) * size, 0.024f * size), new(toe + new Vector3(i * 0.02f, -0.03f, 0.13f) * size, 0.002f)).On(beast.Rig[foot]));
            }
        return beast.Add("Claws", claws, crease: 60);
    }

    /// <summary>Hooves, as blocks a little wider than the foot.</summary>
    public static Creature Hooves(this Creature beast, Vector3 colour, float size)
    {
        var hooves = new Mesh();
        foreach (var foot in BeastClips.Feet)
        {
            var toe = beast.Rig.Joints[beast.Rig[foot]].Tail;
            // The height is fixed at 0.005 instead of toe.Y, so a hoof stands on the ground
            // however high the joint ends.
            hooves.Add(Lathe(7, colour, (size * 1.12f, 0), (size * 0.9f, size * 0.95f)).Scale(1, 1, 1.12f).Move(toe.X, 0.005f, toe.Z - (foot[0] == 'F' ? 0.04f : 0.01f)).On(beast.Rig[foot]));
        }
        return beast.Add("Hooves", hooves, crease: 40);
    }

    /// <summary>Tufts or spines along the back, from the neck to the tail.</summary>
    public static Creature Ridge(this Creature beast, Vector3 colour, float size, string[] joints, float above, float trunk = 0.55f)
    {
        var mesh = new Mesh();
        for (var i = 0; i < joints.Length; i++)
        {
            var joint = beast.Rig.Joints[beast.Rig[joints[i]]];
            var tail = joints[i].StartsWith("Tail", StringComparison.Ordinal);
            for (var k = 0; k < 3; k++)
            {
                var at = Vector3.Lerp(joint.At, joint.Tail, (k + 0.5f) / 3);
                // Tail joints run backwards, so their direction is turned round; otherwise the
                // tufts there would lean towards the head.
                var along = Vector3.Normalize(tail ? joint.At - joint.Tail : joint.Tail - joint.At);
                var up = Vector3.Normalize(Vector3.UnitY - along * along.Y);
                // Counts from the end of the list, so tail joints must come last. With nine
                // joints, Tail1 at index 5 gives 1 - 0.17 = 0.83 and Tail4 at index 8 gives 0.32.
                var big = size * (tail ? 1 - (i - joints.Length + 5) * 0.17f : 1);
                var foot = at + up * above * (tail ? 0.95f - (i - joints.Length + 5) * 0.17f : joints[i] is "Spine" or "Hips" ? trunk : 1);
                mesh.Add(Tuft(foot, up, along, big, colour).On(beast.Rig[joints[i]]));
            }
        }
        return beast.Add("Ridge", mesh, crease: 25);
    }

    /// <summary>A flat tuft that stands up and leans back.</summary>
    public static Mesh Tuft(Vector3 foot, Vector3 up, Vector3 along, float big, Vector3 colour)
    {
        var tip = foot + up * big - along * big * 0.75f;
        Vector3 a = foot + along * big * 0.55f, b = foot - along * big * 0.5f, side = Vector3.Normalize(Vector3.Cross(up, along)) * big * 0.25f;
        // The second side lists its corners in the opposite order, so both sides face the same way
        // relative to the tuft.
        return new Mesh().AddTriangle(a, tip, foot + side, colour).AddTriangle(foot + side, tip, b, colour * 0.9f)
            .AddTriangle(a, foot - side, tip, colour).AddTriangle(foot - side, b, tip, colour * 0.9f);
    }
}
