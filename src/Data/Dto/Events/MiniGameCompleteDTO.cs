namespace Tarvo.Data.DTO;

/// <summary>The score of a finished run.</summary>
public sealed class MiniGameCompleteDTO : Record
{
    public long Score { get; init; }
    public long BestScore { get; init; }
}
