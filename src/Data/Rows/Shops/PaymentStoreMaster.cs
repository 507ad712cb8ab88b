namespace Tarvo.Data.Master;

/// <summary>A product in one app store.</summary>
public sealed class PaymentStoreMaster : Record
{
    public string Code { get; init; } = "";
    public string PaymentCode { get; init; } = "";
    public string PaymentProductCode { get; init; } = "";
    public string OsType { get; init; } = "";

    /// <summary>The store's own product id.</summary>
    public string ProductId { get; init; } = "";

    public string CurrencyUnits { get; init; } = "";
}
