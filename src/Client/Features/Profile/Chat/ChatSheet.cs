namespace Tarvo.View.Shared;

/// <summary>A panel that lies over the chat, which stays open and darkened below. It comes in as a dialog does.</summary>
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
