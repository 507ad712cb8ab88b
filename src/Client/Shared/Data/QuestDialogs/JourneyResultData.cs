using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>What a journey brought home.</summary>
public sealed class JourneyResultData : DialogData
{
    public required JourneyCompleteDTO JourneyComplete { get; init; }

    /// <summary>The party before the reward.</summary>
    public IReadOnlyList<UnitDTO> PrevUnits { get; init; } = [];
}
