using SkiaSharp;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>An invisible button that fills the screen and closes a dialog. Put it into the view before the dialog's body.</summary>
sealed class OutsideButton : CustomButton
{
    public OutsideButton()
    {
        SeTypeValue = SE_TYPE.CLOSE;
        Object.Add(new Image { Color = SKColors.Transparent, TakesHits = true });
        Place.Stretch();
    }
}
