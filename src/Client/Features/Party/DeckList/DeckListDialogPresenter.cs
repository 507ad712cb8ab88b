using Mirel.MVRP.Data;

namespace Tarvo.Presenter;

/// <summary>The list of saved decks as a dialog of its own, for the screens about seals.</summary>
public sealed class DeckListDialogPresenter : BaseDialogPresenter<DeckListDialogView>
{
    public DeckListDialogPresenter() => AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);

    public override void Initialize(DialogData? data) { }
}
