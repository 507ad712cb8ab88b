using System.Globalization;

namespace Tarvo.Model;

/// <summary>
/// The state that all calls share: the login's id and token, the calls in flight, and the result of the last call. The app uses that result
/// for its overlay and error dialogs. Callers use their own call's result instead.
/// </summary>
public sealed class ServerConfigModel
{
    public enum RESPONSE_STATUS_KIND
    {
        /// <summary>A call is in progress.</summary>
        NONE,
        SUCCESS,
        BASE_ERROR,
        DIALOG_ERROR,
        NETWORK_ERROR,
        UPDATE_RELEASE_VERSION,
        UPDATE_MASTER_VERSION,

        /// <summary>The body is valid, as after a success.</summary>
        PURCHASE_EXCEPTION_ERROR,
        CONTENTS_CLOSED,
        BATTLE_SERVER_ERROR,
        DATE_CHANGED_ERROR,
        DIALOG_ERROR_WITH_LOAD_TITLE,
    }

    readonly ReactiveProperty<RESPONSE_STATUS_KIND> _responseStatusKind = new(RESPONSE_STATUS_KIND.NONE);
    readonly OrderedDictionary<string, string> _additionalHeaders = [];
    readonly List<AppLoader> _nowPlayingAppLoaders = [];

    /// <summary>Assigned at login.</summary>
    public string ClientId { get; set; } = "";

    /// <summary>Sent with every request.</summary>
    public IReadOnlyDictionary<string, string> AdditionalHeaders => _additionalHeaders;
    public IReadOnlyList<AppLoader> NowPlayingAppLoaders => _nowPlayingAppLoaders;

    public RESPONSE_STATUS_KIND ResponseStatusKind => _responseStatusKind.Value;
    public Observable<RESPONSE_STATUS_KIND> ResponseStatusKindObservable => _responseStatusKind;

    public string SimpleDialogTitle { get; private set; } = "";
    public string SimpleDialogMessage { get; private set; } = "";

    /// <summary>The path of the last call that ended.</summary>
    public string CallUrl { get; private set; } = "";

    /// <summary>Whether the caller hides the overlay itself after a success.</summary>
    public bool CancelAutoHideLoadingFlag { get; private set; }
    public Action? AdmitCallBack { get; private set; }
    public Action? DenyCallBack { get; private set; }

    public void SetUp(string clientId) => ClientId = clientId;

    public void SetAdditionalHeader(string key, string value) => _additionalHeaders[key] = value;

    public void RemoveAdditionalHeader(string key) => _additionalHeaders.Remove(key);

    public void AddAppLoader(AppLoader appLoader) => _nowPlayingAppLoaders.Add(appLoader);

    public void RemoveAppLoader(AppLoader appLoader) => _nowPlayingAppLoaders.Remove(appLoader);

    /// <summary>Aborts every call in flight.</summary>
    public void DisposeAppLoaders()
    {
        foreach (var loader in _nowPlayingAppLoaders.ToArray())
            loader.Dispose();
        _nowPlayingAppLoaders.Clear();
    }

    public void ResetResponseData()
    {
        SimpleDialogTitle = SimpleDialogMessage = "";
        AdmitCallBack = DenyCallBack = null;
        _responseStatusKind.Value = RESPONSE_STATUS_KIND.NONE;
        CancelAutoHideLoadingFlag = false;
    }

    public void SetResponseData(
        RESPONSE_STATUS_KIND statusKind,
        string title,
        string message,
        string url,
        Action? admitCallBack = null,
        Action? denyCallBack = null
    )
    {
        (SimpleDialogTitle, SimpleDialogMessage, CallUrl) = (title, message, url);
        (AdmitCallBack, DenyCallBack) = (admitCallBack, denyCallBack);
        _responseStatusKind.Value = statusKind;
    }

    public void SetResponseKind(RESPONSE_STATUS_KIND responseKind) => _responseStatusKind.Value = responseKind;

    public void CancelAutoHideLoading() => CancelAutoHideLoadingFlag = true;

    public void UpdateTime(string serverTimeStr) => ServerTime.Set(ClockTime(serverTimeStr));

    /// <summary>Parses a time as written, and ignores its offset.</summary>
    internal static DateTime ClockTime(string text) => DateTimeOffset.Parse(text, CultureInfo.InvariantCulture).DateTime;
}
