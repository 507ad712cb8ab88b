/*
 * Connects the model's current line with the view that types it out. A new row picks the frame,
 * the name and the text, and raises the model's text-animation flag, which keeps the model from
 * stepping on until the view reports the end. A tap during that time only speeds the text up. The
 * tap icon appears once the text is complete or sped up, unless the model waits for a command.
 */
using Tarvo.Model.Scenario;
using Tarvo.View.Scenario;

namespace Tarvo.Presenter.Scenario;

/// <summary>Shows the current line's text, and tells the model when it is complete.</summary>
public sealed class MessagePresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _model;

    readonly MessageView _view = new();

    public MessagePresenter() => _view.Object.Add(this);

    protected override void OnCreated()
    {
        // Comes before the subscriptions, since these can deliver the current value at once and
        // this would reset it.
        _view.Initialize();
        _view.OnEndTextAnimation.Subscribe(_ => OnEndTextAnimation()).AddTo(this);
        _model.onStorySceneMasterChanged.Subscribe(OnStorySceneMasterChanged).AddTo(this);
        _model.onClickSendMessageButton.Subscribe(_ => OnClickSendMessageButton()).AddTo(this);
        _model.onIs2xChanged.Subscribe(OnIs2xChanged).AddTo(this);
        _model.onIsUiOnChanged.Subscribe(_view.OnChangeUIOnState).AddTo(this);
        _model.onIsWaitCommandChanged.Subscribe(onIsWaitCommandChanged).AddTo(this);
    }

    /// <summary>Shows the line's text. A question stays visible while its options are shown.</summary>
    void OnStorySceneMasterChanged(StorySceneMaster? row)
    {
        if (row is null)
            return;
        _view.SetVisibleTapIcon(false);
        if (row.ChoiceKind == StorySceneMaster.ChoiceKindEnum.Start)
            return;
        if (row.Message is "" or SceneModel.Silence)
        {
            _view.HideAllFrames();
            return;
        }
        _model.SetIsTextAnimation(true);
        // Chosen first, because the name and the text go to whichever frame is current.
        _view.SetFrame(row.TextBoxKind);
        _view.SetName(row.SpeakerName);
        _view.SetMessage(row.MessageWithPlayerName(_model.PlayerName), _model.IsQuestion);
    }

    void OnClickSendMessageButton()
    {
        if (!_view.IsInTextAnimation)
            return;
        _view.SetVisibleTapIcon(!_model.isWaitCommand);
        _view.EndTextAnimation();
    }

    void OnIs2xChanged(bool is2x) => _view.Set2XAnimationSpeed(is2x ? 2 : 1);

    void OnEndTextAnimation()
    {
        _view.SetVisibleTapIcon(!_model.isWaitCommand);
        _model.SetIsTextAnimation(false);
    }

    void onIsWaitCommandChanged(bool isWaiting)
    {
        // While a text is still appearing, the end of a wait shows no icon; the end of the text
        // does.
        if (isWaiting)
            _view.SetVisibleTapIcon(false);
        else if (!_view.IsInTextAnimation && _model.CurrentStorySceneMaster is { Message.Length: > 0 })
            _view.SetVisibleTapIcon(true);
    }
}
