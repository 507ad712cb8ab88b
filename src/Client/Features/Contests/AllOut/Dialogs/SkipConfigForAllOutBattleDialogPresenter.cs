using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.View.AllOutBattleChallenge;

namespace Tarvo.Presenter.AllOutBattleChallenge;

/// <summary>Asks how many of today's challenges to skip, each for today's best score.</summary>
public sealed class SkipConfigForAllOutBattleDialogPresenter : BaseDialogPresenter<SkipConfigForAllOutBattleDialogView>
{
    [Inject]
    readonly SkipConfigForAllOutBattleDialogModel _model;

    public override void Initialize(DialogData? data)
    {
        // Without a daily limit, the player skips one at a time.
        _view.Initialize(_model.QuestMaster?.Title ?? "", Math.Max(1, _model.GetMaxSkipCount()), _model.GetMaxScore());
        _view.ChangeValueObservable.Subscribe(count => _model.SkipCount = count).AddTo(this);
        AnswerOn(_view.CancelButtonObservable, ButtonMode.CANCEL);
        AnswerOn(_view.SkipButtonObservable, ButtonMode.OK);
    }
}
