using Tarvo.Data.Json;

namespace Tarvo.Model;

/// <summary>The formation for one quest: as the server has it, and as the player is changing it.</summary>
public sealed partial class PartyModel : BaseModel
{
    public const int MAX_DECK_SEAL_NUM = 5;

    const int Ace = (int)PartyEnum.PARTY_INDEX.Ace;

    Task _saving = Task.CompletedTask;

    /// <summary>The server may hold another party than <see cref="Party"/>: an answer was lost, or the party was changed here alone.</summary>
    bool _isInDoubt;

    /// <summary>As last loaded or saved. Null until a quest's party was loaded.</summary>
    public PartyDTO? Party { get; private set; }

    /// <summary>The copy that the screens change. It shares nothing with <see cref="Party"/>.</summary>
    public PartyDTO? EditParty { get; private set; }

    public bool IsEditPartySealNullOrEmpty => EditParty?.IsDeckNullOrEmpty() ?? true;

    /// <summary>The quest whose party was loaded last. Each kind of content has its own.</summary>
    public string QuestCode { get; private set; } = "";

    public async Task GetParty(string questCode)
    {
        Take(await new PartyProxy(this).GetParty(questCode));
        (QuestCode, _isInDoubt) = (questCode, false);
    }

    /// <summary>At a login: who played before may have been somebody else, and their places would be filled with this player's seals.</summary>
    public void Forget()
    {
        Party = EditParty = null;
        (QuestCode, _isInDoubt) = ("", false);
    }

    /// <summary>
    /// Saves the squads if they differ from what the server has, after a save that is still running: once this has ended, a battle
    /// is fought with the party on the screen.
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

    /// <summary>Before a battle: once this has ended, the server holds the squads and the deck that are on the screen.</summary>
    public async Task SetPartyForBattle(string questCode)
    {
        await SetParty(questCode);
        if (_isInDoubt || IsEditPartySealNullOrEmpty)
            await SetPartyDeck(questCode);
        _isInDoubt = false;
    }

    /// <summary>
    /// Waits for a call that changes the party on the server. If it fails, the player's squads stay as they are, to be sent again; the deck
    /// is the last one saved.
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

    /// <summary>A deck that holds no seal is saved as such; one with seals has been saved by its editor.</summary>
    public Task SetLinkSavePartyDeck(string questCode) => IsEditPartySealNullOrEmpty ? SetPartyDeck(questCode) : Task.CompletedTask;

    /// <param name="IsSealOrganize">The deck is chosen anew as well; otherwise the saved one stays.</param>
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
    /// The player comes back from another screen with the party that was kept. If another was loaded meanwhile, perhaps for the same quest,
    /// the kept one may be out of date, and the editor loads it anew.
    /// </summary>
    public void UpdatePartyWhenPrevScene(PartyDTO party)
    {
        if (party != Party)
            QuestCode = "";
        Take(party);
    }

    /// <summary>Takes a formation that was put together elsewhere.</summary>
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

    /// <summary>A squad as it is being edited. The ace squad can always be shown, even while the party has none.</summary>
    public SquadDTO? GetSquad(int partyIndex) =>
        EditedSquad(partyIndex)
        ?? (partyIndex == Ace ? new(Ace, 1, [.. Enumerable.Range(0, 4).Select(index => new SquadUnitDTO(0, index))]) : null);

    /// <summary>A place that the party doesn't have stays unfilled; only the ace squad comes into being with its first unit.</summary>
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

    /// <summary>Only the deck is saved now: squads that were changed before still have to be sent.</summary>
    void KeepDeck(List<PartyDeckSealDTO> seals)
    {
        if (Party is not null)
            Party.PartySeals = seals;
    }
}
