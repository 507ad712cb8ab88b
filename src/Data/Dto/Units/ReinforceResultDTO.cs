namespace Tarvo.Data.DTO;

/// <summary>A strengthened unit.</summary>
public sealed class ReinforceResultDTO : ResponseBaseDTO
{
    public CollectionBookDTO CollectionBook => UserDataDTO?.CollectionBook ?? new();
    public IReadOnlyList<UnitDTO> Units => UserDataDTO?.Units ?? [];
    public IReadOnlyList<ItemDTO> Items => UserDataDTO?.Items ?? [];

    /// <summary>Sent only when the growth took some.</summary>
    public GemDTO Gem => UserDataDTO?.Gem ?? new();
}
