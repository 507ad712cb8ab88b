/*
 * Listens on a loopback port and passes HTTP requests and WebSocket connections on to the real
 * server. Pass copies a request, reads the full response, lets Spoil change it as an Answer and
 * then sends the body. PassSocket joins two sockets by running PassMessages once for each
 * direction, until either ends or Cut cancels the line. Spoil, Redirect and Tell are read anew for
 * each request or message, so a test can change them while the relay runs.
 */
using System.Collections.Concurrent;
using System.Net.WebSockets;
using System.Text;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.Extensions.Logging;

namespace Tarvo.Client.Tests.Net;

/// <summary>A proxy between the client and the real server, which spoils responses when a test says so.</summary>
public sealed class Relay : IAsyncDisposable
{
    static readonly HttpClient _client = new();
    readonly WebApplication _app;
    readonly string _server;
    /// <summary>
    /// Serves as a set of the open socket connections; the bool has no meaning. It is concurrent
    /// because requests add and remove their lines while a test may call Cut.
    /// </summary>
    readonly ConcurrentDictionary<CancellationTokenSource, bool> _lines = [];

    Relay(WebApplication app, string server) => (_app, _server) = (app, server);

    /// <summary>
    /// The port is known only after the start, so read this on a relay that Start has returned.
    /// </summary>
    public string Address => _app.Urls.First();

    /// <summary>Changes or breaks each response; null leaves them intact.</summary>
    public Func<Answer, Task>? Spoil { get; set; }

    /// <summary>Maps the path that the client calls to the one that the server gets.</summary>
    public Func<string, string> Redirect { get; set; } = static path => path;

    /// <summary>Maps each socket message from the server to those that the client gets.</summary>
    public Func<string, Task<string[]>> Tell { get; set; } = static message => Task.FromResult<string[]>([message]);

    /// <summary>Breaks every socket without a close message to either side.</summary>
    public void Cut()
    {
        // Cancelling makes the pending receives of that line fail, whereupon PassSocket aborts the
        // connection.
        foreach (var line in _lines.Keys)
            line.Cancel();
    }

    public static async Task<Relay> Start(string server)
    {
        var builder = WebApplication.CreateSlimBuilder();
        builder.Logging.ClearProviders();
        // Port 0 lets the system choose a free port, so relays of tests that run side by side
        // don't collide.
        builder.WebHost.UseUrls("http://127.0.0.1:0");
        var relay = new Relay(builder.Build(), server);
        // Has to stand before Run, which ends the pipeline: without it Pass would never recognize
        // a socket request.
        relay._app.UseWebSockets();
        relay._app.Run(relay.Pass);
        await relay._app.StartAsync();
        return relay;
    }

    public ValueTask DisposeAsync() => _app.DisposeAsync();

    async Task Pass(HttpContext context)
    {
        if (context.WebSockets.IsWebSocketRequest)
        {
            await PassSocket(context);
            return;
        }
        using var request = new HttpRequestMessage(
            new HttpMethod(context.Request.Method),
            $"{_server}{Redirect(context.Request.Path)}{context.Request.QueryString}"
        );
        // The content must exist before the headers are copied, because the loop below puts those
        // that describe the body there.
        if (context.Request.Method == "POST")
            request.Content = new StreamContent(context.Request.Body);
        // HttpClient keeps headers of the body, such as Content-Type, apart and refuses them on
        // the request. Those go to the content, or are dropped if there is none.
        foreach (var (name, values) in context.Request.Headers)
            if (!request.Headers.TryAddWithoutValidation(name, values.ToArray()))
                request.Content?.Headers.TryAddWithoutValidation(name, values.ToArray());
        using var response = await _client.SendAsync(request);
        context.Response.StatusCode = (int)response.StatusCode;
        // Headers of the body, such as Content-Length, aren't among these, so a body that Spoil
        // replaces can't contradict a copied length. Transfer-Encoding is left out because this
        // server frames the response itself.
        foreach (var (name, values) in response.Headers.Where(h => h.Key is not "Transfer-Encoding"))
            context.Response.Headers[name] = values.ToArray();
        // An answer to HEAD has no body from which the length could follow, so it is passed on
        // explicitly.
        if (request.Method == HttpMethod.Head)
            context.Response.ContentLength = response.Content.Headers.ContentLength;
        // The body is read to its end and nothing has been sent yet, so Spoil can still change
        // status, headers and body.
        var answer = new Answer(context, await response.Content.ReadAsByteArrayAsync());
        // The property is read once, so a test that resets it meanwhile can't turn the call into
        // one on null. A Spoil that hangs leaves here by an exception when the client gives up,
        // and the body is never written.
        if (Spoil is { } spoil)
            await spoil(answer);
        await context.Response.Body.WriteAsync(answer.Body);
    }

    async Task PassSocket(HttpContext context)
    {
        using var server = new ClientWebSocket();
        // Only the cookie is taken over from the client's handshake; ClientWebSocket makes the
        // other headers itself.
        server.Options.SetRequestHeader("Cookie", context.Request.Headers.Cookie);
        // Ends either when the client goes away or when Cut cancels it.
        using var line = CancellationTokenSource.CreateLinkedTokenSource(context.RequestAborted);
        _lines[line] = true;
        try
        {
            // The server is asked before the client is accepted, so a refusal reaches the client
            // as a failed handshake. The replacement turns http into ws and likewise https into
            // wss.
            await server.ConnectAsync(
                new($"{_server.Replace("http", "ws")}{Redirect(context.Request.Path)}{context.Request.QueryString}"),
                line.Token
            );
            using var client = await context.WebSockets.AcceptWebSocketAsync();
            // One finished direction ends the whole line. WhenAny doesn't rethrow, so a loop that
            // fails by a cut leads on to the cleanup like one that ends in order.
            await Task.WhenAny(
                PassMessages(client, server, static message => Task.FromResult<string[]>([message]), line.Token),
                PassMessages(server, client, message => Tell(message), line.Token)
            );
        }
        catch (Exception error) when (error is WebSocketException or OperationCanceledException)
        {
            // The server has refused, or the connection is already cut.
        }
        // Taken out before the using disposes the source, because Cut would throw on cancelling a
        // disposed one.
        _lines.Remove(line, out _);
        context.Abort();
    }

    static async Task PassMessages(WebSocket from, WebSocket to, Func<string, Task<string[]>> change, CancellationToken token)
    {
        // Holds one message of up to 1 MiB. Each direction has its own buffer, since both loops
        // run at once.
        var buffer = new byte[1 << 20];
        while (true)
        {
            var length = 0;
            ValueWebSocketReceiveResult part;
            // A message may come in several parts, which are collected one behind the other. It is
            // decoded only when complete, as a part can end in the middle of a UTF-8 character.
            do
            {
                part = await from.ReceiveAsync(buffer.AsMemory(length), token);
                length += part.Count;
            } while (!part.EndOfMessage);
            if (part.MessageType == WebSocketMessageType.Close)
            {
                // Passes the close on as a normal one, whatever status the sender gave.
                await to.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, token);
                return;
            }
            // The change may yield no message, one or several, so a test can swallow, alter or
            // multiply what the server says.
            foreach (var message in await change(Encoding.UTF8.GetString(buffer, 0, length)))
                await to.SendAsync(Encoding.UTF8.GetBytes(message), WebSocketMessageType.Text, true, token);
        }
    }

    public sealed class Answer(HttpContext context, byte[] body)
    {
        /// <summary>
        /// The path as the client called it, before Redirect.
        /// </summary>
        public string Path => context.Request.Path;
        public byte[] Body { get; set; } = body;
        public IHeaderDictionary Headers => context.Response.Headers;

        public void Status(int code) => context.Response.StatusCode = code;

        /// <summary>Turns the response into a refusal that only shows a message, whatever the server has done.</summary>
        public Task Refuse(string message)
        {
            Headers["App-Status"] = $"{(int)Server.AppStatus.Dialog}";
            // Base64 of the UTF-8 bytes, because a header can't carry Japanese text as it is.
            Headers["App-Message"] = Convert.ToBase64String(System.Text.Encoding.UTF8.GetBytes(message));
            return Task.CompletedTask;
        }

        /// <summary>Never responds: the client waits until it gives up.</summary>
        public Task Hang() => Task.Delay(Timeout.Infinite, context.RequestAborted);

        /// <summary>Breaks the connection in the middle of the body.</summary>
        public async Task Break()
        {
            // Announces the full length and then sends half of it, so the client can tell that the
            // body is incomplete. The flush makes sure that this half is sent before the
            // connection is aborted.
            context.Response.ContentLength = Body.Length;
            await context.Response.Body.WriteAsync(Body.AsMemory(0, Body.Length / 2));
            await context.Response.Body.FlushAsync();
            context.Features.Get<IHttpRequestLifetimeFeature>()!.Abort();
        }
    }
}
