namespace Tarvo.Server.State;

/// <summary>The player's seals, one for each seal code, in the order of getting them.</summary>
public sealed class SealsSection
{
    public List<SealDTO> Seals { get; set; } = [];
}
