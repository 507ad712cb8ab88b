namespace Tarvo.Data.DTO;

/// <summary>A story that the player has opened or read.</summary>
public sealed class StoryDTO : Record
{
    public long Id { get; set; }
    public long PlayerId { get; set; }
    public string StoryCode { get; set; } = "";
    public int Status { get; set; }
}
