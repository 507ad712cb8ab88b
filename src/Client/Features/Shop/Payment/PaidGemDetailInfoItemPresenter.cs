/*
 * UpdateItem casts the untyped record to PaidGemDetailDTO, so a record of another type throws, and
 * the row's view draws it.
 */
using Tarvo.Interface;
using Tarvo.View.Shop;

namespace Tarvo.Presenter.Shop;

public sealed class PaidGemDetailInfoItemPresenter : BasePresenter, IScrollItem
{
    readonly PaidGemDetailInfoItemView _view = new();

    public PaidGemDetailInfoItemPresenter() => _view.Object.Add(this);

    public void UpdateItem(object itemData, int index) => _view.UpdateItem((PaidGemDetailDTO)itemData, index);
}
