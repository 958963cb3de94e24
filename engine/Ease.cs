namespace Game.Engine;

/// <summary>Curves from 0 to 1.</summary>
public static class Ease
{
    /// <summary>Sets off slowly and arrives slowly.</summary>
    public static float Smooth(float part) => part * part * (3 - 2 * part);
}
