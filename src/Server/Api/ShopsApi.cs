namespace Tarvo.Server.Api;

/// <summary>The shops.</summary>
sealed class ShopsApi : IApi
{
    public void Map(ApiRoutes routes)
    {
        routes.UserList("shops", call => call.World.Rows<ShopMaster>().Select(shop => new ShopDTO { Code = shop.Code }));
        routes.UserList("shop_items", call => call.World.Rows<ShopItemMaster>()
                .Select(item => new ShopItemDTO
                {
                    Code = item.Code,
                    ShopCode = item.ShopCode,
                    Stock = item.Stock,
                }));
        routes.Get("shops/shop_list", call =>
            call.AnswerWhole(
                "m.shop_masters m.shop_item_masters m.shop_random_item_masters m.shop_reward_item_masters "
                    + "m.shop_random_reward_item_masters m.shop_currency_masters u.gem u.items u.shops u.shop_items"
            )
        );
    }
}
