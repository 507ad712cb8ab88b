/*
 * Takes the answer of battles/start, plays that battle over a web socket and closes it with
 * battles/finish over HTTP. Play runs the whole path, while tests that need single steps call
 * Connect first and then Send, Await or Fight themselves. All reading goes through Receive, which
 * adds each frame to Frames. Actions searches that list, and Fight uses its length to choose a
 * hero.
 */
using System.Globalization;
using System.Net.WebSockets;
using System.Text.Json;

namespace Tarvo.Server.Tests;

/// <summary>Fights a battle over the socket as the game does: answers holds, and uses special abilities as soon as possible.</summary>
public sealed class BattleClient(TestPlayer player, JsonElement start) : IAsyncDisposable
{
    static readonly HttpClient _http = new();

    readonly JsonElement _battle = start.GetProperty("battle");
    /// <summary>
    /// Fixed, so this client can only fight for the first player of a server, the same one that
    /// Raise and Win change.
    /// </summary>
    readonly long _player = 1;
    ClientWebSocket _socket = new();

    /// <summary>All frames in order.</summary>
    public List<JsonElement> Frames { get; } = [];

    /// <summary>
    /// Searches every frame received so far, including those from before a reconnect, and does so
    /// anew each time it is enumerated.
    /// </summary>
    public IEnumerable<JsonElement> Actions(string type) =>
        Frames
            .SelectMany(frame => frame.GetProperty("data").GetProperty("actions").EnumerateArray())
            .Where(action => action.GetProperty("info_type").GetString() == type)
            .Select(action => action.GetProperty("info"));

    /// <summary>Begins a battle and fights it to its end.</summary>
    /// <returns>The answer of the finish call.</returns>
    public static async Task<TestReply> Play(TestPlayer player, string quest, bool usesFinales = true, bool isBuffed = false)
    {
        var start = await player.Ok("POST", "battles/start", Request(quest, isBuffed));
        await using var battle = new BattleClient(player, start.Body);
        await battle.Connect();
        await battle.Fight(usesFinales);
        return await battle.Finish();
    }

    public static object Request(string quest, bool isBuffed = false) =>
        new
        {
            party_kind = 0,
            quest_code = quest,
            unit_ids = Array.Empty<long>(),
            is_use_quest_buff = isBuffed,
        };

    /// <summary>
    /// A ClientWebSocket can connect only once, so each call replaces it, which also makes this the
    /// way to reconnect. Without a key, the cookie carries the ws_index from the start; a test can
    /// pass another one.
    /// </summary>
    public async Task Connect(int? key = null)
    {
        _socket.Dispose();
        _socket = new ClientWebSocket();
        _socket.Options.SetRequestHeader("Cookie", $"INDEX={key ?? _battle.GetProperty("ws_index").GetInt32()}");
        var address = $"{_battle.GetProperty("ws_url").GetString()}?battle_id={_battle.GetProperty("id")}&player_id={_player}";
        await _socket.ConnectAsync(new Uri(address), TestContext.Current.CancellationToken);
    }

    /// <param name="keys">The command's own keys as JSON, such as <c>"pause":true</c>.</param>
    public Task Send(string command, string keys = "")
    {
        // The own keys go in the middle with a comma behind them. Send("pause", "\"pause\":false")
        // gives {"command_type":"pause","pause":false,"player_id":1}.
        var text = $"{{\"command_type\":\"{command}\",{(keys.Length > 0 ? keys + "," : "")}\"player_id\":{_player}}}";
        return _socket.SendAsync(
            System.Text.Encoding.UTF8.GetBytes(text),
            WebSocketMessageType.Text,
            true,
            TestContext.Current.CancellationToken
        );
    }

    public async Task<JsonElement> Receive()
    {
        // No more frames will come, so a test that waits for one is wrong.
        Assert.False(Actions("battle_result").Any(), "The battle is over.");
        var buffer = new byte[1 << 20];
        var length = 0;
        WebSocketReceiveResult part;
        do
        {
            // A message may arrive in several parts. Each is written behind the ones before it,
            // and only the last has EndOfMessage set.
            part = await _socket.ReceiveAsync(
                new ArraySegment<byte>(buffer, length, buffer.Length - length),
                TestContext.Current.CancellationToken
            );
            length += part.Count;
        } while (!part.EndOfMessage);
        // The document keeps the memory that it is given for as long as the frame stays in Frames.
        // The copy holds only the bytes received, not the whole megabyte.
        var frame = JsonDocument.Parse(buffer.AsMemory(0, length).ToArray()).RootElement;
        Frames.Add(frame);
        return frame;
    }

    /// <summary>Reads frames until one has an action of this type.</summary>
    public async Task<JsonElement> Await(string type)
    {
        // Returns at the first match. Later actions of the same frame aren't looked at by the next
        // Await, but Actions still finds them.
        while (true)
            foreach (var action in (await Receive()).GetProperty("data").GetProperty("actions").EnumerateArray())
                if (action.GetProperty("info_type").GetString() == type)
                    return action.GetProperty("info");
    }

    /// <param name="toLastBlow">Whether to stop at the blow that wins. The server sends the result a moment later.</param>
    public async Task Fight(bool usesFinales = true, bool toLastBlow = false)
    {
        await Send("sync_all");
        await Await("sync_all");
        await Send("start", "\"accel\":false");
        // True from the request for a special ability until its result, so that no second request
        // is sent in between.
        var isAsking = false;
        while (true)
        {
            var data = (await Receive()).GetProperty("data");
            foreach (var action in data.GetProperty("actions").EnumerateArray())
            {
                var info = action.GetProperty("info");
                switch (action.GetProperty("info_type").GetString())
                {
                    // The condition belongs to "ability" alone; "battle_result" ends the fight in
                    // any case.
                    case "battle_result":
                    case "ability" when toLastBlow && info.GetProperty("final_attack").GetBoolean():
                        return;
                    case "gush_enemy":
                        await Send("pause", "\"pause\":false");
                        break;
                    case "special_use_result":
                        // Any result allows the next request, but only a successful one has to be
                        // finished.
                        isAsking = false;
                        if (info.GetProperty("is_success").GetBoolean())
                            await Send("finish_special_ability");
                        break;
                }
            }

            // Asks only when at least 1000 special points are there and no request is open.
            if (!usesFinales || isAsking || data.GetProperty("player_infos")[0].GetProperty("special_point").GetDouble() < 1000)
                continue;
            // The number of frames changes with each one received, so the choice moves on and a
            // hero who is refused isn't asked forever. After 42 frames it is index 2.
            var hero = Hero(Frames.Count % 4);
            isAsking = true;
            await Send(
                "special_ability",
                $"\"player_unit\":true,\"battle_index\":{hero.GetProperty("battle_index")},"
                    + $"\"ability_code\":\"{hero.GetProperty("special_ability_codes")[0]}\",\"manual_flg\":false"
            );
        }
    }

    /// <summary>
    /// Wraps around in smaller parties: index 3 in a party of three gives the first hero.
    /// </summary>
    public JsonElement Hero(int index)
    {
        var heroes = start.GetProperty("battle_party").GetProperty("battle_units");
        return heroes[index % heroes.GetArrayLength()];
    }

    public async Task<int> Mode()
    {
        var address = _battle.GetProperty("ws_url").GetString()!.Replace("ws://", "http://") + $"/mode/{_battle.GetProperty("id")}";
        return int.Parse(await _http.GetStringAsync(address, TestContext.Current.CancellationToken), CultureInfo.InvariantCulture);
    }

    public async Task<TestReply> Finish()
    {
        // Fight can return at the last blow, before the result has come, so finishing has to wait
        // until the server reports mode 10. Each round is a full request, and the test's
        // cancellation token ends the wait if that mode never comes.
        while (await Mode() != 10)
            await Task.Yield();
        return await player.Ok("POST", "battles/finish");
    }

    public async ValueTask DisposeAsync()
    {
        // Drops the connection without a closing handshake, so cleaning up never waits for the
        // server, even after a failed test.
        _socket.Abort();
        _socket.Dispose();
        await ValueTask.CompletedTask;
    }
}
