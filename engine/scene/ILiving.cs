namespace Game.Engine;

public interface ILiving
{
    bool IsAlive { get; }
}

public static class Living
{
    /// <summary>The object itself, or null when it is missing or destroyed. Use it in every getter that hands out a scene object.</summary>
    public static T? Alive<T>(this T? thing) where T : class, ILiving => thing is { IsAlive: true } ? thing : null;
}
