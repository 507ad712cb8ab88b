/*
 * Binds one recycled row of the deck list to its view and seal frames: Initialize creates the
 * frames, UpdateItem refills them for each deck the row comes to show, and the view's clicks pass
 * through as observables.
 */
using Tarvo.Interface;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

public sealed class DeckListItemPresenter : BasePresenter, IScrollItem
{
    readonly DeckListItemView _view = new();
    IReadOnlyList<InDeckFramePresenter> _framePresenters = [];

    public DeckListItemPresenter() => _view.Object.Add(this);

    public Observable<(string Name, PartyDeckPresetDTO Deck)> NameEditObservable => _view.NameEditObservable;
    public Observable<PartyDeckPresetDTO> ApplyButtonObservable => _view.ApplyButtonObservable;

    /// <summary>
    /// The view sends just the deck, so the kind is added here, and DeckListPresenter can pass both
    /// on to OnClickDeck.
    /// </summary>
    public Observable<(PartyDeckPresetDTO Deck, DeckListView.BUTTON_KIND Kind)> CommandButtonObservable =>
        _view.CommandButtonObservable.Select(static deck => (deck, DeckListView.BUTTON_KIND.Edit));

    public Observable<PartyDeckPresetDTO> DeleteButtonObservable => _view.DeleteButtonObservable;
    public Observable<Unit> SaveButtonObservable => _view.SaveButtonObservable;

    public void Initialize()
    {
        _framePresenters = _view.CreateSeals();
        foreach (var frame in _framePresenters)
            frame.InitializeForDeckList();
        _view.SaveButtonWhenNotInteractableObservable.Subscribe(_ => Utility.ShowToast("1枚以上シールをセットしてください", 0));
    }

    public void UpdateItem(object itemData, int index)
    {
        var data = (DeckListItemView.ViewData)itemData;
        // Walks the frames, not the seals, so with three seals the frames at places 3 and 4 are
        // given null instead of being skipped.
        foreach (var (place, frame) in _framePresenters.Index())
            frame.UpdateData(data.PartySeals.ElementAtOrDefault(place));
        _view.UpdateItem(data, index);
    }
}
