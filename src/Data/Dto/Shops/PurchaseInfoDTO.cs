namespace Tarvo.Data.DTO;

/// <summary>What the player has spent this month; -1 when the server does not tell.</summary>
public sealed class PurchaseInfoDTO : Record
{
    public int MonthlyPurchasePrice { get; set; } = -1;
}
