using System.Numerics;

namespace Game.Engine;

/// <summary>What the upper body does besides standing and walking.</summary>
public enum Act { None, Attack, AttackBow, AttackSpell, Casting }

/// <summary>
/// Moves a figure: it stands, walks and runs by its speed, and acts on top of that.
/// Blows end by themselves; casting goes on until it is faded out.
/// </summary>
public sealed class Animator : Component
{
    private const float WalkAt = 0.7f, RunAt = 1.4f;   // ground speeds at which the clips are pure
    private const float EndFade = 0.15f;
    private const float DeathFade = 0.15f;

    private static float start;

    private readonly Skeleton skeleton;
    private readonly Clip? idle, walk, run, death;
    private readonly Clip?[] acts = new Clip?[5];
    private readonly bool[] actsAlways;
    private readonly float[] weights;
    private readonly Pose[] pose;
    private readonly Matrix4x4[] joints;
    private readonly Vector4[] rows;
    private readonly Node?[] bones;
    private readonly List<int> shownBones = [];
    private float speed;
    private float stride;
    private float idleTime;
    private float deathTime;
    private float deathWeight;
    private bool dead;
    private bool posed;
    private Act act, before;
    private float actTime, beforeTime;
    private float fade = 1, fadeSeconds;
    private int rowsFrame = -1;
    private int firstRow;

    public Animator(Model model)
    {
        Model = model;
        skeleton = model.Skeleton ?? throw new ArgumentException($"Model '{model.Name}' has no joints.");
        (idle, walk, run, death) = (model.Clip("Idle"), model.Clip("Walk"), model.Clip("Run"), model.Clip("Death"));
        for (var i = Act.Attack; i <= Act.Casting; i++)
            acts[(int)i] = model.Clip(i.ToString());
        // A pack that comes into sight at once neither breathes nor trots in step.
        start = (start + 0.618f) % 1;
        (stride, idleTime) = (start, start * (idle?.Seconds ?? 0));
        weights = new float[skeleton.Count];
        pose = new Pose[skeleton.Count];
        joints = new Matrix4x4[skeleton.Count];
        rows = new Vector4[skeleton.Count * 3];
        bones = new Node?[skeleton.Count];
        actsAlways = new bool[skeleton.Count];
        var root = model.ActionRoot == null ? -1 : skeleton.IndexOf(model.ActionRoot);
        for (var i = 0; i < skeleton.Count; i++)
            actsAlways[i] = root < 0 || i == root || skeleton.Parents[i] >= 0 && actsAlways[skeleton.Parents[i]];
        var box = Bounds.Empty;
        foreach (var part in model.Parts)
        {
            if (part.Mesh is { Skinned: true } mesh)
                box = box.Union(mesh.Bounds);
        }
        // Room for outstretched arms and for lying down in any direction.
        var size = MathF.Max(box.Size.Y, MathF.Max(box.Size.X, box.Size.Z));
        Reach = new(box.Centre - new Vector3(size * 0.8f), box.Centre + new Vector3(size * 0.8f));
    }

    public Model Model { get; }
    /// <summary>The box that holds the figure in any pose.</summary>
    public Bounds Reach { get; }

    /// <summary>Speed over the ground in scene units a second; the figure follows within a tenth of a second.</summary>
    public float Speed { get; set; }
    /// <summary>How fast the steps go.</summary>
    public float MoveRate { get; set; } = 1;
    /// <summary>How fast blows, shots and spells go.</summary>
    public float ActRate { get; set; } = 1;
    /// <summary>Also moves while the main camera does not see it: for figures in a picture of their own.</summary>
    public bool AlwaysMoves { get; set; }

    public bool Dead
    {
        get => dead;
        set
        {
            if (dead == value)
                return;
            dead = value;
            // Who was dead before being seen already lies there.
            deathTime = posed ? 0 : float.MaxValue;
            deathWeight = posed ? deathWeight : value ? 1 : 0;
            if (value)
                Play(Act.None);
        }
    }

    /// <summary>What it does now, or fades into.</summary>
    public Act Act => act;

    /// <summary>How much the act shows, 0 to 1.</summary>
    public float ActWeight => (act, before) switch
    {
        (Act.None, Act.None) => 0,
        (Act.None, _) => 1 - fade,
        (_, Act.None) => fade,
        _ => 1,
    };

    public bool Can(Act what) => acts[(int)what] != null;

    /// <summary>Seconds of an act at its natural speed; 0 when the figure cannot do it.</summary>
    public float Length(Act what) => acts[(int)what]?.Seconds ?? 0;

    /// <summary>Starts an act from its beginning, at once.</summary>
    public void Play(Act what)
    {
        (act, before, actTime, fade) = (what, what, 0, 1);
    }

    /// <summary>Fades over to an act, or with <see cref="Act.None"/> back to standing and walking.</summary>
    public void FadeTo(Act what, float seconds)
    {
        (before, beforeTime) = (act, actTime);
        (act, actTime, fade, fadeSeconds) = (what, 0, 0, seconds);
    }

    /// <summary>A joint as a node that follows it, with its direct children; hang things under it. Null when there is no such joint.</summary>
    public Node? Bone(string name)
    {
        var index = skeleton.IndexOf(name);
        if (index < 0)
            return null;
        var bone = BoneNode(index);
        for (var i = index + 1; i < skeleton.Count; i++)
        {
            if (skeleton.Parents[i] == index)
                BoneNode(i);
        }
        return bone;
    }

    protected internal override void OnEnable() => Scene.Animators.Add(this);
    protected internal override void OnDisable() => Scene.Animators.Remove(this);

    /// <summary>Where this figure's joints start in the frame's table.</summary>
    internal int FirstJoint
    {
        get
        {
            if (!posed)
                Pose();
            if (rowsFrame != Scene.Clock.Frame)
            {
                rowsFrame = Scene.Clock.Frame;
                firstRow = Scene.Joints.Add(rows);
            }
            return firstRow;
        }
    }

    /// <summary>Moves all timers on; cheap, for figures that nobody sees.</summary>
    internal void Advance(float seconds)
    {
        speed += (Speed - speed) * (1 - MathF.Exp(-seconds / 0.1f * 2));
        idleTime = idle == null ? 0 : (idleTime + seconds) % idle.Seconds;
        var (a, b, part) = Gait();
        if (a != null && b != null)
        {
            // Walk and run keep step: the stride counts in whole cycles.
            var cycle = a == idle ? b.Seconds : a.Seconds + (b.Seconds - a.Seconds) * part;
            stride = (stride + seconds * MoveRate / MathF.Max(cycle, 0.05f)) % 1;
        }
        if (dead)
            deathTime += seconds;
        deathWeight = Math.Clamp(deathWeight + (dead ? seconds : -seconds) / DeathFade, 0, 1);
        beforeTime += seconds;
        fade = fadeSeconds <= 0 ? 1 : MathF.Min(1, fade + seconds / fadeSeconds);
        actTime += seconds * (act is Act.None or Act.Casting ? 1 : ActRate);
        if (act is not (Act.None or Act.Casting) && fade >= 1 && actTime > Length(act) - EndFade * ActRate)
            FadeOut();
    }

    /// <summary>Computes the joints for the present moment.</summary>
    internal void Pose()
    {
        posed = true;
        skeleton.Rest.CopyTo(pose, 0);
        if (deathWeight < 1 || death == null)
        {
            var (a, b, part) = Gait();
            a?.Mix(a == idle ? idleTime / a.Seconds : stride, pose, 1);
            if (part > 0)
                b?.Mix(stride, pose, part);
            MixActs();
        }
        if (deathWeight > 0)
            death?.Mix(deathTime / death.Seconds, pose, deathWeight);

        for (var i = 0; i < pose.Length; i++)
        {
            var parent = skeleton.Parents[i];
            joints[i] = parent < 0 ? pose[i].Matrix() : pose[i].Matrix() * joints[parent];
            var m = skeleton.FromMesh[i] * joints[i];
            rows[i * 3] = new(m.M11, m.M21, m.M31, m.M41);
            rows[i * 3 + 1] = new(m.M12, m.M22, m.M32, m.M42);
            rows[i * 3 + 2] = new(m.M13, m.M23, m.M33, m.M43);
        }
        foreach (var bone in shownBones)
            bones[bone]!.Place(pose[bone]);
    }

    private void FadeOut()
    {
        var time = actTime;
        FadeTo(Act.None, EndFade);
        beforeTime = time;
    }

    private void MixActs()
    {
        var weight = ActWeight;
        if (weight <= 0)
            return;
        // Standing, the legs step into the blow; walking, they go on walking.
        var legs = weight * (1 - Math.Clamp(speed / WalkAt, 0, 1));
        for (var i = 0; i < weights.Length; i++)
            weights[i] = actsAlways[i] ? weight : legs;
        if (act == Act.None || before == act || before == Act.None)
        {
            var shown = act == Act.None ? before : act;
            Mix(shown, act == Act.None ? beforeTime : actTime);
            return;
        }
        Mix(before, beforeTime);
        for (var i = 0; i < weights.Length; i++)
            weights[i] *= fade;
        Mix(act, actTime);
    }

    private void Mix(Act what, float time)
    {
        if (acts[(int)what] is { } clip)
            clip.Mix(what == Act.Casting ? Loop(time, clip) : time / clip.Seconds, pose, 1, weights);
    }

    private (Clip? From, Clip? To, float Part) Gait() => speed < WalkAt || run == null
        ? (idle, walk, Math.Clamp(speed / WalkAt, 0, 1))
        : (walk, run, Math.Clamp((speed - WalkAt) / (RunAt - WalkAt), 0, 1));

    private static float Loop(float time, Clip clip) => time / clip.Seconds % 1;

    private Node BoneNode(int index)
    {
        if (bones[index] is { IsAlive: true } known)
            return known;
        if (!posed)
            Pose();
        var parent = skeleton.Parents[index];
        var node = (parent < 0 ? Node : BoneNode(parent)).AddChild(skeleton.Names[index]);
        node.Place(pose[index]);
        bones[index] = node;
        if (!shownBones.Contains(index))
            shownBones.Add(index);
        return node;
    }
}
