namespace Tarvo.Data.DTO;

/// <summary>The player's paid gems that were bought at the same price.</summary>
public sealed class PaidGemDetailDTO : Record
{
    /// <summary>In yen.</summary>
    public string UnitPrice { get; set; } = "";
    public int Quantity { get; set; }
}
