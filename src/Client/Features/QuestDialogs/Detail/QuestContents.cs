/*
 * Gathers from the master tables what a quest dialog shows about enemies and rewards. A caller
 * gets the running events from EventsOf and passes them to RewardsOf, which yields the rewards in
 * display order: pick-up drops, fixed rewards, missions, event extras, then the other drops.
 * RaisedItems tells which of those last drops an event increases. BossOf prefers an enemy marked
 * as boss and falls back to the last member of the last enemy group, or null if there is none.
 */
using Tarvo.Model.Master;

namespace Tarvo.Model.Shared;

/// <summary>Finds a quest's rewards and its boss. Running events may add enemies and rewards, and raise drops.</summary>
public sealed class QuestContents
{
    [Inject]
    readonly EnemyUnitMasterModel _enemyUnitMasterModel;

    [Inject]
    readonly EnemyGroupMasterModel _enemyGroupMasterModel;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly QuestEnemies _questEnemies;

    [Inject]
    readonly EventEffectMasterModel _eventEffectMasterModel;

    /// <summary>Without a boss, returns the last enemy.</summary>
    public EnemyUnitMaster? BossOf(QuestMaster quest) =>
        _questEnemies.OwnOf(quest).FirstOrDefault(static enemy => enemy.IsBoss)
        ?? (
            quest.EnemyGroupCodes is [.., var wave] && _enemyGroupMasterModel.GetEnemyGroupMemberMasters(wave) is [.., var last]
                ? _enemyUnitMasterModel.GetEnemyUnitMaster(last.EnemyUnitCode)
                : null
        );

    /// <summary>
    /// Kept apart from RewardsOf so that a caller can look the events up once and use them
    /// elsewhere too.
    /// </summary>
    public QuestEvents EventsOf(QuestMaster quest) => _questEnemies.EventsOf(quest);

    /// <param name="missions">The missions whose rewards are included; empty for dialogs without missions.</param>
    public IEnumerable<QuestReward> RewardsOf(
        QuestMaster quest,
        QuestDTO? record,
        QuestEvents events,
        IReadOnlyList<QuestMissionMaster> missions
    )
    {
        // The method is an iterator: nothing is looked up until the caller enumerates it, and a
        // second enumeration repeats the lookups. Hidden drops are removed here, for both of the
        // loops that use the array.
        QuestDropItemMaster[] drops = [.. _questMasterModel.GetDropItemMastersByQuestCode(quest.Code).Where(static drop => !drop.IsHidden)];
        // Several drops may name the same item, so the codes are made distinct and the item
        // appears once.
        foreach (var code in drops.Where(static drop => drop.IsPickUp).Select(static drop => drop.ItemCode).Distinct())
            if (Item(code) is { } item)
                yield return new(item, 0, IsPickUp: true);
        // A first-time reward disappears once the quest has been cleared. Without a record the
        // pattern doesn't match, so the reward is still listed.
        foreach (var reward in _questMasterModel.GetRewardMastersByQuestCode(quest.Code))
            if (!reward.IsHidden && !(reward.FirstOnlyFlag && record is { TotalClearCount: > 0 }) && Item(reward.ItemCode) is { } item)
                yield return new(item, reward.ItemAmount, reward.FirstOnlyFlag, reward.IsPickUp);
        // The index is taken before completed missions are skipped, so it keeps the position in
        // the full list: with the second of three done, the indexes are 0 and 2. Without a record,
        // no mission counts as completed.
        foreach (var (index, mission) in missions.Index())
            if (record?.CompleteMissionCodes.Contains(mission.Code) != true && Item(mission.ItemCode) is { } item)
                yield return new(item, mission.ItemAmount, MissionIndex: index);
        foreach (var extension in events.Extensions)
            if (Item(extension.ItemCode) is { } item)
                yield return new(item, extension.ItemAmount, IsEventExtend: true);
        // Computed once before the loop, as it is needed both for the order and for the mark on
        // each drop.
        var raised = RaisedItems(events);
        // True sorts before false in descending order, so raised drops come first; the sort is
        // stable and keeps the table's order within each half. Only event coins carry an amount,
        // and other drops get 0.
        foreach (var drop in drops.Where(static drop => !drop.IsPickUp).OrderByDescending(drop => raised.Contains(drop.ItemCode)))
            if (Item(drop.ItemCode) is { } item)
                yield return new(
                    item,
                    item.Kind == ItemMaster.ITEM_KIND.EventCoin ? drop.ItemAmount : 0,
                    IsEventEffect: raised.Contains(drop.ItemCode)
                );
    }

    /// <summary>
    /// Null for a code without a master row; each caller then leaves that entry out.
    /// </summary>
    ItemMaster? Item(string code) => _itemMasterModel.GetMasterByCode(code);

    /// <summary>Returns the items of which the events' units and seals bring more.</summary>
    HashSet<string> RaisedItems(QuestEvents events)
    {
        var masters = _eventEffectMasterModel;
        // Goes from the events to their effect groups, from there to the target codes of units and
        // seals, and from those codes to the items. A lookup that returns null counts as empty, so
        // one event without units or seals doesn't stop the others.
        return events
            .Sections.Where(section => masters.IsExistEffectMaster(section.EventCode))
            .SelectMany(section => masters.GetEventEffectGroupMastersByEventCode(section.EventCode) ?? [])
            .SelectMany(group =>
                (masters.GetEventEffectUnitMastersByEventEffectGroupCode(group.Code) ?? [])
                    .Select(static unit => unit.TargetItemCode)
                    .Concat(
                        (masters.GetEventEffectSealMastersByEventEffectGroupCode(group.Code) ?? []).Select(static seal =>
                            seal.TargetItemCode
                        )
                    )
            )
            .Where(static code => code.Length > 0)
            .Distinct()
            .SelectMany(code => masters.GetEventEffectItemMastersByEventEffectTargetItemCode(code) ?? [])
            .Select(static item => item.ItemCode)
            .ToHashSet();
    }
}
