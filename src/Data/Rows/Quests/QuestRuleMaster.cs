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
}
