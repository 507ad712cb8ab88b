/*
 * Hosts a local web server that forwards each HTTP request or web socket to the real server and
 * passes back what it answers. Pass reads an answer to its end. If the path is under /api/v2, Note
 * records it and may have Spoil damage it before anything is written to the client. Socket traffic
 * is pumped both ways unchanged. Requests can overlap, so the records and the random draws are
 * guarded by one lock.
 */
using System.Net.WebSockets;
using System.Text;
using System.Text.Json.Nodes;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Logging;

namespace Tarvo.Wander;

/// <summary>A proxy between client and server: notes the calls and refusals, and damages a share of the answers.</summary>
sealed class Relay(string server, int seed) : IAsyncDisposable
{
    enum Damage
    {
        ServerError,
        Refused,
        CutInHalf,
        Emptied,
        KeyDropped,
    }

    readonly HttpClient _client = new();
    /// <summary>
    /// The seed fixes the sequence of draws, but which answer gets which draw depends on the order
    /// in which answers reach the lock.
    /// </summary>
    readonly Random _random = new(seed);
    readonly Lock _gate = new();
    WebApplication? _app;

    public double SpoiltShare { get; set; }
    public int Spoilt { get; private set; }
    public string LastSpoilt { get; private set; } = "nothing";
    public SortedSet<string> Paths { get; } = [];
    public SortedSet<string> Refusals { get; } = [];

    /// <summary>Called after the server has answered a call, before the client gets the answer.</summary>
    public Func<Task> AfterCall { get; init; } = static () => Task.CompletedTask;

    /// <summary>Raised for each answer that is a refusal or was damaged, on any thread.</summary>
    public event Action<string>? Remarked;

    /// <returns>The address for the client.</returns>
    public async Task<string> Start()
    {
        var builder = WebApplication.CreateSlimBuilder();
        builder.Logging.ClearProviders();
        // Port 0 lets the system pick a free port, so the real address can be read from Urls only
        // after StartAsync.
        builder.WebHost.UseUrls("http://127.0.0.1:0");
        _app = builder.Build();
        _app.UseWebSockets();
        _app.Run(context => context.WebSockets.IsWebSocketRequest ? PassSocket(context) : Pass(context));
        await _app.StartAsync();
        return _app.Urls.First();
    }

    public async ValueTask DisposeAsync()
    {
        // The host goes first, because its requests use the client.
        if (_app is not null)
            await _app.DisposeAsync();
        _client.Dispose();
    }

    async Task Pass(HttpContext context)
    {
        var (asked, reply) = (context.Request, context.Response);
        using var request = new HttpRequestMessage(new HttpMethod(asked.Method), $"{server}{asked.Path}{asked.QueryString}");
        if (HttpMethods.IsPost(asked.Method))
            request.Content = new StreamContent(asked.Body);
        // The request's header collection refuses content headers such as Content-Type, which then
        // go on the content; without a body they are dropped.
        foreach (var (name, values) in asked.Headers)
            if (!request.Headers.TryAddWithoutValidation(name, values.ToArray()))
                request.Content?.Headers.TryAddWithoutValidation(name, values.ToArray());

        using var answer = await _client.SendAsync(request);
        reply.StatusCode = (int)answer.StatusCode;
        // The body is sent on from a complete buffer, so the server's transfer encoding no longer
        // describes it.
        foreach (var (name, values) in answer.Headers.Where(header => header.Key != "Transfer-Encoding"))
            reply.Headers[name] = values.ToArray();
        reply.ContentType = answer.Content.Headers.ContentType?.ToString();
        // A HEAD answer has no body to measure, so its length is copied. For other methods it is
        // left unset, since damage can change the length.
        if (HttpMethods.IsHead(asked.Method))
            reply.ContentLength = answer.Content.Headers.ContentLength;
        var body = await answer.Content.ReadAsByteArrayAsync();
        // Whole segments are compared: /api/v2/x matches, /api/v20 does not. Note must run before
        // the write below, because status and headers can't change once the body has started.
        if (asked.Path.StartsWithSegments("/api/v2"))
        {
            await AfterCall();
            body = Note(asked.Path, reply, body);
        }
        await reply.Body.WriteAsync(body);
    }

    byte[] Note(string path, HttpResponse reply, byte[] body)
    {
        // Remarked is raised while the lock is held, so a slow handler holds up the other answers.
        lock (_gate)
        {
            Paths.Add(path);
            // A missing status also counts as a refusal. The check comes before any damage, so
            // Refusals holds only what the server itself refused.
            if (reply.Headers["App-Status"] != "0")
            {
                var refusal = $"{path}: {Encoding.UTF8.GetString(Convert.FromBase64String(reply.Headers["App-Message"].ToString()))}";
                Refusals.Add(refusal);
                Remarked?.Invoke($"refused {refusal}");
            }
            // NextDouble is at least 0 and below 1, so a share of 0 spoils nothing, 1 spoils
            // everything and 0.25 about a quarter.
            if (_random.NextDouble() >= SpoiltShare)
                return body;
            body = Spoil(path, reply, body);
            Remarked?.Invoke($"spoilt {LastSpoilt}");
            return body;
        }
    }

    /// <summary>
    /// Runs under the lock that Note holds. Depending on the kind of damage, it changes the reply's
    /// status or header, or returns a different body.
    /// </summary>
    byte[] Spoil(string path, HttpResponse reply, byte[] body)
    {
        var damage = _random.GetItems(Enum.GetValues<Damage>(), 1)[0];
        Spoilt++;
        LastSpoilt = $"{path} {damage}";
        switch (damage)
        {
            case Damage.ServerError:
                reply.StatusCode = StatusCodes.Status500InternalServerError;
                return body;
            case Damage.Refused:
                reply.Headers["App-Status"] = "2";
                return body;
            case Damage.CutInHalf:
                // Rounds down: 7 bytes become 3.
                return body[..(body.Length / 2)];
            // Applies only to a JSON object with at least one key. Other bodies fall through to
            // the default and become {}, as for Emptied, and LastSpoilt then names no key.
            case Damage.KeyDropped when body is [(byte)'{', ..] && JsonNode.Parse(body) is JsonObject { Count: > 0 } members:
                var key = members.ElementAt(_random.Next(members.Count)).Key;
                members.Remove(key);
                LastSpoilt += $" ({key})";
                return Encoding.UTF8.GetBytes(members.ToJsonString());
            default:
                return "{}"u8.ToArray();
        }
    }

    async Task PassSocket(HttpContext context)
    {
        var asked = context.Request;
        using var far = new ClientWebSocket();
        if (asked.Headers.Cookie.Count > 0)
            far.Options.SetRequestHeader("Cookie", asked.Headers.Cookie);
        // Connects to the server before accepting the client, so a failed connection ends the
        // request without opening the client's socket.
        await far.ConnectAsync(new UriBuilder($"{server}{asked.Path}{asked.QueryString}") { Scheme = "ws" }.Uri, context.RequestAborted);
        using var near = await context.WebSockets.AcceptWebSocketAsync();
        // As soon as one direction ends, the method returns and disposes both sockets, which ends
        // the other direction too.
        await Task.WhenAny(Pump(near, far), Pump(far, near));
    }

    static async Task Pump(WebSocket from, WebSocket to)
    {
        // Messages over 65,536 bytes travel in pieces; passing on EndOfMessage keeps their
        // boundaries.
        var buffer = new byte[1 << 16];
        while (true)
        {
            var got = await from.ReceiveAsync(buffer, default);
            if (got.CloseStatus is { } status)
            {
                await to.CloseOutputAsync(status, got.CloseStatusDescription, default);
                return;
            }
            await to.SendAsync(buffer.AsMemory(0, got.Count), got.MessageType, got.EndOfMessage, default);
        }
    }
}
