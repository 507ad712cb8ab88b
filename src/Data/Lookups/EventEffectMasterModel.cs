/*
 * Holds nine tables of event bonuses behind fourteen indexes, and each public method is one lookup
 * in one of them. A caller walks the data by passing codes from one result to the next lookup: an
 * event code gives groups, and a group's code gives its units and its seals. Battle tables, drop
 * tables, target quest groups and target items have lookups of their own by code. The Get methods
 * log a code that isn't found and return null, while IsExistEffectMaster asks the event index
 * without logging.
 */
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>
/// The bonuses that owning certain units and seals gives during an event. An event has groups, a group has units and seals, and these refer
/// to tables with the bonuses and the items and quests that they apply to.
/// </summary>
public sealed class EventEffectMasterModel : MasterModel
{
    readonly MasterIndex<string, EventEffectGroupMaster> _eventEffectGroupMasterDic;
    /// <summary>
    /// Keyed by the event's code, not the group's. Both GetEventEffectGroupMastersByEventCode and
    /// IsExistEffectMaster read it, so a change to its key changes both.
    /// </summary>
    readonly MasterIndex<string, IReadOnlyList<EventEffectGroupMaster>> _eventCodeToEventEffectGroupMastersDic;
    readonly MasterIndex<string, EventEffectUnitMaster> _eventEffectUnitMasterDic;
    /// <summary>
    /// Keyed by the unit row's EffectGroupCode, so one group code leads to all units of that group.
    /// </summary>
    readonly MasterIndex<string, IReadOnlyList<EventEffectUnitMaster>> _eventEffectGroupCodeToEventEffectUnitMastersDic;
    readonly MasterIndex<string, EventEffectSealMaster> _eventEffectSealMasterDic;
    /// <summary>
    /// Holds a list for each group code, like the index for units, although its name has the
    /// singular.
    /// </summary>
    readonly MasterIndex<string, IReadOnlyList<EventEffectSealMaster>> _eventEffectGroupCodeToEventEffectSealMasterDic;
    readonly MasterIndex<string, EventBattleEffectTableMaster> _eventBattleEffectTableMasterDic;
    /// <summary>
    /// A target quest group is the parent here: its code is what the quest group rows carry in
    /// TargetQuestGroupCode.
    /// </summary>
    readonly MasterIndex<string, EventEffectTargetQuestGroupMaster> _eventEffectTargetQuestGroupMasterDic;
    readonly MasterIndex<string, EventEffectQuestGroupMaster> _eventEffectQuestGroupMasterDic;
    /// <summary>
    /// Built from the same rows as the index above but keyed by their parent. If rows Q1 and Q2
    /// both have TargetQuestGroupCode T1, then T1 finds both here, while Q1 finds only its own row
    /// in the index above.
    /// </summary>
    readonly MasterIndex<
        string,
        IReadOnlyList<EventEffectQuestGroupMaster>
    > _eventEffectTargetQuestGroupCodeToEventEffectQuestGroupMastersDic;
    readonly MasterIndex<string, EventDropEffectTableMaster> _eventDropEffectTableMasterDic;
    /// <summary>
    /// Target items and effect items form the same two levels as the quest groups: an effect item
    /// names its parent in TargetItemCode.
    /// </summary>
    readonly MasterIndex<string, EventEffectTargetItemMaster> _eventEffectTargetItemMasterDic;
    readonly MasterIndex<string, EventEffectItemMaster> _eventEffectItemMasterDic;
    readonly MasterIndex<string, IReadOnlyList<EventEffectItemMaster>> _eventEffectTargetItemCodeToEventEffectItemMastersDic;

    /// <summary>
    /// Only declares the tables and their indexes. Each index passes nullMisses: true, so a new one
    /// should pass it too if a null code is to be treated alike in all lookups.
    /// </summary>
    public EventEffectMasterModel()
    {
        // Kept in a local because two indexes are built from this table. Tables with a single
        // index are chained directly, and none is kept in a field since no method here reads whole
        // tables.
        var groups = Table<EventEffectGroupMaster>();
        _eventEffectGroupMasterDic = groups.ByKey(row => row.Code, nullMisses: true);
        _eventCodeToEventEffectGroupMastersDic = groups.ByParent(row => row.EventCode, nullMisses: true);
        var units = Table<EventEffectUnitMaster>();
        _eventEffectUnitMasterDic = units.ByKey(row => row.Code, nullMisses: true);
        _eventEffectGroupCodeToEventEffectUnitMastersDic = units.ByParent(row => row.EffectGroupCode, nullMisses: true);
        var seals = Table<EventEffectSealMaster>();
        _eventEffectSealMasterDic = seals.ByKey(row => row.Code, nullMisses: true);
        _eventEffectGroupCodeToEventEffectSealMasterDic = seals.ByParent(row => row.EffectGroupCode, nullMisses: true);
        _eventBattleEffectTableMasterDic = Table<EventBattleEffectTableMaster>().ByKey(row => row.Code, nullMisses: true);
        _eventEffectTargetQuestGroupMasterDic = Table<EventEffectTargetQuestGroupMaster>().ByKey(row => row.Code, nullMisses: true);
        var questGroups = Table<EventEffectQuestGroupMaster>();
        _eventEffectQuestGroupMasterDic = questGroups.ByKey(row => row.Code, nullMisses: true);
        // The key is the parent's code. With row.Code here, the lookup by target quest group would
        // compare codes of the wrong level and no longer return a target's whole list.
        _eventEffectTargetQuestGroupCodeToEventEffectQuestGroupMastersDic = questGroups.ByParent(
            row => row.TargetQuestGroupCode,
            nullMisses: true
        );
        _eventDropEffectTableMasterDic = Table<EventDropEffectTableMaster>().ByKey(row => row.Code, nullMisses: true);
        _eventEffectTargetItemMasterDic = Table<EventEffectTargetItemMaster>().ByKey(row => row.Code, nullMisses: true);
        var items = Table<EventEffectItemMaster>();
        _eventEffectItemMasterDic = items.ByKey(row => row.Code, nullMisses: true);
        _eventEffectTargetItemCodeToEventEffectItemMastersDic = items.ByParent(row => row.TargetItemCode, nullMisses: true);
    }

    /// <summary>
    /// The miss text comes in two halves that go around the code: for G1 the log has
    /// "eventEffectGroupCode=", then G1, then the Japanese text. The method name in the first half
    /// is a plain string, so a rename must change it by hand.
    /// </summary>
    public EventEffectGroupMaster? GetEventEffectGroupMaster(string? eventEffectGroupCode) =>
        _eventEffectGroupMasterDic.Get(
            eventEffectGroupCode,
            Miss.Error(
                "EventEffectMasterModel.GetEventEffectGroupMaster: eventEffectGroupCode=",
                " のイベントエフェクトグループマスターが見つかりません"
            )
        );

    /// <summary>
    /// An event without groups is logged as an error and gives null, not an empty list. To ask only
    /// whether an event has effects, IsExistEffectMaster does it without the log.
    /// </summary>
    public IReadOnlyList<EventEffectGroupMaster>? GetEventEffectGroupMastersByEventCode(string? eventCode) =>
        _eventCodeToEventEffectGroupMastersDic.Get(
            eventCode,
            Miss.Error(
                "EventEffectMasterModel.GetEventEffectGroupMastersByEventCode: eventCode=",
                " のイベントエフェクトグループマスターが見つかりません"
            )
        );

    public EventEffectUnitMaster? GetEventEffectUnitMaster(string? eventEffectUnitCode) =>
        _eventEffectUnitMasterDic.Get(
            eventEffectUnitCode,
            Miss.Error(
                "EventEffectMasterModel.GetEventEffectUnitMaster: eventEffectUnitCode=",
                " のイベントエフェクトユニットマスターが見つかりません"
            )
        );

    /// <summary>
    /// Takes a group's code, whereas GetEventEffectUnitMaster takes a unit's. The second half of
    /// the miss text is the same in both, so only the method name at its start tells the two apart
    /// in a log.
    /// </summary>
    public IReadOnlyList<EventEffectUnitMaster>? GetEventEffectUnitMastersByEventEffectGroupCode(string? eventEffectGroupCode) =>
        _eventEffectGroupCodeToEventEffectUnitMastersDic.Get(
            eventEffectGroupCode,
            Miss.Error(
                "EventEffectMasterModel.GetEventEffectUnitMastersByEventEffectGroupCode: eventEffectGroupCode=",
                " のイベントエフェクトユニットマスターが見つかりません"
            )
        );

    public EventEffectSealMaster? GetEventEffectSealMaster(string? eventEffectSealCode) =>
        _eventEffectSealMasterDic.Get(
            eventEffectSealCode,
            Miss.Error(
                "EventEffectMasterModel.GetEventEffectSealMaster: eventEffectSealCode=",
                " のイベントエフェクトシールマスターが見つかりません"
            )
        );

    /// <summary>
    /// A group with units but no seal row also counts as a miss here: it is logged and gives null,
    /// so callers must handle units and seals separately.
    /// </summary>
    public IReadOnlyList<EventEffectSealMaster>? GetEventEffectSealMastersByEventEffectGroupCode(string? eventEffectGroupCode) =>
        _eventEffectGroupCodeToEventEffectSealMasterDic.Get(
            eventEffectGroupCode,
            Miss.Error(
                "EventEffectMasterModel.GetEventEffectSealMastersByEventEffectGroupCode: eventEffectGroupCode=",
                " のイベントエフェクトシールマスターが見つかりません"
            )
        );

    /// <summary>
    /// Finds one row by the table's own code. There is no lookup from an event or a group to it, so
    /// the caller must already have that code.
    /// </summary>
    public EventBattleEffectTableMaster? GetEventBattleEffectTableMaster(string? eventBattleEffectTableCode) =>
        _eventBattleEffectTableMasterDic.Get(
            eventBattleEffectTableCode,
            Miss.Error(
                "EventEffectMasterModel.GetEventBattleEffectTableMaster: eventBattleEffectTableCode=",
                " のイベントバトルエフェクトテーブルマスターが見つかりません"
            )
        );

    /// <summary>
    /// Returns only the parent row. Its quest groups come from
    /// GetEventEffectQuestGroupMastersByEventEffectTargetQuestGroupCode with the same code.
    /// </summary>
    public EventEffectTargetQuestGroupMaster? GetEventEffectTargetQuestGroupMaster(string? eventEffectTargetQuestGroupCode) =>
        _eventEffectTargetQuestGroupMasterDic.Get(
            eventEffectTargetQuestGroupCode,
            Miss.Error(
                "EventEffectMasterModel.GetEventEffectTargetQuestGroupMaster: eventEffectTargetQuestGroupCode=",
                " のイベントエフェクトターゲットクエストグループマスターが見つかりません"
            )
        );

    public EventEffectQuestGroupMaster? GetEventEffectQuestGroupMaster(string? eventEffectQuestGroupCode) =>
        _eventEffectQuestGroupMasterDic.Get(
            eventEffectQuestGroupCode,
            Miss.Error(
                "EventEffectMasterModel.GetEventEffectQuestGroupMaster: eventEffectQuestGroupCode=",
                " のイベントエフェクトクエストグループマスターが見つかりません"
            )
        );

    /// <summary>
    /// Goes one level down from a target quest group. The result is null, not empty, when no quest
    /// group row names this parent, even if the parent row itself exists.
    /// </summary>
    public IReadOnlyList<EventEffectQuestGroupMaster>? GetEventEffectQuestGroupMastersByEventEffectTargetQuestGroupCode(
        string? eventEffectTargetQuestGroupCode
    ) =>
        _eventEffectTargetQuestGroupCodeToEventEffectQuestGroupMastersDic.Get(
            eventEffectTargetQuestGroupCode,
            Miss.Error(
                "EventEffectMasterModel.GetEventEffectQuestGroupMastersByEventEffectTargetQuestGroupCode: eventEffectTargetQuestGroupCode=",
                " のイベントエフェクトクエストグループマスターが見つかりません"
            )
        );

    public EventDropEffectTableMaster? GetEventDropEffectTableMaster(string? eventDropEffectTableCode) =>
        _eventDropEffectTableMasterDic.Get(
            eventDropEffectTableCode,
            Miss.Error(
                "EventEffectMasterModel.GetEventDropEffectTableMaster: eventDropEffectTableCode=",
                " のイベントドロップエフェクトテーブルマスターが見つかりません"
            )
        );

    /// <summary>
    /// Returns the parent row alone, and the same code passed to
    /// GetEventEffectItemMastersByEventEffectTargetItemCode gives the items under it.
    /// </summary>
    public EventEffectTargetItemMaster? GetEventEffectTargetItemMaster(string? eventEffectTargetItemCode) =>
        _eventEffectTargetItemMasterDic.Get(
            eventEffectTargetItemCode,
            Miss.Error(
                "EventEffectMasterModel.GetEventEffectTargetItemMaster: eventEffectTargetItemCode=",
                " のイベントエフェクトターゲットアイテムマスターが見つかりません"
            )
        );

    public EventEffectItemMaster? GetEventEffectItemMaster(string? eventEffectItemCode) =>
        _eventEffectItemMasterDic.Get(
            eventEffectItemCode,
            Miss.Error(
                "EventEffectMasterModel.GetEventEffectItemMaster: eventEffectItemCode=",
                " のイベントエフェクトアイテムマスターが見つかりません"
            )
        );

    /// <summary>
    /// Matches the code against TargetItemCode, so passing an effect item's own code belongs in
    /// GetEventEffectItemMaster instead.
    /// </summary>
    public IReadOnlyList<EventEffectItemMaster>? GetEventEffectItemMastersByEventEffectTargetItemCode(string? eventEffectTargetItemCode) =>
        _eventEffectTargetItemCodeToEventEffectItemMastersDic.Get(
            eventEffectTargetItemCode,
            Miss.Error(
                "EventEffectMasterModel.GetEventEffectItemMastersByEventEffectTargetItemCode: eventEffectTargetItemCode=",
                " のイベントエフェクトアイテムマスターが見つかりません"
            )
        );

    /// <summary>For callers that shouldn't log an event without effects.</summary>
    public bool IsExistEffectMaster(string? eventCode) => _eventCodeToEventEffectGroupMastersDic.Get(eventCode) is not null;
}
