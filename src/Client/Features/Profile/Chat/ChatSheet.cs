namespace Tarvo.View.Shared;

/// <summary>A panel over the chat, which stays open and darkened behind it. It opens like a dialog.</summary>
public abstract class ChatSheet : BaseView
{
    const float BeyondAnyWindow = 4000;

    Panel? _panel;

    protected void Body(Panel panel)
    {
        Place.Stretch();
        this.Put(
                Ui.Shade().Placed(static p => p.Stretch(-BeyondAnyWindow, -BeyondAnyWindow, -BeyondAnyWindow, -BeyondAnyWindow)),
                _panel = panel
            )
            .Hidden();
    }

    protected override void OnEnabled()
    {
        _panel!.Place.LocalScale = new(.8f, .8f, 1);
        _panel.ScaleTo(1, .2f).Ease(Ease.OutBack).Unscaled();
    }
}
