namespace Game.Engine;

/// <summary>All visible copies of one mesh part with one material: one draw call.</summary>
internal sealed class Batch(Mesh mesh, int part, Material material)
{
    private InstanceData[] items = new InstanceData[4];

    public Mesh Mesh => mesh;
    public int Part => part;
    public Material Material => material;
    public int Count { get; private set; }
    public ReadOnlySpan<InstanceData> Items => items.AsSpan(0, Count);
    public int LastFrame { get; set; }

    public void Add(in InstanceData item)
    {
        if (Count == items.Length)
            Array.Resize(ref items, Count * 2);
        items[Count++] = item;
    }

    public void Clear() => Count = 0;
}
