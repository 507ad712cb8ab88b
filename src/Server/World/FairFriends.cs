/*
 * Works out which event bonuses the player's units and seals bring to one quest. The constructor
 * finds the effect groups that apply to the quest, then pairs their rows with the units and seals
 * the player owns. The battle and drop queries only read those pairs, look up each row's effect
 * table and add up the results. When no group applies the pairs stay empty, so every bonus is
 * zero.
 */
using Tarvo.Server.Calls;
using Tarvo.Server.State;

namespace Tarvo.Server.World;

/// <summary>
/// The player's units and seals with a bonus in an event's quests. A unit's bonus grows with its special ability, a seal's with its limit
/// breaks.
/// </summary>
sealed class FairFriends
{
    readonly Call _call;
    /// <summary>
    /// One entry per matching row, not per unit: a unit named by several rows appears several
    /// times, and its bonuses add up.
    /// </summary>
    readonly List<(EventEffectUnitMaster Row, UnitDTO Unit)> _units = [];
    readonly List<(EventEffectSealMaster Row, SealDTO Seal)> _seals = [];

    public FairFriends(Call call, QuestMaster quest)
    {
        _call = call;
        var groups = EffectGroupsOf(call, quest);
        if (groups.Count == 0)
            return;
        // Keyed by code for the joins below; ToDictionary throws if a code occurs twice, so the
        // player's state must hold each unit and seal once.
        var units = call.State.Get<UnitsSection>().Units.ToDictionary(unit => unit.UnitCode);
        var seals = call.State.Get<SealsSection>().Seals.ToDictionary(seal => seal.SealCode);
        foreach (var row in call.World.Rows<EventEffectUnitMaster>().Where(row => groups.Contains(row.EffectGroupCode)))
            if (units.TryGetValue(row.UnitCode, out var unit))
                _units.Add((row, unit));
        foreach (var row in call.World.Rows<EventEffectSealMaster>().Where(row => groups.Contains(row.EffectGroupCode)))
            if (seals.TryGetValue(row.SealCode, out var seal))
                _seals.Add((row, seal));
    }

    /// <summary>Bonuses as fractions: 0.1 is a tenth.</summary>
    public readonly record struct Help(double Damage, double Shield, double Healing)
    {
        public static Help operator +(Help one, Help other) =>
            new(one.Damage + other.Damage, one.Shield + other.Shield, one.Healing + other.Healing);
    }

    /// <summary>A unit's bonus is for itself, a seal's for all units.</summary>
    public Help For(string unitCode) =>
        _units
            .Where(friend => friend.Unit.UnitCode == unitCode)
            .Select(friend => HelpOf(friend.Row.BattleEffectTableCode, StepsOf(friend.Unit), 0))
            .Concat(
                _seals.Select(friend =>
                    HelpOf(friend.Row.BattleEffectTableCode, friend.Seal.GetNormalLimitBreakCount(), friend.Seal.GetExLimitBreakCount())
                )
            )
            .Aggregate(default(Help), (sum, help) => sum + help);

    /// <summary>The fraction by which drops of an item are larger.</summary>
    public double ExtraDrop(string itemCode) => Drops(itemCode, (table, steps, extraSteps) => table.DropQuantity(steps, extraSteps));

    /// <summary>The fraction by which an item drops more often.</summary>
    public double ExtraChance(string itemCode) => Drops(itemCode, (table, steps, extraSteps) => table.DropRate(steps, extraSteps));

    /// <summary>
    /// Counts every paired unit and seal, whether or not it takes part in the battle. Percentages
    /// add rather than multiply: 10 and 5 give 0.15.
    /// </summary>
    double Drops(string itemCode, Func<EventDropEffectTableMaster, int, int, float> percent)
    {
        var units = _units.Select(friend => (friend.Row.DropEffectTableCode, friend.Row.TargetItemCode, StepsOf(friend.Unit), 0));
        var seals = _seals.Select(friend =>
            (
                friend.Row.DropEffectTableCode,
                friend.Row.TargetItemCode,
                friend.Seal.GetNormalLimitBreakCount(),
                friend.Seal.GetExLimitBreakCount()
            )
        );
        var sum = 0.0;
        // Any makes a row count once even if its target lists the item twice. A row without a drop
        // table adds nothing.
        foreach (var (code, target, steps, extraSteps) in units.Concat(seals))
            if (
                _call.World.Find<EventDropEffectTableMaster>(code) is { } table
                && _call.World.Of<EventEffectItemMaster>(row => row.TargetItemCode, target).Any(row => row.ItemCode == itemCode)
            )
                sum += percent(table, steps, extraSteps) / 100;

        return sum;
    }

    /// <summary>
    /// Turns the table's percentages into fractions, so 15 becomes 0.15; an unknown table code
    /// gives no bonus instead of an error.
    /// </summary>
    Help HelpOf(string tableCode, int steps, int extraSteps) =>
        _call.World.Find<EventBattleEffectTableMaster>(tableCode) is { } table
            ? new(table.GiveDamage(steps, extraSteps) / 100, table.TakeDamage(steps, extraSteps) / 100, table.Heal(steps, extraSteps) / 100)
            : default;

    /// <summary>
    /// Levels start at one but steps at zero: level 1 gives 0 steps, level 3 gives 2.
    /// </summary>
    static int StepsOf(UnitDTO unit) => unit.GetCurrentLimitBreakLevel() - 1;

    /// <summary>The effect groups of the open events that the quest belongs to.</summary>
    static HashSet<string> EffectGroupsOf(Call call, QuestMaster quest)
    {
        var world = call.World;
        var group = world.Find<QuestGroupMaster>(quest.QuestGroupCode);
        // Every code by which an event may refer to this quest: its category, its group, its
        // all-out battles, and the tournaments whose quest tables include it. Without a group the
        // first two are null and match nothing.
        string?[] named =
        [
            group?.CategoryCode,
            group?.Code,
            .. world.Of<AllOutBattleQuestMaster>(row => row.QuestCode, quest.Code).Select(row => row.AllOutBattleCode),
            .. world
                .Of<TournamentQuestTableMaster>(row => row.QuestCode, quest.Code)
                .SelectMany(row => world.Of<TournamentMaster>(tournament => tournament.TournamentQuestTableGroupCode, row.GroupCode))
                .Select(tournament => tournament.Code),
        ];
        // The length check keeps events with an empty kind code from matching an empty code among
        // the names.
        var events = world
            .Rows<EventContentsMaster>()
            .Where(row => row.KindCode.Length > 0 && named.Contains(row.KindCode))
            .Select(row => row.EventCode)
            .ToHashSet();
        // Whether a group counts depends on its own period at the call's moment.
        return events.Count == 0
            ? []
            :
            [
                .. world
                    .Rows<EventEffectGroupMaster>()
                    .Where(row => events.Contains(row.EventCode) && call.Moment.IsWithin(row.BeginningAt, row.EndAt))
                    .Select(row => row.Code),
            ];
    }
}
