namespace Game.Content;

/// <summary>Random numbers that are the same in every build.</summary>
internal sealed class Dice(int seed)
{
    private readonly Random random = new(seed);

    public float Between(float low, float high) => low + (high - low) * random.NextSingle();

    /// <summary>A seed for dice of their own: what they decide changes nothing here.</summary>
    public int Next() => random.Next();

    /// <summary>A number between −amount and +amount.</summary>
    public float Spread(float amount) => Between(-amount, amount);
}
