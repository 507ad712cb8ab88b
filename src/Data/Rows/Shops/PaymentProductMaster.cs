namespace Tarvo.Data.Master;

/// <summary>The content of a product.</summary>
public sealed class PaymentProductMaster : Record
{
    public string Code { get; init; } = "";
    public string Description { get; init; } = "";
}
