namespace Tarvo.Data.DTO;

/// <summary>A purchase in the web store that has just been delivered.</summary>
public sealed class AppPayItemDTO : Record
{
    public int ItemPrice { get; set; }
    public int ItemNum { get; set; }
    public string CurrencyCode { get; set; } = "";
    public string ProductId { get; set; } = "";
}
