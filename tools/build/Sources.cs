namespace Game.Build;

/// <summary>Everything the game is built from.</summary>
internal static class Sources
{
    private static readonly string[] Folders = ["engine", "shared", "client", "server", "content", "docs/data", "tools/build", "tools/content"];

    /// <summary>Also true when there is no such file.</summary>
    public static bool ChangedSince(string file)
    {
        var built = File.GetLastWriteTimeUtc(file);
        foreach (var settings in Directory.GetFiles(".", "Directory.*"))
            if (File.GetLastWriteTimeUtc(settings) > built)
                return true;
        foreach (var folder in Folders)
            if (HasNewer(new(folder), built))
                return true;
        return false;
    }

    private static bool HasNewer(DirectoryInfo folder, DateTime built)
    {
        foreach (var entry in folder.EnumerateFileSystemInfos())
            if (entry is DirectoryInfo inner ? inner.Name is not ("bin" or "obj") && HasNewer(inner, built) : entry.LastWriteTimeUtc > built)
                return true;
        return false;
    }
}
