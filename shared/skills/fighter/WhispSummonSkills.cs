namespace Game.Shared;

// The tank's whisps: spirits that cast skills of their own for their master.
public static partial class SkillCatalog
{
    public const string TauntingWhisp = "taunting_whisp";
    public const string CharmingWhisp = "charming_whisp";
    public const string ArmorBreakingWhisp = "armor_breaking_whisp";
    public const string BindingWhisp = "binding_whisp";
    public const string WeaponBreakingWhisp = "weapon_breaking_whisp";
    public const string HealingWhisp = "healing_whisp";
    public const string WhispMastery = "whisp_mastery";

    internal static SkillDef[] WhispSummonSkills() =>
    [
        WhispSummon(TauntingWhisp, "Taunting Whisp",
            "Calls a whisp that shrieks your enemies onto you.", [WhispTaunt], WhispSummonRungs(WhispSpA)),
        WhispSummon(CharmingWhisp, "Charming Whisp",
            "Calls a whisp that lures your enemies to you.", [WhispCharm], WhispSummonRungs(WhispSpA)),
        WhispSummon(ArmorBreakingWhisp, "Armor Breaking Whisp",
            "Calls a whisp that frays your enemies' guard.", [WhispArmorBreak], WhispSummonRungs(WhispSpA)),
        WhispSummon(BindingWhisp, "Binding Whisp",
            "Calls a whisp that pins your enemies where they stand.", [WhispBind], WhispSummonRungs(WhispSpB)),
        WhispSummon(WeaponBreakingWhisp, "Weapon Breaking Whisp",
            "Calls a whisp that blunts your enemies' weapons.", [WhispWeaponBreak], WhispSummonRungs(WhispSpB)),
        WhispSummon(HealingWhisp, "Healing Whisp",
            "Calls a whisp that tends its master's wounds.", [WhispHeal, WhispQuickHeal], WhispSummonRungs(WhispSpB)),
        WhispMasteryDef(),
    ];

    // Of the whisp's skills the first is its main one.
    private static SkillDef WhispSummon(string id, string name, string description, string[] whispSkills, SkillLevel[] levels) =>
        new(id, name, BaseClass.Fighter, SkillEffect.None)
        {
            Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly,
            MpCost = levels[0].MpCost, CastTicks = 10, CooldownTicks = 300, DurationTicks = 12000, SpCost = levels[0].SpCost,
            ConsumableId = ItemCatalog.SkillStone, ConsumableAmount = 4,
            SummonsWhisp = whispSkills,
            Description = description,
            Levels = levels,
        };

    private static SkillLevel[] WhispSummonRungs(int[] sp) =>
    [
        ..Rungs(WhispMp.Length, i => new() { MpCost = WhispMp[i], SpCost = sp[i] }),
        ..T4Rungs(8, 2, (i, fourthSp, gold) => new() { MpCost = TankFourthWhispMp[i], SpCost = fourthSp, GoldCost = gold }),
    ];

    private static SkillDef WhispMasteryDef()
    {
        const string Two = "You may keep two whisps at once.";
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
