using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>The rewards for reading an episode.</summary>
public sealed class EpisodeReadRewardDialogData : DialogData
{
    /// <summary>Item codes.</summary>
    public required IReadOnlyList<string> Rewards { get; init; }
}
