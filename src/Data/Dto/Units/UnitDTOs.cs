/*
 * Unwraps a response's units and album, with empty ones when the response has no user data.
 */
namespace Tarvo.Data.DTO;

public sealed class UnitDTOs : ResponseBaseDTO
{
    public CollectionBookDTO CollectionBook => UserDataDTO?.CollectionBook ?? new();
    public IReadOnlyList<UnitDTO> Units => UserDataDTO?.Units ?? [];
}
