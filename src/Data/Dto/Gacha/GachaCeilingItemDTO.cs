namespace Tarvo.Data.DTO;

/// <summary>How often the player has claimed a reward of a ceiling.</summary>
public sealed class GachaCeilingItemDTO : Record
{
    public long Id { get; set; }
    public long GachaCeilingId { get; set; }
    public string GachaCeilingItemCode { get; set; } = "";
    public int Count { get; set; }
}
