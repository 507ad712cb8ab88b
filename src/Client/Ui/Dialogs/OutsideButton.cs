using SkiaSharp;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The whole screen as an unseen button that closes a dialog. Put it into the view before the dialog's body.</summary>
sealed class OutsideButton : CustomButton
{
    public OutsideButton()
    {
        SeTypeValue = SE_TYPE.CLOSE;
        Object.Add(new Image { Color = SKColors.Transparent, TakesHits = true });
        Place.Stretch();
    }
}
