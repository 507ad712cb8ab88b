namespace Tarvo.Presenter.Shared;

/// <summary>Lists count rewards together; the server's answer, which others still read, stays as it was.</summary>
static class RewardCopies
{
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
