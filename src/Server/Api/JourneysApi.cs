/*
 * Runs the journeys on the player's board: listing, sending units out, calling them back, bringing
 * home the finds and exchanging the offers. Handlers get their journey through Find, or through
 * Free if it must not have started yet. Start writes the units, the status and the time; Complete
 * accepts only a finished journey, draws the drops, hands them out through Bring and puts another
 * journey in its place. Calls that change one journey end in Answer, while Reset and Complete
 * touch the board and build their own answers.
 */
using Tarvo.Server.Calls;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.Server.World;
using Kind = Tarvo.Data.Master.ItemMaster.ITEM_KIND;
using Status = Tarvo.Data.Enum.JourneyEnum.STATUS;

namespace Tarvo.Server.Api;

/// <summary>Journeys: up to four units leave for some hours and bring something home.</summary>
sealed class JourneysApi : IApi
{
    /// <summary>The chance of finding the featured item, in per cent. A huge success always finds it.</summary>
    const int FeaturedChance = 40;

    public void Map(ApiRoutes routes)
    {
        routes.UserList("journeys", call => call.JourneyBoard());
        routes.Get("journeys", call => call.AnswerWhole("u.journeys u.gem"));
        routes.Post("journeys/reset", Reset);
        routes.Post("journeys/{id}/start", Start);
        routes.Post("journeys/{id}/cancel", call =>
        {
            var journey = Find(call);
            Refusal.Unless(journey.Status == Status.OnJourney, "このおつかいは中止できません。");
            Journeys.CallBack(journey);
            return Answer(call, journey);
        });
        routes.Post("journeys/{id}/auto_set_parties", call =>
        {
            // The automatic choice only fills the places. The journey stays free until Start is
            // called with the units.
            var journey = Free(call);
            Journeys.SetUnits(journey, Journeys.BestUnits(call, journey));
            return Answer(call, journey);
        });
        routes.Post("journeys/{id}/complete", Complete);
    }

    static object Start(Call call)
    {
        // A 0 among the ids is an empty place: [12, 0, 7] sends units 12 and 7.
        var (journey, ids, units) = (Free(call), call.Longs("unit_ids"), call.State.Get<UnitsSection>().Units);
        var sent = ids.FindAll(id => id != 0);
        // The limit counts places, empty ones included, while the tests for at least one unit and
        // for repeats look at the units really sent.
        Refusal.Unless(
            sent.Count > 0 && ids.Count <= DefineValue.JOURNEY_MAX_ORGANIZE_UNIT && sent.Distinct().Count() == sent.Count,
            "おつかいに出るユニットを選んでください。"
        );
        Refusal.Unless(sent.TrueForAll(id => units.Exists(unit => unit.Id == id)), "そのユニットは見つかりません。");
        Refusal.Unless(!call.UnitsAway().Overlaps(sent), "すでにおつかいに出ているユニットがいます。");
        // Gets the list with its zeros, so that units keep the places the player gave them.
        Journeys.SetUnits(journey, ids);
        journey.Status = Status.OnJourney;
        journey.StartTimeText = call.Moment.Text();
        return Answer(call, journey);
    }

    static object Complete(Call call)
    {
        var journey = Find(call);
        Refusal.Unless(journey.Status == Status.Complete, "おつかいはまだ終わっていません。");
        var (row, units) = (call.World.Find<JourneyMaster>(journey.JourneyCode)!, call.State.Get<UnitsSection>().Units);
        // Places whose unit is no longer found among the player's units, empty ones included, give
        // null and drop out here.
        var travellers = journey.JourneyUnits.Select(place => units.Find(unit => unit.Id == place.UnitId)).OfType<UnitDTO>().ToList();
        var isHuge = Journeys.IsHugeSuccess(call, journey, travellers);

        // Each unit looks for everything. The one that finds the featured item is drawn at random.
        var (drops, surplus) = (new List<RewardItem2DTO>(), 0);
        // Each pair of unit and drop has its own chance: Next(100) gives 0 to 99, so a rate of 30
        // succeeds for 0 to 29. A huge success doubles the amounts but not the chances.
        foreach (var unit in travellers)
        foreach (var drop in call.World.Of<JourneyDropItemMaster>(drop => drop.GroupCode, row.DropItemGroupCode))
            if (call.Random.Next(100) < drop.DropRate)
                drops.Add(Bring(call, unit, drop, isHuge ? 2 : 1, ref surplus));
        if (
            call.World.Find<JourneyDropItemMaster>(journey.FeaturedDropItemCode) is { } featured
            && (isHuge || call.Random.Next(100) < FeaturedChance)
        )
        {
            // The amount is taken once even in a huge success, whose advantage here is that the
            // item is certain.
            var found = Bring(call, travellers[call.Random.Next(travellers.Count)], featured, 1, ref surplus);
            found.IsFeaturedItem = true;
            drops.Add(found);
        }

        // Points that became coins are listed as coins only.
        drops.RemoveAll(static drop => drop.MainIcon is { ItemCode: PerkContent.JourneyExpItem, Quantity: 0 });
        // The surplus of all units is exchanged in one go, after the last call of Bring that can
        // add to it.
        call.ExchangePerkPoints(surplus);
        // Comes after the units, drops and featured item have been read from the journey, since it
        // gives way to another here.
        Journeys.Replace(call, journey);
        // The same drops are told twice, in the player's data and as the quest result, so both
        // must be built from the list after the empty entries have been removed.
        call.User.Set(
            "journey_result",
            new JourneyResultDTO
            {
                IsHugeSuccess = isHuge,
                RewardItems =
                [
                    .. drops.Select(drop => new JourneyResultRewardDTO
                    {
                        ItemCode = drop.MainIcon.ItemCode,
                        ItemAmount = drop.MainIcon.Quantity,
                        UnitCode = drop.ItemHolderUnitCode,
                    }),
                ],
            }
        );
        call.Reward.Changed("quest_result", new QuestResultDTO { Drops = drops });
        call.Touch("journeys");
        return call.RewardAnswer("u.journeys u.journey_result r.quest_result r.perk_point_exchange_result");
    }

    /// <summary>Perk points are for the unit that found them, everything else for the player.</summary>
    /// <param name="surplus">Perk points that the units had no room for.</param>
    static RewardItem2DTO Bring(Call call, UnitDTO unit, JourneyDropItemMaster drop, int times, ref int surplus)
    {
        // Returns the icon for the result list and adds to surplus instead of setting it, because
        // one total runs through all calls.
        var (amount, why) = (drop.ItemAmount * times, RewardItem2DTO.DropKind.Drop);
        RewardItem2DTO icon;
        if (call.World.Get<ItemMaster>(drop.ItemCode).Kind == Kind.JourneyPerkExp)
        {
            // The icon shows only what the unit could take. If 20 of 50 points find no room, it
            // shows 30 and the surplus grows by 20; a unit without any room gives an icon of 0,
            // which Complete removes.
            var left = call.AddPerkPoints(unit, amount);
            surplus += left;
            icon = new RewardItem2DTO(new RewardItemPartDTO { ItemCode = drop.ItemCode, Quantity = amount - left }) { Kind = why };
        }
        else
            icon = new RewardItem2DTO(call.GrantQuietly(drop.ItemCode, amount).Icon) { Kind = why };
        icon.ItemHolderUnitCode = unit.UnitCode;
        return icon;
    }

    static object Reset(Call call)
    {
        // FindAll makes a list of its own, so replacing journeys doesn't disturb the loop below.
        // The price is charged once, however many journeys are waiting, and not at all if there
        // are none.
        var waiting = call.JourneyBoard().FindAll(journey => !journey.IsOnJourney);
        Refusal.Unless(waiting.Count > 0, "更新できるおつかいがありません。");
        call.ChargeGems(DefineValue.JOURNEY_RESET_REQUIRE_GEM);
        foreach (var journey in waiting)
            Journeys.Replace(call, journey);
        return call.AnswerWhole("u.journeys u.gem");
    }

    static Envelope Answer(Call call, JourneyDTO journey)
    {
        call.User.Changed("journeys", journey);
        return call.Answer("u.journeys u.gem");
    }

    /// <summary>
    /// For steps that are allowed only before departure, such as choosing units.
    /// </summary>
    static JourneyDTO Free(Call call)
    {
        var journey = Find(call);
        Refusal.Unless(!journey.IsOnJourney, "このおつかいはすでにはじまっています。");
        return journey;
    }

    /// <summary>
    /// Searches only this player's board, so an id from anywhere else is refused as not found.
    /// </summary>
    static JourneyDTO Find(Call call)
    {
        var id = call.Long("journey_id");
        var journey = call.JourneyBoard().Find(journey => journey.Id == id);
        Refusal.Unless(journey != null, "このおつかいは見つかりません。");
        return journey;
    }
}
