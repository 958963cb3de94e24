using System.Numerics;
using Game.Engine;

namespace Game.Client;

/// <summary>The shapes that effects are made of. Each is a handful of particles in three pools that all effects share.</summary>
internal sealed class Sparkles(Node node)
{
    public const float ChestHeight = 0.9f;

    private static readonly Vector3 Up = Vector3.UnitY;

    private readonly RandomSource random = node.Scene.Random;

    public ParticlePool Dots { get; } = node.AddChild("FxDots").Add(new ParticlePool(1500, stretched: false));
    public ParticlePool Sparks { get; } = node.AddChild("FxSparks").Add(new ParticlePool(800, stretched: true, drag: 5));
    public ParticlePool Streaks { get; } = node.AddChild("FxStreaks").Add(new ParticlePool(300, stretched: true));

    public void LandAt(Vector3 feet, Landing landing)
    {
        var chest = feet + Up * ChestHeight;
        switch (landing)
        {
            case Landing.Impact:
                Impact(chest, FxColours.Physical, 1);
                break;
            case Landing.ImpactCrit:
                Impact(chest, FxColours.Crit, 2);
                break;
            case Landing.ImpactDim:
                Impact(chest, FxColours.Fail, 0.5f);
                break;
            case Landing.Heal:
                Glow(feet, FxColours.Heal);
                break;
            case Landing.Mana:
                Glow(feet, FxColours.Mana);
                break;
            case Landing.Aura:
                Ring(20, feet + Up * 0.05f, 0.45f, 0.5f, 1.3f, 0.24f, 0.85f, FxColours.Buff);
                break;
            case Landing.Debuff:
                Motes(feet);
                break;
        }
    }

    /// <summary>Sparks that fly apart, never downward, around a flash.</summary>
    public void Impact(Vector3 at, Color tint, float scale)
    {
        for (var i = (int)MathF.Round(scale * 10); i > 0; i--)
        {
            var speed = random.Range(2.5f, 4.5f) * MathF.Sqrt(scale);
            var way = random.OnSphere();
            Sparks.Emit(at, new Vector3(way.X, MathF.Abs(way.Y) * 0.6f, way.Z) * speed, random.Range(0.05f, 0.09f), random.Range(0.2f, 0.35f), tint);
        }
        Dots.Emit(at, default, 0.55f * scale, 0.15f, tint);
    }

    public void Beam(Vector3 from, Vector3 to, Color tint)
    {
        var count = (int)Math.Clamp(MathF.Round(Vector3.Distance(from, to) / 0.2f), 4, 48);
        for (var i = 0; i <= count; i++)
            Dots.Emit(Vector3.Lerp(from, to, i / (float)count), random.InSphere() * 0.15f, 0.22f, random.Range(0.3f, 0.4f), tint);
    }

    /// <summary>Streaks that sweep through an arc before the attacker, to either side.</summary>
    public void Slash(Vector3 from, Vector3 to, Color tint)
    {
        var ahead = new Vector3(to.X - from.X, 0, to.Z - from.Z);
        ahead = ahead.LengthSquared() < 0.0001f ? Vector3.UnitZ : Vector3.Normalize(ahead);
        var side = random.Range(0, 1) < 0.5f ? 1 : -1;
        for (var i = 0; i <= 8; i++)
        {
            var part = i / 8f;
            var reach = Turned(ahead, side * (140 * part - 70));
            Streaks.Emit(from + reach * 0.55f + Up * (0.3f * (part - 0.5f)), Turned(reach, side * 90) * 7, 0.08f, 0.14f + 0.01f * i, tint);
        }
    }

    /// <summary>Light that rises all around a body.</summary>
    public void Glow(Vector3 feet, Color tint)
    {
        for (var i = 0; i < 22; i++)
        {
            var away = random.InDisc() * 0.45f;
            Dots.Emit(feet + new Vector3(away.X, random.Range(0.1f, 1.2f), away.Y), new(away.X * 0.9f, random.Range(0.6f, 1.4f), away.Y * 0.9f),
                random.Range(0.18f, 0.3f), random.Range(0.8f, 1.2f), tint);
        }
        Dots.Emit(feet + Up * ChestHeight, default, 1.3f, 0.35f, Dimmed(tint, 0.8f));
    }

    public void Ring(int count, Vector3 centre, float radius, float outward, float up, float size, float life, Color tint)
    {
        for (var i = 0; i < count; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / count);
            Dots.Emit(centre + new Vector3(cos, 0, sin) * radius, new(cos * outward, up * random.Range(0.8f, 1.2f), sin * outward),
                size, life * random.Range(0.85f, 1.1f), tint);
        }
    }

    /// <summary>Dark dust that sinks around the head.</summary>
    public void Motes(Vector3 feet)
    {
        for (var i = 0; i < 14; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / 14);
            Dots.Emit(feet + new Vector3(0.3f * cos, random.Range(1.5f, 2), 0.3f * sin),
                new(0.35f * cos - 0.7f * sin, -random.Range(0.9f, 1.3f), 0.7f * cos + 0.35f * sin), random.Range(0.2f, 0.3f), random.Range(1, 1.3f), FxColours.Debuff);
        }
    }

    /// <summary>Somebody comes back to life.</summary>
    public void Pillar(Vector3 feet)
    {
        for (var i = 0; i < 50; i++)
        {
            var away = random.InDisc() * 0.45f;
            Dots.Emit(feet + new Vector3(away.X, random.Range(0, 0.4f), away.Y), new(away.X * 0.6f, random.Range(2.5f, 5), away.Y * 0.6f),
                random.Range(0.15f, 0.3f), random.Range(1, 1.5f), FxColours.Pillar);
        }
        Ring(28, feet + Up * 0.05f, 0.3f, 1.4f, 0.2f, 0.22f, 1, FxColours.Pillar);
        Dots.Emit(feet + Up * 0.6f, default, 2.2f, 0.5f, Dimmed(FxColours.Pillar, 0.8f));
    }

    /// <summary>What a flying ball of light leaves behind.</summary>
    public void Trail(Vector3 at, Color tint, float size) => Dots.Emit(at, random.InSphere() * (0.2f * size), 0.28f * size, 0.25f, Dimmed(tint, 0.7f));

    private static Color Dimmed(Color color, float by) => new(color.R * by, color.G * by, color.B * by, color.A * by);

    private static Vector3 Turned(Vector3 way, float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return new(way.X * cos + way.Z * sin, way.Y, way.Z * cos - way.X * sin);
    }
}
