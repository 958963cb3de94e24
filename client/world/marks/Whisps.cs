/*
 * Keeps one orb for each pair of owner and summoning skill. Set adds and removes orbs and stores
 * where they should be; Move, called every frame, brings them there, lets them bob and turns their
 * glow to the camera. A new orb starts at its target, so it does not fly in from elsewhere.
 */
using System.Numerics;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>Small lights that hover beside those who summoned them and glide after them.</summary>
internal sealed class Whisps(Node parent)
{
    private const float Diameter = 0.08f, GlowSize = 5 * Diameter;
    private const float Height = 1.9f * EntityManager.EntityScale, Bob = 0.04f * EntityManager.EntityScale;
    private const float Chase = 12;

    /// <summary>
    /// Stands upright in its own X and Y, so that with the camera's rotation it lies flat to the
    /// view.
    /// </summary>
    private static readonly Mesh GlowQuad = new("WhispGlow",
        [new(-0.5f, -0.5f, 0), new(0.5f, -0.5f, 0), new(-0.5f, 0.5f, 0), new(0.5f, 0.5f, 0)], [0, 2, 1, 2, 3, 1],
        uvs: [new(0, 0), new(1, 0), new(0, 1), new(1, 1)]);

    private readonly Dictionary<(Guid Owner, string Skill), Orb> orbs = [];
    private readonly Material body = new(Shader.Unlit, "Whisp"), glow = new(Shader.Find("Shaders/FxAdditive") ?? Shader.Unlit, "WhispGlow");

    public void Set(WhispDto[] listed)
    {
        foreach (var key in orbs.Keys.Except(listed.Select(KeyOf)).ToArray())
        {
            orbs.Remove(key, out var gone);
            gone!.Node.Destroy();
        }
        foreach (var whisp in listed)
        {
            var target = WorldMapper.ToScene(whisp.X, whisp.Y) with { Y = Height };
            // The colour is chosen only here, which is enough because the skill is part of the
            // key.
            if (!orbs.TryGetValue(KeyOf(whisp), out var orb))
                orbs[KeyOf(whisp)] = orb = Make(ColourOf(whisp.SummonSkillId), target);
            orb.Target = target;
        }
    }

    public void Move()
    {
        var clock = parent.Scene.Clock;
        // The share of the remaining way covered in this frame, independent of the frame rate:
        // 0.18 at 60 frames a second and 0.33 at 30, the same as two steps of 0.18.
        var part = 1 - MathF.Exp(-Chase * clock.Delta);
        // Wrapped each hour, since a large float would be too coarse for smooth sines.
        var time = (float)(clock.Time % 3600);
        foreach (var orb in orbs.Values)
        {
            // The phase, random for each orb, keeps neighbours from bobbing in step.
            var goal = orb.Target + new Vector3(0, Bob * MathF.Sin(1.7f * time + orb.Phase), 0);
            orb.Node.Position = Vector3.Lerp(orb.Node.Position, goal, part);
            orb.Glow.Scale = new(GlowSize * (1 + 0.15f * MathF.Sin(3.1f * time + orb.Phase)));
            if (parent.Scene.MainCamera is { } camera)
                orb.Glow.Rotation = camera.Node.WorldRotation;
        }
    }

    private Orb Make(Color colour, Vector3 at)
    {
        var node = parent.AddChild("Whisp");
        node.Position = at;
        var ball = node.AddChild("Orb");
        ball.Scale = new(Diameter);
        // Both materials are shared by all orbs, so the colour goes into the renderer's tint.
        ball.Add(new MeshRenderer(Shapes.Sphere, body) { CastsShadow = false }).SetTint(Color.Lerp(colour, Color.White, 0.55f));
        var halo = node.AddChild("Glow");
        halo.Add(new MeshRenderer(GlowQuad, glow) { CastsShadow = false }).SetTint(colour.WithAlpha(0.9f));
        return new(node, halo, parent.Scene.Random.Range(0, MathF.Tau));
    }

    private static (Guid, string) KeyOf(WhispDto whisp) => (whisp.OwnerId, whisp.SummonSkillId);

    private static Color ColourOf(string summonSkillId) => summonSkillId switch
    {
        "taunting_whisp" => new(0.95f, 0.45f, 0.25f),
        "charming_whisp" => new(0.9f, 0.45f, 0.85f),
        "binding_whisp" => new(0.45f, 0.75f, 0.95f),
        "healing_whisp" => new(0.35f, 0.9f, 0.45f),
        "armor_breaking_whisp" => new(0.85f, 0.8f, 0.4f),
        "weapon_breaking_whisp" => new(0.75f, 0.35f, 0.35f),
        _ => new(0.85f, 0.85f, 0.95f),
    };

    private sealed record Orb(Node Node, Node Glow, float Phase)
    {
        public Vector3 Target { get; set; }
    }
}
