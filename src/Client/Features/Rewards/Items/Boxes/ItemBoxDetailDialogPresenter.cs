/*
 * Fills the dialog from ItemBoxDetailDialogModel, which must already hold the box and its
 * contents, and ignores the dialog's data. Closing is the only answer.
 */
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Shows the possible contents of a box before it is opened.</summary>
public sealed class ItemBoxDetailDialogPresenter : BaseDialogPresenter<ItemBoxDetailDialogView>
{
    [Inject]
    readonly ItemBoxDetailDialogModel _model;

    readonly ItemIconPresenter _itemIconPresenter = new();

    public ItemBoxDetailDialogPresenter()
    {
        _view.PutIcon(_itemIconPresenter.Sized(ItemBoxDetailDialogView.IconSize, ItemBoxDetailDialogView.IconSize));
        AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);
    }

    public override void Initialize(DialogData? data)
    {
        // A box without a master counts as not random, so the text then says that the player can
        // choose.
        _view.Initialize(_model.ItemDTO, _model.CurrentItemBoxMaster?.IsRandom == true);
        _itemIconPresenter.Initialize(_model.ItemDTO.ItemMaster.AssetName, 0, raycastTarget: false);
        _view.SetContents(_model.ItemBoxRewardItemViewDataInfos);
    }
}
