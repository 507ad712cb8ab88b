using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>An item that a granted reward was converted into.</summary>
public sealed class RewardItemConvertedDTO : Record
{
    public string Code { get; set; } = "";
    public string ItemCode { get; set; } = "";
    public int ItemAmount { get; set; }

    [JsonIgnore]
    public ItemMaster? ItemMaster { get; set; }
}
