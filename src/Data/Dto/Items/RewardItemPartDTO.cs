using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>One part of a reward icon: an item, a seal or a unit, depending on which code is set.</summary>
public sealed class RewardItemPartDTO : Record
{
    public string ItemCode { get; set; } = "";
    public string SealCode { get; set; } = "";
    public string UnitCode { get; set; } = "";
    public int Quantity { get; set; }
    public int SurplusQuantity { get; set; }
    public int LimitBreakCount { get; set; }

    /// <summary>Whether the player gets it for the first time.</summary>
    public bool IsNew { get; set; }
    public bool IsPointExchange { get; set; }

    /// <summary>What the reward was converted into, because the player already had enough of it.</summary>
    public List<RewardItemConvertedDTO> ExchangeItems { get; set; } = [];

    [JsonIgnore]
    public ItemMaster? ItemMaster { get; set; }

    [JsonIgnore]
    public SealMaster? SealMaster { get; set; }

    [JsonIgnore]
    public UnitMaster? UnitMaster { get; set; }
}
