using System.Text;
using System.Text.Json;
using Tarvo.Data.Json;
using static Tarvo.Model.ServerConfigModel;

namespace Tarvo.Model;

/// <summary>Makes one call to the server: sends the request, applies the response's headers, checks the status, reads the body.</summary>
public sealed partial class AppLoader(BaseModel caller) : IDisposable
{
    public const int API_TIME_OUT_SECOND = 30;

    readonly ServerConfigModel _serverConfig = caller.ServerConfig;
    readonly AccessPointModel _accessPoint = caller.AccessPoint;
    readonly PlayerDataModel _playerData = caller.PlayerData;
    readonly CrashReportManager _crashReports = caller.CrashReports;
    HttpCall? _request;

    public Task<ApiAnswer<T>> GetJson<T>(string url, Param? param = null, string? host = null)
        where T : class
    {
        GetRequest(url, param, host ?? _accessPoint.ApiHost);
        return RequestJSON(ReadRecord<T>);
    }

    public Task<ApiAnswer<T>> PostJson<T>(string url, Param? param = null, (string Name, string Value)? header = null)
        where T : class
    {
        PostRequest(url, param);
        if (header is var (name, value))
            _request!.Headers[name] = value;
        return RequestJSON(ReadRecord<T>);
    }

    public Task<ApiAnswer<Nothing>> NonResultPostJson(string url, Param? param = null)
    {
        PostRequest(url, param);
        return RequestJSON(static _ => Nothing.Instance);
    }

    /// <summary>Aborts the call; it then ends as a network error.</summary>
    public void Dispose() => _request?.Abort();

    void GetRequest(string url, Param? param, string host)
    {
        LogRequest("GET", host + url, param);
        _request = HttpCall.Get(host + url + param?.ToQuery());
        AddHeader();
    }

    void PostRequest(string url, Param? param)
    {
        url = _accessPoint.ApiHost + url;
        LogRequest("POST", url, param);
        _request = HttpCall.Post(url, (param ?? []).ToBody());
        AddHeader();
        // The server expects this spelling.
        _request.Headers["Content-Type"] = "application/json; charaset=UTF-8";
    }

    /// <summary>Logs only the names of the parameters, since their values can be credentials or receipts.</summary>
    static void LogRequest(string type, string url, Param? param) =>
        Log.Info($"url: {url}\ntype: {type}" + (param is null ? "" : $"\ndata: {string.Join(", ", param.Keys)}"));

    void AddHeader()
    {
        var headers = _request!.Headers;
        foreach (var (name, value) in _serverConfig.AdditionalHeaders)
            headers[name] = value;
        headers["App-Version"] = VersionChecker.AppVersion;
        if (_serverConfig.ClientId.Length > 0)
            headers["client_id"] = _serverConfig.ClientId;
    }

    delegate T BodyReader<out T>(ReadOnlySpan<byte> body);

    async Task<ApiAnswer<T>> RequestJSON<T>(BodyReader<T> read)
        where T : class
    {
        T? record = null;
        _request!.Timeout = caller.Settings.CallTimeout;
        _request.Arrived = ReadAside;
        var response = await _request.Send();
        if (!response.IsSuccess)
            _crashReports.SendErrorLog(new HttpRequestException($"{_request.Path}: {response.Error}"));
        ParseHeader(response);
        var kind = ValidateResponse(response, out var title, out var message);
        var hasRecord = kind is RESPONSE_STATUS_KIND.SUCCESS or RESPONSE_STATUS_KIND.PURCHASE_EXCEPTION_ERROR;
        return new(kind, hasRecord ? record ?? read(BuildResponse(response)) : null, title, message);

        // Parse on the thread pool, since a large body would hold up a frame. Errors recur when it is read again after the status check.
        void ReadAside(HttpOutcome arrived)
        {
            try
            {
                if (arrived.IsSuccess && arrived.Body.Length > 0 && arrived.Header("App-CDATA-Length") is null)
                    record = read(arrived.Body);
            }
            catch (Exception) { }
        }
    }

    /// <summary>Rejects an empty object, which would read as a record in which nothing has happened. No server sends one.</summary>
    static T ReadRecord<T>(ReadOnlySpan<byte> body)
        where T : class =>
        body.Trim(" \r\n\t"u8) is [(byte)'{', (byte)'}'] ? throw new JsonException("The answer is empty.") : RecordJson.Read<T>(body);

    byte[] BuildResponse(HttpOutcome response) =>
        response.Header("App-CDATA-Length") is null ? response.Body : DecryptResponse(response.Text);

    byte[] DecryptResponse(string data) =>
        CryptoLib.DecryptoWithUnzip(data, caller.Settings.Shared.Cipher.Key, _accessPoint.ReleaseVersion.Version);

    static T? ParseErrorBody<T>(HttpOutcome response)
        where T : class
    {
        try
        {
            return response.Body.Length == 0 ? null : RecordJson.Read<T>(response.Body);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    static string Base64Decode(string content) => Encoding.UTF8.GetString(Convert.FromBase64String(content));
}
