using Tarvo.Data.DTO;

namespace Tarvo.Data.Master;

/// <summary>A restriction on the party that may enter a quest.</summary>
public sealed class QuestRuleMaster : Record
{
    public string Code { get; init; } = "";
    public QuestEnum.RULE_KIND Kind { get; init; }
    public string KindCode { get; init; } = ""; // a unit code
    public int KindValue { get; init; } // the rarity, attainment, attribute, category or kind compared
    public int KindAmount { get; init; } // the bound: party cost or number of units
    public string Description { get; init; } = "";

    /// <summary>A rule about cost counts no units, and one of an unknown kind asks nothing.</summary>
    public bool IsAboutUnits => System.Enum.IsDefined(Kind) && Kind != QuestEnum.RULE_KIND.TOTAL_COST_BELOW;

    /// <summary>How many of the units that count the party has to have, and may have.</summary>
    public (int Least, int Most) Bounds =>
        // The tens of a kind say what is compared, the ones how: at most, exactly, at least.
        IsAboutOneUnit
            ? (KindAmount, KindAmount)
            : ((int)Kind % 10) switch
            {
                0 => (0, KindAmount),
                1 => (KindAmount, KindAmount),
                _ => (KindAmount, int.MaxValue),
            };

    bool IsAboutOneUnit => Kind is QuestEnum.RULE_KIND.UNIT_CODE_INCLUDE or QuestEnum.RULE_KIND.UNIT_CODE_ALL_INCLUDE;

    /// <summary>One kind looks at the main squad alone, all others at everybody.</summary>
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
