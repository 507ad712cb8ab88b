namespace Tarvo.Data.DTO;

/// <summary>Other players' parties that have cleared a quest or a tower floor.</summary>
public sealed class QuestClearPartyDTOs : ResponseBaseDTO
{
    public IReadOnlyList<QuestClearParty> ClearParties { get; init; } = [];
}
