namespace Tarvo.Data.DTO;

/// <summary>The response to recovering the units of a tower with items.</summary>
public sealed class RecoverDTOs : ResponseBaseDTO
{
    public IReadOnlyList<ItemDTO> Items => UserDataDTO?.Items ?? [];
    public IReadOnlyList<TowerDTO> Towers => UserDataDTO?.Towers ?? [];
}
