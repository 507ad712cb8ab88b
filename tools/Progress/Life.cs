/*
 * Simulates a player against a real game server that runs in a temporary folder with a clock set
 * by hand. Begin starts the server and creates the player; then Day is called with rising numbers,
 * Summary reports on them, and disposal removes everything. Actions go to the server over HTTP
 * through Post, Noted and Call, while decisions read the server's state directly through Peek. Day
 * resets the daily counters, and the minutes that battles add to them decide when the player
 * stops.
 */
namespace Tarvo.Progress;

/// <summary>A player's days on a server of their own, whose clock jumps from one visit to the next.</summary>
sealed partial class Life : IAsyncDisposable
{
    public const string Head =
        "day rank  next   power  wants   % won lost  min  gems draws  coins sealcoin notes  inks   tea stone quill leaf units | contests";

    /// <summary>
    /// Time stands still between assignments to Now, so a whole visit happens at one moment.
    /// </summary>
    sealed class Clock : TimeProvider
    {
        public DateTimeOffset Now { get; set; }

        public override DateTimeOffset GetUtcNow() => Now.ToUniversalTime();
    }

    /// <summary>
    /// Shared by all lives, so each request carries its own token instead of a default header.
    /// </summary>
    static readonly HttpClient _http = new();

    /// <summary>Battles are fought directly, without a client's connection.</summary>
    static readonly FieldInfo _fight = typeof(BattleRoom)
        .GetFields(BindingFlags.NonPublic | BindingFlags.Instance)
        .First(field => field.FieldType == typeof(Fight));

    readonly Clock _clock = new();
    readonly Manner _manner;
    readonly string _folder = Directory.CreateTempSubdirectory("tarvo-progress-").FullName;
    /// <summary>
    /// Sent at each login, so that the server meets the same device again.
    /// </summary>
    readonly string _device = Guid.NewGuid().ToString();
    readonly DateTimeOffset _first;

    /// <summary>For each quest that was lost, the power of the party and the number of losses.</summary>
    readonly Dictionary<string, (int Power, int Losses)> _lost = [];

    /// <summary>The story's battles, by the party's share of the recommended power in tenths.</summary>
    readonly SortedDictionary<int, (int Won, int Fought)> _honesty = [];
    readonly List<string> _firsts = [];
    readonly List<string> _losses = [];

    /// <summary>The things that happen only once, and have happened.</summary>
    readonly HashSet<string> _known = [];
    /// <summary>
    /// Net gains by kind of call, filled by Noted.
    /// </summary>
    readonly Dictionary<string, (long Exp, long Coins)> _sources = [];
    GameServer _server = null!;
    string _token = "";
    string _quest = "";
    /// <summary>
    /// Zero until Begin has created the player; Post relies on this.
    /// </summary>
    long _id;
    int _day,
        _won,
        _storyLost,
        _draws;
    double _minutes;
    string _contests = "";

    /// <summary>
    /// Nine days per seed also shift the weekday by two: seed 3 begins 18 days after seed 1.
    /// </summary>
    Life(int seed, Manner manner)
    {
        _manner = manner;
        // Each seed begins in another week of the calendar.
        _first = new DateTimeOffset(2027, 1, 25, 0, 0, 0, TimeSpan.FromHours(9)).AddDays(9 * (seed - 1));
    }

    GameWorld World => _server.Get<GameWorld>();
    /// <summary>
    /// Looked up at each use, and valid only once _id is set.
    /// </summary>
    PlayerState State => _server.Get<PlayerStore>().Find(_id)!;

    /// <summary>All experience that the player has ever gained.</summary>
    long Exp =>
        World.Rows<PlayerLevelStatusMaster>().Where(row => row.Level < Peek<PlayerSection>().Level).Sum(row => (long)row.Exp)
        + Peek<PlayerSection>().Exp;

    T Peek<T>()
        where T : class, new() => State.Peek<T>();

    /// <summary>
    /// Free gems are kept apart from the other amounts. An item not held gives 0.
    /// </summary>
    int Has(string item) => item == Codes.FreeGem ? Peek<ItemsSection>().FreeGems : Peek<ItemsSection>().Amounts.GetValueOrDefault(item);

    public static async Task<Life> Begin(int seed, Manner manner)
    {
        var life = new Life(seed, manner);
        // The clock must be set before the server starts with it. The content folder lies inside
        // the state folder, so disposal removes both.
        life._clock.Now = life._first.AddHours(8);
        life._server = await GameServer.StartAsync(
            new GameServerOptions
            {
                StateFolder = life._folder,
                ContentFolder = Path.Combine(life._folder, "content"),
                Clock = life._clock,
                Random = new Random(seed),
                Progress = _ => { },
            }
        );
        await life.Login();
        var made = await life.Post("players", new { player_name = "旅人", os_type = 2 });
        // A refused creation throws here. From this line on, Post also books gains, which needs a
        // player whose state can be read.
        life._id = made!.Value.GetProperty("user_data").GetProperty("player").GetProperty("id").GetInt64();
        await life.Post("players/finish_tutorial");
        return life;
    }

    public async ValueTask DisposeAsync()
    {
        // The server stops first, as it works in the folder that is deleted next.
        await _server.DisposeAsync();
        Directory.Delete(_folder, recursive: true);
    }

    /// <summary>
    /// Returns one row under the columns of Head. The minutes are reset per day and not per visit,
    /// so an evening visit has only what the morning left. _draws isn't reset and counts over all
    /// days.
    /// </summary>
    public async Task<string> Day(int day)
    {
        (_day, _won, _storyLost, _minutes, _contests) = (day, 0, 0, 0, "");
        int[] hours = _manner == Manner.Short ? [20] : [8, 20];
        foreach (var hour in hours)
        {
            _clock.Now = _first.AddDays(day - 1).AddHours(hour);
            await Sit(isFirst: hour == hours[0]);
        }

        var (items, next) = (Peek<ItemsSection>().Amounts, Next());
        int Of(string item) => items.GetValueOrDefault(item);
        var inks = items.Where(item => item.Key.StartsWith("item_ink_", StringComparison.Ordinal)).Sum(item => item.Value);
        // After the end of the story wants is 0, and the share is then shown as 0 instead of
        // dividing by it.
        var (power, wants) = (Power(), next?.RecommendedPower ?? 0);
        return $"{day, 3}{Peek<PlayerSection>().Level, 5}{next?.MapDisplayName ?? "end", 6}{power, 8}{wants, 7}"
            + $"{(wants > 0 ? 100 * power / wants : 0), 4}{_won, 4}{_storyLost, 5}{_minutes, 5:0}{Has(Codes.FreeGem), 6}{_draws, 6}"
            + $"{Of(Codes.UnitCoin), 7}{Of(Codes.SealCoin), 9}{Of(Codes.SkillNote), 6}{inks, 6}{Of(Codes.TeaLeaves), 6}"
            + $"{Of(Codes.Whetstone), 6}{Of(Codes.Quill), 6}{Of(Codes.GoldLeaf), 5}{Peek<UnitsSection>().Units.Count, 6} |{_contests}";
    }

    /// <summary>Sums up all days.</summary>
    public string Summary()
    {
        // Keys are tenths, so 8 with 3 wins in 4 fights reads "80%: 3/4".
        var honesty = _honesty.Select(share => $"{10 * share.Key}%: {share.Value.Won}/{share.Value.Fought}");
        var sources = _sources
            .Where(source => source.Value != default)
            .OrderByDescending(source => source.Value.Coins)
            .Select(source => $"{source.Key}: {source.Value.Exp} {source.Value.Coins}");
        var team = Team()
            .Select(unit =>
                $"{unit.UnitCode[^2..]} {unit.AttainmentCount}* level {unit.Level} boosts {unit.EvolutionCount} bond {unit.BondLevel}"
            );
        return $"""
            Won story fights by power, in percent of the recommended one: {string.Join("  ", honesty)}
            Lost: {string.Join(", ", _losses)}
            Firsts: {string.Join(", ", _firsts)}
            Experience and coins by source: {string.Join(", ", sources)}
            Team: {string.Join(" | ", team)}
            """;
    }

    /// <summary>Adds up what calls bring, by their kind.</summary>
    async Task<JsonElement?> Noted(string source, Func<Task<JsonElement?>> call)
    {
        // Taken before the call and compared after it. Spending counts as well: an upgrade for 500
        // coins adds -500 to its source.
        var (exp, coins) = (Exp, Has(Codes.UnitCoin));
        var answer = await call();
        var old = _sources.GetValueOrDefault(source);
        _sources[source] = (old.Exp + Exp - exp, old.Coins + Has(Codes.UnitCoin) - coins);
        return answer;
    }

    /// <summary>
    /// The order matters: rewards are collected and spent on growth before the story is tried, and
    /// Repeat comes after the other battles because it uses up the stamina they leave. The last
    /// round of drawing and growing gives the story a second chance with what was won.
    /// </summary>
    async Task Sit(bool isFirst)
    {
        await Login();
        await Post("login_bonuses/receive");
        await Get("players/enter_home");
        await Collect();
        await Travel();
        if (isFirst)
        {
            await DrawForFree();
            await Shop();
        }
        await Draw();
        await Grow();
        await Story();
        await Collect();
        await Grow();
        // A player with little time prefers friends and errands to contests.
        if (isFirst && (_manner != Manner.Short || _day % 3 == 0))
            await Compete();
        await Work();
        await Explore();
        await Repeat();
        await Collect();
        await Draw();
        await Grow();
        await Story();
    }

    /// <summary>
    /// Checked before a battle starts, so the last one can run past the limit.
    /// </summary>
    bool IsTired => _minutes > (_manner == Manner.Short ? 10 : 30);

    /// <summary>
    /// Worked out for the clock's time, so it changes when the clock jumps to the next visit.
    /// </summary>
    int Stamina => Peek<PlayerSection>().StaminaAt(_clock.Now.ToOffset(TimeSpan.FromHours(9)));

    Task Login() => Post("users/login", new { uuid = _device, os_type = 2 });

    /// <summary>
    /// Doesn't pass through Noted, so its gains enter no source.
    /// </summary>
    Task<JsonElement?> Get(string path) => Call("GET", path, null);

    /// <summary>
    /// Before the player exists there is no state to compare, so the call goes out directly.
    /// Battles and skips are booked by quest kind, all journeys together, and the rest by path.
    /// </summary>
    Task<JsonElement?> Post(string path, object? body = null) =>
        _id == 0
            ? Call("POST", path, body ?? new { })
            : Noted(
                path is "quests/quest_skip" || path.StartsWith("battles/", StringComparison.Ordinal) ? $"{path} {_quest}"
                    : path.StartsWith("journeys/", StringComparison.Ordinal) ? "journeys"
                    : path,
                () => Call("POST", path, body ?? new { })
            );

    /// <returns>Null if the server refused.</returns>
    async Task<JsonElement?> Call(string method, string path, object? body)
    {
        using var request = new HttpRequestMessage(new HttpMethod(method), $"{_server.Address}/api/v2/{path}");
        if (_token.Length > 0)
            request.Headers.Add("Token", _token);
        if (body != null)
            request.Content = new ByteArrayContent(JsonSerializer.SerializeToUtf8Bytes(body));
        using var response = await _http.SendAsync(request);
        var text = await response.Content.ReadAsByteArrayAsync();
        // The game's own result stands in this header; a response without it throws.
        var status = response.Headers.GetValues("App-Status").Single();
        // A new token replaces the old one for the next request, even if this call was refused.
        if (response.Headers.TryGetValues("token", out var tokens))
            _token = tokens.Single();
        // Each pair of path and status is printed only once. Status 2 isn't printed, but still
        // gives null below.
        if (status is not ("0" or "2") && _known.Add("status " + path + status))
            Console.Error.WriteLine($"{method} {path}: status {status}");
        return status == "0" ? JsonDocument.Parse(text).RootElement : null;
    }
}
