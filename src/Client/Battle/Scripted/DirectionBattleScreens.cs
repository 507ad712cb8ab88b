/*
 * Registers the staged battle under its scene code, with CreateScreen as the factory.
 */
using Mirel.MVRP;
using Tarvo.Shared;

namespace Tarvo.Presenter.DirectionBattle;

sealed class DirectionBattleScreens : IScreenSource
{
    public void AddScreens(ScreenCatalog catalog) =>
        catalog.Screen(SceneCodes.DirectionBattle, new ObjectTemplate("DirectionBattle", DirectionBattleManager.CreateScreen));
}
