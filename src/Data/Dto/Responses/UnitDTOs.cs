namespace Tarvo.Data.DTO;

/// <summary>The units.</summary>
public sealed class UnitDTOs : ResponseBaseDTO
{
    public CollectionBookDTO CollectionBook => UserDataDTO?.CollectionBook ?? new();
    public IReadOnlyList<UnitDTO> Units => UserDataDTO?.Units ?? [];
}

/// <summary>A strengthened unit.</summary>
public sealed class ReinforceResultDTO : ResponseBaseDTO
{
    public CollectionBookDTO CollectionBook => UserDataDTO?.CollectionBook ?? new();
    public IReadOnlyList<UnitDTO> Units => UserDataDTO?.Units ?? [];
    public IReadOnlyList<ItemDTO> Items => UserDataDTO?.Items ?? [];
}

/// <summary>The seals, and those just changed.</summary>
public sealed class SealDTOs : ResponseBaseDTO
{
    public IReadOnlyList<SealDTO>? Seals => UserDataDTO?.Seals;
    public IReadOnlyList<ItemDTO>? Items => UserDataDTO?.Items;
    public IReadOnlyList<SealDTO>? Changes => RewardDTO?.Seals;
    public IReadOnlyList<StampDTO>? StampReward => RewardDTO?.Stamps;
}
