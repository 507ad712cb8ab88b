namespace Tarvo.Model.Battle;

/// <summary>What the player sees and steers of a battle as a whole: its clock, wave, speed and pause.</summary>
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

    /// <summary>The time is nearly up.</summary>
    public bool PlayAlert => _playAlert.Value;
    public Observable<bool> OnPlayAlertObservable => _playAlert;

    /// <summary>From 1.</summary>
    public int CurrentWave => _currentWave.Value;
    public Observable<int> OnCurrentWaveObservable => _currentWave;

    /// <summary>The server's whole state has come since it was asked for.</summary>
    public bool Synchronized => _synchronized.Value;
    public Observable<bool> OnSynchronizedObservable => _synchronized;

    public bool IsReconnectSync { get; set; }
    public int TimeLimit { get; set; } = BattleMilliSec;
    public int ElapsedTime { get; set; }

    /// <summary>The server's time of the last message that set the clock.</summary>
    public double ReceivedElapsedTime { get; set; }
    public bool Pause { get; set; }

    /// <summary>Where damage is ranked.</summary>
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
        _playAlert.Value = _synchronized.Value = Pause = IsResumeOwed = IsUseQuestBuff = false;
        Time.Scale = CurrentTimeScale;
    }

    /// <param name="deltaTime">Milliseconds since the last frame; or, forced, the whole time as the server counts it.</param>
    public void UpdateRemainingTimer(int deltaTime, bool forceUpdate)
    {
        if (forceUpdate)
            ReceivedElapsedTime = deltaTime;
        ElapsedTime = forceUpdate ? deltaTime : ElapsedTime + deltaTime;
        _remainingMilliSec.Value = TimeLimit - ElapsedTime;
        _playAlert.Value = RemainingMilliSec <= ALERT_MILLI_SEC;
    }

    /// <param name="isSuspend">The game goes to the background: the command goes out whatever state the battle is in.</param>
    /// <returns>False when the command didn't leave; then nothing has changed.</returns>
    public async Task<bool> UpdatePause(bool isPause, bool isSuspend)
    {
        if (CoreModel.RealTimeBattleProxy is not { } proxy || !await proxy.PauseCmd(isPause, isSuspend))
            return false;
        // The end has overtaken the command; the result sets its own pace.
        if (CoreModel.CurrentStatus == CoreModel.STATUS.RESULT)
            return true;
        Pause = isPause;
        Time.Scale = isPause ? 0 : CurrentTimeScale;
        return true;
    }

    /// <summary>Stops a battle that runs, for a dialog.</summary>
    /// <returns>False when it couldn't be told, or came to something else meanwhile.</returns>
    public async Task<bool> StopForDialog()
    {
        if (CoreModel.CurrentStatus != CoreModel.STATUS.LOOP || !await UpdatePause(isPause: true, isSuspend: false))
            return false;
        if (CoreModel.CurrentStatus == CoreModel.STATUS.LOOP)
            return true;
        UpdatePauseError().Forget();
        return false;
    }

    /// <summary>Lets the battle go on when its dialog is to close.</summary>
    /// <returns>False when it couldn't be told: the dialog has to stay.</returns>
    public async Task<bool> GoOnAfterDialog()
    {
        if (CoreModel.CurrentStatus == CoreModel.STATUS.LOOP)
            return await UpdatePause(isPause: false, isSuspend: false);
        UpdatePauseError().Forget();
        return true;
    }

    /// <summary>The screen has let go of a pause, and the server is to be told once the battle runs again.</summary>
    public bool IsResumeOwed { get; private set; }

    /// <summary>Lets go of a pause that came when the battle was doing something else.</summary>
    public async Task UpdatePauseError()
    {
        if (!Pause)
            return;
        ForgetPause();
        if (CoreModel.RealTimeBattleProxy is not { } proxy)
            return;
        IsResumeOwed = true;
        // Told earlier, the server would have a new wave fight before it is seen, also while a lost line is being caught up with.
        await Wait.Until(() => CoreModel.IsOver || CoreModel.CurrentStatus == CoreModel.STATUS.LOOP, proxy.Gone);
        IsResumeOwed = false;
        if (Pause || await CoreModel.Insist(() => TellOfPause(proxy), proxy.Gone))
            return;
        proxy.CloseBattleServer();
        proxy.ShowUnConnectDialog();
    }

    /// <summary>
    /// Makes the server stand still or go on as the screen does. The player may pause while the command is on its way: that must not be
    /// undone.
    /// </summary>
    public async Task<bool> TellOfPause(RealTimeBattleProxy proxy)
    {
        bool isPause;
        do
        {
            isPause = Pause;
            if (!await proxy.PauseCmd(isPause, isSuspend: isPause))
                return false;
        } while (isPause != Pause);
        return true;
    }

    /// <summary>The screen moves again; the server isn't told.</summary>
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
        // A pause or the result may have overtaken the command; they set their own pace.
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

    /// <summary>Asks for the server's whole state; <see cref="Synchronized"/> tells when it is there.</summary>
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
