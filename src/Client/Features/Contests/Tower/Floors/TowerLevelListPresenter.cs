/*
 * Prepares the floor list and handles taps on it. SetupScrollItems creates the cells, fills them,
 * and then places the cursor at the selected floor and the figure at the current one. If the quest
 * just cleared belongs to the floor below, the figure starts there and climbs. The selected level
 * lives in TowerSceneModel, which both taps and scrolling use.
 */
using Tarvo.Model;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>The floors of the selected tower, with the player's figure on the one that comes next. After a victory it climbs there.</summary>
public sealed class TowerLevelListPresenter : BasePresenter
{
    const int ClimbDelayMilliSec = 1300;

    [Inject]
    readonly TowerSceneModel _sceneModel;

    [Inject]
    readonly Model.MainQuest.SceneModel _mainQuestSceneModel;

    [Inject]
    readonly RequestReviewManager _requestReviewManager;

    readonly TowerLevelListView _view = new(new MainQuest.UnitPreviewPresenter());

    public TowerLevelListPresenter() => _view.Object.Add(this);

    protected override void OnEnabled() => Stage.Current.Screen.Resized += ShowSelected;

    protected override void OnDisabled() => Stage.Current.Screen.Resized -= ShowSelected;

    /// <summary>Scrolls to the selected floor, also when the window's height changes.</summary>
    void ShowSelected() => _view.MoveAt(_sceneModel.TowerListChildren.Count - _sceneModel.SelectedLevel);

    public async Task SetupScrollItems(TowerMaster tower, int currentLevel)
    {
        var below = currentLevel - 1;
        // At level 1 there is no floor below, so nothing is looked up and no climb happens.
        var hasClimbed = below >= 1 && _sceneModel.GetCurrentTowerQuestMasterByLevel(below)?.Code == _mainQuestSceneModel.ClearedQuestCode;
        // Must follow the comparison above. Clearing the code keeps the next setup from repeating
        // the climb.
        _mainQuestSceneModel.SetClearedQuestCode("");

        using (HoldScreen())
        {
            _view.CreateItems(cell => cell.ButtonClickObservable.Subscribe(OnClicked).AddTo(this));
            _view.UpdateItemData(_sceneModel.TowerListChildren);
            // The data starts with the highest floor, so level 3 of 50 entries is at index 47.
            ShowSelected();
            _view.SetSelectCursorPosition(_sceneModel.SelectedLevel);
            _view.SetSDRootPosition(hasClimbed ? below : currentLevel);
            // Not awaited, so the effect can appear later without delaying the floors.
            _view.SetTowerLoopBG(tower.TowerEffectAssetName).Forget();
            // Awaited because SetFirstLevelObject uses the template that this stores, or a plain
            // foundation if there is none.
            await _view.LoadFoundationAsset(tower.TowerFoundationAssetName);
            _view.SetFirstLevelObject();
            if (hasClimbed)
            {
                await Wait.Delay(ClimbDelayMilliSec, token: Gone);
                await _view.MoveSDRootPosition(currentLevel);
            }
        }
        // Comes after the block, so the screen is no longer held during the request.
        if (hasClimbed)
            await _requestReviewManager.RequestOnTower(below);
    }

    void OnClicked(TowerListChildData? data)
    {
        if (data is null)
            return;
        _sceneModel.SelectLevel(data.Level);
        _view.SetSelectCursorPosition(data.Level);
    }
}
