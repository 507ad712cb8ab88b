using Tarvo.Model.Scenario;
using Tarvo.View.Scenario;
using static Tarvo.Data.Master.StorySceneEffectMaster;

namespace Tarvo.Presenter.Scenario;

/// <summary>Drives the story: shows each line until the player or auto mode requests the next one, and nothing blocks it.</summary>
public sealed class SendMessagePanelPreesnter : BasePresenter
{
    /// <summary>How long auto mode shows a complete text.</summary>
    const float ReadingSeconds = 2;

    [Inject]
    readonly SceneModel _model;

    readonly SendMessagePanelView _view = new();

    /// <summary>Sent when the player requests the next line.</summary>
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

    /// <summary>Runs a line from its start until the next one replaces it.</summary>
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
            // The wait ends early if the player switches auto mode on.
            await Task.WhenAny(wish, Task.WhenAll(Wait.Delay(wait.CommandTime, token: token), Wait.Until(() => _isWatched, token)));
            token.ThrowIfCancellationRequested();
            _model.SetIsWaitCommand(false);
        }
        _view.EnableSendButton(true);
        // A line without text moves on by itself, unless it opens a choice: the player needs time to see the options.
        if (row.Message.Length > 0 || row.ChoiceKind == StorySceneMaster.ChoiceKindEnum.Start)
            await Task.WhenAny(wish, reading);
        while (true)
        {
            await Wait.NextFrame(token);
            await Wait.While(() => _isBlocked, token);
            await Wait.Until(() => _isWatched, token);
            _model.NextSceneWithAuto(!_tutorialManager.IsFinishTutorial);
            // Still here: a choice is open. Further clicks until now belonged to the same request.
            if (wish.IsCompleted)
                wish = _wishes.Next(token);
            await Task.WhenAny(wish, Read(row, token));
        }
    }

    /// <summary>Completes when auto mode has shown the complete text for long enough. A silent line waits for the player.</summary>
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

    /// <summary>A tap that completes the text doesn't also request the next line, however little of the text was missing.</summary>
    void OnClickSendButton()
    {
        var completesText = _model.IsTextAnimation && !_isBlocked;
        _model.OnClickSendMessageButton();
        if (!completesText)
            _wishes.Send();
    }

    /// <summary>Requests the next line if the text is complete. Does nothing before the first line, which mustn't be skipped.</summary>
    void OnIsAutoChanged(StoryEnum.AutoToggleEnum mode)
    {
        if (mode != StoryEnum.AutoToggleEnum.OFF && !_model.IsTextAnimation && _model.CurrentStorySceneMaster is not null)
            _wishes.Send();
    }
}
