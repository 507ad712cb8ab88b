using SkiaSharp;

namespace Tarvo.View.Scenario;

/// <summary>The whole story is one button: a tap anywhere goes on.</summary>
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
