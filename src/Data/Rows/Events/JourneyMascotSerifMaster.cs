namespace Tarvo.Data.Master;

/// <summary>What the mascot says about a result; "[NAME]" stands for a name.</summary>
public sealed class JourneyMascotSerifMaster : Record
{
    public string Code { get; init; } = "";
    public JourneyEnum.SERIF_KIND Kind { get; init; }
    public string Serif { get; init; } = "";
}
