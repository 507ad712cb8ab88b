/*
 * Builds its indexes over the mission tables in the constructor, then answers lookups from them or
 * by scanning the rows. Codes link the tables: a mission names its category, a reward its mission,
 * and a panel both its group and its category. The panel methods follow these links step by step;
 * GetNextPanelMaster, for example, goes from panel to group to the group's sorted panels. Single
 * lookups give null on a miss, while those that return lists give an empty one.
 */
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>Missions with their categories and rewards, and the panels that show a category as a picture.</summary>
public sealed class MissionMasterModel : MasterModel
{
    readonly MasterTable<MissionCategoryMaster> _categoryMasters;
    readonly MasterTable<MissionPanelGroupMaster> _panelGroupMasters;
    readonly MasterTable<MissionPanelMaster> _panelMasters;

    readonly MasterIndex<string, MissionMaster> _missionMasterDic;
    readonly MasterIndex<string, IReadOnlyList<MissionMaster>> _missionMasterByCategoryDic;
    readonly MasterIndex<string, IReadOnlyList<MissionRewardItemMaster>> _rewardItemMasterDic;
    readonly MasterIndex<string, MissionCategoryMaster> _categoryMasterDic;
    readonly MasterIndex<string, MissionPanelGroupMaster> _panelGroupMasterDic;
    readonly MasterIndex<string, MissionPanelMaster> _panelMasterDic;

    public MissionMasterModel()
    {
        // Both mission indexes are built from this one table, so a mission found by code is also a
        // candidate for its category's list.
        var missions = Table<MissionMaster>();
        _missionMasterDic = missions.ByKey(row => row.Code);
        _missionMasterByCategoryDic = missions.ByParent(row => row.CategoryCode);
        _rewardItemMasterDic = Table<MissionRewardItemMaster>().ByParent(row => row.MissionCode);
        _categoryMasters = Table<MissionCategoryMaster>();
        _categoryMasterDic = _categoryMasters.ByKey(row => row.Code);
        _panelGroupMasters = Table<MissionPanelGroupMaster>();
        _panelGroupMasterDic = _panelGroupMasters.ByKey(row => row.Code);
        _panelMasters = Table<MissionPanelMaster>();
        _panelMasterDic = _panelMasters.ByKey(row => row.Code);
    }

    public IReadOnlyList<MissionCategoryMaster> CategoryMasters => _categoryMasters.Rows;
    public IReadOnlyList<MissionPanelGroupMaster> PanelGroupMasters => _panelGroupMasters.Rows;

    public MissionMaster? GetMissionMaster(string? code) =>
        _missionMasterDic.Get(code, Miss.Error("MissionMasterModel.GetMissionMaster: code=", " のミッションマスターが見つかりません"));

    /// <summary>
    /// A miss is reported and then turned into an empty list, so callers can loop over the result
    /// without a null check.
    /// </summary>
    public IReadOnlyList<MissionMaster> GetMissionMastersByCategoryCode(string? categoryCode) =>
        _missionMasterByCategoryDic.Get(
            categoryCode,
            Miss.Error("MissionMasterModel.GetMissionMastersByCategoryCode: categoryCode=", " のミッションマスターが見つかりません")
        ) ?? [];

    public MissionCategoryMaster? GetMissionCategoryMaster(string? code) =>
        _categoryMasterDic.Get(
            code,
            Miss.Error("MissionMasterModel.GetMissionCategoryMaster: code=", " のミッションカテゴリーマスターが見つかりません")
        );

    /// <summary>
    /// The code is that of the mission, not of a reward, because the index groups reward rows by
    /// MissionCode.
    /// </summary>
    public IReadOnlyList<MissionRewardItemMaster> GetMissionRewardMaster(string? code) =>
        _rewardItemMasterDic.Get(
            code,
            Miss.Error("MissionMasterModel.GetMissionRewardMaster: code=", " のミッションリワードマスターが見つかりません")
        ) ?? [];

    public MissionPanelGroupMaster? GetPanelGroupMaster(string? code) =>
        _panelGroupMasterDic.Get(
            code,
            Miss.Error("MissionMasterModel.GetPanelGroupMaster: code=", " のMissionPanelGroupMasterが見つかりません")
        );

    public MissionPanelMaster? GetPanelMaster(string? code) =>
        _panelMasterDic.Get(code, Miss.Error("MissionMasterModel.GetPanelMaster: code=", " のMissionPanelMasterが見つかりません"));

    /// <summary>
    /// Returns the category that completing this one opens. The last of a chain has none, which is logged like any unknown code.
    /// </summary>
    public MissionCategoryMaster? GetMissionCategoryMasterByRequireCategoryCode(string? requireCategoryCode)
    {
        // If category B requires A, passing A returns B. When several categories require the same
        // one, only the first in table order is returned. A null argument is compared as an empty
        // string, so it matches a category whose RequireCategoryCode is empty.
        if (_categoryMasters.Rows.FirstOrDefault(row => row.RequireCategoryCode == (requireCategoryCode ?? "")) is { } next)
            return next;
        // The scan above doesn't go through an index, which would take the message as an argument,
        // so the miss has to be written here.
        Miss.Error(
                "MissionMasterModel.GetMissionCategoryMasterByRequireCategoryCode: requireCategoryCode=",
                " のミッションカテゴリーマスターが見つかりません"
            )
            .Write(requireCategoryCode);
        return null;
    }

    public IReadOnlyList<MissionCategoryMaster> GetMissionCategoryMastersByKind(MissionEnum.CATEGORY_KIND kind) =>
        [.. _categoryMasters.Rows.Where(row => row.Kind == kind)];

    /// <summary>In the order of the categories, not of the panels.</summary>
    public IReadOnlyList<MissionCategoryMaster> GetMissionCategoryMastersByPanelGroupCode(string? panelGroupCode)
    {
        // The set serves only as a filter: it drops duplicates and the panels' display order, and
        // the result follows the category rows. A category that a panel names but whose kind isn't
        // PanelMission is left out.
        var shown = GetPanelMastersByGroupCode(panelGroupCode).Select(panel => panel.MissionCategoryCode).ToHashSet();
        return [.. GetMissionCategoryMastersByKind(MissionEnum.CATEGORY_KIND.PanelMission).Where(row => shown.Contains(row.Code))];
    }

    /// <summary>
    /// GetNextPanelMaster depends on this order: for panels P1, P2, P3 it skips to P2 and takes the
    /// element after it, P3. Panels with equal DisplayOrder keep their table order. An unknown
    /// group gives an empty list and isn't logged.
    /// </summary>
    public IReadOnlyList<MissionPanelMaster> GetPanelMastersByGroupCode(string? groupCode) =>
        [.. _panelMasters.Rows.Where(row => row.GroupCode == (groupCode ?? "")).OrderBy(row => row.DisplayOrder)];

    /// <summary>
    /// Returns the first match in table order, whatever its DisplayOrder, and logs nothing when no
    /// panel shows the category.
    /// </summary>
    public MissionPanelMaster? GetPanelMasterByCategoryCode(string? categoryCode) =>
        _panelMasters.Rows.FirstOrDefault(row => row.MissionCategoryCode == (categoryCode ?? ""));

    /// <summary>Returns the next panel of the same group; null after the last.</summary>
    public MissionPanelMaster? GetNextPanelMaster(string? panelCode) =>
        GetPanelMaster(panelCode) is { } panel && GetPanelGroupMaster(panel.GroupCode) is { } group
            ? GetPanelMastersByGroupCode(group.Code).SkipWhile(row => row != panel).ElementAtOrDefault(1)
            : null;

    /// <summary>
    /// Either step can miss: an unknown panel ends here with null, and a panel whose category is
    /// unknown gives null from the second lookup. Both are reported by the method that missed.
    /// </summary>
    public MissionCategoryMaster? GetMissionCategoryMasterByPanelCode(string? panelCode) =>
        GetPanelMaster(panelCode) is { } panel ? GetMissionCategoryMaster(panel.MissionCategoryCode) : null;

    /// <summary>
    /// If several panels show the category, the group of the first in table order is returned. A
    /// category without a panel gives null silently; only an unknown group code is reported.
    /// </summary>
    public MissionPanelGroupMaster? GetPanelGroupMasterByCategoryCode(string? categoryCode) =>
        GetPanelMasterByCategoryCode(categoryCode) is { } panel ? GetPanelGroupMaster(panel.GroupCode) : null;
}
