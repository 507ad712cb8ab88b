namespace Tarvo.Data.DTO;

/// <summary>A store purchase that the server confirmed afterwards.</summary>
public sealed class AppPayItemDTO : Record
{
    public int ItemPrice { get; set; }
    public int ItemNum { get; set; }
    public string CurrencyCode { get; set; } = "";
    public string ProductId { get; set; } = "";
}
