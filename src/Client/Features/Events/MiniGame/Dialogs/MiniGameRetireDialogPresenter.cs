/*
 * Answers NO when the player declines or the play screen hides the dialog at the end of the time,
 * and YES when the player gives up the run.
 */
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Asks whether to give up a run.</summary>
public sealed class MiniGameRetireDialogPresenter : BaseDialogPresenter<MiniGameRetireDialogView>
{
    [Inject]
    readonly MiniGameRetireDialogModel _model;

    public override void Initialize(DialogData? data)
    {
        _view.Initialize(_dialogManager.AudioSource);
        _model.HideObservable.Merge(_view.NoButtonObservable).Subscribe(_ => Answer(ButtonMode.NO)).AddTo(this);
        AnswerOn(_view.YesButtonObservable, ButtonMode.YES);
    }
}
