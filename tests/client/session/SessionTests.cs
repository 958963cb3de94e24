/*
 * Plays sessions from login to logout, and above all what happens when the line fails in between.
 * Run drives a flow to its end, Frame lets the client take up what reached its link, and Until
 * waits for a condition. The server is scripted on the link: Answers and Failure decide how calls
 * end, Break drops a line that ComeBack restores, and End closes it for good. Prepare sets up a
 * link that does not exist yet. The tests then read phase, status, log and the recorded calls.
 */
using Game.Shared;

namespace Game.Client.Tests;

public sealed class SessionTests
{
    [Fact]
    public void GoesFromTheLoginFormIntoTheWorldAndOut()
    {
        using var client = new TestClient();
        var boot = client.Boot;

        client.Run(boot.Login.ConnectAndLogin("mira", "secret", register: false));
        Assert.Equal(ClientPhase.CharacterSelect, boot.Session.Phase);
        Assert.Equal("1 character(s) on this account.", boot.Session.StatusMessage);

        client.Run(boot.Door.Enter(7));
        client.Frame();
        Assert.Equal((ClientPhase.InWorld, "In world", "Mira"), (boot.Session.Phase, boot.Session.StatusMessage, boot.Session.CharacterName));

        // The camera has nothing to follow until the player's own entity arrives, which is why
        // this comes before the check.
        client.Link.Push(Pushes.Snapshot, new WorldSnapshot([TestClient.Entity(1, "Mira", EntityKind.Player)]));
        client.Frame();
        Assert.NotNull(boot.Session.Scene.CameraRig!.Target);

        client.Run(boot.Door.Leave());
        client.Frame();
        Assert.Equal((ClientPhase.CharacterSelect, "Left the world."), (boot.Session.Phase, boot.Session.StatusMessage));
        // These were underway.
        client.Link.Push(Pushes.Snapshot, new WorldSnapshot([TestClient.Entity(1, "Mira", EntityKind.Player)]));
        client.Link.Push(Pushes.Cast, new CastInfo("Ember Rain", 60, "ember_rain"));
        client.Link.Push(Pushes.PartyInvite, new PartyInviteDto(TestClient.Id(2), "Brom", LootMode.Random));
        client.Frame();
        // Messages that were sent before the server let the character go may arrive after it. They
        // must leave no entity, cast or invitation behind on the selection screen.
        Assert.Empty(boot.Session.Scene.Entities!.States);
        Assert.False(boot.Casts.IsCasting);
        Assert.Null(boot.Social.PendingInvite);

        // Signing out also forgets the character list, which leaving the world keeps.
        client.Run(boot.SignOut.Logout());
        client.Frame();
        Assert.Equal((ClientPhase.Offline, "Signed out.", 0), (boot.Session.Phase, boot.Session.StatusMessage, boot.Session.Characters.Length));
    }

    /// <summary>
    /// Two kinds of failure end in different phases. Without a connection the client is Offline
    /// again; with one, a refusal leaves it at Authenticating and not busy, so the form can be used
    /// again.
    /// </summary>
    [Fact]
    public void SaysWhyItCannotLogIn()
    {
        using var client = new TestClient { Prepare = link => link.Failure = "Connection refused (127.0.0.1:5238)" };
        client.Run(client.Boot.Login.ConnectAndLogin("mira", "secret", register: false));
        Assert.Equal(ClientPhase.Offline, client.Boot.Session.Phase);
        // The address is replaced by the word "server" while the port stays, and advice is added
        // to the bare error.
        Assert.Equal(
            "Connection refused (server:5238)  — the world server is down or out of reach. Check your connection and try again.",
            client.Boot.Session.StatusMessage);

        // Assigned and not added, so the connection failure from before no longer applies to the
        // new link.
        client.Prepare = link => link.Answers["Register"] = _ => new AuthResponse(false, "That name is taken.");
        client.Run(client.Boot.Login.ConnectAndLogin("mira", "secret", register: true));
        Assert.Equal((ClientPhase.Authenticating, "That name is taken.", false), (client.Boot.Session.Phase, client.Boot.Session.StatusMessage, client.Boot.Session.IsBusy));
        // A refused registration must not be remembered as the player's login.
        Assert.DoesNotContain("dunmark.username", client.Store.Plain.Keys);
    }

    /// <summary>
    /// A refused login keeps its connection, so the second attempt goes over the same link. After
    /// the address changes, a new link has to be made, or the password would go to the former
    /// server: two calls on the first, one on the second.
    /// </summary>
    [Fact]
    public void SendsThePasswordToTheServerThatIsChosenNow()
    {
        using var client = new TestClient { Prepare = link => link.Answers["Login"] = _ => new AuthResponse(false, "Wrong password.") };
        var login = () => client.Run(client.Boot.Login.ConnectAndLogin("mira", "secret", register: false));
        login();
        login();
        Assert.Single(client.Links);
        client.Boot.Session.ServerUrl = "http://127.0.0.1:6000/game";
        login();
        Assert.Equal([2, 1], client.Links.Select(link => link.Calls.Count));
    }

    /// <summary>
    /// Three clients share one store in turn, and each is disposed before the next reads it, as
    /// with restarts of the game.
    /// </summary>
    [Fact]
    public void RemembersTheLoginUntilItIsToldNotTo()
    {
        var store = new MemoryStore();
        using (var client = new TestClient(store: store))
            client.Run(client.Boot.Login.ConnectAndLogin("mira", "secret", register: false));
        // The password may be kept only in the secret part of the store.
        Assert.DoesNotContain("secret", store.Plain.Values);

        using (var client = new TestClient(store: store))
        {
            Assert.Equal(("mira", "secret"), (client.Boot.Login.Username, client.Boot.Login.Password));
            // Switching it off clears what is already stored and not only what would be stored
            // later; the next client starts without the name as well.
            client.Boot.Remembered.Switch(false);
        }
        Assert.Empty(store.Secret);
        using (var client = new TestClient(store: store))
            Assert.Equal(("", ""), (client.Boot.Login.Username, client.Boot.Login.Password));
    }

    /// <summary>
    /// Somebody else's server is visited for one session. The login there has to work without
    /// replacing the player's own stored login.
    /// </summary>
    [Fact]
    public void KeepsThePlayersOwnServerAfterAVisitElsewhere()
    {
        using var client = new TestClient();
        client.Run(client.Boot.Login.ConnectAndLogin("mira", "secret", register: false));
        // A copy, because the store itself is compared with it later.
        var own = client.Store.Plain.ToArray();
        Assert.Equal("secret", client.Boot.Remembered.Password(""));
        // The saved password belongs to the player's own server and is not offered once the
        // address is that of the visit.
        client.Boot.Session.ServerUrl = client.Boot.Remembered.Visit = "http://friend:5238/game";
        Assert.Equal("", client.Boot.Remembered.Password(""));
        client.Run(client.Boot.Login.ConnectAndLogin("tom", "other", register: false));
        Assert.Equal(ClientPhase.CharacterSelect, client.Boot.Session.Phase);
        Assert.Equal(own, client.Store.Plain);
        Assert.DoesNotContain("other", client.Store.Secret.Values);
    }

    /// <summary>
    /// After a break the client logs in and enters again on its own. The phase stays InWorld
    /// meanwhile, and only the status tells of the break.
    /// </summary>
    [Fact]
    public void ComesBackToTheSamePlaceAfterALostLink()
    {
        using var client = TestClient.InWorld();
        var boot = client.Boot;
        boot.Session.Scene.Entities!.ApplySnapshot([TestClient.Entity(1), TestClient.Entity(2)]);
        boot.Target.TargetId = TestClient.Id(2);
        client.Link.Push(Pushes.Chat, new ChatMessage("Brom", "wait for me", ChatChannel.Local));
        // The character comes back under another entity id, which the client has to take over as
        // its own.
        client.Link.Answers["EnterWorld"] = _ => new LoginResult(true, null, TestClient.Id(5), 0, 0);

        client.Link.Break();
        client.Frame();
        Assert.Equal((ClientPhase.InWorld, "Connection dropped — reconnecting …"), (boot.Session.Phase, boot.Session.StatusMessage));
        // From here on only the calls of the way back are recorded, so their order can be compared
        // below.
        client.Link.Calls.Clear();
        client.Link.ComeBack();
        client.Until(() => boot.Session.StatusMessage == "In world");

        Assert.Equal((ClientPhase.InWorld, false, TestClient.Id(5)), (boot.Session.Phase, boot.Session.Restoring, boot.Session.SelfId));
        // The order matters: the server knows the connection only after Login and the character
        // only after EnterWorld. View distance and target come last because they must be told
        // again.
        Assert.Equal(["Login", "EnterWorld", "SetViewDistance", "SetTarget"], client.Link.Calls.Select(call => call.Method));
        Assert.Contains("Brom: wait for me", client.LogTexts);
        client.Link.Push(Pushes.SnapshotDelta, new SnapshotDelta([], [], [], 1));
        client.Frame();
        // The target has to outlast the first update after the return and not only the
        // reconnection.
        Assert.Equal(TestClient.Id(2), boot.Target.TargetId);
    }

    /// <summary>
    /// A refusal leads back to the last step that still holds: without the world to the character
    /// selection, without the account to the login form.
    /// </summary>
    [Fact]
    public void DoesNotStayInAnEmptyWorldWhenTheWayBackIsRefused()
    {
        using var client = TestClient.InWorld();
        client.Link.Answers["EnterWorld"] = _ => new LoginResult(false, "You are in jail.", Guid.Empty, 0, 0);
        client.Link.Break();
        client.Link.ComeBack();
        // Waits for the end of the restoring as well, so the second break does not fall into the
        // first way back.
        client.Until(() => client.Boot.Session.Phase == ClientPhase.CharacterSelect && !client.Boot.Session.Restoring);
        Assert.Equal("Enter failed: You are in jail.", client.Boot.Session.StatusMessage);

        client.Link.Answers["Login"] = _ => new AuthResponse(false, "Account banned.");
        client.Link.Break();
        client.Link.ComeBack();
        client.Until(() => client.Boot.Session.Phase == ClientPhase.Offline);
        Assert.Equal("Re-login failed: Account banned.", client.Boot.Session.StatusMessage);
    }

    /// <summary>
    /// When the line breaks during Login, the attempt has failed and the form says so. During
    /// ListCharacters the login was already accepted, so it is completed once the line is back.
    /// </summary>
    [Theory]
    // The last account must not come back when the line breaks while somebody else logs in.
    [InlineData("Login", "Not connected to the server.")]
    [InlineData("ListCharacters", "1 character(s) on this account.")]
    public void TheLoginFormTellsWhatBecameOfALoginOnALineThatBroke(string call, string told)
    {
        using var client = new TestClient();
        client.Run(client.Boot.Login.ConnectAndLogin("tom", "secret", register: false));
        // Ending Tom's line for good makes the next login use a new link, which is what the
        // preparation below applies to.
        client.Link.End("gone");
        client.Frame();
        // Added to the present preparation, because the wrapper needs the regular answer that is
        // already set up.
        client.Prepare += link =>
        {
            var answer = link.Answers[call];
            link.Answers[call] = _ =>
            {
                // The regular answer is put back first, so the break happens once and the attempt
                // after ComeBack succeeds.
                link.Answers[call] = answer;
                link.Break();
                throw new TaskCanceledException();
            };
        };
        client.Run(client.Boot.Login.ConnectAndLogin("mira", "secret", register: false));
        client.Frame();
        client.Link.ComeBack();
        client.Until(() => client.Boot.Session.StatusMessage == told);
        // One more frame, to see that nothing writes over the message afterwards.
        client.Frame();
        Assert.Equal(told, client.Boot.Session.StatusMessage);
        Assert.All(client.Link.Calls.Where(each => each.Method == "Login"), each => Assert.Equal("mira", ((AuthRequest)each.Args[0]!).Username));
    }

    [Fact]
    public void TriesAgainWhenTheLoginAfterALostLineEndsInAnError()
    {
        using var client = TestClient.InWorld();
        // The counter is lowered with each login: it throws at 2 and at 1, and at 0 the third one
        // is accepted.
        var (boot, fails) = (client.Boot, 2);
        client.Link.Answers["Login"] = _ => fails-- > 0 ? throw new InvalidOperationException("Not ready yet.") : new AuthResponse(true, null);
        client.Link.Break();
        client.Frame();
        client.Link.ComeBack();
        client.Until(() => boot.Session.StatusMessage == "In world");
        Assert.Equal(["Login", "Login", "Login", "EnterWorld"], client.Link.Calls.Take(4).Select(call => call.Method));
        // Two attempts failed with the same error, but the player reads it once.
        Assert.Single(client.LogTexts, text => text == "Restore failed: Not ready yet.");
        Assert.False(boot.Session.Restoring);
    }

    /// <summary>
    /// Each time the client has nearly returned, the line breaks again. A player on a bad line
    /// should not get a log full of the same news.
    /// </summary>
    [Fact]
    public void ALineThatBreaksOnTheWayBackIsToldOnce()
    {
        using var client = TestClient.InWorld();
        client.Link.Answers["EnterWorld"] = _ =>
        {
            client.Link.Break();
            // Makes the calls after this one fail, and at the same time is the sign the loop below
            // waits for. It therefore has to be cleared before each round.
            client.Link.Failure = "Not connected to the server.";
            return new LoginResult(true, null, TestClient.Self, 0, 0);
        };
        client.Link.Break();
        for (var i = 0; i < 3; i++)
        {
            client.Link.Failure = null;
            client.Link.ComeBack();
            client.Until(() => client.Link.Failure != null);
            client.Frame();
        }
        // The shortened word matches "Connection" as well as "Disconnected" and "reconnecting";
        // only the plain success message is left out.
        Assert.Single(client.LogTexts, text => text.Contains("onnect", StringComparison.Ordinal) && text != "Connected.");
    }

    /// <summary>
    /// The conversation is tied to an entity id and not to a name. The same Miren comes back as
    /// entity 4, so the talk with entity 3 has to close.
    /// </summary>
    [Fact]
    public void AConversationEndsWhenTheNpcIsAnotherEntityAfterARestart()
    {
        using var client = TestClient.InWorld();
        void Show(int npc) => client.Link.Push(Pushes.Snapshot, new WorldSnapshot([TestClient.Entity(1, "Mira", EntityKind.Player), TestClient.Entity(npc, "Miren", EntityKind.Npc)]));
        void Go() => client.Link.Push(Pushes.SnapshotDelta, new SnapshotDelta([], [], [], 1));
        Show(3);
        client.Frame();
        client.Boot.Movement.ApproachAndTalk(TestClient.Id(3));
        // The talk opens only when an update arrives after the approach was ordered.
        Go();
        client.Frame();
        Assert.True(client.Boot.Talk.IsOpen);

        client.Link.Break();
        client.Frame();
        client.Link.ComeBack();
        client.Until(() => client.Boot.Session.StatusMessage == "In world");
        Show(4);
        Go();
        client.Frame();
        Assert.False(client.Boot.Talk.IsOpen);
    }

    /// <summary>
    /// The first line is broken but not ended, so it could still come back after the player has
    /// logged in again by hand.
    /// </summary>
    [Fact]
    public void ListensOnlyToItsNewestLine()
    {
        using var client = new TestClient();
        client.Run(client.Boot.Login.ConnectAndLogin("mira", "secret", register: false));
        var old = client.Link;
        old.Break();
        client.Run(client.Boot.Login.ConnectAndLogin("mira", "secret", register: false));
        client.Run(client.Boot.Door.Enter(7));
        client.Frame();
        Assert.True(old.IsDisposed);

        client.Link.Calls.Clear();
        // Everything the old line can do is tried at once: return, end and deliver. None of it may
        // move the phase, change the gold or cause a call on the new line.
        old.ComeBack();
        old.End("gone");
        old.Push(Pushes.Gold, new GoldUpdate(99));
        client.Frame();
        Assert.Equal((ClientPhase.InWorld, 0L), (client.Boot.Session.Phase, client.Boot.Character.Gold));
        Assert.Empty(client.Link.Calls);
    }

    /// <summary>
    /// The reason has to survive the clean-up that follows, and LeaveWorld must not be sent to a
    /// server that has already ended the session.
    /// </summary>
    [Fact]
    public void ShowsTheServersReasonForAKick()
    {
        using var client = TestClient.InWorld();
        client.Link.Push(Pushes.ForceDisconnect, "Logged in elsewhere.");
        client.Until(() => client.Boot.Session.Phase == ClientPhase.Offline);
        client.Frame();
        Assert.Equal("Logged in elsewhere.", client.Boot.Session.StatusMessage);
        Assert.True(client.Link.IsDisposed);
        Assert.DoesNotContain("LeaveWorld", client.Link.Calls.Select(call => call.Method));
    }

    [Fact]
    public void LeavesTheCharacterHuntingOfflineWithoutSigningOut()
    {
        using var client = TestClient.InWorld();
        // A dead character is turned down with a line in the log, and the phase does not change.
        client.World.EntityTable.Put(TestClient.Entity(1, "Mira", EntityKind.Player) with { Dead = true });
        client.Run(client.Boot.Door.StartOfflineFarm());
        Assert.Equal((ClientPhase.InWorld, "You are dead - you can't hunt."), (client.Boot.Session.Phase, client.LogTexts.Last()));

        client.World.EntityTable.Put(TestClient.Entity(1, "Mira", EntityKind.Player));
        // Not run to its end, so that the disconnect arrives while the way out is still going on.
        client.Boot.Door.StartOfflineFarm();
        client.Link.Push(Pushes.ForceDisconnect, "Your character hunts on.");
        client.Until(() => client.Boot.Session.Phase == ClientPhase.CharacterSelect);
        Assert.Equal("Farming offline — your character keeps hunting.", client.Boot.Session.StatusMessage);

        // The expected disconnect never came this time; a later one is a real one.
        client.Run(client.Boot.Door.Enter(7));
        client.Frame();
        client.Boot.Door.StartOfflineFarm();
        client.Until(() => client.Boot.Session.Phase == ClientPhase.CharacterSelect);
        // Entering the world again ends the waiting for that disconnect. If it went on, the kick
        // below would be taken for the farewell and lead to the selection screen.
        client.Run(client.Boot.Door.Enter(7));
        client.Frame();
        client.Link.Push(Pushes.ForceDisconnect, "Kicked.");
        client.Until(() => client.Boot.Session.Phase == ClientPhase.Offline);
        Assert.Equal("Kicked.", client.Boot.Session.StatusMessage);
    }

    /// <summary>
    /// The server may end the line for good or just drop it, and in the late case it does so only
    /// after the client is back at the selection.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    [InlineData(true, true)]
    public void LeavesTheCharacterHuntingWhenTheServerEndsTheConnectionForIt(bool forGood, bool late = false)
    {
        using var client = TestClient.InWorld();
        client.Boot.Door.StartOfflineFarm();
        if (late)
            client.Until(() => client.Boot.Session.Phase == ClientPhase.CharacterSelect);
        if (forGood)
            client.Link.End("The server is done with you.");
        else
            client.Link.Break();
        client.Frame();
        client.Link.ComeBack();
        client.Until(() => client.Boot.Session.Phase == (forGood ? ClientPhase.Offline : ClientPhase.CharacterSelect));
        // Fifty rounds of at least ten milliseconds make half a second, longer than the way out
        // takes, so a delayed step would still be caught by the checks below.
        for (var i = 0; i < 50; i++)
        {
            client.Frame(0.02);
            Thread.Sleep(10);   // the way out takes 0.4 real seconds
        }
        // Going back in, as after an ordinary break, would fetch the character away from its hunt.
        Assert.DoesNotContain("EnterWorld", client.Link.Calls.Select(call => call.Method));
        Assert.DoesNotContain(client.LogTexts, text => text.StartsWith("Disconnected", StringComparison.Ordinal));
        Assert.Equal(forGood ? ClientPhase.Offline : ClientPhase.CharacterSelect, client.Boot.Session.Phase);
        if (forGood)
            Assert.Equal("Farming offline — your character keeps hunting.", client.Boot.Session.StatusMessage);
    }

    /// <summary>
    /// The player can leave even when the server cannot be asked: the client goes to the selection
    /// with the list it still has.
    /// </summary>
    [Fact]
    public void LeavesTheWorldWithoutAConnection()
    {
        using var client = TestClient.InWorld();
        client.Link.Break();
        client.Link.Failure = "Not connected to the server.";
        client.Run(client.Boot.Door.Leave());
        client.Frame();
        Assert.Equal((ClientPhase.CharacterSelect, 1), (client.Boot.Session.Phase, client.Boot.Session.Characters.Length));
        client.Link.Failure = null;
        client.Link.ComeBack();
        client.Until(() => client.Link.Calls.Count >= 2);
        // Once the line is back, the client logs in and renews the list but does not enter,
        // because the player has left in the meantime.
        Assert.Equal(["Login", "ListCharacters"], client.Link.Calls.Select(call => call.Method));
    }

    /// <summary>
    /// Covers both ways out, an orderly leave and a connection that ends without one, where the
    /// clean-up cannot depend on the leaving steps.
    /// </summary>
    [Fact]
    public void KeepsNothingOfACharacterForTheNextOne()
    {
        using var client = TestClient.InWorld();
        var boot = client.Boot;
        // Sixty seconds, so the cast would still be running after the next entry if it were
        // carried over.
        client.Link.Push(Pushes.Cast, new CastInfo("Ember Rain", 60, "ember_rain"));
        client.Link.Push(Pushes.DebugConfig, new DebugConfigDto(2, 1, 1, 1, 0, 1, 1, 0, 0, 0, 0, 0));
        client.Link.Push(Pushes.SelfState, new SelfStateDto(AccountRole.Admin, GodMode: true, null, null, null, Invisible: true));
        client.Frame();
        client.Run(boot.Door.Leave());
        client.Run(boot.Door.Enter(7));
        client.Frame();
        Assert.False(boot.Casts.IsCasting);

        // No farewell: the connection ends, and somebody else logs in.
        client.Link.End("gone");
        client.Frame();
        client.Run(boot.Login.ConnectAndLogin("tom", "secret", register: false));
        // Tom is an ordinary player: neither the role, the staff settings nor the transparency of
        // the invisible admin before him may remain.
        Assert.Equal((AccountRole.Player, null, null, 1f), (boot.Character.Role, boot.Character.SelfState, boot.Staff.DebugConfig, client.World.EntityTable.SelfAlpha));
    }

    [Fact]
    public void KeepsTheReasonWhenTheConnectionEndsDuringACall()
    {
        using var client = TestClient.InWorld();
        client.Link.Answers["CreateCharacter"] = _ =>
        {
            client.Link.End("The server shuts down.");
            // This frame lets the client handle the end of the line before the call itself fails.
            // The cancellation that follows must then not replace the server's reason with its own
            // text.
            client.Frame();
            throw new TaskCanceledException();
        };
        client.Run(client.Boot.Roster.Create(" Brom ", Race.Human, BaseClass.Fighter));
        Assert.Equal("Disconnected: The server shuts down.", client.Boot.Session.StatusMessage);
        Assert.DoesNotContain(client.LogTexts, text => text.Contains("task", StringComparison.Ordinal));
        // The blanks around the name are removed before it is sent.
        Assert.Equal("Brom", ((CreateCharacterRequest)client.Link.Calls.Single().Args[0]!).Name);
    }

    [Fact]
    public void StaysInTheWorldWhenTheServerDoesNotLetItGo()
    {
        using var client = TestClient.InWorld();
        // A text as the answer to LeaveWorld is a refusal with its reason; the client stays and
        // shows it.
        client.Link.Answers["LeaveWorld"] = _ => "You are in combat.";
        client.Run(client.Boot.Door.Leave());
        client.Frame();
        Assert.Equal((ClientPhase.InWorld, "You are in combat."), (client.Boot.Session.Phase, client.Boot.Session.StatusMessage));
    }

    [Theory]
    // The answer and the end of the connection reach the client in the same frame.
    [InlineData("EnterWorld")]
    [InlineData("LeaveWorld")]
    [InlineData("ListCharacters")]
    public void ShowsTheLoginFormWhenTheServerEndsBehindItsAnswer(string call)
    {
        using var client = TestClient.InWorld();
        // Fetched before it is replaced; a call without a scripted answer then gives null.
        var answer = client.Link.Answers.GetValueOrDefault(call);
        client.Link.Answers[call] = args =>
        {
            // The end comes before the answer is returned, so the flow goes on with a good answer
            // on a dead line. Without a check it would finish at the selection or in the world.
            client.Link.End("The server shuts down.");
            return answer?.Invoke(args);
        };
        // LeaveWorld and ListCharacters are both calls on the way out, so Leave covers the two of
        // them.
        client.Run(call == "EnterWorld" ? client.Boot.Door.Enter(7) : client.Boot.Door.Leave());
        client.Frame();
        Assert.Equal((ClientPhase.Offline, "Disconnected: The server shuts down."), (client.Boot.Session.Phase, client.Boot.Session.StatusMessage));
    }
}
