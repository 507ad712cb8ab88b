using Mirel.Engine;
using R3;
using Tarvo.Data.DTO;
using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>The player's progress on the missions, with their master rows.</summary>
public sealed partial class MissionModel : BaseModel
{
    [Inject]
    readonly MissionMasterModel _missionMasterModel;

    readonly Signal _serverChanged = new();
    List<MissionDTO> _missions = [];

    public IReadOnlyList<MissionDTO> Missions => _missions;
    public Observable<Unit> ServerChangedObservable => _serverChanged;

    public void SetMissionsAtLogin(IReadOnlyList<MissionDTO> missions) => _missions = [.. missions];

    public void SetMasters() => _missions.ForEach(SetMaster);

    public void SetMaster(MissionDTO mission)
    {
        var master = _missionMasterModel.GetMissionMaster(mission.MissionCode);
        mission.SetMaster(
            master,
            _missionMasterModel.GetMissionCategoryMaster(master?.CategoryCode),
            _missionMasterModel.GetMissionRewardMaster(master?.Code)
        );
    }

    /// <summary>Merges changed missions by their code.</summary>
    public void UpdateMissions(IReadOnlyList<MissionDTO>? missions)
    {
        if (missions is not { Count: > 0 })
            return;
        foreach (var mission in missions)
        {
            SetMaster(mission);
            var index = _missions.FindIndex(known => known.MissionCode == mission.MissionCode);
            if (index >= 0)
                _missions[index] = mission;
            else
                _missions.Add(mission);
        }
        _serverChanged.Send();
    }
}
