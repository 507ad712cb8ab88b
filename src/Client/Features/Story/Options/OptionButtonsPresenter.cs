/*
 * Mirrors the model's playback state in the button bar and turns clicks and the back key into
 * calls on the model. The skip button asks first: its click opens a pair of subscriptions that
 * waits for the answer, and either answer disposes of it. That pair doubles as the sign that the
 * question is open, which the back key checks.
 */
using Tarvo.Model;
using Tarvo.Model.Scenario;
using Tarvo.View.Scenario;

namespace Tarvo.Presenter.Scenario;

/// <summary>Synchronises the buttons with the saved playback modes, and skips the story once the player confirms.</summary>
public sealed class OptionButtonsPresenter : BasePresenter
{
    const float SkipWindow = 0.5f;

    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    [Inject]
    readonly SceneModel _model;

    readonly OptionButtonsView _view = new();

    /// <summary>Not null while the skip dialog is open.</summary>
    CompositeDisposable? _skipDisposable;

    public OptionButtonsPresenter() => _view.Object.Add(this);

    protected override void OnCreated()
    {
        _model.onIsUiOnChanged.Subscribe(_view.OnChangeUIOnState).AddTo(this);
        _model.onIsAutoChanged.Subscribe(mode => _view.SetAutoButton((int)mode)).AddTo(this);
        _model.onIs2xChanged.Subscribe(_view.Set2xButton).AddTo(this);
        _view.OnClickLogButton.Subscribe(_ => OnClickLogButton()).AddTo(this);
        _view.OnClickUiOnButton.Subscribe(_ => OnClickUiOnButton()).AddTo(this);
        _view.OnClickUiOffButton.Subscribe(_ => _model.SetIsUIOn(false)).AddTo(this);
        _view.OnClickSkipButton.Subscribe(_ => OnClickSkipButton()).AddTo(this);
        _view.OnChangeAutoButton.Subscribe(OnChangeAutoButton).AddTo(this);
        _view.OnChange2xButton.Subscribe(OnChange2xButton).AddTo(this);
        _sharedSceneModel.BackKeyCommand.Subscribe(_ => OnBackKey()).AddTo(this);
        _sharedSceneModel.SetCanUseBackKey(true);
    }

    void OnChangeAutoButton(int index)
    {
        // Setting the toggle from the model may come back as a change. An equal index stops here,
        // so the mode isn't set and saved again.
        if (index != (int)_model.AutoToggle)
            _model.SetAutoToggle((StoryEnum.AutoToggleEnum)index);
    }

    void OnChange2xButton(bool isOn)
    {
        if (isOn != _model.Is2x)
            _model.SetIs2x(isOn);
    }

    /// <summary>Switches auto mode off, so that the story waits while the player reads the log.</summary>
    void OnClickLogButton()
    {
        _view.SetAutoButton((int)StoryEnum.AutoToggleEnum.OFF);
        _model.OnClickLogButton();
    }

    void OnClickUiOnButton() => _model.SetIsUIOn(true);

    void OnClickSkipButton()
    {
        _model.OnClickSkipButton();
        // A repeated click replaces the old pair, so that one decision isn't handled twice.
        _skipDisposable?.Dispose();
        _skipDisposable =
        [
            _model.onDecideSkip.FirstOfEach(SkipWindow).Subscribe(_ => OnDecideSkip()),
            _model.onCancelSkip.Subscribe(_ => CloseQuestion()),
        ];
    }

    void OnDecideSkip()
    {
        CloseQuestion();
        _model.EndScenario(!_tutorialManager.IsFinishTutorial).Forget();
    }

    void CloseQuestion()
    {
        _skipDisposable?.Dispose();
        _skipDisposable = null;
    }

    void OnBackKey()
    {
        // Goes from the innermost state outwards: with the question open over the log, the key
        // cancels the question and leaves the log open.
        if (_skipDisposable is not null)
            _model.CancelSkip();
        else if (_model.IsLogOpen)
            _model.CloseLog();
        else if (_model.IsUiOn)
            OnClickSkipButton();
        else
            OnClickUiOnButton();
    }

    /// <summary>
    /// The pair isn't tied to this component by AddTo, so it is released here.
    /// </summary>
    protected override void OnDestroyed() => CloseQuestion();
}
