using System.Text;
using static Tarvo.Model.ServerConfigModel;

namespace Tarvo.Model.Battle;

/// <summary>
/// Sends the player's commands to the battle server. Each one returns whether it was sent; its effects arrive as messages.
/// </summary>
public class RealTimeBattleProxy(CoreModel core) : BaseProxy(core)
{
    readonly Dictionary<string, int> _sentCounts = [];
    SceneModel? _sceneModel;
    WebSocketProxy? _webSocketProxy;

    /// <summary>Cancelled when the battle's screen is closed.</summary>
    public CancellationToken Gone { get; private set; }

    /// <summary>Whether the player has paused the server, according to the last command or to the server's own report.</summary>
    public bool IsPaused { get; set; }

    public void OpenBattleCh(Models models, CancellationToken gone)
    {
        Gone = gone;
        _sceneModel = models.SceneModel;
        var socket = _webSocketProxy = new(core, models);
        gone.Register(socket.Dispose);
        socket.IsAliveObservable.Skip(1).Subscribe(OnIsAlive);
        socket.IsWithinLimitsObservable.Skip(1).Subscribe(OnIsWithinLimits);
        socket.OpenBattleServer($"{core.BattleServerURL}?battle_id={core.BattleID}&player_id={core.PlayerID}", core.BattleServerIndex);
    }

    public virtual void CloseBattleServer() => _webSocketProxy?.CloseBattleServer();

    /// <summary>Called when the game goes to the background.</summary>
    public void StopTimer() => _webSocketProxy?.StopTimer();

    public void StartTimer() => _webSocketProxy?.StartTimer();

    /// <summary>Tells the player that the connection is lost, and offers to try again or return to the title.</summary>
    public void ShowUnConnectDialog() =>
        core.ServerConfig.SetResponseData(RESPONSE_STATUS_KIND.BATTLE_SERVER_ERROR, "", "", core.BattleServerURL, () =>
        {
            _webSocketProxy?.RestartTimer();
            core.ServerConfig.SetResponseKind(RESPONSE_STATUS_KIND.SUCCESS);
        });

    public Task<bool> SyncAllCmd() => Send(Command("sync_all"), false);

    public Task<bool> StartCmd(SceneModel battleSceneModel) =>
        Send(Command("start", ("accel", battleSceneModel.CurrentTimeScale == SceneModel.ACCEL_TIME_SCALE)), false);

    public Task<bool> AccelCmd(bool isAccel) => Send(Command("battle_speed", ("accel", isAccel)), false);

    public async Task<bool> PauseCmd(bool isPause, bool isSuspend)
    {
        if (!await Send(Command("pause", ("pause", isPause)), isSuspend))
            return false;
        IsPaused = isPause;
        return true;
    }

    public Task<bool> UseSpecialAbilityCmd(int unitId, string abilityCode, bool isManual) =>
        Send(
            Command(
                "special_ability",
                ("player_unit", true),
                ("battle_index", unitId),
                ("ability_code", abilityCode),
                ("manual_flg", isManual)
            ),
            false
        );

    public Task<bool> FinishSpecialAbilityCmd() => Send(Command("finish_special_ability"), false);

    public Task<bool> ResetSpecialAbilityUnitCmd(IReadOnlyList<int> battleIndexes) =>
        Send(Command("reset_special_ability_units", ("unit_indexes", battleIndexes)), false);

    public Task<bool> SurrenderCmd() => Send(Command("surrender"), false);

    /// <returns>False if the command couldn't be sent, for whatever reason.</returns>
    protected virtual async Task<bool> Send(Param message, bool isSuspend)
    {
        var type = $"{message["command_type"]}";
        _sentCounts[type] = _sentCounts.GetValueOrDefault(type) + 1;
        Log.Info($"Send: {type} Count: {_sentCounts[type]}");
        message["player_id"] = core.PlayerID;
        try
        {
            return _webSocketProxy is { } socket && await socket.Send(Encoding.UTF8.GetString(message.ToBody()), isSuspend);
        }
        catch (Exception error)
        {
            Caller.CrashReports.SendErrorLog(error);
            return false;
        }
    }

    static Param Command(string type, params (string Name, object Value)[] values)
    {
        var command = new Param { ["command_type"] = type };
        foreach (var (name, value) in values)
            command[name] = value;
        return command;
    }

    /// <summary>Catches up with the server after a reconnection.</summary>
    void OnIsAlive(bool isAlive)
    {
        if (isAlive && core.CurrentStatus is not (CoreModel.STATUS.CREATE_BATTLE or CoreModel.STATUS.INIT_PRESENTER_AND_VIEW))
            CatchUp().Forget();
    }

    async Task CatchUp()
    {
        if (!await _sceneModel!.SyncStart(true))
            _webSocketProxy!.IsBehind = true;
    }

    void OnIsWithinLimits(bool isWithinLimits)
    {
        if (!isWithinLimits && core.CurrentStatus != CoreModel.STATUS.RESULT)
            ShowUnConnectDialog();
    }
}
