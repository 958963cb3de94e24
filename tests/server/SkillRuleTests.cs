/*
 * Checks the rules around skills: stances, channels, queued orders, stacking, refusals, mana,
 * death and revival, sneaking and learning. xUnit creates the class anew for each test, so every
 * test has its own realm and player, and Dispose ends the realm. Learn writes a skill and a weapon
 * straight to the player, and Use casts and lets time pass. Results are read from the creatures or
 * from realm.Told, which gives the messages sent to a player. Tests that need the answer of a cast
 * call UseSkill themselves.
 */
using Game.Shared;

namespace Game.Server.Tests;

/// <summary>What skills promise beyond their damage.</summary>
public sealed class SkillRuleTests : IDisposable
{
    private readonly TestRealm realm = new();
    private readonly Player player;

    public SkillRuleTests()
    {
        player = realm.Enter();
        // Without natural recovery, hit points and mana change only through what a test does,
        // which lets some tests compare exact numbers.
        realm.StopRecovery();
    }

    public void Dispose() => realm.Dispose();

    [Fact]
    public void AStanceTakesItsPriceUntilItIsPressedAgainOrCannotBePaid()
    {
        Learn("parry", "sword2h_t80");
        Use("parry");
        // Read after Use, which has refilled the mana and let 30 ticks pass; the 20 ticks below
        // therefore measure the running price alone.
        var mana = player.Mp;
        var defence = player.Stats.PDef;
        realm.Step(20);
        Assert.InRange(mana - player.Mp, 10, 20);
        Use("parry");
        Assert.True(player.Stats.PDef < defence);

        // The third press turns the stance on again. With 5 mana left it cannot be paid for long,
        // and after 10 ticks no effect may be running.
        Use("parry");
        player.SetMp(5);
        realm.Step(10);
        Assert.Empty(player.Effects.Running);
    }

    [Theory]
    [InlineData("")]
    [InlineData("demon_drain")]
    [InlineData("holy_ray")]
    public async Task ACriticalBlowHurtsMuchMore(string skill)
    {
        if (skill != "")
            Learn(skill, "sword1h_t40");
        player.Character.GodMode = true;
        // Both rates are forced so that 100 rounds bring critical blows as well as plain hits.
        // Average throws on an empty sequence, so the comparison needs at least one of each.
        player.Forced.Set("crate", 500, speed: false);
        player.Forced.Set("mcrate", 500, speed: false);
        player.RefreshSheet();
        var foe = realm.AddFoe(player.X + 20, player.Y);
        for (var i = 0; i < 100; i++)
        {
            if (skill == "")
                realm.Realm.Fighting.Attack(player, foe.Id);
            Use(skill, foe);
        }
        // Only the player's own blows with the tested skill are grouped by outcome, because the
        // foe strikes back and its blows are told to the player too.
        var blows = (await realm.Told(player)).Select(told => told.Payload).OfType<CombatEvent>().Where(blow => blow.AttackerId == player.Id && blow.SkillId == skill).ToLookup(blow => blow.Outcome, blow => blow.Damage);
        Assert.True(blows[CombatOutcome.Crit].Average() > 1.5 * blows[CombatOutcome.Hit].Average());
    }

    [Fact]
    public async Task AChannelStrikesForEachOfItsShots()
    {
        Learn("waraoe_wirlwind", "staff_t80");
        player.Character.GodMode = true;   // both strike back
        // Two foes stand close on opposite sides and the third 400 away. Each near one must take
        // all 10 strokes and the far one none.
        var foes = (Mob[])[realm.AddFoe(player.X + 30, player.Y), realm.AddFoe(player.X - 30, player.Y), realm.AddFoe(player.X + 400, player.Y)];
        Use("waraoe_wirlwind", foes[0]);
        realm.Step(40);
        var strokes = (await realm.Told(player)).Select(told => told.Payload).OfType<CombatEvent>().Where(blow => blow.SkillId == "waraoe_wirlwind_stroke").ToArray();
        Assert.Equal([10, 10, 0], foes.Select(foe => strokes.Count(stroke => stroke.TargetId == foe.Id)));
        // Each as strong as the skill that they belong to.
        Assert.All(strokes.Where(stroke => stroke.Outcome == CombatOutcome.Hit), stroke => Assert.InRange(stroke.Damage, 200, int.MaxValue));
    }

    [Fact]
    public async Task AnAttackOrderedDuringACastFollowsIt()
    {
        Learn("waraoe_wirlwind", "staff_t80");
        player.Character.GodMode = true;
        var foe = realm.AddFoe(player.X + 30, player.Y);
        // One tick leaves the cast underway, which is the moment at which the attack has to be
        // accepted.
        Use("waraoe_wirlwind", foe, ticks: 1);
        Assert.True(realm.Realm.Fighting.Attack(player, foe.Id));
        realm.Step(70);
        var blows = (await realm.Told(player)).Select(told => told.Payload).OfType<CombatEvent>().Where(blow => blow.AttackerId == player.Id).ToArray();
        // All 10 strokes prove that the order did not break off the channel. The last blow carries
        // no skill, so the ordinary attack came after it.
        Assert.Equal(10, blows.Count(blow => blow.SkillId == "waraoe_wirlwind_stroke"));
        Assert.Equal("", blows[^1].SkillId);
    }

    [Fact]
    public async Task ASkillOrderedDuringAnotherFollowsItUnlessThatIsCancelled()
    {
        Learn("resurrection");
        Learn("cast_def_phys");
        var fallen = realm.Enter();
        fallen.Die();
        // The cancelled round has to come first: it expects no effect, and the blessing of the
        // other round would still be running. The fallen player accepts no offer, stays dead and
        // so serves as target in both.
        foreach (var cancelled in new[] { true, false })
        {
            Use("resurrection", fallen, ticks: 1);
            Assert.True(realm.Realm.Casting.UseSkill(player, "cast_def_phys", null));
            // Cancelling ends the running cast and must drop the waiting skill with it.
            if (cancelled)
                realm.Realm.Casting.Cancel(player);
            realm.Step(150);
            Assert.Equal(cancelled ? 0 : 1, player.Effects.Running.Count);
        }

        player.Die();
        // Reads off the earlier messages, so that the refusal below is the one found.
        await realm.Told(player);
        Assert.False(realm.Realm.Casting.UseSkill(player, "cast_def_phys", null));
        Assert.Contains(await realm.Told(player), told => told.Payload is ChatMessage { Text: "You are dead." });
    }

    [Fact]
    public async Task WhoeverFightsWithSkillsAloneIsHelpedToo()
    {
        var mage = realm.Enter(baseClass: BaseClass.Mage);
        var foe = realm.AddFoe(mage.X + 200, mage.Y);
        mage.Character.Skills["holy_ray"] = 1;
        // The mage has done nothing yet, so there is nobody to help against. The same call after
        // the cast finds the foe, although the mage gave no order to attack.
        realm.Realm.Fighting.Assist(player, mage.Id);
        Assert.Null(player.Enemy);
        realm.Realm.Casting.UseSkill(mage, "holy_ray", foe.Id);
        realm.Step(50);
        realm.Realm.Fighting.Assist(player, mage.Id);
        Assert.Equal(foe, player.Enemy);
        Assert.Contains(await realm.Told(player), told => told.Payload is AutoTargetUpdate target && target.TargetId == foe.Id);
    }

    [Fact]
    public void EverybodyKnowsTheWayHomeAndStaysThere()
    {
        var foe = realm.AddFoe(player.X + 300, player.Y);
        Use(SkillCatalog.ReturnSkill, ticks: 1);
        Assert.True(realm.Realm.Fighting.Attack(player, foe.Id));
        // The attack was ordered during the cast. It must neither stop the journey nor pull the
        // player back out of town in the 20 ticks that follow.
        realm.Step(SkillCatalog.Get(SkillCatalog.ReturnSkill)!.CastTicks);
        var home = (player.X, player.Y);
        Assert.True(RegionMap.InTown(player.X, player.Y));
        realm.Step(20);
        Assert.Equal(home, (player.X, player.Y));
    }

    [Fact]
    public void VenomPilesUpUntilItBursts()
    {
        Learn("venom_stab", "duals_t80");
        Learn("venom_burst");
        player.Character.GodMode = true;
        var foe = realm.AddFoe(player.X + 20, player.Y);
        // Find returns null while no stab has landed, and null != 10 keeps the loop going. It ends
        // at ten stacks or after 200 tries.
        for (var i = 0; i < 200 && foe.Effects.Find("venom_stab")?.Stacks != 10; i++)
            Use("venom_stab", foe);
        var venom = foe.Effects.Find("venom_stab")!;
        Assert.Equal((10, 150), (venom.Stacks, venom.DamagePerSecond));
        // Compared with a fresh foe of the same making, since the venom also weakens the attack of
        // its victim.
        Assert.True(foe.Stats.PAtk < realm.AddFoe(0, 0).Stats.PAtk);
        Use("venom_burst", foe);
        Assert.Null(foe.Effects.Find("venom_stab"));
    }

    [Fact]
    public async Task ChargesAreGatheredToTheirLimitAndSpentForPower()
    {
        Learn("warrior_focus", "sword2h_t80");
        Learn("focused_double_slash");
        // Learn has set the highest level; at level 3 the limit is 4 charges. Of the five uses the
        // first four fill it and the fifth brings the message.
        player.Character.Skills["warrior_focus"] = 3;
        for (var i = 0; i < 5; i++)
            Use("warrior_focus");
        Assert.Contains(player.Effects.ToBuffs(realm.World.Tick), buff => buff is { Key: "warrior_focus", Stacks: 4 });
        Assert.Contains(await realm.Told(player), told => told.Payload is ChatMessage { Text: "You hold as much Focus as you can." });

        var foe = realm.AddFoe(player.X + 20, player.Y);
        Use("focused_double_slash", foe);
        // One slash takes three of the four charges. It also lands as two blows, both counted
        // below.
        Assert.Equal(1, player.Effects.Find("warrior_focus")!.Stacks);
        Assert.Equal(2, (await realm.Told(player)).Count(told => told.Payload is CombatEvent { SkillId: "focused_double_slash" }));
    }

    [Fact]
    public void AWeakerBlessingIsRefusedAndCostsNothing()
    {
        Learn("cast_def_phys");
        Use("cast_def_phys");
        // Lowering the level makes the next cast weaker than the blessing that is running.
        player.Character.Skills["cast_def_phys"] = 1;
        Use("cast_def_phys");
        // Use fills the mana before it casts and nothing recovers here, so full mana means that
        // the refused cast took none.
        Assert.Equal(player.Stats.MaxMp, player.Mp);
        Assert.Equal("buff_def_phys_3", Assert.Single(player.Effects.Running).Skill.Id);
    }

    [Fact]
    public void ManaIsGivenToOthersButNeverMade()
    {
        var (friend, restorer) = (realm.Enter(), realm.Enter());
        Learn("restore_mana");
        restorer.Character.Skills["restore_mana"] = 1;
        // The skill is refused for the caster and for another who knows it, so two restorers
        // cannot feed each other. The friend comes last, so the final numbers belong to that cast.
        foreach (var taker in (Player[])[player, restorer, friend])
        {
            taker.SetMp(100);
            // Set after the taker's mana, so the caster has 1000 even when it is the taker itself.
            player.SetMp(1000);
            Assert.Equal(taker == friend, realm.Realm.Casting.UseSkill(player, "restore_mana", taker.Id));
            realm.Step(50);
        }
        // The friend rises from 100 to 240 and the caster falls from 1000 to 860: the same 140, so
        // no mana is created.
        Assert.Equal((240, 860), (friend.Mp, player.Mp));
    }

    [Fact]
    public void PartyHealsReachThePartyInTheirRadius()
    {
        var (near, away, stranger) = (realm.Enter(), realm.Enter(), realm.Enter());
        foreach (var member in (Player[])[near, away])
        {
            realm.Realm.Parties.Invite(player, member);
            realm.Realm.Parties.Respond(member, accept: true);
        }
        // Moved away only after joining. This one fails by distance alone, while the stranger
        // stands near and fails by not being in the party.
        away.JumpTo(player.X - 1200, player.Y);
        Learn("party_heal");
        foreach (var wounded in (Player[])[near, away, stranger])
            wounded.SetHp(100);
        Use("party_heal", ticks: 150);
        Assert.Equal([true, false, false], ((Player[])[near, away, stranger]).Select(wounded => wounded.Hp > 300));
    }

    [Fact]
    public async Task TheFallenRiseWhereTheyLieIfTheyAccept()
    {
        var fallen = realm.Enter();
        fallen.Die();
        Learn("resurrection");
        Use("resurrection", fallen, ticks: 150);
        Assert.Contains(await realm.Told(fallen), told => told.Payload is ResurrectOffer { ExpPct: 1 });
        // The cast only makes an offer; the player stays dead until Answer accepts it.
        Assert.True(fallen.Dead);
        Revivals.Answer(fallen, accept: true);
        // The revived player has 40 percent of the maximum, cut to a whole number: 1001 would give
        // 400. The unchanged X shows that it rises where it fell.
        Assert.Equal((false, (int)(fallen.Stats.MaxHp * 0.4f), TestRealm.Far), (fallen.Dead, fallen.Hp, fallen.X));
    }

    [Fact]
    public void DeathTakesExperienceAndARevivalGivesItsShareBack()
    {
        player.Character.Exp = 1_000_000_000;
        player.SetHp(1);
        var foe = realm.AddFoe(player.X + 20, player.Y);
        foe.Anger(player, 1, realm.World);
        // At most 1000 ticks for the foe to kill a player with a single hit point. Whether it did
        // shows in the range below, as experience is lost only then.
        for (var i = 0; i < 100 && !player.Dead; i++)
            realm.Step(10);
        Assert.InRange(player.Character.Exp, 1, 999_999_999);
        var healer = realm.Enter(baseClass: BaseClass.Mage);
        // At its highest level the revival returns the whole loss, which is why exactly the
        // starting amount is expected.
        healer.Character.Skills["resurrection"] = SkillCatalog.Get("resurrection")!.MaxLevel;
        realm.Realm.Casting.UseSkill(healer, "resurrection", player.Id);
        realm.Step(150);
        Revivals.Answer(player, accept: true);
        Assert.Equal((false, 1_000_000_000), (player.Dead, player.Character.Exp));
    }

    [Fact]
    public async Task ManaPotionsAreNotForFightsBetweenPlayers()
    {
        player.Bag.Add(ItemCatalog.ManaPotion, 1);
        player.SetMp(1);
        // Flagged without end, the player counts as fighting another. The potion must stay in the
        // bag and a message must say so; with the flag at 0 the same potion is used up.
        player.FlaggedUntil = long.MaxValue;
        realm.Realm.Items.Use(player, player.Bag.Items[0].InstanceId, null);
        Assert.Single(player.Bag.Items);
        Assert.Contains(await realm.Told(player), told => told.Payload is ChatMessage);
        player.FlaggedUntil = 0;
        realm.Realm.Items.Use(player, player.Bag.Items[0].InstanceId, null);
        Assert.Empty(player.Bag.Items);
    }

    [Fact]
    public void ABlessingIsLostInPlaceOfAllOthers()
    {
        Learn("undying_will");
        player.Bag.Add(SkillCatalog.Get("undying_will")!.ConsumableId, 2);
        Use("undying_will");
        Learn("cast_def_phys");
        Use("cast_def_phys");
        var foe = realm.AddFoe(player.X + 20, player.Y);
        foe.Anger(player, 1, realm.World);
        for (var i = 0; i < 100 && !player.Dead; i++)
        {
            // Set back to 1 in each round, so that the next blow that lands kills.
            player.SetHp(1);
            realm.Step(10);
        }
        // Two effects were running. Death took undying_will and spared the other one.
        Assert.Equal("buff_def_phys_3", Assert.Single(player.Effects.Running).Skill.Id);
        // Nobody has cast a revival here, so the offer that is accepted comes from the lost
        // blessing.
        Revivals.Answer(player, accept: true);
        Assert.False(player.Dead);
    }

    [Theory]
    [InlineData("prowl", "")]
    [InlineData("vanish", "")]
    public void MonstersOverlookWhoeverSneaks(string skill, string weapon)
    {
        Learn(skill, weapon);
        Use(skill);
        // The foe is added only after the skill is running, so it cannot have noticed the player
        // before.
        var foe = realm.AddFoe(player.X + 150, player.Y, aggressive: true);
        realm.Step(20);
        Assert.Null(foe.Enemy);
        if (skill == "vanish")
            realm.Realm.Fighting.Attack(player, foe.Id); // Anything but walking ends it.
        else
            player.Effects.Clear();
        // The counter-check: once the sneaking has ended, the same foe at the same place does turn
        // on the player, so it was the skill that held it off.
        realm.Step(20);
        Assert.Equal(player, foe.Enemy);
    }

    [Fact]
    public void SkillsThatNeedABottleAreLearnedForOne()
    {
        var character = player.Character;
        (character.SecondClass, character.ThirdClass, character.FourthClass) = ArcherWith("heavy_arrow");
        character.Gold = character.SkillPoints = int.MaxValue;
        Learning.Learn(player, "heavy_arrow");
        // The refused attempt must cost nothing, so the gold is untouched.
        Assert.Equal((false, int.MaxValue), (character.Skills.ContainsKey("heavy_arrow"), character.Gold));
        player.Bag.Add(ItemCatalog.SpBottle, 3);
        Learning.Learn(player, "heavy_arrow");
        // Of three bottles one is left, so the skill cost two.
        Assert.Equal((true, 1), (character.Skills.ContainsKey("heavy_arrow"), player.Bag.Count(ItemCatalog.SpBottle)));
        Learning.LearnAll(player);
        // Learning everything at once must leave out the stat swaps and the sigils, however much
        // gold and how many points there are.
        Assert.DoesNotContain(character.Skills.Keys, id => SkillCatalog.StatSwapOf(id) != null || SkillCatalog.SigilOf(id) != null);
    }

    [Fact]
    public void SkillPointsHaveALimitAndABottleWaitsUntilAllOfItFits()
    {
        var character = player.Character;
        // One point too many: the bottle would bring the total to int.MaxValue + 1, so neither
        // bottle may be used. After the decrement below it fits exactly and one is drunk.
        character.SkillPoints = int.MaxValue - GameConstants.SpBottleSpGranted + 1;
        player.Bag.Add(ItemCatalog.SpBottle, 2);
        Drink();
        Assert.Equal(2, player.Bag.Count(ItemCatalog.SpBottle));
        character.SkillPoints--;
        Drink();
        Assert.Equal((1, int.MaxValue), (player.Bag.Count(ItemCatalog.SpBottle), character.SkillPoints));
        // Experience, unlike the bottle, cannot wait. The 5 points beyond the limit are dropped,
        // and the total must not wrap round to a negative number.
        Rewards.GainExperience(player, exp: 1, skillPoints: 5);
        Assert.Equal(int.MaxValue, character.SkillPoints);

        void Drink()
        {
            realm.Realm.Items.Use(player, player.Bag.Items[0].InstanceId, targetId: null);
            realm.Step(10);
        }
    }

    /// <summary>
    /// Finds a line of human fighter classes that can learn the skill, so the test names no
    /// classes. A third class without a fourth gets 0 in its place, and First throws if no line
    /// teaches the skill.
    /// </summary>
    private (int, int, int) ArcherWith(string skill) => ThirdClassCatalog.All.Values
        .Where(third => ClassCatalog.Get(third.ParentSecondClassId) is { Race: Race.Human, Base: BaseClass.Fighter })
        .Select(third => (third.ParentSecondClassId, third.Id, FourthClassCatalog.ForParent(third.Id)?.Id ?? 0))
        .First(own => ClassLine.Of(Race.Human, BaseClass.Fighter, own.Item1, own.Item2, own.Item3).NextLevelOf(skill, 0) > 0);

    /// <summary>
    /// Gives the highest level without price or class check. The weapon just added is the last in
    /// the bag, hence Items[^1], and the sheet is refreshed at the end because skills and items
    /// were changed directly.
    /// </summary>
    private void Learn(string skill, string weapon = "")
    {
        player.Character.Skills[skill] = SkillCatalog.Get(skill)!.MaxLevel;
        if (weapon != "")
        {
            player.Bag.Add(weapon, 1);
            player.Bag.Wear(player.Bag.Items[^1], ItemCatalog.Get(weapon)!);
        }
        player.RefreshSheet();
    }

    /// <summary>
    /// Clears the cooldowns and fills the mana first, so that repeated casts are not held up by
    /// either; a test that needs little mana must set it after this call. The answer of UseSkill is
    /// ignored, so a refusal shows only in its results. A small number of ticks leaves the cast
    /// underway.
    /// </summary>
    private void Use(string skill, Creature? target = null, int ticks = 30)
    {
        player.ReusableAt.Clear();
        player.SetMp(player.Stats.MaxMp);
        realm.Realm.Casting.UseSkill(player, skill, target?.Id);
        realm.Step(ticks);
    }
}
