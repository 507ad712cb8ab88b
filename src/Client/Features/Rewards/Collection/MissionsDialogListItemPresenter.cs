/*
 * Adapts the mission dialog's row view to the scrolling list, casting each untyped item to the
 * view's own record.
 */
using Tarvo.Interface;
using Tarvo.View.Shared.CollectionBonus;

namespace Tarvo.Presenter.Shared.CollectionBonus;

public sealed class MissionsDialogListItemPresenter : BasePresenter, IScrollItem
{
    readonly MissionsDialogListItemView _view = new();

    public MissionsDialogListItemPresenter() => _view.Object.Add(this);

    public void UpdateItem(object itemData, int index) => _view.UpdateItem((MissionsDialogListItemView.MissionsDialogListItemData)itemData);
}
