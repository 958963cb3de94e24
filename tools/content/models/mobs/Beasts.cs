/*
 * Assembles the wolf and the dragon from a BeastShape, its rig, melted sculpts and small hard
 * pieces tied to joints. Each builder makes the rig first, since every piece is placed from its
 * joints, then sculpts body and legs as one form and adds the head parts, all enlarged about the
 * Head joint. Finish comes last and adds the clips and speeds from the same shape. Legs, Eyes,
 * Teeth and Ridge serve both animals and take their sizes from the caller.
 */
using System.Numerics;
using static Game.Content.Shapes;

namespace Game.Content;

/// <summary>Enemies on four legs.</summary>
internal static class Beasts
{
    /// <summary>A lean wolf with a ridge of dark fur.</summary>
    public static Model Wolf()
    {
        // The step times stay at their defaults, which with this height gives a walk of 0.84 m/s
        // and a run of about 3.19 m/s.
        var shape = new BeastShape { Height = 0.84f, Length = 0.82f, Width = 0.17f, Neck = 0.32f, NeckRise = 36, Head = 0.36f, Tail = 0.66f };
        var rig = shape.Rig();
        Vector3 fur = Palette.Hex(0x8C8278), pale = Palette.Hex(0xD2C4AC), dark = Palette.Hex(0x4F4745);
        Vector3 At(string joint, float x = 0, float y = 0, float z = 0) => rig.At(joint) + new Vector3(x, y, z);
        // Neighbouring rods share a joint and have nearly equal radii there, so the trunk melts
        // into one skin without a waist at the joints.
        var form = new Sculpt(0.06f)
            .Rod(At("Hips", y: -0.07f), At("Spine", y: -0.09f), 0.17f, 0.165f, fur, new(0.9f, 1, 1))
            .Rod(At("Spine", y: -0.08f), At("Chest", y: -0.12f), 0.17f, 0.23f, fur, new(0.88f, 1.05f, 1))
            .Rod(At("Neck", y: -0.07f, z: -0.04f), At("Neck2", y: -0.01f), 0.2f, 0.155f, fur, new(0.88f, 1, 1))
            .Rod(At("Neck2"), At("Head"), 0.14f, 0.12f, fur);
        // Adds to form in place, so it has to come before form.Mesh for the legs to be part of the
        // body's skin.
        Legs(form, rig, fur, 0.088f, 0.054f, 0.045f);
        var head = rig.At("Head");
        Vector3 Face(float x, float y, float z) => head + new Vector3(x, y, z);
        // The head is made in its true size and then enlarged: faces must be read from far above.
        Mesh Large(Mesh mesh) => mesh.Move(-head).Scale(1.25f).Move(head);
        // Head pieces are set out from the Head joint in true size and go through the same
        // enlargement about it. A piece that skipped it would sink into the others: the nose at
        // 0.305 ahead ends at 0.381.
        var skull = new Sculpt(0.03f)
            .Ball(Face(0, 0.03f, 0.05f), 0.105f, fur, new(0.95f, 0.9f, 1.05f))
            .Rod(Face(0, 0.015f, 0.12f), Face(0, -0.005f, 0.275f), 0.062f, 0.036f, pale, new(0.9f, 0.85f, 1))
            .Pair(Face(0.07f, -0.005f, 0.04f), Face(0.1f, -0.03f, -0.01f), 0.055f, 0.03f, pale);
        // Each ear narrows to a thin edge 0.14 up; the sign of x mirrors both its place and its
        // outward lean.
        var ears = new Mesh();
        foreach (var x in (ReadOnlySpan<float>)[1, -1])
            ears.Add(Prism([new(-0.035f, 0, 0.02f), new(0.035f, 0, 0.02f), new(0.03f, 0, -0.03f), new(-0.03f, 0, -0.03f)], [new(-0.003f, 0.14f, 0), new(0.003f, 0.14f, 0), new(0.003f, 0.14f, -0.006f), new(-0.003f, 0.14f, -0.006f)], dark)
                .Turn(z: -14 * x, x: -8).Move(Face(0.06f * x, 0.1f, 0.02f)));
        // The colour bands are heights in metres and suit this shape only. Above 0.82 fur darkens
        // into the back, as far forward as Z = 0.62, just past the Neck2 joint. Below that the
        // belly is pale at 0.5 and full fur at 0.72, while legs under 0.45 are an even mix. Change
        // Height and these must move too.
        var model = new Model { Rig = rig, Behind = 0.55f }
            .Add("Body", "Body", form.Mesh(1500, 0.02f).Paint((at, colour) => at.Y > 0.82f && at.Z < 0.62f ? Palette.Mix(colour, dark, Turns.Smooth(0.82f, 0.92f, at.Y)) : Palette.Mix(pale, colour, Turns.Smooth(0.5f, 0.72f, at.Y) + (at.Y < 0.45f ? 0.5f : 0))), crease: 30)
            .Add("Head", "Body", Large(skull.Mesh(460, 0.013f).On(rig["Head"])), crease: 35)
            .Add("Ears", "Body", Large(ears.On(rig["Head"])), crease: 30)
            .Add("Jaw", "Body", Large(new Sculpt(0.01f).Rod(Face(0, -0.045f, 0.06f), Face(0, -0.05f, 0.235f), 0.042f, 0.022f, pale, new(1, 0.6f, 1)).Mesh(90, 0.013f).On(rig["Jaw"])))
            .Add("Nose", "Body", Large(new Mesh().Add(Ball(0.024f, Palette.Ink, 0).Move(Face(0, 0.012f, 0.305f))).On(rig["Head"])))
            .Add("Teeth", "Body", Large(Teeth(rig, Face(0, -0.03f, 0.24f), 0.024f, 0.03f)))
            .Add("Eyes", "Body", Large(Eyes(rig, Face(0.052f, 0.05f, 0.125f), 0.017f, Palette.Hex(0xFFC648))), glow: 0.9f)
            .Add("Mane", "Body", Ridge(rig, dark, 0.09f, ["Neck2", "Neck", "Chest", "Spine", "Hips"], 0.1f), crease: 25)
            .Add("Tail", "Body", Bipeds.Tail(rig, fur * 0.85f, 0.085f), crease: 40);
        return Finish(model, rig, shape);
    }

    /// <summary>A heavy drake: horned, winged, with a pale belly and a row of spines.</summary>
    public static Model Dragon(Role role)
    {
        var shape = new BeastShape
        {
            Height = 1.15f, Length = 1.3f, Width = 0.3f, Neck = 0.95f, NeckRise = 54, Head = 0.5f, Tail = 1.9f, TailDrop = 0.4f, WalkSeconds = 1.25f, RunSeconds = 0.72f,
        };
        // The wings need their joints before Wings.Leathern and Wings.Beat use the rig. The 1.75
        // here is given again to Leathern below; keep the two equal.
        var rig = shape.Rig().AddWings("Chest", new(0.16f, 1.25f, 0.42f), 1.75f);
        // The role changes colours and the attack clip only; shape and rig are the same for each
        // role.
        Vector3 scale = role == Role.Mage ? Palette.Hex(0x4A7C86) : Palette.Hex(0xB4472E), belly = Palette.Hex(0xE8BC76), horn = Palette.Hex(0x4A3A36);
        Vector3 At(string joint, float x = 0, float y = 0, float z = 0) => rig.At(joint) + new Vector3(x, y, z);
        // The last rod runs on to Tail2, so the start of the separate tail mesh lies inside the
        // body and no gap shows when it swings.
        var form = new Sculpt(0.1f)
            .Rod(At("Hips", y: -0.12f), At("Spine", y: -0.14f), 0.3f, 0.33f, scale)
            .Rod(At("Spine", y: -0.14f), At("Chest", y: -0.12f), 0.33f, 0.37f, scale, new(1, 1.05f, 1))
            .Rod(At("Chest", y: -0.05f, z: 0.1f), At("Neck2"), 0.31f, 0.185f, scale)
            .Rod(At("Neck2"), At("Head"), 0.185f, 0.15f, scale)
            .Rod(At("Hips", y: -0.06f, z: -0.1f), At("Tail2"), 0.23f, 0.125f, scale);
        Legs(form, rig, scale, 0.18f, 0.11f, 0.09f);
        var head = rig.At("Head");
        Vector3 Face(float x, float y, float z) => head + new Vector3(x, y, z);
        // Scales about the Head joint, not the origin, so the head stays on its neck while its
        // parts spread: a point 0.42 ahead of the joint ends 0.588 ahead. The jaw uses the same
        // centre to keep its fit with the skull.
        Mesh Large(Mesh mesh) => mesh.Move(-head).Scale(1.4f).Move(head);
        var skull = new Sculpt(0.04f)
            .Ball(Face(0, 0.03f, 0.08f), 0.15f, scale, new(1, 0.85f, 1.1f))
            .Rod(Face(0, 0.02f, 0.18f), Face(0, -0.01f, 0.45f), 0.105f, 0.07f, scale, new(1.05f, 0.75f, 1))
            .Pair(Face(0.045f, 0.035f, 0.46f), Face(0.045f, 0.035f, 0.43f), 0.03f, 0.03f, scale)
            .Pair(Face(0.085f, 0.105f, 0.15f), Face(0.07f, 0.085f, 0.27f), 0.035f, 0.02f, scale);
        var horns = new Mesh();
        // The sign of x mirrors the pieces: on each side a long horn swept up and back, and a
        // shorter spike at the cheek.
        foreach (var x in (ReadOnlySpan<float>)[1, -1])
            horns.Add(Tube(6, horn, Vector3.UnitX, new(Face(0.08f * x, 0.1f, 0), 0.045f), new(Face(0.13f * x, 0.2f, -0.14f), 0.038f), new(Face(0.16f * x, 0.25f, -0.32f), 0.022f), new(Face(0.14f * x, 0.33f, -0.47f), 0.002f)),
                Tube(5, horn, Vector3.UnitX, new(Face(0.12f * x, 0, 0), 0.03f), new(Face(0.2f * x, 0.02f, -0.1f), 0.02f), new(Face(0.24f * x, 0.06f, -0.22f), 0.002f)));
        var claws = new Mesh();
        foreach (var foot in (ReadOnlySpan<string>)["FrontFoot_L", "FrontFoot_R", "BackFoot_L", "BackFoot_R"])
            for (var i = -1; i <= 1; i++)
            {
                // Three claws start just beyond the end of the foot bone and fan out with i. The
                // tips stay above the ground: 0.0345 for the bone's end, plus 0.01, less 0.03,
                // leaves about 0.015.
                var toe = rig.Joints[rig[foot]].Tail + new Vector3(i * 0.065f, 0.01f, 0.05f);
                claws.Add(Tube(4, horn, Vector3.UnitX, new(toe, 0.03f), new(toe + new Vector3(i * 0.015f, 0.012f, 0.06f), 0.024f), new(toe + new Vector3(i * 0.02f, -0.03f, 0.13f), 0.002f)).On(rig[foot]));
            }
        var model = new Model { Rig = rig, ShadeReach = 0.4f, Behind = 1.3f }
            .Add("Body", "Body", form.Mesh(2200, 0.035f).Each(t =>
            {
                // What looks down is belly.
                var under = Turns.Smooth(-0.35f, -0.75f, Vector3.Normalize(t.Normal).Y) * (t.A.At.Y > 0.6f ? 1 : 0);
                // All three corners get the same share of belly colour, taken from the normal of
                // the triangle. Smooth works here with its limits reversed: a normal with Y =
                // -0.55 gives t = 0.5 and so an even mix, and -0.75 or lower gives full belly. The
                // height test of 0.6 keeps the lower legs in scale colour.
                Corner Dyed(Corner c) => c with { Colour = Palette.Mix(c.Colour, belly, under) };
                return t with { A = Dyed(t.A), B = Dyed(t.B), C = Dyed(t.C) };
            }).Mottle(0.05f), crease: 25)
            .Add("Head", "Body", Large(skull.Mesh(560, 0.02f).On(rig["Head"])), crease: 28)
            .Add("Jaw", "Body", Large(new Sculpt(0.02f).Rod(Face(0, -0.075f, 0.06f), Face(0, -0.085f, 0.42f), 0.085f, 0.052f, belly * 0.95f, new(1.05f, 0.6f, 1)).Mesh(140, 0.02f).On(rig["Jaw"])), crease: 30)
            .Add("Teeth", "Body", Large(Teeth(rig, Face(0, -0.05f, 0.42f), 0.05f, 0.06f)))
            .Add("Horns", "Body", Large(horns.On(rig["Head"])), crease: 50)
            .Add("Claws", "Body", claws, crease: 60)
            .Add("Eyes", "Body", Large(Eyes(rig, Face(0.105f, 0.075f, 0.2f), 0.026f, role == Role.Mage ? Palette.Frost : Palette.Ember)), glow: 1.2f)
            .Add("Spines", "Body", Ridge(rig, horn, 0.13f, ["Neck2", "Neck", "Chest", "Spine", "Hips", "Tail1", "Tail2", "Tail3", "Tail4"], 0.16f), crease: 25)
            .Add("Wings", "Body", Wings.Leathern(rig, 1.75f, Palette.Mix(scale, belly, 0.35f) * 0.85f, scale * 0.8f), crease: 30)
            .Add("Tail", "Body", Bipeds.Tail(rig, scale, 0.17f, horn), crease: 28);
        // The wing movement is laid over every clip, and the clip's name picks its last argument,
        // so renaming Idle or Walk in BeastClips changes the wings as well.
        return Finish(model, rig, shape, role == Role.Melee ? "Bite" : "Breath", (pose, time, clip) => Wings.Beat(pose, time, clip, clip.Name is "Idle" or "Walk" ? -8 : 8));
    }

    /// <summary>
    /// Speeds come from the same BeastClips that made the strides, so ground speed and footfalls
    /// agree. When also is given, it receives each pose together with the clip it belongs to.
    /// </summary>
    private static Model Finish(Model model, Rig rig, BeastShape shape, string attack = "Bite", Action<Pose, float, Clip>? also = null)
    {
        var clips = new BeastClips(rig, shape);
        foreach (var clip in clips.All(attack))
            model.Clips.Add(also == null ? clip : clip.With((pose, time) => also(pose, time, clip)));
        model.WalkSpeed = clips.WalkSpeed;
        model.RunSpeed = clips.RunSpeed;
        return model;
    }

    private static void Legs(Sculpt form, Rig rig, Vector3 colour, float thigh, float knee, float foot)
    {
        // Limbs are drawn from the joints of the rig, so a change of BeastShape moves them along.
        // The radii do not scale and must be chosen for each animal.
        foreach (var side in (ReadOnlySpan<string>)["_L", "_R"])
        {
            Vector3 A(string joint) => rig.At(joint + side);
            Vector3 Toe(string joint) => rig.Joints[rig[joint + side]].Tail;
            form.Rod(A("FrontUpper"), A("FrontLower"), thigh, knee, colour).Rod(A("FrontLower"), A("FrontFoot"), knee, foot, colour)
                .Rod(A("FrontFoot"), Toe("FrontFoot") + new Vector3(0, foot * 0.5f, 0), foot, foot * 1.15f, colour, new(1.15f, 0.9f, 1))
                .Rod(A("BackUpper"), A("BackLower"), thigh * 1.3f, knee * 1.15f, colour).Rod(A("BackLower"), A("BackFoot"), knee * 1.05f, foot * 0.85f, colour)
                .Rod(A("BackFoot"), Toe("BackFoot") + new Vector3(0, foot * 0.5f, -0.02f), foot * 0.85f, foot * 0.95f, colour)
                .Rod(Toe("BackFoot") + new Vector3(0, foot * 0.5f, -0.02f), Toe("BackFoot") + new Vector3(0, foot * 0.5f, foot * 1.2f), foot, foot * 1.05f, colour, new(1.15f, 0.9f, 1));
        }
    }

    /// <summary>
    /// The second eye is mirrored across X = 0, which fits because the Head joint lies on the
    /// middle plane.
    /// </summary>
    private static Mesh Eyes(Rig rig, Vector3 at, float radius, Vector3 colour) => new Mesh()
        .Add(Ball(radius, colour, 1).Move(at), Ball(radius, colour, 1).Move(at * new Vector3(-1, 1, 1))).On(rig["Head"]);

    /// <summary>Four fangs.</summary>
    private static Mesh Teeth(Rig rig, Vector3 at, float spread, float length)
    {
        var mesh = new Mesh();
        // The upper fangs hang on Head and the lower on Jaw, so they part when the mouth opens.
        // Shut, they overlap: with a length of 0.03 the upper tips reach 0.018 below the given
        // point and the lower ones 0.004 above it.
        foreach (var x in (ReadOnlySpan<float>)[1, -1])
            mesh.Add(Lathe(4, Palette.Bone, (0.001f, -length), (length * 0.28f, 0)).Move(at + new Vector3(spread * x, 0.012f, 0)).On(rig["Head"]),
                Lathe(4, Palette.Bone, (length * 0.25f, 0), (0.001f, length * 0.8f)).Move(at + new Vector3(spread * 1.1f * x, -0.02f, -length * 0.6f)).On(rig["Jaw"]));
        return mesh;
    }

    /// <summary>Tufts or spines along the back, from the neck to the tail.</summary>
    private static Mesh Ridge(Rig rig, Vector3 colour, float size, string[] joints, float above)
    {
        var mesh = new Mesh();
        for (var i = 0; i < joints.Length; i++)
        {
            var joint = rig.Joints[rig[joints[i]]];
            var tail = joints[i].StartsWith("Tail", StringComparison.Ordinal);
            for (var k = 0; k < 3; k++)
            {
                // Three tufts to a bone, at 1/6, 1/2 and 5/6 of its length, which avoids doubling
                // them where two bones meet.
                var at = Vector3.Lerp(joint.At, joint.Tail, (k + 0.5f) / 3);
                // Tail bones point backwards and the others forwards, so the tail is reversed to
                // make along lead towards the head everywhere. The tips then all lean back.
                var along = Vector3.Normalize(tail ? joint.At - joint.Tail : joint.Tail - joint.At);
                // The part of straight up that is square to the bone. A vertical bone would leave
                // nothing to normalize.
                var up = Vector3.Normalize(Vector3.UnitY - along * along.Y);
                // The term i - joints.Length + 5 counts 1 to 4 over Tail1 to Tail4 only if these
                // end the list. The spines then shrink from 0.83 to 0.32 of size, and their base
                // sinks along with the thinning tail.
                var big = size * (tail ? 1 - (i - joints.Length + 5) * 0.17f : 1);
                var foot = at + up * above * (tail ? 0.95f - (i - joints.Length + 5) * 0.17f : joints[i] is "Spine" or "Hips" ? 0.55f : 1);
                var tip = foot + up * big - along * big * 0.75f;
                Vector3 a = foot + along * big * 0.55f, b = foot - along * big * 0.5f, side = Vector3.UnitX * big * 0.25f;
                // Four faces, open below because the base is meant to sit in the body. The left
                // and right faces list their corners in opposite order so that both look outwards.
                mesh.Add(new Mesh().AddTriangle(a, tip, foot + side, colour).AddTriangle(foot + side, tip, b, colour * 0.9f)
                    .AddTriangle(a, foot - side, tip, colour).AddTriangle(foot - side, b, tip, colour * 0.9f).On(rig[joints[i]]));
            }
        }
        return mesh;
    }
}
