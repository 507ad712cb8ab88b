using Mirel.MVRP.Model;
using Tarvo.Presenter.Shared;

namespace Tarvo.Model.Dialog;

/// <summary>The items to be spent. The caller shows this model's dialog first, and goes on only if the player agrees.</summary>
public sealed class UseItemCheckRarityDialogModel : DialogModel
{
    public override ObjectTemplate? DialogPrefab { get; set; } = ObjectTemplate.Of<UseItemCheckRarityDialogPresenter>();

    public IReadOnlyList<ItemMaster> ItemMasters { get; private set; } = [];

    public void SetMasterData(ItemMaster itemMaster) => ItemMasters = [itemMaster];

    public void SetMasterData(IReadOnlyList<ItemMaster> itemMasters) => ItemMasters = itemMasters;
}
