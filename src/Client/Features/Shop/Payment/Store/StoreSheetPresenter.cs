using Mirel.MVRP.Data;
using Tarvo.View.Shop;

namespace Tarvo.Presenter.Shop;

/// <summary>The payment dialog of the store that takes no money. Its title is the product's name, its message the price.</summary>
public sealed class StoreSheetPresenter : BaseDialogPresenter<StoreSheetView>
{
    public const ButtonMode Buy = ButtonMode.DECIDE;
    public const ButtonMode Defer = ButtonMode.YES;
    public const ButtonMode Decline = ButtonMode.NO;

    public override void Initialize(DialogData? data)
    {
        _view.Show(data?.TitleText ?? "", data?.MessageText ?? "");
        AnswerOn(_view.BuyObservable, Buy);
        AnswerOn(_view.DeferObservable, Defer);
        AnswerOn(_view.DeclineObservable, Decline);
        AnswerOn(_view.CancelObservable, ButtonMode.CANCEL);
    }
}
