using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>A title that the player owns.</summary>
public sealed class TitleDTO : Record
{
    [JsonPropertyName("id")]
    public long ID { get; set; }
    public string TitleCode { get; set; } = "";

    public TitleMaster TitleMaster { get; private set; } = null!;

    public void SetMaster(TitleMaster master) => TitleMaster = master;
}
