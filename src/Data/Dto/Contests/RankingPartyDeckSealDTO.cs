namespace Tarvo.Data.DTO;

/// <summary>A seal of another player's deck.</summary>
public sealed class RankingPartyDeckSealDTO : Record
{
    public string SealCode { get; set; } = "";
    public int Index { get; set; }
    public int Level { get; set; }
    public int LimitBreakCount { get; set; }
}
