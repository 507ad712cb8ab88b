/*
 * Holds the rules of the current run and turns their events into streams that presenters subscribe
 * to. Initialize must come first: it creates the rules, resets the state, shield and combo values
 * and connects the events. After that, calls from the presenters go to the rules, whose events
 * come back through the signals. The signals belong to this model and outlive a single rules
 * object.
 */
using Tarvo.Data.MiniGame;
using Tarvo.Model.Master;
using static Tarvo.Data.Enum.MiniGameEnum;

namespace Tarvo.Model.MiniGame;

/// <summary>The current run: <see cref="MiniGameRules"/> with the server's seed, and streams for the screen.</summary>
public sealed class SceneModel : BaseModel
{
    [Inject]
    readonly MiniGameModel _miniGameModel;

    [Inject]
    readonly SealMasterModel _sealMasterModel;

    [Inject]
    readonly UnitMasterModel _unitMasterModel;

    readonly ReactiveProperty<GAME_STATE> _gameState = new();
    readonly ReactiveProperty<int> _shieldCount = new();
    readonly ReactiveProperty<int> _combo = new();
    /// <summary>
    /// Null until Initialize. Read it through Rules, which throws a clear error instead of a null
    /// reference.
    /// </summary>
    MiniGameRules? _rules;

    public MiniGameTuning Tuning => MiniGameTuning.Standard;
    public MiniGameModel MiniGameModel => _miniGameModel;
    public GAME_STATE GameState => _gameState.Value;
    public float LimitTime => Rules.LimitTime;
    public int DisplayTime => Rules.DisplayTime;
    public float RealTime => Rules.RealTime;
    public int SelectHandIndex => Rules.SelectHandIndex;
    public long Score => Rules.Score;
    public SealMaster TargetSealMaster => Rules.TargetSealMaster;
    public IReadOnlyList<SealMaster> Hands => Rules.Hands;

    /// <summary>The next heads with their units, which the rules don't know.</summary>
    public IReadOnlyList<PickHeadData> NextHeads
    {
        // Each read fills in the units again on the rules' own entries, so it changes shared
        // objects. An entry without a head gets a null unit, which also clears one left from
        // before.
        get
        {
            foreach (var next in Rules.NextHeads)
                next.UnitMaster = next.SealMaster is { } head ? _unitMasterModel.GetUnitMaster(head.UnitCode) : null;
            return Rules.NextHeads;
        }
    }

    public Observable<GAME_STATE> OnChangeGameStateObservable => _gameState;
    public Observable<int> OnUpdateShieldCountObservable => _shieldCount;

    /// <summary>The hits since the last miss that cost time. They don't affect the score.</summary>
    public Observable<int> OnUpdateComboObservable => _combo;
    /// <summary>
    /// The lambda goes through Rules when evaluated, so it follows the new object after another
    /// Initialize, but throws if evaluated before the first.
    /// </summary>
    public Observable<int> OnUpdateScoreUpEffectMagnificationObservable => Watch.Value(() => Rules.ScoreUpMagnification);
    public Signal<SealMaster> OnUpdateFieldObservable { get; } = new();
    public Signal<SealMaster> OnUpdateHandsObservable { get; } = new();
    public Signal<float> OnAddTimeObservable { get; } = new();
    public Signal OnRerollObservable { get; } = new();
    public Signal<bool> OnUpdateScoreUpEffectObservable { get; } = new();
    public Signal<IReadOnlyList<int>> OnSpecialTypeSealEffectObservable { get; } = new();
    public Signal OnShowTimeLimitEffectObservable { get; } = new();
    public Signal OnHideTimeLimitEffectObservable { get; } = new();
    public Signal OnMissSelectSealObservable { get; } = new();
    public Signal<long> OnGetScoreObservable { get; } = new();
    public Signal<HAND_SE_TYPE> OnHandSeObservable { get; } = new();
    public Signal<SealEnum.KIND> OnHeadEffectSeObservable { get; } = new();
    public Signal OnShieldUseSeObservable { get; } = new();

    MiniGameRules Rules => _rules ?? throw new InvalidOperationException("No run of the mini game has begun.");

    public void Initialize()
    {
        // Missing server data gives an empty list of seals and 0 base points instead of an
        // exception. The initializer runs before the assignment, so _rules there is still the
        // previous run's object: if slot 2 was selected, the new run begins with slot 2, and the
        // first run begins with 0.
        _rules = new(
            Tuning,
            _sealMasterModel.GetSealMasters(_miniGameModel.MiniGameDto?.SealCodes ?? []),
            _miniGameModel.RandomValue,
            _miniGameModel.MiniGameStartDto?.BasePoint ?? 0,
            Time.SinceSceneLoad
        )
        {
            SelectHandIndex = _rules?.SelectHandIndex ?? 0,
        };
        (_gameState.Value, _shieldCount.Value, _combo.Value) = (GAME_STATE.PREPARE, 0, 0);
        // Any hand that didn't fail, a head included, adds 1; a failed one sets 0. This handler is
        // added before the one that forwards to OnHandSeObservable, so listeners there already see
        // the new combo. As each run has new rules, handlers don't pile up.
        _rules.HandPlayed += type => _combo.Value = type == HAND_SE_TYPE.FAILED ? 0 : _combo.Value + 1;
        _rules.GameStateChanged += state => _gameState.Value = state;
        _rules.ShieldCountChanged += count => _shieldCount.Value = count;
        // One event with a flag becomes two signals: true shows the warning, false hides it.
        _rules.TimeLimitWarningSwitched += isOn => (isOn ? OnShowTimeLimitEffectObservable : OnHideTimeLimitEffectObservable).Send();
        _rules.FieldUpdated += OnUpdateFieldObservable.Send;
        _rules.HandsUpdated += OnUpdateHandsObservable.Send;
        _rules.TimeAdded += OnAddTimeObservable.Send;
        _rules.Rerolled += OnRerollObservable.Send;
        _rules.ScoreUpSwitched += OnUpdateScoreUpEffectObservable.Send;
        _rules.CountdownsCut += OnSpecialTypeSealEffectObservable.Send;
        _rules.Missed += OnMissSelectSealObservable.Send;
        _rules.Scored += OnGetScoreObservable.Send;
        _rules.HandPlayed += OnHandSeObservable.Send;
        _rules.HeadPlayed += OnHeadEffectSeObservable.Send;
        _rules.ShieldUsed += OnShieldUseSeObservable.Send;
    }

    /// <summary>
    /// Entering RUNNING first brings the clock up to the present, so that the time spent in the
    /// countdown isn't missing from it. Max keeps it from going backwards: with a timestamp of 3
    /// and 8.5 s since the scene loaded it becomes 8.5, while a timestamp of 9 stays.
    /// </summary>
    public void UpdateGameState(GAME_STATE gameState)
    {
        // From here on, the stopwatch advances the run's clock.
        if (gameState == GAME_STATE.RUNNING)
            Rules.AdvanceTo(Math.Max(Rules.Timestamp, Time.SinceSceneLoad));
        Rules.UpdateGameState(gameState);
    }

    public void SetSelectHandIndex(int selectHandIndex) => Rules.SetSelectHandIndex(selectHandIndex);

    public void Reroll() => Rules.Reroll();

    public void UpdateDisplayTime(int second) => Rules.UpdateDisplayTime(second);

    public void UpdateRealTime(float frameTime) => Rules.UpdateRealTime(frameTime);

    /// <summary>
    /// Moves the clock of the whole run, not just a timer for one effect. It adds to the rules' own
    /// timestamp, so it must be called once per frame or the clock runs too fast.
    /// </summary>
    public void UpdateScoreUpEffectTimer(float frameTime) => Rules.AdvanceTo(Rules.Timestamp + frameTime);

    public SCORE_COLOR_TYPE GetScoreColorType() => Rules.GetScoreColorType();

    /// <returns>Null if the server couldn't be reached or has refused.</returns>
    public Task<MiniGameCompleteDTO?> CompleteMiniGame() =>
        _miniGameModel.CompleteMiniGame(Score, (int)Tuning.DefaultLimitTime, GameHistoryToString());

    /// <summary>
    /// The text depends on the player's ID and the seed from the start of the run as well as on the
    /// histories, so make it while all three still belong to the same run. CompleteMiniGame sends
    /// it with the score.
    /// </summary>
    public string GameHistoryToString() =>
        new GameHistoryPack { Histories = Rules.Histories }.Encipher(
            Settings.Shared.MiniGame,
            PlayerData.Player.ID,
            _miniGameModel.StartRandomSeed
        );
}
