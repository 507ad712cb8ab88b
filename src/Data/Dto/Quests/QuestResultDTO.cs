namespace Tarvo.Data.DTO;

/// <summary>The drops of one run of a quest.</summary>
public sealed class QuestResultDTO : Record
{
    public IReadOnlyList<RewardItem2DTO> Drops { get; init; } = [];
}
