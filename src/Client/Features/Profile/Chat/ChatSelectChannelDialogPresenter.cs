/*
 * Runs the channel picker: Show opens the panel, loads the channels and creates a button for each.
 * The buttons write the selection to the model, and the decide button is enabled only while there
 * is one. Deciding or cancelling closes the panel.
 */
using Tarvo.Model;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Lets the player pick another channel, in a panel over the chat.</summary>
public sealed class ChatSelectChannelDialogPresenter : BasePresenter
{
    [Inject]
    readonly MessageModel _model;

    readonly ChatSelectChannelDialogView _view = new();

    public ChatSelectChannelDialogPresenter() => _view.Object.Add(this);

    protected override void OnStarted()
    {
        _model.CurrentSelectedFayeChannelObservable.Subscribe(channel => _view.SetEnableDecideButton(channel is not null)).AddTo(this);
        _view.RetryButtonObservable.Subscribe(_ => Show().Forget()).AddTo(this);
        _view.CloseButtonObservable.Merge(_view.CancelButtonObservable).Subscribe(_ => Cancel()).AddTo(this);
        _view.DecideButtonObservable.Subscribe(_ => Decide()).AddTo(this);
    }

    public async Task Show()
    {
        Object.Active = true;
        var isLoaded = await _model.GetChannels(false).Succeeds();
        if (IsGone)
            return;
        _view.SetRetryActive(!isLoaded);
        // The player may have closed the panel during the load, and ShowChannels would open it
        // again. After a failed load it shows the channels that the model holds.
        if (Object.ActiveSelf)
            ShowChannels(_model.FayeChannels);
    }

    public void ShowChannels(IReadOnlyList<FayeChannelDTO> channels)
    {
        Object.Active = true;
        foreach (var (button, channel) in _view.CreateButtons(channels.Count).Zip(channels))
            button.Initialize(channel);
    }

    void Cancel()
    {
        Object.Active = false;
        // Clears the choice, which also disables the decide button through the subscription in
        // OnStarted.
        _model.SetSelectedFayeChannel(null);
    }

    void Decide()
    {
        Object.Active = false;
        _model.DecideChannel();
    }
}
