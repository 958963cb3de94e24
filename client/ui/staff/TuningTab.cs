/*
 * Edits the server's runtime settings as text fields. Enter asks the server for them, the answer
 * arrives in StaffState and moves its revision, and Fill then writes the values into new fields.
 * Apply compares each field with the values it was filled from, puts the changed ones into a copy
 * and sends that copy whole. The table Settings ties each label to the way its value is shown and
 * read, so a new setting needs just one more entry.
 */
using System.Globalization;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>The settings that the server follows while it runs. It is sent all of them at once.</summary>
internal sealed class TuningTab(StaffState staff, StaffCommands staffCommands, ClientLog log) : StaffTab
{
    /// <param name="Set">Null for a text that is no value of the setting.</param>
    private sealed record Setting(string Label, Func<DebugConfigDto, string> Show, Func<DebugConfigDto, string, DebugConfigDto?> Set);

    /// <summary>
    /// The order here is the order of the rows, and the index ties each entry to its text field.
    /// Four digits instead of three are for values that may be small: 0.0004 would show as "0" with
    /// the usual format.
    /// </summary>
    private static readonly Setting[] Settings =
    [
        Real("Exp rate x", config => config.ExpRate, (config, value) => config with { ExpRate = value }),
        Real("SP rate x", config => config.SpRate, (config, value) => config with { SpRate = value }),
        Real("Drop rate x", config => config.DropChanceRate, (config, value) => config with { DropChanceRate = value }),
        Real("Gold rate x", config => config.GoldRate, (config, value) => config with { GoldRate = value }),
        Whole("Karma base", config => config.KarmaBase, (config, value) => config with { KarmaBase = value }),
        Real("Karma x/consec kill", config => config.KarmaConsecGrowth, (config, value) => config with { KarmaConsecGrowth = value }),
        Real("Karma x/level diff", config => config.KarmaLevelGrowth, (config, value) => config with { KarmaLevelGrowth = value }),
        Whole("Karma -/death", config => config.KarmaLossPerDeath, (config, value) => config with { KarmaLossPerDeath = value }),
        Whole("Karma -/mob kill", config => config.KarmaLossPerMob, (config, value) => config with { KarmaLossPerMob = value }),
        Whole("Idle cap sec (0=inf)", config => config.IdleCapSeconds, (config, value) => config with { IdleCapSeconds = value }),
        Whole("Offline cap sec (0=inf)", config => config.OfflineCapSeconds, (config, value) => config with { OfflineCapSeconds = value }),
        Whole("Disconnect grace (sec)", config => config.GraceSeconds, (config, value) => config with { GraceSeconds = value }),
        Whole("Test skill Flat", config => config.TestSkillPower, (config, value) => config with { TestSkillPower = value }),
        Real("Test skill Mod x", config => config.TestSkillMod, (config, value) => config with { TestSkillMod = value }),
        Real("Regen tick (sec)", config => config.RegenIntervalSeconds, (config, value) => config with { RegenIntervalSeconds = value }),
        Real("CON regen x/point", config => config.ConRegenBase, (config, value) => config with { ConRegenBase = value }),
        Whole("Mob regen fight: maxHp / N", config => config.MobRegenDivisor, (config, value) => config with { MobRegenDivisor = value }),
        Real("Mob regen idle (frac/s)", config => config.MobRegenPctIdle, (config, value) => config with { MobRegenPctIdle = value }, digits: "0.####"),
        Real("Free class change 0/1", config => config.FreeClassChange, (config, value) => config with { FreeClassChange = value }, digits: "0.####"),
        Real("Free self /buff 0/1", config => config.FreeBuffs, (config, value) => config with { FreeBuffs = value }, digits: "0.####"),
        Whole("Favor pts/min (away+city)", config => config.FavorPerMinute, (config, value) => config with { FavorPerMinute = value }),
    ];

    /// <summary>
    /// The field at an index belongs to the setting at the same index. Fill replaces them all, and
    /// Apply reads the latest ones.
    /// </summary>
    private readonly TextField[] fields = new TextField[Settings.Length];
    /// <summary>
    /// The values that the fields were filled from, null until the server has answered. Apply needs
    /// exactly these to tell which texts were edited.
    /// </summary>
    private DebugConfigDto? shown;

    /// <summary>
    /// A new answer fills the page again, so text that was typed but not applied gives way to the
    /// server's values.
    /// </summary>
    public override int Revision => staff.Revision;

    /// <summary>Whatever is known is shown until the answer is here.</summary>
    public override void Enter() => Ask();

    public override void Fill(StaffPage page)
    {
        page.Title = "Runtime server knobs — applied live, persisted between runs";
        shown = staff.DebugConfig;
        for (var i = 0; i < Settings.Length; i++)
        {
            fields[i] = page.Field(Settings[i].Label);
            // Before the first answer the fields are there but empty.
            if (shown != null)
                fields[i].SetWithoutEvent(Settings[i].Show(shown));
        }
        page.Action("Apply", Apply);
        page.Action("Refresh from server", Ask);
    }

    /// <summary>
    /// The answer is not awaited for a value here. It comes by way of staff, whose revision then
    /// brings about a new Fill.
    /// </summary>
    private void Ask() => staffCommands.Debug(net => net.RequestDebugConfigAsync(), "tuning");

    // What was not touched goes back as it came: the fields show fewer digits than the server counts with.
    private void Apply()
    {
        // From here on config is the working copy. Each change makes a new record, so shown stays
        // as it was for the comparisons below.
        if (shown is not { } config)
        {
            log.Warn("The server's settings have not arrived yet. Nothing was changed.");
            return;
        }
        for (var i = 0; i < Settings.Length; i++)
        {
            var (label, show, set) = Settings[i];
            // A rate of 1.23456 shows as "1.235". While the text is still that, the field is
            // skipped and 1.23456 is sent, where reading the text back would send 1.235.
            if (fields[i].Text == show(shown))
                continue;
            // One bad text ends it all before anything is sent, so changes accepted from earlier
            // fields are dropped too.
            if (set(config, fields[i].Text) is not { } changed)
            {
                log.Warn($"\"{label}\" cannot be \"{fields[i].Text}\". Nothing was changed.");
                return;
            }
            // The next setting builds on this copy, so that several edits add up to one request.
            config = changed;
        }
        staffCommands.Debug(net => net.SetDebugConfigAsync(config), "tuning");
    }

    /// <summary>
    /// Makes a setting of whole numbers. Spaces around the number and a leading sign are accepted,
    /// while "1.5", an empty text or a number too large for an int gives null, which Apply reports.
    /// </summary>
    private static Setting Whole(string label, Func<DebugConfigDto, int> get, Func<DebugConfigDto, int, DebugConfigDto> set) => new(
        label, config => get(config).ToString(CultureInfo.InvariantCulture),
        (config, text) => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? set(config, value) : null);

    /// <summary>
    /// Makes a setting with a fraction. The decimal sign is a point whatever the machine's
    /// language, so "1,5" gives null, while "1e3" is read as 1000. NaN and infinity can be parsed
    /// as floats, so they are refused separately. The digits limit only what is shown, not what can
    /// be typed.
    /// </summary>
    private static Setting Real(string label, Func<DebugConfigDto, float> get, Func<DebugConfigDto, float, DebugConfigDto> set, string digits = "0.###") => new(
        label, config => get(config).ToString(digits, CultureInfo.InvariantCulture),
        (config, text) => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) && float.IsFinite(value) ? set(config, value) : null);
}
