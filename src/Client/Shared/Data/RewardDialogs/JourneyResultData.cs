using Mirel.MVRP.Data;
using Tarvo.Data.DTO;

namespace Tarvo.Data;

/// <summary>What the units of a journey brought home.</summary>
public sealed class JourneyResultData : DialogData
{
    public required JourneyCompleteDTO JourneyComplete { get; set; }
    public IReadOnlyList<UnitDTO> PrevUnits { get; set; } = [];
}
