using Tarvo.Server.State;
using Tarvo.Server.World;

namespace Tarvo.Server.Api;

/// <summary>The party of each content. Battles are fought with what is stored here.</summary>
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

    /// <summary>Quests share their party, so one with rules may meet a party that doesn't keep them.</summary>
    static object Party(Call call)
    {
        var quest = Quest(call);
        // An all-out battle takes several parties, and finds its first by itself.
        if (!quest.IsAllOutBattle)
            ChangeForRules(call, quest);
        var party = call.PartyFor(quest);
        var broken = BrokenRules(call, quest, party).Select(static rule => $"・{rule.Description}").ToList();
        return broken.Count == 0
            ? party
            : new PartyDTO(party.PartyKindCode, party.Squads, party.PartySeals)
            {
                DialogMessage = string.Join('\n', broken.Prepend("いまのパーティでは出発できません。")),
            };
    }

    /// <summary>
    /// The usual party goes wherever it keeps the rules. Other rules have a party of their own, which begins as the usual one. No rule is
    /// about seals, so the deck stays.
    /// </summary>
    static void ChangeForRules(Call call, QuestMaster quest)
    {
        var (parties, kind) = (call.State.Get<PartiesSection>().Parties, Parties.KindOf(quest.QuestType));
        var (hasRules, ruled) = (quest.RuleCodes.Count > 0, Parties.KindFor(kind, quest.RuleCodes));
        // Who begins where there are rules has no usual party until another quest asks for one.
        if (hasRules && !parties.ContainsKey(kind))
            call.PartyFor(quest).PartyKindCode = ruled;
        var party = call.PartyFor(quest);
        var usual = party.PartyKindCode == kind ? party : parties.GetValueOrDefault(Parties.Aside + kind);
        var next = !hasRules || (usual != null && KeepsRules(call, quest, usual)) ? kind : ruled;
        if (next == party.PartyKindCode)
            return;
        parties[Parties.Aside + party.PartyKindCode] = party;
        var squads =
            parties.Remove(Parties.Aside + next, out var former) && KeepsRules(call, quest, former)
                ? former.Squads
                : (usual ?? call.FirstParty(quest)).Squads;
        parties[kind] = new(next, squads, party.PartySeals);
    }

    /// <summary>What the player is told to mend. A rule that the party keeps would ask for units that are there.</summary>
    static IEnumerable<QuestRuleMaster> BrokenRules(Call call, QuestMaster quest, PartyDTO party) =>
        quest.RuleCodes.Count > 0 && call.MembersOf(party) is { Count: > 0 } members
            ? quest.RuleCodes.Select(call.World.Get<QuestRuleMaster>).Where(rule => !new PartyRules([rule], int.MaxValue).Accept(members))
            : [];

    /// <summary>An empty party does: the editor itself asks for units.</summary>
    static bool KeepsRules(Call call, QuestMaster quest, PartyDTO party) =>
        quest.RuleCodes.Count == 0 || call.MembersOf(party) is not { Count: > 0 } members || PartyRules.Of(call, quest).Accept(members);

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
