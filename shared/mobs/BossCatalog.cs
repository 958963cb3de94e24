namespace Game.Shared;

/// <summary>The bosses that fight by rules of their own, by mob id. Unlike mob ids elsewhere, these mind the case.</summary>
public static class BossCatalog
{
    public const int FieldEnrage1Seconds = 1200;
    public const int FieldEnrage2Seconds = 1800;
    public const int WorldEnrage1Seconds = 7200;
    public const int WorldEnrage2Seconds = 10800;

    public static IReadOnlyDictionary<string, BossProfile> All { get; } =
        new Dictionary<string, BossProfile>(StringComparer.Ordinal)
        {
            ["valley_treant"] = new(
                [new("thorn_nova", 0, 0.5f), new("devastating_slam")],
                [
                    new(0.5f, "The Valley Treant Lord roars — the bog stirs to its defence!", Enrage: true, "bogwood", 2, -8),
                    new(0.25f, "The Valley Treant Lord unleashes a storm of thorns!"),
                ]),
            ["emberwyrm_matriarch"] = new(
                [new("devastating_slam")],
                [
                    new(0.5f, "The Emberwyrm Matriarch shrieks — the brood answers from the crags!", Enrage: true, "emberwyrm_drake", 2, -6),
                    new(0.25f, "The Emberwyrm Matriarch's scales run white with heat!"),
                ]),
            ["grave_lich"] = SoloBoss(),
            ["dread_knight"] = SoloBoss(),
            ["disciple_of_the_dawn"] = SoloBoss(),
        };

    public static BossProfile? Get(string? mobTypeId) => mobTypeId == null ? null : All.GetValueOrDefault(mobTypeId);

    public static bool IsSolo(string? mobTypeId) => Get(mobTypeId)?.Solo == true;

    public static bool IsWorld(string? mobTypeId) => Get(mobTypeId)?.World == true;

    private static BossProfile SoloBoss() => new([new("word_of_unmaking"), new("devastating_slam")], [], Solo: true);
}
