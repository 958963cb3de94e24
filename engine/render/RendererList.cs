namespace Game.Engine;

/// <summary>The meshes to draw; adding and removing cost the same however many there are.</summary>
public sealed class RendererList
{
    private MeshRenderer[] items = new MeshRenderer[256];

    public int Count { get; private set; }
    public ReadOnlySpan<MeshRenderer> Items => items.AsSpan(0, Count);

    internal void Add(MeshRenderer renderer)
    {
        if (Count == items.Length)
            Array.Resize(ref items, Count * 2);
        renderer.listIndex = Count;
        items[Count++] = renderer;
    }

    internal void Remove(MeshRenderer renderer)
    {
        var last = items[--Count];
        items[renderer.listIndex] = last;
        last.listIndex = renderer.listIndex;
        items[Count] = null!;
        renderer.listIndex = -1;
    }
}
