using System.Numerics;

namespace Game.Content;

/// <summary>How a body on two legs carries itself: the same movements look proud, tired or beastly.</summary>
internal sealed record Bearing
{
    /// <summary>Degrees by which the back is bent.</summary>
    public float Stoop { get; init; } = 2;

    /// <summary>How far apart the feet stand; 1 is a man's stance.</summary>
    public float Straddle { get; init; } = 1;

    /// <summary>How far the hands are held from the body, in metres.</summary>
    public float Swagger { get; init; } = 0.03f;

    /// <summary>The right hand is held ready, with whatever is in it pointing up and ahead.</summary>
    public bool Armed { get; init; } = true;

    /// <summary>Liveliness of every movement.</summary>
    public float Life { get; init; } = 1;

    /// <summary>Seconds of one full step (left and right) when walking and running.</summary>
    public float WalkSeconds { get; init; } = 1.0f;

    public float RunSeconds { get; init; } = 0.64f;

    /// <summary>Length of one full step, in leg lengths.</summary>
    public float WalkStride { get; init; } = 1.25f;

    public float RunStride { get; init; } = 2.1f;
}

/// <summary>The movements of every body on two legs.</summary>
internal sealed class HumanClips(Rig rig, Bearing bearing)
{
    private readonly float h = rig.At("Hips").Y / 0.93f;
    private readonly Vector3 restArm = Vector3.Normalize(rig.At("Hand_R") - rig.At("LowerArm_R"));
    private readonly Vector3 restArmLeft = Vector3.Normalize(rig.At("Hand_L") - rig.At("LowerArm_L"));

    private float Leg => rig.At("UpperLeg_L").Y;

    public float WalkSpeed => bearing.WalkStride * Leg / bearing.WalkSeconds;

    public float RunSpeed => bearing.RunStride * Leg / bearing.RunSeconds;

    public IEnumerable<Clip> All(string attack = "Melee")
    {
        yield return Idle();
        yield return Walk();
        yield return Run();
        yield return attack switch { "Bow" => Shot("Attack"), "Spell" => Spell("Attack"), _ => Melee("Attack") };
        yield return Shot("AttackBow");
        yield return Spell("AttackSpell");
        yield return Casting();
        yield return Death();
    }

    /// <summary>The turn of a hand that points what it holds along a direction, with the knuckles to another.</summary>
    private Quaternion Hold(Vector3 blade, Vector3 knuckles, bool left = false) =>
        Turns.Facing(blade, knuckles) * Quaternion.Inverse(Turns.Facing(Vector3.UnitZ, left ? restArmLeft : restArm));

    private Vector3 P(float x, float y, float z) => new Vector3(x, y, z) * h;

    /// <summary>Standing at ease: weight on both legs, arms loose.</summary>
    public Pose Stand()
    {
        var reach = MathF.Abs(rig.At("Hand_L").X) / 0.56f;
        float wide = 0.245f * reach + bearing.Swagger, low = rig.At("UpperArm_L").Y / h - 0.455f * reach;
        var apart = 0.035f * bearing.Straddle;
        var pose = new Pose(rig)
            .Turn("Hips", x: bearing.Stoop * 0.2f)
            .Turn("Spine", x: bearing.Stoop * 0.4f)
            .Turn("Chest", x: bearing.Stoop * 0.4f)
            .Turn("Neck", x: -bearing.Stoop * 0.4f)
            .Turn("Head", x: -bearing.Stoop * 0.45f)
            .Shift("Hips", y: -0.012f * bearing.Straddle * h)
            .Push("Foot_L", x: apart, z: 0.03f * h)
            .Push("Foot_R", x: -apart, z: -0.03f * h)
            .Reach("Foot_L", turn: Turns.Of(0, 12 * bearing.Straddle, 0))
            .Reach("Foot_R", turn: Turns.Of(0, -14 * bearing.Straddle, 0));
        Vector3 blade = Vector3.Normalize(new(-0.16f, -0.3f, 1)), knuckles = Vector3.Normalize(new(0, -1, 0.1f));
        if (bearing.Armed)
            pose.Reach("Hand_R", P(-wide - 0.03f, low + 0.13f * reach, 0.19f * reach), Hold(new(-0.42f, 0.72f, 0.6f), new(-0.1f, -0.6f, 0.8f)), new(-0.5f, -0.2f, -1));
        else
            pose.Reach("Hand_R", P(-wide, low, 0.05f), Hold(blade, knuckles), new(-0.5f, 0, -1));
        return pose
            .Reach("Hand_L", P(wide, low, 0.05f), Hold(blade * new Vector3(-1, 1, 1), knuckles, true), new(0.5f, 0, -1));
    }

    private Clip Idle() => new("Idle", 3.2f, true, time =>
    {
        // One breath, and the weight goes once from foot to foot.
        float breath = MathF.Sin(time / 3.2f * MathF.Tau * 2), sway = MathF.Sin(time / 3.2f * MathF.Tau), life = bearing.Life;
        return Stand()
            .Shift("Hips", x: 0.012f * sway * life * h, y: 0.004f * breath * life * h)
            .Turn("Hips", z: 1.2f * sway * life)
            .Turn("Spine", x: 0.8f * breath * life, z: -1.2f * sway * life)
            .Turn("Chest", x: -1.6f * breath * life, y: 1.5f * sway * life)
            .Turn("Head", x: 1.2f * breath * life, y: 4 * MathF.Sin(time / 3.2f * MathF.Tau + 1) * life)
            .Push("Hand_L", x: 0.004f * breath * h, y: 0.006f * breath * life * h)
            .Push("Hand_R", x: -0.004f * breath * h, y: 0.006f * breath * life * h);
    });

    private Clip Walk() => new("Walk", bearing.WalkSeconds, true, time =>
    {
        var phase = time / bearing.WalkSeconds;
        float life = bearing.Life, swing = MathF.Cos(phase * MathF.Tau), twice = MathF.Cos(phase * MathF.Tau * 2);
        var pose = Stand()
            .Shift("Hips", x: 0.018f * MathF.Sin(phase * MathF.Tau) * h, y: (-0.028f - 0.018f * twice * life) * h)
            .Turn("Hips", x: 2, y: -6 * swing * life, z: 2.5f * MathF.Sin(phase * MathF.Tau) * life)
            .Turn("Spine", x: 1.5f, y: 5 * swing * life)
            .Turn("Chest", y: 6 * swing * life, z: -2 * MathF.Sin(phase * MathF.Tau) * life)
            .Turn("Head", y: -5 * swing * life, x: 1.2f * twice)
            .Push("Hand_L", x: -0.02f * h, y: 0.02f * h, z: -0.17f * swing * life * h)
            .Push("Hand_R", x: 0.02f * h, y: 0.02f * h, z: 0.17f * swing * life * h);
        Step(pose, "_L", phase, 0.6f, bearing.WalkStride * Leg, 0.09f, 0.35f);
        Step(pose, "_R", phase + 0.5f, 0.6f, bearing.WalkStride * Leg, 0.09f, 0.35f);
        return pose;
    });

    private Clip Run() => new("Run", bearing.RunSeconds, true, time =>
    {
        var phase = time / bearing.RunSeconds;
        float life = bearing.Life, swing = MathF.Cos((phase - 0.03f) * MathF.Tau), twice = MathF.Cos((phase - 0.19f) * MathF.Tau * 2);
        var pose = Stand()
            .Shift("Hips", y: (-0.045f - 0.035f * twice * life) * h)
            .Turn("Hips", x: 6, y: -10 * swing * life, z: 2 * MathF.Sin(phase * MathF.Tau) * life)
            .Turn("Spine", x: 6, y: 8 * swing * life)
            .Turn("Chest", x: 3, y: 11 * swing * life)
            .Turn("Neck", x: -4)
            .Turn("Head", x: -7 + 2 * twice, y: -9 * swing * life);
        Pump("_L", 1, -swing);
        Pump("_R", -1, swing);
        Step(pose, "_L", phase, 0.36f, bearing.RunStride * Leg, 0.24f, 1);
        Step(pose, "_R", phase + 0.5f, 0.36f, bearing.RunStride * Leg, 0.24f, 1);
        return pose;

        // Arms bent, the fist high in front and low behind.
        void Pump(string side, float x, float forward)
        {
            var chest = rig.At("Chest").Y / h;
            var fore = Vector3.Normalize(new Vector3(-0.25f * x, 0.25f + 0.45f * forward, 1));
            pose.Reach("Hand" + side,
                P((0.25f + bearing.Swagger - 0.05f * forward) * x, chest - 0.07f + 0.075f * forward, 0.1f + 0.2f * forward * life),
                Hold(Vector3.Normalize(new(-0.35f * x, 0.8f, 0.3f)), fore, x > 0), new(0.5f * x, -0.2f, -1));
        }
    });

    /// <summary>One foot through a step: on the ground it moves back exactly as fast as the body moves on.</summary>
    private void Step(Pose pose, string side, float phase, float onGround, float stride, float lift, float kick)
    {
        phase -= MathF.Floor(phase);
        var rest = rig.At("Foot" + side);
        var reach = stride * onGround / 2;
        float z, y, tilt;
        if (phase < onGround)
        {
            var t = phase / onGround;
            z = reach * (1 - 2 * t);
            // The heel comes down first and leaves first.
            tilt = -16 * (1 - Turns.Smooth(0, 0.18f, t)) + 38 * Turns.Smooth(0.62f, 1, t);
            y = 0.1f * h * MathF.Sin(Turns.Radians(MathF.Max(tilt, 0))) + 0.02f * h * MathF.Sin(Turns.Radians(MathF.Max(-tilt, 0)));
        }
        else
        {
            var t = (phase - onGround) / (1 - onGround);
            var smooth = t * t * (3 - 2 * t);
            z = reach * (2 * smooth - 1) - 0.1f * kick * h * MathF.Sin(t * MathF.PI) * (1 - t);
            y = lift * h * MathF.Sin(MathF.PI * MathF.Pow(t, 0.8f)) + 0.06f * h * (1 - t) * (1 - t);
            tilt = float.Lerp(38 + 30 * kick * MathF.Sin(t * MathF.PI), -16, Turns.Smooth(0.1f, 0.95f, t));
        }
        pose.Reach("Foot" + side, new(rest.X * 0.85f, rest.Y + y, rest.Z + z), Turns.Of(tilt, 0, 0));
    }

    /// <summary>Feet set for a fight: the left one ahead.</summary>
    private Pose Ready() => Stand()
        .Shift("Hips", y: -0.05f * h)
        .Push("Foot_L", x: 0.02f * h, z: 0.13f * h)
        .Push("Foot_R", x: -0.03f * h, z: -0.13f * h)
        .Reach("Hand_R", P(-0.26f, 1.08f, 0.24f), Hold(new(0.25f, 0.85f, 0.45f), new(0.1f, -0.35f, 0.9f)))
        .Reach("Hand_L", P(0.24f, 1.12f, 0.22f), Hold(new(-0.1f, 1, 0.2f), new(-0.5f, 0, 0.85f), true));

    /// <summary>A great cut from above the right shoulder to the left knee.</summary>
    private Clip Melee(string name)
    {
        var high = Ready()
            .Shift("Hips", y: 0.02f * h, z: -0.05f * h)
            .Turn("Hips", y: -14).Turn("Spine", x: -6, y: -14).Turn("Chest", x: -6, y: -16, z: 4).Turn("Head", y: 26, x: 4)
            .Reach("Hand_R", P(-0.3f, 1.66f, -0.06f), Hold(new(0.15f, 0.5f, -0.85f), new(0.1f, 0.85f, 0.5f)), new(-1, 0.1f, -0.4f))
            .Reach("Hand_L", P(0.3f, 1.3f, 0.3f));
        var cut = Ready()
            .Shift("Hips", y: -0.03f * h, z: 0.1f * h)
            .Turn("Hips", y: 8, x: 6).Turn("Spine", x: 8, y: 10).Turn("Chest", x: 6, y: 8).Turn("Head", x: -8, y: -18)
            .Reach("Hand_R", P(-0.04f, 1.28f, 0.5f), Hold(new(0.2f, 0.12f, 1), new(0.25f, -1, 0.1f)), new(-1, -0.4f, 0))
            .Reach("Hand_L", P(0.32f, 1.08f, 0.02f));
        var through = Ready()
            .Shift("Hips", y: -0.07f * h, z: 0.12f * h)
            .Turn("Hips", y: 18, x: 8).Turn("Spine", x: 12, y: 16).Turn("Chest", x: 10, y: 18).Turn("Head", x: -14, y: -32)
            .Reach("Hand_R", P(0.2f, 0.98f, 0.3f), Hold(new(0.85f, -0.5f, 0.1f), new(0.3f, -0.5f, -0.8f)), new(-0.8f, 0.2f, 0.5f))
            .Reach("Hand_L", P(0.36f, 1.12f, -0.12f));
        return Clip.Of(name, false,
            new(0, Ready()), new(0.26f, high), new(0.34f, high.Copy().Shift("Hips", z: -0.015f * h)),
            new(0.44f, cut, Ease.Strike), new(0.52f, through, Ease.Settle), new(0.64f, through.Copy().Turn("Chest", x: 3)), new(0.95f, Ready()));
    }

    /// <summary>The bow is in the right hand; the left draws the string to the cheek.</summary>
    private Clip Shot(string name)
    {
        Quaternion bow = Hold(new(0.1f, 1, 0), new(0, 0, 1)), pull = Hold(new(0, 1, 0), new(-0.1f, 0, 1), true);
        Pose Side(float turn) => Ready().Turn("Hips", y: turn * 0.5f).Turn("Spine", y: turn * 0.5f).Turn("Neck", y: -turn * 0.4f).Turn("Head", y: -turn * 0.55f);
        // Hands are placed as the chest sees them, so the aim is turned back by as much as the chest is turned.
        Vector3 Ahead(float x, float y, float z, float turn) => Vector3.Transform(P(x, y, z), Turns.Of(0, -turn, 0));
        Quaternion Back(Quaternion hold, float turn) => Turns.Of(0, -turn, 0) * hold;
        const float turned = 52;
        var nock = Side(turned).Reach("Hand_R", Ahead(-0.1f, 1.24f, 0.42f, turned), Back(bow, turned)).Reach("Hand_L", Ahead(-0.02f, 1.25f, 0.32f, turned), Back(pull, turned), new(1, 0.2f, 0));
        var drawn = Side(turned).Turn("Chest", x: -3).Reach("Hand_R", Ahead(-0.12f, 1.44f, 0.56f, turned), Back(bow, turned)).Reach("Hand_L", Ahead(0.0f, 1.46f, 0.04f, turned), Back(pull, turned), new(1, 0.35f, -0.4f));
        var loosed = Side(turned).Turn("Chest", x: -1).Reach("Hand_R", Ahead(-0.13f, 1.42f, 0.57f, turned), Back(Turns.Of(12, 0, 0) * bow, turned)).Reach("Hand_L", Ahead(0.2f, 1.46f, -0.14f, turned), Back(pull, turned), new(1, 0.2f, -0.4f));
        return Clip.Of(name, false,
            new(0, Ready()), new(0.22f, nock), new(0.55f, drawn), new(0.68f, drawn.Copy().Push("Hand_L", z: -0.01f)),
            new(0.74f, loosed, Ease.Settle), new(0.86f, loosed), new(1.15f, Ready()));
    }

    /// <summary>Power is gathered at the hip and thrown forward with the staff hand.</summary>
    private Clip Spell(string name)
    {
        var gather = Ready()
            .Shift("Hips", y: -0.03f * h, z: -0.05f * h)
            .Turn("Hips", y: -12).Turn("Spine", x: 4, y: -14).Turn("Chest", x: 4, y: -12).Turn("Head", y: 28)
            .Reach("Hand_R", P(-0.32f, 1.22f, -0.02f), Hold(new(0.1f, 1, 0.05f), new(0.2f, 0, 1)))
            .Reach("Hand_L", P(-0.02f, 1.12f, 0.28f), Hold(new(0.2f, 0.6f, 0.5f), new(-0.8f, 0.3f, 0.5f), true));
        var hurl = Ready()
            .Shift("Hips", y: 0.01f * h, z: 0.1f * h)
            .Turn("Hips", y: 8, x: 3).Turn("Spine", x: 3, y: 10).Turn("Chest", x: -4, y: 12).Turn("Head", y: -24, x: -4)
            .Reach("Hand_R", P(-0.14f, 1.5f, 0.48f), Hold(new(0, 0.85f, 0.55f), new(0.1f, -0.4f, 0.9f)), new(-1, -0.5f, 0))
            .Reach("Hand_L", P(0.34f, 1.36f, 0.2f), Hold(new(-0.2f, 1, -0.2f), new(0.5f, 0.3f, 0.8f), true));
        return Clip.Of(name, false,
            new(0, Ready()), new(0.3f, gather), new(0.4f, gather.Copy().Shift("Hips", y: -0.01f * h)),
            new(0.52f, hurl, Ease.Strike), new(0.72f, hurl.Copy().Push("Hand_R", z: 0.015f)), new(1.05f, Ready()));
    }

    /// <summary>Both arms raised, the body drawn up, swaying with the gathering power.</summary>
    private Clip Casting() => new("Casting", 1.6f, true, time =>
    {
        float wave = MathF.Sin(time / 1.6f * MathF.Tau), late = MathF.Sin(time / 1.6f * MathF.Tau - 1);
        return Ready()
            .Shift("Hips", y: (0.02f + 0.012f * wave) * h)
            .Turn("Spine", x: -4 - wave).Turn("Chest", x: -6 + 1.5f * late, y: 3 * late).Turn("Head", x: -6 + 2 * wave)
            .Reach("Hand_R", P(-0.3f, 1.5f + 0.025f * wave, 0.24f + 0.02f * late), Hold(new(0.05f, 1, 0.12f), new(-0.1f, 0.2f, 1)), new(-1, -0.6f, -0.2f))
            .Reach("Hand_L", P(0.3f, 1.46f + 0.03f * late, 0.28f - 0.02f * wave), Hold(new(-0.3f, 0.4f, -0.8f), new(0.1f, 1, 0.35f), true), new(1, -0.6f, -0.2f));
    });

    /// <summary>Struck, down on the knees, then over on the side and back.</summary>
    private Clip Death()
    {
        Quaternion loose = Hold(new(0.3f, -0.2f, 1), new(-0.3f, -1, 0)), looseLeft = Hold(new(-0.3f, -0.2f, 1), new(0.3f, -1, 0), true);
        var hit = Stand()
            .Shift("Hips", z: -0.06f * h, y: -0.03f * h).Turn("Spine", x: -10).Turn("Chest", x: -14, y: 8).Turn("Head", x: -16)
            .Reach("Hand_R", P(-0.42f, 1.22f, 0.16f), loose).Reach("Hand_L", P(0.42f, 1.26f, 0.12f), looseLeft);
        var knees = Stand()
            .Shift("Hips", z: -0.04f * h, y: -0.46f * h).Turn("Hips", x: 4).Turn("Spine", x: 14).Turn("Chest", x: 16).Turn("Head", x: 24)
            .Reach("Foot_L", P(0.13f, 0.1f, -0.42f), Turns.Of(75, 0, 0)).Reach("Foot_R", P(-0.13f, 0.1f, -0.38f), Turns.Of(75, 0, 0))
            .Reach("Hand_R", P(-0.3f, 0.95f, 0.14f), loose).Reach("Hand_L", P(0.3f, 0.95f, 0.14f), looseLeft);
        // What was held lies flat on the ground.
        Quaternion dropped = Hold(new(-0.35f, 0.95f, -0.08f), new(-1, 0, 0)), droppedLeft = Hold(new(0.35f, 0.95f, -0.08f), new(1, 0, 0), true);
        // On the back: the hips turned over, hands and feet fallen wide.
        var down = new Pose(rig)
            .Shift("Hips", z: -0.12f * h, y: -0.8f * h).Turn("Hips", x: -86, y: 0, z: 8).Turn("Spine", x: -2).Turn("Chest", x: 1).Turn("Neck", x: 4).Turn("Head", x: 4, y: 26)
            .Reach("Foot_L", P(0.22f, 0.09f, 0.62f), Turns.Of(-58, 24, 0), new(0.5f, 1, 0.2f)).Reach("Foot_R", P(-0.16f, 0.09f, 0.52f), Turns.Of(-50, -30, 0), new(-0.6f, 1, 0.2f))
            .Reach("Hand_R", P(-0.56f, 1.16f, -0.07f), dropped, new(-0.4f, -1, 0)).Reach("Hand_L", P(0.5f, 0.98f, -0.06f), droppedLeft, new(0.4f, -1, 0));
        return Clip.Of("Death", false,
            new(0, Stand()), new(0.14f, hit, Ease.Settle), new(0.55f, knees, Ease.Strike), new(0.68f, knees.Copy().Turn("Chest", x: -4)),
            new(1.12f, down, Ease.Strike), new(1.2f, down.Copy().Shift("Hips", y: 0.025f * h).Turn("Chest", x: 3), Ease.Settle), new(1.32f, down, Ease.Strike), new(1.5f, down));
    }
}
