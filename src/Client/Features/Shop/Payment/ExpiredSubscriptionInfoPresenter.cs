/*
 * UpdateItem casts the untyped record to SubscriptionDTO, so a record of another type throws, and
 * the row's view draws it.
 */
using Tarvo.Interface;
using Tarvo.View.Shop;

namespace Tarvo.Presenter.Shop;

public sealed class ExpiredSubscriptionInfoPresenter : BasePresenter, IScrollItem
{
    readonly ExpiredSubscriptionInfoView _view = new();

    public ExpiredSubscriptionInfoPresenter() => _view.Object.Add(this);

    public void UpdateItem(object itemData, int index) => _view.UpdateItem((SubscriptionDTO)itemData, index);
}
