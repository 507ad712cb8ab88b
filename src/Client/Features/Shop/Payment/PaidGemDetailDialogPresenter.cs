using Tarvo.Data;
using Tarvo.View.Shop;

namespace Tarvo.Presenter.Shop;

/// <summary>The player's bought gems by what one of them cost.</summary>
public sealed class PaidGemDetailDialogPresenter : BaseDialogPresenter<PaidGemDetailDialogView, PaidGemDetailDialogData>
{
    protected override void Initialize(PaidGemDetailDialogData data)
    {
        _view.Show(data.Details);
        AnswerOn(_view.CloseObservable, ButtonMode.CLOSE);
    }
}
