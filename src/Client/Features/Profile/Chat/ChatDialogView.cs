using Mirel.Engine;
using R3;
using Tarvo.Core.Component;
using Tarvo.Data.DTO;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>Rooms on the left, what is said on the right.</summary>
public sealed class ChatDialogView : DialogView
{
    const float Width = 1560;
    const float Height = 940;

    readonly Label _channelNameText = Ui.Text(Type.Heading);
    readonly CustomButton _changeChannelButton = Ui.Secondary("チャンネル変更", size: 26);
    readonly CustomButton _closeButton = Ui.Quiet("とじる");
    readonly CustomButton _retryButton = Ui.Secondary("よみなおす", size: 26);
    readonly InfiniteScroll _rooms = Ui.RecyclingList();

    public ChatDialogView(ChatMessagesView messages, ChatSelectChannelDialogPresenter channels, ChatStampsPresenter stamps)
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        var talk = Ui.Layer("Talk", messages).Spot(440, 60, Width - 440 - 60, Height - 60 - 44);
        Body(
            Ui.Panel(
                    "チャット",
                    _channelNameText.Spot(48, 60, 320, 48),
                    _changeChannelButton.Spot(48, 116, 320, 76),
                    _rooms.Spot(48, 220, 320, 480),
                    _retryButton.Spot(48, Height - 44 - 172, 320, 76).Hidden(),
                    _closeButton.Spot(48, Height - 44 - 80, 320, 76),
                    talk,
                    stamps.Object,
                    channels.Object
                )
                .Sized(Width, Height)
        );
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;
    public Observable<Unit> ChangeChannelButtonObservable => _changeChannelButton.Clicked;

    public Observable<Unit> RetryButtonObservable => _retryButton.Clicked;

    /// <summary>Offered when the rooms or their talk couldn't be loaded.</summary>
    public void SetRetryActive(bool isActive) => _retryButton.Object.Active = isActive;

    public void SetChannelName(string text) => _channelNameText.Text = text;

    public void SetRooms(IReadOnlyList<ChatRoomDTO> rooms)
    {
        _rooms.Fill(ObjectTemplate.Of<ChatRoomButtonPresenter>());
        _rooms.UpdateItemData(rooms);
    }
}
