namespace Tarvo.Model;

/// <summary>The parties that the player has saved by name.</summary>
public sealed class PartyPresetModel : BaseModel
{
    /// <summary>The preset screen enforces both limits.</summary>
    public const int MAX_PARTY_RECORD = 20;
    public const int MAX_PRESET_NAME_COUNT = 10;

    List<PartyPresetDTO> _partyPresets = [];
    ReactiveMap<long, PartyPresetDTO> _partyPresetDic = new();

    /// <summary>By id, in order of creation.</summary>
    public IReadOnlyDictionary<long, PartyPresetDTO> PartyPresetDic => new Dictionary<long, PartyPresetDTO>(_partyPresetDic);

    /// <summary>The last one saved is at the end.</summary>
    public IReadOnlyList<PartyPresetDTO> PartyPresets => _partyPresets;

    /// <summary>Each load of all presets ends these three streams.</summary>
    public Observable<MapAdd<long, PartyPresetDTO>> OnPartyPresetDicAddObservable => _partyPresetDic.Added;
    public Observable<MapReplace<long, PartyPresetDTO>> OnPartyPresetDicReplaceObservable => _partyPresetDic.Replaced;
    public Observable<int> OnPartyPresetDicCountChangeObservable => _partyPresetDic.CountChanged;

    public void SetPartyPresetAtLogin(IReadOnlyList<PartyPresetDTO> partyPresets)
    {
        _partyPresets = [.. partyPresets];
        _partyPresetDic = new();
        foreach (var preset in _partyPresets)
            _partyPresetDic[preset.ID] = preset;
    }

    public PartyPresetDTO? GetPartyPreset(long id) => _partyPresets.Find(preset => preset.ID == id);

    public void RemovePartyPreset(PartyPresetDTO targetPreset) => _partyPresets.Remove(targetPreset);

    /// <summary>Returns the current party as a preset, to be listed with the saved ones.</summary>
    public static PartyPresetDTO CreateDummyPresetParty(PartyDTO party)
    {
        var preset = new PartyPresetDTO();
        preset.SetDummyData(party);
        return preset;
    }

    public async Task GetPartyPresets() => SetPartyPresetAtLogin(await new PartyPresetProxy(this).GetPartyPresets());

    /// <summary>Saves a party as a new preset.</summary>
    public async Task SetPartyPresets(PartyDTO party) => Put(First(await new PartyPresetProxy(this).SetPartyPresets(party.Squads)));

    /// <summary>Saves a party in place of a preset's.</summary>
    public async Task UpdatePartyPreset(PartyDTO party, PartyPresetDTO partyPreset)
    {
        var saved = First(await new PartyPresetProxy(this).UpdatePartyPreset(partyPreset.ID, party.Squads));
        RemovePartyPreset(partyPreset);
        Put(saved);
    }

    public async Task UpdatePresetName(long presetId, string name)
    {
        await new PartyPresetProxy(this).UpdatePresetName(presetId, name);
        GetPartyPreset(presetId)?.UpdatePresetName(name);
    }

    public async Task DeletePartyPreset(long presetId)
    {
        await new PartyPresetProxy(this).DeletePartyPreset(presetId);
        _partyPresets.RemoveAll(preset => preset.ID == presetId);
        _partyPresetDic.Remove(presetId);
    }

    void Put(PartyPresetDTO preset)
    {
        _partyPresets.Add(preset);
        _partyPresetDic[preset.ID] = preset;
    }

    static PartyPresetDTO First(IReadOnlyList<PartyPresetDTO> presets) =>
        presets.Count > 0 ? presets[0] : throw new ConnectionErrorException(ServerConfigModel.RESPONSE_STATUS_KIND.SUCCESS);
}
