using SkiaSharp;

namespace Tarvo.View.Scenario;

/// <summary>A button over the whole story: a tap anywhere advances it.</summary>
public sealed class SendMessagePanelView : BaseView
{
    readonly Button _sendButton = new();

    public SendMessagePanelView()
    {
        Place.Stretch();
        this.With(new Image { Color = SKColors.Transparent }).With(_sendButton);
    }

    public Observable<Unit> onClickSendButton => _sendButton.Clicked;

    public void EnableSendButton(bool enable) => _sendButton.Interactable = enable;
}
