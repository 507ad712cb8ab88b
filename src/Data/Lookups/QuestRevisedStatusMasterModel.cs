/*
 * Finds the boost row for a code, for a quest category or for the current server time. Every
 * lookup returns null on a miss, but they report it differently: a missing code or active period
 * is logged as an error, a missing category as a warning. Callers that expect a category to have
 * no row can ask HasCategory first.
 */
using Tarvo.Data;
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>Boosts that apply to the quests of one category for a period.</summary>
public sealed class QuestRevisedStatusMasterModel : MasterModel
{
    readonly MasterTable<QuestRevisedStatusMaster> _masters;
    readonly MasterIndex<string, QuestRevisedStatusMaster> _questRevisedStatusMasterDic;
    readonly MasterIndex<string, QuestRevisedStatusMaster> _questRevisedStatusMasterWithCategoryCodeDic;

    public QuestRevisedStatusMasterModel()
    {
        _masters = Table<QuestRevisedStatusMaster>();
        _questRevisedStatusMasterDic = _masters.ByKey(row => row.Code);
        // The category code serves as a key here, so the table is expected to hold one row per
        // category.
        _questRevisedStatusMasterWithCategoryCodeDic = _masters.ByKey(row => row.QuestCategoryCode);
    }

    /// <summary>The kinds of items that increase the boosts.</summary>
    public IReadOnlyList<ItemMaster.ITEM_KIND> RevisedStatusItemKind => ItemMaster.QuestRevisedStatusKinds;

    public QuestRevisedStatusMaster? GetQuestRevisedStatusMasterByCode(string? code) =>
        _questRevisedStatusMasterDic.Get(
            code,
            Miss.Error(
                "QuestRevisedStatusMasterModel.GetQuestRevisedStatusMasterByCode: code=",
                " のクエストリビジョンステータスマスターが見つかりません"
            )
        );

    /// <summary>Whether a category has a row. Most have none, and looking one up directly would log a warning.</summary>
    public bool HasCategory(string code) => _masters.Rows.Any(row => row.QuestCategoryCode == code);

    public QuestRevisedStatusMaster? GetQuestRevisedStatusMasterByQuestCategoryCode(string? code) =>
        _questRevisedStatusMasterWithCategoryCodeDic.Get(
            code,
            Miss.Warning(
                "QuestRevisedStatusMasterModel.GetQuestRevisedStatusMasterByQuestCategoryCode: code=",
                " のクエストリビジョンステータスマスターが見つかりません"
            )
        );

    /// <summary>
    /// Takes the first row in table order that is active at the server's time, so if periods
    /// overlap, the order of the table decides. A time without any active boost is logged as an
    /// error, so this isn't a quiet check.
    /// </summary>
    public QuestRevisedStatusMaster? GetActiveQuestRevisedStatusMaster()
    {
        if (_masters.Rows.FirstOrDefault(row => row.IsActive(ServerTime.Now)) is { } active)
            return active;
        Log.Error(
            "QuestRevisedStatusMasterModel.GetActiveQuestRevisedStatusMaster: "
                + "適用されているクエストリビジョンステータスマスターが見つかりません"
        );
        return null;
    }
}
