using Mirel.Engine;
using R3;
using Tarvo.Data.DTO;
using Tarvo.Model;
using Tarvo.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>A channel, how crowded it is, and whether the player is there.</summary>
public sealed class ChatSelectChannelButtonPresenter : BasePresenter
{
    [Inject]
    readonly MessageModel _model;

    readonly Card _card = new();
    readonly CustomButton _button;
    readonly Label _channelNameText = Ui.Text(Type.Heading, align: TextAlign.MiddleLeft);
    readonly Label _trafficTypeText = Ui.Text(Type.Small, align: TextAlign.MiddleRight);
    readonly Label _usedText = Ui.Text(Type.Note, "いまここ");

    public ChatSelectChannelButtonPresenter()
    {
        _card.Object.Add(this);
        _card
            .Sized(600, 96)
            .Put(_channelNameText.Spot(36, 18, 200, 60), _usedText.Spot(240, 18, 140, 60), _trafficTypeText.Spot(400, 18, 164, 60));
        _button = Ui.Touchable(_card);
    }

    public void Initialize(FayeChannelDTO channel)
    {
        _channelNameText.Text = channel.ChannelName;
        _trafficTypeText.Text = channel.TrafficType switch
        {
            FayeChannelDTO.Traffic.Comfortable => "快適",
            FayeChannelDTO.Traffic.Budy => "混雑",
            FayeChannelDTO.Traffic.Full => "満員",
            _ => "不明",
        };
        _button.Clicked.Subscribe(_ => _model.SetSelectedFayeChannel(channel)).AddTo(this);
        _model
            .CurrentFayeChannelObservable.Subscribe(current =>
            {
                var isUsed = current?.Channel == channel.Channel;
                _usedText.Object.Active = isUsed;
                _button.Interactable = !isUsed && channel.TrafficType != FayeChannelDTO.Traffic.Full;
            })
            .AddTo(this);
        _model.CurrentSelectedFayeChannelObservable.Subscribe(selected => _card.Chosen = selected?.Channel == channel.Channel).AddTo(this);
    }
}
