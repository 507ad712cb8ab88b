/*
 * Presents the outcome of a purchase: the message and status belong to the response itself, the
 * player's resulting state comes from UserDataDTO, and the granted things come from RewardDTO
 * under names that start with Reward. Absent parts read as empty objects or lists, so an empty
 * list doesn't show whether the server sent it.
 */
namespace Tarvo.Data.DTO;

/// <summary>The response to a purchase that the server has checked.</summary>
public sealed class PaymentPurchaseDTO : ResponseBaseDTO
{
    public string Message { get; init; } = "";
    public IAPEnum.APP_PURCHASE_STATUS PurchaseStatus { get; init; }
    public GemDTO Gem => UserDataDTO?.Gem ?? new();
    public PurchaseInfoDTO PurchaseInfo => UserDataDTO?.PurchaseInfo ?? new();
    public IReadOnlyList<ItemDTO> Items => UserDataDTO?.Items ?? [];
    public IReadOnlyList<UnitDTO> Units => UserDataDTO?.Units ?? [];
    public IReadOnlyList<SealDTO> Seals => UserDataDTO?.Seals ?? [];
    public PresentBoxDTO PresentBox => UserDataDTO?.PresentBoxes ?? new();
    public CollectionBookDTO CollectionBook => UserDataDTO?.CollectionBook ?? new();
    public IReadOnlyList<PaymentDTO> Payments => UserDataDTO?.Payments ?? [];
    public IReadOnlyList<SubscriptionDTO> Subscriptions => UserDataDTO?.Subscriptions ?? [];
    public IReadOnlyList<BattlePassDTO> BattlePasses => UserDataDTO?.BattlePasses ?? [];
    /// <summary>
    /// Stays null when the reward has no gems, unlike Gem, which falls back to an empty object.
    /// </summary>
    public GemDTO? RewardGem => RewardDTO?.Gem;
    public IReadOnlyList<ItemDTO> RewardItems => RewardDTO?.Items ?? [];
    public IReadOnlyList<UnitDTO> RewardUnits => RewardDTO?.Units ?? [];
    public IReadOnlyList<SealDTO> RewardSeals => RewardDTO?.Seals ?? [];
    public IReadOnlyList<SubscriptionDTO> RewardSubscriptions => RewardDTO?.Subscriptions ?? [];
}
