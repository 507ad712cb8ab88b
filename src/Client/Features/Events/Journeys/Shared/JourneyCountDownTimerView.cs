/*
 * Counts down from a start time and a duration, reading the server's clock afresh each time, so
 * skipped frames cause no drift. Initialize shows the first text, and StartTimer lets OnFrame go
 * on refreshing it. When the time is up, Refresh switches the status to Complete, which ends the
 * ticking.
 */
using System.Globalization;
using SkiaSharp;
using Tarvo.Art;
using Status = Tarvo.Data.Enum.JourneyEnum.STATUS;

namespace Tarvo.View;

/// <summary>A journey's remaining time by the server's clock. Reports once when it is up.</summary>
public sealed class JourneyCountDownTimerView : BaseView
{
    public const string COMPLETED_TIME_TEXT = "<color=red>00:00:00</color>";
    const float _timerUpdateInterval = .25f;

    readonly Label _timerText = Ui.Text(Type.Title);
    readonly Signal _onComplete = new();
    TimeSpan _duration;
    DateTime _startTime;
    Status _status;
    bool _isStarted;
    float _elapsed;

    public JourneyCountDownTimerView() =>
        this.Sized(264, 60)
            .With(
                new Sticker(
                    "journey-timer",
                    static (c, r) => c.DrawPath(Shape.Round(r, r.Height / 2), Ink.Fill(Palette.Night.To(SKColors.Black, .75f))),
                    0
                )
            )
            .Put(Ui.Row(Ui.Glyph(Sign.Clock, 32), _timerText).Gap(10).Placed(static p => p.Stretch()));

    public Observable<Unit> OnCompleteObservable => _onComplete;

    public static string Format(TimeSpan time) => time.ToString(@"hh\:mm\:ss", CultureInfo.InvariantCulture);

    /// <param name="duration">In minutes.</param>
    public void Initialize(int duration, DateTime startTime, Status status, bool isCompleted)
    {
        (_isStarted, _duration, _startTime, _status) = (false, TimeSpan.FromMinutes(duration), startTime, status);
        // A journey already completed shows zero without sending the signal. With status None, the
        // full duration is shown and doesn't run.
        if (isCompleted)
            _timerText.Text = COMPLETED_TIME_TEXT;
        else if (status != Status.None)
            Refresh();
        else
            _timerText.Text = Format(_duration);
    }

    /// <summary>
    /// Call after Initialize, which switches the timer off again. With status None it stays off.
    /// </summary>
    public void StartTimer() => _isStarted = _status != Status.None;

    protected override void OnFrame()
    {
        if (_status != Status.OnJourney || !_isStarted)
            return;
        _elapsed += Time.UnscaledDelta;
        // Adds up unscaled frame time, so the text is renewed about four times a second even if
        // game time is slowed.
        if (_elapsed < _timerUpdateInterval)
            return;
        _elapsed = 0;
        Refresh();
    }

    void Refresh()
    {
        // For 90 minutes begun 40 minutes ago, 50 remain: 00:50:00 in red. From one full hour
        // upward the text is yellow.
        var remaining = _duration - (ServerTime.Now - _startTime);
        if (remaining > TimeSpan.Zero)
        {
            _timerText.Text = $"<color={(remaining.TotalHours < 1 ? "red" : "yellow")}>{Format(remaining)}</color>";
            return;
        }

        (_timerText.Text, _status) = (COMPLETED_TIME_TEXT, Status.Complete);
        // The status has changed by now, so OnFrame won't send this again. It can also be sent
        // from within Initialize, if the time has already run out.
        _onComplete.Send();
    }
}
