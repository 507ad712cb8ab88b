/*
 * Starts the detail screen of the selected tower: wires the prologue button, selects the current
 * floor in the shared model, and fills the floor list and the detail part. Without a tower or its
 * master, both parts are hidden and a notice takes their place.
 */
using Mirel.MVRP;
using Tarvo.Model;

namespace Tarvo.Presenter;

/// <summary>The screen of one tower: its floors at the left, the selected one at the right.</summary>
public sealed class TowerUIPresenter : BasePresenter
{
    [Inject]
    readonly TowerSceneModel _sceneModel;

    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    readonly TowerLevelListPresenter _levelList = new();
    readonly TowerLevelDetailPresenter _levelDetail = new();

    public TowerUIPresenter() => Ui.Layer("TowerDetail", _levelList, _levelDetail).Add(this);

    protected override void OnStarted()
    {
        _sharedSceneModel.ShowHeader(true);
        if (_sceneModel.SelectedTower is not { Master: { } master } tower)
        {
            _levelList.Object.Active = _levelDetail.Object.Active = false;
            Object.Put(Ui.Empty("この塔には、いまは入れません。", onPaper: false));
            return;
        }
        _levelDetail.PrologueButton.Initialize(
            master.StartStoryCode,
            SceneCodes.TowerDetail,
            null,
            addHistory: false,
            isLock: false,
            isActive: true
        );
        // A tower without a start story shows no prologue button.
        _levelDetail.PrologueButton.Object.Active = master.StartStoryCode.Length > 0;
        _sceneModel.InitTowerSceneModel();
        _sceneModel.SelectLevel(tower.CurrentLevel);
        // The list's setup isn't waited for, so the detail part is initialised even if the list is
        // still loading.
        _levelList.SetupScrollItems(master, tower.CurrentLevel).Forget();
        _levelDetail.Initialize();
    }
}
