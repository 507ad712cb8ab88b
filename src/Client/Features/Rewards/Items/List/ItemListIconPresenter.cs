using Mirel.Engine;
using R3;
using SkiaSharp;
using Tarvo.Data.DTO;
using Tarvo.Shared;
using Tarvo.View;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.ItemList;

/// <summary>An item of a list, to be chosen by a tap.</summary>
public sealed class ItemListIconPresenter : BasePresenter
{
    public const float Size = 148;

    readonly ItemIconPresenter _iconPresenter = new();
    readonly Sticker _selectObj = SelectMark.Make(52);
    readonly CustomButton _button;
    ItemDTO? _item;

    public ItemListIconPresenter()
    {
        var touch = new Image { Color = SKColors.Transparent };
        _button = Ui.Touchable(touch);
        _button.Place.Stretch();
        _selectObj.Place.Pin(1, 1).At(8, 8);
        _button.Put(_iconPresenter.Shown(ItemIconView.Size, Size), _selectObj.Hidden());
        Place.Sized(Size, Size);
        Object.Put(_button);
    }

    /// <summary>Taps, with the item shown.</summary>
    public Observable<ItemDTO> OnClickObservable => _button.Clicked.Select(_ => _item).OfType<ItemDTO?, ItemDTO>();

    public void SetData(ItemDTO? item)
    {
        _item = item;
        if (item is not null)
            _iconPresenter.Initialize(item.ItemMaster.AssetName, item.Quantity, raycastTarget: false);
    }

    public void SetSelectObj(ItemDTO? item) => _selectObj.Object.Active = item is not null && item == _item;
}
