namespace Tarvo.Data.Master;

/// <summary>A run of quests whose enemies grow stronger.</summary>
public sealed class TournamentMaster : Record
{
    public string Code { get; init; } = "";
    public string AssetName { get; init; } = "";
    public string TournamentQuestTableGroupCode { get; init; } = "";
    public string TournamentEnemyLevelBoostGroupCode { get; init; } = "";
}

/// <summary>One place in the tournament's cycle of quests; the first is 1.</summary>
public sealed class TournamentQuestTableMaster : Record
{
    public string Code { get; init; } = "";
    public string GroupCode { get; init; } = "";
    public string QuestCode { get; init; } = "";
    public int Index { get; init; }
    public string SDName { get; init; } = ""; // empty: no figure
}

/// <summary>How much stronger enemies are from a level on.</summary>
public sealed class TournamentEnemyLevelBoostMaster : Record
{
    public string Code { get; init; } = "";
    public string GroupCode { get; init; } = "";
    public int FromLevel { get; init; }
    public float HpBoostRatio { get; init; }
    public float OffenseBoostRatio { get; init; }
}
