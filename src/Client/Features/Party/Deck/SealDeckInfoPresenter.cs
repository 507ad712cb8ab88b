/*
 * Keeps the deck row in step with the party model and starts the deck editor. Once the models are
 * ready, SetUp draws the deck and then redraws it each time IsChangeDeck turns true. That flag is
 * shared state: whoever changes the deck raises it, and this presenter lowers it after drawing.
 * The edit button fills the editor's model before its dialog opens.
 */
using Tarvo.Model;
using Tarvo.Model.PartyEdit;
using Tarvo.View.PartyEdit;

namespace Tarvo.Presenter;

/// <summary>Shows the deck that the server has, and opens its editor.</summary>
public sealed class SealDeckInfoPresenter : BasePresenter
{
    static readonly ObjectTemplate _deckEditDialogPrefab = ObjectTemplate.Of<DeckEditDialogPresenter>();

    [Inject]
    readonly PartyModel _partyModel;

    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly DeckEditDialogModel _deckEditDialogModel;

    [Inject]
    readonly SealModel _sealModel;

    [Inject]
    readonly DeckLinks _deckLinks;

    readonly DeckPresenter _deckPresenter = new();
    readonly SealDeckInfoView _view;

    public SealDeckInfoPresenter()
    {
        _view = new SealDeckInfoView(_deckPresenter);
        _view.Object.Add(this);
    }

    protected override void OnCreated() => SetUp().Forget();

    async Task SetUp()
    {
        // The button is subscribed only after this wait, so the editor can't be opened from here
        // with models that aren't ready.
        await Wait.Until(() => _sceneModel.ModelInitialized, Gone);
        // Drops a change signalled earlier, since ShowDeck below draws the current deck anyway.
        _partyModel.IsChangeDeck = false;
        _view.DeckEditButtonObservable.Subscribe(_ => OnDeckEditButton().Forget());
        _deckPresenter.Initialize();
        ShowDeck();
        _partyModel
            .OnChangeDeckObservable.Skip(1)
            .Where(static isChanged => isChanged)
            .Subscribe(_ =>
            {
                ShowDeck();
                // Lowered so that the next change counts as new; the filter above keeps this false
                // from causing another redraw.
                _partyModel.IsChangeDeck = false;
            })
            .AddTo(this);
    }

    void ShowDeck()
    {
        _deckPresenter.UpdateData(_partyModel.Party, false, false);
        // No party counts as no seals, and slots whose seal isn't found are left out of the count.
        _view.SetLinkCount(
            _deckLinks
                .Of([.. (_partyModel.Party?.PartySeals ?? []).Select(slot => _sealModel.GetSealById(slot.SealID)).OfType<SealDTO>()])
                .Count
        );
    }

    public void UpdateButton(bool leaderMode) => _view.UpdateButton(leaderMode);

    async Task OnDeckEditButton()
    {
        // The old history must go before the new entry is added, and the deck and quest must be
        // set before the dialog is shown.
        _deckEditDialogModel.ClearTransitionHistory();
        _deckEditDialogModel.AddHistoryPartyEdit();
        _deckEditDialogModel.SetOriginalDeckBySeals(_partyModel.Party?.PartySeals ?? []);
        _deckEditDialogModel.SetQuestMaster(_sceneModel.QuestMaster);
        // The dialog's answer is ignored: it is hidden in every case once Show completes.
        var (dialog, _) = await _dialogManager.Show(null, _deckEditDialogPrefab);
        _dialogManager.Hide(dialog);
    }
}
