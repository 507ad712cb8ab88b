namespace Tarvo.Data.DTO;

/// <summary>Another player's party that has cleared a quest or a tower floor.</summary>
public sealed class QuestClearParty : Record
{
    public RankingPartyDTO ClearParty { get; init; } = new();
    public RankingDTO PlayerInfo { get; init; } = new();

    public static QuestClearParty Dummy() => new() { ClearParty = RankingPartyDTO.Dummy(), PlayerInfo = RankingDTO.Dummy() };
}
