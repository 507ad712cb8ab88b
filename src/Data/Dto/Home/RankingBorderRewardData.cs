/*
 * Couples a ranking's code and the player's place with the items granted for it.
 */
namespace Tarvo.Data.DTO;

/// <summary>The reward for the player's place in a ranking.</summary>
public sealed class RankingBorderRewardData : Record
{
    /// <summary>
    /// Needed for deserialization and object initializers, since C# adds no parameterless
    /// constructor once another one is declared.
    /// </summary>
    public RankingBorderRewardData() { }

    public RankingBorderRewardData(string rankingCode, int ranking, IReadOnlyList<ItemDTO> rewardItems)
    {
        RankingCode = rankingCode;
        Ranking = ranking;
        RewardItems = rewardItems;
    }

    /// <summary>
    /// The JSON keys of this record start with an underscore, so the names must be spelled out to
    /// match.
    /// </summary>
    [JsonPropertyName("_rankingCode")]
    public string RankingCode { get; init; } = "";

    [JsonPropertyName("_ranking")]
    public int Ranking { get; init; }

    [JsonPropertyName("_rewardItems")]
    public IReadOnlyList<ItemDTO> RewardItems { get; init; } = [];
}
