using System.Reflection.Metadata;
using System.Reflection.PortableExecutable;

namespace Game.Engine;

/// <summary>Reads the font files that lie as resources inside a packaged library, without loading the library.</summary>
internal static class FontPackage
{
    /// <summary>Font files by file name, such as "Inter-Bold.ttf".</summary>
    public static unsafe Dictionary<string, byte[]> Read(Stream library)
    {
        using var pe = new PEReader(library, PEStreamOptions.PrefetchEntireImage);
        var metadata = pe.GetMetadataReader();
        var offset = metadata.ManifestResources
            .Select(metadata.GetManifestResource)
            .Single(resource => metadata.GetString(resource.Name) == "!AvaloniaResources").Offset;
        var section = pe.GetSectionData(pe.PEHeaders.CorHeader!.ResourcesDirectory.RelativeVirtualAddress);
        var start = section.Pointer + (int)offset;
        using var data = new UnmanagedMemoryStream(start + 4, *(int*)start);

        // Length of the index, its version, the number of files; then name, offset and size of each.
        using var reader = new BinaryReader(data);
        var filesBegin = 4 + reader.ReadInt32();
        reader.ReadInt32();
        var index = new (string Name, int Offset, int Size)[reader.ReadInt32()];
        for (var i = 0; i < index.Length; i++)
            index[i] = (reader.ReadString(), reader.ReadInt32(), reader.ReadInt32());

        var files = new Dictionary<string, byte[]>();
        foreach (var (name, at, size) in index)
        {
            if (!name.EndsWith(".ttf", StringComparison.Ordinal))
                continue;
            data.Position = filesBegin + at;
            files[Path.GetFileName(name)] = reader.ReadBytes(size);
        }
        return files;
    }
}
