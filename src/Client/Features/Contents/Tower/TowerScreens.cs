/*
 * Registers the tower detail screen, whose scene model selects the tower by the code given on
 * entry.
 */
using Mirel.MVRP;

namespace Tarvo.Shared;

sealed class TowerScreens : IScreenSource
{
    public void AddScreens(ScreenCatalog catalog)
    {
        catalog
            .Screen(SceneCodes.TowerDetail)
            .Back<Model.TowerSceneModel>()
            .OnEnter<Model.TowerSceneModel>(static (model, code) => model.SelectTower(code));
    }
}
