/*
 * Shows one entry of a ranking in a row that the list reuses while scrolling. Initialize sets what
 * holds for the whole list, the kind and the last floor, and UpdateItem then writes each entry in
 * turn. The party button opens the parties of the entry held at that moment.
 */
using Mirel.Engine;
using R3;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Interface;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Shared;
using Tarvo.View;
using Kind = Tarvo.Data.Master.ContentsRankingMaster.KIND;

namespace Tarvo.Presenter;

/// <summary>One row of a ranking of any kind.</summary>
public sealed class RankingCellPresenter : BasePresenter, IScrollItem
{
    [Inject]
    readonly PlayerMasterModel _playerMasterModel;

    [Inject]
    readonly RankingLookups _lookups;

    readonly RankingCellView _view = new();
    /// <summary>
    /// None between Initialize and the next UpdateItem, when a click on the party button does
    /// nothing.
    /// </summary>
    RankingDTO? _rankingDTO;
    Kind _kind;
    int _maxLevel;

    public RankingCellPresenter()
    {
        _view.Object.Add(this);
        _view.OnClickPartyButtonAsObservable.Subscribe(_ => OnClickPartyButton());
    }

    /// <param name="maxLevel">The last floor of the ranked tower.</param>
    public void Initialize(Kind kind, int maxLevel)
    {
        (_kind, _maxLevel, _rankingDTO) = (kind, maxLevel, null);
        // The held entry has just been cleared, so the next UpdateItem redraws even if it brings
        // the same entry again.
        _view.Initialize(kind);
    }

    public void UpdateItem(object itemData, int index)
    {
        // An entry that is already on show is not built a second time.
        if (itemData is not RankingDTO row || row == _rankingDTO)
            return;
        _rankingDTO = row;
        // Only the two all-out battle kinds look up a difficulty; the others pass null.
        _view.SetRanking(
            row,
            _maxLevel,
            _kind is Kind.MaxScoreAllOutBattle or Kind.TotalScoreAllOutBattle ? _lookups.DifficultyOf(row) : null
        );
        _view.PlayerIcon.Initialize(
            ProfileDTO.CreateDummy(
                row.PlayerDisplayId,
                row.FavoriteUnitCode,
                row.FavoriteIconFrameCode,
                row.EmblemCode,
                row.FavoriteUnitVariation
            )
        );
        _view.CollectorRankIcon.SetCollectorRank(row.CollectionBookLevel, row.CollectionLevelCode);
        // An empty code means no title, so the lookup is skipped.
        _view.TitleItem.SetDataByMaster(row.FavoriteTitleCode.Length > 0 ? _playerMasterModel.GetTitleMaster(row.FavoriteTitleCode) : null);
        _view.EmblemIcon.Initialize(row.EmblemCode);
        // One party with data is enough to offer the button.
        _view.SetActivePartyButton(row.RankingParties.Any(static party => !party.IsNoData));
    }

    void OnClickPartyButton()
    {
        if (_rankingDTO is { } row)
            ShowDialog(new ContentsRankingPartyDialogData(row.RankingParties), SharedDialogs.RankingParty);
    }
}
