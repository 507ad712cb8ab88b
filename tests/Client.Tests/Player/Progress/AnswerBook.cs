using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Logging;

namespace Tarvo.Client.Tests.Player;

/// <summary>
/// A server with short canned answers, so that each test shows what it is about. It refuses any other path as the real server does: with a
/// reason for the player.
/// </summary>
public sealed class AnswerBook : IAsyncDisposable
{
    readonly WebApplication _app;

    AnswerBook(WebApplication app) => _app = app;

    public string Address => _app.Urls.First();
    public Dictionary<string, string> Answers { get; } = [];
    public List<Request> Requests { get; } = [];

    /// <param name="Text">The query of a GET, the body of a POST.</param>
    public sealed record Request(string Path, string Text, IReadOnlyDictionary<string, string> Headers);

    public static async Task<AnswerBook> Open()
    {
        var builder = WebApplication.CreateSlimBuilder();
        builder.Logging.ClearProviders();
        builder.WebHost.UseUrls("http://127.0.0.1:0");
        var book = new AnswerBook(builder.Build());
        book._app.Run(book.Reply);
        await book._app.StartAsync();
        return book;
    }

    public ValueTask DisposeAsync() => _app.DisposeAsync();

    async Task Reply(HttpContext context)
    {
        var path = context.Request.Path.Value!.Replace("/api/v2/", "");
        var body = await new StreamReader(context.Request.Body).ReadToEndAsync();
        var headers = context.Request.Headers.ToDictionary(header => header.Key, header => header.Value.ToString());
        lock (Requests)
            Requests.Add(new(path, body.Length > 0 ? body : context.Request.QueryString.Value!, headers));
        var answer = Answers.GetValueOrDefault(path);
        context.Response.Headers["App-Status"] = answer is null ? "2" : "0";
        context.Response.Headers["app-time"] = "2031-05-14T12:00:00+09:00";
        await context.Response.WriteAsync(answer ?? "");
    }
}
