namespace Tarvo.Data.Master;

/// <summary>A position in the tournament's cycle of quests, starting at 1.</summary>
public sealed class TournamentQuestTableMaster : Record
{
    public string Code { get; init; } = "";
    public string GroupCode { get; init; } = "";
    public string QuestCode { get; init; } = "";
    public int Index { get; init; }
    public string SDName { get; init; } = ""; // empty: no figure
}
