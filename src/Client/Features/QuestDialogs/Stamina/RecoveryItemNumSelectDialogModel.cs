using Mirel.MVRP.Model;
using Tarvo.Presenter.Shared;

namespace Tarvo.Model.Shared;

/// <summary>The gems or the item to restore stamina with, and the quantity.</summary>
public sealed class RecoveryItemNumSelectDialogModel : DialogModel
{
    public override ObjectTemplate? DialogPrefab { get; set; } = ObjectTemplate.Of<RecoveryItemNumSelectDialogPresenter>();

    /// <summary>The gem, or an item that restores stamina.</summary>
    public ItemMaster? ItemMaster { get; private set; }
    public ItemDTO? Item { get; private set; }
    public int UseNum { get; private set; }
    public bool IsGem => ItemMaster?.Kind == Data.Master.ItemMaster.ITEM_KIND.FreeGem;

    public void Initialize(ItemMaster itemMaster, ItemDTO? item) => (ItemMaster, Item, UseNum) = (itemMaster, item, 1);

    public void UpdateUseNum(int num) => UseNum = num;
}
