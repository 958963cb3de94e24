using System.Numerics;
using System.Runtime.InteropServices;

namespace Game.Engine;

/// <summary>
/// Glowing dots, each emitted by hand. They fade out and shrink to 0.4 of their size over their life.
/// A full pool emits nothing more. It needs no window.
/// </summary>
public sealed class ParticlePool(int capacity, bool stretched, float drag = 0) : Component
{
    private readonly Particle[] particles = new Particle[capacity];

    public int Capacity => capacity;
    public int Count { get; private set; }

    /// <summary>False while no additive shader was found: the particles live but are not seen.</summary>
    public Material? Material { get; init; }

    public void Emit(Vector3 position, Vector3 velocity, float size, float life, Color colour)
    {
        if (Count < capacity && life > 0)
            particles[Count++] = new() { Position = position, Velocity = velocity, Size = size, Life = life, Colour = colour.Packed };
    }

    /// <summary>Moves all particles on; called for every frame, and by hand to look ahead.</summary>
    public void Simulate(float seconds)
    {
        var slow = MathF.Max(0, 1 - drag * seconds);
        for (var i = Count - 1; i >= 0; i--)
        {
            ref var particle = ref particles[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Life)
            {
                particle = particles[--Count];   // they mix additively: their order does not matter
                continue;
            }
            particle.Velocity *= slow;
            particle.Position += particle.Velocity * seconds;
        }
    }

    protected internal override void OnEnable() => Scene.Particles.Add(this);
    protected internal override void OnDisable() => Scene.Particles.Remove(this);
    protected internal override void Update() => Simulate(Clock.Delta);

    /// <summary>Writes what the shader reads: centre and width, half length along the flight, colour.</summary>
    internal int Fill(Span<Quad> quads)
    {
        var count = Math.Min(Count, quads.Length);
        for (var i = 0; i < count; i++)
        {
            ref readonly var particle = ref particles[i];
            var part = particle.Age / particle.Life;
            var size = particle.Size * (1 - 0.6f * part);
            var alpha = part < 0.5f ? 1 - 0.4f * part : 1.6f * (1 - part);
            var speed = stretched ? particle.Velocity.Length() : 0;
            var stretch = speed > 1e-4f ? particle.Velocity / speed * ((size * 1.5f + speed * 0.05f) / 2) : default;
            quads[i] = new(new(particle.Position, size), stretch, alpha, particle.Colour);
        }
        return count;
    }

    private struct Particle
    {
        public Vector3 Position, Velocity;
        public float Size, Life, Age;
        public uint Colour;
    }

    [StructLayout(LayoutKind.Sequential)]
    internal readonly record struct Quad(Vector4 Place, Vector3 Stretch, float Alpha, uint Colour);
}
