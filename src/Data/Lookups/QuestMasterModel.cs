/*
 * Answers questions about quests and the rows around them from tables and indexes that the
 * constructor sets up. Lookups by a row's own code or by an indexed parent code use an index,
 * while those by other columns scan the rows and keep table order. Some answers chain several
 * lookups, such as quest to group to category. Mission counts are the exception: CreateMasterDic
 * computes them for all groups at once, so it has to run after the tables are loaded and before
 * the counts are read.
 */
using Tarvo.Data;
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>Quests with their groups, categories, costs, rewards, star missions, conditions and maps.</summary>
public sealed class QuestMasterModel : MasterModel
{
    readonly MasterTable<QuestMaster> _questMasters;
    readonly MasterTable<QuestGroupMaster> _questGroupMasters;
    readonly MasterTable<QuestCategoryMaster> _questCategoryMasters;
    readonly MasterTable<QuestPickUpMaster> _questPickUpMasters;
    readonly MasterTable<QuestGroupReleaseConditionMaster> _questGroupReleaseConditionMasters;
    readonly MasterTable<QuestMapEffectMaster> _questMapEffectMasters;
    readonly MasterIndex<string, QuestMaster> _questMasterDic;
    readonly MasterIndex<string, IReadOnlyList<QuestMaster>> _groupCodeQuestMasterDic;
    readonly MasterIndex<string, QuestGroupMaster> _questGroupMasterDic;
    readonly MasterIndex<string, QuestCategoryMaster> _questCategoryMasterDic;
    readonly MasterIndex<string, IReadOnlyList<QuestMissionMaster>> _questMissionMasterDic;
    readonly MasterIndex<string, QuestMissionGroupMaster> _questMissionGroupMasterDic;
    readonly MasterIndex<string, IReadOnlyList<QuestClearRewardMaster>> _questClearRewardDic;
    readonly MasterIndex<string, IReadOnlyList<QuestDropItemMaster>> _questDropItemMasterDic;
    readonly MasterIndex<string, QuestRequiredItemMaster> _questRequiredItemMasterDic;
    readonly MasterIndex<string, ContentsQuestExtendMaster> _contentsQuestExtendMasterDic;
    readonly MasterIndex<string, QuestReleaseConditionMaster> _questReleaseConditionDic;
    readonly MasterIndex<string, QuestMapEffectMaster> _questMapEffectMasterDic;
    readonly MasterIndex<string, QuestMapEffectConditionMaster> _questMapEffectConditionMasterDic;
    readonly MasterIndex<string, QuestMapContentsMaster> _questMapContentsMasterDic;
    readonly MasterIndex<string, IReadOnlyList<QuestMapContentsMaster>> _questMapContentsMasterDicByKindCode;
    readonly MasterIndex<string, IReadOnlyList<QuestMapContentsMaster>> _questMapContentsMasterDicByQuestGroupCode;
    readonly MasterIndex<string, QuestRuleMaster> _questRuleMasterDic;
    /// <summary>
    /// Maps a quest group's code to its number of star missions. It stays empty until
    /// CreateMasterDic replaces it as a whole, and it doesn't follow later table changes until that
    /// method runs again.
    /// </summary>
    Dictionary<string, int> _questGroupCodeToMissionCountDic = [];

    public QuestMasterModel()
    {
        _questMasters = Table<QuestMaster>();
        _questGroupMasters = Table<QuestGroupMaster>();
        _questCategoryMasters = Table<QuestCategoryMaster>();
        _questPickUpMasters = Table<QuestPickUpMaster>();
        _questGroupReleaseConditionMasters = Table<QuestGroupReleaseConditionMaster>();
        _questMapEffectMasters = Table<QuestMapEffectMaster>();
        _questMasterDic = _questMasters.ByKey(r => r.Code);
        // QuestGroupCode is the parent here, so one group code leads to the list of its quests.
        _groupCodeQuestMasterDic = _questMasters.ByParent(r => r.QuestGroupCode);
        _questGroupMasterDic = _questGroupMasters.ByKey(r => r.Code);
        _questCategoryMasterDic = _questCategoryMasters.ByKey(r => r.Code);
        // Missions hang on a mission group, not directly on a quest. To get from a quest to its
        // missions, pass the quest's MissionGroupCode, as CreateMasterDic does.
        _questMissionMasterDic = Table<QuestMissionMaster>().ByParent(r => r.MissionGroupCode);
        _questMissionGroupMasterDic = Table<QuestMissionGroupMaster>().ByKey(r => r.Code);
        _questClearRewardDic = Table<QuestClearRewardMaster>().ByParent(r => r.QuestCode);
        _questDropItemMasterDic = Table<QuestDropItemMaster>().ByParent(r => r.QuestCode);
        // Keyed by the quest's code instead of a code of its own, so a quest has a single row of
        // this kind, unlike its rewards and drops, which are lists.
        _questRequiredItemMasterDic = Table<QuestRequiredItemMaster>().ByKey(r => r.QuestCode);
        _contentsQuestExtendMasterDic = Table<ContentsQuestExtendMaster>().ByKey(r => r.Code);
        _questReleaseConditionDic = Table<QuestReleaseConditionMaster>().ByKey(r => r.Code);
        _questMapEffectMasterDic = _questMapEffectMasters.ByKey(r => r.Code);
        _questMapEffectConditionMasterDic = Table<QuestMapEffectConditionMaster>().ByKey(r => r.Code);
        // The map contents are indexed three ways: by their own code for a single object, by
        // KindCode for the objects that refer to the same target, and by QuestGroupCode for the
        // objects of one group.
        _questMapContentsMasterDic = Table<QuestMapContentsMaster>().ByKey(r => r.Code);
        _questMapContentsMasterDicByKindCode = Table<QuestMapContentsMaster>().ByParent(r => r.KindCode);
        _questMapContentsMasterDicByQuestGroupCode = Table<QuestMapContentsMaster>().ByParent(r => r.QuestGroupCode);
        _questRuleMasterDic = Table<QuestRuleMaster>().ByKey(r => r.Code);
        // Never looked up by code, but this finds duplicate codes.
        _questPickUpMasters.ByKey(r => r.Code);
        _questGroupReleaseConditionMasters.ByKey(r => r.Code);
    }

    /// <summary>
    /// Exposes the whole index, for callers that go through the rewards of many quests. For one
    /// quest, GetRewardMastersByQuestCode also covers the quest without rewards.
    /// </summary>
    public IReadOnlyDictionary<string, IReadOnlyList<QuestClearRewardMaster>> QuestClearRewardDic => _questClearRewardDic.Map;
    public IReadOnlyDictionary<string, IReadOnlyList<QuestDropItemMaster>> QuestDropItemMasterDic => _questDropItemMasterDic.Map;

    /// <summary>Counts the star missions of each quest group. Call it after all tables are loaded.</summary>
    public void CreateMasterDic() =>
        _questGroupCodeToMissionCountDic = _questGroupMasters.Rows.ToDictionary(
            group => group.Code,
            group => GetQuestMastersByGroupCode(group.Code).Sum(quest => GetMissionMastersByGroupCode(quest.MissionGroupCode)?.Count ?? 0)
        );

    public QuestMaster? GetQuestMaster(string? code) => _questMasterDic.Get(code);

    /// <summary>
    /// The category lookups and GetReleaseQuestCode go through this method, so a null result here
    /// makes them find nothing for that group.
    /// </summary>
    public QuestGroupMaster? GetQuestGroupMaster(string? code) => _questGroupMasterDic.Get(code);

    public QuestCategoryMaster? GetQuestCategoryMaster(string? code) => _questCategoryMasterDic.Get(code);

    public QuestMissionGroupMaster? GetMissionGroupMaster(string? code) => _questMissionGroupMasterDic.Get(code);

    public QuestRequiredItemMaster? GetRequiredMasterByQuestCode(string? questCode) => _questRequiredItemMasterDic.Get(questCode);

    public ContentsQuestExtendMaster? GetContentsQuestExtendMaster(string? code) => _contentsQuestExtendMasterDic.Get(code);

    public QuestMapEffectMaster? GetQuestMapEffectMaster(string? code) => _questMapEffectMasterDic.Get(code);

    public QuestMapEffectConditionMaster? GetQuestMapEffectConditionMaster(string? code) => _questMapEffectConditionMasterDic.Get(code);

    public QuestMapContentsMaster? GetQuestMapContentMastersByCode(string? code) => _questMapContentsMasterDic.Get(code);

    /// <summary>
    /// A group without quests gives an empty list, never null. CreateMasterDic relies on this when
    /// it sums over the quests of each group.
    /// </summary>
    public IReadOnlyList<QuestMaster> GetQuestMastersByGroupCode(string? groupCode) => _groupCodeQuestMasterDic.Get(groupCode) ?? [];

    /// <summary>
    /// Falls back to an empty list, which lets GetPlayerExpByQuestCode and
    /// GetPickUpItemCodesByQuestCode query the result directly for a quest without rewards.
    /// </summary>
    public IReadOnlyList<QuestClearRewardMaster> GetRewardMastersByQuestCode(string? questCode) =>
        _questClearRewardDic.Get(questCode) ?? [];

    public IReadOnlyList<QuestDropItemMaster> GetDropItemMastersByQuestCode(string? questCode) =>
        _questDropItemMasterDic.Get(questCode) ?? [];

    /// <summary>
    /// The result can be null, unlike that of GetQuestMastersByGroupCode, so callers must handle a
    /// quest without missions. CreateMasterDic counts null as 0.
    /// </summary>
    public IReadOnlyList<QuestMissionMaster>? GetMissionMastersByGroupCode(string? groupCode) =>
        _questMissionMasterDic.GetUnlessEmpty(groupCode);

    /// <summary>
    /// Returns null, not an empty list, when the group has no map contents.
    /// </summary>
    public IReadOnlyList<QuestMapContentsMaster>? GetQuestMapContentMastersByQuestGroupCode(string? questGroupCode) =>
        _questMapContentsMasterDicByQuestGroupCode.Get(questGroupCode);

    public IReadOnlyList<QuestMapContentsMaster>? GetQuestMapContentMastersByKindCode(string? kindCode) =>
        _questMapContentsMasterDicByKindCode.Get(kindCode);

    /// <summary>
    /// Reads the stored count. For example, a group of two quests, one with 3 missions and one with
    /// none, gives 3 + 0 = 3. An unknown code gives 0 as well, so 0 can also mean that the group
    /// doesn't exist or that CreateMasterDic hasn't run yet.
    /// </summary>
    public int GetMissionCountByGroupCode(string? groupCode) => _questGroupCodeToMissionCountDic.GetValueOrDefault(groupCode ?? "");

    /// <summary>Returns the quests that a quest opens.</summary>
    public IReadOnlyList<QuestMaster> GetQuestMastersByReleaseCode(string? questCode) =>
        string.IsNullOrEmpty(questCode) ? [] : [.. _questMasters.Rows.Where(r => r.ReleaseQuestCode == questCode)];

    /// <summary>
    /// The category is read from each quest's group. A quest whose group isn't found is left out
    /// even for a null categoryCode, because that is compared as "" and the missing group yields
    /// null.
    /// </summary>
    public IReadOnlyList<QuestMaster> GetQuestMastersByCategoryCode(string? categoryCode) =>
        [.. _questMasters.Rows.Where(r => GetQuestGroupMaster(r.QuestGroupCode)?.CategoryCode == (categoryCode ?? ""))];

    /// <summary>
    /// Several category rows can share one CATEGORY value, hence a list. GetFirstHardQuestMaster
    /// collects the codes of all main categories this way.
    /// </summary>
    public IReadOnlyList<QuestCategoryMaster> GetQuestCategoryMasterByCategory(QuestEnum.CATEGORY category) =>
        [.. _questCategoryMasters.Rows.Where(r => r.Category == category)];

    /// <summary>
    /// A null code is treated as "", so it selects the groups with an empty CategoryCode instead of
    /// returning nothing.
    /// </summary>
    public IReadOnlyList<QuestGroupMaster> GetQuestGroupMastersByCategoryCode(string? categoryCode) =>
        [.. _questGroupMasters.Rows.Where(r => r.CategoryCode == (categoryCode ?? ""))];

    /// <summary>
    /// Null or "" selects the groups whose parent code is empty, which are the top-level ones.
    /// GetFirstHardQuestMaster depends on this, so an early return for empty codes would break it.
    /// </summary>
    public IReadOnlyList<QuestGroupMaster> GetQuestGroupMastersByParentCode(string? groupCode) =>
        [.. _questGroupMasters.Rows.Where(r => r.ParentQuestGroupCode == (groupCode ?? ""))];

    /// <summary>Returns the groups that a quest opens.</summary>
    public IReadOnlyList<QuestGroupMaster> GetQuestGroupMastersByReleaseCode(string? questCode) =>
        [.. _questGroupMasters.Rows.Where(r => r.ReleaseQuestCode == (questCode ?? ""))];

    /// <summary>Returns the group whose next group is this one.</summary>
    public QuestGroupMaster? GetQuestGroupMasterByNextCode(string? groupCode) =>
        _questGroupMasters.Rows.FirstOrDefault(r => r.NextQuestGroupCode == (groupCode ?? ""));

    /// <summary>
    /// Evaluates IsActive on each call, so the caller gets a snapshot that doesn't change
    /// afterwards.
    /// </summary>
    public IReadOnlyList<QuestPickUpMaster> GetQuestPickUpMastersWithInPeriod() => [.. _questPickUpMasters.Rows.Where(r => r.IsActive)];

    /// <summary>
    /// Tells two cases apart: null means that no group code was given, while an empty list means
    /// that the group has no release conditions.
    /// </summary>
    public IReadOnlyList<QuestGroupReleaseConditionMaster>? GetQuestGroupReleaseConditionMastersByGroupCode(string? questGroupCode) =>
        string.IsNullOrEmpty(questGroupCode)
            ? null
            : [.. _questGroupReleaseConditionMasters.Rows.Where(r => r.QuestGroupCode == questGroupCode)];

    /// <summary>
    /// Scans the table, since the effects are indexed only by their own code. A null groupCode
    /// selects the effects with an empty QuestGroupCode.
    /// </summary>
    public IReadOnlyList<QuestMapEffectMaster> GetQuestMapEffectMastersByGroupCode(string? groupCode) =>
        [.. _questMapEffectMasters.Rows.Where(r => r.QuestGroupCode == (groupCode ?? ""))];

    /// <summary>
    /// Takes two steps, from the group to its CategoryCode and from there to the category. Null
    /// means that either of the two is missing.
    /// </summary>
    public QuestCategoryMaster? GetQuestCategoryMasterByGroupCode(string? groupCode) =>
        GetQuestGroupMaster(groupCode) is { } group ? GetQuestCategoryMaster(group.CategoryCode) : null;

    /// <summary>Returns the first hard quest of the main story.</summary>
    public QuestMaster? GetFirstHardQuestMaster()
    {
        // Codes go into sets here and in the next step, so that the final scan over all quests
        // tests membership cheaply.
        var categories = GetQuestCategoryMasterByCategory(QuestEnum.CATEGORY.Main).Select(r => r.Code).ToHashSet();
        // The empty parent code limits the search to top-level groups. A hard quest in a child
        // group is therefore not found, even if its category is a main one.
        var groups = GetQuestGroupMastersByParentCode("").Where(r => categories.Contains(r.CategoryCode)).Select(r => r.Code).ToHashSet();
        // "First" means first in table order; nothing is sorted by a quest number. The result is
        // null if no quest qualifies.
        return _questMasters.Rows.FirstOrDefault(r => r.QuestType == QuestEnum.TYPE.Hard && groups.Contains(r.QuestGroupCode));
    }

    /// <summary>Returns the player experience for clearing the quest.</summary>
    public int GetPlayerExpByQuestCode(string? questCode) =>
        GetRewardMastersByQuestCode(questCode).FirstOrDefault(r => r.ItemCode == DefineValue.PLAYER_EXP)?.ItemAmount ?? 0;

    /// <summary>Returns the featured items, rewards before drops.</summary>
    public IReadOnlyList<string> GetPickUpItemCodesByQuestCode(string? questCode) =>
        [
            .. GetRewardMastersByQuestCode(questCode).Where(r => r.IsPickUp).Select(r => r.ItemCode),
            .. GetDropItemMastersByQuestCode(questCode).Where(r => r.IsPickUp).Select(r => r.ItemCode),
        ];

    /// <summary>Returns the rules for a quest's party. Unknown codes are skipped, since the server checks the rules anyway.</summary>
    public IReadOnlyList<QuestRuleMaster> GetRuleMasters(IEnumerable<string>? ruleCodes) => _questRuleMasterDic.GetAll(ruleCodes);

    /// <summary>
    /// Like GetRuleMasters, this skips unknown codes, so the result can be shorter than the input.
    /// Three codes with one unknown give two rows, and positions must not be matched up with those
    /// of the codes.
    /// </summary>
    public IReadOnlyList<QuestReleaseConditionMaster> GetQuestReleaseConditionMastersByCodes(IEnumerable<string>? releaseCodes) =>
        _questReleaseConditionDic.GetAll(releaseCodes);

    /// <summary>Returns the quest that unlocks an object on the map: its own, or that of the group that it leads to.</summary>
    public string? GetReleaseQuestCode(QuestMapContentsMaster? master) =>
        master switch
        {
            null => null,
            { ReleaseQuestCode.Length: > 0 } => master.ReleaseQuestCode,
            { Kind: (int)QuestMapContentsMaster.KIND.TransitionQuestMap } => GetQuestGroupMaster(master.KindCode)?.ReleaseQuestCode,
            _ => null,
        };
}
