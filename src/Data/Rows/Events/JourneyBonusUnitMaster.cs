namespace Tarvo.Data.Master;

/// <summary>A unit that increases the chance of a great success.</summary>
public sealed class JourneyBonusUnitMaster : Record
{
    public string UnitCode { get; init; } = "";
    public string GroupCode { get; init; } = "";
    public int Percent { get; init; }
}
