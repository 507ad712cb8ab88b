namespace Tarvo.Data.DTO;

/// <summary>An item that the player got for ceiling points.</summary>
public sealed class GachaCeilingItemLogDTO : Record
{
    public long Id { get; init; }
    public long PlayerId { get; init; }
    public long GachaCeilingLogId { get; init; }
    public string RewardItemCode { get; init; } = "";
    public int RewardItemQuantity { get; init; }
}
