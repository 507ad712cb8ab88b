/*
 * Registers the list of tips under its scene code, with ScenePresenter for the scene,
 * TipsPreviewPresenter for the pages and BGPresenter behind them.
 */
using Mirel.MVRP;
using Tarvo.Presenter;
using Tarvo.Presenter.TipsList;

namespace Tarvo.Shared;

sealed class TipsListScreens : IScreenSource
{
    public void AddScreens(ScreenCatalog catalog) =>
        catalog
            .Screen(SceneCodes.TipsList, ObjectTemplate.Of<ScenePresenter>("TipsListScene"), ObjectTemplate.Of<TipsPreviewPresenter>())
            .Background(ObjectTemplate.Of<BGPresenter>("TipsListBG"))
            .Header();
}
