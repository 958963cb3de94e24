namespace Game.Content;

/// <summary>The file in which Windows keeps an icon: the same picture in several sizes, each drawn for itself.</summary>
internal static class IconFile
{
    public static void Write(string path, IReadOnlyList<(int Size, byte[] Png)> pictures)
    {
        using var file = new BinaryWriter(File.Create(path));
        file.Write((ushort)0);
        file.Write((ushort)1);   // an icon, not a cursor
        file.Write((ushort)pictures.Count);
        var start = 6 + 16 * pictures.Count;
        foreach (var (size, png) in pictures)
        {
            file.Write((byte)size);   // 0 stands for 256, also as the height
            file.Write((byte)size);
            file.Write((ushort)0);
            file.Write((ushort)1);
            file.Write((ushort)32);   // bits a pixel
            file.Write(png.Length);
            file.Write(start);
            start += png.Length;
        }
        foreach (var (_, png) in pictures)
            file.Write(png);
    }
}
