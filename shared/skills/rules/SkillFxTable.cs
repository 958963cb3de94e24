namespace Game.Shared;

/// <summary>The skills whose drawn delivery is chosen by hand.</summary>
public static class SkillFxTable
{
    public static IReadOnlyDictionary<string, SkillFx> Overrides { get; } = new Dictionary<string, SkillFx>
    {
        ["mana_ray"] = SkillFx.Beam,
    };
}
