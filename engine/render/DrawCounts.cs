namespace Game.Engine;

/// <summary>What the last frame took, shadows included.</summary>
public struct DrawCounts
{
    public int Draws;
    public int Instances;
    public int Triangles;
    /// <summary>At most: each copy's own, seen or not.</summary>
    public int Vertices;
}
