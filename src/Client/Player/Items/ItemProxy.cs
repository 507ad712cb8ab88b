namespace Tarvo.Model;

/// <summary>The server's call that opens item boxes. The screen merges their contents into the models.</summary>
public sealed class ItemProxy(BaseModel caller) : BaseProxy(caller)
{
    public Task<ItemBoxOpenDTO> OpenBox(string itemBoxCode, int count, string itemBoxRewardCode) =>
        PostJson<ItemBoxOpenDTO>(
                "/api/v2/items/open_box",
                new()
                {
                    ["item_box_code"] = itemBoxCode,
                    ["count"] = count,
                    ["item_box_reward_code"] = itemBoxRewardCode,
                }
            )
            .OrThrow();
}
