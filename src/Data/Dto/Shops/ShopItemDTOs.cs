namespace Tarvo.Data.DTO;

/// <summary>The items of one shop.</summary>
public sealed class ShopItemDTOs : ResponseBaseDTO
{
    public IReadOnlyList<ShopItemDTO> ShopItems => UserDataDTO?.ShopItems ?? [];
}
