using SkiaSharp;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The whole screen as an unseen button that closes a dialog. Put it into the view before the dialog's body.</summary>
sealed class OutsideButton : CustomButton
{
    /// <summary>The second click of a double click was meant for what opened the dialog.</summary>
    const double DoubleClickSeconds = .4;

    double _openedAt;

    public OutsideButton()
    {
        SeTypeValue = SE_TYPE.CLOSE;
        Object.Add(new Image { Color = SKColors.Transparent, TakesHits = true });
        Place.Stretch();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _openedAt = Time.UnscaledNow;
    }

    public override void OnPointerClick(PointerEvent e)
    {
        if (Time.UnscaledNow - _openedAt > DoubleClickSeconds)
            base.OnPointerClick(e);
    }
}
