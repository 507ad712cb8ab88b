namespace Tarvo.Server.State;

/// <summary>Rankings whose prizes have been given, each with the end of the period that they were for.</summary>
public sealed class PrizesSection
{
    public Dictionary<string, string> Given { get; set; } = [];
}
