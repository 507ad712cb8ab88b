/*
 * Stacks the page of formations and the page of decks in one panel, with tabs to choose between
 * them. It only builds the parts and exposes them: PresetDialogPresenter listens to the toggles
 * and shows or hides the pages.
 */
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>Saved formations on one page, saved decks on the other.</summary>
public sealed class PresetDialogView : DialogView
{
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");
    readonly CustomToggle _partyPresetToggle = Ui.Tab("パーティ");
    readonly CustomToggle _deckPresetToggle = Ui.Tab("シールデッキ");

    public PresetDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        // Both pages have the same margins so that they swap in place. Change them together.
        PartyList.Place.Stretch(48, 176, 44, 56);
        DeckList.Place.Stretch(48, 176, 44, 56);
        var tabs = Ui.Tabs(_partyPresetToggle, _deckPresetToggle);
        var buttons = Ui.Buttons(_closeButton);
        buttons.Place.Pin(.5f, 0).At(0, 40);
        // The deck page starts hidden, so the formations are seen first.
        Body(Ui.Panel("プリセット", PartyList, DeckList.Hidden(), tabs.Spot(56, 48, 560, 62), buttons).Sized(1512, 960));
    }

    public PartyPresetPresenter PartyList { get; } = new();
    public DeckListPresenter DeckList { get; } = new(canApply: true);

    /// <summary>
    /// Each toggle sends its new state, which becomes the Active value of its page.
    /// </summary>
    public Observable<bool> PartyPresetToggleObservable => _partyPresetToggle.Changed;
    public Observable<bool> DeckPresetToggleObservable => _deckPresetToggle.Changed;
    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;
}
