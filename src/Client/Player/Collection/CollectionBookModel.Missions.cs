using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>The seal album's missions: those that the server has sent, and the next one of each group.</summary>
partial class CollectionBookModel
{
    [Inject]
    readonly MissionModel _missionModel;

    [Inject]
    readonly MissionMasterModel _missionMasterModel;

    [Inject]
    readonly RewardModel _rewardModel;

    readonly ReactiveProperty<bool> _updatedBookImage = new(false);
    readonly Signal _serverChanged = new();
    List<MissionDTO> _missions = [];

    public IReadOnlyList<MissionDTO> CollectionMissions => _missions;

    /// <summary>Sends true when the rank icon has to redraw itself. The icon then resets the value.</summary>
    public Observable<bool> OnUpdatedBookImageObservable => _updatedBookImage;
    public Observable<Unit> ServerChangedObservable => _serverChanged;

    public void UpdateBookImage(bool update) => _updatedBookImage.Value = update;

    public void SetCollectionMissionsAtLogin(IReadOnlyList<MissionDTO> missions) =>
        _missions = [.. missions.Where(mission => mission.IsCollection)];

    public void SetMasters()
    {
        SetLevelMasters();
        SetMissionMasters();
    }

    public void SetMissionMasters() => _missions.ForEach(_missionModel.SetMaster);

    public async Task<CollectionBookDTOs> GetCollectionBook()
    {
        var answer = await new CollectionBookProxy(this).Get();
        UpdateUserData(answer.CollectionMissions, answer);
        return answer;
    }

    /// <summary>Claims every reward of the album's missions that is ready.</summary>
    /// <returns>Null if there is no such mission, or another call was still running.</returns>
    public async Task<MissionCompleteResultDTO?> CompleteAllMission()
    {
        if (_missions.FirstOrDefault()?.MissionCategoryMaster is not { } category)
            return null;
        var answer = await new MissionProxy(this).CompleteAll(category.Code);
        if (answer is not null)
            UpdateUserData(answer.CollectionMissions, answer);
        return answer;
    }

    /// <summary>Merges missions, and adds the next one of each group even if the server has no record of it yet.</summary>
    public void UpdateMissionData(IReadOnlyList<MissionDTO> dto)
    {
        _missions.Merge(dto, known => known.MissionCode);
        SetMissionMasters();
        if (_missionMasterModel.GetMissionCategoryMastersByKind(MissionEnum.CATEGORY_KIND.Collection) is not [var category, ..])
            return;
        var open = _missionMasterModel.GetMissionMastersByCategoryCode(category.Code).Where(master => master.IsSession);
        var next = _missionModel
            .GetMissionList([.. open.Select(master => master.Code)], false)
            .GroupBy(mission => mission.MissionMaster?.GroupCode)
            .Select(group => group.MinBy(mission => mission.MissionMaster?.SortOrder)!);
        foreach (var mission in next)
            if (!_missions.Exists(known => known.MissionCode == mission.MissionCode))
                _missions.Add(mission);
    }

    void UpdateUserData(IReadOnlyList<MissionDTO> missions, RewardResponseBaseDTO result)
    {
        UpdateMissionData(missions);
        _rewardModel.Receive(result);
        _missionModel.UpdateMissions(missions);
        _serverChanged.Send();
    }
}
