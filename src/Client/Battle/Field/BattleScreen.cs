/*
 * Registers the normal and the all-out battle in the screen catalog as two templates that build
 * the same screen, differing in the isAllOut flag passed to the stage view, whose Stage object is
 * then handed to a GameManager beside it.
 */
using Mirel.MVRP;
using Tarvo.Model.Battle;
using Tarvo.Presenter.Battle;
using Tarvo.Shared;

namespace Tarvo.View.Battle;

/// <summary>The battle screen: the stage and its director.</summary>
public sealed class BattleScreen : Component
{
    public BattleScreen(bool isAllOut)
    {
        Place.Stretch();
        var stage = new BattleStageView(isAllOut);
        this.Put(stage, new GameManager { BattleStage = stage.Stage });
    }

    [Inject]
    readonly BattleResultModalModel _battleResultModalModel;

    protected override void OnCreated()
    {
        // Fills state that belongs to BuffIconView itself, not to this screen, so OnDestroyed has
        // to clear it again.
        BuffIconView.InitializeBuffIconSprites();
        _battleResultModalModel.ModalPrefab = BattleResultModalPresenter.Template;
    }

    protected override void OnDestroyed() => BuffIconView.ClearBuffIconSprites();
}

sealed class BattleScreens : IScreenSource
{
    public void AddScreens(ScreenCatalog catalog)
    {
        catalog.Service<Model.IBattleStarter, BattleStarter>();
        catalog.Screen(SceneCodes.Battle, new ObjectTemplate("Battle", static () => new BattleScreen(isAllOut: false)));
        catalog.Screen(SceneCodes.AllOutBattle, new ObjectTemplate("AllOutBattle", static () => new BattleScreen(isAllOut: true)));
    }
}
