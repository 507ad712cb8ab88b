/*
 * Checks how a running server answers strange host names, malformed bodies, calls made out of
 * turn, restarts and connections that break off. Each test starts a server of its own and talks to
 * it over HTTP, the battle socket or a raw socket. Where a test needs a certain state, it changes
 * player 1 directly in the store with Raise and Win, and then sends the call under test as a
 * client would. After a restart, a device has to be given the server's address again before its
 * next call.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;
using Microsoft.Extensions.Logging;
using Tarvo.Server.State;

namespace Tarvo.Server.Tests;

/// <summary>Requests that the game itself never sends.</summary>
public sealed class AccessTests
{
    [Fact]
    public async Task A_server_on_loopback_answers_only_to_loopback_names()
    {
        await using var server = await TestServer.Start();
        using var http = new HttpClient();
        // The second name carries a port that need not be the server's own: it is the name that
        // decides, not the port.
        foreach (var (host, expected) in new[] { ("evil.example", HttpStatusCode.BadRequest), ("localhost:1", HttpStatusCode.OK) })
        {
            // Only the header changes. The request still goes to the server's real address, so the
            // server itself has to refuse the foreign name.
            http.DefaultRequestHeaders.Host = host;
            using var answer = await http.GetAsync($"{server.Address}/pages/look.css", TestContext.Current.CancellationToken);
            Assert.Equal(expected, answer.StatusCode);
        }
    }

    [Theory]
    [InlineData("http://127.0.0.1:0", "127.0.0.1")]
    [InlineData("http://127.0.0.1:0;http://0.0.0.0:0;http://*:0", "127.0.0.1 pc pc")]
    public async Task Each_address_is_reported_as_others_can_use_it(string urls, string names)
    {
        var folder = Directory.CreateTempSubdirectory("tarvo-server-");
        var options = new GameServerOptions { Url = urls, StateFolder = folder.FullName };
        // This statement disposes the server at its end, so the server has stopped before its
        // state folder is deleted.
        await using (var server = await GameServer.StartAsync(options, TestContext.Current.CancellationToken))
            Assert.Equal(names, string.Join(' ', server.AddressesFor("pc").Select(address => new Uri(address).Host)));
        folder.Delete(recursive: true);
    }

    [Fact]
    public async Task Behind_a_proxy_with_HTTPS_all_addresses_are_secure()
    {
        // Listens on all interfaces, because a server on loopback alone would refuse the name
        // game.example with BadRequest.
        await using var server = await TestServer.Start("http://0.0.0.0:0");
        using var http = new HttpClient();
        http.DefaultRequestHeaders.Host = "game.example";
        // The request travels over plain HTTP. This header alone says that the client came to the
        // proxy by HTTPS.
        http.DefaultRequestHeaders.Add("X-Forwarded-Proto", "https");
        var answer = await http.GetStringAsync($"{server.Address}/api/v2/systems/access_points", TestContext.Current.CancellationToken);
        Assert.Contains("\"api_host\":\"https://game.example\"", answer);
        // Searches the whole answer, so a single address left with the plain scheme fails the
        // test, whatever its key.
        Assert.DoesNotContain("http://", answer);
    }

    [Fact]
    public async Task Broken_texts_and_lists_are_refused()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        // Has logged in but has no name yet, so the broken names below reach the check of names
        // and not a player who already exists.
        var newcomer = server.Device();
        await newcomer.Login();
        (TestPlayer Who, string Path, string Body)[] requests =
        [
            (player, "stories/read", """{"story_code":"\ud800"}"""),
            (player, "stories/read", """{"\ud800":1}"""),
            (player, "parties/set_parties", """{"quest_code":"quest_01_0001","squads":[{"index":0,"squad_units":[null]}]}"""),
            (newcomer, "players", """{"player_name":"あ\nい"}"""),
            (newcomer, "players", """{"player_name":"あ\u0000い"}"""),
        ];
        // The body stands on both sides of the comparison only so that a failure shows which
        // request it was.
        foreach (var (who, path, body) in requests)
            Assert.Equal((body, AppStatus.Dialog), (body, (await who.SendText("POST", path, body)).Status));

        // A transfer code that begins with U+FFFE, which is no character, has to read as no code
        // at all instead of throwing.
        Assert.Null(TransferCode.Read(server.Get<PlayerStore>(), "\ufffe100001AAAAAAAAAAAA"));
        var made = await newcomer.Ok("POST", "players", new { player_name = "あいうえおかき🌟" });
        Assert.Equal(("あいうえおかき🌟", newcomer.Uuid), (made["user_data.player.name"].GetString(), made["uuid"].GetString()));
    }

    [Fact]
    public async Task A_story_opens_with_its_quest()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        // For a condition of the kind AfterBattle, KindCode is the code of the quest to be won,
        // which is why it can be handed to Win below.
        var late = server
            .Get<Content.GameWorld>()
            .Rows<Data.Master.StoryConditionMaster>()
            .Last(row => row.Kind == Data.Enum.Shared.StoryEnum.CONDITION_KIND.AfterBattle);

        // Before the win, the story can be neither marked as read nor fetched.
        await server.Refuses(player, "stories/read", new { story_code = late.StoryCode });
        Assert.Equal(AppStatus.Dialog, (await player.Get($"stories?story_code={late.StoryCode}")).Status);

        // Nothing else changes between the refused call and the accepted one, so the win alone
        // must have opened the story.
        await server.Win(late.KindCode);
        await player.Ok("POST", "stories/read", new { story_code = late.StoryCode });
    }

    [Fact]
    public async Task A_refused_start_leaves_the_running_battle_alone()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        // Four heroes of level 60 are strong enough to win this quest without special abilities,
        // which the fight below leaves out.
        await server.Raise(60, 4);
        var start = await player.Ok("POST", "battles/start", BattleClient.Request("quest_01_0001"));

        // This call comes while the first battle is still open. If it replaced or ended that
        // battle, the id and key in start would no longer work below.
        await server.Refuses(player, "battles/start", BattleClient.Request("no_such_quest"));

        await using var battle = new BattleClient(player, start.Body);
        await battle.Connect();
        await battle.Fight(usesFinales: false);
        Assert.Equal(1, (await battle.Finish())["battle.result"].GetInt32());
    }

    [Fact]
    public async Task A_player_whose_first_name_was_refused_is_still_found_after_a_restart()
    {
        await using var server = await TestServer.Start();
        var device = server.Device();
        await device.Login();
        // This name has ten characters and is refused. The refusal must not disturb how the player
        // is stored when the shorter name follows.
        Assert.Equal(AppStatus.Dialog, (await device.Post("players", new { player_name = "ながすぎるなまえです" })).Status);
        await device.Ok("POST", "players", new { player_name = "みじかい" });

        await server.Restart();
        device.Address = server.Address;

        Assert.Equal("みじかい", (await device.Login())["user_data.player.name"].GetString());
        // Compares exactly, so it relies on the test server's clock standing still between the
        // registration and this line. The newcomer is the first on this server and therefore
        // player 1.
        Assert.Equal(server.Clock.Now, server.Get<PlayerStore>().Find(1)!.Peek<AccountSection>().CreatedAt);
    }

    [Fact]
    public async Task A_new_player_forgotten_by_a_restart_is_sent_to_the_title()
    {
        await using var server = await TestServer.Start();
        var device = server.Device();
        await device.Login();
        // Here the restart comes before any name was accepted. A login alone isn't kept, so the
        // server no longer knows the device, unlike in the test above.
        await server.Restart();
        device.Address = server.Address;

        Assert.Equal(AppStatus.UnknownClient, (await device.Post("players", new { player_name = "テスト" })).Status);
    }

    [Fact]
    public async Task A_battle_under_way_counts_towards_the_days_limit()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.Raise(60, 4);
        const string onceADay = "quest_byway_0001_1";
        await server.Win(onceADay);
        await server.ComeBack(player);

        // The start alone takes up the one try of the day, although the battle was never finished.
        // A skip with a count of 1 is therefore already one too many.
        await player.Ok("POST", "battles/start", BattleClient.Request(onceADay));
        await server.Refuses(player, "quests/quest_skip", new { quest_code = onceADay, count = 1 });

        // The login counts it as given up.
        await player.Login();
        // The same call as the refused one: giving up the battle has returned the try.
        await player.Ok("POST", "quests/quest_skip", new { quest_code = onceADay, count = 1 });
    }

    [Fact]
    public async Task A_quest_that_is_only_read_has_no_battle()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        // Opens every quest as well, so the refusal below can't come from a quest that is still
        // closed.
        await server.Raise(60, 4);
        var tale = server.Get<Content.GameWorld>().Rows<Data.Master.QuestMaster>().First(quest => quest.EnemyGroupCodes.Count == 0);

        await server.Refuses(player, "battles/start", BattleClient.Request(tale.Code));
    }

    [Fact]
    public async Task A_client_that_asks_without_listening_loses_the_connection_but_keeps_the_battle()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var start = await player.Ok("POST", "battles/start", BattleClient.Request("quest_01_0001"));
        await using var battle = new BattleClient(player, start.Body);
        await battle.Connect();

        // Nothing is read in this loop, so the answers pile up until the server gives up the
        // connection. The next Send then throws, which ends the loop long before its limit if all
        // is well.
        await Assert.ThrowsAsync<System.Net.WebSockets.WebSocketException>(async () =>
        {
            // More than the buffers on the way can hold.
            for (var asked = 0; asked < 400_000; asked++)
                await battle.Send("sync_all");
        });

        // Opens a fresh socket with the id and key of the same start. An answer to sync_all proves
        // that the battle outlived its connection.
        await battle.Connect();
        await battle.Send("sync_all");
        await battle.Await("sync_all");
    }

    /// <summary>
    /// Provider and logger in one: every category gets this same object, so a single queue collects
    /// the messages of the whole server. The queue is concurrent because requests log from several
    /// threads.
    /// </summary>
    sealed class Notebook : ILoggerProvider, ILogger
    {
        public ConcurrentQueue<string> Errors { get; } = [];

        public ILogger CreateLogger(string category) => this;

        public IDisposable? BeginScope<TState>(TState state)
            where TState : notnull => null;

        /// <summary>
        /// Warnings count too, so even one of them fails the test. Log doesn't look at the level
        /// itself and relies on the logging framework to ask here first.
        /// </summary>
        public bool IsEnabled(LogLevel level) => level >= LogLevel.Warning;

        public void Log<TState>(LogLevel level, EventId id, TState state, Exception? error, Func<TState, Exception?, string> text) =>
            Errors.Enqueue($"{text(state, error)} {error}");

        public void Dispose() { }
    }

    /// <summary>Clients disconnect, or send invalid requests. The server logs only its own errors.</summary>
    [Theory]
    [InlineData("api/v2/units/lock", "Content-Length: 1000\r\n\r\n{\"half")]
    [InlineData("api/v2/units/lock", "Transfer-Encoding: chunked\r\n\r\nno number\r\n")]
    [InlineData("index.html", "Content-Length: 1000\r\n\r\nletter=half")]
    [InlineData("index.html", "Transfer-Encoding: chunked\r\n\r\nno number\r\n")]
    public async Task A_broken_connection_is_not_an_error_of_the_server(string path, string rest)
    {
        await using var server = await TestServer.Start();
        var notebook = new Notebook();
        // The server is already running, but the factory also hands a new provider to the loggers
        // that exist.
        server.Get<ILoggerFactory>().AddProvider(notebook);
        var address = new Uri(server.Address);
        for (var i = 0; i < 5; i++)
        {
            // A raw socket, because HttpClient wouldn't send a request that promises 1000 bytes
            // and brings only a few, or a chunk whose size is no number.
            using var client = new Socket(SocketType.Stream, ProtocolType.Tcp);
            await client.ConnectAsync(address.Host, address.Port, TestContext.Current.CancellationToken);
            var request = $"POST /{path} HTTP/1.1\r\nHost: {address.Authority}\r\n{rest}";
            await client.SendAsync(Encoding.ASCII.GetBytes(request), TestContext.Current.CancellationToken);
            // By the time it has answered another request, the server is waiting for the rest of this one.
            await server.Device().Login();
            // No goodbye: the connection is reset.
            client.Close(0);
            await server.Device().Login();
        }

        // Shutting down waits for all requests.
        await server.Restart();
        Assert.Empty(notebook.Errors);
    }
}
