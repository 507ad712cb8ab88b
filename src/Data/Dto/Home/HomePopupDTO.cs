/*
 * Describes home pop-ups of several kinds in one shared shape. CommandValueCodes and
 * CommandValueNumbers are generic lists whose meaning depends on PopupKind, and named properties
 * read fixed positions in them. The static methods build client-side pop-ups and set the name,
 * kind and repeat rule together with the payload which that kind needs.
 */
using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>
/// A pop-up of the home screen, from the server or created on the client. Its texts and numbers are read by position; missing ones are
/// empty or 0.
/// </summary>
public sealed class HomePopupDTO : Record
{
    public enum PopupKindEnum
    {
        None = 0,
        RankingReward = 1,
        HomeInformation = 2,
        ExpiringItem = 3,
        SubscriptionNearExpired = 4,
        Notification = 5,
        TransitionPopup = 6,
        ExpiringBattlePass = 7,
    }

    public enum RepeatEnum
    {
        None = 0,
        Always = 1,
        Daily = 2,
        OneShot = 3,
    }

    /// <summary>The name by which the repeat rule remembers the pop-up.</summary>
    public string Name { get; set; } = "";
    public PopupKindEnum PopupKind { get; set; }
    public IReadOnlyList<string> CommandValueCodes { get; set; } = [];
    public IReadOnlyList<int> CommandValueNumbers { get; set; } = [];
    public IReadOnlyList<ItemDTO> Items { get; set; } = [];
    public TransitionEnum.TYPE TransitionType { get; set; }
    public IReadOnlyList<SubscriptionDTO> Subscriptions { get; set; } = [];

    [JsonPropertyName("targetBattlePassMaster")]
    public BattlePassMaster? TargetBattlePassMaster { get; set; }

    [JsonPropertyName("rankingBorderRewards")]
    public IReadOnlyList<RankingBorderRewardData> RankingBorderRewards { get; set; } = [];

    public RepeatEnum Repeat { get; set; }
    public int SortOrder { get; set; }

    /// <summary>
    /// Shares position 0 with AssetUrl, TargetItemCode and TargetShopCode, so all four return the
    /// same text. Which name makes sense depends on the kind of pop-up.
    /// </summary>
    public string ContentsCode => Code(0);
    public string AssetUrl => Code(0);
    public string TargetItemCode => Code(0);
    public string TargetShopCode => Code(0);
    public string TransitionButtonText => Code(1);
    public string TransitionActionCode => Code(2);
    /// <summary>
    /// Takes the first number, or 0 if there is none. NewCmsIds exposes the same list whole, so [7,
    /// 9] reads as ranking 7 or as the ids 7 and 9.
    /// </summary>
    public int Ranking => CommandValueNumbers.FirstOrDefault();
    public IReadOnlyList<int> NewCmsIds => CommandValueNumbers;

    /// <summary>
    /// Puts the contents code at position 0, where ContentsCode reads it. No numbers are set, so
    /// Ranking is 0 here and the place must be read from the border rewards.
    /// </summary>
    public static HomePopupDTO PackingRankingReward(string contentsCode, IReadOnlyList<RankingBorderRewardData> rankingBorderRewards) =>
        new()
        {
            Name = "PackedRankingReward",
            PopupKind = PopupKindEnum.RankingReward,
            CommandValueCodes = [contentsCode],
            RankingBorderRewards = rankingBorderRewards,
            Repeat = RepeatEnum.Always,
        };

    /// <summary>
    /// The fixed name covers the whole list, so the repeat rule remembers one pop-up for all the
    /// subscriptions and not one for each.
    /// </summary>
    public static HomePopupDTO ForSubscriptionNearExpired(IReadOnlyList<SubscriptionDTO> subscriptions) =>
        new()
        {
            Name = "SubscriptionNearExpired",
            PopupKind = PopupKindEnum.SubscriptionNearExpired,
            Subscriptions = subscriptions,
            Repeat = RepeatEnum.Daily,
        };

    /// <summary>
    /// Like the subscriptions, all expiring items share one pop-up under one fixed name.
    /// </summary>
    public static HomePopupDTO ForItemNearExpired(IReadOnlyList<ItemDTO> items) =>
        new()
        {
            Name = "ExpiringItem",
            PopupKind = PopupKindEnum.ExpiringItem,
            Items = items,
            Repeat = RepeatEnum.Daily,
        };

    /// <summary>The name contains the pass's code, so that each pass is remembered separately.</summary>
    public static HomePopupDTO ForBattlePassNearExpired(BattlePassMaster battlePassMaster) =>
        new()
        {
            Name = $"ExpiringBattlePass_{battlePassMaster.Code}",
            PopupKind = PopupKindEnum.ExpiringBattlePass,
            TargetBattlePassMaster = battlePassMaster,
            TransitionType = TransitionEnum.TYPE.BattlePass,
            Repeat = RepeatEnum.Daily,
        };

    /// <summary>
    /// Returns an empty string both for a position past the end and for a null entry. With the
    /// codes ["a", "b"], Code(1) gives "b" and Code(2) gives "".
    /// </summary>
    string Code(int index) => CommandValueCodes.ElementAtOrDefault(index) ?? "";
}
