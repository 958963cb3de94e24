namespace Game.Content;

/// <summary>What an icon shows.</summary>
/// <param name="Badge">A second, small drawing in the lower right corner; empty for none.</param>
internal sealed record IconLook(string School, string Motif, string Badge = "")
{
    public IconForm Form { get; init; }

    /// <summary>0 = none of a ladder; else 1 (common) to 6 (mythic): the colour of the frame.</summary>
    public int Rank { get; init; }

    /// <summary>The colours of the badge, when they are not those of the icon.</summary>
    public string BadgeSchool { get; init; } = School;
}

internal enum IconForm
{
    /// <summary>Something one does.</summary>
    Active,

    /// <summary>Something that always holds: a round medal.</summary>
    Passive,

    /// <summary>Something done to somebody against their will.</summary>
    Hostile,
}
