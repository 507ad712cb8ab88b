using Tarvo.Model.Scenario;
using Tarvo.View.Scenario;
using static Tarvo.Data.Master.StorySceneEffectMaster;

namespace Tarvo.Presenter.Scenario;

/// <summary>Drives the story: makes steps of taps, of automatic play and of lines that end by themselves, and holds them back.</summary>
public sealed class SendMessagePanelPreesnter : BasePresenter
{
    /// <summary>Milliseconds that a text stands in automatic play.</summary>
    const int AutoDelay = 2000;

    [Inject]
    readonly SceneModel _model;

    readonly SendMessagePanelView _view = new();
    List<ScenarioBarrier> _scenarioBarriers = [];
    CancellationTokenSource? _nextSceneCancellationToken,
        _autoMessageCancellationToken;
    bool _isWaiting,
        _isStepping;

    public SendMessagePanelPreesnter() => _view.Object.Add(this);

    bool _isBlocked => _scenarioBarriers.Exists(static barrier => barrier.Blocked);

    /// <summary>
    /// The player looks at the story, and not at what lies over it. The dark between two scenes goes by in any case: it covers all that could
    /// be closed.
    /// </summary>
    bool _isWatched =>
        _model is { IsUiOn: true, IsLogOpen: false, IsSkipAsked: false }
        || _model.CurrentStorySceneMaster?.StorySceneEffectMasters?.Exists(static effect =>
            effect is { TargetKind: TargetKindEnum.Screen, CommandKey: CommandKeyEnum.TransitionOut }
        ) == true;

    protected override void OnCreated()
    {
        _scenarioBarriers = Object.Root.GetAllInChildren<ScenarioBarrier>(inactive: true);
        Tasks.Renew(ref _nextSceneCancellationToken, Gone);
        Tasks.Renew(ref _autoMessageCancellationToken, Gone);
        _model.onStorySceneMasterChanged.Subscribe(OnStorySceneMasterChanged).AddTo(this);
        _model.onIsTextAnimationChanged.Subscribe(OnIsTextAnimationChanged).AddTo(this);
        _model.onIsAutoChanged.Subscribe(OnIsAutoChanged).AddTo(this);
        _view.onClickSendButton.Subscribe(_ => OnClickSendButton()).AddTo(this);
        // A double click that closes what lies over the story doesn't go on with it.
        _model.onCloseLog.Merge(_model.onCancelSkip).Subscribe(static _ => Stage.Current.Input.RenewFront()).AddTo(this);
    }

    void OnStorySceneMasterChanged(StorySceneMaster? row)
    {
        _view.EnableSendButton(false);
        if (row is null)
            return;
        _isWaiting = false;
        if (row.StorySceneEffectMasters?.Find(static effect => effect.CommandKey == CommandKeyEnum.Wait) is { } wait)
        {
            _model.SetIsWaitCommand(true);
            WaitCommand(row, wait.CommandTime, _nextSceneCancellationToken!.Token).Forget();
            return;
        }
        _model.SetIsWaitCommand(false);
        // Options are there to be seen, even where they are chosen by themselves.
        if (row.ChoiceKind == StorySceneMaster.ChoiceKindEnum.Start)
            GoOnAfterReading(Tasks.Renew(ref _autoMessageCancellationToken, Gone).Token).Forget();
        else if (row.Message.Length == 0)
            ToNextScene().Forget();
        _view.EnableSendButton(true);
    }

    async Task WaitCommand(StorySceneMaster row, int milliseconds, CancellationToken token)
    {
        _isWaiting = true;
        await Task.WhenAll(Wait.Delay(milliseconds, token: token), Wait.Until(() => _isWatched, token));
        _view.EnableSendButton(true);
        _model.SetIsWaitCommand(false);
        _isWaiting = false;
        if (row.Message.Length == 0)
            await ToNextScene();
    }

    /// <summary>A tap that only completes the text is no step, however little of it was left.</summary>
    void OnClickSendButton()
    {
        var completesText = _model.IsTextAnimation && !_isBlocked;
        _model.OnClickSendMessageButton();
        if (!completesText)
            ToNextScene().Forget();
    }

    void OnIsTextAnimationChanged(bool isTextAnimation)
    {
        if (!isTextAnimation && _model.AutoToggle != StoryEnum.AutoToggleEnum.OFF)
            GoOnAfterReading(Tasks.Renew(ref _autoMessageCancellationToken, Gone).Token).Forget();
    }

    /// <summary>Nobody reads in a minimised window: the line waits, and stands a while once it is seen again.</summary>
    async Task GoOnAfterReading(CancellationToken token)
    {
        do
        {
            await Wait.While(static () => Stage.Current.IsPaused, token);
            await Wait.Delay(AutoDelay, token: token);
        } while (Stage.Current.IsPaused);
        await Wait.While(() => _isWaiting, token);
        if (_model.AutoToggle != StoryEnum.AutoToggleEnum.OFF)
            await ToNextScene();
    }

    /// <summary>A story that only begins takes over the player's mode; its first line is to be read all the same.</summary>
    void OnIsAutoChanged(StoryEnum.AutoToggleEnum mode)
    {
        if (mode != StoryEnum.AutoToggleEnum.OFF && !_model.IsTextAnimation && _model.CurrentStorySceneMaster is not null)
            ToNextScene().Forget();
    }

    /// <summary>
    /// The only road to a step, one at a time. A wish that comes while one waits is the same wish: on a slow machine an eager hand clicks
    /// with each picture.
    /// </summary>
    async Task ToNextScene()
    {
        _autoMessageCancellationToken?.Cancel();
        if (_isStepping)
            return;
        var token = Tasks.Renew(ref _nextSceneCancellationToken, Gone).Token;
        _isStepping = true;
        try
        {
            await Wait.NextFrame(token);
            await Wait.While(() => _isBlocked, token);
            await Wait.Until(() => _isWatched, token);
        }
        finally
        {
            _isStepping = false;
        }
        _model.NextSceneWithAuto(!_tutorialManager.IsFinishTutorial);
    }
}
