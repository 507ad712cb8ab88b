/*
 * Drives the client's network layer in a TestGame against the server of the fixture, either
 * directly or through a Relay that can spoil responses. xUnit makes a new instance for each test,
 * so the relay and whatever spoils it begin afresh. The failure theory takes a named case from
 * _mishaps, fetches the access point intact, makes one spoiled call and compares what that call
 * left in the shared ServerConfig, then repeats the call unspoiled. The Reports class takes the
 * place of the outside reporting service, so that one test can search what would have left the
 * device.
 */
using System.Text;
using Mirel.Engine;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Model;
using Tarvo.Server;
using Tarvo.Server.Content;
using Tarvo.Server.Pages;
using static Tarvo.Model.ServerConfigModel.RESPONSE_STATUS_KIND;

namespace Tarvo.Client.Tests.Net;

/// <summary>Calls to the real server, and everything that can go wrong on the way.</summary>
public sealed class CallTests(ServerFixture server) : IAsyncLifetime
{
    /// <summary>
    /// InitializeAsync fills this before the test body runs and DisposeAsync stops the relay after
    /// it, so tests can rely on a value in spite of the null! here.
    /// </summary>
    Relay _relay = null!;

    public async ValueTask InitializeAsync() => _relay = await Relay.Start(server.Address);

    public ValueTask DisposeAsync() => _relay.DisposeAsync();

    sealed class Caller : BaseModel
    {
        /// <summary>
        /// The three proxies share this one caller, so the outcome of a call through any of them
        /// can be read from the same ServerConfig.
        /// </summary>
        public Caller() => (Proxy, System, User) = (new(this), new(this), new(this));

        public EntryProxy Proxy { get; }
        public SystemProxy System { get; }
        public UserProxy User { get; }
    }

    sealed class EntryProxy(BaseModel caller) : BaseProxy(caller)
    {
        /// <summary>
        /// Returns the whole ApiAnswer, so that a test can look at the Kind and Record of a single
        /// call and not just at the state that calls share.
        /// </summary>
        public Task<ApiAnswer<StartupDTO>> AccessPoint() => GetJson<StartupDTO>("/api/v2/systems/access_points");
    }

    [Fact]
    public void A_new_device_finds_the_server_and_logs_in()
    {
        using var game = new TestGame(server.Address);
        // Both replacements are registered before the managers are fetched below, so what those
        // managers send ends up in this recorder. The cast relies on Use handing back the
        // registered instance.
        var reports = (Reports)game.Stage.Shared.Use<IReportService>(new Reports());
        game.Stage.Shared.Use(new CrashReportManager());
        var caller = game.Get<Caller>();
        game.Get<CrashReportManager>().initializeCrashReport(caller.LoginId.UUID);
        game.Get<AttributionManager>().StartSDK(caller.LoginId.UUID);

        // The expected IDs are computed from the server's own content at the server's own clock,
        // so this check follows the content when it changes.
        var news = server.Get<News>().IDsAt(server.Get<GameServerOptions>().Clock.GetUtcNow());
        Assert.Equal(news, game.Wait(caller.System.AccessPoint(true)));
        Assert.Equal(server.Address, caller.AccessPoint.ApiHost);
        // The clock goes on while large answers are read.
        Assert.Equal(new DateTime(2031, 5, 14, 12, 0, 0), ServerTime.Now, TimeSpan.FromMinutes(1));
        Assert.True(game.Wait(caller.System.GetMasterDownLoadSize()) > 1000);

        Assert.Equal(0, game.Wait(caller.User.Login(false)).UserData.Player.ID);
        // Three values that must not show up in the logs or reports. The check looks for them
        // inside longer lines too, so an address or a header dump that contains one would fail as
        // well.
        var secrets = new[] { caller.LoginId.UUID, caller.ServerConfig.AdditionalHeaders["Token"], caller.ServerConfig.ClientId };
        var lines = game.LinesOf(LogLevel.Info).Concat(game.LinesOf(LogLevel.Error)).Concat(reports.Texts);
        Assert.DoesNotContain(lines, line => secrets.Any(line.Contains));
        // Both managers were given the UUID, but the service has to receive the PublicID instead,
        // as a whole text and exactly twice.
        Assert.Equal(2, reports.Texts.Count(text => text == caller.LoginId.PublicID));
    }

    [Fact]
    public void A_master_file_that_the_server_lacks_is_reported_as_an_error()
    {
        using var game = new TestGame(server.Address);
        var caller = game.Get<Caller>();
        game.Wait(caller.System.AccessPoint(true));
        // Wait returns normally although the file is missing: this download tells of its failure
        // through the status kind and the error log, not by an exception.
        game.Wait(caller.System.DownloadMasterJson(Path.Combine(game.Folder, "master.json")));
        Assert.Equal(BASE_ERROR, caller.ServerConfig.ResponseStatusKind);
        Assert.Contains(game.LinesOf(LogLevel.Error), line => line.Contains("404"));
    }

    /// <summary>Records everything that the game sends to an outside service.</summary>
    sealed class Reports : IReportService
    {
        /// <summary>
        /// Each value is an entry of its own and isn't joined with others, because the login test
        /// counts entries that equal the PublicID.
        /// </summary>
        public List<string> Texts { get; } = [];

        public Task<bool> Start(string userID)
        {
            Texts.Add(userID);
            return Task.FromResult(true);
        }

        /// <summary>
        /// The developer key isn't recorded, so it plays no part in the search for secrets.
        /// </summary>
        public void InitAttribution(string developerKey) { }

        public void StartAttribution(string userID, TimeSpan consentWait) => Texts.Add(userID);

        public void Line(string text) => Texts.Add(text);

        public void Error(Exception error) => Texts.Add(error.ToString());

        /// <summary>
        /// Just the value is recorded, without its key; Event likewise drops the names.
        /// </summary>
        public void SetKey(string key, string value) => Texts.Add(value);

        public void Event(string name, IReadOnlyDictionary<string, string> parameters) => Texts.AddRange(parameters.Values);
    }

    static string Base64(string text) => Convert.ToBase64String(Encoding.UTF8.GetBytes(text));

    /// <summary>
    /// Runs after the relay has copied the server's headers, so it overwrites a header that the
    /// server has sent. The completed task lets a plain assignment serve as a Spoil function.
    /// </summary>
    static Task Set(Relay.Answer answer, string header, string value)
    {
        answer.Headers[header] = value;
        return Task.CompletedTask;
    }

    /// <summary>
    /// Replaces the status and the body but leaves the copied headers alone. With status 200 the
    /// client therefore sees an apparently good answer whose body isn't JSON.
    /// </summary>
    static Task Page(Relay.Answer answer, int status)
    {
        answer.Status(status);
        answer.Body = "<html><body>Sorry</body></html>"u8.ToArray();
        return Task.CompletedTask;
    }

    /// <summary>
    /// Encrypts the real body with the given key and the version that Almanac gives for the
    /// fixture's noon. The header is then set to 1, which isn't the body's length; the "right key"
    /// case shows that the client reads such an answer all the same, so the cases with a right and
    /// a wrong key differ in nothing but the key.
    /// </summary>
    static Task Encipher(Relay.Answer answer, string key)
    {
        answer.Body = Encoding.UTF8.GetBytes(
            CryptoLib.Encrypt(Encoding.UTF8.GetString(answer.Body), key, Almanac.VersionAt(ServerFixture.Noon))
        );
        return Set(answer, "App-CDATA-Length", "1");
    }

    /// <summary>
    /// Maps the name of a case to the way the response is spoiled, the status kind expected and a
    /// piece of the dialog text. The text is checked as a substring, so "日本国内" may stand within a
    /// longer sentence and "" accepts any message. Some cases must succeed: "end of time" sends a
    /// clock in the last second that a DateTime can hold, where adding to it would overflow. The
    /// theory compares the name "slow" literally, so rename it in both places.
    /// </summary>
    static readonly Dictionary<
        string,
        (Func<Relay.Answer, Task> Spoil, ServerConfigModel.RESPONSE_STATUS_KIND Kind, string Message)
    > _mishaps = new()
    {
        ["slow"] = (a => a.Hang(), NETWORK_ERROR, "通信が切断されました"),
        ["half a body"] = (a => a.Break(), NETWORK_ERROR, "サーバーとの通信に失敗しました。"),
        ["500"] = (a => Page(a, 500), NETWORK_ERROR, "サーバーとの通信に失敗しました。"),
        ["401"] = (a => Page(a, 401), NETWORK_ERROR, "ログインしてください"),
        ["403"] = (a => Page(a, 403), NETWORK_ERROR, "日本国内"),
        ["HTML"] = (a => Page(a, 200), BASE_ERROR, "通信エラーが発生しました"),
        ["nothing left of the body"] = (
            a =>
            {
                // An empty object is valid JSON, so this case gets past the parser and has to be
                // caught because the record is missing.
                a.Body = "{}"u8.ToArray();
                return Task.CompletedTask;
            },
            BASE_ERROR,
            "通信エラーが発生しました"
        ),
        ["unknown status"] = (a => Set(a, "App-Status", "777"), BASE_ERROR, "通信エラーが発生しました"),
        ["status that is no number"] = (a => Set(a, "App-Status", "good"), BASE_ERROR, "通信エラーが発生しました"),
        ["time that is none"] = (a => Set(a, "app-time", "yesterday"), BASE_ERROR, "通信エラーが発生しました"),
        ["message that is no Base64"] = (a => Set(a, "App-Message", "?"), BASE_ERROR, "通信エラーが発生しました"),
        ["wrong key"] = (a => Encipher(a, "AAAA@"), BASE_ERROR, "通信エラーが発生しました"),
        ["right key"] = (a => Encipher(a, new ClientSettings().Shared.Cipher.Key), SUCCESS, ""),
        ["end of time"] = (a => Set(a, "app-time", "9999-12-31T23:59:59.9+09:00"), SUCCESS, ""),
        ["refusal"] = (
            a =>
            {
                // In this verbatim string \r\n are four ordinary characters, not a line break. The
                // client has to turn them into one real newline, as the expected text shows.
                a.Headers["App-Message"] = Base64(@"足りません\r\nまた今度");
                return Set(a, "App-Status", "2");
            },
            DIALOG_ERROR,
            "足りません\nまた今度"
        ),
        ["maintenance"] = (
            a =>
            {
                // The dialog text comes from the body here, not from the App-Message header, and
                // empty start and end times must not stop it from being read.
                a.Body = """{"message":"夜まで","start_at":"","end_at":""}"""u8.ToArray();
                return Set(a, "App-Status", "102");
            },
            BASE_ERROR,
            "夜まで"
        ),
        ["purchase error"] = (a => Set(a, "App-Status", "500"), PURCHASE_EXCEPTION_ERROR, ""),
    };

    /// <summary>
    /// Hands over the names alone, so that each case is a plain string that the test runner can
    /// list, and the delegates are looked up in the test.
    /// </summary>
    public static TheoryData<string> Mishaps => [.. _mishaps.Keys];

    [Theory]
    [MemberData(nameof(Mishaps))]
    public void The_game_goes_on_after_a_failed_call(string name)
    {
        var (spoil, kind, message) = _mishaps[name];
        using var game = new TestGame(_relay.Address);
        var caller = game.Get<Caller>();
        // Has to precede Spoil and the short timeout: both are meant for the call under test, not
        // for the fetch of the access point.
        game.Wait(caller.System.AccessPoint(true));
        _relay.Spoil = spoil;
        if (name == "slow")
            game.Get<ClientSettings>().CallTimeout = TimeSpan.FromMilliseconds(100);

        // Stays null if the call throws. The check of Record below counts that as "no record", so
        // one line serves both for calls that throw and for calls that return a failure.
        ApiAnswer<StartupDTO>? answer = null;
        try
        {
            answer = game.Wait(caller.Proxy.AccessPoint());
        }
        catch (ConnectionErrorException)
        {
            // The caller gets the exception too.
        }

        var shared = caller.ServerConfig;
        Assert.Equal(kind, shared.ResponseStatusKind);
        Assert.Contains(message, shared.SimpleDialogMessage);
        // A failed call must take its loader off the list too, whether it returns or throws.
        Assert.Empty(shared.NowPlayingAppLoaders);
        // A purchase error is the one failure here that still delivers the record.
        Assert.Equal(kind is SUCCESS or PURCHASE_EXCEPTION_ERROR, answer?.Record is not null);

        // Both have to be undone before the second call, or it would fail for the old reason. Its
        // success shows that the failure has left nothing behind that blocks later calls.
        _relay.Spoil = null;
        game.Get<ClientSettings>().CallTimeout = TimeSpan.FromSeconds(30);
        game.Run(1);
        Assert.True(game.Wait(caller.Proxy.AccessPoint()).IsSuccess);
    }

    [Fact]
    public void A_failure_of_the_server_is_logged()
    {
        using var game = new TestGame(_relay.Address);
        _relay.Spoil = a => Set(a, "App-Status", "-1");
        game.Wait(game.Get<Caller>().Proxy.AccessPoint());
        // The log has to name the path that failed. It is read while the game still runs, since
        // Storage.Folder is static and belongs to the game that was started.
        Assert.Contains("/api/v2/systems/access_points", Storage.Folder.ReadText("errors.log"));
    }

    [Fact]
    public void An_unreachable_server_is_reported_and_the_old_access_point_stays()
    {
        // The system never gives this port to a server.
        using var game = new TestGame("http://127.0.0.1:9");
        var caller = game.Get<Caller>();

        // Fetching the access point throws when there is no connection, but the status kind and
        // dialog title must be set as well.
        Assert.Throws<ConnectionErrorException>(() => game.Wait(caller.System.AccessPoint(true)));

        Assert.Equal(NETWORK_ERROR, caller.ServerConfig.ResponseStatusKind);
        Assert.Equal("通信エラー", caller.ServerConfig.SimpleDialogTitle);
        // Nothing had been fetched before, so the old access point is null here; a failed fetch
        // must not put a half-filled one in its place.
        Assert.Null(caller.AccessPoint.AccessPoint);
    }

    /// <summary>If a failed request for the size counted as "nothing to download", the game would start without its tables.</summary>
    [Fact]
    public void An_unknown_size_is_a_failure()
    {
        using var game = new TestGame(_relay.Address);
        var caller = game.Get<Caller>();
        game.Wait(caller.System.AccessPoint(true));
        // The page has status 200, so the status can't reveal the failure: the client has to
        // notice that the answer holds no usable size.
        _relay.Spoil = a => Page(a, 200);

        Assert.Throws<ConnectionErrorException>(() => game.Wait(caller.System.GetMasterDownLoadSize()));
        Assert.Equal(BASE_ERROR, caller.ServerConfig.ResponseStatusKind);
    }

    [Fact]
    public void Two_calls_at_once_keep_their_own_answers()
    {
        using var game = new TestGame(_relay.Address);
        var caller = game.Get<Caller>();
        var refused = 0;
        // The first response to arrive swaps 0 for 1 and is refused; the second finds 1 and passes
        // intact. The swap is atomic because the relay may handle both requests on different
        // threads.
        _relay.Spoil = a => Interlocked.Exchange(ref refused, 1) == 0 ? Set(a, "App-Status", "2") : Task.CompletedTask;

        // Both calls start before either is awaited, so they overlap on one caller and one
        // ServerConfig.
        var calls = Task.WhenAll(caller.Proxy.AccessPoint(), caller.Proxy.AccessPoint());

        // Which call is refused depends on timing, so the kinds are sorted before they are
        // compared.
        Assert.Equal([SUCCESS, DIALOG_ERROR], game.Wait(calls).Select(a => a.Kind).Order());
    }

    [Fact]
    public void Leaving_the_game_ends_calls_in_flight()
    {
        using var game = new TestGame(_relay.Address);
        var caller = game.Get<Caller>();
        _relay.Spoil = a => a.Hang();

        var call = caller.Proxy.AccessPoint();
        // Gives the call a step to get under way before its loader is disposed. The relay never
        // answers it, yet the call ends with a NETWORK_ERROR answer and no exception.
        game.Step();
        caller.ServerConfig.DisposeAppLoaders();

        Assert.Equal(NETWORK_ERROR, game.Wait(call).Kind);
    }

    [Fact]
    public void Parameters_stay_where_they_belong()
    {
        // In a query an empty value is dropped, an array repeats its key with [], a bool is
        // written as True and an enum by its name. The & and = inside "name" must be escaped, or
        // the value would smuggle in a parameter of its own.
        var param = new Param
        {
            ["empty"] = "",
            ["k"] = new[] { 3, 5 },
            ["with_read"] = true,
            ["os"] = ClientConfigModel.OS_TYPE.ANDROID,
            ["name"] = "a b,c/d&admin=1",
        };
        Assert.Equal("?k[]=3&k[]=5&with_read=True&os=ANDROID&name=a%20b,c/d%26admin%3D1", param.ToQuery());
        // With nothing left to send there is no lone question mark either.
        Assert.Equal("", new Param { ["empty"] = "" }.ToQuery());

        var body = new Param
        {
            ["os"] = ClientConfigModel.OS_TYPE.ANDROID,
            ["name"] = "あｱ",
            ["none"] = null,
            ["seals"] = new[] { new FederationDTO { UUID = "u" } },
        };
        Assert.Equal("""{"os":2,"name":"\u3042\uFF71","none":null,"seals":[{"uuid":"u"}]}""", Encoding.UTF8.GetString(body.ToBody()));
    }
}
