using Game.Shared;

namespace Game.Server.Tests;

public sealed class SocialTests : IDisposable
{
    private readonly TestRealm realm = new();

    public void Dispose() => realm.Dispose();

    [Fact]
    public async Task WhoIsBlockedIsNotHeardAndRefusalsHold()
    {
        var (mira, tom) = (Enter(), Enter());
        var chat = realm.Realm.Chat;
        realm.Step(); // They see each other.
        realm.Realm.Acquaintances.Block(mira, "block", tom.Name);
        chat.Say(tom, "hello", ChatChannel.Local, null);
        chat.Say(tom, "hello", ChatChannel.World, null);
        chat.Say(tom, "hello", ChatChannel.Whisper, mira.Name);
        Assert.DoesNotContain(await Heard(mira), line => line.Text == "hello");
        Assert.Equal(3, (await Heard(tom)).Count(line => line.Text == "hello"));

        realm.Realm.Acquaintances.Block(mira, "unblock", tom.Name);
        realm.Realm.Acquaintances.Block(mira, "whispers", "");
        chat.Say(tom, "again", ChatChannel.Local, null);
        chat.Say(tom, "psst", ChatChannel.Whisper, mira.Name);
        Assert.Equal(["again"], (await Heard(mira)).Where(line => line.From == tom.Name).Select(line => line.Text));

        realm.Realm.Acquaintances.Block(mira, "trades", "");
        realm.Realm.Barter.Ask(tom, mira.Id);
        Assert.DoesNotContain(await realm.Told(mira), told => told.Push == "TradeRequest");
    }

    [Fact]
    public async Task FriendsSeeEachOtherComeAndGoOnceBothAgree()
    {
        var (mira, tom) = (Enter(), Enter());
        realm.Realm.Acquaintances.Friend(mira, "add", tom.Name);
        realm.Realm.Acquaintances.Tell(tom, arrived: false);
        Assert.DoesNotContain(await Heard(mira), line => line.Text.Contains("left"));

        realm.Realm.Acquaintances.Friend(tom, "add", mira.Name);
        realm.Realm.Acquaintances.Tell(tom, arrived: false);
        Assert.Contains(await Heard(mira), line => line.Text.Contains("left"));
    }

    [Fact]
    public void AMentorHelpsAndBothArePaidUntilTheMenteeHasGrownUp()
    {
        var (mentor, mentee) = (Enter(level: 80), Enter(level: 19));
        (mentor.Character.SecondClass, mentor.Character.ThirdClass, mentor.Character.FourthClass) = (13, 125, 225);
        realm.Realm.Mentors.Run(mentor, $"invite {mentee.Name}");
        realm.Realm.Mentors.Run(mentee, "accept");
        Assert.Equal(Mentoring.MenteeExpSpBonus(19), realm.Realm.Mentors.ExpSpBonus(mentee));
        realm.Realm.Blessings.Recall(mentee, SkillCatalog.MentorBlessingIds[0]);
        Assert.Single(mentee.Effects.Running);

        realm.Realm.Staff.SetLevel(mentee, 76);
        realm.Step(GameConstants.SecondIntervalTicks);
        Assert.Equal((1000, 100, 10), (
            mentee.Bag.Count(ItemCatalog.BondCertificate), mentor.Bag.Count(ItemCatalog.BondCertificate), mentor.Bag.Count(ItemCatalog.GraduationCertificate)));
        Assert.Null(mentee.Character.Bond);
    }

    [Fact]
    public void FavorRaisesWhatAKillBringsAndIsSpentByIt()
    {
        var player = Enter(level: 10);
        var mob = realm.World.Creatures.OfType<Mob>().First(mob => mob.Zone.Rank == MobRank.Normal && mob.Level == 10);
        player.Character.Favor.Points = WayfarerFavor.MaxPoints;
        Assert.Equal(5, realm.Realm.Favor.ExpSpRate(player));
        realm.Realm.Favor.Killed(player, mob, ExpCurve.MobExpReward(10));
        Assert.Equal(WayfarerFavor.MaxPoints - WayfarerFavor.DrainPerKill(ExpCurve.MobExpReward(10), 10), player.Character.Favor.Points, tolerance: 0.001);

        player.Character.Favor.Blessing = 99.95;
        realm.Realm.Favor.Killed(player, mob, 0);
        Assert.Equal(WayfarerBlessing.DurationSeconds, player.Character.Favor.BlessingSecondsLeft);
    }

    [Fact]
    public void OnlyWhoeverWantsToFightStrikesPlayersAndMurderIsRemembered()
    {
        var (hunter, walker) = (Enter(), Enter());
        // Where no creature takes part in it.
        var mobs = realm.World.Creatures.OfType<Mob>().ToArray();
        var (x, y) = (from column in Enumerable.Range(4, 20) from row in Enumerable.Range(4, 20) select (X: column * 2000f, Y: row * 2000f))
            .MaxBy(place => mobs.Min(mob => mob.DistanceTo(place.X, place.Y)));
        hunter.JumpTo(x, y);
        walker.JumpTo(x + 10, y);
        realm.Realm.Fighting.Attack(hunter, walker.Id);
        Assert.Null(hunter.Enemy);

        realm.Realm.Duels.Toggle(hunter, on: true);
        realm.Realm.Duels.ToggleCounterAttack(walker, on: true);
        realm.Realm.Fighting.Attack(hunter, walker.Id);
        for (var i = 0; i < 100 && hunter.Flag == PvpFlag.Innocent; i++)
            realm.Step();
        Assert.Equal(PvpFlag.Flagged, hunter.Flag);
        Assert.Equal(hunter, walker.Enemy);

        walker.Enemy = null;
        walker.FlaggedUntil = 0;
        realm.Realm.Duels.Killed(walker, hunter);
        Assert.Equal((PvpFlag.Pk, 1, 0), (hunter.Flag, hunter.Character.PkCount, hunter.Character.PvpCount));

        hunter.JumpTo(24000, 24000); // a town is at peace
        walker.JumpTo(24010, 24000);
        Assert.False(Sides.AreFoes(hunter, walker));
    }

    // Characters of real accounts, which others can find by name.
    private Player Enter(int level = 30)
    {
        var player = realm.Enter(level: level);
        realm.Realm.Accounts.Add(player.Account);
        player.Account.Characters.Add(player.Character);
        return player;
    }

    private async Task<ChatMessage[]> Heard(Player player) => [.. (await realm.Told(player)).Select(told => told.Payload).OfType<ChatMessage>()];
}
