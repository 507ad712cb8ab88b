namespace Tarvo.Data.Master;

/// <summary>An evolution (boost) step of a unit, and the stats that it adds.</summary>
public sealed class UnitEvolutionStatusMaster : StatusMaster
{
    public long Id { get; init; }
    public string UnitCode { get; init; } = "";
    public int EvolutionCount { get; init; }
    public int Grade { get; init; }
}
