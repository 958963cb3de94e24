namespace Game.Content;

/// <summary>Makes one sort of content. Its sources are the folder of the same name; they decide whether it runs again.</summary>
internal interface IContentBuilder
{
    string Name { get; }

    /// <summary>Writes files below a folder and reports each one.</summary>
    /// <param name="only">Part of a key: everything else is left as it is. Empty = all.</param>
    void Build(string folder, string only, Action<string> made);
}
