using Tarvo.Model.Scenario;
using Tarvo.View.Scenario;
using static Tarvo.Data.Master.StorySceneEffectMaster;

namespace Tarvo.Presenter.Scenario;

/// <summary>
/// Drives the story: each line stands until the player or automatic play wants the next one, and nothing holds that back.
/// </summary>
public sealed class SendMessagePanelPreesnter : BasePresenter
{
    /// <summary>Seconds that a whole text stands in automatic play.</summary>
    const float ReadingSeconds = 2;

    [Inject]
    readonly SceneModel _model;

    readonly SendMessagePanelView _view = new();

    /// <summary>The player wants the next line.</summary>
    readonly Signal _wishes = new();
    List<ScenarioBarrier> _scenarioBarriers = [];
    CancellationTokenSource? _line;

    public SendMessagePanelPreesnter() => _view.Object.Add(this);

    bool _isBlocked => _scenarioBarriers.Exists(static barrier => barrier.Blocked);

    /// <summary>
    /// Whether the player sees the story, without the log or the skip dialog over it. A fade to black always counts as seen: it covers
    /// everything that the player could close.
    /// </summary>
    bool _isWatched =>
        _model is { IsUiOn: true, IsLogOpen: false, IsSkipAsked: false }
        || _model.CurrentStorySceneMaster?.StorySceneEffectMasters?.Exists(static effect =>
            effect is { TargetKind: TargetKindEnum.Screen, CommandKey: CommandKeyEnum.TransitionOut }
        ) == true;

    protected override void OnCreated()
    {
        _scenarioBarriers = Object.Root.GetAllInChildren<ScenarioBarrier>(inactive: true);
        _model.onStorySceneMasterChanged.Subscribe(row => Tell(row, Tasks.Renew(ref _line, Gone).Token).Forget()).AddTo(this);
        _model.onIsAutoChanged.Subscribe(OnIsAutoChanged).AddTo(this);
        _view.onClickSendButton.Subscribe(_ => OnClickSendButton()).AddTo(this);
        // A double click that closes the log or the skip dialog mustn't advance the story as well.
        _model.onCloseLog.Merge(_model.onCancelSkip).Subscribe(static _ => Stage.Current.Input.RenewFront()).AddTo(this);
    }

    /// <summary>From the line's first moment until the next one takes its place.</summary>
    async Task Tell(StorySceneMaster? row, CancellationToken token)
    {
        _view.EnableSendButton(false);
        if (row is null)
            return;
        var (wish, reading) = (_wishes.Next(token), Read(row, token));
        var wait = row.StorySceneEffectMasters?.Find(static effect => effect.CommandKey == CommandKeyEnum.Wait);
        _model.SetIsWaitCommand(wait is not null);
        if (wait is not null)
        {
            // Who switches automatic play on meanwhile waits no longer.
            await Task.WhenAny(wish, Task.WhenAll(Wait.Delay(wait.CommandTime, token: token), Wait.Until(() => _isWatched, token)));
            token.ThrowIfCancellationRequested();
            _model.SetIsWaitCommand(false);
        }
        _view.EnableSendButton(true);
        // Where nothing is said, the next line comes by itself. Options are there to be seen.
        if (row.Message.Length > 0 || row.ChoiceKind == StorySceneMaster.ChoiceKindEnum.Start)
            await Task.WhenAny(wish, reading);
        while (true)
        {
            await Wait.NextFrame(token);
            await Wait.While(() => _isBlocked, token);
            await Wait.Until(() => _isWatched, token);
            _model.NextSceneWithAuto(!_tutorialManager.IsFinishTutorial);
            // An open choice stays. What was wished since was the same wish.
            if (wish.IsCompleted)
                wish = _wishes.Next(token);
            await Task.WhenAny(wish, Read(row, token));
        }
    }

    /// <summary>In automatic play, until the whole text has stood a while before somebody's eyes. Silence waits for the player.</summary>
    Task Read(StorySceneMaster row, CancellationToken token)
    {
        var left = ReadingSeconds;
        return Wait.Until(
            () =>
            {
                var isBeingRead =
                    _model is { AutoToggle: not StoryEnum.AutoToggleEnum.OFF, IsTextAnimation: false }
                    && row.Message != SceneModel.Silence
                    && !Stage.Current.IsPaused;
                left = isBeingRead ? left - Time.Delta : ReadingSeconds;
                return left <= 0;
            },
            token
        );
    }

    /// <summary>A tap that completes the text isn't a step as well, however little of the text was missing.</summary>
    void OnClickSendButton()
    {
        var completesText = _model.IsTextAnimation && !_isBlocked;
        _model.OnClickSendMessageButton();
        if (!completesText)
            _wishes.Send();
    }

    /// <summary>Takes a step at once if the text is complete. A starting story has no line yet, so its first line isn't skipped.</summary>
    void OnIsAutoChanged(StoryEnum.AutoToggleEnum mode)
    {
        if (mode != StoryEnum.AutoToggleEnum.OFF && !_model.IsTextAnimation && _model.CurrentStorySceneMaster is not null)
            _wishes.Send();
    }
}
