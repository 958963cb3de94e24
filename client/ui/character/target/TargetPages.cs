using Game.Engine;
using Game.Shared;
using static Game.Client.SheetNumbers;

namespace Game.Client;

/// <summary>Writes what is known about a creature or another player.</summary>
internal static class TargetPages
{
    private const float ValueAt = 100, SecondAt = 240;
    private const string Ordinary = "Normal";

    /// <summary>Name and level, and the rank of whoever is more than ordinary.</summary>
    public static string Title(TargetDetails target) =>
        $"{Markup.Literal(target.Name)}   Lv {target.Level}{(HasRank(target) ? $"   [{Markup.Literal(target.Rank)}]" : "")}";

    public static string Stats(TargetDetails target)
    {
        var text = new SheetText(ValueAt, SecondAt);
        if (target.IsMob)
        {
            text.Head("Behaviour")
                .Pair("Aggressive", target.Aggressive ? "yes — attacks on sight" : "no — leaves you alone")
                .Pair("Social", string.IsNullOrEmpty(target.SocialClan) ? "no — fights alone" : $"yes — {Markup.Literal(target.SocialClan)} answer its cry");
            if (HasRank(target))
                text.Pair("Rank", Markup.Literal(target.Rank));
            text.Gap().Pair("HP", $"{target.Hp} / {target.MaxHp}", "HP regen", $"{target.HpRegen:0.#}/s")
                .Head("Attributes")
                .Pair("AGI", $"{target.Agi}", "WIT", $"{target.Wit}");
        }
        else
        {
            text.Pair("HP", $"{target.Hp} / {target.MaxHp}", "MP", $"{target.Mp} / {target.MaxMp}")
                .Pair("HP regen", $"{target.HpRegen:0.#}/s", "MP regen", $"{target.MpRegen:0.#}/s")
                .Head("Attributes")
                .Pair("Power (ATK)", $"{target.Atk}", "CON", $"{target.Con}")
                .Pair("AGI", $"{target.Agi}", "WIT", $"{target.Wit}")
                .Pair("SPT", $"{target.Spt}");
        }
        text.Head("Offense")
            .Pair("P.Atk", $"{target.PAtk}", "M.Atk", $"{target.MAtk}")
            .Pair("Accuracy", $"{target.Accuracy}", "Atk range", $"{MathF.Round(target.AttackRange)}")
            .Pair("Crit", Percent(target.CritChance), "M.Crit", Percent(target.MagicCritChance))
            .Pair("Crit dmg", Times(target.CritDamage + 1), "Move speed", $"{MathF.Round(target.MoveSpeed)}")
            .Pair("Atk speed", Speed(target.AttackSpeedMult, StatCaps.AttackSpeed))
            .Pair("Cast speed", Speed(target.CastSpeedMult, StatCaps.CastSpeed))
            .Head("Defense")
            .Pair("P.Def", $"{target.PDef}", "M.Def", $"{target.MDef}")
            .Pair("Evasion", $"{target.Evasion}", "Interrupt res", $"{target.InterruptResist}%")
            .Pair("Crit res", Percent(target.CritResist), "Crit dmg res", Percent(target.CritDmgResist))
            .Pair("Bow res", Percent(target.BowResist), "Magic res", Percent(target.MagicResist));
        if (target.CooldownReduction != 0 || target.MeleeVamp != 0 || target.SpellVamp != 0)
            text.Head("Utility")
                .Pair("Cooldown", Percent(target.CooldownReduction), "Melee vamp", Percent(target.MeleeVamp))
                .Pair("Spell vamp", Percent(target.SpellVamp));
        if (target.Effects is { Length: > 0 })
            text.Head("Effects").List(target.Effects, "");
        return text.ToString();
    }

    public static string Skills(TargetDetails target) => new SheetText(ValueAt)
        .Head("Skills").List(target.Skills, "None — this creature only attacks.")
        .Head("Passives").List(target.Passives, "None.")
        .ToString();

    public static string Drops(TargetDetails target) => target.Drops switch
    {
        null => "Loading drop table…",
        [] => "This creature has no drops at its level.",
        var drops => new SheetText(ValueAt).Head("Drops").Line(SheetText.Dim("(chance already includes the server's drop rate)")).Gap().List(drops, "").ToString(),
    };

    private static bool HasRank(TargetDetails target) => !string.IsNullOrEmpty(target.Rank) && target.Rank != Ordinary;
}
