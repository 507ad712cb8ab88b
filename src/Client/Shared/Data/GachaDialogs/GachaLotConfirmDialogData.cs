using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>The cost of a draw; an exchange of points if <see cref="GachaButtonMaster"/> is null.</summary>
public sealed class GachaLotConfirmDialogData : DialogData
{
    public ItemMaster? RequireItemMaster { get; set; }
    public int RequireItemAmount { get; set; }
    public int InventoryItemAmount { get; set; }

    /// <summary>Whether the special price of the first draw applies, whatever else the player could pay with.</summary>
    public bool IsFirstPrice { get; init; }
    public GachaButtonMaster? GachaButtonMaster { get; set; }
    public GachaMaster? GachaMaster { get; set; }
}
