/*
 * Fills the dialog on Initialize with one row for each coming mission: its floor and its rewards.
 * The view's close signal is answered with CLOSE.
 */
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Lists the next floors that give a reward.</summary>
public sealed class TowerMissionRewardDialogPresenter : BaseDialogPresenter<TowerMissionRewardDialogView>
{
    /// <summary>
    /// The missions come sorted by floor, so the limit keeps the ten lowest ones.
    /// </summary>
    const int DispListItemNum = 10;

    [Inject]
    readonly TowerMissionRewardDialogModel _model;

    public TowerMissionRewardDialogPresenter() => AnswerOn(_view.OutOfDialogCloseButtonObservable, ButtonMode.CLOSE);

    public override void Initialize(DialogData? data) =>
        _view.Show([
            .. _model
                .MissionsAhead()
                .Take(DispListItemNum)
                .Select(mission => new RewardRow($"{mission.KindValue} 階", false, _model.RewardsOf(mission))),
        ]);
}
