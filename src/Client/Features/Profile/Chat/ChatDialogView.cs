/*
 * Lays out the chat dialog and hands its parts to ChatDialogPresenter, which subscribes to the
 * buttons and fills the rooms and messages. The stamp panel and the channel picker are presenters
 * of their own that start hidden, and the dialog's presenter opens them with Show. The view itself
 * makes no decisions about the chat.
 */
using Tarvo.Art;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>The rooms on the left, the messages on the right.</summary>
public sealed class ChatDialogView : DialogView
{
    const float Width = 1560;
    const float Height = 940;
    const float Side = 320;

    readonly Label _channelNameText = Ui.Text(Type.GreatNumber with { Size = 40 }, align: TextAlign.MiddleLeft);
    readonly CustomButton _changeChannelButton = Ui.Secondary("変更", Sign.Swap, 24).Sized(156, 64);
    readonly CustomButton _closeButton = Ui.CloseMark();
    readonly CustomButton _cancelButton = Ui.Quiet("閉じる");
    readonly CustomButton _retryButton = Ui.Secondary("読み直す", Sign.Again, 26);

    public ChatDialogView()
    {
        _cancelButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        var channel = Ui.Column(Ui.Text(Type.Note, "チャンネル", TextAlign.MiddleLeft).FillAcross(), _channelNameText.FillAcross()).Gap(0);
        // The left column is stacked with gaps of 20: the rooms end at 188 + 512 = 700, the retry
        // button runs from 720 to 796, and the cancel button starts at 816. Stamps and Channels
        // come last, after everything they cover.
        Body(
            Ui.Panel(
                    "チャット",
                    Ui.Row(channel.Grow(), _changeChannelButton).Spot(56, 60, Side - 8, 88),
                    Ui.Rule(Side).Spot(48, 168, Side, 3),
                    Rooms.Spot(48, 188, Side, 512),
                    _retryButton.Spot(48, Height - 44 - 176, Side, 76).Hidden(),
                    _cancelButton.Spot(48, Height - 44 - 80, Side, 76),
                    Ui.Rule(3).Spot(404, 60, 3, Height - 104),
                    Ui.Layer("Talk", Messages).Spot(440, 60, Width - 440 - 60, Height - 60 - 44),
                    _closeButton,
                    Stamps,
                    Channels
                )
                .Sized(Width, Height)
        );
    }

    public ChatRoomsView Rooms { get; } = new();
    /// <summary>
    /// The rows' view turns markup off for names and texts, which ChatMessagesView demands of its
    /// template.
    /// </summary>
    public ChatMessagesView Messages { get; } = new(ObjectTemplate.Of<ChatMessageChildPresenter>());
    public ChatSelectChannelDialogPresenter Channels { get; } = new();
    public ChatStampsPresenter Stamps { get; } = new();

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;
    public Observable<Unit> CancelButtonObservable => _cancelButton.Clicked;
    public Observable<Unit> ChangeChannelButtonObservable => _changeChannelButton.Clicked;
    public Observable<Unit> RetryButtonObservable => _retryButton.Clicked;

    /// <summary>The button to try again, for when the rooms or their messages couldn't be loaded.</summary>
    public void SetRetryActive(bool isActive) => _retryButton.Object.Active = isActive;

    public void SetChannelName(string text) => _channelNameText.Text = text;
}
