/*
 * Builds the row of tower buttons once the show transition has ended, and reacts to taps on them.
 * CreateTowers sorts the towers, lets the view create one button for each, and joins both lists by
 * position. It also records whether each tower was open at that time. A tap sends the tower's
 * code, which OnClickTowerString looks up in that record to enter the tower or show its opening
 * days.
 */
using Mirel.MVRP;
using Mirel.MVRP.Interface;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>The towers side by side. One that is closed today says on which days it opens.</summary>
public sealed class TowerButtonsPresenter : BasePresenter, IViewComponentAfterShowTransition
{
    [Inject]
    readonly TowerModel _towerModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly SealMasterModel _sealMasterModel;

    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    readonly TowerButtonsView _view = new();

    /// <summary>Whether each tower is open, as its button shows it.</summary>
    readonly Dictionary<string, bool> _releaseButton = [];

    public TowerButtonsPresenter() => _view.Object.Add(this);

    protected override void OnEnabled() => _sharedSceneModel.ShowHeader(true);

    public Task AfterShowTransition() => CreateTowers();

    async Task CreateTowers()
    {
        _towerModel.SetMasters();
        var towers = _towerModel.GetOpenTowers().OrderBy(static tower => tower.Master!.SortOrder).ToList();
        // The view returns buttons in the order of these names, and the Zip below depends on that.
        var buttons = await _view.CreateTowers([.. towers.Select(static tower => tower.Master!.AssetName)]);
        _releaseButton.Clear();
        foreach (var (index, (tower, button)) in towers.Zip(buttons).Index())
        {
            var master = tower.Master!;
            var (isOpen, days) = _towerModel.OpeningOf(master);
            // The attempts left can't drop below 0: a limit of 3 with 1 clear gives 2, and with 4
            // clears gives 0. They are shown only for an open tower whose current level isn't free
            // to clear.
            button.Initialize(
                tower.TowerCode,
                tower.CurrentLevel,
                isOpen,
                isDispChallengeCount: isOpen && !tower.IsFreeClearLevel(),
                Math.Max(0, master.DailyClearLimitCount - tower.DailyClearCount),
                master.DailyClearLimitCount,
                days,
                master.MaxLevel,
                GetPickUpSealMasters(tower)
            );
            // Needs the tower code that Initialize stores in the button.
            button.SetBadge();
            _releaseButton[tower.TowerCode] = isOpen;
            button.OnClickString.Subscribe(OnClickTowerString).AddTo(this);
            button.Enter(index);
        }
    }

    /// <summary>
    /// Gives null if the tower has no pick-up, its item code is empty, or the item is unknown or
    /// not a seal; the button then hides its seal.
    /// </summary>
    SealMaster? GetPickUpSealMasters(TowerDTO tower) =>
        tower.RewardPickUpMaster is { ItemCode.Length: > 0 } pickUp
        && _itemMasterModel.GetMasterByCode(pickUp.ItemCode) is { IsSeal: true } item
            ? _sealMasterModel.GetSealMaster(item.KindCode)
            : null;

    void OnClickTowerString(string towerCode)
    {
        // Decides by the recorded state, so a tap matches the look of the button even if the
        // opening has changed since. The days in the toast are read anew.
        if (_releaseButton[towerCode])
            EnterScene(SceneCodes.TowerDetail, towerCode);
        else if (_towerModel.Towers.First(tower => tower.TowerCode == towerCode).Master is { } master)
            Utility.ShowToast($"この塔は{_towerModel.OpeningOf(master).Days}曜日に解放されます", Object.Id, displayTime: 1.2f);
    }
}
