/*
 * Fills a list row with an all-out score and its difficulty. The base calls SetRanking when the
 * row gets other data, the difficulty comes from a lookup by quest code, and the view formats
 * both.
 */
using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A row of a ranking of all-out scores.</summary>
public sealed class AllOutBattleRankingCellPresenter : RankedCellPresenter
{
    [Inject]
    readonly RankingLookups _lookups;

    readonly AllOutBattleRankingCellView _view;

    public AllOutBattleRankingCellPresenter()
        : this(new()) { }

    AllOutBattleRankingCellPresenter(AllOutBattleRankingCellView view)
        : base(view) => _view = view;

    /// <summary>
    /// DifficultyOf gives null for an empty quest code or an unknown quest, and the row then has
    /// "-----".
    /// </summary>
    protected override void SetRanking(RankingDTO row) => _view.SetRanking(row, _lookups.DifficultyOf(row) ?? RankingTexts.Placeholder);
}
