/*
 * Combines the server's result of a journey with data that the client attaches afterwards. The
 * rewards by unit and the journey's master aren't read from the response: they stay empty and null
 * until they are set.
 */
using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>The response to finishing a journey. The client adds which unit brought what.</summary>
public sealed class JourneyCompleteDTO : RewardResponseBaseDTO
{
    /// <summary>
    /// Null if there is no user data, while the other lists fall back to empty.
    /// </summary>
    public IReadOnlyList<JourneyDTO>? Journeys => UserDataDTO?.Journeys;
    public JourneyResultDTO JourneyResult => UserDataDTO?.JourneyResult ?? new();
    public IReadOnlyList<QuestResultDTO> QuestResults => RewardDTO?.QuestResults ?? [];
    public IReadOnlyList<RewardItem2DTO> PerkPointExchangeResult => RewardDTO?.PerkPointExchangeResult ?? [];

    /// <summary>
    /// Kept out of the JSON, since the client fills it.
    /// </summary>
    [JsonIgnore]
    public IReadOnlyDictionary<UnitMaster, IReadOnlyList<RewardItem2DTO>> RewardDic { get; set; } =
        new Dictionary<UnitMaster, IReadOnlyList<RewardItem2DTO>>();

    [JsonIgnore]
    public JourneyMaster? JourneyMaster { get; set; }

    public void SetRewardItem2DTO(IReadOnlyDictionary<UnitMaster, IReadOnlyList<RewardItem2DTO>> rewardDic) => RewardDic = rewardDic;

    public void SetJourneyMaster(JourneyMaster? master) => JourneyMaster = master;
}
