using Tarvo.View;
using Kind = Tarvo.Data.Master.ContentsRankingMaster.KIND;

namespace Tarvo.Presenter;

/// <summary>A row of a ranking by floors or rounds. The player has only one party, whose units can be looked at.</summary>
public sealed class TowerRankingCellPresenter : RankedCellPresenter
{
    readonly TowerRankingCellView _view;
    int _maxLevel;

    public TowerRankingCellPresenter()
        : this(new()) { }

    TowerRankingCellPresenter(TowerRankingCellView view)
        : base(view) => _view = view;

    protected override ObjectTemplate PartyDialog => ObjectTemplate.Of<TowerPartyDialogPresenter>();

    public override void Initialize(Kind kind, int maxLevel) => base.Initialize(kind, _maxLevel = maxLevel);

    protected override void SetRanking(RankingDTO row) => _view.SetRanking(row, _maxLevel);
}
