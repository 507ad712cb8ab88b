using System.Net;

namespace Mirel.Engine;

/// <summary>
/// One exchange with a web server. Network errors don't throw: the outcome reports them. While the call runs, it can be aborted, and its
/// progress can be read every frame.
/// </summary>
public sealed class HttpCall : IDisposable
{
    static readonly HttpClient _client = NewClient(followsRedirects: true);
    static readonly HttpClient _directClient = NewClient(followsRedirects: false);
    static readonly Dictionary<string, string> _noHeaders = [];

    readonly CancellationTokenSource _abort = new();
    readonly HttpMethod _method;
    readonly Uri _uri;
    readonly byte[]? _body;
    readonly string? _file;
    long _downloaded;
    long _total = -1;
    volatile bool _done;
    CancellationTokenSource? _late;

    /// <exception cref="UriFormatException">The address isn't an absolute http or https one.</exception>
    HttpCall(HttpMethod method, string url, byte[]? body = null, string? file = null)
    {
        if (!Device.IsWebAddress(url))
            throw new UriFormatException("Not a web address.");
        (_method, _uri, _body, _file) = (method, new Uri(url), body, file);
    }

    static HttpClient NewClient(bool followsRedirects) =>
        new(
            new SocketsHttpHandler
            {
                UseCookies = false,
                AllowAutoRedirect = followsRedirects,
                AutomaticDecompression = DecompressionMethods.None,
                PooledConnectionLifetime = TimeSpan.FromMinutes(10),
                ConnectTimeout = TimeSpan.FromSeconds(30),
                Proxy = new ProxyForOthers(),
            }
        )
        {
            Timeout = System.Threading.Timeout.InfiniteTimeSpan,
        };

    public static HttpCall Get(string url) => new(HttpMethod.Get, url);

    public static HttpCall Post(string url, byte[] body) => new(HttpMethod.Post, url, body);

    public static HttpCall Head(string url) => new(HttpMethod.Head, url);

    /// <summary>Saves the response to a file, which is created or replaced only once the download is complete.</summary>
    public static HttpCall Download(string url, string file) => new(HttpMethod.Get, url, file: file);

    /// <summary>The path of the URL, without its query.</summary>
    public string Path => _uri.AbsolutePath;

    /// <summary>Sent as they are, in order.</summary>
    public Dictionary<string, string> Headers { get; } = [];

    /// <summary>Called on the thread pool with a complete response, before the caller gets it: for parsing large ones.</summary>
    public Action<HttpOutcome>? Arrived { get; set; }

    /// <summary>For the whole exchange, body included.</summary>
    public TimeSpan Timeout { get; set; } = TimeSpan.FromSeconds(30);

    /// <summary>For large files: the timeout starts again whenever data arrives.</summary>
    public bool TimeoutCountsFromLastByte { get; set; }

    /// <summary>Whether an interrupted download leaves a partial file, which the next call completes.</summary>
    public bool GoesOnLater { get; set; }

    /// <summary>A larger response is aborted, in memory as well as in a file.</summary>
    public long MaxBodySize { get; set; } = 256 << 20;

    /// <summary>If false, a redirect is returned as the response, and the caller reads its Location.</summary>
    public bool FollowsRedirects { get; set; } = true;

    public long DownloadedBytes => Interlocked.Read(ref _downloaded);

    /// <summary>0 to 1. Stays 0 until the end if the server doesn't send the size.</summary>
    public float Progress =>
        _done ? 1
        : Interlocked.Read(ref _total) is > 0 and var total ? Math.Min(1, (float)DownloadedBytes / total)
        : 0;

    public void Abort() => _abort.Cancel();

    public void Dispose() => Abort();

    /// <summary>Runs the exchange. Throws only if the caller's own token is cancelled.</summary>
    /// <exception cref="OperationCanceledException">The token was cancelled.</exception>
    public async Task<HttpOutcome> Send(CancellationToken token = default)
    {
        using var late = new CancellationTokenSource(Timeout);
        _late = TimeoutCountsFromLastByte ? late : null;
        using var end = CancellationTokenSource.CreateLinkedTokenSource(late.Token, _abort.Token, token);
        try
        {
            return await Errands.Run(async () =>
            {
                var outcome = await Exchange(end.Token);
                Arrived?.Invoke(outcome);
                return outcome;
            });
        }
        catch (OperationCanceledException)
        {
            token.ThrowIfCancellationRequested();
            return Failed(_abort.IsCancellationRequested ? "Request aborted" : HttpOutcome.TimeoutError);
        }
        catch (HttpRequestException error)
        {
            return Failed(error.Message);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return Failed(error.Message) with { Result = HttpResult.StorageError };
        }
        finally
        {
            _done = true;
        }
    }

    static HttpOutcome Failed(string error) => new(HttpResult.ConnectionError, 0, _noHeaders, [], error);

    string Unfinished => _file + ".part";

    async Task<HttpOutcome> Exchange(CancellationToken token)
    {
        using var request = new HttpRequestMessage(_method, _uri);
        var former = GoesOnLater && new FileInfo(Unfinished) is { Exists: true, Length: > 0 and var length } ? length : 0;
        if (former > 0)
            request.Headers.Range = new(former, null);
        if (_body is not null)
            request.Content = new ByteArrayContent(_body);
        foreach (var (name, value) in Headers)
            if (!request.Headers.TryAddWithoutValidation(name, value))
                request.Content?.Headers.TryAddWithoutValidation(name, value);

        using var response = await (FollowsRedirects ? _client : _directClient).SendAsync(
            request,
            HttpCompletionOption.ResponseHeadersRead,
            token
        );
        var headers = response
            .Headers.Concat(response.Content.Headers)
            .ToDictionary(h => h.Key, h => string.Join(",", h.Value), StringComparer.OrdinalIgnoreCase);
        var status = (int)response.StatusCode;
        if (former > 0 && response.StatusCode == HttpStatusCode.RequestedRangeNotSatisfiable)
            PersistentFolder.TryDelete(Unfinished);
        if (response.StatusCode != HttpStatusCode.PartialContent)
            former = 0;
        Interlocked.Exchange(ref _downloaded, former);
        Interlocked.Exchange(ref _total, former + response.Content.Headers.ContentLength ?? -1);
        var result = status >= 400 ? HttpResult.ProtocolError : HttpResult.Success;
        var error = status >= 400 ? $"HTTP/{response.Version} {status} {response.ReasonPhrase}" : "";

        await using var source = await response.Content.ReadAsStreamAsync(token);
        var body = new MemoryStream();
        var isWhole =
            _file is not null && result == HttpResult.Success ? await Store(source, former > 0, token) : await Copy(source, body, token);
        if (isWhole)
            return new(result, status, headers, body.ToArray(), error);
        return result == HttpResult.Success
            ? new(HttpResult.ConnectionError, status, headers, [], "The answer is too large.")
            : new(result, status, headers, [], error);
    }

    /// <param name="isRest">Whether to append to the partial file of an earlier call.</param>
    async Task<bool> Store(Stream source, bool isRest, CancellationToken token)
    {
        var (mode, isKept) = (isRest ? FileMode.Append : FileMode.Create, false);
        try
        {
            await using (var file = new FileStream(Unfinished, mode, FileAccess.Write, FileShare.None, 1 << 16, useAsync: true))
                if (!await Copy(source, file, token))
                    return false;
            FinishedFile.Move(Unfinished, _file!);
            return true;
        }
        catch (Exception error) when (error is HttpRequestException or OperationCanceledException)
        {
            isKept = GoesOnLater;
            throw;
        }
        finally
        {
            if (!isKept)
                PersistentFolder.TryDelete(Unfinished);
        }
    }

    /// <returns>False if there is more than the limit allows.</returns>
    async Task<bool> Copy(Stream from, Stream to, CancellationToken token)
    {
        var buffer = new byte[1 << 16];
        while (await Read(from, buffer, token) is > 0 and var count)
        {
            if (Interlocked.Add(ref _downloaded, count) > MaxBodySize)
                return false;
            _late?.CancelAfter(Timeout);
            await to.WriteAsync(buffer.AsMemory(0, count), token);
        }
        return true;
    }

    /// <summary>Distinguishes a lost connection from a full disk: both throw the same kind of exception.</summary>
    static async Task<int> Read(Stream from, byte[] buffer, CancellationToken token)
    {
        try
        {
            return await from.ReadAsync(buffer, token);
        }
        catch (IOException error)
        {
            throw new HttpRequestException(error.Message, error);
        }
    }
}
