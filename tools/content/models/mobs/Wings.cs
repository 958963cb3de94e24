using System.Numerics;

namespace Game.Content;

/// <summary>Wings on two joints a side, "Wing" and "WingTip", for anything that has a back.</summary>
internal static class Wings
{
    /// <summary>Adds the joints; the wing reaches out to the side and up.</summary>
    public static Rig AddWings(this Rig rig, string parent, Vector3 shoulder, float span)
    {
        foreach (var (side, x) in new[] { ("_L", 1f), ("_R", -1f) })
        {
            Vector3 root = shoulder with { X = shoulder.X * x }, bend = root + new Vector3(0.4f * x, 0.3f, -0.12f) * span;
            rig.Joint("Wing" + side, parent, root, bend, 0)
                .Joint("WingTip" + side, "Wing" + side, bend, bend + new Vector3(0.6f * x, 0.05f, -0.1f) * span, 0, spring: 16);
        }
        return rig;
    }

    /// <summary>Rows of long feathers, the upper ones shorter and brighter.</summary>
    /// <param name="hang">Where they point: down from who stands upright, back from a bird.</param>
    public static Mesh Feathered(Rig rig, float span, Vector3 quill, Vector3 cover, Vector3? hang = null)
    {
        var down = hang ?? new(0, -1, -0.12f);
        // The side that is seen: the front of an angel's wings, the back of a bird's.
        var (flat, arm) = hang == null ? (Vector3.UnitZ, cover) : (Vector3.UnitY, quill);
        var mesh = new Mesh();
        foreach (var (side, x) in new[] { ("_L", 1f), ("_R", -1f) })
        {
            Vector3 root = rig.At("Wing" + side), bend = rig.At("WingTip" + side), tip = rig.Joints[rig["WingTip" + side]].Tail;
            mesh.Add(Shapes.Tube(5, arm, Vector3.UnitZ, new(root, 0.05f * span), new(bend, 0.045f * span)).On(rig["Wing" + side]),
                Shapes.Tube(5, arm, Vector3.UnitZ, new(bend, 0.045f * span), new(tip, 0.015f * span)).On(rig["WingTip" + side]));
            for (var row = 0; row < 2; row++)
                for (var i = 0; i < 11 - row * 2; i++)
                {
                    var t = (i + 0.5f) / (11 - row * 2);
                    var inner = t < 0.42f;
                    var at = inner ? Vector3.Lerp(root, bend, t / 0.42f) : Vector3.Lerp(bend, tip, (t - 0.42f) / 0.58f);
                    // Feathers fan out from hanging at the back to reaching outward at the tip.
                    var way = Vector3.Normalize(new Vector3(x * float.Lerp(0.08f, 1.1f, t * t), 0, 0) + down * float.Lerp(1, 0.35f, t * t));
                    var length = span * (row == 0 ? float.Lerp(0.5f, 0.72f, MathF.Sin(t * 2.4f)) : 0.3f);
                    var colour = row == 0 ? quill : cover;
                    mesh.Add(Feather(at, way, length, span * 0.075f, colour, flat, 0.018f * span * (1 - row) + 0.004f * i).On(rig[(inner ? "Wing" : "WingTip") + side]));
                }
        }
        return mesh;
    }

    /// <summary>Skin between long fingers, as bats and dragons have.</summary>
    public static Mesh Leathern(Rig rig, float span, Vector3 skin, Vector3 bone, float hang = 1)
    {
        var mesh = new Mesh();
        foreach (var (side, x) in new[] { ("_L", 1f), ("_R", -1f) })
        {
            int inner = rig["Wing" + side], outer = rig["WingTip" + side];
            Vector3 root = rig.At("Wing" + side), bend = rig.At("WingTip" + side), tip = rig.Joints[outer].Tail;
            Vector3 D(float a, float b, float c) => new Vector3(a * x, b * hang, c) * span;
            // The ends of the fingers, from the tip in to the flank.
            Vector3[] ends = [tip, bend + D(0.38f, -0.42f, -0.16f), bend + D(0.08f, -0.62f, -0.16f), root + D(0.1f, -0.42f, -0.1f)];
            mesh.Add(Shapes.Tube(5, bone, Vector3.UnitZ, new(root, 0.045f * span), new(bend, 0.035f * span)).On(inner));
            mesh.Add(Shapes.Tube(4, bone, Vector3.UnitZ, new(bend, 0.03f * span), new(bend + D(0.02f, 0.13f, 0.05f), 0.002f)).On(outer));
            for (var i = 0; i < ends.Length; i++)
            {
                if (i < 3)
                    mesh.Add(Shapes.Tube(4, bone, Vector3.UnitZ, new(bend, 0.024f * span), new((bend + ends[i]) / 2 + D(0, 0.03f, 0), 0.018f * span), new(ends[i], 0.004f * span)).On(outer));
                if (i == 0)
                    continue;
                var hollow = (ends[i - 1] + ends[i]) / 2 + (bend - (ends[i - 1] + ends[i]) / 2) * 0.22f;
                var joint = i == 3 ? inner : outer;
                var from = i == 3 ? root : bend;
                mesh.Add(Web(from, ends[i - 1], hollow, skin).On(joint), Web(from, hollow, ends[i], skin).On(joint));
                if (i == 3)
                    mesh.Add(Web(root, bend, ends[2], skin).On(inner));
            }
        }
        return mesh;

        static Mesh Web(Vector3 a, Vector3 b, Vector3 c, Vector3 colour)
        {
            // Darker where the skin is stretched thin.
            Corner p = new(a, colour * 1.08f), q = new(b, colour * 0.8f), r = new(c, colour * 0.8f);
            var mesh = new Mesh();
            mesh.Triangles.Add(new(p, q, r));
            mesh.Triangles.Add(new(p, r, q));
            return mesh;
        }
    }

    /// <summary>Adds a beat of the wings to a posture: slow at rest, strong in flight and anger.</summary>
    public static void Beat(Pose pose, float time, Clip clip, float open = 0)
    {
        var beats = clip.Name switch { "Run" => 2, "Idle" => 2, "Casting" => 2, _ => 1 };
        var strength = clip.Name switch { "Idle" => 4f, "Walk" => 7f, "Run" => 24f, "Casting" => 15f, "Death" => 0f, _ => 12f };
        var spread = clip.Name switch { "Idle" or "Walk" => -14f, "Death" => -30 * Turns.Smooth(0, 1, time / clip.Seconds), "Run" => 14f, _ => 24 * MathF.Sin(MathF.PI * time / clip.Seconds) } + open;
        if (clip.Name == "Casting")
            spread = 22 + open;
        var beat = strength * MathF.Sin(time / clip.Seconds * MathF.Tau * beats);
        pose.Turn("Wing_L", z: spread * 0.5f + beat, y: -spread * 0.7f).Turn("Wing_R", z: -spread * 0.5f - beat, y: spread * 0.7f)
            .Turn("WingTip_L", z: spread * 0.3f + beat * 0.5f).Turn("WingTip_R", z: -spread * 0.3f - beat * 0.5f);
    }

    private static Mesh Feather(Vector3 at, Vector3 way, float length, float width, Vector3 colour, Vector3 flat, float under)
    {
        var side = Vector3.Normalize(Vector3.Cross(way, flat)) * width;
        at -= flat * under;
        Vector3 shoulder = at + way * length * 0.72f, end = at + way * length;
        return new Mesh()
            .Add(Shapes.Sheet(at - side * 0.6f, shoulder - side, shoulder + side, at + side * 0.6f, colour))
            .AddTriangle(shoulder - side, end, shoulder + side, colour * 0.92f)
            .AddTriangle(shoulder + side, end, shoulder - side, colour * 0.92f);
    }
}
