/*
 * Holds the player's boost records in a dictionary keyed by status code, and answers whether a
 * given item's boost is in effect. Login replaces the contents, while later answers such as a
 * quest skip are merged in. The check combines the master's period with the player's record and
 * the one stat that matches the item's kind.
 */
using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>The boosts for certain quests that status-up items have given to the player's units.</summary>
public sealed class QuestRevisedStatusModel : BaseModel
{
    [Inject]
    readonly QuestRevisedStatusMasterModel _masterModel;

    readonly Dictionary<string, QuestRevisedStatusDTO> _questRevisedStatusDic = [];

    public void SetAtLogin(IReadOnlyList<QuestRevisedStatusDTO>? questRevisedStatusList)
    {
        // Cleared first because the update below merges and would keep codes that the new list
        // lacks.
        _questRevisedStatusDic.Clear();
        UpdateQuestRevisedStatus(questRevisedStatusList);
    }

    /// <summary>
    /// Null changes nothing. If a code occurs twice, the later record wins.
    /// </summary>
    public void UpdateQuestRevisedStatus(IReadOnlyList<QuestRevisedStatusDTO>? questRevisedStatusList)
    {
        foreach (var status in questRevisedStatusList ?? [])
            _questRevisedStatusDic[status.QuestRevisedStatusCode] = status;
    }

    public QuestRevisedStatusDTO? GetQuestRevisedStatuesByCode(string code) => _questRevisedStatusDic.GetValueOrDefault(code);

    /// <summary>
    /// Whether a status-up item's boost is currently active. The item names the set that it belongs to, since several events can run at
    /// once.
    /// </summary>
    public bool HaveQuestRevisedStatus(ItemMaster itemMaster)
    {
        // An item without a set code falls back to the currently active master.
        var master =
            itemMaster.KindCode.Length > 0
                ? _masterModel.GetQuestRevisedStatusMasterByCode(itemMaster.KindCode)
                : _masterModel.GetActiveQuestRevisedStatusMaster();
        // A missing master or record gives false. With Hp 5 and Mp 0, an Hp item gives true and an
        // Mp item false.
        return master?.IsActive(ServerTime.Now) == true
            && GetQuestRevisedStatuesByCode(master.Code) is { } status
            && Bonus(status, itemMaster.Kind) > 0;
    }

    /// <summary>
    /// Other kinds give 0, so HaveQuestRevisedStatus is false for them.
    /// </summary>
    static int Bonus(QuestRevisedStatusDTO status, ItemMaster.ITEM_KIND kind) =>
        kind switch
        {
            ItemMaster.ITEM_KIND.QuestRevisedHp => status.Hp,
            ItemMaster.ITEM_KIND.QuestRevisedMp => status.Mp,
            ItemMaster.ITEM_KIND.QuestRevisedIntellect => status.Intellect,
            ItemMaster.ITEM_KIND.QuestRevisedAgility => status.Agility,
            ItemMaster.ITEM_KIND.QuestRevisedOffense => status.Offense,
            ItemMaster.ITEM_KIND.QuestRevisedDefenseRatio => status.DefenseRatio,
            ItemMaster.ITEM_KIND.QuestRevisedCriticalRatio => status.CriticalRatio,
            ItemMaster.ITEM_KIND.QuestRevisedCriticalDamageRatio => status.CriticalDamageRatio,
            ItemMaster.ITEM_KIND.QuestRevisedBp => status.Bp,
            _ => 0,
        };
}
