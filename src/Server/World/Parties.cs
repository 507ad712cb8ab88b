using Tarvo.Server.Api;
using Tarvo.Server.State;

namespace Tarvo.Server.World;

/// <summary>The parties that a player keeps, and whether what is sent as one can be one.</summary>
public static class Parties
{
    /// <summary>Before the kind of a party that has made room for another.</summary>
    public const string Aside = "aside_";

    const string Usual = "quest";

    /// <summary>The party that fights in the quest: the stored one of its content, or a first proposal, which is stored.</summary>
    public static PartyDTO PartyFor(this Call call, QuestMaster quest)
    {
        var parties = call.State.Get<PartiesSection>().Parties;
        var kind = KindOf(quest.QuestType);
        if (!parties.TryGetValue(kind, out var party))
            parties[kind] = party = call.FirstParty(quest);
        return party;
    }

    /// <summary>A proposal for the quest, which isn't stored.</summary>
    public static PartyDTO FirstParty(this Call call, QuestMaster quest)
    {
        var kind = KindOf(quest.QuestType);
        return new(
            kind,
            // Beginners set out with one squad. Contests take all at once, also where whoever has fought rests: one after the other does less.
            PartyBuilder.Squads(call, quest, UnitEnum.ELEMENT.All, withSubs: kind != Usual, withAce: false),
            PartyBuilder.Deck(call, quest, -1, [])
        );
    }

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

    /// <summary>Squads 0 to 2 are always there, the fourth only if it was sent. What no party can be is refused.</summary>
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

    /// <summary>Five places, each with a seal of the player or empty.</summary>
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

    /// <summary>An empty list clears a party, a forgotten one must not.</summary>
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

    /// <summary>The party that is kept for these rules, should the usual one of the kind break them.</summary>
    public static string KindFor(string kind, IReadOnlyList<string> rules) => rules.Count == 0 ? kind : $"{kind}_{string.Join(',', rules)}";
}
