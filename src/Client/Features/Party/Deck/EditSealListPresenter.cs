using Tarvo.Model;
using Tarvo.Presenter.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>
/// The player's seals beside the deck. A tap picks one, which puts it in or takes it out. Players who have chosen to see seals first change
/// the deck from the sheet that the pick opens.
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

    /// <summary>Until the editor is set up, list and filter are still those of the screen below.</summary>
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

    /// <summary>A tap on the seal that is picked already, in the list or in the deck: the list's pick doesn't tell of it.</summary>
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
