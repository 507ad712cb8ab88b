/*
 * Lists the units and seals that a purchase would push over their limit, with a warning for each
 * kind and buttons to cancel or buy. The presenter calls Show once with the items and turns the
 * two click observables into the dialog's answers.
 */
using Tarvo.Presenter.Shop;
using Tarvo.Shared;
using OverLimitItem = Tarvo.Data.UnitSealBuyConfirmationDialogData.OverLimitItem;

namespace Tarvo.View.Shop;

public sealed class UnitSealBuyConfirmationDialogView : DialogView
{
    static readonly ObjectTemplate _itemInfoPrefab = ObjectTemplate.Of<OverLimitItemInfoPresenter>();

    readonly VerticalGroup _rows = Ui.Column().Gap(24);
    readonly Label _unitAttention = Ui.Text(Type.Warning, "奥義レベルが最大をこえるユニットは、ほかのものに変わります。");
    readonly Label _sealAttention = Ui.Text(Type.Warning, "限界突破が最大をこえるシールは、ほかのものに変わります。");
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

    /// <summary>
    /// Adds rows without removing earlier ones, so a second call on the same view would append to
    /// the first list.
    /// </summary>
    public void Show(IReadOnlyList<OverLimitItem> items)
    {
        // A warning appears only if its kind is in the list: with two seals and no unit, just the
        // seal text shows.
        _unitAttention.Object.Active = items.Any(static item => item.Target.IsUnit);
        _sealAttention.Object.Active = items.Any(static item => item.Target.IsSeal);
        foreach (var item in items)
            vInstantiate(_itemInfoPrefab, _rows).Get<OverLimitItemInfoPresenter>()!.Initialize(item);
    }
}
