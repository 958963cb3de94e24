using System.Numerics;
using static Game.Content.Shapes;

namespace Game.Content;

/// <summary>All movements of a body, and the ground speeds at which its feet do not slide.</summary>
internal sealed record Moves(IEnumerable<Clip> Clips, float WalkSpeed, float RunSpeed);

/// <summary>Puts a creature together that is no person: parts on a skeleton of any kind, and a head that is made large.</summary>
/// <param name="headSize">Heads are described in their true size and then enlarged: faces must be read from far above.</param>
/// <param name="behind">How far behind its place the creature stands, so that its head is there.</param>
/// <param name="tumbles">Dies on its back.</param>
internal sealed class Creature(Rig rig, float headSize, float behind, float shade = 0.25f, bool tumbles = false)
{
    public Rig Rig { get; } = rig;

    public Model Model { get; } = new() { Rig = rig, Behind = behind, ShadeReach = shade, Tumbles = tumbles };

    public Vector3 At(string joint, float x = 0, float y = 0, float z = 0) => Rig.At(joint) + new Vector3(x, y, z);

    /// <summary>A place on the head, measured from where it sits on the neck.</summary>
    public Vector3 Face(float x, float y, float z) => Rig.At("Head") + new Vector3(x, y, z);

    public Creature Add(string name, Mesh mesh, float glow = 0, float crease = 30, string[]? joints = null)
    {
        Model.Add(name, "Body", mesh, glow: glow, crease: crease, joints: joints);
        return this;
    }

    /// <summary>Adds something that sits on the head (or on the jaw) and is enlarged with it.</summary>
    public Creature OnHead(string name, Mesh mesh, float glow = 0, float crease = 35, string joint = "Head")
    {
        var head = Rig.At("Head");
        return Add(name, mesh.On(Rig[joint]).Move(-head).Scale(headSize).Move(head), glow, crease);
    }

    public Creature Eyes(Vector3 at, float radius, Vector3 colour, float glow = 0.9f) => OnHead("Eyes", Pair(Ball(radius, colour).Move(at)), glow);

    /// <summary>Two upper and two lower fangs.</summary>
    public Creature Teeth(Vector3 at, float spread, float length) => OnHead("Teeth", Pair(Lathe(4, Palette.Bone, (0.001f, -length), (length * 0.28f, 0)).Move(at + new Vector3(spread, 0.012f, 0))))
        .OnHead("LowerTeeth", Pair(Lathe(4, Palette.Bone, (length * 0.25f, 0), (0.001f, length * 0.8f)).Move(at + new Vector3(spread * 1.1f, -0.02f, -length * 0.6f))), joint: "Jaw");

    /// <summary>The same on both sides of the model.</summary>
    public static Mesh Pair(Mesh mesh) => mesh.Add(mesh.Copy().Scale(-1, 1, 1));

    /// <summary>A tail along the four joints "Tail1" to "Tail4".</summary>
    /// <param name="thick">Radii at its root, between the joints and at its end.</param>
    public Creature Tail(Vector3 colour, float size, ReadOnlySpan<float> thick, Vector3? tip = null)
    {
        var mesh = new Mesh();
        var rings = new Ring[3];
        for (var i = 1; i <= 4; i++)
        {
            Vector3 from = Rig.At("Tail" + i), to = Rig.Joints[Rig["Tail" + i]].Tail;
            rings[0] = new(from, size * thick[i - 1]);
            rings[1] = new((from + to) / 2, size * (thick[i - 1] + thick[i]) / 2);
            rings[2] = new(to, size * thick[i]);
            mesh.Add(Tube(7, i == 4 ? tip ?? colour : colour, Vector3.UnitX, rings));
        }
        return Add("Tail", mesh, crease: 60, joints: ["Tail1", "Tail2", "Tail3", "Tail4"]);
    }

    public Model Finish(Moves moves, Action<Pose, float, Clip>? also = null)
    {
        foreach (var clip in moves.Clips)
            Model.Clips.Add(also == null ? clip : clip.With((pose, time) => also(pose, time, clip)));
        Model.WalkSpeed = moves.WalkSpeed;
        Model.RunSpeed = moves.RunSpeed;
        return Model;
    }
}
