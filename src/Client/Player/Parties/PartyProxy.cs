/*
 * Turns the party operations of PartyModel into requests under one server path, each carrying the
 * quest code. It keeps no party itself: PartyModel creates a proxy for each call and decides how
 * much of the answer to use.
 */
namespace Tarvo.Model;

/// <summary>The server's calls for a quest's party. Each returns the whole party.</summary>
public sealed class PartyProxy(BaseModel caller) : BaseProxy(caller)
{
    public Task<PartyDTO> GetParty(string questCode) =>
        GetJson<PartyDTO>("/api/v2/parties", new() { ["quest_code"] = questCode }).OrThrow();

    /// <summary>
    /// PartyModel sends a deep copy of the edited squads and, on success, stores that copy as the
    /// saved squads instead of reading the returned party.
    /// </summary>
    public Task<PartyDTO> SetParty(string questCode, IReadOnlyList<SquadDTO> squads) =>
        PostJson<PartyDTO>("/api/v2/parties/set_parties", new() { ["quest_code"] = questCode, ["squads"] = squads }).OrThrow();

    /// <summary>
    /// The plain Task hides the returned party from callers, so PartyModel keeps the deck it sent.
    /// </summary>
    public Task SetPartyDeck(string questCode, IReadOnlyList<PartyDeckSealDTO> seals) =>
        PostJson<PartyDTO>("/api/v2/parties/set_deck", new() { ["quest_code"] = questCode, ["party_seals"] = seals }).OrThrow();

    public Task<PartyDTO> AutoSetParty(string questCode, UnitEnum.ELEMENT elementKind, bool specialFlag, bool extraSquadFlag) =>
        PostJson<PartyDTO>(
                "/api/v2/parties/auto_set_parties",
                new()
                {
                    ["quest_code"] = questCode,
                    ["attribute_kind"] = elementKind,
                    ["special"] = specialFlag,
                    ["extra_squad"] = extraSquadFlag,
                }
            )
            .OrThrow();

    /// <summary>
    /// PartyModel passes the last saved deck, not the edited one, or an empty list.
    /// </summary>
    public Task<PartyDTO> AutoSetDeck(string questCode, int kind, IReadOnlyList<PartyDeckSealDTO> seals) =>
        PostJson<PartyDTO>(
                "/api/v2/parties/auto_set_deck",
                new()
                {
                    ["quest_code"] = questCode,
                    ["kind"] = kind,
                    ["current_deck"] = seals,
                }
            )
            .OrThrow();
}
