/*
 * Turns a raw HTTP outcome into what the rest of the client acts on. RequestJSON calls ParseHeader
 * first, then ValidateResponse, so the token, stamina and time are taken over even when the status
 * is an error. ValidateResponse then picks one kind with a title and message, checking in turn for
 * a failed connection, new master data and the App-Status code. The kind also decides whether
 * RequestJSON hands out a record.
 */
using System.Globalization;
using Tarvo.Shared;
using static Tarvo.Model.ServerConfigModel;

namespace Tarvo.Model;

partial class AppLoader
{
    /// <summary>The values of the "App-Status" header. Those without a response kind of their own lead to the title screen.</summary>
    public enum STATUS
    {
        SUCCESS = 0,
        BUSINESS_ERROR = 1,
        BUSINESS_ERROR_WITH_NOTICING = 2,
        PLAYER_NOT_FOUND = 3,
        INVALID_CLIENT_ID = 101,
        UNDER_MAINTENANCE = 102,
        BUNNED_ACCOUNT = 103,
        UNDER_LOGIN_LIMIT = 104,
        DATE_CHANGED = 105,
        CONTENTS_CLOSED = 106,
        UNDER_CREATE_USER_LIMIT = 107,
        UPDATE_RELEASE_VERSION = 200,
        BATTLE_INCONSISTENCY = 300,
        MINI_GAME_INCONSISTENCY = 310,
        QUILLON_GENERAL_EXCEPTION_ERROR = 400,
        PURCHASE_EXCEPTION_ERROR = 500,
        SERVER_ERROR = -1,
        UNKNOWN_ERROR = -2,
    }

    /// <summary>
    /// BaseProxy starts each call's answer with these two texts, so a call that throws is still
    /// reported with a title and message.
    /// </summary>
    internal const string ErrorTitle = "エラー";
    internal const string ErrorMessage = "通信エラーが発生しました";

    /// <summary>Applies the headers that come with every response: token, stamina, time, and news for the badges.</summary>
    void ParseHeader(HttpOutcome response)
    {
        if (!response.IsSuccess)
            return;
        if (response.Header("token") is { } token)
            _serverConfig.SetAdditionalHeader("Token", token);
        if (response.Header("stamina") is { } stamina)
            _playerData.UpdateStamina(int.Parse(stamina, CultureInfo.InvariantCulture));
        if (response.Header("app-next-stamina-recovery-at") is { Length: > 0 } recovery)
            _playerData.UpdateNextRecoveryAt(ClockTime(recovery));
        if (response.Header("app-time") is { } time)
            _serverConfig.UpdateTime(time);
        if (response.Header("app-ready-missions") is { Length: > 0 } missions)
            ScreenCatalog.Current.Get<IBadgeNews>().MissionsAreReady(missions.Split(' '));
        // A count of 0 is passed on as well, whereas an empty list of missions is ignored.
        if (response.Header("app-presents") is { } presents)
            ScreenCatalog.Current.Get<IBadgeNews>().PresentsWait(int.Parse(presents, CultureInfo.InvariantCulture));
    }

    RESPONSE_STATUS_KIND ValidateResponse(HttpOutcome response, out string title, out string message)
    {
        if (!response.IsSuccess)
        {
            (title, message) = NetworkError(response);
            return RESPONSE_STATUS_KIND.NETWORK_ERROR;
        }
        Log.Info("[Success]");
        // Comes before the status check, so new master data wins even over SUCCESS, and the caller
        // gets no record from this response.
        if (HasNewMaster(response))
        {
            (title, message) = ("確認", "データの更新があります");
            return RESPONSE_STATUS_KIND.UPDATE_MASTER_VERSION;
        }
        // Reached only by a response that arrived and didn't announce new master data, so a lost
        // connection doesn't use up the skipped check.
        _accessPoint.IsNotNextApiCheckMasterVersion = false;

        // A missing header counts as UNKNOWN_ERROR. Text that isn't a number throws, which
        // BaseProxy turns into a ConnectionErrorException.
        var status = response.Header("App-Status") is { } code
            ? (STATUS)int.Parse(code, CultureInfo.InvariantCulture)
            : STATUS.UNKNOWN_ERROR;
        if (status is STATUS.SERVER_ERROR or STATUS.UNKNOWN_ERROR)
            _crashReports.SendErrorLog(new HttpRequestException($"{_request!.Path}: {status}"));
        title = response.Header("App-Title") is { } titleCode ? Base64Decode(titleCode) : ErrorTitle;
        message = response.Header("App-Message") is { } messageCode ? Base64Decode(messageCode) : ErrorMessage;
        // Under maintenance the text comes from the JSON body, and the header's text remains if
        // the body is empty or unreadable. Other errors spell a line break as the four characters
        // \r\n, which become a real one here.
        if (status == STATUS.UNDER_MAINTENANCE)
            message = ParseErrorBody<UnderMaintenanceError>(response)?.Message ?? message;
        else if (status != STATUS.SUCCESS)
            message = message.Replace(@"\r\n", "\n");
        // For example, 105 gives DATE_CHANGED_ERROR, while 107, or a number the enum lacks, falls
        // through to BASE_ERROR.
        return status switch
        {
            STATUS.SUCCESS => RESPONSE_STATUS_KIND.SUCCESS,
            STATUS.BUSINESS_ERROR_WITH_NOTICING => RESPONSE_STATUS_KIND.DIALOG_ERROR,
            STATUS.DATE_CHANGED => RESPONSE_STATUS_KIND.DATE_CHANGED_ERROR,
            STATUS.UPDATE_RELEASE_VERSION => RESPONSE_STATUS_KIND.UPDATE_RELEASE_VERSION,
            STATUS.MINI_GAME_INCONSISTENCY => RESPONSE_STATUS_KIND.DIALOG_ERROR_WITH_LOAD_TITLE,
            STATUS.PURCHASE_EXCEPTION_ERROR => RESPONSE_STATUS_KIND.PURCHASE_EXCEPTION_ERROR,
            _ => RESPONSE_STATUS_KIND.BASE_ERROR,
        };
    }

    /// <summary>
    /// CheckMasterVersion must stay last, because it also sets IsChangedMasterVersion. Once that
    /// flag is set, later responses pass as usual until it is reset, so the same news doesn't block
    /// every call.
    /// </summary>
    bool HasNewMaster(HttpOutcome response) =>
        response.Header("Master-Version") is { } text
        && long.Parse(text, CultureInfo.InvariantCulture) is >= 1 and var version
        && !_accessPoint.IsChangedMasterVersion
        && !_accessPoint.IsNotNextApiCheckMasterVersion
        && _accessPoint.CheckMasterVersion(version);

    static (string Title, string Message) NetworkError(HttpOutcome response)
    {
        // A timeout is told apart only by its text: the kind is NETWORK_ERROR either way.
        if (response.IsTimeout)
        {
            Log.Info("[Error]TimeOut");
            return ("タイムアウト", "通信が切断されました");
        }
        Log.Info($"Error occured: {response.Error} Code:{response.Status}");
        return response.Status switch
        {
            401 => (ErrorTitle, "ログインしてください"),
            403 => (ErrorTitle, "このゲームは日本国内からのみご利用になれます"),
            _ => ("通信エラー", "サーバーとの通信に失敗しました。\n通信環境をご確認いただき、再度お試しください。"),
        };
    }
}
