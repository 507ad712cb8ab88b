using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>A reward icon: something that a call has just granted, for presentation.</summary>
public sealed class RewardItem2DTO : Record
{
    public enum DropKind
    {
        None = 0,
        Drop = 1,
        FirstReward = 2,
        ClearReward = 3,
        MissionReward = 4,
        Event = 5,
        Bonus = 6,
        PerkExchangeReward = 7,
    }

    public RewardItem2DTO() { }

    public RewardItem2DTO(int index, ItemDTO item)
    {
        Index = index;
        MainIcon = new()
        {
            ItemCode = item.ItemCode,
            Quantity = item.Quantity,
            ItemMaster = item.ItemMaster,
        };
        Kind = DropKind.Event;
    }

    public RewardItem2DTO(RewardItemPartDTO mainIcon) => MainIcon = mainIcon;

    /// <summary>For a mission's reward, the index of that mission in its quest.</summary>
    public int Index { get; set; }
    public int QuestRewardIndex { get; set; }
    public RewardItemPartDTO MainIcon { get; set; } = new();

    /// <summary>A second thing shown with the first.</summary>
    public RewardItemPartDTO? SubIcon { get; set; }

    [JsonPropertyName("drop_kind")]
    public DropKind Kind { get; set; }

    [JsonPropertyName("isPickup")]
    public bool IsPickup { get; set; }

    /// <summary>The unit that brought it home from a journey.</summary>
    public string ItemHolderUnitCode { get; set; } = "";
    public bool IsFeaturedItem { get; set; }
}

/// <summary>One side of a reward icon: an item, a seal or a unit, by the code that is set.</summary>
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

    /// <summary>What the thing was converted into, because the player had enough of it.</summary>
    public List<RewardItemConvertedDTO> ExchangeItems { get; set; } = [];

    [JsonIgnore]
    public ItemMaster? ItemMaster { get; set; }

    [JsonIgnore]
    public SealMaster? SealMaster { get; set; }

    [JsonIgnore]
    public UnitMaster? UnitMaster { get; set; }
}

/// <summary>An item that a granted thing was converted into.</summary>
public sealed class RewardItemConvertedDTO : Record
{
    public string Code { get; set; } = "";
    public string ItemCode { get; set; } = "";
    public int ItemAmount { get; set; }

    [JsonIgnore]
    public ItemMaster? ItemMaster { get; set; }
}
