/*
 * Passes the item to an ItemDetailInfoPresenter inside the dialog and the description to the view.
 */
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Shows an item's description, and how many the player has.</summary>
public sealed class ItemDetailDialogPresenter : BaseDialogPresenter<ItemDetailDialogView, ItemDetailDialogData>
{
    readonly ItemDetailInfoPresenter _info = new();

    public ItemDetailDialogPresenter()
    {
        _view.PutInfo(_info);
        AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);
    }

    protected override void Initialize(ItemDetailDialogData data)
    {
        // Without an item or its master data the dialog is left unfilled.
        if (data.TargetItem is not { ItemMaster: { } master } item)
            return;
        // A required amount of 0 hides that line.
        _info.Initialize(item, 0);
        _view.SetDescription(master.Description);
    }
}
