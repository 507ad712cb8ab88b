namespace Tarvo.Data.DTO;

/// <summary>A battle and the server that runs it.</summary>
public sealed class BattleDTO : Record
{
    /// <summary>The state of a battle, as the battle server reports it.</summary>
    public enum BattleModeKind
    {
        ERROR = -1,
        BEFORE_START = 0,
        IN_BATTLE = 1,
        FINALIZING = 3,
        FINISHED = 10,
        NOW_CALLING = 9999,
    }

    public long Id { get; init; }
    public float InitialSealPower { get; init; }
    public string QuestCode { get; init; } = "";
    public int MaxSealPower { get; init; }
    public int MaxSealInHand { get; init; }
    public int SealUseIntervalMsec { get; init; }
    public int IncreaseSealPowerMsec { get; init; }
    public string WsUrl { get; init; } = "";

    /// <summary>Identifies the battle server. The client sends it back.</summary>
    public int WsIndex { get; init; }
}
