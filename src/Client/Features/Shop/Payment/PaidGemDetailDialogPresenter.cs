/*
 * Shows the list or the "none" message, depending on the number of rows, and answers CLOSE when
 * the close button is clicked.
 */
using Tarvo.View.Shop;

namespace Tarvo.Presenter.Shop;

/// <summary>Lists the player's paid gems by their unit price.</summary>
public sealed class PaidGemDetailDialogPresenter : BaseDialogPresenter<PaidGemDetailDialogView, PaidGemDetailDialogData>
{
    protected override void Initialize(PaidGemDetailDialogData data)
    {
        // The view starts with both hidden, so one of them has to be called.
        if (data.Details.Count > 0)
            _view.ShowHavePaidGemContent(data.Details);
        else
            _view.ShowNotHavePaidGemMessage();
        AnswerOn(_view.CloseObservable, ButtonMode.CLOSE);
    }
}
