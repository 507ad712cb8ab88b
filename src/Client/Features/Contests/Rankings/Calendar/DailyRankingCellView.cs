/*
 * Stacks a card, a border picture and the texts in one cell of fixed size. SetRankingData refills
 * it as often as needed, so a cell can be reused for other days.
 */
using Tarvo.Art;
using Tarvo.Data.Container;

namespace Tarvo.View;

/// <summary>A day of the calendar with the player's rank, in the colour of the ranking border.</summary>
public sealed class DailyRankingCellView : BaseView
{
    public const float Width = 278;
    public const float Height = 256;

    [Inject]
    readonly RankingShareAssets _rankingShareAssets;

    readonly Image _rankingBg = new() { TakesHits = false };
    readonly Label _dayText = Ui.Text(Type.Heading with { Color = Palette.Plum });
    readonly Label _rankingValueText = Ui.Text(Type.GreatNumber with { Size = 72 });

    public DailyRankingCellView()
    {
        // The order is from back to front: the border covers the card but not the texts.
        foreach (var layer in (Component[])[Ui.Card(), _rankingBg, Ui.Column(_dayText, _rankingValueText).Gap(8).Padded(24, 16)])
            this.Put(layer.Placed(static place => place.Stretch()));
        this.Sized(Width, Height);
    }

    public void SetRankingData(string rankingText, int dayCount, int bgIndex)
    {
        (_rankingValueText.Text, _dayText.Text) = (rankingText, $"{dayCount}日目");
        // Assigns the sprite and shows the image only if there is one, so a reused cell doesn't
        // keep an old border.
        _rankingBg.Object.Active = (_rankingBg.Sprite = _rankingShareAssets.GetRankingBorderCellBg(bgIndex)) is not null;
    }
}
