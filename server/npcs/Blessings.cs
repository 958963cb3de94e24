using Game.Shared;

namespace Game.Server;

/// <summary>The free buffs of the spirit helpers.</summary>
internal sealed class Blessings(World world, Conversations conversations, SkillImpact impact)
{
    private static readonly (string Key, string Name, IReadOnlyList<string> Skills)[] Presets =
    [
        ("fighter", "Fighter's blessings", SkillCatalog.FighterBuffSet),
        ("mage", "Mage's blessings", SkillCatalog.MageBuffSet),
    ];

    public static BufferInfo Offer { get; } = new(CanBuff: true, Message: "", FullBuffCost: 0, RestoreCost: 0,
        [.. SkillCatalog.FreeNpcBuffSet.Select(SkillCatalog.Get).OfType<SkillDef>().Select(skill => new BufferBuff(skill.Id, skill.Name, Cost: 0))],
        [.. Presets.Select(preset => new BufferPreset(preset.Key, preset.Name, preset.Skills.Count, Cost: 0))]);

    public void Act(Player player, Guid npcId, string action, string skillId)
    {
        if (conversations.FindNear(player, npcId) is not { Def.Role: NpcRole.Buffer })
        {
            player.Say("Nobody is close enough to bless you.");
            return;
        }
        switch (action)
        {
            case "single" when SkillCatalog.IsFreeNpcBuff(skillId):
                Bless(player, [skillId]);
                break;
            case "restore":
                player.SetHp(player.Stats.MaxHp);
                player.SetMp(player.Stats.MaxMp);
                break;
            case "clear":
                player.Effects.Clear();
                impact.EffectsChanged(player);
                break;
            case var key when Array.Find(Presets, preset => preset.Key == key) is { Skills: { } skills }:
                Bless(player, skills);
                break;
            default:
                player.Say("The spirit helper does not keep blessings of your own.");
                break;
        }
    }

    private void Bless(Player player, IReadOnlyList<string> skillIds)
    {
        foreach (var skill in skillIds.Select(SkillCatalog.Get).OfType<SkillDef>())
            impact.Affect(player, skill, level: 1);
        world.Tell(player, Pushes.AreaEffect, new(player.X, player.Y, Radius: 100, AreaEffectKind.Buff));
    }
}
