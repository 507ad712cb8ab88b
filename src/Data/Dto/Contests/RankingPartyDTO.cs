namespace Tarvo.Data.DTO;

/// <summary>Another player's party. It refers to units and seals by code, since their records aren't available here.</summary>
public sealed class RankingPartyDTO : Record
{
    public IReadOnlyList<RankingSquadDTO> Squads { get; set; } = [];
    public IReadOnlyList<RankingPartyDeckSealDTO> PartyDeckSeals { get; set; } = [];

    public int TotalPower => Squads.Sum(squad => squad.TotalPower);
    public bool IsNoData => Squads.Count == 0 && PartyDeckSeals.Count == 0;

    public static RankingPartyDTO Dummy() => new();
}
