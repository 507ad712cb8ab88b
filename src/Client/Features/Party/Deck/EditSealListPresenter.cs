using Tarvo.Model;
using Tarvo.Presenter.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>
/// The player's seals next to the deck. A tap adds or removes a seal. For players who want to see seals first, it opens the seal's details,
/// where they can change the deck.
/// </summary>
public sealed class EditSealListPresenter : BasePresenter
{
    const float ToastSeconds = .7f;

    [Inject]
    readonly SealListModel _sealListModel;

    [Inject]
    readonly DeckEditDialogModel _deckEditDialogModel;

    readonly SealListPresenter _sealListPresenter = new();
    readonly FilterSortPresenter _filterSortPresenter = new();
    readonly SealDetailPresenter _sealDetailPresenter;

    public EditSealListPresenter(SealDetailPresenter sealDetailPresenter)
    {
        _sealDetailPresenter = sealDetailPresenter;
        new EditSealListView(_sealListPresenter, _filterSortPresenter).Object.Add(this);
    }

    protected override void OnCreated() => Initialize().Forget();

    /// <summary>Waits for the editor: until then, the list and the filter still belong to the screen below.</summary>
    async Task Initialize()
    {
        await Wait.Until(() => _deckEditDialogModel.IsInitialized, Gone);
        _filterSortPresenter.Initialize();
        _sealListModel.SelectedSealObservable.Skip(1).Subscribe(OnSelectedSealInSealList).AddTo(this);
        _sealListPresenter.EndInitializeObservable.Subscribe(OnEndSealListInitialize).AddTo(this);
        Observable
            .Merge(
                _filterSortPresenter.ChangeFilterCommand,
                _filterSortPresenter.ChangeOrderCommand,
                _filterSortPresenter.ChangeSearchWordCommand
            )
            .Subscribe(_ => OnChangeFilter())
            .AddTo(this);
    }

    void OnEndSealListInitialize(bool end)
    {
        if (!end)
            return;
        foreach (var frame in Object.GetAllInChildren<DeckEditSealListItemFramePresenter>(inactive: true))
        {
            frame.Initialize(_deckEditDialogModel);
            frame.ClickSelectedSealObservable.Subscribe(OnClickSelectedSeal).AddTo(this);
        }
    }

    void OnChangeFilter() => _sealListModel.UpdateFilteredSeals(isFilterChange: true);

    void OnSelectedSealInSealList(SealDTO? seal)
    {
        if (seal is not null && !_deckEditDialogModel.ShowConfirm)
            ChangeDeck(seal);
        _deckEditDialogModel.SelectedSeal = seal;
    }

    /// <summary>Called for a tap on the seal that is already selected, in the list or the deck, which the list doesn't report.</summary>
    public void OnClickSelectedSeal(SealDTO seal)
    {
        if (_deckEditDialogModel.ShowConfirm && !_sealDetailPresenter.IsActive)
        {
            _deckEditDialogModel.SelectedSeal = seal;
            return;
        }
        if (!_deckEditDialogModel.ShowConfirm)
            ChangeDeck(seal);
        _sealListModel.SelectedSeal = null;
    }

    void ChangeDeck(SealDTO seal) => _deckEditDialogModel.ChangeDeck(seal, Object.Id, ToastSeconds);
}
