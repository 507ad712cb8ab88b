namespace Tarvo.Data.Master;

/// <summary>A unit property that makes great success likelier.</summary>
public sealed class JourneySuccessConditionMaster : Record
{
    public string Code { get; init; } = "";
    public string GroupCode { get; init; } = "";
    public JourneyEnum.KIND Kind { get; init; }
    public string KindCode { get; init; } = "";
    public int Percent { get; init; }
}

/// <summary>A unit that makes great success likelier.</summary>
public sealed class JourneyBonusUnitMaster : Record
{
    public string UnitCode { get; init; } = "";
    public string GroupCode { get; init; } = "";
    public int Percent { get; init; }
}

/// <summary>What a journey may bring home.</summary>
public sealed class JourneyDropItemMaster : Record
{
    public string Code { get; init; } = "";
    public string ItemCode { get; init; } = "";
    public string GroupCode { get; init; } = "";
    public int ItemAmount { get; init; }
    public int DropRate { get; init; }
}

/// <summary>What the mascot says about a result; "[NAME]" stands for a name.</summary>
public sealed class JourneyMascotSerifMaster : Record
{
    public string Code { get; init; } = "";
    public JourneyEnum.SERIF_KIND Kind { get; init; }
    public string Serif { get; init; } = "";
}
