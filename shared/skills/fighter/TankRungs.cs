namespace Game.Shared;

// How the tank's base skills go on through the third and the fourth class.
public static partial class SkillCatalog
{
    // Threat of the third-class taunts and charms.
    private static readonly int[] TankThirdAggro =
        [6500, 7000, 7500, 8000, 8500, 9000, 9500, 10000, 10500, 11000, 11200, 11400, 11600, 11800, 12000];

    private static SkillLevel[] TankTauntThirdRungs() =>
        BulwarkRungs(i => TauntRung(BulwarkSp[i], TankThirdAggro[i]) with { Range = BulwarkRange(i) });

    private static SkillLevel[] TankFourthTauntRungs() => T4Rungs(8, 2, (i, sp, gold) =>
        TauntRung(sp, TankFourthAggro[i]) with { Range = 800, GoldCost = gold });

    private static SkillLevel TauntRung(int sp, int threat) => new()
    {
        SpCost = sp, TauntPower = threat,
        Description = $"Locks a monster onto you for 1.5s and adds {threat:N0} to your aggro on it. "
            + "It does not put you at the top for free — hold it by keeping the taunt up.",
    };

    private static SkillLevel[] TankStayThirdRungs() => BulwarkRungs(i => new()
    {
        MpCost = BulwarkControlMp[i], SpCost = BulwarkSp[i], Range = i < 7 ? 400 : 600,
        Description = "Roots the target for 10s (it can still act). ATK-vs-CON; bosses immune.",
    });

    private static SkillLevel[] TankFourthStayRungs() => T4Rungs(8, 2, (i, sp, gold) => new()
    {
        MpCost = TankFourthControlMp[i], SpCost = sp, GoldCost = gold, Range = i < 4 ? 400 : 600,
    });

    private static SkillLevel[] TankShieldShockThirdRungs() =>
        BulwarkRungs(i => new() { MpCost = BulwarkSmashMp[i], SpCost = BulwarkSp[i] });

    private static SkillLevel[] TankFourthShieldShockRungs() =>
        T4Rungs(8, 2, (i, sp, gold) => new() { MpCost = TankFourthBashMp[i], SpCost = sp, GoldCost = gold });

    private static SkillLevel[] TankDefensiveWallThirdRungs() =>
    [
        new()
        {
            Magnitudes = WallMagnitudes(3700, 3300, -0.5f), MpCost = 20, SpCost = 40000,
            Description = "Raise an impregnable guard for 30s: +3700 P.Def, +3300 M.Def and high cancel resistance, "
                + "but your movement is halved.",
        },
    ];

    private static SkillLevel[] TankFourthDefensiveWallRungs()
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

    private static EffectMagnitude[] WallMagnitudes(int defence, int magicDefence, float movement) =>
    [
        new(SkillEffect.BuffDef, defence, ModifierMode.Flat),
        new(SkillEffect.BuffMagicDef, magicDefence, ModifierMode.Flat),
        new(SkillEffect.BuffCancelResist, 0.8f),
        new(SkillEffect.BuffMoveSpeed, movement),
    ];

    // The first fourth-class rung of a wall costs a thousandth of what its neighbours do.
    private static int FirstWallGold(int i, int gold) => i == 0 ? 1000 : gold;
}
