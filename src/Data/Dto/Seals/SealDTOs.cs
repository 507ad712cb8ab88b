namespace Tarvo.Data.DTO;

/// <summary>The player's seals, and those that have just changed.</summary>
public sealed class SealDTOs : ResponseBaseDTO
{
    public IReadOnlyList<SealDTO>? Seals => UserDataDTO?.Seals;
    public IReadOnlyList<ItemDTO>? Items => UserDataDTO?.Items;
    public IReadOnlyList<SealDTO>? Changes => RewardDTO?.Seals;
    public IReadOnlyList<StampDTO>? StampReward => RewardDTO?.Stamps;
}
