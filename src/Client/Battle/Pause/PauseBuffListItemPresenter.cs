/*
 * Adapts a scroll list to a buff row; items must be PauseTabListDetailData, or the cast in
 * UpdateItem throws.
 */
using Tarvo.Interface;
using Tarvo.View.Battle;
using static Tarvo.Data.PauseTabListDetailDialogData;

namespace Tarvo.Presenter.Battle;

public sealed class PauseBuffListItemPresenter : BasePresenter, IScrollItem
{
    readonly PauseBuffListItemView _view = new();

    public PauseBuffListItemPresenter() => _view.Object.Add(this);

    public void UpdateItem(object itemData, int index) => _view.UpdateItem((PauseTabListDetailData)itemData, index);
}
