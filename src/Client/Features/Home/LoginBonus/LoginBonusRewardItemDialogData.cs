/*
 * Carries the item and amount of a reward to its dialog, which stays unfilled if the item is null.
 */
using Mirel.MVRP.Data;

namespace Tarvo.Data;

public sealed class LoginBonusRewardItemDialogData : DialogData
{
    public ItemMaster? ItemMaster { get; private set; }
    public int ItemAmount { get; private set; }

    public void SetItemData(ItemMaster? itemMaster, int itemAmount)
    {
        ItemMaster = itemMaster;
        ItemAmount = itemAmount;
    }
}
