/*
 * Connects the deck panel to the editor's model. It first waits for the model, then creates the
 * slots, fills them and listens for changes, each of which redraws both seals and links. Taps on
 * seals aren't handled here: a new selection goes to SealListModel and a repeated tap to
 * EditSealListPresenter, so the deck and the list follow the same rules. The buttons reset, fill
 * or save the deck through the model.
 */
using Tarvo.Model;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Shows the edited deck with its links, and saves it.</summary>
public sealed class DeckPreviewPresenter : BasePresenter
{
    const int VERTICAL_COUNT = 5;
    const string NotEnoughMessage = "編成が０枚のため、シールセットに保存できません";

    static readonly ObjectTemplate _autoDeckSetDialog = ObjectTemplate.Of<AutoDeckSetDialogPresenter>();

    [Inject]
    readonly DeckEditDialogModel _deckEditDialogModel;

    [Inject]
    readonly AutoDeckSetDialogModel _autoDeckSetDialogModel;

    [Inject]
    readonly DeckLinks _deckLinks;

    [Inject]
    readonly SealListModel _sealListModel;

    readonly SimpleMessageDialogData _resetConfirmation = Questions.YesNo("デッキをからにしますか？", "からにする");
    readonly DeckPreviewView _view = new();
    readonly EditSealListPresenter _editSealListPresenter;
    /// <summary>
    /// Empty until Initialize has created the slots.
    /// </summary>
    IReadOnlyList<InDeckListItemPresenter> _slots = [];

    /// <param name="editSealListPresenter">Handles taps on the deck's seals like those on its own.</param>
    public DeckPreviewPresenter(EditSealListPresenter editSealListPresenter)
    {
        _editSealListPresenter = editSealListPresenter;
        _view.Object.Add(this);
    }

    protected override void OnCreated() => Initialize().Forget();

    async Task Initialize()
    {
        // The model's deck and commands belong to this editor only once it is initialized, so
        // nothing reads them earlier.
        await Wait.Until(() => _deckEditDialogModel.IsInitialized, Gone);
        _slots = _view.CreateListItems(VERTICAL_COUNT);
        foreach (var slot in _slots)
        {
            slot.OnClickSealObservable.Subscribe(OnSelectSeal);
            slot.SelectedObservable.Subscribe(_editSealListPresenter.OnClickSelectedSeal);
            // Comes before the first OnChangeDeck, so that the slots know the model when they get
            // their seals.
            slot.Initialize(_deckEditDialogModel);
        }
        // Draws the present deck by hand, as the command below only tells of later changes.
        OnChangeDeck(_deckEditDialogModel.EditDeckSeals);
        _deckEditDialogModel.ChangeEditDeckCommand.Subscribe(OnChangeDeck).AddTo(this);
        _view.ResetButtonObservable.Subscribe(_ => OnClickResetButton());
        _view.AutoButtonObservable.Subscribe(_ => OnClickAutoButton());
        _view.SaveButtonObservable.Subscribe(_ => OnClickSaveButton());
    }

    void OnChangeDeck(IReadOnlyList<SealDTO> seals)
    {
        UpdateSealIcons(seals);
        UpdateLinkSkill(seals);
    }

    void UpdateSealIcons(IReadOnlyList<SealDTO> seals)
    {
        // Pairs slots and seals by position and stops at the shorter list: with 5 slots and 3
        // entries, only the first 3 slots are updated.
        foreach (var (slot, seal) in _slots.Zip(seals))
            slot.UpdateContent(seal);
    }

    /// <summary>
    /// EditSealListPresenter listens to this selection. Unless details are to be shown first, it
    /// calls ChangeDeck, so a tap on a seal in the deck takes it out.
    /// </summary>
    void OnSelectSeal(SealDTO? seal) => _sealListModel.SelectedSeal = seal;

    void OnClickResetButton() => ShowSimpleDialog(_resetConfirmation, _deckEditDialogModel.Reset).Forget();

    void OnClickAutoButton()
    {
        // Must come before the dialog is shown, since the dialog reads its start values from this
        // model.
        _autoDeckSetDialogModel.Initialize(_deckEditDialogModel.TargetQuest);
        AskAndDo(_dialogManager.Show(null, _autoDeckSetDialog), () => _deckEditDialogModel.AutoSelect(_autoDeckSetDialogModel)).Forget();
    }

    void OnClickSaveButton()
    {
        // Checked before saving, so that a refused deck gets only a toast and SaveDeck isn't
        // called.
        if (_deckEditDialogModel.IsDeckSealNotEnough())
            Utility.ShowToast(NotEnoughMessage, Object.Id);
        else
            _deckEditDialogModel.SaveDeck().Forget();
    }

    void UpdateLinkSkill(IReadOnlyList<SealDTO> seals)
    {
        var links = _deckLinks.Of(seals);
        // Item and link share their index, because exactly links.Count items are created.
        foreach (var (index, item) in _view.CreateLinkItems(links.Count).Index())
            item.Initialize(links[index].Link, links[index].Seals);
        _view.SetLinkCount(links.Count);
    }
}
