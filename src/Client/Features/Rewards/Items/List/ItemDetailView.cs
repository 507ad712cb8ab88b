/*
 * Shows one item with its icon, name, owned quantity and description, and offers up to three
 * buttons for it. The constructor lays out the panel and ends with SetItem(null), so the view
 * starts blank with its buttons hidden. From then on SetItem decides what is visible, while the
 * three observables only pass clicks on; the view itself opens or uses nothing. The picture
 * belongs to the presenter given to the constructor: SetItem shows or hides its holder but doesn't
 * load it.
 */
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View.ItemList;

/// <summary>The selected item, and what the player can do with it.</summary>
public sealed class ItemDetailView : BaseView
{
    const float IconSize = 220;

    readonly SceneObject _icon = new("Icon");
    readonly Label _itemName = Ui.Text(Type.Heading with { Size = 34, Wrap = true });
    readonly Label _quantity = Ui.Text(Type.Small with { Color = Palette.Quiet });
    readonly Image _rule = Ui.Rule(512);
    readonly Label _description = Ui.Text(Type.Body with { Size = 27, LineSpacing = 14 }, "", TextAlign.TopLeft);
    readonly CustomButton _reverseLookUpButton = Ui.Secondary("入手できる場所", size: 30);
    readonly CustomButton _detailButton = Ui.Secondary("中身を見る", size: 30);
    readonly CustomButton _useItemButton = Ui.Primary("使う");

    public ItemDetailView(ItemIconPresenter icon)
    {
        Place.Stretch();
        _icon.Place.Pin(.5f, 1).Sized(IconSize, IconSize).At(0, -48);
        var buttons = Ui.Column(_detailButton.Sized(520, 84), _reverseLookUpButton.Sized(520, 84), _useItemButton.Sized(520, 112));
        (buttons.Align, buttons.Spacing) = (LayoutAlign.LowerCenter, 24);
        buttons.Place.Stretch(32, 36, 32, 540);
        var panel = Ui.Panel(
            null,
            _icon.Put(icon.Sized(IconSize, IconSize)),
            _itemName.Spot(36, 284, 528, 76),
            _quantity.Spot(36, 352, 528, 40),
            _rule.Spot(44, 408, 512, 3),
            _description.Spot(44, 432, 512, 150),
            buttons
        );
        panel.Place.Stretch();
        this.Put(panel);
        SetItem(null);
    }

    public Observable<Unit> ReverseLookUpButtonObservable => _reverseLookUpButton.Clicked;
    public Observable<Unit> UseItemButtonObservable => _useItemButton.Clicked;
    public Observable<Unit> DetailButtonObservable => _detailButton.Clicked;

    public void SetItem(ItemDTO? item)
    {
        var master = item?.ItemMaster;
        _icon.Active = _rule.Object.Active = master is not null;
        _itemName.Text = master?.Name ?? "";
        // This depends on the item, not on its master, so a quantity of 0 still gets a text. N0
        // adds group separators, e.g. 1,234 for 1234 in many cultures.
        _quantity.Text = item is null ? "" : $"{item.Quantity:N0}個持っています";
        _description.Text = master?.Description ?? "";
        // The property patterns also fail on a null master, so clearing the item hides these
        // buttons without a separate check.
        _reverseLookUpButton.Object.Active = master is { IsReverseLookup: true };
        _useItemButton.Object.Active = master is { IsItemBox: true };
        _detailButton.Object.Active = master is { IsExclusiveItemDetail: true };
    }
}
