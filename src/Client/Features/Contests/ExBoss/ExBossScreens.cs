/*
 * Registers the EX boss scene with its tips, header, back handling and opening story. Entering
 * hands the stage code to the scene model, which also supplies the paths of the assets to load.
 */
using Mirel.MVRP;

namespace Tarvo.Shared;

sealed class ExBossScreens : IScreenSource
{
    public void AddScreens(ScreenCatalog catalog)
    {
        catalog
            .Screen(SceneCodes.EXBossQuest, ObjectTemplate.Of<Presenter.EXBossQuest.ScenePresenter>("EXBossQuest"))
            .FirstTips(TipsEnum.TIPS_KIND.EXBossQuest)
            .Header()
            .Back<Model.EXBossQuest.SceneModel>()
            .PreLoad<PreloadEXBossQuest>()
            .OnEnter<Model.EXBossQuest.SceneModel>(static (model, stageCode) => model.Enter(stageCode))
            .Assets<Model.EXBossQuest.SceneModel>(static (model, _) => model.AssetPaths);
    }
}
