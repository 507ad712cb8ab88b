using Tarvo.Model.Master;

namespace Tarvo.Model.Home;

/// <summary>The home screen's data, loaded from the server on every visit. Wait for <see cref="Initialized"/> before you read it.</summary>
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

    /// <summary>The group of panel missions that opens by itself; empty for none.</summary>
    public string PanelMissionCode { get; private set; } = "";

    /// <summary>Part of the URL of banners that open a page in the player's name. Never log it.</summary>
    public string WebviewToken { get; private set; } = "";

    /// <summary>Whether gems were bought in the web store and have to be fetched.</summary>
    public bool IsPurchasedAppPay { get; private set; }

    /// <summary>Whether the server has sent the data for the current visit.</summary>
    public bool Initialized { get; private set; }

    /// <summary>Whether the next visit is the first since the login.</summary>
    public bool IsTransitionFromTitle { get; private set; }

    public void SetIsTransitionFromTitle(bool isTitle) => IsTransitionFromTitle = isTitle;

    public void ResetInitializedFlag()
    {
        Initialized = false;
        _notificationModel.ResetInitializedFlag();
    }

    public void ResetIsPurchasedAppPayFlag() => IsPurchasedAppPay = false;

    /// <summary>Reports the player's arrival to the server, and takes the data that it returns.</summary>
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

    /// <summary>Remembers that the group has opened, so that it doesn't open by itself again.</summary>
    public void RemovePanelMissionCode()
    {
        _panelMissionOpenSaveModel.AddPanelMissionCode(PanelMissionCode);
        PanelMissionCode = "";
    }

    public Task<bool> GemForceSync() => _playerModel.GemForceSync();

    // --- banners

    /// <summary>The banners whose links work now, in their order.</summary>
    public IReadOnlyList<HomeBannerDTO> GetBannersWithFilter(BannerEnum.POSITION position) => GetBanners(position, CheckBannerAvailable);

    public IReadOnlyList<HomeBannerDTO> GetBanners(BannerEnum.POSITION position, Func<HomeBannerDTO, bool>? predicate = null) =>
        [
            .. HomeBanners
                .Where(banner => banner.Position == position && predicate?.Invoke(banner) != false)
                .OrderBy(static banner => banner.SortOrder),
        ];

    /// <summary>Whether to show the banner: not if its gacha is over, or the player can no longer draw from it.</summary>
    public bool CheckBannerAvailable(HomeBannerDTO banner) =>
        banner.Action != TransitionEnum.TYPE.Gacha
        || (
            banner.ActionAddress.Length > 0
            && _gachaMasterModel.GetGachaMaster(banner.ActionAddress) is { } gacha
            && _gachaModel.CheckGachaAvailable(gacha, 1)
        );

    internal void SetBannerSprite(string url, Sprite sprite) => _bannerModel.SetBanner(url, sprite);

    /// <summary>Downloads each picture once per visit. After a failure, the next call tries again.</summary>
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
