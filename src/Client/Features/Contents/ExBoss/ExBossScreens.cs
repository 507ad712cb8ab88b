/*
 * Registers the EX boss quest screen, whose scene model handles going back, takes the stage code
 * on entry and supplies the asset paths.
 */
using Mirel.MVRP;

namespace Tarvo.Shared;

sealed class ExBossScreens : IScreenSource
{
    public void AddScreens(ScreenCatalog catalog)
    {
        catalog
            .Screen(SceneCodes.EXBossQuest)
            .Back<Model.EXBossQuest.SceneModel>()
            .OnEnter<Model.EXBossQuest.SceneModel>(static (model, stageCode) => model.Enter(stageCode))
            .Assets<Model.EXBossQuest.SceneModel>(static (model, _) => model.AssetPaths);
    }
}
