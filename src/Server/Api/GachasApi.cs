using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.Server.World;

namespace Tarvo.Server.Api;

/// <summary>
/// Draws. Each one earns a point of the gacha's ceiling, and enough points buy what luck has refused. The tables travel in answers
/// only, so that they can change at any hour.
/// </summary>
sealed class GachasApi : IApi
{
    /// <summary>What a point of a ceiling that is over turns into.</summary>
    const string PointItem = DefineValue.SHINE_STAR;

    public void Map(ApiRoutes routes)
    {
        routes.UserList("gachas", call => call.State.Get<GachasSection>().Gachas);
        routes.UserList("gacha_ceilings", Ceilings);
        routes.UserList("gacha_ceiling_items", call => call.State.Get<GachasSection>().CeilingItems);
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
        call.RenewGachas();
        var open = Open(call).ToList();
        call.State.Get<GachasSection>().Gachas.ForEach(record => call.RecordOf(record.GachaCode));
        if (call.Bool("exchange_point", false))
            ExchangeOldPoints(call, open);
        call.Master.Set("gacha_masters", open);
        // The client marks what can be drawn for nothing by these alone.
        var codes = open.Select(gacha => gacha.Code).ToHashSet();
        call.Master.Set("gacha_button_masters", call.World.Rows<GachaButtonMaster>().Where(button => codes.Contains(button.GachaCode)));
        call.Master.Set("gacha_item_masters", PickUps(call.World));
        return call.AnswerWhole(
            "m.gacha_masters m.gacha_tab_masters m.gacha_step_masters m.gacha_button_masters m.gacha_pick_masters "
                + "m.gacha_item_masters m.gacha_ceiling_masters m.gacha_ceiling_item_masters m.gacha_ceiling_item_reward_masters "
                + "m.gacha_transition_masters u.gachas u.gacha_ceilings u.gacha_ceiling_items r.items r.gacha_ceilings"
        );
    }

    /// <summary>The screen tells of the featured ones, each once for a gacha and the rarest first; all others stand on the page of the chances.</summary>
    static IEnumerable<GachaItemMaster> PickUps(GameWorld world)
    {
        var gachaOf = world
            .Rows<GachaPickMaster>()
            .DistinctBy(pick => pick.GachaItemGroupCode)
            .ToDictionary(pick => pick.GachaItemGroupCode, pick => world.Get<GachaButtonMaster>(pick.GachaButtonCode).GachaCode);
        return world
            .Rows<GachaItemMaster>()
            .Where(item => item.RecommendAssetName.Length > 0)
            .DistinctBy(item => (gachaOf.GetValueOrDefault(item.GroupCode), item.Rewards[0].ItemCode))
            .OrderBy(item => item.Weight);
    }

    static IEnumerable<GachaMaster> Open(Call call) => call.World.Rows<GachaMaster>().Where(call.IsOpen);

    /// <summary>Points that wait to be turned into items still count here: the client tells how many they were.</summary>
    static IEnumerable<GachaCeilingDTO> Ceilings(Call call)
    {
        var section = call.State.Get<GachasSection>();
        foreach (var ceiling in section.Ceilings)
        {
            var copy = ServerJson.Copy(ceiling);
            copy.Point += section.LeftPoints.GetValueOrDefault(ceiling.GachaCeilingCode);
            yield return copy;
        }
    }

    static void ExchangeOldPoints(Call call, List<GachaMaster> open)
    {
        var section = call.State.Get<GachasSection>();
        foreach (var ceiling in section.Ceilings)
        {
            section.LeftPoints.Remove(ceiling.GachaCeilingCode, out var points);
            if (!call.IsSetBack() && open.All(gacha => gacha.GachaCeilingCode != ceiling.GachaCeilingCode))
                (points, ceiling.Point) = (points + ceiling.Point, 0);
            if (points == 0)
                continue;
            call.Grant(PointItem, points);
            call.Reward.Changed("gacha_ceilings", ceiling);
        }
    }

    static object Pick(Call call)
    {
        var button = call.World.Get<GachaButtonMaster>(call.Text("gacha_button_code"));
        var gacha = OpenOne(call, button.GachaCode);
        var record = call.RecordOf(gacha.Code);
        Refusal.Unless(button.BuyLimit == 0 || record.Count < button.BuyLimit, "このガチャはもう引けません。");
        Refusal.Unless(button.DailyGachaCount == 0 || record.DailyCount < button.DailyGachaCount, "本日はもう引けません。");

        var isDiscounted = call.IsDiscounted(button, record);
        call.Pay(button, isDiscounted);
        var drawn = call.Draw(button);
        record.Count++;
        record.DailyCount++;
        record.LastPickedAtText = record.LastDailyPickedAtText = call.Now.Text();
        if (isDiscounted)
            record.LastDiscountPickedAtText = call.Now.Text();
        if (gacha.GachaCeilingCode.Length > 0)
            CeilingOf(call, gacha).Point += drawn.Count;

        var bonus = call.World.Of<GachaButtonRewardMaster>(row => row.GachaButtonCode, button.Code);
        call.Reward.Set("gacha_result", call.Result(gacha, drawn.Select(item => (As(item.Rewards), item.IsPickUp.Length > 0)), bonus));
        call.Happened(MissionEnum.KIND.EventGacha, drawn.Count, gacha.Code);
        call.User.First("gachas", record);
        return Answer(call, "u.gacha_ceilings r.gacha_result");
    }

    static object Trade(Call call)
    {
        var gacha = OpenOne(call, call.Text("gacha_code"));
        var offer = call.World.Get<GachaCeilingItemMaster>(call.Text("gacha_ceiling_item_code"));
        Refusal.Unless(offer.GachaCeilingCode == gacha.GachaCeilingCode, "このガチャでは交換できません。");
        var ceiling = CeilingOf(call, gacha);
        Refusal.Unless(ceiling.Point >= offer.RequiredPoint, "ポイントが足りません。");
        var taken = call.State.Get<GachasSection>().CeilingItems;
        var record = taken.Find(record => record.GachaCeilingItemCode == offer.Code);
        if (record == null)
            taken.Add(
                record = new GachaCeilingItemDTO
                {
                    Id = taken.Count + 1,
                    GachaCeilingId = ceiling.Id,
                    GachaCeilingItemCode = offer.Code,
                }
            );
        Refusal.Unless(offer.ExchangeLimit == 0 || record.Count < offer.ExchangeLimit, "交換回数の上限に達しています。");

        ceiling.Point -= offer.RequiredPoint;
        record.Count++;
        call.User.Changed("gacha_ceiling_items", record);
        call.User.Changed("gachas", call.State.Get<GachasSection>().Gachas.Where(drawn => drawn.GachaCode == gacha.Code));
        call.Reward.Set("gacha_ceiling_result", call.Result(gacha, [(As(offer.Rewards), true)], []));
        return Answer(call, "u.gacha_ceilings u.gacha_ceiling_items r.gacha_ceiling_result");
    }

    static Envelope Answer(Call call, string parts) =>
        call.Answer("u.gachas u.items u.units u.seals u.collection_book u.gem r.items " + parts);

    /// <summary>Which gacha takes a ticket, and whether it is open.</summary>
    static object FindByTicket(Call call)
    {
        var code = call.World.Get<ItemMaster>(call.Text("item_code")).Code;
        var gachas = call
            .World.Rows<GachaButtonMaster>()
            .Where(button => button.Requires.Any(price => price.ItemCode == code))
            .Select(button => call.World.Find<GachaMaster>(button.GachaCode)!)
            .ToList();
        var gacha = gachas.Find(call.IsOpen) ?? gachas.FirstOrDefault();
        return new GachaTicketDTO { GachaCode = gacha?.Code ?? "", Available = gacha != null && call.IsOpen(gacha) };
    }

    static GachaMaster OpenOne(Call call, string code)
    {
        var gacha = call.World.Get<GachaMaster>(code);
        Refusal.Unless(call.IsOpen(gacha), "このガチャは開催期間外です。");
        call.RenewGachas();
        return gacha;
    }

    static GachaCeilingDTO CeilingOf(Call call, GachaMaster gacha)
    {
        var ceilings = call.State.Get<GachasSection>().Ceilings;
        var ceiling = ceilings.Find(ceiling => ceiling.GachaCeilingCode == gacha.GachaCeilingCode);
        if (ceiling == null)
            ceilings.Add(
                ceiling = new GachaCeilingDTO
                {
                    Id = ceilings.Count + 1,
                    PlayerId = call.State.ID,
                    GachaCeilingCode = gacha.GachaCeilingCode,
                }
            );
        call.User.Changed("gacha_ceilings", ceiling);
        return ceiling;
    }

    static IReadOnlyList<ItemAmountMaster> As(IReadOnlyList<ItemAmountMaster> rewards) => rewards;
}
