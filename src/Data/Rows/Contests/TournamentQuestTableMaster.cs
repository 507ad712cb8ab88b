namespace Tarvo.Data.Master;

/// <summary>One place in the tournament's cycle of quests; the first is 1.</summary>
public sealed class TournamentQuestTableMaster : Record
{
    public string Code { get; init; } = "";
    public string GroupCode { get; init; } = "";
    public string QuestCode { get; init; } = "";
    public int Index { get; init; }
    public string SDName { get; init; } = ""; // empty: no figure
}
