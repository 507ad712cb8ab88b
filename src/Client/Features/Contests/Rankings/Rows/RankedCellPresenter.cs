/*
 * Feeds one row of a scrolling ranking list. Data arrives through UpdateItem, which lets the
 * subclass write its texts in SetRanking and then fills the profile parts that all rows share. The
 * last entry is kept, both to skip repeats and for the party button, which opens PartyDialog with
 * that entry's parties.
 */
using Tarvo.Interface;
using Tarvo.Model.Master;
using Tarvo.Shared;
using Tarvo.View;
using Kind = Tarvo.Data.Master.ContentsRankingMaster.KIND;

namespace Tarvo.Presenter;

/// <summary>The base of all ranking rows: the player's profile, and the button that shows their parties.</summary>
public abstract class RankedCellPresenter : BasePresenter, IScrollItem
{
    [Inject]
    readonly PlayerMasterModel _playerMasterModel;

    readonly RankedCellView _view;
    RankingDTO? _rankingDTO;

    protected RankedCellPresenter(RankedCellView view)
    {
        (_view = view).Object.Add(this);
        view.OnClickPartyButtonAsObservable.Subscribe(_ => OnClickPartyButton());
    }

    /// <summary>
    /// An override gets the same ContentsRankingPartyDialogData, so its dialog has to accept that.
    /// </summary>
    protected virtual ObjectTemplate PartyDialog => SharedDialogs.RankingParty;

    /// <param name="maxLevel">The last floor of the ranked tower; 0 in other rankings.</param>
    public virtual void Initialize(Kind kind, int maxLevel) => _view.Initialize(kind);

    /// <summary>
    /// An entry equal to the last one is skipped. Initialize writes placeholders but doesn't forget
    /// the entry, so call it before the first update.
    /// </summary>
    public void UpdateItem(object itemData, int index)
    {
        if (itemData is RankingDTO row && row != _rankingDTO)
            SetPlayerData(_rankingDTO = row);
    }

    /// <summary>Shows the rank, the name and the value.</summary>
    protected abstract void SetRanking(RankingDTO row);

    void SetPlayerData(RankingDTO row)
    {
        SetRanking(row);
        // The entry has no whole profile, so the icon gets a dummy one made of the fields it
        // carries.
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
        _view.TitleItem.SetDataByMaster(row.FavoriteTitleCode.Length > 0 ? _playerMasterModel.GetTitleMaster(row.FavoriteTitleCode) : null);
        _view.EmblemIcon.Initialize(row.EmblemCode);
        // Hidden for an empty list too, as Any is then false.
        _view.SetActivePartyButton(row.RankingParties.Any(static party => !party.IsNoData));
    }

    void OnClickPartyButton()
    {
        // Before the first update there is no entry, and a tap does nothing.
        if (_rankingDTO is { } row)
            ShowDialog(new ContentsRankingPartyDialogData(row.RankingParties), PartyDialog);
    }
}
