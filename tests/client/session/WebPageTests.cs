/*
 * Checks WebGlHubLink against a played page that records what the link asks of it and hands the
 * link's callbacks to the test. A test calls the link, reads the recorded lines, then answers by
 * call number, pushes messages or reports states through those callbacks. An answer must come
 * before its task is awaited, since nothing else would complete it.
 */
using System.Collections.Concurrent;
using Game.Engine;
using Game.Shared;

namespace Game.Client.Tests;

/// <summary>The link inside a web page. The test plays the page.</summary>
public sealed class WebPageTests
{
    private readonly PlayedPage page = new();
    private readonly WebGlHubLink link;

    public WebPageTests() => link = new(page);

    [Fact]
    public async Task MatchesAnswersToCallsByTheirNumber()
    {
        // The page is told a name once whatever its case, so three handlers give two names in the
        // start line.
        link.On<string>("Notice", _ => { });
        link.On<GoldUpdate>("Gold", _ => { });
        link.On<string>("notice", _ => { });
        var start = link.StartAsync("http://somewhere/game");
        Assert.Equal("""1 start http://somewhere/game ["Notice","Gold"]""", page.Calls.Single());
        Assert.False(link.IsConnected);
        page.Answer(1, 1, "");
        await start;
        Assert.True(link.IsConnected);

        // Numbers go on from the start, which was 1, so these calls are 2, 3 and 4.
        var send = link.SendAsync("UseSkill", "ember_bolt", null);
        var list = link.InvokeAsync<CharacterList?>("ListCharacters");
        var nothing = link.InvokeAsync<string?>("LeaveWorld");
        Assert.Equal(["""2 send UseSkill ["ember_bolt",null]""", "3 invoke ListCharacters []", "4 invoke LeaveWorld []"], page.Calls.Skip(1));
        // The answers come out of order, and the number alone finds the task. A second answer to 3
        // and one to the unknown 99 must change nothing. An empty text becomes null, and 0 as the
        // second argument makes the task fail with the text as its message.
        page.Answer(3, 1, """{"Characters":[{"id":7,"name":"Mira"}]}""");
        page.Answer(3, 0, "twice");
        page.Answer(99, 1, "never asked");
        page.Answer(4, 1, "");
        page.Answer(2, 0, "You are dead.");
        Assert.Equal("Mira", (await list)!.Characters!.Single().Name);
        Assert.Null(await nothing);
        Assert.Equal("You are dead.", (await Assert.ThrowsAnyAsync<Exception>(() => send)).Message);
    }

    [Fact]
    public async Task HandsOutPushesAndDropsWhatItCannotRead()
    {
        var heard = new List<string?>();
        // The next handler takes the place of this one although the case differs, so "replaced"
        // must not show up in the list.
        link.On<string?>("Notice", text => heard.Add("replaced " + text));
        link.On<string?>("NOTICE", heard.Add);
        await Start();
        var errors = new ConcurrentQueue<string>();   // other tests write to the same log
        void Note(LogLevel level, string text) => errors.Enqueue(text);
        Log.Written += Note;
        page.Message("Notice", """["hello","more"]""");
        // A push without arguments hands the handler null; surplus ones, such as "more" above, are
        // dropped.
        page.Message("notice", "[]");
        page.Message("Weather", "not even JSON");
        // Unreadable text costs this message and one log line; "again" must still arrive.
        page.Message("Notice", "broken");
        page.Message("Notice", """["again"]""");
        Log.Written -= Note;
        Assert.Equal(["hello", null, "again"], heard);
        Assert.Single(errors, text => text.StartsWith("[hub] Notice: ", StringComparison.Ordinal));
    }

    [Fact]
    public async Task FollowsTheStateThatThePageReports()
    {
        var events = new List<string>();
        link.Closed += error => events.Add("closed " + error?.Message);
        link.Reconnecting += () => events.Add("reconnecting");
        link.Reconnected += () => events.Add("reconnected");
        await Start();
        // 1 means reconnecting, 2 connected again and 0 closed; the 7 below raises no event.
        page.State(1, "");
        Assert.False(link.IsConnected);
        page.State(2, "");
        Assert.True(link.IsConnected);
        page.State(7, "");
        var login = link.InvokeAsync<AuthResponse?>("Login");
        page.State(0, "The server shuts down.");
        // A second close is reported too, but the login keeps the text of the first, which made it
        // fail.
        page.State(0, "");
        Assert.Equal(["reconnecting", "reconnected", "closed The server shuts down.", "closed "], events);
        Assert.Equal("The server shuts down.", (await Assert.ThrowsAnyAsync<Exception>(() => login)).Message);
        Assert.False(link.IsConnected);
    }

    [Fact]
    public async Task RefusesToWorkOutsideAPage()
    {
        var homeless = new WebGlHubLink();
        var refused = await Assert.ThrowsAsync<PlatformNotSupportedException>(() => homeless.StartAsync("http://somewhere/game"));
        Assert.Equal("WebGlHubLink runs only in a WebGL player.", refused.Message);
        // The exception comes from the call itself, not from the returned task, which is discarded
        // here.
        Assert.Throws<PlatformNotSupportedException>(() => { _ = homeless.SendAsync("Logout"); });
        Assert.IsType<NativeHubLink>(HubLinkCalls.CreateForPlatform());
    }

    private async Task Start()
    {
        // This must be the link's first call, or 1 would be the wrong number to answer.
        var start = link.StartAsync("");
        page.Answer(1, 1, "");
        await start;
    }

    private sealed class PlayedPage : IHubPage
    {
        public List<string> Calls { get; } = [];
        public Action<string, string> Message { get; private set; } = null!;
        public Action<int, int, string?> Answer { get; private set; } = null!;
        public Action<int, string?> State { get; private set; } = null!;

        /// <summary>
        /// The callbacks are null until the link has called this.
        /// </summary>
        public void Init(Action<string, string> message, Action<int, int, string?> result, Action<int, string?> state) =>
            (Message, Answer, State) = (message, result, state);

        public void Start(int call, string url, string pushes) => Calls.Add($"{call} start {url} {pushes}");
        public void Send(int call, string method, string args) => Calls.Add($"{call} send {method} {args}");
        public void Invoke(int call, string method, string args) => Calls.Add($"{call} invoke {method} {args}");
        public void Stop() => Calls.Add("stop");
    }
}
