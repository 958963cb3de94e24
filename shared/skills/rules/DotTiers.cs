/*
 * Holds the balance table for damage over time and answers questions about it by kind and tier.
 * One table of rows, indexed by tier, is split into a list per kind, which DamagePerSecond reads
 * after a range check. Rider and BurnMpCut give the side effect in numbers, and Describe joins
 * damage, side effect and curability into one line of text. Everything is static and read-only, so
 * calls may come in any order.
 */
namespace Game.Shared;

/// <summary>What a damage over time does at each tier, and the side effect its kind brings along.</summary>
public static class DotTiers
{
    /// <summary>
    /// Both the damage rows and BurnRecvCut need an entry for each index from 0 to this; a shorter
    /// table would make a valid tier throw.
    /// </summary>
    public const int MaxTier = 12;
    public const int MaxCurableTier = 11;

    // Damage per second, by tier.
    private static readonly (int Bleed, int Poison, int Venom, int Burn)[] Dps =
    [
        (  0,   0,   0,   0), // There is no tier 0.
        ( 20,  20,   5,   0),
        ( 20,  30,   5,   0),
        ( 40,  40,   7,   0),
        ( 40,  50,   7,   0),
        ( 60,  60,   9,   0),
        ( 60,  70,   9,   0),
        ( 80,  90,  10,   0),
        ( 80, 110,  10,   0),
        (100, 130,  15,   0),
        (100, 150,  15, 100),
        (150, 200,  20, 125),
        (  0,   0,   0, 150),
    ];

    /// <summary>
    /// Static initialisers run in textual order, so these four lists must stay below Dps, which
    /// would still be null otherwise.
    /// </summary>
    public static IReadOnlyList<int> BleedDps { get; } = [.. Dps.Select(tier => tier.Bleed)];
    public static IReadOnlyList<int> PoisonDps { get; } = [.. Dps.Select(tier => tier.Poison)];
    public static IReadOnlyList<int> VenomDps { get; } = [.. Dps.Select(tier => tier.Venom)];
    public static IReadOnlyList<int> BurnDps { get; } = [.. Dps.Select(tier => tier.Burn)];

    /// <summary>The share by which a burn cuts the HP and MP its bearer receives, by tier.</summary>
    public static IReadOnlyList<float> BurnRecvCut { get; } = [0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0.7f, 0.72f, 0.75f];

    /// <summary>
    /// One non-zero entry in one of the tables is enough to make this false.
    /// </summary>
    public static bool Unauthored =>
        new[] { BleedDps, PoisonDps, VenomDps, BurnDps }.All(table => table.All(damage => damage == 0));

    public static int DamagePerSecond(DotKind kind, int tier)
    {
        if (!IsTier(tier))
            return 0;
        return kind switch
        {
            DotKind.Bleed => BleedDps[tier],
            DotKind.Poison => PoisonDps[tier],
            DotKind.Venom => VenomDps[tier],
            DotKind.Burn => BurnDps[tier],
            _ => 0,
        };
    }

    public static int MaxStacks(DotKind kind) => kind == DotKind.Venom ? 10 : 1;

    /// <summary>The side on which landing it is contested.</summary>
    public static DebuffSchool Save(DotKind kind) => kind switch
    {
        DotKind.Bleed or DotKind.Venom => DebuffSchool.Physical,
        DotKind.Poison => DebuffSchool.Magical,
        _ => DebuffSchool.None,
    };

    public static bool Curable(int tier) => tier is >= 1 and <= MaxCurableTier;

    /// <summary>
    /// Only a burn's magnitude depends on the tier; below tier 10 its flag is still returned, with
    /// magnitude 0. Describe repeats the fixed percentages as text, so change both together.
    /// </summary>
    public static (SkillEffect Effect, EffectMagnitude[] Magnitudes) Rider(DotKind kind, int tier) => kind switch
    {
        DotKind.Bleed => (SkillEffect.Slow, [new(SkillEffect.Slow, 0.2f)]),
        DotKind.Poison => (SkillEffect.DebuffAtkSpeed | SkillEffect.DebuffCastSpeed,
            [new(SkillEffect.DebuffAtkSpeed, 0.15f), new(SkillEffect.DebuffCastSpeed, 0.15f)]),
        DotKind.Venom => (SkillEffect.DebuffAtk, [new(SkillEffect.DebuffAtk, 0.1f)]),
        DotKind.Burn => (SkillEffect.DebuffHealRecv, [new(SkillEffect.DebuffHealRecv, BurnMpCut(kind, tier))]),
        _ => (SkillEffect.None, []),
    };

    public static float BurnMpCut(DotKind kind, int tier) => kind == DotKind.Burn && IsTier(tier) ? BurnRecvCut[tier] : 0;

    /// <summary>
    /// Venom at tier 9 with 3 stacks gives "Venom T9; -45hp/s (3 x 15); Decreases P.Atk and M.Atk
    /// by 10%;". The stack count is not capped by MaxStacks.
    /// </summary>
    public static string Describe(DotKind kind, int tier, int stacks = 1)
    {
        var damage = DamagePerSecond(kind, tier);
        var total = stacks > 1 ? $"{stacks * damage}hp/s ({stacks} x {damage}); " : $"{damage}hp/s; ";
        var rider = kind switch
        {
            DotKind.Bleed => "Slows Movement Speed by 20%; ",
            DotKind.Poison => "Decreases Attack and Cast Speed by 15%; ",
            DotKind.Venom => "Decreases P.Atk and M.Atk by 10%; ",
            DotKind.Burn => $"Decreases Hp/Mp Received with {MathF.Round(BurnMpCut(kind, tier) * 100)}%; ",
            _ => "",
        };
        // A tier outside the table also reads as uncurable, with 0 damage.
        return $"{kind} T{tier}; -{total}{rider}{(Curable(tier) ? "" : "Uncurable; ")}".TrimEnd();
    }

    /// <summary>The kind a skill declares, or the one its effect implies; a burn must be declared.</summary>
    public static DotKind KindOf(DotKind declared, SkillEffect effect)
    {
        if (declared != DotKind.None)
            return declared;
        // The order decides when an effect carries several flags: bleed wins over venom, and venom
        // over poison.
        if (effect.HasFlag(SkillEffect.Bleed))
            return DotKind.Bleed;
        if (effect.HasFlag(SkillEffect.Venom))
            return DotKind.Venom;
        return effect.HasFlag(SkillEffect.Poison) ? DotKind.Poison : DotKind.None;
    }

    private static bool IsTier(int tier) => tier is >= 1 and <= MaxTier;
}
