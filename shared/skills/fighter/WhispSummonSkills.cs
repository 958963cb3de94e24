/*
 * Builds the tank's skills that call whisps, and the passive that lets him keep more of them.
 * WhispSummon makes each summon from the ids of the skills its whisp casts and a ladder from
 * WhispSummonRungs. That ladder holds eight third class and eight fourth class rungs, the same
 * count as the growing skills in WhispSkills, so the two have to be lengthened together.
 */
using static Game.Shared.FighterNumbers;
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

// The tank's whisps: spirits that cast skills of their own for their master.
internal static class WhispSummonSkills
{
    internal static readonly int[] SummonMp4 = [110, 120, 130, 140, 150, 160, 180, 200];

    /// <summary>
    /// Mana for the first eight rungs, the same for every summon built by All.
    /// </summary>
    private static readonly int[] SummonMp = [50, 54, 58, 66, 76, 84, 92, 100];
    /// <summary>
    /// SP for the three summons with the dearer ladder; the others use EightRungSp.
    /// </summary>
    private static readonly int[] LaterSp = [35000, 50000, 81000, 120000, 190000, 320000, 650000, 880000];

    /// <summary>
    /// Healing Whisp is the only one here with two skills, and the slow heal stands first as its
    /// main one.
    /// </summary>
    internal static SkillDef[] All() =>
    [
        WhispSummon(TauntingWhisp, "Taunting Whisp",
            "Calls a whisp that shrieks your enemies onto you.", [WhispTaunt], WhispSummonRungs(EightRungSp)),
        WhispSummon(CharmingWhisp, "Charming Whisp",
            "Calls a whisp that lures your enemies to you.", [WhispCharm], WhispSummonRungs(EightRungSp)),
        WhispSummon(ArmorBreakingWhisp, "Armor Breaking Whisp",
            "Calls a whisp that frays your enemies' guard.", [WhispArmorBreak], WhispSummonRungs(EightRungSp)),
        WhispSummon(BindingWhisp, "Binding Whisp",
            "Calls a whisp that pins your enemies where they stand.", [WhispBind], WhispSummonRungs(LaterSp)),
        WhispSummon(WeaponBreakingWhisp, "Weapon Breaking Whisp",
            "Calls a whisp that blunts your enemies' weapons.", [WhispWeaponBreak], WhispSummonRungs(LaterSp)),
        WhispSummon(HealingWhisp, "Healing Whisp",
            "Calls a whisp that tends its master's wounds.", [WhispHeal, WhispQuickHeal], WhispSummonRungs(LaterSp)),
        WhispMasteryDef(),
    ];

    // Of the whisp's skills the first is its main one.
    internal static SkillDef WhispSummon(string id, string name, string description, string[] whispSkills, SkillLevel[] levels) =>
        new(id, name, BaseClass.Fighter, SkillEffect.None)
        {
            Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly,
            MpCost = levels[0].MpCost, CastTicks = 10, CooldownTicks = 300, DurationTicks = 12000, SpCost = levels[0].SpCost,
            ConsumableId = ItemCatalog.SkillStone, ConsumableAmount = 4,
            SummonsWhisp = whispSkills,
            Description = description,
            Levels = levels,
        };

    /// <summary>
    /// Only the SP of the first eight rungs depends on the argument, which needs at least eight
    /// entries. The other eight take SP and gold from T4Rungs and mana from SummonMp4.
    /// </summary>
    private static SkillLevel[] WhispSummonRungs(int[] sp) =>
    [
        .. Rungs(SummonMp.Length, i => new() { MpCost = SummonMp[i], SpCost = sp[i] }),
        .. T4Rungs(8, 2, (i, fourthSp, gold) => new() { MpCost = SummonMp4[i], SpCost = fourthSp, GoldCost = gold }),
    ];

    /// <summary>
    /// The slots count whisps beyond the first: 1 makes two and 2 makes three. The second rung
    /// states the full number and not one more on top of the first.
    /// </summary>
    private static SkillDef WhispMasteryDef()
    {
        const string Two = "You may keep two whisps at once.";
        // The fourth class price of the second rung, the only one here that costs gold.
        var (fourthSp, fourthGold) = F4(7, 1);
        return new(WhispMastery, "Whisp Mastery", BaseClass.Fighter, SkillEffect.None)
        {
            Category = SkillCategory.Passive, SpCost = 120000,
            Passive = Slots(1),
            Description = Two,
            Levels =
            [
                new() { SpCost = 120000, Passive = Slots(1), Description = Two },
                new()
                {
                    SpCost = fourthSp, GoldCost = fourthGold, Passive = Slots(2),
                    Description = "You may keep three whisps at once.",
                },
            ],
        };

        static PassiveEffect Slots(int more) => new() { WhispSlots = more };
    }
}
