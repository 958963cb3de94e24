using System.Reflection;
using Game.Shared;

namespace Game.Server.Tests;

/// <summary>Skills that are cast, each on a small stage: a foe, a wounded friend, somebody hidden and somebody fallen.</summary>
public sealed class ActiveSkillTests
{
    private const float Far = TestRealm.Far;
    private static readonly PropertyInfo[] Numbers = typeof(Bonuses).GetProperties();

    [Fact]
    public async Task EachDoesSomethingThatAClientSees()
    {
        using var realm = new TestRealm();
        realm.StopRecovery();
        var stage = new Stage(realm);
        Assert.NotNull(await stage.Play(SkillCatalog.Get(SkillCatalog.Strike)!, cast: false));
        var idle = new List<string>();
        foreach (var skill in Learnable.Actives)
        {
            var fault = "";
            // Blows miss and curses are resisted.
            for (var attempt = 0; fault != null && attempt < 40; attempt++)
                fault = await stage.Play(skill);
            if (fault != null)
                idle.Add($"{skill.Id}: {fault}");
        }
        Assert.Empty(idle);
    }

    [Fact]
    public async Task SoDoesWhateverIsDrunkOrRead()
    {
        using var realm = new TestRealm();
        realm.StopRecovery();
        var stage = new Stage(realm);
        var idle = new List<string>();
        foreach (var item in ItemCatalog.AllItems.Where(def => SkillCatalog.Get(def.UseSkillId) != null).DistinctBy(def => def.UseSkillId))
            if (await stage.Play(SkillCatalog.Get(item.UseSkillId)!, item: item) is { } fault)
                idle.Add($"{item.Id}: {fault}");
        Assert.Empty(idle);
    }

    private sealed class Stage
    {
        private readonly TestRealm realm;
        private readonly Player caster, friend, hidden, fallen;

        public Stage(TestRealm realm)
        {
            this.realm = realm;
            (caster, friend, hidden, fallen) = (realm.Enter(), realm.Enter(), realm.Enter(), realm.Enter());
            foreach (var member in (Player[])[friend, fallen])
            {
                realm.Realm.Parties.Invite(caster, member);
                realm.Realm.Parties.Respond(member, accept: true);
            }
        }

        /// <returns>Null if it did something; else what came of it.</returns>
        public async Task<string?> Play(SkillDef skill, bool cast = true, ItemDef? item = null)
        {
            var foe = Set(skill);
            var target = skill.Resurrect ? fallen : SkillImpact.IsHostile(skill) || skill.ChargesToTarget ? foe : (Creature)friend;
            if (item != null)
                caster.Bag.Add(item.Id, 1);
            var (mp, hp, items) = (caster.Mp, caster.Hp, caster.Bag.Items.Sum(item => item.Quantity));
            var before = Describe(foe);
            await realm.Told(caster);
            if (item != null)
                realm.Realm.Casting.Order(caster, skill, 1, target.Id, item.Id);
            else if (cast)
                realm.Realm.Casting.UseSkill(caster, skill.Id, target.Id);
            var seen = false;
            for (var tick = 0; tick < 30 && !seen; tick++)
            {
                realm.Step(caster.Cast != null ? 5 : 1);
                seen = Describe(foe) != before;
            }
            realm.World.Remove(foe);
            var told = await realm.Told(caster);
            told.AddRange(await realm.Told(fallen));
            if (seen || told.Exists(push => push.Payload switch
                {
                    TrapList { Traps.Length: > 0 } => skill.PlacesTrap,
                    TotemList { Totems.Length: > 0 } => skill.PlacesTotem,
                    WhispList { Whisps: { } whisps } => whisps.Any(whisp => whisp.SummonSkillId == skill.Id),
                    ResurrectOffer => skill.Resurrect,
                    _ => false,
                }))
                return null;
            var words = string.Join(" ", told.Select(push => push.Payload).OfType<ChatMessage>().Select(line => line.Text));
            return (caster.Mp, caster.Hp, caster.Bag.Items.Sum(item => item.Quantity)) == (mp, hp, items) ? $"refused: {words}" : $"took its price for nothing. {words}";
        }

        private Mob Set(SkillDef skill)
        {
            var level = skill.MaxLevel;
            foreach (var player in (Player[])[caster, friend, hidden, fallen])
            {
                player.Effects.Clear();
                player.Character.Items.Clear();
                player.Carried = false;
                player.Cast = null;
                player.StopActing();
                player.ReusableAt.Clear();
                player.MoveState = MoveState.Running;
                player.JumpTo(Far, Far);
                player.Revive(player.Stats.MaxHp);
                player.RefreshSheet();
            }
            Dress(skill);
            caster.Character.Skills.Clear();
            caster.Character.Skills[skill.Id] = level;
            foreach (var wounded in (Player[])[caster, friend])
            {
                wounded.Effects.Add(SkillCatalog.Get("poison_trap")!, 1, realm.World.Tick);
                wounded.RefreshSheet();
                wounded.SetHp((int)(wounded.Stats.MaxHp * 0.25f));
                wounded.SetMp(wounded.Stats.MaxMp / 2);
            }
            caster.Character.GodMode = friend.Character.GodMode = true;
            hidden.Effects.Add(SkillCatalog.Get("vanish")!, 1, realm.World.Tick);
            fallen.Die();

            var foe = realm.AddFoe(Far + (skill.MinChargeDistance > 0 ? 200 : 35), Far);
            foe.Effects.Add(SkillCatalog.Get("cast_def_phys")!, 1, realm.World.Tick);
            foe.RefreshSheet();
            // Only what taunts may turn it around.
            foe.Anger(skill.TauntPower > 0 ? friend : caster, 2000, realm.World);
            return foe;
        }

        private void Dress(SkillDef skill)
        {
            var weapon = ItemCatalog.AllItems.First(def => def is { Slot: EquipSlot.Weapon, ItemLevel: 80 } && WeaponTypes.Satisfies(def.WeaponType, skill.RequiredWeapon, skill.RequiredHands));
            var shield = skill.RequiredShield == ShieldGate.Required;
            if (shield)
                weapon = ItemCatalog.Get("sword1h_t80")!;
            foreach (var id in (string[])[weapon.Id, "heavy_t80", .. shield ? ["shield_t80"] : Array.Empty<string>()])
            {
                caster.Bag.Add(id, 1);
                caster.Bag.Wear(caster.Bag.Items[^1], ItemCatalog.Get(id)!);
            }
            if (skill.ConsumableId != "")
                caster.Bag.Add(skill.ConsumableId, 20);
            caster.RefreshSheet();
        }

        // Leaves out what any cast changes: mana and health paid, and where everybody walks.
        private string Describe(Mob foe) => string.Join('\n',
            foe.Hp < foe.Stats.MaxHp, foe.Mp < foe.Stats.MaxMp, foe.Enemy == caster, foe.Carried, Of(foe),
            caster.Hp > caster.Stats.MaxHp * 0.251f, caster.Mp > caster.Stats.MaxMp / 2, caster.DistanceTo(Far, Far) > 60, caster.MoveState, caster.Character.SkillPoints, Of(caster),
            friend.Hp > friend.Stats.MaxHp * 0.26f, friend.Mp > friend.Stats.MaxMp * 0.51f, Of(friend), Of(hidden));

        private static string Of(Creature creature)
        {
            var effects = creature.Effects;
            return string.Join(' ', Numbers.Select(number => number.GetValue(creature.Bonuses)))
                + $" {effects.Root} {effects.Stun} {effects.Hidden} {effects.Unnoticed} {effects.FrozenHealth} {effects.Drift?.Key}"
                + string.Join(' ', effects.Running.Select(effect => (effect.Skill.SilencePhysical, effect.Skill.SilenceMagical, effect.Skill.KeepsBuffsOnDeath, effect.DamagePerSecond,
                    effect.Skill.ProcChance > 0, effect.Skill.Charge != null ? effect.Stacks : 0, effect.Skill.VulnerableToWeapon,
                    effect.Flags & (SkillEffect.AnyDot | SkillEffect.ManaShield | SkillEffect.Shield))));
        }
    }
}
