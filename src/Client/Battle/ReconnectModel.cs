namespace Tarvo.Model.Battle;

/// <summary>The battle's state on the server when the connection came back.</summary>
public sealed class ReconnectModel : BaseModel
{
    /// <summary>The reason for a pause.</summary>
    public enum PAUSE_TYPE
    {
        None = 0,
        Player = 1,
        Unit = 2,
        EnemyGush = 3,
    }

    public enum BATTLE_STATE
    {
        Error = -1,
        BeforeStart = 0,
        InBattle = 1,
        Finalizing = 2,
        Finished = 10,
    }

    /// <summary>Whether the server is at a later wave than the screen.</summary>
    public bool IsOverWave { get; set; }
    public int ServerWave { get; set; }
    public bool IsPaused { get; set; }
    public PAUSE_TYPE BattlePauseType { get; set; }
    public BATTLE_STATE BattleState { get; set; }

    /// <summary>Whether the client has to catch up before the battle can continue.</summary>
    public bool IsReconnect =>
        IsOverWave
        || (IsPaused && BattlePauseType != PAUSE_TYPE.Player)
        || BattleState is BATTLE_STATE.BeforeStart or BATTLE_STATE.Finished;

    public void SetReconnectData(bool isOverWave, int serverWave, bool isPaused, int battlePauseType, int battleState)
    {
        (IsOverWave, ServerWave, IsPaused) = (isOverWave, serverWave, isPaused);
        (BattlePauseType, BattleState) = ((PAUSE_TYPE)battlePauseType, (BATTLE_STATE)battleState);
    }

    public void SetOverWave(bool isOverWave) => IsOverWave = isOverWave;
}
