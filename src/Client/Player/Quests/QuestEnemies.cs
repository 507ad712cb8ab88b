/*
 * Works out from master data which enemies a quest has and how the current events affect it; it
 * keeps no results between calls. Of combines the quest's own enemy groups with the events'
 * additions, which it takes from EventsOf unless the caller supplies them. EventsOf follows each
 * open challenge section to its addition for the quest. IsFavoured takes the sections from the
 * same method and asks Favours about each, which looks at battle bonuses first and at drops
 * second.
 */
using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>The enemies of a quest, including those added by the current events.</summary>
public sealed class QuestEnemies
{
    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly EnemyGroupMasterModel _enemyGroupMasterModel;

    [Inject]
    readonly EnemyUnitMasterModel _enemyUnitMasterModel;

    [Inject]
    readonly EventMasterModel _eventMasterModel;

    [Inject]
    readonly EventEffectMasterModel _eventEffectMasterModel;

    /// <summary>Bosses first, then enemies added by events, then the others.</summary>
    /// <param name="extensions">The additions to the quest; null for those of the current events.</param>
    public EnemyInfoDialogData Of(QuestMaster? quest, IEnumerable<ContentsQuestExtendMaster>? extensions = null)
    {
        if (quest is null)
            return new([], new Dictionary<string, int>(), []);
        // ToDictionary makes a copy, so the additions below don't change the dictionary that the
        // master model returned.
        var counts = _enemyGroupMasterModel.GetMemberUnitCodeAndCountByGroupCodes(quest.EnemyGroupCodes).ToDictionary();
        // Looked up before the events' codes enter counts, since those would otherwise pass as the
        // quest's own.
        var own = _enemyUnitMasterModel.GetEnemyUnitMasters(counts.Keys);
        List<EnemyUnitMaster> guests = [];
        foreach (var extension in extensions ?? EventsOf(quest).Extensions)
        {
            var more = _enemyGroupMasterModel.GetMemberUnitCodeAndCountByGroupCode(extension.EnemyGroupCode);
            if (more is null)
                continue;
            // Adds to the count if the quest already has the enemy: 2 of its own and 3 from an
            // event make 5. A new code starts from 0.
            foreach (var (code, count) in more)
                counts[code] = counts.GetValueOrDefault(code) + count;
            guests.AddRange(_enemyUnitMasterModel.GetEnemyUnitMasters(more.Keys));
        }
        // The quest's own enemies are appended in full, and Distinct keeps only the first
        // occurrence, so bosses aren't listed twice. With own enemies A and boss B and a guest C,
        // the sequence B, C, A, B becomes B, C, A. An enemy that is both own and guest appears
        // once, with the summed count.
        return new(
            [.. own.Where(static enemy => enemy.IsBoss).Concat(guests).Concat(own).Distinct()],
            counts,
            [.. guests.Select(static enemy => enemy.Code)]
        );
    }

    /// <summary>The quest's own, bosses first.</summary>
    public IReadOnlyList<EnemyUnitMaster> OwnOf(QuestMaster? quest) =>
        quest is null
            ? []
            :
            [
                .. _enemyUnitMasterModel
                    .GetEnemyUnitMasters(_enemyGroupMasterModel.GetMemberUnitCodeAndCountByGroupCodes(quest.EnemyGroupCodes).Keys)
                    .OrderBy(static enemy => !enemy.IsBoss),
            ];

    /// <summary>The current events and their additions to the quest. Empty if the quest isn't open to events.</summary>
    public QuestEvents EventsOf(QuestMaster? quest)
    {
        // A quest whose category can't be found counts as closed to events. As None is also the
        // answer for a null quest, IsFavoured never passes null to Favours.
        if (
            quest is null
            || _questMasterModel.GetQuestCategoryMasterByGroupCode(quest.QuestGroupCode) is not { } category
            || !category.IsOpenToEvents(quest)
        )
            return QuestEvents.None;
        EventSectionMaster[] sections =
        [
            .. _eventMasterModel
                .GetNowOpenEventSectionMasters()
                .Where(static section => section.Kind == (int)EventSectionMaster.KIND.Challenge),
        ];
        // Takes at most one addition per section, from the first row of that kind, and drops
        // sections whose event has none or whose code leads nowhere. The sections themselves stay
        // in the result: two sections of which one has an addition give two sections and one
        // extension, and IsFavoured relies on getting both.
        var extensions = sections
            .Select(section =>
                _eventMasterModel
                    .GetEventContentsMastersByEventCode(section.EventCode)
                    ?.FirstOrDefault(static row => row.Kind == (int)EventContentsMaster.KIND.QuestExtension)
            )
            .OfType<EventContentsMaster>()
            .Select(row => _questMasterModel.GetContentsQuestExtendMaster(row.KindCode))
            .OfType<ContentsQuestExtendMaster>()
            .Where(row => row.IsFor(quest, category));
        return new(sections, [.. extensions]);
    }

    /// <summary>Whether an event gives some units or seals a bonus in this quest, or improves their drops.</summary>
    public bool IsFavoured(QuestMaster? quest) => EventsOf(quest).Sections.Any(section => Favours(section.EventCode, quest!));

    public bool Favours(string eventCode, QuestMaster quest)
    {
        // Here and below, a lookup that finds nothing gives null, which is treated as an empty
        // list, so an event without effects favours no quest.
        var groups = _eventEffectMasterModel.GetEventEffectGroupMastersByEventCode(eventCode) ?? [];
        var units = groups
            .SelectMany(group => _eventEffectMasterModel.GetEventEffectUnitMastersByEventEffectGroupCode(group.Code) ?? [])
            .ToArray();
        var seals = groups
            .SelectMany(group => _eventEffectMasterModel.GetEventEffectSealMastersByEventEffectGroupCode(group.Code) ?? [])
            .ToArray();
        // Collects the quest group targets of units and seals that have a battle effect. Rows
        // without a target are left out, and repeated codes are looked up only once.
        var fights = units
            .Where(static row => row.IsBattleEffect)
            .Select(static row => row.TargetQuestGroupCode)
            .Concat(seals.Where(static row => row.IsBattleEffect).Select(static row => row.TargetQuestGroupCode))
            .Where(static code => code.Length > 0)
            .Distinct();
        // A target code names a set of quest groups, so it has to be resolved to rows before it
        // can be compared with the quest's own group.
        if (
            fights
                .SelectMany(code => _eventEffectMasterModel.GetEventEffectQuestGroupMastersByEventEffectTargetQuestGroupCode(code) ?? [])
                .Any(row => row.QuestGroupCode == quest.QuestGroupCode)
        )
            return true;
        // Reached only if no battle bonus applies.
        var drops = _questMasterModel.GetDropItemMastersByQuestCode(quest.Code).Select(static row => row.ItemCode).ToHashSet();
        // A target matches if it is itself a dropped item or names a set that contains one: if the
        // quest drops A, the target A matches, and so does a set of A and B. Units need a drop
        // effect to be considered, while for seals a target item is enough.
        return units
            .Where(static row => row.IsDropEffect)
            .Select(static row => row.TargetItemCode)
            .Concat(seals.Select(static row => row.TargetItemCode))
            .Where(static code => code.Length > 0)
            .Distinct()
            .Any(code => drops.Contains(code) || Items(code).Any(drops.Contains));
    }

    /// <summary>The code may name a set of items.</summary>
    IEnumerable<string> Items(string targetItemCode) =>
        (_eventEffectMasterModel.GetEventEffectItemMastersByEventEffectTargetItemCode(targetItemCode) ?? []).Select(static row =>
            row.ItemCode
        );
}
