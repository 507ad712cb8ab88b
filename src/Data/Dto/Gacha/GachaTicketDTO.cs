namespace Tarvo.Data.DTO;

/// <summary>Whether an item is a ticket for a gacha that can be drawn now.</summary>
public sealed class GachaTicketDTO : Record
{
    /// <summary>Empty if the item isn't a ticket.</summary>
    public string GachaCode { get; init; } = "";
    public bool Available { get; init; }
}
