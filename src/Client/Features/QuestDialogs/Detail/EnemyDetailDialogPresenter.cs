/*
 * Hands the model's enemies and first index to the view, which does the paging itself. The data
 * argument isn't read, so the model must be filled before Initialize.
 */
using Mirel.MVRP.Data;
using Tarvo.Model.Shared;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Lets the player browse through enemies.</summary>
public sealed class EnemyDetailDialogPresenter : BaseDialogPresenter<EnemyDetailDialogView>
{
    [Inject]
    readonly EnemyDetailDialogModel _model;

    public EnemyDetailDialogPresenter() => AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);

    public override void Initialize(DialogData? data) => _view.Initialize(_model.EnemyUnitMasters, _model.FirstIndex);
}
