/*
 * Bundles the shop's banners with a player update, and reads everything else out of that update.
 * The player's purchases and subscriptions come from its user data, and the product tables from
 * its NotPreservationMaster.
 */
using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>The shop for real money.</summary>
public sealed class PaymentShopModelDTO : Record
{
    public IReadOnlyList<HomeBannerDTO> PaymentBanners { get; init; } = [];
    public UpdatePlayerEntityDTO UpdatePlayerEntity { get; init; } = new();

    public IReadOnlyList<PaymentDTO> Payments => UpdatePlayerEntity.UserDataDTO?.Payments ?? [];
    public IReadOnlyList<SubscriptionDTO> Subscriptions => UpdatePlayerEntity.UserDataDTO?.Subscriptions ?? [];
    public PurchaseInfoDTO PurchaseInfo => UpdatePlayerEntity.UserDataDTO?.PurchaseInfo ?? new();
    /// <summary>
    /// The table lists stay null when the update carries no tables, so a caller can tell that from
    /// an empty table and must handle null, unlike with Payments.
    /// </summary>
    public IReadOnlyList<PaymentMaster>? PaymentMasters => UpdatePlayerEntity.NotPreservationMaster?.PaymentMasters;
    public IReadOnlyList<PaymentStoreMaster>? PaymentStoreMasters => UpdatePlayerEntity.NotPreservationMaster?.PaymentStoreMasters;
    public IReadOnlyList<PaymentConditionMaster>? PaymentConditionMasters =>
        UpdatePlayerEntity.NotPreservationMaster?.PaymentConditionMasters;
    public IReadOnlyList<PaymentProductMaster>? PaymentProductMasters => UpdatePlayerEntity.NotPreservationMaster?.PaymentProductMasters;
    public IReadOnlyList<PaymentProductRewardItemMaster>? PaymentProductRewardItemMasters =>
        UpdatePlayerEntity.NotPreservationMaster?.PaymentProductRewardItemMasters;
}
