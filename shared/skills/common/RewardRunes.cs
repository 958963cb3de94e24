/*
 * Holds the fixed data of the reward runes: channels, strengths, texts and the ids of the two
 * penalty runes. RewardRuneSkills walks All and Ladder to build the skills, asking each Channel
 * for its rates and its text. Strengths exist as fractions for the rates and as whole percents for
 * ids and texts; Percent and RungOf convert between rung and percent.
 */
namespace Game.Shared;

/// <summary>
/// Runes that raise what monsters pay while they lie in the bag: five channels, each in eleven strengths.
/// </summary>
public static class RewardRunes
{
    /// <summary>
    /// The keys drive the switches in Channel and are part of the item ids, so changing one also
    /// changes those ids.
    /// </summary>
    public const string KeyExp = "exp";
    public const string KeySp = "sp";
    public const string KeyExpSp = "expsp";
    public const string KeyGold = "gold";
    public const string KeyDrop = "drop";

    public const string SinisterId = "rune_sinister";
    public const string SinisterName = "Rune of Sinister";
    public const string SinisterLine =
        "Held rune: you gain NO experience and NO SP from monsters while it is in your bag. Gold and drops are untouched — "
        + "grind for items without levelling.";

    public const string SinnersId = "rune_sinners";
    public const string SinnersName = "Rune of Sinners";
    public const string SinnersLine =
        "A timed rune given by the Gods to punish those who sinned: experience, SP, gold and drops are ALL zero while it is "
        + "in your bag. Bound to your soul for the time it has left — no keeper will accept it, and it cannot be sold, traded "
        + "or destroyed. It leaves when it expires.";

    /// <summary>
    /// 24 hours.
    /// </summary>
    public const int DefaultSeconds = 86400;

    /// <summary>The strengths as fractions; the index is the rung, and rung r is level r + 1 of the channel's skill.</summary>
    public static float[] Ladder { get; } = [0.05f, 0.1f, 0.2f, 0.3f, 0.4f, 0.5f, 0.6f, 0.7f, 0.8f, 0.9f, 1f];

    public static Channel[] All { get; } =
    [
        new(KeyExp, "rune_exp", "Rune of Experience", "EXP"),
        new(KeySp, "rune_sp", "Rune of Skillpoints", "SP"),
        new(KeyExpSp, "rune_expsp", "Rune of Exp/SP", "XSP"),
        new(KeyGold, "rune_gold", "Rune of Gold", "GLD"),
        new(KeyDrop, "rune_drop", "Rune of Drop", "DRP"),
    ];

    /// <summary>
    /// Rounds because fractions such as 0.7f are not exact in binary, and a bare cast would cut a
    /// product just under a whole number down by one. A rung outside the ladder throws.
    /// </summary>
    public static int Percent(int rung) => (int)MathF.Round(Ladder[rung] * 100f);

    /// <summary>
    /// Matches whole percents exactly: 5 gives 0, 100 gives 10, and 15 gives -1 because no rung has
    /// it. Check for -1 before passing the result to Percent.
    /// </summary>
    public static int RungOf(int percent)
    {
        for (var rung = 0; rung < Ladder.Length; rung++)
        {
            if (Percent(rung) == percent)
                return rung;
        }

        return -1;
    }

    /// <summary>
    /// Channel is a struct, so a failed Find returns a default value rather than null; its null Key
    /// is what reveals the miss.
    /// </summary>
    public static Channel ChannelOf(string key) => Array.Find(All, channel => channel.Key == key) is { Key: not null } found
        ? found
        : throw new InvalidOperationException($"No reward rune '{key}'.");

    public readonly record struct Channel(string Key, string SkillId, string Name, string Abbrev)
    {
        /// <summary>
        /// The exp channel at 20 gives "rune_exp_20". The percent is not checked against the
        /// ladder.
        /// </summary>
        public string ItemId(int percent) => $"rune_{Key}_{percent}";

        public string NameAt(int percent) => $"{Name} ({percent}%)";

        /// <summary>
        /// Takes a fraction, not a percent: 0.2f for 20%. A key outside the five gives rates that
        /// change nothing.
        /// </summary>
        public RewardRates RatesAt(float p) => Key switch
        {
            KeyExp => new RewardRates(Exp: p),
            KeySp => new RewardRates(Sp: p),
            KeyExpSp => new RewardRates(Exp: p, Sp: p),
            KeyGold => new RewardRates(Gold: p),
            KeyDrop => new RewardRates(Drop: p),
            _ => default,
        };

        /// <summary>What the rune says about itself in the bag.</summary>
        public string Line(int percent) => Key switch
        {
            KeyExp => $"Held rune: +{percent}% EXPERIENCE from monsters while it is in your bag.",
            KeySp => $"Held rune: +{percent}% SP from monsters while it is in your bag.",
            KeyExpSp => $"Held rune: +{percent}% experience AND +{percent}% SP from monsters while it is in your bag.",
            KeyGold => $"Held rune: +{percent}% GOLD from monsters while it is in your bag.",
            KeyDrop => $"Held rune: +{percent}% DROP CHANCE on every monster drop while it is in your bag.",
            _ => "",
        };
    }
}
