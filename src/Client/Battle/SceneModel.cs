namespace Tarvo.Model.Battle;

/// <summary>The state of a battle that the player sees and controls: clock, wave, speed and pause.</summary>
public sealed class SceneModel : BaseBattleModel
{
    public const float NORMAL_TIME_SCALE = 1.0f;
    public const float ACCEL_TIME_SCALE = 1.5f;
    public const int ALERT_MILLI_SEC = 10000;
    const int BattleMilliSec = 180000;

    [Inject]
    readonly BattleConfigModel? _battleConfigModel;

    readonly ReactiveProperty<int> _remainingMilliSec = new(0);
    readonly ReactiveProperty<bool> _playAlert = new(false);
    readonly ReactiveProperty<int> _currentWave = new(0);
    readonly ReactiveProperty<bool> _synchronized = new(false);

    /// <summary>Below zero when the server runs late.</summary>
    public int RemainingMilliSec => _remainingMilliSec.Value;
    public Observable<int> CurrentRemainingMilliSecObservable => _remainingMilliSec;

    /// <summary>Whether the time is nearly up.</summary>
    public bool PlayAlert => _playAlert.Value;
    public Observable<bool> OnPlayAlertObservable => _playAlert;

    /// <summary>From 1.</summary>
    public int CurrentWave => _currentWave.Value;
    public Observable<int> OnCurrentWaveObservable => _currentWave;

    /// <summary>Whether the server's complete state has arrived since it was last requested.</summary>
    public bool Synchronized => _synchronized.Value;
    public Observable<bool> OnSynchronizedObservable => _synchronized;

    public bool IsReconnectSync { get; set; }
    public int TimeLimit { get; set; } = BattleMilliSec;
    public int ElapsedTime { get; set; }

    /// <summary>The server's time of the last message that set the clock.</summary>
    public double ReceivedElapsedTime { get; set; }
    public bool Pause { get; set; }

    /// <summary>Used in damage rankings only.</summary>
    public int CurrentTotalDamage { get; set; }
    public bool IsUseQuestBuff { get; set; }

    public Signal TimeScaleChangeCommand { get; } = new();
    public Signal AutoSpecialAbilityChangeCommand { get; } = new();
    public Signal OnUseQuestBuffChangeCommand { get; } = new();

    public float CurrentTimeScale => _battleConfigModel?.BattleConfigDTO.CurrentTimeScale ?? NORMAL_TIME_SCALE;
    public bool AutoSpecialAbility => _battleConfigModel?.BattleConfigDTO.AutoSpecialAbility ?? false;

    public void Initialize()
    {
        _remainingMilliSec.Value = TimeLimit = BattleMilliSec;
        _currentWave.Value = 1;
        (ElapsedTime, ReceivedElapsedTime, CurrentTotalDamage) = (0, 0, 0);
        _playAlert.Value = _synchronized.Value = Pause = IsUseQuestBuff = false;
        Time.Scale = CurrentTimeScale;
    }

    /// <param name="deltaTime">Milliseconds since the last frame; or, if forced, since the battle began on the server.</param>
    public void UpdateRemainingTimer(int deltaTime, bool forceUpdate)
    {
        if (forceUpdate)
            ReceivedElapsedTime = deltaTime;
        ElapsedTime = forceUpdate ? deltaTime : ElapsedTime + deltaTime;
        _remainingMilliSec.Value = TimeLimit - ElapsedTime;
        _playAlert.Value = RemainingMilliSec <= ALERT_MILLI_SEC;
    }

    /// <param name="isSuspend">Whether the game goes to the background. The command is then sent in any state of the battle.</param>
    /// <returns>False if the command couldn't be sent. Nothing has changed then.</returns>
    public async Task<bool> UpdatePause(bool isPause, bool isSuspend)
    {
        if (CoreModel.RealTimeBattleProxy is not { } proxy || !await proxy.PauseCmd(isPause, isSuspend))
            return false;
        // The battle ended while the command was being sent. The result sets its own speed.
        if (CoreModel.CurrentStatus == CoreModel.STATUS.RESULT)
            return true;
        Pause = isPause;
        Time.Scale = isPause ? 0 : CurrentTimeScale;
        return true;
    }

    /// <summary>Pauses the running battle for a dialog.</summary>
    /// <returns>
    /// False if the command couldn't be sent, if the battle wasn't running or has just stopped, or if another dialog was faster.
    /// </returns>
    public async Task<bool> StopForDialog(bool isSuspend = false)
    {
        var wasPaused = Pause;
        if (
            CoreModel is not { CurrentStatus: CoreModel.STATUS.LOOP, RealTimeBattleProxy: { } proxy }
            || !await proxy.PauseCmd(isPause: true, isSuspend)
        )
            return false;
        // Another dialog has paused the battle while the command was being sent, and will resume it.
        if (Pause && !wasPaused)
            return false;
        if (CoreModel.CurrentStatus == CoreModel.STATUS.LOOP)
        {
            (Pause, Time.Scale) = (true, 0);
            return true;
        }
        UpdatePauseError().Forget();
        return false;
    }

    /// <summary>Resumes the battle before its dialog closes.</summary>
    /// <returns>False if the command couldn't be sent. The dialog must then stay open.</returns>
    public async Task<bool> GoOnAfterDialog()
    {
        if (CoreModel.CurrentStatus == CoreModel.STATUS.LOOP)
            return await UpdatePause(isPause: false, isSuspend: false);
        UpdatePauseError().Forget();
        return true;
    }

    /// <summary>Ends a pause that began while the battle was doing something else.</summary>
    public Task UpdatePauseError()
    {
        ForgetPause();
        return TellOfPause();
    }

    /// <summary>Pauses or resumes the server to match the screen.</summary>
    public async Task TellOfPause()
    {
        // Check again after each command: the player may pause while it is being sent.
        while (CoreModel is { IsOver: false, RealTimeBattleProxy: { } proxy } && proxy.IsPaused != Pause)
            // Resume only once the battle is running on the screen: otherwise a new wave would fight before the player sees it.
            if (!Pause && CoreModel.CurrentStatus != CoreModel.STATUS.LOOP)
                await Wait.NextFrame(proxy.Gone);
            else if (!await CoreModel.Insist(() => proxy.PauseCmd(Pause, isSuspend: Pause), proxy.Gone))
            {
                proxy.CloseBattleServer();
                proxy.ShowUnConnectDialog();
                return;
            }
    }

    /// <summary>Resumes the screen without telling the server.</summary>
    public void ForgetPause()
    {
        if (Pause)
            (Pause, Time.Scale) = (false, CurrentTimeScale);
    }

    public async Task<bool> UpdateAccel(bool accel)
    {
        if (CoreModel.RealTimeBattleProxy is not { } proxy || !await proxy.AccelCmd(accel))
            return false;
        _battleConfigModel?.SetCurrentTimeScale(accel ? ACCEL_TIME_SCALE : NORMAL_TIME_SCALE);
        // A pause or the result may have come while the command was being sent. They set their own speed.
        if (!Pause && CoreModel.CurrentStatus != CoreModel.STATUS.RESULT)
            Time.Scale = CurrentTimeScale;
        TimeScaleChangeCommand.Send();
        return true;
    }

    public void UpdateAutoSpecialAbility(bool autoSpecialAbility)
    {
        _battleConfigModel?.SetAutoSpecialAbility(autoSpecialAbility);
        AutoSpecialAbilityChangeCommand.Send();
    }

    public void UpdateWave(int nextWave) => _currentWave.Value = nextWave;

    /// <summary>Requests the server's complete state. <see cref="Synchronized"/> becomes true when it has arrived.</summary>
    public async Task<bool> SyncStart(bool isReconnectSync)
    {
        IsReconnectSync = isReconnectSync;
        _synchronized.Value = false;
        return CoreModel.RealTimeBattleProxy is { } proxy && await proxy.SyncAllCmd();
    }

    public void UpdateSynchronized(bool syncEnd) => _synchronized.Value = syncEnd;

    public void UpdateTotalDamage(int totalDamage) => CurrentTotalDamage = totalDamage;

    public void UpdateIsUseQuestBuff(bool isUseQuestBuff) => IsUseQuestBuff = isUseQuestBuff;
}
