namespace Tarvo.Server.Api;

/// <summary>Purchases with money, which cost nothing here.</summary>
sealed class PaymentsApi : IApi
{
    public void Map(ApiRoutes routes) => routes.Post("payments", List);

    static object List(Call call) =>
        new
        {
            payment_banners = Array.Empty<object>(),
            update_player_entity = call.AnswerWhole(
                "u.payments u.subscriptions u.purchase_info m.payment_masters m.payment_store_masters m.payment_condition_masters "
                    + "m.payment_product_masters m.payment_product_reward_item_masters"
            ),
        };
}
