/*
 * Lays out a strip along its parent's upper edge, with the back button and title at fixed places
 * and the chips in a row pinned to the upper right corner.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.Kit;

/// <summary>The header of a menu screen: the back button, the screen's name and its currencies.</summary>
public sealed class ScreenHeader : Component
{
    readonly Label _title;

    public ScreenHeader(string title, ReadOnlySpan<CurrencyChip> chips)
    {
        _title = Ui.Text(Type.Screen, title);
        BackButton.SeTypeValue = CustomButton.SE_TYPE.CANCEL;
        var row = Ui.Row().Named("Currencies");
        (row.Spacing, row.Align) = (32, LayoutAlign.MiddleRight);
        foreach (var chip in chips)
            row.Put(chip);
        row.Place.Pin(1, 1).At(-32, -36).Sized(900, 60);
        // The anchors span the parent's width, so a SizeDelta of 0 means exactly as wide as the
        // parent. The height of 104 is the button's offset of 28 plus its 76.
        Place.AnchorMin = new(0, 1);
        Place.AnchorMax = Place.Pivot = new(1, 1);
        Place.SizeDelta = new(0, 104);
        this.Put(BackButton.Spot(32, 28, 76, 76), _title.Spot(132, 28, 840, 76), row);
    }

    public CustomButton BackButton { get; } = Ui.IconButton(Sign.Back);

    public string Title
    {
        get => _title.Text;
        set => _title.Text = value;
    }
}
