/*
 * Runs the errands of a simulated player: it claims rewards, sends units on journeys, draws from
 * gachas and spends coins. The methods act through Post and Get, and consult World for the game's
 * tables and Peek, Has and Won for the player's state. A null from Post is the sign to stop
 * repeating a request. DrawForFree and Draw both go through Pick, which also keeps the count of
 * draws.
 */
namespace Tarvo.Progress;

/// <summary>Collects rewards, draws and shops.</summary>
partial class Life
{
    async Task Collect()
    {
        // The second round claims what became due only through the rewards of the first.
        for (var round = 0; round < 2; round++)
        {
            foreach (var category in World.Rows<MissionCategoryMaster>().Select(row => row.Code).ToList())
                await Post("missions/complete_all", new { category_code = category });
            // Asks again until an answer is null, so presents beyond one request's share are
            // received too.
            while (await Post("presents/receive_all", new { mission_category_code = "", order_type = "asc" }) != null) { }
        }

        // Read once, after the missions and presents; the two loops below both choose by it.
        var won = Won();
        // Asks only for groups with a won quest and at least one achievement row, and repeats the
        // request for a group until it yields null.
        foreach (
            var group in World
                .Rows<QuestMaster>()
                .Where(quest => won.Contains(quest.Code))
                .Select(quest => quest.QuestGroupCode)
                .Distinct()
                .Where(group => World.Of<QuestGroupAchievementMaster>(row => row.QuestGroupCode, group).Count > 0)
                .ToList()
        )
            while (await Post("quests/receive_saint_box", new { quest_group_code = group }) != null) { }
        // A stage qualifies when all its quests are won. One without any content rows qualifies as
        // well, because All is true for an empty list.
        foreach (
            var stage in World
                .Rows<QuestStageMaster>()
                .Where(stage =>
                    World.Of<QuestStageContentMaster>(row => row.QuestStageCode, stage.Code).All(row => won.Contains(row.QuestCode))
                )
                .ToList()
        )
            await Post("quests/receive_stage_reward", new { quest_stage_code = stage.Code });
        foreach (var points in World.Rows<ContentsPointMaster>().ToList())
            await Post("events/receive_point_reward", new { contents_point_code = points.Code });
        // Uses at most five at once, and only below 300 stamina: of 3 it takes 3, of 8 it takes 5.
        if (Has(Codes.StaminaBread) is var bread and > 0 && Stamina < 300)
            await Post("shops/add_stamina_by_item", new { item_code = Codes.StaminaBread, count = Math.Min(bread, 5) });
    }

    async Task Travel()
    {
        await Get("journeys");
        foreach (var journey in Peek<JourneysSection>().Journeys.Where(journey => journey.Status == JourneyEnum.STATUS.Complete).ToList())
            await Post($"journeys/{journey.Id}/complete", new { journey_id = journey.Id });
        // The state is read again after the completions, so a journey that they ended can start
        // anew in the same visit. The longest are staffed first.
        foreach (
            var journey in Peek<JourneysSection>()
                .Journeys.Where(journey => !journey.IsOnJourney)
                .OrderByDescending(journey => World.Get<JourneyMaster>(journey.JourneyCode).Time)
                .ToList()
        )
        {
            await Post($"journeys/{journey.Id}/auto_set_parties", new { journey_id = journey.Id });
            // Looks the journey up again by its ID, because its units were chosen only by the
            // request just before.
            var units = Peek<JourneysSection>().Journeys.First(other => other.Id == journey.Id).JourneyUnits.Select(unit => unit.UnitId);
            await Post($"journeys/{journey.Id}/start", new { journey_id = journey.Id, unit_ids = units.ToArray() });
        }
    }

    async Task DrawForFree()
    {
        await Get("gachas?exchange_point=True");
        foreach (var button in World.Rows<GachaButtonMaster>().ToList())
        {
            var free = button.FirstRequires.Any(price => price.ItemAmount == 0);
            // A free button that resets is tried at each visit. One without reset times is tried
            // only once, as Add returns false for a code already in the set.
            if (free && (button.ResetTimeStrings.Length > 0 || _known.Add(button.Code)))
                await Pick(button.Code, button.Code.EndsWith("x10", StringComparison.Ordinal) ? 10 : 1);
            else if (button.Requires.Count == 0 && !free)
                for (var time = 0; time < Math.Max(1, button.DailyGachaCount); time++)
                    await Pick(button.Code, 1);
        }
    }

    async Task Draw()
    {
        // Each star ticket pays for a single draw, until none is left or a draw fails.
        while (Has(Lotteries.StarTicket) > 0 && await Pick(GachaContent.ButtonOf("gacha_0007", 1), 1)) { }
        // Goes on while either ten tickets or 1200 gems are left. The second gacha is tried only
        // if the first refuses; if both do, the return prevents an endless loop.
        while (Has(Codes.GachaTicket) >= 10 || Has(Codes.FreeGem) >= 1200)
            if (
                !await Pick(GachaContent.ButtonOf("gacha_0002", 10), 10)
                && !await Pick(GachaContent.ButtonOf(GachaContent.Everybody, 10), 10)
            )
                return;
        foreach (var gacha in World.Rows<GachaMaster>())
        {
            // Finds the trade that costs exactly the points for a hero. A gacha without one is
            // skipped, and at most one trade per gacha is made in a visit.
            var offer = World
                .Rows<GachaCeilingItemMaster>()
                .FirstOrDefault(row => row.GachaCeilingCode == gacha.GachaCeilingCode && row.RequiredPoint == GachaContent.PointsForHero);
            if (offer != null && Peek<GachasSection>().Points[gacha.GachaCeilingCode, gacha.BeginningAtText] >= offer.RequiredPoint)
                await Post("gachas/point_trade", new { gacha_code = gacha.Code, gacha_ceiling_item_code = offer.Code });
        }
    }

    async Task<bool> Pick(string button, int draws)
    {
        // A drawless player fails here before any request, which also ends the loops in Draw.
        if (_manner == Manner.Drawless)
            return false;
        if (await Post("gachas/multiple_pick", new { gacha_button_code = button }) == null)
            return false;
        // Only successful draws from gachas under a "heroes" tab are counted. The number is the
        // caller's, so it must match what the button draws.
        if (World.Get<GachaMaster>(World.Get<GachaButtonMaster>(button).GachaCode).GachaTabCode.Contains("heroes"))
            _draws += draws;
        return true;
    }

    /// <summary>Buys whatever is free, and whatever costs coins that nothing else takes. Gems are for draws.</summary>
    async Task Shop()
    {
        await Get("shops/shop_list");
        // Goods qualify if no price asks for gems, unless the amount is zero, and if they give
        // more than titles and home backgrounds. Those with units or star tickets come first, then
        // gacha tickets, then the rest, so that shared coins go to them in this order. Each is
        // bought singly, at most ten times or as far as the stock goes: a stock of 3 allows three.
        // What the player has is checked against the prices before each purchase, and a null
        // answer moves on to the next goods.
        foreach (
            var goods in World
                .Rows<ShopItemMaster>()
                .Select(row =>
                    (
                        row.Code,
                        row.Stock,
                        Price: World.Of<ShopCurrencyMaster>(price => price.ShopItemCode, row.Code),
                        Gives: World.Of<ShopRewardItemMaster>(gift => gift.ShopItemCodeText, row.Code)
                    )
                )
                .Where(goods =>
                    goods.Price.All(price => price.ItemAmount == 0 || price.ItemCode != Codes.FreeGem && price.ItemCode != Codes.PaidGem)
                )
                .Where(goods => goods.Gives.Any(gift => !gift.ItemCode.Contains("title") && !gift.ItemCode.Contains("home_bg")))
                .OrderBy(goods =>
                    goods.Gives.Any(gift => gift.ItemCode.StartsWith("item_unit") || gift.ItemCode == Lotteries.StarTicket) ? 0
                    : goods.Gives.Any(gift => gift.ItemCode == Codes.GachaTicket) ? 1
                    : 2
                )
                .ToList()
        )
            for (
                var count = 0;
                count < Math.Min(10, goods.Stock) && goods.Price.All(price => Has(price.ItemCode) >= price.ItemAmount);
                count++
            )
                if (
                    await Post(
                        "shops/purchase_item",
                        new
                        {
                            shop_item_code = goods.Code,
                            quantity = 1,
                            is_random = false,
                        }
                    ) == null
                )
                    break;
    }
}
