/*
 * Creates the tower buttons once the show transition is over, and enters the detail scene of a
 * tapped tower. CreateTowers sets the masters, sorts the open towers, waits until the view has
 * made a button for each asset name, and fills each button from its tower. A tap on a tower that
 * is closed today brings a toast instead of the scene.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Mirel.MVRP.Interface;
using R3;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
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

    public TowerButtonsPresenter() => _view.Object.Add(this);

    protected override void OnEnabled() => _sharedSceneModel.ShowHeader(true);

    public Task AfterShowTransition() => CreateTowers();

    async Task CreateTowers()
    {
        // Comes before the towers are read, since the sorting and the loop below take tower.Master
        // as set.
        _towerModel.SetMasters();
        var towers = _towerModel.GetOpenTowers().OrderBy(static tower => tower.Master!.SortOrder).ToList();
        var buttons = await _view.CreateTowers([.. towers.Select(static tower => tower.Master!.AssetName)]);
        // Zip pairs by position, so the view has to return the buttons in the order of the names
        // it was given.
        foreach (var (index, (tower, button)) in towers.Zip(buttons).Index())
        {
            var master = tower.Master!;
            var (isOpen, days) = _towerModel.OpeningOf(master);
            button.SetDailyChallengeCountText(
                Math.Max(0, master.DailyClearLimitCount - tower.DailyClearCount),
                master.DailyClearLimitCount
            );
            button.SetLevel(tower.CurrentLevel, master.MaxLevel);
            button.SetActiveFlagDailyChallengeCount(isOpen && !tower.IsFreeClearLevel());
            button.SetEnable(isOpen);
            button.SetCloseText(days);
            button.SetSealImage(GetPickUpSealMaster(tower));
            button.Badge.Initialize(tower.TowerCode);
            // The opening state is captured here, so a tower that opens or closes in the meantime
            // behaves as drawn until the buttons are created again.
            button.OnClick.Subscribe(_ => OnClickTower(master, isOpen)).AddTo(this);
            button.Entrance.StartAnimation(index);
        }
    }

    /// <summary>
    /// Yields a seal only if the tower has a pick-up with an item code and that item is a seal. For
    /// a pick-up of another sort the button gets null.
    /// </summary>
    SealMaster? GetPickUpSealMaster(TowerDTO tower) =>
        tower.RewardPickUpMaster is { ItemCode.Length: > 0 } pickUp
        && _itemMasterModel.GetMasterByCode(pickUp.ItemCode) is { IsSeal: true } item
            ? _sealMasterModel.GetSealMaster(item.KindCode)
            : null;

    /// <param name="isOpen">As the button shows it.</param>
    void OnClickTower(TowerMaster tower, bool isOpen)
    {
        if (isOpen)
            EnterScene(SceneCodes.TowerDetail, tower.Code);
        else
            Utility.ShowToast($"この塔は{_towerModel.OpeningOf(tower).Days}曜日に解放されます", Object.Id, displayTime: 1.2f);
    }
}
