/*
 * Carries one ranked player with the profile and parties to show beside the rank. The same type
 * serves for the list and for the player's own line in RankingDTOs, where a line that isn't
 * supplied has rank 0. QuestCode and the parties stay empty if the ranking doesn't supply them.
 */
namespace Tarvo.Data.DTO;

/// <summary>A line of a ranking. Rank 0 means that the player has none.</summary>
public sealed class RankingDTO : Record
{
    /// <summary>What is ranked: points, power or a score.</summary>
    public long Value { get; init; }
    public int Rank { get; init; }
    public int Level { get; init; }
    public long PlayerId { get; init; }
    public string PlayerDisplayId { get; init; } = "";
    public string PlayerName { get; init; } = "";
    public int CollectionBookLevel { get; init; }
    public string CollectionLevelCode { get; init; } = "";
    public string FavoriteTitleCode { get; init; } = "";
    public string FavoriteIconFrameCode { get; init; } = "";
    public string FavoriteUnitCode { get; init; } = "";

    /// <summary>
    /// The key is singular, but the value is a list of parties.
    /// </summary>
    [JsonPropertyName("ranking_party")]
    public IReadOnlyList<RankingPartyDTO> RankingParties { get; init; } = [];
    public string QuestCode { get; init; } = "";
    public UnitEnum.VARIATION FavoriteUnitVariation { get; init; }
    public string EmblemCode { get; init; } = "";

    /// <summary>
    /// Sets only the profile, so the rank, value and level stay 0 and the list of parties stays
    /// empty. As rank 0 means unranked, this line reads as a player without a rank.
    /// </summary>
    public static RankingDTO Dummy() =>
        new()
        {
            PlayerName = "dummy",
            CollectionBookLevel = 1,
            CollectionLevelCode = "collection_book_0002",
            FavoriteTitleCode = "title_0000_0006",
            FavoriteIconFrameCode = "icon_frame_0000_0003",
            FavoriteUnitCode = "unit_0000_0006",
            EmblemCode = "emblem_0000_0001",
        };
}
