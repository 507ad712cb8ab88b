/*
 * Registers the all-out battle's screen with its templates, header, preloading and transition. On
 * entry the scene model loads the battle by its code; that callback is static, so it works only
 * with the model and code it is given.
 */
using Mirel.MVRP;
using Tarvo.Presenter.AllOutBattleChallenge;

namespace Tarvo.Shared;

sealed class AllOutScreens : IScreenSource
{
    public void AddScreens(ScreenCatalog catalog)
    {
        catalog
            .Screen(SceneCodes.AllOutBattleChallenge, ObjectTemplate.Of<UIPresenter>("AllOutBattleChallenge"))
            .Background(ObjectTemplate.Of<BGPresenter>("AllOutBattleChallengeBG"))
            .Header()
            .Back<Model.AllOutBattleChallenge.SceneModel>()
            .PreLoad<PreloadAllOutBattleChallengeScene>()
            .PreTransition<PreTransitionAllOutBattleChallengeScene>()
            .OnEnter<Model.AllOutBattleChallenge.SceneModel>(static (model, code) => model.LoadRegularAllOutBattle(code));
    }
}
