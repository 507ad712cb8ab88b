namespace Tarvo.Data.DTO;

/// <summary>How often one reward of a ceiling has been taken.</summary>
public sealed class GachaCeilingItemDTO : Record
{
    public long Id { get; set; }
    public long GachaCeilingId { get; set; }
    public string GachaCeilingItemCode { get; set; } = "";
    public int Count { get; set; }
}
