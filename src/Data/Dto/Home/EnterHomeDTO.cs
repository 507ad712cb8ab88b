using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>All that the home screen shows.</summary>
public sealed class EnterHomeDTO : Record
{
    public int PresentBoxReceivableCount { get; init; }
    public int MissionRewardReceivableCount { get; init; }

    /// <summary>News that the player has not read.</summary>
    public IReadOnlyList<int> NewCmsIds { get; init; } = [];
    public IReadOnlyList<SubscriptionDTO> Subscriptions { get; init; } = [];
    public string FooterBalloon { get; init; } = "";
    public IReadOnlyList<HomeBannerDTO> HomeBanners { get; init; } = [];
    public IReadOnlyList<HomeMiniIconMaster> HomeMiniIcons { get; init; } = [];
    public IReadOnlyList<HomePopupDTO> HomePopups { get; init; } = [];

    /// <summary>Belongs to the address of banners that open a page in the player's name.</summary>
    public string WebviewToken { get; init; } = "";
    public int CollectionRewardReceivableCount { get; init; }
    public bool IsPanelMissionReceivable { get; init; }
    public IReadOnlyList<MissionDTO> UpdatedMissions { get; init; } = [];

    /// <summary>Gems were bought in a store: the balance has to be fetched first.</summary>
    public bool IsPurchasedAppPay { get; init; }
    public UserDataDTO UserData { get; init; } = new();
}
