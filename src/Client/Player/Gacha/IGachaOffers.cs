namespace Tarvo.Model;

/// <summary>Lets a login refresh the gacha screen's offers, which may be another player's, or based on older master tables.</summary>
public interface IGachaOffers
{
    void UpdateAvailableJudgeGachaDic();

    /// <summary>The points for the gacha that the screen shows, or showed last.</summary>
    GachaCeilingDTO? GetCurrentGachaCeiling();
}
