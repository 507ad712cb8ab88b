namespace Tarvo.Data.Master;

/// <summary>A series of quests whose enemies grow stronger.</summary>
public sealed class TournamentMaster : Record
{
    public string Code { get; init; } = "";
    public string AssetName { get; init; } = "";
    public string TournamentQuestTableGroupCode { get; init; } = "";
    public string TournamentEnemyLevelBoostGroupCode { get; init; } = "";
}
