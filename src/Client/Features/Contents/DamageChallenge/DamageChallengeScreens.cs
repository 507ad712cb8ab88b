/*
 * Registers the damage ranking screen, whose scene model handles going back and receives the quest
 * code on entry through SetRegularData.
 */
using Mirel.MVRP;

namespace Tarvo.Shared;

sealed class DamageChallengeScreens : IScreenSource
{
    public void AddScreens(ScreenCatalog catalog)
    {
        catalog
            .Screen(SceneCodes.DamageRanking)
            .Back<Model.DamageRanking.SceneModel>()
            .OnEnter<Model.DamageRanking.SceneModel>(static (model, questCode) => model.SetRegularData(questCode));
    }
}
