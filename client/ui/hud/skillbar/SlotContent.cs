using Game.Shared;

namespace Game.Client;

/// <summary>What the token of a skill-bar square stands for. Read once, when the token changes.</summary>
internal sealed record SlotContent
{
    public static readonly SlotContent Nothing = new();

    /// <summary>Shown while there is no icon.</summary>
    public string Letters { get; private init; } = "";
    public string? ItemId { get; private init; }
    public string? SkillId { get; private init; }

    /// <summary>Whether the skill is in the catalog.</summary>
    public bool Exists { get; private init; }

    /// <summary>The name under which the automatic hunt knows it; none for what it cannot use.</summary>
    public string? AutoId { get; private init; }

    /// <summary>The effect that shows that a stance is on.</summary>
    public string? ToggleKey { get; private init; }

    public static SlotContent Of(string? token)
    {
        if (string.IsNullOrEmpty(token))
            return Nothing;
        if (ActionCatalog.FromToken(token) is { } action)
            return new() { Letters = Abbreviations.For(action.Name), AutoId = HuntCommands.AutoIdFor(token) };
        if (GameConstants.IsItemSlot(token))
        {
            var id = GameConstants.ItemSlotDefId(token);
            return new() { Letters = ItemCatalog.Get(id) is { } item ? Abbreviations.ForItem(item) : "[i]", ItemId = id };
        }
        if (GameConstants.IsPresetSlot(token))
            return new() { Letters = token[GameConstants.SkillBarPresetPrefix.Length..] switch { "0" => "P-A", "1" => "P-B", "2" => "P-C", _ => "P?" } };
        if (SkillCatalog.Get(token) is not { } skill)
            return new() { Letters = "?", SkillId = token };
        return new()
        {
            Letters = LettersOf(skill),
            SkillId = token,
            Exists = true,
            AutoId = HuntCommands.AutoIdFor(token),
            ToggleKey = !skill.Toggle ? null : skill.BuffKey is { Length: > 0 } key ? key : skill.Id,
        };
    }

    public static string LettersOf(SkillDef skill) => string.IsNullOrWhiteSpace(skill.Abbrev) ? Abbreviations.For(skill.Name) : skill.Abbrev;
}
