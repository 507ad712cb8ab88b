using System.Diagnostics;
using static Tarvo.Data.DTO.BattleDTO;

namespace Tarvo.Model.Battle;

/// <summary>
/// Monitors the connection to the battle server. Reconnects when it is lost, and gives up when the server has been silent, or the game in
/// the background, for too long. Messages arrive on the main thread.
/// </summary>
public sealed class WebSocketProxy(CoreModel core, Models models) : BaseProxy(core), IDisposable
{
    const float CHECK_ALIVE_INTERVAL = 1;

    /// <summary>How far the screen's clock may be ahead of a running battle, in milliseconds.</summary>
    const int LONGEST_LEAD = 2000;

    readonly Stopwatch _stopwatch = new();
    readonly Stopwatch _suspendTimeStopwatch = new();
    readonly ReactiveProperty<bool> _isAlive = new(false);
    readonly ReactiveProperty<bool> _isWithinLimits = new(true);
    readonly BattleEventHandler _handler = new(models, false);
    WebSocketClient _webSocketClient = null!;
    IDisposable? _timer;

    /// <summary>Whether the connection was given up or the battle is over. Nothing reconnects until the player tries again.</summary>
    bool _isClosed;
    int _timesClosed;

    /// <summary>Whether the server has failed to report the battle's state.</summary>
    bool _isModeUnknown;

    /// <summary>The longest silence, in milliseconds.</summary>
    public long TIME_OUT { get; init; } = 15000;

    /// <summary>The longest time in the background, in milliseconds.</summary>
    public long SUSPEND_TIME_LIMIT { get; init; } = 60000;

    public Observable<bool> IsAliveObservable => _isAlive;

    /// <summary>Whether a message was missed. The next check then catches up with the server.</summary>
    public bool IsBehind { get; set; }

    /// <summary>Sends false when the connection exceeds its limits, and true when the player tries again.</summary>
    public Observable<bool> IsWithinLimitsObservable => _isWithinLimits;

    public void OpenBattleServer(string url, int index)
    {
        _webSocketClient = new(url, index);
        _webSocketClient.OpenCommand.Subscribe(_ => OnOpenCommand());
        _webSocketClient.CloseCommand.Subscribe(_ => OnCloseCommand());
        _webSocketClient.MessageCommand.Subscribe(OnMessageCommand);
        _webSocketClient.ErrorCommand.Subscribe(_ => OnErrorCommand());
        SetTimer(true);
        _webSocketClient.Connect().Forget();
    }

    /// <summary>Sends a command while the battle can take one.</summary>
    /// <param name="isSuspend">Whether the game goes to the background, with no time to ask for the battle's state.</param>
    /// <returns>False if the battle is over or the connection was given up. A command that comes too late isn't an error.</returns>
    /// <exception cref="InvalidOperationException">The server can't be reached.</exception>
    public async Task<bool> Send(string message, bool isSuspend)
    {
        var timesClosed = _timesClosed;
        if (!isSuspend && IsWanted())
        {
            var mode = await core.UpdateCurrentBattleMode();
            if (IsWanted() && mode is not (BattleModeKind.BEFORE_START or BattleModeKind.IN_BATTLE))
                throw new InvalidOperationException($"Battle Mode Error! CurrentMode : {mode}");
            // The server has just answered. If the socket isn't open, connect now and not at the next check.
            if (IsWanted())
                await _webSocketClient.Connect();
        }
        if (!IsWanted())
            return false;
        Caller.CrashReports.SendLog(_webSocketClient.Description);
        await _webSocketClient.Send(message);
        return true;

        bool IsWanted() => !core.IsOver && !_isClosed && timesClosed == _timesClosed;
    }

    public void CloseBattleServer()
    {
        _isClosed = true;
        _timesClosed++;
        _webSocketClient.Close();
    }

    public void StopTimer(bool isSuspend)
    {
        SetTimer(false);
        _stopwatch.Stop();
        _suspendTimeStopwatch.Stop();
        if (isSuspend)
            _suspendTimeStopwatch.Restart();
    }

    /// <summary>Called when the game returns from the background. The time there doesn't count as silence.</summary>
    public void StartTimer()
    {
        CheckAlive();
        if (_isClosed)
            return;
        SetTimer(true);
        _stopwatch.Start();
        _suspendTimeStopwatch.Stop();
    }

    /// <summary>Called when the player tries again after the connection was given up.</summary>
    public void RestartTimer()
    {
        _isClosed = false;
        _isWithinLimits.Value = true;
        _stopwatch.Restart();
        _suspendTimeStopwatch.Reset();
        SetTimer(true);
    }

    public void Dispose()
    {
        _isClosed = true;
        SetTimer(false);
        _webSocketClient.Dispose();
    }

    void SetTimer(bool on)
    {
        _timer?.Dispose();
        _timer = on ? Watch.Every(CHECK_ALIVE_INTERVAL, unscaled: true).Subscribe(_ => CheckAlive()) : null;
    }

    void OnOpenCommand()
    {
        // The connection was given up while it was opening. If it stayed open, nothing would reconnect it or catch up.
        if (_isClosed)
        {
            _webSocketClient.Close();
            return;
        }
        Log.Info("OnOpenCommand");
        _stopwatch.Restart();
        AskAnew();
    }

    /// <summary>Makes the client catch up with the server, even if the last connection hasn't been reported as closed yet.</summary>
    void AskAnew()
    {
        IsBehind = false;
        _isAlive.OnNext(true);
    }

    void OnCloseCommand()
    {
        Log.Info("OnCloseCommand");
        _isAlive.Value = _isAlive.Value && _webSocketClient.IsAlive;
    }

    /// <summary>Only logs the error. The next check reconnects.</summary>
    void OnErrorCommand()
    {
        if (!_isClosed && !core.IsOver)
            Log.Error("OnErrorCommand: Connection Error!");
    }

    void OnMessageCommand(string text)
    {
        if (_isClosed)
            return;
        try
        {
            var message = BattleHandlerMessage.Read(text);
            // Keep-alives don't count if the battle's state is unknown: the message that never arrived may be its end.
            if (!message.IsSignOfLife || !_isModeUnknown)
                _stopwatch.Restart();
            // The battle has continued only here: the server is waiting for the answer to a message that never arrived.
            IsBehind |= message.IsSignOfLife && models.SceneModel.ElapsedTime > message.Time + LONGEST_LEAD;
            _handler.Apply(message);
        }
        catch (Exception error)
        {
            // The battle continues with the next message, unless the server is waiting for the answer to this one.
            IsBehind = true;
            Caller.CrashReports.SendErrorLog(error);
        }
    }

    void CheckAlive()
    {
        if (_isClosed || core.CurrentBattleMode == BattleModeKind.NOW_CALLING)
            return;
        if (core.CurrentBattleMode == BattleModeKind.FINISHED)
        {
            core.SetCurrentStatus(CoreModel.STATUS.RESULT);
            return;
        }
        AskMode().Forget();
        if (_stopwatch.ElapsedMilliseconds > TIME_OUT || _suspendTimeStopwatch.ElapsedMilliseconds > SUSPEND_TIME_LIMIT)
            TimeOut();
        else if (!_webSocketClient.IsAlive)
        {
            Caller.CrashReports.SendLog("CheckAlive - _webSocketClient.IsAlive : FALSE");
            _webSocketClient.Connect().Forget();
        }
        else if (IsBehind)
            AskAnew();
    }

    async Task AskMode() => _isModeUnknown = await core.UpdateCurrentBattleMode() == BattleModeKind.ERROR;

    void TimeOut()
    {
        CloseBattleServer();
        _isWithinLimits.Value = false;
        StopTimer(false);
    }
}
