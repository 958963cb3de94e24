using Game.Shared;

namespace Game.Server.Tests;

/// <summary>What monsters do beyond their blows.</summary>
public sealed class BossTests : IDisposable
{
    private readonly TestRealm realm = new();

    public void Dispose() => realm.Dispose();

    [Fact]
    public async Task MagesCastFromAfarUntilTheyAreBrokenOrSilenced()
    {
        var player = realm.Enter();
        player.Character.GodMode = true;
        var mage = realm.AddFoe(player.X + 500, player.Y, MobRole.Mage, aggressive: true);
        realm.Step();
        mage.Anger(player, 1, realm.World);
        realm.Step(45);
        var told = (await realm.Told(player)).Select(one => one.Payload).ToArray();
        Assert.Equal([4, 0], told.OfType<MobCastInfo>().Where(cast => cast.CasterId == mage.Id).Take(2).Select(cast => cast.Seconds));
        Assert.Contains(told, one => one is CombatEvent { SkillId: SkillCatalog.MobNukeSkill } blast && blast.AttackerId == mage.Id);
        Assert.InRange(mage.DistanceTo(player), 490, 600);

        realm.Step(15);
        Assert.NotNull(mage.Cast);
        mage.Effects.Add(SkillCatalog.Get(SkillCatalog.WordOfUnmaking)!, 1, realm.World.Tick);
        realm.Step(2);
        Assert.Null(mage.Cast);
        Assert.Equal(0, (await realm.Told(player)).Select(one => one.Payload).OfType<MobCastInfo>().Last().Seconds);
        realm.Step(60);
        Assert.InRange(mage.DistanceTo(player), 0, GameConstants.MeleeRange);
    }

    [Fact]
    public async Task ABossRoarsRagesSummonsAndUsesTheSkillsOfItsWounds()
    {
        var player = realm.Enter(level: 60);
        player.Character.GodMode = true;
        var boss = AddBoss("valley_treant", 60, player.X + 50, player.Y);
        Fight(player, boss);
        realm.Step(5);
        Assert.Equal(SkillCatalog.DevastatingSlam, boss.Cast?.Skill.Id);
        realm.Step(40);
        var calm = boss.Stats.PAtk;

        boss.SetHp(boss.Stats.MaxHp / 2);
        realm.Step(60);
        var told = (await realm.Told(player)).Select(one => one.Payload).ToArray();
        Assert.Contains("The Valley Treant Lord roars — the bog stirs to its defence!", told);
        Assert.Contains(told, one => one is CombatEvent { SkillId: SkillCatalog.ThornNova });
        Assert.True(boss.Stats.PAtk > calm);
        var helpers = realm.World.Creatures.OfType<Mob>().Where(mob => mob.Type.Id == "bogwood" && mob.DistanceTo(boss) < 400).ToArray();
        Assert.Equal([52, 52], helpers.Select(helper => helper.Level));
        Assert.All(helpers, helper => Assert.Same(player, helper.Enemy));

        // Nobody is left to fight: all is as before.
        realm.Realm.Staff.Teleport(player, 24000, 24000);
        realm.Step(600);
        Assert.Equal((boss.Stats.MaxHp, calm), (boss.Hp, boss.Stats.PAtk));
        Assert.All(helpers, helper => Assert.Null(realm.World.Find(helper.Id)));
    }

    [Fact]
    public void ABossRagesWhenTheFightTakesTooLong()
    {
        var player = realm.Enter(level: 85);
        player.Character.GodMode = true;
        var boss = AddBoss("disciple_of_the_dawn", 85, player.X + 50, player.Y);
        Fight(player, boss);
        realm.Step();
        var strength = new List<int> { boss.EnrageStage };
        foreach (var seconds in (int[])[boss.Profile!.Enrage1, boss.Profile.Enrage2])
        {
            realm.World.Tick = World.Ticks(seconds) + 10;
            realm.Step();
            strength.Add(boss.EnrageStage);
        }
        Assert.Equal([0, 1, 2], strength);
    }

    [Fact]
    public void WhoMeddlesWithABossIsJudgedHarderEachTime()
    {
        var (fighter, meddler) = (realm.Enter(level: 60), realm.Enter(level: 90));
        fighter.Character.GodMode = true;
        var boss = AddBoss("valley_treant", 60, fighter.X + 50, fighter.Y);
        Fight(fighter, boss);
        realm.Step(2);
        Assert.Null(fighter.Effects.Judgment);

        // Helping whom it fights is meddling too.
        realm.Realm.Impact.Help(meddler, fighter, SkillCatalog.Get("cast_def_phys")!, 1);
        Assert.True(meddler.Effects.Petrified);
        var health = meddler.Hp;
        realm.Realm.Impact.Harm(boss, meddler, SkillCatalog.Get(SkillCatalog.DevastatingSlam)!, 1);
        Assert.Equal(health, meddler.Hp);

        Assert.Equal(2, Rung(BossJudgment.Ticks(1)));
        Assert.False(meddler.Effects.Petrified);
        meddler.SetHp(1);
        while (!meddler.Dead)
            realm.Realm.Impact.Harm(boss, meddler, SkillCatalog.Get(SkillCatalog.DevastatingSlam)!, 1);
        meddler.Revive(meddler.Stats.MaxHp);
        Fight(meddler, boss);
        Assert.Equal(3, meddler.Effects.Judgment?.Level);
        // A boss does not beat stones.
        fighter.Die();
        realm.Step(2);
        Assert.Null(boss.Enemy);
        Assert.Equal(4, Rung(BossJudgment.Ticks(3)));
        Assert.Null(Rung(BossJudgment.Ticks(4)));

        int? Rung(int after)
        {
            realm.World.Tick += after;
            realm.Step();
            return meddler.Effects.Judgment?.Level;
        }
    }

    [Theory]
    [InlineData("training_dummy", 0)]
    [InlineData("dummy_physical", 1)]
    [InlineData("dummy_magic", 1)]
    public async Task TrainingDummiesStrikeBackAsTheirNameSays(string id, int strikes)
    {
        var player = realm.Enter();
        player.Character.GodMode = true;
        var zone = new SpawnZone(player.X, player.Y, 10, 80, 80, [id], MaxCount: 0, HpScale: 1000);
        var dummy = new Mob("dummy", MobCatalog.Get(id), zone, 80, new(player.X + 20, player.Y), aggressive: false);
        realm.World.Add(dummy);
        realm.Step();
        Fight(player, dummy);
        realm.Step(40);
        var blows = (await realm.Told(player)).Select(one => one.Payload).OfType<CombatEvent>().Count(blow => blow.AttackerId == dummy.Id);
        Assert.Equal(strikes, Math.Min(1, blows));
    }

    private Mob AddBoss(string id, int level, float x, float y)
    {
        var zone = new SpawnZone(x, y, 10, level, level, [id], MaxCount: 0, Rank: MobRank.Boss, ForceZoneLevel: true);
        var boss = new Mob($"boss {id}", MobCatalog.Get(id), zone, level, new(x, y), aggressive: false);
        realm.World.Add(boss);
        realm.Step();
        return boss;
    }

    /// <summary>Strikes until a blow lands.</summary>
    private void Fight(Player player, Mob boss)
    {
        var health = boss.Hp;
        while (boss.Hp == health)
            realm.Realm.Impact.Harm(player, boss, SkillCatalog.Get(SkillCatalog.MobNukeSkill)!, 1);
    }
}
