namespace Tarvo.Data.DTO;

/// <summary>The units.</summary>
public sealed class UnitDTOs : ResponseBaseDTO
{
    public CollectionBookDTO CollectionBook => UserDataDTO?.CollectionBook ?? new();
    public IReadOnlyList<UnitDTO> Units => UserDataDTO?.Units ?? [];
}
