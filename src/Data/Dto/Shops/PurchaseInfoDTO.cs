namespace Tarvo.Data.DTO;

/// <summary>The amount that the player has spent this month; -1 if the server doesn't say.</summary>
public sealed class PurchaseInfoDTO : Record
{
    public int MonthlyPurchasePrice { get; set; } = -1;
}
