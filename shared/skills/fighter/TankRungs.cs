/*
 * Builds the rung-by-rung numbers for the tank's taunts, root, shield strike and defensive wall.
 * Third-class ladders mostly go through BulwarkRungs, which hands a rung index to a lambda that
 * looks up the tables here; fourth-class ladders go through T4Rungs, which hands over the SP and
 * gold price as well. The wall differs: its third-class part is a single handwritten rung and its
 * fourth-class part reads a table of its own. The tables are parallel, so one index must mean the
 * same rung in each of them.
 */
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

// How the tank's base skills go on through the third and the fourth class.
internal static class TankRungs
{
    /// <summary>
    /// Taunt, root and shield strike all read this price list, so a change here moves three ladders
    /// at once. Its 15 entries pair by index with ControlMp, SmashMp and Threat.
    /// </summary>
    internal static readonly int[] TankSp =
        [28000, 35000, 40000, 50000, 74000, 81000, 88000, 120000, 170000, 190000, 280000, 320000, 390000, 650000, 880000];
    internal static readonly int[] ControlMp = [40, 45, 50, 55, 60, 65, 70, 75, 80, 85, 90, 95, 100, 105, 110];
    internal static readonly int[] SmashMp = [62, 65, 71, 76, 83, 90, 95, 98, 100, 105, 108, 112, 114, 117, 120];
    /// <summary>
    /// The fourth-class tables hold 8 entries because T4Rungs is asked for 8 rungs; a shorter table
    /// would throw on the missing index.
    /// </summary>
    internal static readonly int[] ControlMp4 = [115, 125, 135, 145, 155, 165, 175, 185];
    internal static readonly int[] BashMp4 = [123, 129, 135, 141, 147, 153, 159, 165];

    // Threat of taunts and charms, third class and fourth.
    internal static readonly int[] Threat =
        [6500, 7000, 7500, 8000, 8500, 9000, 9500, 10000, 10500, 11000, 11200, 11400, 11600, 11800, 12000];
    internal static readonly int[] Threat4 = [12400, 13200, 14000, 14800, 15600, 16400, 17200, 18000];

    /// <summary>
    /// TauntRung sets price, threat and text; the with-expression then adds the reach, which grows
    /// by rung through BulwarkRange.
    /// </summary>
    internal static SkillLevel[] TankTauntThirdRungs() =>
        BulwarkRungs(i => TauntRung(TankSp[i], Threat[i]) with { Range = BulwarkRange(i) });

    internal static SkillLevel[] TankFourthTauntRungs() => T4Rungs(8, 2, (i, sp, gold) =>
        TauntRung(sp, Threat4[i]) with { Range = 800, GoldCost = gold });

    /// <summary>
    /// Shared by both classes. It leaves Range and GoldCost unset, so the caller has to add them.
    /// </summary>
    internal static SkillLevel TauntRung(int sp, int threat) => new()
    {
        SpCost = sp, TauntPower = threat,
        Description = $"Locks a monster onto you for 1.5s and adds {threat:N0} to your aggro on it. "
            + "It does not put you at the top for free — hold it by keeping the taunt up.",
    };

    /// <summary>
    /// The first seven rungs (index 0 to 6) reach 400 and the rest reach 600.
    /// </summary>
    internal static SkillLevel[] TankStayThirdRungs() => BulwarkRungs(i => new()
    {
        MpCost = ControlMp[i], SpCost = TankSp[i], Range = i < 7 ? 400 : 600,
        Description = "Roots the target for 10s (it can still act). ATK-vs-CON; bosses immune.",
    });

    internal static SkillLevel[] TankFourthStayRungs() => T4Rungs(8, 2, (i, sp, gold) => new()
    {
        MpCost = ControlMp4[i], SpCost = sp, GoldCost = gold, Range = i < 4 ? 400 : 600,
    });

    internal static SkillLevel[] TankShieldShockThirdRungs() =>
        BulwarkRungs(i => new() { MpCost = SmashMp[i], SpCost = TankSp[i] });

    internal static SkillLevel[] TankFourthShieldShockRungs() =>
        T4Rungs(8, 2, (i, sp, gold) => new() { MpCost = BashMp4[i], SpCost = sp, GoldCost = gold });

    internal static SkillLevel[] TankDefensiveWallThirdRungs() =>
    [
        new()
        {
            Magnitudes = WallMagnitudes(3700, 3300, -0.5f), MpCost = 20, SpCost = 40000,
            Description = "Raise an impregnable guard for 30s: +3700 P.Def, +3300 M.Def and high cancel resistance, "
                + "but your movement is halved.",
        },
    ];

    /// <summary>
    /// Movement is the share of speed that is kept, not the share lost, and both times are in
    /// seconds.
    /// </summary>
    internal static SkillLevel[] TankFourthDefensiveWallRungs()
    {
        (int Seconds, int Defence, int MagicDefence, float Movement, int ReuseSeconds)[] walls =
        [
            (33, 3900, 3400, 0.45f, 810),
            (36, 4100, 3600, 0.4f,  720),
            (39, 4300, 3800, 0.35f, 630),
            (42, 4500, 4000, 0.3f,  540),
            (45, 4700, 4200, 0.25f, 450),
            (50, 4800, 4300, 0.23f, 360),
            (55, 4900, 4400, 0.22f, 330),
            (60, 5000, 4500, 0.2f,  300),
        ];
        return T4Rungs(8, 2, (i, sp, gold) =>
        {
            var wall = walls[i];
            // Ten ticks make a second and the speed modifier is a signed change. The first rung
            // turns 33s into 330 ticks, 810s of reuse into 8100 ticks, and a kept speed of 0.45
            // into -0.55.
            return new()
            {
                Magnitudes = WallMagnitudes(wall.Defence, wall.MagicDefence, wall.Movement - 1),
                MpCost = 50, SpCost = sp, GoldCost = FirstWallGold(i, gold),
                DurationTicks = wall.Seconds * 10, CooldownTicks = wall.ReuseSeconds * 10,
                Description = $"Raise an impregnable guard for {wall.Seconds}s: +{wall.Defence:N0} P.Def, "
                    + $"+{wall.MagicDefence:N0} M.Def and high cancel resistance, but your movement drops to "
                    + $"×{wall.Movement:0.00}.",
            };
        });
    }

    /// <summary>
    /// Defences are flat points, while cancel resistance and speed are fractions. Movement must
    /// arrive as a change: -0.5 halves the speed.
    /// </summary>
    internal static EffectMagnitude[] WallMagnitudes(int defence, int magicDefence, float movement) =>
    [
        new(SkillEffect.BuffDef, defence, ModifierMode.Flat),
        new(SkillEffect.BuffMagicDef, magicDefence, ModifierMode.Flat),
        new(SkillEffect.BuffCancelResist, 0.8f),
        new(SkillEffect.BuffMoveSpeed, movement),
    ];

    // The first fourth-class rung of a wall costs a thousandth of what its neighbours do.
    internal static int FirstWallGold(int i, int gold) => i == 0 ? 1000 : gold;
}
