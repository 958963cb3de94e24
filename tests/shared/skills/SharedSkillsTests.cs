/*
 * Checks the parts of the skill catalog that serve particular groups: sigils, monster spells,
 * mentor blessings, cast forms, staff menus, buff slots and old weapon masteries. Some tests pin
 * single ids, while others walk a list in the catalog and compare two skills that must agree, such
 * as a cast and the buff it applies. The mastery theory builds its own skill from a profile and
 * asks it about one weapon type after another.
 */
using System.Numerics;

namespace Game.Shared.Tests;

public class SharedSkillsTests
{
    [Fact]
    public void EveryFlavourHasASigilForEverySlot()
    {
        // The order of the sigils counts here, not only which ones belong to the group.
        Assert.Equal(["soul_sigil", "spirit_sigil", "immortality_sigil"], SkillCatalog.SigilsOfGroup(SkillCatalog.SigilFlavour.Buffer));
        Assert.Equal(SkillCatalog.SigilFlavour.Buffer, SkillCatalog.SigilGroupOf(Discipline.Warchanter));
        Assert.Equal(SkillCatalog.SigilFlavour.Rogue, SkillCatalog.SigilGroupOf(Discipline.Sharpshooter));
        Assert.Null(SkillCatalog.SigilOf("sigil_fury_haste"));
        Assert.True(SkillCatalog.SigilGroupUnlocked(5, SkillCatalog.SigilFlavour.Buffer));
        Assert.False(SkillCatalog.SigilGroupUnlocked(5, SkillCatalog.SigilFlavour.Warrior));
    }

    /// <summary>
    /// Spell levels stop at both ends: a mob of level 0 still casts at 1, and one of level 200 at
    /// 13. The first step up comes between mob levels 15 and 16.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(15, 1)]
    [InlineData(16, 2)]
    [InlineData(84, 12)]
    [InlineData(200, 13)]
    public void MonstersCastAtTheirLevel(int mobLevel, int spellLevel) =>
        Assert.Equal(spellLevel, SkillCatalog.MobSpellLevel(mobLevel));

    [Fact]
    public void MentorsPassOnTheBuffersWares()
    {
        foreach (var id in SkillCatalog.MentorBlessingIds)
        {
            // Leads from the mentor's blessing to the shelf skill it copies. The expected text is
            // never null, so a missing mentor skill fails instead of matching a missing name.
            var sold = SkillCatalog.Get(SkillCatalog.MentorBlessingShelf(id));
            Assert.Equal($"Mentor Blessing: {sold?.Name}", SkillCatalog.Get(id)?.Name);
        }
        Assert.False(SkillCatalog.IsMentorBlessing("npc_might"));
    }

    [Fact]
    public void ACastFormAppliesAndDescribesTheRungOfItsLevel()
    {
        foreach (var cast in SkillCatalog.AllSkills.Where(IsCastForm))
            for (var level = 1; level <= cast.MaxLevel; level++)
            {
                // Single demands exactly one child buff per level. A cast with none or two at some
                // level fails here.
                var rung = SkillCatalog.Get(Assert.Single(cast.ChildBuffsAt(level)!))!;
                // The child's rank must equal the cast's level, and both must show the same text,
                // or players would read about a different rung than the one they get.
                Assert.Equal((level, rung.Description), (rung.Rank, cast.DescriptionAt(level)));
            }

        // Passives may share the prefix, but they are not cast and so are left out.
        static bool IsCastForm(SkillDef skill) =>
            skill.Id.StartsWith("cast_", StringComparison.Ordinal) && skill.Category != SkillCategory.Passive;
    }

    [Fact]
    public void StaffFindEveryBlessingInItsDrawer()
    {
        Assert.Contains("Might", Names(SkillCatalog.AdminBuffDrawer.Single));
        Assert.Contains("Harmony of Swift", Names(SkillCatalog.AdminBuffDrawer.Harmony));
        Assert.Equal(SkillCatalog.AdminBuffDrawer.Group, SkillCatalog.DrawerOf(SkillCatalog.Get("npc_speed")!));

        static IEnumerable<string> Names(SkillCatalog.AdminBuffDrawer drawer) =>
            SkillCatalog.AdminBuffMenu(drawer).Select(entry => entry.Name);
    }

    /// <summary>
    /// The prefix does not decide: buff_atk_phys_3 takes a slot and buff_dash_c does not.
    /// </summary>
    [Theory]
    [InlineData("npc_might", true)]
    [InlineData("buff_atk_phys_3", true)]
    [InlineData("npc_speed", true)]
    [InlineData("pot_patk_c", false)]
    [InlineData("buff_dash_c", false)]
    public void LongBuffsTakeASlot(string id, bool takesSlot) =>
        Assert.Equal(takesSlot, SkillCatalog.OccupiesBuffSlot(SkillCatalog.Get(id)!));

    [Theory]
    [InlineData("caster", WeaponType.Sword | WeaponType.TwoHandedSword | WeaponType.Blunt | WeaponType.TwoHandedBlunt)]
    [InlineData("buffer", WeaponType.Bow | WeaponType.Blunt | WeaponType.TwoHandedBlunt)]
    [InlineData("two hands", WeaponType.TwoHandedSword | WeaponType.TwoHandedBlunt)]
    [InlineData("rogue", WeaponType.Dual | WeaponType.Bow)]
    public void AnOldWeaponMasteryHelpsWithItsWeaponsOnly(string kind, WeaponType helped)
    {
        // The bonus is 10, as are dualAtk and bowAtk for the rogue, so one expected number serves
        // all four kinds.
        var bonus = new PassiveEffect { PhysAtk = 10 };
        var profile = kind switch
        {
            "caster" => SkillCatalog.CasterMastery(bonus),
            "buffer" => SkillCatalog.BufferMastery(bonus),
            "two hands" => SkillCatalog.TwoHand(bonus),
            _ => SkillCatalog.RogueWM(critDmg: 5, acc: 4, critRate: 0.1f, atkSpd: 0.2f, dualAtk: 10, bowAtk: 10),
        };
        var mastery = SkillCatalog.WeaponMasteryPassive("old", "Old", BaseClass.Fighter, "Helps.", profile);
        // WeaponType is a set of flags. Counting bits drops names that stand for several weapons
        // and keeps single ones, along with a zero value if there is one, for which the expected
        // bonus is 0.
        foreach (var weapon in Enum.GetValues<WeaponType>().Where(type => BitOperations.PopCount((uint)type) <= 1))
            Assert.Equal((helped & weapon) != 0 ? 10 : 0, mastery.WeaponMasteryAt(1)!.Value.For(weapon).PhysAtk);
    }
}
