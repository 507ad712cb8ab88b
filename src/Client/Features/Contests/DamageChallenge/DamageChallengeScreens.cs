/*
 * Registers the damage challenge screen: its UI, background, header, back action and curtain. On
 * entry, the quest code goes to the scene model, from which the screen's presenters read their
 * quest.
 */
using Mirel.MVRP;
using Tarvo.Presenter.DamageRanking;

namespace Tarvo.Shared;

sealed class DamageChallengeScreens : IScreenSource
{
    public void AddScreens(ScreenCatalog catalog)
    {
        catalog
            .Screen(SceneCodes.DamageRanking, ObjectTemplate.Of<UIPresenter>("DamageRanking"))
            .Background(ObjectTemplate.Of<BGPresenter>("DamageRankingBG"))
            .Header()
            .Back<Model.DamageRanking.SceneModel>()
            .PreTransition<PreTransitionDamageRanking>()
            .OnEnter<Model.DamageRanking.SceneModel>(static (model, questCode) => model.SetRegularData(questCode));
    }
}
