namespace Tarvo.Model;

/// <summary>
/// Links the account to external logins, and takes over an account from another device. Both end with a link into the game. Since any web
/// page can open such a link, it counts only for the page that was opened last, and only once.
/// </summary>
public sealed class DataLinkageModel : BaseModel
{
    /// <summary>The external login already belongs to another account.</summary>
    public const int QUILLON_FEDERATION_ERROR = 402;

    enum Page
    {
        None,
        Inherit,
        Federation,
    }

    [Inject]
    readonly UserModel _userModel;

    [Inject]
    readonly PlayerConfigModel _playerConfigModel;

    [Inject]
    readonly QuestLastSelectModel _questLastSelectModel;

    [Inject]
    readonly FilterSortModel _filterSortModel;

    [Inject]
    readonly HomePopupViewModel _homePopupViewModel;

    [Inject]
    readonly AutoBattleSettingSaveModel _autoBattleSettingSaveModel;

    Page _opened;

    string Host => AccessPoint.AccessPoint?.QuillonHost.FrontendHost ?? "";

    /// <summary>The page on which the player links external logins to the account. Call this right before opening it.</summary>
    public string GetUserInheritURI()
    {
        _opened = Page.Inherit;
        return $"{Host}/api/inherit?token={Uri.EscapeDataString(_userModel.MsToken)}";
    }

    /// <summary>The page on which the player finds an account from another device. Call this right before opening it.</summary>
    public string GetUserFederationURI()
    {
        _opened = Page.Federation;
        return $"{Host}/api/federation?app_id={AccessPoint.AccessPoint?.AplID}";
    }

    /// <param name="param">The parameters of the link into the game.</param>
    /// <exception cref="InvalidOperationException">The link doesn't belong to the page that was opened, or names no login.</exception>
    /// <exception cref="ConnectionErrorException">The server refused, or can't be reached.</exception>
    public Task DataInherit(IReadOnlyDictionary<string, string> param, bool isLinked) =>
        IsExpected(Page.Inherit) && param.TryGetValue("sns", out var snsKind)
            ? new UserProxy(this).SnsLinkage(snsKind, isLinked)
            : throw new InvalidOperationException("Nobody waits for this link.");

    /// <summary>Links this device to the account in the link. The next login uses it.</summary>
    /// <returns>False if the player hasn't requested this link, or the server named no account.</returns>
    /// <exception cref="ConnectionErrorException">The server refused, or can't be reached.</exception>
    public async Task<bool> DataFederation(IReadOnlyDictionary<string, string> param)
    {
        if (!IsExpected(Page.Federation) || !param.TryGetValue("token", out var token) || !param.ContainsKey("sns"))
            return false;
        var answer = await new UserProxy(this).Federation(token, Guid.NewGuid().ToString(), ClientConfig.OSType);
        if (answer.UUID.Length == 0)
            return false;
        LoginId.SetupUUID(answer.UUID);
        _playerConfigModel.CacheClear();
        // The title's menu would still show the previous player's id.
        _playerConfigModel.SetPlayerID("0");
        _filterSortModel.InitializeFilter();
        _questLastSelectModel.InitializeCode();
        // Two players may share a device and switch every day.
        _homePopupViewModel.ForgetDaily();
        _autoBattleSettingSaveModel.SetUseQuestBuff(false);
        return true;
    }

    bool IsExpected(Page page)
    {
        var isExpected = _opened == page;
        _opened = Page.None;
        return isExpected;
    }
}
