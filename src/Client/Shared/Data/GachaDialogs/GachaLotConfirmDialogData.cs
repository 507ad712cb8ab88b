using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>What a draw costs; without a button it is an exchange of points.</summary>
public sealed class GachaLotConfirmDialogData : DialogData
{
    public ItemMaster? RequireItemMaster { get; set; }
    public int RequireItemAmount { get; set; }
    public int InventoryItemAmount { get; set; }

    /// <summary>It costs what only the first draw does, whatever else the player could pay with.</summary>
    public bool IsFirstPrice { get; init; }
    public GachaButtonMaster? GachaButtonMaster { get; set; }
    public GachaMaster? GachaMaster { get; set; }
}
