/*
 * Plays the part of one device of the game. Login and Ok go through Send, which turns parameters
 * into JSON, and all calls end in SendText, which makes the request and keeps the token for the
 * next one. Get, Post and Send leave the outcome to the test, while Ok fails it unless the server
 * reports success.
 */
using System.Net.Http.Headers;
using System.Text;
using System.Text.Json;

namespace Tarvo.Server.Tests;

/// <summary>Calls the server as the game does: misspelt content type, tokens from headers, outcome in App-Status.</summary>
public sealed class TestPlayer(string address, string uuid)
{
    static readonly HttpClient _http = new();

    public string Uuid { get; } = uuid;
    public string Address { get; set; } = address;
    public string Token { get; set; } = "";

    public Task<TestReply> Login() => Ok("POST", "users/login", new { uuid = Uuid, os_type = 2 });

    public Task<TestReply> Get(string path) => Send("GET", path);

    public Task<TestReply> Post(string path, object? parameters = null) => Send("POST", path, parameters);

    /// <summary>Makes a call that must succeed.</summary>
    public async Task<TestReply> Ok(string method, string path, object? parameters = null)
    {
        var reply = await Send(method, path, parameters);
        Assert.True(reply.Status == AppStatus.Success, $"{method} {path}: {reply.Status} {reply.Message}");
        Assert.True(reply.Text != "{}", $"{method} {path}: the game takes an empty answer for a failure.");
        return reply;
    }

    /// <summary>
    /// A GET drops its parameters, so they belong in the path. A POST without parameters sends an
    /// empty object, not an empty body.
    /// </summary>
    public Task<TestReply> Send(string method, string path, object? parameters = null) =>
        SendText(method, path, method == "GET" ? null : JsonSerializer.Serialize(parameters ?? new { }));

    public async Task<TestReply> SendText(string method, string path, string? body, string signature = "")
    {
        using var request = new HttpRequestMessage(new HttpMethod(method), $"{Address}/api/v2/{path}");
        if (Token.Length > 0)
            request.Headers.Add("Token", Token);
        if (signature.Length > 0)
            request.Headers.Add("X-Requested-With", signature);
        if (body != null)
        {
            // Raw bytes come without a content type, so the misspelt one can be set.
            request.Content = new ByteArrayContent(Encoding.UTF8.GetBytes(body));
            request.Content.Headers.ContentType = MediaTypeHeaderValue.Parse("application/json; charaset=UTF-8");
        }

        using var response = await _http.SendAsync(request, TestContext.Current.CancellationToken);
        // Refusals and errors also come with HTTP 200; they differ only in App-Status.
        Assert.Equal(200, (int)response.StatusCode);
        // Names are lowercased because TestReply looks them up that way.
        var headers = response.Headers.ToDictionary(header => header.Key.ToLowerInvariant(), header => header.Value.First());
        // An answer without a token leaves the old one valid.
        if (headers.TryGetValue("token", out var token))
            Token = token;
        return new TestReply(headers, await response.Content.ReadAsStringAsync(TestContext.Current.CancellationToken));
    }
}
