using Tarvo.View.Shop;

namespace Tarvo.Presenter.Shop;

/// <summary>Asks whether units and seals are to be bought beyond their last step, and tells what the rest would become.</summary>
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
