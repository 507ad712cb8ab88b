using Mirel.MVRP.Model;
using Tarvo.Presenter.Shared;

namespace Tarvo.Model.Dialog;

/// <summary>What is about to be spent. The caller shows this model's dialog first, and goes on only when it admits.</summary>
public sealed class UseItemCheckRarityDialogModel : DialogModel
{
    public override ObjectTemplate? DialogPrefab { get; set; } = ObjectTemplate.Of<UseItemCheckRarityDialogPresenter>();

    public IReadOnlyList<ItemMaster> ItemMasters { get; private set; } = [];

    public void SetMasterData(ItemMaster itemMaster) => ItemMasters = [itemMaster];

    public void SetMasterData(IReadOnlyList<ItemMaster> itemMasters) => ItemMasters = itemMasters;
}
