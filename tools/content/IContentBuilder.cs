namespace Game.Content;

/// <summary>Makes one sort of content. It runs again only when its sources have changed.</summary>
internal interface IContentBuilder
{
    string Name { get; }

    /// <summary>Folders of the project: its own, and the tables that it reads.</summary>
    IEnumerable<string> Sources => ["tools/content/" + Name];

    /// <summary>Everything that it makes.</summary>
    IEnumerable<string> Keys { get; }

    /// <summary>Writes files below a folder and reports each one.</summary>
    /// <param name="only">Part of a key: everything else is left as it is. Empty = all.</param>
    void Build(string folder, string only, Action<string> made);
}
