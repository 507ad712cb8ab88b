namespace Tarvo.Data.DTO;

/// <summary>The seals, and those just changed.</summary>
public sealed class SealDTOs : ResponseBaseDTO
{
    public IReadOnlyList<SealDTO>? Seals => UserDataDTO?.Seals;
    public IReadOnlyList<ItemDTO>? Items => UserDataDTO?.Items;
    public IReadOnlyList<SealDTO>? Changes => RewardDTO?.Seals;
    public IReadOnlyList<StampDTO>? StampReward => RewardDTO?.Stamps;
}
