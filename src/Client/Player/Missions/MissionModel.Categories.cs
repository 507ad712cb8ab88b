using static Tarvo.Data.Enum.Shared.MissionEnum;

namespace Tarvo.Model;

/// <summary>Which categories and panels are the player's turn now.</summary>
partial class MissionModel
{
    /// <summary>
    /// Seal missions are a chain of categories: each opens once the one before is complete. Nothing when all of them are.
    /// </summary>
    public MissionCategoryMaster? GetActiveSealMissionCategoryMaster()
    {
        var category = _missionMasterModel
            .GetMissionCategoryMastersByKind(CATEGORY_KIND.Seal)
            .FirstOrDefault(row => row.RequireCategoryCode.Length == 0);
        var passed = new HashSet<string>();
        while (category is not null && IsComplete(category))
            category = passed.Add(category.Code) ? _missionMasterModel.GetMissionCategoryMasterByRequireCategoryCode(category.Code) : null;
        return category;

        bool IsComplete(MissionCategoryMaster category)
        {
            var records = _missionsWithCategoryCode[category.Code].ToArray();
            return records.Length > 0
                && records.Length >= _missionMasterModel.GetMissionMastersByCategoryCode(category.Code).Count
                && records.All(record => record.Completed);
        }
    }

    /// <summary>Whether a beginner's mission still has its reward.</summary>
    public bool GetUnclearedOrNotBeginnerMissions()
    {
        if (_missionMasterModel.GetMissionCategoryMastersByKind(CATEGORY_KIND.Beginner) is not [var category, ..])
            return false;
        var taken = _missions.Count(mission => mission.Completed && mission.MissionMaster?.CategoryCode == category.Code);
        return taken < _missionMasterModel.GetMissionMastersByCategoryCode(category.Code).Count;
    }

    /// <summary>Panel groups on which something is left to do, or will be.</summary>
    public IReadOnlyList<MissionPanelGroupMaster> GetActiveMissionPanelGroupMasters() =>
        [
            .. _missionMasterModel.PanelGroupMasters.Where(group =>
            {
                if (!group.IsAvailable)
                    return false;
                var panels = _missionMasterModel.GetPanelMastersByGroupCode(group.Code);
                return panels.Any(panel => panel.BeginningAtDateTime > ServerTime.Now) || panels.Any(IsOpen);
            }),
        ];

    /// <summary>The first panel that isn't finished, or the last; nothing for a group without panels.</summary>
    public MissionCategoryMaster? GetActivePanelMissionCategoryMasterByGroupCode(string groupCode)
    {
        var finished = _missions
            .Where(mission => mission is { Completed: true, MissionMaster.Kind: KIND.ClearCount })
            .Select(mission => mission.MissionCategoryMaster?.Code)
            .ToHashSet();
        var panels = _missionMasterModel.GetPanelMastersByGroupCode(groupCode);
        var current = panels.FirstOrDefault(panel => !finished.Contains(panel.MissionCategoryCode)) ?? panels.LastOrDefault();
        return current is null ? null : _missionMasterModel.GetMissionCategoryMaster(current.MissionCategoryCode);
    }

    bool IsOpen(MissionPanelMaster panel)
    {
        var missions = _missionMasterModel.GetMissionMastersByCategoryCode(panel.MissionCategoryCode).Where(master => master.IsSession);
        return GetMissionList([.. missions.Select(master => master.Code)], true)
            .Any(record => record is { Completed: false, Expired: false });
    }
}
