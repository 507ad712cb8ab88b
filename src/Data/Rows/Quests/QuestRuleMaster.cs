using Tarvo.Data.DTO;

namespace Tarvo.Data.Master;

/// <summary>A restriction on the party for a quest.</summary>
public sealed class QuestRuleMaster : Record
{
    public string Code { get; init; } = "";
    public QuestEnum.RULE_KIND Kind { get; init; }
    public string KindCode { get; init; } = ""; // a unit code
    public int KindValue { get; init; } // the rarity, attainment, element, category or weapon kind to compare
    public int KindAmount { get; init; } // the limit: the party's cost or the number of units
    public string Description { get; init; } = "";

    /// <summary>False for a rule about cost, and for an unknown kind, which has no effect.</summary>
    public bool IsAboutUnits => System.Enum.IsDefined(Kind) && Kind != QuestEnum.RULE_KIND.TOTAL_COST_BELOW;

    /// <summary>How many matching units the party must have, and may have.</summary>
    public (int Least, int Most) Bounds =>
        // The tens digit of a kind says what is compared, the units digit how: at most, exactly or at least.
        IsAboutOneUnit
            ? (KindAmount, KindAmount)
            : ((int)Kind % 10) switch
            {
                0 => (0, KindAmount),
                1 => (KindAmount, KindAmount),
                _ => (KindAmount, int.MaxValue),
            };

    bool IsAboutOneUnit => Kind is QuestEnum.RULE_KIND.UNIT_CODE_INCLUDE or QuestEnum.RULE_KIND.UNIT_CODE_ALL_INCLUDE;

    /// <summary>
    /// Whether the unit matches the rule. One kind of rule applies only to the main squad, all others to the whole party.
    /// </summary>
    public bool Counts(UnitDTO unit, UnitMaster master, bool isInMainSquad) =>
        IsAboutOneUnit
            ? unit.UnitCode == KindCode && (isInMainSquad || Kind == QuestEnum.RULE_KIND.UNIT_CODE_ALL_INCLUDE)
            : ((int)Kind / 10) switch
            {
                1 => master.Rarity == KindValue,
                2 => unit.AttainmentCount >= KindValue,
                3 => (int)master.ElementType == KindValue,
                4 => (int)master.Category == KindValue,
                _ => (int)master.Kind == KindValue,
            };
}
