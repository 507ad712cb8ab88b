namespace Tarvo.Data.DTO;

/// <summary>The response to strengthening a unit.</summary>
public sealed class ReinforceResultDTO : ResponseBaseDTO
{
    public CollectionBookDTO CollectionBook => UserDataDTO?.CollectionBook ?? new();
    public IReadOnlyList<UnitDTO> Units => UserDataDTO?.Units ?? [];
    public IReadOnlyList<ItemDTO> Items => UserDataDTO?.Items ?? [];

    /// <summary>Sent only if the growth cost gems.</summary>
    public GemDTO Gem => UserDataDTO?.Gem ?? new();
}
