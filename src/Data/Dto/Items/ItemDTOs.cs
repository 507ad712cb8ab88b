namespace Tarvo.Data.DTO;

/// <summary>The items.</summary>
public sealed class ItemDTOs : ResponseBaseDTO
{
    public IReadOnlyList<ItemDTO> Items => UserDataDTO?.Items ?? [];
}
