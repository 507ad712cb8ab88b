/*
 * Exposes the response's items, or an empty list without player data.
 */
namespace Tarvo.Data.DTO;

public sealed class ItemDTOs : ResponseBaseDTO
{
    public IReadOnlyList<ItemDTO> Items => UserDataDTO?.Items ?? [];
}
