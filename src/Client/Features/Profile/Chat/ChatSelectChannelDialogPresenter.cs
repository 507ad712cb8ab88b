using Mirel.Engine;
using R3;
using Tarvo.Data.DTO;
using Tarvo.Model;
using Tarvo.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Lies over the chat while the player picks another channel.</summary>
public sealed class ChatSelectChannelDialogPresenter : BasePresenter
{
    static readonly ObjectTemplate _channelButtonPrefab = ObjectTemplate.Of<ChatSelectChannelButtonPresenter>();

    [Inject]
    readonly MessageModel _model;

    readonly VerticalGroup _channelsParent = Ui.Column();
    readonly CustomButton _retryButton = Ui.Secondary("よみなおす");
    readonly CustomButton _cancelButton = Ui.Quiet("やめる");
    readonly CustomButton _decideButton = Ui.Primary("いどうする");

    public ChatSelectChannelDialogPresenter()
    {
        _channelsParent.Spacing = 20;
        var panel = Ui.Dialog(
            "チャンネル",
            800,
            Ui.ScrollColumn(520, _channelsParent, _retryButton.Hidden()),
            Ui.Buttons(_cancelButton, _decideButton)
        );
        Place.Stretch();
        this.Put(Ui.Shade().Placed(static p => p.Stretch(-600, -300, -600, -300)), panel);
        Object.Active = false;
    }

    protected override void OnStarted()
    {
        _model.CurrentSelectedFayeChannelObservable.Subscribe(channel => _decideButton.Interactable = channel is not null).AddTo(this);
        _retryButton.Clicked.Subscribe(_ => Show().Forget()).AddTo(this);
        _cancelButton.Clicked.Subscribe(_ => Cancel()).AddTo(this);
        _decideButton.Clicked.Subscribe(_ => Decide()).AddTo(this);
    }

    public async Task Show()
    {
        Object.Active = true;
        var isLoaded = await _model.GetChannels(false).Succeeds();
        if (IsGone)
            return;
        _retryButton.Object.Active = !isLoaded;
        if (Object.ActiveSelf)
            ShowChannels(_model.FayeChannels);
    }

    public void ShowChannels(IEnumerable<FayeChannelDTO> channels)
    {
        Object.Active = true;
        foreach (var old in _channelsParent.Object.Children.ToArray())
            old.Destroy();
        foreach (var channel in channels)
            _channelButtonPrefab.Copy(_channelsParent.Object).Get<ChatSelectChannelButtonPresenter>()!.Initialize(channel);
    }

    void Cancel()
    {
        Object.Active = false;
        _model.SetSelectedFayeChannel(null);
    }

    void Decide()
    {
        Object.Active = false;
        _model.DecideChannel();
    }
}
