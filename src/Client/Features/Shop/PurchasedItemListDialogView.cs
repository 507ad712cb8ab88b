using Mirel.Engine;
using R3;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Presenter.Shop;
using Tarvo.Shared;

namespace Tarvo.View.Shop;

public sealed class PurchasedItemListDialogView : DialogView
{
    static readonly TextStyle _bought = Type.Number with { Color = new SKColor(0, 142, 255) };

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

    /// <param name="afterQuantity">None for units and seals, which aren't counted.</param>
    /// <returns>The row's icon, for the caller to fill.</returns>
    public GoodsIcon AddRow(string name, int gained, int? afterQuantity)
    {
        var icon = new GoodsIcon(88, takesTaps: false);
        SceneObject amount = afterQuantity is { } after
            ? Ui.BeforeAfter(Ui.Text(Type.Number, $"{after - gained:#,0}"), Ui.Text(_bought, $"{after:#,0}")).Object
            : Ui.Text(_bought, $"×{gained}").Object;
        _rows.Put(Ui.Card().Holding(Ui.Row(icon.Wide(88).High(88), Ui.Text(Type.Heading, name, TextAlign.MiddleLeft).Grow(), amount)));
        return icon;
    }
}
