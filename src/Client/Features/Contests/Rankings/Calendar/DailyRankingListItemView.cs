namespace Tarvo.View;

/// <summary>A row of the calendar. The seven days of a season fill two.</summary>
public sealed class DailyRankingListItemView : BaseScrollItemView
{
    public const int HorizontalCount = 4;
    public const float Width = HorizontalCount * (DailyRankingCellView.Width + Gap) - Gap;
    const float Gap = 16;

    readonly HorizontalGroup _cellParent = Ui.Row().Gap(Gap).Aligned(LayoutAlign.MiddleLeft);

    public DailyRankingListItemView() => this.Put(_cellParent.Placed(static p => p.Stretch())).Sized(Width, DailyRankingCellView.Height);

    public DailyRankingCellView CreateChildItem() => ObjectTemplate.Of<DailyRankingCellView>().Copy<DailyRankingCellView>(_cellParent);
}
