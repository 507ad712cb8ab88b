using Tarvo.View.Shop;

namespace Tarvo.Presenter.Shop;

/// <summary>The player's bought gems by what one of them cost.</summary>
public sealed class PaidGemDetailDialogPresenter : BaseDialogPresenter<PaidGemDetailDialogView, PaidGemDetailDialogData>
{
    protected override void Initialize(PaidGemDetailDialogData data)
    {
        if (data.Details.Count > 0)
            _view.ShowHavePaidGemContent(data.Details);
        else
            _view.ShowNotHavePaidGemMessage();
        AnswerOn(_view.CloseObservable, ButtonMode.CLOSE);
    }
}
