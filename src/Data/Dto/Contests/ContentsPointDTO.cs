namespace Tarvo.Data.DTO;

/// <summary>The player's points in an event or a competition.</summary>
public sealed class ContentsPointDTO : Record
{
    public long Id { get; set; }
    public long PlayerId { get; set; }
    public string ContentsPointCode { get; set; } = "";
    public long Value { get; set; }
}
