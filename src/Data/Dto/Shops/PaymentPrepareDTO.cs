namespace Tarvo.Data.DTO;

/// <summary>Whether a purchase may start.</summary>
public sealed class PaymentPrepareDTO : Record
{
    public string Message { get; set; } = "";
    public IAPEnum.APP_PURCHASE_STATUS PurchaseStatus { get; set; }
}
