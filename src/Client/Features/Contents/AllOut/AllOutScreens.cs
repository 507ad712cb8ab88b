/*
 * Registers the challenge screen of the all-out battle, whose SceneModel handles the way back and
 * loads the battle by the code on entering.
 */
using Mirel.MVRP;

namespace Tarvo.Shared;

sealed class AllOutScreens : IScreenSource
{
    public void AddScreens(ScreenCatalog catalog)
    {
        catalog
            .Screen(SceneCodes.AllOutBattleChallenge)
            .Back<Model.AllOutBattleChallenge.SceneModel>()
            .OnEnter<Model.AllOutBattleChallenge.SceneModel>(static (model, code) => model.LoadRegularAllOutBattle(code));
    }
}
