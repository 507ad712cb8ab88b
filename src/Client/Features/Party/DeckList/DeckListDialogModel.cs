using Mirel.Engine;
using R3;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;

namespace Tarvo.Model;

/// <summary>The list of saved decks, and how far the player had scrolled it.</summary>
public sealed class DeckListDialogModel : BaseModel
{
    [Inject]
    readonly DeckRelationDialogTransitionModel _deckRelationDialogTransitionModel;

    [Inject]
    readonly DeckModel _deckModel;

    [Inject]
    readonly PartyModel _partyModel;

    readonly Signal _updateContent = new();
    readonly Signal _closeDeckList = new();
    float _lastScrollPos;

    /// <summary>A place to return to waits.</summary>
    public bool IsMoveLastPos { get; private set; }

    public Observable<Unit> UpdateContentCommand => _updateContent;

    /// <summary>A deck has gone to the party: the list has done its work.</summary>
    public Observable<Unit> CloseDeckListCommand => _closeDeckList;

    public void SetLastScrollPos(float position) => (_lastScrollPos, IsMoveLastPos) = (position, true);

    public float GetLastScrollPos()
    {
        IsMoveLastPos = false;
        return _lastScrollPos;
    }

    public Task CreateDeck(IReadOnlyList<PartyDeckSealDTO> seals) => Change(_deckModel.CreateDeck(seals));

    public Task DeleteDeck(long id) => Change(_deckModel.DeleteDeck(id));

    public Task UpdateDeckName(long id, string name) => Change(_deckModel.UpdateDeckName(id, name));

    async Task Change(Task call)
    {
        await call;
        UpdateContent();
    }

    public void UpdateContent() => _updateContent.Send();

    /// <summary>Goes into battle with the party of the quest.</summary>
    public async Task SetDeckForParty(QuestMaster questMaster, IReadOnlyList<PartyDeckSealDTO> seals)
    {
        ResetData();

        _deckRelationDialogTransitionModel.AddTransitionHistory(DeckRelationDialogTransitionModel.TRANSITION_ENUM.PARTY_EDIT);
        await _deckModel.SetDeckForParty(questMaster.Code, seals);
        _partyModel.UpdateDisplayDeck(seals);
        _partyModel.IsChangeDeck = true;
        _closeDeckList.Send();
    }

    /// <summary>Before the list is opened anew.</summary>
    public void ResetData() => _deckRelationDialogTransitionModel.ClearHistory();
}
