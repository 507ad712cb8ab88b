/*
 * Binds the two answers of the reset dialog: cancel is wired in the constructor and just closes,
 * while the reset button is wired in Initialize and clears the parties as well.
 */
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.Model.PartyEdit;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Clears all squads and the deck, after asking the player.</summary>
public sealed class ResetConfirmDialogPresenter : BaseDialogPresenter<ResetConfirmDialogView>
{
    [Inject]
    readonly PartyModel _partyModel;

    [Inject]
    readonly SceneModel _sceneModel;

    public ResetConfirmDialogPresenter() => AnswerOn(_view.CancelButtonObservable, ButtonMode.CLOSE);

    public override void Initialize(DialogData? data) => _view.AllResetButtonObservable.Subscribe(_ => AllResetButton());

    void AllResetButton()
    {
        // The reset is not awaited, so the dialog may close before it has finished.
        _partyModel.ResetParties(_sceneModel.QuestMaster?.Code ?? "").Forget();
        Answer(ButtonMode.CLOSE);
    }
}
