using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>The envelope of most responses. Each of its three parts may be missing.</summary>
public class ResponseBaseDTO : Record
{
    [JsonPropertyName("master")]
    public NotPreservationMaster? NotPreservationMaster { get; set; }

    [JsonPropertyName("user_data")]
    public UserDataDTO? UserDataDTO { get; set; }

    [JsonPropertyName("reward")]
    public RewardDTO? RewardDTO { get; set; }

    public void Update(UserDataDTO? userData, RewardDTO? reward)
    {
        UserDataDTO = userData;
        RewardDTO = reward;
    }
}
