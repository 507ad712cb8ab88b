/*
 * Fills the deck list and carries out what the player picks in a row. Initialize connects the
 * models and rows, then ComeBack loads the data; later changes to the decks or the party run
 * UpdateData again. Row clicks go through OnClickDeck to one task per kind, and deleting,
 * overwriting and using a deck first ask a question through Ask. The editor is opened by
 * ShowEditor, whose callback is ComeBack, so the list is refreshed on return. The scroll position
 * for that trip is kept in the shared DeckListDialogModel.
 */
using Tarvo.Model;
using Tarvo.Model.PartyEdit;
using Tarvo.Shared;
using Tarvo.View;
using Kind = Tarvo.View.DeckListView.BUTTON_KIND;

namespace Tarvo.Presenter;

/// <summary>Lists the party's current deck and the saved ones, which the player can rename, edit, use and delete.</summary>
public sealed class DeckListPresenter : BasePresenter
{
    const int NameCharacterLimit = 10;
    /// <summary>
    /// Stands for the deck's name in the questions below. Ask passes it to About together with the
    /// real name, so the questions must contain exactly this text.
    /// </summary>
    const string DeckName = "[デッキ名]";
    const string LimitDeckCountToastMessage = "デッキがいっぱいです";
    const string RegistDeckToastMessage = "いまのデッキを保存しました";

    const string SealNotEnoughMessage = "このデッキにはシールがありません";

    static readonly ObjectTemplate _deckEditDialogPrefab = ObjectTemplate.Of<DeckEditDialogPresenter>();

    [Inject]
    readonly DeckListDialogModel _model;

    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly DeckModel _deckModel;

    [Inject]
    readonly PartyModel _partyModel;

    [Inject]
    readonly SealModel _sealModel;

    [Inject]
    readonly DeckEditDialogModel _deckEditDialogModel;

    [Inject]
    readonly InputDialogModel _inputDialogModel;

    [Inject]
    readonly ApplicationConfigModel _applicationConfigModel;

    readonly DeckListView _view = new();
    readonly bool _canApply;
    readonly Signal _closed = new();
    readonly SimpleMessageDialogData _copyConfirmationDialogData = Questions.YesNo($"「{DeckName}」に上書きしますか？", "上書きする");
    readonly SimpleMessageDialogData _deleteConfirmationDialogData = Questions.YesNo($"「{DeckName}」を消しますか？", "消す");
    readonly SimpleMessageDialogData _applyConfirmationDialogData = Questions.YesNo(
        $"パーティのデッキを\n「{DeckName}」に変えますか？",
        "変える"
    );

    /// <param name="canApply">Whether the list is for the party of a quest, which can use a deck.</param>
    public DeckListPresenter(bool canApply)
    {
        _canApply = canApply;
        _view.Object.Add(this);
    }

    /// <summary>Sent when a deck has been given to the party, so that the dialog around the list can close.</summary>
    public Observable<Unit> ClosedObservable => _closed;

    int Limit => _applicationConfigModel.Config.MaxSealDeckPresetCount;

    protected override void OnCreated() => Initialize().Forget();

    async Task Initialize()
    {
        await Wait.NextFrame(Gone);
        _model.Initialize();
        // These subscriptions are tied to this presenter with AddTo, because the models they
        // listen to are injected and can outlive the list.
        _model.CloseDeckListCommand.Subscribe(_closed.Send).AddTo(this);
        _model.UpdateContentCommand.Subscribe(_ => UpdateData()).AddTo(this);
        // The first value is skipped because ComeBack below already does the first fill.
        _partyModel.OnChangeDeckObservable.Skip(1).Subscribe(_ => UpdateData()).AddTo(this);
        // The rows need their handlers before ComeBack supplies the first data.
        _view.CreateListItems(SetUpItem);
        ComeBack();
    }

    /// <summary>Refreshes the decks, and scrolls to where the player left the list for the editor.</summary>
    void ComeBack()
    {
        UpdateData();
        // The position is restored after the rows are in place, and only when the model asks for
        // it; otherwise the list stays where it is.
        if (_model.IsMoveLastPos)
            _view.MovePos(_model.GetLastScrollPos());
    }

    void SetUpItem(DeckListItemPresenter item)
    {
        item.Initialize();
        item.NameEditObservable.Subscribe(row => OnClickEditName(row.Name, row.Deck));
        item.ApplyButtonObservable.Subscribe(deck => OnClickDeck(deck, Kind.Apply));
        item.CommandButtonObservable.Subscribe(row => OnClickDeck(row.Deck, row.Kind));
        item.DeleteButtonObservable.Subscribe(deck => OnClickDeck(deck, Kind.Delete));
        // Each click that gets through creates a deck, so FirstOfEach thins out quick repeats.
        item.SaveButtonObservable.FirstOfEach(.5f).Subscribe(_ => Register().Forget());
    }

    /// <summary>Shows the party's deck first, if there is a party.</summary>
    void UpdateData()
    {
        List<DeckListItemView.ViewData> rows = [];
        if (_partyModel.Party is { } party)
        {
            // A temporary preset is built around the party's slots so that the current deck can be
            // shown by the same kind of row as the saved ones. GetSealById can give null for a
            // slot, and the row accepts that.
            var current = new PartyDeckPresetDTO(party.PartySeals);
            current.SetCurrentDeckData();
            rows.Add(Row(current, party.PartySeals.Select(slot => _sealModel.GetSealById(slot.SealID))));
        }
        // A preset without an entry in DeckSealsDic still gets its row, just without seals.
        rows.AddRange(
            _deckModel.DeckPresets.Select(deck =>
                Row(deck, _deckModel.DeckSealsDic.TryGetValue(deck.Id, out var seals) ? seals.Values : [])
            )
        );
        _view.UpdateItemData(rows);
        // Counts saved decks only: with three presets and a limit of 10 the label reads 3/10,
        // although the party's deck makes a fourth row.
        _view.SetRecordNum(_deckModel.DeckPresets.Count, Limit);
    }

    DeckListItemView.ViewData Row(PartyDeckPresetDTO deck, IEnumerable<SealDTO?> seals) => new(deck, [.. seals], _canApply);

    // --- what can be done with a deck

    async Task Register()
    {
        // Checked before the request, so at a limit of 10 the tenth deck can be saved and an
        // eleventh only shows the toast.
        if (_deckModel.DeckPresets.Count >= Limit)
        {
            Utility.ShowToast(LimitDeckCountToastMessage, Object.Id);
            return;
        }
        // Party cannot be null when the click comes from a row, since the save button is shown
        // just on the current deck's row, which UpdateData adds only if there is a party.
        await _model.CreateDeck(_partyModel.Party!.PartySeals);
        Utility.ShowToast(RegistDeckToastMessage, Object.Id);
    }

    void OnClickEditName(string name, PartyDeckPresetDTO deck)
    {
        _inputDialogModel.Initialize(NameCharacterLimit, name);
        AskAndDo(_dialogManager.Show(_inputDialogModel), () => Rename(deck)).Forget();
    }

    async Task Rename(PartyDeckPresetDTO deck)
    {
        // An empty input keeps the old name and sends no update.
        if (string.IsNullOrEmpty(_inputDialogModel.InputCharacter))
            return;
        // The position is saved before the update and restored after it, so that a refresh of the
        // rows does not lose the player's place.
        _view.SavePos();
        await _model.UpdateDeckName(deck.Id, _inputDialogModel.InputCharacter);
        _view.MoveLastPos();
    }

    public void OnClickDeck(PartyDeckPresetDTO deck, Kind kind) => DialogButtonAction(deck, kind).Forget();

    Task DialogButtonAction(PartyDeckPresetDTO deck, Kind kind) =>
        kind switch
        {
            Kind.Edit => Edit(deck),
            Kind.Copy => Copy(deck),
            Kind.Delete => Ask(_deleteConfirmationDialogData, deck, () => _model.DeleteDeck(deck.Id)),
            Kind.Apply => Apply(deck),
            _ => Task.CompletedTask,
        };

    async Task Edit(PartyDeckPresetDTO deck)
    {
        await Wait.NextFrame(Gone);
        // Also kept in the model, from which ComeBack reads it once the editor closes.
        _model.SetLastScrollPos(_view.SavePos());
        _deckEditDialogModel.AddHistoryDeckList();
        ShowEditor(deck);
    }

    void ShowEditor(PartyDeckPresetDTO deck)
    {
        // The deck is set before the dialog is shown, so the editor finds it in the shared model.
        _deckEditDialogModel.SetOriginalDeck(deck);
        ShowDialog(new(), _deckEditDialogPrefab, callBack: ComeBack);
        _model.GoDeckEdit();
    }

    async Task Copy(PartyDeckPresetDTO deck)
    {
        // TrueForAll is also true for an empty list, so a deck without slots counts as one without
        // seals.
        if (deck.PartySeals.TrueForAll(static slot => slot.SealID == 0))
            Utility.ShowToast(SealNotEnoughMessage, Object.Id);
        else
            await Ask(_copyConfirmationDialogData, deck, () => _model.UpdateDeck(deck.Id, _deckEditDialogModel.OriginDeck.PartySeals));
    }

    async Task Apply(PartyDeckPresetDTO deck)
    {
        // GiveToParty writes 0 into slots. Without the copy, that would change the saved preset
        // itself and not only what the party receives.
        var copy = deck.DeepCopy();
        if (
            await Ask(_applyConfirmationDialogData, deck, () =>
                _model is { IsDeckEdit: true, IsPartyEdit: true } ? GiveToEditor(copy) : GiveToParty(copy)
            )
        )
            _model.CloseDeckList();
    }

    /// <summary>The list was opened from the editor of a party's deck, which continues with this deck.</summary>
    Task GiveToEditor(PartyDeckPresetDTO deck)
    {
        _model.RemoveTransitionHistory();
        ShowEditor(deck);
        return Task.CompletedTask;
    }

    /// <summary>Seals that the player no longer has leave empty places.</summary>
    Task GiveToParty(PartyDeckPresetDTO deck)
    {
        // Only the slot objects are changed, not the list, so it can be enumerated meanwhile. If a
        // deck holds seals 5, 8 and 9 and the player lacks 8, its IDs become 5, 0 and 9.
        foreach (var slot in deck.PartySeals.Where(slot => _sealModel.GetSealById(slot.SealID) is null))
            slot.UpdateSealID(0);
        _model.ResetData();
        _model.SetPartyInfo(_sceneModel.QuestMaster);
        _model.AddHistoryPartyEdit();
        // Has to come before SetDeckForParty, which takes the same slot list.
        if (_sceneModel.QuestMaster?.IsAllOutBattle == true)
            _partyModel.ExcludeUsedSeals(deck.PartySeals);
        return _model.SetDeckForParty(deck.PartySeals);
    }

    Task<bool> Ask(SimpleMessageDialogData question, PartyDeckPresetDTO deck, Func<Task> work) =>
        AskAndDo(question.About(DeckName, deck.Name), work);
}
