/*
 * Holds the enemy cards in a grid of two columns; each CreateUnit adds a card from the template,
 * still to be initialized.
 */
using Tarvo.Presenter.Battle;

namespace Tarvo.View.Battle;

public sealed class PauseEnemiesView() : BasePauseWindowView(Ui.Grid(2, PauseEnemyUnitView.Width, PauseEnemyUnitView.Height, 20), GridSide)
{
    static readonly ObjectTemplate _enemyUnitPrefab = ObjectTemplate.Of<PauseEnemyUnitPresenter>();

    public PauseEnemyUnitPresenter CreateUnit() => _enemyUnitPrefab.Copy<PauseEnemyUnitPresenter>(Rows);
}
