/*
 * Gives the shop screens the player's balances, shops and items from UserDataDTO, empty if absent,
 * together with the tables, which may be null.
 */
using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>The shops with their tables.</summary>
public sealed class ShopModelDTO : ResponseBaseDTO
{
    public GemDTO Gem => UserDataDTO?.Gem ?? new();
    public IReadOnlyList<ItemDTO> Items => UserDataDTO?.Items ?? [];
    public IReadOnlyList<ShopDTO> Shops => UserDataDTO?.Shops ?? [];
    public IReadOnlyList<ShopItemDTO> ShopItems => UserDataDTO?.ShopItems ?? [];

    [JsonIgnore]
    public NotPreservationMaster? Master => NotPreservationMaster;
}
