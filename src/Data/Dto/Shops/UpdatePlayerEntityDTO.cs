using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>The parts of a response envelope inside another response.</summary>
public sealed class UpdatePlayerEntityDTO : Record
{
    [JsonPropertyName("master")]
    public NotPreservationMaster? NotPreservationMaster { get; init; }

    [JsonPropertyName("user_data")]
    public UserDataDTO? UserDataDTO { get; init; }

    [JsonPropertyName("reward")]
    public RewardDTO? RewardDTO { get; init; }
}
