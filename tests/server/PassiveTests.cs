/*
 * Checks passive skills in three ways: that their bonuses appear exactly with the right equipment,
 * that those with a chance or a charge really fire, and that an exception in one call leaves the
 * next ones working. The first test compares a player's bonuses with and without each skill and
 * holds the difference against Pays, which derives the expectation from the skill's definition.
 * Wear and Describe both refresh the sheet, because items and skills are written directly to the
 * character. The tests for firing watch the player's running effects and TriggersAgainAt instead.
 */
using System.Reflection;
using Game.Shared;

namespace Game.Server.Tests;

/// <summary>What somebody has paid for and never casts.</summary>
public sealed class PassiveTests
{
    /// <summary>
    /// The empty id means that nothing is worn in that place; Wear passes over it.
    /// </summary>
    private static readonly string[] Weapons = ["", "sword1h_t20", "sword2h_t20", "wand_t20", "staff_t20", "duals_t20", "bow_t20"];
    private static readonly string[] Bodies = ["", "robe_t20", "light_t20", "heavy_t20"];
    /// <summary>
    /// Reflection takes in all public properties of Bonuses, so a newly added one is compared
    /// without a change here.
    /// </summary>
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
                        // Wear returns false if the set cannot be worn as a whole, and such a
                        // combination is left out.
                        if (!Wear(player, weapon, body, shield))
                            continue;
                        player.Character.Skills.Clear();
                        // The measure for this outfit, taken without a skill; it has to be taken
                        // anew for each outfit, as the items give bonuses too.
                        var bare = Describe(player);
                        foreach (var skill in Learnable.Passives.Where(skill => skill.Class == baseClass))
                        {
                            player.Character.Skills.Clear();
                            player.Character.Skills[skill.Id] = skill.MaxLevel;
                            // This reads as (changed) != (expected), since the operator groups
                            // from the left. A fault is thus either a bonus without its conditions
                            // or met conditions without a bonus.
                            if (Describe(player) != bare != Pays(skill, player.Outfit))
                                faults.Add($"{skill.Id} with {weapon}, {body}, {shield}");
                        }
                    }
        }
        Assert.Empty(faults);
    }

    [Fact]
    public void ThoseThatFireByThemselvesFire()
    {
        using var realm = new TestRealm();
        var silent = new List<string>();
        foreach (var skill in Learnable.Passives.Where(skill => skill.ProcChance > 0 || skill.Charge != null))
        {
            var player = realm.Enter(baseClass: skill.Class);
            // Skills that fire on being hurt need blows that do hurt, so only their owners go
            // without god mode.
            player.Character.GodMode = !skill.ProcOnDamaged;
            // Takes the first weapon in the list that the skill accepts. The bare hand comes
            // first, so a skill without requirements is tried unarmed.
            Wear(player, Weapons.First(id => WeaponTypes.Satisfies(ItemCatalog.Get(id)?.WeaponType ?? 0, skill.RequiredWeapon, skill.RequiredHands)));
            player.Character.Skills["holy_ray"] = 1;
            player.Character.Skills[skill.Id] = skill.MaxLevel;
            player.RefreshSheet();
            var foe = realm.AddFoe(player.X + 20, player.Y, MobRole.Mage);
            // It strikes more often than it could cast.
            foe.Effects.Add(SkillCatalog.Get(SkillCatalog.WordOfUnmaking)!, 1, realm.World.Tick, Effect.Never);
            realm.Realm.Fighting.Attack(player, foe.Id);
            // Counted before the loop, so that effects which run already are not taken for a
            // trigger.
            var runs = player.Effects.Running.Count;
            // Firing shows in one of two ways: another number of running effects or an entry in
            // TriggersAgainAt. After 5000 ticks without either, the skill counts as silent.
            for (var tick = 0; tick < 5000 && player.Effects.Running.Count == runs && player.TriggersAgainAt.Count == 0; tick++)
            {
                // Refilled on each tick, so that the player neither dies nor runs out of mana
                // before a rare chance comes up.
                player.SetHp(player.Stats.MaxHp);
                player.SetMp(player.Stats.MaxMp);
                if (skill.ProcOnMagicCast)
                {
                    player.ReusableAt.Clear();
                    realm.Realm.Casting.UseSkill(player, "holy_ray", foe.Id);
                }
                // Makes the next swing of both sides due at once, which packs as many chances as
                // possible into the ticks.
                player.NextSwingAt = foe.NextSwingAt = 0;
                realm.Step();
            }
            // A skill that puts an effect with a duration on its owner must also have that effect
            // running. One without such an effect, or with a duration of 0, passes here.
            var lasting = SkillText.ProcRung(skill.ProcSelfRungs, skill.MaxLevel) is not { } own || own.DurationTicks == 0 || player.Effects.Runs(own);
            if ((player.TriggersAgainAt.Count == 0 && player.Effects.Running.Count == runs) || !lasting)
                silent.Add(skill.Id);
            // The realm serves all skills in turn, so each pair is removed before the next one
            // enters.
            realm.World.Remove(foe);
            realm.World.Remove(player);
        }
        Assert.Empty(silent);
    }

    [Fact]
    public void AnErrorInOneStopsNoFurtherOnes()
    {
        using var realm = new TestRealm();
        var procs = new Procs(realm.World, realm.Realm.Parties, realm.Realm.Impact);
        var player = realm.Enter();
        Wear(player, "duals_t20");
        foreach (var skill in Learnable.Passives.Where(skill => skill is { ProcChance: > 0, ProcOnDamaged: false, ProcOnMagicCast: false }))
            player.Character.Skills[skill.Id] = 1;
        player.RefreshSheet();
        var foe = realm.AddFoe(player.X, player.Y);
        // The null attacker forces an exception inside this Procs. The strikes below go through
        // the same object, so anything left half done by the exception would show there.
        Assert.Throws<NullReferenceException>(() => procs.SpellCast(null!, foe));
        for (var i = 0; i < 1000; i++)
            procs.Struck(new(player, foe, 1, CombatOutcome.Hit));
        Assert.NotEmpty(player.TriggersAgainAt);
    }

    // By the skill's own words: its requirements, and the weights and weapons for which its masteries give anything.
    private static bool Pays(SkillDef skill, Outfit outfit)
    {
        var level = skill.MaxLevel;
        if (!WeaponTypes.Satisfies(outfit.WeaponType, skill.RequiredWeapon, skill.RequiredHands))
            return false;
        // The armour mastery is read from its descriptive lines: the part before the colon must
        // name the weight that is worn, or "No armor" if there is none.
        var armour = skill.ArmorMasteryAt(level) is { } mastery
            && SkillText.ArmorMastery(mastery).Exists(line => line.Split(':')[0].Contains(outfit.Weight == ArmorWeight.None ? "No armor" : outfit.Weight.ToString()));
        if (skill.Id == SkillCatalog.MagicSwing)
            return true;
        // One of three grounds is enough: the armour mastery, a passive whose armour and shield
        // conditions hold, or a weapon mastery. The last counts for any weapon that got past the
        // first check if PayHighestGatedRung is set, and otherwise only if it gives this weapon
        // type something.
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
        // The bag was emptied first, so equal counts mean that the whole set is on. With no items
        // at all, 0 equals 0 and the result is true.
        return player.Bag.Worn.Count() == player.Bag.Items.Count;
    }

    private static string Describe(Player player)
    {
        player.RefreshSheet();
        return string.Join(' ', Everything.Select(property => property.GetValue(player.Bonuses)));
    }
}
