/*
 * Builds the dialog's frame, a scrolling column above a close button, and leaves the rows to
 * AddCell. Each call appends a card, so the caller's order is the order on screen, and filling the
 * same view twice would repeat the cards.
 */
using Mirel.Engine;
using R3;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>What each star of a unit brings.</summary>
public sealed class UnitAttainmentDialogView : DialogView
{
    /// <summary>
    /// Inside a card the description ends at 750, and the note on the right spans 756 to 876, which
    /// leaves 24 to the edge. A new width moves the note and stretches the description, while the
    /// stars stay put.
    /// </summary>
    const float RowWidth = 900;

    readonly VerticalGroup _cells = Ui.Column().Named("Stars");
    readonly CustomButton _closeButton = Ui.Quiet("とじる");

    public UnitAttainmentDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        (_cells.Spacing, _cells.Align, _cells.Padding) = (20, LayoutAlign.UpperCenter, new Padding(0, 0, 12, 18));
        var scroll = Ui.Scroll(_cells);
        scroll.Place.Stretch(60, 176, 72, 64);
        var buttons = Ui.Buttons(_closeButton);
        buttons.Place.Pin(.5f, 0).At(0, 40);
        Body(Ui.Panel("スターで もらえるもの", scroll, buttons).Sized(RowWidth + 132, 880));
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    /// <param name="count">Stars of the step.</param>
    /// <param name="isReached">The unit has it already.</param>
    public void AddCell(int count, string description, bool isReached) =>
        _cells.Put(
            Ui.Card(
                    Ui.Stars(count, 5, 34).Spot(24, 14, 196, 34),
                    Ui.Text(Type.Note, isReached ? "達成" : "", TextAlign.MiddleRight).Spot(RowWidth - 144, 10, 120, 40),
                    Ui.Text(Type.Small with { Wrap = true, Align = TextAlign.TopLeft }, description).Spot(250, 14, RowWidth - 400, 108)
                )
                .Sized(RowWidth, 134)
        );
}
