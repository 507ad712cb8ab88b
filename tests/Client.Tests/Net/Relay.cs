using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.Extensions.Logging;

namespace Tarvo.Client.Tests.Net;

/// <summary>Stands between the client and the real server, and spoils answers when a test says so.</summary>
public sealed class Relay : IAsyncDisposable
{
    static readonly HttpClient _client = new();
    readonly WebApplication _app;
    readonly string _server;

    Relay(WebApplication app, string server) => (_app, _server) = (app, server);

    public string Address => _app.Urls.First();

    /// <summary>Has its way with every answer; none leaves them whole.</summary>
    public Func<Answer, Task>? Spoil { get; set; }

    /// <summary>Asks the server for another path than the client did.</summary>
    public Func<string, string> Redirect { get; set; } = static path => path;

    public static async Task<Relay> Start(string server)
    {
        var builder = WebApplication.CreateSlimBuilder();
        builder.Logging.ClearProviders();
        builder.WebHost.UseUrls("http://127.0.0.1:0");
        var relay = new Relay(builder.Build(), server);
        relay._app.Run(relay.Pass);
        await relay._app.StartAsync();
        return relay;
    }

    public ValueTask DisposeAsync() => _app.DisposeAsync();

    async Task Pass(HttpContext context)
    {
        using var request = new HttpRequestMessage(
            new HttpMethod(context.Request.Method),
            $"{_server}{Redirect(context.Request.Path)}{context.Request.QueryString}"
        );
        if (context.Request.Method == "POST")
            request.Content = new StreamContent(context.Request.Body);
        foreach (var (name, values) in context.Request.Headers)
            if (!request.Headers.TryAddWithoutValidation(name, values.ToArray()))
                request.Content?.Headers.TryAddWithoutValidation(name, values.ToArray());
        // No socket passes through here: the server must name its own address for the battle.
        if (context.Request.Path.Value!.EndsWith("battles/start"))
            request.Headers.Host = null;

        using var response = await _client.SendAsync(request);
        context.Response.StatusCode = (int)response.StatusCode;
        foreach (var (name, values) in response.Headers.Where(h => h.Key is not "Transfer-Encoding"))
            context.Response.Headers[name] = values.ToArray();
        if (request.Method == HttpMethod.Head)
            context.Response.ContentLength = response.Content.Headers.ContentLength;
        var answer = new Answer(context, await response.Content.ReadAsByteArrayAsync());
        if (Spoil is { } spoil)
            await spoil(answer);
        await context.Response.Body.WriteAsync(answer.Body);
    }

    public sealed class Answer(HttpContext context, byte[] body)
    {
        public string Path => context.Request.Path;
        public byte[] Body { get; set; } = body;
        public IHeaderDictionary Headers => context.Response.Headers;

        public void Status(int code) => context.Response.StatusCode = code;

        /// <summary>Reads as a refusal that is only told, whatever the server has done.</summary>
        public Task Refuse(string message)
        {
            Headers["App-Status"] = $"{(int)Server.Api.AppStatus.Dialog}";
            Headers["App-Message"] = Convert.ToBase64String(System.Text.Encoding.UTF8.GetBytes(message));
            return Task.CompletedTask;
        }

        /// <summary>The client waits until it gives up.</summary>
        public Task Hang() => Task.Delay(Timeout.Infinite, context.RequestAborted);

        /// <summary>The line breaks in the middle of the body.</summary>
        public async Task Break()
        {
            context.Response.ContentLength = Body.Length;
            await context.Response.Body.WriteAsync(Body.AsMemory(0, Body.Length / 2));
            await context.Response.Body.FlushAsync();
            context.Features.Get<IHttpRequestLifetimeFeature>()!.Abort();
        }
    }
}
