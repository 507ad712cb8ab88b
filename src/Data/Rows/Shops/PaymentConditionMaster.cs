namespace Tarvo.Data.Master;

/// <summary>A condition for buying a product.</summary>
public sealed class PaymentConditionMaster : Record
{
    public string Code { get; init; } = "";
    public string PaymentCode { get; init; } = "";
    public int Kind { get; init; }
    public int KindValue { get; init; }
}
