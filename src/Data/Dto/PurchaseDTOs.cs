namespace Tarvo.Data.DTO;

/// <summary>What the player has spent this month; -1 when the server does not tell.</summary>
public sealed class PurchaseInfoDTO : Record
{
    public int MonthlyPurchasePrice { get; set; } = -1;
}

/// <summary>Whether a purchase may begin.</summary>
public sealed class PaymentPrepareDTO : Record
{
    public string Message { get; set; } = "";
    public IAPEnum.APP_PURCHASE_STATUS PurchaseStatus { get; set; }
}

/// <summary>A store purchase that the server confirmed afterwards.</summary>
public sealed class AppPayItemDTO : Record
{
    public int ItemPrice { get; set; }
    public int ItemNum { get; set; }
    public string CurrencyCode { get; set; } = "";
    public string ProductId { get; set; } = "";
}
