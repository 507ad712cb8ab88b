namespace Tarvo.Model;

/// <summary>The gacha screen keeps what its offers hang on. After a login that may be another player's, or of older tables.</summary>
public interface IGachaOffers
{
    void UpdateAvailableJudgeGachaDic();

    /// <summary>The points of the gacha that the screen shows, or showed last.</summary>
    GachaCeilingDTO? GetCurrentGachaCeiling();
}
