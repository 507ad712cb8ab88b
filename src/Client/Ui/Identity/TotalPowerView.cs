/*
 * Shows a sword sign with the total power beside it, its digits grouped. A total below 1 appears
 * as "-", and so does the label before the first call.
 */
using Tarvo.Art;

namespace Tarvo.View;

/// <summary>The combined power of all units of a player.</summary>
public sealed class TotalPowerView : BaseView
{
    readonly Label _totalPowerText = Ui.Text(Type.Number, "-", TextAlign.MiddleLeft);

    public TotalPowerView()
    {
        var sign = Ui.Glyph(Sign.Sword, 28, Palette.Coral);
        sign.Place.Pin(0, .5f).At(0, 0);
        _totalPowerText.Place.Stretch(36);
        this.Put(sign, _totalPowerText).Sized(260, 48);
    }

    public void SetTotalPower(int totalPower) => _totalPowerText.Text = totalPower < 1 ? "-" : $"{totalPower:N0}";
}
