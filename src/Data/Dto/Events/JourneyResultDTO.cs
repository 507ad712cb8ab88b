namespace Tarvo.Data.DTO;

/// <summary>How a journey ended.</summary>
public sealed class JourneyResultDTO : Record
{
    public bool IsHugeSuccess { get; init; }
    public IReadOnlyList<JourneyResultRewardDTO> RewardItems { get; init; } = [];
}
