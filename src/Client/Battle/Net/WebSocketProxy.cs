using System.Diagnostics;
using System.Globalization;
using Mirel.Engine;
using R3;
using static Tarvo.Data.DTO.BattleDTO;

namespace Tarvo.Model.Battle;

/// <summary>
/// Watches over the connection to the battle server: connects again when it broke, and gives up when the server has been silent, or the
/// game in the background, for too long. Messages come on the main thread.
/// </summary>
public sealed class WebSocketProxy(CoreModel core, Models models) : BaseProxy(core), IDisposable
{
    const float CHECK_ALIVE_INTERVAL = 1;

    readonly Stopwatch _stopwatch = new();
    readonly Stopwatch _suspendTimeStopwatch = new();
    readonly ReactiveProperty<bool> _isAlive = new(false);
    readonly ReactiveProperty<bool> _isWithinLimits = new(false);
    readonly BattleEventHandler _handler = new(models, false);
    TextSocket _socket = null!;
    IDisposable? _timer;
    Task _connecting = Task.CompletedTask;
    bool _isClosed;

    /// <summary>The longest silence, in milliseconds.</summary>
    public long TIME_OUT { get; init; } = 15000;

    /// <summary>The longest time in the background, in milliseconds.</summary>
    public long SUSPEND_TIME_LIMIT { get; init; } = 60000;

    public Observable<bool> IsAliveObservable => _isAlive;

    /// <summary>True while the connection is within its limits.</summary>
    public Observable<bool> IsWithinLimitsObservable => _isWithinLimits;

    public void OpenBattleServer(string url, int index)
    {
        var cookies = new Dictionary<string, string>
        {
            [CoreModel.BATTLE_SERVER_INDEX_COOKIE] = index.ToString(CultureInfo.InvariantCulture),
        };
        // A late sign of life ends the connection here, so it gets more time than a look in between would.
        _socket = new(url, cookies) { KeepAliveTimeout = TimeSpan.FromSeconds(3) };
        _socket.Opened += OnOpen;
        _socket.Received += OnMessage;
        _socket.Closed += _ => _isAlive.Value = false;
        Tick(true);
        _connecting = Connect();
    }

    /// <summary>Sends a command while the battle can take one.</summary>
    /// <param name="isSuspend">The game goes to the background: there is no time to ask.</param>
    /// <returns>False when the battle is over or the connection was given up: a command that comes too late is no error.</returns>
    /// <exception cref="InvalidOperationException">The server can't be reached.</exception>
    public async Task<bool> Send(string message, bool isSuspend)
    {
        if (!isSuspend && !core.IsOver)
        {
            var mode = await core.UpdateCurrentBattleMode();
            if (mode is BattleModeKind.BEFORE_START or BattleModeKind.IN_BATTLE)
                await _connecting;
            else if (!core.IsOver)
                throw new InvalidOperationException($"Battle Mode Error! CurrentMode : {mode}");
        }
        if (core.IsOver || _isClosed)
            return false;
        if (!_socket.IsOpen)
            throw new InvalidOperationException($"Send Connection Error! {message}");
        await _socket.Send(message);
        return true;
    }

    public void CloseBattleServer()
    {
        _isClosed = true;
        _socket.Close().Forget();
    }

    public void StopTimer(bool isSuspend)
    {
        Tick(false);
        _stopwatch.Stop();
        _suspendTimeStopwatch.Stop();
        if (isSuspend)
            _suspendTimeStopwatch.Restart();
    }

    /// <summary>Time in the background is no silence.</summary>
    public void StartTimer()
    {
        CheckAlive();
        if (!_isWithinLimits.Value)
            return;
        Tick(true);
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
        Tick(true);
    }

    public void Dispose()
    {
        _isClosed = true;
        Tick(false);
        _socket.Dispose();
    }

    void Tick(bool on)
    {
        _timer?.Dispose();
        _timer = on ? Watch.Every(CHECK_ALIVE_INTERVAL, unscaled: true).Subscribe(_ => CheckAlive()) : null;
    }

    void OnOpen()
    {
        // Given up while it was still connecting. Left open, it would never be connected again, nor caught up with.
        if (_isClosed)
        {
            _socket.Close().Forget();
            return;
        }
        Log.Info("OnOpenCommand");
        _stopwatch.Restart();
        _isAlive.Value = true;
        _isWithinLimits.Value = true;
    }

    void OnMessage(string text)
    {
        _stopwatch.Restart();
        if (_isClosed)
            return;
        try
        {
            _handler.Apply(BattleHandlerMessage.Read(text));
        }
        catch (Exception error)
        {
            // One message is lost; the battle goes on with the next.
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
        core.UpdateCurrentBattleMode().Forget();
        if (!_socket.IsOpen && _connecting.IsCompleted)
            _connecting = Connect();
        if (_stopwatch.ElapsedMilliseconds > TIME_OUT || _suspendTimeStopwatch.ElapsedMilliseconds > SUSPEND_TIME_LIMIT)
            TimeOut();
    }

    void TimeOut()
    {
        _socket.Close().Forget();
        _isWithinLimits.Value = false;
        StopTimer(false);
    }

    /// <summary>A failure only means that the next look tries again.</summary>
    async Task Connect()
    {
        try
        {
            await _socket.Connect();
        }
        catch (Exception error)
        {
            Caller.CrashReports.SendLog($"The battle server can't be reached: {error.Message}");
        }
    }
}
