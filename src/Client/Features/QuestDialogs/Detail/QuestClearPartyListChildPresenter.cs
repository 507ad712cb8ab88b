/*
 * Shows one winner in a list whose cells are reused. The scroll list calls UpdateItem whenever a
 * cell gets an item, and the presenter passes the player's icon, title, rank, power and emblem to
 * the view. Since a cell may still show its previous player, optional parts have to be switched
 * off as well as on.
 */
using Tarvo.Interface;
using Tarvo.Model.Master;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>A player who has won the quest.</summary>
public sealed class QuestClearPartyListChildPresenter : BasePresenter, IScrollItem
{
    readonly QuestClearPartyListChildView _view = new();

    [Inject]
    readonly PlayerMasterModel _playerMasterModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    /// <summary>
    /// The party on show, or null until the first item arrives.
    /// </summary>
    QuestClearParty? _data;

    public QuestClearPartyListChildPresenter() => _view.Object.Add(this);

    /// <summary>
    /// Reads the field at the time of the click, so one subscription per cell stays right when the
    /// cell is reused for another party.
    /// </summary>
    public Observable<QuestClearParty> DetailButtonObservable =>
        _view.DetailButtonObservable.Where(_ => _data is not null).Select(_ => _data!);

    public void UpdateItem(object itemData, int index)
    {
        // Skips the icon and picture loading when the list hands over the party that is already
        // shown.
        if (itemData is not QuestClearParty party || party == _data)
            return;
        _data = party;
        var player = party.PlayerInfo;
        _view.PlayerIcon.Initialize(
            ProfileDTO.CreateDummy(
                player.PlayerDisplayId,
                player.FavoriteUnitCode,
                player.FavoriteIconFrameCode,
                player.EmblemCode,
                player.FavoriteUnitVariation
            )
        );
        _view.TitleItem.Initialize();
        // Null is passed on purpose when no title is chosen, so that a reused cell doesn't keep
        // the last player's title.
        _view.TitleItem.SetDataByMaster(
            player.FavoriteTitleCode.Length > 0 ? _playerMasterModel.GetTitleMaster(player.FavoriteTitleCode) : null
        );
        _view.CollectorRankIcon.Object.Active = player.CollectionLevelCode.Length > 0;
        if (player.CollectionLevelCode.Length > 0)
            _view.CollectorRankIcon.SetCollectorRank(player.CollectionBookLevel, player.CollectionLevelCode);
        _view.SetPlayerName(player.PlayerName);
        // Adds up all squads: 1200, 900 and 1400 give 3500, and a party without squads gives 0.
        _view.SetPower(party.ClearParty.Squads.Sum(static squad => squad.TotalPower));
        // The emblem's picture is found in two steps, from the emblem to its item and from the
        // item to its asset name.
        _view.SetIconActive(player.EmblemCode.Length > 0);
        if (
            player.EmblemCode.Length > 0
            && _itemMasterModel.GetMasterByCode(_playerMasterModel.GetEmblemMaster(player.EmblemCode)?.ItemCode) is { } emblem
        )
            _view.SetIcon(emblem.AlphaAssetName);
    }
}
