/*
 * Looks up the break-through missions of the selected tower, and the rewards of each, for the
 * dialog. A mission counts when its KindCode is the tower's code and its KindValue is at least
 * CurrentLevel: at level 5, floors 5 and 8 are in and 4 is out. Without a selected tower or a
 * mission category the list is empty.
 */
using Mirel.MVRP.Model;
using Tarvo.Model.Master;
using Tarvo.Presenter;

namespace Tarvo.Model;

/// <summary>The missions of the selected tower's floors.</summary>
public sealed class TowerMissionRewardDialogModel : DialogModel
{
    [Inject]
    readonly TowerSceneModel _towerSceneModel;

    [Inject]
    readonly MissionMasterModel _missionMasterModel;

    public override ObjectTemplate? DialogPrefab { get; set; } = ObjectTemplate.Of<TowerMissionRewardDialogPresenter>();

    /// <summary>The missions of the floors that are still to be won, the lowest first.</summary>
    public IEnumerable<MissionMaster> MissionsAhead() =>
        _towerSceneModel.SelectedTower is { Master.MissionCategoryCode: { Length: > 0 } category } tower
            ? _missionMasterModel
                .GetMissionMastersByCategoryCode(category)
                .Where(row =>
                    row.Kind == MissionEnum.KIND.TowerBreakThrough && row.KindCode == tower.TowerCode && row.KindValue >= tower.CurrentLevel
                )
                .OrderBy(static row => row.KindValue)
            : [];

    public IReadOnlyList<(string ItemCode, int Amount)> RewardsOf(MissionMaster mission) =>
        [.. _missionMasterModel.GetMissionRewardMaster(mission.Code).Select(static row => (row.ItemCode, row.Amount))];
}
