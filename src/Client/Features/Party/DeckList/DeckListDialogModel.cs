using Transition = Tarvo.Model.DeckRelationDialogTransitionModel.TRANSITION_ENUM;

namespace Tarvo.Model;

/// <summary>The state of the list of saved decks: where it was opened from, and how far the player has scrolled.</summary>
public sealed class DeckListDialogModel : BaseModel
{
    [Inject]
    readonly DeckRelationDialogTransitionModel _deckRelationDialogTransitionModel;

    [Inject]
    readonly DeckModel _deckModel;

    [Inject]
    readonly PartyModel _partyModel;

    float _lastScrollPos;

    public bool IsInitialized { get; private set; }

    /// <summary>Whether there is a scroll position to return to.</summary>
    public bool IsMoveLastPos { get; private set; }

    /// <summary>The quest whose party gets the chosen deck.</summary>
    public QuestMaster? QuestMaster { get; private set; }

    // Each opening of the list has its own commands.
    public Signal UpdateContentCommand { get; private set; } = new();

    /// <summary>Sent when the list has passed a deck to the editor.</summary>
    public Signal DeckEditCommand { get; private set; } = new();

    /// <summary>Sent when a deck has been given to the party, so that the list can close.</summary>
    public Signal CloseDeckListCommand { get; private set; } = new();

    public bool IsDeckEdit => _deckRelationDialogTransitionModel.TransitionHistory.Contains(Transition.DECK_EDIT);
    public bool IsPartyEdit => _deckRelationDialogTransitionModel.TransitionHistory.Contains(Transition.PARTY_EDIT);
    public Transition LastTransitionHistory => _deckRelationDialogTransitionModel.LastTransitionHistory;

    public void Initialize()
    {
        foreach (var command in (Signal[])[UpdateContentCommand, DeckEditCommand, CloseDeckListCommand])
            command.Dispose();
        (UpdateContentCommand, DeckEditCommand, CloseDeckListCommand) = (new(), new(), new());
        // Refresh the decks' seals: those that have grown since are new objects.
        _deckModel.SetDictionary();
        IsInitialized = true;
    }

    /// <summary>Forgets where an earlier list was opened from.</summary>
    public void ResetData()
    {
        (QuestMaster, IsInitialized) = (null, false);
        _deckRelationDialogTransitionModel.ClearHistory();
    }

    public void SetPartyInfo(QuestMaster? questMaster) => QuestMaster = questMaster;

    public void AddHistoryPartyEdit() => _deckRelationDialogTransitionModel.AddTransitionHistory(Transition.PARTY_EDIT);

    public void AddHistoryDeckEdit() => _deckRelationDialogTransitionModel.AddTransitionHistory(Transition.DECK_EDIT);

    public void RemoveTransitionHistory() => _deckRelationDialogTransitionModel.RemoveHistory();

    public void SetLastScrollPos(float position) => (_lastScrollPos, IsMoveLastPos) = (position, true);

    public float GetLastScrollPos()
    {
        IsMoveLastPos = false;
        return _lastScrollPos;
    }

    public void UpdateContent() => UpdateContentCommand.Send();

    public void GoDeckEdit() => DeckEditCommand.Send();

    public void CloseDeckList() => CloseDeckListCommand.Send();

    // --- the server

    public Task CreateDeck(IReadOnlyList<PartyDeckSealDTO> seals) => Change(_deckModel.CreateDeck(seals));

    public Task UpdateDeck(long id, IReadOnlyList<PartyDeckSealDTO> seals) => Change(_deckModel.UpdateDeck(id, seals));

    public Task DeleteDeck(long id) => Change(_deckModel.DeleteDeck(id));

    public Task UpdateDeckName(long id, string name) => Change(_deckModel.UpdateDeckName(id, name));

    async Task Change(Task call)
    {
        await call;
        UpdateContent();
    }

    /// <summary>Gives the seals to the party of the quest.</summary>
    public async Task SetDeckForParty(IReadOnlyList<PartyDeckSealDTO> seals)
    {
        await _deckModel.SetDeckForParty(QuestMaster?.Code ?? "", seals);
        _partyModel.UpdateDisplayDeck(seals);
        _partyModel.IsChangeDeck = true;
    }
}
