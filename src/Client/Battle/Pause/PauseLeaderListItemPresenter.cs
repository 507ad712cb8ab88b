/*
 * Adapts a scroll list to a leader row; items must be PassiveAbilityMaster, or the cast in
 * UpdateItem throws.
 */
using Tarvo.Interface;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.Battle;

public sealed class PauseLeaderListItemPresenter : BasePresenter, IScrollItem
{
    readonly PauseLeaderListItemView _view = new();

    public PauseLeaderListItemPresenter() => _view.Object.Add(this);

    public void UpdateItem(object itemData, int index) => _view.UpdateItem((PassiveAbilityMaster)itemData, index);
}
