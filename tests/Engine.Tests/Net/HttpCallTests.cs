/*
 * Sends real HTTP requests to a server in the same process and checks what HttpCall makes of
 * status, headers, broken connections, proxies and downloads. A test hands LocalServer a function
 * that plays the server, often Echo, which takes the wanted status from the path. Failures come
 * back as an HttpResult, while cancelling the token given to Send throws. The download tests write
 * to a temporary folder, deleted with the test object, and also check that no partial files are
 * left in it.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Mirel.Engine.Tests;

public sealed class HttpCallTests : IDisposable
{
    readonly TemporaryFolder _folder = new();

    public void Dispose() => _folder.Dispose();

    static async Task Echo(HttpListenerContext context)
    {
        var (request, response) = (context.Request, context.Response);
        // The path without its slash is the status, so "/403" is answered with 403.
        response.StatusCode = int.Parse(request.Url!.AbsolutePath[1..]);
        response.Headers["X-Token"] = request.Headers["token"] ?? "";
        if (request.HttpMethod == "HEAD")
        {
            // An answer to HEAD has no body, so the length is only announced. The test looks for
            // this number in the headers.
            response.ContentLength64 = 1234;
            return;
        }
        var body = new MemoryStream();
        await request.InputStream.CopyToAsync(body);
        // The method follows the request's own body: a POST of "漢字" gives "漢字POST", a plain GET
        // just "GET".
        body.Write(Encoding.UTF8.GetBytes(request.HttpMethod));
        // The length has to be set before the first write, which sends the headers.
        response.ContentLength64 = body.Length;
        await response.OutputStream.WriteAsync(body.ToArray());
    }

    [Fact]
    public async Task The_result_has_status_headers_and_body()
    {
        using var server = new LocalServer(Echo);
        var post = HttpCall.Post(server.Url + "/200", "漢字"u8.ToArray());
        post.Headers["Token"] = "abc";
        post.Headers["Content-Type"] = "application/json; charaset=UTF-8";
        var answer = await post.Send(TestContext.Current.CancellationToken);
        // Echo names no charset, so the text must be read as UTF-8 without one. The header is
        // stored as "X-Token" and asked for as "x-TOKEN", because case doesn't matter in header
        // names.
        Assert.Equal((HttpResult.Success, 200, "漢字POST", "abc"), (answer.Result, answer.Status, answer.Text, answer.Header("x-TOKEN")));

        var refused = await HttpCall.Get(server.Url + "/403").Send(TestContext.Current.CancellationToken);
        // An error status throws nothing, and the body that came with it can still be read.
        Assert.Equal((HttpResult.ProtocolError, 403, "GET"), (refused.Result, refused.Status, refused.Text));

        var head = await HttpCall.Head(server.Url + "/200").Send(TestContext.Current.CancellationToken);
        Assert.Equal("1234", head.Header("content-length"));
    }

    [Fact]
    public async Task A_timeout_an_abort_and_a_closed_port_are_connection_errors()
    {
        // Never completed, so the server keeps each request open without an answer and only the
        // client can end it.
        var never = new TaskCompletionSource();
        using var server = new LocalServer(_ => never.Task);
        var slow = HttpCall.Get(server.Url);
        slow.Timeout = TimeSpan.FromMilliseconds(50);
        var late = await slow.Send(TestContext.Current.CancellationToken);
        Assert.Equal((HttpResult.ConnectionError, 0, "Request timeout", true), (late.Result, late.Status, late.Error, late.IsTimeout));

        var aborted = HttpCall.Get(server.Url);
        var sending = aborted.Send(TestContext.Current.CancellationToken);
        aborted.Abort();
        // Abort ends the call with a result instead of an exception, and that result must not look
        // like a timeout.
        Assert.False((await sending) is { IsTimeout: true } or { IsSuccess: true });

        var closed = await HttpCall.Get($"http://{LocalServer.Nobody}").Send(TestContext.Current.CancellationToken);
        Assert.Equal(HttpResult.ConnectionError, closed.Result);

        using var leaving = new CancellationTokenSource();
        var left = HttpCall.Get(server.Url).Send(leaving.Token);
        leaving.Cancel();
        // Unlike Abort, cancelling the caller's token throws. ThrowsAny also accepts derived types
        // such as TaskCanceledException.
        await Assert.ThrowsAnyAsync<OperationCanceledException>(() => left);
        // Another scheme is refused when the call is made, before anything is sent.
        Assert.Throws<UriFormatException>(() => HttpCall.Get("file:///etc/passwd"));
    }

    sealed class Recorder : IWebProxy
    {
        public List<string> Asked { get; } = [];
        public ICredentials? Credentials { get; set; }

        public Uri GetProxy(Uri destination)
        {
            Asked.Add(destination.Host);
            // Nothing listens there, so a call that goes through this proxy fails, and Asked tells
            // for which host.
            return new($"http://{LocalServer.Nobody}");
        }

        /// <summary>
        /// Exempts no host, so it is up to the calling code to keep this machine's own traffic away
        /// from the proxy.
        /// </summary>
        public bool IsBypassed(Uri host) => false;
    }

    [Fact]
    public async Task A_proxy_is_for_other_machines_only()
    {
        var token = TestContext.Current.CancellationToken;
        using var server = new LocalServer(context =>
            context.Request.IsWebSocketRequest ? context.AcceptWebSocketAsync(null) : Echo(context)
        );
        var (usual, proxy) = (HttpClient.DefaultProxy, new Recorder());
        // This setting belongs to the whole process, so the finally block has to restore it even
        // when an assertion fails.
        HttpClient.DefaultProxy = proxy;
        try
        {
            Assert.True((await HttpCall.Get(server.Url + "/200").Send(token)).IsSuccess);
            using var socket = new TextSocket($"ws://127.0.0.1:{server.Port}/x");
            await socket.Connect(token);
            Assert.Empty(proxy.Asked);

            Assert.False((await HttpCall.Get("http://elsewhere.example").Send(token)).IsSuccess);
            // The failure alone could have other causes; the recorded host proves that the proxy
            // was asked.
            Assert.Contains("elsewhere.example", proxy.Asked);
        }
        finally
        {
            HttpClient.DefaultProxy = usual;
        }
    }

    [Fact]
    public async Task An_endless_download_is_aborted_and_leaves_nothing()
    {
        using var server = new LocalServer(async context =>
        {
            // Ends only when a write fails because the client has disconnected. LocalServer
            // catches that exception.
            while (true)
                await context.Response.OutputStream.WriteAsync(new byte[1 << 16]);
        });
        var download = HttpCall.Download(server.Url, _folder["bundle"]);
        // 1 << 20 is 1,048,576 bytes, which sixteen of the server's blocks of 65,536 bytes reach.
        download.MaxBodySize = 1 << 20;
        Assert.Equal(HttpResult.ConnectionError, (await download.Send(TestContext.Current.CancellationToken)).Result);
        Assert.Empty(Directory.GetFiles(_folder.Path));
    }

    /// <summary>Otherwise a large file would never arrive over a connection that breaks every minute.</summary>
    [Fact]
    public async Task An_interrupted_download_resumes_where_it_stopped()
    {
        // The bytes repeat every 7 × 256 = 1,792 positions. 100,000 is no multiple of that, so a
        // piece written at the wrong offset makes the files differ.
        var (whole, asked) = (Enumerable.Range(0, 300_000).Select(static i => (byte)(i / 7)).ToArray(), new List<string?>());
        // The server's function captures this variable, so it has to exist before the server does.
        // The loop below sets it before any request is sent.
        HttpCall download = null!;
        using var server = new LocalServer(async context =>
        {
            var range = context.Request.Headers["Range"];
            asked.Add(range);
            // Cuts off "bytes=" and the final dash: "bytes=100000-" becomes 100000.
            var from = range is null ? 0 : int.Parse(range["bytes=".Length..^1]);
            context.Response.StatusCode = range is null ? 200 : 206;
            // Announces all that remains, although at most 100,000 bytes follow, so the client can
            // tell that a broken answer is incomplete.
            context.Response.ContentLength64 = whole.Length - from;
            await context.Response.OutputStream.WriteAsync(whole.AsMemory(from, Math.Min(100_000, whole.Length - from)));
            await context.Response.OutputStream.FlushAsync();
            // True for the pieces from 0 and 100,000, which end in a broken connection. The piece
            // from 200,000 reaches 300,000 and ends normally.
            if (from + 100_000 < whole.Length)
            {
                // Let the client read what was sent before the connection breaks.
                while (download.DownloadedBytes < from + 100_000)
                    await Task.Yield();
                context.Response.Abort();
            }
        });
        do
        {
            // A new call each round, so the place to go on from has to come from what the last one
            // left behind, not from the object. The limit of 5 requests keeps a failure from
            // looping forever.
            download = HttpCall.Download(server.Url, _folder["bundle"]);
            download.GoesOnLater = true;
        } while (!(await download.Send(TestContext.Current.CancellationToken)).IsSuccess && asked.Count < 5);

        Assert.Equal([null, "bytes=100000-", "bytes=200000-"], asked);
        // Counts the bytes of earlier rounds too: the last one received only 100,000 of the
        // 300,000.
        Assert.Equal(whole.Length, download.DownloadedBytes);
        Assert.Equal(whole, await File.ReadAllBytesAsync(_folder["bundle"], TestContext.Current.CancellationToken));
        // The partial data must not remain beside the finished file.
        Assert.Single(Directory.GetFiles(_folder.Path));
    }

    [Fact]
    public async Task A_download_replaces_the_file_only_when_it_is_whole()
    {
        var file = _folder["master.json"];
        await File.WriteAllTextAsync(file, "old", TestContext.Current.CancellationToken);
        // A bare TCP listener, so that the test can write an answer that is too short: it
        // announces 100 bytes, sends 4 and closes the connection.
        using var torn = new TcpListener(IPAddress.Loopback, 0);
        torn.Start();
        var half = Task.Run(
            async () =>
            {
                using var client = await torn.AcceptTcpClientAsync();
                await client.GetStream().ReadAtLeastAsync(new byte[4096], 1);
                await client.GetStream().WriteAsync("HTTP/1.1 200 OK\r\nContent-Length: 100\r\n\r\nhalf"u8.ToArray());
            },
            TestContext.Current.CancellationToken
        );
        var broken = await HttpCall.Download($"http://{torn.LocalEndpoint}/", file).Send(TestContext.Current.CancellationToken);
        // Brings up any exception from the server's side before the result is judged.
        await half;
        Assert.Equal(HttpResult.ConnectionError, broken.Result);
        Assert.Equal("old", await File.ReadAllTextAsync(file, TestContext.Current.CancellationToken));

        using var server = new LocalServer(Echo);
        var refused = await HttpCall.Download(server.Url + "/404", file).Send(TestContext.Current.CancellationToken);
        // The body of a refused download goes to Text, and the existing file stays as it was.
        Assert.Equal((HttpResult.ProtocolError, "GET"), (refused.Result, refused.Text));
        Assert.Equal("old", await File.ReadAllTextAsync(file, TestContext.Current.CancellationToken));

        var download = HttpCall.Download(server.Url + "/200", file);
        Assert.True((await download.Send(TestContext.Current.CancellationToken)).IsSuccess);
        Assert.Equal((3L, 1f, "GET"), (download.DownloadedBytes, download.Progress, File.ReadAllText(file)));
        Assert.Single(Directory.GetFiles(_folder.Path));

        var nowhere = await HttpCall.Download(server.Url + "/200", _folder["no/such/file"]).Send(TestContext.Current.CancellationToken);
        // The parent folder doesn't exist, which gives a result of its own kind instead of an
        // exception.
        Assert.Equal(HttpResult.StorageError, nowhere.Result);
    }
}
