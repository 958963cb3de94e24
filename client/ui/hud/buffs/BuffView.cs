using Game.Shared;

namespace Game.Client;

/// <summary>One effect as it is shown. The parts of one skill appear as one.</summary>
internal sealed class BuffView
{
    public required string Name { get; init; }
    public string Description { get; private set; } = "";

    /// <summary>Negative without an end; of several parts the shortest time.</summary>
    public float Seconds { get; private set; }
    public bool IsDebuff { get; private init; }
    public int Stacks { get; private init; } = 1;
    public int Level { get; private init; }

    /// <summary>The skill whose icon is shown.</summary>
    public string IconId { get; private init; } = "";

    /// <summary>Takes one of the places that the player has for buffs.</summary>
    public bool Counts { get; private set; }
    public BuffRow Row { get; private init; }

    /// <summary>Stands with the debuffs, which come first.</summary>
    public bool IsAmongDebuffs => IsDebuff || Row == BuffRow.Debuff;

    /// <summary>Grants nothing with the weapon in hand.</summary>
    public bool Suppressed { get; private set; }

    /// <summary>What the server calls the parts.</summary>
    public List<string> Keys { get; } = [];

    /// <summary>In order of first appearance.</summary>
    public static List<BuffView> Merge(BuffDto[] buffs)
    {
        var views = new List<BuffView>();
        var skills = new Dictionary<string, (BuffView View, List<string> Parts)>();
        foreach (var buff in buffs)
        {
            if (string.IsNullOrEmpty(buff.SourceSkillId))
            {
                views.Add(Alone(buff));
                continue;
            }
            if (!skills.TryGetValue(buff.SourceSkillId, out var skill))
            {
                skills[buff.SourceSkillId] = skill = (FirstPart(buff), []);
                views.Add(skill.View);
            }
            skill.View.Add(buff);
            skill.Parts.Add(buff.SecondsLeft > 0 ? $"{buff.Name}  {GameUi.ShortTime(buff.SecondsLeft)}" : buff.Name);
        }
        foreach (var (view, parts) in skills.Values)
            if (parts.Count > 1)
                view.Description = (string.IsNullOrWhiteSpace(view.Description) ? "" : view.Description + "\n\n") + "Parts:  " + string.Join(",  ", parts);
        return views;
    }

    private static BuffView Alone(BuffDto buff)
    {
        var view = new BuffView
        {
            Name = buff.Name, Description = buff.Description, Seconds = buff.SecondsLeft, IsDebuff = buff.IsDebuff, Stacks = buff.Stacks, Level = buff.Level,
            IconId = buff.IconSkillId, Counts = buff.Counts, Row = buff.Row, Suppressed = buff.Suppressed,
        };
        view.Keys.Add(buff.Key);
        return view;
    }

    private static BuffView FirstPart(BuffDto buff) => new()
    {
        Name = string.IsNullOrEmpty(buff.SourceName) ? buff.Name : buff.SourceName,
        Description = buff.Description, Seconds = buff.SecondsLeft, IsDebuff = buff.IsDebuff, Level = buff.Level,
        IconId = buff.SourceSkillId, Row = buff.Row, Suppressed = true,
    };

    private void Add(BuffDto part)
    {
        if (part.SecondsLeft >= 0 && (Seconds < 0 || Seconds > part.SecondsLeft))
            Seconds = part.SecondsLeft;
        Suppressed &= part.Suppressed;
        Counts |= part.Counts;
        Keys.Add(part.Key);
    }
}
