using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>What an entity looks like: a coloured ball until its model is there, then the dressed and armed model.</summary>
internal sealed class EntityFigure
{
    private const float Solid = 0.999f;
    private const float SwingPart = 0.95f;      // a blow ends a little before the next one begins
    private const float HaloSize = 1.5f;

    private static readonly List<MeshRenderer> Found = [];   // reused; all of this runs on the main thread

    private readonly Node node;
    private readonly HeldWeapons weapons;
    private readonly MeshRenderer ball;
    private readonly Material ballMaterial;
    private Node? model;
    private Animator? animator;
    private MeshRenderer? halo;
    private Color color = Color.White;
    private float alpha = 1;
    private bool dead, far, awaitsModel;
    private bool casting;
    private (WeaponType Weapon, bool Magic, bool Shield)? hands;
    private bool? armored;

    public EntityFigure(Node node, GameAssets assets)
    {
        this.node = node;
        weapons = new(assets);
        ballMaterial = new(Shader.Unlit) { Transparent = true };
        ball = node.Add(new MeshRenderer(Shapes.Sphere, ballMaterial) { CastsShadow = false });
    }

    public bool IsCasting => casting;
    public WeaponType HeldWeapon => hands?.Weapon ?? WeaponType.None;

    /// <summary>Across the ground that it covers, in metres.</summary>
    public float Width => animator == null ? 1.4f : animator.Reach.Size.X * 0.52f;

    /// <summary>Not see-through, and not on its way.</summary>
    public bool IsShown => !awaitsModel && alpha >= Solid;

    /// <summary>While a model is on its way nothing is shown, so that a crowd does not flash up as balls.</summary>
    public bool AwaitsModel
    {
        set
        {
            awaitsModel = value;
            ShowParts();
        }
    }

    public Color Color
    {
        set
        {
            color = value;
            PaintBall();
        }
    }

    public bool Dead
    {
        get => dead;
        set
        {
            if (dead == value)
                return;
            dead = value;
            casting = false;
            if (animator != null)
                animator.Dead = value;
            PaintBall();
        }
    }

    public float Opacity
    {
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (alpha == value)
                return;
            alpha = value;
            PaintBall();
            Fade();
        }
    }

    /// <summary>Too far away to be shown.</summary>
    public bool Far
    {
        get => far;
        set
        {
            if (far == value)
                return;
            far = value;
            ShowParts();
        }
    }

    /// <summary>Puts the model on the ground in place of the ball.</summary>
    public void Attach(Node newModel)
    {
        model = newModel;
        model.Position = new(0, -EntityMotion.HalfHeight / MathF.Max(node.Scale.Y, 0.01f), 0);
        animator = model.Get<Animator>();
        if (animator != null)
            animator.Dead = dead;
        DressHands();
        if (armored is { } armor)
            CharacterLook.Dress(model, armor);
        Fade();
        AwaitsModel = false;
    }

    public void SetWeapons(WeaponType weapon, bool magic, bool shield)
    {
        if (hands == (weapon, magic, shield))
            return;
        hands = (weapon, magic, shield);
        DressHands();
    }

    public void SetArmor(bool value)
    {
        if (armored == value)
            return;
        armored = value;
        if (model != null)
            CharacterLook.Dress(model, value);
    }

    public void SetHalo(bool on, Color haloColor)
    {
        if (halo == null && !on)
            return;
        if (halo == null)
        {
            var shell = node.AddChild("Halo");
            shell.Scale = new(HaloSize);
            halo = shell.Add(new MeshRenderer(Shapes.Sphere, new Material(Shader.Unlit) { Transparent = true }) { CastsShadow = false });
        }
        halo.Material().Colour = haloColor;
        halo.Node.Active = on;
    }

    /// <summary>Strikes as the held weapon does, within the seconds of the swing.</summary>
    public void PlayAttack(float swing)
    {
        if (animator == null || dead || swing <= 0 || !animator.Can(Act.Attack))
            return;
        var style = hands is { } held ? HeldWeapons.StyleFor(held.Weapon, held.Magic) : Act.Attack;
        if (!animator.Can(style))
            style = Act.Attack;
        var length = animator.Length(style);
        animator.ActRate = length <= 0.01f ? 1 : Math.Clamp(length * SwingPart / swing, 1, 4);
        animator.Play(style);
        casting = false;
    }

    public void SetCasting(bool value)
    {
        if (animator == null || dead || casting == value || !animator.Can(Act.Casting))
            return;
        casting = value;
        if (value)
            animator.FadeTo(Act.Casting, 0.1f);
        else if (animator.Act == Act.Casting)
            animator.FadeTo(Act.None, 0.15f);
    }

    /// <summary>Sets the pace of the legs.</summary>
    /// <param name="speed">Over the ground, in scene units a second.</param>
    public void Walk(float speed)
    {
        if (animator == null)
            return;
        animator.Speed = speed;
        animator.MoveRate = StepRate(animator.Model, speed, animator.Node.WorldScale.Y);
    }

    /// <summary>How fast the steps must follow each other so that the feet do not slide.</summary>
    public static float StepRate(Model model, float speed, float scale)
    {
        const float walk = 0.7f, run = 1.4f;
        if (speed < walk || scale <= 0.0001f || model.NativeWalk <= 0.01f || model.NativeRun <= 0.01f)
            return 1;
        var part = Math.Clamp((speed - walk) / (run - walk), 0, 1);
        return Math.Clamp(speed / (scale * (model.NativeWalk + part * (model.NativeRun - model.NativeWalk))), 0.6f, 2);
    }

    private void DressHands()
    {
        if (animator != null && hands is { } held)
            weapons.Dress(animator, held.Weapon, held.Magic, held.Shield, Fade);
    }

    private void PaintBall()
    {
        var light = dead ? 0.3f : 1;
        ballMaterial.Colour = new(color.R * light, color.G * light, color.B * light, alpha);
    }

    private void Fade()
    {
        if (model == null)
            return;
        Found.Clear();
        model.Collect(Found);
        foreach (var renderer in Found)
            renderer.Opacity = alpha < Solid ? alpha : 1;
    }

    private void ShowParts()
    {
        ball.Enabled = model == null && !awaitsModel && !far;
        if (model != null)
            model.Active = !far;
    }
}
