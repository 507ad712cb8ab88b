namespace Tarvo.Data.Master;

/// <summary>A unit that makes great success likelier.</summary>
public sealed class JourneyBonusUnitMaster : Record
{
    public string UnitCode { get; init; } = "";
    public string GroupCode { get; init; } = "";
    public int Percent { get; init; }
}
