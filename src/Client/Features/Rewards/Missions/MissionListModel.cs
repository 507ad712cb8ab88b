using Tarvo.Model.Master;

namespace Tarvo.Model.Shared;

/// <summary>The missions of the open category.</summary>
public sealed class MissionListModel : BaseModel
{
    [Inject]
    readonly MissionModel _missionModel;

    [Inject]
    readonly MissionMasterModel _missionMasterModel;

    readonly ReactiveProperty<IReadOnlyList<MissionDTO>?> _missions = new(null);

    /// <summary>Sends each new list, but not the current one.</summary>
    public Observable<IReadOnlyList<MissionDTO>> MissionsObservable =>
        _missions.Skip(1).OfType<IReadOnlyList<MissionDTO>?, IReadOnlyList<MissionDTO>>();
    public IReadOnlyList<MissionDTO> Missions => _missions.Value ?? [];
    public MissionCategoryMaster? CurrentCategoryMaster { get; private set; }

    /// <summary>
    /// Of missions that build on each other, only the next one is listed. Those with available rewards come first, except on panels, where
    /// each mission keeps its place.
    /// </summary>
    public void SetMissions(MissionCategoryMaster categoryMaster, bool isPanelMission)
    {
        CurrentCategoryMaster = categoryMaster;
        var codes = _missionMasterModel
            .GetMissionMastersByCategoryCode(categoryMaster.Code)
            .Where(static master => master.IsSession)
            .Select(static master => master.Code)
            .ToArray();
        var next = _missionModel
            .GetMissionList(codes, isAll: isPanelMission)
            .Where(static mission => mission.MissionMaster is not null)
            // A mission without a chain is in a group of its own.
            .GroupBy(static mission => mission.MissionMaster!.GroupCode is { Length: > 0 } group ? group : "/" + mission.MissionCode)
            .Select(static chain => chain.MinBy(static mission => mission.MissionMaster!.SortOrder)!)
            .OrderBy(static mission => mission.MissionMaster!.SortOrder);
        _missions.Value = isPanelMission ? [.. next] : [.. next.OrderByDescending(static mission => mission.Cleared)];
    }
}
