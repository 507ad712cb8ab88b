using System.Diagnostics;
using static Tarvo.Data.DTO.BattleDTO;

namespace Tarvo.Model.Battle;

/// <summary>
/// Watches over the connection to the battle server: connects again when it broke, and gives up when the server has been silent, or the
/// game in the background, for too long. Messages come on the main thread.
/// </summary>
public sealed class WebSocketProxy(CoreModel core, Models models) : BaseProxy(core), IDisposable
{
    const float CHECK_ALIVE_INTERVAL = 1;

    /// <summary>Milliseconds by which the screen's clock may be ahead of a battle that runs.</summary>
    const int LONGEST_LEAD = 2000;

    readonly Stopwatch _stopwatch = new();
    readonly Stopwatch _suspendTimeStopwatch = new();
    readonly ReactiveProperty<bool> _isAlive = new(false);
    readonly ReactiveProperty<bool> _isWithinLimits = new(true);
    readonly BattleEventHandler _handler = new(models, false);
    WebSocketClient _webSocketClient = null!;
    IDisposable? _timer;

    /// <summary>Given up, or over: nothing connects until the player tries again.</summary>
    bool _isClosed;
    int _timesClosed;

    /// <summary>The server doesn't say how the battle stands.</summary>
    bool _isModeUnknown;

    /// <summary>The longest silence, in milliseconds.</summary>
    public long TIME_OUT { get; init; } = 15000;

    /// <summary>The longest time in the background, in milliseconds.</summary>
    public long SUSPEND_TIME_LIMIT { get; init; } = 60000;

    public Observable<bool> IsAliveObservable => _isAlive;

    /// <summary>Something that the server told was missed, and is asked for at the next look.</summary>
    public bool IsBehind { get; set; }

    /// <summary>True while the connection is within its limits.</summary>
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
    /// <param name="isSuspend">The game goes to the background: there is no time to ask.</param>
    /// <returns>False when the battle is over or the connection was given up: a command that comes too late is no error.</returns>
    /// <exception cref="InvalidOperationException">The server can't be reached.</exception>
    public async Task<bool> Send(string message, bool isSuspend)
    {
        var timesClosed = _timesClosed;
        if (!isSuspend && IsWanted())
        {
            var mode = await core.UpdateCurrentBattleMode();
            if (IsWanted() && mode is not (BattleModeKind.BEFORE_START or BattleModeKind.IN_BATTLE))
                throw new InvalidOperationException($"Battle Mode Error! CurrentMode : {mode}");
            // The server has just answered, so a socket that isn't open need not wait for the next look.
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

    /// <summary>Time in the background is no silence.</summary>
    public void StartTimer()
    {
        CheckAlive();
        if (_isClosed)
            return;
        SetTimer(true);
        _stopwatch.Start();
        _suspendTimeStopwatch.Stop();
    }

    /// <summary>The player tries again after the connection was given up.</summary>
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
        // Given up while it was still connecting. Left open, it would never be connected again, nor caught up with.
        if (_isClosed)
        {
            _webSocketClient.Close();
            return;
        }
        Log.Info("OnOpenCommand");
        _stopwatch.Restart();
        AskAnew();
    }

    /// <summary>Every connection is a new one, also when the last hasn't said yet that it is gone.</summary>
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

    /// <summary>The next look connects again.</summary>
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
            // Signs of life alone lead nowhere then: what never came may be the end of the battle.
            if (!message.IsSignOfLife || !_isModeUnknown)
                _stopwatch.Restart();
            // The battle has gone on here alone: the server waits for what a message that never came would have set off.
            IsBehind |= message.IsSignOfLife && models.SceneModel.ElapsedTime > message.Time + LONGEST_LEAD;
            _handler.Apply(message);
        }
        catch (Exception error)
        {
            // The battle goes on with the next, unless the server waits for what this one would have set off.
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
