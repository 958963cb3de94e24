/*
 * Turns a SheetSource into the marked-up text that CharacterWindow puts on its page. The window
 * calls Basic or Details according to the chosen tab, and only once the source has stats. Both
 * start from Begin, which sets the columns and names the character when the sheet is somebody
 * else's, then append rows to that one SheetText and return it as a string. Numbers are worded by
 * SheetNumbers, so both pages round alike. Nothing is kept between calls.
 */
using Game.Engine;
using Game.Shared;
using static Game.Client.SheetNumbers;

namespace Game.Client;

/// <summary>Writes the two pages of a character sheet.</summary>
internal static class SheetPages
{
    /// <summary>
    /// ValueAt and SecondAt reach both pages through the SheetText that Begin creates; Width serves
    /// only the three-column rows of Basic.
    /// </summary>
    private const float ValueAt = 124, SecondAt = 290, Width = 552;

    /// <summary>
    /// Needs a source with stats: CharacterWindow shows a waiting text instead of calling this
    /// while they are null.
    /// </summary>
    public static string Basic(SheetSource source)
    {
        var stats = source.Stats!;
        var text = Begin(source).Head("Class");
        // The class may be unknown even when the stats are there, so its rows are written only
        // when it is set.
        if (source.Active is { } active)
            text.Pair("Race", active.Race.ToString(), "Level", active.Level.ToString())
                .Pair("Class", LastClassName(active));
        // Attack and cast speed arrive as durations, so SpeedOverCap divides the baseline by them:
        // a duration of 0.5 shows twice the baseline beside the cap. Karma below 1 is a plain 0;
        // from 1 up it turns red.
        return text
            .Head("Primary")
            .Triple(Width, "ATK", stats.Atk.ToString(), "CON", stats.Con.ToString(), "SPT", stats.Spt.ToString())
            .Triple(Width, "WIT", stats.Wit.ToString(), "AGI", stats.Agi.ToString())
            .Head("Basic")
            .Pair("HP", $"{stats.MaxHp}", "MP", $"{stats.MaxMp}")
            .Pair("P.Atk", $"{stats.AttackPower}", "M.Atk", $"{stats.MagicAttack}")
            .Pair("P.Def", $"{stats.Defence}", "M.Def", $"{stats.MagicDefence}")
            .Pair("Atk Speed", SpeedOverCap(stats.AttackSpeedMult, StatCaps.AttackSpeed), "Cast Speed", SpeedOverCap(stats.CastSpeedMult, StatCaps.CastSpeed))
            .Pair("Acc", $"{stats.Accuracy}", "Eva", $"{stats.Evasion}")
            .Pair("Speed", $"{MathF.Round(stats.MoveSpeed)}")
            .Head("PVP")
            .Pair("PVP", $"{source.PvpCount}", "PK", $"{source.PkCount}")
            .Pair("Karma", source.Karma < 1 ? "0" : $"<color=#FF6060>{source.Karma:N0}</color>", "Flag", source.PvpEnabled ? "ON" : "off")
            .ToString();
    }

    /// <summary>
    /// Like Basic, this needs a source with stats. The rows for a shield, favour and platinum
    /// appear only when there is something to show in them.
    /// </summary>
    public static string Details(SheetSource source)
    {
        var stats = source.Stats!;
        var text = Begin(source);
        if (source.Active is { } active)
            text.Head("Class").Line(ClassChain(active));
        // For the received modifiers 1 is neutral, so 1 is taken off before Signed: 1.1 reads
        // "+10%", 0.9 reads "-10%" and 1 reads "0%". The flat healing follows only when it is not
        // zero.
        text.Head("Vitals")
            .Pair("HP/s", $"{stats.HpRegen:0.#}", "MP/s", $"{stats.MpRegen:0.#}")
            .Pair("HP Receive", Signed(stats.HealReceivedMod - 1) + (stats.HealReceivedFlat != 0 ? $"  +{stats.HealReceivedFlat}" : ""), "MP Receive", Signed(stats.RestoreMpMod - 1))
            .Pair("Restore power", $"{Times(stats.HealPowerMod)} + {stats.HealPowerFlat}")
            .Head("Offence")
            .Pair("Acc", $"{stats.Accuracy}")
            .Pair("Crit", Percent(stats.CritChance), "Crit dmg", $"{Times(StatCalculator.PhysicalCritMult(stats.CritDamage))} +{MathF.Round(stats.CritDamageFlat)}")
            .Pair("M.Crit", Percent(stats.MagicCritChance), "M.Crit dmg", Times(stats.MagicCritDamage))
            .Pair("x2 Dmg", Percent(stats.DoubleDamageRate), "Reuse rst", Percent(stats.CooldownResetRate))
            .Pair("x2 Duration", Percent(stats.DoubleDurationRate), "Stab Rate", Percent(stats.BlowRate))
            .Pair("Atk.Speed", SpeedTimes(stats.AttackSpeedMult), "Cast.Speed", SpeedTimes(stats.CastSpeedMult))
            .Head("Defence")
            .Pair("Eva", $"{stats.Evasion}", "Speed", $"{MathF.Round(stats.MoveSpeed)}")
            .Pair("State", stats.MoveState.ToString())
            .Pair("M.Fail", Percent(stats.MagicFailAtParity), "M.Resist", Percent(stats.MagicResist))
            .Pair("Crit", Percent(stats.CritRateResist), "Crit dmg", Percent(stats.CritDmgResist))
            .Pair("M.Crit", Percent(stats.MagicCritRateResist));
        if (stats.HasShield)
            text.Pair("Block Rate", Percent(stats.BlockChance), "Block Red", Percent(stats.BlockReduction));
        // Favor is null when none is known, and then the whole section goes with its heading. The
        // bonus beside the stage is the stage times BonusPerStage, rounded to whole percent. The
        // blessing counts up to 100 and reads ACTIVE instead while it runs.
        if (source.Favor is { } favor)
            text.Head("Other")
                .Pair("Charisma", $"{favor.CharismaLifetime:N0} ({favor.CharismaCurrent})")
                .Pair("Favor", $"{favor.Points:N0} / {WayfarerFavor.MaxPoints:N0}", "Stage", $"{favor.Stage}  (+{MathF.Round(favor.Stage * WayfarerFavor.BonusPerStage * 100)}%)")
                .Pair("Blessing", favor.BlessingActive ? "ACTIVE" : $"{favor.BlessingPercent} / 100", "Kill fill", Times(favor.BlessingFillRate))
                .Pair("Exp rate", Times(favor.ExpRate), "SP rate", Times(favor.SpRate))
                .Pair("Gold rate", Times(favor.GoldRate), "Drop rate", Times(favor.DropRate));
        text.Head("Gear")
            .Pair("Armour", NameOrNone(stats.ArmorMastery), "Set", NameOrNone(stats.ActiveSet))
            .Pair("Gold", $"{source.Gold:N0}", "SP", $"{stats.SkillPoints:N0}");
        if (source.Platinum > 0)
            text.Line($"{SheetText.Dim("Platinum (account)")}   {source.Platinum:N0}");
        return text.ToString();
    }

    /// <summary>The latest class that was taken.</summary>
    public static string LastClassName(SubclassDto active) =>
        FourthClassCatalog.Get(active.FourthClass)?.Name ?? ThirdClassCatalog.Get(active.ThirdClass)?.Name
        ?? ClassCatalog.Get(active.SecondClass)?.Name ?? active.BaseClass.ToString();

    /// <summary>
    /// Only the player's own sheet has no name, so a name also marks the sheet as a staff look-up.
    /// It goes through Markup.Literal because it is set between markup tags.
    /// </summary>
    private static SheetText Begin(SheetSource source)
    {
        var text = new SheetText(ValueAt, SecondAt);
        return source.Name == null ? text : text.Line($"<b>{Markup.Literal(source.Name)}</b>  {SheetText.Dim("(/who, as of now)")}");
    }

    /// <summary>
    /// Lists the classes in the order they were taken. The first entry falls back to race and base
    /// class, so the chain is never empty, and steps not yet taken give null and are dropped: a
    /// second class A and a third class B without a fourth read "A -&gt; B".
    /// </summary>
    private static string ClassChain(SubclassDto active) => string.Join(" -> ", new[]
    {
        ClassCatalog.Get(active.SecondClass)?.Name ?? $"{active.Race} {active.BaseClass}",
        ThirdClassCatalog.Get(active.ThirdClass)?.Name,
        FourthClassCatalog.Get(active.FourthClass)?.Name,
    }.Where(name => name != null));

    /// <summary>
    /// Null and empty both become a dash, so that the label never stands beside a blank.
    /// </summary>
    private static string NameOrNone(string? name) => string.IsNullOrEmpty(name) ? "—" : Markup.Literal(name);
}
