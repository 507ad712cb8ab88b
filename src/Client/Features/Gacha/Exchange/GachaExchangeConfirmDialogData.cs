/*
 * Carries what the confirmation shows, filled in when an offer is tapped, so that the dialog needs
 * no lookups: either ItemMaster with RewardAmount, or UnitMaster with a SealMaster if the offer
 * has one.
 */
using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>The exchange to confirm: an item, a unit or a seal.</summary>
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
