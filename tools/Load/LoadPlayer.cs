/*
 * Plays one client of the game server and checks the server's reports against each other. Create
 * logs in, makes the player, enriches it and loads its records; Play then sends random calls on a
 * timetable, and Compare comes last, since it replaces the records with freshly loaded ones. HTTP
 * requests go through Call, which keeps the token, logs time and status, and lets Take merge
 * reported records into the belongings.
 */
using System.Diagnostics;
using System.Net.WebSockets;
using System.Text;
using System.Text.Json;

namespace Tarvo.Load;

/// <summary>
/// A player who does a bit of everything, one call after the other, and keeps track of what the answers report: gems, items, units and
/// seals.
/// </summary>
sealed class LoadPlayer
{
    public const string Greeting = "にぎやかだね";

    public sealed record Answer(string Name, TimeSpan Time, bool IsRefused);

    /// <summary>
    /// Shared by the players, who together get at most 1000 connections. An answer that takes over
    /// two minutes throws instead of being logged.
    /// </summary>
    static readonly HttpClient _http = new(new SocketsHttpHandler { MaxConnectionsPerServer = 1000 }) { Timeout = TimeSpan.FromMinutes(2) };

    readonly LoadServer _server;
    /// <summary>
    /// Seeded with the player's number, so the same number gives the same sequence of random
    /// values.
    /// </summary>
    readonly Random _random;
    readonly string _device = Guid.NewGuid().ToString();
    /// <summary>
    /// Holds the raw JSON of each record as last reported, under "gems" or a list name and a code,
    /// such as "units" plus the unit's code.
    /// </summary>
    readonly Dictionary<string, string> _belongings = [];
    string _token = "";
    long _id;

    LoadPlayer(LoadServer server, int number) => (_server, _random) = (server, new Random(number));

    public List<Answer> Answers { get; } = [];
    public List<string> Faults { get; } = [];
    public int Said { get; private set; }

    public static async Task<LoadPlayer> Create(LoadServer server, int number)
    {
        var player = new LoadPlayer(server, number);
        await player.Login();
        var made = await player.Call("POST", "players", new { player_name = $"旅人{number}", os_type = 2 });
        player._id = made.GetProperty("user_data").GetProperty("player").GetProperty("id").GetInt64();
        // Enrich changes the state on the server without an answer to this player, so the Refresh
        // after it is needed: otherwise the belongings would lack the riches.
        await server.Enrich(player._id, Wishes.Riches);
        await player.Refresh();
        return player;
    }

    /// <summary>Makes calls at an even pace. A player who falls behind catches up.</summary>
    public async Task Play(Stopwatch watch, TimeSpan begin, TimeSpan step, TimeSpan end)
    {
        // The due time advances by the step, not from the last answer. With a step of 0.1 seconds,
        // a first answer after 0.35 leaves the calls due at 0.1, 0.2 and 0.3 to go out without a
        // wait.
        for (var next = begin; next < end; next += step)
        {
            // Only a positive wait is passed on, because Task.Delay throws on most negative spans.
            if (next - watch.Elapsed is { Ticks: > 0 } wait)
                await Task.Delay(wait);
            var wish = Wishes.Next(_random, this);
            var answer = await Call(wish.Method, wish.Path, wish.Body);
            // Call has just added its answer at the end, and a player makes one call at a time, so
            // the last entry belongs to this wish.
            if (Answers[^1].IsRefused)
                continue;
            if (wish.Path == "messages")
                Said++;
            if (wish.Path == "battles/start")
                await Fight(answer.GetProperty("battle"));
        }
    }

    /// <summary>Starts a battle, and surrenders at once.</summary>
    async Task Fight(JsonElement battle)
    {
        using var socket = new ClientWebSocket();
        socket.Options.SetRequestHeader("Cookie", $"INDEX={battle.GetProperty("ws_index")}");
        await socket.ConnectAsync(new Uri($"{battle.GetProperty("ws_url")}?battle_id={battle.GetProperty("id")}&player_id={_id}"), default);
        foreach (var command in new object[] { new { command_type = "start", accel = true }, new { command_type = "surrender" } })
            await socket.SendAsync(JsonSerializer.SerializeToUtf8Bytes(command), WebSocketMessageType.Text, true, default);
        // The text grows over all parts received, so the marker is found even if it is split
        // between two of them. Only after it has come is the battle reported as finished.
        var (frame, text) = (new byte[1 << 16], "");
        while (!text.Contains("battle_result", StringComparison.Ordinal))
        {
            var part = await socket.ReceiveAsync(frame, default);
            text += Encoding.UTF8.GetString(frame, 0, part.Count);
        }

        await Call("POST", "battles/finish");
    }

    /// <summary>Returns one of the player's records of a kind, such as a unit.</summary>
    public JsonElement Any(string kind)
    {
        // Needs at least one record of the kind; with none, the index throws.
        var records = _belongings.Where(thing => thing.Key.StartsWith(kind, StringComparison.Ordinal)).ToList();
        return JsonDocument.Parse(records[_random.Next(records.Count)].Value).RootElement;
    }

    /// <summary>The differences between what the answers have reported and what a fresh start returns.</summary>
    public async Task<IReadOnlyList<string>> Compare()
    {
        // The copy must be made before the clearing, as Refresh fills the same dictionary again.
        // Keys of both sides are compared, so a record that only one side has counts as a
        // difference, with nothing shown for the other.
        var known = new Dictionary<string, string>(_belongings);
        _belongings.Clear();
        await Refresh();
        return
        [
            .. known
                .Keys.Union(_belongings.Keys)
                .Where(key => known.GetValueOrDefault(key) != _belongings.GetValueOrDefault(key))
                .Select(key => $"{key} was {known.GetValueOrDefault(key)} and is {_belongings.GetValueOrDefault(key)}"),
        ];
    }

    async Task Refresh()
    {
        await Login();
        await Call("GET", "units");
        await Call("GET", "seals");
    }

    Task Login() => Call("POST", "users/login", new { uuid = _device, os_type = 2 });

    async Task<JsonElement> Call(string method, string path, object? body = null)
    {
        using var request = new HttpRequestMessage(new HttpMethod(method), $"{_server.Address}/api/v2/{path}");
        if (_token.Length > 0)
            request.Headers.Add("Token", _token);
        if (method == "POST")
            request.Content = new ByteArrayContent(JsonSerializer.SerializeToUtf8Bytes(body ?? new { }));
        var begin = Stopwatch.GetTimestamp();
        using var response = await _http.SendAsync(request);
        var text = await response.Content.ReadAsByteArrayAsync();
        var time = Stopwatch.GetElapsedTime(begin);
        // Status "0" is success. "2" counts as refused but is no fault, and any other status is
        // both. A missing header throws.
        var status = response.Headers.GetValues("App-Status").Single();
        if (response.Headers.TryGetValues("token", out var tokens))
            _token = tokens.Single();
        // The query is cut off, so "GET parties?quest_code=…" is counted under "GET parties".
        Answers.Add(new Answer($"{method} {path.Split('?')[0]}", time, status != "0"));
        if (status is not ("0" or "2"))
            Faults.Add($"{method} {path}: status {status}");
        var answer = JsonDocument.Parse(text).RootElement;
        // Some answers wrap the player's news in an inner object, others carry it at the top;
        // without user_data, the belongings stay as they are.
        var envelope = answer.TryGetProperty("update_player_entity", out var inner) ? inner : answer;
        if (envelope.TryGetProperty("user_data", out var news))
            Take(news);
        return answer;
    }

    /// <summary>
    /// Overwrites only the records that the answer lists and keeps the rest, so a partial answer
    /// doesn't erase what earlier ones reported.
    /// </summary>
    void Take(JsonElement news)
    {
        // -1 means that the answer doesn't report gems.
        if (news.TryGetProperty("gem", out var gems) && gems.GetProperty("free").GetInt32() >= 0)
            _belongings["gems"] = gems.GetRawText();
        foreach (var (list, key) in new[] { ("items", "item_code"), ("units", "unit_code"), ("seals", "seal_code") })
            if (news.TryGetProperty(list, out var records))
                foreach (var record in records.EnumerateArray())
                    _belongings[$"{list} {record.GetProperty(key).GetString()}"] = record.GetRawText();
    }
}
