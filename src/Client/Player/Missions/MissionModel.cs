using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>The player's progress on the missions, with their master rows.</summary>
public sealed partial class MissionModel : BaseModel, IBadgeNews
{
    [Inject]
    readonly MissionMasterModel _missionMasterModel;

    [Inject]
    readonly RewardModel _rewardModel;

    readonly Signal _serverChanged = new();
    List<MissionDTO> _missions = [];
    ILookup<string, MissionDTO> _missionsWithCategoryCode = ByCategory([]);

    /// <summary>The server's records, and empty ones for requested missions that had none.</summary>
    public IReadOnlyList<MissionDTO> Missions => _missions;

    /// <summary>Chooses the tab that the mission list opens with. The caller sets it before opening the list.</summary>
    public Func<MissionCategoryMaster, bool>? IsDefaultMissionCategory { get; private set; }
    public Observable<Unit> ServerChangedObservable => _serverChanged;

    public void SetMissionsAtLogin(IReadOnlyList<MissionDTO> missions) => _missions = [.. missions];

    public void SetMasters() => _missions.ForEach(SetMaster);

    public void SetMaster(MissionDTO mission)
    {
        var master = _missionMasterModel.GetMissionMaster(mission.MissionCode);
        mission.SetMaster(
            master,
            master is null ? null : _missionMasterModel.GetMissionCategoryMaster(master.CategoryCode),
            master is null ? [] : _missionMasterModel.GetMissionRewardMaster(master.Code)
        );
    }

    public void SetIsDefaultMissionCategoryCondition(Func<MissionCategoryMaster, bool>? onMissionChanged) =>
        IsDefaultMissionCategory = onMissionChanged;

    /// <summary>Merges changed missions by their code.</summary>
    public void UpdateMissions(IReadOnlyList<MissionDTO>? missions)
    {
        if (missions is not { Count: > 0 })
            return;
        var badges = MissionEnum.REWARD_BADGE_KIND.None;
        foreach (var mission in missions)
        {
            SetMaster(mission);
            _missions.ReplaceOrAdd(mission, known => known.MissionCode);
            badges |= GetRewardBadgeKind(mission);
        }
        _missionsWithCategoryCode = ByCategory(_missions);
        UpdateBadges(badges);
        _serverChanged.Send();
    }

    /// <summary>Returns the records for the codes: first those created now because there was none, then the known ones.</summary>
    /// <param name="isAll">Whether to include missions whose reward has been claimed.</param>
    public IReadOnlyList<MissionDTO> GetMissionList(IReadOnlyList<string> missionCodes, bool isAll)
    {
        var known = new Dictionary<string, MissionDTO>();
        foreach (var mission in _missions)
            known.TryAdd(mission.MissionCode, mission);
        List<MissionDTO> created = [];
        List<MissionDTO> found = [];
        foreach (var code in missionCodes.Distinct())
        {
            if (known.TryGetValue(code, out var mission))
            {
                if (isAll || !mission.Completed)
                    found.Add(mission);
                continue;
            }
            created.Add(new(code));
            SetMaster(created[^1]);
        }
        _missions.AddRange(created);
        return [.. created, .. found];
    }

    // --- calls

    public async Task GetMissions(bool setMasters)
    {
        if (await new MissionProxy(this).GetMissions() is { } missions)
            _missions = [.. missions];
        if (setMasters)
        {
            SetMasters();
            _missionsWithCategoryCode = ByCategory(_missions);
        }
        _serverChanged.Send();
    }

    public async Task UpdateMissionsForCategory(string categoryCode)
    {
        if (await new MissionProxy(this).GetMissionsForCategory(categoryCode) is not { Count: > 0 } missions)
            return;
        UpdateMissions(missions);
        _serverChanged.Send();
    }

    /// <summary>Claims a mission's reward.</summary>
    /// <returns>Null if another call was still running, so that nothing was sent.</returns>
    public async Task<MissionCompleteResultDTO?> MissionComplete(string missionCode) =>
        Receive(await new MissionProxy(this).Complete(missionCode), true);

    /// <summary>Claims every reward of a category that is ready.</summary>
    /// <param name="isUpdateMission">Whether to update the missions themselves, for a screen that shows them.</param>
    /// <returns>Null if another call was still running, so that nothing was sent.</returns>
    public async Task<MissionCompleteResultDTO?> MissionCompleteAll(string categoryCode, bool isUpdateMission) =>
        Receive(await new MissionProxy(this).CompleteAll(categoryCode), isUpdateMission);

    MissionCompleteResultDTO? Receive(MissionCompleteResultDTO? result, bool isUpdateMission)
    {
        if (result is null)
            return null;
        if (isUpdateMission)
            UpdateMissions(result.Missions);
        _rewardModel.Receive(result);
        if (result.UserDataDTO is not null)
        {
            _battlePassModel.SetBattlePasses(result.BattlePasses, false);
            _battlePassModel.SetBattlePassLevelUpTrigger(BattlePassModel.TRIGGER_KIND.MissionComplete);
        }
        _serverChanged.Send();
        return result;
    }

    static ILookup<string, MissionDTO> ByCategory(IEnumerable<MissionDTO> missions) =>
        missions.Where(mission => mission.MissionCategoryMaster is not null).ToLookup(mission => mission.MissionCategoryMaster!.Code);
}
