/*
 * Holds the player's standing in the mini game and the codes of the content that belongs to it.
 * The master is null until SetMaster attaches it.
 */
using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>The player's scores and ranks in the mini game.</summary>
public sealed class MiniGameDTO : Record
{
    /// <summary>
    /// Can change after loading, unlike the ranks, which keep their first values.
    /// </summary>
    public long BestScore { get; set; }
    public string MasterCode { get; init; } = "";
    public int Rank { get; init; }
    public int TotalRank { get; init; }
    public string DailyContentRankingMasterCode { get; init; } = "";
    public string TotalContentRankingMasterCode { get; init; } = "";
    public IReadOnlyList<string> SealCodes { get; init; } = [];
    public string StartStoryCode { get; init; } = "";
    public MiniGameMaster? Master { get; private set; }

    public void SetMaster(MiniGameMaster? master) => Master = master;
}
