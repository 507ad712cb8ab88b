namespace Tarvo.Data.DTO;

/// <summary>One shop.</summary>
public sealed class ShopItemDTOs : ResponseBaseDTO
{
    public IReadOnlyList<ShopItemDTO> ShopItems => UserDataDTO?.ShopItems ?? [];
}
