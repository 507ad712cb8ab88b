using Tarvo.Data.Master;
using static Tarvo.Data.Enum.MiniGameEnum;
using Category = Tarvo.Data.Enum.Share.SealEnum.UNIT_CATEGORY;

namespace Tarvo.Data.MiniGame;

/// <summary>
/// A run of the mini game. The client plays it, and the server replays its history to verify the score. So everything here must depend only
/// on the generator, the calls and <see cref="Timestamp"/>.
/// </summary>
public sealed partial class MiniGameRules
{
    public const int HandCount = DefineValue.MINI_GAME_MAX_HANDS;

    readonly MiniGameTuning _tuning;
    readonly long _basePoint;
    readonly List<GameHistory> _histories = [];

    /// <summary>When each active score-up ends. Thus it doesn't matter in which steps the time advances.</summary>
    readonly List<float> _scoreUpEnds = [];
    int _healTypeHeadPicks;

    /// <summary>Deals the first hand and the first target.</summary>
    /// <param name="randomValue">The random generator, seeded by the server.</param>
    public MiniGameRules(MiniGameTuning tuning, IEnumerable<SealMaster> seals, Func<uint> randomValue, long basePoint, float timestamp = 0)
    {
        (_tuning, _randomValue, _basePoint, Timestamp) = (tuning, randomValue, basePoint, timestamp);
        _healTypeHeadPicks = tuning.DefaultHealTypeHeadPick;
        LimitTime = RealTime = tuning.DefaultLimitTime;
        DisplayTime = (int)tuning.DefaultLimitTime;
        _seals = seals.OrderBy(static seal => seal.Code, StringComparer.Ordinal).ToLookup(static seal => seal.Category);
        NextHeads = [.. Enumerable.Range(0, HandCount).Select(_ => new PickHeadData(tuning.DefaultUntilPickUpHeadCount))];
        DealFirstHands();
        TargetSealMaster = PickSeal(_seals[PickCategory(PickList(), Field, Moment())], Field);
    }

    public event Action<GAME_STATE>? GameStateChanged;
    public event Action<SealMaster>? FieldUpdated;
    public event Action<SealMaster>? HandsUpdated;
    public event Action<float>? TimeAdded;
    public event Action? Rerolled;
    public event Action<bool>? ScoreUpSwitched;

    /// <summary>Raised with the amount by which each slot's countdown was cut.</summary>
    public event Action<IReadOnlyList<int>>? CountdownsCut;
    public event Action<int>? ShieldCountChanged;
    public event Action? ShieldUsed;
    public event Action<bool>? TimeLimitWarningSwitched;
    public event Action? Missed;
    public event Action<long>? Scored;
    public event Action<HAND_SE_TYPE>? HandPlayed;
    public event Action<SealEnum.KIND>? HeadPlayed;

    public GAME_STATE GameState { get; private set; }
    public long Score { get; private set; }
    public int ShieldCount { get; private set; }

    /// <summary>The displayed whole seconds. They also end the run.</summary>
    public int DisplayTime { get; private set; }

    /// <summary>The remaining time on the gauge, out of <see cref="LimitTime"/>.</summary>
    public float RealTime { get; private set; }
    public float LimitTime { get; private set; }

    /// <summary>The clock for the history's timestamps and the end of score-ups.</summary>
    public float Timestamp { get; private set; }

    /// <summary>The slot played last. Before the first play, the last one of the previous run.</summary>
    public int SelectHandIndex { get; set; }
    public SealMaster TargetSealMaster { get; private set; }
    public IReadOnlyList<SealMaster> Hands => _hands;
    public IReadOnlyList<PickHeadData> NextHeads { get; }
    public IReadOnlyList<GameHistory> Histories => _histories;

    /// <summary>0 without an active score-up.</summary>
    public int ScoreUpMagnification => _scoreUpEnds.Count * _tuning.ScoreUpEffectMagnification;

    /// <summary>
    /// Devils beat angels, amulets beat devils, and angels beat amulets. A head beats everything, and everything beats a head.
    /// </summary>
    public static bool Beats(SealMaster hand, SealMaster target) =>
        (target.Category, hand.Category)
            is not (

                (Category.Angel, Category.Angel or Category.Amulet)
                or
                (Category.Devil, Category.Devil or Category.Angel)
                or
                (Category.Amulet, Category.Amulet or Category.Devil)
            );

    /// <summary>Returns the current score for a hit.</summary>
    public long GetScore() => _scoreUpEnds.Count == 0 ? _basePoint : _basePoint * ScoreUpMagnification;

    public SCORE_COLOR_TYPE GetScoreColorType() =>
        GetScore() switch
        {
            var points when points >= _tuning.RedColorThreshold => SCORE_COLOR_TYPE.RED,
            var points when points >= _tuning.YellowColorThreshold => SCORE_COLOR_TYPE.YELLOW,
            var points when points >= _tuning.BaseColorThreshold => SCORE_COLOR_TYPE.BLUE,
            _ => SCORE_COLOR_TYPE.WHITE,
        };

    public void UpdateGameState(GAME_STATE gameState)
    {
        GameState = gameState;
        if (gameState is GAME_STATE.RUNNING or GAME_STATE.TIME_UP)
            _histories.Add(
                Moment() with
                {
                    Type = gameState == GAME_STATE.RUNNING ? GameHistory.GameStart : GameHistory.GameFinish,
                    HandCountdown = SelectHandIndex,
                }
            );
        GameStateChanged?.Invoke(gameState);
    }

    /// <summary>Plays the seal of a slot onto the field.</summary>
    public void SetSelectHandIndex(int selectHandIndex)
    {
        SelectHandIndex = selectHandIndex;
        if (UpdateField())
            UpdateHands();
    }

    /// <summary>Advances the clock to this moment, and ends the score-ups that have expired.</summary>
    public void AdvanceTo(float timestamp)
    {
        Timestamp = timestamp;
        if (_scoreUpEnds.RemoveAll(end => end <= timestamp) > 0 && _scoreUpEnds.Count == 0)
            ScoreUpSwitched?.Invoke(false);
    }

    public void UpdateDisplayTime(int second)
    {
        var (next, warning) = (DisplayTime - second, _tuning.ShowTimeLimitEffectTime);
        if (next <= warning != DisplayTime <= warning)
            TimeLimitWarningSwitched?.Invoke(next <= warning);
        if (next < 1)
            UpdateGameState(GAME_STATE.TIME_UP);
        DisplayTime = Math.Max(0, next);
    }

    public void UpdateRealTime(float frameTime)
    {
        RealTime = Math.Max(0, RealTime - frameTime);
        LimitTime = Math.Max(LimitTime, RealTime);
    }

    public void AddTime(float value)
    {
        UpdateDisplayTime(-(int)value);
        UpdateRealTime(-value);
        TimeAdded?.Invoke(value);
    }

    /// <returns>Whether the play hit.</returns>
    bool UpdateField()
    {
        var (slot, seal, place) = (SelectHandIndex, _hands[SelectHandIndex], _histories.Count);

        // The play must precede the records that its effects add.
        _histories.Add(Moment() with { Type = GameHistory.SelectHand, HandIndex = slot, BeforeHandCountdown = Countdown(slot) });
        var isHit = Beats(seal, TargetSealMaster);
        if (isHit)
            Hit(seal);
        else
            Miss();
        _histories[place] = _histories[place] with
        {
            Score = Score,
            TimeLeft = DisplayTime,
            HandCountdown = Countdown(slot) - (isHit ? 1 : 0),
        };
        return isHit;
    }

    void Hit(SealMaster seal)
    {
        if (seal.IsHead)
            PlayHead(seal.Kind);
        var points = GetScore();
        Score += points;
        Scored?.Invoke(points);
        HandPlayed?.Invoke(seal.IsHead ? HAND_SE_TYPE.HEAD : HAND_SE_TYPE.NORMAL);
        TargetSealMaster = seal;
        FieldUpdated?.Invoke(seal);
    }

    void Miss()
    {
        if (ShieldCount > 0)
        {
            AddShields(-1);
            ShieldUsed?.Invoke();
            return;
        }

        Missed?.Invoke();
        HandPlayed?.Invoke(HAND_SE_TYPE.FAILED);
        AddTime(_tuning.PenaltyValue);
    }

    void PlayHead(SealEnum.KIND kind)
    {
        HeadPlayed?.Invoke(kind);
        switch (kind)
        {
            case SealEnum.KIND.Offense:
                _scoreUpEnds.Add(Timestamp + _tuning.ScoreUpEffectTime);
                if (_scoreUpEnds.Count == 1)
                    ScoreUpSwitched?.Invoke(true);
                break;
            case SealEnum.KIND.Defense:
                AddShields(_tuning.AddShieldCount);
                break;
            case SealEnum.KIND.Intellect:
                _healTypeHeadPicks--;
                AddTime(_tuning.TimeHealValue);
                break;
            case SealEnum.KIND.Special:
                int[] cuts = [.. Enumerable.Range(0, HandCount).Select(CutCountdown)];
                CountdownsCut?.Invoke(cuts);
                break;
        }
    }

    void AddShields(int count)
    {
        ShieldCount += count;
        ShieldCountChanged?.Invoke(ShieldCount);
    }

    int CutCountdown(int slot)
    {
        var count = Countdown(slot);
        if (count <= 1)
            return 0;
        var left = Math.Max(1, count - _tuning.SpecialTypeSealEffectCount);
        if (left == 1)
            AnnounceHead(slot);
        NextHeads[slot].RemainingPickCountUntilHead = left;
        return count - left;
    }

    int Countdown(int slot) => slot == Field ? -1 : NextHeads[slot].RemainingPickCountUntilHead;

    /// <summary>Creates a record with the current score and time.</summary>
    GameHistory Moment() =>
        new()
        {
            BeforeScore = Score,
            Score = Score,
            BeforeTimeLeft = DisplayTime,
            TimeLeft = DisplayTime,
            Timestamp = Timestamp,
        };
}
