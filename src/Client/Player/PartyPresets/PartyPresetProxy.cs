/*
 * Reads and changes the saved parties on the server for PartyPresetModel, which touches its own
 * list only after a call here has succeeded.
 */
namespace Tarvo.Model;

/// <summary>The server's calls for saved parties.</summary>
public sealed class PartyPresetProxy(BaseModel caller) : BaseProxy(caller)
{
    const string Path = "/api/v2/party_presets";

    public async Task<IReadOnlyList<PartyPresetDTO>> GetPartyPresets() => (await GetJson<PartyPresetDTOs>(Path).OrThrow()).PartyPresets;

    /// <summary>
    /// Only one party is created, but the answer is a list: PartyPresetModel takes the first entry
    /// and throws if there is none.
    /// </summary>
    public async Task<IReadOnlyList<PartyPresetDTO>> SetPartyPresets(IReadOnlyList<SquadDTO> squads) =>
        (await PostJson<PartyPresetDTOs>(Path + "/create_party", new() { ["squads"] = squads }).OrThrow()).PartyPresets;

    public async Task<IReadOnlyList<PartyPresetDTO>> UpdatePartyPreset(long presetId, IReadOnlyList<SquadDTO> squads) =>
        (
            await PostJson<PartyPresetDTOs>(Path + "/update_party", new() { ["preset_id"] = presetId, ["squads"] = squads }).OrThrow()
        ).PartyPresets;

    /// <summary>
    /// Returns no preset, so PartyPresetModel writes the new name into its own copy.
    /// </summary>
    public Task UpdatePresetName(long presetId, string name) =>
        NonResultPostJson(Path + "/update_party_name", new() { ["preset_id"] = presetId, ["name"] = name }).OrThrow();

    public Task DeletePartyPreset(long presetId) => NonResultPostJson(Path + "/delete_party", new() { ["preset_id"] = presetId }).OrThrow();
}
