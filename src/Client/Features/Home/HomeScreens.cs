using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Presenter.Home;
using Tarvo.View.Home;

namespace Tarvo.Shared;

sealed class HomeScreens : IScreenSource
{
    public void AddScreens(ScreenCatalog catalog) =>
        catalog.Screen(SceneCodes.Home, ObjectTemplate.Of<ScenePresenter>("Home")).World(ObjectTemplate.Of<HomeWorld>());
}
