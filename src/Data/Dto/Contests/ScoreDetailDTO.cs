namespace Tarvo.Data.DTO;

/// <summary>The components of the last score.</summary>
public sealed class ScoreDetailDTO : Record
{
    public long TotalScore { get; init; }
    public long ClearScore { get; init; }
    public long EnemyHpScore { get; init; }
    public long BattleTotalTimeScore { get; init; }
}
