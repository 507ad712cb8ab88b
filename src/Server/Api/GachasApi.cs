/*
 * Lists the open gachas, draws from them, and trades ceiling points for chosen items. Points and
 * trades are stored per period, under a code and the gacha's beginning, so a gacha that returns
 * with a new beginning starts a new count. Pick adds points to the running period and Trade spends
 * them from it. Points of past periods stay in place until List is asked to exchange them:
 * Exchanged then records how many have been turned into items, and OldPoints is the difference
 * between the two.
 */
using Tarvo.Server.Calls;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.Server.World;

namespace Tarvo.Server.Api;

/// <summary>
/// Gachas. Each draw earns a point towards the gacha's ceiling, and enough points buy what the player hasn't drawn. The tables are sent
/// only in answers, so that they can change at any hour.
/// </summary>
sealed class GachasApi : IApi
{
    /// <summary>What each point turns into when its period is over.</summary>
    const string PointItem = DefineValue.SHINE_STAR;

    public void Map(ApiRoutes routes)
    {
        routes.UserList("gachas", call => call.Drawn());
        // The filter matters to CeilingOf, which reads the stored points under this code without
        // checking that there are any.
        routes.UserList("gacha_ceilings", call =>
            call.World.Rows<GachaMaster>()
                .Where(gacha => call.State.Get<GachasSection>().Points.ContainsKey(gacha.GachaCeilingCode))
                .Select(gacha => CeilingOf(call, gacha))
        );
        routes.UserList("gacha_ceiling_items", Trades);
        routes.Get("gachas", List);
        routes.Post("gachas/multiple_pick", Pick);
        routes.Post("gachas/point_trade", Trade);
        routes.Get("gachas/find_gacha", FindByTicket);
        routes.Get("gachas/logs", call =>
        {
            call.User.Set("gacha_item_logs", call.State.Get<GachasSection>().History);
            return call.Answer("u.gacha_item_logs");
        });
    }

    static object List(Call call)
    {
        // The list is fixed here because it is used twice below, as the gacha table and as the
        // filter for the buttons.
        var open = Open(call).ToList();
        // The exchange happens only on request and before the answer is put together, so that its
        // items and ceilings are included.
        if (call.Bool("exchange_point", false))
            ExchangeOldPoints(call);
        call.Master.Set("gacha_masters", open);
        // Clients mark free draws from these tables alone.
        var codes = open.Select(gacha => gacha.Code).ToHashSet();
        call.Master.Set("gacha_button_masters", call.World.Rows<GachaButtonMaster>().Where(button => codes.Contains(button.GachaCode)));
        call.Master.Set("gacha_item_masters", PickUps(call.World));
        return call.AnswerWhole(
            "m.gacha_masters m.gacha_tab_masters m.gacha_step_masters m.gacha_button_masters m.gacha_pick_masters "
                + "m.gacha_item_masters m.gacha_ceiling_masters m.gacha_ceiling_item_masters m.gacha_ceiling_item_reward_masters "
                + "m.gacha_transition_masters u.gachas u.gacha_ceilings u.gacha_ceiling_items r.items r.gacha_ceilings"
        );
    }

    /// <summary>The featured items for the screen, each once per gacha, rarest first. The page of the chances lists all others.</summary>
    static IEnumerable<GachaItemMaster> PickUps(GameWorld world)
    {
        // Several buttons may pick from the same group, and a repeated key would make ToDictionary
        // throw. The first pick row decides which gacha a group belongs to.
        var gachaOf = world
            .Rows<GachaPickMaster>()
            .DistinctBy(pick => pick.GachaItemGroupCode)
            .ToDictionary(pick => pick.GachaItemGroupCode, pick => world.Get<GachaButtonMaster>(pick.GachaButtonCode).GachaCode);
        // An item counts as the same if its first reward is the same, so each row needs at least
        // one reward. A group without a pick row has no gacha, and its items are told apart by
        // that reward alone. A lower weight means a rarer item, hence the ascending order.
        return world
            .Rows<GachaItemMaster>()
            .Where(item => item.RecommendAssetName.Length > 0)
            .DistinctBy(item => (gachaOf.GetValueOrDefault(item.GroupCode), item.Rewards[0].ItemCode))
            .OrderBy(item => item.Weight);
    }

    static IEnumerable<GachaMaster> Open(Call call) => call.World.Rows<GachaMaster>().Where(call.IsOpen);

    /// <summary>Includes points that are about to be turned into items, since the client shows how many they were.</summary>
    static GachaCeilingDTO CeilingOf(Call call, GachaMaster gacha) =>
        new()
        {
            Id = gacha.Id,
            PlayerId = call.State.ID,
            GachaCeilingCode = gacha.GachaCeilingCode,
            Point =
                Math.Max(0, OldPoints(call, gacha).Sum(time => time.Left))
                + (call.IsOpen(gacha) ? call.State.Get<GachasSection>().Points[gacha.GachaCeilingCode, gacha.BeginningAtText] : 0),
        };

    /// <summary>
    /// What is left of each past period's points. Negative if the player spent points after a look at a later date had turned them into
    /// items.
    /// </summary>
    static List<(string Begin, int Left)> OldPoints(Call call, GachaMaster gacha)
    {
        var section = call.State.Get<GachasSection>();
        // A period counts as old once it has begun, unless it is the running one of an open gacha.
        // With 50 points earned and 30 exchanged, 20 are left; periods with nothing left are
        // dropped.
        return
        [
            .. section
                .Points.GetValueOrDefault(gacha.GachaCeilingCode, [])
                .Where(time => call.Moment.IsWithin(time.Key, "") && !(call.IsOpen(gacha) && time.Key == gacha.BeginningAtText))
                .Select(time => (time.Key, time.Value - section.Exchanged[gacha.GachaCeilingCode, time.Key]))
                .Where(time => time.Item2 != 0),
        ];
    }

    static void ExchangeOldPoints(Call call)
    {
        foreach (var gacha in call.World.Rows<GachaMaster>())
        {
            var old = OldPoints(call, gacha);
            // Periods are added up before anything is granted, so a debt in one reduces what
            // another brings. If the sum is 0 or less, nothing is booked and the debt waits for
            // later points.
            if (old.Sum(time => time.Left) is not (> 0 and var points))
                continue;
            call.Grant(PointItem, points);
            // Books every period, the negative ones too. With 30 and -10 left, 20 items are
            // granted, and adding 30 and -10 to Exchanged brings both periods to 0, so a second
            // request grants nothing.
            foreach (var (begin, left) in old)
                call.State.Get<GachasSection>().Exchanged[gacha.GachaCeilingCode, begin] += left;
            // Read after the booking, so the old periods add nothing to these points.
            call.Reward.Changed("gacha_ceilings", CeilingOf(call, gacha));
        }
    }

    /// <summary>
    /// Covers closed gachas as well, but only offers that have been taken at least once in the
    /// period of the gacha's current beginning.
    /// </summary>
    static IEnumerable<GachaCeilingItemDTO> Trades(Call call) =>
        call
            .World.Rows<GachaMaster>()
            .Where(gacha => gacha.GachaCeilingCode.Length > 0)
            .SelectMany(gacha =>
                call.World.Of<GachaCeilingItemMaster>(row => row.GachaCeilingCode, gacha.GachaCeilingCode)
                    .Select(offer => TradeOf(call, gacha, offer))
            )
            .Where(trade => trade.Count > 0);

    static GachaCeilingItemDTO TradeOf(Call call, GachaMaster gacha, GachaCeilingItemMaster offer) =>
        new()
        {
            Id = call.World.IDOf(offer),
            GachaCeilingId = gacha.Id,
            GachaCeilingItemCode = offer.Code,
            Count = call.State.Get<GachasSection>().Trades[offer.Code, gacha.BeginningAtText],
        };

    static object Pick(Call call)
    {
        var button = call.World.Get<GachaButtonMaster>(call.Text("gacha_button_code"));
        var gacha = OpenOne(call, button.GachaCode);
        var record = call.RecordOf(gacha);
        // A limit of 0 means no limit. The count belongs to the gacha, so its buttons share it:
        // with a limit of 3, a count of 2 still passes and 3 is refused.
        Refusal.Unless(button.BuyLimit == 0 || record.Count < button.BuyLimit, "このガチャはもう引けません。");
        Refusal.Unless(button.DailyGachaCount == 0 || record.DailyCount < button.DailyGachaCount, "本日はもう引けません。");

        // Payment comes after the limits and before the draw, so a price that is refused leaves
        // neither items nor a count.
        call.Pay(button);
        var drawn = call.Draw(button);
        // One press counts once, however many items it draws.
        record.Count++;
        call.Tallies[gacha.Code, call.Today]++;
        record.LastPickedAtText = record.LastDailyPickedAtText = call.Moment.Text();
        if (gacha.GachaCeilingCode.Length > 0)
        {
            // Points go by the items drawn: a press that draws ten adds 10 here, but only 1 to the
            // counts above.
            call.State.Get<GachasSection>().Points[gacha.GachaCeilingCode, gacha.BeginningAtText] += drawn.Count;
            call.User.Changed("gacha_ceilings", CeilingOf(call, gacha));
        }

        var bonus = call.World.Of<GachaButtonRewardMaster>(row => row.GachaButtonCode, button.Code);
        call.Reward.Set("gacha_result", call.Result(gacha, drawn.Select(item => (As(item.Rewards), item.IsPickUp.Length > 0)), bonus));
        call.Happened(MissionEnum.KIND.EventGacha, drawn.Count, gacha.Code);
        // The record is fetched again, now that today's tally has changed.
        call.User.First("gachas", call.RecordOf(gacha));
        return Answer(call, "u.gacha_ceilings r.gacha_result");
    }

    static object Trade(Call call)
    {
        var gacha = OpenOne(call, call.Text("gacha_code"));
        var offer = call.World.Get<GachaCeilingItemMaster>(call.Text("gacha_ceiling_item_code"));
        // Without this check, points of one ceiling could buy the offers of another.
        Refusal.Unless(offer.GachaCeilingCode == gacha.GachaCeilingCode, "このガチャでは交換できません。");
        var section = call.State.Get<GachasSection>();
        var points = section.Points[gacha.GachaCeilingCode, gacha.BeginningAtText];
        Refusal.Unless(points >= offer.RequiredPoint, "ポイントが足りません。");
        var taken = section.Trades[offer.Code, gacha.BeginningAtText];
        // As with draws, 0 means no limit. Trades are counted per offer and period.
        Refusal.Unless(offer.ExchangeLimit == 0 || taken < offer.ExchangeLimit, "交換回数の上限に達しています。");

        // Only the running period pays: 300 points and a price of 200 leave 100. Nothing is
        // written until all checks have passed.
        section.Points[gacha.GachaCeilingCode, gacha.BeginningAtText] = points - offer.RequiredPoint;
        section.Trades[offer.Code, gacha.BeginningAtText] = taken + 1;
        call.User.Changed("gacha_ceilings", CeilingOf(call, gacha));
        call.User.Changed("gacha_ceiling_items", TradeOf(call, gacha, offer));
        call.User.Changed("gachas", call.Drawn().Where(drawn => drawn.GachaCode == gacha.Code));
        // The traded item is shown like a draw of a single featured item, without a bonus.
        call.Reward.Set("gacha_ceiling_result", call.Result(gacha, [(As(offer.Rewards), true)], []));
        return Answer(call, "u.gacha_ceilings u.gacha_ceiling_items r.gacha_ceiling_result");
    }

    /// <summary>
    /// The parts that a draw or a trade may change; the space at the end separates them from those
    /// that the caller adds.
    /// </summary>
    static Envelope Answer(Call call, string parts) =>
        call.Answer("u.gachas u.items u.units u.seals u.collection_book u.gem r.items " + parts);

    /// <summary>Finds the gacha that takes a ticket, and whether it is open.</summary>
    static object FindByTicket(Call call)
    {
        var code = call.World.Get<ItemMaster>(call.Text("item_code")).Code;
        var gachas = call
            .World.Rows<GachaButtonMaster>()
            .Where(button => button.Requires.Any(price => price.ItemCode == code))
            .Select(button => call.World.Find<GachaMaster>(button.GachaCode)!)
            .ToList();
        // An open gacha is preferred. Otherwise the first that takes the ticket is named as
        // unavailable, and if there is none, the code is empty.
        var gacha = gachas.Find(call.IsOpen) ?? gachas.FirstOrDefault();
        return new GachaTicketDTO { GachaCode = gacha?.Code ?? "", Available = gacha != null && call.IsOpen(gacha) };
    }

    /// <summary>
    /// Pick and Trade both get their gacha here, so neither works outside its period.
    /// </summary>
    static GachaMaster OpenOne(Call call, string code)
    {
        var gacha = call.World.Get<GachaMaster>(code);
        Refusal.Unless(call.IsOpen(gacha), "このガチャは開催期間外です。");
        return gacha;
    }

    /// <summary>
    /// Returns the same list, typed as the interface. Tuples in a sequence don't convert by their
    /// elements, so the type must fit before the tuple is made.
    /// </summary>
    static IReadOnlyList<ItemAmountMaster> As(IReadOnlyList<ItemAmountMaster> rewards) => rewards;
}
