namespace Tarvo.Data.DTO;

/// <summary>Units of a tower, recovered by items.</summary>
public sealed class RecoverDTOs : ResponseBaseDTO
{
    public IReadOnlyList<ItemDTO> Items => UserDataDTO?.Items ?? [];
    public IReadOnlyList<TowerDTO> Towers => UserDataDTO?.Towers ?? [];
}
