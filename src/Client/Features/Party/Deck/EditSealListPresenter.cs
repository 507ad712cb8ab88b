using Mirel.Engine;
using Mirel.MVRP;
using R3;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Model;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>The player's seals beside the deck. A tap puts one in or takes it out.</summary>
public sealed class EditSealListPresenter : BasePresenter
{
    const string FullOrganizedMessage = "デッキは いっぱいです";
    const string CanNotOrganizedMessage = "このシールは もう つかいました";

    [Inject]
    readonly SealListModel _sealListModel;

    [Inject]
    readonly DeckEditDialogModel _deckEditDialogModel;

    readonly SealListPresenter _sealListPresenter = new();
    readonly FilterSortPresenter _filterSortPresenter = new();

    public EditSealListPresenter()
    {
        _sealListPresenter.OnTap = OnClickSeal;
        new EditSealListView(_sealListPresenter, _filterSortPresenter).Object.Add(this);
    }

    protected override void OnEnabled()
    {
        _filterSortPresenter.Initialize();
        Observable
            .Merge(
                _filterSortPresenter.ChangeFilterCommand,
                _filterSortPresenter.ChangeOrderCommand,
                _filterSortPresenter.ChangeSearchWordCommand
            )
            .Subscribe(_ => _sealListModel.UpdateFilteredSeals(true))
            .WhileEnabled(this);
    }

    /// <summary>Also for the seals in the deck.</summary>
    public void OnClickSeal(SealDTO seal)
    {
        var isPicked = _sealListModel.SelectedSeal?.Id == seal.Id;
        ChangeDeck(seal);
        _sealListModel.SelectedSeal = isPicked ? null : seal;
        _deckEditDialogModel.SelectedSeal = _sealListModel.SelectedSeal;
    }

    void ChangeDeck(SealDTO seal)
    {
        if (_deckEditDialogModel.InDeck(seal))
            _deckEditDialogModel.Remove(seal);
        else if (_deckEditDialogModel.IsFull())
            Utility.ShowToast(FullOrganizedMessage, Object.Id);
        else if (
            _deckEditDialogModel.PartyEditSceneModel.QuestMaster?.IsAllOutBattle == true
            && _deckEditDialogModel.PartyModel.CheckUsedSeal(seal.Id)
        )
            Utility.ShowToast(CanNotOrganizedMessage, Object.Id);
        else
            _deckEditDialogModel.Add(seal);
    }
}
