/*
 * Turns each call into one request under a common path, with the arguments as named parameters.
 * Results are only passed back: storing them and telling the views is up to the caller, as
 * SceneModel does after loading shops or buying.
 */
namespace Tarvo.Model;

/// <summary>The server's calls for item shops and stamina. A failed call returns null; the player has already been told.</summary>
public sealed class ShopProxy(BaseModel caller) : BaseProxy(caller)
{
    const string Path = "/api/v2/shops";

    /// <returns>The shops that sell the item.</returns>
    public async Task<IReadOnlyList<SearchShopDTO>?> SearchShop(string itemCode) =>
        (await GetJson<SearchShopDTOs>(Path + "/search_shop", new() { ["item_code"] = itemCode }).OrNothing())?.ShopSearchResult;

    /// <summary>
    /// Unlike the other calls, this one returns the whole answer even on failure, so the caller has
    /// to check IsSuccess before using the record.
    /// </summary>
    public Task<ApiAnswer<ShopModelDTO>> GetShops() => GetJson<ShopModelDTO>(Path + "/shop_list");

    public Task<ShopItemDTOs?> GetShopItems(string shopCode) =>
        GetJson<ShopItemDTOs>(Path + "/shop", new() { ["shop_code"] = shopCode }).OrNothing();

    public Task<PurchaseItemDTO?> PurchaseItem(string itemCode, int buyCount, bool isRandom) =>
        PostJson<PurchaseItemDTO>(
                Path + "/purchase_item",
                new()
                {
                    ["shop_item_code"] = itemCode,
                    ["quantity"] = buyCount,
                    ["is_random"] = isRandom,
                }
            )
            .OrNothing();

    public Task<PlayerResponseDTO?> BuyStamina(int count) =>
        PostJson<PlayerResponseDTO>(Path + "/buy_stamina", new() { ["count"] = count }).OrNothing();

    /// <summary>
    /// Returns just the player from the response, where BuyStamina returns the whole response.
    /// </summary>
    public async Task<PlayerDTO?> AddStaminaByItem(string itemCode, int count) =>
        (
            await PostJson<PlayerResponseDTO>(Path + "/add_stamina_by_item", new() { ["item_code"] = itemCode, ["count"] = count })
                .OrNothing()
        )?.Player;
}
