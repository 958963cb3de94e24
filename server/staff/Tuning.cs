using System.Text.Json;
using Game.Shared;

namespace Game.Server;

/// <summary>The settings that staff change while the server runs. They are kept in a file beside the accounts.</summary>
internal sealed class Tuning
{
    private readonly string path;

    public Tuning(string folder)
    {
        path = Path.Combine(folder, "tuning.json");
        Values = new(
            ExpRate: 1, SpRate: 1, DropChanceRate: 1, GoldRate: 1, KarmaBase: 100, KarmaConsecGrowth: 1.5f, KarmaLevelGrowth: 1.05f, KarmaLossPerDeath: 100,
            KarmaLossPerMob: 1, IdleCapSeconds: 0, OfflineCapSeconds: 0, GraceSeconds: 300);
        try
        {
            if (File.Exists(path))
                Values = Sound(JsonSerializer.Deserialize<DebugConfigDto>(File.ReadAllText(path)) ?? Values);
        }
        catch (JsonException damage)
        {
            throw new IOException($"The settings in {path} cannot be read: {damage.Message}", damage);
        }
        Apply();
    }

    public DebugConfigDto Values { get; private set; }

    public int RegenTicks => Math.Max(1, (int)World.Ticks(Values.RegenIntervalSeconds));

    /// <returns>Whether the values are kept for the next start as well.</returns>
    public bool Set(DebugConfigDto values)
    {
        Values = Sound(values);
        Apply();
        try
        {
            File.WriteAllText(path + ".new", JsonSerializer.Serialize(Values));
            File.Move(path + ".new", path, overwrite: true);
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    private static DebugConfigDto Sound(DebugConfigDto values)
    {
        // A field left empty arrives as 0, and one with too large a number as infinite. Neither may stop the world.
        const float longest = 3600;
        return values with
        {
            ExpRate = Rate(values.ExpRate),
            SpRate = Rate(values.SpRate),
            DropChanceRate = Rate(values.DropChanceRate),
            GoldRate = Rate(values.GoldRate),
            KarmaConsecGrowth = Rate(values.KarmaConsecGrowth),
            KarmaLevelGrowth = Rate(values.KarmaLevelGrowth),
            TestSkillMod = Rate(values.TestSkillMod),
            FreeClassChange = Rate(values.FreeClassChange),
            FreeBuffs = Rate(values.FreeBuffs),
            GraceSeconds = Math.Max(0, values.GraceSeconds),
            RegenIntervalSeconds = Math.Clamp(values.RegenIntervalSeconds, GameConstants.TickSeconds, longest),
            ConRegenBase = Math.Clamp(values.ConRegenBase, 1, 2),
            MobRegenPctIdle = Math.Clamp(values.MobRegenPctIdle, 0, 1),
        };
    }

    // The rules read these.
    private void Apply()
    {
        RateConfig.World = new(Values.ExpRate, Values.SpRate, Values.GoldRate, Values.DropChanceRate, DropAmount: 1);
        RateConfig.FreeClassChange = Values.FreeClassChange > 0;
        RateConfig.FreeBuffs = Values.FreeBuffs > 0;
        RateConfig.FavorPerMinute = Values.FavorPerMinute;
        StatCalculator.ConRegenBase = Values.ConRegenBase;
        StatCalculator.MobRegenDivisor = Values.MobRegenDivisor;
        StatCalculator.MobRegenPctIdle = Values.MobRegenPctIdle;
    }

    private static float Rate(float value) => Math.Clamp(value, 0, 10_000);
}
