namespace Tarvo.Data.Master;

/// <summary>The mascot's line about a result. "[NAME]" is replaced by a name.</summary>
public sealed class JourneyMascotSerifMaster : Record
{
    public string Code { get; init; } = "";
    public JourneyEnum.SERIF_KIND Kind { get; init; }
    public string Serif { get; init; } = "";
}
