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

    /// <summary>Measures how long the server has been silent or, in the background, how long the game has been there.</summary>
    readonly Stopwatch _clock = new();
    readonly ReactiveProperty<bool> _isAlive = new(false);
    readonly ReactiveProperty<bool> _isWithinLimits = new(true);
    readonly BattleEventHandler _handler = new(models, false);
    WebSocketClient _webSocketClient = null!;

    /// <summary>Checks the connection; null in the background and while the connection is closed.</summary>
    IDisposable? _timer;

    /// <summary>Cancelled when the connection is given up or the battle is over. Nothing reconnects until the player tries again.</summary>
    CancellationTokenSource _closing = new();

    /// <summary>Whether the server has failed to report the battle's state.</summary>
    bool _isModeUnknown;

    /// <summary>The longest silence, in milliseconds.</summary>
    public long TIME_OUT { get; init; } = 15000;

    /// <summary>The longest time in the background, in milliseconds.</summary>
    public long SUSPEND_TIME_LIMIT { get; init; } = 60000;

    bool IsClosed => _closing.IsCancellationRequested;

    /// <summary>Sends true whenever the client has to catch up with the server.</summary>
    public Observable<bool> IsAliveObservable => _isAlive;

    /// <summary>Whether a message was missed. The next check then catches up with the server.</summary>
    public bool IsBehind { get; set; }

    /// <summary>Sends false when the connection exceeds its limits, and true when the player tries again.</summary>
    public Observable<bool> IsWithinLimitsObservable => _isWithinLimits;

    public void OpenBattleServer(string url, int index)
    {
        _webSocketClient = new(url, index);
        _webSocketClient.OpenCommand.Subscribe(_ => OnOpenCommand());
        _webSocketClient.CloseCommand.Subscribe(static _ => Log.Info("OnCloseCommand"));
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
        var closed = _closing.Token;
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

        bool IsWanted() => !core.IsOver && !closed.IsCancellationRequested;
    }

    public void CloseBattleServer()
    {
        _closing.Cancel();
        SetTimer(false);
        _webSocketClient.Close();
    }

    /// <summary>Called when the game goes to the background.</summary>
    public void StopTimer()
    {
        SetTimer(false);
        _clock.Restart();
    }

    /// <summary>Called when the game returns from the background. The time there doesn't count as silence.</summary>
    public void StartTimer()
    {
        CheckAlive();
        if (IsClosed)
            return;
        SetTimer(true);
        _clock.Restart();
    }

    /// <summary>Called when the player tries again after the connection was given up.</summary>
    public void RestartTimer()
    {
        _closing = new();
        _isWithinLimits.Value = true;
        _clock.Restart();
        SetTimer(true);
    }

    public void Dispose()
    {
        _closing.Cancel();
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
        if (IsClosed)
        {
            _webSocketClient.Close();
            return;
        }
        Log.Info("OnOpenCommand");
        RestartClock();
        AskAnew();
    }

    /// <summary>Makes the client catch up with the server, even if the last connection hasn't been reported as closed yet.</summary>
    void AskAnew()
    {
        IsBehind = false;
        _isAlive.OnNext(true);
    }

    /// <summary>Called when the server has sent something. In the background, the clock keeps measuring the time there.</summary>
    void RestartClock()
    {
        if (_timer is not null)
            _clock.Restart();
    }

    /// <summary>Only logs the error. The next check reconnects.</summary>
    void OnErrorCommand()
    {
        if (!IsClosed && !core.IsOver)
            Log.Error("OnErrorCommand: Connection Error!");
    }

    void OnMessageCommand(string text)
    {
        if (IsClosed)
            return;
        try
        {
            var message = BattleHandlerMessage.Read(text);
            // Keep-alives don't count if the battle's state is unknown: the message that never arrived may be its end.
            if (!message.IsSignOfLife || !_isModeUnknown)
                RestartClock();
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
        if (IsClosed)
            return;
        if (core.CurrentBattleMode == BattleModeKind.FINISHED)
        {
            core.SetCurrentStatus(CoreModel.STATUS.RESULT);
            return;
        }
        if (_clock.ElapsedMilliseconds > (_timer is null ? SUSPEND_TIME_LIMIT : TIME_OUT))
        {
            CloseBattleServer();
            _isWithinLimits.Value = false;
            return;
        }
        if (core.CurrentBattleMode == BattleModeKind.NOW_CALLING)
            return;
        AskMode().Forget();
        if (!_webSocketClient.IsAlive)
        {
            Caller.CrashReports.SendLog("CheckAlive - _webSocketClient.IsAlive : FALSE");
            _webSocketClient.Connect().Forget();
        }
        else if (IsBehind)
            AskAnew();
    }

    async Task AskMode() => _isModeUnknown = await core.UpdateCurrentBattleMode() == BattleModeKind.ERROR;
}
