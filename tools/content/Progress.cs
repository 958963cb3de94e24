namespace Game.Content;

/// <summary>One line on the screen that says what was made last.</summary>
internal sealed class Progress
{
    private readonly Lock door = new();

    public int Count { get; private set; }

    public void Made(string builder, string key)
    {
        lock (door)
        {
            Count++;
            if (Console.IsOutputRedirected)
                Console.WriteLine($"{builder}: {key}");
            else
                Console.Write($"\r{builder}: {Count,4}  {key}".PadRight(70)[..70]);
        }
    }
}
