using System.Reflection;
using Game.Shared;

namespace Game.Server.Tests;

/// <summary>What somebody has paid for and never casts.</summary>
public sealed class PassiveTests
{
    private static readonly string[] Weapons = ["", "sword1h_t20", "sword2h_t20", "wand_t20", "staff_t20", "duals_t20", "bow_t20"];
    private static readonly string[] Bodies = ["", "robe_t20", "light_t20", "heavy_t20"];
    private static readonly PropertyInfo[] Everything = typeof(Bonuses).GetProperties();

    [Fact]
    public void EachChangesItsOwnerExactlyWhileItsConditionsHold()
    {
        using var realm = new TestRealm();
        var faults = new List<string>();
        foreach (var baseClass in Enum.GetValues<BaseClass>())
        {
            var player = realm.Enter(baseClass: baseClass);
            foreach (var weapon in Weapons)
                foreach (var body in Bodies)
                    foreach (var shield in (string[])["", "shield_t20"])
                    {
                        if (!Wear(player, weapon, body, shield))
                            continue;
                        player.Character.Skills.Clear();
                        var bare = Describe(player);
                        foreach (var skill in Learnable.Passives.Where(skill => skill.Class == baseClass))
                        {
                            player.Character.Skills.Clear();
                            player.Character.Skills[skill.Id] = skill.MaxLevel;
                            if (Describe(player) != bare != Pays(skill, player.Outfit))
                                faults.Add($"{skill.Id} with {weapon}, {body}, {shield}");
                        }
                    }
        }
        Assert.Empty(faults);
    }

    // By the skill's own words: its requirements, and the weights and weapons for which its masteries give anything.
    private static bool Pays(SkillDef skill, Outfit outfit)
    {
        var level = skill.MaxLevel;
        if (!WeaponTypes.Satisfies(outfit.WeaponType, skill.RequiredWeapon, skill.RequiredHands))
            return false;
        var armour = skill.ArmorMasteryAt(level) is { } mastery
            && SkillText.ArmorMastery(mastery).Exists(line => line.Split(':')[0].Contains(outfit.Weight == ArmorWeight.None ? "No armor" : outfit.Weight.ToString()));
        return armour
            || skill.PassivesAt(level).Any(passive => ArmorGate.Satisfies(outfit.Weight, outfit.Shield != null, passive.RequiredArmor, passive.RequiresShield ? ShieldGate.Required : ShieldGate.Any))
            || (skill.WeaponMasteryAt(level) is { } weapons && (skill.PayHighestGatedRung || weapons.For(outfit.WeaponType) != default));
    }

    private static bool Wear(Player player, params string[] items)
    {
        player.Character.Items.Clear();
        foreach (var id in items.Where(id => id.Length > 0))
        {
            Assert.True(player.Bag.Add(id, 1), id);
            player.Bag.Wear(player.Bag.Items[^1], ItemCatalog.Get(id)!);
        }
        player.RefreshSheet();
        return player.Bag.Worn.Count() == player.Bag.Items.Count;
    }

    private static string Describe(Player player)
    {
        player.RefreshSheet();
        return string.Join(' ', Everything.Select(property => property.GetValue(player.Bonuses)));
    }
}
