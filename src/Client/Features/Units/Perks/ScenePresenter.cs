/*
 * Runs the life cycle of the perk screen: it creates the view, prepares the shared models when the
 * screen is created, shows the first tips when it starts, and ends the models' scene when it is
 * disabled. The parts inside the view do the actual work and meet through SceneModel's status and
 * requests.
 */
using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Model.PerkGrant;
using Tarvo.View.PerkGrant;

namespace Tarvo.Presenter.PerkGrant;

/// <summary>The screen of the units that earn perks. The server gets a change of the party only when the player confirms it.</summary>
public sealed class ScenePresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly PerkGrantModel _perkGrantModel;

    [Inject]
    readonly UnitListModel _unitListModel;

    [Inject]
    readonly FilterSortModel _filterSortModel;

    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    readonly FirstTipsPresenter _firstTipsPresenter = new(TipsEnum.TIPS_KIND.PerkGrant);

    public ScenePresenter() => new PerkGrantMainView().With(this).Put(_firstTipsPresenter);

    protected override void OnCreated() => ModelInitialize();

    void ModelInitialize()
    {
        _tutorialManager.TakeOver();
        _sharedSceneModel.ShowHeader(true);
        // The flag is down while the unit list and the party are set up, and up again before the
        // status is sent. Whoever reacts to the status and checks the flag therefore finds both
        // ready.
        _sceneModel.UpdateInitialized(false);
        _filterSortModel.SetFilterSetting(
            FilterSortEnum.FILTER_TARGET_CATEGORY.UnitList,
            SceneCodes.PerkGrant,
            FilterSortEnum.SORT_KIND.PerkLevel
        );
        _unitListModel.Initialize(SceneCodes.PerkGrant);
        _perkGrantModel.InitializePerkUnits();
        _sceneModel.UpdateInitialized(true);
        _sceneModel.UpdateStatus(SceneModel.STATUS.Default);
    }

    protected override void OnStarted()
    {
        // The tips stay away during a tutorial, so that the two don't compete for the player.
        if (!_tutorialManager.IsRunning)
            _firstTipsPresenter.ShowTips();
    }

    /// <summary>Discards changes that the player hasn't confirmed.</summary>
    protected override void OnDisabled()
    {
        // The back button is shared with other screens, so an action set for this one must not
        // outlive it.
        _sharedSceneModel.SetBackButtonAction(null, false);
        _unitListModel.EndScene();
        _perkGrantModel.EndScene();
    }
}
