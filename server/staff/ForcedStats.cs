/*
 * Holds figures that replace values on a staff member's stat sheet. Set and Clear work on one of
 * two groups, speeds or everything else, and Apply writes the stored values over a finished sheet.
 * After a change the sheet must be worked out again, as StaffWords does.
 */
using Game.Shared;

namespace Game.Server;

/// <summary>Figures that staff have set for themselves. They count after everything else, and without a cap.</summary>
internal sealed class ForcedStats
{
    /// <summary>
    /// Chances are given in thousandths, so 250 becomes 0.25. For "a" and "c" the baseline is
    /// divided by the value, so a higher speed gives a smaller multiplier, and the minimum of 1
    /// prevents dividing by zero.
    /// </summary>
    private static readonly Dictionary<string, Func<StatsUpdate, float, StatsUpdate>> Setters = new(StringComparer.OrdinalIgnoreCase)
    {
        ["hp"] = (sheet, value) => sheet with { MaxHp = Math.Max(1, (int)value) },
        ["mp"] = (sheet, value) => sheet with { MaxMp = (int)value },
        ["patk"] = (sheet, value) => sheet with { AttackPower = (int)value },
        ["matk"] = (sheet, value) => sheet with { MagicAttack = (int)value },
        ["pdef"] = (sheet, value) => sheet with { Defence = (int)value },
        ["mdef"] = (sheet, value) => sheet with { MagicDefence = (int)value },
        ["acc"] = (sheet, value) => sheet with { Accuracy = (int)value },
        ["eva"] = (sheet, value) => sheet with { Evasion = (int)value },
        ["crate"] = (sheet, value) => sheet with { CritChance = value / 1000 },
        ["mcrate"] = (sheet, value) => sheet with { MagicCritChance = value / 1000 },
        ["range"] = (sheet, value) => sheet with { BasicAttackRange = value },
        ["hpreg"] = (sheet, value) => sheet with { HpRegen = value },
        ["mpreg"] = (sheet, value) => sheet with { MpRegen = value },
        ["m"] = (sheet, value) => sheet with { MoveSpeed = value },
        ["a"] = (sheet, value) => sheet with { AttackSpeedMult = StatCalculator.SpeedBaseline / MathF.Max(1, value) },
        ["c"] = (sheet, value) => sheet with { CastSpeedMult = StatCalculator.SpeedBaseline / MathF.Max(1, value) },
    };

    /// <summary>
    /// Compared with case, so the keys here must be lower case; Set and Clear lower theirs before
    /// looking.
    /// </summary>
    private static readonly string[] Speeds = ["m", "a", "c"];

    private readonly Dictionary<string, float> values = new(StringComparer.OrdinalIgnoreCase);

    public static string Names(bool speeds) => string.Join(", ", Setters.Keys.Where(key => Speeds.Contains(key) == speeds));

    /// <summary>
    /// Null means that the figure is not forced, which differs from a forced zero.
    /// </summary>
    public float? this[string key] => values.TryGetValue(key, out var value) ? value : null;

    /// <returns>Whether there is such a figure.</returns>
    public bool Set(string key, float value, bool speed)
    {
        // A known key of the wrong group is refused too: "patk" does not pass as a speed.
        if (!Setters.ContainsKey(key) || Speeds.Contains(key.ToLowerInvariant()) != speed)
            return false;
        values[key] = MathF.Max(0, value);
        return true;
    }

    public void Clear(bool speeds)
    {
        // The keys are gathered before any is removed, so the filter is not still reading the
        // dictionary while it changes.
        foreach (var key in values.Keys.Where(key => Speeds.Contains(key.ToLowerInvariant()) == speeds).ToArray())
            values.Remove(key);
    }

    public StatsUpdate Apply(StatsUpdate sheet)
    {
        // The lookup cannot miss, because Set lets in only keys that have a setter. Each setter
        // changes a field of its own, so the order does not matter.
        foreach (var (key, value) in values)
            sheet = Setters[key](sheet, value);
        return sheet;
    }
}
