namespace Tarvo.Data.DTO;

/// <summary>How many paid gems the player has that were bought at one price.</summary>
public sealed class PaidGemDetailDTO : Record
{
    /// <summary>In yen.</summary>
    public string UnitPrice { get; set; } = "";
    public int Quantity { get; set; }
}
