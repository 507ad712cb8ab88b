namespace Tarvo.Data.DTO;

/// <summary>The battle and where it is fought.</summary>
public sealed class BattleDTO : Record
{
    /// <summary>Where the battle server says that a battle stands.</summary>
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

    /// <summary>Names the battle server, and is sent back to it.</summary>
    public int WsIndex { get; init; }
}
