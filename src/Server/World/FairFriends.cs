using Tarvo.Server.Api;
using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Server.World;

/// <summary>Units and seals that are good at an event: in its quests they hit harder and bring more home.</summary>
static class FairFriends
{
    /// <summary>How much more of an item the party brings from the quest: 0.1 is a tenth.</summary>
    public static double ExtraDrop(Call call, QuestMaster quest, string itemCode) =>
        UnitsIn(call, quest)
            .Where(entry =>
                entry.Row.IsDropEffect
                && call.World.Of<EventEffectItemMaster>(row => row.TargetItemCode, entry.Row.TargetItemCode)
                    .Any(row => row.ItemCode == itemCode)
            )
            .Sum(entry =>
                call.World.Find<EventDropEffectTableMaster>(entry.Row.DropEffectTableCode) is { } table
                    ? (table.BaseDropQuantity + entry.Unit.AttainmentCount * table.BonusDropQuantity) / 100
                    : 0
            );

    /// <summary>How much harder each unit of the party hits in the quest, by the unit's id.</summary>
    public static IReadOnlyDictionary<long, double> ExtraDamage(Call call, QuestMaster quest) =>
        UnitsIn(call, quest)
            .Where(entry => entry.Row.IsBattleEffect)
            .ToDictionary(
                entry => entry.Unit.Id,
                entry =>
                    call.World.Find<EventBattleEffectTableMaster>(entry.Row.BattleEffectTableCode) is { } table
                        ? (table.BaseGiveDamage + entry.Unit.AttainmentCount * table.BonusGiveDamage) / 100.0
                        : 0
            );

    /// <summary>The party's members who are friends of the event that the quest belongs to.</summary>
    static IEnumerable<(UnitDTO Unit, EventEffectUnitMaster Row)> UnitsIn(Call call, QuestMaster quest)
    {
        var groups = EffectGroupsOf(call, quest);
        if (groups.Count == 0)
            return [];
        var owned = call.State.Get<UnitsSection>().Units.ToDictionary(unit => unit.Id);
        var friends = call
            .World.Rows<EventEffectUnitMaster>()
            .Where(row => groups.Contains(row.EffectGroupCode))
            .ToLookup(row => row.UnitCode);
        return call.PartyFor(quest)
            .Squads.SelectMany(squad => squad.SquadUnits)
            .Select(place => owned.GetValueOrDefault(place.UnitID))
            .OfType<UnitDTO>()
            .SelectMany(unit => friends[unit.UnitCode].Take(1).Select(row => (unit, row)));
    }

    static HashSet<string> EffectGroupsOf(Call call, QuestMaster quest)
    {
        var world = call.World;
        var group = world.Find<QuestGroupMaster>(quest.QuestGroupCode);
        var events = world
            .Rows<EventContentsMaster>()
            .Where(row => row.KindCode.Length > 0 && (row.KindCode == group?.CategoryCode || row.KindCode == group?.Code))
            .Select(row => row.EventCode)
            .ToHashSet();
        return events.Count == 0
            ? []
            :
            [
                .. world
                    .Rows<EventEffectGroupMaster>()
                    .Where(row => events.Contains(row.EventCode) && call.Now.IsWithin(row.BeginningAt, row.EndAt))
                    .Select(row => row.Code),
            ];
    }
}
