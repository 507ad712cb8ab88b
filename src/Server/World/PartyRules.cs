using Tarvo.Server.Api;
using Tarvo.Server.State;

namespace Tarvo.Server.World;

/// <summary>What a quest asks of the party that enters it: how much it may cost, and how many units of some sort it has.</summary>
public sealed class PartyRules
{
    readonly List<Rule> _rules;

    /// <param name="rules">Those of an unknown kind ask nothing.</param>
    /// <param name="maxCost">What the player's level allows; a rule about cost replaces it.</param>
    public PartyRules(IEnumerable<QuestRuleMaster> rules, int maxCost)
    {
        var byCost = rules.Where(rule => Enum.IsDefined(rule.Kind)).ToLookup(rule => rule.Kind == QuestEnum.RULE_KIND.TOTAL_COST_BELOW);
        MaxCost = byCost[true].Select(rule => rule.KindAmount).Where(amount => amount > 0).DefaultIfEmpty(maxCost).Min();
        _rules = [.. byCost[false].Select(Rule.Of)];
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

    /// <summary>Sorts of units of which the party must have some.</summary>
    public IEnumerable<Rule> Demands => _rules.Where(rule => rule.Least > 0);

    /// <summary>Whether a unit may join the others; each stands with the number of its squad.</summary>
    public bool Allow(Member member, int squad, IReadOnlyCollection<(Member Member, int Squad)> others) =>
        others.Sum(other => other.Member.Cost) + member.Cost <= MaxCost
        && _rules.All(rule => !rule.Counts(member, squad) || others.Count(other => rule.Counts(other.Member, other.Squad)) < rule.Most);

    /// <summary>Whether the whole party may enter.</summary>
    public bool Accept(IReadOnlyCollection<(Member Member, int Squad)> party) =>
        party.Sum(entry => entry.Member.Cost) <= MaxCost
        && _rules.All(rule =>
            party.Count(entry => rule.Counts(entry.Member, entry.Squad)) is var count && count >= rule.Least && count <= rule.Most
        );

    /// <summary>A unit with what rules and choices look at.</summary>
    public sealed record Member(UnitDTO Unit, UnitMaster Master, int Cost, int Power)
    {
        public static Member Of(Call call, UnitDTO unit)
        {
            var master = call.World.Get<UnitMaster>(unit.UnitCode);
            var attainment = call
                .World.Of<UnitAttainmentStatusMaster>(row => row.UnitCode, unit.UnitCode)
                .First(row => row.AttainmentCount == unit.AttainmentCount);
            return new(unit, master, master.Cost - attainment.ReduceCost, call.WithStatus(unit).GetPower());
        }
    }

    /// <summary>How many units of a sort there may be, in the main squad or in all of them.</summary>
    public sealed record Rule(Func<Member, bool> Fits, int Least, int Most, bool InMainSquad)
    {
        public bool Counts(Member member, int squad) => (!InMainSquad || squad == 0) && Fits(member);

        internal static Rule Of(QuestRuleMaster rule)
        {
            var (value, amount) = (rule.KindValue, rule.KindAmount);
            if (rule.Kind is QuestEnum.RULE_KIND.UNIT_CODE_INCLUDE or QuestEnum.RULE_KIND.UNIT_CODE_ALL_INCLUDE)
                return new(
                    member => member.Unit.UnitCode == rule.KindCode,
                    amount,
                    amount,
                    rule.Kind == QuestEnum.RULE_KIND.UNIT_CODE_INCLUDE
                );

            // The tens say what is compared, the ones how: at most, exactly, at least.
            Func<Member, bool> fits = ((int)rule.Kind / 10) switch
            {
                1 => member => member.Master.Rarity == value,
                2 => member => member.Unit.AttainmentCount >= value,
                3 => member => (int)member.Master.ElementType == value,
                4 => member => (int)member.Master.Category == value,
                _ => member => (int)member.Master.Kind == value,
            };
            return ((int)rule.Kind % 10) switch
            {
                0 => new(fits, 0, amount, false),
                1 => new(fits, amount, amount, false),
                _ => new(fits, amount, int.MaxValue, false),
            };
        }
    }
}
