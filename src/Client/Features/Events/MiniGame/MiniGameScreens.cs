/*
 * Registers the two scenes of the mini game: the top screen gets a header and a preload step, the
 * play screen neither.
 */
using Mirel.MVRP;

namespace Tarvo.Shared;

sealed class MiniGameScreens : IScreenSource
{
    public void AddScreens(ScreenCatalog catalog)
    {
        catalog
            .Screen(SceneCodes.MiniGameTop, ObjectTemplate.Of<Presenter.MiniGameTop.SceneInitializePresenter>("MiniGameTop"))
            .Header()
            .PreLoad<PreloadMiniGameTopScene>();
        catalog.Screen(SceneCodes.MiniGame, ObjectTemplate.Of<Presenter.MiniGame.SceneInitializePresenter>("MiniGame"));
    }
}
