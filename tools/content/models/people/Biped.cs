/*
 * Gathers a two-legged figure step by step. The constructor makes one rig from the stature and
 * hands it to the flesh, the clothes and the model, so that meshes and clips refer to the same
 * joints. Skin, Add and Hold append parts and return the builder for chaining; Finish comes last,
 * since it appends the clips and hands out the model.
 */
using System.Numerics;

namespace Game.Content;

/// <summary>Puts a body on two legs together: its rig, its parts, what it holds and how it moves.</summary>
internal sealed class Biped
{
    public Biped(Stature stature, Bearing? bearing = null, bool holdsThings = false, float behind = 0)
    {
        Stature = stature;
        Rig = stature.Rig();
        Body = new(stature, Rig);
        Clothes = new(stature, Rig, Body);
        Bearing = bearing ?? new();
        Model = new() { Rig = Rig, HoldsThings = holdsThings, Behind = behind, Wardrobe = holdsThings ? (["Ranger"], "Underwear") : null };
    }

    public Stature Stature { get; }

    public Bearing Bearing { get; }

    public Rig Rig { get; }

    public Flesh Body { get; }

    public Clothes Clothes { get; }

    public Model Model { get; }

    public Biped Add(string name, Mesh mesh, string? material = null, float glow = 0, float crease = 50, string[]? joints = null)
    {
        Model.Add(name, material ?? "Body", mesh, glow: glow, crease: crease, joints: joints);
        return this;
    }

    /// <summary>Trunk, arms, legs, feet, hands and head of one skin.</summary>
    public Biped Skin(Vector3 colour, string material = "Body", float ears = 1, Vector3? head = null)
    {
        // Trunk and limbs share one sculpt and so become a single mesh; hands and head get sculpts
        // and triangle numbers of their own.
        var form = new Sculpt(0.035f);
        Body.Trunk(form, colour);
        Body.Arms(form, colour);
        Body.Legs(form, colour);
        Body.Feet(form, colour);
        return Add("Body", form.Mesh(1000, 0.015f), material)
            .Add("Hands", Body.Hands(new(0.008f), colour).Mesh(400, 0.0085f), material)
            .Add("Head", Body.Head(new(0.022f), head ?? colour, ears).Mesh(640, 0.0095f), material);
    }

    /// <summary>Puts a weapon firmly into a hand.</summary>
    public Biped Hold(Model thing, string grip = "grip_R", float scale = 1)
    {
        var joint = Rig.Joints[Rig[grip]];
        // Row vectors apply the leftmost matrix first: scale, then turn to the grip, then move
        // there.
        var place = Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(joint.Facing) * Matrix4x4.CreateTranslation(joint.At);
        // The mesh is placed at the grip but bound to the grip's parent. The grip's name in front
        // keeps equal weapons in two hands apart.
        foreach (var part in thing.Parts)
            Model.Parts.Add(new(grip + part.Name, "Body", part.Mesh.Transform(place).On(joint.Parent)) { Glow = part.Glow, Crease = part.Crease, Swung = true });
        return this;
    }

    public Model Finish(Func<HumanBlows, Func<string, Clip>>? blow = null, Action<Pose, float, Clip>? also = null, Func<HumanFalls, Clip>? fall = null)
    {
        var moves = new HumanClips(Rig, Bearing).All(blow ?? (blows => blows.Melee), fall);
        // Each callback gets its own clip as well, so one function can treat the movements
        // differently.
        foreach (var clip in moves.Clips)
            Model.Clips.Add(also == null ? clip : clip.With((pose, time) => also(pose, time, clip)));
        Model.WalkSpeed = moves.WalkSpeed;
        Model.RunSpeed = moves.RunSpeed;
        return Model;
    }
}
