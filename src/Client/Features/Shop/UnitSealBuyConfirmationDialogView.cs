using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Presenter.Shop;
using Tarvo.Shared;
using OverLimitItem = Tarvo.Data.UnitSealBuyConfirmationDialogData.OverLimitItem;

namespace Tarvo.View.Shop;

public sealed class UnitSealBuyConfirmationDialogView : DialogView
{
    const float IconSize = 120;

    readonly VerticalGroup _rows = Ui.Column().Gap(24);
    readonly Label _unitAttention = Ui.Text(Type.Warning, "奥義レベルが 最大をこえるユニットは、ほかのものに かわります。");
    readonly Label _sealAttention = Ui.Text(Type.Warning, "限界突破が 最大をこえるシールは、ほかのものに かわります。");
    readonly CustomButton _cancelButton = Ui.Quiet("やめる");
    readonly CustomButton _decideButton = Ui.Gold("購入する");

    public UnitSealBuyConfirmationDialogView() =>
        Body(
            Ui.Dialog(
                "上限の確認",
                1240,
                Ui.ScrollColumn(480, _rows),
                _unitAttention,
                _sealAttention,
                Ui.Buttons(_cancelButton, _decideButton)
            )
        );

    public Observable<Unit> CancelObservable => _cancelButton.Clicked;
    public Observable<Unit> DecideObservable => _decideButton.Clicked;

    public void Show(IReadOnlyList<OverLimitItem> items)
    {
        _unitAttention.Object.Active = items.Any(static item => item.Target.IsUnit);
        _sealAttention.Object.Active = items.Any(static item => item.Target.IsSeal);
        foreach (var item in items)
            AddRow(item);
    }

    void AddRow(OverLimitItem item)
    {
        var icon = new GoodsIcon(IconSize, takesTaps: false);
        var steps = Ui.BeforeAfter(Ui.Text(Type.Number, $"{item.Before}"), Ui.Text(Type.Number, $"{item.After}"));
        var words = Ui.Column(Ui.Field(Ui.Text(Type.Heading, item.Target.Name, TextAlign.MiddleLeft), steps))
            .Gap(4)
            .Aligned(LayoutAlign.MiddleLeft);
        foreach (var (name, amount) in item.Changes)
            words.Put(Ui.Text(Type.Caption, $"{name} × {amount}を獲得", TextAlign.MiddleLeft));
        _rows.Put(Ui.Card().Holding(Ui.Row(icon.Wide(IconSize).High(IconSize), words.Grow()).Gap(24)));
        icon.Show(item.Target);
    }
}
