namespace Tarvo.Server.Api;

/// <summary>Draws. Their tables travel in answers only, so that they can change at any hour.</summary>
sealed class GachasApi : IApi
{
    public void Map(ApiRoutes routes) =>
        routes.Get("gachas", call =>
            call.AnswerWhole(
                "m.gacha_masters m.gacha_tab_masters m.gacha_step_masters m.gacha_button_masters m.gacha_pick_masters "
                    + "m.gacha_item_masters m.gacha_ceiling_masters m.gacha_ceiling_item_masters m.gacha_ceiling_item_reward_masters "
                    + "m.gacha_transition_masters u.gachas u.gacha_ceilings u.gacha_ceiling_items r.items r.gacha_ceilings"
            )
        );
}
