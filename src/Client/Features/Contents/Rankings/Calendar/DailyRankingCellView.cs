/*
 * Stacks a card, a border sprite and two texts into one calendar day of fixed size. The
 * constructor builds the layers, and SetRankingData rewrites them for each day that the cell comes
 * to show.
 */
using Mirel.Engine;
using Tarvo.Art;
using Tarvo.Data.Container;

namespace Tarvo.View;

/// <summary>A day of the calendar with its rank, on the colour of the border.</summary>
public sealed class DailyRankingCellView : BaseView
{
    public const float Width = 152;
    public const float Height = 124;

    [Inject]
    readonly RankingShareAssets _rankingShareAssets;

    readonly Image _rankingBg = new() { TakesHits = false };
    readonly Label _dayText = Ui.Text(Type.Note with { Color = Palette.Plum });
    readonly Label _rankingValueText = Ui.Text(Type.Number with { Size = 44 });

    public DailyRankingCellView()
    {
        foreach (var layer in (Component[])[Ui.Card(), _rankingBg, Ui.Column(_dayText, _rankingValueText).Gap(4).Padded(12, 8)])
            this.Put(layer.Placed(static place => place.Stretch()));
        this.Sized(Width, Height);
    }

    public void SetRankingData(string rankingText, int dayCount, int bgIndex)
    {
        (_rankingValueText.Text, _dayText.Text) = (rankingText, $"{dayCount}日目");
        // The sprite is assigned first and then tested, so an index without a sprite hides the
        // image and one with a sprite brings it back.
        _rankingBg.Object.Active = (_rankingBg.Sprite = _rankingShareAssets.GetRankingBorderCellBg(bgIndex)) is not null;
    }
}
