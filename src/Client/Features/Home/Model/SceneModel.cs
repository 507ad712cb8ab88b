using Tarvo.Model.Master;

namespace Tarvo.Model.Home;

/// <summary>
/// What the home screen shows of the world: asked of the server at each arrival. Its readers wait for <see cref="Initialized"/>.
/// </summary>
public sealed partial class SceneModel : BaseModel, IHomeArrival
{
    [Inject]
    readonly PlayerModel _playerModel;

    [Inject]
    readonly ItemModel _itemModel;

    [Inject]
    readonly NotificationModel _notificationModel;

    [Inject]
    readonly MissionModel _missionModel;

    [Inject]
    readonly PlayerConfigModel _playerConfigModel;

    [Inject]
    readonly BattlePassModel _battlePassModel;

    [Inject]
    readonly PanelMissionOpenSaveModel _panelMissionOpenSaveModel;

    [Inject]
    readonly GachaMasterModel _gachaMasterModel;

    [Inject]
    readonly GachaModel _gachaModel;

    BannerModel _bannerModel = new();

    public IReadOnlyList<HomeBannerDTO> HomeBanners { get; private set; } = [];
    public IReadOnlyList<HomeMiniIconMaster> MiniIconMasters { get; private set; } = [];

    /// <summary>The group of panel missions that opens by itself; empty when none does.</summary>
    public string PanelMissionCode { get; private set; } = "";

    /// <summary>Belongs to the address of banners that open a page in the player's name. Never to be logged.</summary>
    public string WebviewToken { get; private set; } = "";

    /// <summary>Gems were bought in a store outside: they have to be fetched.</summary>
    public bool IsPurchasedAppPay { get; private set; }

    /// <summary>The server has answered for the home screen that is shown.</summary>
    public bool Initialized { get; private set; }

    /// <summary>The next arrival is the first since the login.</summary>
    public bool IsTransitionFromTitle { get; private set; }

    public void SetIsTransitionFromTitle(bool isTitle) => IsTransitionFromTitle = isTitle;

    public void ResetInitializedFlag()
    {
        Initialized = false;
        _notificationModel.ResetInitializedFlag();
    }

    public void ResetIsPurchasedAppPayFlag() => IsPurchasedAppPay = false;

    /// <summary>The player has come home.</summary>
    public async Task Initialize() => Take(await _playerModel.EnterHome(_missionModel.GetActiveSealMissionCategoryMaster()?.Code ?? ""));

    internal void Take(EnterHomeDTO home)
    {
        PlayerData.UpdateSubscription(home.Subscriptions);
        (HomeBanners, MiniIconMasters) = (home.HomeBanners, home.HomeMiniIcons);
        (WebviewToken, IsPurchasedAppPay) = (home.WebviewToken, home.IsPurchasedAppPay);
        SetHomePopupData(home);

        _notificationModel.Initialize(
            home.MissionRewardReceivableCount,
            home.PresentBoxReceivableCount,
            home.NewCmsIds,
            home.CollectionRewardReceivableCount,
            home.IsPanelMissionReceivable
        );
        _notificationModel.SetUnreadNoticeIds([.. home.NewCmsIds.Where(id => !_playerConfigModel.ReadedCmsIds.Contains(id))]);
        _battlePassModel.SetBattlePasses(home.UserData.BattlePasses, acceptEmpty: true);
        _battlePassModel.SetMissionRewardReceivableCount(home.UserData.BattlePassTop?.MissionRewardReceivableCount ?? 0, isEvent: false);
        _battlePassModel.SetBadge(isEvent: false);

        PanelMissionCode = _missionModel
            .GetActiveMissionPanelGroupMasters()
            .FirstOrDefault(group => !_panelMissionOpenSaveModel.IsPanelMissionContains(group.Code))
            ?.Code
            ?? "";
        _bannerModel = new();
        Initialized = true;
    }

    /// <summary>The group has been opened and won't open by itself again.</summary>
    public void RemovePanelMissionCode()
    {
        _panelMissionOpenSaveModel.AddPanelMissionCode(PanelMissionCode);
        PanelMissionCode = "";
    }

    public Task<bool> GemForceSync() => _playerModel.GemForceSync();

    // --- banners

    /// <summary>Those that lead somewhere now, in their order.</summary>
    public IReadOnlyList<HomeBannerDTO> GetBannersWithFilter(BannerEnum.POSITION position) => GetBanners(position, CheckBannerAvailable);

    public IReadOnlyList<HomeBannerDTO> GetBanners(BannerEnum.POSITION position, Func<HomeBannerDTO, bool>? predicate = null) =>
        [
            .. HomeBanners
                .Where(banner => banner.Position == position && predicate?.Invoke(banner) != false)
                .OrderBy(static banner => banner.SortOrder),
        ];

    /// <summary>A banner of a draw that is over, or can't be drawn any more, isn't shown.</summary>
    public bool CheckBannerAvailable(HomeBannerDTO banner) =>
        banner.Action != TransitionEnum.TYPE.Gacha
        || (
            banner.ActionAddress.Length > 0
            && _gachaMasterModel.GetGachaMaster(banner.ActionAddress) is { } gacha
            && _gachaModel.CheckGachaAvailable(gacha, 1)
        );

    internal void SetBannerSprite(string url, Sprite sprite) => _bannerModel.SetBanner(url, sprite);

    /// <summary>Fetched once for each home screen; what couldn't be had is asked for again.</summary>
    /// <exception cref="OperationCanceledException">The token was cancelled.</exception>
    public async Task<Sprite?> GetBannerSprite(string url, CancellationToken token)
    {
        var banners = _bannerModel;
        if (banners.GetBanner(url) is { } known)
            return known;
        using var turn = await banners.Turn(token);
        if (banners.GetBanner(url) is { } other)
            return other;
        var sprite = await BannerProxy.GetSprite(url, token);
        banners.SetBanner(url, sprite);
        return sprite;
    }
}
