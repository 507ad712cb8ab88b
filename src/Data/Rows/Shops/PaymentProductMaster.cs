namespace Tarvo.Data.Master;

/// <summary>The contents of a product.</summary>
public sealed class PaymentProductMaster : Record
{
    public string Code { get; init; } = "";
    public string Description { get; init; } = "";
}
