namespace Tarvo.Data.DTO;

/// <summary>The result of a journey.</summary>
public sealed class JourneyResultDTO : Record
{
    public bool IsHugeSuccess { get; init; }
    public IReadOnlyList<JourneyResultRewardDTO> RewardItems { get; init; } = [];
}
