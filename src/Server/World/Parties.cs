using Tarvo.Data.Json;
using Tarvo.Server.Calls;
using Tarvo.Server.State;

namespace Tarvo.Server.World;

/// <summary>The player's parties, and the checks for parties that clients send.</summary>
public static class Parties
{
    /// <summary>The prefix for the code of a party that was set aside for another one.</summary>
    const string Aside = "aside_";

    const string Usual = "quest";

    /// <summary>Returns the party for the quest: the stored one for its content, or else a first proposal, which is then stored.</summary>
    public static PartyDTO PartyFor(this Call call, QuestMaster quest)
    {
        var (parties, kind) = (call.State.Get<PartiesSection>().Parties, KindOf(quest.QuestType));
        if (call.SpentIn(quest).Count > 0 && parties.TryGetValue(PartiesSection.Later, out var later))
            return later;
        if (!parties.TryGetValue(kind, out var party))
            return parties[kind] = call.FirstParty(quest);
        // The stored party may be for other rules: those of the quest that the client requested last.
        var isForOtherRules = party.PartyKindCode != kind && party.PartyKindCode != CodeFor(kind, quest.RuleCodes);
        return isForOtherRules ? call.ChoosePartyFor(quest) : party;
    }

    /// <summary>
    /// Switches to the party for the quest: the usual one if it keeps the quest's rules, or else one for these rules, which starts as a
    /// copy of the usual one. No rule is about seals, so the deck stays.
    /// </summary>
    public static PartyDTO ChoosePartyFor(this Call call, QuestMaster quest)
    {
        var (parties, kind) = (call.State.Get<PartiesSection>().Parties, KindOf(quest.QuestType));
        var (party, usual) = (parties.GetValueOrDefault(kind), call.KeptParty(kind, []));
        var code = usual != null && KeepsRules(call, quest, usual) ? kind : CodeFor(kind, quest.RuleCodes);
        if (party?.PartyKindCode == code)
            return party;
        // A copy that the player hasn't changed isn't kept, so that the next one is of the usual party as it is then.
        if (party != null && (party == usual || SquadsOf(party) != SquadsOf(usual)))
            parties[Aside + party.PartyKindCode] = party;
        var next = parties.Remove(Aside + code, out var kept) ? kept : usual ?? call.FirstParty(quest);
        return parties[kind] = new(code, next.Squads, (party ?? next).PartySeals);

        static string? SquadsOf(PartyDTO? party) => party == null ? null : RecordJson.Write(party.Squads);
    }

    /// <summary>
    /// Copies the first party of an all-out battle for the later ones, which consist of the remaining units. The first one stays as it is
    /// for the next challenge.
    /// </summary>
    public static void BeginLaterParty(this Call call, QuestMaster quest)
    {
        var first = call.PartyFor(quest);
        call.State.Get<PartiesSection>().Parties[PartiesSection.Later] = new(first.PartyKindCode, first.Squads, first.PartySeals);
    }

    /// <summary>
    /// Returns the parties that have fought in the present challenge of an all-out battle; none in other quests. Their units and seals are
    /// spent until it is over.
    /// </summary>
    public static IReadOnlyList<AllOutBattlePartyDTO> SpentIn(this Call call, QuestMaster? quest)
    {
        if (quest?.IsAllOutBattle != true)
            return [];
        var battle = call.World.Of<AllOutBattleQuestMaster>(row => row.QuestCode, quest.Code)[0].AllOutBattleCode;
        return call.State.Get<AllOutBattlesSection>().Periods[battle, quest.BeginningAtText]?.Challenge?.Parties ?? [];
    }

    /// <summary>Returns a first proposal for the quest, without storing it.</summary>
    public static PartyDTO FirstParty(this Call call, QuestMaster quest)
    {
        var kind = KindOf(quest.QuestType);
        return new(
            kind,
            // Beginners start with one squad. In contests, all squads fight at once, even where that uses up their units: one after the
            // other, they would achieve less.
            PartyBuilder.Squads(call, quest, UnitEnum.ELEMENT.All, withSubs: kind != Usual, withAce: false),
            PartyBuilder.Deck(call, quest, -1, [])
        );
    }

    /// <summary>Returns the party for these rules, either the current one of its kind or one set aside; null if there is none.</summary>
    public static PartyDTO? KeptParty(this Call call, string kind, IReadOnlyList<string> rules)
    {
        var (parties, code) = (call.State.Get<PartiesSection>().Parties, CodeFor(kind, rules));
        return parties.GetValueOrDefault(kind) is { } party && party.PartyKindCode == code
            ? party
            : parties.GetValueOrDefault(Aside + code);
    }

    /// <summary>Returns the rules that the party breaks, for a message. One about the others would ask for units that are there.</summary>
    public static IEnumerable<QuestRuleMaster> BrokenRules(this Call call, QuestMaster quest, PartyDTO party) =>
        quest.RuleCodes.Count > 0 && call.MembersOf(party) is { Count: > 0 } members
            ? quest.RuleCodes.Select(call.World.Get<QuestRuleMaster>).Where(rule => !new PartyRules([rule], int.MaxValue).Accept(members))
            : [];

    /// <summary>Whether the party keeps the quest's rules. An empty one does, since the editor itself asks for units.</summary>
    static bool KeepsRules(Call call, QuestMaster quest, PartyDTO party) =>
        quest.RuleCodes.Count == 0 || call.MembersOf(party) is not { Count: > 0 } members || PartyRules.Of(call, quest).Accept(members);

    /// <summary>Each unit of the party with the number of its squad.</summary>
    public static List<(PartyRules.Member Member, int Index)> MembersOf(this Call call, PartyDTO party)
    {
        var owned = call.State.Get<UnitsSection>().Units.ToDictionary(unit => unit.Id);
        return
        [
            .. party.Squads.SelectMany(squad =>
                squad
                    .SquadUnits.Where(place => owned.ContainsKey(place.UnitID))
                    .Select(place => (PartyRules.Member.Of(call, owned[place.UnitID]), squad.Index))
            ),
        ];
    }

    /// <summary>Refuses a party that may not enter the quest.</summary>
    public static void CheckEntry(this Call call, QuestMaster quest, PartyDTO party)
    {
        var members = call.MembersOf(party);

        Refusal.Unless(members.Exists(member => member.Index == PartyBuilder.MainSquad), "メインパーティが編成されていません。");
        Refusal.Unless(PartyRules.Of(call, quest).Accept(members), "ルールを満たしていないため出撃できません。");
    }

    /// <summary>The squads that the client sent. Squads 0 to 2 always exist, the fourth only if sent. Refuses impossible ones.</summary>
    public static List<SquadDTO> Squads(this Call call, string parameter)
    {
        var sent = Sent<SquadDTO>(call, parameter);
        var owned = call.State.Get<UnitsSection>().Units.ToDictionary(unit => unit.Id);
        var places = sent.SelectMany(squad => squad.SquadUnits).ToList();
        var units = places.Where(place => place.UnitID != 0).ToList();
        var isSound =
            AreIndexes(sent.Select(squad => squad.Index), 4)
            && sent.All(squad =>
                AreIndexes(squad.SquadUnits.Select(place => place.Index), PartyBuilder.Places)
                && squad.LeaderIndex is >= -1 and < PartyBuilder.Places
            )
            && units.DistinctBy(place => place.UnitID).Count() == units.Count
            && units.All(place =>
                owned.TryGetValue(place.UnitID, out var unit)
                && call.World.Get<UnitMaster>(unit.UnitCode).PositionType == PartyBuilder.RoleOf(place.Index)
            );
        Refusal.Unless(isSound, "この編成は保存できません。");

        return
        [
            .. Enumerable
                .Range(0, 4)
                .Where(index => index != PartyBuilder.AceSquad || sent.Exists(squad => squad.Index == index))
                .Select(index => Whole(index, sent.Find(squad => squad.Index == index))),
        ];
    }

    /// <summary>The deck that the client sent: five places, each with one of the player's seals or empty.</summary>
    public static List<PartyDeckSealDTO> Deck(this Call call, string parameter)
    {
        var sent = Sent<PartyDeckSealDTO>(call, parameter);
        var owned = call.State.Get<SealsSection>().Seals.Select(seal => seal.Id).ToHashSet();
        var seals = sent.Where(place => place.SealID != 0).Select(place => place.SealID).ToList();
        Refusal.Unless(
            AreIndexes(sent.Select(place => place.Index), PartyBuilder.DeckSize)
                && seals.Distinct().Count() == seals.Count
                && seals.TrueForAll(owned.Contains),
            "このデッキは保存できません。"
        );
        return
        [
            .. Enumerable
                .Range(0, PartyBuilder.DeckSize)
                .Select(index => new PartyDeckSealDTO(sent.Find(place => place.Index == index)?.SealID ?? 0, index)),
        ];
    }

    /// <summary>An empty list clears the party, but a missing parameter mustn't.</summary>
    static List<T> Sent<T>(Call call, string parameter)
        where T : class => call.Has(parameter) ? call.Records<T>(parameter) : throw Refusal.BadRequest();

    static SquadDTO Whole(int index, SquadDTO? sent)
    {
        var squad = PartyBuilder.Empty(index);
        if (sent == null)
            return squad;
        squad.UpdateLeaderIndex(sent.LeaderIndex);
        foreach (var place in sent.SquadUnits)
            squad.UpdateUnitID(place.Index, place.UnitID);
        return squad;
    }

    static bool AreIndexes(IEnumerable<int> values, int count)
    {
        var seen = new HashSet<int>();
        return values.All(value => value >= 0 && value < count && seen.Add(value));
    }

    /// <summary>Contests have parties of their own; everything else shares one.</summary>
    public static string KindOf(QuestEnum.TYPE questType) =>
        questType switch
        {
            QuestEnum.TYPE.Tower => "tower",
            QuestEnum.TYPE.Tournament => "tournament",
            QuestEnum.TYPE.DamageRanking => "damage_ranking",
            QuestEnum.TYPE.AllOutBattle => "all_out_battle",
            _ => Usual,
        };

    /// <summary>Returns the code of the party for these rules, which is used if the usual one breaks them.</summary>
    static string CodeFor(string kind, IReadOnlyList<string> rules) => rules.Count == 0 ? kind : $"{kind}_{string.Join(',', rules)}";
}
