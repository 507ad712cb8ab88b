/*
 * Carries a completed journey and the units' earlier state, so that both can be compared.
 */
using Mirel.MVRP.Data;

namespace Tarvo.Data;

public sealed class JourneyResultData : DialogData
{
    public required JourneyCompleteDTO JourneyComplete { get; init; }

    /// <summary>The party before the reward.</summary>
    public IReadOnlyList<UnitDTO> PrevUnits { get; init; } = [];
}
