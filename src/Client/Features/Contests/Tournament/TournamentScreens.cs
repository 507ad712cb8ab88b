/*
 * Registers the tournament scene in one chain: its screen and background templates, its tips, the
 * header, the scene model used for going back, and the preload step.
 */
using Mirel.MVRP;
using Tarvo.Presenter.Tournament;

namespace Tarvo.Shared;

sealed class TournamentScreens : IScreenSource
{
    public void AddScreens(ScreenCatalog catalog)
    {
        catalog
            .Screen(SceneCodes.Tournament, ObjectTemplate.Of<UIPresenter>("Tournament"))
            .Background(ObjectTemplate.Of<BGPresenter>("TournamentBG"))
            .FirstTips(TipsEnum.TIPS_KIND.Tournament)
            .Header()
            .Back<Model.Tournament.SceneModel>()
            .PreLoad<PreloadTournamentScene>();
    }
}
