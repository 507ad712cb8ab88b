/*
 * Announces a finished purchase, with the name of the goods above a scrolling column of rows. The
 * presenter sets the name, then calls CreateRow once for each item and fills the row it gets back.
 * The OK button is only passed on as a stream.
 */
using Tarvo.Presenter.Shop;
using Tarvo.Shared;

namespace Tarvo.View.Shop;

public sealed class PurchasedItemListDialogView : DialogView
{
    static readonly ObjectTemplate _miniPurchasedShopItemPrefab = ObjectTemplate.Of<MiniPurchasedShopItemPresenter>();

    readonly Label _itemName = Ui.Text(Type.Question);
    readonly VerticalGroup _rows = Ui.Column().Gap(24);
    readonly CustomButton _okButton = Ui.Primary("OK");

    public PurchasedItemListDialogView()
    {
        _okButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        Body(Ui.Dialog("購入完了", 1040, _itemName, Ui.ScrollColumn(480, _rows), Ui.Buttons(_okButton)));
    }

    public Observable<Unit> OkObservable => _okButton.Clicked;

    public void SetItemName(string name) => _itemName.Text = $"{name}を購入しました";

    public MiniPurchasedShopItemPresenter CreateRow() =>
        vInstantiate(_miniPurchasedShopItemPrefab, _rows).Get<MiniPurchasedShopItemPresenter>()!;
}
