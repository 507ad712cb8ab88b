/*
 * Wraps the user data that RankingDTOs reads points from; null if absent.
 */
namespace Tarvo.Data.DTO;

public sealed class RankingUserDataDTO : Record
{
    [JsonPropertyName("user_data")]
    public UserDataDTO? UserDataDTO { get; init; }
}
