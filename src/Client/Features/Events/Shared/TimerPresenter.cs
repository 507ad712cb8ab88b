/*
 * Shows the time left until the next daily reset. Initialize decides whether the clock is visible
 * and keeps that in _isActive; OnFrame then recalculates the text from the server's time, or does
 * nothing while hidden.
 */
using Tarvo.Model;
using Tarvo.View.EventMap;

namespace Tarvo.Presenter.EventMap;

/// <summary>Counts down to the daily reset while an adventure has another stage to come.</summary>
public sealed class TimerPresenter : BasePresenter
{
    [Inject]
    readonly Model.EventMap.SceneModel _sceneModel;

    [Inject]
    readonly ApplicationConfigModel _applicationConfigModel;

    readonly TimerView _view = new();
    bool _isActive;

    public TimerPresenter() => _view.Object.Add(this);

    TimeSpan ResetTime => _applicationConfigModel.Config.ResetTimeOfDay;

    public static string GetRemainText(TimeSpan remainDailyTime) =>
        remainDailyTime < TimeSpan.Zero ? "00:00" : $"{remainDailyTime.Hours:D02}:{remainDailyTime.Minutes:D02}";

    /// <summary>Decides only once, on arrival, whether to show the clock.</summary>
    public void Initialize()
    {
        // The first challenge section must be open, the stage must not be the last, and the reset
        // on the section's final day must still lie ahead, or no further stage would come.
        _isActive =
            _sceneModel.IsAdventure
            && _sceneModel.GetEventSectionMasters.FirstOrDefault(static section => section.IsChallenge) is { IsOpen: true } running
            && _sceneModel.StageNumber != _sceneModel.AdventureQuestGroupMasters.Count
            && running.EndAtDateTime.Date + ResetTime > ServerTime.Now;
        _view.SetActive(_isActive);
    }

    protected override void OnFrame()
    {
        if (!_isActive)
            return;
        // Past today's reset the difference is negative, so a day is added: with a reset at 04:00,
        // 22:30 gives -18:30 and thus 05:30.
        var left = ResetTime - ServerTime.Now.TimeOfDay;
        _view.SetTimerText(GetRemainText(left < TimeSpan.Zero ? left + TimeSpan.FromDays(1) : left));
    }
}
