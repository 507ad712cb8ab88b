namespace Tarvo.Data.DTO;

/// <summary>The player's points towards a gacha ceiling.</summary>
public sealed class GachaCeilingDTO : Record
{
    public long Id { get; set; }
    public long PlayerId { get; set; }
    public string GachaCeilingCode { get; set; } = "";
    public int Point { get; set; }
}
