using Tarvo.Data.Json;

namespace Tarvo.Model;

/// <summary>The party for one quest, both as the server has it and as the player is editing it.</summary>
public sealed partial class PartyModel : BaseModel
{
    public const int MAX_DECK_SEAL_NUM = 5;

    const int Ace = (int)PartyEnum.PARTY_INDEX.Ace;

    Task _saving = Task.CompletedTask;

    /// <summary>Whether the server's party may differ from <see cref="Party"/>: a response was lost, or the change is only local.</summary>
    bool _isInDoubt;

    /// <summary>The party as last loaded or saved; null until one has been loaded.</summary>
    public PartyDTO? Party { get; private set; }

    /// <summary>The copy that the screens change. It shares no objects with <see cref="Party"/>.</summary>
    public PartyDTO? EditParty { get; private set; }

    public bool IsEditPartySealNullOrEmpty => EditParty?.IsDeckNullOrEmpty() ?? true;

    /// <summary>The quest whose party was loaded last. Each kind of content has its own party.</summary>
    public string QuestCode { get; private set; } = "";

    public async Task GetParty(string questCode)
    {
        // If the response is lost, the server has already switched to this party. The editor then has to load its own again.
        QuestCode = "";
        Take(await new PartyProxy(this).GetParty(questCode));
        (QuestCode, _isInDoubt) = (questCode, false);
    }

    /// <summary>Called at login. The old party may be another player's, and its slots would be filled with this player's seals.</summary>
    public void Forget()
    {
        Party = EditParty = null;
        (QuestCode, _isInDoubt) = ("", false);
    }

    /// <summary>
    /// Saves the squads if they differ from the server's, once any earlier save has ended. After this, battles are fought with the party on
    /// the screen.
    /// </summary>
    public Task SetParty(string questCode) => _saving = SaveParty(questCode, _saving);

    async Task SaveParty(string questCode, Task running)
    {
        await running.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing | ConfigureAwaitOptions.ContinueOnCapturedContext);
        if (EditParty is null || Party is null || (!_isInDoubt && RecordJson.Write(Party.Squads) == RecordJson.Write(EditParty.Squads)))
            return;
        var sent = EditParty.Squads.DeepCopy();
        await Saving(new PartyProxy(this).SetParty(questCode, sent));
        Party?.Squads = sent;
    }

    public async Task SetPartyDeck(string questCode)
    {
        if (EditParty is null)
            return;
        var sent = EditParty.PartySeals.DeepCopy();
        await Saving(new PartyProxy(this).SetPartyDeck(questCode, sent));
        KeepDeck(sent);
        IsChangeDeck = true;
    }

    /// <summary>Called before a battle. Makes sure that the server has the squads and the deck on the screen.</summary>
    public async Task SetPartyForBattle(string questCode)
    {
        await SetParty(questCode);
        if (_isInDoubt || IsEditPartySealNullOrEmpty)
            await SetPartyDeck(questCode);
        _isInDoubt = false;
    }

    /// <summary>
    /// Awaits a call that changes the party on the server. If it fails, the player's squads are kept, to be sent again, and the deck
    /// returns to the last one saved.
    /// </summary>
    internal async Task Saving(Task call)
    {
        try
        {
            await call;
        }
        catch
        {
            _isInDoubt = true;
            if (EditParty is not null && Party is not null)
                EditParty = new(EditParty.PartyKindCode, EditParty.Squads, Party.PartySeals.DeepCopy());
            IsChangeAllParty = IsChangeDeck = true;
            throw;
        }
    }

    async Task<PartyDTO> Saving(Task<PartyDTO> call)
    {
        await Saving((Task)call);
        return await call;
    }

    /// <summary>Saves an empty deck. One with seals has already been saved by its editor.</summary>
    public Task SetLinkSavePartyDeck(string questCode) => IsEditPartySealNullOrEmpty ? SetPartyDeck(questCode) : Task.CompletedTask;

    /// <param name="IsSealOrganize">Whether to replace the deck as well; otherwise the saved one stays.</param>
    public async Task AutoSetParty(string questCode, UnitEnum.ELEMENT element, bool specialFlag, bool extraSquadFlag, bool IsSealOrganize)
    {
        var party = await Saving(new PartyProxy(this).AutoSetParty(questCode, element, specialFlag, extraSquadFlag));
        Take(IsSealOrganize || Party is null ? party : new(party.PartyKindCode, party.Squads, Party.PartySeals));
    }

    public async Task AutoSetDeck(string questCode, int kind, bool isCurrentDeck)
    {
        var party = await Saving(
            new PartyProxy(this).AutoSetDeck(questCode, kind, isCurrentDeck && Party is not null ? Party.PartySeals : [])
        );
        EditParty = new(party.PartyKindCode, EditParty?.Squads ?? party.Squads, party.PartySeals);
        Party = new(party.PartyKindCode, Party?.Squads ?? party.Squads, party.PartySeals.DeepCopy());
    }

    /// <summary>
    /// Restores the party when the player returns from another screen. If another one has been loaded since, even for the same quest, the
    /// restored one may be out of date, so the editor will load it again.
    /// </summary>
    public void UpdatePartyWhenPrevScene(PartyDTO party)
    {
        if (party != Party)
            QuestCode = "";
        Take(party);
    }

    /// <summary>Applies a party that was put together elsewhere.</summary>
    public void AutoSetParty(PartyDTO party) => Take(party);

    /// <summary>Shows a deck that its editor has saved. Unsaved squads stay unsaved.</summary>
    public void UpdateDisplayDeck(IReadOnlyList<PartyDeckSealDTO> seals)
    {
        if (EditParty is null)
            return;
        EditParty = new(EditParty.PartyKindCode, EditParty.Squads, [.. seals]);
        KeepDeck([.. seals.DeepCopy()]);
    }

    /// <summary>Empties all places and slots, on the server too.</summary>
    public async Task ResetParties(string questCode)
    {
        EditParty?.PartyReset();
        await SetParty(questCode);
        IsChangeAllParty = true;
        EditParty?.DeckReset();
        await SetPartyDeck(questCode);
    }

    /// <summary>A squad as it is being edited. If the party has no ace squad, returns an empty one to show.</summary>
    public SquadDTO? GetSquad(int partyIndex) =>
        EditedSquad(partyIndex)
        ?? (partyIndex == Ace ? new(Ace, 1, [.. Enumerable.Range(0, 4).Select(index => new SquadUnitDTO(0, index))]) : null);

    /// <summary>Ignores places that the party doesn't have. Only the ace squad is created with its first unit.</summary>
    /// <param name="unitID">0 empties the place.</param>
    public void UpdateUnitID(int partyIndex, int positionIndex, long unitID)
    {
        var squad = EditedSquad(partyIndex);
        if (squad?.GetUnit(positionIndex) is not null || (partyIndex == Ace && squad is null or { SquadUnits.Count: 0 }))
            EditParty?.UpdateUnitID(partyIndex, positionIndex, unitID);
    }

    public void UpdateLeaderIndex(int partyIndex, int positionIndex) => EditedSquad(partyIndex)?.UpdateLeaderIndex(positionIndex);

    SquadDTO? EditedSquad(int partyIndex) => EditParty?.Squads.Find(squad => squad.Index == partyIndex);

    void Take(PartyDTO party)
    {
        Party = party;
        EditParty = party.DeepCopy();
    }

    /// <summary>Updates only the deck: squads that were changed before still have to be sent.</summary>
    void KeepDeck(List<PartyDeckSealDTO> seals)
    {
        if (Party is not null)
            Party.PartySeals = seals;
    }
}
