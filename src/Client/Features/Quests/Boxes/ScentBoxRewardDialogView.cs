/*
 * Lays out a scrolling column of cards above a close button. CreateRow adds a card with its star
 * count and hands back the empty icon area, which the presenter fills.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A row for each box: its stars, and what is in it.</summary>
public sealed class ScentBoxRewardDialogView : DialogView
{
    readonly VerticalGroup _rows = Ui.Column();
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");

    public ScentBoxRewardDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        Body(Ui.Dialog("星の宝箱", 1080, Ui.ScrollColumn(600, _rows.Gap(24)), Ui.Buttons(_closeButton)));
    }

    public Observable<Unit> OnClickCloseButtonObservable => _closeButton.Clicked;

    /// <returns>The parent of the icons.</returns>
    public SceneObject CreateRow(int starCount, bool isRewarded)
    {
        var icons = Ui.Row();
        icons.Align = LayoutAlign.MiddleLeft;
        // Leaves 210 on the left for the star and its number, which end at 200, and 190 on the
        // right for the received label, which is 170 wide and set in by 20.
        icons.Place.Stretch(210, 14, 190, 14);
        var card = Ui.Card(
                Ui.Stars(1, 1, 52).Spot(30, 50, 58, 52),
                Ui.Text(Type.Heading with { Size = 36 }, $"{starCount}", TextAlign.MiddleLeft).Spot(100, 48, 100, 56),
                icons
            )
            .Sized(930, 152);
        // The label lies in the space kept free for it, so icons are placed alike in opened and
        // unopened rows.
        if (isRewarded)
        {
            card.Tint = Palette.Gold.Light(.72f);
            card.Put(
                Ui.Text(Type.Heading with { Color = Palette.MintDeep }, "受け取り済み")
                    .Placed(static p => p.Pin(1, .5f).At(-20, 0).Sized(170, 60))
            );
        }
        _rows.Put(card);
        return icons;
    }
}
