/*
 * Builds new reward objects whose amounts a list can change freely. The caller chooses the new
 * quantity, and the exchanged items are copied one by one, but the masters are shared with the
 * source and must not be changed through a copy.
 */
namespace Tarvo.Presenter.Shared;

/// <summary>Copies rewards for lists that add them up, so that the server's answer stays unchanged for others.</summary>
static class RewardCopies
{
    /// <summary>
    /// Only Quantity is replaced; SurplusQuantity and the other values stay those of the source. A
    /// property added to the DTO must be added here too, or copies will lose it.
    /// </summary>
    public static RewardItemPartDTO Copy(this RewardItemPartDTO from, int quantity) =>
        new()
        {
            ItemCode = from.ItemCode,
            SealCode = from.SealCode,
            UnitCode = from.UnitCode,
            Quantity = quantity,
            SurplusQuantity = from.SurplusQuantity,
            LimitBreakCount = from.LimitBreakCount,
            IsNew = from.IsNew,
            IsPointExchange = from.IsPointExchange,
            ExchangeItems = [.. from.ExchangeItems.Select(Copy)],
            ItemMaster = from.ItemMaster,
            SealMaster = from.SealMaster,
            UnitMaster = from.UnitMaster,
        };

    public static RewardItemConvertedDTO Copy(this RewardItemConvertedDTO from) =>
        new()
        {
            Code = from.Code,
            ItemCode = from.ItemCode,
            ItemAmount = from.ItemAmount,
            ItemMaster = from.ItemMaster,
        };
}
