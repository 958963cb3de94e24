namespace Game.Shared;

/// <summary>Names are authored with their quality ("Swift Potion (Lesser)"); players see them without it.</summary>
public static partial class ItemCatalog
{
    public static bool IsQualifierWord(string? w) => w is
        "Common" or "Uncommon" or "Rare" or "Epic" or "Legendary" or "Mythic"
        or "Lesser" or "Greater" or "Superior" or "Supreme" or "Grand" or "Bound";

    /// <summary>Takes the quality off an item's name. The short label is still made from the full one.</summary>
    public static ItemDef WithoutQualifier(ItemDef d)
    {
        var name = d.Name;
        while (name.EndsWith(')'))
        {
            var open = name.LastIndexOf(" (", StringComparison.Ordinal);
            if (open < 0 || !IsQualifierWord(name[(open + 2)..^1]))
                break;
            name = name[..open];
        }

        var space = name.IndexOf(' ');
        if (space > 0 && name.EndsWith(" Potion", StringComparison.Ordinal) && IsQualifierWord(name[..space]))
            name = name[(space + 1)..];

        return name == d.Name ? d : d with { Name = name, BarName = d.BarName == "" ? d.Name : d.BarName };
    }
}
