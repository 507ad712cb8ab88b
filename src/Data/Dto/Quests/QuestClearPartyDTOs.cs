namespace Tarvo.Data.DTO;

/// <summary>Other players' parties that cleared a quest or a floor.</summary>
public sealed class QuestClearPartyDTOs : ResponseBaseDTO
{
    public IReadOnlyList<QuestClearParty> ClearParties { get; init; } = [];
}
