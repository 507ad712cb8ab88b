using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>The list of saved decks as a dialog of its own, for the screens about seals.</summary>
public sealed class DeckListDialogPresenter : BaseDialogPresenter<DeckListDialogView>
{
    [Inject]
    readonly DeckListDialogModel _model;

    public DeckListDialogPresenter() => AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);

    public override void Initialize(DialogData? data) => _model.ResetData();
}
