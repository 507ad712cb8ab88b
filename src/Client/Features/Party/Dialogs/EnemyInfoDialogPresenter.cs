using Mirel.MVRP.Data;
using R3;
using Tarvo.Data;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>The enemies of a quest, and how many of each.</summary>
public sealed class EnemyInfoDialogPresenter : BaseDialogPresenter
{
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
            icon.SetContent(enemy, data.EnemyUnitCounts.GetValueOrDefault(enemy.Code), data.EventEnemyUnitCodes.Contains(enemy.Code));
        }
    }
}
