/*
 * Pairs an owned frame's code with its master row; SetMaster has to run before IconFrameMaster is
 * read, as it starts null.
 */
using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>An icon frame that the player owns.</summary>
public sealed class IconFrameDTO : Record
{
    [JsonPropertyName("id")]
    public long ID { get; set; }
    public string IconFrameCode { get; set; } = "";

    public IconFrameMaster IconFrameMaster { get; private set; } = null!;

    public void SetMaster(IconFrameMaster master) => IconFrameMaster = master;
}
