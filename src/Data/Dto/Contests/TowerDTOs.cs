/*
 * Gives the towers of a response, or an empty list.
 */
namespace Tarvo.Data.DTO;

public sealed class TowerDTOs : ResponseBaseDTO
{
    public IReadOnlyList<TowerDTO> Towers => UserDataDTO?.Towers ?? [];
}
