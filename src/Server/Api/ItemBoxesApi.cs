/*
 * Opens item boxes, either because the player asks for it or to cover a shortage of some item.
 * Open checks the box, settles the list of contents by choice or by Draw, charges the boxes and
 * hands out the lists through Grant. Cover is for other code that needs an amount of an item; it
 * goes through the boxes that open automatically and uses the same Grant.
 */
using Tarvo.Server.Calls;

namespace Tarvo.Server.Api;

/// <summary>Boxes with one or more lists of items: the player chooses a list, or the box draws one.</summary>
sealed class ItemBoxesApi : IApi
{
    const int MostAtOnce = 10_000;

    public void Map(ApiRoutes routes) => routes.Post("items/open_box", Open);

    static object Open(Call call)
    {
        var item = call.World.Get<ItemMaster>(call.Text("item_box_code"));
        Refusal.Unless(item.IsItemBox, "このアイテムは開封できません。");
        var lists = call.World.Of<ItemBoxRewardMaster>(row => row.ItemBoxCode, item.KindCode);
        var isRandom = call.World.Get<ItemBoxMaster>(item.KindCode).IsRandom;
        // The chosen list is looked for only among the lists of this box, so the code of another
        // box's list is refused. A random box ignores the choice.
        var chosen = isRandom ? null : lists.FirstOrDefault(list => list.Code == call.Text("item_box_reward_code"));
        Refusal.Unless(isRandom || chosen != null, "受け取る内容を選んでください。");

        var count = call.Count("count", MostAtOnce);
        call.Charge(item.Code, count);
        // Equal results are gathered so that each list is granted once with its number of times:
        // draws A, B, A, A, B become A three times and B twice. A chosen list forms a single
        // group. Groups follow the order of the box's lists, not that of the draws.
        foreach (
            var list in Enumerable
                .Range(0, count)
                .CountBy(_ => chosen ?? Draw(lists, call.Random))
                .OrderBy(drawn => lists.Index().First(list => list.Item == drawn.Key).Index)
        )
            Grant(call, list.Key, list.Value);
        return call.RewardAnswer();
    }

    /// <summary>Opens the player's boxes that may open automatically, until there is enough of the item or no box with it.</summary>
    public void Cover(Call call, string itemCode, long needed)
    {
        var world = call.World;
        foreach (var box in world.Rows<ItemBoxMaster>().Where(box => box.IsAutoUse).OrderBy(box => box.Priority))
        {
            // Counted anew for each box, because the one before may have covered a part.
            var missing = needed - call.Owned(itemCode);
            if (missing <= 0)
                return;
            var content = world
                .Of<ItemBoxRewardMaster>(row => row.ItemBoxCode, box.Code)
                .SelectMany(list => world.Of<ItemBoxRewardItemMaster>(row => row.ItemBoxRewardCode, list.Code))
                .FirstOrDefault(item => item.ItemCode == itemCode);
            if (content == null)
                continue;
            // Rounds up to whole boxes, but takes no more than the player has. With 25 missing and
            // 10 in a box, (25 + 9) / 10 gives 3; a player with only 2 opens those, and the next
            // kind of box has to cover the other 5.
            var count = (int)Math.Min(call.Owned(box.Code), (missing + content.ItemAmount - 1) / content.ItemAmount);
            if (count == 0)
                continue;
            call.Charge(box.Code, count);
            Grant(call, world.Get<ItemBoxRewardMaster>(content.ItemBoxRewardCode), count);
        }
    }

    static void Grant(Call call, ItemBoxRewardMaster list, int times)
    {
        foreach (var item in call.World.Of<ItemBoxRewardItemMaster>(row => row.ItemBoxRewardCode, list.Code))
            call.Grant(item.ItemCode, item.ItemAmount * times);
    }

    static ItemBoxRewardMaster Draw(IReadOnlyList<ItemBoxRewardMaster> lists, Random random)
    {
        // Each list takes up as many numbers as its weight. With weights 50, 30 and 20 the lot is
        // 0 to 99; a lot of 60 becomes 10 after the first list and -20 after the second, which is
        // drawn. The test itself lowers the lot, so the lists must be walked once and in order.
        var lot = random.Next(lists.Sum(list => list.Weight));
        return lists.First(list => (lot -= list.Weight) < 0);
    }
}
