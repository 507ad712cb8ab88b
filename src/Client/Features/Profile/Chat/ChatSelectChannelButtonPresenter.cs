/*
 * Binds one channel button to the model. A click only selects the channel; the move happens when
 * the dialog calls DecideChannel. The model's streams for the current and the selected channel set
 * the button's look.
 */
using Tarvo.Art;
using Tarvo.Model;
using Tarvo.View.Shared;
using Traffic = Tarvo.Data.DTO.FayeChannelDTO.Traffic;

namespace Tarvo.Presenter.Shared;

/// <summary>A channel that the player can pick, unless it is full or the player is already there.</summary>
public sealed class ChatSelectChannelButtonPresenter : BasePresenter
{
    [Inject]
    readonly MessageModel _model;

    readonly ChatSelectChannelButtonView _view = new();

    public ChatSelectChannelButtonPresenter() => _view.Object.Add(this);

    /// <summary>
    /// Call it once per button, since each call adds subscriptions. The dialog makes new buttons
    /// for each list.
    /// </summary>
    public void Initialize(FayeChannelDTO channel)
    {
        var (crowding, hue) = channel.TrafficType switch
        {
            Traffic.Comfortable => ("快適", Palette.MintDeep),
            Traffic.Budy => ("混雑", Palette.GoldDeep),
            Traffic.Full => ("満員", Palette.CoralDeep),
            _ => ("不明", Palette.Quiet),
        };
        _view.SetChannelName(channel.ChannelName);
        _view.SetTrafficType(crowding, hue);
        _view.OnClickObservable.Subscribe(_ => _model.SetSelectedFayeChannel(channel)).AddTo(this);
        _model
            .CurrentFayeChannelObservable.Subscribe(current => _view.IsUsedAndCanUse(IsThis(current), channel.TrafficType != Traffic.Full))
            .AddTo(this);
        _model.CurrentSelectedFayeChannelObservable.Subscribe(selected => _view.SetSelected(IsThis(selected))).AddTo(this);

        // Compares the Channel value, so a newly loaded object for the same channel still matches.
        bool IsThis(FayeChannelDTO? other) => other?.Channel == channel.Channel;
    }
}
