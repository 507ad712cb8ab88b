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
    const string FullOrganizedMessage = "これ以上シールを追加できません";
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

    /// <summary>Also for the seals in the deck. Who wants to see a seal first changes the deck from its details.</summary>
    public void OnClickSeal(SealDTO seal)
    {
        var isPicked = _deckEditDialogModel.SelectedSeal?.Id == seal.Id;
        if (!_deckEditDialogModel.ShowConfirm)
            ChangeDeck(seal);
        _deckEditDialogModel.SelectedSeal = isPicked ? null : seal;
    }

    /// <summary>Takes the seal out or puts it in.</summary>
    /// <returns>Whether that could be done; if not, the player is told why.</returns>
    public bool ChangeDeck(SealDTO seal)
    {
        if (_deckEditDialogModel.InDeck(seal))
            _deckEditDialogModel.Remove(seal);
        else if (ObstacleTo(seal) is { } message)
        {
            Utility.ShowToast(message, Object.Id);
            return false;
        }
        else
            _deckEditDialogModel.Add(seal);
        return true;
    }

    string? ObstacleTo(SealDTO seal) =>
        _deckEditDialogModel.IsFull() ? FullOrganizedMessage
        : _deckEditDialogModel.IsUsed(seal) ? CanNotOrganizedMessage
        : null;
}
