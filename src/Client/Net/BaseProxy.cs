using static Tarvo.Model.ServerConfigModel;

namespace Tarvo.Model;

/// <summary>
/// The base class of the proxies for the server's calls. Each covers one area and belongs to the model that uses it. Every call returns its
/// own result, and also reports it to the shared <see cref="ServerConfigModel"/>, so that the app can show the loading overlay and errors.
/// If the response can't be read, the call throws a <see cref="ConnectionErrorException"/>.
/// </summary>
public abstract class BaseProxy(BaseModel callerBaseModel)
{
    protected BaseModel Caller => callerBaseModel;

    /// <param name="cancelAutoHideLoadingFlag">Whether the caller hides the loading overlay itself after a success.</param>
    /// <param name="host">The server to call; null for the access point's API host.</param>
    protected Task<ApiAnswer<T>> GetJson<T>(string url, Param? param = null, bool cancelAutoHideLoadingFlag = false, string? host = null)
        where T : class => Call(url, cancelAutoHideLoadingFlag, loader => loader.GetJson<T>(url, param, host));

    /// <summary>A GET that the player hasn't asked for: it doesn't block clicks, and only the caller learns of a failure.</summary>
    protected Task<ApiAnswer<T>> GetInBackground<T>(string url, Param? param = null)
        where T : class => Call(url, false, loader => loader.GetJson<T>(url, param), inBackground: true);

    protected Task<ApiAnswer<T>> PostJson<T>(string url, Param? param = null, bool cancelAutoHideLoadingFlag = false)
        where T : class => Call(url, cancelAutoHideLoadingFlag, loader => loader.PostJson<T>(url, param));

    /// <summary>
    /// A POST that its caller offers to repeat. A lost connection counts as a refusal, so the player sees the error and stays on the screen
    /// that holds the result.
    /// </summary>
    /// <param name="header">Sent with this request only.</param>
    protected Task<ApiAnswer<T>> PostRepeatable<T>(string url, Param param, (string Name, string Value) header)
        where T : class => Call(url, false, async loader =>
        {
            var answer = await loader.PostJson<T>(url, param, header);
            return answer.Kind == RESPONSE_STATUS_KIND.NETWORK_ERROR ? answer with { Kind = RESPONSE_STATUS_KIND.DIALOG_ERROR } : answer;
        });

    /// <summary>A POST whose response body isn't read.</summary>
    protected Task<ApiAnswer<Nothing>> NonResultPostJson(string url, Param? param = null, bool cancelAutoHideLoadingFlag = false) =>
        Call(url, cancelAutoHideLoadingFlag, loader => loader.NonResultPostJson(url, param));

    /// <summary>A POST that only reports something: it doesn't block clicks, and the player isn't told if it fails.</summary>
    protected Task<ApiAnswer<Nothing>> Report(string url) => Call(url, false, loader => loader.NonResultPostJson(url), inBackground: true);

    /// <summary>Always reports the end of the call to the app, which would otherwise never hide the loading overlay.</summary>
    async Task<ApiAnswer<T>> Call<T>(
        string url,
        bool cancelAutoHideLoadingFlag,
        Func<AppLoader, Task<ApiAnswer<T>>> run,
        bool inBackground = false
    )
        where T : class
    {
        var serverConfig = Caller.ServerConfig;
        var loader = new AppLoader(Caller);
        var answer = new ApiAnswer<T>(RESPONSE_STATUS_KIND.BASE_ERROR, null, AppLoader.ErrorTitle, AppLoader.ErrorMessage);
        if (!inBackground)
        {
            serverConfig.ResetResponseData();
            if (cancelAutoHideLoadingFlag)
                serverConfig.CancelAutoHideLoading();
            serverConfig.AddAppLoader(loader);
        }
        try
        {
            return answer = await run(loader);
        }
        catch (Exception error)
        {
            Caller.CrashReports.SendErrorLog(error);
            throw new ConnectionErrorException(answer.Kind, error);
        }
        finally
        {
            serverConfig.RemoveAppLoader(loader);
            CheckClientError(answer.Kind);
            if (!inBackground)
                serverConfig.SetResponseData(answer.Kind, answer.Title, answer.Message, url);
        }
    }

    void CheckClientError(RESPONSE_STATUS_KIND responseKind)
    {
        if (responseKind != RESPONSE_STATUS_KIND.SUCCESS && Caller.ClientErrorHandlingModel.AsClientError)
            Caller.ClientErrorHandlingModel.SetProcessFailed();
    }
}
