using R3;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Interface;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A row of the list of saved decks.</summary>
public sealed class DeckListItemPresenter : BasePresenter, IScrollItem
{
    readonly DeckPresenter _deckPresenter = new(new DeckView(112, 18) { HasPlaces = false }) { IsShowDetailMaster = false };
    readonly DeckListItemView _view;

    public DeckListItemPresenter()
    {
        _view = new DeckListItemView(_deckPresenter);
        _view.Object.Add(this);
    }

    public Observable<PartyDeckPresetDTO> NameEditObservable => _view.NameEditObservable;
    public Observable<PartyDeckPresetDTO> ApplyButtonObservable => _view.ApplyButtonObservable;
    public Observable<PartyDeckPresetDTO> CommandButtonObservable => _view.CommandButtonObservable;
    public Observable<PartyDeckPresetDTO> DeleteButtonObservable => _view.DeleteButtonObservable;
    public Observable<Unit> SaveButtonObservable => _view.SaveButtonObservable;

    public void Initialize()
    {
        _deckPresenter.Initialize();
        _view.SaveButtonWhenNotInteractableObservable.Subscribe(_ => Utility.ShowToast("1枚以上シールをセットしてください", Object.Id));
    }

    public void UpdateItem(object itemData, int index)
    {
        var data = (DeckListItemView.ViewData)itemData;
        _view.UpdateItem(data, index);
        _deckPresenter.UpdateData(data.PartySeals.Where(static seal => seal is not null), false, false);
    }
}
