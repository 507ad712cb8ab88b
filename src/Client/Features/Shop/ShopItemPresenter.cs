using R3;
using Tarvo.Data.DTO;
using Tarvo.Interface;
using Tarvo.View.Shop;

namespace Tarvo.Presenter.Shop;

/// <summary>Goods on the shelf.</summary>
public sealed class ShopItemPresenter : BasePresenter, IScrollItem
{
    readonly GoodsPicture _picture = new(ShopItemView.PictureSize);
    readonly ShopItemView _view;
    ShopItemDTO? _dto;

    public ShopItemPresenter()
    {
        _view = new(_picture);
        _view.Object.Add(this);
    }

    public Observable<ShopItemDTO> ClickItemObservable => _view.SelectObservable.Select(_ => _dto!);
    public Observable<Unit> GrayCoverObservable => _view.GrayOutObservable;

    public void UpdateItem(object itemData, int index)
    {
        _view.UpdateItem(index);
        if (itemData == _dto || itemData is not ShopItemDTO item)
            return;
        _dto = item;
        _picture.Show(item);
        _view.UpdateData(item);
    }
}
