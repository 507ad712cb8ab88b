using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A row of a ranking by points, damage, power or seals.</summary>
public sealed class RankingCellPresenter : RankedCellPresenter
{
    readonly RankingCellView _view;

    public RankingCellPresenter()
        : this(new()) { }

    RankingCellPresenter(RankingCellView view)
        : base(view) => _view = view;

    protected override void SetRanking(RankingDTO row) => _view.SetRanking(row);
}
