using Mirel.Engine;
using Mirel.MVRP.Data;
using R3;
using Tarvo.Data;
using Tarvo.Data.Master;
using Tarvo.Model.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>The enemies of a quest, and how many of each. A tap tells more about one.</summary>
public sealed class EnemyInfoDialogPresenter : BaseDialogPresenter
{
    [Inject]
    readonly EnemyDetailDialogModel _enemyDetailDialogModel;

    readonly EnemyInfoDialogView _view;

    public EnemyInfoDialogPresenter()
        : this(new EnemyInfoDialogView()) { }

    EnemyInfoDialogPresenter(EnemyInfoDialogView view)
        : base(view)
    {
        _view = view;
        AnswerOn(view.CloseButtonObservable, ButtonMode.CLOSE);
    }

    public override void Initialize(DialogData? data) => SetEnemyInfo((EnemyInfoDialogData)data!);

    void SetEnemyInfo(EnemyInfoDialogData data)
    {
        foreach (var enemy in data.EnemyUnitMasters)
        {
            var icon = _view.CreateEnemyIcon();
            icon.Initialize(enemy, data.EnemyUnitCounts.GetValueOrDefault(enemy.Code), data.EventEnemyUnitCodes.Contains(enemy.Code));
            icon.ButtonObservable.Subscribe(chosen => OnClickEnemyIconButton(data.EnemyUnitMasters, chosen));
        }
    }

    void OnClickEnemyIconButton(IReadOnlyList<EnemyUnitMaster> enemies, EnemyUnitMaster chosen)
    {
        _enemyDetailDialogModel.SetData(enemies, enemies.ToList().IndexOf(chosen));
        ShowModelDialog(_enemyDetailDialogModel);
    }
}
