namespace Tarvo.Server.State;

/// <summary>The player's units, one for each unit code, in the order of getting them.</summary>
public sealed class UnitsSection
{
    public List<UnitDTO> Units { get; set; } = [];
}
