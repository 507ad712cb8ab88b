/*
 * Records one drawn item with its link to the draw, and with separate code and amount pairs for a
 * conversion and an exchange; codes that aren't sent stay empty instead of null.
 */
namespace Tarvo.Data.DTO;

/// <summary>An item of a draw, in the draw history.</summary>
public sealed class GachaItemLogDTO : Record
{
    public long Id { get; init; }
    public long PlayerId { get; init; }
    public long GachaLogId { get; init; }
    public int Kind { get; init; }
    public string ItemCode { get; init; } = "";
    public string UnitCode { get; init; } = "";
    public string SealCode { get; init; } = "";
    public int ItemQuantity { get; init; }
    public string ConvertedItemCode { get; init; } = "";
    public int ConvertedItemAmount { get; init; }
    public string ExchangeItemCode { get; init; } = "";
    public int ExchangeItemAmount { get; init; }
}
