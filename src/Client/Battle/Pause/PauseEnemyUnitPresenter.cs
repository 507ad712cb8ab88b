/*
 * Fills one enemy card: first the icon, name and element, then HP and buffs through Show.
 * Initialize a card once, as a second call would add more buff icons and another click
 * subscription.
 */
using Tarvo.Model.Battle;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.Battle;

public sealed class PauseEnemyUnitPresenter : BasePauseUnitPresenter
{
    readonly PauseEnemyUnitView _pauseEnemyUnitView = new();

    public PauseEnemyUnitPresenter() => _pauseEnemyUnitView.Object.Add(this);

    public void Initialize(EnemyUnitModel enemy)
    {
        _pauseEnemyUnitView.SetIcon(enemy.IconAssetName, enemy.IsAlive, enemy.IsBoss);
        _pauseEnemyUnitView.SetName(enemy.Name);
        _pauseEnemyUnitView.ElementIcon.SetImage(enemy.Element);
        Show(_pauseEnemyUnitView, enemy);
    }
}
