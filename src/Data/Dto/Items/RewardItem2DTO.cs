namespace Tarvo.Data.DTO;

/// <summary>A reward that a call has just granted, for display as an icon.</summary>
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

    /// <summary>A second icon, shown with the first.</summary>
    public RewardItemPartDTO? SubIcon { get; set; }

    [JsonPropertyName("drop_kind")]
    public DropKind Kind { get; set; }

    [JsonPropertyName("isPickup")]
    public bool IsPickup { get; set; }

    /// <summary>The unit that brought the item back from a journey.</summary>
    public string ItemHolderUnitCode { get; set; } = "";
    public bool IsFeaturedItem { get; set; }
}
