using Mirel.Engine;
using SkiaSharp;
using Tarvo.Shared;

namespace Tarvo.View;

static class OutsideButton
{
    /// <summary>The whole screen as an unseen button that closes a dialog. Put it into the view before the dialog's body.</summary>
    public static CustomButton Make()
    {
        var button = Ui.Touchable(new Image { Color = SKColors.Transparent }, CustomButton.SE_TYPE.CLOSE);
        button.Feedback = null;
        button.Place.Stretch();
        return button;
    }
}
