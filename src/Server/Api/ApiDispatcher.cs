/*
 * Connects the routes of all domains to the web server and takes each request through the same
 * steps. Handle reads the parameters, lets Run do the work, and turns any exception into a failed
 * Reply before sending it. Run checks whether the client may come in, finds the player and holds
 * that player's gate while Answer produces the body and the state is saved, or undone after an
 * exception. One Reply goes through all of this and gathers body and headers, so what was noted
 * before a failure, such as stamina, can still be sent.
 */
using System.Globalization;
using System.Text;
using Tarvo.Server.Calls;
using Tarvo.Server.Content;
using Tarvo.Server.Files;
using Tarvo.Server.State;

namespace Tarvo.Server.Api;

/// <summary>
/// Handles every call from request to answer: finds the player, runs the player's calls one after the other, saves changes only with a
/// complete answer, and reports failures in the headers that clients read.
/// </summary>
public sealed class ApiDispatcher
{
    /// <summary>
    /// 1,048,576 bytes, which applies to the announced length as well as to what really arrives.
    /// </summary>
    const int BodyLimit = 1 << 20;

    readonly PlayerStore _players;
    readonly Almanac _almanac;
    readonly MasterShelf _shelf;
    readonly GameServerOptions _options;
    readonly ILogger<ApiDispatcher> _log;
    readonly ApiRoutes _routes = new();

    public ApiDispatcher(
        IEnumerable<IApi> domains,
        PlayerStore players,
        Almanac almanac,
        MasterShelf shelf,
        GameServerOptions options,
        ILogger<ApiDispatcher> log
    )
    {
        _players = players;
        _almanac = almanac;
        _shelf = shelf;
        _options = options;
        _log = log;
        // Every domain has to register here, before Map goes through the collected routes.
        foreach (var domain in domains)
            domain.Map(_routes);
    }

    public void Map(IEndpointRouteBuilder endpoints)
    {
        foreach (var route in _routes.All)
            endpoints.MapMethods("/api/v2/" + route.Path, [route.Method], http => Handle(http, route));
        // Paths that nobody offers take the normal way too, so they get the usual headers and the
        // maintenance notice. As an entry without a player, the route needs no login before it
        // refuses.
        var unknown = new ApiRoute("", "", _ => throw Refusal.BadRequest(), _ => null, IsEntry: true);
        endpoints.Map("/api/{**path}", http => Handle(http, unknown));
    }

    /// <summary>A call with a new player, who exists only for the caller.</summary>
    internal Call Newcomer()
    {
        // An empty request without a token stands in for a client. The state isn't looked up in
        // the store and isn't saved here, so no gate is needed.
        var visit = new Visit(new DefaultHttpContext().Request, Parameters.OfBody(default), "", _options.Clock.Now());
        var call = new Call(_routes, visit, PlayerState.Nobody(), _almanac.At(visit.Moment), _options.Random);
        call.Begin();
        return call;
    }

    async Task Handle(HttpContext http, ApiRoute route)
    {
        // Made outside the try block, so that the handlers below complete the same reply that Run
        // has begun.
        var reply = new Reply();
        try
        {
            var parameters = HttpMethods.IsPost(http.Request.Method)
                ? Parameters.OfBody(await ReadBody(http.Request, http.RequestAborted))
                : Parameters.OfQuery(http.Request.QueryString.Value);
            // The clock is read after the body has arrived, so the time a slow upload takes counts
            // as before the visit. A missing token becomes an empty text.
            var visit = new Visit(http.Request, parameters, http.Request.Headers["Token"].ToString(), _options.Clock.Now());
            await Run(route, visit, reply);
        }
        catch (OperationCanceledException) when (http.RequestAborted.IsCancellationRequested)
        {
            // Nobody is left to read an answer.
            return;
        }
        catch (Refusal refusal)
        {
            // A refusal is an expected outcome with a text for the player, so it isn't logged.
            reply.Fail(refusal.Status, refusal.Title, refusal.Message, refusal.Body);
        }
        catch (BadHttpRequestException)
        {
            // This exception is itself an IOException, so it has to be caught before the general
            // case, which would log it and blame the server's disk.
            reply.Fail(AppStatus.Dialog, "エラー", Refusal.BadRequest().Message, null);
        }
        catch (Exception exception)
        {
            _log.LogError(exception, "{Method} {Path} failed.", route.Method, route.Path);
            var message = exception is IOException or UnauthorizedAccessException
                ? "サーバーがディスクに書きこめません。\n空き容量と書きこみ権限を確かめてください。"
                : "サーバーで問題が発生しました。";
            reply.Fail(AppStatus.ServerError, "エラー", message, null);
        }

        // The player's gate is already released here, so a slow connection doesn't hold up the
        // player's next call.
        await reply.Send(http, _options.Clock.Now());
    }

    /// <summary>
    /// Refuses clients during maintenance and those that are too old, even in the middle of the game. Both return to the title screen,
    /// which says what to do.
    /// </summary>
    void CheckDoor(ApiRoute route, Visit visit)
    {
        // Whether the route is a parting one is passed along, since such calls are still answered
        // when a maintenance has just begun.
        if (_options.Maintenance is { } maintenance && maintenance.IsOn(visit.Moment, route.IsParting))
        {
            var message = $"ただいまメンテナンス中です。\n{maintenance.End.ToOffset(GameTime.Offset):M月d日 H時mm分}に終わる予定です。";
            throw new Refusal(message, "お知らせ", AppStatus.Maintenance)
            {
                Body = new
                {
                    message,
                    start_at = maintenance.Begin.Text(),
                    end_at = maintenance.End.Text(),
                },
            };
        }
        if (_options.IsTooOld(visit.Request.Headers["App-Version"].ToString()))
            throw new Refusal("新しいバージョンがあります。\nタイトル画面に戻ります。", "お知らせ", AppStatus.UnknownClient);
    }

    async Task Run(ApiRoute route, Visit visit, Reply reply)
    {
        // The access point is answered during maintenance and for old clients as well.
        if (route.Path != SystemApi.AccessPointPath)
            CheckDoor(route, visit);
        // Only an entry can end up without a player, as any other call with an unknown token is
        // refused here.
        var player = route.IsEntry ? route.Player(visit) : _players.ByToken(visit.Token) ?? throw Refusal.UnknownClient();
        if (player == null)
        {
            // Without a player there is no state to lock, save or undo.
            Answer(route, new Call(_routes, visit, null, _almanac.At(visit.Moment), _options.Random), reply);
            return;
        }

        // Waits outside the try block, so that the gate is released only by a call that holds it.
        // A client that disconnects doesn't end the wait.
        await player.Gate.WaitAsync();
        try
        {
            if (!route.IsEntry)
            {
                // The player may have logged in elsewhere while this call waited.
                if (_players.ByToken(visit.Token) != player)
                    throw Refusal.UnknownClient();
                // Set before the checks below, so that their refusals tell the stamina too. A call
                // whose login has been replaced doesn't get this far and learns nothing of it.
                reply.Stamina = player.Get<PlayerSection>();
                var account = player.Get<AccountSection>();
                var login = account.LastLoginAt;
                // A parting call may come on a later day than the login. Any other call is sent
                // back to the title screen, where a new login begins the new day.
                if (!route.IsParting && login.GameDay() != visit.Moment.GameDay())
                {
                    // Tells apart a mere change of day from one that also brings other tables.
                    // Fail leaves this flag alone, so the header goes out with the refusal.
                    reply.HasNewWorld = Almanac.VersionAt(login) != Almanac.VersionAt(visit.Moment);
                    throw new Refusal("日付が変わりました。\nタイトル画面に戻ります。", "お知らせ", AppStatus.DateChanged);
                }
                // The server was restarted as another version, and the client still has the old tables.
                if (!route.IsParting && account.MasterVersion != _shelf.Of(_almanac.At(visit.Moment)).Version)
                    throw new Refusal("データの更新があります。\nタイトル画面に戻ります。", "お知らせ", AppStatus.UnknownClient);

                // Comes after the checks, which need the real time. From here on the call and its
                // world follow the changed date, while ArrivedAt is still used for the stamina.
                visit = visit.Dated(player);
            }

            Answer(route, new Call(_routes, visit, player, _almanac.At(visit.Moment), _options.Random), reply);
            // Reached only once the answer is completely written, so a failure while writing it
            // leaves nothing saved.
            player.Save();
        }
        catch
        {
            // Takes back what the call has changed in memory, or the next call of this player
            // would go on with it and save it.
            player.Undo();
            throw;
        }
        finally
        {
            // After a refusal this reads the restored state.
            reply.ReadStamina(player, visit.ArrivedAt);
            player.Gate.Release();
        }
    }

    void Answer(ApiRoute route, Call call, Reply reply)
    {
        var answer = route.Answer(call);
        // Finish runs between the handler and the writing, because its steps may still change
        // records that the answer contains.
        call.Finish();
        reply.Body = ServerJson.Write(answer);
        reply.Token = call.NewToken;
        // An entry may have no player, and so no missions or presents to tell of.
        if (!route.IsEntry)
            reply.TellBadges(call);
        // The access point's answer stays plain even when all others are enciphered.
        if (!_options.EnciphersAnswers || route.Path == SystemApi.AccessPointPath)
            return;
        // The client has the world of its login, and so that version.
        var time = call.HasPlayer ? call.State.Get<AccountSection>().LastLoginAt : call.Moment;
        reply.Encipher(_options.Settings!.Cipher.Key, Almanac.VersionAt(time));
    }

    static async Task<ReadOnlyMemory<byte>> ReadBody(HttpRequest request, CancellationToken token)
    {
        // A request that doesn't announce its length passes this check, as comparing null gives
        // false. The loop below then counts the bytes.
        if (request.ContentLength > BodyLimit)
            throw Refusal.BadRequest();
        var body = new MemoryStream();
        var buffer = new byte[16384];
        for (int count; (count = await Read(request, buffer, token)) > 0; )
        {
            // Checked before writing, so the collected body never grows beyond the limit.
            if (body.Length + count > BodyLimit)
                throw Refusal.BadRequest();
            body.Write(buffer, 0, count);
        }

        // The stream's buffer is usually larger than its content, so only the written part is
        // handed on, without copying it.
        return body.GetBuffer().AsMemory(0, (int)body.Length);
    }

    /// <summary>A client that disconnects halfway has sent no complete request, and gets no answer.</summary>
    static async Task<int> Read(HttpRequest request, byte[] buffer, CancellationToken token)
    {
        try
        {
            return await request.Body.ReadAsync(buffer, token);
        }
        catch (IOException exception) when (exception is not BadHttpRequestException)
        {
            // The error is passed on as a bad request, so that a broken connection isn't logged as
            // a failure of the server's disk.
            request.HttpContext.Abort();
            throw new BadHttpRequestException(exception.Message, exception);
        }
    }

    /// <summary>The response: always HTTP 200, with the outcome in headers.</summary>
    sealed class Reply
    {
        AppStatus _status = AppStatus.Success;
        string? _title;
        string? _message;
        int? _stamina;
        string _nextRecovery = "";
        string _readyMissions = "";
        int? _presents;

        /// <summary>
        /// Length of the body in bytes before it was enciphered. Null means that the body is plain,
        /// and the header is left out.
        /// </summary>
        int? _plainLength;

        public byte[] Body { get; set; } = "{}"u8.ToArray();
        public string? Token { get; set; }
        /// <summary>
        /// Only decides whether stamina is told at all. It stays null for entries.
        /// </summary>
        public PlayerSection? Stamina { get; set; }

        /// <summary>Whether the client's tables are from an earlier week. The client tells the player in its own words.</summary>
        public bool HasNewWorld { get; set; }

        /// <summary>Adds what has become ready, for the badges of any screen.</summary>
        public void TellBadges(Call call)
        {
            _readyMissions = string.Join(' ', call.ReadyMissions);
            // Counted only if the call has touched the presents. Otherwise the number stays null
            // and the header is left out.
            if (call.State.IsTouched<PresentsSection>())
                _presents = PresentsApi.Waiting(call).Count;
        }

        public void Encipher(string key, long version)
        {
            // Has to be taken before the next line replaces the body.
            _plainLength = Body.Length;
            Body = Encoding.ASCII.GetBytes(CryptoLib.Encrypt(Encoding.UTF8.GetString(Body), key, version));
        }

        public void Fail(AppStatus status, string title, string message, object? body)
        {
            // The answer may have been complete when saving failed, so its token, length and
            // badges are withdrawn. Stamina and HasNewWorld remain.
            _plainLength = null;
            (_readyMissions, _presents) = ("", null);
            _status = status;
            _title = title;
            _message = message;
            Token = null;
            Body = body == null ? "{}"u8.ToArray() : ServerJson.Write(body);
        }

        public void ReadStamina(PlayerState player, DateTimeOffset now)
        {
            if (Stamina == null)
                return;
            // Reads the section anew instead of using the one in Stamina, since an undo may have
            // come in between.
            var section = player.Peek<PlayerSection>();
            _stamina = section.StaminaAt(now);
            _nextRecovery = section.NextRecoveryAt(now).Text();
        }

        public Task Send(HttpContext http, DateTimeOffset now)
        {
            var headers = http.Response.Headers;
            headers["App-Status"] = ((int)_status).ToString(CultureInfo.InvariantCulture);
            headers["app-time"] = now.Text();
            if (_title != null)
                headers["App-Title"] = Encode(_title);
            // Each line break becomes the four characters \r\n, spelled out with backslashes,
            // before the text is encoded.
            if (_message != null)
                headers["App-Message"] = Encode(_message.Replace("\n", "\\r\\n"));
            if (Token != null)
                headers["token"] = Token;
            if (_plainLength is { } length)
                headers["App-CDATA-Length"] = length.ToString(CultureInfo.InvariantCulture);
            if (HasNewWorld)
                headers["Master-Version"] = Almanac.VersionAt(now).ToString(CultureInfo.InvariantCulture);
            if (_stamina is { } stamina)
            {
                headers["stamina"] = stamina.ToString(CultureInfo.InvariantCulture);
                headers["app-next-stamina-recovery-at"] = _nextRecovery;
            }

            // An empty list sends no header, whereas a count of 0 presents below is sent.
            if (_readyMissions.Length > 0)
                headers["app-ready-missions"] = _readyMissions;
            if (_presents is { } presents)
                headers["app-presents"] = presents.ToString(CultureInfo.InvariantCulture);

            http.Response.StatusCode = StatusCodes.Status200OK;
            http.Response.ContentType = "application/json; charset=UTF-8";
            http.Response.ContentLength = Body.Length;
            return http.Response.Body.WriteAsync(Body, http.RequestAborted).AsTask();
        }

        /// <summary>
        /// Header values can't carry Japanese text as it is, so its UTF-8 bytes are sent as Base64.
        /// </summary>
        static string Encode(string text) => Convert.ToBase64String(Encoding.UTF8.GetBytes(text));
    }
}
