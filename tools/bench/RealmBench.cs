/*
 * Times the server's tick in a crowded fight, using the realm of the tests so that no network
 * takes part. Players are equipped and set to hunt by themselves, aggressive foes are placed
 * around them, and an unmeasured stretch gets the fight going. Then each tick is timed alone,
 * while garbage and memory still held are taken over the whole loop.
 */
using System.Diagnostics;
using Game.Server;
using Game.Tests;
using Game.Shared;

namespace Game.Bench;

/// <summary>One tick of the local server while 20 players with everything on them fight 200 mobs, all within sight of each other.</summary>
internal static class RealmBench
{
    private const int Players = 20, Mobs = 200, Ticks = 3000;

    public static void Run()
    {
        using var realm = new TestRealm();
        for (var i = 0; i < Players; i++)
            Equip(realm, realm.Enter(i % 2 == 0 ? Race.Human : Race.Elf), i);
        for (var i = 0; i < Mobs; i++)
        {
            // Foe i stands at an angle of i radians and 2 * i away from where the players enter,
            // which makes a spiral from 0 out to 398.
            var (sin, cos) = MathF.SinCos(i);
            realm.AddFoe(TestRealm.Far + cos * 2 * i, TestRealm.Far + sin * 2 * i, (MobRole)(i % 3), aggressive: true);
        }
        realm.Step(600);

        // Allocated before the two readings below, so that the array counts neither as garbage nor
        // as growth.
        var times = new double[Ticks];
        // A full collection here and another at the end, so that the difference is in live memory
        // and not in garbage.
        var held = GC.GetTotalMemory(forceFullCollection: true);
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < Ticks; i++)
        {
            var start = Stopwatch.GetTimestamp();
            realm.Step();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            // Outside the timed part, but its lists count in the allocated bytes. Without it the
            // clients' queues would grow with each message and show up as memory held.
            realm.Forget();
        }
        allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
        var fights = realm.World.Creatures.Count(creature => creature is Mob { Enemy: not null });
        Array.Sort(times);
        Console.WriteLine($"a tick with {Players} players and {fights} fighting mobs: {times[Ticks / 2]:0.00} ms (19 of 20 below {times[Ticks * 95 / 100]:0.00}, worst {times[^1]:0.00}), "
            + $"{allocated / Ticks:N0} bytes allocated, {(GC.GetTotalMemory(forceFullCollection: true) - held) / 1024:N0} KB more held after {Ticks} ticks");
    }

    private static void Equip(TestRealm realm, Player player, int number)
    {
        var character = player.Character;
        // Races alternate with the number, so halving it counts within one race: players 0, 2, 4,
        // 6 and 8 take the classes 0 to 4, and player 10 starts over. A race with fewer than five
        // fitting classes would make ElementAt throw.
        var third = ThirdClassCatalog.All.Values.Where(third => ClassCatalog.Get(third.ParentSecondClassId) is { Base: BaseClass.Fighter } second && second.Race == character.Race).ElementAt(number / 2 % 5);
        (character.SecondClass, character.ThirdClass, character.FourthClass) = (third.ParentSecondClassId, third.Id, FourthClassCatalog.ForParent(third.Id)?.Id ?? 0);
        character.GodMode = true;
        foreach (var id in (string[])["sword2h_t80", "heavy_t80", "helm_t80", "gloves_t80", "boots_t80", "ring_t80", "necklace_t80"])
        {
            player.Bag.Add(id, 1);
            // Relies on Add having put the new item at the end of the bag.
            player.Bag.Wear(player.Bag.Items[^1], ItemCatalog.Get(id)!);
        }
        // Comes after the classes are set and before the skills are read for the hunt below.
        Learning.LearnAll(player);
        realm.Realm.Staff.BuffFully(player);
        // Up to twelve learned skills that are not passive, may be used automatically and name no
        // consumable.
        var skills = character.Skills.Keys.Select(SkillCatalog.Get).OfType<SkillDef>().Where(skill => skill.Category != SkillCategory.Passive && !skill.NeverAuto && skill.ConsumableId == "").Take(12);
        realm.Realm.Hunting.SetConfig(player, Hunting.ConfigOf(character) with { Enabled = true, FarmRange = 1500, Skills = [.. skills.Select(skill => new AutoSkillDto(skill.Id, Enabled: true, ExtraDelayTicks: 0))] });
    }
}
