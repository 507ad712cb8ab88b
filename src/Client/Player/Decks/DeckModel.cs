namespace Tarvo.Model;

/// <summary>The seal decks that the player has saved by name, newest first.</summary>
public sealed class DeckModel : BaseModel
{
    public const int DECK_SEAL_COUNT = 5;

    [Inject]
    readonly SealModel _sealModel;

    [Inject]
    readonly PartyModel _partyModel;

    List<PartyDeckPresetDTO> _deckPresets = [];
    Dictionary<long, IReadOnlyDictionary<long, SealDTO?>> _deckSealsDic = [];

    public IReadOnlyList<PartyDeckPresetDTO> DeckPresets => _deckPresets;

    /// <summary>The owned seals of each deck, by the deck's id and the seal's.</summary>
    public IReadOnlyDictionary<long, IReadOnlyDictionary<long, SealDTO?>> DeckSealsDic => _deckSealsDic;

    public void SetDeckAtLogin(IReadOnlyList<PartyDeckPresetDTO>? decks) =>
        _deckPresets = [.. (decks ?? []).OrderByDescending(deck => deck.Id)];

    /// <summary>Looks up the seals of all decks again.</summary>
    public void SetDictionary() => _deckSealsDic = _deckPresets.ToDictionary(deck => deck.Id, AllSeals);

    /// <returns>The owned seals in the deck's first slots, by id; null for an empty slot.</returns>
    public IReadOnlyDictionary<long, SealDTO?> SetUpSealDic(IReadOnlyList<PartyDeckSealDTO> seals, int sealCount) =>
        seals
            .Take(sealCount)
            .DistinctBy(slot => slot.SealID)
            .ToDictionary(slot => slot.SealID, slot => _sealModel.GetSealById(slot.SealID));

    public void UpdateDictionary(PartyDeckPresetDTO deck, bool isAdd) => _deckSealsDic[deck.Id] = AllSeals(deck);

    public void UpdateData(PartyDeckPresetDTO deck)
    {
        var index = _deckPresets.FindIndex(known => known.Id == deck.Id);
        if (index < 0)
            _deckPresets.Insert(0, deck);
        else
            _deckPresets[index] = deck;
        SetDictionary();
    }

    public Task GetSeals() => _sealModel.GetSeal(false, false);

    public async Task GetDecks()
    {
        SetDeckAtLogin(await new DeckPresetProxy(this).GetPartyDeckPresets());
        SetDictionary();
    }

    public async Task CreateDeck(IReadOnlyList<PartyDeckSealDTO> seals) =>
        UpdateData(First(await new DeckPresetProxy(this).CreateDeck(seals)));

    public async Task UpdateDeck(long id, IReadOnlyList<PartyDeckSealDTO> seals) =>
        UpdateData(First(await new DeckPresetProxy(this).UpdateDeck(id, seals)));

    public async Task UpdateDeckName(long presetId, string name) =>
        UpdateData(First(await new DeckPresetProxy(this).UpdateDeckName(presetId, name)));

    public async Task DeleteDeck(long id)
    {
        await new DeckPresetProxy(this).DeleteDeckPreset(id);
        _deckPresets.RemoveAll(deck => deck.Id == id);
        _deckSealsDic.Remove(id);
    }

    /// <summary>Has the server fill a deck, without saving it.</summary>
    public Task<IReadOnlyList<PartyDeckSealDTO>> AutoSelect(int kind, IReadOnlyList<PartyDeckSealDTO> seals, string? questCode) =>
        new DeckPresetProxy(this).AutoSelect(kind, seals, questCode);

    /// <summary>Saves a deck for a quest's party. The caller then has to update the <see cref="PartyModel"/>.</summary>
    public Task SetDeckForParty(string questCode, IReadOnlyList<PartyDeckSealDTO> seals) =>
        _partyModel.Saving(new PartyProxy(this).SetPartyDeck(questCode, seals));

    IReadOnlyDictionary<long, SealDTO?> AllSeals(PartyDeckPresetDTO deck) => SetUpSealDic(deck.PartySeals, deck.PartySeals.Count);

    static PartyDeckPresetDTO First(IReadOnlyList<PartyDeckPresetDTO> decks) =>
        decks.Count > 0 ? decks[0] : throw new ConnectionErrorException(ServerConfigModel.RESPONSE_STATUS_KIND.SUCCESS);
}
