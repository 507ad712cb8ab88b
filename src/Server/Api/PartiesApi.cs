using Tarvo.Server.Calls;
using Tarvo.Server.World;

namespace Tarvo.Server.Api;

/// <summary>The party for each kind of content, with which battles are fought.</summary>
sealed class PartiesApi : IApi
{
    public void Map(ApiRoutes routes)
    {
        routes.Get("parties", Party);
        routes.Parting("parties/set_parties", SetSquads);
        routes.Parting("parties/set_deck", SetDeck);
        routes.Post("parties/auto_set_parties", ChooseSquads);
        routes.Post("parties/auto_set_deck", ChooseDeck);
    }

    /// <summary>Returns the party for a quest. Quests share their party, so it may break the rules of this one.</summary>
    static object Party(Call call)
    {
        var quest = Quest(call);
        // An all-out battle takes several parties anyway, and has no separate ones for its rules.
        var party = quest.IsAllOutBattle ? call.PartyFor(quest) : call.ChoosePartyFor(quest);
        var broken = call.BrokenRules(quest, party).Select(static rule => $"・{rule.Description}").ToList();
        return broken.Count == 0
            ? party
            : new PartyDTO(party.PartyKindCode, party.Squads, party.PartySeals)
            {
                DialogMessage = string.Join('\n', broken.Prepend("いまのパーティでは出発できません。")),
            };
    }

    static object SetSquads(Call call)
    {
        var party = call.PartyFor(Quest(call));
        party.Squads = call.Squads("squads");
        return party;
    }

    static object SetDeck(Call call)
    {
        var party = call.PartyFor(Quest(call));
        party.PartySeals = call.Deck("party_seals");
        return party;
    }

    static object ChooseSquads(Call call)
    {
        var (quest, party) = (Quest(call), call.PartyFor(Quest(call)));
        var element = call.Enum<UnitEnum.ELEMENT>("attribute_kind", UnitEnum.ELEMENT.All);
        party.Squads = PartyBuilder.Squads(call, quest, element, withSubs: true, call.Bool("extra_squad", false));
        return party;
    }

    static object ChooseDeck(Call call)
    {
        var party = call.PartyFor(Quest(call));
        var kept = call.Deck("current_deck");
        party.PartySeals = PartyBuilder.Deck(call, Quest(call), call.Int("kind", -1), kept);
        return party;
    }

    static QuestMaster Quest(Call call) => call.World.Get<QuestMaster>(call.Text("quest_code"));
}
