using System.Globalization;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>The settings that the server follows while it runs. It is sent all of them at once.</summary>
internal sealed class TuningTab(StaffState staff, StaffCommands staffCommands) : StaffTab
{
    private sealed record Setting(string Label, Func<DebugConfigDto, string> Show, Func<DebugConfigDto, string, DebugConfigDto> Set);

    private static readonly Setting[] Settings =
    [
        new("Exp rate x", config => Text(config.ExpRate), (config, text) => config with { ExpRate = Real(text) }),
        new("SP rate x", config => Text(config.SpRate), (config, text) => config with { SpRate = Real(text) }),
        new("Drop rate x", config => Text(config.DropChanceRate), (config, text) => config with { DropChanceRate = Real(text) }),
        new("Gold rate x", config => Text(config.GoldRate), (config, text) => config with { GoldRate = Real(text) }),
        new("Karma base", config => Text(config.KarmaBase), (config, text) => config with { KarmaBase = Whole(text) }),
        new("Karma x/consec kill", config => Text(config.KarmaConsecGrowth), (config, text) => config with { KarmaConsecGrowth = Real(text) }),
        new("Karma x/level diff", config => Text(config.KarmaLevelGrowth), (config, text) => config with { KarmaLevelGrowth = Real(text) }),
        new("Karma -/death", config => Text(config.KarmaLossPerDeath), (config, text) => config with { KarmaLossPerDeath = Whole(text) }),
        new("Karma -/mob kill", config => Text(config.KarmaLossPerMob), (config, text) => config with { KarmaLossPerMob = Whole(text) }),
        new("Idle cap sec (0=inf)", config => Text(config.IdleCapSeconds), (config, text) => config with { IdleCapSeconds = Whole(text) }),
        new("Offline cap sec (0=inf)", config => Text(config.OfflineCapSeconds), (config, text) => config with { OfflineCapSeconds = Whole(text) }),
        new("Disconnect grace (sec)", config => Text(config.GraceSeconds), (config, text) => config with { GraceSeconds = Whole(text) }),
        new("Test skill Flat", config => Text(config.TestSkillPower), (config, text) => config with { TestSkillPower = Whole(text) }),
        new("Test skill Mod x", config => Text(config.TestSkillMod), (config, text) => config with { TestSkillMod = Real(text) }),
        new("Regen tick (sec)", config => Text(config.RegenIntervalSeconds), (config, text) => config with { RegenIntervalSeconds = Real(text) }),
        new("CON regen x/point", config => Text(config.ConRegenBase), (config, text) => config with { ConRegenBase = Real(text) }),
        new("Mob regen fight: maxHp / N", config => Text(config.MobRegenDivisor), (config, text) => config with { MobRegenDivisor = Whole(text) }),
        new("Mob regen idle (frac/s)", config => FineText(config.MobRegenPctIdle), (config, text) => config with { MobRegenPctIdle = Real(text) }),
        new("Free class change 0/1", config => FineText(config.FreeClassChange), (config, text) => config with { FreeClassChange = Real(text) }),
        new("Free self /buff 0/1", config => FineText(config.FreeBuffs), (config, text) => config with { FreeBuffs = Real(text) }),
        new("Favor pts/min (away+city)", config => Text(config.FavorPerMinute), (config, text) => config with { FavorPerMinute = Whole(text) }),
    ];

    private readonly TextField[] fields = new TextField[Settings.Length];

    public override int Revision => staff.Revision;

    /// <summary>Whatever is known is shown until the answer is here.</summary>
    public override void Enter() => Ask();

    public override void Fill(StaffPage page)
    {
        page.Title = "Runtime server knobs — applied live, persisted between runs";
        for (var i = 0; i < Settings.Length; i++)
        {
            fields[i] = page.Field(Settings[i].Label);
            if (staff.DebugConfig is { } config)
                fields[i].SetWithoutEvent(Settings[i].Show(config));
        }
        page.Action("Apply", Apply);
        page.Action("Refresh from server", Ask);
    }

    private void Ask() => staffCommands.Debug(net => net.RequestDebugConfigAsync(), "tuning");

    private void Apply()
    {
        var config = new DebugConfigDto(0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0);
        for (var i = 0; i < Settings.Length; i++)
            config = Settings[i].Set(config, fields[i].Text);
        staffCommands.Debug(net => net.SetDebugConfigAsync(config), "tuning");
    }

    private static string Text(int value) => value.ToString(CultureInfo.InvariantCulture);
    private static string Text(float value) => value.ToString("0.###", CultureInfo.InvariantCulture);
    private static string FineText(float value) => value.ToString("0.####", CultureInfo.InvariantCulture);

    private static int Whole(string text) => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : 0;

    private static float Real(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) && float.IsFinite(value) ? value : 0;
}
