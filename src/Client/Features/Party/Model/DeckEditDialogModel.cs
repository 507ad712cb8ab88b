using Mirel.MVRP;
using Tarvo.Data.Json;

namespace Tarvo.Model;

/// <summary>
/// The seal deck that is being edited. Before the editor opens, the caller sets where it is opened from and which deck it is: both
/// determine how the deck is saved.
/// </summary>
public sealed class DeckEditDialogModel : BaseModel
{
    public const int SEAL_LIMIT_COUNT = 5;

    [Inject]
    readonly DeckRelationDialogTransitionModel _deckRelationDialogTransitionModel;

    [Inject]
    readonly PartyEdit.SceneModel _partyEditSceneModel;

    [Inject]
    readonly PartyModel _partyModel;

    [Inject]
    readonly SealModel _sealModel;

    [Inject]
    readonly SealListModel _sealListModel;

    [Inject]
    readonly DeckModel _deckModel;

    [Inject]
    readonly PlayerConfigModel _playerConfigModel;

    readonly ReactiveProperty<SealDTO?> _selectedSeal = new(null);
    readonly Signal<IReadOnlyList<SealDTO>> _changeEditDeck = new();
    SealDTO[] _editDeckSealArray = NoSeals();

    public bool IsInitialized { get; private set; }

    /// <summary>The quest whose party uses the deck; null for a saved deck.</summary>
    public QuestMaster? TargetQuest { get; private set; }
    public PartyDeckPresetDTO OriginDeck { get; private set; } = new(SEAL_LIMIT_COUNT);

    /// <summary>Whether the deck isn't among the saved ones yet.</summary>
    public bool IsNew { get; private set; }

    /// <summary>The number of dialogs on top of the editor.</summary>
    public int OverlayDialogCount { get; private set; }

    /// <summary>An empty place has a seal with the ID 0.</summary>
    public IReadOnlyList<SealDTO> EditDeckSeals => _editDeckSealArray;
    public Observable<IReadOnlyList<SealDTO>> ChangeEditDeckCommand => _changeEditDeck;
    public Observable<SealDTO?> SelectedSealObservable => _selectedSeal;

    // Each opening of the dialog has its own commands.
    public Signal SaveCommand { get; private set; } = new();

    public Signal GoDeckListCommand { get; private set; } = new();
    public Signal<bool> ShowSealDetailCommand { get; private set; } = new();

    /// <summary>Notifies observers even if the seal is already selected.</summary>
    public SealDTO? SelectedSeal
    {
        get => _selectedSeal.Value;
        set => _selectedSeal.OnNext(value);
    }

    public bool IsPartyEdit => Has(DeckRelationDialogTransitionModel.TRANSITION_ENUM.PARTY_EDIT);
    public bool IsDeckList => Has(DeckRelationDialogTransitionModel.TRANSITION_ENUM.DECK_LIST);

    public DeckRelationDialogTransitionModel.TRANSITION_ENUM LastTransitionHistory =>
        _deckRelationDialogTransitionModel.LastTransitionHistory;

    /// <summary>Whether a tap shows the seal before it changes the deck.</summary>
    public bool ShowConfirm => _playerConfigModel.ShowDetailForDeckEdit;

    /// <summary>Whether the deck is saved for a party. One from the list of decks is saved there, wherever the list was opened.</summary>
    bool IsOfParty => IsPartyEdit && !IsDeckList;

    bool Has(DeckRelationDialogTransitionModel.TRANSITION_ENUM transition) =>
        _deckRelationDialogTransitionModel.TransitionHistory.Contains(transition);

    // --- opening

    public void Initialize()
    {
        (SelectedSeal, IsInitialized, OverlayDialogCount) = (null, false, 0);
        foreach (var command in (IDisposable[])[SaveCommand, GoDeckListCommand, ShowSealDetailCommand])
            command.Dispose();
        (SaveCommand, GoDeckListCommand, ShowSealDetailCommand) = (new(), new(), new());
        _sealListModel.CurrentSceneCategory = SceneCategoryEnum.SCENE_CATEGORY.DeckEdit;
        _sealListModel.Initialize(SceneCodes.PartyEdit, isFirstSelect: false);
        IsInitialized = true;
    }

    public void SetQuestMaster(QuestMaster? questMaster) => TargetQuest = questMaster;

    public void SetOriginalDeck(PartyDeckPresetDTO? deck)
    {
        (IsNew, OriginDeck) = (deck is null, deck ?? new(SEAL_LIMIT_COUNT));
        Fill(OriginDeck);
    }

    public void SetOriginalDeckBySeals(List<PartyDeckSealDTO> seals)
    {
        (IsNew, OriginDeck) = (true, new(seals));
        Fill(OriginDeck);
    }

    public void AddHistoryDeckList() => AddHistory(DeckRelationDialogTransitionModel.TRANSITION_ENUM.DECK_LIST);

    public void AddHistoryPartyEdit() => AddHistory(DeckRelationDialogTransitionModel.TRANSITION_ENUM.PARTY_EDIT);

    void AddHistory(DeckRelationDialogTransitionModel.TRANSITION_ENUM transition) =>
        _deckRelationDialogTransitionModel.AddTransitionHistory(transition);

    public void RemoveTransitionHistory() => _deckRelationDialogTransitionModel.RemoveHistory();

    public void ClearTransitionHistory() => _deckRelationDialogTransitionModel.ClearHistory();

    // --- seals

    public void UpdateContent(PartyDeckPresetDTO? deck) => Fill(deck);

    /// <summary>Seals that the player no longer has leave empty places.</summary>
    void Fill(PartyDeckPresetDTO? deck) =>
        Take([
            .. Enumerable
                .Range(0, SEAL_LIMIT_COUNT)
                .Select(i => _sealModel.GetSealById(deck?.PartySeals.ElementAtOrDefault(i)?.SealID ?? 0) ?? new SealDTO()),
        ]);

    public void Add(SealDTO seal)
    {
        _editDeckSealArray[Array.FindIndex(_editDeckSealArray, static place => place.Id == 0)] = seal;
        Take(_editDeckSealArray);
    }

    /// <summary>Removes the seal, and closes the gap.</summary>
    public void Remove(SealDTO seal)
    {
        _editDeckSealArray[Array.FindIndex(_editDeckSealArray, place => place.Id == seal.Id)] = new();
        Take([.. _editDeckSealArray.OrderBy(static place => place.Id == 0)]);
    }

    public void Reset() => Fill(null);

    void Take(SealDTO[] seals)
    {
        _editDeckSealArray = seals;
        _changeEditDeck.Send(seals);
    }

    public bool InDeck(SealDTO? seal) => seal is not null && _editDeckSealArray.Any(place => place.Id == seal.Id);

    /// <summary>Whether the seal has fought in an earlier party of this all-out battle.</summary>
    public bool IsUsed(SealDTO seal) => _partyEditSceneModel.QuestMaster?.IsAllOutBattle == true && _partyModel.CheckUsedSeal(seal.Id);

    public bool IsFull() => _editDeckSealArray.All(static place => place.Id != 0);

    /// <summary>A saved deck needs at least one seal, but a party can do without.</summary>
    public bool IsDeckSealNotEnough() => !IsOfParty && _editDeckSealArray.All(static place => place.Id == 0);

    public bool IsModified() => RecordJson.Write(new PartyDeckPresetDTO(OriginDeck, GetPartyDeckSeals())) != RecordJson.Write(OriginDeck);

    public List<PartyDeckSealDTO> GetPartyDeckSeals() =>
        [.. _editDeckSealArray.Select(static (seal, index) => new PartyDeckSealDTO(seal.Id, index))];

    // --- the server

    public async Task AutoSelect(AutoDeckSetDialogModel autoDeckSetDialogModel)
    {
        var seals = await _deckModel.AutoSelect(
            autoDeckSetDialogModel.SealKind,
            autoDeckSetDialogModel.KeepDeck ? GetPartyDeckSeals() : [],
            TargetQuest?.Code
        );
        UpdateContent(new(OriginDeck, [.. seals]));
    }

    public async Task SaveDeck()
    {
        var seals = GetPartyDeckSeals();
        if (IsOfParty)
        {
            await _deckModel.SetDeckForParty(TargetQuest?.Code ?? "", seals);
            _partyModel.UpdateDisplayDeck(seals);
            _partyModel.IsChangeDeck = true;
        }
        else if (IsNew)
            await _deckModel.CreateDeck(seals);
        else
            await _deckModel.UpdateDeck(OriginDeck.Id, seals);
        SaveCommand.Send();
    }

    // --- the dialog

    public void UpdateShowSealDetail(bool isOn)
    {
        _playerConfigModel.SetShowDetailForDeckEdit(isOn);
        ShowSealDetailCommand.Send(isOn);
    }

    /// <summary>Closes the editor without saving, and returns to the list of decks below it.</summary>
    public void GoDeckList() => GoDeckListCommand.Send();

    public void IncrementOverlayDialogCount() => OverlayDialogCount++;

    public void DecrementOverlayDialogCount() => OverlayDialogCount--;

    /// <summary>Gives the screen below its own list of seals back.</summary>
    public void EndScene()
    {
        IsInitialized = false;
        _sealListModel.CurrentSceneCategory = SceneCategoryEnum.SCENE_CATEGORY.SealList;
        _sealListModel.EndScene();
    }

    static SealDTO[] NoSeals() => [.. Enumerable.Range(0, SEAL_LIMIT_COUNT).Select(static _ => new SealDTO())];
}
