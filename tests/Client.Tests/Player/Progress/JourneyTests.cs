/*
 * Checks journeys: which units are away, what a finished journey brings, and how a party is
 * edited. Prepare gives the player three units and two journeys, the first with units 1 and 2 and
 * the second empty. The tests then answer a start, a reset or a completion with JSON built by
 * Journeys and Journey, or edit the party without the server. Most results are read from
 * JourneyModel, whose UsedUnits decide what Away returns.
 */
using Tarvo.Data.DTO;
using Tarvo.Data.Enum;
using Tarvo.Data.Json;
using Tarvo.Model;

namespace Tarvo.Client.Tests.Player;

public sealed class JourneyTests : ProgressTest
{
    void Prepare()
    {
        Tables(
            """
            {
              "unit_masters": [{ "code": "U1" }, { "code": "U2" }, { "code": "U3" }],
              "item_masters": [{ "code": "coin", "name": "コイン" }]
            }
            """
        );
        // Units and their tables come before the journeys, since a journey names its units only by
        // id.
        Get<UnitModel>().SetUnitsAtLogin([Unit(1), Unit(2), Unit(3)]);
        Get<UnitModel>().SetMasters();
        Server.Answers["journeys"] = Journeys(Journey(1, 2, "1", "2"), Journey(2, 0));
        Call(Get<JourneyModel>().Get(false));
    }

    static UnitDTO Unit(int id) =>
        RecordJson.Read<UnitDTO>($$"""{ "id": {{id}}, "unit_code": "U{{id}}", "normal_active_abilities": [{ "level": 1 }] }""");

    static string Journeys(params string[] journeys) => $$$"""{ "user_data": { "journeys": [{{{string.Join(",", journeys)}}}] } }""";

    static string Journey(int id, int status, params string[] units) =>
        $$"""{ "id": {{id}}, "status": {{status}}, "journey_units": [{{string.Join(",", units.Select(unit => $$"""{"unit_id":{{unit}}}"""))}}] }""";

    long[] Away() => [.. Get<JourneyModel>().UsedUnits.Select(unit => unit.Id)];

    [Fact]
    public void Units_are_away_until_their_journey_is_completed()
    {
        Prepare();
        Assert.Equal([1, 2], Away());

        // The answer has only journey 2, yet units 1 and 2 must stay away: starting a journey
        // merges the answer into the list.
        Server.Answers["journeys/2/start"] = Journeys(Journey(2, 1, "3"));
        Assert.True(Call(Get<JourneyModel>().StartJourney(2, [3])));
        Assert.Equal("""{"journey_id":2,"unit_ids":[3]}""", Server.Requests[^1].Text);
        Assert.Equal([1, 2, 3], Away());
        Assert.Equal(JourneyEnum.STATUS.OnJourney, Get<JourneyModel>().GetJourney(2)!.Status);

        // Journey 1 is absent from the answer. It must leave the list, which frees units 1 and 2.
        Server.Answers["journeys/1/complete"] = Journeys(Journey(2, 1, "3"));
        Call(Get<JourneyModel>().CompleteJourney(1, []));
        Assert.Equal([3], Away());
        Assert.Null(Get<JourneyModel>().GetJourney(1));
    }

    [Fact]
    public void New_offers_replace_those_on_the_board()
    {
        Prepare();
        // Journey 2 isn't in the answer and must vanish, while journey 1, which is still running,
        // stays.
        Server.Answers["journeys/reset"] = Journeys(Journey(1, 2, "1", "2"), Journey(3, 0));
        var scene = Get<Model.Journey.SceneModel>();
        Assert.True(Call(scene.ResetJourney()));
        Assert.Equal([1, 3], scene.Journeys.Select(journey => journey.Id));
    }

    [Theory]
    [InlineData("[]", 0)]
    [InlineData("""[{ "drops": [{ "item_holder_unit_code": "U2", "main_icon": { "item_code": "coin" } }] }]""", 1)]
    public void Each_unit_shows_what_it_brought(string results, int count)
    {
        Prepare();
        Server.Answers["journeys/1/complete"] =
            $$"""{ "user_data": { "journeys": [], "items": [{ "item_code": "coin", "quantity": 9 }] }, "reward": { "quest_result": {{results}} } }""";
        // Units 1 and 2 in this order, so party[1] is the holder "U2" named in the drop.
        var party = Get<UnitModel>().Units.Take(2).ToArray();

        var result = Call(Get<JourneyModel>().CompleteJourney(1, party))!;

        // A unit that brought nothing still has an entry, with an empty list. In the case without
        // results this holds for both units.
        Assert.Empty(result.RewardDic[party[0].UnitMaster]);
        Assert.Equal(
            Enumerable.Repeat("コイン", count),
            result.RewardDic[party[1].UnitMaster].Select(drop => drop.MainIcon.ItemMaster!.Name)
        );
        // The quantity comes from user_data, not from the drops, so it is 9 in both cases.
        Assert.Equal(9, Get<ItemModel>().GetItemByCode("coin")!.Quantity);
    }

    [Fact]
    public void Units_change_places_in_the_party_that_is_being_edited()
    {
        Prepare();
        var journeys = Get<JourneyModel>();
        var units = Get<UnitModel>().Units;

        journeys.SetSelectedJourney(journeys.Journeys[0], true);
        // The party has four places, and 0 marks an empty one. While a journey is edited its own
        // units don't count as away, so they can be chosen again.
        Assert.Equal([1, 2, 0, 0], journeys.EditJourneyUnits);
        Assert.Empty(Away());

        // Unit 1 moves from place 0 to 3, giving [0, 2, 0, 1]. Unit 3 then takes the place of unit
        // 2: [0, 3, 0, 1]. At last unit 3 goes to place 3, where unit 1 stands, and the two swap:
        // [0, 1, 0, 3].
        journeys.SetSelectedUnit(3, units[0]);
        journeys.SetSelectedUnit(1, units[2]);
        journeys.SetSelectedUnit(3, units[2]);
        Assert.Equal([0, 1, 0, 3], journeys.EditJourneyUnits);
        journeys.SetSelectedUnit(1, null);
        Assert.Equal([0, 0, 0, 3], journeys.EditJourneyUnits);

        // Selecting the journey without editing drops the changes: units 1 and 2 are away again.
        journeys.SetSelectedJourney(journeys.Journeys[0], false);
        Assert.Equal([1, 2], Away());
        journeys.ResetEditJourneyUnits(false);
        Assert.Empty(journeys.EditJourneyUnits);
    }
}
