using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>How many of an item the player has, or was granted.</summary>
public sealed class ItemDTO : Record
{
    public ItemDTO() { }

    /// <summary>Creates a record for an item that the player may not have.</summary>
    public ItemDTO(ItemMaster itemMaster)
    {
        ItemCode = itemMaster.Code;
        ItemMaster = itemMaster;
    }

    public string ItemCode { get; set; } = "";
    public int Quantity { get; set; }

    public ItemMaster ItemMaster { get; private set; } = null!;

    public void SetMaster(ItemMaster master) => ItemMaster = master;

    public void UpdateQuantity(int quantity) => Quantity = quantity;
}
