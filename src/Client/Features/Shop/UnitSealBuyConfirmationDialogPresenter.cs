using Tarvo.View.Shop;

namespace Tarvo.Presenter.Shop;

/// <summary>Asks whether to buy more copies of units and seals than they can use, and shows what the surplus becomes.</summary>
public sealed class UnitSealBuyConfirmationDialogPresenter
    : BaseDialogPresenter<UnitSealBuyConfirmationDialogView, UnitSealBuyConfirmationDialogData>
{
    protected override void Initialize(UnitSealBuyConfirmationDialogData data)
    {
        _view.Show(data.Items);
        AnswerOn(_view.CancelObservable, ButtonMode.CANCEL);
        AnswerOn(_view.DecideObservable, ButtonMode.DECIDE);
    }
}
