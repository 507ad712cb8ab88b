namespace Tarvo.Data.DTO;

/// <summary>The towers.</summary>
public sealed class TowerDTOs : ResponseBaseDTO
{
    public IReadOnlyList<TowerDTO> Towers => UserDataDTO?.Towers ?? [];
}
