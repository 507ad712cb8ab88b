using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>All data of the home screen.</summary>
public sealed class EnterHomeDTO : Record
{
    public int PresentBoxReceivableCount { get; init; }
    public int MissionRewardReceivableCount { get; init; }

    /// <summary>News that the player hasn't read.</summary>
    public IReadOnlyList<int> NewCmsIds { get; init; } = [];
    public IReadOnlyList<SubscriptionDTO> Subscriptions { get; init; } = [];
    public string FooterBalloon { get; init; } = "";
    public IReadOnlyList<HomeBannerDTO> HomeBanners { get; init; } = [];
    public IReadOnlyList<HomeMiniIconMaster> HomeMiniIcons { get; init; } = [];
    public IReadOnlyList<HomePopupDTO> HomePopups { get; init; } = [];

    /// <summary>Completes the address of banners that open a web page for the signed-in player.</summary>
    public string WebviewToken { get; init; } = "";
    public int CollectionRewardReceivableCount { get; init; }
    public bool IsPanelMissionReceivable { get; init; }
    public IReadOnlyList<MissionDTO> UpdatedMissions { get; init; } = [];

    /// <summary>Whether the player has bought gems in the web store, so that the balance must be fetched first.</summary>
    public bool IsPurchasedAppPay { get; init; }
    public UserDataDTO UserData { get; init; } = new();
}
