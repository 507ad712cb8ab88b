using Tarvo.Data.Master;
using static Tarvo.Data.Enum.MiniGameEnum;

namespace Tarvo.Data.MiniGame;

/// <summary>
/// Replays the actions of a history. The history is valid if this produces exactly the same one, at a humanly possible pace.
/// </summary>
public sealed class MiniGameReplay
{
    /// <summary>The most actions within one second of the run's timer.</summary>
    const int MostActions = 25;

    /// <summary>How far sums of frame times may differ, in seconds.</summary>
    const float Slack = .25f;

    readonly MiniGameTuning _tuning;
    readonly MiniGameRules _rules;
    float _startedAt;
    float _rerolledAt = float.NegativeInfinity;
    int _ticks;
    int _actionsSinceTick;

    MiniGameReplay(MiniGameTuning tuning, MiniGameRules rules) => (_tuning, _rules) = (tuning, rules);

    public long Score => _rules.Score;

    /// <summary>The duration of the run.</summary>
    public float Seconds => _rules.Timestamp - _startedAt;

    /// <returns>Null if the history isn't that of a finished run with this generator.</returns>
    public static MiniGameReplay? Of(
        IReadOnlyList<GameHistory?> histories,
        MiniGameTuning tuning,
        IEnumerable<SealMaster> seals,
        Func<uint> randomValue,
        long basePoint
    )
    {
        if (histories is not [{ } first, ..])
            return null;
        var rules = new MiniGameRules(tuning, seals, randomValue, basePoint, first.Timestamp);
        var replay = new MiniGameReplay(tuning, rules);
        while (rules.GameState != GAME_STATE.TIME_UP)
            if (histories.ElementAtOrDefault(rules.Histories.Count) is not { } action || !replay.Act(action))
                return null;
        return histories.SequenceEqual(rules.Histories) ? replay : null;
    }

    bool Act(GameHistory action)
    {
        if (!float.IsFinite(action.Timestamp) || action.Timestamp < _rules.Timestamp)
            return false;
        _rules.AdvanceTo(action.Timestamp);
        if (_rules.GameState != GAME_STATE.RUNNING)
            return Start(action);
        while (_rules.DisplayTime > Math.Max(1, action.BeforeTimeLeft))
            Tick();
        switch (action.Type)
        {
            case GameHistory.SelectHand when action.HandIndex is >= 0 and < MiniGameRules.HandCount:
                _rules.SetSelectHandIndex(action.HandIndex);
                break;
            case GameHistory.RerollHands when action.Timestamp - _rerolledAt >= _tuning.RerollInterval - Slack:
                _rerolledAt = action.Timestamp;
                _rules.Reroll();
                break;
            case GameHistory.GameFinish when _rules.DisplayTime == 1:
                Tick();
                break;
            default:
                return false;
        }

        // The timer may lag after a long frame, but must never run ahead: that would prolong the score-ups.
        return ++_actionsSinceTick <= MostActions && _ticks <= Seconds + Slack;
    }

    bool Start(GameHistory action)
    {
        (_startedAt, _rules.SelectHandIndex) = (action.Timestamp, action.HandCountdown);
        _rules.UpdateGameState(GAME_STATE.RUNNING);
        return action.Type == GameHistory.GameStart;
    }

    void Tick()
    {
        (_ticks, _actionsSinceTick) = (_ticks + 1, 0);
        _rules.UpdateDisplayTime(1);
    }
}
