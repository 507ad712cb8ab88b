/*
 * Creates one icon for each enemy of the quest and hands a tapped one to the detail dialog,
 * together with the whole list and its position there.
 */
using Tarvo.Model.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Shows a quest's enemies, and how many there are of each. A tap opens the details.</summary>
public sealed class EnemyInfoDialogPresenter : BaseDialogPresenter<EnemyInfoDialogView, EnemyInfoDialogData>
{
    [Inject]
    readonly EnemyDetailDialogModel _enemyDetailDialogModel;

    public EnemyInfoDialogPresenter() => AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);

    protected override void Initialize(EnemyInfoDialogData data) => SetEnemyInfo(data);

    void SetEnemyInfo(EnemyInfoDialogData data)
    {
        foreach (var enemy in data.EnemyUnitMasters)
        {
            var icon = _view.CreateEnemyIcon();
            // An enemy without an entry in the counts still gets an icon, with the default count
            // of 0.
            icon.Initialize(enemy, data.EnemyUnitCounts.GetValueOrDefault(enemy.Code), data.EventEnemyUnitCodes.Contains(enemy.Code));
            icon.ButtonObservable.Subscribe(chosen => OnClickEnemyIconButton(data.EnemyUnitMasters, chosen));
        }
    }

    void OnClickEnemyIconButton(IReadOnlyList<EnemyUnitMaster> enemies, EnemyUnitMaster chosen)
    {
        // The position is that of the first equal entry, from 0: in a list of A, B and C, a tap on
        // C passes 2.
        _enemyDetailDialogModel.SetData(enemies, enemies.ToList().IndexOf(chosen));
        ShowModelDialog(_enemyDetailDialogModel);
    }
}
