using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>What reading an episode has brought.</summary>
public sealed class EpisodeReadRewardDialogData : DialogData
{
    /// <summary>Item codes.</summary>
    public required IReadOnlyList<string> Rewards { get; init; }
}
