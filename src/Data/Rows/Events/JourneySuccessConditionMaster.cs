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
