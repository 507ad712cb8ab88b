using Mirel.MVRP.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;

namespace Tarvo.Data;

/// <summary>What a draw costs; without a button it is an exchange of points.</summary>
public sealed class GachaLotConfirmDialogData : DialogData
{
    public ItemMaster? RequireItemMaster { get; set; }
    public int RequireItemAmount { get; set; }
    public int InventoryItemAmount { get; set; }
    public GachaButtonMaster? GachaButtonMaster { get; set; }
    public GachaMaster? GachaMaster { get; set; }
}

/// <summary>The things that ceiling points can be exchanged for.</summary>
public sealed class GachaExchangeDialogData : DialogData
{
    public required GachaMaster GachaMaster { get; set; }
    public required GachaCeilingMaster GachaCeilingMaster { get; set; }
}

/// <summary>One such exchange: an item, a unit or a seal.</summary>
public sealed class GachaExchangeConfirmDialogData : DialogData
{
    public required GachaCeilingItemMaster CeilingItemMaster { get; set; }
    public int ExchangeCount { get; set; }
    public ItemMaster? ItemMaster { get; set; }
    public UnitMaster? UnitMaster { get; set; }
    public SealMaster? SealMaster { get; set; }
    public int InventoryPoint { get; set; }
    public int RewardAmount { get; set; }
    public DateTime? EndTime { get; set; }
    public GachaMaster? GachaMaster { get; set; }
}

/// <summary>What an exchange gave.</summary>
public sealed class ExchangeItemResultDialogData : DialogData
{
    public required ItemMaster ItemMaster { get; set; }
    public int Amount { get; set; }
}

public sealed class GachaCharaDetailDialogData : DialogData;

/// <summary>The chances of a gacha.</summary>
public sealed class GachaDetailDialogData : DialogData
{
    public string GachaCode { get; set; } = "";
}

/// <summary>What a gacha features.</summary>
public sealed class PickUpDetailsDialogData : DialogData
{
    public IReadOnlyList<GachaItemRewardMaster> GachaItemRewardMasters { get; set; } = [];
}
