namespace Game.Shared;

/// <summary>One bonus of an item instance. Unlike other records its fields may be set later.</summary>
public sealed record ItemAttribute
{
    public ItemAttribute()
    {
    }

    public ItemAttribute(AttributeType type, int value)
    {
        Type = type;
        Value = value;
    }

    public AttributeType Type { get; set; }

    public int Value { get; set; }
}
