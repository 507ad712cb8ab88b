/*
 * Looks up all-out battles, their quests and their settings, and follows the links between them: a
 * quest row names its battle, and the battle row names its setting. The constructor takes the
 * tables and derives the indexes from them; the getters then just read those indexes. A getter
 * passes Get an error text with its own name in it, so a miss in a chained lookup shows which link
 * was broken.
 */
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>All-out battles, their quests and their limits.</summary>
public sealed class AllOutBattleMasterModel : MasterModel
{
    readonly MasterTable<AllOutBattleMaster> _allOutBattleMasters;
    readonly MasterTable<AllOutBattleQuestMaster> _allOutBattleQuestMasters;

    readonly MasterIndex<string, AllOutBattleMaster> _allOutBattleCodeToAllOutBattleMasterDic;
    /// <summary>
    /// Holds quest rows under their own Code, although the name speaks of battle masters.
    /// </summary>
    readonly MasterIndex<string, AllOutBattleQuestMaster> _allOutBattleQuestMasterCodeToAllOutBattleMasterDic;
    /// <summary>
    /// One battle has several quests, so the value is the list of quest rows that share an
    /// AllOutBattleCode.
    /// </summary>
    readonly MasterIndex<string, IReadOnlyList<AllOutBattleQuestMaster>> _allOutBattleCodeToAllOutBattleQuestMasterDic;
    /// <summary>
    /// Keyed by the QuestCode that the row refers to, which is separate from the row's own Code. A
    /// code of one kind must not be passed to the getter of the other.
    /// </summary>
    readonly MasterIndex<string, AllOutBattleQuestMaster> _questCodeToAllOutBattleQuestMasterDic;
    readonly MasterIndex<string, AllOutBattleSettingMaster> _allOutBattleSettingsCodeToAllOutBattleSettingMasterDic;

    public AllOutBattleMasterModel()
    {
        _allOutBattleMasters = Table<AllOutBattleMaster>();
        _allOutBattleCodeToAllOutBattleMasterDic = _allOutBattleMasters.ByKey(row => row.Code);
        _allOutBattleQuestMasters = Table<AllOutBattleQuestMaster>();
        _allOutBattleQuestMasterCodeToAllOutBattleMasterDic = _allOutBattleQuestMasters.ByKey(row => row.Code);
        _allOutBattleCodeToAllOutBattleQuestMasterDic = _allOutBattleQuestMasters.ByParent(row => row.AllOutBattleCode);
        _questCodeToAllOutBattleQuestMasterDic = _allOutBattleQuestMasters.ByKey(row => row.QuestCode);
        // The setting table is not kept in a field, since no member lists its rows.
        _allOutBattleSettingsCodeToAllOutBattleSettingMasterDic = Table<AllOutBattleSettingMaster>().ByKey(row => row.Code);
    }

    public IReadOnlyList<AllOutBattleMaster> AllOutBattleMasters => _allOutBattleMasters.Rows;
    public IReadOnlyList<AllOutBattleQuestMaster> AllOutBattleQuestMasters => _allOutBattleQuestMasters.Rows;

    public AllOutBattleMaster? GetAllOutBattleMasterByCode(string? code) =>
        _allOutBattleCodeToAllOutBattleMasterDic.Get(
            code,
            Miss.Error("AllOutBattleMasterModel.GetAllOutBattleMasterByCode: code=", " のAllOutBattleMasterが見つかりません")
        );

    public AllOutBattleQuestMaster? GetAllOutBattleQuestMasterByCode(string? code) =>
        _allOutBattleQuestMasterCodeToAllOutBattleMasterDic.Get(
            code,
            Miss.Error("AllOutBattleMasterModel.GetAllOutBattleQuestMasterByCode: code=", " のAllOutBattleQuestMasterが見つかりません")
        );

    public AllOutBattleQuestMaster? GetAllOutBattleQuestMasterByQuestCode(string? questCode) =>
        _questCodeToAllOutBattleQuestMasterDic.Get(
            questCode,
            Miss.Error(
                "AllOutBattleMasterModel.GetAllOutBattleQuestMasterByQuestCode: questCode=",
                " のAllOutBattleQuestMasterが見つかりません"
            )
        );

    public IReadOnlyList<AllOutBattleQuestMaster>? GetAllOutBattleQuestMastersByAllOutBattleMasterCode(string? allOutBattleMasterCode) =>
        _allOutBattleCodeToAllOutBattleQuestMasterDic.Get(
            allOutBattleMasterCode,
            Miss.Error(
                "AllOutBattleMasterModel.GetAllOutBattleQuestMastersByAllOutBattleMasterCode: allOutBattleMasterCode=",
                " のAllOutBattleQuestMasterが見つかりません"
            )
        );

    public AllOutBattleSettingMaster? GetAllOutBattleSettingMasterByCode(string? code) =>
        _allOutBattleSettingsCodeToAllOutBattleSettingMasterDic.Get(
            code,
            Miss.Error("AllOutBattleMasterModel.GetAllOutBattleSettingMasterByCode: code=", " のAllOutBattleSettingMasterが見つかりません")
        );

    /// <summary>
    /// Goes from the quest code to the quest row, then to its battle, then to the battle's setting.
    /// The chain stops at the first missing link and returns null, so an unknown quest code is
    /// reported once, for the quest, and not again for the battle and the setting.
    /// </summary>
    public AllOutBattleSettingMaster? GetAllOutBattleSettingMasterByQuestCode(string? questCode) =>
        GetAllOutBattleQuestMasterByQuestCode(questCode) is { } quest && GetAllOutBattleMasterByCode(quest.AllOutBattleCode) is { } battle
            ? GetAllOutBattleSettingMasterByCode(battle.AllOutBattleSettingCode)
            : null;
}
