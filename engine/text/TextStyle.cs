namespace Game.Engine;

public enum TextAlign { TopLeft, TopCenter, TopRight, MiddleLeft, Center, MiddleRight, BottomLeft, BottomCenter, BottomRight }

/// <summary>What happens to text that does not fit its box.</summary>
public enum TextOverflow { Show, Ellipsis, Truncate }

/// <summary>Everything that decides where the glyphs of a text go. Colour is not part of it.</summary>
public readonly record struct TextStyle(float Size)
{
    public bool Bold { get; init; }
    public bool Italic { get; init; }
    public bool SmallCapitals { get; init; }
    /// <summary>A fixed-width face, for texts that are padded with blanks.</summary>
    public bool Mono { get; init; }
    /// <summary>Extra room after each character, in hundredths of the size.</summary>
    public float Spacing { get; init; }
    /// <summary>Line distance; 1 is the font's own.</summary>
    public float LineHeight { get; init; } = 1;
    public bool Wrap { get; init; } = true;
    public bool Markup { get; init; } = true;
    public TextOverflow Overflow { get; init; }
}
