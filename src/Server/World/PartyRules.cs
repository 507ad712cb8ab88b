using Tarvo.Server.Calls;
using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Server.World;

/// <summary>A quest's rules for parties: their highest cost, and how many units of a sort they need.</summary>
public sealed class PartyRules
{
    readonly List<QuestRuleMaster> _rules;

    /// <param name="maxCost">The limit from the player's level. A rule about cost replaces it.</param>
    public PartyRules(IEnumerable<QuestRuleMaster> rules, int maxCost)
    {
        var all = rules.ToList();
        MaxCost = all.Where(rule => rule.Kind == QuestEnum.RULE_KIND.TOTAL_COST_BELOW)
            .Select(rule => rule.KindAmount)
            .Where(amount => amount > 0)
            .DefaultIfEmpty(maxCost)
            .Min();
        _rules = all.FindAll(rule => rule.IsAboutUnits);
    }

    public static PartyRules Of(Call call, QuestMaster? quest)
    {
        var level = call.State.Get<PlayerSection>().Level;
        return new(
            (quest?.RuleCodes ?? []).Select(call.World.Find<QuestRuleMaster>).OfType<QuestRuleMaster>(),
            call.World.Rows<PlayerLevelStatusMaster>().First(row => row.Level == level).MaxPartyCost
        );
    }

    public int MaxCost { get; }

    /// <summary>Rules that demand units of a sort.</summary>
    public IEnumerable<QuestRuleMaster> Demands => _rules.Where(rule => rule.Bounds.Least > 0);

    /// <summary>Whether a unit may join the others, each given with the index of its squad.</summary>
    public bool Allow(Member member, int squad, IReadOnlyCollection<(Member Member, int Squad)> others) =>
        others.Sum(other => other.Member.Cost) + member.Cost <= MaxCost
        && _rules.All(rule =>
            !member.CountsFor(rule, squad) || others.Count(other => other.Member.CountsFor(rule, other.Squad)) < rule.Bounds.Most
        );

    /// <summary>Whether the whole party may enter.</summary>
    public bool Accept(IReadOnlyCollection<(Member Member, int Squad)> party) =>
        party.Sum(entry => entry.Member.Cost) <= MaxCost
        && _rules.All(rule =>
            party.Count(entry => entry.Member.CountsFor(rule, entry.Squad)) is var count
            && count >= rule.Bounds.Least
            && count <= rule.Bounds.Most
        );

    /// <summary>A unit with the stats that matter for rules and choices.</summary>
    public sealed record Member(UnitDTO Unit, UnitMaster Master, int Cost, int Power)
    {
        public bool CountsFor(QuestRuleMaster rule, int squad) => rule.Counts(Unit, Master, squad == PartyBuilder.MainSquad);

        public static Member Of(Call call, UnitDTO unit) => Of(call.World, unit) with { Power = call.WithStatus(unit).GetPower() };

        /// <summary>Leaves out the power, which rules don't need.</summary>
        public static Member Of(GameWorld world, UnitDTO unit)
        {
            var master = world.Get<UnitMaster>(unit.UnitCode);
            var attainment = world
                .Of<UnitAttainmentStatusMaster>(row => row.UnitCode, unit.UnitCode)
                .First(row => row.AttainmentCount == unit.AttainmentCount);
            return new(unit, master, master.Cost - attainment.ReduceCost, 0);
        }
    }
}
