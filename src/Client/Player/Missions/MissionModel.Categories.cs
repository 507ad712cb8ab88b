using static Tarvo.Data.Enum.Shared.MissionEnum;

namespace Tarvo.Model;

/// <summary>Finds the mission categories and panels that the player is working on.</summary>
partial class MissionModel
{
    /// <summary>
    /// The current category of seal missions. They form a chain, in which each category opens once the previous one is complete. Null if
    /// all of them are.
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

    /// <summary>Whether any beginner's mission has a reward left to claim.</summary>
    public bool GetUnclearedOrNotBeginnerMissions()
    {
        if (_missionMasterModel.GetMissionCategoryMastersByKind(CATEGORY_KIND.Beginner) is not [var category, ..])
            return false;
        var taken = _missions.Count(mission => mission.Completed && mission.MissionMaster?.CategoryCode == category.Code);
        return taken < _missionMasterModel.GetMissionMastersByCategoryCode(category.Code).Count;
    }

    /// <summary>The panel groups with something left to do, now or later.</summary>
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

    /// <summary>The first unfinished panel, or else the last; null for a group without panels.</summary>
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
