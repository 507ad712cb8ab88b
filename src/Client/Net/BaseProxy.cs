using static Tarvo.Model.ServerConfigModel;

namespace Tarvo.Model;

/// <summary>
/// The base of the wrappers around the server's calls, one for each area, owned by the model that uses it. Every call returns its own
/// answer; the shared <see cref="ServerConfigModel"/> is only told, so that the app can show overlay and errors. An answer that can't be
/// understood fails its call with a <see cref="ConnectionErrorException"/>.
/// </summary>
public abstract class BaseProxy(BaseModel callerBaseModel)
{
    protected BaseModel Caller => callerBaseModel;

    /// <param name="cancelAutoHideLoadingFlag">The caller hides the loading overlay itself after a success.</param>
    /// <param name="host">Another server than the one that the access point names.</param>
    protected Task<ApiAnswer<T>> GetJson<T>(string url, Param? param = null, bool cancelAutoHideLoadingFlag = false, string? host = null)
        where T : class => Call(url, cancelAutoHideLoadingFlag, loader => loader.GetJson<T>(url, param, host));

    /// <summary>A GET that the player hasn't asked for: it shuts out no click while it runs, and only the caller hears of its failure.</summary>
    protected Task<ApiAnswer<T>> GetInBackground<T>(string url, Param? param = null)
        where T : class => Call(url, false, loader => loader.GetJson<T>(url, param), inBackground: true);

    protected Task<ApiAnswer<T>> PostJson<T>(string url, Param? param = null, bool cancelAutoHideLoadingFlag = false)
        where T : class => Call(url, cancelAutoHideLoadingFlag, loader => loader.PostJson<T>(url, param));

    /// <summary>
    /// A POST that its caller offers to send again. A broken line counts as a refusal here: the player is told, and stays where the record is.
    /// </summary>
    /// <param name="header">For this request alone.</param>
    protected Task<ApiAnswer<T>> PostRepeatable<T>(string url, Param param, (string Name, string Value) header)
        where T : class => Call(url, false, async loader =>
        {
            var answer = await loader.PostJson<T>(url, param, header);
            return answer.Kind == RESPONSE_STATUS_KIND.NETWORK_ERROR ? answer with { Kind = RESPONSE_STATUS_KIND.DIALOG_ERROR } : answer;
        });

    /// <summary>A POST whose answer has no body worth reading.</summary>
    protected Task<ApiAnswer<Nothing>> NonResultPostJson(string url, Param? param = null, bool cancelAutoHideLoadingFlag = false) =>
        Call(url, cancelAutoHideLoadingFlag, loader => loader.NonResultPostJson(url, param));

    /// <summary>A POST that only reports: it shuts out no click, and the player isn't told when it fails.</summary>
    protected Task<ApiAnswer<Nothing>> Report(string url) => Call(url, false, loader => loader.NonResultPostJson(url), inBackground: true);

    /// <summary>However the call ends, the app hears of it: an overlay that nobody takes away would be the end of the game.</summary>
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
